namespace BrassKey.Game.Frame.Bases;

/// <summary>Hosts the timed routines of one asset group, so that a closing screen can stop them together.</summary>
public sealed class MonoEmpty : Component;

namespace BrassKey.Game.Case.Engine.Triggers.Model;

/// <summary>A phone's keys for the volume.</summary>
public enum NativeKey
{
    soundPlus = 0,
    soundMinus = 1,
}

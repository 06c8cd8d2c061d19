namespace BrassKey.Game.Bridge.Transport;

/// <summary>A call that waits for its answer. Disposing it drops the answer.</summary>
public interface IKilnAgentDisposable : IDisposable;

namespace BrassKey.Engine.Run;

/// <summary>The only place where the game reads what time it is.</summary>
public interface IClock
{
    /// <summary>Local wall-clock time.</summary>
    DateTime Now { get; }

    DateTime UtcNow { get; }

    /// <summary>Milliseconds from an arbitrary start that never run backwards.</summary>
    long Milliseconds { get; }
}

namespace BrassKey.Game.Bridge.Texts;

/// <summary>A text or a table that was asked for does not exist.</summary>
public sealed class ResourcesNotFoundException(string message) : ArgumentException(message);

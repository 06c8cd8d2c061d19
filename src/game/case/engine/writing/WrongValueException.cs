namespace BrassKey.Game.Case.Engine.Writing;

/// <summary>Behind a word stands something else than it takes; the message ends a sentence that begins with the word.</summary>
internal sealed class WrongValueException(string message) : FormatException(message);

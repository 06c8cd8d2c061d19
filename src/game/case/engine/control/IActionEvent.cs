using BrassKey.Game.Case.Engine.Triggers;

namespace BrassKey.Game.Case.Engine.Control;

/// <summary>A case script that triggers can call.</summary>
public interface IActionEvent
{
    void InvokeAction(VoTrigger? trigger);
}

/// <summary>A case script that triggers can call with values of a kind.</summary>
/// <typeparam name="T">An array: of numbers, texts, switches, references, or of such arrays.</typeparam>
public interface IActionEvent<T>
{
    void InvokeAction(VoTrigger? trigger, T value);
}

namespace BrassKey.Tools.Collections.Dispatch;

/// <summary>Calls listeners without arguments.</summary>
/// <inheritdoc cref="CallControllerBase{TListener}"/>
public sealed class CallController : CallControllerBase<Action>
{
    /// <summary>Adds the listener to the controller, and gives the controller back.</summary>
    public static CallController operator +(CallController controller, Action listener)
    {
        controller.AddListener(listener);
        return controller;
    }

    /// <summary>Removes the listener from the controller, and gives the controller back.</summary>
    public static CallController operator -(CallController controller, Action listener)
    {
        controller.RemoveListener(listener);
        return controller;
    }

    /// <summary>Calls every listener. What one throws reaches the caller, and the listeners after it are left out.</summary>
    public void Invoke()
    {
        var listeners = BeginPass();
        for (var i = 0; i < listeners.Count; i++) listeners[i]();
    }
}

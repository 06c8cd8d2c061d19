namespace BrassKey.Tools.Collections.Dispatch;

/// <summary>Calls listeners with one argument.</summary>
/// <inheritdoc cref="CallControllerBase{TListener}"/>
/// <typeparam name="T">The type of the argument.</typeparam>
public sealed class CallController<T> : CallControllerBase<Action<T>>
{
    /// <summary>Adds the listener to the controller, and gives the controller back.</summary>
    public static CallController<T> operator +(CallController<T> controller, Action<T> listener)
    {
        controller.AddListener(listener);
        return controller;
    }

    /// <summary>Removes the listener from the controller, and gives the controller back.</summary>
    public static CallController<T> operator -(CallController<T> controller, Action<T> listener)
    {
        controller.RemoveListener(listener);
        return controller;
    }

    /// <summary>Calls every listener. What one throws reaches the caller, and the listeners after it are left out.</summary>
    public void Invoke(T value)
    {
        var listeners = BeginPass();
        for (var i = 0; i < listeners.Count; i++) listeners[i](value);
    }
}

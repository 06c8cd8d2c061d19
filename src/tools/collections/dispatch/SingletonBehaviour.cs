using BrassKey.Engine.Logging;
using BrassKey.Engine.Run;
using BrassKey.Engine.Scene;

namespace BrassKey.Tools.Collections.Dispatch;

/// <summary>
/// A component that a game has once. It is found in the scene, or made on a shared object of its own when somebody first
/// asks for it. A second one that becomes active is removed again. Overrides of the engine's callbacks call their base.
/// </summary>
/// <typeparam name="T">The component type itself.</typeparam>
public abstract class SingletonBehaviour<T> : Component where T : SingletonBehaviour<T>, new()
{
    /// <summary>The game's one component of this type.</summary>
    /// <exception cref="InvalidOperationException">It is gone and the game is being closed, or no game is running.</exception>
    public static T Instance
    {
        get
        {
            var registration = GameRun.Current.Get<Registration>();
            if (registration.Component is { } known) return known;
            if (SingletonHelper.Current.IsQuitting)
            {
                throw new InvalidOperationException(
                    "Can't access the singleton instance after it has been destroyed and the application is quitting.");
            }

            return registration.Component = Stage.Current.Root.GetBelow<T>() ?? SingletonHelper.Current.Container.Add<T>();
        }
    }

    /// <summary>Whether <see cref="Instance"/> can be asked for now.</summary>
    public static bool CanAccessInstance =>
        GameRun.IsRunning && (GameRun.Current.Get<Registration>().Component is not null || !SingletonHelper.Current.IsQuitting);

    /// <inheritdoc/>
    protected override void Awake()
    {
        if (Object.ActiveInTree) Register();
    }

    /// <inheritdoc/>
    protected override void ActiveChanged(bool active)
    {
        if (active) Register();
    }

    private void Register()
    {
        var registration = GameRun.Current.Get<Registration>();
        if (registration.Component is null)
        {
            registration.Component = (T)this;
        }
        else if (registration.Component != this)
        {
            Log.Message($"Singleton instance of {GetType().FullName} already exists.");
            Object.Remove(this);
        }
    }

    /// <summary>The place of the one component in the running game.</summary>
    private sealed class Registration
    {
        private T? component;

        public T? Component
        {
            get => component.Gone() ? null : component;
            set => component = value;
        }
    }
}

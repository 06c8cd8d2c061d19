using BrassKey.Engine.Scene;

namespace BrassKey.Tools.Collections.Dispatch;

/// <summary>
/// Lets code that is no component take part in the frames of the game. All of it belongs to the main thread. Changes made
/// by a listener hold from the next pass on.
/// </summary>
public sealed class CallProvider : SingletonBehaviour<CallProvider>
{
    /// <summary>The engine looks for contacts this often, and so do those who follow its fixed steps.</summary>
    private const float FixedStep = 0.02f;

    private readonly CallController updateController = new();
    private readonly CallController fixedUpdateController = new();
    private readonly CallController onGuiController = new();
    private readonly PeriodicCalls periodicCalls = new();
    private SceneObject? guiPass;
    private float fixedTime;

    /// <summary>
    /// How many milliseconds a frame may spend on periodic listeners, at least 0.0001; 5 unless set. Those that don't fit
    /// come first in the next frame.
    /// </summary>
    /// <exception cref="ArgumentException">The value is not finite.</exception>
    public static float MaxPeriodicUpdateDuration
    {
        get => Instance.periodicCalls.MaxDuration;
        set => Instance.periodicCalls.MaxDuration = value;
    }

    /// <summary>Calls the listener in every frame.</summary>
    public static void AddUpdateListener(Action listener) => Instance.updateController.AddListener(listener);

    /// <summary>Ends what <see cref="AddUpdateListener"/> began.</summary>
    public static void RemoveUpdateListener(Action listener) => Instance.updateController.RemoveListener(listener);

    /// <summary>Calls the listener fifty times in a second of the game, however long its frames are.</summary>
    public static void AddFixedUpdateListener(Action listener) => Instance.fixedUpdateController.AddListener(listener);

    /// <summary>Ends what <see cref="AddFixedUpdateListener"/> began.</summary>
    public static void RemoveFixedUpdateListener(Action listener) => Instance.fixedUpdateController.RemoveListener(listener);

    /// <summary>Calls the listener each time the game draws its picture.</summary>
    public static void AddOnGuiListener(Action listener) => Instance.onGuiController.AddListener(listener);

    /// <summary>Ends what <see cref="AddOnGuiListener"/> began.</summary>
    public static void RemoveOnGuiListener(Action listener) => Instance.onGuiController.RemoveListener(listener);

    /// <summary>
    /// Calls the listener now and then: all periodic listeners take turns, as far as <see cref="MaxPeriodicUpdateDuration"/>
    /// allows. What one throws is logged.
    /// </summary>
    public static void AddPeriodicUpdateListener(Action listener) => Instance.periodicCalls.Add(listener);

    /// <summary>Ends what <see cref="AddPeriodicUpdateListener"/> began.</summary>
    public static void RemovePeriodicUpdateListener(Action listener) => Instance.periodicCalls.Remove(listener);

    /// <summary>For programs in which authors edit scenes; the game never calls the listener.</summary>
    public static void AddEditorOnlyUpdateListener(Action listener)
    {
    }

    /// <inheritdoc cref="AddEditorOnlyUpdateListener"/>
    public static void RemoveEditorOnlyUpdateListener(Action listener)
    {
    }

    /// <inheritdoc cref="AddEditorOnlyUpdateListener"/>
    public static void AddOnGizmosListener(Action listener)
    {
    }

    /// <inheritdoc cref="AddEditorOnlyUpdateListener"/>
    public static void RemoveOnGizmosListener(Action listener)
    {
    }

    /// <inheritdoc/>
    protected override void Awake()
    {
        base.Awake();
        guiPass = new SceneObject("Gui pass", Object);
        guiPass.Add<GuiPass>().Drawn = onGuiController.Invoke;
    }

    /// <inheritdoc/>
    protected override void Update()
    {
        try
        {
            updateController.Invoke();
        }
        finally
        {
            periodicCalls.Invoke();
        }
    }

    /// <inheritdoc/>
    protected override void Animate(float seconds)
    {
        fixedTime += seconds;
        while (fixedTime >= FixedStep)
        {
            fixedTime -= FixedStep;
            fixedUpdateController.Invoke();
        }
    }

    /// <inheritdoc/>
    protected override void Destroyed() => guiPass?.Destroy();
}

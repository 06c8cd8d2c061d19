/*
 * Logs its callbacks in order for whole-sequence comparison, and lets tests act inside an update.
 */
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Tests.Scene;

/// <summary>Writes down which callbacks it gets.</summary>
public sealed class Recorder : Component
{
    public List<string> Calls { get; } = [];

    public Action? InUpdate { get; set; }

    protected override void Awake() => Calls.Add("awake");

    protected override void Start() => Calls.Add("start");

    protected override void Update()
    {
        // Logged first, so an update that throws still counts.
        Calls.Add("update");
        InUpdate?.Invoke();
    }

    protected override void Destroyed() => Calls.Add("destroyed");
}

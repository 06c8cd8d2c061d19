using BrassKey.Game.Bridge.Standin;

namespace BrassKey.Game.Frame.Start;

/// <summary>Lets the native side's late answers arrive.</summary>
public sealed class NativeLoop : Component
{
    public DesktopLibrary? Library { get; set; }

    protected override void Update() => Library?.Step();
}

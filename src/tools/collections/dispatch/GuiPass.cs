using BrassKey.Engine.Drawing;
using BrassKey.Engine.Scene;

namespace BrassKey.Tools.Collections.Dispatch;

/// <summary>Shows nothing, but notices when the game draws its picture.</summary>
internal sealed class GuiPass : Graphic
{
    public Action? Drawn { get; set; }

    protected override void Draw(Painter painter) => Drawn?.Invoke();
}

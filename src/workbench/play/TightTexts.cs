using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;

namespace BrassKey.Workbench.Play;

/// <summary>Finds texts on the screen that their places are too small for, which mostly are translated ones.</summary>
internal static class TightTexts
{
    public static IEnumerable<string> On(Stage stage) =>
        from label in stage.Root.AllBelow<Label>(includeInactive: false)
        where !label.HasRoom
        // What shows a text is named after its kind; its place has the name that the template gives.
        select $"\"{label.Text.ReplaceLineEndings(" ")}\" is too long for {label.Object.Parent?.Name}.";
}

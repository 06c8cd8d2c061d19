using System.Diagnostics.CodeAnalysis;

namespace BrassKey.Engine.Scene;

/// <summary>The one way to ask whether an old reference still stands for something.</summary>
public static class Existence
{
    public static bool Gone([NotNullWhen(false)] this SceneObject? item) => item is null || item.IsDestroyed;

    public static bool Gone([NotNullWhen(false)] this Component? item) => item is null || item.IsGone;

    public static bool Gone([NotNullWhen(false)] this RectTransform? item) => item is null || item.Object.IsDestroyed;
}

using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Scripts.Talk;

/// <summary>Finds what the lines of conversations and remarks stand for.</summary>
public static class TalkLines
{
    /// <summary>Such a line names a picture of the case.</summary>
    private const string PictureMark = "p_";

    public static bool IsPicture(string key) => key.StartsWith(PictureMark, StringComparison.Ordinal);

    /// <returns>None when the case has no such picture.</returns>
    public static RectTransform? MakePicture(string key, SceneObject parent) =>
        AsyncAssetUtils.GetTemplateWithPair(ResourcesType.decode, key)?.Create(parent).Rect;

    /// <summary>A text that nobody has written shows its key, so that its author finds it.</summary>
    public static string Text(string key, TriggerCtrlType place = TriggerCtrlType.decode) =>
        (place == TriggerCtrlType.comic ? I18n.GetTextOrNull(key, LevelListResources.Texts) : CaseTexts.Of(key)) ?? key;
}

/*
 * Lays one stretched sheet over the close-ups' content and animates its alpha. FadeIn makes the
 * sheet when there is none and uncovers the content, FadeOut covers it again and does nothing
 * while no sheet exists.
 */
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Engine.Adapter;

/// <summary>A sheet of paper over the close-ups, for changes that nobody is to see.</summary>
public sealed partial class DecodeTriggerAdapter
{
    private const string CoveredObject = "Ctrl/content";

    private Fill? fadeImg;

    public void FadeIn()
    {
        if (fadeImg.Gone())
        {
            if (FindObjWithName(CoveredObject) is not { } content) return;
            fadeImg = new SceneObject("FadeImg", content).Add<Fill>();
            fadeImg.Touch = true;
            fadeImg.Rect.Stretch();
        }

        Raise(fadeImg);
        // An earlier fade may have left the sheet see-through, so its colour is set anew.
        fadeImg.Color = DecodeCommon.DECODE_BG_COLOR;
        Fade(fadeImg, 0).OnComplete(() => fadeImg.Object.Active = false);
    }

    public void FadeOut()
    {
        if (fadeImg.Gone()) return;
        Raise(fadeImg);
        Fade(fadeImg, 1);
    }

    private static void Raise(Fill cover)
    {
        // Comes before Active is set, or the end of an older FadeIn could switch off the sheet
        // that FadeOut just raised.
        cover.Object.KillTweens();
        cover.Object.ToFront();
        cover.Object.Active = true;
    }

    private static Tween Fade(Fill cover, float alpha) => cover.TweenAlpha(alpha, DecodeCommon.CTRL_FADE_DUR).SetEase(Ease.Flash);
}

/*
 * Holds shared tween constants, and one curves component that Init creates from a template and
 * stores with the current run. CustomCurves stays null until Init has run, and also afterwards if
 * the template or its component isn't found, so readers must check it.
 */
namespace BrassKey.Game.Frame.Assets;

/// <summary>The lengths and curves of the motions that all screens share.</summary>
public static class CurvesManager
{
    public const float BUTTON_SCALE_VALUE = 0.8f;
    public const float BUTTON_SCALE_RECOVER = 1;
    public const float BUTTON_SCALE_DURATION = 0.1f;
    public const Ease BUTTON_SCALE_EASE = Ease.Flash;
    public const float PANEL_ENTER_DURATION = 0.35f;
    public const Ease PANEL_ENTER_EASE = Ease.OutQuint;
    public const float PANEL_ENTER_DURATION_SLOW = 0.5f;
    public const float HOTEL_TWEEN_DURATION = 0.35f;
    public const Ease HOTEL_TWEEN_EASE = Ease.OutQuint;
    public const Ease CLUE_FLY_EASE = Ease.Flash;

    public static CustomCurves? CustomCurves => GameRun.Current.Get<Shared>().Curves;

    public static void Init() =>
        GameRun.Current.Get<Shared>().Curves = ResourcesUtils.Load<Template>(ResourcesType.common, Common.CURVES)?.Create().Get<CustomCurves>();

    /// <summary>
    /// Reached through GameRun.Current, so the curves belong to a run and not to a static field.
    /// </summary>
    private sealed class Shared
    {
        public CustomCurves? Curves { get; set; }
    }
}

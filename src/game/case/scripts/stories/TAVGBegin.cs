/*
 * Fills in the headings of a story and plays one timed sequence over them, then hides its own
 * object. BeginAnim first calls Stop, which kills a sequence still running, then sets the texts
 * and picture, and has Reset undo what an earlier run moved, shrank or faded. The sequence shows
 * the headings for a while and then takes everything away at once, the two bars in opposite
 * directions. The caller is called back when the bars are gone, while the headings are still
 * fading.
 */
namespace BrassKey.Game.Case.Scripts.Stories;

/// <summary>Introduces a story: its number, who writes, and what it is about. The notes begin while it still fades.</summary>
public sealed class TAVGBegin : Component
{
    private const string NumberFormat = "NO.{0}";
    private const float ANIM_FIRST_DUA = 0.3f;
    private const float ANIM_LV_SCALE_BIG = 0.4f;
    private const float ANIM_ROLE_ROTATE_DUA = 0.2f;
    private const float ANIM_SECOND_DUA = 0.8f;
    private const float ANIM_ROLE_SCALE_DUA = 0.8f;
    private const float ANIM_LV_ALPHA_DUA = 0.3f;
    private const float ANIM_BAR_MOVE_DUA = 0.5f;
    private const float ANIM_TEXT_ALPHA_DUA = 0.7f;

    /// <summary>How long the headings stay after the bars have begun to leave.</summary>
    private const float TextStay = 0.35f;

    /// <summary>How far the writer nods.</summary>
    private const float Nod = -10;
    private const float TitleMargin = 40;

    // Half the bars lies over the edges of their band.
    private static readonly Vector2 TopBar = new(-19.5f, 39.5f);
    private static readonly Vector2 BottomBar = new(-39.5f, 19.5f);

    [Authored] private TextBlend taskText { get; set; } = null!;
    [Authored] private TextBlend chatTitleText { get; set; } = null!;
    [Authored] private Image roleIconTran { get; set; } = null!;
    [Authored] private RectTransform taskBgTran { get; set; } = null!;
    [Authored] private RectTransform topBarTran { get; set; } = null!;
    [Authored] private RectTransform bottomBarTran { get; set; } = null!;
    [Authored] private RectTransform lvBgTran { get; set; } = null!;
    [Authored] private SceneObject bgGroup { get; set; } = null!;
    [Authored] private Label lvText { get; set; } = null!;

    private Tween? opening;

    /// <param name="lvIndex">The case's place in the list, from 0.</param>
    /// <param name="roleSp">Who writes.</param>
    /// <param name="finishCb">Runs when the bars are gone.</param>
    public void BeginAnim(int lvIndex, Sprite? roleSp, Action finishCb)
    {
        // Stop also switches the object off, so it has to come before the object is made active.
        Stop();
        Object.Active = true;
        roleIconTran.Sprite = roleSp;
        taskText.text = I18n.GetText("Hotel_button_test");
        chatTitleText.text = I18n.GetText(TAVGCommon.CHAT_TITLE, TAVGCommon.LANGUAGE_TAVG);
        // The width goes first, because the height that the title needs depends on where its lines
        // break.
        chatTitleText.Rect.Width = Rect.Width - TitleMargin;
        chatTitleText.Rect.Height = chatTitleText.preferredHeight;
        lvText.Text = string.Format(CultureInfo.InvariantCulture, NumberFormat, lvIndex + 1);
        Reset();

        // The bars travel the full width of their band, so that they end beside it.
        var (head, way) = (roleIconTran.Rect, taskBgTran.Width);
        var sequence = Sequence.Create(Object);
        opening = sequence;
        // The number swells to 1.1 and settles back to 1 during the first of two nods.
        sequence.AppendWait(ANIM_FIRST_DUA)
            .Append(lvBgTran.TweenScale(1.1f, ANIM_LV_SCALE_BIG))
            .Append(head.TweenRotation(Nod, ANIM_ROLE_ROTATE_DUA))
            .Join(lvBgTran.TweenScale(1, ANIM_ROLE_ROTATE_DUA))
            .Append(head.TweenRotation(0, ANIM_ROLE_ROTATE_DUA))
            .Append(head.TweenRotation(Nod, ANIM_ROLE_ROTATE_DUA))
            .Append(head.TweenRotation(0, ANIM_ROLE_ROTATE_DUA))
            .AppendWait(ANIM_SECOND_DUA);
        // The length so far is where the leaving starts: 0.3 + 0.4 + 4 × 0.2 + 0.8 = 2.3 seconds.
        // Inserting at this fixed time lets the parts leave side by side. The bars are gone at 2.8
        // and finishCb runs; the headings fade from 2.65 to 3.35, and only then is the object
        // switched off.
        var leave = sequence.Duration;
        sequence.Insert(leave, head.TweenScale(0, ANIM_ROLE_SCALE_DUA))
            .Insert(leave, bgGroup.TweenAlpha(0, ANIM_ROLE_SCALE_DUA))
            .Insert(leave, lvBgTran.Object.TweenAlpha(0, ANIM_LV_ALPHA_DUA))
            .Insert(leave, topBarTran.TweenX(-way, ANIM_BAR_MOVE_DUA).SetEase(Ease.Linear))
            .Insert(leave, bottomBarTran.TweenX(way, ANIM_BAR_MOVE_DUA).SetEase(Ease.Linear).OnComplete(finishCb))
            .Insert(leave + TextStay, taskText.Object.TweenAlpha(0, ANIM_TEXT_ALPHA_DUA))
            .Insert(leave + TextStay, chatTitleText.Object.TweenAlpha(0, ANIM_TEXT_ALPHA_DUA))
            .OnComplete(() => Object.Active = false);
    }

    public void Stop()
    {
        opening?.Kill();
        Object.Active = false;
    }

    /// <summary>
    /// Must run before the sequence is built, since the last run left the writer at scale 0, the
    /// groups invisible and the bars at the sides.
    /// </summary>
    private void Reset()
    {
        lvBgTran.Scale = new Vector2(0.3f);
        (roleIconTran.Rect.Rotation, roleIconTran.Rect.Scale) = (0, Vector2.One);
        Lay(topBarTran, TopBar);
        Lay(bottomBarTran, BottomBar);
        foreach (var item in (ReadOnlySpan<SceneObject>)[lvBgTran.Object, bgGroup, taskText.Object, chatTitleText.Object]) item.Alpha = 1;

        // X and Y of edges are the lower and upper offsets. The horizontal offsets of 0 put a bar
        // back across its band.
        static void Lay(RectTransform bar, Vector2 edges) => (bar.OffsetMin, bar.OffsetMax) = (new Vector2(0, edges.X), new Vector2(0, edges.Y));
    }
}

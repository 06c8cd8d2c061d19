namespace BrassKey.Game.Case.Scripts.Stories;

/// <content>The replies. Between two answers only an empty slip looks out of their drawer.</content>
public sealed partial class TAVGPanel
{
    private const float ReplyTime = 0.3f;

    /// <summary>The drawer's height at which even the slip on its edge is out of sight.</summary>
    private const float HiddenReplies = -64;

    /// <summary>Where the first reply lies on the drawer's edge.</summary>
    private const float SlipHeight = 70;

    /// <summary>How far the drawer looks out below its slip.</summary>
    private const float DrawerEdge = 30;

    [Authored] private RectTransform botContentTran { get; set; } = null!;
    [Authored] private RectTransform replyContentTran { get; set; } = null!;
    [Authored] private TAVGReply reply1 { get; set; } = null!;
    [Authored] private TAVGReply reply2 { get; set; } = null!;

    /// <summary>Measures the first reply before it grows to that size.</summary>
    [Authored] private TAVGReply replyTemp { get; set; } = null!;

    private Tween? botContentTweener;
    private Tween? reply1Seq;

    private static TutorialData Lessons => TutorialManager.TutorialData;

    private float CaluBottomHeight() =>
        bannerHeight + TAVGCommon.PANEL_BOTTOM_CONTENT_OFF_TOP + replyTemp.GetHeight() + TAVGCommon.REPLY_CONTENT_PADDING + reply2.GetHeight()
        + TAVGCommon.PANEL_BOTTOM_CONTENT_OFF_BOTTOM;

    /// <summary>How far the drawer looks out while there is nothing to answer.</summary>
    private float GetBotContPosY() => bannerHeight + TAVGCommon.REPLY_CONTENT_PADDING + TAVGCommon.REPLY_HEIGHT + DrawerEdge;

    private IEnumerable<Wait> ShowReply(List<int> options)
    {
        yield return Wait.Seconds(NotePause);
        var first = nodesDic[options[0]];
        var hasTwo = options.Count > 1;
        reply1.Refresh(first, textAnim: true, updateHeight: false, isTemp: false);
        replyTemp.Refresh(first, textAnim: false, updateHeight: true, isTemp: true);
        if (hasTwo) reply2.Refresh(nodesDic[options[1]], textAnim: true, updateHeight: true, isTemp: false);
        else reply2.SetDefaultHeight(false);
        reply2.Rect.AnchoredPosition = new Vector2(0, reply2.GetHeight() / 2);
        botContentTran.Height = CaluBottomHeight();

        // A single reply lies in the middle of the room for two.
        var room = replyTemp.GetHeight() + (hasTwo ? 0 : reply2.GetHeight() + TAVGCommon.REPLY_CONTENT_PADDING);
        MoveDrawer(botContentTran.Height, -room / 2, replyTemp.GetHeight());
        reply1.TextAnim(true, ReplyTime);
        if (hasTwo) reply2.TextAnim(true, ReplyTime);
        yield return Wait.Seconds(ReplyTime);
        // What moves makes its last step after the routines of a frame.
        yield return Wait.Frame;
        if (hasTwo && LessonAbout(first) is { } lesson)
        {
            Panels.HidePanel(UICommon.TAVG_SKIP_PANEL);
            ShowTutorial(lesson);
        }

        reply1.CanClick = true;
        reply2.CanClick = hasTwo;
    }

    private void MoveDrawer(float height, float replyPlace, float replyHeight)
    {
        botContentTweener?.Kill();
        reply1Seq?.Kill();
        botContentTweener = botContentTran.TweenY(height, ReplyTime);
        reply1Seq = Sequence.Create(Object)
            .Join(reply1.Rect.TweenY(replyPlace, ReplyTime))
            .Join(Tween.Value(Object, reply1.GetHeight(), replyHeight, ReplyTime, value => reply1.Rect.Height = value));
    }

    private void OnReplyClicked(int id)
    {
        if (curNode.nextID.Count > 1 && !Lessons.tavg_normal_option)
            TutorialPanel.GoOn(TutMode.tavg_normal_option);
        reply1.ResetInfo();
        reply2.ResetInfo();
        reply1.TextAnim(false, ReplyTime);
        reply2.TextAnim(false, ReplyTime);
        reply2.HideReply(true);
        MoveDrawer(GetBotContPosY(), SlipHeight, TAVGCommon.REPLY_HEIGHT);
        curNodeID = id;
        Walk(NotePause);
    }

    /// <summary>Replies are explained when there is something to choose for the first time.</summary>
    private static TutMode? LessonAbout(TAVGNode first) =>
        first.optionType is TAVGCommon.REPLY_OPTION_TYPE_TRUTH or TAVGCommon.REPLY_OPTION_TYPE_LIE
            ? Lessons.tavg_special_option ? null : TutMode.tavg_special_option
            : Lessons.tavg_normal_option ? null : TutMode.tavg_normal_option;

    private void ShowTutorial(TutMode lesson)
    {
        reply1._isTutorialMode = lesson == TutMode.tavg_special_option;
        if (reply1._isTutorialMode) Teacher.Ask(lesson, reply1.Rect, reply1.markImg.Rect);
        else Teacher.Ask(lesson, replyContentTran);
    }

    /// <summary>The truth was understood, then the lie. Neither is sent yet.</summary>
    private void OnReplyTutorialClicked(string optionType)
    {
        var isTruth = optionType == TAVGCommon.REPLY_OPTION_TYPE_TRUTH;
        reply1._isTutorialMode = false;
        reply2._isTutorialMode = isTruth;
        if (isTruth)
        {
            Panels.HidePanel(UICommon.TAVG_SKIP_PANEL);
            TutorialPanel.GoOn(TutMode.tavg_special_option, reply2.Rect, reply2.markImg.Rect);
        }
        else
        {
            TutorialPanel.GoOn(TutMode.tavg_special_option);
        }
    }

    private void ClearReplies()
    {
        reply1Seq?.Kill();
        reply1.Clear();
        reply2.Clear();
        reply1.SetDefaultHeight(true);
        reply2.SetDefaultHeight(false);
        reply1.Rect.AnchoredPosition = new Vector2(0, SlipHeight);
    }
}

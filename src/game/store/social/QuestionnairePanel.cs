/*
 * Collects one answer to the first question and two to the second, reports them, and pays a reward
 * in coins. The public step steers it: ChooseToggle reads it to know which question a tap belongs
 * to, and Next to choose between Submit and Collect. The class itself writes nothing but -1 to it,
 * which makes both ignore taps. Leaving destroys the panel, and OnHide then settles what the
 * caller of Show asked for.
 */
namespace BrassKey.Game.Store.Social;

/// <summary>Two questions about the hotel's future, paid with coins. Nobody asks them at present.</summary>
public sealed class QuestionnairePanel : PopupPanel
{
    public const int REWARD = 2000;

    private const int MostAnswers = 2;

    /// <summary>The answers as analytics read them.</summary>
    private static readonly IReadOnlyList<string> STEP_0 = ["扩建", "新楼"];
    /// <summary>
    /// Options are numbered by their place in answers0 and answers1, and those numbers index these
    /// lists. The authored order must therefore match them, or analytics would get the wrong words.
    /// </summary>
    private static readonly IReadOnlyList<string> STEP_1 = ["餐厅", "迪厅", "体育馆", "普通客房"];

    private readonly List<int> step1 = [];
    private int step0;
    private bool showOffLinePanel;
    private Action? closeCall;

    /// <summary>0 and 1 for the questions, 2 for the reward, -1 before them.</summary>
    public int step { get; set; }

    [Authored] public ButtonPro closeBtn { get; set; } = null!;
    [Authored] public ButtonPro nextBtn { get; set; } = null!;
    [Authored] public TextBlend nextText { get; set; } = null!;
    [Authored] public QuestionnaireOption[] answers0 { get; set; } = [];
    [Authored] public QuestionnaireOption[] answers1 { get; set; } = [];

    /// <summary>The answers to the second question, the older one first.</summary>
    public IReadOnlyList<int> Chosen => step1;

    public override void OnStart()
    {
        closeBtn.AddListener(Leave);
        nextBtn.AddListener(Next);
        for (var i = 0; i < answers0.Length; i++) answers0[i].Init(i, ChooseToggle);
        for (var i = 0; i < answers1.Length; i++) answers1[i].Init(i, ChooseToggle);
    }

    /// <param name="tellsEarnings">Whether what the hotel earned is told afterwards.</param>
    /// <param name="closed">What runs then.</param>
    [Shown]
    public void Show(bool tellsEarnings = false, Action? closed = null)
    {
        showOffLinePanel = tellsEarnings;
        closeCall = closed;
        base.Show();
    }

    public override void UpdatePanel()
    {
        base.UpdatePanel();
        TutorialManager.CheckQuestionnaireBtnShow();
        step0 = 0;
        step1.Clear();
        step = -1;
        nextBtn.Object.Active = false;
    }

    public override void UpdateText() => nextText.text = I18n.GetText("Question_btn_submit");

    public override void OnHide()
    {
        // The earnings are asked for only if the caller wanted them, and the lesson is saved as
        // done only if that call returns true. closeCall runs in either case.
        if (showOffLinePanel && PropertyManager.ShowOfflinePanel())
        {
            TutorialManager.TutorialData.hotel_offline = true;
            TutorialManager.SaveData();
        }

        closeCall?.Invoke();
    }

    public override bool Escape()
    {
        Leave();
        return true;
    }

    /// <summary>
    /// The first question keeps the last tap alone; the second toggles. With 0 and 2 chosen, a tap
    /// on 3 drops 0 and leaves 2, 3; another tap on 2 leaves 3, and the next button goes until
    /// there are two again.
    /// </summary>
    public void ChooseToggle(int index)
    {
        if (step == 0)
        {
            step0 = index;
            foreach (var answer in answers0) answer.mark.Active = answer.ID == index;
            nextBtn.Object.Active = true;
        }
        else if (step == 1)
        {
            if (!step1.Remove(index))
            {
                // A third answer takes the place of the oldest.
                if (step1.Count == MostAnswers) step1.RemoveAt(0);
                step1.Add(index);
            }

            foreach (var answer in answers1) answer.mark.Active = step1.Contains(answer.ID);
            nextBtn.Object.Active = step1.Count == MostAnswers;
        }
    }

    public void Next()
    {
        if (step == 1) Submit();
        else if (step == 2) Collect();
    }

    private void Submit()
    {
        var lessons = TutorialManager.TutorialData;
        // The saved flag lets the answers be reported once, and the count guards the two indexes
        // into step1 below. The answers go out in the order of tapping: 1, then 2 and 0, gives
        // "新楼_体育馆_餐厅".
        if (lessons.hotel_questionnaire || step1.Count < MostAnswers) return;
        lessons.hotel_questionnaire = true;
        lessons.hotel_questionBtnShow = false;
        SDKManager.OnEvent_UMeng("kd_question", "kd_question", $"{STEP_0[step0]}_{STEP_1[step1[0]]}_{STEP_1[step1[1]]}");
        TutorialManager.SaveData();
        UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.HideQuestionButton);
    }

    private void Collect()
    {
        // A second tap while the popup goes must not pay again.
        step = -1;
        // The coins are booked and saved before the popup, which merely lets them fly. Its start
        // position is read from this panel, so it must be built before Leave destroys the panel.
        PropertyManager.UserAddProfit(new BigNum(REWARD), save: true);
        UIPanelManager._Instance.ShowTipsReward(new TipsRewardData
        {
            mode = TipsRewardMode.coin,
            oriPos = Rect.WorldPosition,
            SCENE_PANEL = UICommon.HOTEL_PANEL,
            onlyFly = true,
            callBack = () => UIPanelManager._Instance.HidePanel(UICommon.TIPS_REWARD_PANEL),
        });
        Leave();
    }

    private void Leave() => UIPanelManager._Instance.HidePanel(_PanelName, destroy: true);
}

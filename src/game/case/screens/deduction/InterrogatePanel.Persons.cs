/*
 * Fills the scene for the present command: a button for each question, and a chair, a sign and a
 * figure for each person. Signs stand at once, while figures arrive through a callback, so each
 * load remembers the row number it was started under. Taps on a figure or on its sign end in
 * Choose, which keeps chosen and shown; ShowChoice then draws the label, the sprites and the texts
 * from them. PutPersonsAway comes before a new row and when the panel hides, because it releases
 * the figures and outdates the loads still running.
 */
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <content>The row of persons, and what was worked out about them.</content>
public sealed partial class InterrogatePanel
{
    private const float SuspectSignY = -242;

    private static readonly float[] POS_X_2 = [-181.5f, 181.5f];
    private static readonly float[] POS_X_3 = [-301.5f, 2.5f, 304.5f];

    private readonly List<SuspectItem> figures = [];

    /// <summary>Whom the player accuses, in the order of the taps.</summary>
    private readonly List<SuspectItem> chosen = [];
    private PooledList<QATypeOption> questions = null!;

    /// <summary>The person whom the player tapped last, and whose name stands on the big sign.</summary>
    private SuspectItem? shown;

    /// <summary>Which row of persons is the present one; figures of an earlier one may still be loading.</summary>
    private int row;

    /// <summary>The buttons of the solved questions.</summary>
    [Authored] public RectTransform questionRow { get; set; } = null!;
    [Authored] public SceneObject questionTemplate { get; set; } = null!;
    [Authored] public ClueListDetail clueListDetail { get; set; } = null!;
    [Authored] public RectTransform personArea { get; set; } = null!;

    /// <summary>One behind each person.</summary>
    [Authored] public RectTransform[] chairs { get; set; } = [];

    /// <summary>Holds the figures.</summary>
    [Authored] public RectTransform figureLine { get; set; } = null!;
    [Authored] public SuspectSign[] signs { get; set; } = [];
    [Authored] public RectTransform signTran { get; set; } = null!;
    [Authored] public TextBlend nameText { get; set; } = null!;
    [Authored] public TextBlend detailText { get; set; } = null!;

    /// <summary>
    /// The tables reach up to three persons, so a caller must not index beyond that. One person
    /// alone takes the left place of the pair, at -181.5.
    /// </summary>
    private static float[] Places(int count) => count < 3 ? POS_X_2 : POS_X_3;

    private void ShowQuestions()
    {
        // The pool still holds the buttons of the case shown before; without this they would stand
        // beside the new ones.
        questions.Clear();
        clueListDetail.CloseCall = CloseReview;
        foreach (var data in command!.asset.QADatas)
        {
            var question = questions.Add(questionRow.Object);
            question.Object.Name = data.QAType.ToString();
            question.Init(data);
            question.ClickCall = Review;
        }
    }

    private void Review(QATypeOption question)
    {
        TutorialPanel.Did(TutMode.interClue);
        // Opens the tapped button and closes the others in one pass, so at most one looks open.
        foreach (var other in questions) other.ChangeState(other == question);
        clueListDetail.Init(question.Rect, command!.lvConfig.key, question.Data);
    }

    private void CloseReview()
    {
        PutReviewAway();
        // All of them: who it was is for the player to find.
        Teacher.Ask(TutMode.interrogate, personArea);
    }

    /// <summary>
    /// Closes the review without the tutorial step that CloseReview adds. Choose needs this form,
    /// because a tap on a person is already what that step asks for.
    /// </summary>
    private void PutReviewAway()
    {
        foreach (var question in questions) question.ChangeState(false);
        clueListDetail.Hide();
    }

    private void ShowPersons()
    {
        PutPersonsAway();
        var asset = command!.asset;
        // Passers-by are in the data but can't be accused. Places, chairs and signs count along
        // this filtered list: with A, P, B and P a passer-by, B gets index 1 and stands at 181.5.
        var persons = asset.datas.Where(person => !asset.passerbyKeys.Contains(person.key)).ToList();
        var places = Places(persons.Count);
        // Read after PutPersonsAway has raised it. If a load started in row 4 ends when row 5 is
        // present, the numbers differ and the figure is released instead of added.
        var current = row;
        for (var i = 0; i < chairs.Length; i++)
        {
            chairs[i].Object.Active = i < persons.Count;
            if (i < persons.Count) chairs[i].AnchoredPosition = chairs[i].AnchoredPosition with { X = places[i] };
        }

        for (var i = 0; i < persons.Count; i++)
        {
            // Copies for the callback: all closures share the loop's i, which has moved on by the
            // time a figure is loaded late.
            var (index, person) = (i, persons[i]);
            var sign = signs[i];
            sign.Object.SetParent(personArea.Object, keepPlace: false);
            sign.Object.Active = true;
            sign.Rect.Scale = Vector2.One;
            sign.Rect.AnchoredPosition = new Vector2(places[i], SuspectSignY);
            sign.Init(ClueTexts.SuspectName(person.key));
            AsyncAssetUtils.InstantiateAsync(ResourcesType.decode, PictureAddress.Figure(command.lvConfig.key, person.key), item =>
            {
                // Without a figure the sign stays but has no ClickCall, so this person can't be
                // chosen.
                if (item is null) return;
                if (current == row) AddFigure(item.Need<SuspectItem>(), person, index, places[index]);
                else AsyncAssetUtils.ReleaseInstance(item);
            });
        }

        signTran.Object.ToFront();
    }

    /// <summary>
    /// Only now does the sign react to taps, since it needs a figure to pass on. Figures are added
    /// in the order in which they load, so Index, not the position in the list, leads from a figure
    /// to its sign.
    /// </summary>
    private void AddFigure(SuspectItem figure, InterrogateAssetData person, int index, float place)
    {
        figure.Object.SetParent(figureLine.Object, keepPlace: false);
        figure.Object.Active = true;
        figure.Rect.Scale = Vector2.One;
        figure.Rect.AnchoredPosition = new Vector2(place, 0);
        figure.Index = index;
        figure.Init(person);
        figure.ClickCall = Choose;
        signs[index].ClickCall = () => Choose(figure);
        figures.Add(figure);
    }

    private void PutPersonsAway()
    {
        // Outdates the loads still under way; their callbacks will release what they bring.
        row++;
        foreach (var figure in figures) AsyncAssetUtils.ReleaseInstance(figure.Object);
        figures.Clear();
        chosen.Clear();
        shown = null;
        foreach (var sign in signs)
        {
            sign.Object.KillTweens();
            // The callback holds a figure that was just released. The signs themselves are kept in
            // tempTran for the next row.
            sign.ClickCall = null;
            sign.Object.SetParent(tempTran, keepPlace: false);
        }
    }

    /// <param name="figure">Whom the player tapped; nobody yet at the beginning.</param>
    private void Choose(SuspectItem? figure)
    {
        // Whoever was named can't be changed any more while the end is played.
        if (solved) return;
        // The second half of a double click doesn't take back what the first has chosen.
        if (figure is not null && Fingers.Current.IsRepeated) return;
        // It lies over the faces.
        PutReviewAway();
        if (figure is not null) TutorialPanel.Did(TutMode.interrogate);
        // Gives the previous person their small sign back. If the same person was tapped again, it
        // is hidden again just below.
        if (shown is not null) signs[shown.Index].Object.Active = true;
        shown = figure;
        signTran.Object.Active = figure is not null;
        if (figure is not null)
        {
            var sign = signs[figure.Index];
            sign.Object.Active = false;
            // Only X follows the person; the big sign keeps its height.
            signTran.WorldPosition = signTran.WorldPosition with { X = sign.Rect.WorldPosition.X };
            // Remove tells whether the person was already chosen. If so, this tap takes the choice
            // back, though the big sign goes on naming them.
            if (!chosen.Remove(figure))
            {
                // One too many: the earliest choice gives way.
                if (chosen.Count == command!.asset.targetKey.Count) chosen.RemoveAt(0);
                // With two wanted, taps on A, B and C leave B and C.
                chosen.Add(figure);
            }
        }

        ShowChoice();
        foreach (var other in figures) other.ShowEffect(chosen.Contains(other));
    }

    private void ShowChoice()
    {
        // UpdateText calls this too, so it has to cope with having no case yet.
        if (command is null) return;
        var wanted = command.asset.targetKey.Count;
        var label = I18n.GetText(shown is null ? "Case_button_choice" : "Case_button_identity");
        // The counter appears only if several persons are wanted; after one tap of two the label
        // ends in (1/2).
        if (wanted > 1) label = string.Create(CultureInfo.InvariantCulture, $"{label} ({chosen.Count}/{wanted})");
        okText.text = okApText.text = label;
        // Sprite 1 stands for a choice that still lacks somebody, sprite 0 for a full one.
        okImg.Sprite = okApImg.Sprite = okSprites[chosen.Count < wanted ? 1 : 0];
        detailText.Alignment = shown is null ? Anchor.MiddleCenter : Anchor.MiddleLeft;
        detailText.text = shown is null ? I18n.GetText("Case_text_identity") : ClueTexts.SuspectDetail(shown.Data.key);
        if (shown is not null) nameText.text = ClueTexts.SuspectName(shown.Data.key);
    }
}

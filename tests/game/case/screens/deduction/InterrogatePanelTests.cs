/*
 * Checks the panel on which the player names the culprit, from choosing figures to the reward or
 * the loss. MurderGame opens it through Accuse with all clues found; the tests tap figures and
 * buttons and read the outcome from the button text, the outline of a figure, the stamina and the
 * panel that comes up. Several of them tap twice on purpose, since a double click must count as
 * one choice, one payment and no skipped story.
 */
using System.Numerics;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Case.Screens.Deduction;
using BrassKey.Game.Case.Screens.List;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Variants;
using BrassKey.Game.Frame.Wallet;

namespace BrassKey.Game.Tests.Case.Screens.Deduction;

public sealed class InterrogatePanelTests : IDisposable
{
    private readonly MurderGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void One_accused_too_many_drops_the_earliest()
    {
        game.Asset.targetKey = ["marga", "ovando"];
        var panel = game.Accuse();
        var said = new List<string?> { panel.okText.text };
        // With two culprits to name, perla and marga fill both places. Ovando then pushes out
        // perla, the earliest, and the count stays at 2; tapping ovando again takes him back,
        // which leaves marga alone at 1.
        foreach (var name in (string[])["perla", "marga", "ovando", "ovando"])
        {
            var figure = Figure(panel, name);
            game.Tap(figure);
            // A double click chooses once.
            game.Game.Host.Tap(figure.Rect.ToWorld((figure.Rect.LocalMin + figure.Rect.LocalMax) / 2));
            said.Add(panel.okText.text);
        }

        Assert.Equal(["Choose (0/2)", "Accuse (1/2)", "Accuse (2/2)", "Accuse (2/2)", "Accuse (1/2)"], said);
        Assert.Equal("marga", Assert.Single(panel.figureLine.Object.AllBelow<SuspectItem>(), IsChosen).Data.key);
    }

    [Fact]
    public void What_was_worked_out_makes_way_for_the_person_who_is_named()
    {
        var panel = game.Accuse();
        var perla = Figure(panel, "perla").Rect;
        game.Tap(panel.questionRow.Object.AllBelow<QATypeOption>().First());
        Assert.True(panel.clueListDetail.Object.Active);
        // The tap lands 20 above the lower edge of the figure. It has to do two things at once:
        // close the open clue list and choose perla.
        game.Game.Host.Tap(perla.ToWorld(new Vector2((perla.LocalMin.X + perla.LocalMax.X) / 2, perla.LocalMin.Y + 20)));
        Assert.Equal((false, true), (panel.clueListDetail.Object.Active, IsChosen(Figure(panel, "perla"))));
    }

    /// <summary>
    /// The price is 3. With 2 the player is sent to the stamina guide and pays nothing; with 7
    /// there are 4 left, whether the wrong name freezes the case or the right one brings the
    /// reward.
    /// </summary>
    [Theory]
    [InlineData(2, "ovando", 2, LevelStatus.open, UICommon.AP_GUIDE_PANEL)]
    [InlineData(7, "perla", 4, LevelStatus.freeze, UICommon.LOSE_PANEL)]
    [InlineData(7, "ovando", 4, LevelStatus.open, UICommon.MULTI_REWARD_PANEL)]
    public void An_accusation_costs_stamina_once_where_it_costs_any(int stamina, string name, int left, LevelStatus status, string next)
    {
        ABTestManager.ABType_AP = ABType_AP.focus;
        PropertyManager.PropertySaveData.ap = stamina;
        MurderGame.Data.status = LevelStatus.open;
        var panel = game.Accuse();
        game.Tap(Figure(panel, name));
        game.Tap(panel.okApBtn);
        // Who taps twice isn't charged twice.
        game.Tap(panel.okApBtn);
        game.Game.Host.Advance(2);
        Assert.Equal((left, status, true), (PropertyManager.UserGetAP(), MurderGame.Data.status, UIPanelManager._Instance.CheckPanelShow(next)));
    }

    [Fact]
    public void Whoever_leaves_before_the_story_is_told_is_paid_first()
    {
        var panel = game.Accuse();
        game.Tap(Figure(panel, "ovando"));
        game.Tap(panel.okBtn);
        game.Game.Host.Back();
        game.Game.Host.Step();
        Assert.True(UIPanelManager._Instance.CheckPanelShow(UICommon.MULTI_REWARD_PANEL));
    }

    [Fact]
    public void A_double_click_on_the_accusation_does_not_end_the_story()
    {
        var panel = game.Accuse();
        game.Tap(Figure(panel, "ovando"));
        var accuse = panel.okBtn.Rect;
        // The place is worked out before the first tap, so the second one, 0.35 seconds later,
        // hits the same spot whatever is shown there by then.
        var place = accuse.ToWorld(new Vector2(0, accuse.Height * 0.3f));
        game.Tap(panel.okBtn);
        game.Game.Host.Advance(0.35);
        game.Game.Host.Tap(place);
        game.Game.Host.Advance(0.5);
        Assert.False(UIPanelManager._Instance.CheckPanelShow(UICommon.MULTI_REWARD_PANEL));
        game.Tap(panel.nextBtn);
        Assert.True(UIPanelManager._Instance.CheckPanelShow(UICommon.MULTI_REWARD_PANEL));
    }

    [Fact]
    public void A_name_chooses_its_person()
    {
        var panel = game.Accuse();
        var figure = Figure(panel, "marga");
        game.Tap(panel.signs[figure.Index]);
        Assert.Equal(figure, Assert.Single(panel.figureLine.Object.AllBelow<SuspectItem>(), IsChosen));
    }

    private static SuspectItem Figure(InterrogatePanel panel, string name) =>
        panel.figureLine.Object.AllBelow<SuspectItem>().Single(figure => figure.Data.key == name);

    /// <summary>
    /// A chosen figure is known by its outline, which is fully transparent on the others.
    /// </summary>
    private static bool IsChosen(SuspectItem figure) => figure.Object.Need<Image>().Look.OutlineColour.A > 0;
}

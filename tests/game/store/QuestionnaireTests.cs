/*
 * Answers the questionnaire with more choices than it keeps, then finishes it twice, to check that
 * the choice stays at two and the coins are paid once.
 */
using BrassKey.Game.Frame.Numbers;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Tutorial;
using BrassKey.Game.Frame.Wallet;
using BrassKey.Game.Store.Social;

namespace BrassKey.Game.Tests.Store;

public class QuestionnaireTests
{
    [Fact]
    public void A_third_answer_replaces_the_oldest_and_the_reward_comes_once()
    {
        using var game = new StoreGame();
        var before = PropertyManager.UserGetProfit();
        var panel = (QuestionnairePanel)StoreGame.Panels.ShowPanel(UICommon.QUESTIONNAIRE_PANEL);
        panel.step = 1;
        foreach (var answer in new[] { 0, 3, 1 }) panel.ChooseToggle(answer);
        // After 0 and 3 both places are taken, so 1 pushes out 0, the oldest.
        Assert.Equal([3, 1], panel.Chosen);
        panel.Next();
        Assert.True(TutorialManager.TutorialData.hotel_questionnaire);
        panel.step = 2;
        // The second tap stands for a hasty player and must not pay again.
        for (var tap = 0; tap < 2; tap++) panel.Next();
        Assert.Equal(before + new BigNum(QuestionnairePanel.REWARD), PropertyManager.UserGetProfit());
    }
}

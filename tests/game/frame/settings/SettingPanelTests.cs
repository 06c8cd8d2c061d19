/*
 * Opens the settings panel in a running game, taps its buttons and compares the widgets with the
 * saved user data. Restarting the game is how the tests tell saved state from state that is only
 * in memory. After a restart the old panel references belong to the previous run, so the panel is
 * shown and fetched again. The language test also keeps a second panel open, to see that a new
 * language reaches more than the panel it was chosen in.
 */
using BrassKey.Engine.Scene;
using BrassKey.Game.Bridge.Languages;
using BrassKey.Game.Bridge.Texts;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Saves;
using BrassKey.Game.Frame.Settings;
using BrassKey.Game.Store.Rewards;

namespace BrassKey.Game.Tests.Frame.Settings;

public sealed class SettingPanelTests : IDisposable
{
    private readonly PanelGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Music is tapped once and ends off; vibration is tapped twice and ends on. The record is read
    /// before the restart, so the taps themselves must have saved it. Sprites 0 and 2 are the on
    /// pictures of vibration and music, and 3 is music off.
    /// </summary>
    [Fact]
    public void Switches_are_saved_at_once_and_show_what_is_saved()
    {
        var panel = game.Show<SettingPanel>(UICommon.SETTING_PANEL);
        Assert.Equal((panel.sprites[0], panel.sprites[2]), (panel.vibrateImg.Sprite, panel.musicImg.Sprite));
        game.Tap(panel.musicBtn);
        game.Tap(panel.vibrateBtn);
        game.Tap(panel.vibrateBtn);
        var saved = FileUtils.ReadData<UserData>("UserSettingData")!;
        Assert.Equal((false, true), (saved.music, saved.vibrate));

        game.Restart();
        panel = game.Show<SettingPanel>(UICommon.SETTING_PANEL);
        Assert.Equal((panel.sprites[0], panel.sprites[3]), (panel.vibrateImg.Sprite, panel.musicImg.Sprite));
        Assert.Equal((true, false), (panel.lanBtn.Object.ActiveInTree, panel.recoverBtn.Object.ActiveInTree));
    }

    [Fact]
    public void Chosen_language_shows_at_once_everywhere_and_after_a_restart()
    {
        // Starting from a fixed language keeps the expected texts independent of the machine's own
        // language.
        Choose(SystemLanguageExtend.English);
        var film = game.Show<MultiRewardPanel>(UICommon.MULTI_REWARD_PANEL, 100, 0, "021").ADButton;
        var settings = game.Show<SettingPanel>(UICommon.SETTING_PANEL);
        Assert.Equal("Settings", settings.guideText.text);
        // The signed distance from icon to text. A language written from the right mirrors the
        // row, so the same distance must come back with the opposite sign, within one unit.
        var iconSide = settings.musicText.Rect.WorldPosition.X - settings.musicImg.Rect.WorldPosition.X;

        game.Tap(settings.lanBtn);
        var rows = Rows();
        Assert.Equal(I18n.Instance.CurrentHolder.DisplayLanguages.Values, rows.Select(row => row.nameText.text));
        Assert.Equal("English", Chosen());
        game.Tap(rows.Single(row => row.nameText.text == "العربية"));
        Assert.Equal("العربية", Chosen());
        Assert.Equal(("الإعدادات", I18n.GetText("Main_button_2reward")), (settings.guideText.text, film.adText!.text));
        Assert.Equal(-iconSide, settings.musicText.Rect.WorldPosition.X - settings.musicImg.Rect.WorldPosition.X, 1f);
        // The rows fetched before the switch are still the live ones. Each follows the direction
        // of the language it names, not that of the chosen one.
        Assert.All(rows, row => Assert.Equal(row.nameText.text is "العربية" or "עברית", row.nameText.RTL()));

        game.Restart();
        Assert.Equal(SystemLanguageExtend.Arabic, I18n.Instance.CurrentLanguageExtend);
        Assert.Equal("الإعدادات", game.Show<SettingPanel>(UICommon.SETTING_PANEL).guideText.text);
    }

    /// <summary>
    /// Saving must come before the restart, because the new run reads the language from the record.
    /// </summary>
    private void Choose(SystemLanguageExtend language)
    {
        UserManager.UserData.SetLanguage(language);
        UserManager.SaveData();
        game.Restart();
    }

    /// <summary>
    /// Single demands that exactly one language panel is on the stage; otherwise it throws.
    /// </summary>
    private static List<LanOption> Rows() =>
        Stage.Current.Root.AllBelow<LanguagePanel>().Single().scrollRect.Content.Object.AllBelow<LanOption>();

    /// <summary>
    /// A row counts as chosen when all its marks are active. Two marked rows, or none, make Single
    /// throw, so each call also checks that the choice is unique.
    /// </summary>
    private static string? Chosen() => Rows().Single(row => row.logos.All(mark => mark.Object.Active)).nameText.text;
}

/*
 * Wires the buttons of a test screen to a puppet, a popup card and a coin counter. Start sets the
 * captions, attaches the listeners and builds the first motion list; after that the work happens
 * in button callbacks. Show swaps the puppet's data and calls ListMotions again, so that the list
 * matches the figure on stage. Opening and closing the card each cancel the card's running tweens
 * first.
 */
using BrassKey.Engine.Motion;
using BrassKey.Engine.Puppets;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Frame.Audio;
using BrassKey.Game.Frame.Effects;
using BrassKey.Game.Frame.Texts;

namespace BrassKey.Workbench.Rooms;

/// <summary>Makes the rehearsal room answer: every motion in its list, the card, the coins and the typed sentences.</summary>
public sealed class RehearsalRoom : Component
{
    private const float PopSeconds = 0.35f;

    private int coins;
    private int shown;

    [Authored] public PuppetData[] figures { get; set; } = [];
    [Authored] public string[] sentences { get; set; } = [];
    [Authored] public TextBlend[] line { get; set; } = [];
    [Authored] public Skeleton figure { get; set; } = null!;
    [Authored] public Button row { get; set; } = null!;
    [Authored] public TextBlend sum { get; set; } = null!;
    [Authored] public SceneObject purse { get; set; } = null!;
    [Authored] public CoinParticle coin { get; set; } = null!;
    [Authored] public SceneObject popup { get; set; } = null!;
    [Authored] public SceneObject card { get; set; } = null!;
    [Authored] public Image filled { get; set; } = null!;
    [Authored] public Button figureBtn { get; set; } = null!;
    [Authored] public Button cardBtn { get; set; } = null!;
    [Authored] public Button coinBtn { get; set; } = null!;
    [Authored] public Button okBtn { get; set; } = null!;
    [Authored] public Button closeBtn { get; set; } = null!;
    [Authored] public TextBlend figureText { get; set; } = null!;
    [Authored] public TextBlend cardText { get; set; } = null!;
    [Authored] public TextBlend coinText { get; set; } = null!;
    [Authored] public TextBlend titleText { get; set; } = null!;
    [Authored] public TextBlend okText { get; set; } = null!;

    protected override void Start()
    {
        (figureText.text, cardText.text, coinText.text) = ("Next figure", "Card", "Coin");
        (titleText.text, okText.text, sum.text) = ("Rehearsal", "Well done", "0");
        // Counts up before indexing, so with three figures the clicks give 1, 2, 0. An empty array
        // would make the remainder throw on a click.
        figureBtn.AddListener(() => Show(figures[++shown % figures.Length]));
        cardBtn.AddListener(OpenCard);
        coinBtn.AddListener(ThrowCoin);
        okBtn.AddListener(CloseCard);
        closeBtn.AddListener(CloseCard);
        // The row is only the pattern for the list: it stays inactive while ListMotions clones it.
        row.Object.Active = false;
        ListMotions();
        // Runs over the text fields, so sentences needs at least as many entries; surplus ones are
        // not shown.
        for (var i = 0; i < line.Length; i++)
        {
            line[i].text = sentences[i];
            line[i].PlayEffect(null);
        }
    }

    private void Show(PuppetData data)
    {
        figure.Data = data;
        // The new figure starts with its first motion, so its data must hold at least one.
        figure.Puppet.Play(data.Motions[0].Name, loop: true);
        ListMotions();
    }

    private void ListMotions()
    {
        var list = row.Object.Parent!;
        // ToArray takes a snapshot, so destroying children can't disturb the enumeration; the
        // pattern row is spared.
        foreach (var old in list.Children.Where(child => child != row.Object).ToArray()) old.Destroy();
        foreach (var motion in figure.Data!.Motions)
        {
            var entry = row.Object.Clone(list);
            entry.Name = motion.Name;
            entry.Active = true;
            entry.GetBelow<TextBlend>()!.text = motion.Name;
            entry.Need<Button>().AddListener(() => figure.Puppet.Play(motion.Name, loop: true));
        }
    }

    private void OpenCard()
    {
        popup.Active = true;
        // Stops a closing still under way, whose completion would hide the popup just opened.
        card.KillTweens();
        card.Rect.Scale = default;
        card.Rect.TweenScale(1, PopSeconds).SetEase(Ease.OutBack);
        filled.Fill = 0;
        Tween.Value(card, 0, 1, 2, value => filled.Fill = value);
    }

    private void CloseCard()
    {
        card.KillTweens();
        // The popup goes inactive only once the card has shrunk, or the animation would not be
        // seen.
        card.Rect.TweenScale(0, PopSeconds).SetEase(Ease.InBack).OnComplete(() => popup.Active = false);
    }

    private void ThrowCoin()
    {
        // Each throw flies its own clone, so quick clicks can have several coins in the air; each
        // is counted on landing.
        var flying = coin.Object.Clone(Object).Need<CoinParticle>();
        flying.Init(OP_Type.coin);
        flying.Fly(coinBtn.Rect.WorldPosition, purse.Rect.WorldPosition, 0.7f, 0, () =>
        {
            flying.Object.Destroy();
            sum.text = (++coins).ToString(System.Globalization.CultureInfo.InvariantCulture);
            AudioManager.PlayCollectCoin();
        });
    }
}

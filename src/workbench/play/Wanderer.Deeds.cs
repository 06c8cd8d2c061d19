/*
 * Holds the single deeds from which a random play-through is put together: taps, pulls, holds and
 * turns on the screen, and the passing of time, a restart or a change of language around it.
 * SomePlace and SomeOf ask Reach what can be touched at that moment, and Touch and Handle act on
 * the answer and then let a random time pass. These draw from the one dice, so an added, dropped
 * or reordered draw changes all that follows for the same seed. Touch, Handle, Try and Meet write
 * to the trail before they act, so its end shows what was under way at a failure.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Json;
using BrassKey.Engine.Host;
using BrassKey.Engine.Input;
using BrassKey.Engine.Run;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;
using BrassKey.Game.Bridge.Languages;
using BrassKey.Game.Bridge.Texts;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Screens.Case;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Frame.Saves;

namespace BrassKey.Workbench.Play;

/// <content>What such a player does.</content>
internal sealed partial class Wanderer
{
    public Random Dice => dice;

    public DrivenHost Host => player.Host;

    public DateTime Time => Clock.Now;

    /// <summary>
    /// The cast ties these deeds to a HeadlessHost; with another host, Time, Rest and Leap would
    /// throw.
    /// </summary>
    private ManualClock Clock => ((HeadlessHost)Host).Clock;

    private Reach Reach => new(Host);

    public void Note(string deed) => trail.Add(deed);

    /// <summary>Somewhere on the screen, mostly on something that answers.</summary>
    public Vector2 SomePlace()
    {
        // One time in six it is any point of the screen, so that empty places get touched as well.
        if (dice.Next(6) == 0) return new Vector2(dice.Next((int)Stage.Width), dice.Next((int)Stage.Height));
        return SomeOf<Component>(Answers);
    }

    private Vector2 SomeOf<T>(Func<T, bool>? isWanted = null)
        where T : Component
    {
        // Without a filter the call gives null, which is not false, so each thing within reach is
        // kept.
        var things = Reach.All<T>().Where(item => isWanted?.Invoke(item) != false && Reach.CanTouch(item)).ToList();
        // With nothing in reach it falls back to the middle of the screen, so callers get a place
        // even where no T can be touched.
        return things.Count == 0 ? new Vector2(Stage.Width, Stage.Height) / 2 : Reach.MiddleOf(things[dice.Next(things.Count)].Rect);
    }

    public void Rest(double seconds)
    {
        var host = (HeadlessHost)Host;
        // The clock moves between minimising and restoring, so the game meets the lost time on its
        // return and no frames are stepped for it here.
        host.Minimise();
        Clock.Advance(TimeSpan.FromSeconds(seconds));
        host.Restore();
    }

    public void Reopen(double seconds)
    {
        // This has to come before the restart, while the old stage can still tell its frames;
        // HoursPlayed adds them to those of the running one.
        framesBefore += Host.Stage.Frame;
        // JSON needs a point in its numbers whatever the machine's culture: 2.5 gives {"restart":
        // 2.5}, and 0 gives {"restart": true}.
        Run(string.Create(CultureInfo.InvariantCulture, $$"""{"restart": {{(seconds == 0 ? "true" : seconds)}}}"""));
        Host.Step();
    }

    public void Speak(string name)
    {
        var language = SystemLanguageExtend.CreateFrom(name, throwErrorName: true);
        UserManager.UserData.SetLanguage(language);
        I18n.Instance.SetLocaleHolder(language, refresh: true);
    }

    public void Leap(TimeSpan time) => Clock.SetWall(Clock.Now + time);

    public string NameOf(Vector2 place) => Reach.At(place)?.FullName ?? "nothing";

    private static bool Answers(Component item) => item is Button { Interactable: true } or VoTrigger or IPointerClickHandler or IDragHandler;

    private void Meet((string Name, Action<Wanderer> Happen) intrusion)
    {
        // Before its first screen the game shows a film, in which nothing can happen.
        while (Reach.All<UIPanelBase>().Count == 0) Host.Step();
        Note($"+ {intrusion.Name}");
        intrusion.Happen(this);
    }

    private void Touch()
    {
        var place = SomePlace();
        // Of twelve throws, one drags, one goes back, one holds and nine tap.
        switch (dice.Next(12))
        {
            case 0:
                var target = SomePlace();
                Note($"drag {place} {NameOf(place)} to {target} {NameOf(target)}");
                Host.Drag(place, target);
                break;
            case 1:
                Note("back");
                Host.Back();
                break;
            case 2:
                Note($"hold {place} {NameOf(place)}");
                Host.Press(place);
                Host.Advance(1.2);
                Host.Lift(place);
                break;
            default:
                Note($"tap {place} {NameOf(place)}");
                Host.Tap(place);
                break;
        }

        Host.Advance(dice.Next(4) == 0 ? dice.NextDouble() * 6 : dice.NextDouble());
    }

    /// <summary>Works on the things of a case, also with what lies in the bag.</summary>
    private void Handle()
    {
        // Both are drawn before the deed is chosen and may be the same thing, so a pull can end
        // where it began.
        var (thing, other) = (SomeOf<VoTrigger>(), SomeOf<VoTrigger>());
        if (dice.Next(4) == 0 && Reach.All<PckGridOption>().Exists(cell => cell.Value is not null)) thing = SomeOf<PckGridOption>(cell => cell.Value is not null);
        switch (dice.Next(6))
        {
            case 0:
                var place = new Vector2(dice.Next((int)Stage.Width), dice.Next((int)Stage.Height));
                Note($"pull {NameOf(thing)} to {place}");
                Host.Drag(thing, place);
                break;
            case 1 or 2:
                Note($"pull {NameOf(thing)} to {NameOf(other)}");
                Host.Drag(thing, other);
                break;
            case 3:
                var degrees = dice.Next(-400, 400);
                Note($"turn {NameOf(thing)} by {degrees}");
                player.Turn(thing, degrees);
                break;
            default:
                Note($"tap {NameOf(thing)}");
                Host.Tap(thing);
                break;
        }

        Host.Advance(dice.NextDouble() * 2);
    }

    /// <summary>The next step of the walk may have become impossible, which is no fault; what the game complains of is one.</summary>
    private void Try(JsonElement step)
    {
        // Steps that only wait for a sight, such as "until" or "found", are passed over, as the
        // random deeds before may have led elsewhere.
        if (step.EnumerateObject().First().Name is not ("tap" or "drag" or "back" or "hold" or "turn" or "wait")) return;
        Note($"> {step.GetRawText()}");
        try
        {
            player.Run(step);
        }
        catch (PlayFailure failure) when (!player.HasComplained)
        {
            Note($"  {failure.Message}");
        }
    }

    private void Watch(Action deed) => player.Run(deed);

    private void Run(string step)
    {
        // The document is disposed of when this returns, so the element must not be used after the
        // run.
        using var json = JsonDocument.Parse(step);
        player.Run(json.RootElement);
    }
}

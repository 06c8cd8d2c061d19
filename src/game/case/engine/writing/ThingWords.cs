/*
 * Turns the short words of one scene object into trigger data, sound flags and components that sit
 * on the same JSON object. Unfold picks the words that the object contains, runs their actions in
 * the order of the table All, then has EventWords unfold what was written directly under
 * "trigger", and lets Finish put the result together. The actions share one ThingWords instance:
 * they write plain fields into its trigger and gather events, steps and a refusal, which become
 * clauses only in Finish. Mistakes are caught step by step and reported as problems, so the
 * remaining words are still unfolded.
 */
using System.Text.Json.Nodes;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Engine.Triggers.Animations;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Writing;

/// <summary>What a thing of a scene is, in short. All of it becomes the thing's trigger.</summary>
internal sealed class ThingWords
{
    /// <summary>
    /// A clause with one of these events makes Finish mark the thing as touchable. Events that need
    /// touch but are missing here, such as turning or arriving, have to set isTouched in their
    /// word's own code.
    /// </summary>
    private static readonly HashSet<string> FingerEvents =
        [nameof(ActionType.Click), nameof(ActionType.PressDown), nameof(ActionType.PressUp), nameof(ActionType.Slide), nameof(ActionType.Erasure), nameof(ActionType.PckItem)];

    /// <summary>
    /// Finish looks for these keys on a thing that takes touches, and adds an "image" with the
    /// value null when it finds none.
    /// </summary>
    private static readonly HashSet<string> Graphics = ["image", "raw", "fill", "text", "label", "skeleton"];

    /// <summary>
    /// The order matters, because Unfold follows this table and not the author's text. "walk" and
    /// "far" come before "take" and "remark", whose WhenTouched reads what they wrote; "bubble"
    /// comes before "view", which supplies a default bubble; "refuse" comes after "remark" to
    /// replace its refusal; "turns" comes before "on", which it still has to find unread in the
    /// written object.
    /// </summary>
    private static readonly (SceneWord Word, Action<ThingWords, JsonNode?> Unfold)[] All =
    [
        (new("id", "\"id\": 12", "The number by which older saved games know it; without one its name counts."), (thing, value) =>
            thing.trigger[nameof(VoTrigger.id)] = value?.DeepClone()),
        (new("walk", "\"walk\": [-110, -230, \"Right\"]", "In a room: where she stops, seen from the thing's middle, and where she looks."), (thing, value) =>
        {
            thing.trigger[nameof(VoTrigger.sceneTrigger)] = true;
            thing.Place(value, nameof(VoTrigger.stOffSet), nameof(VoTrigger.stDir));
            // Arriving is not among FingerEvents, so touch has to be asked for here.
            thing.isTouched = true;
        }),
        (new("far", "\"far\": true", "In a room: a tap reaches it from wherever she stands. That is a \"press\", and she stays there."), (thing, value) =>
            thing.trigger[nameof(VoTrigger.sceneMask)] = value?.DeepClone()),
        (new("opens", "\"opens\": \"coatView\"", "The close-up that opens when she is there."), (thing, value) => thing.trigger[nameof(VoTrigger.focusTrigger)] = Written.Name(value)),
        (new("blocks", "\"blocks\": [0, -70, 199, 40]", "The floor that it takes up: x, y, width, height."), (thing, value) =>
            thing.Area(value, nameof(VoTrigger.roadBlock), nameof(VoTrigger.rbOffSet), nameof(VoTrigger.rbSize))),
        (new("bubble", "\"bubble\": [0, 150, 440, 190]", "The room for remarks that hang at it: x, y, width, height."), (thing, value) => thing.Bubble(value)),
        (new("hint", "\"hint\": [\"coat\", 0, 150]", "Hints point at it by this tipKey, with the arrow's place and, if need be, its direction."), (thing, value) =>
        {
            var list = Written.List(value, 3, 4);
            thing.trigger[nameof(VoTrigger.tipsHandle)] = true;
            thing.trigger[nameof(VoTrigger.tipKey)] = Written.Name(list[0]);
            thing.trigger[nameof(VoTrigger.tipOffSet)] = new JsonArray(Written.Part(list, 1, 2));
            if (list.Count == 4) thing.trigger[nameof(VoTrigger.tipDir)] = Written.Name(list[3]);
        }),
        (new("mark", "\"mark\": [20, 225]", "Where its speech mark hangs."), (thing, value) =>
        {
            thing.trigger[nameof(VoTrigger.dialogMark)] = true;
            thing.trigger[nameof(VoTrigger.dialogMarkOffSet)] = new JsonArray(Written.Part(Written.List(value, 2, 2), 0, 2));
        }),
        (new("view", "\"view\": \"coat\"", "It is a close-up with this focusKey, which closes when the player turns away."), (thing, value) => thing.BeView(Written.Name(value))),
        (new("take", "\"take\": \"p_stick\"", "It can be taken: a thing to use (p_) or a clue (c_)."), (thing, value) => thing.BeItem(Written.Name(value))),
        (new("moves", "\"moves\": [24, -154, 0.8, \"OutBack\"]", "\"animate\" moves it there, in so many seconds and, if need be, in such a way. A number behind that sends it to and fro: there and back is 2."), (thing, value) =>
        {
            var list = Written.List(value, 3, 5);
            // The count is the fifth value, so something must stand in the fourth place to reach
            // it; null there gives the usual curve. The example [24, -154, 0.8, "OutBack"] yields
            // EndPosition [24, -154, 0], a duration of 0.8 and one run.
            thing.Animate("DoMove_Trigger", list[2], Written.Optional(list, 3), ("EndPosition", new JsonArray([.. Written.Part(list, 0, 2), 0])), (Times, Written.Optional(list, 4) ?? 1));
        }),
        (new("sways", "\"sways\": [8, 1.1, 0.8]", "\"animate\" turns it by so many degrees and back without end, in so many seconds and with such a pause. A fourth number ends it: there and back is 2."), (thing, value) =>
        {
            // The seconds are the second value here, not the third as in "moves". [8, 1.1, 0.8]
            // gives EndRotate [0, 0, 8], a duration of 1.1, an endDelayTime of 0.8 and, without a
            // fourth value, endless loops.
            var list = Written.List(value, 2, 4);
            thing.Animate("DoRotate_Trigger", list[1], "InOutSine",
                ("EndRotate", new JsonArray(0, 0, list[0]?.DeepClone())), ("endDelayTime", Written.Optional(list, 2) ?? 0), (Times, Written.Optional(list, 3) ?? Endless));
        }),
        (new("breathes", "\"breathes\": [0.994, 1.014, 1.7]", "\"animate\" stretches it to this width and height and back without end, in so many seconds. A fourth number ends it: there and back is 2."), (thing, value) =>
        {
            var list = Written.List(value, 3, 4);
            thing.Animate("DoScale_Trigger", list[2], "InOutSine", ("EndScale", new JsonArray([.. Written.Part(list, 0, 2), 1])), (Times, Written.Optional(list, 3) ?? Endless));
        }),
        (new("tints", "\"tints\": [\"#FFFFFFA0\", 2.3]", "\"animate\" gives it this colour and takes it back without end, in so many seconds. With a 1 behind that it keeps the colour."), (thing, value) =>
        {
            var list = Written.List(value, 2, 3);
            thing.Animate("DOColor_Trigger", list[1], "InOutSine", ("EndColor", Written.Name(list[0])), (Times, Written.Optional(list, 2) ?? Endless));
        }),
        (new("turns", "\"turns\": [-20, 540, {\"lamp\": [0, -190]}]", "A finger turns it between these degrees, clockwise; what is named moves along, so far in all, or turns with it when it has one number. Events tell how far it is \"turned\"; when one of its own does, it goes the last bit alone."),
            (thing, value) => thing.BeTurned(Written.List(value, 2, 3))),
        (new("remark", "\"remark\": \"058_dust\"", "Whoever touches it hears this; whoever gives it an item too, unless it has a \"refuse\"."), (thing, value) =>
        {
            // The order of these two calls sets no priority: the saying goes into own, the refusal
            // into a field of its own that Finish puts behind all other events.
            thing.WhenTouched(new JsonObject { ["say"] = value?.DeepClone() });
            thing.Refuse(value);
        }),
        (new("refuse", "\"refuse\": \"058_coat_stick\"", "Any item that it doesn't want goes back into the bag with this remark."), (thing, value) => thing.Refuse(value)),
        (new("on", "\"on\": {\"click\": {...}, \"item p_key\": {...}}", "What happens at these events, again and again; a list holds steps that follow each other."), (thing, value) =>
        {
            // A list becomes steps that follow each other, while braces become events that wait
            // side by side in one step. Only the second form goes through OnceAVisit and can be
            // merged with what other words do at events.
            if (value is JsonArray) thing.steps = thing.Steps(value);
            else thing.events.AddRange(thing.Events(thing.OnceAVisit(Written.Object(value))));
            // This is all that sets "on" with a list apart from "once": the steps start over after
            // the last one.
            thing.isEndless = true;
        }),
        (new("once", "\"once\": [{\"click\": {...}}, {\"wait 2\": {...}}]", "The same, but it ends with the last step."), (thing, value) => thing.steps = thing.Steps(value)),
    ];

    private const string Times = nameof(BaseAnimation_Trigger.loops);
    /// <summary>
    /// Stands in for a missing count in "sways", "breathes" and "tints"; "moves" falls back to 1
    /// instead.
    /// </summary>
    private const int Endless = -1;

    /// <summary>
    /// The thing itself, changed in place. A word is removed from it just before its action runs,
    /// so an action can still see the words that come later in All.
    /// </summary>
    private readonly JsonObject written;
    private readonly Surroundings around;
    /// <summary>
    /// Begins with what the author wrote under "trigger". It is detached from the thing until
    /// Finish puts it back, so code that runs earlier must look here and not in written["trigger"].
    /// </summary>
    private readonly JsonObject trigger;
    /// <summary>
    /// Events that wait side by side: those of "on" in braces and the turning of "turns". Finish
    /// makes a single clause of them.
    /// </summary>
    private readonly List<JsonObject> events = [];

    /// <summary>What the other words do at events, after all that the author wants to happen then.</summary>
    private readonly List<JsonObject> own = [];
    private JsonObject? refusal;
    /// <summary>
    /// Clauses that follow each other, from "once" or from "on" with a list. They can't be combined
    /// with anything in events, own or refusal; Finish rejects such a mixture.
    /// </summary>
    private JsonArray? steps;
    private bool isEndless;
    /// <summary>
    /// Set by words that need touch whatever their events are; Finish also sets it when a step
    /// holds one of FingerEvents.
    /// </summary>
    private bool isTouched;

    /// <summary>
    /// Takes the trigger out of the written object, since a JSON node can have only one parent and
    /// Finish has to attach it again. Anything but an object under "trigger" is replaced by an
    /// empty one.
    /// </summary>
    private ThingWords(JsonObject written, Surroundings around)
    {
        this.written = written;
        this.around = around;
        written.Remove("trigger", out var known);
        trigger = known as JsonObject ?? [];
    }

    public static IEnumerable<SceneWord> Words => All.Select(item => item.Word);

    /// <param name="written">The thing; its short words become its trigger.</param>
    /// <param name="around">Where it is written.</param>
    /// <param name="problems">Takes what can't be understood.</param>
    public static void Unfold(JsonObject written, Surroundings around, ICollection<string> problems)
    {
        // Made into a list before the loop, because the loop removes these same keys from the
        // object.
        var used = All.Where(item => written.ContainsKey(item.Word.Name)).ToList();
        // Without short words no instance is made: the trigger is unfolded where it stands, and
        // the defaults for touch and image are not applied.
        if (used.Count == 0)
        {
            Try(() => EventWords.UnfoldResults(written["trigger"], around));
            return;
        }

        var thing = new ThingWords(written, around);
        foreach (var (word, unfold) in used)
        {
            written.Remove(word.Name, out var value);
            // Each word has its own Try, so a mistake in one leaves the others, and Finish, to
            // run.
            Try(() =>
            {
                try
                {
                    unfold(thing, value);
                }
                catch (WrongValueException exception)
                {
                    // Adds the word and its example to a complaint about the value. A
                    // FormatException thrown by an action itself passes unchanged, as it already
                    // tells the whole story.
                    throw new FormatException($"has \"{word.Name}\", which {exception.Message}: write it like {word.Example}", exception);
                }
            });
        }

        // Has to come before Finish: at this point the trigger holds only the author's own
        // clauses, while events from short words have already been through EventWords.
        Try(() => EventWords.UnfoldResults(thing.trigger, around));
        Try(thing.Finish);

        void Try(Action step)
        {
            try
            {
                step();
            }
            catch (FormatException exception)
            {
                problems.Add($"{around.Path} {exception.Message}.");
            }
        }
    }

    private static JsonObject Step(IEnumerable<JsonObject> events) => new() { [nameof(Clause.events)] = new JsonArray([.. events]) };

    private static string TypeOf(JsonNode item) => item[nameof(VoEvent.actionType)]!.GetValue<string>();

    /// <summary>
    /// Needs an event that has a results list. The one written by BeTurned has none, so nothing can
    /// be merged into it.
    /// </summary>
    private static JsonArray ResultsOf(JsonNode item) => item[nameof(VoEvent.results)]!.AsArray();

    private IEnumerable<JsonObject> Events(JsonNode? value) => Written.Object(value).Select(pair => EventWords.Unfold(pair.Key, pair.Value, around));

    /// <summary>
    /// What is said before a break is forgotten in it. So a conversation that has to be heard, and that nobody asks for, begins
    /// anew when the player comes back. Whoever sets the thing's state himself counts differently.
    /// </summary>
    private JsonObject OnceAVisit(JsonObject events)
    {
        // Goes over a copy, because setting "start" below changes the object, and that would break
        // an enumeration of it.
        foreach (var (name, value) in events.ToArray())
        {
            if (!name.StartsWith("when ", StringComparison.Ordinal) || value is not JsonObject talk || !talk.ContainsKey("waits") || talk.ContainsKey("state")) continue;
            // For a thing named "desk", a waiting "when" event gets "state": 1 in front and "if":
            // {"desk": 0}, and "start" gets {"state": 0} as its first entry. So the talk is held
            // back once it has set the state to 1, until the next start puts it back to 0.
            talk.Insert(0, "state", 1);
            if (talk["if"] is not JsonObject states) talk["if"] = states = [];
            states[around.Name] = 0;
            JsonNode?[] others = events["start"] switch { null => [], JsonArray list => [.. list], var only => [only] };
            // An entry with "if" makes "start" a choice, and the reset, which has to happen
            // unconditionally, can't be put in front of that.
            if (others.Any(other => other is JsonObject choice && choice.ContainsKey("if")))
                throw new FormatException("begins its talk anew at \"start\": give a \"start\" with \"if\" to another thing");
            // The others are cloned because they still belong to the old "start" value, and a node
            // with a parent can't be added elsewhere.
            events["start"] = new JsonArray([new JsonObject { ["state"] = 0 }, .. others.Select(other => other?.DeepClone())]);
        }

        return events;
    }

    /// <summary>
    /// A value that is no list counts as a single step, so "once" may also be written with braces
    /// alone.
    /// </summary>
    private JsonArray Steps(JsonNode? value) => [.. (value is JsonArray list ? [.. list] : new[] { value }).Select(step => Step(Events(step)))];

    /// <summary>
    /// [-110, -230, "Right"] gives the offset [-110, -230] and the direction "Right". Without a
    /// third value the direction in the trigger stays as it was.
    /// </summary>
    private void Place(JsonNode? value, string offset, string direction)
    {
        var list = Written.List(value, 2, 3);
        trigger[offset] = new JsonArray(Written.Part(list, 0, 2));
        if (list.Count == 3) trigger[direction] = Written.Name(list[2]);
    }

    /// <summary>
    /// Splits four numbers into place and size and sets the flag that goes with them: [0, -70, 199,
    /// 40] becomes offset [0, -70] and size [199, 40].
    /// </summary>
    private void Area(JsonNode? value, string flag, string offset, string size)
    {
        var list = Written.List(value, 4, 4);
        trigger[flag] = true;
        trigger[offset] = new JsonArray(Written.Part(list, 0, 2));
        trigger[size] = new JsonArray(Written.Part(list, 2, 2));
    }

    private void Bubble(JsonNode? value) => Area(value, nameof(VoTrigger.monologAnchor), nameof(VoTrigger.monologOffSet), nameof(VoTrigger.monologSize));

    private void BeView(string key)
    {
        trigger[nameof(VoTrigger.focus)] = true;
        trigger[nameof(VoTrigger.focusKey)] = key;
        // A close-up starts hidden unless the author says otherwise.
        if (!written.ContainsKey("active")) written["active"] = false;
        // Asks the trigger and not the written object, as "bubble" has been removed by now; an
        // anchor given directly in the trigger counts too.
        if (!trigger.ContainsKey(nameof(VoTrigger.monologAnchor))) Bubble(new JsonArray(-250, 180, 440, 180));
        // Goes into own, so that hushing and hiding follow whatever the author wants to happen on
        // closing.
        own.Add(EventWords.Unfold("closed", new JsonObject { ["hush"] = true, ["hide"] = around.Name }, around));
    }

    private void BeItem(string tag)
    {
        // Only the first letter decides: "c_note" becomes a clue, and a tag with any other
        // beginning a thing for the bag.
        trigger[tag.StartsWith('c') ? nameof(VoTrigger.clueItem) : nameof(VoTrigger.packItem)] = true;
        trigger[nameof(VoTrigger.itemTag)] = tag;
        isTouched = true;
        // In a room the taking is written out as a result of reaching the thing. In a close-up no
        // event is added here, only the item's fields and its touch.
        if (around.IsRoom)
            WhenTouched(new JsonObject { [nameof(TriggerResult.resultType)] = nameof(ResultType.CollectPckItem), [nameof(TriggerResult.collect_pck_item)] = around.Name });
    }

    /// <summary>Gives it animation 1.</summary>
    private void Animate(string type, JsonNode? seconds, JsonNode? curve, params (string Field, JsonNode? Value)[] fields)
    {
        var animation = new JsonObject
        {
            ["type"] = type,
            [nameof(TweenAnimation.animID)] = 1,
            [nameof(TweenAnimation.duration)] = seconds?.DeepClone(),
            [nameof(TweenAnimation.animationCurve)] = curve?.DeepClone() ?? nameof(Ease.InOutQuad),
        };
        // Runs after the common fields, so a field of the same name given by the caller would win.
        foreach (var (field, value) in fields) animation[field] = value;
        written.Remove("component", out var others);
        // Keeps the components that are already there, whether one or a list, and puts the
        // animation last. Items of a list are cloned because they still have that list as parent;
        // a single one was freed by Remove. A thing with several animation words gets several
        // components, all with animID 1.
        written["component"] = others switch { null => animation, JsonArray list => new JsonArray([.. list.Select(item => item?.DeepClone()), animation]), _ => new JsonArray(others, animation) };
    }

    private void BeTurned(JsonArray list)
    {
        var (least, most) = (Written.Number(list[0]), Written.Number(list[1]));
        // The minus makes the author's clockwise degrees into a negative turn about the z axis.
        var along = new JsonArray(Follow(nameof(AdditionActionType.ChangeRotate), around.Name, (0, 0, -most)));
        foreach (var (name, way) in list.Count == 3 ? Written.Object(list[2]) : [])
        {
            // A pair of numbers is a distance that the named thing travels by the time the
            // greatest angle is reached; a lone number is its own turn in degrees, clockwise as
            // well.
            if (way is JsonArray)
            {
                var place = Written.List(way, 2, 2);
                along.Add(Follow(nameof(AdditionActionType.ChangePosition), name, (Written.Number(place[0]), Written.Number(place[1]), 0)));
            }
            else
            {
                along.Add(Follow(nameof(AdditionActionType.ChangeRotate), name, (0, 0, -Written.Number(way))));
            }
        }

        // Its place says how far it was turned: an angle forgets whole rounds.
        var gauge = EventWords.GaugeOf(around.Name);
        // With a way equal to the greatest angle, the gauge moves one unit for each degree. For
        // [-20, 540] its x therefore runs from -20 to 540, and one and a half rounds can be told
        // from half a round.
        along.Add(Follow(nameof(AdditionActionType.ChangePosition), gauge, (most, 0, 0)));
        // The gauge is an empty child without size. It is added before SceneShorthand visits the
        // children, so it is treated like any other child. The existing ones are cloned to free
        // them from their old list.
        written["children"] = new JsonArray([.. (written["children"] as JsonArray ?? []).Select(child => child?.DeepClone()), new JsonObject { ["name"] = gauge, ["rect"] = new JsonArray(0, 0, 0, 0) }]);
        // Works because "on" is unfolded later and is still in the written object. Only its form
        // in braces is searched.
        var hasEnd = written["on"] is JsonObject on && on.Any(pair => EventWords.IsTurned(pair.Key));
        events.Add(new JsonObject { [nameof(VoEvent.actionType)] = nameof(ActionType.Rotate), [nameof(VoEvent.reversal)] = true, [nameof(VoEvent.endsAlone)] = hasEnd, [nameof(VoEvent.additionActions)] = along });
        isTouched = true;

        JsonObject Follow(string type, string target, (double X, double Y, double Z) way)
        {
            // The share of the way that lies behind the starting point. For "turns": [-20, 540] it
            // is -20 / 540, about -0.037, so a lamp with the way [0, -190] may go to y = -190 at
            // one end and to about 7 at the other. Math.Min and Math.Max sort the two ends for
            // each axis, since a way can be negative.
            var back = least / most;
            return new JsonObject
            {
                [nameof(AdditionAction.addActionType)] = type,
                [nameof(AdditionAction.tsfItem)] = target,
                [nameof(AdditionAction.canBack)] = true,
                [nameof(AdditionAction.axis)] = new JsonArray(way.X, way.Y, way.Z),
                [nameof(AdditionAction.speed)] = 1 / most,
                [nameof(AdditionAction.minValue)] = new JsonArray(Math.Min(way.X, way.X * back), Math.Min(way.Y, way.Y * back), Math.Min(way.Z, way.Z * back)),
                [nameof(AdditionAction.maxValue)] = new JsonArray(Math.Max(way.X, way.X * back), Math.Max(way.Y, way.Y * back), Math.Max(way.Z, way.Z * back)),
            };
        }
    }

    /// <summary>In a room the detective has to walk there first, unless it answers from afar.</summary>
    private void WhenTouched(JsonObject result)
    {
        // Depends on "far" and "walk" having been unfolded already. Outside rooms a click is
        // enough; in a room "far" makes it a press, and otherwise the event is her arrival, which
        // needs a place to stop.
        var touch = !around.IsRoom ? "click" : trigger.ContainsKey(nameof(VoTrigger.sceneMask)) ? "press" : "arrive";
        if (touch == "arrive" && !trigger.ContainsKey(nameof(VoTrigger.sceneTrigger))) throw new FormatException("is never reached: say with \"walk\" where she stops");
        own.Add(EventWords.Unfold(touch, result, around));
    }

    /// <summary>Gives any item back with this remark; the last one counts.</summary>
    private void Refuse(JsonNode? remark) => refusal = EventWords.Unfold("item", new JsonObject { ["refuse"] = remark?.DeepClone() }, around);

    private void Finish()
    {
        foreach (var item in own)
        {
            // The first event of the same type takes the results at its end, so the author's come
            // first. Own events merge with each other too: "take" and "remark" on a thing in a
            // room share one event that collects and then speaks. Without a match the event is
            // added as it is.
            if (events.Find(known => TypeOf(known) == TypeOf(item)) is not { } same) events.Add(item);
            else foreach (var result in ResultsOf(item)) ResultsOf(same).Add(result?.DeepClone());
        }

        // Whatever takes any item has to come behind those that want one.
        if (refusal is not null) events.Add(refusal);
        if (events.Count > 0)
        {
            // So "remark", "refuse", "view" or "turns" go with "on" in braces, but not with "once"
            // or with a list of steps, because each of them adds an event.
            if (steps is not null || trigger.ContainsKey(nameof(VoTrigger.clauses))) throw new FormatException("waits in two ways: write all of it with \"on\", or all as steps");
            steps = [Step(events)];
            isEndless = true;
        }

        written["trigger"] = trigger;
        if (steps is not null) trigger[nameof(VoTrigger.clauses)] = steps;
        if (isEndless) trigger[nameof(VoTrigger.loopLogic)] = true;
        // Looks at the finished steps, so events from "on", "once" and the other words all count.
        isTouched |= (steps ?? []).SelectMany(step => step![nameof(Clause.events)]!.AsArray()).Any(item => FingerEvents.Contains(TypeOf(item!)));
        if (!isTouched) return;
        if (!written.ContainsKey("touch")) written["touch"] = true;
        // The key counts even when its value is null, so a thing without a picture still gets an
        // image entry to go with its touch.
        if (!Graphics.Any(written.ContainsKey)) written["image"] = null;
    }
}

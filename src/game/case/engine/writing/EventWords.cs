/*
 * Turns the short words for events into the JSON form of a VoEvent. Unfold parts the word from its
 * argument, finds it in the table All and writes the action type, the results and whatever the
 * argument stands for. ResultWords unfolds the results; a choice among them comes back as groups,
 * which AddResults puts into a state check before the other conditions. UnfoldResults walks
 * through JSON in the long form and replaces lists that hold short results in place. What can't be
 * understood ends in a FormatException.
 */
using System.Text.Json.Nodes;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Writing;

/// <summary>What a thing waits for, in short: a word, some with another one behind it.</summary>
internal static class EventWords
{
    /// <summary>
    /// Field names the VoEvent member that takes the argument; null means that the word stands
    /// alone. The exceptions are the words of ActionType.None, "turned" and "when", whose argument
    /// Unfold makes into a condition. Names must differ, as the first match is taken, but types may
    /// repeat: "item" and "brought" share PckItem.
    /// </summary>
    private static readonly (SceneWord Word, ActionType Type, string? Field)[] All =
    [
        (new("click", "\"click\"", "Tapped, in a close-up; pulled, too, unless that is a \"slide\" or whatever else fingers do here."), ActionType.Click, null),
        (new("arrive", "\"arrive\"", "The detective has come to it."), ActionType.OnTargetMoveCompleted, null),
        (new("passed", "\"passed\"", "She walks through its ContactBox, on her way or not."), ActionType.OnPlayerEnter, null),
        (new("item", "\"item p_key\"", "Given this from the bag; without a name, anything else."), ActionType.PckItem, nameof(VoEvent.packItemTag)),
        (new(Brought, "\"brought p_key\"", "In a room: given this while the close-up that it \"opens\" is there. Else she carries the item over first, and the close-up opens."),
            ActionType.PckItem, nameof(VoEvent.packItemTag)),
        (new("found", "\"found\"", "It lies in the bag now."), ActionType.GoalItemFound, null),
        (new("slide", "\"slide Down\"", "Slid over with a finger; without a word behind it, any way."), ActionType.Slide, nameof(VoEvent.slideDir)),
        (new("press", "\"press\"", "A finger is set down on it."), ActionType.PressDown, null),
        (new("release", "\"release\"", "The finger is lifted again, after a tap as well as after a pull."), ActionType.PressUp, null),
        (new("rub", "\"rub sponge\"", "A finger rubs it, once for each stroke to and fro; the thing named behind it goes with the finger."),
            ActionType.Erasure, nameof(VoEvent.addDragMove)),
        (new(Turned, "\"turned 540\"", "It was turned so far, or against the clock with a number below 0. Others ask with \"turned crank 540\"."), ActionType.None, null),
        (new("shown", "\"shown\"", "It appears."), ActionType.Show, null),
        (new("hidden", "\"hidden\"", "It disappears."), ActionType.Hide, null),
        (new("wait", "\"wait 0.4\"", "So many seconds have passed since it appeared, or since the step before."), ActionType.WaitTime, nameof(VoEvent.waitTime)),
        (new("when", "\"when 0.5\"", "The states of its \"if\" hold, with a number: for so many seconds."), ActionType.None, null),
        (new("said", "\"said task\"", "A conversation has ended."), ActionType.Dialog_EffectCall, nameof(VoEvent.dialogAssetKey)),
        (new("noted", "\"noted\"", "The person has become a suspect."), ActionType.OnSuspectCollect, null),
        (new("skipped", "\"skipped 058_lock\"", "The player had a hint solve its riddle."), ActionType.OnHintSkip, nameof(VoEvent.tarHintID)),
        (new("start", "\"start\"", "The room is entered, also when a game goes on."), ActionType.SceneStart, null),
        (new("opened", "\"opened\"", "The close-up opens."), ActionType.OnFocusShow, null),
        (new("closed", "\"closed\"", "The player turns away from the close-up."), ActionType.OnFocusHide, null),
    ];

    /// <summary>
    /// The table and the special branches of Unfold both use these names, so they have to stay the
    /// same in both places.
    /// </summary>
    private const string Brought = "brought";
    private const string Turned = "turned";

    /// <summary>What a finger that rubs without haste covers between two looks at it.</summary>
    private const int Stroke = 10;

    public static IEnumerable<SceneWord> Words => All.Select(item => item.Word);

    /// <summary>What tells by its place how far a thing was turned.</summary>
    public static string GaugeOf(string thing) => $"{thing}Turn";

    /// <summary>
    /// The blank counts: "turned 540" is one, a bare "turned" is not.
    /// </summary>
    public static bool IsTurned(string written) => written.StartsWith($"{Turned} ", StringComparison.Ordinal);

    /// <param name="written">The event's word, with what stands behind it.</param>
    /// <param name="results">What happens then.</param>
    /// <param name="around">Where it is written.</param>
    /// <exception cref="FormatException">There is no such event.</exception>
    public static JsonObject Unfold(string written, JsonNode? results, Surroundings around)
    {
        // Only the first blank parts the two, so "turned crank 540" gives "turned" and "crank
        // 540". Without a blank the argument is null.
        var (name, argument) = written.Split(' ', 2) is [var first, var rest] ? (first, rest) : (written, null);
        // Without a match Find gives a tuple of defaults, so a null word has to be ruled out
        // before type and field mean anything.
        var (word, type, field) = Array.Find(All, known => known.Word.Name == name);
        if (word is null) throw new FormatException($"waits for \"{name}\", which is no event; events are {string.Join(", ", Words.Select(known => known.Name))}");
        var conditions = new JsonArray();
        var item = new JsonObject { [nameof(VoEvent.actionType)] = $"{type}", [nameof(VoEvent.conditions)] = conditions };
        // This needs the action type and the conditions in place: AddResults takes an entry
        // without an action type for no event and refuses a choice in it.
        AddResults(item, results, around);
        if (name == Brought) item[nameof(VoEvent.fromNear)] = true;
        // This is the value for a bare "slide"; a direction behind the word overwrites it further
        // down.
        if (type == ActionType.Slide) item[nameof(VoEvent.slideDir)] = nameof(Direction.None);
        if (type == ActionType.Erasure) item[nameof(VoEvent.erasure)] = new JsonObject { [nameof(Erasure.disLimit)] = Stroke };
        if (name == Turned)
        {
            // A missing argument becomes an empty one, so that TurnedBy refuses it with its own
            // message and example.
            conditions.Add(TurnedBy((argument ?? string.Empty).Split(' '), around.Name));
            return item;
        }

        if (argument is null) return item;
        // "click boot" ends here, while "when 0.5" passes because its type is None.
        if (field is null && type != ActionType.None) throw new FormatException($"waits for \"{written}\": \"{name}\" stands alone");
        // The invariant culture keeps the point as decimal mark on every device: "wait 0.4" stores
        // the number 0.4, "item p_key" the text.
        var isNumber = double.TryParse(argument, CultureInfo.InvariantCulture, out var seconds);
        if (field is not null) item[field] = isNumber ? seconds : argument;
        else if (isNumber) conditions.Add(Condition(ConditionType.DurationTime, nameof(ConditionTrigger.dTime), seconds));
        else throw new FormatException($"waits for \"{written}\": \"when\" takes seconds");
        return item;
    }

    /// <summary>Lets the long form hold results in short as well.</summary>
    public static void UnfoldResults(JsonNode? part, Surroundings around)
    {
        if (part is JsonArray list)
        {
            foreach (var item in list) UnfoldResults(item, around);
        }
        else if (part is JsonObject entry)
        {
            // One short result is enough to unfold the whole list; long ones in it are copied as
            // they are. The list is replaced before the loop below starts, since an object must
            // not be changed while it is being enumerated.
            if (entry[nameof(VoEvent.results)] is JsonArray results && results.Any(ResultWords.IsShort)) AddResults(entry, results, around);
            foreach (var (_, value) in entry) UnfoldResults(value, around);
        }
    }

    private static void AddResults(JsonObject entry, JsonNode? written, Surroundings around)
    {
        var (results, choice) = ResultWords.Unfold(written, around);
        entry[nameof(VoEvent.results)] = new JsonArray([.. results]);
        if (choice.Count == 0) return;
        // A choice needs an event whose conditions can hold its state check. An entry without an
        // action type, such as a group of a state check, has none to offer.
        if (!entry.ContainsKey(nameof(VoEvent.actionType))) throw new FormatException("has a choice within a choice");
        // An event in the long form may come without conditions, so the list is made when needed.
        if (entry[nameof(VoEvent.conditions)] is not JsonArray conditions) entry[nameof(VoEvent.conditions)] = conditions = [];
        conditions.Insert(0, Condition(ConditionType.StateCheck, nameof(ConditionTrigger.stateCheckTriggers), new JsonArray([.. choice])));
    }

    /// <param name="words">The degrees, with the thing's name before them when it is another one.</param>
    /// <param name="self">What waits.</param>
    private static JsonObject TurnedBy(string[] words, string self)
    {
        // One word is the degrees alone, two are a name and the degrees; the last must be a number
        // in either case.
        if (words.Length > 2 || !double.TryParse(words[^1], CultureInfo.InvariantCulture, out var degrees)) throw new FormatException($"waits for \"{Turned}\" without degrees: write it like \"{Turned} 540\"");
        // The check reads the gauge, not the thing: "turned crank 540" asks whether crankTurn is
        // at least 540. The sign chooses the comparison, so "turned -90" asks for -90 or less.
        return Condition(ConditionType.TransformCheck, nameof(ConditionTrigger.tsfTriggers), new JsonArray(new JsonObject
        {
            [nameof(TransformCheckTrigger.tsfTriggers)] = new JsonArray(new JsonObject
            {
                [nameof(TransformTrigger.target)] = GaugeOf(words.Length == 2 ? words[0] : self),
                [nameof(TransformTrigger.compareType)] = $"{(degrees < 0 ? CompareType.LessEquals : CompareType.GreaterEquals)}",
                [nameof(TransformTrigger.tsfValue)] = degrees,
            }),
        }));
    }

    /// <summary>
    /// The value goes in as it is, so a node passed here must not have a parent yet.
    /// </summary>
    private static JsonObject Condition(ConditionType type, string field, JsonNode value) =>
        new() { [nameof(ConditionTrigger.conditionType)] = $"{type}", [field] = value };
}

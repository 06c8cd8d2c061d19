/*
 * Turns the short words for results into the JSON form of TriggerResult. Unfold takes one object
 * or a list: plain entries become results in a row, those with "if" or "else" become groups of a
 * state check, which EventWords puts among an event's conditions. For both, Each looks up the keys
 * of an object in the table All and calls the function found there with the value, the whole
 * object and the surroundings, so that a word can also read keys beside it, such as "at" or
 * "with". Results that already have a resultType are copied unchanged.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using BrassKey.Game.Case.Engine.Dialogs;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Game.Case.Engine.Writing;

/// <summary>
/// What happens, in short. One object may hold several words, which happen in their order; those with "if" are a choice, of
/// which the first that holds counts.
/// </summary>
internal static class ResultWords
{
    private const string Detective = "zita";
    private const string If = "if";
    private const string Else = "else";

    /// <summary>
    /// Each function gets the word's value, the object it stands in and where that is written. It
    /// may return no result, one or several, and may build them lazily, since Each runs through
    /// them at once. A key that a function reads from the object besides its own word has to be in
    /// Beside, or Each takes it for an unknown result.
    /// </summary>
    private static readonly (SceneWord Word, Func<JsonNode?, JsonObject, Surroundings, IEnumerable<JsonNode>> Unfold)[] All =
    [
        (new("say", "\"say\": \"058_dust\"", "A remark; \"at\" names what its bubble hangs at, when not the room or the close-up. In a murder case \"suspect\" names who says it and is noted down."), Say),
        (new("show", "\"show\": [\"coatOpen\", \"puddle\"]", "Shows things."), Swap),
        (new("hide", "\"hide\": \"coatShut\"", "Hides things."), (_, entry, around) => entry.ContainsKey("show") ? [] : Swap(null, entry, around)),
        (new("sound", "\"sound\": \"sfx_page\"", "Plays a sound."), (value, _, _) =>
            [Result(ResultType.PlaySound, (nameof(TriggerResult.soundClip), Written.Name(value)))]),
        (new("state", "\"state\": {\"timo\": 1}", "Sets the number that a thing remembers, or changes it (\"+1\"); a bare number is its own."), State),
        (new("solved", "\"solved\": \"hat\"", "Closes the hints with that closeMark."), (value, _, _) =>
            Written.Names(value).Select(mark => Result(ResultType.TipMark, (nameof(TriggerResult.tipMarkKey), mark)))),
        (new("hush", "\"hush\": true", "Takes a remark away that still stands there."), (_, _, _) => [Result(ResultType.CloseMonolog)]),
        (new("refuse", "\"refuse\": \"058_lid_stick\"", "A remark, and the item goes back into the bag; with true it goes without a word."), (value, entry, around) =>
            [.. IsTrue(value) ? [] : Say(value, entry, around), Result(ResultType.ReturnPckItem)]),
        (new("talk", "\"talk\": \"task\", \"lines\": [{\"timo worried\": \"058_timo_1\"}, {\"zita\": \"058_zita_1\"}]",
            "A conversation, by a name for \"said\"; who speaks, with a mood, and the line's text. When the case depends on its end, \"waits\" names who says it again to whoever turned away, and bears a speech mark till then. After a \"when\" it then begins once in each visit."), Talk),
        (new("motion", "\"motion\": {\"boy\": \"talk\"}", "Lets figures move."), (value, _, _) =>
            Written.Object(value).Select(pair => Result(
                ResultType.SkeletonAnimation, (nameof(TriggerResult.skeleton), pair.Key), (nameof(TriggerResult.skeletonAnimationName), Written.Name(pair.Value))))),
        (new("animate", "\"animate\": \"book\"", "Plays animation 1 of a thing; \"then\" names what shows when it ends."), Animate),
        (new("place", "\"place\": {\"plate\": [-151, -330]}", "Puts things somewhere else at once."), (value, _, _) =>
            Written.Object(value).Select(pair => Result(
                ResultType.ChangePosition,
                (nameof(TriggerResult.tsfItem), pair.Key),
                (nameof(TriggerResult.endValue), new JsonArray([.. Written.Part(Written.List(pair.Value, 2, 2), 0, 2), 0]))))),
        (new("touch", "\"touch\": {\"boot\": true}", "Lets things be touched or not; a bare word means itself."), (value, _, around) =>
            (value as JsonObject ?? new JsonObject { [around.Name] = value?.DeepClone() }).Select(pair => Result(
                ResultType.ChangeRayCast, (nameof(TriggerResult.raycastItem), pair.Key), (nameof(TriggerResult.enable), pair.Value?.DeepClone())))),
        (new("color", "\"color\": {\"soot\": \"#FFFFFF80\"}", "Tints things, and fades them by the last two digits; a bare colour is its own."), Tint),
        (new("speechMark", "\"speechMark\": {\"timo\": true}", "Shows or takes away the sign that somebody has something to say."), (value, _, around) =>
            Written.Object(value).Select(pair => Result(
                ResultType.DialogMarkCtrl, (nameof(TriggerResult.dialogMarkTrigger), pair.Key), (nameof(TriggerResult.dialogMarkShow), pair.Value?.DeepClone())))),
        (new("collect", "\"collect\": \"lamp\"", "Puts something that can be taken into the bag."), (value, _, _) =>
            Written.Names(value).Select(name => Result(ResultType.CollectPckItem, (nameof(TriggerResult.collect_pck_item), name)))),
        (new("lesson", "\"lesson\": true", "Tells the lesson that leads through the case that this is done, by a name if it wants one."), (value, _, _) =>
            [value is JsonValue mark && mark.TryGetValue<string>(out var name) ? Result(ResultType.TutorialNextStep, (nameof(TriggerResult.turMark), name)) : Result(ResultType.TutorialNextStep)]),
        (new("call", "\"call\": \"potChange\", \"with\": [\"potSage\"], \"by\": \"potThyme\"", "Calls the case's script, with things and for a thing if it wants them. More words and whole numbers go into a list: [\"potChange\", \"left\", 2]. One that gives its calls no names takes true, or a number."), Call),
        (new("win", "\"win\": true", "The case is solved."), (_, _, _) => [Result(ResultType.LevelCompleted)]),
        (new("do", "\"do\": [...]", "Several results in a row, also long ones."), (value, _, around) =>
            Unfold(value, around) is { Choice.Count: 0 } inner ? inner.Results : throw new FormatException("has a choice within a choice")),
    ];

    /// <summary>These belong to another word of the same object.</summary>
    private static readonly HashSet<string> Beside = ["at", "side", "suspect", "lines", "waits", "then", "with", "by", If, Else];

    /// <summary>
    /// "if" isn't in the table because Unfold deals with it before any word is looked up, so its
    /// description is added here, together with that of "else".
    /// </summary>
    public static IEnumerable<SceneWord> Words => All.Select(item => item.Word)
        .Append(new(If, "{\"if\": {\"hats\": 0, \"boots\": \">1\"}, \"say\": ...}, {\"else\": true, \"say\": ...}",
            "The first object of which all states hold counts. When none does and there is no \"else\", nothing happens at all."));

    /// <param name="written">One object or a list of them; long results stay as they are.</param>
    /// <param name="around">Where it is written.</param>
    /// <returns>The results, and the groups of a state check when there is a choice.</returns>
    /// <exception cref="FormatException">Something can't be understood.</exception>
    public static (List<JsonNode> Results, List<JsonNode> Choice) Unfold(JsonNode? written, Surroundings around)
    {
        // Plain results and groups are kept apart: results written beside a choice don't become
        // part of any of its groups.
        var (results, choice) = (new List<JsonNode>(), new List<JsonNode>());
        foreach (var item in written is JsonArray list ? [.. list] : new[] { written })
        {
            var entry = Written.Object(item);
            // Either key makes the entry a group, and Each later skips both as they are in Beside.
            if (!entry.ContainsKey(If) && !entry.ContainsKey(Else))
            {
                results.AddRange(Each(entry, around));
                continue;
            }

            // Each pair is a test of its own: {"hats": 0, "boots": ">1"} gives two. An entry with
            // only "else" gets an empty list of tests, and the value of "else" isn't read.
            var tests = entry[If] is { } states ? Written.Object(states).Select(pair => Test(pair.Key, pair.Value)) : [];
            // The groups stay in the order in which they are written, which matters because the
            // first that holds counts.
            choice.Add(new JsonObject
            {
                [nameof(StateCheckTrigger.stateTriggers)] = new JsonArray([.. tests]),
                [nameof(StateCheckTrigger.results)] = new JsonArray([.. Each(entry, around)]),
            });
        }

        return (results, choice);
    }

    /// <summary>
    /// The resultType tells the long form from the short one. An empty object, null or a bare value
    /// is not short.
    /// </summary>
    public static bool IsShort(JsonNode? result) => result is JsonObject { Count: > 0 } words && !words.ContainsKey(nameof(TriggerResult.resultType));

    private static IEnumerable<JsonNode> Each(JsonObject entry, Surroundings around)
    {
        // A JSON node can have only one parent, and the written one still hangs in its source, so
        // a copy goes into the new list.
        if (entry.ContainsKey(nameof(TriggerResult.resultType))) return [entry.DeepClone()];
        // The results follow the order of the keys in the object.
        return [.. entry.Where(pair => !Beside.Contains(pair.Key)).SelectMany(pair =>
        {
            var (word, unfold) = Array.Find(All, known => known.Word.Name == pair.Key);
            if (word is null) throw new FormatException($"holds \"{pair.Key}\", which is no result; results are {string.Join(", ", All.Select(known => known.Word.Name))}");
            try
            {
                // ToList makes lazy functions do their work inside the try. Without it a wrong
                // value would only show up after the catch, and the message would lose the word
                // and its example.
                return unfold(pair.Value, entry, around).ToList();
            }
            catch (WrongValueException exception)
            {
                throw new FormatException($"holds \"{word.Name}\", which {exception.Message}: write it like {word.Example}", exception);
            }
        })];
    }

    /// <summary>
    /// Only the JSON value true counts, not the text "true".
    /// </summary>
    private static bool IsTrue(JsonNode? value) => value?.GetValueKind() == JsonValueKind.True;

    /// <summary>
    /// The values become children of the new object, so nodes taken from the written scene have to
    /// be cloned by the caller. A null value is still written, as a field that holds null.
    /// </summary>
    private static JsonObject Result(ResultType type, params (string Field, JsonNode? Value)[] fields)
    {
        var result = new JsonObject { [nameof(TriggerResult.resultType)] = $"{type}" };
        foreach (var (field, value) in fields) result[field] = value;
        return result;
    }

    private static IEnumerable<JsonNode> Say(JsonNode? value, JsonObject entry, Surroundings around)
    {
        // A place named with "at" goes before the one that the surroundings offer.
        var place = entry["at"] is { } at ? Written.Name(at) : around.Speech ?? throw new FormatException("has nothing here that a remark could hang at: name its place with \"at\"");
        // The side is written even when nobody gave one. BubbleSides looks for exactly this, a key
        // that is there and holds null, and fills it in once the whole scene is known.
        var remark = new JsonObject { [nameof(MonologAsset.keys)] = Written.Names(value).ToJson(), [nameof(MonologAsset.side)] = entry["side"]?.DeepClone() };
        // With a suspect the side is settled here unless it was written, so BubbleSides leaves
        // such a remark alone. The same name serves as the suspect's key and as the trigger.
        if (entry["suspect"] is { } suspect)
        {
            // The button that notes them down opens to the right, where the close-up has room.
            remark[nameof(MonologAsset.side)] ??= nameof(MonologSide.Left);
            remark[nameof(MonologAsset.isSuspect)] = true;
            remark[nameof(MonologAsset.suspectKey)] = Written.Name(suspect);
            remark[nameof(MonologAsset.tarTrigger)] = Written.Name(suspect);
        }

        return [Result(ResultType.OpenMonolog, (nameof(TriggerResult.monoAnchorTri), place), (nameof(TriggerResult.monologAsset), remark))];
    }

    /// <summary>
    /// One ChangeSprite result holds both lists, read from the object and not from the value passed
    /// in. That is why "hide" gives nothing when "show" stands beside it: the result made for
    /// "show" already has its names.
    /// </summary>
    private static IEnumerable<JsonNode> Swap(JsonNode? value, JsonObject entry, Surroundings around)
    {
        var result = Result(ResultType.ChangeSprite);
        foreach (var (word, field) in new[] { ("show", nameof(TriggerResult.showItems)), ("hide", nameof(TriggerResult.hideItems)) })
        {
            if (entry[word] is { } names) result[field] = Written.Names(names).ToJson();
        }

        return [result];
    }

    private static IEnumerable<JsonNode> State(JsonNode? value, JsonObject entry, Surroundings around)
    {
        // A bare value names no target, so the field is left out and TriggerResults.Run changes
        // the trigger itself. An object gives one result for each thing in it.
        if (value is not JsonObject states) return [Set(null, value)];
        return states.Select(pair => Set(pair.Key, pair.Value));

        static JsonObject Set(string? target, JsonNode? value)
        {
            var result = Result(ResultType.ChangeState);
            if (target is not null) result[nameof(TriggerResult.stateTargetGo)] = target;
            // Text means a step, a number means the value itself: "+1" becomes stateValue 1 with
            // the operation Add, "-2" becomes -2 with Add, while a plain 1 is copied without an
            // operation type.
            var isStep = value is JsonValue text && text.TryGetValue<string>(out _);
            result[nameof(TriggerResult.stateValue)] = isStep ? Number(Written.Name(value)) : value?.DeepClone();
            if (isStep) result[nameof(TriggerResult.operationType)] = nameof(OperationType.Add);
            return result;
        }
    }

    private static JsonObject Test(string target, JsonNode? value)
    {
        var test = new JsonObject { [nameof(StateTrigger.target)] = target };
        // A value that isn't text is copied without a compareType; only text carries a sign that
        // has to be read.
        if (value is not JsonValue text || !text.TryGetValue<string>(out var written))
        {
            test[nameof(StateTrigger.stateValue)] = value?.DeepClone();
            return test;
        }

        // The signs of two characters have to be tried first. Otherwise ">=2" would match ">" and
        // leave "=2", which is no number. The first part of the pair says how many characters to
        // cut off, so ">1" gives Greater and 1. Text without a sign, even "3", is refused.
        var (sign, compare) = written switch
        {
            ['>', '=', ..] => (2, CompareType.GreaterEquals),
            ['<', '=', ..] => (2, CompareType.LessEquals),
            ['>', ..] => (1, CompareType.Greater),
            ['<', ..] => (1, CompareType.Less),
            ['!', ..] => (1, CompareType.NoEquals),
            _ => throw new FormatException($"holds \"if\" with \"{written}\": a state is compared with a number, or with one behind >, <, >=, <= or !"),
        };
        test[nameof(StateTrigger.compareType)] = $"{compare}";
        test[nameof(StateTrigger.stateValue)] = Number(written[sign..]);
        return test;
    }

    /// <summary>
    /// A leading plus or minus is allowed, but no blanks, so "&gt;-1" works in a test and "&gt; 1"
    /// doesn't. Fractions and numbers beyond the range of an int are refused too. In a "state",
    /// Each adds the word and its example to the message.
    /// </summary>
    private static int Number(string written) =>
        int.TryParse(written, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new WrongValueException($"takes a whole number, not \"{written}\"");

    /// <summary>The cast's heads are named like their moods; the detective shows herself as she is dressed.</summary>
    private static IEnumerable<JsonNode> Talk(JsonNode? value, JsonObject entry, Surroundings around)
    {
        // The pairs of all objects are put in one row, so it makes no difference whether the
        // speakers stand in one object or in one each.
        var lines = Written.List(entry["lines"], 1, int.MaxValue).Select(Written.Object).SelectMany(line => line).Select(line =>
        {
            var keys = Written.Names(line.Value).ToJson();
            // The detective's line holds nothing but its keys: no side, head or name is written
            // for her.
            if (line.Key == Detective) return new JsonObject { [nameof(DialogModel.keys)] = keys };
            // Whoever is drawn for this case alone is named by that picture: "036_people#marga_loud", or a thing that is read, "021_items#item_note".
            var (who, head) = line.Key.Split('#', '_') is [var level, "items", "item", var thing] ? ($"{level}_{thing}", line.Key)
                : line.Key.Split('#') is [_, var drawn] ? ($"cast_{drawn.Split('_')[0]}", line.Key)
                : line.Key.Split(' ') is [var name, var mood] ? ($"cast_{name}", $"{name}_heads#{name}_{mood}")
                : ($"cast_{line.Key}", $"{line.Key}_heads#{line.Key}_neutral");
            // "timo worried" gives the name cast_timo and the head timo_heads#timo_worried; a bare
            // "timo" gets the neutral head. "036_people#marga_loud" gives cast_marga and
            // "021_items#item_note" gives 021_note, both with the written key as head. The pattern
            // for items must stay before the one for any "#", which would match it as well and
            // make the name cast_item.
            return new JsonObject
            {
                [nameof(DialogModel.side)] = nameof(DialogSide.Right),
                [nameof(DialogModel.customHead)] = true,
                [nameof(DialogModel.head)] = head,
                [nameof(DialogModel.nameKey)] = who,
                [nameof(DialogModel.keys)] = keys,
            };
        });
        // The name given to "talk" becomes the key of the conversation, the same one that the
        // event "said" puts into dialogAssetKey.
        var talk = new JsonObject { [nameof(DialogAsset.key)] = Written.Name(value), [nameof(DialogAsset.dialogs)] = new JsonArray([.. lines]) };
        if (entry["waits"] is { } waits) talk[nameof(DialogAsset.waits)] = Written.Name(waits);
        return [Result(ResultType.OpenDialog, (nameof(TriggerResult.dialogAsset), talk))];
    }

    private static IEnumerable<JsonNode> Animate(JsonNode? value, JsonObject entry, Surroundings around)
    {
        // A list of names gives one result for each, and a "then" goes to all of them: with two
        // names both carry the same callItem.
        return Written.Names(value).Select(name =>
        {
            var result = Result(ResultType.Animation, (nameof(TriggerResult.animItem), name), (nameof(TriggerResult.animID), 1));
            if (entry["then"] is { } then) result[nameof(TriggerResult.callItem)] = Written.Name(then);
            return result;
        });
    }

    /// <summary>
    /// As with "state", a bare colour names no target and so falls to the trigger that runs the
    /// result, while an object gives one result for each thing.
    /// </summary>
    private static IEnumerable<JsonNode> Tint(JsonNode? value, JsonObject entry, Surroundings around) => value is JsonObject things
        ? things.Select(pair => Result(ResultType.ChangeColor, (nameof(TriggerResult.colorTargetGo), pair.Key), (nameof(TriggerResult.targetColor), Written.Name(pair.Value))))
        : [Result(ResultType.ChangeColor, (nameof(TriggerResult.targetColor), Written.Name(value)))];

    private static IEnumerable<JsonNode> Call(JsonNode? value, JsonObject entry, Surroundings around)
    {
        var result = Result(ResultType.InvokeAction);
        var hasThings = entry.ContainsKey("with");
        // This kind stands when the value is true: a call without parameters, or with the things
        // alone. The branches below replace it for a number or for words.
        var kind = hasThings ? ActionParamType.Object : ActionParamType.@void;
        if (value is JsonValue number && number.TryGetValue<int>(out _))
        {
            kind = ActionParamType.@int;
            // The number still belongs to the written object, so the new list gets a copy.
            result[nameof(TriggerResult.actParamsInt)] = new JsonArray(value.DeepClone());
        }
        else if (!IsTrue(value))
        {
            // Words and numbers are sorted into two groups: ["potChange", "left", 2] gives the
            // strings potChange and left and the number 2. The order is kept within each group,
            // but not between words and numbers. A single value is treated as a list of one, and a
            // lookup gives an empty group for a key it doesn't have, so neither needs a check.
            var parts = (value as JsonArray ?? [value?.DeepClone()]).ToLookup(part => part?.GetValueKind() == JsonValueKind.Number, part => part?.DeepClone());
            var hasNumbers = parts[true].Any();
            // A single kind of parameter isn't enough once things or numbers come with the words:
            // "potChange" alone is a string call, with "with" or a number beside it an
            // objectArray.
            kind = hasThings || hasNumbers ? ActionParamType.objectArray : ActionParamType.@string;
            result[nameof(TriggerResult.actParamsString)] = Written.Names(new JsonArray([.. parts[false]])).ToJson();
            if (hasNumbers) result[nameof(TriggerResult.actParamsInt)] = new JsonArray([.. parts[true]]);
        }

        // The kind is written only here, after the branches have settled it.
        result[nameof(TriggerResult.paramType)] = $"{kind}";
        if (hasThings) result[nameof(TriggerResult.actParamsObject)] = Written.Names(entry["with"]).ToJson();
        // Without "by" the field is left out and no thing is named for the call.
        if (entry["by"] is { } caller) result[nameof(TriggerResult.actionTrigger)] = Written.Name(caller);
        return [result];
    }
}

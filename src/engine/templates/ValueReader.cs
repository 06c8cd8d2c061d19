/*
 * Turns a JSON value and a wanted type into a ValuePlan, from which each copy of a template later
 * gets its value. Read picks the route by type: objects of the tree become indices, lists and
 * records go item by item through Read again, and simple values and assets become constants that
 * the copies share. A value that doesn't fit throws a FormatException whose message the caller
 * completes to a sentence. Loading an asset also records sprites and puppets, which the finished
 * template prepares ahead of drawing.
 */
using System.Numerics;
using System.Reflection;
using System.Text.Json;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Motion;
using BrassKey.Engine.Puppets;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Sound;

namespace BrassKey.Engine.Templates;

/// <summary>Turns written values into what a member wants, or says why that can't be.</summary>
internal sealed class ValueReader(AssetLibrary assets)
{
    /// <summary>
    /// Without IgnoreCase, so the members of a record must be written in their exact letter case,
    /// unlike the names in a NodeScope.
    /// </summary>
    private const BindingFlags Members = BindingFlags.Public | BindingFlags.Instance;
    private const string SpriteMark = "sprite:";
    private const string SoundMark = "sound:";

    private readonly HashSet<Sprite> sprites = [];
    private readonly HashSet<PuppetData> puppets = [];

    /// <summary>Every picture that a value named so far.</summary>
    public IReadOnlyCollection<Sprite> Sprites => sprites;

    public IReadOnlyCollection<PuppetData> Puppets => puppets;

    /// <exception cref="FormatException">What is wrong with the value, as the end of a sentence.</exception>
    public ValuePlan Read(SourceValue value, Type type)
    {
        var json = value.Json;
        // An int? is read as an int from here on, since the tests below compare exact types.
        if (Nullable.GetUnderlyingType(type) is { } inner) type = inner;
        // Stands before every test of the type, so none of the routes below has to deal with a
        // written null.
        if (json.ValueKind == JsonValueKind.Null) return new ValuePlan.Constant(null);
        if (IsSceneType(type)) return ReadNode(value, type);
        if (type == typeof(AnyReference)) return new ValuePlan.Any(ReadAny(value));
        if (type.IsArray) return ReadMany(value, type, type.GetElementType()!);
        if (type.IsGenericType && type.GetGenericTypeDefinition() is var generic
            && (generic == typeof(List<>) || generic == typeof(IReadOnlyList<>) || generic == typeof(IList<>)))
        {
            return ReadMany(value, type, type.GetGenericArguments()[0]);
        }

        // No result means either that the type isn't a simple one or that the value doesn't fit
        // it. Both go on to the routes below and, if none takes the value, to the message at the
        // end.
        if (ReadSimple(json, type) is { } simple) return new ValuePlan.Constant(simple);
        // Strings are kept out, so that text is never taken for an asset key.
        if (type != typeof(string) && assets.Reads(type)) return new ValuePlan.Constant(ReadAsset(value, type));
        if (json.ValueKind == JsonValueKind.Object && IsRecord(type)) return ReadRecord(value, type);
        throw new FormatException($"takes {Wanted(type)}, not {json.GetRawText()}");
    }

    /// <summary>
    /// An interface counts when its namespace starts with BrassKey, because a component may
    /// implement it. IReadOnlyList&lt;&gt; lies outside and so still reaches the list route in
    /// Read.
    /// </summary>
    public static bool IsSceneType(Type type) =>
        type == typeof(SceneObject) || type == typeof(RectTransform) || type.IsSubclassOf(typeof(Component))
        || (type.IsInterface && type.Namespace?.StartsWith("BrassKey", StringComparison.Ordinal) == true);

    /// <summary>The plan for an object, once it is sure that it has what the member wants.</summary>
    public static ValuePlan NodePlan(NodeSource node, Type type)
    {
        // Each object has itself and a rectangle, so only other types are checked. It has to
        // happen here, as ValuePlan.Node.Make gives a plain null when no component fits.
        if (type != typeof(SceneObject) && type != typeof(RectTransform) && !node.Components.Exists(item => type.IsAssignableFrom(item.Type)))
            throw new FormatException($"wants a {type.Name}, which \"{node.Path}\" doesn't have");
        // Copies the index now, so the tree must already be numbered.
        return new ValuePlan.Node(node.Index, type);
    }

    private static ValuePlan ReadNode(SourceValue value, Type type)
    {
        var path = value.Json.ValueKind == JsonValueKind.String ? value.Json.GetString()! : throw new FormatException("takes the name of an object");
        // The path is followed from the scope of the file that wrote the value, so equal names in
        // other templates don't get in the way.
        var node = NodeParser.Follow(value.Scope, path) ?? throw new FormatException($"names \"{path}\", which isn't there");
        return NodePlan(node, type);
    }

    /// <summary>
    /// The mark decides what a text means: "sprite:ui_kit#icon_coin" loads the sprite
    /// "ui_kit#icon_coin", while a text without a mark names an object. What is no string has no
    /// mark either and ends in ReadNode, which refuses it.
    /// </summary>
    private ValuePlan ReadAny(SourceValue value)
    {
        var text = value.Json.ValueKind == JsonValueKind.String ? value.Json.GetString()! : string.Empty;
        if (text.StartsWith(SpriteMark, StringComparison.Ordinal)) return new ValuePlan.Constant(LoadAsset(value, text[SpriteMark.Length..], typeof(Sprite)));
        if (text.StartsWith(SoundMark, StringComparison.Ordinal)) return new ValuePlan.Constant(LoadAsset(value, text[SoundMark.Length..], typeof(SoundClip)));
        return ReadNode(value, typeof(SceneObject));
    }

    /// <summary>
    /// Admits only what ValuePlan.Record can create without arguments: structs, and classes with a
    /// public constructor that takes none.
    /// </summary>
    private static bool IsRecord(Type type) =>
        type.IsValueType ? !type.IsPrimitive && !type.IsEnum : type != typeof(string) && type.GetConstructor(Type.EmptyTypes) is not null;

    private static string Wanted(Type type) => type switch
    {
        _ when type == typeof(Vector2) => "[x, y]",
        _ when type == typeof(Vector3) => "[x, y, z]",
        _ when type == typeof(Rgba) => "a colour \"#RRGGBBAA\"",
        _ when type == typeof(Borders) => "one number or [left, top, right, bottom]",
        _ when type == typeof(Curve) => "points [[time, value], ...]",
        _ when type.IsEnum => $"one of {string.Join(", ", Enum.GetNames(type))}",
        _ => $"a {type.Name}",
    };

    /// <summary>
    /// Answers null instead of throwing when the value doesn't fit, and leaves the wording to Read.
    /// </summary>
    private static object? ReadSimple(JsonElement json, Type type)
    {
        var isNumber = json.ValueKind == JsonValueKind.Number;
        if (type == typeof(string)) return json.ValueKind == JsonValueKind.String ? json.GetString() : null;
        if (type == typeof(bool)) return json.ValueKind is JsonValueKind.True or JsonValueKind.False ? json.GetBoolean() : null;
        // A fraction such as 2.5, or a number beyond 32 bits, is refused and not rounded or cut.
        if (type == typeof(int)) return isNumber && json.TryGetInt32(out var whole) ? whole : null;
        if (type == typeof(float)) return Number(json);
        if (type == typeof(double)) return isNumber && json.GetDouble() is var wide && double.IsFinite(wide) ? wide : null;
        if (type.IsEnum) return ReadEnum(json, type);
        if (type == typeof(Rgba)) return json.ValueKind == JsonValueKind.String && Rgba.TryParse(json.GetString(), out var colour) ? colour : null;
        if (type == typeof(Curve)) return ReadCurve(json);
        // One number stands for all four sides; a list falls through to the Borders line below.
        if (type == typeof(Borders) && Number(json) is { } all) return new Borders(all);
        if (type == typeof(Vector2)) return Numbers(json, 2) is [var x, var y] ? new Vector2(x, y) : null;
        if (type == typeof(Vector3)) return Numbers(json, 3) is [var x, var y, var z] ? new Vector3(x, y, z) : null;
        if (type == typeof(Borders)) return Numbers(json, 4) is [var l, var t, var r, var b] ? new Borders(l, t, r, b) : null;
        return null;
    }

    /// <summary>
    /// A number must match a declared value: with only 1 and 2 declared, 3 is refused, even for
    /// flags. Names are matched without regard to case.
    /// </summary>
    private static object? ReadEnum(JsonElement json, Type type)
    {
        if (json.ValueKind == JsonValueKind.Number && json.TryGetInt32(out var number))
        {
            var value = Enum.ToObject(type, number);
            return Enum.IsDefined(type, value) ? value : null;
        }

        return json.ValueKind == JsonValueKind.String && Enum.TryParse(type, json.GetString(), ignoreCase: true, out var named) ? named : null;
    }

    /// <summary>
    /// One bad point refuses the whole curve, and so does an empty list. Points are passed on in
    /// the order written.
    /// </summary>
    private static Curve? ReadCurve(JsonElement json)
    {
        if (json.ValueKind != JsonValueKind.Array || json.GetArrayLength() == 0) return null;
        var points = new List<Vector2>();
        foreach (var item in json.EnumerateArray())
        {
            if (Numbers(item, 2) is not [var time, var value]) return null;
            points.Add(new Vector2(time, value));
        }

        return new Curve(points);
    }

    /// <summary>Null for what is no number, or one too large to count with.</summary>
    internal static float? Number(JsonElement json) =>
        json.ValueKind == JsonValueKind.Number && json.GetSingle() is var number && float.IsFinite(number) ? number : null;

    /// <summary>
    /// All or nothing: a wrong length or a single unusable item gives null, so a caller can try one
    /// length after another, as CompileRect does with 4 and then 2.
    /// </summary>
    internal static float[]? Numbers(JsonElement json, int count)
    {
        if (json.ValueKind != JsonValueKind.Array || json.GetArrayLength() != count) return null;
        var numbers = new float[count];
        for (var i = 0; i < count; i++)
        {
            if (Number(json[i]) is not { } number) return null;
            numbers[i] = number;
        }

        return numbers;
    }

    private ValuePlan.Many ReadMany(SourceValue value, Type type, Type elementType)
    {
        if (value.Json.ValueKind != JsonValueKind.Array) throw new FormatException($"takes a list of {elementType.Name} in brackets");
        // The items are read at once and not when the plan is used, so a mistake in one is thrown
        // while the caller can still report it. Each item keeps the scope of the list.
        return new ValuePlan.Many(type, elementType, [.. value.Json.EnumerateArray().Select(item => Read(value with { Json = item }, elementType))]);
    }

    private object ReadAsset(SourceValue value, Type type)
    {
        var key = value.Json.ValueKind == JsonValueKind.String ? value.Json.GetString()! : throw new FormatException($"takes the key of a {type.Name}");
        return LoadAsset(value, key, type);
    }

    private object LoadAsset(SourceValue value, string key, Type type)
    {
        // A key that begins with # means a part of the writer's own file: in the file "shop",
        // "#coin" becomes "shop#coin".
        if (key.StartsWith('#')) key = value.Scope.File + key;
        var asset = assets.Load(type, key) ?? throw new FormatException($"names the {type.Name} \"{key}\", which isn't there");
        // Every asset named by a value passes here, which keeps both sets complete for drawing
        // ahead.
        if (asset is Sprite sprite) sprites.Add(sprite);
        else if (asset is PuppetData puppet) puppets.Add(puppet);
        return asset;
    }

    private ValuePlan.Record ReadRecord(SourceValue value, Type type)
    {
        var members = new List<(Action<object, object?> Write, ValuePlan Value)>();
        foreach (var property in value.Json.EnumerateObject())
        {
            // Fields go first; a property is looked up only when no public field has that name,
            // and it must be writable.
            var field = type.GetField(property.Name, Members);
            var setter = field is null ? type.GetProperty(property.Name, Members) : null;
            if (field is null && setter is not { CanWrite: true }) throw new FormatException($"has no member \"{property.Name}\"");
            try
            {
                var plan = Read(value with { Json = property.Value }, field?.FieldType ?? setter!.PropertyType);
                // The setters take a boxed object, so a struct is filled in the same box that
                // ValuePlan.Record returns.
                members.Add((field is not null ? field.SetValue : setter!.SetValue, plan));
            }
            catch (FormatException exception)
            {
                // Each level puts its own name in front, so a mistake in "from" inside "range"
                // reads "range: from: takes ...".
                throw new FormatException($"{property.Name}: {exception.Message}", exception);
            }
        }

        // Members that aren't written keep what creating the record gave them.
        return new ValuePlan.Record(type, members);
    }
}

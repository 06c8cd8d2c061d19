using System.Collections;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace BrassKey.Engine.Storage;

/// <summary>
/// How the game writes its records: public fields and read-write properties in the order they are declared, names exact,
/// enumerations as numbers. Reading replaces lists and maps whole.
/// </summary>
public static class Json
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        IgnoreReadOnlyFields = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new EnumConverterFactory() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { WithoutReadOnly, KeepNeeded, WithoutGaps, DeclaredOrder } },
    };

    private static readonly JsonSerializerOptions Strict = new(Options) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, Options);

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Options);

    /// <summary>Reads a file that people write: a member that the type doesn't have is a mistake.</summary>
    /// <exception cref="JsonException">What is wrong, and where.</exception>
    public static object? ReadStrictly(string text, Type type) => JsonSerializer.Deserialize(text, type, Strict);

    /// <summary>The serialiser's own option lets lists through that can only be read.</summary>
    private static void WithoutReadOnly(JsonTypeInfo info)
    {
        for (var i = info.Properties.Count - 1; i >= 0; i--)
        {
            if (info.Properties[i] is { Set: null, AttributeProvider: PropertyInfo }) info.Properties.RemoveAt(i);
        }
    }

    /// <summary>A null in a damaged record doesn't take away what its type always has.</summary>
    private static void KeepNeeded(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object) return;
        foreach (var property in info.Properties)
        {
            if (property is not { IsSetNullable: false, PropertyType.IsValueType: false, Set: { } set }) continue;
            property.Set = (record, value) =>
            {
                if (value is not null) set(record, value);
            };
        }
    }

    /// <summary>Nor does it stand in lists and maps of things that are always there.</summary>
    private static void WithoutGaps(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object) return;
        foreach (var property in info.Properties)
        {
            if (property is not { PropertyType.IsGenericType: true, Set: { } set } || !HoldsNeeded(property)) continue;
            property.Set = (record, value) =>
            {
                CloseGaps(value);
                set(record, value);
            };
        }
    }

    private static bool HoldsNeeded(JsonPropertyInfo property)
    {
        var nullability = new NullabilityInfoContext();
        var held = property.AttributeProvider switch
        {
            FieldInfo field => nullability.Create(field),
            PropertyInfo found => nullability.Create(found),
            _ => null,
        };
        return held?.GenericTypeArguments is [.., { Type.IsValueType: false, WriteState: NullabilityState.NotNull }];
    }

    private static void CloseGaps(object? value)
    {
        if (value is IDictionary map)
        {
            foreach (var key in map.Keys.Cast<object>().Where(key => map[key] is null).ToArray()) map.Remove(key);
        }
        else if (value is IList { IsFixedSize: false } list)
        {
            for (var i = list.Count - 1; i >= 0; i--)
            {
                if (list[i] is null) list.RemoveAt(i);
            }
        }
    }

    private static void DeclaredOrder(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object) return;
        foreach (var property in info.Properties)
        {
            if (property.AttributeProvider is not MemberInfo member) continue;
            // Members of base types come first; fields and properties share one order.
            property.Order = (Depth(member.DeclaringType) * 100_000) + Place(member);
        }
    }

    private static int Depth(Type? type)
    {
        var depth = 0;
        for (; type is not null; type = type.BaseType) depth++;
        return depth;
    }

    private static int Place(MemberInfo member)
    {
        // Fields and properties have separate tokens, so a property stands where its hidden field does.
        var field = member as FieldInfo
            ?? member.DeclaringType!.GetField($"<{member.Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic);
        return field is not null ? field.MetadataToken & 0xFFFF : 90_000;
    }
}

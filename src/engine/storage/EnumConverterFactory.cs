/*
 * Handles enum types in System.Text.Json through one registered factory: the serialiser asks it
 * for a converter for an enum type, and it builds the nested generic one by reflection. Values are
 * written as numbers and read as numbers or names, while map keys go through names both ways.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace BrassKey.Engine.Storage;

/// <summary>Writes enumerations as numbers and reads numbers and names. As keys of maps they stand by name.</summary>
internal sealed class EnumConverterFactory : JsonConverterFactory
{
    public override bool CanConvert(Type typeToConvert) => typeToConvert.IsEnum;

    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Converter<>).MakeGenericType(typeToConvert))!;

    private sealed class Converter<T> : JsonConverter<T>
        where T : struct, Enum
    {
        /// <summary>
        /// Numbers aren't checked against the declared members. A JSON null gives a null name,
        /// which Parse turns into a JsonException.
        /// </summary>
        public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.Number ? (T)Enum.ToObject(typeof(T), reader.GetInt64()) : Parse(reader.GetString());

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(Convert.ToInt64(value));

        public override T ReadAsPropertyName(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            Parse(reader.GetString());

        public override void WriteAsPropertyName(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WritePropertyName(value.ToString());

        /// <summary>
        /// Matches case exactly but also accepts digits, so a key written for an undeclared value,
        /// such as "7", reads back.
        /// </summary>
        private static T Parse(string? name) =>
            Enum.TryParse<T>(name, out var value) ? value : throw new JsonException($"\"{name}\" is no {typeof(T).Name}.");
    }
}

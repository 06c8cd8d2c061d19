using System.Text.Json;

namespace BrassKey.Engine.Templates;

/// <summary>A value as written, with the file that its short names count in.</summary>
internal readonly record struct SourceValue(JsonElement Json, NodeScope Scope);

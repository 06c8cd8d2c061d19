using BrassKey.Engine.Templates;

namespace BrassKey.Engine.Scene;

/// <summary>Shows of an object's children only what lies inside its rectangle.</summary>
[TemplateKey("mask", nameof(Inset))]
public sealed class RectMask : Component
{
    /// <summary>How far the cut lies inside each edge; negative values let the children stick out.</summary>
    [Authored] public Borders Inset { get; set; }
}

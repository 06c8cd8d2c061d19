using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;

namespace BrassKey.Engine.Widgets;

/// <summary>Keeps the layout of the parent from placing this object.</summary>
[TemplateKey("unplaced")]
public sealed class LayoutIgnore : Component;

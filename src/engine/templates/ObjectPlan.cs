using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Templates;

/// <summary>One object of a finished template.</summary>
internal sealed record ObjectPlan(
    string Name, string Tag, bool Active, float Alpha, bool Touchable, int Parent, RectPlan Rect, IReadOnlyList<ComponentPlan> Components);

/// <summary>One component with the values of its members.</summary>
internal sealed record ComponentPlan(Type Type, IReadOnlyList<(AuthoredMember Member, ValuePlan Value)> Members);

using BrassKey.Engine.Scene;

namespace BrassKey.Tools.Collections.Pipeline.Steps;

/// <summary>Lets the objects through that have a component of any of some types.</summary>
/// <param name="types">The types of the components; null stands for none.</param>
public sealed class FilterByAnyComponents(params Type[]? types) : PipelineFilter<SceneObject>
{
    private readonly Type[] types = types ?? [];

    /// <summary>A filter over the types of several filters.</summary>
    public static FilterByAnyComponents Join(params FilterByAnyComponents[] filters)
    {
        ArgumentNullException.ThrowIfNull(filters);
        return new([.. filters.SelectMany(filter => filter.types).Distinct()]);
    }

    /// <inheritdoc/>
    protected override bool Test(SceneObject? item) => !item.Gone() && types.Any(type => item.Components.Any(type.IsInstanceOfType));
}

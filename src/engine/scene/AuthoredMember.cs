using System.Reflection;

namespace BrassKey.Engine.Scene;

/// <summary>One authored property of a component type.</summary>
internal sealed class AuthoredMember
{
    private readonly PropertyInfo property;

    internal AuthoredMember(PropertyInfo property, NullabilityInfoContext nullability)
    {
        this.property = property;
        Optional = nullability.Create(property).WriteState == NullabilityState.Nullable;
    }

    public string Name => property.Name;

    public Type Type => property.PropertyType;

    /// <summary>A member that may stay empty is declared nullable.</summary>
    public bool Optional { get; }

    public object? Read(object component) => property.GetValue(component);

    public void Write(object component, object? value) => property.SetValue(component, value);
}

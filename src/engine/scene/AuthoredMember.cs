using System.Reflection;

namespace BrassKey.Engine.Scene;

/// <summary>One authored field or property of a component type.</summary>
public sealed class AuthoredMember
{
    private readonly FieldInfo? field;
    private readonly PropertyInfo? property;

    internal AuthoredMember(MemberInfo member, NullabilityInfoContext nullability)
    {
        Name = member.Name;
        field = member as FieldInfo;
        property = member as PropertyInfo;
        Type = field?.FieldType ?? property!.PropertyType;
        var info = field is not null ? nullability.Create(field) : nullability.Create(property!);
        Optional = info.WriteState == NullabilityState.Nullable;
    }

    public string Name { get; }

    public Type Type { get; }

    /// <summary>A member that may stay empty is declared nullable.</summary>
    public bool Optional { get; }

    public object? Read(object component) => field is not null ? field.GetValue(component) : property!.GetValue(component);

    public void Write(object component, object? value)
    {
        if (field is not null) field.SetValue(component, value);
        else property!.SetValue(component, value);
    }
}

namespace BrassKey.Engine.Templates;

/// <summary>The short word by which templates write a component: <c>"image": "ui_kit#icon_coin"</c>.</summary>
/// <param name="key">The word.</param>
/// <param name="mainMember">The member that a plain value fills; an object fills members by name.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TemplateKeyAttribute(string key, string? mainMember = null) : Attribute
{
    public string Key { get; } = key;

    public string? MainMember { get; } = mainMember;
}

/*
 * Fills one script field by reflection and checks the scene's things against it. CaseScript keeps
 * these objects per script type, so they hold facts about the field only, and Fill is handed the
 * script. Fill passes over things of the wrong kind; Complaint is what reports them.
 */
using System.Reflection;

namespace BrassKey.Game.Case.Scripts.Frame;

/// <summary>One field that a script has filled by its scene.</summary>
internal sealed class SceneGroup(FieldInfo member)
{
    private readonly bool optional = new NullabilityInfoContext().Create(member).WriteState == NullabilityState.Nullable;
    private readonly int? count = member.GetCustomAttribute<CountAttribute>()?.Count;

    public string Name { get; } = member.GetCustomAttribute<GroupAttribute>()!.Name ?? member.Name;

    private Type Kind => member.FieldType.GetElementType() ?? member.FieldType;

    public void Fill(object script, AnyReference[] things)
    {
        var found = things.Select(thing => thing.As(Kind)).OfType<object>().ToArray();
        if (!member.FieldType.IsArray)
        {
            member.SetValue(script, found.FirstOrDefault());
            return;
        }

        // The field takes only an array of its own element type, so the object[] can't be set as
        // it is.
        var list = Array.CreateInstance(Kind, found.Length);
        Array.Copy(found, list, found.Length);
        member.SetValue(script, list);
    }

    /// <returns>What the scene's author has to mend; null when the group is as the script wants it.</returns>
    public string? Complaint(AnyReference[]? things)
    {
        if (things is null) return optional ? null : $"looks for the group \"{Name}\": write it into the scene's \"groups\"";
        // Without a count a list may have any length, while a single field wants exactly 1. With a
        // count of 3, two things bring "wants 3 things".
        var wanted = count ?? (member.FieldType.IsArray ? things.Length : 1);
        if (things.Length != wanted) return $"wants {wanted} things in the group \"{Name}\", not {things.Length}";
        var stranger = Array.FindIndex(things, thing => thing.As(Kind) is null);
        return stranger < 0 ? null : $"wants only {Kind.Name} in the group \"{Name}\", and number {stranger + 1} is none";
    }
}

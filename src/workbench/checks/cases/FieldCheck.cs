/*
 * Goes by reflection over the public fields of a part that carry a ForAttribute, and complains
 * about those filled in for a kind that doesn't read them and those left out where the kind needs
 * them.
 */
using System.Collections;
using System.Reflection;
using BrassKey.Game.Case.Engine.Triggers.Model;

namespace BrassKey.Workbench.Checks.Cases;

/// <summary>Compares what an author filled in with what the kind of event, condition or result reads.</summary>
internal static class FieldCheck
{
    public static IEnumerable<string> Run(object part, object kind)
    {
        var untouched = Activator.CreateInstance(part.GetType())!;
        foreach (var field in part.GetType().GetFields())
        {
            if (field.GetCustomAttribute<ForAttribute>() is not { } reads) continue;
            var value = field.GetValue(part);
            // A list is filled once it has an element, any other value once it differs from that
            // of a new instance, so writing out the default counts as leaving it out.
            var filled = value is ICollection list ? list.Count > 0 : !Equals(value, field.GetValue(untouched));
            if (filled && !reads.Kinds.Contains(kind)) yield return $"has \"{field.Name}\", which {kind} doesn't read: it belongs to {string.Join(" and ", reads.Kinds)}.";
            if (!filled && reads.Needed && reads.Kinds.Contains(kind)) yield return $"does nothing at {kind}: give it a \"{field.Name}\".";
        }
    }
}

/*
 * Turns template JSON into a tree of NodeSource without building scene objects. ParseFile finds
 * the file and Parse walks it recursively: a used template is parsed first as the starting node,
 * then the keys written here are merged over it, then "with" changes its inside and children are
 * appended. ReadKey sorts each key into plain values or components. Mistakes go into the shared
 * problems list, so that one pass can report many. Each file read gets its own NodeScope, in which
 * names and refs are registered.
 */
using System.Text.Json;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Templates;

/// <summary>Reads objects as written and puts in place what they use from other templates.</summary>
internal sealed class NodeParser(TemplateFiles files, ComponentCatalogue components, List<string> problems)
{
    /// <summary>Templates that use each other in a ring would never end.</summary>
    private const int Deepest = 20;

    /// <summary>
    /// ReadKey tests these before component keys, so a component with the same key would never be
    /// reached.
    /// </summary>
    private static readonly HashSet<string> PlainKeys =
        ["name", "ref", "tag", "active", "rect", "anchors", "offsets", "pivot", "rot", "scale", "alpha", "touchable"];

    /// <summary>These belong to whatever picture, text or figure the object shows.</summary>
    internal static readonly HashSet<string> GraphicKeys = ["color", "touch"];

    /// <summary>
    /// Counts the used templates that are open inside each other. ParseUsed lowers it on both of
    /// its returns, so templates used side by side don't add up.
    /// </summary>
    private int depth;

    /// <summary>
    /// Null means that the file is missing or is no JSON. Otherwise there is a node even when
    /// problems were added, so callers must look at the list too.
    /// </summary>
    public NodeSource? ParseFile(string key)
    {
        try
        {
            if (files.Find(key, problems) is { } json) return Parse(json, new NodeScope(key), key);
            problems.Add($"{key}: there is no such template.");
        }
        catch (JsonException exception)
        {
            problems.Add($"{key}: {exception.Message}");
        }

        return null;
    }

    private NodeSource Parse(JsonElement json, NodeScope scope, string path)
    {
        if (json.ValueKind != JsonValueKind.Object)
        {
            problems.Add($"{path}: an object is written in braces.");
            // An empty node keeps the rest of the tree readable.
            return new NodeSource { Path = path };
        }

        // In file "menu", an object named "start" gets the path "menu/start", and its child
        // "label" gets "menu/start/label".
        path = $"{path}/{NameOf(json)}";
        var node = json.TryGetProperty("use", out var use) ? ParseUsed(use, path) : new NodeSource();
        // What is written here is kept apart from the used template until Merge, because Register
        // must see only the names given in this place.
        var own = new NodeSource();
        foreach (var (name, value) in json.EnumerateObject().Select(property => (property.Name, property.Value)))
        {
            // These three need the merged node and are handled around this loop; ReadKey would
            // take them for unknown keys.
            if (name is "use" or "with" or "children") continue;
            ReadKey(own, name, new SourceValue(value, scope), path);
        }

        // The values written here win over those of the used template. The path is set afterwards
        // because a used node still carries the longer one from its own parsing.
        Merge(own, node);
        node.Path = path;
        Register(node, own, scope);
        if (json.TryGetProperty("with", out var changes)) ApplyChanges(node, changes, scope);
        if (json.TryGetProperty("children", out var children))
        {
            // Children come behind those that the used template brought, and their names belong to
            // this file's scope.
            foreach (var child in List(children, node.Path)) node.Children.Add(Parse(child, scope, node.Path));
        }

        return node;
    }

    private IEnumerable<JsonElement> List(JsonElement children, string path)
    {
        if (children.ValueKind == JsonValueKind.Array) return children.EnumerateArray();
        problems.Add($"{path}: children are a list, in brackets.");
        return [];
    }

    /// <summary>
    /// The first of name, ref and use that is present labels the object in paths; without them it
    /// is "object".
    /// </summary>
    private static string NameOf(JsonElement json) =>
        json.TryGetProperty("name", out var name) || json.TryGetProperty("ref", out name) || json.TryGetProperty("use", out name)
            ? name.ToString()
            : "object";

    /// <summary>
    /// Takes the keys from own, not from the merged node: a name that only the used template gives
    /// stays known in that template's scope and doesn't leak into this one. Only a refused ref is
    /// reported.
    /// </summary>
    private void Register(NodeSource node, NodeSource own, NodeScope scope)
    {
        if (own.Keys.TryGetValue("ref", out var handle) && !scope.Add(node, handle.Json.ToString(), isRef: true))
            problems.Add($"{node.Path}: another object has the ref \"{handle.Json}\".");
        if (own.Keys.TryGetValue("name", out var name)) scope.Add(node, name.Json.ToString(), isRef: false);
    }

    private NodeSource ParseUsed(JsonElement use, string path)
    {
        var key = use.ToString();
        // Twenty templates may be open inside each other; the twenty-first is reported and
        // replaced by an empty node, which ends a ring.
        if (++depth > Deepest)
        {
            problems.Add($"{path}: \"{key}\" uses itself.");
            depth--;
            return new NodeSource();
        }

        // A fresh scope for each use lets one file use the same template twice without its inner
        // names clashing.
        var inner = new NodeScope(key);
        var node = new NodeSource();
        try
        {
            if (files.Find(key, problems) is { } json) node = Parse(json, inner, path);
            else problems.Add($"{path}: there is no template \"{key}\" to use.");
        }
        catch (JsonException exception)
        {
            problems.Add($"{path}: \"{key}\": {exception.Message}");
        }

        // If the root of the used template itself uses another, the node already carries that
        // one's scope. It is replaced here, so "with" finds the names of the template that was
        // asked for.
        node.Inner = inner;
        depth--;
        return node;
    }

    /// <summary>"with" changes objects inside a used template, by the names they have there.</summary>
    private void ApplyChanges(NodeSource node, JsonElement changes, NodeScope scope)
    {
        // One value that isn't an object rejects the whole block, so no change is applied by half.
        if (changes.ValueKind != JsonValueKind.Object || changes.EnumerateObject().Any(change => change.Value.ValueKind != JsonValueKind.Object))
        {
            problems.Add($"{node.Path}: \"with\" names objects of the used template, each with what changes in it: {{\"label\": {{\"color\": \"#2b1d26\"}}}}.");
            return;
        }

        foreach (var change in changes.EnumerateObject())
        {
            var target = Follow(node.Inner, change.Name);
            if (target is null)
            {
                problems.Add($"{node.Path}: \"with\" names \"{change.Name}\", which the used template doesn't have.");
                continue;
            }

            var own = new NodeSource();
            foreach (var property in change.Value.EnumerateObject())
            {
                if (property.Name == "children")
                {
                    // Added children are read in the scope of the file that writes them, so their
                    // names are registered there and not in the used template.
                    foreach (var child in List(property.Value, target.Path)) target.Children.Add(Parse(child, scope, target.Path));
                }
                else
                {
                    ReadKey(own, property.Name, new SourceValue(property.Value, scope), target.Path);
                }
            }

            Merge(own, target);
            // A name given from outside makes the object known out there.
            Register(target, own, scope);
        }
    }

    /// <summary>Finds "button/label": a name here, then names inside what is used there.</summary>
    internal static NodeSource? Follow(NodeScope? scope, string path)
    {
        NodeSource? node = null;
        // For "button/label", the first step is looked up in the scope given, and later ones from
        // the node found so far.
        foreach (var step in path.Split('/'))
        {
            if (node is null)
            {
                if (scope is null || !scope.Nodes.TryGetValue(step, out node)) return null;
                continue;
            }

            // A name in the used template's scope, at whatever depth it stands there, goes before
            // a direct child of that name.
            var child = node.Inner is { } inner && inner.Nodes.TryGetValue(step, out var found) ? found : node.Children.Find(item => item.Name == step);
            if (child is null) return null;
            node = child;
        }

        return node;
    }

    /// <summary>
    /// Writes own over into: keys are replaced one by one, and components are matched by type.
    /// </summary>
    private static void Merge(NodeSource own, NodeSource into)
    {
        foreach (var (key, value) in own.Keys) into.Keys[key] = value;
        // One object may hold several components of a type; only those that were there before are changed.
        var there = into.Components.ToArray();
        // If into has one component of a type and own has two, both change that one and the later
        // field wins. If into has none, both are added.
        foreach (var component in own.Components)
        {
            var known = Array.Find(there, item => item.Type == component.Type);
            if (known is null)
            {
                into.Components.Add(component);
                continue;
            }

            // Only the field is replaced. The component keeps its scope, so unfilled members still
            // look in the used template, while the new value carries the scope of its writer.
            foreach (var (field, value) in component.Fields) known.Fields[field] = value;
        }
    }

    private void ReadKey(NodeSource node, string key, SourceValue value, string path)
    {
        if (PlainKeys.Contains(key) || GraphicKeys.Contains(key))
        {
            node.Keys[key] = value;
        }
        else if (key == "component")
        {
            if (value.Json.ValueKind == JsonValueKind.Array)
            {
                foreach (var item in value.Json.EnumerateArray()) ReadComponent(node, value with { Json = item }, path);
            }
            else
            {
                ReadComponent(node, value, path);
            }
        }
        else if (components.TryKey(key, out var type, out var mainMember))
        {
            // False adds nothing, but it doesn't take away a component that a used template
            // brings, since Merge only adds and changes.
            if (value.Json.ValueKind == JsonValueKind.False) return;
            var component = new ComponentSource(type, value.Scope);
            node.Components.Add(component);
            // A bare "true" asks for the component as it comes, unless a switch is what the word stands for.
            var isBare = value.Json.ValueKind == JsonValueKind.True
                && (mainMember is null || ComponentKind.Of(type).Member(mainMember)?.Type != typeof(bool));
            if (isBare) return;
            // With a main member "text", a bare "hi" means the same as {"text": "hi"}. An object
            // is read as fields even when there is a main member.
            if (value.Json.ValueKind == JsonValueKind.Object) ReadFields(component, value);
            else if (mainMember is not null) component.Fields[mainMember] = value;
            else problems.Add($"{path}: \"{key}\" takes an object with fields, or true.");
        }
        else
        {
            problems.Add($"{path}: there is no key \"{key}\"; {Known(value.Scope.File)}");
        }
    }

    private string Known(string file) => $"known are {string.Join(", ", PlainKeys.Concat(GraphicKeys).Concat(components.Keys).Concat(files.Words(file)).Append("component").Order())}.";

    /// <summary>
    /// Takes a class name, or an object whose "type" holds one; template keys aren't looked up
    /// here. Other kinds of value leave the name null and are reported.
    /// </summary>
    private void ReadComponent(NodeSource node, SourceValue value, string path)
    {
        var name = value.Json.ValueKind switch
        {
            JsonValueKind.String => value.Json.GetString(),
            JsonValueKind.Object when value.Json.TryGetProperty("type", out var type) => type.ToString(),
            _ => null,
        };
        if (name is null || components.ByName(name) is not { } found)
        {
            problems.Add($"{path}: there is no component \"{name}\".");
            return;
        }

        var component = new ComponentSource(found, value.Scope);
        node.Components.Add(component);
        if (value.Json.ValueKind == JsonValueKind.Object) ReadFields(component, value);
    }

    private static void ReadFields(ComponentSource component, SourceValue value)
    {
        foreach (var field in value.Json.EnumerateObject())
        {
            // A component may have an authored member "type" too; then the first one names the component.
            if (field.Name == "type" && ComponentKind.Of(component.Type).Member("type") is null) continue;
            // Fields ignores case, so "Size" and "size" fill one entry and the later one stands.
            component.Fields[field.Name] = value with { Json = field.Value };
        }
    }
}

/*
 * Turns a parsed tree into a flat list of object plans, parents before children, in which objects
 * refer to each other by index. Compile numbers the nodes first, then plans the components and the
 * rectangle of each; ValueReader reads the values and gathers the sprites and puppets that they
 * name. A mistake in a value doesn't stop the run: it goes to the problems list shared with the
 * caller, who has to look there before using the plans. An instance keeps its node list, so it
 * serves one tree.
 */
using System.Numerics;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Puppets;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Templates;

/// <summary>Checks a tree as written and turns it into the plan by which copies are made.</summary>
internal sealed class TemplateCompiler(AssetLibrary assets, List<string> problems)
{
    private readonly ValueReader values = new(assets);
    private readonly List<(NodeSource Node, int Parent)> nodes = [];

    /// <summary>Every picture that the tree names.</summary>
    public IReadOnlyCollection<Sprite> Sprites => values.Sprites;

    /// <summary>
    /// Grows while Compile reads values, so it is complete only once Compile has returned.
    /// </summary>
    public IReadOnlyCollection<PuppetData> Puppets => values.Puppets;

    public IReadOnlyList<ObjectPlan> Compile(NodeSource root, string key)
    {
        // Every index must be set before a value is read: a member may name an object further down
        // the tree, and its plan holds that object's index.
        Number(root, -1);
        var drawings = NamedDrawings.Load(nodes.Select(item => item.Node), assets);
        var objects = new ObjectPlan[nodes.Count];
        var spaces = new DrawingSpace?[nodes.Count];
        for (var i = 0; i < objects.Length; i++)
        {
            var (node, parent) = nodes[i];
            // Parents stand earlier in the list, so the parent's space is already there. The root
            // begins with the drawing under the template's own key.
            var space = parent >= 0 ? spaces[parent] : DrawingSpace.Of(assets.Load<Drawing.Drawing>(key));
            var components = node.Components.Select(component => Compile(node, component)).ToArray();
            // Goes in as the parent's space and comes out as the one for this node's children, so
            // it is stored only after the call.
            var rect = CompileRect(node, components, ref space, isRoot: parent < 0);
            spaces[i] = space;
            var graphics = components.Count(component => component.Type.IsSubclassOf(typeof(Graphic)));
            if (graphics > 1) problems.Add($"{node.Path}: shows {graphics} things; an object shows one picture, text or figure.");
            objects[i] = new ObjectPlan(
                node.Name,
                Plain(node, "tag", string.Empty),
                Plain(node, "active", true),
                Plain(node, "alpha", 1f),
                Plain(node, "touchable", true),
                parent,
                rect,
                components);
        }

        // Keeps what Load returned reachable until all values are read; the collector could
        // otherwise take it after its last use.
        GC.KeepAlive(drawings);
        return objects;
    }

    /// <summary>
    /// Goes depth first: a root with children A and B, where A holds C, gives root 0, A 1, C 2 and
    /// B 3. Index equals the place in the list, and Template.Create needs each parent to come
    /// before its children.
    /// </summary>
    private void Number(NodeSource node, int parent)
    {
        node.Index = nodes.Count;
        nodes.Add((node, parent));
        foreach (var child in node.Children) Number(child, node.Index);
    }

    /// <summary>
    /// Serves keys whose values need no object of the copy, so the plan is made at once with an
    /// empty array. A key that isn't written gives the fallback and no problem.
    /// </summary>
    private T Plain<T>(NodeSource node, string key, T missing)
    {
        if (!node.Keys.TryGetValue(key, out var value)) return missing;
        return Try(node, key, () => (T?)values.Read(value, typeof(T)).Make([])) ?? missing;
    }

    /// <summary>
    /// Turns a FormatException into an entry in problems, so that one run can name many mistakes.
    /// The message ends a sentence begun here: a tag written as 5 gives "path: tag takes a String,
    /// not 5."
    /// </summary>
    private T? Try<T>(NodeSource node, string field, Func<T?> read)
    {
        try
        {
            return read();
        }
        catch (FormatException exception)
        {
            problems.Add($"{node.Path}: {field} {exception.Message}.");
            return default;
        }
    }

    /// <summary>
    /// Reads the written fields first and then looks up the members that they left open by name.
    /// </summary>
    private ComponentPlan Compile(NodeSource node, ComponentSource component)
    {
        var kind = ComponentKind.Of(component.Type);
        var members = new List<(AuthoredMember, ValuePlan)>();
        var filled = new HashSet<AuthoredMember>();
        // Colour and touch are written beside the picture or text that they belong to.
        var fields = component.Fields.Concat(node.Keys.Where(pair => NodeParser.GraphicKeys.Contains(pair.Key) && kind.Member(pair.Key) is not null));
        foreach (var (name, value) in fields)
        {
            var member = kind.Member(name);
            if (member is null)
            {
                problems.Add($"{node.Path}: {component.Type.Name} has no field \"{name}\"; it has {string.Join(", ", kind.Members.Select(known => known.Name))}.");
                continue;
            }

            // Marked before the value is read, so a value that fails isn't looked up by name and
            // reported again. A written null counts as filled too, which is how a file keeps a
            // member empty although an object of its name exists.
            filled.Add(member);
            if (Try(node, $"{component.Type.Name}.{member.Name}", () => values.Read(value, member.Type)) is { } plan) members.Add((member, plan));
        }

        // A member that is neither written nor found by name gets no entry, so Template.Create
        // leaves it as the component's constructor set it.
        foreach (var member in kind.Members)
        {
            if (!filled.Contains(member) && FindByName(node, component, member) is { } plan) members.Add((member, plan));
        }

        return new ComponentPlan(component.Type, members);
    }

    /// <summary>A member that the file doesn't fill takes the object of its own name, so that nobody writes "title": "title".</summary>
    private ValuePlan? FindByName(NodeSource node, ComponentSource component, AuthoredMember member)
    {
        var nodesByName = component.Scope.Nodes;
        if (ValueReader.IsSceneType(member.Type))
        {
            if (nodesByName.TryGetValue(member.Name, out var found))
                return Try(node, $"{component.Type.Name}.{member.Name}", () => ValueReader.NodePlan(found, member.Type));
            if (!member.Optional) problems.Add($"{node.Path}: {component.Type.Name}.{member.Name} finds no object of that name.");
            return null;
        }

        // Only arrays and List<> are gathered by name; other list types get their items from a
        // written value alone.
        var elementType = member.Type.IsArray ? member.Type.GetElementType()
            : member.Type.IsGenericType && member.Type.GetGenericTypeDefinition() == typeof(List<>) ? member.Type.GetGenericArguments()[0] : null;
        if (elementType is null || !ValueReader.IsSceneType(elementType)) return null;
        var items = new List<ValuePlan>();
        // Counts up from 0 and stops at the first gap: with "slot[0]", "slot[1]" and "slot[3]", a
        // member called slot gets two items.
        while (nodesByName.TryGetValue($"{member.Name}[{items.Count}]", out var found))
        {
            if (Try(node, $"{component.Type.Name}.{member.Name}", () => ValueReader.NodePlan(found, elementType)) is not { } plan) return null;
            items.Add(plan);
        }

        if (items.Count > 0) return new ValuePlan.Many(member.Type, elementType, items);
        if (!member.Optional) problems.Add($"{node.Path}: {component.Type.Name}.{member.Name} finds no objects \"{member.Name}[0]\" and so on.");
        return null;
    }

    /// <summary>
    /// Tries four sources in order: anchors or offsets, a written rect, the object's own picture,
    /// and last the whole area of the parent. The first that applies wins, so a rect beside anchors
    /// is not read.
    /// </summary>
    private RectPlan CompileRect(NodeSource node, ComponentPlan[] components, ref DrawingSpace? space, bool isRoot)
    {
        var plan = new RectPlan
        {
            Pivot = Plain(node, "pivot", RectPlan.Middle),
            Rotation = Plain(node, "rot", 0f),
            Scale = ReadScale(node),
        };
        // Sprites are read as constants, so their values can be made here without any objects. The
        // first one found lends its size.
        var sprite = components.SelectMany(component => component.Members)
            .Where(pair => pair.Member.Type == typeof(Sprite))
            .Select(pair => pair.Value.Make([]) as Sprite)
            .FirstOrDefault(found => found is not null);

        if (node.Keys.ContainsKey("anchors") || node.Keys.ContainsKey("offsets")) return Stretched(node, plan, ref space);
        if (node.Keys.TryGetValue("rect", out var rect))
        {
            var numbers = ValueReader.Numbers(rect.Json, 4) ?? (sprite is null ? null : ValueReader.Numbers(rect.Json, 2));
            if (numbers is null)
            {
                problems.Add($"{node.Path}: rect takes [x, y, width, height], or [x, y] for a picture in its own size.");
                return plan;
            }

            var centre = new Vector2(numbers[0], numbers[1]);
            var size = numbers.Length == 4 ? new Vector2(numbers[2], numbers[3]) : sprite!.Size;
            return Centred(plan, centre, size, ref space);
        }

        if (sprite is not null && !isRoot)
        {
            // A picture of the scene's own drawing stands where it was drawn; any other one in its own size in the middle.
            var centre = space?.Offset(sprite) ?? Vector2.Zero;
            return Centred(plan, centre, sprite.Size, ref space);
        }

        // No size difference between opposite corners means exactly the parent's area, so children
        // go on in the parent's drawing space.
        return plan with { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One };
    }

    /// <summary>
    /// Keeps both anchors in the parent's middle and moves the position to where the pivot lies.
    /// Centre (10, 20), size (100, 40) and pivot (0, 0.5) give position (10 - 50, 20 + 0) = (-40,
    /// 20).
    /// </summary>
    private static RectPlan Centred(RectPlan plan, Vector2 centre, Vector2 size, ref DrawingSpace? space)
    {
        space = space?.Inside(centre);
        // The rectangle stays where it is written, wherever the pivot lies in it.
        return plan with { Position = centre + ((plan.Pivot - RectPlan.Middle) * size), SizeDelta = size };
    }

    private RectPlan Stretched(NodeSource node, RectPlan plan, ref DrawingSpace? space)
    {
        // What hangs on moving edges has no fixed place in a drawing.
        space = null;
        var anchors = ReadNumbers(node, "anchors", [0, 0, 1, 1]);
        // The first pair moves the lower anchor's corner, the second pair the upper one's. With
        // [10, 10, -10, -10] and a middle pivot the size difference is (-20, -20) and the position
        // (0, 0): a margin of 10 on each side.
        var offsets = ReadNumbers(node, "offsets", [0, 0, 0, 0]);
        var (min, max) = (new Vector2(offsets[0], offsets[1]), new Vector2(offsets[2], offsets[3]));
        return plan with
        {
            AnchorMin = new Vector2(anchors[0], anchors[1]),
            AnchorMax = new Vector2(anchors[2], anchors[3]),
            SizeDelta = max - min,
            Position = min + ((max - min) * plan.Pivot),
        };
    }

    /// <summary>
    /// A wrong shape is reported and the fallback returned, so the rest of the tree is still
    /// checked.
    /// </summary>
    private float[] ReadNumbers(NodeSource node, string key, float[] missing)
    {
        if (!node.Keys.TryGetValue(key, out var value)) return missing;
        if (ValueReader.Numbers(value.Json, 4) is { } numbers) return numbers;
        problems.Add($"{node.Path}: {key} takes four numbers.");
        return missing;
    }

    /// <summary>
    /// One number counts for both axes, so 2 gives (2, 2). Anything else goes to Plain, which reads
    /// [x, y] or reports the mistake.
    /// </summary>
    private Vector2 ReadScale(NodeSource node) =>
        node.Keys.TryGetValue("scale", out var value) && ValueReader.Number(value.Json) is { } both
            ? new Vector2(both)
            : Plain(node, "scale", Vector2.One);
}

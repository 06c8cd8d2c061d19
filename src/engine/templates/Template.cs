using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Puppets;
using BrassKey.Engine.Scene;

namespace BrassKey.Engine.Templates;

/// <summary>A tree of objects that can be made any number of times.</summary>
public sealed class Template : IDrawnAhead
{
    private readonly IReadOnlyList<ObjectPlan> objects;
    private readonly IReadOnlyCollection<PuppetData> puppets;

    /// <summary>Every picture that copies may show.</summary>
    private readonly IReadOnlyCollection<Sprite> sprites;

    internal Template(
        string key, IReadOnlyList<ObjectPlan> objects, IReadOnlyCollection<Sprite> sprites, IReadOnlyCollection<PuppetData> puppets)
    {
        Key = key;
        this.sprites = sprites;
        this.puppets = puppets;
        this.objects = objects;
    }

    public string Key { get; }

    bool IDrawnAhead.FillsScreen => true;

    /// <summary>The name of the root object.</summary>
    public string Name => objects[0].Name;

    /// <summary>Makes the objects at once. Every component wakes with its members filled.</summary>
    public SceneObject Create(SceneObject? parent = null)
    {
        var stage = parent?.Stage ?? Stage.Current;
        var made = new SceneObject[objects.Count];
        for (var i = 0; i < made.Length; i++)
        {
            var plan = objects[i];
            made[i] = new SceneObject(plan.Name, stage) { Tag = plan.Tag, Alpha = plan.Alpha, Touchable = plan.Touchable, Active = plan.Active };
            if (plan.Parent >= 0) made[i].SetParent(made[plan.Parent], keepPlace: false);
            plan.Rect.Apply(made[i].Rect);
            foreach (var component in plan.Components) made[i].Attach((Component)Activator.CreateInstance(component.Type, true)!);
        }

        // Members may name any object of the tree, so they are filled when all of it is there.
        for (var i = 0; i < made.Length; i++)
        {
            for (var j = 0; j < objects[i].Components.Count; j++)
            {
                foreach (var (member, value) in objects[i].Components[j].Members) member.Write(made[i].Components[j], value.Make(made));
            }
        }

        foreach (var item in made)
        {
            for (var i = 0; i < item.Components.Count; i++) stage.Adopt(item.Components[i]);
        }

        if (parent is not null) made[0].SetParent(parent, keepPlace: false);
        return made[0];
    }

    void IDrawnAhead.DrawAhead(SpriteSheets sheets)
    {
        sheets.Prepare(sprites);
        Parallel.ForEach(puppets, puppet => puppet.DrawAhead(sheets));
    }
}

/*
 * Checks how KilnObjectUtil finds or makes scene objects by path and name, and how it adds and
 * removes components. The objects live on the current stage, which belongs to the RunningGame, so
 * the game must be there before the first call and one test runs at a time.
 */
using System.Numerics;
using BrassKey.Engine.Scene;
using BrassKey.Tools.Collections;
using BrassKey.Tools.Collections.Models;

namespace BrassKey.Tools.Tests.Collections;

[Collection(RunningGame.Collection)]
public sealed class KilnObjectUtilTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so each starts with an empty stage and disposes
    /// of its own game.
    /// </summary>
    private readonly RunningGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Missing_objects_of_a_path_are_made_once()
    {
        // Empty parts of the path are skipped, which leaves a and b; a path of slashes alone has
        // no name and is refused.
        var end = KilnObjectUtil.GetOrCreateHierarchy("a//b/");
        Assert.Equal("a/b", end.FullName);
        Assert.Equal(Stage.Current.Root, end.Parent!.Parent);
        Assert.Equal(Vector2.Zero, end.Rect.WorldPosition);
        Assert.Same(end, KilnObjectUtil.GetOrCreateHierarchy("a/b"));
        Assert.Throws<ArgumentException>("hierarchyPath", () => KilnObjectUtil.GetOrCreateHierarchy("//"));

        var parent = end.Parent;
        (parent.Rect.WorldPosition, parent.Rect.Rotation, parent.Rect.Scale) = (new(300, 40), 90, new(2));
        Assert.Same(end, KilnObjectUtil.GetOrCreateChild(parent, "B", ignoreCase: true));
        // With case respected, b doesn't match and a new B is made. It stands unrotated at the
        // world's origin despite its parent: 90 + 270 = 360 degrees.
        var child = KilnObjectUtil.GetOrCreateChild(parent, "B", ignoreCase: false);
        Assert.Equal(("B", 270f, Vector2.One), (child.Name, child.Rect.Rotation, child.Rect.Scale));
        Assert.Equal(0, child.Rect.WorldPosition.Length(), 1e-3);

        Assert.Equal("c", KilnObjectUtil.MakeObjectNameUnique("c"));
        KilnObjectUtil.GetOrCreateHierarchy("a/b (1)");
        // b and b (1) are taken, so the count goes on to 2; a free name such as c stays as it is.
        Assert.Equal("b (2)", KilnObjectUtil.MakeObjectNameUnique("b"));
    }

    [Fact]
    public void Components_come_and_go()
    {
        var item = KilnObjectUtil.GetOrCreateHierarchy("item");
        var first = KilnObjectUtil.GetOrAddComponent<BoxCollider>(item);
        Assert.Same(first, KilnObjectUtil.GetOrAddComponent<BoxCollider>(item));
        // Added directly, since GetOrAddComponent would return the first one. RemoveComponent then
        // takes only the first match, and a base type matches too.
        var second = item.Add<BoxCollider>();
        KilnObjectUtil.RemoveComponent<Collider>(item);
        Assert.Same(second, item.Get<BoxCollider>());
        item.Add<MeshCollider>();
        KilnObjectUtil.RemoveComponents<Collider>(item);
        game.Step();
        Assert.Empty(item.Components);
        KilnObjectUtil.RemoveComponent<Collider>(null);
        KilnObjectUtil.Remove(item);
        Assert.Empty(Stage.Current.Root.Children);
    }
}

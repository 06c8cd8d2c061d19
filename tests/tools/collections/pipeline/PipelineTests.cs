/*
 * Checks the pipeline, in which a start step gathers scene objects, workers filter or alter them
 * and pass them on, and PipelineGraph gives the steps their turns within a time budget. Most tests
 * create objects, let Graph connect a SceneObjectCollector, one worker and the shared end, and
 * then call DoWork and compare what end collected or how the objects changed. The others drive a
 * step by hand, or use Note steps that record the order in which they run.
 */
using System.Numerics;
using BrassKey.Engine;
using BrassKey.Engine.Scene;
using BrassKey.Tools.Collections.Models;
using BrassKey.Tools.Collections.Pipeline;
using BrassKey.Tools.Collections.Pipeline.Steps;
using BrassKey.Tools.Math.Meshes;

namespace BrassKey.Tools.Tests.Collections.Pipeline;

[Collection(RunningGame.Collection)]
public sealed class PipelineTests : IDisposable
{
    /// <summary>
    /// Only brass exists as an asset, which the material test relies on when it asks for a second
    /// name.
    /// </summary>
    private readonly RunningGame game = new(("brass", """{"Color": {"R": 0.5, "G": 0.25, "B": 0, "A": 1}}"""));
    /// <summary>
    /// Shared by all graphs of a test, so it must be compared before another graph delivers into
    /// it.
    /// </summary>
    private readonly PipelineEnd<SceneObject> end = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Items_travel_through_all_steps()
    {
        var collector = new SceneObjectCollector();
        var objects = Objects("abc");
        objects[1].Add<BoxCollider>();
        var graph = Graph(collector, new FilterByComponent<BoxCollider>());

        // No time means no work: all three objects are still waiting, and true tells that
        // something is left.
        Assert.True(graph.DoWork(0));
        Assert.Equal(3, collector.AmountLeft);
        Assert.False(graph.DoWork(60_000));
        Assert.Equal(0, collector.AmountLeft);
        Assert.Equal([objects[1]], end.Collected);
    }

    [Fact]
    public void Objects_that_are_gone_by_their_turn_are_left_alone()
    {
        var objects = Objects("ab");
        foreach (var item in objects) item.Add<BoxCollider>();
        var graph = Graph(new SceneObjectCollector(), new FilterByComponent<BoxCollider>());
        var extended = Graph(new SceneObjectCollector(), new AddComponent<MeshFilter>());
        // Both graphs were initialized while the object still lived, so it disappears between then
        // and its turn.
        objects[0].Destroy();
        graph.DoWork(60_000);
        Assert.Equal([objects[1]], end.Collected);
        extended.DoWork(60_000);
        // The destroyed object keeps just its collider; only the living one gains a mesh filter.
        Assert.Equal((1, 2), (objects[0].Components.Count, objects[1].Components.Count));
    }

    [Fact]
    public void The_last_step_takes_the_turn_of_a_removed_one()
    {
        var order = "";
        Note[] notes = [.. "abc".Select(name => new Note(() => order += name))];
        var graph = new PipelineGraph();
        foreach (var note in notes) graph.AddNode(note);
        graph.AddNode(notes[0]);
        graph.RemoveNode(notes[0]);
        graph.DoWork(60_000);
        // Adding a again has no effect, or one removal would leave it in. The last step c then
        // fills the gap, which puts it before b.
        Assert.Equal("cb", order);
    }

    [Fact]
    public void Solid_shapes_fit_the_mesh()
    {
        // The three bits of i choose x, y and z, each 0 or 2: 5 gives (2, 0, 2). The cube thus has
        // its center at (1, 1, 1) and a size of 2.
        Vector3[] corners = [.. Enumerable.Range(0, 8).Select(i => new Vector3(i & 1, (i >> 1) & 1, i >> 2) * 2)];
        int[] faces = [0, 2, 1, 1, 2, 3, 4, 5, 6, 5, 7, 6, 0, 1, 4, 1, 5, 4, 2, 6, 3, 3, 6, 7, 0, 4, 2, 2, 4, 6, 1, 3, 5, 3, 7, 5];
        var cube = new MeshData(corners, faces);
        var pyramid = new MeshData([Vector3.Zero, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ], [0, 2, 1, 0, 1, 3, 0, 3, 2, 1, 2, 3]);

        var box = Assert.IsType<BoxCollider>(Assert.Single(Fitted([cube])));
        Assert.Equal((Vector3.One, new Vector3(2)), (box.Center, box.Size));
        Assert.True(Assert.IsType<MeshCollider>(Assert.Single(Fitted([pyramid]))).IsConvex);
        // Each mesh alone would allow a simpler shape, but the two together are fitted with a mesh
        // that is not convex.
        Assert.False(Assert.IsType<MeshCollider>(Assert.Single(Fitted([cube, pyramid]))).IsConvex);
        Assert.Empty(game.Logged);

        // The helper's objects had two colliders before, so an empty result shows that these go
        // even when no new one can be made.
        Assert.Empty(Fitted(null));
        Assert.Empty(Fitted([]));
        Assert.Equal(
            [
                "Warning: Item has no mesh filter, can't generate a collider without mesh.",
                "Warning: There is no mesh defined in the item, can't generate a collider without mesh.",
            ],
            game.Logged);
    }

    [Fact]
    public void Layers_are_known_by_number_and_name()
    {
        Layers.Current[4] = "Water";
        var item = Objects("a")[0];
        Graph(new SceneObjectCollector(), new SetLayer(4)).DoWork(60_000);
        Assert.Equal("Water", item.Tag);
        // The step is built before Assert.Throws runs, so only Initialize may throw. Layer 5 was
        // given no name here.
        Assert.Equal("The layer name cannot be null or empty.", Assert.Throws<ArgumentException>(new SetLayer(5).Initialize).Message);
        Assert.Equal("There is no layer with the given layer name.", Assert.Throws<ArgumentException>(new SetLayer("Fire").Initialize).Message);
    }

    [Fact]
    public void Materials_are_loaded_when_the_run_begins()
    {
        var renderer = Objects("a")[0].Add<MeshRenderer>();
        Graph(new SceneObjectCollector(), new SetMaterial(["brass", "nothing"])).DoWork(60_000);
        // An unknown name leaves null in its place, so the other materials keep their positions.
        Assert.Equal([new Material(new Rgba(0.5f, 0.25f, 0, 1)), null], renderer.SharedMaterials);
    }

    [Fact]
    public void Joined_filters_let_through_what_any_of_them_does()
    {
        var joined = FilterByAnyComponents.Join(
            new(typeof(BoxCollider), typeof(MeshFilter)),
            new(typeof(MeshFilter), typeof(MeshRenderer)));
        var objects = Objects("abcd");
        objects[0].Add<MeshRenderer>();
        objects[2].Add<BoxCollider>();
        objects[3].Add<MeshCollider>();
        Graph(new SceneObjectCollector(), joined).DoWork(60_000);
        // One of the joined types is enough. The object without components and the one with only a
        // mesh collider are held back.
        Assert.Equal([objects[0], objects[2]], end.Collected);
    }

    [Fact]
    public void Steps_may_add_and_remove_steps()
    {
        var order = "";
        var graph = new PipelineGraph();
        Note? first = null;
        var last = new Note(() => order += "c");
        first = new Note(() =>
        {
            order += "a";
            graph.RemoveNode(first);
            graph.AddNode(last);
        });
        graph.AddNode(first);
        graph.AddNode(new Note(() => order += "b"));
        graph.DoWork(60_000);
        // Removing a moves b to the first place, and c is added at the second. The run goes on
        // with the second place, so c comes first, but b must not lose its turn.
        Assert.Equal("acb", order);
    }

    [Fact]
    public void A_receiver_may_leave_when_it_has_enough()
    {
        var collector = new SceneObjectCollector();
        var first = new First(collector);
        // Comes before end on purpose: it leaves while the first object is being handed out, and
        // end must still get that object.
        collector.AddFollowupStep(first);
        collector.AddFollowupStep(end);
        var objects = Objects("ab");
        collector.Initialize();
        while (collector.ProcessNextItem())
        {
        }

        Assert.Same(objects[0], first.Item);
        Assert.Equal(objects, end.Collected);
    }

    private static SceneObject[] Objects(string names) => [.. names.Select(name => new SceneObject($"{name}", Stage.Current.Root))];

    /// <summary>
    /// Connects start, worker and end before Initialize runs. Objects for the collector have to
    /// exist by then.
    /// </summary>
    private PipelineGraph Graph(PipelineStart<SceneObject> start, PipelineWorker<SceneObject, SceneObject> worker)
    {
        start.AddFollowupStep(worker);
        worker.AddFollowupStep(end);
        var graph = new PipelineGraph();
        foreach (var node in new IPipelineNode[] { start, worker, end }) graph.AddNode(node);
        graph.Initialize();
        return graph;
    }

    /// <summary>The solid shapes of an object that had two before.</summary>
    private List<Collider> Fitted(MeshData[]? mesh)
    {
        var item = Objects("a")[0];
        item.Add<BoxCollider>();
        item.Add<MeshCollider>();
        // Null leaves the object without a mesh filter, while an empty array gives it a filter
        // without a mesh; each leads to its own warning.
        if (mesh is not null) item.Add<MeshFilter>().SharedMesh = mesh;
        var step = new AddCollider();
        step.AddItem(item);
        Assert.True(step.ProcessNextItem());
        return item.AllBelow<Collider>();
    }

    /// <summary>Takes one item and no more.</summary>
    private sealed class First(PipelineBase<SceneObject> source) : IItemReceiver<SceneObject>
    {
        public SceneObject? Item { get; private set; }

        public void Initialize()
        {
        }

        public bool ProcessNextItem() => false;

        public void AddItem(SceneObject item)
        {
            Item = item;
            // Changes the list of receivers while the source is delivering. Without it the second
            // object would overwrite Item.
            source.RemoveFollowupStep(this);
        }
    }

    /// <summary>A step that works once.</summary>
    private sealed class Note(Action work) : IPipelineNode
    {
        private bool isDone;

        public void Initialize()
        {
        }

        public bool ProcessNextItem()
        {
            // False tells the graph that nothing is left here. Without this the step would have
            // work forever and the run would last its full minute.
            if (isDone) return false;
            isDone = true;
            work();
            return true;
        }
    }
}

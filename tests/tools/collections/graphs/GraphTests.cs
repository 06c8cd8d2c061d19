/*
 * Checks searches and edits on Graph with a small undirected square, a-b-c-d and back to a, which
 * the constructor builds anew for each test. The searches write their keys into the shared output
 * list, which is then joined into a string for comparison. Single tests extend the square, take
 * parts of it away or build a directed graph to show where the two kinds differ.
 */
using BrassKey.Tools.Collections.Graphs;

namespace BrassKey.Tools.Tests.Collections.Graphs;

public class GraphTests
{
    private const string NoStart = "The from key is not part of the graph.";

    private readonly Graph<char> square = new();
    private readonly List<char> output = [];

    public GraphTests()
    {
        // Two ways of equal length lead from a to c. The tests expect the one over b, whose edge
        // is made before the one over d.
        foreach (var edge in new[] { "ab", "bc", "ad", "dc" }) square.MakeEdgeAndNodes(edge[0], edge[1]);
    }

    [Theory]
    [InlineData('c', "", "cba")]
    [InlineData('c', "b", "cda")]
    [InlineData('c', "bc", "cda")]
    [InlineData('c', "bd", null)]
    [InlineData('a', "a", "a")]
    [InlineData('z', "", null)]
    public void The_shortest_path_is_written_goal_first(char to, string refused, string? path)
    {
        // The filter does not apply to the goal or the start: refusing b and c still gives cda,
        // and a refused a still finds itself. An unknown goal gives false rather than an
        // exception.
        Assert.Equal(path is not null, square.FindShortestPath('a', to, key => !refused.Contains(key), output));
        Assert.Equal(path ?? "", string.Concat(output));
    }

    [Theory]
    [InlineData("cd", true, "da")]
    [InlineData("ca", true, "")]
    [InlineData("z", false, "")]
    public void The_nearest_goal_wins(string goals, bool found, string path)
    {
        // Of c and d the nearer d wins. A start that is itself a goal counts as found but leaves
        // the path empty, whereas FindShortestPath writes the start.
        Assert.Equal(found, square.FindShortestPathToNearest('a', [.. goals], output));
        Assert.Equal(path, string.Concat(output));
    }

    [Fact]
    public void Matches_are_collected_up_to_refused_keys()
    {
        square.MakeEdgeAndNodes('b', 'x');
        // The first condition decides whether the search goes on past a key, the second whether
        // the key is collected. So b is collected but hides x behind it, while d is left out but
        // still leads to c.
        square.FindConnectedMatches('a', key => key != 'b', key => key != 'd', output);
        Assert.Equal("abc", string.Concat(output));
    }

    [Fact]
    public void Searches_refuse_what_they_cannot_search()
    {
        Assert.Equal(NoStart, Assert.Throws<InvalidOperationException>(() => square.FindShortestPath('z', 'z', output)).Message);
        Assert.Equal(NoStart, Assert.Throws<InvalidOperationException>(() => square.FindShortestPathToNearest('z', ['a'], output)).Message);
        // The missing start is reported although the output is null too, so the start is checked
        // first.
        Assert.Equal(NoStart, Assert.Throws<InvalidOperationException>(() => square.FindConnectedMatches('z', _ => true, _ => true, null!)).Message);
        Assert.Throws<ArgumentNullException>("output", () => square.FindShortestPath('a', 'b', null!));
        Assert.StartsWith("Needs at least one goal key to find the path.", Assert.Throws<ArgumentException>("to", () => square.FindShortestPathToNearest('a', [], null!)).Message);
        Assert.StartsWith("The output collection must not be null.", Assert.Throws<ArgumentNullException>("output", () => square.FindConnectedMatches('a', _ => true, _ => true, null!)).Message);
    }

    [Fact]
    public void Edges_go_with_their_keys()
    {
        Assert.Equal("The key already exists in the graph.", Assert.Throws<InvalidOperationException>(() => square.Add('a')).Message);
        Assert.False(square.TryAdd('a'));
        // Neither a second edge nor one to an unknown key is made, and the attempt must not add z.
        Assert.False(square.TryMakeEdge('a', 'b') || square.TryMakeEdge('a', 'z') || square.Contains('z'));
        Assert.True(square.RemoveEdge('a', 'b'));
        Assert.False(square.HasEdge('b', 'a') || square.RemoveEdge('b', 'a'));

        // An edge to itself must not get in the way of removing a key.
        Assert.True(square.TryMakeEdge('d', 'd'));
        Assert.True(square.Remove('d'));
        Assert.Equal("b", string.Concat(square['c'].Select(node => node.Key)));
        Assert.Throws<KeyNotFoundException>(() => square['d']);

        var directed = new Graph<char>(GraphConnectionType.Directed);
        directed.MakeEdgeAndNodes('a', 'b');
        Assert.True(directed['a'].HasEdgeTo(directed['b']));
        Assert.False(directed.HasEdge('b', 'a'));
        // The edge from a has to go as well, although b itself has no edge back to it.
        Assert.True(directed.Remove('b'));
        Assert.Empty(directed['a']);
        directed.Clear();
        Assert.Empty(directed);
    }

    [Fact]
    public void A_search_may_ask_the_graph_itself()
    {
        // The condition starts a second search while the first is under way, so the two must not
        // share working state. Each key can reach d, hence none is refused.
        Assert.True(square.FindShortestPath('a', 'c', key => square.FindShortestPath(key, 'd', []), output));
        Assert.Equal("cba", string.Concat(output));
    }
}

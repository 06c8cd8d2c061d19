/*
 * Fails for a benchmark line whose value lies above its goal; an equal value passes.
 */
using BrassKey.Workbench.Bench;

namespace BrassKey.Game.Tests.Case.Engine.Paths;

public class PathBenchTests
{
    [Fact]
    public void Ways_are_as_short_as_those_of_a_plain_search_and_found_with_less_work() =>
        Assert.All(PathBench.Run(), line => Assert.True(line.Value <= line.Goal, $"{line}"));
}

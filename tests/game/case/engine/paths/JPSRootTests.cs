namespace BrassKey.Game.Tests.Case.Engine.Paths;

public class JPSRootTests
{
    [Theory]
    [InlineData("S....E", "1,1 6,1")]
    [InlineData("..X..", "3,1")]
    [InlineData("S#/#E", "1,2 2,1")] // slips between two corners
    [InlineData("S..#/###E", "1,2 3,2 4,1")] // turns right in front of a wall
    [InlineData("S.../.##./.#E.", "1,3 3,3 4,2 3,1")]
    [InlineData("S.#E/..#.", "")]
    [InlineData("S.###/..#E#/..###", "")]
    [InlineData("S..#.../...#.a./.a.#..E", "1,3 2,2 2,1 | 6,2 7,1")] // the link's foot lies on no line from the start
    [InlineData(".E.#a/.a.#./.S.#.", "2,1 2,2 2,3")] // past a link's foot, not over it
    [InlineData("S.a#a.b#b.E", "1,1 3,1 | 5,1 7,1 | 9,1 11,1")]
    public void Finds_the_way(string floor, string way)
    {
        var finder = DrawnFloor.Read(floor);
        for (var time = 0; time < 2; time++)
        {
            finder.FindPath();
            Assert.Equal(way, string.Join(" | ", finder.pathList.Select(part => string.Join(" ", part.Select(DrawnFloor.Name)))));
        }
    }
}

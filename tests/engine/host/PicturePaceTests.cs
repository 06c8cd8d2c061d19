using BrassKey.Engine.Host;

namespace BrassKey.Engine.Tests.Host;

public sealed class PicturePaceTests
{
    /// <summary>Pictures in the first ten seconds, in ten more without a touch, and in ten after one.</summary>
    [Theory]
    [InlineData(true, 600, 600, 600)]
    [InlineData(false, 300, 150, 300)]
    public void Fewer_pictures_do_where_the_processor_draws_them(bool hasCard, int first, int resting, int awake)
    {
        var pace = new PicturePace();
        Assert.Equal(first, Shown());
        Assert.InRange(Shown(), resting - 1, resting + 1);
        pace.Wake();
        Assert.InRange(Shown(), awake - 1, awake + 1);

        int Shown() => Enumerable.Range(0, 600).Count(_ => pace.IsDue(1, hasCard));
    }
}

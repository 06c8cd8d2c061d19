using BrassKey.Engine.Host;

namespace BrassKey.Engine.Tests.Host;

public class FramePacerTests
{
    [Theory]
    [InlineData(true, 59.94, 6000, 6000)] // the display leads: no step is ever doubled or left out
    [InlineData(true, 144, 1440, 600)]
    [InlineData(true, 30, 300, 600)]
    [InlineData(false, 75, 750, 600)]
    [InlineData(false, 59, 590, 600)]
    [InlineData(false, 0.001, 10, 40)] // a machine that slept plays on, it doesn't catch up
    public void The_game_makes_sixty_steps_a_second_on_any_display(bool onDisplay, double rate, int pictures, int steps)
    {
        var pacer = new FramePacer(onDisplay);
        pacer.StepsDue(0);

        var made = Enumerable.Range(1, pictures).Sum(picture => pacer.StepsDue((long)(picture * 1e9 / rate)));

        Assert.InRange(made, steps - 1, steps + 1);
    }
}

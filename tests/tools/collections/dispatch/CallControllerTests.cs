/*
 * Checks in which pass added and removed listeners take effect, and in which order they are
 * called. Listeners append to the field called, and Called empties it and runs one pass, so its
 * result lists that pass's calls in order.
 */
using BrassKey.Tools.Collections.Dispatch;

namespace BrassKey.Tools.Tests.Collections.Dispatch;

public class CallControllerTests
{
    private readonly CallController<string> controller = new();
    private string called = "";

    [Fact]
    public void Changes_hold_from_the_next_pass_on()
    {
        // Changes the controller in the middle of a pass: A must not be called until the next one,
        // so the first pass gives "1" and not "1a".
        void Once(string text)
        {
            called += text;
            controller.RemoveListener(Once);
            controller.AddListener(A);
        }

        controller.AddListener(Once);
        // Adding a listener twice still calls it once per pass.
        controller.AddListener(Once);
        controller.AddListener(B);
        controller.RemoveListener(B);
        Assert.True(controller.ContainsListener(Once));
        Assert.False(controller.ContainsListener(B) || controller.ContainsListener(null));
        Assert.Equal("1", Called("1"));
        Assert.Equal("a", Called("2"));
        controller.RemoveListener(A);
        controller.AddListener(A);
        Assert.Equal("a", Called("3"));
        controller.RemoveListener(B);
        // Changes are waiting here, so Count isn't the number of listeners: it reads 0, yet A is
        // called in the next pass, and then it reads 1.
        Assert.Equal(0, controller.Count);
        Assert.Equal("a", Called("4"));
        Assert.Equal(1, controller.Count);
        Assert.Throws<ArgumentNullException>("listener", () => controller.AddListener(null!));
        controller.Clear();
        Assert.Equal("", Called("5"));
    }

    [Fact]
    public void The_last_listener_takes_the_place_of_a_removed_one()
    {
        Assert.Same(controller, controller + A + B + C);
        Assert.Equal("abc", Called(""));
        Assert.Same(controller, controller - A);
        // C moved into A's place, so after a removal the order of calls is no longer the order of
        // adding.
        Assert.Equal("cb", Called(""));
    }

    [Fact]
    public void A_failure_ends_the_pass()
    {
        var plain = new CallController();
        plain.AddListener(() => called += "a");
        plain.AddListener(() => throw new InvalidDataException());
        plain.AddListener(() => called += "c");
        // The listener's exception comes out of Invoke as it is, and the third listener isn't
        // reached.
        Assert.Throws<InvalidDataException>(plain.Invoke);
        Assert.Equal("a", called);
    }

    private void A(string text) => called += "a";

    private void B(string text) => called += "b";

    private void C(string text) => called += "c";

    private string Called(string text)
    {
        called = "";
        controller.Invoke(text);
        return called;
    }
}

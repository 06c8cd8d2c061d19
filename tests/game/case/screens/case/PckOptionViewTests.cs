using BrassKey.Game.Case.Screens.Case;

namespace BrassKey.Game.Tests.Case.Screens.Case;

public sealed class PckOptionViewTests : IDisposable
{
    private readonly CaseScreen game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0, 6, false)]
    [InlineData(6, 6, false)]
    [InlineData(7, 12, true)]
    public void Rows_are_always_whole_and_more_than_one_can_be_unfolded(int items, int places, bool unfolds)
    {
        Fill(items);
        Assert.Equal(places, game.Places.Split(' ').Length);
        var button = game.Bag.Find("sign/openBtn")!;
        Assert.Equal(unfolds, button.Active);
        if (!unfolds) return;

        var folded = game.Bag.Rect.Height;
        game.Host.Tap(button.Rect.WorldPosition);
        Assert.Equal(folded + 142, game.Bag.Rect.Height);
        // Any touch on the screen folds it again.
        game.Host.Tap(new(540, 1400));
        Assert.Equal(folded, game.Bag.Rect.Height);
    }

    [Fact]
    public void A_new_item_takes_the_place_that_became_free_last()
    {
        var places = new TagPlaces();
        foreach (var tag in new[] { "a", "b", "c", "d" }) places.Add(tag);
        places.Remove("b");
        places.Remove("c");
        Assert.Equal(["a", "d"], places.Tags);
        places.Add("e");
        places.Add("f");
        places.Add("g");
        Assert.Equal(["a", "f", "e", "d", "g"], places.Tags);
    }

    private void Fill(int items)
    {
        var tags = Enumerable.Range(0, items).Select(i => $"p_{i}");
        game.Panel.Invoke((int)DecodePanelMessage.RefreshPck, new PckItemCommand { initGrid = true, tagList = [.. tags] });
        game.Host.Step(3);
    }
}

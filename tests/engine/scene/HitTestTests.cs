/*
 * Checks that touching can follow the visible parts of an object's pictures instead of its
 * rectangle. The test hangs a partly transparent hat above a person, then tries points before and
 * after CatchesWhereSeen is set.
 */
using System.Numerics;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Templates;
using BrassKey.Engine.Widgets;

namespace BrassKey.Engine.Tests.Scene;

public sealed class HitTestTests
{
    [Fact]
    public void A_thing_is_touched_where_its_pictures_are_seen()
    {
        const string drawing = """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">
              <g id="hat"><rect width="100" height="100" fill="none"/><rect y="80" width="100" height="20"/><rect y="40" width="100" height="20" opacity="0.4"/></g>
            </svg>
            """;
        const string person = """{"name": "person", "rect": [0, 0, 100, 100], "image": null, "touch": true, "children": [{"image": "#hat", "rect": [0, 100]}]}""";
        using var game = new TestGame(null, ("person.svg", drawing), ("person", person));
        var item = AssetLibrary.Current.Load<Template>("person")!.Create(game.Root);
        // The hat's centre is 100 above the person's, so its picture spans 50 to 150 above the
        // middle. Its solid bottom strip lies at 50 to 70, its 40 percent opaque strip at 90 to
        // 110.
        var (middle, brim, shadow, air) = (item.Rect.WorldPosition, new Vector2(0, 60), new Vector2(0, 100), new Vector2(0, 140));

        bool Touches(Vector2 place) => item.Stage.HitAt<Image>(middle + place) is not null;
        Assert.True(Touches(default));
        // The brim is outside the person's own rectangle, which ends 50 above the middle.
        Assert.False(Touches(brim));
        item.Graphic!.CatchesWhereSeen = true;
        Assert.True(Touches(brim));
        Assert.False(Touches(shadow) || Touches(air));
    }
}

/*
 * Loads templates from JSON given in the test, creates them under the root of a TestGame and
 * checks the objects, component fields and positions that result. Broken templates must instead
 * fail at Load, with one logged error that says where the mistake is. The nested Card is the
 * component whose fields are filled in, either from values in the JSON or from objects whose names
 * match.
 */
using System.Numerics;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Logging;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Templates;
using BrassKey.Engine.Widgets;

namespace BrassKey.Engine.Tests.Templates;

public sealed class TemplateTests
{
    private const string Button = """
        {"name": "button", "rect": [0, 0, 300, 120], "fill": "#FF0000", "touch": true, "component": "Button",
         "children": [{"name": "label", "rect": [0, 10, 200, 50], "fill": "#00FF00"}]}
        """;

    [Fact]
    public void Components_find_their_objects_by_name_and_used_parts_keep_their_own_names()
    {
        // The component names neither yes nor rows: these fields are filled from the children
        // called "yes", "rows[0]" and "rows[1]". The keys it does give are plain values.
        const string panel = """
            {"name": "Panel", "component": {"type": "Card", "numbers": [1, 2], "place": [3, 4], "side": "LowerLeft"},
             "children": [
                {"name": "yes", "use": "kit/button", "rect": [10, 20, 300, 120], "with": {"label": {"color": "#0000FF"}}},
                {"name": "no", "use": "kit/button", "active": false},
                {"name": "rows[0]"}, {"name": "rows[1]"}]}
            """;
        using var game = new TestGame(null, ("kit/button", Button), ("Panel", panel));

        var made = AssetLibrary.Current.Load<Template>("Panel")!.Create(game.Root);
        var card = made.Need<Card>();

        Assert.Equal("yes", card.Yes.Object.Name);
        Assert.Equal(["rows[0]", "rows[1]"], card.Rows.Select(row => row.Name));
        Assert.Equal([1, 2], card.Numbers);
        Assert.Equal((new Vector2(3, 4), Anchor.LowerLeft), (card.Place, card.Side));
        // No object is called extra, which a nullable field allows. The same lack is an error for
        // Yes.
        Assert.Null(card.Extra);
        // The "with" entry recolours the label of this one use only; the other keeps the green of
        // the shared button.
        Assert.Equal(new Rgba(0, 0, 1), card.Yes.Object.Find("label")!.Graphic!.Color);
        Assert.Equal(new Rgba(0, 1, 0), made.Find("no/label")!.Graphic!.Color);
        // The rect's first two numbers shift the button from (540, 960) by 10 and 20.
        Assert.Equal(new Vector2(550, 980), card.Yes.Rect.WorldPosition);
        // Without a rect of its own, the panel fills the stage.
        Assert.Equal(made.Rect.Size, new Vector2(Stage.Width, Stage.Height));
    }

    [Fact]
    public void A_picture_that_was_at_hand_before_still_stands_where_the_drawing_has_it()
    {
        const string drawing = """<svg viewBox="0 0 400 200"><g id="jar"><rect x="300" y="20" width="40" height="60"/></g></svg>""";
        using var game = new TestGame(null, ("shelf.svg", drawing), ("shelf", """{"name": "shelf", "children": [{"name": "jar", "image": "shelf#jar"}]}"""));
        // Loading the sprite ahead of the template means the template finds it already there
        // instead of reading the drawing for it.
        var jar = AssetLibrary.Current.Load<Sprite>("shelf#jar");
        GC.Collect();

        var made = AssetLibrary.Current.Load<Template>("shelf")!.Create(game.Root);

        // The rectangle's middle is at (320, 50) in a drawing whose middle is (200, 100). That is
        // 120 to the right and 50 up, and up is positive here.
        Assert.Equal(new Vector2(120, 50), made.Find("jar")!.Rect.LocalPosition);
        // Without this the runtime may treat jar as dead after its last use, and the collection
        // could take the sprite before the template needs it.
        GC.KeepAlive(jar);
    }

    /// <summary>
    /// The complaint begins with the path of the object, such as a/b, or with component and field,
    /// such as Card.Yes. 1e99 is a valid JSON number but too large for a float.
    /// </summary>
    [Theory]
    [InlineData("""{"name": "a", "rect": [1, 2, 3]}""", "a: rect takes")]
    [InlineData("""{"name": "a", "colour": "#FFF"}""", "a: there is no key \"colour\"")]
    [InlineData("""{"name": "a", "children": [{"name": "b", "alpha": "half"}]}""", "a/b: alpha takes")]
    [InlineData("""{"name": "a", "children": [{"name": "b", "rect": [0, 0, 1e99, 5]}]}""", "a/b: rect takes")]
    [InlineData("""{"name": "a", "component": {"type": "Card"}}""", "Card.Yes finds no object of that name")]
    [InlineData("""{"name": "a", "component": {"type": "Card", "yes": "a"}}""", "Card.Yes wants a Button")]
    [InlineData("""{"name": "a", "image": "kit#nothing"}""", "Image.Sprite names the Sprite \"kit#nothing\", which isn't there")]
    [InlineData("""{"name": "a", "use": "Bad"}""", "uses itself")]
    [InlineData("""{"name": "a" """, "Bad: ")]
    public void Mistakes_are_refused_with_file_object_and_field(string json, string complaint)
    {
        using var game = new TestGame(null, ("Bad", json));

        // Create is never called, so mistakes in component fields must come to light during
        // loading too.
        Assert.Null(AssetLibrary.Current.Load<Template>("Bad"));

        // One mistake must give exactly one error, not a trail of errors that follow from it.
        var entry = Assert.Single(game.Log, entry => entry.Kind == LogKind.Error);
        Assert.Contains("\"Bad\"", entry.Text, StringComparison.Ordinal);
        Assert.True(entry.Text.Contains(complaint, StringComparison.Ordinal), entry.Text);
    }

    private sealed class Card : Component
    {
        [Authored] public Button Yes { get; set; } = null!;
        [Authored] public SceneObject[] Rows { get; set; } = [];
        [Authored] public SceneObject? Extra { get; set; }
        [Authored] public List<int> Numbers { get; set; } = [];
        [Authored] public Vector2 Place { get; set; }
        [Authored] public Anchor Side { get; set; }
    }
}

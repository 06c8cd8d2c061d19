using System.Numerics;
using BrassKey.Engine;
using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Motion;
using BrassKey.Engine.Puppets;
using BrassKey.Engine.Scene;
using BrassKey.Engine.Widgets;

namespace BrassKey.Workbench.Bench;

/// <summary>The hotel at its fullest: 22 furnished floors in a list between street and roof, 60 people and 40 coin bubbles.</summary>
public sealed class HotelHouse
{
    private const int People = 60;
    private const int Bubbles = 40;

    private static readonly string[] Floors =
    [
        "room_101", "room_102", "spa_1", "room_103", "room_104", "suite_105", "room_107", "gym_1", "room_108", "suite_201", "room_203",
        "room_204", "suite_205", "spa_2", "room_207", "suite_208", "room_302", "gym_2", "room_303", "suite_304", "room_306", "suite_307",
    ];

    private static readonly string[] Sets = ["fg", "xy", "bj", "aj", "xk", "lg"];

    private static readonly string[] Figures =
    [
        "nilo", "pim", "ambo", "ilse", "ruvo", "perla", "hubo", "pico", "kolb", "silvano", "odile", "aurelia", "dunya", "bo", "ovando",
        "tam", "lumo", "lamb", "mayor", "flora", "molina", "rusti", "sila", "king", "tock", "admiral", "nell", "lady",
    ];

    private static readonly string[] Motions = ["zoulu", "zuozhe", "chifan", "heshui", "zoulu", "kanshu", "tiaowu", "shuijiao", "sikao", "zoulu"];

    private static readonly string[] Machines = ["steam", "sauna_fire", "massage_hands", "bath_foam", "bike_moving", "gym_treadmill", "wheel_fast"];

    private readonly Dictionary<string, Sprite?> pictures = [];
    private readonly Dictionary<string, PuppetData?> puppets = [];

    private HotelHouse()
    {
        var assets = AssetLibrary.Current;
        string[] names =
        [
            "lobby#hotel_hall", "lobby#lobby", "lobby#street", "lobby#roof", "lobby#desk_back", "lobby#desk_front", "lobby#till", "cashier#cashier_coat",
            "hotel_widgets#bubble", "hotel_widgets#bubble_coin", "hotel_widgets#demand_big", "hotel_widgets#want_bed", "hotel_widgets#price_tag",
            .. Floors.Select(floor => $"rooms#{floor}"),
            .. Sets.SelectMany(set => new[] { "shafa", "deng", "chuang", "zhuoyi", "shuichi", "matong", "hua", "lianzi" }.Select(item => $"furniture_{set}#ft_{set}_{item}")),
            .. new[] { "function_spa", "function_sauna", "function_bathe", "gym_bike", "gym_hotWheels", "gym_yoga", "gym_treadmill", "gym_dumbbell" }.Select(item => $"equipment#{item}"),
        ];
        // As a template reads them: all drawings side by side.
        var drawings = names.Select(name => name.Split('#')[0]).Append("guests_a").Append("guests_b").Distinct().AsParallel()
            .Select(drawing => assets.Load<Drawing>(drawing)).ToArray();
        foreach (var name in names) pictures[name] = assets.Load<Sprite>(name);
        foreach (var name in Figures.Select(figure => $"hotel_{figure}").Concat(Machines).Append("waiter")) puppets[name] = assets.Load<PuppetData>(name);
        GC.KeepAlive(drawings);
    }

    /// <summary>Whether the hotel's drawings are part of the content.</summary>
    public static bool IsDrawn => AssetLibrary.Current.Content.Matching("hotel_nilo").Count > 0;

    public ScrollView List { get; private set; } = null!;

    /// <summary>Reads and draws ahead, on any thread.</summary>
    public static HotelHouse Load(SpriteSheets sheets)
    {
        var house = new HotelHouse();
        sheets.Prepare(house.pictures.Values.OfType<Sprite>());
        Parallel.ForEach(house.puppets.Values.OfType<PuppetData>(), puppet => puppet.DrawAhead(sheets.Scale));
        return house;
    }

    public void Build()
    {
        var screen = new SceneObject("hotel", Stage.Current.Root);
        screen.Rect.Stretch();
        screen.Add<RectMask>();
        var content = new SceneObject("content", screen);
        content.Rect.AnchorMin = content.Rect.AnchorMax = content.Rect.Pivot = new Vector2(0.5f, 0);
        content.Rect.Width = Stage.Width;
        List = screen.Add<ScrollView>();
        List.Content = content.Rect;

        var roof = Row("roof", content, 580);
        Put("roof", roof, Vector2.Zero, Picture("lobby#roof"));
        var floors = new List<SceneObject>();
        for (var i = Floors.Length - 1; i >= 0; i--) floors.Add(Floor(i, content));
        var lobby = Lobby(content);
        for (var i = 0; i < People; i++)
        {
            // Some cross the lobby, the others live all over the house.
            var home = i % 5 == 4 ? lobby : floors[i % floors.Count];
            Person(i, home);
        }

        for (var i = 0; i < Bubbles; i++) Bubble(i, floors[i % floors.Count]);
        var column = content.Add<LayoutGroup>();
        (column.Kind, column.FitHeight) = (LayoutKind.Vertical, true);
        List.VerticalPosition = 0;
    }

    private static SceneObject Row(string name, SceneObject content, float height)
    {
        var row = new SceneObject(name, content);
        row.Rect.Size = new Vector2(Stage.Width, height);
        return row;
    }

    /// <summary>Puts a picture with the middle of its lower edge where the drawing's own numbers say, y down.</summary>
    private static SceneObject Put(string name, SceneObject row, Vector2 place, Sprite? sprite)
    {
        var item = new SceneObject(name, row);
        if (place == Vector2.Zero)
        {
            item.Rect.Stretch();
        }
        else
        {
            item.Rect.Pivot = new Vector2(0.5f, 0);
            item.Rect.Size = sprite?.Size ?? new Vector2(100);
            item.Rect.LocalPosition = new Vector2(place.X - (Stage.Width / 2), (row.Rect.Height / 2) - place.Y);
        }

        if (sprite is not null) item.Add<Image>().Sprite = sprite;
        return item;
    }

    private static void Write(SceneObject parent, string text, float size)
    {
        var label = new SceneObject("text", parent).Add<Label>();
        label.Rect.Size = new Vector2(200, 50);
        (label.Text, label.Size, label.Color, label.Align) = (text, size, Rgba.White, Anchor.MiddleCenter);
    }

    private Sprite? Picture(string name) => pictures[name];

    private SceneObject Lobby(SceneObject content)
    {
        var lobby = Row("lobby", content, 690);
        foreach (var part in new[] { "hotel_hall", "lobby", "desk_back", "desk_front", "till", "street" })
        {
            var sprite = Picture($"lobby#{part}");
            if (sprite is null) continue;
            Put(part, lobby, new Vector2(sprite.Place.MidX, sprite.Place.Bottom - 580), sprite);
        }

        return lobby;
    }

    private SceneObject Floor(int index, SceneObject content)
    {
        var name = Floors[index];
        var isTall = name.StartsWith("suite", StringComparison.Ordinal) || name.StartsWith("gym", StringComparison.Ordinal);
        var floor = Row(name, content, isTall ? 700 : 430);
        Put("wall", floor, Vector2.Zero, Picture($"rooms#{name}"));
        var ground = isTall ? 640 : 370;
        switch (name[..3])
        {
            case "spa":
                Furnish(floor, "equipment#function_", ("spa", 330, ground), ("sauna", 610, ground), ("bathe", 890, ground));
                for (var i = 0; i < 4; i++) Machine(floor, Machines[i], 330 + (i * 180), ground);
                break;
            case "gym":
                Furnish(floor, "equipment#gym_", ("bike", 200, 286), ("hotWheels", 520, 286), ("yoga", 290, ground), ("treadmill", 510, ground), ("dumbbell", 730, ground));
                for (var i = 4; i < 7; i++) Machine(floor, Machines[i], 200 + ((i - 4) * 200), ground);
                break;
            default:
                var set = Sets[index * Sets.Length / Floors.Length];
                var upper = isTall ? 286 : 370;
                Furnish(
                    floor, $"furniture_{set}#ft_{set}_", ("hua", 284, upper - 150), ("chuang", 558, upper), ("shafa", 282, ground), ("deng", 398, upper),
                    ("zhuoyi", 758, ground), ("shuichi", 880, ground), ("matong", 960, ground), ("lianzi", 936, ground));
                break;
        }

        Write(Put("sign", floor, new Vector2(110, 110), Picture("hotel_widgets#price_tag")), $"Room {index + 101}", 28);
        return floor;
    }

    private void Furnish(SceneObject floor, string prefix, params ReadOnlySpan<(string Name, float X, float Y)> things)
    {
        foreach (var (name, x, y) in things) Put(name, floor, new Vector2(x, y), Picture(prefix + name));
    }

    private void Machine(SceneObject floor, string name, float x, float y) => Play(Put(name, floor, new Vector2(x, y), null), name, null, 0);

    private Skeleton Play(SceneObject item, string name, string? motion, float from)
    {
        var figure = item.Add<Skeleton>();
        figure.Data = puppets[name];
        if ((motion ?? figure.Data?.Motions[0].Name) is { } first) figure.Puppet.Play(first, loop: true, from);
        return figure;
    }

    private void Person(int index, SceneObject home)
    {
        var isStaff = index % 10 == 9;
        var motion = isStaff || home.Name == "lobby" ? "zoulu" : Motions[index % Motions.Length];
        var ground = home.Rect.Height > 430 ? 640 : 370;
        var person = Put($"person {index}", home, new Vector2(250 + (index * 97 % 500), ground), null);
        Play(person, isStaff ? "waiter" : $"hotel_{Figures[index % Figures.Length]}", motion, index * 0.13f);
        if (motion == "zoulu") person.Rect.TweenX(person.Rect.AnchoredPosition.X + 150, 2).SetLoops(-1, LoopType.Yoyo);
        if (isStaff || index % 3 != 0) return;
        var wish = Put("wish", person, new Vector2(Stage.Width / 2, -190), Picture("hotel_widgets#demand_big"));
        wish.Rect.LocalPosition = new Vector2(60, 190);
        Put("wanted", wish, Vector2.Zero, Picture("hotel_widgets#want_bed"));
    }

    private void Bubble(int index, SceneObject floor)
    {
        var bubble = Put($"bubble {index}", floor, new Vector2(200 + (index * 131 % 700), 240), Picture("hotel_widgets#bubble"));
        Put("coin", bubble, Vector2.Zero, Picture("hotel_widgets#bubble_coin"));
        Write(bubble, $"{index + 12}K", 34);
        bubble.Rect.TweenY(bubble.Rect.AnchoredPosition.Y + 20, 1.5f).SetLoops(-1, LoopType.Yoyo);
    }
}

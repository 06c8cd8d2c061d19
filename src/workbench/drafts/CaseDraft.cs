/*
 * Turns a case's drawing and notes into a draft of its scene, texts, hints and test walk. The
 * constructor reads the files and calls Write, which fills the scene and, on the way, the lists of
 * texts, opened close-ups and touched things; the properties then only format what is there. Rooms
 * are written before close-ups, because things in rooms decide which close-ups are opened.
 * Whatever is left over at the end, items or close-ups, is named in comments at the top of the
 * scene. Drawing coordinates count down from the upper left corner, while the scene counts up from
 * the middle, which Numbers, Rect and Way's callers rely on.
 */
using System.Globalization;
using System.Text;
using SkiaSharp;

namespace BrassKey.Workbench.Drafts;

/// <summary>
/// The first version of a case, made out of its drawing: it opens, everything stands in its place, places that are marked in
/// the drawing are used, and what the notes know of is there.
/// </summary>
public sealed class CaseDraft
{
    /// <summary>
    /// Subtracted from a drawn x, so that the scene counts sideways from the middle.
    /// </summary>
    private const int Middle = 491;
    /// <summary>
    /// A drawn y is taken from this, which also turns the axis round: y 463 becomes 0, and y 892
    /// becomes -429.
    /// </summary>
    private const int RoomMiddle = 463;
    private const int ViewMiddle = 296;

    /// <summary>How far beside a thing she stops.</summary>
    private const int Beside = 60;

    /// <summary>Nobody stands lower in a room.</summary>
    private const int Lowest = 880;

    private readonly string key;
    private readonly CaseNotes notes;
    private readonly IReadOnlyList<DrawnPart> parts;
    private readonly IReadOnlyList<DrawnPart> views;
    private readonly HashSet<string> items;
    /// <summary>
    /// Asked for "_motion" to tell people from mere marks, and for "_heads" to tell who can hold a
    /// conversation.
    /// </summary>
    private readonly Func<string, bool> isThere;
    private readonly StringBuilder scene = new();
    private readonly SortedDictionary<string, string> texts = new(StringComparer.Ordinal);
    /// <summary>
    /// Grows while rooms are written and is complete before the first close-up; ViewOf reads it so
    /// that a close-up gets one opener.
    /// </summary>
    private readonly List<(string View, string Thing)> opened = [];
    /// <summary>
    /// Names of what answers in the first room, in the order of writing; Walk taps them, and the
    /// ending may wait for the first.
    /// </summary>
    private readonly List<string> touched = [];
    private readonly List<string> unopened = [];

    /// <summary>The floor of the room at hand that things take up, with some space around it.</summary>
    private List<SKRect> blocked = [];
    /// <summary>
    /// Set by the first WriteRoom. It alone gets the ending and fills the list for the walk.
    /// </summary>
    private DrawnPart? firstRoom;

    /// <param name="key">The case's name.</param>
    /// <param name="folder">Where its drawing lies.</param>
    /// <param name="isThere">Whether the game has something with that key.</param>
    public CaseDraft(string key, string folder, Func<string, bool> isThere)
    {
        this.key = key;
        this.isThere = isThere;
        notes = new CaseNotes(Path.Combine(folder, "notes.md"));
        parts = DrawnPart.Read(Path.Combine(folder, "CtrlPanel.svg"));
        views = [.. parts.Where(part => part.IsView)];
        var drawnItems = Path.Combine(folder, $"{key}_items.svg");
        // An item's id has one letter before an underscore, like "c_button"; other groups in that
        // drawing are passed over. Without the file there are no items.
        items = File.Exists(drawnItems) ? [.. DrawnPart.Read(drawnItems).Select(part => part.Id).Where(id => id[1..].StartsWith('_'))] : [];
        Write();
    }

    public string Scene => scene.ToString();

    /// <summary>
    /// Sorted by key in ordinal order, so the same drawing and notes give the same file.
    /// </summary>
    public string Texts => string.Join('\n',
    [
        $"Level_title = {notes.Title}", "Level_detail = What is to be found out.", "List_detail = One line for the list.", string.Empty,
        .. texts.Select(text => $"{text.Key} = {text.Value}"), string.Empty,
    ]);

    /// <summary>One hint for each close-up, in the order in which they are drawn.</summary>
    public string Hints
    {
        get
        {
            // The text key must be the one under which WriteAnswer stores the hint's words.
            var hints = opened.Select(way => $$"""
                      {"id": "{{key}}_{{way.View}}", "closeMark": "{{way.View}}", "focusKey": "{{way.View}}", "tipStep": 1,
                        "tipInfos": [{"tipType": "seat", "tipKey": "{{way.View}}"}, {"tipType": "text", "textKey": "{{key}}_hint_{{way.View}}"}]}
                """);
            return $$"""
                {
                  "name": "TipAsset",
                  "component": {
                    "type": "TipAsset",
                    "Tips": [
                {{string.Join(",\n", hints)}}
                    ]
                  }
                }

                """;
        }
    }

    /// <summary>Touches everything once, with a picture of each answer.</summary>
    public string Walk
    {
        get
        {
            // Counts from 01, because 00 is the picture taken on entering.
            var steps = touched.Select((thing, i) => $$"""  {"tap": "{{thing}}"}, {"wait": 4}, {"shot": "{{key}}_{{i + 1:00}}"}""");
            return $$"""
                [
                  {"enter": "{{key}}"}, {"shot": "{{key}}_00"},
                {{string.Join(",\n", steps)}}
                ]

                """;
        }
    }

    /// <summary>
    /// Whole numbers in the invariant culture, so that no decimal comma can get between the commas
    /// of the list.
    /// </summary>
    private static string Numbers(params float[] numbers) => string.Join(", ", numbers.Select(number => MathF.Round(number).ToString(CultureInfo.InvariantCulture)));

    private void Write()
    {
        scene.Append($$"""
            // {{notes.Title}}
            {
              "name": "CtrlPanel",
              "rooms": [
            """).Append('\n');
        var rooms = parts.Where(part => part.IsRoom).ToList();
        // A drawing without a group for its room counts as one room, made of all top-level parts
        // that aren't close-ups.
        if (rooms.Count == 0) rooms.Add(new DrawnPart("room", default, false, [.. parts.Where(part => !part.IsView)]));
        WriteAll(rooms, "    ", WriteRoom);
        scene.Append("  ],\n  \"views\": [\n");
        WriteAll(views, "    ", WriteView);
        scene.Append("  ]\n}\n");
        // Only now is it known what no close-up took and what no thing opened. Both lines go in at
        // the very start, so the second stands above the first.
        if (items.Count > 0) scene.Insert(0, $"// Drawn for the bag, and to be found nowhere yet: {string.Join(", ", items)}.\n");
        if (unopened.Count > 0) scene.Insert(0, $"// Close-ups that nothing opens yet: {string.Join(", ", unopened)}.\n");
    }

    /// <summary>
    /// Puts commas between entries but none after the last. The writer callback must leave its
    /// entry without comma or line break.
    /// </summary>
    private void WriteAll<T>(IReadOnlyList<T> list, string indent, Action<T> write)
    {
        for (var i = 0; i < list.Count; i++)
        {
            scene.Append(indent);
            write(list[i]);
            scene.Append(i < list.Count - 1 ? ",\n" : "\n");
        }
    }

    private void WriteRoom(DrawnPart room)
    {
        var pictures = room.Inside.Where(part => !part.IsPlace).ToList();
        // Only the wide pictures at the beginning count; the first narrower one ends the
        // background, and a wide one drawn after it is treated as a thing.
        var back = pictures.TakeWhile(part => part.IsWide).ToList();
        var floor = Floor(back);
        // Without a mark she enters at x 305 with her feet at 892. If the floor begins no lower
        // than 852, this is written as -186, -429 and "Right", since 305 lies left of the middle.
        var way = Place(room, "place_in") ?? SKRect.Create(230, 582, 150, 310);
        var talk = Place(room, "place_talk") ?? SKRect.Create(270, 740, 440, 180);
        // She comes in where the drawing wants her, but never inside the wall.
        var feet = Math.Max(way.Bottom, floor + 40);
        firstRoom ??= room;
        scene.Append($"{{\"name\": \"{room.Id}\", \"room\": {{\"floor\": {floor}, \"in\": [{Numbers(way.MidX - Middle, RoomMiddle - feet)}, \"{(way.MidX < Middle ? "Right" : "Left")}\"], ")
            .Append($"\"talk\": [{Numbers(talk.MidX - Middle, RoomMiddle - talk.MidY, talk.Width, talk.Height)}]}},\n")
            .Append("      \"back\": [").AppendJoin(", ", back.Select(part => $"\"#{part.Id}\"")).Append("],\n");
        // True holds what stands on the floor. With the floor at 650, a thing that ends at 671
        // stands there, and one that ends at 670 hangs on the wall. Marks that are no person drop
        // out here.
        var things = room.Inside.Where(part => !back.Contains(part) && (!part.IsPlace || IsPerson(part))).ToLookup(part => part.Area.Bottom > floor + 20 && !part.IsFlat);
        var stands = Stands(things[true]);
        var wall = new List<DrawnPart>();
        foreach (var part in things[false])
        {
            // What lies high on a piece of furniture belongs to it, not to the wall behind.
            var owner = part.IsFlat ? null : stands.Find(stand => !stand[0].IsPlace && part.LiesOn(stand[0]));
            (owner ?? wall).Add(part);
        }

        // This must be set before anything is written, since Way looks here for free places. It is
        // the strip that Blocks gives the main picture, from 5 to 35 above its bottom, grown by 30
        // on every side: hence 65 above and 25 below.
        blocked = [.. stands.Select(stand => stand[0].Area).Select(area => new SKRect(area.Left - 30, area.Bottom - 65, area.Right + 30, area.Bottom + 25))];
        scene.Append("      \"wall\": [\n");
        // The wall comes before the floor, so its things are first to claim a close-up and first
        // in the walk.
        WriteAll(wall, "        ", part => WriteThing(room, part, floor, stand: null));
        scene.Append("      ],\n      \"children\": [\n");
        WriteAll(stands, "        ", stand => WriteStand(room, stand, floor));
        if (room == firstRoom) WriteEnding(stands.Select(stand => stand[0]).FirstOrDefault(part => part.IsPlace && isThere($"{Person(part)}_heads")));
        scene.Append("      ]}");
    }

    /// <summary>Every case ends with a few words and the applause.</summary>
    private void WriteEnding(DrawnPart? speaker)
    {
        var person = speaker is null ? null : Person(speaker);
        // Waits for the speaker, or else for the first thing touched; with neither, the word is
        // left out.
        var waits = (person ?? touched.FirstOrDefault()) is { } name ? $" \"waits\": \"{name}\"," : string.Empty;
        // WriteAll ended with a line break. It is cut off so that the comma below follows the last
        // child directly.
        scene.Length--;
        scene.Append($$$$"""
            ,

                    // "show": "reading" once all is solved.
                    {"name": "reading", "active": false, "on": {
                      "when 2": {"talk": "ending",{{{{waits}}}} "lines": [{"{{{{person ?? "zita"}}}}": "{{{{Text("end_1", "What was found.")}}}}"}, {"zita": "{{{{Text("end_2", "What remains odd.")}}}}"}]},
                      "said ending": {"show": "ending"}}},
                    {"name": "ending", "active": false, "once": {"wait 1.6": {"win": true}}}

            """);
    }

    private static int Floor(List<DrawnPart> back)
    {
        // A floor may reach below the wall, which says where it ends.
        var wall = back.Find(part => part.Id.Contains("wall", StringComparison.Ordinal))?.Area.Bottom ?? 0;
        // A wall's lower edge counts between 400 and 850, and then the lower of wall and floor
        // wins: a wall to 640 and a floor from 600 give 640. A wall down to 900 is passed over and
        // the floor's 600 is taken. With neither usable it is 650.
        var floor = back.Find(part => part.Id.Contains("floor", StringComparison.Ordinal))?.Area.Top ?? 0;
        return (int)(wall is > 400 and < 850 ? Math.Max(wall, floor) : floor > 400 ? floor : 650);
    }

    /// <summary>What stands on the floor, each with its other states and all that lies on it.</summary>
    private static List<List<DrawnPart>> Stands(IEnumerable<DrawnPart> parts)
    {
        var stands = new List<List<DrawnPart>>();
        foreach (var part in parts)
        {
            // The stand begun last wins, as it is drawn in front. Parts are compared with a
            // stand's first picture, not with what was added to it, and a person never carries
            // anything.
            var below = stands.FindLast(stand => !stand[0].IsPlace && (part.IsStateOf(stand[0]) || part.LiesOn(stand[0])));
            if (below is null) stands.Add([part]);
            else below.Add(part);
        }

        return stands;
    }

    private void WriteStand(DrawnPart room, List<DrawnPart> stand, int floor)
    {
        // The first one is the piece itself, by which Stands and WriteRoom gathered the rest.
        var main = stand[0];
        if (stand.Count == 1)
        {
            WriteThing(room, main, floor, main);
            return;
        }

        // It answers for its other states, and for what lies on it and has nothing to say.
        var area = Answers(main) ? stand.Where(part => part == main || !Answers(part)).Select(part => part.Area).Aggregate(SKRect.Union) : main.Area;
        // The wrapper gets a name of its own, so that "desk" and "deskPlace" are told apart. Parts
        // with their own answer are left out of the touched area, unless they lie within it
        // anyway, and are written with that answer below.
        var place = main with { Id = $"{main.Id}Place", Area = area };
        scene.Append($"{{\"name\": \"{place.Id}\", \"rect\": [{Rect(area, RoomMiddle)}]");
        // This comes before the children, so the piece itself has the first claim on a close-up
        // that several names would fit.
        if (Answers(main)) WriteAnswer(room, main, place, place, floor);
        scene.Append($", {Blocks(area)}, \"children\": [\n");
        // Back into drawing order, because small things high on the furniture were added after the
        // rest and would otherwise cover what is drawn before them.
        WriteAll([.. stand.OrderBy(part => room.Inside.TakeWhile(other => other != part).Count())], "          ", part =>
        {
            // Its answer already belongs to the wrapper, so here it is a bare picture; the others
            // take no floor of their own, as the wrapper blocks it for all.
            if (part == main) WritePicture(part, isHidden: false);
            else WriteThing(room, part, floor, main, isAlone: false);
        });
        scene.Append("        ]}");
    }

    /// <summary>
    /// The beginning of a name is enough and the first drawn wins, so "place_in" also finds
    /// "place_in_left". Null means that the drawing has no such mark.
    /// </summary>
    private static SKRect? Place(DrawnPart room, string name) => room.Inside.FirstOrDefault(part => part.IsPlace && part.Id.StartsWith(name, StringComparison.Ordinal))?.Area;

    private bool IsPerson(DrawnPart part) => part.Id.StartsWith("place_", StringComparison.Ordinal) && isThere($"{Person(part)}_motion");

    /// <summary>Who stands there; "place_nilo_l" has him look to the left.</summary>
    private static string Person(DrawnPart part)
    {
        // Needs an id that starts with "place_": "place_nilo_l" gives "nilo".
        var name = part.Id["place_".Length..];
        return LooksLeft(part) ? name[..^2] : name;
    }

    private static bool LooksLeft(DrawnPart part) => part.Id.EndsWith("_l", StringComparison.Ordinal);

    /// <summary>
    /// The first close-up in drawing order that this part opens and that is still unclaimed. The
    /// result changes once WriteAnswer has entered it in the list, so a part must be asked before
    /// that.
    /// </summary>
    private DrawnPart? ViewOf(DrawnPart part) => views.FirstOrDefault(view => !opened.Exists(way => way.View == view.View) && IsOpenedBy(view.View, part.Id));

    /// <summary>
    /// Depends on ViewOf, so a part that fits by its close-up alone no longer answers after that is
    /// claimed.
    /// </summary>
    private bool Answers(DrawnPart part) => part.IsPlace || ViewOf(part) is not null || notes.Answers.ContainsKey(part.Id);

    private void WriteThing(DrawnPart room, DrawnPart part, int floor, DrawnPart? stand, bool isAlone = true)
    {
        // A thing on the wall has no stand, and one within a group leaves the floor to the
        // wrapper.
        var blocks = stand is not null && isAlone;
        var isState = IsState(room, part);
        // Another state stays without an answer even if the notes have one for it, because the
        // thing it belongs to speaks for both.
        if (!part.IsPlace && (isState || !Answers(part)))
        {
            if (blocks) scene.Append($"{{\"image\": \"#{part.Id}\", {Blocks(part.Area)}}}");
            else WritePicture(part, isState);
            return;
        }

        var name = part.IsPlace ? Person(part) : part.Id;
        scene.Append(part.IsPlace ? $"{{\"name\": \"{name}\", \"rect\": [{Rect(part.Area, RoomMiddle)}]" : $"{{\"image\": \"#{name}\"");
        // Marks and notes are looked up by the drawn id, while the scene and the walk use the
        // name.
        WriteAnswer(room, part, part with { Id = name }, stand, floor);
        if (blocks) scene.Append(", ").Append(Blocks(part.Area));
        if (part.IsPlace) WritePerson(room, part, name);
        scene.Append('}');
    }

    /// <param name="room">Where it is.</param>
    /// <param name="part">What has something to say or to show.</param>
    /// <param name="place">What is touched for it, by its name.</param>
    /// <param name="stand">What it stands on, with the floor that this takes up.</param>
    /// <param name="floor">Where the floor begins.</param>
    private void WriteAnswer(DrawnPart room, DrawnPart part, DrawnPart place, DrawnPart? stand, int floor)
    {
        scene.Append(", ").Append(Way(place, stand, floor, Place(room, $"place_at_{part.Id}")));
        // The first walk stays in the first room.
        if (room == firstRoom) touched.Add(place.Id);
        if (ViewOf(part) is { } view)
        {
            // Entered only after the lookup above; from here on no other thing can open this
            // close-up. The hint then points to the middle of the upper edge, half the height
            // above the centre.
            opened.Add((view.View, place.Id));
            texts[$"{key}_hint_{view.View}"] = "What one may notice here.";
            scene.Append($", \"opens\": \"{view.View}View\", \"hint\": [\"{view.View}\", {Numbers(0, place.Area.Height / 2)}]");
        }

        // People get their words in WritePerson instead.
        if (!part.IsPlace && notes.Answers.TryGetValue(part.Id, out var joke)) scene.Append($", \"remark\": \"{Text(part.Id, joke)}\"");
    }

    /// <summary>
    /// Positions inside a person count from the centre of the marked rectangle, so the figure is
    /// put half a height down, at its feet. Whoever has heads talks on arrival, others only get a
    /// remark, and both use the text under the person's name. The figure is flipped by the mark's
    /// "_l" or by the notes.
    /// </summary>
    private void WritePerson(DrawnPart room, DrawnPart part, string name)
    {
        if (Place(room, $"mark_{name}") is { } mark)
            scene.Append($", \"mark\": [{Numbers(mark.MidX - 12 - part.Area.MidX, part.Area.MidY - mark.MidY - 79)}]");
        // Animals have no head for conversations.
        scene.Append(isThere($"{name}_heads")
                ? $", \"on\": {{\"arrive\": {{\"talk\": \"{name}\", \"lines\": [{{\"{name}\": \"{Text(name, "Good evening.")}\"}}]}}}},\n"
                : $", \"remark\": \"{Text(name, "It looks back.")}\",\n")
            .Append($"          \"children\": [{{\"name\": \"{name}Figure\", \"rect\": [{Numbers(0, -part.Area.Height / 2, 10, 10)}], \"skeleton\": {{\"Data\": \"{name}\", \"Animation\": \"idle\"")
            .Append(notes.Skins.TryGetValue(name, out var skin) ? $", \"Skin\": \"{skin}\"" : string.Empty)
            .Append(LooksLeft(part) || notes.Mirrored.Contains(name) ? ", \"Flip\": true}}]" : "}}]");
    }

    private void WriteView(DrawnPart view)
    {
        // The first picture becomes the close-up's own image and is left out of the children.
        var back = view.Inside.FirstOrDefault(part => !part.IsPlace);
        scene.Append($"{{\"name\": \"{view.View}View\", ").Append(back is null ? string.Empty : $"\"image\": \"#{back.Id}\", ").Append($"\"view\": \"{view.View}\", ");
        // Until there is a riddle, a hint has done its part with the first look.
        if (opened.Exists(way => way.View == view.View)) scene.Append($"\"on\": {{\"opened\": {{\"solved\": \"{view.View}\"}}}}, ");
        scene.Append("\"children\": [\n");
        // The order of the cases matters: a later state is hidden even if it is named like an
        // item, and an item is taken even if the notes have an answer for it.
        WriteAll(view.Inside.Where(part => part != back && (!part.IsPlace || part.Id.StartsWith("text_", StringComparison.Ordinal))).ToList(), "      ", part =>
        {
            if (part.IsPlace) WriteWords(part);
            else if (IsState(view, part)) WritePicture(part, isHidden: true);
            else if (items.FirstOrDefault(item => IsNamedLike(part.Id, item[2..])) is { } item)
            {
                // Once placed, an item can't be found a second time, and it doesn't appear among
                // the leftovers in the scene's first lines.
                items.Remove(item);
                scene.Append($"{{\"image\": \"#{part.Id}\", \"take\": \"{item}\"}}");
                // For "c_button" the name's text is "button". These keys lack the case's name,
                // unlike those made by Text.
                if (item.StartsWith('c')) (texts[$"Clue_name_{item}"], texts[$"Clue_detail_{item}"]) = (item[2..], "What is odd about it.");
            }
            else if (notes.Answers.GetValueOrDefault(part.Id) is { } joke) scene.Append($"{{\"image\": \"#{part.Id}\", \"remark\": \"{Text(part.Id, joke)}\"}}");
            else WritePicture(part, isHidden: false);
        });
        scene.Append("    ]}");
        if (!opened.Exists(way => way.View == view.View)) unopened.Add(view.View);
    }

    /// <summary>Words on a card or a sign.</summary>
    private void WriteWords(DrawnPart part) => scene
        .Append($"{{\"name\": \"{part.Id}\", \"rect\": [{Rect(part.Area, ViewMiddle)}], \"label\": {{\"FontSize\": 34, \"Bold\": false, \"BestFit\": true, \"MinSize\": 24}}, \"color\": \"#2b1d26\",\n")
        .Append($"        \"words\": \"{Text(part.Id["text_".Length..], notes.Answers.GetValueOrDefault(part.Id) ?? "Words")}\"}}");

    private void WritePicture(DrawnPart part, bool isHidden) => scene.Append(isHidden ? $"{{\"image\": \"#{part.Id}\", \"active\": false}}" : $"\"#{part.Id}\"");

    /// <summary>
    /// Stores the words and returns their key for the scene: case "058" and name "lamp" give
    /// "058_lamp". A name used twice keeps the later words.
    /// </summary>
    private string Text(string name, string text)
    {
        texts[$"{key}_{name}"] = text;
        return $"{key}_{name}";
    }

    /// <summary>
    /// If the notes name an opener, only that exact id counts; otherwise the names decide, without
    /// "place_" in front.
    /// </summary>
    private bool IsOpenedBy(string view, string thing) =>
        notes.Openers.TryGetValue(view, out var opener) ? opener == thing : IsNamedLike(thing.StartsWith("place_", StringComparison.Ordinal) ? thing["place_".Length..] : thing, view);

    /// <summary>
    /// For "card" these fit: "card", "desk_card" and "card_near", but not "postcard".
    /// </summary>
    private static bool IsNamedLike(string id, string name) => id == name || id.EndsWith("_" + name, StringComparison.Ordinal) || id == $"{name}_near";

    /// <summary>Whether it shows later. In a close-up the upper one of two may be what is rubbed or lifted off.</summary>
    private static bool IsState(DrawnPart among, DrawnPart part) => among.Inside.TakeWhile(other => other != part).Any(other => !other.IsPlace && (part.IsStateOf(other) || (!among.IsView && part.IsTwinOf(other))));

    /// <summary>The floor at its feet.</summary>
    private static string Blocks(SKRect area) => $"\"blocks\": [{Numbers(0, 20 - (area.Height / 2), area.Width, 30)}]";

    /// <summary>
    /// Centre and size: a room rectangle at 100, 200 of 60 by 40 has its centre at 130, 220 and
    /// becomes -361, 243, 60, 40.
    /// </summary>
    private static string Rect(SKRect area, int middle) => Numbers(area.MidX - Middle, middle - area.MidY, area.Width, area.Height);

    /// <summary>
    /// The place that the drawing has for it, or a free one: beside what stands on the floor, best on its side towards the
    /// middle, and below what hangs on the wall.
    /// </summary>
    private string Way(DrawnPart part, DrawnPart? stand, int floor, SKRect? drawn)
    {
        // Gathered in order of preference; the first that passes the test below is taken.
        var places = new List<SKPoint>();
        // One less than the bottom, so that a mark that ends exactly at the lowest line still
        // passes.
        if (drawn is { } feet) places.Add(new(feet.MidX, feet.Bottom - 1));
        if (stand is not null)
        {
            // A stand from 200 to 300 with its bottom at 800 gives 360, 790 first, on the side
            // towards the middle, and then 140, 790.
            var (left, right) = (stand.Area.Left - Beside, stand.Area.Right + Beside);
            var isLeft = stand.Area.MidX < Middle;
            places.Add(new(isLeft ? right : left, stand.Area.Bottom - 10));
            places.Add(new(isLeft ? left : right, stand.Area.Bottom - 10));
        }

        var top = Math.Max(floor, part.Area.Bottom);
        // Rows of three, going down by 20: under the thing, left of it, right of it. If they begin
        // at the floor's edge, the first row fails the test below, so with a floor at 650 the
        // nearest is 690.
        for (var y = top + 20; y < Lowest; y += 20) places.AddRange([new(part.Area.MidX, y), new(part.Area.Left - Beside, y), new(part.Area.Right + Beside, y)]);
        // Drawn places are tested as well. The limits at the sides are equally far from the
        // middle, 401 each way.
        var place = places.Find(place => place.X is > 90 and < 892 && place.Y > floor + 20 && place.Y < Lowest && !blocked.Exists(block => block.Contains(place)));
        // Find gives 0, 0 if nothing passes, which can't be a real result because x must be over
        // 90. Then the most wanted place is used although it failed.
        if (place == default) place = places[0];
        // She turns to the thing: from 360, 790 to one that spans 200 to 300 and 700 to 800 she
        // looks "Left", and the walk is 110, -40 from its centre.
        var look = place.X < part.Area.Left ? "Right" : place.X > part.Area.Right ? "Left" : "Up";
        return $"\"walk\": [{Numbers(place.X - part.Area.MidX, part.Area.MidY - place.Y)}, \"{look}\"]";
    }
}

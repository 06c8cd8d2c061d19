/*
 * Looks up the pictures, texts and puppets that the hotel tables name, and reports those that
 * don't exist. The constructor gathers the known drawing ids and base texts once, so one instance
 * can check several houses. Run turns rows of different tables into the common shape ShownThing
 * and puts the same three questions to each.
 */
using BrassKey.Engine.Assets;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Puppets;
using BrassKey.Workbench.Packing;

namespace BrassKey.Workbench.Checks.Hotel;

/// <summary>What the hotel's tables show has to be drawn and written: a wrong name leaves a gap in the house, and no error.</summary>
internal sealed class LookCheck(AssetLibrary library)
{
    /// <summary>
    /// Ids from all labelled drawings go into one set, so a name counts as drawn whichever file
    /// holds it. A drawing that doesn't load adds nothing.
    /// </summary>
    private readonly HashSet<string> pictures =
        [.. library.Content.Entries.Where(entry => entry.Is(".svg") && entry.Labels.Count > 0).SelectMany(entry => library.Load<Drawing>(entry.Key)?.Ids ?? [])];

    private readonly IReadOnlyDictionary<string, string> texts = TextFile.Read(Path.Combine(library.Content.Root, "texts", "main", $"{TextPacker.Base}.txt")).Texts;

    public IEnumerable<string> Run(HotelTables tables)
    {
        foreach (var shown in Shown(tables))
        {
            // OfType drops the nulls, so a row that leaves a picture or text out is not reported
            // for it.
            foreach (var name in shown.Pictures.OfType<string>().Where(name => !pictures.Contains(name))) yield return $"{shown.Owner} shows the picture \"{name}\", which nobody has drawn.";
            foreach (var key in shown.Words.OfType<string>().Where(key => !texts.ContainsKey(key))) yield return $"{shown.Owner} shows the text \"{key}\", which nobody has written.";
            if (shown.Puppet is { } puppet && !library.Exists<PuppetData>(puppet)) yield return $"{shown.Owner} moves as the puppet \"{puppet}\", which isn't there.";
        }
    }

    /// <summary>
    /// A table that gains a picture, text or puppet column needs it named here, or its values go
    /// unchecked.
    /// </summary>
    private static IEnumerable<ShownThing> Shown(HotelTables tables) =>
    [
        .. tables.Pieces.Select(piece => new ShownThing($"\"{piece.ID}\"", [piece.stamp, .. piece.textures], [piece.nameKey, piece.detailKey], piece.aniName)),
        .. tables.Services.Select(service => new ShownThing($"\"{service.ID}\"", [service.texture], [service.nameKey, service.detail], null)),
        .. tables.Faces.Select(guest => new ShownThing($"guest {guest.ID}", [guest.stamp, guest.head], [guest.nameKey, guest.detailKey], guest.aniName)),
        .. tables.Waiters.Select(waiter => new ShownThing($"waiter {waiter.id}", [waiter.head], [waiter.nameKey], waiter.aniName)),
        .. tables.Pictures.Select(room => new ShownThing($"room picture {room.ID}", [room.material, .. room.others], [], null)),
        .. tables.Rooms.Select(room => new ShownThing($"room {room.ID}", [], [room.NameKey], null)),
    ];

    private sealed record ShownThing(string Owner, string?[] Pictures, string?[] Words, string? Puppet);
}

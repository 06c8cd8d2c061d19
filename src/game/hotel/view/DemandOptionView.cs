namespace BrassKey.Game.Hotel.View;

/// <summary>Lists on the main screen what guests wish for, the newest on top. More than three have to be scrolled.</summary>
public sealed class DemandOptionView : MonoBase
{
    private const int ShownRows = 3;

    private readonly Dictionary<(int Room, int Seat), DemandOption> optionPair = [];
    private ObjPool<DemandOption>? optionPool;

    /// <summary>The template of all entries, which also holds those that aren't needed.</summary>
    [Authored] public DemandOption option { get; set; } = null!;
    [Authored] public ScrollView viewScrllRect { get; set; } = null!;
    [Authored] public LayoutGroup optionLayout { get; set; } = null!;

    /// <summary>The hotel opens or closes, and nobody wishes for anything yet.</summary>
    public void Init()
    {
        foreach (var key in optionPair.Keys.ToArray()) Remove(key.Room, key.Seat);
        FixContentSize();
    }

    /// <summary>A place has one wish at a time.</summary>
    public void Add(DemandCommand wish)
    {
        if (optionPair.ContainsKey((wish.roomID, wish.seatIndex))) return;
        optionPool ??= new ObjPool<DemandOption>(option.Object);
        var entry = optionPool.PopOne();
        entry.Object.SetParent(optionLayout.Object, keepPlace: false);
        entry.Object.ToBack();
        entry.Init(wish);
        optionPair[(wish.roomID, wish.seatIndex)] = entry;
        FixContentSize();
    }

    public void Remove(int room, int seat)
    {
        if (!optionPair.Remove((room, seat), out var entry)) return;
        entry.Object.Active = false;
        entry.Object.SetParent(Object, keepPlace: false);
        optionPool!.PushOne(entry);
        FixContentSize();
    }

    /// <summary>The guest is offered something else in place of what he wished for.</summary>
    public void Refresh(int room, int seat, ServiceData service) => optionPair.GetValueOrDefault((room, seat))?.RefreshServiceData(service);

    /// <summary>The list is only as high as it needs to be, so that it keeps no finger from the hotel behind it.</summary>
    private void FixContentSize()
    {
        var rows = Math.Min(optionPair.Count, ShownRows);
        viewScrllRect.Rect.Height = rows == 0 ? 0 : (rows * option.Rect.Height) + ((rows - 1) * optionLayout.Spacing.Y) + optionLayout.Padding.Height;
        optionLayout.Rebuild();
        viewScrllRect.VerticalPosition = 1;
    }
}

namespace BrassKey.Game.Hotel.Sim.Plant;

/// <summary>A product of the plant: what is in store, and the order at which its machine works.</summary>
public sealed class PlantOperateData
{
    public PlantEquipType type;

    /// <summary>How many of the order aren't made yet.</summary>
    public int queue;

    /// <summary>How many were ordered.</summary>
    public int mission;

    /// <summary>How many there are to serve.</summary>
    public int count;

    /// <summary>Since when the machine works at the order.</summary>
    public string? markDT;

    private DateTime dtMark;

    public PlantOperateData()
    {
    }

    public PlantOperateData(PlantEquipType type) =>
        (this.type, count) = (type, HotelManagers.I.HotelResources.GetServiceDataByPlantType(type)?.initialNum ?? 0);

    /// <summary>Adds to the order. A machine that works already goes on without a pause.</summary>
    public void Order(int items)
    {
        queue += items;
        mission += items;
        if (string.IsNullOrEmpty(markDT)) SetDTMark();
    }

    /// <summary>Takes from the order what was made meanwhile.</summary>
    /// <param name="cd">How many seconds each of them takes.</param>
    /// <returns>How many those are: never more than were still to be made, whatever the clock says.</returns>
    public int Advance(float cd)
    {
        if (queue <= 0 || mission <= 0)
        {
            Clear();
            return 0;
        }

        var left = SecondsLeft(cd);
        if (left > (cd * queue) + 1)
        {
            // The clock was set back. What is made already takes no time again.
            mission = queue;
            SetDTMark();
            left = SecondsLeft(cd);
        }

        var waiting = left <= 0 ? 0 : Math.Min(queue, (int)MathF.Ceiling((float)(left / cd)));
        var made = queue - waiting;
        if (waiting == 0) Clear();
        else queue = waiting;
        return made;
    }

    /// <summary>How many seconds pass until the next one is made; 0 without an order.</summary>
    public float NextLeft(float cd) => queue <= 0 ? 0 : (float)(SecondsLeft(cd) - (cd * (queue - 1)));

    /// <summary>The order is done, or given up.</summary>
    public void Clear()
    {
        (queue, mission) = (0, 0);
        SavedMark.Clear(out markDT, out dtMark);
    }

    public void SetDTMark() => SavedMark.Write(out markDT, out dtMark, Clock.Now);

    public DateTime GetDTMark() => SavedMark.ReadOrBegin(ref markDT, ref dtMark);

    private double SecondsLeft(float cd) => MathF.Ceiling(cd * mission) - (Clock.Now - GetDTMark()).TotalSeconds;
}

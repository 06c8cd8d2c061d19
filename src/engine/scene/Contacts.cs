/*
 * Tracks which boxes overlap and reports it to the handlers on both objects. Boxes join and leave
 * the list from their own Awake and Destroyed. Step turns frame time into fixed looks; each look
 * first settles known pairs as staying or leaving, then searches for new ones, so a pair's first
 * stay comes a look after its enter.
 */
namespace BrassKey.Engine.Scene;

/// <summary>Looks every fiftieth of a second which boxes meet.</summary>
public sealed class Contacts
{
    private const float Interval = 0.02f;

    private readonly List<ContactBox> boxes = [];
    private readonly List<(ContactBox Mover, ContactBox Other)> touching = [];
    private float time;

    internal void Add(ContactBox box) => boxes.Add(box);

    internal void Remove(ContactBox box) => boxes.Remove(box);

    internal void Step(float seconds)
    {
        if (boxes.Count == 0) return;
        time += seconds;
        // The remainder carries over: a first frame of 0.05 s gives two looks and leaves about
        // 0.01.
        for (; time >= Interval; time -= Interval) Look();
    }

    private static void TellBoth((ContactBox Mover, ContactBox Other) pair, Action<Component, ContactBox> call)
    {
        if (!pair.Mover.Gone()) pair.Mover.Object.Tell(pair.Other, call, "Met");
        // Checked only now, because the first call may have destroyed this box.
        if (!pair.Other.Gone()) pair.Other.Object.Tell(pair.Mover, call, "Met");
    }

    private void Look()
    {
        for (var i = touching.Count - 1; i >= 0; i--)
        {
            var pair = touching[i];
            if (pair.Mover.Runs && pair.Other.Runs && pair.Mover.Touches(pair.Other))
            {
                TellBoth(pair, static (handler, other) => (handler as IContactHandler)?.OnContactStay(other));
                continue;
            }

            // A box that stopped running also ends its contacts here, and the survivor still hears
            // of it.
            touching.RemoveAt(i);
            TellBoth(pair, static (handler, other) => (handler as IContactHandler)?.OnContactLeave(other));
        }

        // Handlers may destroy boxes or make new ones, so the lists are walked by index.
        for (var i = 0; i < boxes.Count; i++)
        {
            var mover = boxes[i];
            if (!mover.Mover || !mover.Runs) continue;
            for (var j = 0; j < boxes.Count && mover.Runs; j++)
            {
                var other = boxes[j];
                // Two movers are tested only from the lower index: with movers at 0 and 2, the
                // pass for 2 skips 0.
                if (other == mover || !other.Runs || (other.Mover && j < i)) continue;
                if (touching.Contains((mover, other)) || !mover.Touches(other)) continue;
                touching.Add((mover, other));
                TellBoth((mover, other), static (handler, met) => (handler as IContactHandler)?.OnContactEnter(met));
            }
        }
    }
}

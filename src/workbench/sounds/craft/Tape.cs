namespace BrassKey.Workbench.Sounds.Craft;

/// <summary>
/// Takes up everything that is played. On a looping tape whatever rings beyond the end is heard at the beginning,
/// echoes of the room included: that makes the seam of the music inaudible.
/// </summary>
internal sealed class Tape(double seconds, bool loops)
{
    private readonly float[] toRoom = new float[Studio.Frames(seconds)];

    public float[] Left { get; } = new float[Studio.Frames(seconds)];
    public float[] Right { get; } = new float[Studio.Frames(seconds)];
    public bool Loops => loops;

    public void Add(float[] sound, double at, Seat seat)
    {
        var angle = (seat.Side + 1) * Math.PI / 4;
        var left = (float)(seat.Volume * Math.Cos(angle));
        var right = (float)(seat.Volume * Math.Sin(angle));
        var room = (float)(seat.Volume * seat.Room);
        var start = Studio.Frames(at);
        for (var i = 0; i < sound.Length; i++)
        {
            var place = start + i;
            if (loops) place = (place % Left.Length + Left.Length) % Left.Length;
            else if (place >= Left.Length) break;
            Left[place] += sound[i] * left;
            Right[place] += sound[i] * right;
            toRoom[place] += sound[i] * room;
        }
    }

    /// <summary>Adds the answer of the room to all that was played.</summary>
    public void AddRoom(Room room)
    {
        // The first round only fills the room with what still rings from the end of the loop.
        if (loops)
            foreach (var sample in toRoom) room.Next(sample);
        for (var i = 0; i < Left.Length; i++)
        {
            var (left, right) = room.Next(toRoom[i]);
            Left[i] += (float)left;
            Right[i] += (float)right;
        }
    }
}

using System.Numerics;
using BrassKey.Engine.Drawing;
using BrassKey.Engine.Logging;
using SkiaSharp;

namespace BrassKey.Engine.Puppets;

/// <summary>One figure with what it wears and does. Without data it stands by and shows nothing.</summary>
public sealed class Puppet
{
    /// <summary>So far a piece can move before anybody sees it.</summary>
    private const float UnseenPixels = 0.5f;

    private readonly MotionTrack track;
    private readonly List<PuppetBone> held = [];
    private PuppetData? data;
    private string skin = string.Empty;
    private string? view;
    private PuppetMotion? shown;
    private double moment;
    private FigurePose? pose;
    private bool isStale = true;

    public Puppet() => track = new MotionTrack(this);

    /// <summary>A motion began; its name.</summary>
    public event Action<string>? Started;

    /// <summary>A motion came to its end; its name. One that loops tells it after each pass.</summary>
    public event Action<string>? Completed;

    /// <summary>Something happened within a motion, such as a puff of smoke; its name.</summary>
    public event Action<string>? Happened;

    /// <summary>Can be changed at any time. The new figure is at rest, in the same skin and facing the same way.</summary>
    public PuppetData? Data
    {
        get => data;
        set
        {
            if (data == value) return;
            data = value;
            (pose, view) = (null, null);
            Rest();
        }
    }

    /// <summary>The first one of the file, unless told otherwise.</summary>
    public string Skin
    {
        get => skin;
        set
        {
            skin = value;
            isStale = true;
            if (data is not null && value.Length > 0 && !data.Skins.Contains(value))
                Log.Warning($"The puppet \"{data.Key}\" has no skin \"{value}\".");
        }
    }

    /// <summary>Whether it is mirrored. Figures are drawn facing right.</summary>
    public bool Flip { get; set; }

    public float Speed { get; set; } = 1;

    /// <summary>Holds the puppet in its pose, and its events back.</summary>
    public bool Frozen { get; set; }

    /// <summary>The name of what plays; null while nothing does. A motion that ended stays until something else begins.</summary>
    public string? Playing => track.Motion?.Name;

    /// <summary>Seconds since the motion began, all passes counted.</summary>
    public float Time
    {
        get => (float)track.Time;
        set
        {
            track.Time = value;
            Invalidate();
        }
    }

    /// <summary>How large the figure was drawn.</summary>
    public Vector2 Size => Pose() is { } now ? new Vector2(now.Figure.Box.Width, now.Figure.Box.Height) : Vector2.Zero;

    /// <summary>From the ground to the top of the figure as drawn.</summary>
    public float Height => -Pose()?.Figure.Box.Top ?? 0;

    /// <summary>The length of a motion in seconds; 0 for one that the puppet doesn't know.</summary>
    public float LengthOf(string motion) => data?.Find(motion)?.Length ?? 0;

    /// <summary>Begins a motion at once and forgets what was queued.</summary>
    /// <param name="motion">Its name.</param>
    /// <param name="loop">Whether it goes on; else as its file has it.</param>
    /// <param name="from">Where in the motion to begin, in seconds.</param>
    /// <returns>Whether the puppet knows it; else it goes on with what it does.</returns>
    public bool Play(string motion, bool? loop = null, float from = 0)
    {
        if (Find(motion) is not { } found) return false;
        track.Play(found, loop ?? found.Loop, Math.Max(from, 0));
        isStale = true;
        return true;
    }

    /// <summary>Lets a motion follow the last one.</summary>
    /// <param name="motion">Its name.</param>
    /// <param name="loop">Whether it goes on; else as its file has it.</param>
    /// <param name="delay">Seconds from the start of the motion before it; 0 waits for the end of its pass.</param>
    /// <returns>Whether the puppet knows it.</returns>
    public bool Queue(string motion, bool? loop = null, float delay = 0)
    {
        if (Find(motion) is not { } found) return false;
        track.Queue(found, loop ?? found.Loop, delay);
        isStale = true;
        return true;
    }

    /// <summary>Ends all motions and takes the pose as drawn.</summary>
    public void Rest()
    {
        track.Clear();
        shown = null;
        isStale = true;
    }

    /// <summary>Ends all motions; the puppet stays as it is.</summary>
    public void ClearTracks()
    {
        Pose();
        track.Clear();
    }

    /// <summary>Makes it as new: at rest, heard by nobody. Skin and facing stay.</summary>
    public void Reinitialise()
    {
        (Started, Completed, Happened) = (null, null, null);
        held.Clear();
        Frozen = false;
        Rest();
    }

    /// <summary>A bone by its name, or null when the figure that is shown has none.</summary>
    public PuppetBone? Bone(string name)
    {
        if (Pose() is not { } now) return null;
        var index = now.Figure.Find(name);
        if (index < 0) return null;
        if (held.Find(bone => bone.Name == name) is { } known) return known;
        var made = new PuppetBone(this, name) { Index = index };
        held.Add(made);
        return made;
    }

    /// <summary>Moves on in time. The pose follows only when somebody looks.</summary>
    public void Advance(float seconds)
    {
        if (Frozen || track.IsIdle) return;
        track.Advance(seconds * Math.Max(Speed, 0));
        isStale = true;
    }

    /// <summary>Draws the puppet with its feet at the canvas's origin.</summary>
    /// <param name="canvas">Counts in canvas units, y down.</param>
    /// <param name="colour">Multiplied into the figure's own colours.</param>
    /// <param name="pixelsPerUnit">How large a canvas unit is shown.</param>
    /// <returns>What each piece has left; holds until the next drawing.</returns>
    public ReadOnlySpan<Trace> Draw(SKCanvas canvas, Rgba colour, float pixelsPerUnit)
    {
        if (Pose() is not { } now) return default;
        var place = canvas.TotalMatrix;
        var density = MathF.Sqrt(Math.Abs((place.ScaleX * place.ScaleY) - (place.SkewX * place.SkewY)));
        if (density <= 0) return default;
        now.Settle(UnseenPixels / density);
        return now.Figure.SheetFor(pixelsPerUnit, density).Draw(canvas, now, colour, Flip, density);
    }

    internal void Invalidate() => isStale = true;

    internal void TellStart(PuppetMotion motion) => Started?.Invoke(motion.Name);

    internal void TellComplete(PuppetMotion motion) => Completed?.Invoke(motion.Name);

    internal void TellEvent(string name) => Happened?.Invoke(name);

    internal Vector2 PlaceOf(PuppetBone bone)
    {
        if (Pose() is not { } now || bone.Index < 0) return default;
        var place = now.Place(bone.Index, now.Figure.Bones[bone.Index].Joint);
        return new Vector2(Flip ? -place.X : place.X, -place.Y);
    }

    private PuppetMotion? Find(string motion)
    {
        if (data is null) return null;
        var found = data.Find(motion);
        if (found is null) Log.Warning($"The puppet \"{data.Key}\" has no motion \"{motion}\".");
        return found;
    }

    /// <summary>The pose of this moment; null while there is no figure.</summary>
    private FigurePose? Pose()
    {
        if (!isStale || data is null) return pose;
        isStale = false;
        if (!track.IsIdle) (shown, moment) = (track.Motion, track.Moment);
        view = shown?.Figure ?? view;
        var figure = data.Figure(skin, view);
        if (pose?.Figure != figure)
        {
            pose = new FigurePose(figure);
            foreach (var bone in held) bone.Index = figure.Find(bone.Name);
        }

        pose.Set(figure.Bind(shown), (float)moment, held);
        return pose;
    }
}

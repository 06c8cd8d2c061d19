using System.Numerics;

namespace BrassKey.Engine.Puppets;

/// <summary>
/// Where the bones of a figure are at one moment. A bone turns, grows and moves, but never bends; so its place is a pair of
/// vectors, multiplied like complex numbers: a point p of the drawing lies at turn * p + shift.
/// </summary>
internal sealed class FigurePose(PuppetFigure figure)
{
    private readonly Vector2[] turns = new Vector2[figure.Bones.Length];
    private readonly Vector2[] shifts = new Vector2[figure.Bones.Length];
    private readonly float[] alphas = new float[figure.Bones.Length];
    private readonly Vector2[] drawnTurns = new Vector2[figure.Bones.Length];
    private readonly Vector2[] drawnShifts = new Vector2[figure.Bones.Length];
    private readonly bool[] hasMoved = new bool[figure.Bones.Length];
    private FigureMotion? drawnMotion;

    public PuppetFigure Figure => figure;

    public FigureMotion Motion { get; private set; } = figure.Bind(null);

    /// <summary>Whether some bone is neither clear nor solid, so that pieces differ in strength.</summary>
    public bool IsFaded { get; private set; }

    public static Vector2 Turn(Vector2 by, Vector2 point) =>
        new((by.X * point.X) - (by.Y * point.Y), (by.Y * point.X) + (by.X * point.Y));

    public Vector2 TurnOf(int bone) => turns[bone];

    public float AlphaOf(int bone) => alphas[bone];

    public Vector2 Place(int bone, Vector2 point) => Turn(turns[bone], point) + shifts[bone];

    public void Set(FigureMotion motion, float time, IReadOnlyList<PuppetBone> held)
    {
        Motion = motion;
        IsFaded = false;
        for (var i = 0; i < turns.Length; i++)
        {
            var bone = figure.Bones[i];
            var (angle, size, offset, alpha) = (0f, 1f, Vector2.Zero, 1f);
            if (motion.Tracks[i] is { } tracks)
            {
                if (tracks.Rotate is not null) angle = float.DegreesToRadians(tracks.Rotate.At(time).X);
                if (tracks.Offset is not null) offset = tracks.Offset.At(time);
                if (tracks.Scale is not null) size = tracks.Scale.At(time).X;
                if (tracks.Alpha is not null) alpha = Math.Clamp(tracks.Alpha.At(time).X, 0, 1);
            }

            for (var j = 0; j < held.Count; j++)
            {
                if (held[j].Index == i) size *= held[j].Scale;
            }

            var (sin, cos) = MathF.SinCos(angle);
            var turn = new Vector2(cos, sin) * size;
            var shift = bone.Joint + offset - Turn(turn, bone.Joint);
            if (bone.Parent >= 0)
            {
                shift = Place(bone.Parent, shift);
                turn = Turn(turns[bone.Parent], turn);
                alpha *= alphas[bone.Parent];
            }

            (turns[i], shifts[i], alphas[i]) = (turn, shift, alpha);
            IsFaded |= alpha is > 0 and < 1;
        }
    }

    /// <summary>
    /// Each piece stays as it was drawn last until it has moved farther than that. Who only breathes needs no new picture each
    /// time, and whose eyes move keeps her feet.
    /// </summary>
    public void Settle(float distance)
    {
        var isNew = drawnMotion != Motion;
        drawnMotion = Motion;
        for (var i = 0; i < turns.Length; i++) hasMoved[i] = isNew;
        foreach (var piece in figure.Pieces) hasMoved[piece.Bone] |= HasMoved(piece, distance);
        for (var i = 0; i < turns.Length; i++)
        {
            if (hasMoved[i]) (drawnTurns[i], drawnShifts[i]) = (turns[i], shifts[i]);
            else (turns[i], shifts[i]) = (drawnTurns[i], drawnShifts[i]);
        }
    }

    private bool HasMoved(FigurePiece piece, float distance)
    {
        var (turn, shift) = (turns[piece.Bone] - drawnTurns[piece.Bone], shifts[piece.Bone] - drawnShifts[piece.Bone]);
        var (low, high) = (new Vector2(piece.Box.Left, piece.Box.Top), new Vector2(piece.Box.Right, piece.Box.Bottom));
        return IsFar(low) || IsFar(high) || IsFar(new(low.X, high.Y)) || IsFar(new(high.X, low.Y));

        bool IsFar(Vector2 corner) => (Turn(turn, corner) + shift).LengthSquared() > distance * distance;
    }
}

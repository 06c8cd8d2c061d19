namespace BrassKey.Engine.Puppets;

/// <summary>A motion bound to the bones and pieces of one figure.</summary>
internal sealed class FigureMotion
{
    public FigureMotion(PuppetFigure figure, PuppetMotion? motion)
    {
        Tracks = [.. figure.Bones.Select(bone => motion?.Keys.Bones.GetValueOrDefault(bone.Name))];
        Worn = [.. figure.Pieces.Select(piece => Wears(figure, motion, piece))];
    }

    /// <summary>For each bone; null where it rests.</summary>
    public BoneTracks?[] Tracks { get; }

    /// <summary>Which pieces show.</summary>
    public bool[] Worn { get; }

    private static bool Wears(PuppetFigure figure, PuppetMotion? motion, FigurePiece piece)
    {
        for (var bone = piece.Bone; bone >= 0; bone = figure.Bones[bone].Parent)
        {
            if (motion?.Wear.TryGetValue(figure.Bones[bone].Name, out var outfit) == true)
                return outfit is not null && outfit == piece.Outfit && bone == piece.Bone;
        }

        return piece.Outfit is null;
    }
}

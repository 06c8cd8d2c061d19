/*
 * Holds the leaves of one region and makes its quarters on demand. Insert descends through
 * QuarterFor while Split is set and stores the leaf where it stops. Leaves from before a split
 * stay put, so Find gathers from the branch itself and then its whole subtree.
 */
namespace BrassKey.Game.Case.Engine.Paths;

public sealed partial class QuadTree<T>
{
    private sealed class Branch(Quad region, int depth)
    {
        private readonly Quad[] quads = Quarters(region);
        private readonly Branch?[] branches = new Branch?[4];

        public List<Leaf> Leaves { get; } = [];
        public int Depth => depth;
        public bool Split { get; set; }

        /// <summary>The quarter that holds the whole rectangle; none when it lies across a border.</summary>
        public Branch? QuarterFor(Quad quad)
        {
            // Edges count as inside, so a point on a middle line goes to the first quarter that
            // fits.
            var index = Array.FindIndex(quads, quarter => quarter.Contains(quad));
            return index < 0 ? null : branches[index] ??= new Branch(quads[index], depth + 1);
        }

        /// <summary>
        /// Tests the leaves, not the regions, so a rectangle outside the root's region is found
        /// too.
        /// </summary>
        public IEnumerable<T> Find(Func<Quad, bool> matches)
        {
            foreach (var leaf in Leaves)
                if (matches(leaf.Quad)) yield return leaf.Value;
            foreach (var branch in branches)
                foreach (var value in branch?.Find(matches) ?? []) yield return value;
        }

        private static Quad[] Quarters(Quad whole)
        {
            var midX = (whole.MinX + whole.MaxX) / 2;
            var midY = (whole.MinY + whole.MaxY) / 2;
            return
            [
                new(whole.MinX, whole.MinY, midX, midY),
                new(midX, whole.MinY, whole.MaxX, midY),
                new(midX, midY, whole.MaxX, whole.MaxY),
                new(whole.MinX, midY, midX, whole.MaxY),
            ];
        }
    }
}

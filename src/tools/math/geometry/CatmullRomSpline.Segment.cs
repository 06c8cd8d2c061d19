using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <content>The pieces that the curve is made of.</content>
public partial class CatmullRomSpline
{
    /// <summary>One piece of a smooth curve: a cubic function of t from 0 to 1.</summary>
    private readonly struct Segment(Vector3 from, Vector3 to, Vector3 startTangent, Vector3 endTangent)
    {
        private readonly Vector3 a = (2 * (from - to)) + startTangent + endTangent;
        private readonly Vector3 b = (3 * (to - from)) - (2 * startTangent) - endTangent;
        private readonly Vector3 c = startTangent;
        private readonly Vector3 d = from;

        public Vector3 Point(float t) => (((((a * t) + b) * t) + c) * t) + d;

        public Vector3 Tangent(float t) => (((3 * a * t) + (2 * b)) * t) + c;

        /// <summary>The second derivative.</summary>
        public Vector3 Bend(float t) => (6 * a * t) + (2 * b);

        /// <summary>The length of the chords up to the end point, which the caller knows exactly.</summary>
        public float Measure(Vector3 end)
        {
            var length = 0f;
            var last = d;
            for (var i = 1; i < Segmentation; i++)
            {
                var next = Point((1f / Segmentation) * i);
                length += Vector3.Distance(last, next);
                last = next;
            }
            return length + Vector3.Distance(last, end);
        }

        /// <summary>The squared distance to the nearest point and its t, found by a coarse search and a fine one round its best.</summary>
        public float SqDistance(Vector3 point, out float t)
        {
            t = 0;
            var shortest = float.PositiveInfinity;
            Search(point, 0, 1, ref shortest, ref t);
            var coarse = t;
            Search(point, float.Max(0, coarse - (1f / Segmentation)), float.Min(1, coarse + (1f / Segmentation)), ref shortest, ref t);
            return shortest;
        }

        private void Search(Vector3 point, float low, float high, ref float shortest, ref float best)
        {
            for (var i = 0; i <= Segmentation; i++)
            {
                var t = low + ((high - low) * i / Segmentation);
                var sqDistance = Vector3.DistanceSquared(Point(t), point);
                if (sqDistance >= shortest) continue;
                shortest = sqDistance;
                best = t;
            }
        }
    }
}

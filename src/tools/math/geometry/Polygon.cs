using System.Collections;
using System.Numerics;
using BrassKey.Tools.Collections;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>An editable flat polygon in space. Its area, centre and normal are worked out when they are asked for.</summary>
public sealed class Polygon : IPolygon<Vector3>, IEnumerable<Vector3>
{
    private const float StraightCornerError = 1e-5f;
    private const float TriangleMergeError = 1e-4f;
    private const float SamePlaneCosine = 0.9999f;

    private readonly List<Vector3> vertices;

    private float? area;
    private Vector3? center;
    private Vector3? normal;

    /// <summary>A triangle.</summary>
    public Polygon(Vector3 v0, Vector3 v1, Vector3 v2)
        : this([v0, v1, v2])
    {
    }

    /// <summary>The polygon through the vertices in boundary order, which are copied.</summary>
    public Polygon(Vector3[] vertices)
    {
        ArgumentNullException.ThrowIfNull(vertices);
        this.vertices = [.. vertices];
    }

    /// <summary>A copy of another polygon.</summary>
    public Polygon(Polygon other)
    {
        ArgumentNullException.ThrowIfNull(other);
        vertices = [.. other.vertices];
    }

    /// <summary>The area inside the boundary.</summary>
    public float Area => area ??= Math3D.PlanarPolygonArea(vertices);

    /// <summary>The mean of the vertices.</summary>
    public Vector3 Center => center ??= vertices.Aggregate(Vector3.Zero, (sum, vertex) => sum + vertex) / vertices.Count;

    /// <summary>The unit normal from whose tip the polygon is seen counter-clockwise.</summary>
    public Vector3 Normal => normal ??= Math3D.PlanarPolygonNormal(vertices, false);

    /// <inheritdoc/>
    public int VertexCount => vertices.Count;

    /// <summary>The vertex at an index, in boundary order.</summary>
    public Vector3 this[int index]
    {
        get => vertices[index];
        set
        {
            vertices[index] = value;
            ForgetMeasures();
        }
    }

    /// <summary>
    /// Joins triangles that share sides and lie in one plane into larger polygons. Triangles of different planes or of opposite
    /// winding stay apart.
    /// </summary>
    /// <param name="vertices">The corners of the triangles.</param>
    /// <param name="triangles">Three vertex indices for each triangle.</param>
    public static Polygon[] PolygonizeTriangles(IReadOnlyList<Vector3> vertices, IReadOnlyList<int> triangles)
    {
        var polygons = new List<Polygon>();
        for (var k = 0; k < triangles.Count; k += 3)
        {
            var polygon = new Polygon(vertices[triangles[k]], vertices[triangles[k + 1]], vertices[triangles[k + 2]]);
            for (var i = polygons.Count - 1; i >= 0; i--)
            {
                var neighbour = polygons[i];
                if (Vector3.Dot(polygon.Normal, neighbour.Normal) < SamePlaneCosine) continue;
                if (polygon.TryMerge(neighbour, TriangleMergeError)) polygons.RemoveAt(i);
            }
            polygons.Add(polygon);
        }
        return [.. polygons];
    }

    /// <inheritdoc/>
    public void Triangulate(List<int> triangles) => PolygonUtil.TriangulateWithCuttingEars(vertices, Normal, triangles);

    /// <summary>Turns the polygon over: its boundary runs the other way and its normal is negated.</summary>
    public void Flip()
    {
        vertices.Reverse();
        normal = -normal;
    }

    /// <summary>Puts a vertex in front of the one at an index.</summary>
    public void InsertVertex(int index, Vector3 vertex)
    {
        vertices.Insert(index, vertex);
        ForgetMeasures();
    }

    /// <summary>Removes a vertex.</summary>
    /// <exception cref="InvalidOperationException">The polygon is a triangle.</exception>
    public void RemoveVertexAt(int index)
    {
        if (vertices.Count < 4)
            throw new InvalidOperationException("Can't remove vertex from polygon. A polygon needs at least 3 vertices.");
        vertices.RemoveAt(index);
        ForgetMeasures();
    }

    /// <summary>Removes the vertices that lie on a straight line between their neighbours.</summary>
    public void SimplifyShape()
    {
        var k = 0;
        while (k < vertices.Count && vertices.Count > 3)
        {
            var (previous, next) = (Cyclic(k - 1), Cyclic(k + 1));
            var maxError = StraightCornerError * float.Min(1, Vector3.DistanceSquared(previous, next));
            if (Math3D.IsLinearExtension(previous, vertices[k], next, maxError)) RemoveVertexAt(k);
            else k++;
        }
    }

    /// <summary>Moves the whole polygon.</summary>
    public void Translate(Vector3 offset)
    {
        Math3D.TranslatePoints(vertices, offset);
        center = null;
    }

    /// <summary>
    /// Takes over the area of a neighbour that lies in the same plane, is wound the same way and shares a side or a run of sides.
    /// The neighbour itself is not changed.
    /// </summary>
    /// <param name="other">The neighbour.</param>
    /// <param name="maxError">How far apart two vertices may lie to count as shared.</param>
    /// <returns>
    /// Whether the two were joined. They are not when they share no side, nor when they are the same polygon.
    /// </returns>
    public bool TryMerge(Polygon other, float maxError)
    {
        ArgumentNullException.ThrowIfNull(other);
        if (other == this || FindSharedSide(other, maxError) is not var (mine, theirs, direction)) return false;

        var longest = int.Min(vertices.Count, other.vertices.Count);
        var sharedCount = 1;
        for (var k = 1; sharedCount < longest && Shares(k); k++) sharedCount++;
        var first = 0;
        for (; sharedCount < longest && Shares(first - 1); first--) sharedCount++;
        if (sharedCount == vertices.Count && sharedCount == other.vertices.Count) return false;

        var start = CommonUtil.Mod(mine + first, vertices.Count);
        RemoveAfter(ref start, sharedCount - 2);
        for (var k = 1; k <= other.vertices.Count - sharedCount; k++)
            vertices.Insert(start + k, other.Cyclic(theirs + direction * (first - k)));
        ForgetMeasures();
        return true;

        bool Shares(int offset) => Near(Cyclic(mine + offset), other.Cyclic(theirs + direction * offset), maxError);
    }

    /// <inheritdoc/>
    public IEnumerator<Vector3> GetEnumerator() => vertices.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static bool Near(Vector3 a, Vector3 b, float maxError) => Vector3.DistanceSquared(a, b) <= maxError * maxError;

    /// <summary>
    /// A vertex that both share together with one beside it, and whether the boundaries run the same way there: 1 or -1.
    /// </summary>
    private (int Mine, int Theirs, int Direction)? FindSharedSide(Polygon other, float maxError)
    {
        for (var mine = 0; mine < vertices.Count; mine++)
        {
            for (var theirs = 0; theirs < other.vertices.Count; theirs++)
            {
                if (!Near(vertices[mine], other.vertices[theirs], maxError)) continue;
                foreach (var (step, direction) in new[] { (1, 1), (1, -1), (-1, -1), (-1, 1) })
                {
                    if (Near(Cyclic(mine + step), other.Cyclic(theirs + step * direction), maxError))
                        return (mine, theirs, direction);
                }
            }
        }
        return null;
    }

    /// <summary>Removes the vertices that follow one in the cycle, and keeps its index right when it moves.</summary>
    private void RemoveAfter(ref int index, int count)
    {
        for (; count > 0; count--)
        {
            var next = (index + 1) % vertices.Count;
            vertices.RemoveAt(next);
            if (next < index) index--;
        }
    }

    private Vector3 Cyclic(int index) => vertices[CommonUtil.Mod(index, vertices.Count)];

    private void ForgetMeasures()
    {
        area = null;
        center = null;
        normal = null;
    }
}

using System.Numerics;

namespace BrassKey.Tools.Math.Geometry;

/// <summary>A corner that is still to be cut off a polygon: its place, its inner angle in degrees and its vertex index.</summary>
internal readonly record struct PolygonCorner(Vector3 Position, float Angle, int Index);

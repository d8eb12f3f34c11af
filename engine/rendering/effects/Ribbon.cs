/*
 * Writes two vertices per point, one on each side of the line, and joins neighbouring pairs with
 * quads in the frame's mesh; the caller gets the index range to draw.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>Draws a band along points that always shows its flat side to the camera.</summary>
internal static class Ribbon
{
    public struct Point
    {
        public Vector3 Place;
        public float Width;
        public Color32 Color;
    }

    /// <returns>False when there is nothing to draw.</returns>
    public static bool Write(List<Point> points, bool closed, DrawList list, out int firstIndex, out int indexCount)
    {
        // The span looks straight into the list's storage, so the list mustn't change size during
        // this method.
        var line = CollectionsMarshal.AsSpan(points);
        var mesh = list.FrameMesh;
        firstIndex = mesh.IndexCount;
        // Four points make three quads, or four when closed.
        int parts = closed ? line.Length : line.Length - 1;
        indexCount = Math.Max(parts, 0) * 6;
        if (line.Length < 2)
            return false;

        // A closed band repeats its first point at the end, so that the texture can reach 1 there
        // while it starts at 0.
        var vertices = mesh.AddVertices(line.Length * 2 + (closed ? 2 : 0), out int first);
        float length = 0;
        for (int i = 0; i <= parts; i++)
        {
            var point = line[i % line.Length];
            // The ends of an open band have one neighbour and use themselves as the other.
            var before = line[i > 0 ? i - 1 : closed ? line.Length - 1 : 0].Place;
            var after = line[i < line.Length - 1 ? i + 1 : closed ? (i + 1) % line.Length : i].Place;
            var side = Vector3.Cross(after - before, point.Place - list.Eye).Normalized() * (point.Width * 0.5f);
            if (i > 0)
                length += Vector3.Distance(before, point.Place);
            float along = i / (float)parts;
            vertices[i * 2] = new DrawVertex(point.Place - side, point.Color, new Vector4(along, 0, length, 0), default);
            vertices[i * 2 + 1] = new DrawVertex(point.Place + side, point.Color, new Vector4(along, 1, length, 0), default);
        }

        // Each quad takes two pairs, going around the outline: 0, 1, 3, 2.
        for (int corner = first; corner < first + parts * 2; corner += 2)
            mesh.AddQuad(corner, corner + 1, corner + 3, corner + 2);
        return true;
    }
}

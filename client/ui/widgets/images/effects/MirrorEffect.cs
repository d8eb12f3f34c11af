/*
 * Mirrors a picture by editing the four-corner mesh of its graphic. ModifyMesh shrinks the quad
 * towards the lower left of the rectangle, then Mirror appends reflected corners and the triangles
 * that join them to the existing ones. Derived classes decide through CanMirror and PictureSize
 * which graphics qualify and how large one copy is.
 */
using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Draws a picture into the left half, the lower half or the lower left quarter of the rectangle, and its mirror images into the rest.
/// </summary>
public abstract class MirrorEffect : MeshEffect
{
    public enum MirrorDir { Horizontal, Vertical, Quater }

    private const int AxisX = 0;
    private const int AxisY = 1;

    [Authored] public MirrorDir m_Direction;

    public RectTransform rectTrans => (RectTransform)Transform;

    protected abstract bool CanMirror { get; }

    /// <summary>The size of the picture in canvas units; null when there is none.</summary>
    protected abstract Vector2? PictureSize { get; }

    private Vector2 Copies => new(m_Direction == MirrorDir.Vertical ? 1 : 2, m_Direction == MirrorDir.Horizontal ? 1 : 2);

    public void SetNativeSize()
    {
        if (PictureSize is not { } size)
            return;
        // With both anchors at one point, SizeDelta is the full size, not a difference from the
        // parent's.
        rectTrans.AnchorMax = rectTrans.AnchorMin;
        rectTrans.SizeDelta = size * Copies;
    }

    public override void ModifyMesh(VertexBuffer buffer)
    {
        if (!CanMirror || buffer.Count != 4)
            return;

        var rect = Graphic!.PixelAdjustedRect;
        foreach (ref var vertex in buffer.Vertices)
            vertex.Position = new Vector3(rect.Min + (vertex.Position.XY() - rect.Min) / Copies, vertex.Position.Z);

        if (m_Direction == MirrorDir.Vertical)
            Mirror(buffer, rect, AxisY, corners: [0, 3], triangles: [2, 1, 4, 2, 4, 5]);
        else
            Mirror(buffer, rect, AxisX, corners: [0, 1], triangles: [2, 4, 3, 2, 5, 4]);
        // Corners 0 to 3 run clockwise from the lower left; the horizontal pass has appended 4 and
        // 5. This pass reflects the whole lower edge, including 4, into 6 to 8, so it must come
        // second.
        if (m_Direction == MirrorDir.Quater)
            Mirror(buffer, rect, AxisY, corners: [0, 3, 4], triangles: [7, 1, 6, 7, 2, 1, 7, 5, 2, 7, 8, 5]);
    }

    private static void Mirror(VertexBuffer buffer, Rect rect, int axis, ReadOnlySpan<int> corners, ReadOnlySpan<int> triangles)
    {
        foreach (int corner in corners)
        {
            var copy = buffer[corner];
            // From 0 to 100, position 0 becomes 100. The texture coordinates stay, which reverses
            // the picture.
            copy.Position[axis] = 2 * rect.Center[axis] - copy.Position[axis];
            buffer.Add(copy);
        }
        for (int i = 0; i < triangles.Length; i += 3)
            buffer.AddTriangle(triangles[i], triangles[i + 1], triangles[i + 2]);
    }
}

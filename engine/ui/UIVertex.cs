using System.Numerics;

namespace Engine.UI;

/// <summary>A vertex of an interface mesh, in the local space of its element.</summary>
public struct UIVertex
{
    public Vector3 Position;
    public Color32 Color;
    public Vector3 Normal;
    public Vector4 Tangent;
    public Vector4 Uv0;
    public Vector4 Uv1;
    public Vector4 Uv2;
    public Vector4 Uv3;

    public UIVertex(Vector3 position, Color32 color, Vector2 uv)
    {
        this = default;
        Position = position;
        Color = color;
        Normal = -Vector3.UnitZ;
        Tangent = new Vector4(1, 0, 0, -1);
        Uv0 = new Vector4(uv, 0, 0);
    }
}

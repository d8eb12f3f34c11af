using Engine.UI;

namespace Client.UI;

/// <summary>
/// Makes the grey effect stronger on one side of the image. The strength is passed to the shader in the fourth component of the texture coordinates.
/// </summary>
public sealed class GrayGradual : MeshEffect
{
    public enum EGradual_Type { Left_Right, Right_Left, Top_Bottom, Bottom_Top }

    [Authored] public EGradual_Type m_Type;
    [Authored] public float m_ColorWeight = 1;

    public override void ModifyMesh(VertexBuffer buffer)
    {
        var (strong, normal) = m_ColorWeight switch
        {
            0 => (1, 1),
            1 => (2, 2),
            _ => (1 / (1 - m_ColorWeight) + 1, 1),
        };
        var vertices = buffer.Vertices;
        for (int i = 0; i < vertices.Length; i++)
            vertices[i].Uv0.W = IsStrong(i) ? strong : normal;
    }

    // The corners are numbered clockwise from the lower left.
    private bool IsStrong(int corner) => m_Type switch
    {
        EGradual_Type.Left_Right => corner is 0 or 1,
        EGradual_Type.Right_Left => corner is 2 or 3,
        EGradual_Type.Top_Bottom => corner is 1 or 2,
        _ => corner is 0 or 3,
    };
}

using System.Numerics;

namespace Client.Scene;

/// <summary>Shows an object only while its position is in the part of the homeland that is drawn.</summary>
public sealed class VoxelModelEnable : Component
{
    /// <summary>The part of the homeland that is drawn: the smallest x, the smallest z, the largest x and the largest z.</summary>
    public static Vector4 s_ClipRect;

    [Authored] public Vector3 m_Pos;
    [Authored] public bool useTransformPos = true;
    [Authored] public SceneObject? m_Obj;

    protected override void OnStarted()
    {
        if (useTransformPos)
            m_Pos = Transform.Position;
    }

    protected override void OnUpdate()
        => m_Obj.OrNull()?.SetActive(m_Pos.X >= s_ClipRect.X && m_Pos.X <= s_ClipRect.Z && m_Pos.Z >= s_ClipRect.Y && m_Pos.Z <= s_ClipRect.W);
}

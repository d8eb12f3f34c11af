using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

public enum EGrassDetail { High, Medium, Low }

/// <summary>The base class of <see cref="TerrainGrass"/> and <see cref="GrassInfo"/>, with a mesh and a material for each level of detail.</summary>
public abstract class GrassBase : Component
{
    [Authored] public Mesh? m_GrassMesh;
    [Authored] public Mesh? m_GrassMesh_Mid;
    [Authored] public Mesh? m_GrassMesh_Low;
    [Authored] public Material? m_GrassMat;
    [Authored] public Material? m_GrassMat_Mid;
    [Authored] public Material? m_GrassMat_Low;

    /// <summary>The material of the nearest grass, which bends when characters walk on it.</summary>
    protected Material? mRuntimeHighMat;

    /// <summary>The centre of the densest part of the grass, as it was in the last frame.</summary>
    protected Vector3 m_CenterPos;

    internal void RefreshHighMaterial()
    {
        mRuntimeHighMat?.Destroy();
        mRuntimeHighMat = Instancing.WithKeyword(m_GrassMat, "_HIGH_EFFECT");
    }

    protected void Draw(EGrassDetail detail, ReadOnlySpan<Matrix4x4> tufts, bool withHighEffect)
    {
        var (mesh, material) = detail switch
        {
            EGrassDetail.High => (m_GrassMesh, withHighEffect ? mRuntimeHighMat : m_GrassMat),
            EGrassDetail.Medium => (m_GrassMesh_Mid, m_GrassMat_Mid),
            _ => (m_GrassMesh_Low, m_GrassMat_Low),
        };
        Instancing.Draw(mesh, material, tufts, Owner.Layer);
    }

    protected override void OnDestroyed() => mRuntimeHighMat?.Destroy();
}

/*
 * Swaps the assets of a TerrainGrass on enabling, keeps the replaced ones in the m_Src fields and
 * puts them back through Restore. The static instance marks the component whose replacements are
 * in force, so enabling another one restores the former first.
 */
using Engine.Rendering;

namespace Client.Scene;

/// <summary>
/// Replaces the meshes and materials of a terrain's grass while it is enabled. If there are several such components, the one that was enabled last
/// counts.
/// </summary>
public sealed class TerrainGrassReset : Component
{
    private static TerrainGrassReset? instance;

    [Authored] public TerrainGrass? m_TerrainGrass;
    [Authored] public Mesh? m_GrassMesh;
    [Authored] public Mesh? m_GrassMesh_Mid;
    [Authored] public Mesh? m_GrassMesh_Low;
    [Authored] public Material? m_GrassMat;
    [Authored] public Material? m_GrassMat_Mid;
    [Authored] public Material? m_GrassMat_Low;

    /// <summary>
    /// Null where no live replacement was given; Restore then leaves that slot alone.
    /// </summary>
    private Mesh? m_SrcMesh, m_SrcMesh_Mid, m_SrcMesh_Low;
    private Material? m_SrcMat, m_SrcMat_Mid, m_SrcMat_Low;

    protected override void OnEnabled()
    {
        // Must run before the exchanges below. Otherwise, on a shared terrain, the former
        // component's replacements would be saved here as the originals.
        instance?.Restore();
        instance = this;
        if (m_TerrainGrass.OrNull() is not { } grass)
            return;
        m_SrcMesh = Exchange(ref grass.m_GrassMesh, m_GrassMesh);
        m_SrcMesh_Mid = Exchange(ref grass.m_GrassMesh_Mid, m_GrassMesh_Mid);
        m_SrcMesh_Low = Exchange(ref grass.m_GrassMesh_Low, m_GrassMesh_Low);
        m_SrcMat = Exchange(ref grass.m_GrassMat, m_GrassMat);
        m_SrcMat_Mid = Exchange(ref grass.m_GrassMat_Mid, m_GrassMat_Mid);
        m_SrcMat_Low = Exchange(ref grass.m_GrassMat_Low, m_GrassMat_Low);
        // The near grass is drawn with a material derived from m_GrassMat, so it must be rebuilt
        // after the swap.
        grass.RefreshHighMaterial();
    }

    protected override void OnDisabled()
    {
        // A displaced component was already restored by its successor; restoring again would
        // overwrite the successor's assets.
        if (instance != this)
            return;
        Restore();
        instance = null;
    }

    /// <summary>Replaces an asset and returns the old one. If there is no replacement, nothing changes.</summary>
    private static T? Exchange<T>(ref T? slot, T? replacement) where T : Asset
    {
        if (!replacement.IsAlive())
            return null;
        T? replaced = slot;
        slot = replacement;
        return replaced;
    }

    private void Restore()
    {
        if (m_TerrainGrass.OrNull() is not { } grass)
            return;
        Exchange(ref grass.m_GrassMesh, m_SrcMesh);
        Exchange(ref grass.m_GrassMesh_Mid, m_SrcMesh_Mid);
        Exchange(ref grass.m_GrassMesh_Low, m_SrcMesh_Low);
        Exchange(ref grass.m_GrassMat, m_SrcMat);
        Exchange(ref grass.m_GrassMat_Mid, m_SrcMat_Mid);
        Exchange(ref grass.m_GrassMat_Low, m_SrcMat_Low);
        grass.RefreshHighMaterial();
    }
}

/*
 * Builds two meshes in the grid's own space, starting at gridCorner: fixed lines, and a fill that
 * changes with the selection. Initialize must run first, since it sets the grid that the other
 * methods read and creates the renderers. After that the building mode calls SetFill while
 * buildings are being placed, and ClearFill otherwise. Lines and fill are both put together in
 * m_Vertices, so each build has to empty it before adding corners.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Rendering;

namespace Client.Homeland;

/// <summary>Draws the lines of the build grid, and green or red cells under the selected buildings. Made by the grid.</summary>
public sealed class HomelandGridOverlayRenderer : Component
{
    public readonly Mesh lineMesh = new("GridLinesMesh");
    public readonly Mesh fillMesh = new("GridFillMesh");

    private readonly HashSet<(int Column, int Row)> m_Cells = [];
    private readonly List<Vector3> m_Vertices = [];
    private readonly List<int> m_Green = [], m_Red = [];
    private HomelandBuildGridData grid = null!;
    private MeshRenderer? fillMeshRenderer;

    public void Initialize(HomelandBuildGridData grid, Transform? parent, float yLine)
    {
        Log.Info("[Homeland] Homeland grid overlay initializing....");
        this.grid = grid;
        Transform.SetParent(parent, keepWorldPlace: false);
        Transform.Position = grid.gridCorner;

        var materials = HomelandMaterialData.Instance.OrNull();
        AddPart("GridLines", lineMesh, [materials?.LineMat]);
        // The order of the materials must match the order in which SetFill adds its submeshes:
        // green first, then red.
        fillMeshRenderer = AddPart("GridFill", fillMesh, [materials?.CanBuildMat, materials?.CanNotBuildMat]);
        BuildLineMesh(yLine);
        ClearFill();
        Log.Info("[Homeland] Homeland grid overlay initialize success!!!");
    }

    /// <summary>The lines face down, so their material must show both sides.</summary>
    public void BuildLineMesh(float y)
    {
        float size = grid.GellSize, half = HomelandConfigUtils.GetInstance().GetGridLineWidth() / 2;
        m_Vertices.Clear();
        // One line more than there are cells closes the far edge: 10 cells need 11 lines. Each is
        // centred on its border, so at 2 with a width of 0.03 it runs from 1.985 to 2.015.
        for (int x = 0; x <= grid.GridCellsX; x++)
            AddRectangle(size * x - half, 0, size * x + half, size * grid.GridCellsZ, y);
        for (int z = 0; z <= grid.GridCellsZ; z++)
            AddRectangle(0, size * z - half, size * grid.GridCellsX, size * z + half, y);

        List<int> triangles = [];
        // Each rectangle has four corners of its own, split into two triangles along the diagonal
        // from k to k + 2.
        for (int k = 0; k < m_Vertices.Count; k += 4)
            triangles.AddRange(k, k + 1, k + 2, k, k + 2, k + 3);
        lineMesh.SetVertices(CollectionsMarshal.AsSpan(m_Vertices));
        lineMesh.SetTriangles(CollectionsMarshal.AsSpan(triangles));
    }

    public void SetFill(List<HomelandBuildingGhost> ghosts)
    {
        ClearFill();
        foreach (var ghost in ghosts)
            grid.WorldBoundsToCellRange(ghost.Obj, out _, out _, out _, m_Cells);
        foreach (var (column, row) in m_Cells)
            AddCell(column, row);
        // With no cells the mesh stays empty and the renderer stays off, as ClearFill left them.
        if (m_Cells.Count == 0 || !fillMeshRenderer.IsAlive())
            return;

        fillMesh.SetVertices(CollectionsMarshal.AsSpan(m_Vertices));
        fillMesh.AddSubMesh(CollectionsMarshal.AsSpan(m_Green));
        // Both submeshes are added even when one is empty, or red cells could take the green
        // material.
        fillMesh.AddSubMesh(CollectionsMarshal.AsSpan(m_Red));
        fillMeshRenderer.RefreshBounds();
        fillMeshRenderer.Enabled = true;
    }

    public void ClearFill()
    {
        m_Cells.Clear();
        m_Vertices.Clear();
        m_Green.Clear();
        m_Red.Clear();
        fillMesh.Clear();
        // The renderer is still null before Initialize and may already be destroyed, so both cases
        // are passed over.
        fillMeshRenderer.OrNull()?.Enabled = false;
    }

    protected override void OnDestroyed()
    {
        lineMesh.Destroy();
        fillMesh.Destroy();
    }

    private MeshRenderer AddPart(string name, Mesh mesh, Material?[] materials)
    {
        var renderer = new SceneObject(name, Transform).AddComponent<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterials, renderer.Shadows) = (mesh, materials, ShadowCasting.Off);
        return renderer;
    }

    private void AddCell(int column, int row)
    {
        // Taken before AddRectangle adds its four corners, so k is the index of the first. The
        // triangles run the opposite way to those of the lines, so the fill faces up.
        int k = m_Vertices.Count;
        float size = grid.GellSize;
        // Cells count from 1: with a size of 2, column 1 covers 0 to 2 and column 3 covers 4 to 6.
        AddRectangle(size * (column - 1), size * (row - 1), size * column, size * row, grid.gridFillY);
        (grid.IsOccupied(column, row) ? m_Red : m_Green).AddRange(k, k + 2, k + 1, k, k + 3, k + 2);
    }

    private void AddRectangle(float fromX, float fromZ, float toX, float toZ, float y)
        => m_Vertices.AddRange(new(fromX, y, fromZ), new(toX, y, fromZ), new(toX, y, toZ), new(fromX, y, toZ));
}

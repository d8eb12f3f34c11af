using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>
/// A field of grass whose tufts were placed in advance. The farther a cell is from the point that the camera looks at, the fewer of its tufts are drawn.
/// </summary>
[UpdateOrder(CameraControl.Order + 10)]
public sealed class GrassInfo : GrassBase
{
    public static bool EnableGrass = true;
    private static readonly List<GrassInfo> s_infos = [];

    [Authored] public Vector2 m_TerrainSize = new(128);
    [Authored] public Texture? lightMap;
    [Authored] public Vector4 lightmapScaleOffset;

    /// <summary>The length of a cell's sides in metres.</summary>
    [Authored] public int m_GrassGrid = 16;

    /// <summary>How many rings of cells are drawn at each level of detail.</summary>
    [Authored] public byte m_HighGrid;
    [Authored] public byte m_MediumGrid = 1;
    [Authored] public byte m_LowGrid = 1;
    [Authored] public List<GrassGrid?> grassGridInfoList = [];

    /// <summary>The number of the outermost ring that is drawn.</summary>
    public int show_distance { get; set; } = -1;

    /// <summary>Draws all fields again, for a photo.</summary>
    public static void InitiativeRenderer() => s_infos.ForEach(field => field.OnLateUpdate());

    /// <summary>Replaces the shader of a material by the one that now has the same name. If the material has its own render queue, it is kept.</summary>
    public static void ResetMaterial(Material material)
    {
        if (material.Shader is not { } shader)
            return;
        if (material.RenderQueue == shader.RenderQueue)
            material.RenderQueue = -1;
        material.Shader = Shader.Find(shader.Name) ?? shader;
    }

    protected override void OnStarted()
    {
        show_distance = m_HighGrid + m_MediumGrid + m_LowGrid;
        RefreshHighMaterial();
    }

    protected override void OnEnabled()
    {
        s_infos.Add(this);
        GrassLight.Add(this, GrassLight.ESource.Field, lightMap, lightmapScaleOffset, m_TerrainSize);
    }

    protected override void OnDisabled()
    {
        s_infos.Remove(this);
        GrassLight.Remove(this);
    }

    protected override void OnLateUpdate()
    {
        if (!EnableGrass || TerrainGrass.TemporarilyClosed || m_GrassGrid < 1 || TerrainGrass.GetMainCamer(out m_CenterPos) is not { } camera)
            return;
        var planes = TerrainGrass.CalculateFrustumPlanes(camera);
        foreach (var cell in grassGridInfoList)
        {
            if (cell == null)
                continue;
            int ring = Math.Max(CellsBetween(m_CenterPos.X, cell.center_pos.X), CellsBetween(m_CenterPos.Z, cell.center_pos.Z));
            if (ring > show_distance || !planes.Touches(cell.bounds))
                continue;
            var (detail, tufts) = ring <= m_HighGrid ? (EGrassDetail.High, cell.grassMaterix4X4)
                : ring <= m_HighGrid + m_MediumGrid ? (EGrassDetail.Medium, cell.grassMaterix4X4_Mid)
                : (EGrassDetail.Low, cell.grassMaterix4X4_Low);
            Draw(detail, tufts, withHighEffect: true);
        }
    }

    private int CellsBetween(float a, float b) => Math.Abs((int)a / m_GrassGrid - (int)b / m_GrassGrid);
}

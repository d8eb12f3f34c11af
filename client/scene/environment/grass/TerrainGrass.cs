using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>
/// Draws the grass of a terrain. The cells form square rings around the point that the camera looks at. The farther a ring is away, the less grass it has.
/// </summary>
[UpdateOrder(CameraControl.Order + 10)]
public sealed class TerrainGrass : GrassBase
{
    /// <summary>The height that is stored where there is no grass.</summary>
    public const float GrassHeightInvalid = -10000;
    private const float FocusAhead = 5;

    public static bool EnableGrass = true;
    public static bool EnableCompleteEffect = true;
    public static bool TemporarilyClosed;
    public static int addGridHigh;
    public static int addGridMed;
    public static int addGridLow;

    private static TerrainGrass? s_Inst;
    private static long FrameCount;
    private static Frustum CamPlanes;

    /// <summary>The lengths of the sides of the terrain and of a cell, in metres.</summary>
    [Authored] public int m_TerrainSize = 1024;
    [Authored] public ushort m_GridSize = 16;

    /// <summary>The light map. Without it no grass is drawn.</summary>
    [Authored] public Texture2D? m_GrassInfoTexture;
    [Authored] public float m_GrassScale = 1.1f;

    /// <summary>How many rings of cells are drawn at each level of detail. On better devices, more are added.</summary>
    [Authored] public byte m_HighGrid = 1;
    [Authored] public byte m_MediumGrid = 1;
    [Authored] public byte m_LowGrid = 1;
    [Authored] public TerrainGrassGrid?[] m_SavedGrids = [];

    private TerrainGrassGrid?[,] m_Grids = new TerrainGrassGrid?[0, 0];

    /// <summary>Draws the grass again, for a photo.</summary>
    public static void InitiativeRenderer() => s_Inst?.OnLateUpdate();

    public static Camera? GetMainCamer(out Vector3 focus)
    {
        var camera = Camera.Main;
        if (camera == null)
            focus = Vector3.Zero;
        else if (CameraControl.instance is { } control && control.mainCamera == camera)
            focus = control.targetPosition;
        else
            focus = camera.Transform.Position + camera.Transform.Forward * FocusAhead;
        return camera;
    }

    /// <summary>Returns the view frustum of the camera. If this is called for several cameras in a frame, all calls return that of the first.</summary>
    public static Frustum CalculateFrustumPlanes(Camera camera)
    {
        if (FrameCount != Time.Frame)
            (FrameCount, CamPlanes) = (Time.Frame, camera.Frustum);
        return CamPlanes;
    }

    /// <summary>Returns the level of detail of a ring, or null if the ring isn't drawn.</summary>
    public EGrassDetail? DetailOf(int ring)
    {
        int high = m_HighGrid + addGridHigh, medium = high + m_MediumGrid + addGridMed;
        return ring > LastRing ? null : ring <= high ? EGrassDetail.High : ring <= medium ? EGrassDetail.Medium : EGrassDetail.Low;
    }

    private int LastRing => m_HighGrid + addGridHigh + m_MediumGrid + addGridMed + m_LowGrid + addGridLow;

    protected override void OnCreated()
    {
        int count = m_TerrainSize < 2 || m_GridSize < 2 ? 0 : m_TerrainSize / m_GridSize;
        m_Grids = new TerrainGrassGrid?[count, count];
        foreach (var cell in m_SavedGrids)
            if (cell != null && cell.x < count && cell.z < count)
                m_Grids[cell.x, cell.z] = cell;
        RefreshHighMaterial();
    }

    protected override void OnEnabled()
    {
        s_Inst = this;
        if (m_GrassInfoTexture.IsAlive())
            GrassLight.Add(this, GrassLight.ESource.Terrain, m_GrassInfoTexture, new Vector4(1, 1, 0, 0), new Vector2(m_TerrainSize));
    }

    protected override void OnDisabled()
    {
        if (s_Inst == this)
            s_Inst = null;
        GrassLight.Remove(this);
    }

    protected override void OnLateUpdate()
    {
        if (!EnableGrass || TemporarilyClosed || !m_GrassInfoTexture.IsAlive() || m_Grids.Length == 0 || GetMainCamer(out m_CenterPos) is not { } camera)
            return;
        var planes = CalculateFrustumPlanes(camera);
        int centreX = (int)m_CenterPos.X / m_GridSize, centreZ = (int)m_CenterPos.Z / m_GridSize, reach = LastRing, last = m_Grids.GetLength(0) - 1;
        for (int x = Math.Max(centreX - reach, 0); x <= Math.Min(centreX + reach, last); x++)
            for (int z = Math.Max(centreZ - reach, 0); z <= Math.Min(centreZ + reach, last); z++)
                if (m_Grids[x, z] is { } cell && planes.Touches(cell.BoundsFor(m_GridSize)))
                    DrawCell(cell, ring: Math.Max(Math.Abs(x - centreX), Math.Abs(z - centreZ)));
    }

    private void DrawCell(TerrainGrassGrid cell, int ring)
    {
        if (DetailOf(ring) is not { } detail)
            return;
        var density = detail == EGrassDetail.High && !EnableCompleteEffect ? EGrassDetail.Medium : detail;
        Draw(detail, cell.Tufts(density, m_GridSize, m_GrassScale), withHighEffect: ring == 0 || EnableCompleteEffect);
    }
}

/*
 * Tests the pieces that dress a scene: ground shadows, grass, ground tags, rain on the camera and
 * material changes. Each test builds its few objects by hand on a TestClient, without bundles, and
 * sets their fields directly. Frames are run only where a component needs them to register, to
 * blend or to be destroyed.
 */
using System.Numerics;
using Client.Scene;
using Engine;
using Engine.Rendering;
using Zk.ShaderUtils;

namespace Tests;

public sealed class EnvironmentTests : IDisposable
{
    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    private static T Add<T>() where T : Component, new() => new SceneObject(typeof(T).Name).AddComponent<T>();

    [Fact]
    public void AShadowKeepsItsSlotWhileOthersGo()
    {
        var draw = Add<ShadowDraw>();
        int[] slots = [.. Enumerable.Range(1, 3).Select(x => draw.AddShadow(new Vector3(x, 0, 0), 1))];

        // Removing a slot twice must do no harm, and Shrink must not renumber the slots still in
        // use. Of x = 1, 2 and 3 the first goes and the third moves to 30, while the update of the
        // removed slot is ignored, which leaves 2 and 30.
        draw.RemoveShadow(slots[0]);
        draw.RemoveShadow(slots[0]);
        draw.Shrink();
        draw.UpdatePos(slots[2], new Vector3(30, 0, 0));
        draw.UpdatePos(slots[0], new Vector3(99, 0, 0));

        Assert.Equal([2f, 30f], draw.shadows.ToArray().Select(shadow => shadow.Translation.X).Order());
        // A freed number is given out again, so whoever removes a shadow must not go on using its
        // slot.
        Assert.Equal(slots[0], draw.AddShadow(Vector3.Zero, 1));
    }

    [Fact]
    public void QueuedShadowsBecomeOneMeshThatFollowsTheirNumber()
    {
        var parent = new SceneObject("Parent").Transform;
        parent.LocalScale = new Vector3(2);
        SimpleShadow[] shadows = [new(), new()];
        foreach (var shadow in shadows)
            shadow.Init(new SceneObject("Model", parent).Transform, factor: 1, checkGroundHeight: false);
        var holder = new SceneObject("Shadows");
        var renderer = holder.AddComponent<MeshRenderer>();
        var joined = holder.AddComponent<ShadowMesh>();

        // Each shadow takes six indices, so the mesh has 12 and then 6. The second round shows
        // that CreateGeometry starts from an empty queue and doesn't keep the shadows of the round
        // before.
        foreach (int count in (int[])[2, 1])
        {
            foreach (var shadow in shadows[..count])
            {
                shadow.OnUpdate();
                joined.AddShadow(shadow);
            }

            joined.CreateGeometry();
            Assert.Equal(count * 6, renderer.Mesh!.IndexCount);
            Assert.Equal(new Vector3(-0.5f, 0.02f, 0), renderer.Mesh.Vertices[0]);
        }
    }

    /// <summary>
    /// The heights equal their index, so they name the tuft. Index 1 is invalid and isn't counted,
    /// which leaves 0, 2, 3, 4, 5, 6, 7, 8. Every third of these from the first gives 0, 4, 7, from
    /// the second 2, 5, 8 and from the third 3, 6. Low draws the first group, Medium two and High
    /// all three.
    /// </summary>
    [Theory]
    [InlineData(EGrassDetail.Low, new[] { 0f, 4, 7 })]
    [InlineData(EGrassDetail.Medium, new[] { 0f, 4, 7, 2, 5, 8 })]
    [InlineData(EGrassDetail.High, new[] { 0f, 4, 7, 2, 5, 8, 3, 6 })]
    public void ThinnerGrassLeavesOutEveryThirdTuft(EGrassDetail density, float[] heights)
    {
        var cell = new TerrainGrassGrid { x = 2, z = 1, heights = [0, TerrainGrass.GrassHeightInvalid, 2, 3, 4, 5, 6, 7, 8] };

        Vector3[] tufts = [.. cell.Tufts(density, gridSize: 3, scale: 1).ToArray().Select(tuft => tuft.Translation)];

        Assert.Equal(heights, tufts.Select(tuft => tuft.Y));
        // The cell at (2, 1) starts at x = 2 * 3 = 6 and z = 1 * 3 = 3, and the heights run along
        // z first. Index 7 therefore stands at x = 6 + 7 / 3 = 8 and z = 3 + 7 % 3 = 4.
        Assert.All(tufts, tuft => Assert.Equal((6 + (int)tuft.Y / 3, 3 + (int)tuft.Y % 3), ((int)tuft.X, (int)tuft.Z)));
    }

    [Fact]
    public void TheGrassGetsItsOwnLookBackAfterTwoReplacements()
    {
        var grass = Add<TerrainGrass>();
        Mesh own = grass.m_GrassMesh = new Mesh("own");
        TerrainGrassReset[] resets = [Add<TerrainGrassReset>(), Add<TerrainGrassReset>()];
        // Switched off before the fields are set, so that no replacement happens until the test
        // asks for it.
        foreach (var reset in resets)
            (reset.Enabled, reset.m_TerrainGrass, reset.m_GrassMesh) = (false, grass, new Mesh("other"));

        (resets[0].Enabled, resets[1].Enabled, resets[0].Enabled) = (true, true, false);
        Assert.Same(resets[1].m_GrassMesh, grass.m_GrassMesh);
        resets[1].Enabled = false;
        Assert.Same(own, grass.m_GrassMesh);
    }

    [Theory]
    [InlineData(10, 20, "sand")]
    [InlineData(20, 10, "")]
    [InlineData(-5, 0, "")]
    [InlineData(500, 0, "")]
    public void TheGroundTagIsReadAlongZFirst(float x, float z, string tag)
    {
        var terrain = Add<TerrainTextureInfo>();
        (terrain.m_ControlTexture, terrain.m_Control_G, terrain.m_TerrainLayers) = (new Texture2D(64, 64), "sand", new byte[64 * 64]);
        // The expected tag fits two units to a texel, with z as the inner index: (10, 20) gives 20
        // / 2 + 64 * (10 / 2) = 330, the entry set here. Swapped, (20, 10) gives 5 + 64 * 10 =
        // 645, which holds 0 and has no tag. Positions outside the texture have none either.
        terrain.m_TerrainLayers[10 + 64 * 5] = 2;
        FrameLoop.RunFrame(0.01);

        Assert.Equal(tag, TerrainTextureInfo.GetTagByPos(x, z));
    }

    [Fact]
    public void RainThatBeganWhileLoadingReachesTheNextScene()
    {
        var camera = new SceneObject("Camera").Transform;
        SceneCameraEffect.EnablerRainCameraEffect(camera, active: true);
        var scene = new SceneObject("Scene");
        // Inactive while it is put together, so the effect starts only when its list of drops is
        // filled.
        scene.SetActive(false);
        var drops = new SceneObject("Drops", scene.Transform);
        scene.AddComponent<SceneCameraEffect>().m_CameraRainEffects.Add(drops.Transform);

        scene.SetActive(true);
        Assert.True(drops.IsActive && drops.Transform.Parent == camera);
        // The drops hang under the camera by now and wouldn't go with the scene's children, so the
        // effect itself has to take them along.
        scene.DestroyNow();
        FrameLoop.RunFrame(0.01);
        Assert.False(drops.IsAlive());
    }

    [Fact]
    public void MaterialChangesBlendOrHoldAtOnce()
    {
        var material = new Material("World/Lit");
        List<ShaderPropertyInfo> changes =
        [
            new() { name = "_Gloss", float_value = 1, duration = 0.5f },
            new() { name = "_MainTex", tex_value = Texture2D.Red, duration = 0.5f },
            new() { name = "_Unknown", float_value = 1 },
            new() { name = "CUTOUT", type = EShaderPropertyType.EnableKeyword },
        ];

        ShaderPropertyInfo.Replace(material, Shader.Find("World/Plant"), changes);
        // The material uses another shader than the one named, so none of the changes may touch
        // it.
        Assert.False(material.HasKeyword("CUTOUT"));
        ShaderPropertyInfo.Replace(material, material.Shader, changes);
        Assert.True(material.HasKeyword("CUTOUT") && material.MainTexture == Texture2D.Red && !material.HasProperty("_Unknown"));
        // The float starts from its old value of 0.3 and reaches 1 after half a second. The
        // keyword and the texture can't be blended and hold at once, the texture even with a
        // duration, and the unknown property is skipped.
        Assert.Equal(0.3f, material.GetFloat("_Gloss"));
        Frames.RunSeconds(0.6);
        Assert.Equal(1, material.GetFloat("_Gloss"), 0.001f);
    }
}

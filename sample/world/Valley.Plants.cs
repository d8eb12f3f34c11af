using System.Numerics;
using Client.Scene;
using Engine;
using Engine.Rendering;

namespace Sample.World;

// The part for the trees and the meadow.
public sealed partial class Valley
{
    private void MakeWoods()
    {
        var bark = new Material("World/Lit") { MainTexture = Textures.Bark() };
        var green = Leaves(new Color(0.14f, 0.27f, 0.13f), new Color(0.44f, 0.59f, 0.27f), 1);
        var fresh = Leaves(new Color(0.24f, 0.35f, 0.13f), new Color(0.6f, 0.67f, 0.31f), 2);
        var blossom = Leaves(new Color(0.78f, 0.45f, 0.55f), new Color(1, 0.86f, 0.9f), 3);
        foreach (var crown in (ReadOnlySpan<Material>)[green, fresh, blossom])
            crown.SetFloat("_Cull", (float)CullMode.Back);
        var needles = Leaves(new Color(0.08f, 0.19f, 0.12f), new Color(0.26f, 0.42f, 0.24f), 4);

        // Detailed meshes for trees near the path, and simple ones for distant trees.
        Mesh[] near = [Trees.Broad(1, 10, 190), Trees.Broad(2, 11, 190), Trees.Broad(3, 9, 190)];
        Mesh[] far = [Trees.Broad(4, 10, 46, isFar: true), Trees.Broad(5, 11, 46, isFar: true)];
        Mesh nearPine = Trees.Conifer(1, 14, 15), farPine = Trees.Conifer(2, 14, 7);

        foreach (var (x, z, size, kind) in (ReadOnlySpan<(float, float, float, int)>)
            [(-16, -20, 1.05f, 0), (14.5f, -16, 0.8f, 2), (-25, 0, 1.05f, 1), (-33, -12, 1.2f, 0), (-8, 32, 0.7f, 2), (-57, 60, 1.1f, 0), (-27, 78, 1, 1),
                (-40, 60, 0.6f, 2), (17, 62, 0.8f, 2), (10, 74, 0.9f, 1), (-56, 42, 1, 1), (-14, 66, 0.9f, 0)])
            Plant(near[(int)(x * x) % 3], far[0], x, z, size, x * 7, bark, kind == 2 ? blossom : kind == 1 ? fresh : green);

        var stone = new Material("World/Lit") { MainTexture = Textures.Rock() };
        Mesh[] boulders = [Trees.Boulder(1), Trees.Boulder(2), Trees.Boulder(3)];
        var random = new Random(21);
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(10, -29, 1), (11.6f, -28, 0.55f), (-5.5f, -24, 0.8f), (16, 3, 1.5f), (18, 4.5f, 0.9f),
            (14, 8, 0.7f), (-12, 8, 1.1f), (17, -24, 1.3f), (22, 1, 1)])
            Plant(boulders[random.Next(3)], boulders[0], x, z, size, random.Next(360), stone, stone);

        for (int i = 0; i < 5200 && _root.ChildCount < 1100; i++)
        {
            float reach = 60 + 330 * random.NextSingle(), angle = random.NextSingle() * MathF.Tau;
            float x = MathF.Cos(angle) * reach, z = 40 + MathF.Sin(angle) * reach, height = Ground.HeightAt(x, z);
            bool grows = Noise.Layers(x / 60 + 9, z / 60, 2) > -0.12f && height is > 1.6f and < 150 && Ground.NormalAt(x, z, 2).Y > (height > 12 ? 0.5f : 0.72f)
                && Ground.PathDistance(new Vector2(x, z)) > 7;
            if (!grows || Vector2.Distance(new Vector2(x, z), new Vector2(-34, 52)) < 34 || z < 0 && MathF.Abs(x) < 20)
                continue;
            bool pine = height > 20 + random.NextSingle() * 25 || random.Next(5) == 0;
            Plant(pine ? nearPine : near[i % 3], pine ? farPine : far[i % 2], x, z, 0.75f + random.NextSingle() * 0.6f, random.Next(360), bark, pine ? needles : i % 4 == 0 ? fresh : green);
        }
    }

    private void Plant(Mesh mesh, Mesh farMesh, float x, float z, float size, float yaw, Material bark, Material leaves)
    {
        var tree = new SceneObject("Tree", _root);
        tree.Transform.LocalPosition = Ground.PlaceAt(x, z) - new Vector3(0, 0.15f, 0);
        tree.Transform.LocalScale = new Vector3(size);
        tree.Transform.LocalEulerAngles = new Vector3(0, yaw, 0);
        var renderer = tree.AddComponent<MeshRenderer>();
        renderer.Mesh = mesh;
        renderer.FarMesh = farMesh;
        renderer.FarDistance = 60;
        renderer.SharedMaterials = [bark, leaves];
    }

    private static Material Leaves(Color dark, Color light, int seed)
    {
        var material = new Material("World/Plant") { MainTexture = Textures.Leaves(dark, light, seed) };
        material.SetFloat("_Sway", 0.12f);
        return material;
    }

    private void MakeMeadow()
    {
        var field = new SceneObject("Meadow", _root).AddComponent<GrassInfo>();
        field.m_GrassMat = field.m_GrassMat_Mid = field.m_GrassMat_Low = new Material("World/Grass");
        Mesh[] tufts = Trees.Tufts();
        (field.m_GrassMesh, field.m_GrassMesh_Mid, field.m_GrassMesh_Low) = (tufts[0], tufts[1], tufts[2]);
        for (int z = -64; z < 96; z += field.m_GrassGrid)
            for (int x = -80; x < 48; x += field.m_GrassGrid)
                field.grassGridInfoList.Add(Grow(x, z, field.m_GrassGrid));
    }

    private static GrassGrid Grow(int fromX, int fromZ, int size)
    {
        var random = new Random(fromX * 7919 + fromZ);
        List<Matrix4x4> tufts = [];
        for (int i = 0; i < size * size; i++)
        {
            var spot = new Vector2(fromX + random.NextSingle() * size, fromZ + random.NextSingle() * size);
            Vector3 place = Ground.PlaceAt(spot.X, spot.Y);
            if (place.Y > 1.2f && Ground.PathDistance(spot) > 2.6f && Ground.NormalAt(spot.X, spot.Y).Y > 0.78f)
                tufts.Add(Matrix4x4.CreateRotationY(random.NextSingle() * MathF.Tau) with { Translation = place });
        }

        return new GrassGrid
        {
            center_pos = Ground.PlaceAt(fromX + size / 2f, fromZ + size / 2f),
            grassMaterix4X4 = [.. tufts],
            grassMaterix4X4_Mid = [.. tufts.Take(tufts.Count * 2 / 3)],
            grassMaterix4X4_Low = [.. tufts.Take(tufts.Count / 3)],
        };
    }
}

using System.Numerics;
using Client.Scene;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Sample.Characters;

namespace Sample.World;

public enum Weather { Day, Dusk, Rain }

/// <summary>A complete landscape made by code: ground, lake, trees, a village and people. Used by scenes and benchmarks of the drawing.</summary>
public sealed partial class Valley
{

    private readonly Transform _root = new SceneObject("Valley").Transform;
    private readonly Material _ground = new("World/Terrain");
    private readonly Material _water = new("World/Water");
    private readonly Material _lamp = new("World/Lit");
    private readonly Material _sky = new("Sky/Clouds");
    private readonly List<Light> _lampLights = [];
    private Light _sun = null!;
    private ParticleSystem _rain = null!;
    private ParticleSystem _fireflies = null!;

    public Material Water => _water;

    public void Make(int people = 30)
    {
        _sun = new SceneObject("Sun", _root).AddComponent<Light>();
        _ground.SetTexture("_GrassTex", Textures.Grass());
        _ground.SetTexture("_RockTex", Textures.Rock());
        _ground.SetTexture("_EarthTex", Textures.Earth());
        _ground.SetTexture("_SandTex", Textures.Sand());
        Ground.Make(_ground, _root);
        Ground.MakeWater(_water, _root);
        MakeMirror();
        MakeVillage();
        MakeWoods();
        MakeMeadow();
        MakePeople(people);
        MakeWeather();
        RenderSettings.Current.Skybox = _sky;
        Set(Weather.Day);
    }

    private void MakeMirror()
    {
        var mirror = _root.Owner.AddComponent<PlanarReflections>();
        (mirror.target, mirror.m_planeOffset, mirror.m_DisableTranDiry) = (_root.Owner, Ground.WaterHeight, true);
        mirror.m_settings.m_ResolutionMultiplier = PlanarReflections.ResolutionMulltiplier.Half;
        mirror.m_settings.m_ReflectLayers = ~(1 << 4);
        mirror.Enabled = !QualitySettings.Current.Lean;
    }

    private void MakeVillage()
    {
        _lamp.SetColor("_GlowColor", new Color(1, 0.75f, 0.45f, 0));
        var tiles = new Material("World/Lit") { MainTexture = Textures.RoofTiles() };
        tiles.SetFloat("_Shine", 0.12f);
        var materials = new HouseMaterials(
            tiles,
            new Material("World/Lit") { MainTexture = Textures.Plaster() },
            new Material("World/Lit") { MainTexture = Textures.Plaster() },
            new Material("World/Lit") { MainTexture = Textures.Rock(), Color = new Color(1.15f, 1.12f, 1.05f) },
            _lamp);

        foreach (var (storey, height) in Houses.Tower(6.4f, 5))
            Put(storey, "Tower", -50, 74, 155, materials, height);
        Put(Houses.Hall(12, 7.5f, 3.8f), "Hall", -33, 66, 178, materials);
        Put(Houses.Hall(7.5f, 5.5f), "House", -48, 50, 115, materials);
        Put(Houses.Hall(6.5f, 5), "House", -21, 58, 215, materials);
        Put(Houses.Hall(6, 5), "House", -44, 38, 65, materials);
        Put(Houses.Hall(6.8f, 5.2f), "House", -17, 43, 255, materials);
        Put(Houses.Gate(5.6f), "Gate", -18.5f, 30.5f, 38, materials);
        Put(Houses.Hall(4.2f, 4.2f, 2.8f), "Pavilion", 14, 50, 215, materials);
    }

    private void Put(Houses house, string name, float x, float z, float yaw, HouseMaterials materials, float above = 0)
    {
        var built = house.Build(name, _root, Ground.PlaceAt(x, z) + new Vector3(0, above, 0), yaw, materials);
        if (above > 0)
            return;

        var lamp = new SceneObject("Lamp", built.Transform);
        lamp.Transform.LocalPosition = new Vector3(0, 2.8f, -6);
        var light = lamp.AddComponent<Light>();
        light.Kind = LightKind.Point;
        light.Range = 13;
        light.Color = new Color(1, 0.66f, 0.36f);
        light.Intensity = 0;
        _lampLights.Add(light);
    }

    private void MakePeople(int count)
    {
        var random = new Random(7);
        for (int i = 0; i < count; i++)
        {
            // Twelve different appearances are enough for a crowd. People with the same appearance share their meshes.
            var look = FigureLook.Of(i % 12 + 3) with { IsCoarse = true };
            var person = Figure.Make("Person", look, swings: false);
            person.Transform.SetParent(_root, keepWorldPlace: false);
            if (i % 3 == 0)
            {
                Gather(person.Transform, i, random);
                continue;
            }

            var stroll = person.AddComponent<Stroll>();
            stroll.Part = 0.14f + 0.8f * i / count;
            stroll.Beside = (random.NextSingle() - 0.5f) * 3.4f;
            stroll.Speed = (random.NextSingle() < 0.35f ? -1 : 1) * (1.1f + random.NextSingle() * 0.4f);
        }
    }

    // Moves people to small groups that stand and talk next to the path.
    private static void Gather(Transform person, int index, Random random)
    {
        int group = index / 9;
        Vector2[] middles = [new(-7, -16), new(9, -1), new(-24, 47), new(6, 22)];
        var middle = middles[group % middles.Length] + new Vector2(group / middles.Length * 3, 0);
        float angle = index / 3 % 3 * MathF.Tau / 3 + random.NextSingle() * 0.5f;
        var away = new Vector2(MathF.Sin(angle), MathF.Cos(angle));
        person.Position = Ground.PlaceAt(middle.X + away.X * 0.8f, middle.Y + away.Y * 0.8f);
        person.Rotation = Rotations.Look(new Vector3(-away.X, 0, -away.Y));
        person.GetComponent<Animator>()!.Play(index % 2 == 0 ? "Talk" : "Stand", 0, random.NextSingle());
    }
}

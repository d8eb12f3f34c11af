/*
 * Sets up one scene with ten characters and a camera of its own, then times whole drawn frames.
 * Run takes the base figure first; Compare then switches one feature at a time, times a frame in
 * both states and leaves the feature in the state that the following figures build on. Several
 * switches are static, so a later figure depends on how the earlier ones were left.
 */
using System.Numerics;
using Client.Entity;
using Client.Scene;
using Engine;
using Engine.Rendering;

namespace Bench;

/// <summary>The meadow by its pond with ten characters at the lowest grade, and what each feature of the environment adds to such a frame.</summary>
public sealed class EnvironmentBenchmark : IBenchmark
{
    private const int Field = 1002;
    private const int Guard = 1003;
    private const int Characters = 10;

    private static readonly Vector3 s_place = new(88, 11.5f, 34);

    public void Run(Figures figures)
    {
        using var game = new SceneGame(Field, s_place);
        AddCharacters();
        figures.Add($"field with water and {Characters} characters, 1280 x 720, lowest", FrameTime(), "ms", "< 33");
        // Read after FrameTime has drawn frames, and before Compare changes what is drawn.
        figures.Add("triangles drawn in it", Drawing.Statistics.Triangles, "");
        Compare(figures, "grass", on => TerrainGrass.EnableGrass = on, staysOn: true);
        Compare(figures, "blob shadows", ShadowDraw.Show, staysOn: true);
        Compare(figures, "mirror of the pond", on => WaterReflection.s_enable = on);
        Compare(figures, "own shadow map", on => VarpZkUserShadow.Enable = on);
        // The copy is made once, before Compare runs; only its SetActive is passed on.
        Compare(figures, "cloud layer", Sample.SampleContent.Open("prefab/normal/weather.bundle").Load<SceneObject>()!.Copy().SetActive);
        foreach (string weather in (string[])["mist", "rain"])
            Compare(figures, weather, on => Light(on ? weather : "day"));
    }

    /// <summary>Puts them before the camera and begins to draw.</summary>
    private static void AddCharacters()
    {
        for (int i = 0; i < Characters; i++)
            SceneGame.Add(100 + i, EEntityType.NPC, s_place + new Vector3(i / 5 * 2 + 1, 0, i % 5 - 1), Guard);
        var npcs = EntityManager.GetInstance().allEntity.Skip(1).OfType<CharacterEntity>().ToList();
        SceneGame.RunUntil(() => npcs.TrueForAll(npc => npc.m_CurAlpha == 1));
        VarpZkUserShadow.SetTarget(npcs[0].trans);
        Camera own = new SceneObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        own.CopyFrom(Camera.Main!);
        Camera.Main!.Enabled = false;
        own.Transform.SetWorldPlace(s_place + new Vector3(-6, 3, -3), Rotations.FromEuler(12, 60, 0));
        Drawing.IsOn = true;
    }

    private static void Light(string lighting)
    {
        GameSceneManager.GetInstance().ChangeSceneLight(lighting);
        // Frames run until the main light hangs under a parent with the new name, so that no
        // figure mixes two lightings.
        SceneGame.RunUntil(() => SceneMainLight.light_tran?.Parent?.Name == lighting);
    }

    /// <summary>
    /// The client is told that 1/30 s passes in each frame, while the figure is the real time that
    /// the frame took.
    /// </summary>
    private static double FrameTime() => Figures.Milliseconds(() => FrameLoop.RunFrame(1 / 30.0), rounds: 30);

    private static void Compare(Figures figures, string feature, Action<bool> show, bool staysOn = false)
    {
        // The state to keep comes last: off, on with staysOn, and on, off without it. For "rain"
        // this means rain first, then back to "day".
        foreach (bool on in (bool[])[!staysOn, staysOn])
        {
            show(on);
            figures.Add($"{feature} {(on ? "on" : "off")}", FrameTime(), "ms");
        }
    }
}

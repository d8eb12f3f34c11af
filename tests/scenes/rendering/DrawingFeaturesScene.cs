/*
 * Builds a small stage with a floor, a box, a ball and a person, and proves for one drawing
 * feature after another that switching it on changes the picture as expected. Build sets up the
 * stage, and the Add… methods register a Feature each time they call Add. Play then takes a
 * picture with the feature off and one with it on and hands both to the feature's check. The
 * checks measure fixed pixels through At, Light, Changed and Sharpness, so they depend on the
 * camera and the places chosen in Build. Features share objects and global settings, so each
 * switch must fully restore its off state.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Pictures;
using Engine.Rendering;
using Sample.Characters;
using Sample.World;

namespace Watched;

/// <summary>Every feature of the drawing, switched on and off in turn on one small stage.</summary>
public sealed partial class DrawingFeaturesScene : WatchedScene
{
    /// <summary>
    /// Filled by Add during Build and played in the same order, which matters because later
    /// features build on the off states of earlier ones.
    /// </summary>
    private readonly List<Feature> _features = [];
    private Camera _camera = null!;
    private Light _sun = null!;

    /// <summary>
    /// ShowsWell gets the off picture first and the on picture second. Name is also the key under
    /// which Play finds the on picture again, so two features must not share one.
    /// </summary>
    private sealed record Feature(string Name, Action<bool> Switch, Func<Picture, Picture, bool> ShowsWell, string WhatShouldBe);

    public override void Build()
    {
        _camera = new SceneObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        // Moving the camera or anything on the stage shifts what the checks look at: they expect
        // the ball near pixel (860, 400), the person near (640, 380) and the box near (330, 420).
        _camera.Transform.Position = new Vector3(0, 2.2f, -7);
        _camera.Transform.LookAt(new Vector3(0, 0.9f, 0));
        _camera.FieldOfView = 45;
        _sun = new SceneObject("Sun").AddComponent<Light>();
        _sun.Transform.EulerAngles = new Vector3(42, 50, 0);
        _sun.Intensity = 1.6f;

        var floor = Put(MeshShapes.Plane(30, 30, 6, 6), Vector3.Zero, new Color(0.55f, 0.56f, 0.5f));
        Put(MeshShapes.UnitBox, new Vector3(-2.4f, 0.5f, 0), new Color(0.75f, 0.3f, 0.22f));
        var ball = Put(MeshShapes.UnitSphere, new Vector3(2.3f, 0.7f, 0), new Color(0.82f, 0.8f, 0.72f));
        ball.Transform.LocalScale = new Vector3(1.4f);
        var person = MakePerson();

        AddLightFeatures(floor, ball);
        AddSurfaceFeatures(ball, person);
        AddMaterialStates(ball, person);
        AddScaledParticles();
        AddEffectFeatures();
        AddPictureFeatures(person);
    }

    public override IEnumerator Play(Watch watch)
    {
        foreach (var feature in _features)
        {
            feature.Switch(false);
            // A window gets longer waits so that a viewer can follow; off screen two frames must
            // be enough for a change to show.
            yield return watch.Frames(watch.InWindow ? 60 : 2);
            // The capture reads the screen, so the frame with the feature off has to be drawn
            // first.
            yield return watch.Drawn();
            var off = ScreenCapture.Take();
            feature.Switch(true);
            yield return watch.Frames(watch.InWindow ? 90 : 2);
            yield return watch.Picture(feature.Name);
            watch.Check(feature.ShowsWell(off, watch.Pictures[feature.Name]), $"{feature.Name}: {feature.WhatShouldBe}");
            // Leaves the stage as it was, or this feature would show in both pictures of the next
            // one.
            feature.Switch(false);
        }
        // The renderer data is reached statically and does not belong to this scene, so the
        // outline features added in Build must be taken out again. This empties the whole list.
        RendererData.All[0].Features.Clear();
    }

    private void AddLightFeatures(MeshRenderer floor, MeshRenderer ball)
    {
        var air = RenderSettings.Current;
        air.FogStart = 300;
        air.FogEnd = 1000;
        _sun.CastsShadows = false;
        Add("shadows", on => _sun.CastsShadows = on, (off, on) => Light(off, 462, 447) - Light(on, 462, 447) > 0.1f, "the box throws its shadow on the floor");
        // Off, the fog starts at 300, far behind the 30 × 30 floor. On, it runs from 2 to 16, and
        // the box stands about 7.6 from the camera. Fog pulls the box's red and blue together, so
        // the check wants their gap to shrink by more than 0.2.
        Add("fog", on => (air.FogStart, air.FogEnd, air.FogHeight) = on ? (2, 16, 50) : (300, 1000, 50),
            (off, on) => At(off, 330, 420).R - At(off, 330, 420).B > At(on, 330, 420).R - At(on, 330, 420).B + 0.2f, "the box fades into the air");

        var lamp = new SceneObject("Lamp").AddComponent<Light>();
        lamp.Kind = LightKind.Point;
        lamp.Color = new Color(0.3f, 0.5f, 1);
        lamp.Intensity = 30;
        lamp.Range = 4;
        lamp.Transform.Position = new Vector3(0, 0.7f, -2);
        Add("lamp", on => lamp.Enabled = on, (off, on) => At(on, 640, 560).B - At(off, 640, 560).B > 0.1f, "the lamp colours the floor before it");
        // ~(1 << 7) has every bit but the seventh layer's, and -1 has all of them. The ball is put
        // on layer 7 below; the second point of the check lies on the floor, which must keep its
        // light.
        Add("light by layer", on => _sun.CullingMask = on ? ~(1 << 7) : -1, (off, on) => Light(off, 860, 400) - Light(on, 860, 400) > 0.1f && Light(off, 100, 600) - Light(on, 100, 600) < 0.02f,
            "the sun leaves out the ball alone");
        ball.Owner.Layer = 7;

        // Two texels with point filtering give a hard border between a dark and a bright half,
        // with no blend that could blur the comparison.
        var map = new Texture2D(2, 1) { Filter = TextureFilter.Point };
        map.SetPixel(0, 0, new Color32(20, 20, 20));
        map.SetPixel(1, 0, new Color32(255, 190, 120));
        air.Lightmaps = [new Lightmap { Color = map }];
        Add("lightmap", on => floor.LightmapIndex = on ? 0 : -1, (off, on) => Light(on, 1150, 600) - Light(on, 100, 600) > 0.08f, "the floor's right half is bright, its left half dark");
    }

    private void AddSurfaceFeatures(MeshRenderer ball, SkinnedRenderer person)
    {
        var bumps = new Texture2D(64, 64, levels: true);
        for (int i = 0; i < 64 * 64; i++)
            bumps.Pixels[i] = (i / 8 + i / 64 / 8) % 2 == 0 ? new Color32(200, 128, 220) : new Color32(56, 128, 220);
        ball.SharedMaterial!.SetTexture("_BumpMap", bumps);
        Add("normal map", on => ball.SharedMaterial!.SetKeyword("NORMAL_MAP", on), (off, on) => Changed(off, on, 800, 320, 130, 150) > 0.3f, "the ball is rough");

        var block = new PropertyBlock();
        block.SetColor("_Color", new Color(0.2f, 0.7f, 0.4f));
        // The block lies over the material for this renderer and null takes it off again, so the
        // material itself keeps its colour for the later features.
        Add("property block", on => ball.SetPropertyBlock(on ? block : null), (off, on) => At(on, 860, 400) is var c && c.G > c.R + 0.1f, "the ball is green without a material of its own");
        Add("fade", on => ball.Fade = on ? 0.5f : 1, (off, on) => Changed(off, on, 800, 320, 130, 150) is > 0.25f and < 0.85f, "about half of the ball's pixels show");
        Add("blend shape", on => person.SetShapeWeight(0, on ? 100 : 0), (off, on) => Changed(off, on, 560, 150, 160, 400) > 0.04f, "the person grows wide");

        var outline = new OutlineFeature();
        RendererData.All[0].Features.Add(outline);
        // The upper bound matters as much as the lower: of 64000 pixels more than 320 must change,
        // but fewer than 12800, or more than a thin line has been drawn.
        Add("outline", on => outline.IsActive = on, (off, on) => Changed(off, on, 560, 150, 160, 400) is > 0.005f and < 0.2f, "a thin line surrounds the person and nothing else");
    }

    private void AddEffectFeatures()
    {
        var soft = new Material("Effects/Particle") { MainTexture = Textures.Spot() };
        var fire = new SceneObject("Fire").AddComponent<ParticleSystem>();
        fire.SharedMaterial = soft;
        fire.Settings = new ParticleSettings
        {
            Rate = 90, StartsFull = true, Duration = 2, Lifetime = 0.9f, Size = 0.5f, ColorA = new Color(1, 0.5f, 0.1f, 0.6f),
            ColorB = new Color(1, 0.75f, 0.2f, 0.6f), Gravity = -0.1f
        };
        fire.Transform.Position = new Vector3(-2.4f, 1, 0);
        Add("particles", fire.Owner.SetActive, (off, on) => At(on, 345, 325) is var c && c.R > c.B + 0.2f, "fire burns on the box");

        var line = new SceneObject("Line").AddComponent<LineRenderer>();
        line.SharedMaterial = new Material("Effects/Particle") { MainTexture = Texture2D.White };
        line.SetPoints([new Vector3(-4, 3, 1), new Vector3(0, 3.4f, 1), new Vector3(4, 3, 1)]);
        line.StartColor = line.EndColor = new Color(0.9f, 0.1f, 0.1f);
        Add("line", line.Owner.SetActive, (off, on) => Changed(off, on, 400, 20, 480, 200) > 0.01f, "a red line runs above all");

        var comet = new SceneObject("Comet").AddComponent<TrailRenderer>();
        comet.SharedMaterial = line.SharedMaterial;
        comet.StartWidth = 0.5f;
        comet.Time = 5;
        Add("trail", on =>
        {
            comet.Owner.SetActive(on);
            // Set in both states, so that each flight begins at the same place on the left.
            comet.Transform.Position = new Vector3(-3, 2.6f, -1);
            if (on)
                Routines.Start(Fly(comet.Transform));
        }, (off, on) => Changed(off, on, 200, 60, 500, 200) > 0.01f, "the comet leaves a band behind");
    }

    private static IEnumerator Fly(Transform comet)
    {
        // The routine runs on its own beside Play, so the comet may be destroyed before its 60
        // steps are over; the test ends the flight then.
        for (int i = 0; i < 60 && comet.IsAlive(); i++)
        {
            comet.Position += new Vector3(0.9f, 0, 0);
            yield return null;
        }
    }

    private void AddPictureFeatures(SkinnedRenderer person)
    {
        var profile = new PostProfile("test") { Sets = PostEffects.None };
        var volume = new SceneObject("Volume").AddComponent<PostVolume>();
        volume.Profile = profile;
        AddEffect("grading", PostEffects.Grading, () => profile.Saturation = 0, (off, on) => At(on, 410, 400) is var c && MathF.Abs(c.R - c.B) < 0.03f, "the picture is grey");
        AddEffect("vignette", PostEffects.Vignette, () => profile.Vignette = 1, (off, on) => Light(off, 30, 690) - Light(on, 30, 690) > 0.1f, "the corners are dark");
        // The focus lies 2 from the camera with a range of 0.5, while the figures stand about 7
        // away and so fall outside it.
        AddEffect("depth of field", PostEffects.DepthOfField, () => (profile.FocusBlur, profile.FocusDistance, profile.FocusRange) = (14, 2, 0.5f),
            (off, on) => Sharpness(on) < Sharpness(off) * 0.8f, "what is far from the focus is soft");
        AddEffect("bloom", PostEffects.Bloom, () => (profile.Bloom, profile.BloomThreshold) = (2, 0.3f), (off, on) => Light(on, 960, 400) > Light(off, 960, 400), "bright things glow");

        // The with expression copies the level and changes one value, so the entry in Levels stays
        // as it is.
        Add("smooth edges", on => QualitySettings.Current = QualitySettings.Levels[2] with { Samples = on ? 4 : 1 },
            (off, on) => Changed(off, on, 330, 280, 160, 200) is > 0.002f and < 0.2f, "only edges change");
        Add("half size", on => QualitySettings.Current = QualitySettings.Levels[2] with { RenderScale = on ? 0.5f : 1 }, (off, on) => Sharpness(on) < Sharpness(off), "the world is softer");
        Add("lowest quality", on => QualitySettings.Level = on ? 0 : 2, (off, on) => MathF.Abs(Light(on, 640, 600) - Light(off, 640, 600)) < 0.15f, "the picture keeps its brightness");

        var portrait = new RenderTexture(256, 256, 24);
        var second = new SceneObject("Second camera").AddComponent<Camera>();
        second.Target = portrait;
        second.Clear = CameraClear.Color;
        // Without post-processing the colour must arrive unaltered: 0.9, 0.2 and 0.6 times 255
        // give 230, 51 and 153, the exact values the check asks for.
        second.Background = new Color(0.9f, 0.2f, 0.6f);
        second.Transform.Position = new Vector3(0, 1.6f, -2);
        second.PostProcessing = false;
        second.CullingMask = 1 << 9;
        person.Transform.Parent!.Owner.SetLayerOfTree(9);
        var overlay = new Overlay(portrait);
        Add("picture in picture", on =>
        {
            second.Enabled = on;
            if (on)
                Drawing.AddSource(overlay);
            else
                Drawing.RemoveSource(overlay);
        }, (off, on) => on[30, 30] == new Color32(230, 51, 153), "the second camera's background shows exactly in its colour");

        void AddEffect(string name, PostEffects effect, Action describe, Func<Picture, Picture, bool> check, string what) => Add(name, on =>
        {
            // Writes the values in both states; whether they take effect rests on Sets, which
            // holds one effect at most, so effects are judged singly.
            describe();
            profile.Sets = on ? effect : PostEffects.None;
        }, check, what);
    }

    /// <summary>Shows a texture in the upper left corner, before all cameras.</summary>
    private sealed class Overlay(Texture picture) : IDrawSource
    {
        private readonly Material _material = new("UI/Default");

        /// <summary>
        /// Empty because the picture belongs to the screen and not to the world any camera sees.
        /// </summary>
        public void CollectDraws(Camera camera, DrawList list)
        {
        }

        public void CollectOverlay(DrawList list)
        {
            // Add returns a reference into the list, so texture and place are written to the entry
            // itself; without ref they would go to a copy.
            ref var item = ref list.Add(MeshShapes.Quad, _material);
            item.Texture = picture;
            // The quad is scaled to 256 and its centre set 128 from the left and upper edges,
            // which brings its corner exactly into the corner of the screen.
            item.Place = Matrix4x4.CreateScale(256, 256, 1) * Matrix4x4.CreateTranslation(128, Drawing.Screen.Height - 128, 0);
        }
    }

    private void Add(string name, Action<bool> change, Func<Picture, Picture, bool> check, string what)
    {
        // Brings the feature into its off state at once, so that nothing registered later shows in
        // the pictures of an earlier feature.
        change(false);
        _features.Add(new Feature(name, change, check, what));
    }

    private static MeshRenderer Put(Mesh mesh, Vector3 place, Color color)
    {
        var renderer = new SceneObject("Thing").AddComponent<MeshRenderer>();
        renderer.Mesh = mesh;
        // Each thing gets a new material, which is why the states written to the ball's material
        // leave floor and box alone.
        renderer.SharedMaterial = new Material("World/Lit") { Color = color };
        renderer.Transform.Position = place;
        return renderer;
    }

    private static SkinnedRenderer MakePerson()
    {
        var person = Figure.Make("Person", new FigureLook { Outfit = Outfit.Gown }, swings: false);
        person.Transform.EulerAngles = new Vector3(0, 180, 0);
        var skin = person.GetComponentInChildren<SkinnedRenderer>()!;
        var wider = skin.Mesh!.Vertices.ToArray();
        for (int i = 0; i < wider.Length; i++)
            wider[i] = new Vector3(wider[i].X * 0.5f, 0, wider[i].Z * 0.5f);
        skin.Mesh.BlendShapes.Add(new BlendShape("wide", wider));
        return skin;
    }

    /// <summary>
    /// Averages the 7 × 7 pixels around the point, so that a single odd pixel does not decide. The
    /// point must lie at least 3 pixels inside the picture.
    /// </summary>
    private static Color At(Picture picture, int x, int y) => picture.Average(x - 3, y - 3, 7, 7);

    /// <summary>
    /// The pattern with var matches every value and serves to name the colour within one
    /// expression, so the 0 is not reached.
    /// </summary>
    private static float Light(Picture picture, int x, int y) => At(picture, x, y) is var c ? (c.R + c.G + c.B) / 3 : 0;

    private static float Changed(Picture before, Picture after, int x, int y, int width, int height)
    {
        int changed = 0;
        for (int row = y; row < y + height; row++)
            for (int column = x; column < x + width; column++)
            {
                Color32 a = before[column, row], b = after[column, row];
                // Differences of 8 in all three channels add up to 24 and do not count; 9, 8 and 8
                // make 25 and do. Small noise is ignored this way.
                if (Math.Abs(a.R - b.R) + Math.Abs(a.G - b.G) + Math.Abs(a.B - b.B) > 24)
                    changed++;
            }
        return changed / (float)(width * height);
    }

    private static float Sharpness(Picture picture)
    {
        float sum = 0;
        for (int y = 260; y < 460; y++)
            for (int x = 331; x < 950; x++)
                sum += MathF.Pow((picture[x, y].G - picture[x - 1, y].G) / 255f, 2);
        return sum;
    }
}

/*
 * Renders small scenes on a real graphics device and compares pixels or draw counts with what they
 * must be. Each test body runs inside Draw, which supplies the game thread, an off-screen window
 * and a prepared host. Textures are read back with ReadPixels as one array, row by row, so a pixel
 * is found at y * width + x. Window, quality level, shader globals and static events outlive a
 * single test, so several tests put them back before they end.
 */
using System.Numerics;
using Engine;
using Engine.Assets;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;

namespace Tests;

/// <summary>What the device must do exactly, read back from textures.</summary>
public sealed class DrawingTests
{
    private static readonly Color32 s_red = new(200, 30, 40);
    private static readonly Color32 s_blue = new(10, 60, 220);

    /// <summary>
    /// Opens a window just when there is none, so tests share one and must leave its size as they
    /// found it. Quit follows a body that ran to its end.
    /// </summary>
    private static void Draw(Action test) => GameThread.Run(() =>
    {
        if (GameWindow.Current == null)
            GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        GameHost.Prepare();
        test();
        FrameLoop.Quit();
    });

    /// <summary>
    /// A 4 by 4 texture of one colour, so a pixel that comes from it can be compared exactly.
    /// </summary>
    private static Texture2D Plain(Color32 color)
    {
        var texture = new Texture2D(4, 4);
        texture.Pixels.Fill(color);
        return texture;
    }

    [Fact]
    public void ACopyIntoAPartKeepsTheRest() => Draw(() =>
    {
        var target = new RenderTexture(16, 16);
        Drawing.Copy(Plain(s_red), target);
        // The rectangle is in fractions of the target: 0.5 and 0.25 of 16 give columns 8 to 11,
        // 0.25 and 0.5 give rows 4 to 11. Pixels outside must keep the red of the first copy.
        Drawing.Copy(Plain(s_blue), target, null, new Rect(0.5f, 0.25f, 0.25f, 0.5f));

        var pixels = target.ReadPixels();
        for (int y = 0; y < 16; y++)
            for (int x = 0; x < 16; x++)
                Assert.Equal(x is >= 8 and < 12 && y is >= 4 and < 12 ? s_blue : s_red, pixels[y * 16 + x]);
    });

    [Fact]
    public void AStoredPictureCanBeReadChangedAndDrawnInANewWindowAfterOnlyTheDeviceHadIt() => Draw(() =>
    {
        var picture = Plain(s_red);
        picture.SetPixel(3, 1, s_blue);
        // Writing and loading again yields a texture that comes from stored content, not the
        // object that was filled above.
        var stored = Bundle.Open(ContentSamples.Write("picture.bundle", picture))!.Load<Texture2D>()!;
        var target = new RenderTexture(4, 4);
        // The copy makes the device use the texture before its pixels are asked for on the next
        // line.
        Drawing.Copy(stored, target);
        Assert.Equal((s_red, s_blue), (stored.GetPixel(2, 1), stored.GetPixel(3, 1)));

        stored.SetPixel(0, 0, s_blue);
        // Hands over the one changed pixel. The rest must survive, including the blue one at (3,
        // 1).
        stored.Apply(0, 0, 1, 1);
        Drawing.Copy(stored, target);
        // The first eight values are rows 0 and 1: index 0 is the new blue pixel and index 7,
        // which is 1 * 4 + 3, the stored one.
        Assert.Equal([s_blue, s_red, s_red, s_red, s_red, s_red, s_red, s_blue], target.ReadPixels()[..8]);

        var other = Bundle.Open(ContentSamples.Write("other.bundle", picture))!.Load<Texture2D>()!;
        Drawing.Copy(other, target);
        // Closing the window and opening another replaces the device under a texture and a target
        // that have both been used. The next copy must work with the same two objects.
        GameWindow.Current!.Dispose();
        GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        Drawing.Copy(other, target);
        // Indices 6 and 7 are the pixels (2, 1) and (3, 1), on either side of the colour change.
        Assert.Equal([s_red, s_blue], target.ReadPixels()[6..8]);
    });

    [Theory]
    [InlineData(64, 64)]
    [InlineData(45, 7)]
    [InlineData(2, 33)]
    public void ASmallViewOfATextureWithLevelsShowsItsMeanColour(int width, int height) => Draw(() =>
    {
        // A 64 by 64 texture has six levels below its full size, so a bias of 8 pushes the reading
        // to the smallest one.
        var stripes = new Texture2D(width, height, levels: true) { Filter = TextureFilter.Trilinear, MipBias = 8 };
        // Colours alternate by column, as i % width is the column. The odd sizes test halving that
        // does not come out even.
        for (int i = 0; i < stripes.Pixels.Length; i++)
            stripes.Pixels[i] = i % width % 2 == 0 ? s_red : s_blue;
        var target = new RenderTexture(1, 1);
        Drawing.Copy(stripes, target);

        var mean = target.ReadPixels()[0];
        // Equal stripes give red (200 + 10) / 2 = 105 and blue (40 + 220) / 2 = 130. At width 45
        // there are 23 red and 22 blue columns, which gives about 107 and 128, still within both
        // ranges.
        Assert.InRange(mean.R, 100, 110);
        Assert.InRange(mean.B, 125, 135);
    });

    [Fact]
    public void BehindACoverNewThingsComeOverFramesAndAllAtOnceWhenItGoes() => Draw(() =>
    {
        const int Cards = 12, CoverLayer = 5;
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Clear = CameraClear.Color;
        camera.PostProcessing = false;
        // Each card gets its own material and its own large texture, so none becomes ready through
        // another. Returns the draw calls of the first frame in which the new cards exist.
        int DrawnOfNewCards(int layer)
        {
            var cards = new SceneObject("Cards");
            for (int i = 0; i < Cards; i++)
            {
                var card = new SceneObject("Card", cards.Transform) { Layer = layer }.AddComponent<MeshRenderer>();
                card.Mesh = MeshShapes.Quad;
                card.SharedMaterial = new Material("UI/Default") { MainTexture = new Texture2D(2048, 2048, levels: true) };
                card.Transform.Position = new Vector3(0, 0, 5);
            }
            return Drawn();
        }
        // Runs one frame and returns its draw calls, so each call also moves the warm-up on.
        static int Drawn()
        {
            FrameLoop.RunFrame(0.01);
            return FrameMeter.DrawCalls;
        }

        using (ShaderWarmUp.Spread(CoverLayer))
        {
            // Things on the cover's layer are not held back: all 12 appear in their first frame.
            Assert.Equal(Cards, DrawnOfNewCards(CoverLayer));
            int atFirst = DrawnOfNewCards(layer: 0);
            // Between 12 and 22: the cover is complete, and at least two of the 12 new cards have
            // to wait for a later frame.
            Assert.InRange(atFirst, Cards, 2 * Cards - 2);
            // At least one card behind the cover is drawn in the following frame too, so the work
            // goes on.
            Assert.True(Drawn() > Cards);
        }
        // Once the cover is disposed, everything is drawn in the very next frame: 12 on the cover
        // and 12 behind it.
        Assert.Equal(2 * Cards, Drawn());

        // The frame in which a cover comes up draws only the cover. One that waits has each thing behind it drawn once, and shows the whole picture
        // when it goes.
        using (ShaderWarmUp.Spread(CoverLayer))
        {
            Assert.Equal(Cards, DrawnOfNewCards(layer: 0));
            Assert.True(ShaderWarmUp.IsBehind);
            int drawn = 0;
            // Each frame draws the 12 cover cards again, so they are taken off and the sum counts
            // what was drawn behind them.
            for (float before = 0; ShaderWarmUp.IsBehind; drawn += Drawn() - Cards)
            {
                // Progress must not fall from one frame to the next, nor reach 1 while something
                // is still waiting.
                Assert.InRange(ShaderWarmUp.Progress, before, 0.999f);
                before = ShaderWarmUp.Progress;
            }
            // The 12 earlier cards and the 12 new ones, each once. A card drawn in two of these
            // frames would raise the sum.
            Assert.Equal(2 * Cards, drawn);
            Assert.Equal(1, ShaderWarmUp.Progress);
            Assert.Equal(3 * Cards, Drawn());
        }
    });

    [Fact]
    public void WhatIsExpectedLaterIsDrawnBehindACoverOnly() => Draw(() =>
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Clear = CameraClear.Color;
        camera.PostProcessing = false;
        var effect = new SceneObject("Effect");
        effect.AddComponent<MeshRenderer>().SharedMaterial = new Material("Effects/Particle");
        effect.SetActive(false);
        // Announces an inactive object, which no ordinary frame would draw. Expecting it must not
        // activate it, as the next frame shows with 0 draw calls.
        ShaderWarmUp.Expect(effect);

        FrameLoop.RunFrame(0.01);
        Assert.Equal(0, FrameMeter.DrawCalls);
        using (ShaderWarmUp.Spread(coverLayer: 5))
        {
            // The frame comes before the question, so at least one runs under the cover. The draw
            // count checked afterwards belongs to the last frame of the loop.
            do
                FrameLoop.RunFrame(0.01);
            while (ShaderWarmUp.IsBehind);
            Assert.NotEqual(0, FrameMeter.DrawCalls);
        }
        FrameLoop.RunFrame(0.01);
        // With the cover gone the effect is still inactive, so nothing may be left over from its
        // warm-up.
        Assert.Equal(0, FrameMeter.DrawCalls);
    });

    [Fact]
    public void TransparentThingsFollowOrderThenDistance() => Draw(() =>
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Target = new RenderTexture(16, 16, 24);
        camera.Clear = CameraClear.Color;
        camera.PostProcessing = false;
        // At a scale of 50 a card fills the whole view, so any pixel tells which one was drawn on
        // top. Index 100 is simply the pixel (4, 6).
        MeshRenderer Card(Color32 color, float z, int order)
        {
            var card = new SceneObject("Card").AddComponent<MeshRenderer>();
            card.Mesh = MeshShapes.Quad;
            card.SharedMaterial = new Material("UI/Default") { Color = color };
            card.SortingOrder = order;
            card.Transform.Position = new Vector3(0, 0, z);
            card.Transform.LocalScale = new Vector3(50);
            return card;
        }

        var near = Card(s_red, 5, 0);
        var far = Card(s_blue, 6, 0);
        // Both orders are 0, so distance decides: the card at 5 must cover the one at 6.
        camera.Render();
        Assert.Equal(s_red, camera.Target!.ReadPixels()[100]);
        Assert.True(near.IsVisible);

        // The higher order puts the far card last. Both depth tests are switched off as well,
        // since otherwise the nearer card could still win by depth.
        far.SortingOrder = 1;
        near.SharedMaterial!.SetFloat("_DepthTest", (float)CompareMode.Always);
        far.SharedMaterial!.SetFloat("_DepthTest", (float)CompareMode.Always);
        camera.Render();
        Assert.Equal(s_blue, camera.Target.ReadPixels()[100]);
    });

    [Fact]
    public void ATextureThatNothingWasDrawnIntoIsEmptyAndLeavesTheRestOfThePictureAlone() => Draw(() =>
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Target = new RenderTexture(16, 16, 24);
        camera.Clear = CameraClear.Color;
        camera.PostProcessing = false;
        void Card(Material material, float z)
        {
            var card = new SceneObject("Card").AddComponent<MeshRenderer>();
            (card.Mesh, card.SharedMaterial) = (MeshShapes.Quad, material);
            card.Transform.Position = new Vector3(0, 0, z);
            card.Transform.LocalScale = new Vector3(50);
        }

        // It is used as a texture below but never as a target, so its content is whatever the
        // engine gives a new one.
        var untouched = new RenderTexture(4, 4);
        // This card lies behind the red one. If drawing it upset the state of the device, the red
        // picture in front would suffer.
        Card(new Material("UI/Default") { MainTexture = untouched }, z: 6);
        Card(new Material("UI/Default") { Color = s_red }, z: 5);
        camera.Render();

        Assert.All(camera.Target.ReadPixels(), static pixel => Assert.Equal(s_red, pixel));
        Assert.All(untouched.ReadPixels(), static pixel => Assert.Equal(default, pixel));
    });

    [Fact]
    public void AMeshHandedInForOnePictureStaysOutOfTheNext() => Draw(() =>
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Target = new RenderTexture(16, 16, 24);
        camera.Clear = CameraClear.Color;
        camera.PostProcessing = false;
        var card = new Material("UI/Default") { Color = s_red };
        // The scale is applied first, then the shift to 5 units ahead. In the other order the
        // distance would be scaled as well.
        var place = Matrix4x4.CreateScale(50) * Matrix4x4.CreateTranslation(0, 0, 5);

        // The mesh is handed in from the callback of this one render. The next render gets no
        // callback, so red there would mean that the list was kept.
        camera.Render(() => Drawing.DrawMesh(MeshShapes.Quad, place, card));
        Assert.Equal(s_red, camera.Target.ReadPixels()[100]);
        camera.Render();
        Assert.NotEqual(s_red, camera.Target.ReadPixels()[100]);
    });

    [Fact]
    public void ThingsDrawnTogetherLookAsBeforeAndCanStillBeHidden() => Draw(() =>
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Target = new RenderTexture(32, 32, 24);
        camera.Clear = CameraClear.Color;
        camera.Background = Color.Black;
        camera.PostProcessing = false;
        var root = new SceneObject("Root");
        root.Transform.Position = new Vector3(0, 0, 5);
        var material = new Material("UI/Default") { Color = s_red };
        // The cards stand at heights −0.5, 0 and 0.5. The first is mirrored by a scale of −1,
        // which reverses its winding and must be allowed for when the meshes are joined.
        MeshRenderer[] cards = [.. new[] { -1.5f, 0, 1.5f }.Select(x =>
        {
            var card = new SceneObject("Card", root.Transform).AddComponent<MeshRenderer>();
            card.Mesh = MeshShapes.Quad;
            card.SharedMaterial = material;
            card.Transform.LocalPosition = new Vector3(x, x / 3, 0);
            card.Transform.LocalScale = new Vector3(x < 0 ? -1 : 1, 1.2f, 1);
            return card;
        })];
        // The frame lets changes to the scene take effect, and the explicit render then draws the
        // picture that is read.
        Color32[] Picture()
        {
            FrameLoop.RunFrame(0.01);
            camera.Render();
            return camera.Target.ReadPixels();
        }

        var before = Picture();
        Assert.Contains(s_red, before);
        StaticBatch.Combine(cards, root);
        // Joining must not change a single pixel, so the arrays are compared exactly and without a
        // tolerance.
        Assert.Equal(before, Picture());
        // The three cards remain and one child has been added under the root.
        Assert.Equal(4, root.Transform.ChildCount);

        cards[1].Owner.SetActive(false);
        var without = Picture();
        // The index is the pixel (16, 16) in the middle, where the card that was switched off had
        // been.
        Assert.NotEqual(s_red, without[16 * 32 + 16]);
        // Some red must remain from the outer cards, but less than before. This rules out both a
        // hidden group and a group that ignores the switch.
        Assert.InRange(without.Count(pixel => pixel == s_red), 1, before.Count(pixel => pixel == s_red) - 1);
        FrameLoop.RunFrame(0.01);
        // The added child is gone again, while the three cards still count, the inactive one too.
        Assert.Equal(3, root.Transform.ChildCount);
    });

    [Fact]
    public void ABrokenShaderShowsAStandInAndOneLine() => Draw(() =>
    {
        ExpectError("Test/Broken");
        var lines = new List<string>();
        void Listen(LogLine line) => lines.Add(line.Text);
        // The event is static, so the listener is taken off below. Otherwise it would go on
        // collecting lines from later tests.
        Log.Line += Listen;
        // The vertex stage uses a name that is not declared, so compiling it must fail.
        Shader.Add("shader Test/Broken\n---\n#ifdef VERTEX\nvoid main() { gl_Position = nonsense; }\n#endif");
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Target = new RenderTexture(16, 16, 24);
        camera.Clear = CameraClear.Color;
        camera.Background = Color.Black;
        new SceneObject("Sun").AddComponent<Light>().Transform.EulerAngles = Vector3.Zero;
        var card = new SceneObject("Card").AddComponent<MeshRenderer>();
        card.Mesh = MeshShapes.Quad;
        card.SharedMaterial = new Material("Test/Broken");
        card.Transform.Position = new Vector3(0, 0, 2);
        card.Transform.LocalScale = new Vector3(10);

        // Three renders use the broken shader, so a report for each use would give more than one
        // line.
        for (int i = 0; i < 3; i++)
            camera.Render();
        FrameLoop.RunFrame(0.02);
        Log.Line -= Listen;

        // The background is black, so green in this range shows that the card was drawn with
        // something else in place of its shader.
        Assert.InRange(camera.Target!.ReadPixels()[100].G, 60, 220);
        // One line must name the shader, and that line must also carry the compiler's complaint
        // about the unknown word.
        Assert.Contains("nonsense", Assert.Single(lines, line => line.Contains("Test/Broken")));
    });

    [Fact]
    public void ALostTextureIsGrey() => Draw(() =>
    {
        var target = new RenderTexture(4, 4);
        var material = new Material("UI/Default");
        // The property names grey as its default, and the fragment stage shows that texture alone.
        Shader.Add("""
            shader Test/Grey
            colors screen
            property _Other texture grey
            pass main depth=always cull=off
            ---
            #include "copy"
            #ifdef FRAGMENT
            void main() { Result = texture(_Other, Uv); }
            #endif
            """);
        material.Shader = Shader.Find("Test/Grey");
        var lost = Plain(s_red);
        material.SetTexture("_Other", lost);
        // The material still refers to the texture after it is destroyed. The copy must fall back
        // to the grey default of 128, not to the red it had or the white source.
        lost.Destroy();
        Drawing.Copy(Texture2D.White, target, material);

        Assert.Equal(new Color32(128, 128, 128), target.ReadPixels()[5]);
    });

    [Fact]
    public void ShiningThingsShowTheReflectionTexture() => Draw(() =>
    {
        QualitySettings.Level = 2;
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Target = new RenderTexture(16, 16, 24);
        camera.Clear = CameraClear.Color;
        camera.PostProcessing = false;
        var card = new SceneObject("Card").AddComponent<MeshRenderer>();
        card.Mesh = MeshShapes.Quad;
        // With black as its colour and full shine, what the card shows comes mainly from
        // reflection.
        card.SharedMaterial = new Material("World/Lit") { Color = Color.Black };
        card.SharedMaterial.SetFloat("_Shine", 1);
        card.Transform.Position = new Vector3(0, 0, 5);
        card.Transform.LocalScale = new Vector3(50);
        RenderSettings.Current.Fog = false;
        camera.Render();
        // Taken before a reflection is set, as the measure for both checks below.
        var without = camera.Target.ReadPixels()[100];

        // The card shows what stands behind the camera.
        var around = new Cubemap(8);
        // One face is red and the others are left as created, so the card turns red only if the
        // right direction is looked up.
        around.Face(5).Fill(new Color32(255, 0, 0));
        RenderSettings.Current.ReflectionMode = ReflectionMode.Custom;
        RenderSettings.Current.CustomReflection = around;
        camera.Render();
        var with = camera.Target.ReadPixels()[100];
        // Red has to rise by more than 60 while green may rise by no more than 10, so a card that
        // merely became brighter would fail.
        Assert.True(with.R > without.R + 60, $"{without} became {with}");
        Assert.InRange(with.G, 0, without.G + 10);

        around.Destroy();
        camera.Render();
        // A destroyed cubemap must count as none, although the settings still refer to it.
        Assert.Equal(without, camera.Target.ReadPixels()[100]);
    });

    [Theory]
    [InlineData(MaskInteraction.None, true, true)]
    [InlineData(MaskInteraction.Inside, true, false)]
    [InlineData(MaskInteraction.Outside, false, true)]
    public void ParticlesKeepToTheirSideOfAMask(MaskInteraction interaction, bool inside, bool outside) => Draw(() =>
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Target = new RenderTexture(32, 32, 24);
        camera.Clear = CameraClear.Color;
        camera.Background = Color.Black;
        camera.PostProcessing = false;
        camera.Orthographic = true;
        camera.OrthographicSize = 10;
        var mask = new SceneObject("Mask").AddComponent<RectMask>();
        // The orthographic size of 10 is half the height, so 32 pixels show 20 units. The mask of
        // 10 units then covers pixels 8 to 24.
        mask.RectTransform.SizeDelta = new Vector2(10);
        mask.RectTransform.Position = new Vector3(0, 0, 5);
        var cloud = new SceneObject("Cloud", mask.Transform).AddComponent<ParticleSystem>();
        cloud.SharedMaterial = new Material("Effects/Particle");
        // A rate of 0 leaves the particle from Emit as the only one. It stands still, outlives the
        // frame and is large enough to cover both pixels that are read.
        cloud.Settings = new ParticleSettings { Rate = 0, Size = 100, Speed = 0, Lifetime = 10 };
        cloud.MaskInteraction = interaction;
        cloud.Emit(1);
        FrameLoop.RunFrame(0.02);
        camera.Render();

        var pixels = camera.Target.ReadPixels();
        // Column 16 lies within the mask and column 2 outside it, both in the middle row.
        Assert.Equal(inside, pixels[16 * 32 + 16].R > 100);
        Assert.Equal(outside, pixels[16 * 32 + 2].R > 100);
    });

    /// <summary>
    /// Lets a test write the body of a pass as a lambda.
    /// </summary>
    private sealed class OwnPass(Action<RenderContext> execute) : RenderPass
    {
        public override void Execute(RenderContext context) => execute(context);
    }

    /// <summary>
    /// Fails while passes are being gathered, which is earlier than a pass that fails when it runs.
    /// </summary>
    private sealed class BrokenFeature() : RenderFeature("broken")
    {
        public override void AddPasses(RenderContext context) => throw new InvalidOperationException("a broken feature");
    }

    /// <summary>
    /// A 64 by 64 target with a red card around its centre and black about it, so the pixel at 32 *
    /// 64 + 32 shows the card. Post-processing is off, and tests that need it switch it on.
    /// </summary>
    private static (Camera Camera, MeshRenderer Card) CardBeforeACamera(int samples = 1, string shader = "UI/Default")
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Target = new RenderTexture(64, 64, 24, samples: samples);
        camera.Clear = CameraClear.Color;
        camera.Background = Color.Black;
        camera.PostProcessing = false;
        var card = new SceneObject("Card").AddComponent<MeshRenderer>();
        card.Mesh = MeshShapes.Quad;
        card.SharedMaterial = new Material(shader) { Color = s_red };
        card.Transform.Position = new Vector3(0, 0, 5);
        card.Transform.LocalScale = new Vector3(2.5f);
        return (camera, card);
    }

    /// <summary>
    /// A vertex stage shared by the test shaders. PlaceX, PlaceY and PlaceZ are rows of the
    /// object's matrix, so three dot products give the place in the world before it is projected.
    /// </summary>
    private const string OwnVertices = """
        #ifdef VERTEX
        void main()
        {
            vec4 from = vec4(VertexPosition, 1.0);
            gl_Position = ViewProjection * vec4(dot(PlaceX, from), dot(PlaceY, from), dot(PlaceZ, from), 1.0);
        }
        #endif
        """;

    /// <summary>Shaders that say nothing about fog, in a camera that draws only into a part of its target.</summary>
    [Theory]
    [InlineData("Sprites/Default")]
    [InlineData("World/BlobShadow")]
    [InlineData("Test/Off")]
    public void ThingsLieInTheSameFogAsTheGroundBehindThem(string shader) => Draw(() =>
    {
        // Registers the shader named Test/Off, which the third case asks for. The other two cases
        // use names that are not added here.
        AddPlainShader(BlendMode.Off);
        (RenderSettings.Current.FogStart, RenderSettings.Current.FogEnd, RenderSettings.Current.FogHeightRange) = (5, 40, 5);
        // The thing and the ground are both black, so the light that is measured comes from the
        // fog.
        AssertIsHiddenInFog(new Material(shader) { Color = Color.Black }, tolerance: 8);
    });

    /// <summary>The fog of what is behind must be seen once: not added to it a second time, nor darkened.</summary>
    [Theory]
    [InlineData(BlendMode.Premultiplied, 1)]
    [InlineData(BlendMode.Add, 1)]
    [InlineData(BlendMode.Multiply, 0)]
    [InlineData(BlendMode.Screen, 1)]
    public void WhatMixesWithTheLightBehindItVanishesInThickFog(BlendMode blend, float brightness) => Draw(() =>
    {
        AddPlainShader(blend);
        (RenderSettings.Current.FogStart, RenderSettings.Current.FogEnd, RenderSettings.Current.FogHeightRange) = (0, 5, 1000);
        // The brightness is the one that would show most: white for blends that add light, black
        // for Multiply, which would darken what is behind.
        var color = new Color(brightness, brightness, brightness);
        AssertIsHiddenInFog(new Material($"Test/{blend}") { Color = color }, tolerance: 16);
        if (blend == BlendMode.Premultiplied)
            return;
        var particles = new Material("Effects/Particle") { Color = color };
        // The blend is passed as a number, so one particle shader is tried with each of the
        // remaining modes.
        particles.SetFloat("_Blend", (float)blend);
        AssertIsHiddenInFog(particles, tolerance: 16);
    });

    /// <summary>
    /// The blend becomes part of the name, so Add gives Test/Add. With two dollar signs only
    /// doubled braces are filled in, and the single braces of the shader code stay as they are.
    /// </summary>
    private static void AddPlainShader(BlendMode blend) => Shader.Add($$"""
        shader Test/{{blend}}
        queue 3000
        property _Color color 1 1 1 1
        pass main blend={{blend}} cull=off write=off
        ---
        {{OwnVertices}}
        #ifdef FRAGMENT
        layout(location = 0) out vec4 Result;
        void main() { Result = Output(ToLight(_Color.rgb), _Color.a); }
        #endif
        """);

    /// <summary>
    /// Draws the ground alone and then with the thing before it, and compares one pixel. It needs
    /// the fog to be set up beforehand and creates its own camera and objects on each call.
    /// </summary>
    private static void AssertIsHiddenInFog(Material material, int tolerance)
    {
        var (camera, ground) = CardBeforeACamera(shader: "World/Lit");
        var thing = new SceneObject("Thing").AddComponent<MeshRenderer>();
        thing.Mesh = MeshShapes.Quad;
        thing.SharedMaterial = material;
        ground.SharedMaterial!.Color = Color.Black;
        ground.Transform.LocalScale = new Vector3(60);
        ground.Transform.Position = new Vector3(0, 0, 20);
        thing.Transform.LocalScale = new Vector3(6);
        // Only 0.1 units before the ground, so both lie in practically the same depth of fog.
        thing.Transform.Position = new Vector3(5, 4, 19.9f);
        // The quarter begins at pixel 32 in both directions. Pixel (55, 55) is therefore 23 pixels
        // into it, and fog computed from the whole target's coordinates would come out
        // differently.
        camera.Viewport = new Rect(0.5f, 0.5f, 0.5f, 0.5f);
        for (int level = 0; level < 2; level++)
        {
            QualitySettings.Level = level;
            thing.Enabled = false;
            camera.Render();
            int alone = camera.Target!.ReadPixels()[55 * 64 + 55].B;
            thing.Enabled = true;
            camera.Render();
            // Makes sure that the fog is really there and has not reached full white, for in
            // either case the comparison below would prove little.
            Assert.InRange(alone, 60, 240);
            Assert.InRange(camera.Target.ReadPixels()[55 * 64 + 55].B, alone - tolerance, alone + tolerance);
        }

        QualitySettings.Level = 2;
        // A test may call this twice, so the objects of the first call must not appear in the
        // second picture.
        ground.Enabled = thing.Enabled = false;
    }

    [Fact]
    public void ThereIsNoFogInTheInterface() => Draw(() =>
    {
        var (camera, card) = CardBeforeACamera(shader: "Sprites/Default");
        card.SharedMaterial!.Color = Color.Black;
        camera.Orthographic = true;
        (RenderSettings.Current.FogStart, RenderSettings.Current.FogEnd) = (0, 1);
        // Sets the fog values directly in the shader globals too, so they are present even if an
        // orthographic camera does not supply them.
        Shader.Globals.SetFloat("_FogEnd", 1);
        Shader.Globals.SetFloat("_FogHeight", 100);
        Shader.Globals.SetColor("_HFogColor", Color.White);
        camera.Render();
        // Globals are shared by all shaders. Setting this back before the assertion means that a
        // failure does not leave it on.
        Shader.Globals.SetFloat("_FogEnd", 0);
        Assert.Equal(new Color32(0, 0, 0), camera.Target!.ReadPixels()[32 * 64 + 32]);
    });

    [Fact]
    public void ALampFadesOutBeforeTheNextTakesItsPlace() => Draw(() =>
    {
        // A changed copy of level 2 with room for a single lamp, so the two lamps below have to
        // compete.
        QualitySettings.Current = QualitySettings.Levels[2] with { Lamps = 1 };
        var (camera, card) = CardBeforeACamera(shader: "World/Lit");
        card.SharedMaterial!.Color = Color.White;
        foreach (var (x, color) in ((float, Color)[])[(-2, new(1, 0, 0)), (2, new(0, 0, 1))])
        {
            var lamp = new SceneObject("Lamp").AddComponent<Light>();
            (lamp.Kind, lamp.Color) = (LightKind.Point, color);
            lamp.Transform.Position = new Vector3(x, 0, 3);
        }

        // Moves the camera, lets 0.1 seconds pass and reads the middle of the card from the
        // target.
        Color32 Step(float x)
        {
            camera.Transform.Position = new Vector3(x, 0, 0);
            FrameLoop.RunFrame(0.1);
            return camera.Target!.ReadPixels()[32 * 64 + 32];
        }

        Step(-0.1f);
        // At −0.1 the red lamp is nearer, at 0.1 the blue one. The step before this line is thrown
        // away, so the starting value comes from a settled picture.
        Color32 before = Step(-0.1f), between = Step(0.1f), after = before;
        // Twenty steps add up to 2 seconds, time enough for the change of lamps to finish.
        for (int i = 0; i < 20; i++)
            after = Step(0.1f);
        Assert.True(after.B > before.B && after.R < before.R);
        // One step after the crossing red is already weaker but not yet gone, and blue has not
        // begun. The lamps must follow each other and not blend.
        Assert.InRange(between.R, after.R + 1, before.R - 1);
        Assert.Equal(before.B, between.B);
        QualitySettings.Level = 2;
    });

    [Fact]
    public void WhatFailsWhileItIsDrawnIsLeftOutAndTheFrameGoesOn() => Draw(() =>
    {
        ExpectError("a broken");
        var (camera, card) = CardBeforeACamera();
        // A listener, a feature and a pass each throw, and the card also points at a lightmap that
        // is null. None of this may keep the card from being drawn.
        void Fail(Camera which) => throw new InvalidOperationException("a broken listener");
        Drawing.BeforeCamera += Fail;
        RendererData.Install([new RendererData { Features = [new BrokenFeature()] }]);
        camera.OwnPasses.Add(new OwnPass(_ => throw new InvalidOperationException("a broken pass")));
        RenderSettings.Current.Lightmaps = [null];
        card.LightmapIndex = 0;
        for (int i = 0; i < 2; i++)
        {
            // The colour changes between the frames, so the second check cannot be satisfied by a
            // picture left from the first.
            card.SharedMaterial!.Color = i == 0 ? s_red : s_blue;
            FrameLoop.RunFrame(0.01);
            Assert.Equal(i == 0 ? s_red : s_blue, camera.Target!.ReadPixels()[32 * 64 + 32]);
        }
        // Taken off again because the event is static and would fail in later tests too.
        Drawing.BeforeCamera -= Fail;
        Assert.Contains(LoggedErrors, error => error.Contains("a broken pass"));
        Assert.Contains(LoggedErrors, error => error.Contains("a broken feature"));
    });

    [Theory]
    [InlineData(1, false)]
    [InlineData(4, false)]
    [InlineData(1, true)]
    [InlineData(4, true)]
    public void APassKeepsToTheCamerasPartOfTheTarget(int samples, bool hasPost) => Draw(() =>
    {
        var (camera, card) = CardBeforeACamera(samples);
        camera.PostProcessing = hasPost;
        QualitySettings.Current = QualitySettings.Levels[2] with { Samples = samples };
        // Covers columns 16 to 47 at full height. The target is then filled with blue, so a pass
        // that strays outside shows.
        camera.Viewport = new Rect(0.25f, 0, 0.5f, 1);
        Drawing.Copy(Plain(s_blue), camera.Target!);
        camera.Render();
        // The pairs are x and y. The first lies outside the camera's part, the second inside it
        // but below the card, and the other three on the card.
        Color32[] Looked() => [.. new[] { (4, 32), (20, 8), (20, 32), (32, 32), (44, 32) }.Select(at => camera.Target!.ReadPixels()[at.Item2 * 64 + at.Item1])];
        var plain = Looked();
        Assert.Equal([s_blue, new Color32(0, 0, 0), s_red, s_red, s_red], plain);

        // There and back at half the size, before what is transparent is drawn.
        camera.OwnPasses.Add(new OwnPass(context =>
        {
            // The small texture is borrowed for this pass. Going there and back blurs edges, so
            // the places compared lie away from them.
            var small = context.GetTemporary(halvings: 1);
            context.Copy(context.ColorTarget, small);
            context.Copy(small, context.ColorTarget);
        })
        { Moment = RenderMoment.AfterOpaques });
        camera.Render();
        // A copy that used the whole target in place of the camera's part would shift or stretch
        // the card and change these colours.
        Assert.Equal(plain, Looked());

        // What a pass paints last is what stays.
        camera.OwnPasses.Add(new OwnPass(context => context.Copy(Texture2D.White, context.ColorTarget)));
        // With the card gone, the white of the added pass is what should fill the camera's part.
        card.Enabled = false;
        camera.Render();
        var painted = Looked();
        Assert.Equal(s_blue, painted[0]);
        // A range and not pure white, because the cases with post-processing may alter the colour.
        // The pixel outside must stay exactly blue.
        Assert.All(painted[1..], color => Assert.InRange(color.G, 200, 255));
        QualitySettings.Level = 2;
    });

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void FinishedColoursAreSeenInAPictureWithPostProcessing(int samples) => Draw(() =>
    {
        var (camera, card) = CardBeforeACamera(samples);
        camera.PostProcessing = true;
        var wall = new SceneObject("Wall").AddComponent<MeshRenderer>();
        wall.Mesh = MeshShapes.Quad;
        wall.SharedMaterial = new Material("World/Lit");
        // Four units wide around x = 2, the wall spans 0 to 4 and stands nearer than the card, so
        // it covers the card's right half.
        wall.Transform.Position = new Vector3(2, 0, 4);
        wall.Transform.LocalScale = new Vector3(4);
        camera.Render();
        var pixels = camera.Target!.ReadPixels();
        // Column 25 lies left of the wall and must hold the exact red, unchanged by
        // post-processing. Column 40 lies behind the wall, so the depth order has to hold as well.
        Assert.Equal(s_red, pixels[32 * 64 + 25]);
        Assert.NotEqual(s_red, pixels[32 * 64 + 40]);
        Assert.True(card.IsVisible);
    });

    [Fact]
    public void AClosedCanvasIsNotSeenByACameraThatIsDrawnByHand() => Draw(() =>
    {
        var (camera, card) = CardBeforeACamera();
        // Leaves the image on the canvas as the one source of red.
        card.Enabled = false;
        var canvas = new SceneObject("Canvas").AddComponent<Canvas>();
        canvas.Mode = CanvasMode.World;
        canvas.Transform.Position = new Vector3(0, 0, 5);
        var image = RectTransform.New("Image", canvas.Transform).Owner.AddComponent<Image>();
        image.Color = s_red;
        FrameLoop.RunFrame(0.01);
        Assert.Equal(s_red, camera.Target!.ReadPixels()[32 * 64 + 32]);

        // Destroyed at once and rendered without a frame in between, so the render itself must not
        // use what the canvas had prepared.
        canvas.Owner.DestroyNow();
        camera.Render();
        Assert.NotEqual(s_red, camera.Target.ReadPixels()[32 * 64 + 32]);
    });

    [Fact]
    public void TemporaryTexturesGoWhenTheWindowGetsAnotherSize() => Draw(() =>
    {
        var window = GameWindow.Current!;
        var (width, height) = (window.Width, window.Height);
        FrameLoop.RunFrame(0.01);
        var temporary = RenderTexture.GetTemporary(width, height);
        RenderTexture.ReleaseTemporary(temporary);
        // A released texture is handed out again for the same size, which shows that it was kept
        // and not destroyed on release.
        Assert.Same(temporary, RenderTexture.GetTemporary(width, height));
        RenderTexture.ReleaseTemporary(temporary);
        window.SetPictureSize(width + 10, height);
        // The new size takes effect for the kept textures when a frame runs, so the check comes
        // after it.
        FrameLoop.RunFrame(0.01);
        Assert.False(temporary.IsAlive());
        // Later tests may use this same window, so it gets its former size back.
        window.SetPictureSize(width, height);
    });
}

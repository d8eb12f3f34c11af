/*
 * Compiles asset texts to bundles in memory, opens them and checks what comes out. Compile is the
 * way in for nearly all tests: it gives every text to one TextCompiler, builds and opens the
 * bundles, and returns the compiler, whose Mistakes a test expects to be empty or to begin with a
 * certain message. The loaded assets are then fetched through Bundle.FindOpen. Open bundles are
 * shared by the whole process, so Dispose closes them after each test.
 */
using System.Numerics;
using Client.Program;
using Engine;
using Engine.Animation;
using Engine.Assets;
using Engine.Rendering;
using Tools.Builder;
using Tools.Builder.Text;

namespace Tests;

public sealed class AuthoredFileTests : IDisposable
{
    /// <summary>
    /// One text with each kind of value and reference: to a child by path, to another asset of the
    /// bundle with '#', and to an asset of another bundle. "lamp" refers to "spare", which holds a
    /// copy of "lamp". That is allowed, since a reference does not put one template inside the
    /// other.
    /// </summary>
    private const string Lamp = """
        // A lamp and all that belongs to it.
        template lamp {
          Everything {
            whole: 3  mood: angry  color: #ff8000  vector: [1, 2, 3]  rotation: [0, 90, 0]  curve: [[0, 0], [2, 4]]
            waves { label: first  place: /Shade  points: [[1, 0, 0], [0, 1, 0]] }
            waves { label: "the second" }
            words: [one, "two"]
            object: ./Shade
            settings: more/settings#second
            template: #spare
            pressed { target: /Shade  method: Add  argument: 4 }
          }
          object Shade { active: false  position: [0, 2, 0]  Everything { enabled: false  other: ..  text: "in \"quotes\"" } }
          layer: 5
        }
        template spare { copy lamp Inner { position: 1  Everything { whole: 8 }  object Shade { tag: changed  Everything { whole: 9 } } } }
        template night lamp { layer: 6 }
        material glow { shader: World/Lit  _Color: #102030  keywords: CUTOUT }
        clip swing { loops: true  curve Shade localPosition.y { keys: [[0, 2], [1, 3]] }  event { time: 0.5  method: Add  argument: 1 } }
        controller moves { layers { name: base  states { name: idle  clip: swing  speed: 2 } } }
        timeline show { tracks ActivationTrack door { clips { asset ActivationClip { }  start: 1 } } }
        """;

    /// <summary>
    /// Two assets of one class, so that "more/settings#second" has to choose by name and cannot
    /// just take the first.
    /// </summary>
    private const string Settings = """
        data Settings first { title: "1"  next: second }
        data Settings second { title: "2" }
        """;

    public AuthoredFileTests()
    {
        FrameLoop.Reset();
        // The class Everything lives in the test assembly; the texts can name it only once that
        // assembly is registered.
        ContentClasses.Add(typeof(Everything).Assembly);
    }

    public void Dispose() => Bundle.CloseAll(withAssets: true);

    /// <summary>
    /// Adds all texts before it compiles the first, because a bundle may refer to one that stands
    /// later in the list, as the lamp does to its settings. A bundle for which Compile gives null
    /// is not opened, and the caller learns the reason from Mistakes.
    /// </summary>
    private static TextCompiler Compile(params (string Bundle, string Text)[] files)
    {
        var compiler = new TextCompiler(new AssetIndex(), "");
        foreach (var (bundle, text) in files)
            compiler.Add(bundle, "file", text);
        foreach (var (bundle, _) in files)
            if (compiler.Compile(bundle) is { } made)
                Bundle.Open(made.Writer.ToArray());
        return compiler;
    }

    [Fact]
    public void AllThatCanBeWrittenIsLoaded()
    {
        Assert.Empty(Compile(("some/lamp.bundle", Lamp), ("more/settings.bundle", Settings)).Mistakes);
        var bundle = Bundle.FindOpen("some/lamp.bundle")!;

        var lamp = bundle.Load<SceneObject>("lamp")!.Copy();
        var all = lamp.GetComponent<Everything>()!;
        var shade = lamp.Transform.Find("Shade")!.Owner;
        Assert.Equal((5, 3, Mood.Angry, new Vector3(1, 2, 3)), (lamp.Layer, all.Whole, all.Mood, all.Vector));
        // The hexadecimal pairs ff, 80 and 00 are 255, 128 and 0.
        Assert.Equal((Color)new Color32(255, 128, 0), all.Color);
        // A quarter turn about y takes the z axis to the x axis. Comparing a turned vector avoids
        // the two signs a quaternion can have for the same rotation.
        Assert.Equal(Vector3.UnitX, Vector3.Transform(Vector3.UnitZ, all.Rotation), (a, b) => a.IsCloseTo(b));
        // Halfway between the keys (0, 0) and (2, 4).
        Assert.Equal(2, all.Curve!.Evaluate(1));
        Assert.Equal(["first", "the second"], all.Waves.Select(w => w.Label));
        Assert.Equal((shade, Vector3.UnitY), (all.Waves[0].Place, all.Waves[0].Points[1]));
        Assert.Equal(["one", "two"], all.Words);
        // The title "2" shows that the named asset was taken, not the first of that bundle.
        Assert.Equal((shade, "2"), (all.Object, all.Settings!.Title));
        // Shade has no layer of its own in the text and gets the 5 of the lamp around it, even
        // though that is written after the child.
        Assert.Equal((false, 5, new Vector3(0, 2, 0)), (shade.ActiveSelf, shade.Layer, shade.Transform.LocalPosition));
        Assert.Equal((all, "in \"quotes\""), (shade.GetComponent<Everything>()!.Other, shade.GetComponent<Everything>()!.Text));
        all.Pressed.Send();
        // The call carries the written argument 4 to the component on Shade, although that
        // component is disabled.
        Assert.Equal(4, shade.GetComponent<Everything>()!.Calls);

        // A copy inside another template refers to itself, and takes what is written for it.
        var inner = all.Template!.Transform.GetChild(0).Owner;
        // The single number 1 fills all three coordinates. Whole is replaced by 8, while the mood,
        // which is not written again, stays as in "lamp".
        Assert.Equal(("Inner", Vector3.One, 8, Mood.Angry), (inner.Name, inner.Transform.LocalPosition, inner.GetComponent<Everything>()!.Whole, inner.GetComponent<Everything>()!.Mood));
        // The path ./Shade must lead to the child of this copy and not to that of the template it
        // was copied from.
        Assert.Same(inner.Transform.GetChild(0).Owner, inner.GetComponent<Everything>()!.Object);
        var innerShade = inner.Transform.GetChild(0).Owner;
        // "object Shade" inside the copy changes the child that is already there; a second child
        // would make the count 2.
        Assert.Equal(("changed", 1), (innerShade.Tag, inner.Transform.ChildCount));
        // Here too only what is written changes: Whole becomes 9, and the component stays disabled
        // as in "lamp".
        Assert.Equal((9, false), (innerShade.GetComponent<Everything>()!.Whole, innerShade.GetComponent<Everything>()!.Enabled));
        var night = bundle.Load<SceneObject>("night")!;
        // "night" builds on "lamp": its own layer replaces the 5, and the rest, such as Whole, is
        // taken over.
        Assert.Equal((6, 3), (night.Layer, night.GetComponent<Everything>()!.Whole));

        Assert.True(bundle.Load<Material>("glow")!.HasKeyword("CUTOUT"));
        var idle = bundle.Load<AnimationController>("moves")!.Layers[0].States[0];
        // The clip has no written length; 1 is the time of its last key.
        Assert.Equal((bundle.Load<AnimationClip>("swing"), 2f, 1f), (idle.Clip, idle.Speed, idle.Clip!.Length));
        // The clip starts at 1 and has no written duration, so the 6 includes a default of 5
        // seconds.
        Assert.Equal(6, bundle.Load<Timeline>("show")!.Duration);
    }

    [Fact]
    public void WhatIsWrittenInsideAnAssetCanBeNamedAndBoundToAnObject()
    {
        // The track is named inside another asset by "some/show#door". "/Door" means the object
        // itself and "/Door#Transform" a component on it, and the test below tells the two apart.
        const string Stage = """
            template stage {
              TimelineDirector { timeline: some/show  bindings { track: some/show#door  target: /Door }  references { key: hinge  target: /Door#Transform } }
              object Door { }
            }
            """;
        const string Show = "timeline show { tracks ActivationTrack door { clips { asset ActivationClip { } } } }";
        Assert.Empty(Compile(("some/stage.bundle", Stage), ("some/show.bundle", Show)).Mistakes);

        var director = Bundle.FindOpen("some/stage.bundle")!.Load<SceneObject>("stage")!.Copy().GetComponent<TimelineDirector>()!;
        // Looked up under the copy, so both references must have moved from the template to the
        // copy.
        var door = director.Transform.Find("Door")!;
        Assert.Same(door.Owner, director.GetBinding(director.Timeline!.Tracks[0]));
        Assert.Same(door, director.GetReference("hinge"));
        Assert.Equal(SceneObject.Untagged, door.Owner.Tag);
    }

    [Fact]
    public void ARendererIsWrittenWithItsFeaturesAndStaysTheMainAsset()
    {
        Assert.Empty(Compile(("x.bundle", "data RendererData world { features OutlineFeature { isActive: false  layers: 8 } }")).Mistakes);
        // The feature belongs to the renderer and must not take the first place, where the main
        // asset is expected.
        var renderer = Assert.IsType<RendererData>(Bundle.FindOpen("x.bundle")!.LoadAll()[0]);
        var outline = Assert.IsType<OutlineFeature>(Assert.Single(renderer.Features));
        Assert.Equal((false, 8), (outline.IsActive, outline.Layers));
    }

    /// <summary>
    /// Searches the engine and client assemblies for types with authored fields that are neither
    /// engine objects nor marked themselves. GetFields also returns inherited public fields and the
    /// mark is not looked up in base classes, so a derived record needs its own mark as well.
    /// </summary>
    [Fact]
    public void AllRecordsWithAuthoredFieldsCanBeWritten()
    {
        var records = new[] { typeof(Component), typeof(ClientProgram) }.SelectMany(static one => one.Assembly.GetTypes())
            .Where(static type => !type.IsAssignableTo(typeof(EngineObject)) && !type.IsDefined(typeof(AuthoredAttribute), inherit: false));
        Assert.DoesNotContain(records, static type => type.GetFields().Any(static field => field.IsDefined(typeof(AuthoredAttribute), inherit: false)));
    }

    [Fact]
    public void ATemplateIsTheMainAssetWhereverItStands()
    {
        // The material is written first on purpose: order alone would make it the first asset.
        Assert.Empty(Compile(("x.bundle", "material gold { shader: World/Lit }\ntemplate tea { }")).Mistakes);
        Assert.IsType<SceneObject>(Bundle.FindOpen("x.bundle")!.LoadAll()[0]);
    }

    [Theory]
    [InlineData("template a {\n  Lantern { }\n}", "file(2): there is no component class \"Lantern\"")]
    [InlineData("template a {\n  Everything {\n    hole: 1\n  }\n}", "file(3): Everything has no authored field \"hole\"; there are ")]
    [InlineData("template a { Everything { whole: 1.5 } }", "file(1): \"1.5\" is no whole number")]
    [InlineData("template a { Everything { mood: sad } }", "file(1): \"sad\" is none of Calm, Angry")]
    [InlineData("template a {\n  Everything { vector: [1, 2] }\n}", "file(2): 3 numbers are needed, not 2")]
    [InlineData("template a { Everything { object: /b } }", "file(1): there is no object \"/b\" here")]
    [InlineData("template a { Everything { settings: more/s } }", "file(1): there is no Settings in more/s.bundle")]
    [InlineData("template a { Everything { pressed { target: .  method: Jump } } }", "file(1): a has no component with a callable method \"Jump\"")]
    [InlineData("template a { copy b { } }\ntemplate b { copy a { } }", "file(2): the template \"a\" of x.bundle would hold itself")]
    [InlineData("template a { object b {", "file(1): a name or '}' is missing before ''")]
    [InlineData("castle a { }", "file(1): there is no kind of asset \"castle\"")]
    [InlineData("material a { shader: World/Lit  _Colour: 1 }", "file(1): World/Lit has no property _Colour")]
    public void MistakesAreToldWithTheirPlace(string text, string mistake)
        => Assert.StartsWith(mistake, Compile(("x.bundle", text)).Mistakes.FirstOrDefault() ?? "no mistake");
}

/*
 * Checks that assets written into a bundle come back the same from Bundle.Open and the loads that
 * follow it. Most tests build assets in memory, write them to bytes, open those bytes and compare
 * what loads with what was put in; others cover references between bundles, loading in the
 * background and the sweep of assets that nobody holds. Open bundles, the frame loop and the log
 * are shared by the whole process, so the constructor resets and subscribes, and Dispose undoes
 * that after each test. Errors gather in a list through the log event, and a test that must stay
 * quiet ends by asking TakeErrors for an empty string.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine;
using Engine.Assets;
using Engine.Audio;
using Engine.Rendering;
using Engine.UI;

namespace Tests;

public sealed class BundleTests : IDisposable
{
    /// <summary>
    /// Holds the error lines logged since the last TakeErrors, which empties it, so each call tells
    /// only what is new.
    /// </summary>
    private readonly List<string> _errors = [];

    public BundleTests()
    {
        FrameLoop.Reset();
        Log.Line += Listen;
    }

    public void Dispose()
    {
        // The test framework makes a new instance for each test. Without this the log would keep
        // old instances alive and go on filling their lists.
        Log.Line -= Listen;
        // Several tests open a bundle called swept.bundle, so none may stay open for the next
        // test.
        Bundle.CloseAll(withAssets: true);
    }

    private void Listen(LogLine line)
    {
        if (line.Level == LogLevel.Error)
            _errors.Add(line.Text);
    }

    private string TakeErrors()
    {
        // One frame runs before the list is read, so that errors logged during that frame are
        // counted too.
        FrameLoop.RunFrame(0.02);
        string all = string.Join("\n", _errors);
        _errors.Clear();
        return all;
    }

    /// <summary>
    /// Fills a component with one value of each kind, sends it through a bundle and checks a copy
    /// of the loaded template. References to the child have to arrive at the copy's own child, not
    /// at the one in the template.
    /// </summary>
    [Fact]
    public void AuthoredFieldsOfEveryKindComeBack()
    {
        var template = SceneObject.NewTemplate("all");
        template.Transform.LocalPosition = new(1, 2, 3);
        var child = new SceneObject("child", template.Transform) { Layer = 5, Tag = "marked" };
        // An inactive child must still be written and must come back inactive.
        child.SetActive(false);
        var settings = ContentSamples.NewSettings("settings", "shared");
        var all = template.AddComponent<Everything>();
        (all.Switch, all.Whole, all.Long, all.Part, all.Text, all.Mood) = (true, -3, 1L << 50, 2.5f, "text", Mood.Angry);
        (all.Vector, all.Rotation, all.Color, all.ByteColor) = (new(1, 2, 3), Rotations.FromEuler(new(0, 90, 0)), new(1, 0.5f, 0), new Color32(1, 2, 3, 4));
        (all.Curve, all.Span, all.Numbers) = (Curve.Linear(0, 1, 2, 3), new Span2 { From = 1, To = 2 }, [4, 5]);
        all.Waves.Add(new Wave { Label = "first", Count = 2, Place = child, Points = { Vector3.UnitX } });
        // Words already holds "kept" from the component itself. Loading has to replace that list:
        // adding to it would give "kept" twice.
        all.Words.Add("added");
        (all.Object, all.Settings) = (child, settings);
        all.Other = child.AddComponent<Everything>();
        // The bound call stores a target, a method name and an argument, and it is only proved by
        // sending it further down.
        all.Pressed.Bound.Add(new BoundCall { Target = all.Other, Method = "Add", Argument = 3 });

        var bundle = Bundle.Open(ContentSamples.Write("all.bundle", template, settings))!;
        var loaded = Assert.IsType<SceneObject>(bundle.LoadAll()[0]);
        Assert.True(loaded.IsTemplate);
        var copy = loaded.Copy();

        var back = copy.GetComponent<Everything>()!;
        Assert.Equal((true, -3, 1L << 50, 2.5f, "text", Mood.Angry), (back.Switch, back.Whole, back.Long, back.Part, back.Text, back.Mood));
        Assert.Equal((all.Vector, all.Rotation, all.Color, all.ByteColor), (back.Vector, back.Rotation, back.Color, back.ByteColor));
        // The line runs from value 1 at time 0 to value 3 at time 2, so halfway, at 1, it gives 2.
        Assert.Equal(2, back.Curve!.Evaluate(1));
        Assert.Equal((all.Span, 9), (back.Span, back.Numbers.Sum()));
        Assert.Equal(["kept", "added"], back.Words);
        var newChild = copy.Transform.GetChild(0).Owner;
        Assert.Equal((new Vector3(1, 2, 3), 5, "marked", false), (copy.Transform.LocalPosition, newChild.Layer, newChild.Tag, newChild.ActiveSelf));
        Assert.Same(newChild, back.Waves.Single().Place);
        Assert.Equal(("first", 2, Vector3.UnitX), (back.Waves[0].Label, back.Waves[0].Count, back.Waves[0].Points.Single()));
        Assert.Same(newChild, back.Object);
        // The name is asked for in capitals though it was written in small letters, so lookup has
        // to ignore case. The reference in the component and the load by name must give one
        // object, not two.
        Assert.Same(bundle.Load<Settings>("SETTINGS"), back.Settings);
        back.Pressed.Send();
        // Send calls Add with 3 on the component of the copied child. A target still pointing into
        // the template would leave this count untouched.
        Assert.Equal(3, newChild.GetComponent<Everything>()!.Calls);
        Assert.Equal("", TakeErrors());
    }

    /// <summary>
    /// Writes a tree by hand, because a real component could not hold values of the wrong kind.
    /// Each misfit must be logged and skipped without spoiling the fields and components around it.
    /// </summary>
    [Fact]
    public void ValuesThatDoNotFitKeepTheirDefaults()
    {
        ExpectError("root");
        var fields = new DataRecord();
        fields.Add("Whole", DataValue.Of("seven"));
        fields.Add("Mood", DataValue.Of("Hungry"));
        fields.Add("Colour", DataValue.Of(1));
        // Two numbers can't fill a vector of three, so the whole vector stays zero instead of
        // becoming (1, 2, 0).
        fields.Add("Vector", DataValue.Of([1f, 2f]));
        // A whole number does fit a field with a fraction: 3 becomes 3f, and no error is expected
        // for it.
        fields.Add("Part", DataValue.Of(3));
        var root = new ObjectData { Name = "root" };
        root.Components.Add(new("Engine.Transform", true, new DataRecord()));
        // The unknown class stands before Everything on purpose: it must not keep the components
        // after it from loading.
        root.Components.Add(new("Tests.Missing", true, new DataRecord()));
        root.Components.Add(new("Tests.Everything", true, fields));
        var tree = new TreeData { Objects = { root } };
        var writer = new BundleWriter("wrong.bundle");
        writer.AddTemplate("root", tree);

        var loaded = Bundle.Open(writer.ToArray())!.Load<SceneObject>()!.GetComponent<Everything>()!;

        // The 7 is the component's own default, not a reading of the text "seven", which is
        // refused.
        Assert.Equal((7, Mood.Calm, Vector3.Zero, 3f), (loaded.Whole, loaded.Mood, loaded.Vector, loaded.Part));
        string errors = TakeErrors();
        Assert.Contains("no component class \"Tests.Missing\"", errors);
        foreach (string field in new[] { "Whole", "Mood", "Colour", "Vector" })
            Assert.Contains($"root: Everything.{field} ", errors);
    }

    /// <summary>
    /// Two settings in two bundles point at each other. Loading one must bring in the other from
    /// its open bundle, end the circle at the same object, and leave the reference empty once that
    /// bundle is closed.
    /// </summary>
    [Fact]
    public void ReferencesIntoOtherBundlesResolveToTheSameObject()
    {
        ExpectError("which is not open");
        // They refer to each other in a circle.
        var first = ContentSamples.NewSettings("first", "1");
        var second = ContentSamples.NewSettings("second", "2");
        (first.Next, second.Next) = (second, first);
        var writers = (A: new BundleWriter("a.bundle"), B: new BundleWriter("b.bundle"));
        writers.A.Add(first);
        writers.B.Add(second);
        var a = Bundle.Open(writers.A.ToArray())!;
        var b = Bundle.Open(writers.B.ToArray())!;
        // The dependencies are read after ToArray. Only b.bundle is listed, although the circle
        // leads back to a.bundle itself.
        Assert.Equal(["b.bundle"], writers.A.Dependencies);

        // The main bundle is loaded first, while the other is only open.
        var loaded = (Settings)a.LoadAll()[0]!;
        Assert.Equal("2", loaded.Next!.Title);
        Assert.Same(loaded, loaded.Next.Next);
        Assert.Same(loaded.Next, b.LoadAll()[0]);

        // Closing with assets destroys them even though an object of the other bundle still refers
        // to them.
        b.Close(withAssets: true);
        Assert.False(loaded.Next.IsAlive());
        a.Close(withAssets: true);
        // The same bytes are opened again, this time without b.bundle, so the load succeeds but
        // Next is null and an error names the bundle that is not open.
        a = Bundle.Open(writers.A.ToArray())!;
        Assert.Null(a.Load<Settings>()!.Next);
        Assert.Contains("b.bundle, which is not open", TakeErrors());
    }

    /// <summary>
    /// MakeRoom may free the memory of assets before the bundles are finished. What is written at
    /// the end must still show later changes, and a reference must still find an asset that joins
    /// another bundle only afterwards.
    /// </summary>
    [Fact]
    public void AssetsAreWrittenAsTheyAreAtLastAlsoWhenMemoryWasFreedBefore()
    {
        using var store = new MemoryStream();
        BundleWriter a = new("a.bundle") { Store = store }, b = new("b.bundle") { Store = store };
        Settings held = ContentSamples.NewSettings("held", "old"), later = ContentSamples.NewSettings("later", "");
        a.Add(held);
        // The test keeps no variable for this one, unlike held, which it changes after MakeRoom.
        a.Add(new Settings { Name = "finished", Title = "kept", Next = held });
        a.Add(new Settings { Name = "waiting", Next = later });

        BundleWriter.MakeRoom([a, b]);
        held.Title = "new";
        // Only now does later belong to b.bundle, so the reference from "waiting", added before,
        // has to become one into that bundle.
        b.Add(later);

        var opened = Bundle.Open(a.ToArray())!;
        // It must be open before "waiting" is loaded, or its reference would find nothing.
        Bundle.Open(b.ToArray());
        Assert.Equal(("kept", "new"), (opened.Load<Settings>("finished")!.Title, opened.Load<Settings>("finished")!.Next!.Title));
        Assert.Equal("later", opened.Load<Settings>("waiting")!.Next!.Name);
        Assert.Equal(["b.bundle"], a.Dependencies);
    }

    /// <summary>
    /// Neither mesh is added to the writer; both come along because the template refers to them.
    /// Since names are looked up without regard to case, "steps" and "Steps" could end up as one
    /// mesh, which the differing vertex counts would show.
    /// </summary>
    [Fact]
    public void AssetsTakenAlongStayApartWhenTheirNamesDifferOnlyInCase()
    {
        var template = SceneObject.NewTemplate("stairs");
        var renderer = template.AddComponent<MeshRenderer>();
        (renderer.Mesh, renderer.FarMesh) = (MeshShapes.Sphere(8, 8, "steps"), MeshShapes.Sphere(4, 4, "Steps"));
        var writer = new BundleWriter("stairs.bundle");
        writer.Add(template);

        var loaded = Bundle.Open(writer.ToArray())!.Load<SceneObject>()!.GetComponent<MeshRenderer>()!;

        Assert.Equal((renderer.Mesh.VertexCount, renderer.FarMesh.VertexCount), (loaded.Mesh!.VertexCount, loaded.FarMesh!.VertexCount));
    }

    /// <summary>
    /// Ten thousand links in a row would exhaust the stack if loading went one call deeper for each
    /// reference.
    /// </summary>
    [Fact]
    public void ALongChainOfReferencesLoads()
    {
        var chain = Enumerable.Range(0, 10_000).Select(i => ContentSamples.NewSettings("link" + i, "")).ToArray();
        for (int i = 1; i < chain.Length; i++)
            chain[i - 1].Next = chain[i];
        var first = Bundle.Open(ContentSamples.Write("chain.bundle", chain))!.Load<Settings>("link0");

        int length = 0;
        // The last link has no Next, which ends the walk. A reference lost on the way would end it
        // early and give a smaller count.
        for (var at = first; at != null; at = at.Next)
            length++;
        Assert.Equal(chain.Length, length);
    }

    /// <summary>
    /// Opens thirty files at once, drops one request and asks twice for another, then checks that
    /// both answers are one bundle that counts how often it was opened.
    /// </summary>
    [Fact]
    public void ManyFilesOpenAtOnceInTheBackground()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        for (int i = 0; i < 30; i++)
            File.WriteAllBytes(Path.Combine(folder, $"b{i}.bundle"), ContentSamples.Write($"b{i}.bundle", ContentSamples.NewTree("tree" + i, 100)));

        // The files are written as b0.bundle but asked for as B0.Bundle, so the path has to be
        // found whatever its case.
        var requests = Enumerable.Range(0, 30).Select(i => Bundle.OpenAsync(Path.Combine(folder, $"B{i}.Bundle"))).ToArray();
        // A dropped request must still become done, or the loop below would wait in vain, but it
        // hands out no bundle.
        requests[7].Drop();
        var again = Bundle.OpenAsync(Path.Combine(folder, "b0.bundle"));
        foreach (var request in requests.Append(again))
            RunUntil(() => request.IsDone);

        Assert.Null(requests[7].Bundle);
        Assert.Same(requests[0].Bundle, again.Bundle);
        var load = again.Bundle!.LoadAllAsync();
        RunUntil(() => load.IsDone);
        Assert.Same(load.Assets[0], requests[0].Bundle!.Load<SceneObject>("tree0"));

        // Opened twice, so the first closing leaves it open.
        again.Bundle.Close(withAssets: true);
        Assert.True(load.Assets[0].IsAlive());
        again.Bundle.Close(withAssets: true);
        Assert.False(load.Assets[0].IsAlive());
        Directory.Delete(folder, recursive: true);
        Assert.Equal("", TakeErrors());
    }

    /// <summary>
    /// Of two assets in a bundle only one is held by a variable. After the sweep that one must be
    /// the same object, while the other is loaded anew, which shows in a new instance id.
    /// </summary>
    [Fact]
    public void TheSweepTakesOnlyWhatNobodyHolds()
    {
        var bundle = Bundle.Open(ContentSamples.Write("swept.bundle", ContentSamples.NewSettings("held", ""), ContentSamples.NewSettings("free", "")))!;
        var held = bundle.Load<Settings>("held")!;
        int free = IdOf<Settings>(bundle, "free");

        var sweep = AssetSweep.Start();
        RunUntil(() => sweep.IsDone);

        // Using held here also keeps it reachable until the sweep is over.
        Assert.Same(held, bundle.Load<Settings>("held"));
        Assert.NotEqual(free, IdOf<Settings>(bundle, "free"));
    }

    /// <summary>
    /// A load in the background is still under way while two sweeps run. Whatever they free of its
    /// assets must be loaded again before the load hands them out, so none of them may be dead.
    /// </summary>
    [Fact]
    public void WhatASweepFreesBeforeALoadHasEndedIsLoadedAgain()
    {
        var bundle = Bundle.Open(ContentSamples.Write("swept.bundle", [.. Enumerable.Range(0, 50).Select(i => ContentSamples.NewTree("tree" + i, 100))]))!;
        var load = bundle.LoadAllAsync();

        // Nobody asks the load meanwhile, so that it holds nothing yet when the second sweep begins.
        for (int round = 0; round < 2; round++)
        {
            var sweep = AssetSweep.Start();
            RunUntil(() => sweep.IsDone);
        }

        RunUntil(() => load.IsDone);
        Assert.DoesNotContain(load.Assets, static asset => !asset.IsAlive());
    }

    /// <summary>
    /// Closing without assets leaves loaded ones alone, but nothing more can be read from the
    /// bundle.
    /// </summary>
    [Fact]
    public void ABundleThatClosesDuringASweepReadsNothingAnew()
    {
        var bundle = Bundle.Open(ContentSamples.Write("swept.bundle", ContentSamples.NewSettings("free", "")))!;
        int free = IdOf<Settings>(bundle, "free");

        var sweep = AssetSweep.Start();
        bundle.Close(withAssets: false);
        RunUntil(() => sweep.IsDone);

        var left = bundle.LoadAll()[0];
        // Both outcomes are allowed, as the sweep may or may not have freed the asset. An object
        // with another id would mean that the closed bundle was read again.
        Assert.True(left == null || left.InstanceId == free);
    }

    /// <summary>
    /// The sprite is held but its atlas is not. The sweep may free the atlas alone, and the atlas
    /// loaded afterwards has to take up the living sprite instead of making a second one.
    /// </summary>
    [Fact]
    public void ASpriteInUseOutlivesTheSweepOfItsAtlas()
    {
        var bundle = Bundle.Open(ContentSamples.Write("swept.bundle", new SpriteAtlas([new Sprite(new Texture2D(4, 4), "leaf")], "leaves")))!;
        var shown = bundle.Load<Sprite>("leaf")!;
        // Only the id is kept, so nothing here holds the atlas itself.
        int swept = IdOf<SpriteAtlas>(bundle, "leaves");

        var sweep = AssetSweep.Start();
        RunUntil(() => sweep.IsDone);

        Assert.True(shown.IsAlive() && shown.Texture.IsAlive());
        var atlas = bundle.Load<SpriteAtlas>("leaves")!;
        Assert.NotEqual(swept, atlas.InstanceId);
        Assert.Same(shown, atlas.Find("leaf"));

        // Destroyed on purpose, it does take its sprites along.
        atlas.Destroy();
        Assert.False(shown.IsAlive());
    }

    // In a method of its own, so that the test's frame doesn't hold the asset.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static int IdOf<T>(Bundle bundle, string name) where T : Asset => bundle.Load<T>(name)!.InstanceId;

    [Fact]
    public void TheManifestKnowsIndirectDependencies()
    {
        // The entries contain a circle, main to b and back to Main in another case. From MAIN the
        // walk takes b and a, then skips a and Main among the entries of b, and finds c through a.
        // The bundle asked for is left out, and a name comes back spelled as the list has it.
        var manifest = new BundleManifest("manifest", new Dictionary<string, string[]>
        {
            ["main"] = ["b", "a"],
            ["a"] = ["c"],
            ["b"] = ["a", "Main"],
            ["c"] = [],
        });
        var loaded = Bundle.Open(ContentSamples.Write("DataAndroid", manifest))!.Load<BundleManifest>()!;
        Assert.Equal(["b", "a", "c"], loaded.GetAllDependencies("MAIN"));
        Assert.Equal(["a", "Main", "c"], loaded.GetAllDependencies("b"));
        Assert.Empty(loaded.GetAllDependencies("unknown"));
    }

    [Fact]
    public void ArtAssetsComeBackAsTheyWere()
    {
        var texture = new Texture2D(3, 2, levels: true, name: "picture") { Wrap = TextureWrap.Mirror };
        // The picture is wider than high and the pixel lies in its last corner, so swapped rows
        // and columns would not go unnoticed.
        texture.SetPixel(2, 1, new Color32(1, 2, 3, 4));
        var material = new Material("World/Lit") { Name = "paint", MainTexture = texture, Color = new(0.1f, 0.2f, 0.3f), RenderQueue = 2100 };
        material.SetKeyword("_CUTOUT", true);
        var mesh = new Mesh("form");
        mesh.SetVertices([Vector3.Zero, Vector3.UnitY, Vector3.UnitX]);
        mesh.SetTriangles([0, 1, 2]);
        mesh.AddSubMesh([2, 1, 0]);
        mesh.BoneNames = ["hand"];
        mesh.BlendShapes.Add(new BlendShape("smile", [Vector3.UnitX, default, default]));
        var sound = new AudioClip("beep", [0.5f, -0.5f], 1, 8000);
        var cubemap = new Cubemap(1, "around");
        cubemap.Face(5)[0] = new Color32(9, 8, 7, 6);

        // The material stands before what it refers to.
        var bundle = Bundle.Open(ContentSamples.Write("art.bundle", material, texture, mesh, sound, cubemap))!;
        var paint = bundle.Load<Material>()!;
        var picture = bundle.Load<Texture2D>("picture")!;
        Assert.Same(picture, paint.MainTexture);
        // Copying a texture gives the same object, while copying a material gives a new one.
        Assert.Equal((true, false), (ReferenceEquals(AssetKinds.Copy(picture), picture), ReferenceEquals(AssetKinds.Copy(paint), paint)));
        Assert.Equal((Shader.Find("World/Lit"), material.Color, 2100, true), (paint.Shader, paint.Color, paint.RenderQueue, paint.HasKeyword("_CUTOUT")));
        Assert.Equal((new Color32(1, 2, 3, 4), TextureWrap.Mirror), (picture.GetPixel(2, 1), picture.Wrap));
        var form = bundle.Load<Mesh>()!;
        // The triangles of both sub-meshes stand in one list, the added one after the first.
        Assert.Equal([0, 1, 2, 2, 1, 0], form.Triangles.ToArray());
        Assert.Equal((2, "hand", Vector3.UnitX, Vector3.UnitX), (form.SubMeshes.Count, form.BoneNames[0], form.BlendShapes[0].Moves[0], form.Vertices[2]));
        float[] samples = new float[2];
        Assert.Equal(2, bundle.Load<AudioClip>("beep")!.ReadSamples(samples, 0));
        // The tolerance leaves room for rounding in the stored sound.
        Assert.Equal(-0.5f, samples[1], 0.001f);
        // Asking for the base class Texture must still find the cubemap. Anything else gives the
        // default color, which fails the comparison.
        Assert.Equal(new Color32(9, 8, 7, 6), bundle.Load<Texture>("around") is Cubemap around ? around.Face(5)[0] : default);
        Assert.Equal("", TakeErrors());
    }
}

/*
 * Feeds damaged bundles to the loader and expects it to get by with log entries. NewBundle makes
 * one sound bundle with many kinds of assets; the tests cut it short, change bytes by seed or
 * write a huge count at each position, and send the result through LoadAll. An exception that
 * escapes fails the test by itself, while one that was caught and logged as lack of memory is
 * found by AsksForTooMuch.
 */
using System.Diagnostics;
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Assets;
using Engine.Audio;
using Engine.Rendering;
using Engine.UI;

namespace Tests;

/// <summary>Broken bundles end in lines of the log: never in an exception, a hang or a huge allocation.</summary>
public sealed class BrokenBundleTests : IDisposable
{
    /// <summary>The largest number that a count can hold, as it is written. No array is that long: whoever believes it fails at once.</summary>
    private static readonly byte[] s_hugeCount = [0xfe, 0xff, 0xff, 0xff, 0x0f];

    /// <summary>
    /// Field initializers run before the constructor body, so this holds the level from before the
    /// test, for Dispose to restore.
    /// </summary>
    private readonly LogLevel _consoleLevel = Log.ConsoleLevel;
    private readonly byte[] _whole = NewBundle();

    public BrokenBundleTests()
    {
        FrameLoop.Reset();
        // One above the highest level used here keeps the errors of thousands of broken bundles
        // off the console.
        Log.ConsoleLevel = LogLevel.Error + 1;
    }

    public void Dispose()
    {
        Log.ConsoleLevel = _consoleLevel;
        Bundle.CloseAll(withAssets: true);
    }

    private static byte[] NewBundle()
    {
        var mesh = MeshShapes.Box(Vector3.One);
        // One offset for each vertex, so the undamaged shape fits its mesh.
        mesh.BlendShapes.Add(new BlendShape("shape", new Vector3[mesh.VertexCount]));
        var texture = new Texture2D(4, 4, name: "texture");
        var settings = ContentSamples.NewSettings("settings", "title");
        // Refers to itself, so that loading also has to cope with a circle.
        settings.Next = settings;
        settings.Waves.Add(new Wave());
        var tree = ContentSamples.NewTree("tree", 4);
        tree.GetComponent<Everything>()!.Settings = settings;
        tree.GetComponent<Everything>()!.Curve = Curve.EaseInOut();

        var writer = new BundleWriter("broken.bundle") { Packs = false };
        // The tree comes before the settings it refers to, and the material before its texture:
        // references must work in either direction.
        writer.Add(tree);
        writer.Add(settings);
        writer.Add(new Material("World/Lit") { MainTexture = texture });
        writer.Add(texture);
        writer.Add(new Cubemap(2, "cube"));
        writer.Add(mesh);
        writer.Add(new AudioClip("sound", new float[20], 2, 8000));
        var clip = new AnimationClip("clip");
        clip.SetCurve("part", "localEulerAngles.x", Curve.EaseInOut());
        clip.AddEvent(new ClipEvent(0.5f, "Add", 1));
        writer.Add(clip);
        writer.Add(new SpriteAtlas([new Sprite(texture, "sprite")], "atlas"));
        writer.Add(new Font("font"));
        writer.Add(new SceneAsset("scene", TreeData.Of(tree)));
        writer.Add(new BundleManifest("manifest", new Dictionary<string, string[]> { ["a"] = ["b"] }));
        return writer.ToArray();
    }

    /// <summary>Loads all that can be loaded, also a copy of the template and the scene.</summary>
    private static void LoadAll(byte[] content)
    {
        // Many damaged contents do not open at all, and that is a good result here.
        if (Bundle.Open(content) is not { } bundle)
            return;
        foreach (var asset in bundle.LoadAll())
            if (asset is SceneObject template)
                template.Copy().DestroyNow();
        // The damage may have hit the name, so the scene is loaded only if the bundle still lists
        // it.
        if (bundle.AssetNames.Contains("scene"))
        {
            Scenes.LoadAsync("scene");
            FrameLoop.RunFrame(0.01);
        }
        // Everything is closed and one more frame run, so that nothing is left over for the next
        // of many rounds in the same process.
        bundle.Close(withAssets: true);
        FrameLoop.RunFrame(0.01);
    }

    [Fact]
    public void FilesThatEndTooEarlyDoNotOpen()
    {
        ExpectError("as a bundle");
        // Every seventh length, from the empty file up, keeps the test short while still cutting
        // in many different places.
        for (int length = 0; length < _whole.Length; length += 7)
            Assert.Null(Bundle.Open(_whole[..length]));
        Assert.NotNull(Bundle.Open(_whole));
        Assert.Null(Bundle.Open("no/such/file.bundle"));
    }

    [Fact]
    public void ChangedBytesDoNoHarm()
    {
        ExpectAnyError();
        // Fixed seeds give the same damage on every run, so a failure can be repeated.
        for (int seed = 0; seed < 1500; seed++)
            LoadAll(Damage(_whole, seed));
        Assert.DoesNotContain(LoggedErrors, AsksForTooMuch);
    }

    [Fact]
    public void NoCountIsBelievedThatCannotBeTrue()
    {
        ExpectAnyError();
        byte[] broken = [.. _whole];
        // The last position is the one where the five bytes just fit, hence the "<=".
        for (int at = 0; at <= broken.Length - s_hugeCount.Length; at++)
        {
            s_hugeCount.CopyTo(broken, at);
            LoadAll(broken);
            // Puts the sound bytes back, so that each round has just one false count and the
            // buffer need not be copied anew.
            _whole.AsSpan(at, s_hugeCount.Length).CopyTo(broken.AsSpan(at));
        }
        Assert.DoesNotContain(LoggedErrors, AsksForTooMuch);
    }

    /// <summary>
    /// Looks for the name of the exception in the logged text, since the loader catches it and the
    /// test never sees it thrown.
    /// </summary>
    private static bool AsksForTooMuch(string error) => error.Contains(nameof(OutOfMemoryException));

    /// <summary>For a long search by hand: `-explicit only`, for the minutes given in FUZZ_MINUTES.</summary>
    [Fact(Explicit = true)]
    public void SearchForHarm()
    {
        double minutes = double.Parse(Environment.GetEnvironmentVariable("FUZZ_MINUTES") ?? "1");
        var watch = Stopwatch.StartNew();
        // Begins at another seed on each run; the mask keeps it from being negative. The loop then
        // counts up from there.
        int seed = Environment.TickCount & 0xffffff;
        for (; watch.Elapsed.TotalMinutes < minutes; seed++)
            LoadAll(Damage(_whole, seed));
        Assert.DoesNotContain(LoggedErrors, AsksForTooMuch);
    }

    /// <summary>
    /// Makes one to five changes to a copy, all decided by the seed. The length stays the same, and
    /// the whole bundle is left untouched for the next round.
    /// </summary>
    private static byte[] Damage(byte[] whole, int seed)
    {
        var chance = new Random(seed);
        byte[] broken = [.. whole];
        for (int left = chance.Next(1, 6); left > 0; left--)
        {
            int at = chance.Next(broken.Length);
            switch (chance.Next(5))
            {
                case 0: broken[at] ^= (byte)(1 << chance.Next(8)); break;
                case 1: broken[at] = (byte)chance.Next(256); break;
                // The upper limit of Next is excluded, so this is a run of one to five bytes, cut
                // off at the end of the array.
                case 2: broken.AsSpan(at, Math.Min(chance.Next(1, 6), broken.Length - at)).Fill(0xff); break;
                case 3: broken.AsSpan(at, Math.Min(chance.Next(1, 30), broken.Length - at)).Clear(); break;
                default:
                    // Copies a piece over another place, which gives plausible bytes where they do
                    // not belong. The later of the two offsets limits the count: with 100 bytes,
                    // at 90 and from 20, no more than 10 fit. The ranges may overlap, which CopyTo
                    // allows for.
                    int from = chance.Next(broken.Length), count = Math.Min(chance.Next(1, 40), broken.Length - Math.Max(at, from));
                    broken.AsSpan(from, count).CopyTo(broken.AsSpan(at));
                    break;
            }
        }
        return broken;
    }
}

/*
 * Supplies the component, asset and value types that content tests store, with helpers that build
 * them and pack them into bundles in memory. The assembly registers itself with ContentClasses
 * when its module loads, so content can name these types before a test class has done anything.
 * NewTree and NewSettings produce objects made of the types above them, and Write turns such
 * objects into bytes that a test can open as a bundle.
 */
using System.Numerics;
using Engine;
using Engine.Assets;

namespace Tests;

public enum Mood
{
    Calm,
    Angry,
}

[Authored]
public sealed class Wave
{
    public string Label = "unnamed";
    public int Count = 1;
    public SceneObject? Place;
    public List<Vector3> Points = [];
}

[Authored]
public struct Span2
{
    public float From;
    public float To;
}

/// <summary>Has an authored field of every kind.</summary>
public sealed class Everything : Component
{
    [Authored] public bool Switch;
    [Authored] public int Whole = 7;
    [Authored] public long Long;
    [Authored] public float Part = 0.5f;
    [Authored] public string Text = "default";
    [Authored] public Mood Mood;
    [Authored] public Vector3 Vector;
    [Authored] public Quaternion Rotation = Quaternion.Identity;
    [Authored] public Color Color;
    [Authored] public Color32 ByteColor;
    [Authored] public Curve? Curve;
    [Authored] public Span2 Span;
    [Authored] public int[] Numbers = [];
    [Authored] public List<Wave> Waves = [];
    /// <summary>
    /// Readonly and filled from the start, so a reader that adds to the list instead of replacing
    /// its content shows up through the extra "kept".
    /// </summary>
    [Authored] public readonly List<string> Words = ["kept"];
    [Authored] public SceneObject? Object;
    [Authored] public Everything? Other;
    [Authored] public Settings? Settings;
    [Authored] public SceneObject? Template;
    [Authored] public readonly Signal Pressed = new();

    /// <summary>
    /// Sums the arguments of Add and does not count its calls: Add(2) and then Add(3) leave 5. It
    /// is not authored, unlike the fields above.
    /// </summary>
    public int Calls;

    [Callable]
    public void Add(int count) => Calls += count;
}

public sealed class Settings : Asset
{
    [Authored] public string Title = "";
    [Authored] public Settings? Next;
    [Authored] public List<Wave> Waves = [];
}

/// <summary>Small bundles for tests, made in memory.</summary>
public static class ContentSamples
{
    // Whatever test runs first, content may name the classes of the tests.
    [System.Runtime.CompilerServices.ModuleInitializer]
    internal static void Register() => ContentClasses.Add(typeof(ContentSamples).Assembly);

    public static Settings NewSettings(string name, string title) => new() { Name = name, Title = title };

    public static byte[] Write(string bundle, params EngineObject[] assets)
    {
        var writer = new BundleWriter(bundle);
        foreach (var asset in assets)
            writer.Add(asset);
        return writer.ToArray();
    }

    /// <summary>A template with many objects and two components on each.</summary>
    public static SceneObject NewTree(string name, int objects)
    {
        var root = SceneObject.NewTemplate(name);
        for (int i = 0; i < objects; i++)
        {
            // The root itself is the first object, so 3 gives the root with "part 1" and "part 2"
            // directly below it. With 0 the root still comes back, but bare of components.
            var o = i == 0 ? root : new SceneObject("part " + i, root.Transform);
            o.AddComponent<Everything>().Object = root;
            o.AddComponent<Everything>().Waves.Add(new Wave { Count = i });
        }
        return root;
    }
}

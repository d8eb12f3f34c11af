using System.Collections;
using System.Reflection;
using System.Text;

namespace Engine.Rendering;

/// <summary>
/// A program for the graphics device, with its properties, keywords and passes. Shaders are found by name. Their texts are ".shader" files that are
/// embedded in assemblies or come with content. When one doesn't compile, its objects are drawn with a plain stand-in and the log says why once.
/// </summary>
public sealed class Shader : Asset
{
    public const int OpaqueQueue = 2000;

    /// <summary>For surfaces that lie flat on the ground and cover it, such as paving.</summary>
    public const int PavingQueue = 2090;

    /// <summary>For the ground. It is drawn after the objects that stand on it, because they hide much of it.</summary>
    public const int GroundQueue = 2100;
    public const int TransparentQueue = 3000;

    /// <summary>Up to this queue, near objects are drawn first; in higher queues, far objects are drawn first.</summary>
    public const int LastOpaqueQueue = 2500;

    private static readonly Dictionary<string, Shader> s_shaders = [];
    private static readonly Dictionary<string, string> s_includes = [];
    private static readonly HashSet<Assembly> s_assemblies = [];

    private readonly ShaderText _text;

    private Shader(ShaderText text) : base(text.Name) => _text = text;

    /// <summary>Values and keywords that apply to all shaders.</summary>
    public static ShaderGlobals Globals { get; } = new();

    /// <summary>
    /// How much detail shaders may draw. The device's quality grade sets it; the number is only stored for shaders that offer several levels.
    /// </summary>
    public static int DetailLimit { get; set; } = int.MaxValue;

    public int RenderQueue => _text.Queue;

    /// <summary>The source text that the shader was made from.</summary>
    public string Text => _text.Whole;

    /// <summary>True when the shader belongs to the application, and not to its content.</summary>
    public bool IsEmbedded { get; private set; }

    /// <summary>True when the shader writes finished screen colours instead of linear light. Such objects are drawn after post-processing.</summary>
    internal bool WritesScreenColors => _text.WritesScreenColors;

    internal List<ShaderPass> Passes => _text.Passes;

    public IReadOnlyList<string> Keywords => _text.Keywords;

    /// <summary>Returns the shader with this name, or null when none is registered.</summary>
    public static Shader? Find(string name)
    {
        AddFrom(typeof(Shader).Assembly);
        return s_shaders.GetValueOrDefault(name).OrNull();
    }

    /// <summary>Registers all shaders that are embedded in an assembly as ".shader" files, and their includes (".glsl").</summary>
    public static void AddFrom(Assembly assembly)
    {
        if (!s_assemblies.Add(assembly))
            return;

        foreach (string file in assembly.GetManifestResourceNames())
        {
            if (file.EndsWith(".glsl", StringComparison.Ordinal))
                s_includes[IncludeName(file)] = ReadFile(assembly, file);
            else if (file.EndsWith(".shader", StringComparison.Ordinal))
                Add(ReadFile(assembly, file)).IsEmbedded = true;
        }
    }

    /// <summary>
    /// Creates a shader from its text and registers it. <see cref="Find"/> now returns it for its name; materials keep the shader that they have.
    /// </summary>
    public static Shader Add(string text)
    {
        AddFrom(typeof(Shader).Assembly);
        var shader = new Shader(ShaderText.Read(text));
        s_shaders[shader.Name] = shader;
        return shader;
    }

    /// <summary>Compiles the variants for materials without keywords, one pass per frame. Run it as a routine.</summary>
    public IEnumerator WarmUp()
    {
        foreach (var pass in _text.Passes)
        {
            Program(pass, 0, ShaderUse.None);
            yield return null;
        }
    }

    /// <summary>All registered shaders.</summary>
    public static IReadOnlyCollection<Shader> All
    {
        get
        {
            AddFrom(typeof(Shader).Assembly);
            return s_shaders.Values;
        }
    }

    /// <summary>
    /// Compiles each pass without keywords, with each single use and with each single keyword. Returns a description of each variant that failed.
    /// </summary>
    public List<string> CompileAll()
        => [.. Variants().Where(variant => Program(variant.Pass, variant.Keywords, variant.Use) == null).Select(static variant => variant.What)];

    /// <summary>Returns the GLSL texts of the same variants, as the device receives them.</summary>
    public IEnumerable<(string What, string Vertex, string Fragment)> Sources()
    {
        foreach (var (what, pass, keywords, use) in Variants())
        {
            var (vertex, fragment) = ShaderProgram.Stages(Source(pass, keywords, use));
            yield return (what, vertex, fragment);
        }
    }

    private IEnumerable<(string What, ShaderPass Pass, uint Keywords, ShaderUse Use)> Variants()
    {
        foreach (var pass in _text.Passes)
        {
            foreach (var use in Enum.GetValues<ShaderUse>())
                yield return ($"{Name}, pass {pass.Name}, {use}", pass, 0, use);
            for (int i = 0; i < Keywords.Count; i++)
                yield return ($"{Name}, pass {pass.Name}, {Keywords[i]}", pass, 1u << i, ShaderUse.Shadowed);
        }
    }

    public IReadOnlyList<ShaderProperty> Properties => _text.Properties;

    public ShaderProperty? FindProperty(PropertyId id)
    {
        foreach (var property in _text.Properties)
            if (property.Id == id)
                return property;
        return null;
    }

    internal ShaderPass? FindPass(string name)
    {
        foreach (var pass in _text.Passes)
            if (pass.Name == name)
                return pass;
        return null;
    }

    /// <summary>Returns the drawing state of a pass, with the parts that the material sets by its properties.</summary>
    internal static DrawState StateOf(ShaderPass pass, Material material)
    {
        var state = pass.State;
        foreach (var (part, property) in pass.Chosen)
            ShaderText.SetState(ref state, part, material.GetVector(property).X);
        if (pass.BlendFactors is { } factors)
            state.Blend = ShaderText.BlendOf(material.GetFloat(factors.Source), material.GetFloat(factors.Target));
        return state;
    }

    /// <summary>Returns the keywords that property values switch on for this draw (see <see cref="ShaderSwitch"/>).</summary>
    internal uint SwitchedKeywords(Material material, PropertyBlock? block, Bounds? bounds)
    {
        uint keywords = 0;
        foreach (var choice in _text.Switches)
        {
            IPropertySet set = block?.Sheet.Has(choice.Property) == true ? block : !material.Sheet.Has(choice.Property) && Globals.Sheet.Has(choice.Property) ? Globals : material;
            float value = set.GetVector(choice.Property).X;
            if (choice.IsOn(value) && (bounds is not { } known || choice.Reaches(known)))
                keywords |= choice.Keyword;
        }
        return keywords;
    }

    internal ShaderProgram? Program(ShaderPass pass, uint keywords, ShaderUse use)
    {
        uint key = keywords | (uint)use << 24;
        if (pass.Programs.TryGetValue(key, out var program) && (program == null || program.IsCurrent))
            return program;

        program = ShaderProgram.Compile(this, Source(pass, keywords, use), $"{Name}, pass {pass.Name}");
        pass.Programs[key] = program;
        return program;
    }

    private string Source(ShaderPass pass, uint keywords, ShaderUse use)
    {
        var source = new StringBuilder();
        source.Append("#define PASS_").AppendLine(pass.Name.ToUpperInvariant());
        foreach (var flag in Enum.GetValues<ShaderUse>())
            if (flag != ShaderUse.None && use.HasFlag(flag))
                source.Append("#define ").AppendLine(flag.ToString().ToUpperInvariant());
        for (int i = 0; i < Keywords.Count; i++)
            if ((keywords & 1u << i) != 0)
                source.Append("#define ").AppendLine(Keywords[i]);

        source.Append("#define BLEND_").AppendLine(pass.IsBlendChosen ? "CHOSEN" : pass.State.Blend.ToString().ToUpperInvariant());

        var declared = new HashSet<string>();
        foreach (var property in _text.Properties)
            Declare(source, property, declared);
        var included = new HashSet<string>();
        Include(source, "frame", included);
        if (!_text.WritesScreenColors)
            Include(source, "fog", included);
        Expand(source, _text.Code, included);
        return source.ToString();
    }

    private static void Declare(StringBuilder source, ShaderProperty property, HashSet<string> declared)
    {
        if (!declared.Add(property.Name))
            return;
        string type = property.Kind switch
        {
            PropertyKind.Texture => property.DefaultTexture == "cube" ? "samplerCube" : "sampler2D",
            PropertyKind.Matrix => "mat4",
            PropertyKind.Vector or PropertyKind.Color => "vec4",
            _ => "float"
        };
        source.Append("uniform ").Append(type).Append(' ').Append(property.Name).AppendLine(";");
        if (property.Kind == PropertyKind.Texture)
            source.Append("uniform vec4 ").Append(property.Name).AppendLine("_ST;");
    }

    private static void Expand(StringBuilder source, string code, HashSet<string> included)
    {
        foreach (var line in code.AsSpan().EnumerateLines())
        {
            var trimmed = line.Trim();
            if (trimmed.StartsWith("#include"))
                Include(source, trimmed["#include".Length..].Trim().Trim('"').ToString(), included);
            else
                source.Append(line).AppendLine();
        }
    }

    private static void Include(StringBuilder source, string name, HashSet<string> included)
    {
        if (!included.Add(name))
            return;
        if (!s_includes.TryGetValue(name, out string? code))
            throw new FormatException($"There is no shader include \"{name}\"");
        Expand(source, code, included);
    }

    private static string IncludeName(string file)
    {
        string name = file[..^".glsl".Length];
        return name[(name.LastIndexOf('.') + 1)..];
    }

    private static string ReadFile(Assembly assembly, string file)
    {
        using var reader = new StreamReader(assembly.GetManifestResourceStream(file)!);
        return reader.ReadToEnd();
    }
}

using System.Globalization;
using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// Reads the text of a shader. It starts with settings, one per line. After a line "---" follows the GLSL code:
/// <code>
/// shader World/Lit
/// queue 2000
/// colors screen
/// property _MainTex texture white
/// property _Color color 1 1 1 1
/// property _Cutoff range 0 1 0.5
/// property _Cull float 2
/// keyword _CUTOUT
/// switch FADED _Alpha below 1
/// pass main blend=off cull=[_Cull] depth=lessorequal write=on mask=15 offset=0
/// pass shadow
/// ---
/// #include "world"
/// </code>
/// "blend=[_SrcBlend,_DstBlend]" lets the material set the blend mode by two properties, which hold a source and a target factor.
/// "switch" turns a keyword on or off by the value of a property, so that effects that wouldn't be visible cost nothing. With "around _Place" at
/// its end, the keyword is only on for objects that reach into the ball that this global property describes.
/// "colors screen" marks shaders that write finished screen colours, such as those of the interface. Others write linear light.
/// The uniforms for the listed properties are declared automatically. The code can test with #ifdef for VERTEX or FRAGMENT, for the pass (PASS_MAIN,
/// PASS_SHADOW), for its keywords, and for what the engine sets for each draw (see <see cref="ShaderUse"/>):
/// <list type="bullet">
/// <item>LEAN: the lowest level of quality. Calculate fog and light per vertex, and leave out what is only pretty.</item>
/// <item>FINISHES: no post-processing follows, so the shader writes screen colours. Output() does that.</item>
/// <item>SHADOWED: the object lies within reach of the shadow map.</item>
/// <item>LAMPS, LIGHTMAPPED, REFLECTS: it is lit by lamps, has a lightmap, or mirrors the scene's reflection texture.</item>
/// <item>SKINNED: bones move the vertices. ReadPlace() does that.</item>
/// <item>FADES: only some of the pixels are drawn (dithering), as many as the object's fade says.</item>
/// <item>BLEND_OFF, BLEND_ALPHA, BLEND_ADD and so on: the blend mode of the pass, or BLEND_CHOSEN when the material sets it.</item>
/// </list>
/// </summary>
internal sealed class ShaderText
{
    private static readonly char[] s_blanks = [' ', '\t'];

    /// <summary>The text as it was read.</summary>
    public string Whole { get; private init; } = "";

    public string Name { get; private set; } = "";
    public int Queue { get; private set; } = Shader.OpaqueQueue;
    public List<ShaderProperty> Properties { get; } = [];
    public List<string> Keywords { get; } = [];
    public List<ShaderSwitch> Switches { get; } = [];
    public List<ShaderPass> Passes { get; } = [];
    public bool WritesScreenColors { get; private set; }
    public string Code { get; private set; } = "";

    public static ShaderText Read(string text)
    {
        var shader = new ShaderText { Whole = text };
        int at = 0;
        while (at < text.Length)
        {
            int end = text.IndexOf('\n', at);
            end = end < 0 ? text.Length : end;
            string line = text[at..end].Trim();
            at = end + 1;
            if (line == "---")
                break;
            if (line.Length > 0 && !line.StartsWith("//", StringComparison.Ordinal))
                shader.ReadLine(line.Split(s_blanks, StringSplitOptions.RemoveEmptyEntries));
        }

        shader.Code = at < text.Length ? text[at..] : "";
        if (shader.Passes.Count == 0)
            shader.Passes.Add(new ShaderPass("main"));
        return shader;
    }

    private void ReadLine(string[] words)
    {
        switch (words[0])
        {
            case "shader":
                Name = string.Join(' ', words[1..]);
                break;
            case "queue":
                Queue = int.Parse(words[1], CultureInfo.InvariantCulture);
                break;
            case "colors":
                WritesScreenColors = words[1] == "screen";
                break;
            case "property":
                ReadProperty(words);
                break;
            case "keyword":
                Keywords.AddRange(words[1..]);
                break;
            case "switch":
                ReadSwitch(words);
                break;
            case "pass":
                ReadPass(words);
                break;
            default:
                throw new FormatException($"\"{words[0]}\" is unknown in the head of a shader");
        }
    }

    private void ReadProperty(string[] words)
    {
        var kind = Enum.Parse<PropertyKind>(words[2], ignoreCase: true);
        if (kind == PropertyKind.Texture)
        {
            Properties.Add(new ShaderProperty(words[1], kind, default, words.Length > 3 ? words[3] : "grey", 0, 0));
            return;
        }

        var numbers = new float[6];
        for (int i = 3; i < words.Length; i++)
            numbers[i - 3] = float.Parse(words[i], CultureInfo.InvariantCulture);
        Properties.Add(kind == PropertyKind.Range
            ? new ShaderProperty(words[1], kind, new Vector4(numbers[2], 0, 0, 0), "", numbers[0], numbers[1])
            : new ShaderProperty(words[1], kind, new Vector4(numbers[0], numbers[1], numbers[2], numbers[3]), "", 0, 0));
    }

    private void ReadSwitch(string[] words)
    {
        if (!Keywords.Contains(words[1]))
            Keywords.Add(words[1]);
        PropertyId? around = words.Length > 6 ? new PropertyId(words[6]) : default(PropertyId?);
        Switches.Add(new ShaderSwitch(1u << Keywords.IndexOf(words[1]), words[2], words[3] == "above", float.Parse(words[4], CultureInfo.InvariantCulture), around));
    }

    private void ReadPass(string[] words)
    {
        var pass = new ShaderPass(words[1]);
        foreach (string word in words[2..])
        {
            int split = word.IndexOf('=');
            string part = word[..split], value = word[(split + 1)..];
            if (part == "blend" && value.Trim('[', ']').Split(',') is [var source, var target])
                pass.BlendFactors = (source, target);
            else if (value.StartsWith('['))
                pass.Chosen.Add((part, value[1..^1]));
            else
                SetState(ref pass.State, part, value);
        }

        Passes.Add(pass);
    }

    private static void SetState(ref DrawState state, string part, string value)
    {
        switch (part)
        {
            case "blend": state.Blend = Enum.Parse<BlendMode>(value, ignoreCase: true); break;
            case "cull": state.Cull = Enum.Parse<CullMode>(value, ignoreCase: true); break;
            case "depth": state.DepthTest = Enum.Parse<CompareMode>(value, ignoreCase: true); break;
            case "write": state.DepthWrite = value == "on"; break;
            case "mask": state.ColorMask = byte.Parse(value, CultureInfo.InvariantCulture); break;
            case "offset": state.DepthOffset = float.Parse(value, CultureInfo.InvariantCulture); break;
            default: throw new FormatException($"\"{part}\" is unknown in a pass");
        }
    }

    /// <summary>Returns the blend mode for a pair of factors, or off when no mode has these factors.</summary>
    public static BlendMode BlendOf(float source, float target) => ((BlendFactor)source, (BlendFactor)target) switch
    {
        (BlendFactor.SourceAlpha, BlendFactor.OneMinusSourceAlpha) => BlendMode.Alpha,
        (BlendFactor.One, BlendFactor.OneMinusSourceAlpha) => BlendMode.Premultiplied,
        (BlendFactor.One or BlendFactor.SourceAlpha, BlendFactor.One) => BlendMode.Add,
        (BlendFactor.TargetColor, BlendFactor.Zero) => BlendMode.Multiply,
        (BlendFactor.OneMinusTargetColor, BlendFactor.One) => BlendMode.Screen,
        _ => BlendMode.Off
    };

    /// <summary>Sets a part of the drawing state from a number property of the material. The numbers are those of the enumerations.</summary>
    public static void SetState(ref DrawState state, string part, float value)
    {
        switch (part)
        {
            case "blend": state.Blend = (BlendMode)value; break;
            case "cull": state.Cull = (CullMode)value; break;
            case "depth": state.DepthTest = (CompareMode)value; break;
            case "write": state.DepthWrite = value > 0; break;
            case "mask": state.ColorMask = (byte)value; break;
            case "offset": state.DepthOffset = value; break;
        }
    }
}

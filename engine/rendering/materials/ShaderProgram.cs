/*
 * Compiles and links one variant of a shader, then lists its active uniforms once, so that drawing
 * needs no lookups by name. Shader.Program calls Compile and keeps the result; the constructor
 * sorts the uniforms into plain values and textures, and gives each texture a unit. For a draw,
 * Use makes the program current, sends the plain values if a version or object differs from the
 * last send, and binds the textures. Uniform calls act on the current program, so UseProgram has
 * to come before them.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>One compiled variant of a shader. It sends property values to the device only when they have changed since the last draw.</summary>
internal sealed unsafe class ShaderProgram
{
    public const int ReflectionUnit = 12;
    public const int LightmapUnit = 13;
    public const int ShadowMapUnit = 14;
    public const int BonesUnit = 15;
    /// <summary>
    /// GLSL wants the version directive ahead of all other code, so Stages puts it before the
    /// defines.
    /// </summary>
    private const string Version = "#version 330 core\n";

    private readonly uint _program;
    private readonly int _generation;
    private readonly Shader _shader;
    private readonly List<Uniform> _uniforms = [];
    private readonly List<TextureUse> _textures = [];
    private readonly int _clipRectangle;
    /// <summary>
    /// Starts as NoClip because the constructor sends that value; the two must agree, or Use would
    /// skip a rectangle that the device doesn't have.
    /// </summary>
    private Vector4 _clipSent = NoClip;
    /// <summary>
    /// What the plain uniforms were last sent from. A program keeps its uniform values while others
    /// are in use, so this stays valid between draws.
    /// </summary>
    private (Material? Material, int Version, PropertyBlock? Block, int BlockVersion, int Globals) _sent;

    public static readonly Vector4 NoClip = new(-1e9f, -1e9f, 1e9f, 1e9f);

    private sealed record Uniform(PropertyId Id, int Location, UniformType Type, int Length, Vector4 Default);

    private sealed record TextureUse(PropertyId Id, int Unit, Texture2D Default);

    private ShaderProgram(Shader shader, uint program)
    {
        _shader = shader;
        _program = program;
        _generation = GraphicsDevice.Generation;
        _clipRectangle = GraphicsDevice.Gl.GetUniformLocation(program, "_ClipRectangle");
        GraphicsDevice.UseProgram(program);
        ReadUniforms();
        ConnectBlock("Frame", 0);
        if (_clipRectangle >= 0)
            GraphicsDevice.Gl.Uniform4(_clipRectangle, NoClip);
    }

    /// <summary>
    /// False once GraphicsDevice.Generation has moved on since this program was made.
    /// Shader.Program then compiles the variant again instead of returning this object.
    /// </summary>
    public bool IsCurrent => _generation == GraphicsDevice.Generation;

    /// <summary>Returns null when the source doesn't compile; the log says why.</summary>
    public static ShaderProgram? Compile(Shader shader, string source, string what)
    {
        var gl = GraphicsDevice.Gl;
        var stages = Stages(source);
        uint vertex = CompileStage(gl, ShaderType.VertexShader, stages.Vertex, what);
        // A failed stage is 0, so a broken vertex stage skips the fragment stage and only one
        // error is logged.
        uint fragment = vertex == 0 ? 0 : CompileStage(gl, ShaderType.FragmentShader, stages.Fragment, what);
        if (fragment == 0)
            return null;

        uint program = gl.CreateProgram();
        gl.AttachShader(program, vertex);
        gl.AttachShader(program, fragment);
        gl.LinkProgram(program);

        // Drivers keep the source of a stage in memory as long as it is attached.
        gl.DetachShader(program, vertex);
        gl.DetachShader(program, fragment);
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) != 0)
            return new ShaderProgram(shader, program);

        // Shader.Program stores the null result too and returns it on later calls, so a broken
        // variant isn't compiled and logged again for each draw.
        Log.Error($"The shader {what} does not link: {gl.GetProgramInfoLog(program).Trim()}");
        gl.DeleteProgram(program);
        return null;
    }

    /// <summary>Returns the two texts that the device receives.</summary>
    public static (string Vertex, string Fragment) Stages(string source)
        => (Version + "#define VERTEX\n" + source, Version + "#define FRAGMENT\n" + source);

    private static uint CompileStage(GL gl, ShaderType type, string source, string what)
    {
        uint stage = gl.CreateShader(type);
        gl.ShaderSource(stage, source);
        gl.CompileShader(stage);
        if (gl.GetShader(stage, ShaderParameterName.CompileStatus) != 0)
            return stage;

        Log.Error($"The shader {what} does not compile: {gl.GetShaderInfoLog(stage).Trim()}");
        gl.DeleteShader(stage);
        return 0;
    }

    private void ConnectBlock(string name, uint binding)
    {
        uint index = GraphicsDevice.Gl.GetUniformBlockIndex(_program, name);
        // OpenGL returns the largest uint when the program has no active block of this name, as
        // when the code doesn't use it.
        if (index != uint.MaxValue)
            GraphicsDevice.Gl.UniformBlockBinding(_program, index, binding);
    }

    private void ReadUniforms()
    {
        var gl = GraphicsDevice.Gl;
        int count = gl.GetProgram(_program, ProgramPropertyARB.ActiveUniforms);
        for (uint i = 0; i < count; i++)
        {
            string name = gl.GetActiveUniform(_program, i, out int length, out UniformType type);
            int location = gl.GetUniformLocation(_program, name);
            // Members of uniform blocks have no location and get their values from a buffer. The
            // clip rectangle is left out because Use sends it by itself.
            if (location < 0 || location == _clipRectangle)
                continue;
            // OpenGL reports an array by its first element. "_Places[0]" becomes "_Places", the
            // name under which a property is set.
            if (name.EndsWith("[0]", StringComparison.Ordinal))
                name = name[..^3];
            AddUniform(gl, name, location, type, length);
        }
    }

    /// <summary>
    /// Sampler uniforms hold a unit number, which is sent here once and then stays. Shadow map,
    /// lightmap, reflection and bones have fixed units and aren't bound by this class. Other
    /// textures count up from 0 in the order found, so the third gets unit 2, and twelve fit below
    /// ReflectionUnit.
    /// </summary>
    private void AddUniform(GL gl, string name, int location, UniformType type, int length)
    {
        var property = _shader.FindProperty(name);
        switch (type)
        {
            case UniformType.Sampler2DShadow:
                gl.Uniform1(location, ShadowMapUnit);
                return;
            case UniformType.Sampler2D when name == "_Lightmap":
                gl.Uniform1(location, LightmapUnit);
                return;
            case UniformType.SamplerCube when name == "_Surroundings":
                gl.Uniform1(location, ReflectionUnit);
                return;
            case UniformType.Sampler2D when name == "_Bones":
                gl.Uniform1(location, BonesUnit);
                return;
            case UniformType.Sampler2D or UniformType.SamplerCube:
                gl.Uniform1(location, _textures.Count);
                _textures.Add(new TextureUse(name, _textures.Count, Texture2D.FindPlain(property?.DefaultTexture ?? "grey")));
                return;
        }

        // Shader.Declare adds an _ST uniform for each texture property. Unless a value is set, it
        // gets 1, 1, 0, 0 here instead of the zeros that a name without a property would get.
        bool isArea = name.EndsWith("_ST", StringComparison.Ordinal);
        _uniforms.Add(new Uniform(name, location, type, length, isArea ? new Vector4(1, 1, 0, 0) : property?.Default ?? default));
    }

    /// <summary>
    /// Makes this the current program and sends it the property values: those of the block, else of the material, else of the globals.
    /// </summary>
    public void Use(Material material, PropertyBlock? block, Texture? mainTexture, Vector4 clip)
    {
        GraphicsDevice.UseProgram(_program);
        // Sheet versions start at 1, so 0 for a missing block can't be mistaken for a real one.
        // The objects are compared as well, since two materials can have the same version.
        var wanted = (material, material.Sheet.Version, block, block?.Sheet.Version ?? 0, Shader.Globals.Sheet.Version);
        if (_sent != wanted)
        {
            _sent = wanted;
            foreach (var uniform in _uniforms)
                Send(uniform, material, block);
        }

        // Textures are bound for every draw, even when no value changed: units are shared by all
        // programs, and another one may have used them since.
        foreach (var texture in _textures)
            BindTexture(texture, material, block, mainTexture);

        if (_clipRectangle < 0 || _clipSent == clip)
            return;
        _clipSent = clip;
        GraphicsDevice.Gl.Uniform4(_clipRectangle, clip);
    }

    private void BindTexture(TextureUse use, Material material, PropertyBlock? block, Texture? mainTexture)
    {
        // A given mainTexture outranks even the block, but only for Material.MainTextureId.
        var texture = use.Id == Material.MainTextureId && mainTexture != null ? mainTexture : Find(use.Id, material, block)?.Reference as Texture;
        (texture.IsAlive() ? texture : use.Default).Use(use.Unit);
    }

    /// <summary>
    /// The first sheet that has an entry wins, even if the entry's reference is null. A null
    /// texture in the block therefore hides the material's texture, and BindTexture falls back to
    /// the default.
    /// </summary>
    private static PropertySheet.Value? Find(PropertyId id, Material material, PropertyBlock? block)
    {
        if (block != null)
        {
            ref readonly var laidOver = ref block.Sheet.Find(id);
            if (!Unsafe.IsNullRef(in laidOver))
                return laidOver;
        }

        ref readonly var own = ref material.Sheet.Find(id);
        if (!Unsafe.IsNullRef(in own))
            return own;

        ref readonly var shared = ref Shader.Globals.Sheet.Find(id);
        return Unsafe.IsNullRef(in shared) ? null : shared;
    }

    /// <summary>
    /// The type in the compiled program picks the call, not the PropertyKind of the stored value. A
    /// uniform without an entry gets its default.
    /// </summary>
    private static void Send(Uniform uniform, Material material, PropertyBlock? block)
    {
        var gl = GraphicsDevice.Gl;
        var found = Find(uniform.Id, material, block);
        var numbers = found?.Numbers ?? uniform.Default;
        var rows = found?.Reference as Vector4[];
        switch (uniform.Type)
        {
            case UniformType.Float:
                gl.Uniform1(uniform.Location, numbers.X);
                break;
            case UniformType.Int or UniformType.Bool:
                gl.Uniform1(uniform.Location, (int)numbers.X);
                break;
            case UniformType.FloatVec2:
                gl.Uniform2(uniform.Location, numbers.X, numbers.Y);
                break;
            case UniformType.FloatVec3:
                gl.Uniform3(uniform.Location, numbers.X, numbers.Y, numbers.Z);
                break;
            case UniformType.FloatVec4 when rows != null:
                fixed (Vector4* first = rows)
                    gl.Uniform4(uniform.Location, (uint)Math.Min(rows.Length, uniform.Length), (float*)first);
                break;
            case UniformType.FloatVec4:
                gl.Uniform4(uniform.Location, numbers);
                break;
            case UniformType.FloatMat4:
                SendMatrix(gl, uniform.Location, rows);
                break;
        }
    }

    /// <summary>
    /// OpenGL reads each four numbers as a column, so the stored rows arrive as columns. This turns
    /// the row vector convention of Matrix4x4 into matrix times column vector in GLSL. Without rows
    /// the identity is sent, since a uniform's Vector4 default can't hold a matrix.
    /// </summary>
    private static void SendMatrix(GL gl, int location, Vector4[]? rows)
    {
        var identity = Matrix4x4.Identity;
        if (rows == null)
            gl.UniformMatrix4(location, 1, false, (float*)&identity);
        else
            fixed (Vector4* first = rows)
                gl.UniformMatrix4(location, 1, false, (float*)first);
    }
}

namespace Engine.Rendering;

public enum BlendMode : byte { Off, Alpha, Premultiplied, Add, Multiply, Screen }

/// <summary>The numbers that materials use for the two factors of a blend mode.</summary>
public enum BlendFactor { Zero = 0, One = 1, TargetColor = 2, OneMinusTargetColor = 4, SourceAlpha = 5, OneMinusSourceAlpha = 10 }

public enum CullMode : byte { Off, Front, Back }

public enum CompareMode : byte { Always, Never, Less, Equal, LessOrEqual, Greater, NotEqual, GreaterOrEqual }

public enum StencilChange : byte { Keep, Zero, Replace, Increase, Decrease, Invert }

/// <summary>How a draw call tests and changes the stencil buffer. By default the buffer isn't used.</summary>
public readonly record struct StencilUse(CompareMode Test, byte Reference, byte ReadMask = 255, byte WriteMask = 255, StencilChange OnPass = StencilChange.Keep)
{
    public bool IsOn => Test != CompareMode.Always || OnPass != StencilChange.Keep;
}

/// <summary>The settings of a draw call besides shader, mesh and textures.</summary>
public record struct DrawState
{
    public BlendMode Blend;
    public CullMode Cull;
    public CompareMode DepthTest;
    public bool DepthWrite;

    /// <summary>The colour channels that are written, as bits for red, green, blue and alpha.</summary>
    public byte ColorMask;
    public float DepthOffset;
    public StencilUse Stencil;

    public static DrawState Opaque => new() { Cull = CullMode.Back, DepthTest = CompareMode.LessOrEqual, DepthWrite = true, ColorMask = 15 };

    internal static DrawState Everything => new() { DepthWrite = true, ColorMask = 15 };
}

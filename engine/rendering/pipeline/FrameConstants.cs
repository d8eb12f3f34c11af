using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>What all shaders know of the camera, the light and the air. Laid out as the block "Frame" in frame.glsl.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct FrameConstants
{
    public const int MaxLamps = 8;

    /// <summary>After so many seconds, a bit less than an hour, every sine whose pace is in whole tenths of a radian a second is where it began.</summary>
    private const double WavesRound = 57 * 20 * Math.PI;

    public Matrix4x4 ViewProjection;
    public Matrix4x4 View;
    public Matrix4x4 ShadowMatrix;

    /// <summary>Place of the camera; w is the far distance.</summary>
    public Vector4 Eye;

    /// <summary>From the eye through the middle of the picture, and what to add for its right and upper edge. w of the first: the near distance.</summary>
    public Vector4 RayAhead;
    public Vector4 RayRight;
    public Vector4 RayUp;

    /// <summary>Width and height of the picture, then one divided by them.</summary>
    public Vector4 Screen;

    /// <summary>
    /// Game time for waves, which begins anew after their round; game time divided by 20, which runs on, for what drifts; whether shaders write finished
    /// screen colours (1) or light (0); exposure.
    /// </summary>
    public Vector4 Clock;

    /// <summary>Towards the sun.</summary>
    public Vector4 SunDirection;
    public Vector4 SunColor;

    /// <summary>w: strength of the reflection texture.</summary>
    public Vector4 AmbientSky;
    public Vector4 AmbientEquator;
    public Vector4 AmbientGround;
    public Vector4 FogColor;

    /// <summary>Start, one divided by the length, height, one divided by the height range.</summary>
    public Vector4 FogRange;

    /// <summary>Strength, size of a texel, one divided by the reach, and the softness.</summary>
    public Vector4 Shadow;

    /// <summary>x: how many lamps there are.</summary>
    public Vector4 LampCount;
    public LampArray LampPlaces;
    public LampArray LampColors;
    public LampArray LampDirections;

    public static Vector4 ClockNow(bool isFinished) => new((float)(Time.Now % WavesRound), (float)(Time.Now / 20), isFinished ? 1 : 0, 1);

    [InlineArray(MaxLamps)]
    public struct LampArray
    {
        private Vector4 _first;
    }
}

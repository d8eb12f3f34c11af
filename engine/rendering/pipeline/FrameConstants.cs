using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>What all shaders know about the camera, the light and the fog. It must match the block "Frame" in frame.glsl.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct FrameConstants
{
    public const int MaxLamps = 8;

    /// <summary>
    /// The time for waves restarts after this many seconds (a bit less than an hour). At that moment every sine whose speed is a multiple of 0.1
    /// radians per second is back at its start, so nothing jumps.
    /// </summary>
    private const double WavesRound = 57 * 20 * Math.PI;

    /// <summary>Seconds that a shader can multiply by a speed and still be exact enough.</summary>
    private const double DriftRound = 1000;

    public Matrix4x4 ViewProjection;
    public Matrix4x4 View;
    public Matrix4x4 ShadowMatrix;

    /// <summary>xyz: the position of the camera; w: its far distance.</summary>
    public Vector4 Eye;

    /// <summary>
    /// xyz: from the eye to the middle of the picture. <see cref="RayRight"/> and <see cref="RayUp"/> lead from there to its right and upper edge. w:
    /// the near distance.
    /// </summary>
    public Vector4 RayAhead;
    public Vector4 RayRight;
    public Vector4 RayUp;

    /// <summary>Width and height of the picture in pixels, then 1 divided by each.</summary>
    public Vector4 Screen;

    /// <summary>
    /// x: the game time for waves, which restarts regularly; y: the game time divided by 20, for slow movements, which doesn't restart; z and w: whole
    /// thousands of seconds of the game time, and the rest, for Drift() in frame.glsl.
    /// </summary>
    public Vector4 Clock;

    /// <summary>The direction towards the sun.</summary>
    public Vector4 SunDirection;
    public Vector4 SunColor;

    /// <summary>w: strength of the reflection texture.</summary>
    public Vector4 AmbientSky;
    public Vector4 AmbientEquator;
    public Vector4 AmbientGround;
    public Vector4 FogColor;

    /// <summary>
    /// Where the fog starts, 1 divided by its length, the height up to which it is thick, and 1 divided by the range over which it thins out above.
    /// </summary>
    public Vector4 FogRange;

    /// <summary>Strength of the shadows, size of a texel in the shadow map, 1 divided by the distance up to which there are shadows, and 0.</summary>
    public Vector4 Shadow;

    /// <summary>x: the number of lamps.</summary>
    public Vector4 LampCount;
    public LampArray LampPlaces;
    public LampArray LampColors;
    public LampArray LampDirections;

    /// <summary>
    /// x and y: where the camera's picture begins in its target, in pixels. z: 1 when the camera sees the fog in the low parts of the scene, else 0.
    /// </summary>
    public Vector4 Picture;

    public static Vector4 ClockNow
    {
        get
        {
            double rest = Time.Now % DriftRound;
            return new((float)(Time.Now % WavesRound), (float)(Time.Now / 20), (float)(Time.Now - rest), (float)rest);
        }
    }

    [InlineArray(MaxLamps)]
    public struct LampArray
    {
        private Vector4 _first;
    }
}

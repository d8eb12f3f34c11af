using System.Numerics;

namespace Engine.Rendering;

/// <summary>The lamps that lit the last picture of a camera, by instance id, and how far each was faded in.</summary>
internal sealed class LampMemory
{
    public (int Lamp, float Shown)[] Shown { get; } = new (int, float)[FrameConstants.MaxLamps];

    public Vector3 Eye { get; set; }

    public double DrawnAt { get; set; } = double.MinValue;
}

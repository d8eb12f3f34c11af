using System.Numerics;

namespace Engine.Rendering;

/// <summary>Which lamps a camera was lit by when it was last drawn, by their instance numbers, and how much of each.</summary>
internal sealed class LampMemory
{
    public (int Lamp, float Shown)[] Shown { get; } = new (int, float)[FrameConstants.MaxLamps];

    public Vector3 Eye { get; set; }

    public double DrawnAt { get; set; } = double.MinValue;
}

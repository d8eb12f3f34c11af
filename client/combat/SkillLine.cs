using System.Numerics;

namespace Client.Combat;

/// <summary>A line that a skill draws between two entities.</summary>
[Pending("combat")]
public sealed partial class SkillLine
{
    public Vector3 GetForceFieldDir() => Vector3.Zero;
    public float GetForceFieldSpeed() => 0;
}

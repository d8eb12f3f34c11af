namespace Engine.Rendering;

/// <summary>A number chosen anew for each particle, between two ends.</summary>
[Authored]
public record struct ParticleRange(float Min, float Max)
{
    public static implicit operator ParticleRange(float value) => new(value, value);

    public readonly float At(float part) => Min + (Max - Min) * part;
}

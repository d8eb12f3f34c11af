namespace Engine.Rendering;

/// <summary>A range of numbers. Each new particle gets a random one from it.</summary>
[Authored]
public record struct ParticleRange(float Min, float Max)
{
    public static implicit operator ParticleRange(float value) => new(value, value);

    public readonly float At(float part) => Min + (Max - Min) * part;
}

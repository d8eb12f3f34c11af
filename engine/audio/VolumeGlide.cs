namespace Engine.Audio;

/// <summary>A level in decibels that moves evenly from one value to another, counted in frames of the mix.</summary>
internal sealed record VolumeGlide(float From, float To, long Start, long Length)
{
    /// <summary>At this level and below nothing is heard.</summary>
    public const float Silence = -80;

    public static VolumeGlide Steady(float level) => new(level, level, 0, 0);

    public float At(long time) => time >= Start + Length ? To : From + (To - From) * Math.Max(time - Start, 0) / Length;

    public static float ToGain(float level) => level <= Silence ? 0 : MathF.Pow(10, Math.Min(level, 20) / 20);
}

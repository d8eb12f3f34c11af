namespace Engine.Audio;

/// <summary>A volume in decibels that changes gradually from one value to another. Times are counted in frames.</summary>
internal sealed record VolumeGlide(float From, float To, long Start, long Length)
{
    /// <summary>At this volume and below, the sound is muted.</summary>
    public const float Silence = -80;

    public static VolumeGlide Steady(float level) => new(level, level, 0, 0);

    public float At(long time) => time >= Start + Length ? To : From + (To - From) * Math.Max(time - Start, 0) / Length;

    public static float ToGain(float level) => level <= Silence ? 0 : MathF.Pow(10, Math.Min(level, 20) / 20);
}

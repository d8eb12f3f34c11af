namespace Engine.Audio;

/// <summary>How loud each channel of a source is heard in the left and in the right ear.</summary>
internal readonly record struct VoiceGains(float FirstToLeft, float FirstToRight, float SecondToLeft, float SecondToRight)
{
    public bool AreSilent => this == default;

    public bool AreFinite => float.IsFinite(FirstToLeft + FirstToRight + SecondToLeft + SecondToRight);

    /// <summary>What the two channels would bring together, from one that stands for both.</summary>
    public VoiceGains ForOneChannel() => new(FirstToLeft + SecondToLeft, FirstToRight + SecondToRight, 0, 0);

    public static VoiceGains operator *(VoiceGains gains, float factor) =>
        new(gains.FirstToLeft * factor, gains.FirstToRight * factor, gains.SecondToLeft * factor, gains.SecondToRight * factor);
}

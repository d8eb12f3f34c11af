namespace Engine.Audio;

/// <summary>The volume of each channel of a sound in the left and the right ear.</summary>
internal readonly record struct VoiceGains(float FirstToLeft, float FirstToRight, float SecondToLeft, float SecondToRight)
{
    public bool AreSilent => this == default;

    public bool AreFinite => float.IsFinite(FirstToLeft + FirstToRight + SecondToLeft + SecondToRight);

    /// <summary>Converts the volumes of two channels for a sound with only one, which replaces both.</summary>
    public VoiceGains ForOneChannel() => new(FirstToLeft + SecondToLeft, FirstToRight + SecondToRight, 0, 0);

    public static VoiceGains operator *(VoiceGains gains, float factor) =>
        new(gains.FirstToLeft * factor, gains.FirstToRight * factor, gains.SecondToLeft * factor, gains.SecondToRight * factor);
}

namespace Engine.Audio;

/// <summary>Buffers that the mixer uses for one sound after the other.</summary>
internal sealed class VoiceWorkspace
{
    public const float FastestPitch = 8;
    public const double LongestStep = 16;

    public readonly float[] Raw = new float[((int)(VoiceMix.BlockFrames * LongestStep) + 3) * 2];
    public readonly float[] First = new float[VoiceMix.BlockFrames];
    public readonly float[] Second = new float[VoiceMix.BlockFrames];
}

/*
 * Renders as many stereo frames as the time since the last frame covers and passes them to the
 * listener.
 */
namespace Engine.Audio;

/// <summary>Produces sound frame by frame, see <see cref="AudioOutput.FollowFrames"/>.</summary>
internal sealed class FrameDriver(Action<ReadOnlySpan<float>>? listener) : IDisposable
{
    private readonly float[] _buffer = new float[VoiceMix.Frequency * 2];
    private double _owed;

    public void MixFrame()
    {
        _owed += Math.Min(Time.UnscaledDelta, 1) * VoiceMix.Frequency;
        Span<float> sound = _buffer.AsSpan(0, Math.Min((int)_owed * 2, _buffer.Length));
        // At 1/144 s, 333 of 333.33 frames are rendered; the remaining 0.33 carries over.
        _owed -= sound.Length / 2;
        VoiceMix.Render(sound);
        listener?.Invoke(sound);
    }

    public void Dispose()
    {
    }
}

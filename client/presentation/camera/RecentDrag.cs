using System.Numerics;

namespace Client.Presentation;

/// <summary>
/// Where a drag is going, for cameras that turn in its main direction only. In a fast frame a finger goes on by a pixel or two, which say little. So
/// the last thirtieth of a second counts.
/// </summary>
internal sealed class RecentDrag
{
    private const double UsualFramesPerSecond = 30;

    private Vector2 m_Way;
    private double m_LastStep = double.NegativeInfinity;

    /// <summary>How long the latest step took, in the client's usual frames. The first one after a rest counts as a single frame.</summary>
    public float Frames { get; private set; }

    /// <summary>Takes the next step, and returns the way to whose larger part it belongs.</summary>
    public Vector2 Add(Vector2 step)
    {
        double now = Time.UnscaledNow;
        Frames = (float)Math.Min((now - m_LastStep) * UsualFramesPerSecond, Math.Max(Time.UnscaledDelta * UsualFramesPerSecond, 1));
        m_Way = Vector2.Lerp(m_Way, step, Math.Min(Frames, 1));
        m_LastStep = now;
        return m_Way;
    }
}

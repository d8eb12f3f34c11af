using System.Numerics;

namespace Client.Presentation;

/// <summary>
/// Where a drag is going, for cameras that turn in its main direction only. In a fast frame a finger goes on by a pixel or two, which say little. So
/// the last thirtieth of a second counts.
/// </summary>
internal sealed class RecentDrag
{
    private const double StepsPerSecond = 30;

    private Vector2 m_Way;
    private double m_LastStep = double.NegativeInfinity;

    /// <summary>Takes the next step, and returns the way to whose larger part it belongs.</summary>
    public Vector2 Add(Vector2 step)
    {
        double now = Time.UnscaledNow;
        m_Way = Vector2.Lerp(m_Way, step, (float)Math.Min((now - m_LastStep) * StepsPerSecond, 1));
        m_LastStep = now;
        return m_Way;
    }
}

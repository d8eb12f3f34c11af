/*
 * Owns the live marks in one list and offers it for reading. AddEarlyWarning creates a mark and
 * appends it; each OnUpdate then either moves the mark or, once its end time is reached, drops it.
 * Both ways of dropping go through RemoveAt, which destroys the mark before the list lets go of
 * it.
 */
using System.Numerics;

namespace Client.Combat;

/// <summary>The marks on the ground where skills will strike.</summary>
public sealed class EarlyWarningManager : Singleton<EarlyWarningManager>
{
    private readonly List<EarlyWarning> earlyWarnings = [];

    public IReadOnlyList<EarlyWarning> warnings => earlyWarnings;

    /// <summary>The duration is milliseconds.</summary>
    public void AddEarlyWarning(int srcId, int fxId, int targetId, int duration, Vector3 targetPosition, in WarningArea area)
    {
        var warning = new EarlyWarning();
        warning.Create(srcId, fxId, targetId, duration, targetPosition, area);
        earlyWarnings.Add(warning);
    }

    /// <summary>Removes all marks of one caster.</summary>
    public void RemoveEarlyWarning(int entityId)
    {
        for (int i = earlyWarnings.Count - 1; i >= 0; i--)
            if (earlyWarnings[i].GetSrcId() == entityId)
                RemoveAt(i);
    }

    public override void OnUpdate(float deltaTime)
    {
        // Runs backwards because RemoveAt shifts the later marks down, and those have been handled
        // already.
        for (int i = earlyWarnings.Count - 1; i >= 0; i--)
        {
            if (Time.Now >= earlyWarnings[i].GetEndTime())
                RemoveAt(i);
            else
                earlyWarnings[i].UpdatePosition();
        }
    }

    private void RemoveAt(int index)
    {
        earlyWarnings[index].Destroy();
        earlyWarnings.RemoveAt(index);
    }
}

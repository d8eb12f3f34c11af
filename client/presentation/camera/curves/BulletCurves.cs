namespace Client.Presentation;

/// <summary>
/// The curves along which projectiles fly. Each curve maps the completed part of the flight to the part of the full deviation from the straight line.
/// If there are several such components, the one that was started last is used.
/// </summary>
public sealed class BulletCurves : Component
{
    [Authored] public List<Curve>? m_CurveObjects = [];

    public static BulletCurves? instance { get => field.OrNull(); private set; }

    public static float GetCurveValue(int index, float time) => instance?.GetValue(index, time) ?? 0;

    /// <summary>Returns the curve's value, or 0 if there is no such curve or the time isn't between 0 and 1.</summary>
    public float GetValue(int index, float time)
        => m_CurveObjects != null && index >= 0 && index < m_CurveObjects.Count && time is >= 0 and <= 1 ? m_CurveObjects[index].Evaluate(time) : 0;

    protected override void OnStarted()
    {
        instance = this;
        Owner.SurviveSceneChange();
    }
}

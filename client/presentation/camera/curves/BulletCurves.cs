namespace Client.Presentation;

/// <summary>
/// The curves by which projectiles bend. Each maps the part of the flight that is over to a part of the full bend. The component that started last is
/// the one in use.
/// </summary>
public sealed class BulletCurves : Component
{
    [Authored] public List<Curve>? m_CurveObjects = [];

    public static BulletCurves? instance { get => field.OrNull(); private set; }

    public static float GetCurveValue(int index, float time) => instance?.GetValue(index, time) ?? 0;

    /// <summary>0 for an unknown curve and outside the flight.</summary>
    public float GetValue(int index, float time)
        => m_CurveObjects != null && index >= 0 && index < m_CurveObjects.Count && time is >= 0 and <= 1 ? m_CurveObjects[index].Evaluate(time) : 0;

    protected override void OnStarted()
    {
        instance = this;
        Owner.SurviveSceneChange();
    }
}

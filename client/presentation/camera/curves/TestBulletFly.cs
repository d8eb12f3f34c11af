using System.Numerics;
using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Moves its object along one of the <see cref="BulletCurves"/> and destroys it at the target. Used to try a curve out in a scene.</summary>
public sealed class TestBulletFly : Component
{
    [Authored] public Vector3 m_StartPos;
    [Authored] public Transform? m_Target;
    [Authored] public int m_TypeIndex;
    [Authored] public float m_Height;

    /// <summary>The direction in which the path deviates from the straight line, multiplied by the height.</summary>
    [Authored] public Vector3 m_PlaneValue = Vector3.UnitY;

    /// <summary>The part of the flight that is completed in one second.</summary>
    [Authored] public float m_TimeFrequency = 1;

    private float m_TimePrecent;
    private bool m_Delete;

    /// <param name="euler">The angle in degrees by which the curve is turned around the line of flight: 0 for a curve upwards, 90 for one sideways.</param>
    public void Fly2Target(Vector3 startPos, Transform target, int type_index, float height, float euler, float speed)
    {
        (m_StartPos, m_Target, m_TypeIndex, m_Height) = (startPos, target, type_index, height);
        var line = target.Position - startPos;
        m_PlaneValue = Vector3.Transform(Vector3.UnitY, Rotations.About(line, euler)).Normalized() * height;
        (m_TimePrecent, m_Delete) = (0, false);
        m_TimeFrequency = line == Vector3.Zero ? float.MaxValue : speed / line.Length();
        Transform.Position = startPos;
        foreach (var trail in Owner.GetComponentsInChildren<TrailRenderer>(includeInactive: true))
            trail.Clear();
    }

    protected override void OnUpdate()
    {
        if (m_Delete || m_Target is { IsDestroyed: true })
        {
            Owner.Destroy();
            return;
        }
        if (m_Target == null)
            return;
        if (m_TimePrecent > 1)
            (m_TimePrecent, m_Delete) = (1, true);
        var onLine = Vector3.Lerp(m_StartPos, m_Target.Position, MathF.Max(m_TimePrecent, 0));
        Transform.Position = onLine + m_PlaneValue * BulletCurves.GetCurveValue(m_TypeIndex, m_TimePrecent);
        m_TimePrecent += Time.Delta * m_TimeFrequency;
    }
}

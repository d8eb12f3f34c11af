using System.Numerics;

namespace Client.Scene;

/// <summary>A ring, sector or rectangle around its object. It reports when the local player enters or leaves it, and needs no collider.</summary>
public sealed class DynamicTrigger : Component
{
    public enum ETriggerType
    {
        ETrigger_None = 0,
        ETrigger_Circle = 1,
        ETrigger_Sector = 2,
        ETrigger_Rect = 3,
    }

    public enum ETriggerEventType
    {
        ETriggerEvent_None = 0,
        ETriggerEvent_PlayFx = 1,
        ETriggerEvent_GuideRoll = 2,
    }

    public delegate void TriggerEventHandler(int id, int eventType, bool active, int param);

    public static TriggerEventHandler? s_OnTriggerEventHandler;

    /// <summary>The model of the local player. Set whenever a new one has been created.</summary>
    public static Transform? s_TargetTrans
    {
        get;
        set
        {
            field = value;
            s_TargetNumber++;
        }
    }

    /// <summary>Increases with each new model of the player, even if the pool returns the same object again.</summary>
    private static int s_TargetNumber;

    /// <summary>The id of the next trigger. It starts again with each login.</summary>
    public static int s_DynamicTriggerCount;

    [Authored] public ETriggerType m_TriggerType;
    [Authored] public float m_InnerRadius;
    [Authored] public float m_OuterRadius;

    /// <summary>Half the opening of the sector, in degrees.</summary>
    [Authored] public float m_SectorAngle;
    [Authored] public float m_Length;
    [Authored] public float m_Width;
    [Authored] public ETriggerEventType m_TriggerEventType;
    [Authored] public int m_IntParam;

    private int m_ID;
    private int m_TargetNumber;
    private bool m_IsInField;

    protected override void OnStarted() => m_ID = s_DynamicTriggerCount++;

    protected override void OnUpdate() => CheckFieldTarget();

    protected override void OnDisabled() => Report(isInField: false);

    public bool IsInField(Transform? field, Vector3 target)
    {
        if (!field.IsAlive())
            return false;
        Vector3 away = target - field.Position;
        return m_TriggerType switch
        {
            ETriggerType.ETrigger_Circle => IsInRing(away),
            ETriggerType.ETrigger_Sector => IsInRing(away) && DegreesBetween(away, field.Forward) <= m_SectorAngle,
            ETriggerType.ETrigger_Rect => IsInRectangle(away, field.Forward),
            _ => false,
        };
    }

    private void CheckFieldTarget()
    {
        if (!s_TargetTrans.IsAlive() || s_OnTriggerEventHandler == null)
            return;

        // If the player's model has changed, the effects that the trigger started on the old one are gone. So the player leaves and enters the trigger again.
        if (m_TargetNumber != s_TargetNumber)
            Report(isInField: false);
        m_TargetNumber = s_TargetNumber;
        Report(IsInField(Transform, s_TargetTrans.Position));
    }

    private void Report(bool isInField)
    {
        if (m_IsInField == isInField)
            return;
        m_IsInField = isInField;
        s_OnTriggerEventHandler?.Invoke(m_ID, (int)m_TriggerEventType, isInField, m_IntParam);
    }

    private bool IsInRing(Vector3 away) => away.Length() is var distance && distance >= m_InnerRadius && distance <= m_OuterRadius;

    // The distance for the width is measured in three dimensions, so the height counts too.
    private bool IsInRectangle(Vector3 away, Vector3 forward)
    {
        float along = Vector3.Dot(away, forward);
        return MathF.Abs(along) <= m_Length / 2 && (away - forward * along).Length() <= m_Width / 2;
    }

    private static float DegreesBetween(Vector3 a, Vector3 b) => Vectors.Angle(a.WithY(0), b.WithY(0));
}

namespace Client.Actor;

/// <summary>Turns a model's head towards the local player when they come near. Its view switches it on for the clips that allow it.</summary>
[UpdateOrder(31)]
public sealed class ActorLookAtUser : Component
{
    private const string HeadBone = "Bip001 Head";

    /// <summary>The local player's model.</summary>
    public static Transform? s_TargetTrans;

    /// <summary>Off while a scene loads.</summary>
    public static bool s_UpdateLookAt = true;

    /// <summary>Off during dialogs and cutscenes.</summary>
    public static bool s_LookAtSwitch = true;

    /// <summary>How far above the player's feet everybody looks; 0 switches the pitch off.</summary>
    public static float s_TargetPosY;

    [Authored] public Transform? m_HeadTrans;
    [Authored] public float m_AngleLimitLeft = 30;
    [Authored] public float m_AngleLimitRight = 30;
    [Authored] public float m_CheckDistance = 5;

    /// <summary>Degrees a second.</summary>
    [Authored] public float m_SmoothRotation = 100;
    [Authored] public float m_AngleLimitUp = 30;
    [Authored] public float m_AngleLimitDown = 30;

    private BrevanControl? m_BrevanControl;
    private float m_CurAngle;
    private float m_CurAngleX;
    private BoneTurn m_Turn;

    /// <summary>The player stands further to the side than the head can turn.</summary>
    public bool isMaxAngle { get; private set; }

    protected override void OnStarted()
    {
        m_BrevanControl = GetComponent<BrevanControl>();
        m_HeadTrans = m_HeadTrans.OrNull() ?? Transform.FindDescendant(HeadBone);
    }

    protected override void OnDisabled()
    {
        (m_CurAngle, isMaxAngle) = (0, false);
        m_Turn.Undo();
    }

    protected override void OnLateUpdate()
    {
        if (!s_LookAtSwitch || !s_UpdateLookAt || !m_HeadTrans.IsAlive() || !s_TargetTrans.IsAlive() || m_BrevanControl.OrNull()?.IsPlaying() != true)
            return;
        var player = s_TargetTrans.Position;
        float distance = HeadAngles.GroundDistance(Transform.Position, player);
        bool isInReach = distance >= HeadAngles.NearestDistance && distance <= m_CheckDistance;

        float yaw = isInReach ? HeadAngles.Yaw(Transform.Forward, player - m_HeadTrans.Position) : 0;
        float limited = HeadAngles.Limit(yaw, m_AngleLimitLeft, m_AngleLimitRight);
        isMaxAngle = limited != yaw;
        m_CurAngle = HeadAngles.Ease(m_CurAngle, limited, m_SmoothRotation);

        float pitch = isInReach && s_TargetPosY != 0 ? HeadAngles.Pitch(m_HeadTrans.Position, player.WithY(player.Y + s_TargetPosY)) : 0;
        m_CurAngleX = HeadAngles.Ease(m_CurAngleX, HeadAngles.Limit(pitch, m_AngleLimitDown, m_AngleLimitUp), m_SmoothRotation);
        m_Turn.Apply(m_HeadTrans, m_CurAngle, m_CurAngleX);
    }
}

using System.Numerics;

namespace Client.Actor;

// Where the head looks and what the face shows.
public sealed partial class CharacterInstance
{
    private const float HeadTurnSpeed = 100;
    private const float HeadTurnSpeedWhenReused = 50;

    private readonly List<ActorLookAtTarget> mActorLookTargets = [];
    private FaceExpression? mFaceExpression;
    private float m_CurAngle;
    private float m_CurAngleYZ;
    private float m_SmoothRotation = HeadTurnSpeed;
    private BoneTurn m_HeadTurn;
    private bool m_HeadLookAt;
    private bool m_AniCanLookAt;
    private Transform? m_HeadTarget;

    // Whose head the target is, and in which of its lives.
    private ActorInstance? m_LookedAt;
    private int m_LookedAtLife;

    /// <summary>What turns the model's head to the local player.</summary>
    public ActorLookAtUser? actorLookAtTargets { get; private set; }

    /// <summary>
    /// While set, the head follows <see cref="headLookAtTran"/> instead of looking at the local player now and then. Ends by itself when
    /// the one who is looked at is gone.
    /// </summary>
    public bool headLookAt
    {
        get => m_HeadLookAt;
        set
        {
            m_HeadLookAt = value;
            SetActorLookAtUserActive(m_AniCanLookAt);
            if (value)
                return;
            (m_CurAngle, m_CurAngleYZ, m_SmoothRotation) = (0, 0, HeadTurnSpeed);
            m_HeadTurn.Undo();
        }
    }

    public Transform? headLookAtTran
    {
        get => m_HeadTarget;
        set
        {
            m_HeadTarget = value;
            m_LookedAt = value.OrNull()?.Owner.GetComponentInParent<ActorInstance>();
            m_LookedAtLife = m_LookedAt?.life ?? 0;
        }
    }

    public Transform? headTrans { get; set; }

    public Transform? LookAtTarget { get; private set; }

    /// <summary>For this model and all later ones; null lets the head ease back.</summary>
    public void SetLookAtTarget(Transform? target)
    {
        LookAtTarget = target;
        foreach (var lookAt in mActorLookTargets)
            lookAt.SetTarget(target);
    }

    public void SetActorLookAtUserActive(bool active) => actorLookAtTargets.OrNull()?.Enabled = active && !m_HeadLookAt;

    /// <summary>Turns <see cref="headTrans"/> a step towards <see cref="headLookAtTran"/>, on top of this frame's pose.</summary>
    public void UpdateHeadDirection()
    {
        if (m_LookedAt is { } other)
        {
            if (!other.IsAlive() || other.life != m_LookedAtLife)
            {
                (headLookAt, headLookAtTran) = (false, null);
                return;
            }
            m_HeadTarget = HeadOf(other, m_HeadTarget);
        }
        headTrans = HeadOf(this, headTrans);
        if (!m_AniCanLookAt || headTrans.OrNull() is not { } head || headLookAtTran.OrNull() is not { } target)
            return;
        var limits = SettingMgr.GetInstance();
        float yaw = HeadAngles.Yaw(trans.Forward.WithY(0), target.Position - head.Position);
        m_CurAngle = HeadAngles.Ease(m_CurAngle, HeadAngles.Limit(yaw, limits.GetLookAtLimitLeft(), limits.GetLookAtLimitRight()), m_SmoothRotation);
        float pitch = HeadAngles.Pitch(head.Position, target.Position);
        m_CurAngleYZ = HeadAngles.Ease(m_CurAngleYZ, HeadAngles.Limit(pitch, limits.GetLookAtLimitDown(), limits.GetLookAtLimitUp()), m_SmoothRotation);
        m_HeadTurn.Apply(head, m_CurAngle, m_CurAngleYZ);
    }

    /// <summary>Shows an expression of the settings; id 0 relaxes the face.</summary>
    /// <param name="time">Seconds after which it relaxes by itself; 0 for never.</param>
    public void SetFaceExpression(int expressionId, string? modelName, bool ignoreMouth, float time)
    {
        if (expressionId == 0 || string.IsNullOrEmpty(modelName))
            mFaceExpression?.Clear();
        else
            mFaceExpression?.SetBlender(PlayerConfigManager.GetInstance().GetCfgExpression(expressionId, modelName), ignoreMouth, time);
    }

    /// <summary>The head that is known, or that of the model that has replaced it since.</summary>
    private static Transform? HeadOf(ActorInstance view, Transform? known)
        => known.IsAlive() && known.IsBelow(view.trans) ? known : view.GetBoneByIndex(SettingMgr.GetInstance().tou_stickbone, includeSelf: false);

    private void ClearHeadTurn()
    {
        m_HeadTurn.Undo();
        (m_CurAngle, m_CurAngleYZ, m_SmoothRotation) = (0, 0, HeadTurnSpeedWhenReused);
        (m_HeadLookAt, m_AniCanLookAt) = (false, false);
        (headLookAtTran, headTrans, LookAtTarget) = (null, null, null);
    }
}

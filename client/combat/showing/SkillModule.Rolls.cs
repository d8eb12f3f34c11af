using System.Numerics;

namespace Client.Combat;

// Skills that carry the caster forward or hide it for a moment.
public sealed partial class SkillModule
{
    private const float DashStep = 1;

    private bool m_IsRollHidden;
    private Engine.Timer? m_RollStart;
    private Engine.Timer? m_HideEnd;

    /// <summary>The size at which a model of the owner is shown now: 0 while the skill hides it.</summary>
    public float HideScale => m_IsRollHidden ? 0 : 1;

    /// <summary>Hides the model if that presentation asks for it.</summary>
    public void RollHide(CfgSkillExpressSheet? express)
    {
        if (express is { hide_roll: true })
            RollHide(express.hide_roll_delay_time * Fight.SecondsPerMillisecond, express.hide_roll_end_time * Fight.SecondsPerMillisecond);
    }

    /// <summary>Both times count from now, in seconds.</summary>
    public void RollHide(float delay, float during)
    {
        // It would end before it began.
        if (during <= delay)
            return;

        // An earlier roll that has yet to begin makes room for this one.
        m_RollStart?.Cancel();
        m_RollStart = HideLater(delay, during - delay);
    }

    private Engine.Timer HideLater(float delay, float duration) => Timers.After(delay, () =>
    {
        // The end of an earlier hiding would cut this one short.
        m_HideEnd?.Cancel();
        SetHidden(hidden: true);
        m_HideEnd = Timers.After(duration, () => SetHidden(hidden: false), owner: this);
    }, owner: this);

    private void SetHidden(bool hidden)
    {
        m_IsRollHidden = hidden;
        m_OwnerEntity.m_EntityDisplay.ActorInstance?.SetRollHideScale(HideScale);
        if (hidden)
            CallLuaMethodManager.RemoveHeadInfo(m_OwnerEntity.m_EntityID);
        else if (m_OwnerEntity.IsVisible)
            CallLuaMethodManager.AddHeadInfo(m_OwnerEntity.m_EntityID);
    }

    /// <summary>For a skill that is broken off: shows its caster again, and calls off a hiding that has yet to begin.</summary>
    private void EndHiding()
    {
        Timers.CancelAll(this);
        if (m_IsRollHidden)
            SetHidden(hidden: false);
    }

    /// <summary>Like <see cref="EndHiding"/>, for an entity that goes away: its name plate isn't shown again.</summary>
    private void ForgetHiding()
    {
        Timers.CancelAll(this);
        if (m_IsRollHidden)
            m_OwnerEntity.m_EntityDisplay.ActorInstance?.SetRollHideScale(1);
        m_IsRollHidden = false;
    }

    private void Dash(CfgSkillClientMove move, CfgSkillExpressSheet express)
    {
        var goal = FarthestFreePoint(move.distance);
        m_OwnerEntity.m_MoveModule.PassiveMove(goal, move.time, moveType: 0, move.ease_type);
        RollHide(express);
        if (m_OwnerEntity.IsUser())
            FightMsgHandler.SendPassiveMoveNotify(goal);
    }

    private Vector3 FarthestFreePoint(float distance)
    {
        var free = m_OwnerEntity.position;
        for (float walked = 0; walked < distance; walked += DashStep)
        {
            var next = m_OwnerEntity.position + m_OwnerEntity.forward * MathF.Min(walked + DashStep, distance);
            if (NavMeshManager.GetInstance().IsBlock(next))
                break;
            free = next;
        }

        return free;
    }
}

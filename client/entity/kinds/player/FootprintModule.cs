using PBProto;

namespace Client.Entity;

/// <summary>What a player leaves behind where it runs and stops, and an effect on its body while it runs. The scripts choose them.</summary>
public sealed class FootprintModule(PlayerEntity owner)
{
    private readonly PlayerEntity m_Player = owner;
    private readonly List<ConfEffect> m_SceneFootprintList = [];
    private ConfAnimationFxSet? m_FootprintFxSet;
    private double m_NextSceneFootprintTime;

    /// <summary>The footprint of a stop has been played since the last run.</summary>
    private bool m_ForbidPlayStandFootprint = true;

    /// <summary>Hangs on the body while it runs.</summary>
    private int m_AttachFootprintFxId;
    private bool m_HasAttachedFootprint;

    private bool IsOnFoot
        => m_Player is { isRiding: false, isFlying: false, m_QingGongMoveType: EQingGongType.EQingGong_None } && !m_Player.IsDead();

    public void UpdateFootprintFx(ConfAnimationFxSet? fxSet)
    {
        m_SceneFootprintList.Clear();
        m_FootprintFxSet = fxSet;
        if (fxSet == null)
            return;

        m_SceneFootprintList.AddRange(fxSet.effectID_list.Select(static id => SheetCfgManager.GetInstance().GetSheetConfigByID<ConfEffect>(id))
            .OfType<ConfEffect>());
        m_SceneFootprintList.AddRange(fxSet.effect_list);
    }

    /// <summary>The next step attaches it.</summary>
    public void UpdateAttachFootprintFx(int fxId)
    {
        ShowAttachedFootprint(show: false);
        m_AttachFootprintFxId = fxId;
    }

    /// <summary>Ends the effect on the body when the player mounts, takes off or dies while running: no further step would end it.</summary>
    public void OnUpdate()
    {
        if (m_HasAttachedFootprint && !IsOnFoot)
            ShowAttachedFootprint(show: false);
    }

    /// <summary>A foot has touched the ground: one print an interval while it runs, and one when it has stopped.</summary>
    public void OnAnimationEvent()
    {
        if (m_FootprintFxSet == null || !IsOnFoot)
            return;

        var state = m_Player.mStateManager.curState;
        bool isRunning = state is EAniStateType.Pao or EAniStateType.PaoEx or EAniStateType.FightPao;
        bool hasStopped = state == EAniStateType.ZhanLi && !m_ForbidPlayStandFootprint;
        ShowAttachedFootprint(isRunning);
        if (!isRunning && !hasStopped)
            return;

        m_ForbidPlayStandFootprint = hasStopped;
        if (isRunning && Time.Now < m_NextSceneFootprintTime)
            return;

        m_NextSceneFootprintTime = Time.Now + m_FootprintFxSet.play_interval;
        foreach (var effect in m_SceneFootprintList)
            PlayFootprintFx(effect, isRunning);
    }

    public void Clear()
    {
        UpdateFootprintFx(null);
        m_NextSceneFootprintTime = 0;
        m_AttachFootprintFxId = 0;
        (m_ForbidPlayStandFootprint, m_HasAttachedFootprint) = (true, false);
    }

    private void PlayFootprintFx(ConfEffect effect, bool isMoving)
    {
        if (effect.play_at_moving == isMoving)
            ScreenPromptManager.GetInstance().PlaySceneFx(effect.fx_Name, m_Player.m_Pos, Rotations.ToEuler(m_Player.rotation), needQueue: false);
    }

    private void ShowAttachedFootprint(bool show)
    {
        if (show == m_HasAttachedFootprint)
            return;

        m_HasAttachedFootprint = show;
        if (show)
            m_Player.AddAttachFx(m_AttachFootprintFxId);
        else
            m_Player.RemoveAttachFxByID(m_AttachFootprintFxId);
    }
}

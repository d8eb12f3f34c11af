using PBProto;

namespace Client.Entity;

// The effects that a player leaves behind while it runs, leaps or rides. The scripts choose them.
public partial class PlayerEntity
{
    public int m_QingGongFxId;
    public int m_RideFxId;

    private readonly List<ConfEffect> m_SceneFootprintList = [];
    private ConfAnimationFxSet? m_FootprintFxSet;
    private float m_NextSceneFootprintTime;

    /// <summary>The footprint of a stop has been played since the last run.</summary>
    private bool m_ForbidPlayStandFootprint = true;

    /// <summary>Hangs on the body while it runs.</summary>
    private int m_AttachFootprintFxId;
    private bool m_HasAttachedFootprint;

    public ConfAnimationFxSet? footprintFxSet { set => UpdateFootprintFx(value); }

    public int attachFootprintFxId { set => UpdateAttachFootprintFx(value); }

    /// <summary>0 for the effect that everybody has.</summary>
    public int qinggongFxId
    {
        get => m_QingGongFxId;
        set
        {
            int before = GetQingGongMoveFxId();
            m_QingGongFxId = value;
            if (m_QingGongMoveType != EQingGongType.EQingGong_None)
                ExchangeAttachFx(before, GetQingGongMoveFxId());
        }
    }

    public int rideFxId
    {
        get => m_RideFxId;
        set
        {
            if (isRealRiding)
                ExchangeAttachFx(m_RideFxId, value);
            m_RideFxId = value;
        }
    }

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

    /// <summary>A foot has touched the ground: one print an interval while it runs, and one when it has stopped.</summary>
    public void OnAnimationEvent()
    {
        if (m_FootprintFxSet == null || isRiding || m_QingGongMoveType != EQingGongType.EQingGong_None)
            return;

        var state = mStateManager.curState;
        bool isRunning = state is EAniStateType.Pao or EAniStateType.PaoEx or EAniStateType.FightPao;
        bool hasStopped = state == EAniStateType.ZhanLi && !m_ForbidPlayStandFootprint;
        ShowAttachedFootprint(isRunning);
        if (!isRunning && !hasStopped)
            return;

        m_ForbidPlayStandFootprint = hasStopped;
        if (isRunning && Time.Now < m_NextSceneFootprintTime)
            return;

        m_NextSceneFootprintTime = (float)Time.Now + m_FootprintFxSet.play_interval;
        foreach (var effect in m_SceneFootprintList)
            PlayFootprintFx(effect, isRunning);
    }

    public void PlayFootprintFx(ConfEffect? effect, bool isMoving)
    {
        if (effect?.play_at_moving == isMoving)
            ScreenPromptManager.GetInstance().PlaySceneFx(effect.fx_Name, m_Pos, Rotations.ToEuler(rotation), needQueue: false);
    }

    private void ShowAttachedFootprint(bool show)
    {
        if (show == m_HasAttachedFootprint)
            return;

        m_HasAttachedFootprint = show;
        if (show)
            AddAttachFx(m_AttachFootprintFxId);
        else
            RemoveAttachFxByID(m_AttachFootprintFxId);
    }

    private void ExchangeAttachFx(int oldFxId, int newFxId)
    {
        if (oldFxId == newFxId)
            return;

        RemoveAttachFxByID(oldFxId);
        AddAttachFx(newFxId);
    }

    private void ClearTrails()
    {
        UpdateFootprintFx(null);
        m_NextSceneFootprintTime = 0;
        m_QingGongFxId = m_RideFxId = m_AttachFootprintFxId = 0;
        (m_ForbidPlayStandFootprint, m_HasAttachedFootprint) = (true, false);
    }
}

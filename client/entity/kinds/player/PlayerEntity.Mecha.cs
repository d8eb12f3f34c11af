using PBProto;

namespace Client.Entity;

// The mecha: a shape made of fashions of its own. The server's record asks for it, or an idle state for a while.
public partial class PlayerEntity
{
    private const double SecondsPerMillisecond = 0.001;

    /// <summary>The effect at each place of the mecha's body.</summary>
    private readonly Dictionary<int, int> m_TransformAfxIdList = [];
    private CharacterInstance? m_TransformWingInstance;
    private int mNpcWingFxId;

    // The states that the heart and the wings bring.
    private int m_TransformSpecialFsmID;
    private int m_TransformMechaWingFsmID;

    private bool m_EnterMechaByFsm;
    private Engine.Timer? m_FsmMechaTimer;

    /// <summary>The idle state that asked for the mecha. It goes on until the mecha comes.</summary>
    private EAniStateType m_FsmMechaPose;
    private double m_MechaBianshenEndTime;

    /// <summary>An idle state asked for the mecha, which ends with that state.</summary>
    public bool enterMechaByFsm => m_EnterMechaByFsm;

    public override bool IsTransformMecha() => mIsTransform && m_TransformationState == EntityTransformationState.TransformationMecha;

    public PBEntityMecha? GetPBEntityMecha() => m_PBEntityData?.mecha;

    public bool IsMechaState() => GetPBEntityMecha() is { mecha_state: true };

    /// <summary>In game time; 0 for never.</summary>
    public double GetMechaBianshenEndTime() => m_MechaBianshenEndTime;

    public void UpdateMechaBianshenEndTime() => m_MechaBianshenEndTime = GetPBEntityMecha() is { bianshen_all_time: > 0, bianshen_end_time: > 0 } mecha
        ? Time.Now + mecha.bianshen_end_time * SecondsPerMillisecond
        : 0;

    /// <summary>A creature's look goes first: the mecha then waits for <see cref="CheckOtherTransform"/>.</summary>
    public void SetMecha(PBEntityMecha? mecha)
    {
        if (m_PBEntityData == null)
            return;

        m_PBEntityData.mecha = mecha;
        UpdateMechaBianshenEndTime();
        if (IsMechaState() && !IsTransformNpc())
            BecomeRecordedMecha(is_bianshen: true, fsm: false);
        else if (!IsMechaState() && IsTransformMecha())
            RevertTransform();
    }

    public void SetMechaBianShenUnlock(bool val, PBEntityMecha? mecha)
    {
        if (m_PBEntityData is { } record)
            (record.mecha, record.mecha_bianshen_unlock) = (mecha, val);
    }

    /// <summary>Becomes the mecha at once if the record says that it is one.</summary>
    public void CheckOtherTransform()
    {
        if (IsMechaState())
            BecomeRecordedMecha(is_bianshen: false, fsm: false);
    }

    /// <param name="is_bianshen">With the animation of the change.</param>
    public void Transform2Mecha(List<int>? mecha_fashions, int mecha_weapon_id, int mecha_wing_id, bool is_bianshen, bool fsm)
    {
        if (mecha_fashions == null || m_EntityDisplay.characterInstance == null)
            return;

        var look = DescribeMecha(mecha_fashions);
        if (CreateNewMechaInstance(look, mecha_weapon_id, NewModelWishes(m_MechaWeaponData, layerMask)) is not { } model)
            return;

        (m_EnterMechaByFsm, mIsTransform) = (fsm, true);
        TakeShape(model, EntityTransformationState.TransformationMecha);
        model.Owner.Name = $"mecha_{m_EntityID}";
        model.AddLoadedCallback(success => LoadedTransformInstanceCallback(success, look.Heart?.part_figure_info));
        SetControllerBound(look.CenterOffsetY, look.Heart?.part_figure_info);

        m_TransformSpecialFsmID = look.FsmID;
        m_TransformWingInstance = AddMechaWing(model, mecha_wing_id);
        (m_TransformMechaWingFsmID, int enterState) = MechaWingStates(mecha_wing_id);
        ReturnToSeat();
        ChangeFsm();
        RevertAllAttachFx();

        // If an idle pose has called the mecha, playing that pose again would end it.
        if (is_bianshen && (enterState != 0 ? enterState : CallLuaMethodManager.GetMechaBaisnehenAniStateType()) is > 0 and int state)
            mStateManager.SetState(state, force: true);
        else
            mStateManager.ReplayAni();
    }

    /// <summary>Plays the effect that announces the mecha, which follows a moment later.</summary>
    public void EnterFsmMecha()
    {
        if (m_EnterMechaByFsm)
            return;

        var settings = SettingMgr.GetInstance();
        m_EnterMechaByFsm = true;
        m_FsmMechaPose = mStateManager.curState;
        AnimationFxManager.GetInstance().PlayAnimationFxSetByID(m_EntityID, settings.GetFsmBianShenMechaAfx());
        m_FsmMechaTimer?.Cancel();
        m_FsmMechaTimer = Timers.After(settings.GetFsmBianShenMechaTime(), OnStartIdleMech);
    }

    public void OnStartIdleMech()
    {
        if (m_EnterMechaByFsm)
            BecomeRecordedMecha(is_bianshen: true, fsm: true);
    }

    /// <summary>A state that is not allowed for a mecha ends the one that an idle state has brought, or keeps it from coming.</summary>
    public void CheckLeaveFsmMecha(int stateId)
    {
        if (!m_EnterMechaByFsm || SettingMgr.GetInstance().IsCanFsmMechaState(stateId))
            return;

        if (IsTransformMecha())
            RevertTransform();
        else if ((EAniStateType)stateId != m_FsmMechaPose)
            CancelFsmMecha();
    }

    public override void SetReviveState()
    {
        if (!IsTransformMecha())
            CancelFsmMecha();
        base.SetReviveState();
        // Pets that arrived while the player lay dead are still hidden.
        EntityManager.GetInstance().ShowPlayerPet(state: true, this);
    }

    public void ChangeTransformMechaFx(int fxID)
    {
        if (!IsTransformMecha())
            return;

        RemoveAttachFxByID(mNpcFxId);
        mNpcFxId = fxID;
        AddAttachFx(fxID, OwnFxType);
    }

    public void ChangeTransformMechaPosFx(int pos, int afxID)
    {
        if (!IsTransformMecha())
            return;

        RemoveAttachFxByID(m_TransformAfxIdList.GetValueOrDefault(pos));
        m_TransformAfxIdList[pos] = afxID;
        AddAttachFx(afxID, OwnFxType);
    }

    public void ChangeTransformMechaWingFx(int afxID)
    {
        if (!IsTransformMecha() || !m_TransformWingInstance.IsAlive())
            return;

        RemoveAttachFxByID(mNpcWingFxId);
        mNpcWingFxId = afxID;
        AddAttachInstanceAttachFx(afxID, m_TransformWingInstance, OwnFxType);
    }

    private void BecomeRecordedMecha(bool is_bianshen, bool fsm)
    {
        if (GetPBEntityMecha() is { } mecha)
            Transform2Mecha(mecha.mecha_dressed_fashion, mecha.mecha_weapon_id, mecha.mecha_wing_id, is_bianshen, fsm);
    }

    /// <summary>The heart brings hair, states and proportions, and the scripts say whether it leaves the player's face bare.</summary>
    private MechaLook DescribeMecha(List<int> fashionIds)
    {
        var look = new MechaLook();
        int heartId = 0;
        foreach (var fashion in PlayerInstanceUtils.FashionsOf(fashionIds).show_data)
        {
            look.Fashions.Add(fashion);
            if (FashionShowExtend.GetActorElementType(fashion) != EActorElementType.EActorElement_Heart)
                continue;

            heartId = fashion.id;
            if (look.FsmID <= 0)
                look.FsmID = FashionShowExtend.GetCfgPlayerSpecFsm(fashion, Occupation, Gender, Camp)?.fsm_id ?? 0;
            look.Heart = FashionShowExtend.GetConfFashionModuelInfo(fashion.id, Occupation, Gender, Camp);
            if (look.Heart is { link_hair: not 0 and int hair })
                look.Fashions.Add(new PBFashionShowData { id = hair });
        }

        if (CallLuaMethodManager.IsMechaShowHead(heartId) && playerFashionShow is { } own)
            look.Fashions.AddRange(own.show_data.Where(static fashion => FashionShowExtend.IsFashionPosType(fashion, EFashionPosType.EFashionPos_Head)));
        return look;
    }

    /// <summary>Null for a mecha of which no part is known.</summary>
    private CharacterInstance? CreateNewMechaInstance(MechaLook look, int weaponId, PlayerInstanceOtherData wishes)
    {
        if (!look.Fashions.Exists(static fashion => FashionShowExtend.GetActorElementType(fashion) is var element
            && element != EActorElementType.EActorElement_Head && PlayerInstanceUtils.IsMeshElement(element)))
            return null;

        List<string>? missing = null;
        return PlayerInstanceUtils.CreateInstance(weaponId, Occupation, Gender, Camp, look.Fashions, wishes, ref missing);
    }

    private CharacterInstance? AddMechaWing(CharacterInstance model, int wingId)
    {
        List<string>? missing = null;
        return ModelAdornments.AddWing(model, wingId, Gender, modelGender: Gender, IsUser(), fades: true, ref missing);
    }

    private (int FsmID, int EnterState) MechaWingStates(int wingId)
    {
        if (wingId <= 0 || SheetCfgManager.GetInstance().GetSheetConfigByID<CfgWingSheet>(wingId)?.client_info is not { } wing)
            return (0, 0);

        var row = wing.mecha_fsm.Find(row => row.occ == Occupation);
        return (row is { mecha_fsm_id: not 0 } ? row.mecha_fsm_id : wing.mecha_fsm_id, row?.fsm_enter_mecha_state ?? 0);
    }

    private void ShapeMecha(CharacterInstance model, List<CfgPartFigureInfo>? figure)
    {
        if (figure is { Count: > 0 })
            model.SetPartFigureInfo(figure);
        else
            model.SetFigureData(m_PBEntityData?.fashion_view?.figure_data);
    }

    private void RemoveTransformAfx()
    {
        foreach (int fxID in m_TransformAfxIdList.Values)
            RemoveAttachFxByID(fxID);
        m_TransformAfxIdList.Clear();
    }

    private void CancelFsmMecha()
    {
        m_FsmMechaTimer?.Cancel();
        (m_FsmMechaTimer, m_EnterMechaByFsm) = (null, false);
    }

    private sealed class MechaLook
    {
        public readonly List<PBFashionShowData> Fashions = [];
        public CfgFashionModelInfo? Heart;
        public int FsmID;

        public float CenterOffsetY => Heart?.control_center_offset_y ?? 0;
    }
}

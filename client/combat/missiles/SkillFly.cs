using System.Numerics;

namespace Client.Combat;

/// <summary>One missile: its effects, and where they are at each moment of a flight that takes a fixed time. Pooled by <see cref="SkillFlyMgr"/>.</summary>
public sealed partial class SkillFly
{
    private const int LastBoneStickMode = 2;

    public Vector3 mFlyStartPos;
    public Vector3 mFlyTarPos;

    private readonly List<(FxInstance Instance, ConfEffect Row)> mFxs = [];
    private Order m_Order;
    private bool mEnd;

    /// <summary>It waits in the hand of a caster whom nobody sees now.</summary>
    private bool m_IsUnseen;

    /// <summary>What a report asks of a missile. The flight time is seconds.</summary>
    public readonly record struct Order(int SrcID, int TargetID, Vector3 TargetPosition, ConfFlyAnimationFxSet Set, float FlyTime, float Height = 0,
        int CampId = 0, EMissileType MissileType = EMissileType.Thrown);

    public double begin_time { get; private set; }

    public bool mStarted { get; private set; }

    public bool end => mEnd;

    public int src_id => m_Order.SrcID;

    private ConfFlyAnimationFxSet fly_afx => m_Order.Set;

    public static string GetFxName(ConfEffect confEffect, int campId)
    {
        foreach (var entry in confEffect.camp)
            if (entry.camp_id == campId)
                return entry.fx_Name;
        return confEffect.fx_Name;
    }

    /// <summary>A point on an entity; false when that is gone.</summary>
    public static bool PosCalculate(int entityID, int attachMode, int boneIndex, Vector3 offset, out Vector3 pos)
    {
        var entity = Fight.Entities.GetEntity(entityID);
        pos = entity == null ? default
            : offset + (attachMode is >= 0 and <= LastBoneStickMode ? entity.m_EntityDisplay.GetBonePosition(boneIndex, defaultHeight: 0) : entity.position);
        return entity != null;
    }

    public EMissileType GetMissileType() => m_Order.MissileType;

    public bool IsHeld(int srcEntityID, ConfFlyAnimationFxSet set) => m_Order.MissileType == EMissileType.Held && src_id == srcEntityID && fly_afx == set;

    public void FlyDataInit(in Order order, float curveHeight = 0, float curveAngle = 0)
    {
        m_Order = order;
        begin_time = Time.Now;
        mStarted = mEnd = m_IsUnseen = false;
        (mDiyCurveHeight, mDiyCurveAngle) = (curveHeight, curveAngle);
        mFlyStartPos = mFlyTarPos = order.TargetPosition;
    }

    public void Begin()
    {
        mStarted = true;
        if (fly_afx.flyType == (int)EFlyCurveType.Wave)
            ParamsRandom();

        // With either end gone there is no path to show.
        var caster = Fight.Entities.GetEntity(src_id);
        mEnd = !Aim() || caster == null;
        if (mEnd || fly_afx.animationFx is not { effect_list: [var first, ..] effects })
            return;

        PosCalculate(src_id, first.fx_StickMode, first.fx_StickBone, first.stickOffestPos, out mFlyStartPos);
        foreach (var effect in effects)
            Show(effect, caster!);
    }

    /// <summary>Sends a held missile off from where it is.</summary>
    public void Launch(in Order order)
    {
        if (!mStarted)
            Begin();

        var start = mFlyStartPos;
        FlyDataInit(order);
        (mStarted, mFlyStartPos) = (true, start);
        RemoveAttach();
        mEnd = !Aim();
    }

    public void UpdateFly(float deltaTime)
    {
        if (mStarted)
            Flying(deltaTime);
    }

    public void Flying(float deltaTime)
    {
        if (mEnd)
            return;

        var place = PosRefresh(out mEnd, timeOffset: 0);
        var ahead = PosRefresh(out _, deltaTime);
        foreach (var (instance, _) in mFxs)
        {
            instance.OrNull()?.LookAtTarget(ahead);
            instance.OrNull()?.SetPostion(place);
        }
    }

    /// <summary>Keeps the effects in the caster's hand, and out of sight with it. They never hang below it, for the caster's model may go before them.</summary>
    public void Follow()
    {
        if (Fight.Character(src_id) is not { } holder)
            return;
        SetSeen(holder.IsShow() && holder.IsVisible && holder.m_EntityDisplay.ActorInstance is { Owner.IsActive: true, IsHiddenBySkill: false });
        foreach (var (instance, row) in mFxs)
            if (instance.IsAlive())
                Attach(holder, instance, row);
    }

    public void Stop()
    {
        for (int i = 0; i < mFxs.Count; i++)
            StopFx(i);
        mFxs.Clear();
    }

    private static void Attach(CharacterEntity caster, FxInstance instance, ConfEffect effect)
    {
        float scale = effect.scale_type switch
        {
            EEffectScale.EEffectScale_Standard => caster.standardScale,
            EEffectScale.EEffectScale_Art => caster.attachFxScale,
            _ => 1,
        };
        bool turnsWithBone = effect.fx_StickMode is not (2 or 3);
        ClientCommon.Attach(caster.m_EntityDisplay.ActorInstance, instance.rootTrans, EAttachModeType.EAttachMode_Follow, effect.fx_StickBone,
            effect.stickOffestPos, local_offset: effect.offset_pos_type != 0, turnsWithBone, effect.stickOffsetRot,
                local_rot_offset: effect.offset_rot_type != 0, scale);
    }

    /// <summary>Follows the target. False when that is gone and the report has named no place either.</summary>
    private bool Aim()
    {
        if (!PosCalculate(m_Order.TargetID, fly_afx.targetStickMode, fly_afx.targetStickBone, fly_afx.stickOffestPos, out var point))
            return m_Order.TargetID == 0 || m_Order.MissileType == EMissileType.Held || m_Order.TargetPosition != Vector3.Zero;

        mFlyTarPos = point;
        return true;
    }

    private void Show(ConfEffect effect, BaseEntity caster)
    {
        var kind = EntityManager.GetFxTypeByEntity(caster, isSkill: true, isHit: false, srcEntityId: 0);
        if (FxManager.GetInstance().GetFxInstance(GetFxName(effect, m_Order.CampId), kind, lasts: m_Order.MissileType == EMissileType.Held) is not { } instance)
            return;

        mFxs.Add((instance, effect));
        instance.SetPostion(mFlyStartPos);
        instance.Play();
        if (m_Order.MissileType == EMissileType.Held && caster is CharacterEntity holder)
            Attach(holder, instance, effect);
    }

    private void SetSeen(bool isSeen)
    {
        m_IsUnseen = !isSeen;
        foreach (var (instance, _) in mFxs)
            instance.OrNull()?.SetActive(isSeen);
    }

    private void RemoveAttach()
    {
        SetSeen(true);
        if (mFxs is [var (first, _), ..] && first.IsAlive())
            mFlyStartPos = first.rootTrans.Position;
    }

    private void StopFx(int index)
    {
        var (instance, row) = mFxs[index];
        if (!m_IsUnseen)
        {
            FxManager.GetInstance().AddCache(instance, row.deleteDelay * Fight.SecondsPerMillisecond, unFollow: false);
            return;
        }

        // The next user of the effect expects it switched on.
        instance.OrNull()?.SetActive(true);
        FxManager.GetInstance().AddCache(instance);
    }
}

using System.Numerics;
using static Client.Net.EAttachModeType;

namespace Client.Presentation;

/// <summary>An effect on an actor. It is a child of a bone, follows a bone, or stays where the bone was at the beginning.</summary>
public sealed class EntityAttachedEffect : ActiveEffectBase
{
    private const int RootBone = 0;

    private EAttachModeType _stickMode = EAttachMode_None;
    private Vector3 _offset;
    private Vector3 _rotOffset;
    private int _stickBone;
    private bool m_IsLocalOffset;
    private bool m_IsLocalRotOffset = true;
    private float m_LocalScale = 1;

    public override EEffectType type => EEffectType.EEffect_Entity;

    public override void Reset()
    {
        base.Reset();
        _stickMode = EAttachMode_None;
        _offset = _rotOffset = Vector3.Zero;
        _stickBone = RootBone;
        m_IsLocalOffset = false;
        m_IsLocalRotOffset = true;
        m_LocalScale = 1;
    }

    /// <summary>
    /// Lets the effect continue at its position. Returns false if it has no position yet, because it hasn't started or the model isn't loaded.
    /// </summary>
    public override bool LeaveActor()
    {
        if (instance is not { } fx || actorInstance?.RemoveWaitProcessObject(fx.rootTrans) == true)
            return false;
        if (_stickMode == EAttachMode_UserBone)
            fx.rootTrans.SetParent(FxManager.GetInstance().activeFxRootTrans, keepWorldPlace: true);
        return base.LeaveActor();
    }

    protected override void CreateFx()
    {
        if (m_ConfEffect is not { } conf)
            return;
        _stickMode = (EAttachModeType)conf.fx_StickMode;
        _offset = conf.stickOffestPos;
        _rotOffset = conf.stickOffsetRot;
        _stickBone = conf.fx_StickBone;
        m_IsLocalOffset = conf.offset_pos_type != 0;
        m_IsLocalRotOffset = conf.offset_rot_type != 0;
        FitToActor(conf);

        int kind = conf.fixed_type is > 0 and < (int)EFxType.EFx_Count ? conf.fixed_type : fxType;
        if (TakeInstance((EFxType)kind) is not { } fx)
            return;
        if (layer != KeepLayer)
            fx.layer = layer;
        fx.SetSpeed(conf.fx_speed);
    }

    private void FitToActor(ConfEffect conf)
    {
        m_LocalScale = conf.scale_type switch
        {
            EEffectScale.EEffectScale_Standard => StandardScale(),
            EEffectScale.EEffectScale_Art => actorInstance?.attachFxScale ?? 1,
            _ => effect_scale > 0 ? effect_scale : 1,
        };
        if (conf.scale_type == EEffectScale.EEffectScale_Standard)
            _offset *= m_LocalScale;
        if (conf.offset_fly_height && actorInstance != null)
            _offset.Y += actorInstance.artFlyHeight;
    }

    private float StandardScale() => actorInstance is { } actor ? actor.standardScale * (_stickBone == RootBone ? actor.GetActorScale() : 1) : 1;

    protected override void Attach()
    {
        if (actorInstance is not { } actor || instance is not { } fx)
            return;
        bool turnsWithBone = _stickMode is EAttachMode_Follow or EAttachMode_UnFollow1;
        var mode = turnsWithBone || _stickMode is EAttachMode_Follow1 or EAttachMode_UnFollow ? EAttachMode_Follow : _stickMode;
        ClientCommon.Attach(actor, fx.rootTrans, mode, _stickBone, _offset, m_IsLocalOffset, turnsWithBone, _rotOffset, m_IsLocalRotOffset, m_LocalScale);

        if (isHit && Character(srcEntityId)?.entityDisplay?.ActorInstance?.trans.OrNull() is { } source)
            fx.rootTrans.Rotation = source.Rotation;
    }

    protected override void OnUpdate()
    {
        if (actorInstance is not { } actor || instance is not { } fx)
            return;
        if (_stickMode is EAttachMode_Follow or EAttachMode_Follow1)
        {
            HideWithActor(IsStrayed);

            // Attach also sets the scale. It is restored, because it may have been adjusted to the area of a skill.
            var size = fx.rootTrans.LocalScale;
            ClientCommon.Attach(actor, fx.rootTrans, EAttachMode_Follow, _stickBone, _offset, m_IsLocalOffset, m_LocalScale);
            fx.SetLocalScale(size);
        }
        if (m_ConfEffect is { look_at_skill_position: true } && Character(actor.entityID)?.m_SkillModule is { } skills)
            fx.LookAtTarget(skills.m_SkillTargetPosition);
    }

    /// <summary>
    /// True for an endless effect whose actor is hidden, because the effect would reveal where the actor is. An effect that is shown instead of a dead body
    /// stays visible.
    /// </summary>
    private bool IsStrayed => m_ConfEffect is { fx_RepeatMode: not 0 } && actorInstance is { } actor
        && (!actor.Owner.IsActive || (actor.isFake && Character(actor.entityID)?.m_PropertyModule.IsBodyReplaced != true));

    private static CharacterEntity? Character(int entityID) => EntityManager.GetInstance().GetEntity<CharacterEntity>(entityID);
}

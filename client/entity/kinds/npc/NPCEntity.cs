using System.Numerics;
using PBProto;

namespace Client.Entity;

/// <summary>
/// A creature that the server places: a townsperson, a monster, a companion, a totem. All that makes one unlike another comes from its
/// creature row and that row's art row.
/// </summary>
public partial class NPCEntity : CharacterEntity
{
    private const float DeathTimeScale = 0.2f;
    private const float SecondsPerMillisecond = 0.001f;

    private bool mFixHeight = true;

    /// <summary>The entity that it circles; 0 for none.</summary>
    private int m_CenterEntityID;

    /// <summary>Degrees a second.</summary>
    private float m_CircleAroundAngleSpeed;

    private float m_CircleAroundRadius;

    /// <summary>Its offset from the centre when the circling began; null until then.</summary>
    private Vector3? m_CircleAroundBeginAngle;

    private double m_CircleAroundBeginTime;

    /// <summary>It has turned to its killer, and the server turns it no more.</summary>
    public bool rotateAfterDie { get; set; }

    /// <summary>The entity that it keeps facing; 0 for none.</summary>
    public int lookTargetId { get; set; }

    public override EEntityType entityType => EEntityType.NPC;

    public override int layerMask => ArtRowOf(cfgCreatureSheet) is { layer: >= 0 } art ? art.layer : LayerUtils.NpcLayer;

    protected override bool HidesModelWithEffects => true;

    protected override bool IsLeftBehind
        => ownerID != 0 && EntityManager.GetInstance().userEntity is { IsBeyondWalkers: true } && EntityManager.GetInstance().IsUserCompaion(this);

    public override int extSortType => (int?)cfgCreatureSheet?.ext_sort_type ?? 0;

    public override int fightType => (int)(cfgCreatureSheet switch
    {
        not { creature_type: ECreatureType.ECreature_Monster } => EEntityFightType.NPC,
        { monster_type: (int)EMonsterType.EMonster_Boss } => EEntityFightType.Boss,
        { monster_type: (int)EMonsterType.EMonster_JingYing } => EEntityFightType.Elite,
        _ => EEntityFightType.Monster,
    });

    /// <summary>The id of its own row, also while a stand-in's row serves for its look.</summary>
    public override int GetSheetID() => cfgCreatureSheet == null ? 0 : cfgCreatureSheetID;

    public override int GetBeHitAudioType() => ArtRowOf(cfgCreatureSheet)?.be_hit_audio_type ?? 0;

    public override bool IsCompaion()
        => cfgCreatureSheet is { creature_type: ECreatureType.ECreature_Monster, monster_type: (int)EMonsterType.EMonster_Companion };

    public override bool IsTotem() => cfgCreatureSheet?.creature_type == ECreatureType.ECreature_Totem;

    public override bool IsCanShowShadow()
        => cfgCreatureSheet?.creature_type is ECreatureType.ECreature_Npc or ECreatureType.ECreature_Monster or ECreatureType.ECreature_ClientNpc;

    public override bool FixHeight() => mFixHeight;

    public override bool LogicScaleValid() => true;

    public void SetAttachedEntityId(int attachedEntityId) => m_PBEntityData?.attached_entity_id = attachedEntityId;

    public override void OnUpdate(double time, float deltaTime)
    {
        base.OnUpdate(time, deltaTime);
        if (m_IsInPool)
            return;

        if (m_CenterEntityID != 0)
            Circle();
        if (!IsDead() && EntityManager.GetInstance().GetEntity(lookTargetId) is { } target)
            LookAt(target.position);
    }

    /// <summary>Only the model circles; the entity keeps its place. It begins when both models are there.</summary>
    /// <param name="angleSpeed">Degrees a second.</param>
    public void CircleAround(int centerEntityId, float radius, float angleSpeed)
    {
        (m_CenterEntityID, m_CircleAroundRadius, m_CircleAroundAngleSpeed) = (centerEntityId, radius, angleSpeed);
        m_CircleAroundBeginAngle = null;
    }

    public override void OnDeath(bool showDeadImmediately)
    {
        var client = cfgCreatureSheet?.client_info;
        m_PropertyModule.OnDeath();
        DisposeShadowModule();
        m_StateType = EEntityStateType.EEntityState_Death;
        CallLuaMethodManager.UpdateEntityState(m_EntityID, (int)EEntityStateType.EEntityState_Death);
        if (client is not { death_delay: < 0 })
        {
            m_TintModule.ClearAddColorEffect();
            m_EntityDisplay.ActorInstance?.PlayDieEffect(1, client?.death_delay ?? 0, client?.death_duration ?? 0, reverse: false);
        }

        UserTargetMgr.GetInstance().OnEntityDie(m_EntityID);

        if (!showDeadImmediately && client is { death_slow_time: > 0 })
            EntityManager.GetInstance().SlowSceneDown(DeathTimeScale, client.death_slow_time * SecondsPerMillisecond);
    }

    public override void PlayDieEffect(float elapsedTime) => m_EntityDisplay.ActorInstance?.PlayDieEffect(elapsedTime, delay: 0, duration: 0, reverse: false);

    public override void PlayHitBlinkEffect(Color color, float time)
    {
        if (time > 0)
            m_EntityDisplay.ActorInstance?.PlayHitBlinkEffect(color, time);
    }

    public override void Clear()
    {
        // The player who carries it stays, and would carry the next entity that gets the same id.
        EntityManager.GetInstance().UnAttachEntity(EntityManager.GetInstance().GetEntity<PlayerEntity>(GetAttachedEntityId()), this);
        CircleAround(centerEntityId: 0, radius: 0, angleSpeed: 0);
        InteractionPosition.UnRegister(m_EntityDisplay.ActorInstance?.trans);
        (lookTargetId, mFixHeight, rotateAfterDie) = (0, true, false);
        base.Clear();
    }

    protected override void LoadOwnStates()
    {
        if (ArtRowOf(m_CreatureSheet) is { } art)
            LoadFsm(InWater(art) ?? FsmOf(art));
    }

    private void Circle()
    {
        if (trans is not { } own || EntityManager.GetInstance().GetEntity<CharacterEntity>(m_CenterEntityID)?.WatchedTrans is not { } center)
            return;

        if (m_CircleAroundBeginAngle is not { } offset)
        {
            offset = (own.Position - center.Position).Normalized() * m_CircleAroundRadius;
            (m_CircleAroundBeginAngle, m_CircleAroundBeginTime) = (offset, Time.Now);
        }
        float degrees = (float)(m_CircleAroundAngleSpeed * (Time.Now - m_CircleAroundBeginTime));
        own.Position = center.Position + Vector3.Transform(offset, Rotations.FromEuler(0, degrees, 0));
    }
}

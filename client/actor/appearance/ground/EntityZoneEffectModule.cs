namespace Client.Actor;

/// <summary>
/// Lets the ground answer the local player's steps: for each clip and kind of ground there is an effect that stays attached, and sounds
/// of which one plays at each of the clip's events. Owned by a player entity.
/// </summary>
public sealed class EntityZoneEffectModule
{
    public const string DEF_ZONE_TAG = "Untagged";

    private const float FramesPerSecond = 30;
    private const float DefaultRemoveTime = 1000;

    /// <summary>The tag of the ground; empty in the air, and for other players.</summary>
    public string m_CurZoneTag = "";

    private readonly CharacterEntity m_MainEntity;
    private readonly List<CfgStateEffect> m_CfgStateEffectList = [];
    private bool m_ConfigInited;
    private string m_CurAnimName = "";
    private long m_CurSoundID;
    private int m_CurrentEffectID;
    private int m_AttachEffectRuntimeID;
    private ActorInstance? m_EffectCarrier;

    /// <summary>Milliseconds for which an effect lingers when no other follows it.</summary>
    private float m_EffectRemoveTime = DefaultRemoveTime;

    public EntityZoneEffectModule(CharacterEntity owner)
    {
        m_MainEntity = owner;
        ResetZoneEffect();
    }

    public List<CfgStateEffect> cfgStateEffectList
    {
        get
        {
            InitZoneEffectConf();
            return m_CfgStateEffectList;
        }
    }

    public string GetCurZoneTag() => m_CurZoneTag;

    public void ResetZoneEffect() => ChangeZone(DEF_ZONE_TAG);

    public void ChangeZone(string zoneTag)
    {
        if (zoneTag == m_CurZoneTag || !m_MainEntity.IsUser())
            return;
        m_CurZoneTag = zoneTag;
        AddStateFx(GetStateEffectID(zoneTag, m_CurAnimName));
    }

    public void OnAnimationEventNotify(string aniname)
    {
        (m_MainEntity as PlayerEntity)?.OnAnimationEvent();
        if (!m_MainEntity.IsUser() || string.IsNullOrEmpty(aniname) || cfgStateEffectList.Count == 0)
            return;

        // A clip that fades out still takes steps. They must not bring back what the clip that follows has already ended.
        if (m_MainEntity.curInstance is CharacterInstance model && model.IsStepping(m_CurAnimName) && !model.IsStepping(aniname))
            return;

        m_CurAnimName = aniname;
        SoundManager.GetInstance().StopSound(m_CurSoundID);
        var zone = FindZoneEffect(m_CurZoneTag, aniname);
        m_CurSoundID = zone == null ? 0 : PlayOneOf(zone.audio);
        AddStateFx(zone?.effect_id ?? 0);
    }

    /// <summary>Makes the clips of a model report the moments at which a foot comes down.</summary>
    public void RegisterAniEvent(ActorInstance? actorInstance)
    {
        if (!actorInstance.IsAlive())
            return;
        foreach (var entry in cfgStateEffectList)
            if (entry.eventStartTime > 0 || entry.eventLoopInterval > 0)
                actorInstance.RegisterAniEvent(entry.name, entry.eventStartTime / FramesPerSecond, entry.eventLoopInterval / FramesPerSecond);
    }

    public void InitZoneEffectConf()
    {
        if (m_ConfigInited)
            return;
        m_ConfigInited = true;
        if (Row<CfgZoneStateEffect>(FindZoneEffectID()) is not { state_effect.Count: > 0 } row)
            return;
        if (row.effect_remove_time > 0)
            m_EffectRemoveTime = row.effect_remove_time;
        m_CfgStateEffectList.AddRange(row.state_effect);
    }

    public void ClearZoneEffectInfo()
    {
        (m_ConfigInited, m_EffectRemoveTime) = (false, DefaultRemoveTime);
        m_CfgStateEffectList.Clear();
    }

    /// <summary>The body or the mount has changed.</summary>
    public void ResetZoneEffectInfo()
    {
        ClearZoneEffectInfo();
        InitZoneEffectConf();

        // The effect may have been removed together with the old model.
        if (AttachedFxManager.GetInstance().GetAttachedFx(m_AttachEffectRuntimeID) == null)
            m_CurrentEffectID = 0;
    }

    public int GetStateEffectID(string zoneTag, string aniName) => FindZoneEffect(zoneTag, aniName)?.effect_id ?? 0;

    public static CfgZoneEffect? GetZoneEffectByName(CfgStateEffect? entry, string? zoneTag, bool rain)
    {
        if (entry == null || string.IsNullOrEmpty(zoneTag))
            return null;
        return (rain && entry.rain_zone.Count > 0 ? entry.rain_zone : entry.zone).Find(zone => zone.name == zoneTag);
    }

    private CfgZoneEffect? FindZoneEffect(string zoneTag, string aniName)
    {
        if (aniName.Length == 0)
            return null;
        foreach (var entry in cfgStateEffectList)
            if (entry.name == aniName)
                return GetZoneEffectByName(entry, zoneTag, entry.show_rain && GameSceneManager.GetInstance().isRain);
        return null;
    }

    private int FindZoneEffectID()
    {
        if (m_MainEntity is { isRiding: true, m_MountModule: { } mount })
            return mount.zoneEffectID;
        if (!m_MainEntity.IsPlayerOrUser() || m_MainEntity is not PlayerEntity player)
            return ZoneEffectIDOf(m_MainEntity.cfgCreatureSheet);
        return player.IsTransformNpc() ? ZoneEffectIDOf(Row<CfgCreatureSheet>(player.mTransformNpcId)) : player.cfgPlayerGenderInfo?.zone_effect_id ?? 0;
    }

    private long PlayOneOf(List<int> sounds)
    {
        int soundID = sounds.Count == 0 ? 0 : sounds[GameRandom.Range(0, sounds.Count)];
        return soundID > 0 ? SoundManager.GetInstance().PlaySound(soundID, isUser: true, m_MainEntity) : SoundManager.NoSound;
    }

    private void AddStateFx(int effectID)
    {
        // When the player mounts or dismounts, the same effect is attached anew, to the model that walks now.
        var carrier = m_MainEntity.curInstance;
        if (effectID == m_CurrentEffectID && (effectID == 0 || carrier == m_EffectCarrier))
            return;
        var effects = AttachedFxManager.GetInstance();
        if (m_AttachEffectRuntimeID > 0)
            effects.DestoryAttachedFx(m_AttachEffectRuntimeID, effectID < 1 ? m_EffectRemoveTime : 0);
        (m_CurrentEffectID, m_EffectCarrier) = (effectID, carrier);
        m_AttachEffectRuntimeID = effectID > 0 ? effects.AddFxByEffectID4Actor(effectID, carrier, EFxType.EFx_Static) : 0;
    }

    private static int ZoneEffectIDOf(CfgCreatureSheet? creature)
        => creature?.client_info is { } info ? Row<CfgCreatureArtSheet>(info.art_id)?.zone_effect_id ?? 0 : 0;

    private static T? Row<T>(int id) where T : WireRecord, new() => id == 0 ? null : SheetCfgManager.GetInstance().GetSheetConfigByID<T>(id);
}

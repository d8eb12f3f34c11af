/*
 * Plays a set on an entity: its state or hit animation, its effects, its sounds and a few extras.
 * PlayAnimationFxSet does the work at once, and PlayAnimationFxSetByID looks the set up and calls
 * it. AddAnimationFxSet stores a request in mActiveAnimFxInfoList, which OnUpdate passes to
 * PlayAnimationFxSet when its time has come. A caller that wants to end effects and sounds itself
 * passes an AnimationFxSetData and later gives it to ReleaseAnimFxSetData.
 */
using PBProto;

namespace Client.Combat;

/// <summary>Plays the sets of animation, effects and sounds that the tables describe on entities, at once or after a delay.</summary>
public sealed partial class AnimationFxManager : Singleton<AnimationFxManager>
{
    /// <summary>
    /// Kept in order of request, not of time, so each update checks the whole list.
    /// </summary>
    private readonly List<AnimationFxInfo> mActiveAnimFxInfoList = [];

    private readonly record struct AnimationFxInfo(int entityID, ConfAnimationFxSet animationFx, double endTime, bool needRePlayAnim, bool isSkill,
        bool playSound, bool playAnim, bool check_level, int campId, int srcEntityId, bool is_hit);

    /// <summary>Plays a set whose source is the entity itself.</summary>
    public void PlayAnimationFxSetByID(int entityID, int animationFxId, bool needRePlayAnim = false, AnimationFxSetData? data = null, bool isSkill = false,
        bool playSound = true, bool playAction = true, float duration = 0, float aniBeginTime = 0, bool check_level = false, int campId = 0,
        EFxType fxType = EFxType.EFx_Count)
        => PlayAnimationFxSet(entityID, Fight.Row<ConfAnimationFxSet>(animationFxId), needRePlayAnim, data, isSkill, playSound, playAction, duration,
            aniBeginTime, check_level, fxType, campId, srcEntityId: entityID);

    /// <summary>With <paramref name="check_level"/> the set's state cuts in only where the running one allows it.</summary>
    public void PlayAnimationFxSet(int entityID, ConfAnimationFxSet? set, bool needRePlayAnim = false, AnimationFxSetData? data = null, bool isSkill = false,
        bool playSound = true, bool playAction = true, float duration = 0, float aniBeginTime = 0, bool check_level = false,
        EFxType fxType = EFxType.EFx_Count, int campId = 0, int srcEntityId = 0, bool is_hit = false)
    {
        // An actor whose object is inactive plays nothing, while one that has no actor or object
        // yet goes on. On this return the caller's data is left untouched.
        if (set == null || Fight.Character(entityID) is not { } entity || entity.m_EntityDisplay.ActorInstance?.actorObj is { IsActive: false })
            return;

        if (playAction)
            PlayState(entity, set, check_level, duration, needRePlayAnim, aniBeginTime);

        var source = Fight.Entities.GetEntity(srcEntityId);
        // Effects and sounds are held back only if the set is not always shown, the source is a
        // player and the target is a player or an NPC. The state above and the extras below play
        // regardless.
        bool isShown = set.always_show || source?.IsPlayer() != true || !(entity.IsPlayer() || entity.IsNpc());
        bool isHeard = isShown && playSound && !SoundManager.GetInstance().IfLimitPlaySound();
        var effects = isShown ? AttachedFxManager.GetInstance().AddFxByAnimFxConf4EntityByID(set, entityID, delay: 0, isSkill, is_hit, fxType,
            campId, srcEntityId) : null;
        var sounds = isHeard ? PlayAudioByAnimationID(entityID, set, force_play: false, campId, is_hit, srcEntityId) : null;
        PlayExtras(entity, set, source);
        // Overwrites the ids in the data, with null for what was held back. Data that is used
        // again must be released first, or the earlier ids are lost.
        if (data != null)
            (data.fxIDList, data.audioIDList) = (effects, sounds);
    }

    /// <summary>Plays a set in the first update after the delay.</summary>
    public void AddAnimationFxSet(int entityID, ConfAnimationFxSet? set, bool needRePlayAnim = true, bool isSkill = true, bool playSound = true,
        bool playAnim = true, bool check_level = true, float delay = 0, int campId = 0, int srcEntityId = 0, bool is_hit = false)
    {
        // The entity is looked up only when the set is due, so one that has left by then is
        // skipped. Even a delay of 0 waits for an update.
        if (set != null)
            mActiveAnimFxInfoList.Add(new(entityID, set, Time.Now + delay, needRePlayAnim, isSkill, playSound, playAnim, check_level, campId,
                srcEntityId, is_hit));
    }

    public void ReleaseAnimFxSetData(AnimationFxSetData? data, bool removeImmediately)
    {
        if (data == null)
            return;

        // Takes the ids out before anything is stopped, so a second release of the same data finds
        // nothing to do.
        var (effects, sounds) = (data.fxIDList, data.audioIDList);
        (data.fxIDList, data.audioIDList) = (null, null);
        for (int i = 0; i < effects?.Count; i++)
            AttachedFxManager.GetInstance().DestoryAttachedFxEx(effects[i], removeImmediately);
        // Sounds either stop at once or through the delayed stop, matching the flag given to the
        // effects.
        sounds?.ForEach(removeImmediately ? SoundManager.GetInstance().StopSound : SoundManager.GetInstance().DelayStopSound);
    }

    public override void OnUpdate(float deltaTime)
    {
        // Goes backwards, so a removal does not shift entries that are still to be checked.
        // Requests added while a set plays land behind the index and wait for the next update.
        for (int i = mActiveAnimFxInfoList.Count - 1; i >= 0; i--)
        {
            var due = mActiveAnimFxInfoList[i];
            if (due.endTime > Time.Now)
                continue;

            // Removed before it plays, so a set that throws is not tried again in every frame.
            mActiveAnimFxInfoList.RemoveAt(i);
            // No data is passed, so the effects and sounds of a delayed set cannot be ended
            // through ReleaseAnimFxSetData.
            PlayAnimationFxSet(due.entityID, due.animationFx, due.needRePlayAnim, data: null, due.isSkill, due.playSound, due.playAnim,
                check_level: due.check_level, campId: due.campId, srcEntityId: due.srcEntityId, is_hit: due.is_hit);
        }
    }

    private static void PlayState(CharacterEntity entity, ConfAnimationFxSet set, bool checkLevel, float duration, bool replay, float beginTime)
    {
        var state = (EAniStateType)set.stateType;
        // A set without a state still shows a hit animation if levels are checked, and leaves the
        // animation alone if they are not. Hit animations ignore duration, replay and begin time.
        if (state == EAniStateType.GetHit || (state == EAniStateType.None && checkLevel))
            entity.PlayHitAnimation(FightSettingConfigManager.GetInstance().GetGetHitAnimation(set.get_hit_type), set.crossFadeTime);
        else if (state != EAniStateType.None)
            entity.mStateManager.SetState(set.stateType, force: !checkLevel, (EAllowMoveType)set.allow_move_type, duration, replay, speed: 1,
                beginTime, set.anim_speed_set);
    }

    private static void PlayExtras(CharacterEntity entity, ConfAnimationFxSet set, BaseEntity? source)
    {
        // Effects on the scene need a source for which SkillEvents.MovesTheScene holds.
        if (source != null && SkillEvents.MovesTheScene(source))
            SpecialEffectManager.GetInstance().PlaySpecialEffectByAnimFx(entity.m_EntityID, set);

        bool isByUser = source is UserEntity;
        // The root animation plays only on elites and bosses that the user's own entity acts on.
        if (isByUser && set.root_anim_name.Length > 0 && IsEliteOrBoss(entity))
            entity.PlayAnimationClip(set.root_anim_name);
        // An emoji shows if the user is the source or if the entity is a client NPC, whoever the
        // source is.
        if (set.emoji is { emoji_name.Length: > 0 } emoji && (isByUser || entity.IsClientNpc()))
            CallLuaMethodManager.OnEntityPlayEmoji(entity.m_EntityID, emoji.emoji_name, emoji.delay, emoji.duration);
    }

    /// <summary>
    /// monster_type counts only for creatures of the monster kind. An NPC without a creature sheet
    /// gives false.
    /// </summary>
    private static bool IsEliteOrBoss(CharacterEntity entity) => entity.IsNpc()
        && entity.cfgCreatureSheet is
        {
            creature_type: ECreatureType.ECreature_Monster, monster_type: (int)EMonsterType.EMonster_JingYing
            or (int)EMonsterType.EMonster_Boss
        };
}

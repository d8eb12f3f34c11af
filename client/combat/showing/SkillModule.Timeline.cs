/*
 * Plays the events of a presentation as their delays run out. SetExpress collects a set into the
 * spare SkillEvents, stops what the old timeline started, swaps the two and plays what is due at
 * once; after that OnUpdate calls UpdateTimeLine while a skill is set. Delays count from runTime,
 * which Enter sets, so Enter has to run before SetExpress. The ids of started sounds, effects and
 * trails are kept so that SetExpressReset can stop them.
 */
using System.Numerics;
using Engine.Rendering;

namespace Client.Combat;

// Clips, effects and sounds, each at its delay from the start of the presentation.
public sealed partial class SkillModule
{
    private const int CoveringPanelLayer = 1;
    private const int TurnedToTarget = 1;

    private readonly List<int> playEffectId = [];
    private readonly List<long> playAudioId = [];
    private readonly List<int> playGhostTrailsId = [];
    private SkillEvents m_Pending = new();
    private SkillEvents m_Spare = new();
    private double runTime;

    /// <summary>
    /// The clock runs in seconds: from 12.0 to 12.5 gives 500.
    /// </summary>
    private float ElapsedMilliseconds => (float)((Time.Now - runTime) * 1000);

    // In a crowded frame only the local player and creatures keep their effects.
    private bool IsOverBudget => FxManager.s_FrameSkillFake && !m_OwnerEntity.IsUser() && !m_OwnerEntity.IsNpc();

    /// <summary>Stops every sound and effect that the timeline has started.</summary>
    public void SetExpressReset()
    {
        // Clips, special effects and screen effects leave no id, so they aren't stopped here.
        playAudioId.ForEach(static id => SoundManager.GetInstance().StopSound(id));
        playEffectId.ForEach(static id => AttachedFxManager.GetInstance().RemoveActorFxByRuntimeID(id));
        playGhostTrailsId.ForEach(static id => AttachedFxManager.GetInstance().RemoveActorFxByRuntimeID(id));
        ForgetStarted();
    }

    /// <summary>Takes out the first entry whose delay is over. Playing one may change the list, so no walk over it is kept open.</summary>
    private static T? TakeDue<T>(List<T> entries, float elapsed, Func<T, float> delayOf) where T : class
    {
        // Entries needn't be in order of delay, so the walk passes over those that aren't due.
        // With delays 300, 0 and 100 at 150 ms, repeated calls give 0, then 100, then null, and
        // 300 stays.
        for (int i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            if (delayOf(entry) > elapsed)
                continue;
            entries.RemoveAt(i);
            return entry;
        }

        return null;
    }

    /// <summary>
    /// Drops the ids without stopping anything, so what has started plays on and can no longer be
    /// stopped from here.
    /// </summary>
    private void ForgetStarted()
    {
        playAudioId.Clear();
        playEffectId.Clear();
        playGhostTrailsId.Clear();
    }

    /// <summary>Starts the timeline of a set. One that has nothing to show leaves the old timeline running, and answers false.</summary>
    private bool SetExpress(ConfCastAnimationFxSet? set)
    {
        if (set == null)
            return false;

        // Comes before the test for an empty set, so a set with nothing but a cut-in still plays
        // it, although the answer is false.
        if (set.cut_in_id != 0 && (m_OwnerEntity.IsMyEntity() || Fight.Entities.IsUserEntity(m_OwnerEntity.ownerID)))
        {
            int petSheetID = m_OwnerEntity.IsUserPet() ? m_OwnerEntity.m_PBEntityData?.pet_main_data?.pet_sheet_id ?? 0 : 0;
            CallLuaMethodManager.PlayCutIn(set.cut_in_id, set.cut_in_delay, m_SkillLogicID, petSheetID, false);
        }

        // Collecting into the spare leaves m_Pending untouched in case the new set turns out to be
        // empty.
        m_Spare.Collect(set, m_OwnerEntity, hasMainTarget: m_MainTargetID >= 1);
        if (m_Spare.IsEmpty)
            return false;

        // Has to come before UpdateTimeLine, or it would stop what the new timeline has just
        // started.
        SetExpressReset();
        (m_Pending, m_Spare) = (m_Spare, m_Pending);
        UpdateTimeLine();
        return true;
    }

    private void UpdateTimeLine()
    {
        while (TakeDue(m_Pending.aniList, ElapsedMilliseconds, static entry => entry.delay) is { } clip)
            Play(clip);
        // Removes all pending effects and trails, not just those that are due, so they don't
        // appear later when the load drops. Clips and sounds go on.
        if (IsOverBudget)
        {
            m_Pending.effectList.Clear();
            m_Pending.ghostTrailsList.Clear();
        }

        while (TakeDue(m_Pending.effectList, ElapsedMilliseconds, static entry => entry.delay) is { } effect)
            Attach(effect.effect, playEffectId);
        while (TakeDue(m_Pending.audioList, ElapsedMilliseconds, static entry => entry.delay) is { } sound)
            Play(sound.audio);
        while (TakeDue(m_Pending.specList, ElapsedMilliseconds, static entry => entry.delay) is { } special)
            SpecialEffectManager.GetInstance().PlaySpecialEffect(m_OwnerEntity.m_EntityID, special.spec_effect);
        UpdateScreenEffects();

        // A trail carries its delay within itself.
        while (TakeDue(m_Pending.ghostTrailsList, elapsed: 0, static _ => 0) is { } trail)
            Attach(trail, playGhostTrailsId);
        // Only weapon clips have their delay scaled by attack speed: at speed 2, a delay of 600 is
        // over after 300 ms.
        while (TakeDue(m_Pending.weaponAnis, ElapsedMilliseconds * m_AttackSpeed, static entry => entry.delay) is { } weaponClip)
            (m_OwnerEntity as PlayerEntity)?.PlayWeaponAni(weaponClip, m_AttackSpeed);
    }

    private void Play(CfgSExpressAni clip)
    {
        // A faster attack shortens the clip: 1000 ms at speed 2 lasts 0.5 s. A speed of 0 counts
        // as 1 here to avoid dividing by zero.
        float duration = clip.duration * Fight.SecondsPerMillisecond / (m_AttackSpeed != 0 ? m_AttackSpeed : 1);
        m_OwnerEntity.mStateManager.ForceSetState(clip.stateType, (EAllowMoveType)clip.allow_move_type, duration, needRePlay: true,
            clip.speed * m_AttackSpeed);
    }

    private void Attach(ConfEffect? effect, List<int> started)
    {
        int id = AttachedFxManager.GetInstance().AddFxByConfEffect4EntityByID(effect, m_OwnerEntity.m_EntityID, isSkill: true, campId: m_OwnerEntity.Camp);
        // An id of 0 stands for nothing that could be removed later, so it isn't kept.
        if (id != 0)
            started.Add(id);
    }

    private void Play(ConfAudio? audio)
    {
        if (audio == null)
            return;

        string name = AnimationFxManager.CampAudioOf(audio, m_OwnerEntity.Camp)?.audio_name ?? "";
        long id = SoundManager.GetInstance().PlaySound(audio, m_OwnerEntity.IsUser(), m_OwnerEntity, audioName: name);
        if (id > 0)
            playAudioId.Add(id);
    }

    private void UpdateScreenEffects()
    {
        var pending = m_Pending.uiEffectList;
        for (int i = 0; i < pending.Count; i++)
        {
            var (delay, row) = pending[i];
            if (delay > ElapsedMilliseconds)
                continue;

            // Stepping back keeps the index on the entry that moves into the gap.
            pending.RemoveAt(i--);
            // The effect just taken out is lost while a panel covers the screen; the others wait
            // for a later update.
            if (PanelCoreManager.GetInstance().IsPanelLayerVisible(CoveringPanelLayer))
                return;

            bool isTurned = row is { need_main: true, main_oper: TurnedToTarget };
            // A turned effect sits at offset 0 and points by its angle; the others use the offsets
            // of their row and no angle.
            var (x, y, angle) = isTurned ? (0, 0, ScreenAngleOfTarget()) : (row.offset_x, row.offset_y, 0f);
            ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_ScreenUIEffect, isImmediately: true, timeLock: 0, row.fx_Name, false, false,
                x, y, angle);
            // After such an effect the walk ends, so others that are due start in later updates,
            // one at a time.
            if (isTurned || !row.need_main)
                return;
        }
    }

    /// <summary>Degrees from the way to the main target to the way that the camera looks, seen from above.</summary>
    private float ScreenAngleOfTarget()
    {
        if (m_MainTargetID <= 0 || Camera.Main is not { } camera || Fight.Entities.GetEntity(m_MainTargetID) is not { } target)
            return 0;

        // Height is removed from both directions, so a slope or a tilted camera doesn't change the
        // angle.
        var toTarget = (target.position - m_OwnerEntity.position) with { Y = 0 };
        var view = camera.Transform.Forward with { Y = 0 };
        // The angle is signed and needs no unit vectors, as both lengths cancel out. A target
        // along +Z with the view along +X gives a cross Y of 1 and a dot of 0, so 90 degrees.
        return float.RadiansToDegrees(MathF.Atan2(Vector3.Cross(toTarget, view).Y, Vector3.Dot(toTarget, view)));
    }
}

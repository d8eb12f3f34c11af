/*
 * Sorts the events of one presentation set into lists, leaving out what this caster should not
 * show to the local player. Collect empties the lists and fills them again, first with what plays
 * on the caster's model, then with what touches the whole scene. The timeline removes each entry
 * as it plays, so the lists always hold what is still to come. The two count properties tell the
 * owner whether a set is worth starting and whether a stopped skill has to stay set.
 */
using PBProto;

namespace Client.Combat;

/// <summary>The events of a skill's presentation that have yet to play. Owned and reused by a <see cref="SkillModule"/>.</summary>
internal sealed class SkillEvents
{
    private const int ForEnemies = 1, ForOthers = 2;

    public readonly List<CfgSExpressAni> aniList = [];
    public readonly List<CfgSExpressEffect> effectList = [];
    public readonly List<CfgSExpressAudio> audioList = [];
    public readonly List<CfgSExpressSpec> specList = [];
    public readonly List<SkillUIEffectInfo> uiEffectList = [];
    public readonly List<ConfEffect> ghostTrailsList = [];
    public readonly List<CfgWeaponAni> weaponAnis = [];

    /// <summary>An effect over the screen, and its delay in milliseconds.</summary>
    public readonly record struct SkillUIEffectInfo(float m_DelayTime, CfgSkillUIEffect m_CfgSkillUIEffect);

    /// <summary>
    /// Screen effects and weapon clips don't count here: a stopped skill ends without waiting for
    /// them, and those still pending then no longer play.
    /// </summary>
    public bool HoldsSkillOpen => aniList.Count + effectList.Count + audioList.Count + specList.Count + ghostTrailsList.Count > 0;

    public bool IsEmpty => !HoldsSkillOpen && uiEffectList.Count + weaponAnis.Count == 0;

    /// <summary>
    /// Whether a caster's skills may shake, slow or cover the whole scene: those of the local player, of creatures, and of their pets,
    /// totems and companions.
    /// </summary>
    public static bool MovesTheScene(BaseEntity caster)
        => caster.IsUser() || caster.IsNpc()
            || ((caster.IsPetEntity() || caster.IsTotem() || caster.IsCompaion()) && Fight.Entities.GetEntity(caster.ownerID) is { } keeper
                && (keeper.IsUser() || keeper.IsNpc()));

    public void Clear()
    {
        aniList.Clear();
        effectList.Clear();
        audioList.Clear();
        specList.Clear();
        uiEffectList.Clear();
        ghostTrailsList.Clear();
        weaponAnis.Clear();
    }

    /// <summary>Takes those events of a set that this caster shows to the local player.</summary>
    public void Collect(ConfCastAnimationFxSet set, CharacterEntity caster, bool hasMainTarget)
    {
        // The instance is reused and may still hold unplayed events of an earlier timeline.
        Clear();
        if (caster.IsShow())
            CollectOnModel(set, caster);
        // Tested apart from IsShow, so a caster whose model isn't shown can still shake or cover
        // the scene.
        if (!MovesTheScene(caster))
            return;

        specList.AddRange(set.spec_list);
        if (!SkillModule.s_EnabelSkillUIEffect)
            return;
        // An effect that needs a main target is dropped here for good if there is none, as when a
        // skill stops, which sets the target to 0.
        foreach (var entry in set.uieffect_list)
            if (Fight.Row<CfgSkillUIEffect>(entry.ui_effect_id) is { } row && (!row.need_main || hasMainTarget))
                uiEffectList.Add(new SkillUIEffectInfo(entry.delay, row));
    }

    /// <summary>
    /// Anyone who isn't an enemy counts as other, neutral casters too. A missing effect or an
    /// unknown fx_race gives false.
    /// </summary>
    private static bool IsSeen(ConfEffect? effect, CharacterEntity caster) => effect?.fx_race switch
    {
        0 => true,
        ForEnemies => caster.GetRelationType() == ERelationType.ERelation_Enemy,
        ForOthers => caster.GetRelationType() != ERelationType.ERelation_Enemy,
        _ => false,
    };

    /// <summary>
    /// A sound with a nonzero audio_occu needs a player with the same value. For other casters the
    /// left side is null, which equals no number.
    /// </summary>
    private static bool IsHeard(CfgSExpressAudio sound, CharacterEntity caster)
        => (caster.IsMyEntity() || !sound.unimportant)
            && (sound.audio_occu == 0 || (caster as PlayerEntity)?.cfgPlayerGenderInfo?.audio_occu == sound.audio_occu);

    private static ConfEffect TrailOf(CfgPlayerGhostTrails look, CfgGhostTrails trail) => new()
    {
        fx_Name = look.fx_Name,
        fx_StickMode = look.fx_StickMode,
        fx_StickBone = look.fx_StickBone,
        fx_StickOffestPos = look.fx_StickOffestPos,
        fx_StickOffsetRot = look.fx_StickOffsetRot,
        fx_PlayDelay = trail.start_delay,
        fx_Duration = trail.duration,
    };

    private void CollectOnModel(ConfCastAnimationFxSet set, CharacterEntity caster)
    {
        // Clips are taken even for an invisible caster, while effects and trails need IsVisible.
        aniList.AddRange(set.ani_list);
        foreach (var entry in set.effect_list)
            if (caster.IsVisible && IsSeen(entry.effect, caster))
                effectList.Add(entry);
        foreach (var entry in set.audio_list)
            if (IsHeard(entry, caster))
                audioList.Add(entry);
        if (caster.IsUser())
            weaponAnis.AddRange(set.weapon_anis);

        if (!caster.IsVisible || !caster.IsPlayerOrUser() || (caster as PlayerEntity)?.cfgPlayerInfo?.player_ghost_trails is not { } look)
            return;
        // Trails with a duration below 1 are skipped.
        foreach (var trail in set.ghost_trails)
            if (trail.duration >= 1)
                ghostTrailsList.Add(TrailOf(look, trail));
    }
}

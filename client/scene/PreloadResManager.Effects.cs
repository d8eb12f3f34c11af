/*
 * Turns ids from the configuration tables into resource names and hands them to FxManager and
 * AudioResManager, so that effects and sounds are loaded before they are shown. A skill leads to
 * its show rows, and these to the effects and sounds of their phases and hits. Effect names from
 * skills, occupations and animation states all end in PreloadFxResList, which skips empty ones. A
 * missing row therefore just ends its own branch, and the rest is still loaded.
 */
namespace Client.Scene;

// The effects and sounds of skills, occupations and animations.
public sealed partial class PreloadResManager
{
    private readonly HashSet<int> mPreLoadSkillList = [];

    /// <summary>Loads the effects and sounds of a skill. If that has already been done, does nothing.</summary>
    public void PreLoadSkillRes(int skillId)
    {
        // The id is recorded before the row is looked up, so a skill without a row isn't tried
        // again either.
        if (mPreLoadSkillList.Add(skillId))
            PreloadSkillLogicRes(skillId);
    }

    /// <summary>
    /// Doesn't consult mPreLoadSkillList, so a direct call goes through the rows again each time.
    /// </summary>
    public void PreloadSkillLogicRes(int skillLogicID)
    {
        if (Row<CfgSkillSheet>(skillLogicID) is not { } skill)
            return;
        PreloadSkillExpressRes(skill.skill_show_id);
        if (skill.move_skill_show_id != 0)
            PreloadSkillExpressRes(skill.move_skill_show_id);
        PreloadSkillExpressRes(skill.skill_show_id_jifei);
    }

    /// <summary>Loads the effects of all states of a simple animation state machine.</summary>
    public void PreloadSimpleAniFsmFx(int anim_id)
    {
        foreach (var state in StatesWithEffects(anim_id))
            PreloadEffectRows(state.effect_list, EFxResPreloadType.EFxResPreload_Default);
    }

    /// <summary>
    /// An id of 0 and a missing row both give an empty sequence, so callers can loop without a
    /// check.
    /// </summary>
    private static IEnumerable<CfgSimpleAniState> StatesWithEffects(int anim_id)
        => (anim_id == 0 ? null : Row<CfgSimpleAniFsm>(anim_id))?.state_list.Where(state => state.effect_list.Count > 0) ?? [];

    private static void PreloadSkillExpressRes(int id)
    {
        if (Row<CfgSkillExpressSheet>(id) is not { } show)
            return;
        ConfCastAnimationFxSet?[] phases = [show.sing_animationFx, show.cast_animationFx, show.hit_cast_animationFx, show.stop_animationFx];
        // OfType also drops null entries, so a show that has only a cast phase makes one pass.
        foreach (var phase in phases.OfType<ConfCastAnimationFxSet>())
        {
            PreloadFxResList(phase.effect_list.Select(entry => entry.effect?.fx_Name), EFxResPreloadType.EFxResPreload_External);
            PreloadSounds(phase.audio_list.Select(entry => entry.audio));
        }
        // Hits are ids of rows of their own, whereas the phases above are stored in the show
        // itself.
        foreach (var hit in show.hit_animationFx)
            PreloadAfx(hit, EFxResPreloadType.EFxResPreload_External);
    }

    private static void PreloadAfx(int afx_id, EFxResPreloadType fxPreType) => PreloadAfx(Row<ConfAnimationFxSet>(afx_id), fxPreType);

    private static void PreloadAfx(ConfAnimationFxSet? afx, EFxResPreloadType fxPreType)
    {
        if (afx == null)
            return;
        PreloadFxResList(afx.effect_list.Select(effect => effect.fx_Name), fxPreType);
        PreloadEffectRows(afx.effectID_list, fxPreType);
        PreloadSounds(afx.audioID_list);
    }

    private static void PreloadOccuFxList(List<CfgPreloadFxRes> entries, int occ, int weapon_occu)
    {
        // Weapon effects are searched only within the entry of the occupation. Without that entry
        // nothing is loaded; without a fitting weapon, only the occupation's general effects are.
        var own = entries.Find(entry => entry.occ == occ);
        PreloadFxResList(own?.fx_res);
        PreloadFxResList(own?.weapon_fx.Find(weapon => weapon.weapon_occu == weapon_occu)?.fx_res);
    }

    private static void ScenePreloadOccuFxList(List<CfgScenePreloadFx>? entries, int occ, int weapon_occu)
    {
        var own = entries?.Find(entry => entry.occ == occ);
        PreloadFxResList(own?.fx_res);
        PreloadFxResList(own?.weapon_fx.Find(weapon => weapon.weapon_occu == weapon_occu)?.fx_res);
    }

    private static void PreloadEffectRows(List<int> ids, EFxResPreloadType kind) => PreloadFxResList(ids.Select(id => Row<ConfEffect>(id)?.fx_Name), kind);

    private static void PreloadFxResList(IEnumerable<string?>? names, EFxResPreloadType kind = EFxResPreloadType.EFxResPreload_Default)
    {
        foreach (string? name in names ?? [])
            if (!string.IsNullOrEmpty(name))
                FxManager.GetInstance().PreloadRes(name, kind);
    }

    private static void PreloadSounds(IEnumerable<ConfAudio?> sounds)
    {
        foreach (var sound in sounds)
            AudioResManager.GetInstance().AddCacheAudio(sound?.audio_name);
    }
}

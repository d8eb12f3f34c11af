/*
 * Shows the outcome of one hit, heal or miss on its target. Action drops what cannot be shown,
 * then DealHandle tells the scripts, sets the hit points, shows the text and lets the victim
 * react. After that, if the caster is present, the local player's target lists are updated for a
 * hit given or taken. InitAssist supplies logicId, which selects the skill's presentation for
 * text, blink and effects.
 */
using PBProto;
using static PBProto.EFightActionType;
using static PBProto.EFightDamageType;

namespace Client.Combat;

/// <summary>A hit, a heal or a miss: hit points, battle text, the target's reaction, and what it means for the local player's targets.</summary>
public sealed class DamageAction : ZhanbaoAction
{
    public const int DefaultHitSet = 941000001;
    /// <summary>
    /// An index beyond LeastParameters, so the hit points are optional: three parameters leave them
    /// out, four include them.
    /// </summary>
    private const int HitPointsParameter = 3;

    public int target;
    public EFightDamageType damage_type = EFightDamage_NormalDamage;
    public long hurt;
    public long cur_hp;
    public int hitFxId;
    public int showHit = 1;
    public long absorb;
    public int campId;
    public int headInfoType;
    public int logicId;
    public bool play_audio = true;

    /// <summary>
    /// Tells a reported value of 0 from one that was not sent, which cur_hp alone cannot do.
    /// </summary>
    private bool m_NamesHitPoints;

    public override EFightActionType type => EFightAction_Damage;

    public override int LeastParameters => 2;

    private bool IsHeal => damage_type == EFightDamage_Heal;

    private bool IsMiss => damage_type is EFightDamage_NormalEvasion or EFightDamage_MartialEvasion or EFightDamage_Immune;

    private bool IsByUser => Fight.Entities.IsUserEntity(srcID);

    private bool IsByUserOrCopy => IsByUser || Fight.Entities.IsWardrobeEntity(srcID);

    public override void InitAssist(ZhanbaoAssistInfo? assist) => logicId = assist?.skill_id ?? 0;

    public override void Action()
    {
        // A hit or heal without hit points is dropped, since DealHandle would set cur_hp; a miss
        // may pass without them, because it returns before that step.
        if (Fight.Character(target) is not { } victim || !victim.CanBeSeen() || !(m_NamesHitPoints || IsMiss))
            return;

        if (AppConst.LogSkill && DebugLine() is { } line)
            Trace(line);
        DealHandle(victim);
        // Without a caster the victim still shows the hit; only the target lists below need the
        // attacker.
        if (caster is not { } attacker)
            return;
        // When the local player is both attacker and victim, only this branch runs.
        if (attacker.IsUser())
            NoteUsersHit(attacker, victim);
        else if (victim.IsUser() && !IsHeal)
            NoteHitOnUser(attacker);
    }

    protected override void Read(ActionParameters parameters)
    {
        (target, damage_type, hurt) = (parameters.Int(0), (EFightDamageType)parameters.Int(1), parameters.Long(2));
        (cur_hp, m_NamesHitPoints) = (parameters.Long(HitPointsParameter), parameters.Count > HitPointsParameter);
        (hitFxId, showHit, absorb) = (parameters.Int(6), parameters.Int(7, absent: 1), parameters.Long(8));
        (campId, headInfoType) = (parameters.Int(9), parameters.Int(10));
    }

    private void DealHandle(CharacterEntity victim)
    {
        // Comes before the test for a miss and before the hit points are set, so the scripts hear
        // of misses too and are called while the old value still stands.
        TellScripts(victim);
        if (IsMiss)
        {
            if (BattleText.ShowsMiss(srcID, target))
                BattleText.Show(srcID, target, damage_type, hurt, absorb: absorb);
            return;
        }

        // Sets the reported total and does not subtract hurt, so the client does not drift from
        // the reports.
        victim.m_PropertyModule.SetCurHp(cur_hp, callLua: true);
        // Overwritten by each hit or heal that gets this far, so it names the latest source.
        victim.m_Killer = srcID;
        // The presentation depends on whether the caster moves at this moment; a missing caster
        // counts as standing.
        var express = SkillMgr.GetSkillExpressConfig(logicId, moving: caster?.IsMoving() == true);
        // A heal of 0 shows no text, but a hit of 0 does, for example when hurt is 0 and absorb is
        // 120.
        if (!IsHeal || hurt != 0)
            ShowText(express);
        if (!IsHeal && srcID != 0 && IsByUserOrCopy)
            ScreenPromptManager.GetInstance().AddAttackCount(1);
        if (Fight.Entities.IsUserOrUserPet(srcID) && !victim.IsInvisible())
            victim.ShowHeadInfo();
        if (victim.IsShow() && victim.IsVisible)
            React(victim, express);
    }

    private void TellScripts(CharacterEntity victim)
    {
        // The "or" joins the damage types into one pattern, so IsByUser is required for each of
        // them.
        if (IsByUser && damage_type is EFightDamage_NormalDamage or EFightDamage_Fatal or EFightDamage_MartialDamage or EFightDamage_Critical
            or EFightDamage_Thorms)
            CallLuaMethodManager.OnUserDoDamage(hurt, target);
        if (IsByUser && IsHeal)
            CallLuaMethodManager.OnUserDoHeal(hurt, target);
        if (IsHeal)
            CallLuaMethodManager.EntityHeal(srcID, target, hurt);
        if (victim.IsUser())
            CallLuaMethodManager.UserEntityBeHit();
    }

    private void ShowText(CfgSkillExpressSheet? express)
    {
        if (!BattleText.ShowsHit(srcID, target))
            return;

        // The screen effect is kept to hits by the local player, its totem or its companion; other
        // hits pass an empty name and still show their text.
        bool hasScreenEffect = SkillModule.s_EnabelSkillUIEffect && (IsByUser || Fight.Entities.IsUserTotem(srcID) || Fight.Entities.IsUserCompaion(srcID));
        BattleText.Show(srcID, target, damage_type, hurt, headInfoType, hasScreenEffect ? express?.hit_screen_effect ?? "" : "", absorb);
    }

    private void React(CharacterEntity victim, CfgSkillExpressSheet? express)
    {
        if (express is { hurt_hit_time: > 0 } && !IsHeal && IsByUserOrCopy)
            SkillMgr.PlayHitBlinkEffect(victim, express.real_hurt_hit_color, express.hurt_hit_time);

        // Takes the set that the report names if the presentation lists it. Otherwise a hit falls
        // back to DefaultHitSet, while a heal goes on with no set.
        var set = HitSetOf(express) ?? (IsHeal ? null : Fight.Row<ConfAnimationFxSet>(DefaultHitSet));
        bool reacts = set != null && showHit == 1 && !IsHeal;
        // Elite monsters and bosses get the effects of the hit set without its animation.
        bool standsFirm = victim.m_CurEntityLogicType is EEntityLogicType.EEntityLogic_EliteMonster or EEntityLogicType.EEntityLogic_Boss;
        var sets = AnimationFxManager.GetInstance();
        sets.AddAnimationFxSet(target, set, playSound: play_audio, playAnim: reacts && !standsFirm, campId: campId, srcEntityId: srcID, is_hit: true);
        // The victim's own set plays in addition to the hit set, and its action depends on reacts
        // alone, not on standsFirm.
        if (victim.hitAfxID is >= 1 and var own)
            sets.PlayAnimationFxSetByID(target, own, playAction: reacts);
    }

    /// <summary>
    /// Null when there is no presentation or none of its sets has the id hitFxId; the caller then
    /// chooses the fallback.
    /// </summary>
    private ConfAnimationFxSet? HitSetOf(CfgSkillExpressSheet? express)
    {
        if (express == null)
            return null;
        foreach (var set in express.hit_animationFx)
            if (set.id == hitFxId)
                return set;
        return null;
    }

    private void NoteUsersHit(CharacterEntity user, CharacterEntity victim)
    {
        var targets = UserTargetMgr.GetInstance();
        if (user.m_SkillModule.GetLongPressSkill() >= 1)
        {
            // Only empty places are filled while a skill is held down: a target of 0 becomes this
            // victim, but one already chosen stays.
            if (targets.mTargetId == 0)
                targets.SetTargetForUserEntity(target);
            if (targets.m_LookTargetId == 0)
                targets.SetLookTargetId(target, 0);
        }

        targets.AddMyAttack(victim);
    }

    private static void NoteHitOnUser(CharacterEntity attacker)
    {
        var targets = UserTargetMgr.GetInstance();

        // Warns a player who may not see the fight. The hit points reach the scripts by themselves, from the victim's properties.
        bool isCovered = PanelCoreManager.GetInstance().IsOnShowFullScreen();
        ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_User_HpChange, isImmediately: true, timeLock: 0, isCovered);
        if (GameSceneManager.GetInstance().enable_fight_back && attacker.IsPlayer())
        {
            // Recorded before the check below, which runs only while the current target is not a
            // player.
            targets.AddFightBackPlayer(attacker);
            if (!targets.TargetIsPlayer())
                targets.CheckSetFightBackAsTarget();
        }

        if (attacker.IsMonster())
            targets.AddAttackMeMonster(attacker);
        targets.OnUserBeAttack(attacker);
    }

    /// <summary>
    /// Null for the types not listed, and Action then writes no log line.
    /// </summary>
    private string? DebugLine() => damage_type switch
    {
        EFightDamage_NormalDamage => $"{srcID}对{target}造成了普通伤害{hurt}",
        EFightDamage_Block => $"{srcID}对{target}造成了抵抗伤害{hurt}",
        EFightDamage_Critical => $"{srcID}对{target}造成了暴击伤害{hurt}",
        EFightDamage_Heal => $"{srcID}治疗{target}回复了{hurt}血量",
        _ => null,
    };
}

/*
 * Checks the skills that players want to use, charges their costs and starts them, and keeps the
 * state of everyone who fights. UseSkill asks Judge for a code, and only if it is 0 does it start
 * the cooldown, spend a use and energy, and pass a new cast to Begin. The state is one Fighter for
 * each entity, created by FighterOf when first needed and replaced when a player enters the world.
 * Times in it are compared with _clock, which Advance moves on. Uses and energy come back through
 * After, which drops steps that belong to a replaced Fighter.
 */
using System.Numerics;
using Client.Net;
using PBProto;
using Solen.Common.Config;
using static PBProto.FIGHT_MOD_MSGID;

namespace Sample.Server;

/// <summary>
/// Gives players their skills, checks whether they may use them, and lets monsters fight back. The rules are the simplest with which fights can be
/// shown.
/// </summary>
public sealed partial class FightMessages : ServerModule
{
    private const int ComboGroup = 1;

    // Allowed differences between client and server, in seconds and metres, because the client is slightly ahead.
    private const float CooldownSlack = 0.3f;
    /// <summary>
    /// Added to a skill's range for targets as well as for target positions: a range of 8 accepts
    /// up to 13 metres.
    /// </summary>
    private const float RangeSlack = 5;

    private const float EnergySeconds = 3;

    /// <summary>
    /// Advance removes entities that have left their scene, and OnEntered removes the old entry of
    /// a player.
    /// </summary>
    private readonly Dictionary<WorldEntity, Fighter> _fighters = [];
    /// <summary>
    /// Seconds added up by Advance. Times such as ReadyAt and RisesAt are on this scale and can't
    /// be compared with WorldService.Now.
    /// </summary>
    private double _clock;

    public FightMessages(GameServer server) : base(server)
    {
        On<PBMsgUseSkillRequest>(MSGID_FIGHT_USESKILL_REQUEST, UseSkill);
        // Stopping and aborting affect only the player's own cast, not that of a pet.
        On<PBMsgStopSkillRequest>(MSGID_FIGHT_STOPSKILL_REQUEST, (player, _) => Break(FighterOf(player), EFightActionType.EFightAction_StopSkill));
        On<PBMsgFightSkillAbortRequest>(MSGID_FIGHT_SKILL_ABORT_REQUEST, (player, _) => Break(FighterOf(player), EFightActionType.EFightAction_AbortSkill));
        On<PBMsgSkillTargetPositionReport>(MSGID_FIGHT_SKILL_TARGET_POSITION_REPORT, Steer);
        On<PBMsgSceneReviveRequest>(SCENE_MOD_MSGID.MSGID_SCEEN_REVIVE_REQUEST, ReviveByWish);
        // This request and the next two are only acknowledged and change no state here.
        On<PBMsgActivateBuffRequest>(MSGID_FIGHT_ACTIVATE_BUFF_REQUEST, (player, _) => player.Send(MSGID_FIGHT_ACTIVATE_BUFF_RESPONSE));
        On<PBMsgDeactivateBuffRequest>(MSGID_FIGHT_DEACTIVATE_BUFF_REQUEST, (player, _) => player.Send(MSGID_FIGHT_DEACTIVATE_BUFF_RESPONSE));
        On<PBMsgActiveXPRequest>(MSGID_FIGHT_ACTIVATE_XP_REQUEST, (player, _) => player.Send(MSGID_FIGHT_ACTIVATE_XP_RESPONSE));
    }

    /// <summary>If this isn't 0, all skills are refused with this code.</summary>
    public int ReturnCode { get; set; }

    /// <summary>How many skills were refused.</summary>
    public int Refused { get; private set; }

    public override string Help => """
        hurt ID N        takes hit points from a creature or a player
        skill SLOT ID    puts a skill into a slot of every player; 0 empties it
        """;

    public override bool Command(string[] words, TextWriter output)
    {
        switch (words)
        {
            case ["hurt", var id, var points] when int.TryParse(id, out int entityId) && long.TryParse(points, out long damage):
                // An unknown entity raises an error, while words that don't fit the pattern return
                // false.
                Hurt(World.Find(entityId) ?? throw new ArgumentException($"There is no entity {id}"), damage);
                return true;
            case ["skill", var slot, var id] when int.TryParse(slot, out int slotId) && int.TryParse(id, out int skillId):
                Array.ForEach([.. World.Players], player => GiveSkills(player, (slotId, skillId)));
                return true;
            default:
                return false;
        }
    }

    public override void OnEntered(Player player)
    {
        // Dropping the old Fighter resets slots, cooldowns, uses and energy, and makes its pending
        // After steps void. It must happen before FighterOf, which would otherwise return the old
        // one.
        _fighters.Remove(player);
        CfgOccuSkillList list = SkillListOf(player);
        Fighter fighter = FighterOf(player);
        foreach (var slot in list.common_skill)
            fighter.Slots[slot.slot_id] = slot.skill_id;
        var combos = new PBMsgFightComboListNotify { group_id = ComboGroup };
        combos.skill_id.AddRange(ComboSkillsOf(list));

        // Without changes, this only sends the slots filled above.
        GiveSkills(player);
        player.Send(MSGID_FIGHT_COMBO_LIST_NOTIFY, combos);
        player.Send(MSGID_FIGHT_ENERGY_INIT_NOTIFY, new PBMsgFightEnergyInitNotify { energy = fighter.Energy = list.max_energy, max_energy = list.max_energy });
        // The player's data may still carry the fight mode from before. Nothing is sent if it
        // doesn't.
        SetFightMode(player, isFighting: false);
        // The earlier timer for the revival was lost with the old Fighter, so a dead player needs
        // a new one.
        if (player.IsDead)
            RiseLater(fighter);
    }

    /// <summary>Changes some slots of a player's skill bar until the player enters the world again. Skill 0 empties a slot.</summary>
    public void GiveSkills(Player player, params (int Slot, int Skill)[] changes)
    {
        using var held = Server.Hold();
        Fighter fighter = FighterOf(player);
        foreach (var (slot, skill) in changes)
            fighter.Slots[slot] = skill;
        var skills = new PBSkillInfoList();
        // This list also has the combo skills, which need no slot. The list below has only filled
        // slots, with the uses left.
        skills.skill_id.AddRange(SkillsOf(player));
        skills.skillinfo_list.AddRange(fighter.Slots.Where(slot => slot.Value != 0).Select(slot => new PBUserSkillInfo
        {
            skill_id = slot.Value, skill_slot = slot.Key, left_use_count = UsesLeft(fighter, slot.Value),
        }));
        player.Send(MSGID_FIGHT_SKILLLIST_NOTIFY, skills);
    }

    /// <summary>Returns how often a skill can still be used. For skills without a limit this is always 1.</summary>
    private static int UsesLeft(Fighter fighter, int skill)
        => GameData.Row<CfgSkillSheet>(skill) is { max_use_count: > 0 and var most } ? most - fighter.UsesSpent.GetValueOrDefault(skill) : 1;

    /// <summary>
    /// Without an occupation, row 0 is used, and without a row an empty list, so callers needn't
    /// check for null.
    /// </summary>
    private static CfgOccuSkillList SkillListOf(Player player) => GameData.Row<CfgOccuSkillList>((int?)player.Data.role_main_data?.occup_type ?? 0) ?? new();

    private static IEnumerable<int> ComboSkillsOf(CfgOccuSkillList list) => list.combo_group.SelectMany(group => group.combo).Select(step => step.skill_id);

    /// <summary>
    /// Judge accepts exactly the skills that this returns and that GiveSkills sends, so both stay
    /// in step. Union removes duplicates.
    /// </summary>
    private IEnumerable<int> SkillsOf(Player player)
        => FighterOf(player).Slots.Values.Where(skill => skill != 0).Union(ComboSkillsOf(SkillListOf(player)));

    /// <summary>
    /// The pet must have pet_main_data. PetOf guarantees this, since it only finds entities whose
    /// data names the kind.
    /// </summary>
    private static IEnumerable<int> SkillsOfPet(WorldEntity pet)
        => GameData.Row<CfgPetSheet>(pet.Data.pet_main_data!.pet_sheet_id) is { } row
            ? row.pet_skill.Concat(row.pet_ultimate_skill).Select(skill => skill.skill_id)
            : [];

    private static WorldEntity? PetOf(Player player, EPetEntityType kind)
        => player.Scene!.Entities.FirstOrDefault(entity => entity.Data.owner_id == player.Id && entity.Data.pet_main_data?.pet_entity_type == kind);

    /// <summary>
    /// Adds a missing fighter to the dictionary, so it must not be called while _fighters is being
    /// enumerated directly.
    /// </summary>
    private Fighter FighterOf(WorldEntity entity) => _fighters.TryGetValue(entity, out var known) ? known : _fighters[entity] = new Fighter(entity);

    private void UseSkill(Player player, PBMsgUseSkillRequest request)
    {
        // A pet can be gone before its wish arrives.
        if ((request.user ? player : PetOf(player, request.pet_entity_type)) is not { } caster)
            return;

        WorldEntity? target = player.Scene!.Entities.FirstOrDefault(entity => entity.Id == request.target_id);
        CfgSkillSheet? skill = GameData.Row<CfgSkillSheet>(request.skill_id);
        // A skill without a row is refused here, so Judge and the code after the check can rely on
        // a row.
        int code = skill == null ? MsgCodeDefine.SkillCanntUse : Judge(player, FighterOf(caster), skill, target);
        player.Send(MSGID_FIGHT_USESKILL_RESPONSE,
            new PBMsgUseSkillResponse { return_code = code, actor_id = caster.Id, target_id = request.target_id, skill_id = request.skill_id });
        if (code != 0)
        {
            Refused++;
            return;
        }

        Vector3 place = request.target_position.ToVector3();
        // A position that is too far away doesn't refuse the skill. It is replaced by the target's
        // position or, without a target, the player's own.
        place = Vector3.Distance(place, player.Position) <= skill!.max_range + RangeSlack ? place : target?.Position ?? player.Position;
        // The cooldown and the uses belong to the caster, which may be a pet, but the energy is
        // always the player's. All are charged before Begin, so interrupting the cast later gives
        // nothing back.
        StartCooldown(player, FighterOf(caster), skill);
        SpendUse(player, FighterOf(caster), skill, uses: 1);
        SpendEnergy(player, skill.cast_min_ep);
        Begin(FighterOf(caster), new Cast(skill, target, place, request.angle));
    }

    private int Judge(Player player, Fighter caster, CfgSkillSheet skill, WorldEntity? target)
    {
        bool isKnown = (caster.Entity == player ? SkillsOf(player) : SkillsOfPet(caster.Entity)).Contains(skill.id);
        bool isSpent = skill.max_use_count > 0 && caster.UsesSpent.GetValueOrDefault(skill.id) >= skill.max_use_count;
        // Comes before all other checks, so a set code refuses even skills that would be allowed.
        if (ReturnCode != 0)
            return ReturnCode;
        // A skill that is ready at 50.0 is accepted from about 49.7 on.
        if (!isKnown || isSpent || caster.Entity.IsDead || IsHeld(caster.Entity, skill) || _clock + CooldownSlack < caster.ReadyAt.GetValueOrDefault(skill.id))
            return MsgCodeDefine.SkillCanntUse;

        // The distance isn't checked for pets, because the server doesn't know their exact positions.
        bool isTooFar = caster.Entity == player && target != null && Vector3.Distance(player.Position, target.Position) > skill.max_range + RangeSlack;
        // Without a target, the distance never refuses a skill.
        return isTooFar ? MsgCodeDefine.SkillOutOfRange : 0;
    }

    /// <summary>
    /// Monsters pass null for told, because no client needs to hear of their cooldowns.
    /// </summary>
    private void StartCooldown(Player? told, Fighter caster, CfgSkillSheet skill)
    {
        // Without a positive length, the skill has no cooldown and ReadyAt stays as it was.
        if (skill.cd_info?.trigger_cdinfo?.self_cd_ms is not (> 0 and int length))
            return;

        caster.ReadyAt[skill.id] = _clock + Seconds(length);
        told?.Send(MSGID_FIGHT_SKILLCD_NOTIFY, new PBMsgSkillCDNotify
        {
            entity_id = caster.Entity.Id, skill_cd_info = { new PBSkillCDInfo { cd_key = skill.self_cdid, left_ms = length, total_ms = length } },
        });
    }

    /// <summary>Each use is restored after a while, by calling this method again with a negative number.</summary>
    private void SpendUse(Player player, Fighter caster, CfgSkillSheet skill, int uses)
    {
        if (skill.max_use_count < 1)
            return;

        // With 3 uses at most, two quick casts make this 2 and leave 1. Each cast has its own
        // timer, which later calls this method with -1.
        int spent = caster.UsesSpent[skill.id] = caster.UsesSpent.GetValueOrDefault(skill.id) + uses;
        float wait = Seconds(skill.use_count_restore_time);
        player.Send(MSGID_FIGHT_SKILL_LEFT_USE_COUNT_NOTIFY, new PBMsgSkillLeftUseCountNotify
        {
            skill_id = skill.id, left_use_count = skill.max_use_count - spent, restore_time = WorldService.Now + (spent > 0 ? (int)wait : 0),
        });
        // Only spending starts a timer. If restoring did too, the count would go up and down
        // forever.
        if (uses > 0)
            After(caster, wait, () => SpendUse(player, caster, skill, -uses));
    }

    /// <summary>The points are restored after a while, one at a time.</summary>
    private void SpendEnergy(Player player, int points)
    {
        if (points == 0)
            return;
        // A negative number gives points back.
        FighterOf(player).Energy -= points;
        player.Send(MSGID_FIGHT_ENERGY_CHANGE_NOTIFY,
            new PBMsgFightEnergyChangeNotify { energy = FighterOf(player).Energy, max_energy = SkillListOf(player).max_energy });
        // Spending 3 points returns one after 3, 6 and 9 seconds. For -1 the loop doesn't run, so
        // a restored point starts no further timer.
        for (int i = 1; i <= points; i++)
            After(FighterOf(player), i * EnergySeconds, () => SpendEnergy(player, points: -1));
    }

    /// <summary>The player can still change the target position of a skill after it has started.</summary>
    private void Steer(Player player, PBMsgSkillTargetPositionReport report)
    {
        Vector3 place = report.target_position.ToVector3();
        // Reports for another skill, after the end of the cast or for a place out of range are
        // ignored. The place is read when a hit lands, so the later hits of a repeated blast
        // follow it.
        if (FighterOf(player).Cast is { } cast && cast.Skill.id == report.skill_id && Vector3.Distance(place, player.Position) <= cast.Skill.max_range + RangeSlack)
            cast.Place = place;
    }

    /// <summary>
    /// Runs a step later, unless the fighter was replaced in the meantime. That happens when a player reconnects, and then nothing from before counts
    /// any more.
    /// </summary>
    private void After(Fighter fighter, float seconds, Action step) => World.After(seconds, () =>
    {
        // Also false once Advance has removed the fighter because its entity left the scene.
        if (_fighters.GetValueOrDefault(fighter.Entity) == fighter)
            step();
    });

    /// <summary>
    /// The division is done in float, so 1500 gives 1.5 and not 1.
    /// </summary>
    private static float Seconds(int milliseconds) => milliseconds / 1000f;
}

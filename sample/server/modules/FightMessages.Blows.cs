/*
 * Takes a skill from the start of its cast to its hits, and handles damage, death and revival.
 * Begin stores the cast in the fighter and calls Release, at once or after the casting time.
 * Release schedules Land for each loop, Land picks the victims, and Strike changes their health
 * through Harm and calls Die at 0. Fighter.Cast is the shared state: During skips a delayed step
 * once that field holds something else, so replacing or clearing it cancels the rest of a skill.
 * Missiles already in flight are the exception and still strike.
 */
using System.Numerics;
using Client.Net;
using PBProto;
using Solen.Common.Config;
using static PBProto.EFightActionType;

namespace Sample.Server;

// The part for skills, from the start of the cast to the last hit, and their damage.
public sealed partial class FightMessages
{
    /// <summary>After how many seconds a dead player is revived at the same place.</summary>
    public const float ReviveSeconds = 10;

    private const long NormalAttackSpeed = 10000;

    // In metres per second and in metres.
    private const float MissileSpeed = 18;
    private const float LaneHalfWidth = 1.5f;
    /// <summary>
    /// Measured from the cast's Place, which Steer can still move until the hit lands.
    /// </summary>
    private const float BlastRadius = 4;

    /// <summary>How many metres the target can have moved away and still be hit by a monster.</summary>
    private const float LastStep = 0.5f;

    /// <summary>Sends a report to an entity and to all players who see it.</summary>
    public void Report(WorldEntity actor, params PBFightAction[] actions)
    {
        var report = new PBFightReport();
        report.fight_action.AddRange(actions);
        World.Tell(actor, FIGHT_MOD_MSGID.MSGID_FIGHT_REPORT_NOTIFY, report);
    }

    /// <summary>
    /// The parameters are sent as a plain list, so their order must fit the kind of action.
    /// </summary>
    public static PBFightAction Action(EFightActionType kind, WorldEntity actor, params long[] parameters)
    {
        var action = new PBFightAction { action_type = kind, actor_id = actor.Id };
        action.action_param.AddRange(parameters);
        return action;
    }

    /// <summary>Takes health from an entity without a skill or an attacker.</summary>
    public void Hurt(WorldEntity victim, long damage)
    {
        using var held = Server.Hold();
        // The victim stands in as its own attacker. So the scene check in Strike passes and nobody
        // is provoked, and without a skill there is no extra damage and no buff.
        Strike(victim, skill: null, victim, damage);
    }

    private void Begin(Fighter caster, Cast cast)
    {
        // If a new skill interrupts one with a casting time, the old one must also be stopped for the clients. The player's own client may have shown
        // the new skill already, and doesn't show it again while the old one is running.
        if (caster.Cast is { IsSung: true })
            Break(caster, EFightAction_StopSkill);
        // This must come before Release and During, because delayed steps only run while this very
        // object is the fighter's cast. It also cancels the remaining steps of the previous cast.
        caster.Cast = cast;
        if (cast.Skill.sing_ms < 1)
        {
            Release(caster, cast);
            return;
        }
        cast.IsSung = true;
        Tell(caster.Entity, cast.Skill, EFightAction_SingSkill, cast.Skill.id, cast.Skill.sing_ms);
        Threaten(caster.Entity, cast);
        During(caster, cast, cast.Skill.sing_ms, () => Release(caster, cast));
    }

    private void Release(Fighter caster, Cast cast)
    {
        // From keeps the place where the casting ended, because a lane is measured from there even
        // if the caster moves on. Clearing IsSung keeps Begin from reporting a stop when the next
        // skill follows.
        CfgSkillSheet skill = cast.Skill;
        (cast.IsSung, cast.From) = (false, caster.Entity.Position);
        Tell(caster.Entity, skill, EFightAction_CastSkillBegin, skill.id, cast.Target?.Id ?? 0, skill.cast_time, NormalAttackSpeed);
        int first = skill.target_action_info.FirstOrDefault()?.delay_ms ?? 0;
        // With a delay of 200 ms, 3 loops and a circle of 500 ms, the hits land after 200, 700 and
        // 1200 ms. A loop count of 0 still gives one hit.
        for (int blow = 0; blow < Math.Max(skill.loop_cnt, 1); blow++)
            During(caster, cast, first + blow * skill.circle_ms, () => Land(caster.Entity, cast));
        // This also limits the hits: one that is due after cast_time no longer finds its cast and
        // is dropped.
        During(caster, cast, skill.cast_time, () => caster.Cast = null);
    }

    /// <summary>
    /// Clears the cast, which cancels its pending steps. Without a running cast, nothing is
    /// reported.
    /// </summary>
    private void Break(Fighter caster, EFightActionType how)
    {
        if (caster.Cast is { } cast)
            Tell(caster.Entity, cast.Skill, how, cast.Skill.id);
        caster.Cast = null;
    }

    /// <summary>
    /// Compares the object and not the skill's id, so steps of an earlier cast don't run when the
    /// same skill is cast again.
    /// </summary>
    private void During(Fighter caster, Cast cast, int milliseconds, Action step) => World.After(Seconds(milliseconds), () =>
    {
        if (ReferenceEquals(caster.Cast, cast) && caster.Entity is { IsDead: false, Scene: not null })
            step();
    });

    private void Tell(WorldEntity actor, CfgSkillSheet? skill, EFightActionType kind, params long[] parameters)
        => Report(actor, Action(EFightAction_ApplySkill, actor, skill?.id ?? 0), Action(kind, actor, parameters));

    private void Land(WorldEntity caster, Cast cast)
    {
        CfgSkillSheet skill = cast.Skill;
        // Only a player can be healed as a target. With no target or any other one, the caster is
        // healed. The negative power turns the strike into healing.
        if (skill.skill_tag == ESkillTagType.ESkillTag_HealSingle)
        {
            Strike(caster, skill, cast.Target is Player friend ? friend : caster, -skill.power);
            return;
        }

        // The array fixes the victims before the first strike, because VictimsOf reads the scene
        // lazily and a strike can kill.
        foreach (WorldEntity victim in VictimsOf(caster, cast).Take(skill.target_action_info.FirstOrDefault()?.max_target_cnt ?? 1).ToArray())
        {
            if (skill.script_name != "missile")
            {
                Strike(caster, skill, victim, skill.power);
                continue;
            }
            // A victim 9 metres away is hit after 0.5 seconds, and the clients are told 500 ms.
            float flight = Vector3.Distance(caster.Position, victim.Position) / MissileSpeed;
            Tell(caster, skill, EFightAction_Missile, victim.Id, (long)(flight * 1000));
            // Uses World.After and not During, so the missile hits even if the cast has ended.
            // Strike checks again whether the victim is alive and in the same scene.
            World.After(flight, () => Strike(caster, skill, victim, skill.power));
        }
    }

    private static IEnumerable<WorldEntity> VictimsOf(WorldEntity caster, Cast cast)
    {
        var ahead = new Vector3(MathF.Cos(cast.Angle), 0, MathF.Sin(cast.Angle));
        // Monsters hit only players, and all other casters hit only monsters.
        return caster.Scene!.Entities.Where(other => !other.IsDead && (IsMonster(caster) ? other is Player : IsMonster(other)) && IsHit(other));

        bool IsHit(WorldEntity other)
        {
            Vector3 way = other.Position - (cast.Skill.script_name == "lane" ? cast.From : caster.Position);
            // A lane measures the distance to the nearest point on its centre line. With a range
            // of 8, a victim 5 ahead and 1 aside is 1 away and hit, but one 10 ahead is 2 away
            // from the end and missed. Skills without a special shape hit only the chosen target,
            // and only monsters have their range checked again here.
            return cast.Skill.script_name switch
            {
                "lane" => Vector3.Distance(way, ahead * Math.Clamp(Vector3.Dot(way, ahead), 0, cast.Skill.max_range)) <= LaneHalfWidth,
                "blast" => Vector3.Distance(other.Position, cast.Place) <= BlastRadius,
                "whirl" => way.Length() <= WhirlRadius(cast.Skill),
                _ => other == cast.Target && (!IsMonster(caster) || Apart(other.Position, caster.Position) <= cast.Skill.max_range + LastStep),
            };
        }
    }

    /// <summary>
    /// Threaten draws its warning circle with the same radius, so the warning matches the area that
    /// is hit.
    /// </summary>
    private static float WhirlRadius(CfgSkillSheet skill) => skill.max_range + 1;

    private static bool IsMonster(WorldEntity entity) => entity.Data.entity_type == WorldEntity.CreatureKind
        && GameData.Row<CfgCreatureSheet>((int)entity.Data.sheet_id)?.creature_type == ECreatureType.ECreature_Monster;

    /// <param name="damage">Negative numbers heal.</param>
    private void Strike(WorldEntity attacker, CfgSkillSheet? skill, WorldEntity victim, long damage)
    {
        // Delayed hits can arrive after the victim died or either side changed scenes. Two missing
        // scenes would compare as equal, so null is checked separately.
        if (victim.IsDead || victim.Scene == null || victim.Scene != attacker.Scene)
            return;

        Fighter struck = FighterOf(victim);
        Harm(attacker, skill, struck, damage, damage < 0 ? EFightDamageType.EFightDamage_Heal : EFightDamageType.EFightDamage_NormalDamage);
        // The extra damage is half, rounded down: a power of 101 adds 50.
        if (skill != null && damage > 0 && Counters(attacker, victim))
            Harm(attacker, skill, struck, damage / 2, EFightDamageType.EFightDamage_ElementDamage);
        // Comes before the check for death, because Provoke adds the attacker to the foes, and Die
        // gives the pouches to them.
        if (damage > 0 && attacker != victim)
            Provoke(attacker, struck);
        if (struck.Health == 0)
            Die(struck);
        else if (skill != null)
            AddBuffs(skill, attacker, struck);
    }

    private void Harm(WorldEntity attacker, CfgSkillSheet? skill, Fighter struck, long damage, EFightDamageType kind)
    {
        struck.Health -= damage;
        int flinches = kind == EFightDamageType.EFightDamage_NormalDamage ? 1 : 0;
        // The amount is sent without its sign, since the kind already tells healing from damage.
        Tell(attacker, skill, EFightAction_Damage, struck.Entity.Id, (long)kind, Math.Abs(damage), struck.Health, 0, 0, 0, flinches);
    }

    private void Die(Fighter fighter)
    {
        WorldEntity entity = fighter.Entity;
        (fighter.Cast, fighter.PeaceAt) = (null, 0);
        // Copied before the list is cleared. Each of these players gets a pouch, so a monster
        // without foes drops nothing.
        Player[] victors = [.. fighter.Foes];
        fighter.Foes.Clear();
        World.Kill(entity);
        SetState(entity, EEntityStateType.EEntityState_Death);
        if (entity is Player)
            RiseLater(fighter);
        else if (IsMonster(entity))
            Server.Module<DropMessages>().Drop(entity, victors);
    }

    private void RiseLater(Fighter fighter)
    {
        // The time identifies this death. A player who dies at 100, is revived at 103 and dies
        // again at 105 has RisesAt 115, so the first timer does nothing at 110.
        double time = fighter.RisesAt = _clock + ReviveSeconds;
        After(fighter, ReviveSeconds, () =>
        {
            if (fighter.RisesAt == time)
                Revive(fighter);
        });
    }

    /// <summary>Revives a player, either at the place of death or where the player entered the scene.</summary>
    private void ReviveByWish(Player player, PBMsgSceneReviveRequest request)
    {
        bool isDead = player.IsDead;
        player.Send(SCENE_MOD_MSGID.MSGID_SCEEN_REVIVE_RESPONSE,
            new PBMsgSceneReviveResponse { return_code = isDead ? 0 : MsgCodeDefine.SkillCanntUse, revive_type = request.revive_type });
        if (!isDead)
            return;
        // The move comes before the revival. If the scene has no start point, the player rises on
        // the spot.
        if (request.revive_type == EReviveType.ERevive_Chushengdian && player.Scene!.FindPoint(SceneLine.StartPoint) is { } start)
            World.Teleport(player, player.Scene.FreePlace(start, player));
        Revive(FighterOf(player));
    }

    private void Revive(Fighter fighter)
    {
        WorldEntity entity = fighter.Entity;
        (fighter.Health, fighter.RisesAt) = (fighter.MostHealth, 0);
        // Set directly and not with SetState, because the revive message tells the clients instead
        // of a state message.
        entity.Data.state = (int)EEntityStateType.EEntityState_Normal;
        World.Tell(entity, SCENE_MOD_MSGID.MSGID_SCENE_REVIVE_NOTIFY, new PBMsgSceneReviveNotify { entity_id = entity.Id });
        TellHealth(fighter);
    }

    private void TellHealth(Fighter fighter) => Report(fighter.Entity, Action(EFightAction_HpChange, fighter.Entity, fighter.Health, fighter.MostHealth));

    private void SetState(WorldEntity entity, EEntityStateType state)
    {
        entity.Data.state = (int)state;
        World.Tell(entity, SCENE_MOD_MSGID.MSGID_SCENE_ACTOR_STATE_NOTIFY, new PBMsgSceneActorStateNotify { entity_id = entity.Id, state = (int)state });
    }
}

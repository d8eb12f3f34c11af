using System.Numerics;
using Client.Core;
using Engine;
using PBProto;
using Solen.Common.Config;

namespace Sample.Server;

// The part for monsters. They follow players who attack them. A fight ends when nobody was hit for a while.
public sealed partial class FightMessages
{
    /// <summary>How many seconds the fight mode lasts after the last hit.</summary>
    public const float FightSeconds = 6;

    private const int MonsterBlow = 201;
    private const int PveMode = 1 << (int)EEntityModeType.EEntityMode_Pve;
    private const float ChaseSpeed = 3.5f;

    /// <summary>A monster that follows somebody calculates a new path at these intervals, not for each step of its target.</summary>
    private const float SecondsBetweenAims = 0.2f;

    private const int SidesOfAFoe = 8;
    private const float ArmsLength = 1.1f;

    /// <summary>How far a target can move out of the direction in which a monster looks before the monster turns, in radians.</summary>
    private const float LeastTurn = 0.2f;

    /// <summary>Monsters give up when the target is this many metres away from their home.</summary>
    private const float Leash = 30;

    /// <summary>
    /// Monsters also give up after this many seconds if they can't reach the target, which may stand on a wall, and aren't hurt either.
    /// </summary>
    private const float Patience = 10;

    public override void Advance(float seconds)
    {
        _clock += seconds;
        foreach (Fighter fighter in _fighters.Values.ToArray())
        {
            if (fighter.Entity.Scene == null)
                _fighters.Remove(fighter.Entity);
            else if (fighter.Foes.Count > 0)
                Pursue(fighter);
            else if (_clock > fighter.PeaceAt && fighter.Entity.Walk == null)
                SetFightMode(fighter.Entity, isFighting: false);
        }
    }

    private void Provoke(WorldEntity attacker, Fighter struck)
    {
        WorldEntity master = attacker.Scene!.Players.FirstOrDefault(player => player.Id == attacker.Data.owner_id) ?? attacker;
        foreach (Fighter fighter in (Fighter[])[FighterOf(master), struck])
        {
            fighter.PeaceAt = _clock + FightSeconds;
            SetFightMode(fighter.Entity, isFighting: true);
        }

        if (!IsMonster(struck.Entity))
            return;
        (struck.Entity.Habit, struck.GivesUpAt) = (null, _clock + Patience);
        if (master is Player player && !struck.Foes.Contains(player))
            struck.Foes.Add(player);
    }

    private void Pursue(Fighter monster)
    {
        // A monster finishes its attack even if the target is already dead.
        WorldEntity body = monster.Entity;
        if (monster.Cast != null && !body.IsDead)
            return;

        monster.Foes.RemoveAll(foe => foe.IsDead || foe.Scene != body.Scene || Vector3.Distance(foe.Position, monster.Home) > Leash);
        if (body.IsDead || monster.Foes is not [var foe, ..] || _clock > monster.GivesUpAt)
        {
            GiveUp(monster);
            return;
        }
        if (_clock < monster.HeldUntil || NextBlowOf(monster) is not { } blow)
            return;

        float distance = Apart(foe.Position, body.Position);
        float reach = Math.Clamp(RadiusOf(monster) + ArmsLength, blow.max_range * 0.8f, blow.max_range * 0.95f);
        if (distance > blow.max_range || (body.Walk != null && (distance > reach || !IsFree(body.Position, monster))))
        {
            if (_clock < monster.AimsAt || Apart(foe.Position, body.Walk?.Goal ?? body.Position) <= blow.max_range)
                return;
            monster.AimsAt = _clock + SecondsBetweenAims;
            World.WalkTo(body, PlaceBeside(foe, monster, reach), ChaseSpeed);
            return;
        }

        Face(body, foe);
        monster.GivesUpAt = _clock + Patience;
        if (_clock < monster.ReadyAt.GetValueOrDefault(blow.id))
            return;
        StartCooldown(told: null, monster, blow);
        Begin(monster, new Cast(blow, foe, foe.Position, body.Data.angle));
    }

    /// <summary>Returns a place next to the target, on the side from which the monster comes if no other monster is there.</summary>
    private Vector3 PlaceBeside(WorldEntity foe, Fighter monster, float distance)
    {
        Vector3 way = monster.Entity.Position - foe.Position;
        float side = MathF.Atan2(way.Z, way.X);
        for (int step = 0; step < SidesOfAFoe; step++)
        {
            // Alternates between left and right.
            float angle = side + (step + 1) / 2 * (step % 2 == 0 ? 1 : -1) * MathF.Tau / SidesOfAFoe;
            Vector3 place = foe.Position + new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle)) * distance;
            if (IsFree(place, monster))
                return place;
        }
        return foe.Position + new Vector3(MathF.Cos(side), 0, MathF.Sin(side)) * distance;
    }

    /// <summary>Returns whether no other fighting monster stands at this place or is on its way there.</summary>
    private bool IsFree(Vector3 place, Fighter monster)
    {
        foreach (Fighter other in _fighters.Values)
            if (other != monster && other.Foes.Count > 0 && other.Entity.Scene == monster.Entity.Scene
                && Apart(other.Entity.Walk?.Goal ?? other.Entity.Position, place) < MathF.Max(RadiusOf(other) + RadiusOf(monster), ArmsLength))
                return false;
        return true;
    }

    private static float RadiusOf(Fighter monster) => GameData.Row<CfgCreatureSheet>((int)monster.Entity.Data.sheet_id)?.radius ?? 0;

    /// <summary>
    /// Returns the horizontal distance or the difference in height, whichever is greater. So a slope doesn't reduce the range of attacks.
    /// </summary>
    private static float Apart(Vector3 one, Vector3 other)
        => MathF.Max(Zk_Utils.GetDistance(one, other), MathF.Abs(one.Y - other.Y));

    private void Face(WorldEntity body, WorldEntity foe)
    {
        Vector3 way = foe.Position - body.Position;
        float angle = MathF.Atan2(way.Z, way.X);
        if (body.Walk == null && MathF.Abs(MathF.IEEERemainder(angle - body.Data.angle, MathF.Tau)) < LeastTurn)
            return;
        (body.Walk, body.Data.speed, body.Data.angle, body.Data.move_angle) = (null, 0, angle, angle);
        World.Tell(body, SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY, Walk.Describe(body.Data));
    }

    /// <summary>Returns one of the monster's own skills if it is ready, otherwise the normal attack.</summary>
    private CfgSkillSheet? NextBlowOf(Fighter monster)
    {
        var own = GameData.Row<CfgCreatureSheet>((int)monster.Entity.Data.sheet_id)?.ai_param?.creature_skill;
        int ready = own?.Find(skill => _clock >= monster.ReadyAt.GetValueOrDefault(skill.skill_id))?.skill_id ?? MonsterBlow;
        if (GameData.Row<CfgSkillSheet>(ready) is { } skill)
            return skill;
        Log.Once(LogLevel.Warning, $"The creature {monster.Entity.Data.sheet_id} fights with the skill {ready}, which has no row");
        return ready == MonsterBlow ? null : GameData.Row<CfgSkillSheet>(MonsterBlow);
    }

    private void GiveUp(Fighter monster)
    {
        monster.Foes.Clear();
        if (monster.Entity.IsDead)
            return;

        (monster.Health, monster.Entity.Habit) = (monster.MostHealth, monster.Habit);
        TellHealth(monster);
        World.WalkTo(monster.Entity, monster.Home, ChaseSpeed);
    }

    private void SetFightMode(WorldEntity entity, bool isFighting)
    {
        int modes = isFighting ? entity.Data.modes | PveMode : entity.Data.modes & ~PveMode;
        if (modes == entity.Data.modes)
            return;

        entity.Data.modes = modes;
        World.Tell(entity, SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MODE_CHANGE_NOTIFYT,
            new PBMsgSceneEntityModeChangeNotify { entity_id = entity.Id, modes = modes });
    }
}

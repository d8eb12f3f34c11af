using System.Numerics;
using Engine;
using PBProto;
using Solen.Common.Config;

namespace Sample.Server;

// Monsters go after whoever hit them, and a fight ends when no blow has fallen for a while.
public sealed partial class FightMessages
{
    /// <summary>Seconds after the last blow in which the fight mode lasts.</summary>
    public const float FightSeconds = 6;

    private const int MonsterBlow = 201;
    private const int PveMode = 1 << (int)EEntityModeType.EEntityMode_Pve;
    private const float ChaseSpeed = 3.5f;

    /// <summary>Metres from its home beyond which a monster gives up.</summary>
    private const float Leash = 30;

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
        struck.Entity.Habit = null;
        if (master is Player player && !struck.Foes.Contains(player))
            struck.Foes.Add(player);
    }

    private void Pursue(Fighter monster)
    {
        // It ends its blow before it turns away from whom that has killed.
        WorldEntity body = monster.Entity;
        if (monster.Cast != null && !body.IsDead)
            return;

        monster.Foes.RemoveAll(foe => foe.IsDead || foe.Scene != body.Scene || Vector3.Distance(foe.Position, monster.Home) > Leash);
        if (body.IsDead || monster.Foes is not [var foe, ..])
        {
            GiveUp(monster);
            return;
        }
        if (_clock < monster.HeldUntil || NextBlowOf(monster) is not { } blow)
            return;

        Vector3 way = foe.Position - body.Position;
        if (way.Length() > blow.max_range)
        {
            if (body.Walk == null)
                World.WalkTo(body, foe.Position - Vector3.Normalize(way) * blow.max_range * 0.8f, ChaseSpeed);
        }
        else if (_clock >= monster.ReadyAt.GetValueOrDefault(blow.id))
        {
            (body.Walk, body.Data.speed, body.Data.angle) = (null, 0, MathF.Atan2(way.Z, way.X));
            World.Tell(body, SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY, Walk.Describe(body.Data));
            StartCooldown(told: null, monster, blow);
            Begin(monster, new Cast(blow, foe, foe.Position, body.Data.angle));
        }
    }

    /// <summary>A skill of its own as soon as it is ready, and else the common blow.</summary>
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

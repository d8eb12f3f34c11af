/*
 * Each series puts the player at the same start with a fresh boar, lets nine random events happen
 * and then clears away what would go on by itself. After that, Wrong must stay null for a while:
 * it compares the client's bodies of player and fox with what the server knows of them. Walk
 * finally proves that the player obeys the keys again. Happen notes its events in _done, and the
 * messages of the later checks quote them.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Core;
using Client.Entity;
using Engine;
using Engine.Animation;
using Engine.Window;
using Sample.Server;

namespace Watched.Whole;

/// <summary>
/// The player and its fox fight, and are stunned, frozen, thrown about, changed and killed without a plan, while the player steers, jumps and
/// mounts. When it is over, everybody stands there alive and free, and where the server has them.
/// </summary>
public sealed class RoughFightScene : WholeScene
{
    private const int SeriesPerRound = 12, EventsInSeries = 9;
    private const int Boar = 2001, Deer = 1, FlyingStage = 2;
    private const int Stunned = 1, Bound = 2, KnockedUp = 3, KnockedDown = 4, Frozen = 5, Unseen = 6, BoarsShape = 7, Afraid = 12, BoarsRage = 14;
    private const float LongestSeries = 20, LongestCast = 3, Tolerance = 0.3f;

    /// <summary>How far north the player can run.</summary>
    private const float Wall = 49;

    private static readonly int[] s_buffs = [Stunned, Bound, KnockedUp, KnockedDown, Frozen, Unseen, BoarsShape, Afraid, BoarsRage];
    private static readonly Vector3 s_start = new(50, 10, 24);

    /// <summary>
    /// Holds the events of the current series only and is emptied at its start.
    /// </summary>
    private readonly List<string> _done = [];

    private FightMessages Fights => Server.Module<FightMessages>();

    /// <summary>
    /// Asked of the server at each reading, and null when there is no fox; Happen then strikes the
    /// player instead, while Wrong reports that somebody has gone.
    /// </summary>
    private WorldEntity? Fox => Server.Module<LoanMessages>().FoxOf(Me);

    private string? Wrong => WrongWith(User, Me) ?? WrongWith(Body(Fox), Fox);

    private static CharacterEntity? Body(WorldEntity? entity) => entity == null ? null : EntityManager.GetInstance().GetEntity<CharacterEntity>(entity.Id);

    public override IEnumerable<double> FrameTimes => FrameLengths.Drawn(Setting("SEED"));

    protected override IEnumerator Steps()
    {
        DrawDelay(Setting("SEED"));
        Server.Switches.ClosesPortals = true;
        yield return EnterWorld(Training);
        Server.Module<LoanMessages>().Lend(Me, "fox");
        // Body gives null both for a fox the server does not have and for one the client has not
        // built yet, so one wait covers both.
        yield return Watch.Require(() => Body(Fox) != null, "the fox should come");
        yield return Settle();
        for (int i = 0; i < SeriesPerRound * Rounds; i++)
            yield return PlaySeries();
    }

    private IEnumerator PlaySeries()
    {
        _done.Clear();
        Server.World.Teleport(Me, s_start);
        yield return LetAllArrive();
        yield return Watch.Require(() => Vector3.Distance(User.position, s_start) < 1, "the player should be put at the start");
        var boar = Server.World.Spawn(Me.Scene!, Boar, s_start + new Vector3(0, 0, 3));
        yield return Watch.Require(() => Body(boar) != null, "a boar should come");
        for (int i = 0; i < EventsInSeries; i++)
        {
            Happen(boar);
            // Always less than a second, so effects of up to 2.7 seconds overlap with the events
            // that follow.
            yield return Watch.Seconds(Dice.NextDouble());
        }

        string after = string.Join(", ", _done);
        Log.Info($"---- {after}");
        // A key still down, the automatic fight or the mount would keep the player from standing
        // on foot, and the wait below would not end. The boar may have left its scene already and
        // is removed only if it has not.
        ReleaseKeys();
        User.StopAutoFight();
        if (User.isRiding)
            User.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
        if (boar.Scene != null)
            Server.World.Remove(boar);

        // A cast that was asked for under a stun may come after it.
        int calmFrames = 0;
        // Sixteen good looks in a row are needed: one bad look after ten good ones starts the
        // count at zero again. A short calm between two effects therefore does not pass.
        yield return Within(LongestSeries, () => (calmFrames = Wrong == null ? calmFrames + 1 : 0) > 15, $"all should be well after {after}");
        // The wait's message tells only what happened before; this one tells who is in which
        // state, provided something is still wrong.
        if (Wrong is { } wrong)
            Watch.Check(false, wrong);
        yield return Walk(after);
    }

    private void Happen(WorldEntity boar)
    {
        int kind = Dice.Next(12);
        // One event in four is meant for the fox. The name below is taken from the victim actually
        // chosen, so a missing fox is noted as "player".
        WorldEntity victim = Dice.Next(4) == 0 ? Fox ?? Me : Me;
        string who = victim == Me ? "player" : "fox";
        switch (kind)
        {
            case < 4:
                int buff = OneOf<int>(s_buffs);
                int milliseconds = 200 + Dice.Next(2500);
                _done.Add($"{who} buff {buff} for {milliseconds} ms");
                Give(victim, buff, milliseconds);
                break;
            // When the coin says no, the event falls to the default below, as does 11 for a player
            // who is dead or changed. Death thus comes once in 24 events.
            case 4 when Dice.Next(2) == 0:
                _done.Add($"{who} dies");
                Fights.Hurt(victim, damage: 100000);
                break;
            case 5 or 6:
                ReleaseKeys();
                _done.Add("steer");
                // The key stays down through the following events until another steer, a "let go"
                // or the end of the series, so casts and effects also hit a running player.
                Input.FeedKey(OneOf(Key.W, Key.A, Key.S, Key.D), down: true);
                break;
            case 7:
                ReleaseKeys();
                _done.Add("let go");
                break;
            case 8 or 9:
                int slot = Dice.Next(5);
                _done.Add($"cast {slot}");
                // The target is set first, so that the cast finds the boar already chosen.
                UserTargetMgr.GetInstance().SetTargetForUserEntity(boar.Id);
                User.useSkillModule!.UseSkillBySlot(slot);
                break;
            case 10:
                _done.Add("jump");
                User.userController!.OnJump();
                break;
            case 11 when !User.IsDead() && !User.IsTransformNpc():
                _done.Add(User.isRiding ? "dismount" : "mount");
                User.SetRiding(User.isRiding ? 0 : Deer, FlyingStage, silence: true, seatId: 0, rideRoleCount: 0);
                break;
            default:
                _done.Add("fight automatically");
                User.StartAutoFight(fromManual: false);
                break;
        }
    }

    private void Give(WorldEntity victim, int buff, int milliseconds)
    {
        Fights.GiveBuff(Me, victim, buff, milliseconds);
        // The server counts in seconds here: 1500 ms become 1.5. The timer runs on after the last
        // event, which is one reason why the series has to wait before it judges.
        Server.World.After(milliseconds / 1000f, () => Fights.TakeBuff(victim, buff));
    }

    /// <summary>Null for one that stands there as it should.</summary>
    private static string? WrongWith(CharacterEntity? entity, WorldEntity? known)
    {
        // The first finding is returned, so the order matters: death is asked before freedom, and
        // later lines can use both arguments without testing for null.
        if (entity == null || known == null)
            return "somebody has gone";
        var states = entity.mStateManager;
        string name = entity.GetType().Name;
        // Both the client and the server are asked, so a death that only one of them knows of is
        // found too.
        if (entity.IsDead() || known.IsDead || entity.IsShownDead)
            return $"{name} is dead";
        if (entity.isControlled || !entity.buffModule.IsCanMove() || !entity.CanManualMove())
            return $"{name} is not free: {states.curState}, skill {entity.m_SkillModule.m_SkillLogicID} {entity.m_SkillModule.eSkillCastState}, "
                + $"effects [{string.Join(' ', entity.buffModule.GetBuffEffectList() ?? [])}], controlled {entity.isControlled}, pushed {entity.m_MoveModule.IsPassiveMove()}";
        if (entity.IsTransformNpc() || entity.isUseFake || entity.m_CurAlpha < 1 || !entity.CanBeSeen())
            return $"{name} does not look as usual";
        if (states.curStateLayer != EAnimatorStateLayer.Stand || entity.IsMoving())
            return $"{name} does not stand: {states.curState}";
        // A missing body, a missing animator and one that is switched off all fail the pattern;
        // past this line curInstance is known to be there.
        if (entity.curInstance?.Owner.GetComponentInChildren<Animator>() is not { IsActiveAndEnabled: true })
            return $"{name} is a statue";
        float apart = Zk_Utils.GetDistance(entity.position, known.Position);
        if (apart > Tolerance)
            return $"{name} is at {entity.position}, and for the server at {known.Position}";
        // The body drawn on the screen is measured, not the entity's position. With a start height
        // of 10 it must lie between 9.7 and 10.3.
        return MathF.Abs(entity.curInstance.trans.Position.Y - s_start.Y) < Tolerance ? null : $"{name} is at the height of {entity.curInstance.trans.Position.Y}";
    }

    private IEnumerator Walk(string after)
    {
        Vector3 place = User.position;
        // Turns south only beyond Z 44, where fewer than 5 are left to the wall; from the start at
        // Z 24 the way north is free.
        Key away = place.Z > Wall - 5 ? Key.S : Key.W;
        Input.FeedKey(away, down: true);

        // A late cast may hold the player for a moment.
        yield return Within(LongestCast, () => Vector3.Distance(User.position, place) > 0.5f, $"the player should run after {after}");
        Input.FeedKey(away, down: false);
        yield return Watch.Seconds(0.3);
    }

    private static void ReleaseKeys()
    {
        // Nobody records which key is down, so all four are let go.
        foreach (var key in (Key[])[Key.W, Key.A, Key.S, Key.D])
            Input.FeedKey(key, down: false);
    }
}

/*
 * Plays a long fight at ten frames a second and measures what the client sends. Step is the heart
 * of it: it lets a frame pass, moves the server's clock along, replaces slain boars, lets the
 * server answer and has TakeNotes turn the received messages into counts. Run and RunUntil repeat
 * Step, and the scenario methods wait through them so that both clocks keep together. BeginToFight
 * sets up the pet and the automatic fight that all later steps build on. ReplaceTheFox kills that
 * pet and so comes last.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Config;
using Client.Entity;
using Client.Movement;
using Client.Net;
using Client.Presentation;
using Engine;
using PBProto;
using Sample.Server;
using Solen.Common.Config;
using static PBProto.FIGHT_MOD_MSGID;

namespace Watched;

/// <summary>
/// The player casts by hand, switches targets, and then fights by itself for ten minutes of game time, with its pet, against boars that
/// keep coming. On the way it is thrown far off, and once it dies. The server's clock follows the client's.
/// </summary>
public sealed class AutoFightScene : KindsScene
{
    private const int Boar = 2001;
    private const int Fox = 1, Bite = 301, Foxfire = 302;
    private const int Bolt = 111;
    private const int Knife = 117;
    /// <summary>
    /// Game time: at 0.1 s a frame this is about 6,000 frames.
    /// </summary>
    private const float FightSeconds = 600;
    private const float LongestIdle = 5;

    /// <summary>
    /// The boars are placed around this point, not around the player, and the hang-up point is
    /// checked against it.
    /// </summary>
    private static readonly Vector3 Home = At(50, 20);

    /// <summary>
    /// Fixed places: the index gives a boar's direction from Home, and Step puts a new boar into
    /// the place of a slain one.
    /// </summary>
    private readonly WorldEntity[] _boars = new WorldEntity[3];
    /// <summary>
    /// Casts of player and pet together, in the order they were received. The request's user flag
    /// tells them apart.
    /// </summary>
    private readonly List<PBMsgUseSkillRequest> _requests = [];
    /// <summary>
    /// Counts how often an action of each type was begun, not how many frames it took.
    /// </summary>
    private readonly Dictionary<EAIActionType, int> _walks = [];
    /// <summary>
    /// The action seen in the latest Step, or null when there was none.
    /// </summary>
    private AIActionBase? _walk;
    private WorldEntity _fox = null!;
    private int _slain;
    private int _petReports;
    private int _picked;
    /// <summary>
    /// Game time at which the player last cast, walked or lay dead. FightAlone measures idling from
    /// here.
    /// </summary>
    private double _lastDeed;

    public override double FrameTime => 1 / 10.0;

    private static UseSkillModule Skills => User.useSkillModule!;

    private static UserTargetMgr Targets => UserTargetMgr.GetInstance();

    private FightMessages Fights => Server.Module<FightMessages>();

    protected override IEnumerator Steps()
    {
        // From here on the server's time moves through Advance in Step, so frames that pass
        // outside Step leave it behind.
        Server.Switches.StopsClock = true;
        yield return EnterWorld(Training);
        CameraControl.instance!.currentAngleY = 0;
        // The distances are 1.6, 1.8 and 2.0, so no two boars are equally far from Home.
        for (int i = 0; i < _boars.Length; i++)
            _boars[i] = SpawnBoar(i, distance: 1.6f + i * 0.2f);
        yield return Watch.Require(() => _boars.All(IsStanding), "the boars should stand there");
        yield return SwitchTargets();
        yield return CastByHand();
        yield return BeginToFight();
        yield return ReturnFromAfar();
        yield return DieAndGoOn();
        yield return BeRefused();
        yield return FightAlone();
        yield return ReplaceTheFox();
    }

    /// <summary>
    /// False also while the client doesn't know the boar yet, because the pattern doesn't match
    /// null.
    /// </summary>
    private static bool IsStanding(WorldEntity boar) => EntityManager.GetInstance().GetEntity<CharacterEntity>(boar.Id) is { m_MoveModule.m_GroundHeight: > 0 };

    /// <summary>
    /// Places 0, 1 and 2 lie at -50, 0 and 50 degrees, a fan in front of Home that opens towards
    /// +Z.
    /// </summary>
    private WorldEntity SpawnBoar(int place, float distance)
        => Server.World.Spawn(Me.Scene!, Boar, Home + Vector3.Transform(Vector3.UnitZ * distance, Rotations.FromEuler(0, place * 50 - 50, 0)));

    private IEnumerator SwitchTargets()
    {
        List<int> chosen = [];
        // One press more than there are boars: three reach each of them once, and the fourth must
        // come back to the first.
        for (int press = 0; press <= _boars.Length; press++)
        {
            Targets.ChangeTarget(notify: true, mustPlayer: false);
            chosen.Add(Targets.mTargetId);
        }
        // The order of the visits is left open, so the ids are sorted before they are compared.
        // The boars' own ids are taken as they stand, which relies on ids rising with each spawn.
        Watch.Check(chosen.Take(3).Order().SequenceEqual(_boars.Select(boar => boar.Id)) && chosen[3] == chosen[0], "the button should go round all boars");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("target");
    }

    private IEnumerator CastByHand()
    {
        // Makes the server turn the casts down, so this step looks only at what the client sends.
        Fights.ReturnCode = MsgCodeDefine.SkillCanntUse;
        Skills.UseSkillByID(Bolt, autoFight: false);
        Skills.UseSkillByID(Bolt, autoFight: false);
        yield return Run(1);
        // The pattern wants exactly one request in the whole list, so nothing may be cast before
        // this step.
        Watch.Check(_requests is [{ long_press: true, empty_cast: false } only] && only.target_id == Targets.mTargetId, "a double tap should send one request");
        Fights.ReturnCode = 0;

        // The knife starts with two uses: one is left after the first round and none after the
        // second.
        for (int use = 1; use <= 2; use++)
        {
            Skills.UseSkillByID(Knife, autoFight: false);
            yield return Run(1);
            Watch.Check(SkillSlotMgr.GetInstance().GetLeftUseCount(Knife) == 2 - use, "a use should be spent");
        }
        Watch.Check(!Skills.IsCanCastSkill(SkillRows.Of(Knife), buff_reminder: false, ep_reminder: false), "there should be no third knife");
    }

    private IEnumerator BeginToFight()
    {
        // Drops have to be walked to, and the fox may use its ultimate skill.
        PropsManager.GetInstance().itemEntityConfig!.pick_distance_client = 0.5f;
        // The client puts these questions to the scripts, so new answers steer it without any real
        // pet or settings behind them. They must be in place before the fox appears and the fight
        // begins.
        Script($$"""
            function CallMethodFromCS.IsAutoPickValid() return false end
            function CallMethodFromCS.IsPetSkillOpen() return true end
            function CallMethodFromCS.GetFightPetID() return {{Fox}} end
            """);
        _fox = SpawnPet(Me, new PBPetMainData { pet_sheet_id = Fox });
        yield return Appear(_fox.Id);
        User.StartAutoFight(fromManual: false);
        yield return RunUntil(10, () => _requests.Exists(request => request.skill_id == Bite), "the fox should bite");
        yield return Run(0.3);
        yield return Watch.Picture("fight");
        yield return HoldTheFox();
        // The body can be null, since Step may just have put a fresh boar into the place that the
        // client doesn't show yet.
        yield return RunUntil(30, () => _boars.Any(boar => Body(boar.Id)?.stateManager.curState == EAniStateType.Dead), "a boar should fall");
        yield return RunUntil(120, () => _walk is InsertGoPickAction, "it should go for a drop");

        // Creatures only move their limbs in frames that are drawn.
        for (int frame = 0; frame < 10; frame++)
        {
            yield return Watch.Drawn();
            yield return Step();
        }

        yield return Watch.Picture("drop");
        yield return RunUntil(60, () => _walk is AttackAction, "it should walk up to a boar");
        yield return Run(0.3);
        yield return Watch.Picture("walking-up");
    }

    private IEnumerator HoldTheFox()
    {
        const int Stun = 1, Instance = 900;
        // Told counts the calls that would show a message to the player. GetTold is there because
        // C# reads it by calling a function.
        Script("Told = 0 function CallMethodFromCS.ParseMsgCode() Told = Told + 1 end function GetTold() return Told end");
        // The first round adds the stun and gives the fox 1.5 seconds to come to rest. Its
        // reports, with all earlier ones, are then thrown away. The second round adds nothing and
        // must see no report in 3 seconds.
        foreach (bool comesToRest in (bool[])[true, false])
        {
            if (comesToRest)
                Fights.Report(Me, FightMessages.Action(EFightActionType.EFightAction_BuffAdd, Me, _fox.Id, Instance, Stun, -1, 0));
            yield return Run(comesToRest ? 1.5 : 3);
            Watch.Check(comesToRest || _petReports == 0, $"a stunned pet should have nothing to report, not {_petReports} times in 3 seconds");
            _petReports = 0;
        }
        Watch.Check(Client.Script.Util.Invoke<int>("GetTold") == 0, "nobody should be told what the pet can't do");
        // Counted before the stun is lifted, so that only a new request of the pet can end the
        // wait.
        int bites = _requests.Count(request => !request.user);
        Fights.Report(Me, FightMessages.Action(EFightActionType.EFightAction_BuffRemove, _fox, Instance));
        yield return RunUntil(10, () => _requests.Count(request => !request.user) > bites, "then it should bite again");
    }

    private IEnumerator ReturnFromAfar()
    {
        // A chase that is under way would simply go on from there.
        yield return RunUntil(20, () => User.m_SkillModule.isCastingSkill && _walk == null, "it should stand and strike");
        var afar = Home - Vector3.UnitX * 25;
        // The place is sent in hundredths. The cast comes before the multiplication and cuts off
        // the fraction, so 25.7 is sent as 2500. The player can land almost one unit off along
        // each axis, which the 3 units allowed below cover.
        Fights.Report(Me, FightMessages.Action(EFightActionType.EFightAction_ChangePosition, Me, Me.Id, (long)afar.X * 100, 1000, (long)afar.Z * 100, 500));
        yield return RunUntil(2, () => Vector3.Distance(User.position, afar) < 3, "the player should be thrown off");
        yield return RunUntil(12, () => Vector3.Distance(User.position, Home) < 0.5f, "it should return to the hang-up point");
    }

    private IEnumerator DieAndGoOn()
    {
        yield return RunUntil(20, () => User.m_SkillModule.isCastingSkill, "it should fight again");
        // Damage of the full health kills in one blow, however much of it is left.
        Fights.Hurt(Me, User.m_PropertyModule.maxHp);
        yield return Run(2);
        // "Death or Dead" is one pattern, so IsDead is required with either state.
        Watch.Check(User.IsDead() && User.stateManager.curState is EAniStateType.Death or EAniStateType.Dead, "the player should lie dead");
        yield return Watch.Picture("dead");
        yield return RunUntil(FightMessages.ReviveSeconds, () => !User.IsDead(), "the player should be revived");
        // The automatic fight isn't started again here: it has to survive the death by itself.
        yield return RunUntil(LongestIdle, () => User.m_SkillModule.isCastingSkill, "the fight should go on");
    }

    /// <summary>Player and fox ask again, but not in every frame.</summary>
    private IEnumerator BeRefused()
    {
        const int Seconds = 5;
        Fights.ReturnCode = MsgCodeDefine.SkillCanntUse;
        // Lets casts from before the refusal run out, so that the list cleared next holds only
        // refused ones.
        yield return Run(1);
        _requests.Clear();
        yield return Run(Seconds);
        // Each of the two must ask at least once and at most 6 times in 5 seconds. One is added
        // because a request may fall on both ends of the span. Asking in each frame would make
        // about 50.
        foreach (bool isUser in (bool[])[true, false])
            Watch.Check(_requests.Count(request => request.user == isUser) is > 0 and <= Seconds + 1, $"refused {_requests.Count} times in {Seconds} seconds");
        Fights.ReturnCode = 0;
    }

    private IEnumerator ReplaceTheFox()
    {
        // Any pet but the fox: the scripts name this one as fighting, which leaves the fox free to
        // be the one that is ready.
        const int Fallen = 2;
        SheetCfgManager.GetInstance().GetSheetConfigByID<CfgPetSheet>(Fox)!.pet_client!.orientation = 1;
        // Together the answers allow exactly one way on: pet 2 is in the fight, pet 1 is prepared,
        // and its waiting time is 0. GetCalled gives 0 until PetPrepare2Fight has been called, so
        // the wait can't end too early.
        Script($$"""
            function CallMethodFromCS.GetFightPetID() return {{Fallen}} end
            function CallMethodFromCS.GetPreparePetID() return { {{Fox}} } end
            function CallMethodFromCS.IsPetAutoUseSkill() return true end
            function CallMethodFromCS.CanPetPrepare2Fight() return true end
            function CallMethodFromCS.GetPetPrepareCD() return 0 end
            function CallMethodFromCS.PetPrepare2Fight(id) Called = id end
            function GetCalled() return Called or 0 end
            """);
        Fights.Hurt(_fox, damage: 1000);
        yield return RunUntil(10, () => Client.Script.Util.Invoke<int>("GetCalled") == Fox, "another pet should be called for the dead one");
    }

    private IEnumerator FightAlone()
    {
        // Pictures have let frames pass without the server's clock, so cooldowns that began before them may disagree.
        yield return Run(20);
        // Taken after the settling time, so the refusals that earlier steps brought about on
        // purpose don't count against the fight.
        int refusedBefore = Fights.Refused;
        double longestPause = 0;
        for (double end = Time.Now + FightSeconds; Time.Now < end;)
        {
            yield return Run(1);
            // Looked at once a second, so a pause may be taken for up to a second shorter than it
            // was.
            longestPause = Math.Max(longestPause, Time.Now - _lastDeed);
        }

        // False sorts before true and the sort is stable: the pet's casts come first, then the
        // player's, each in the order sent. Without this the fox's bites could stand between 101,
        // 102 and 103 and hide the combo.
        string cast = string.Join(' ', _requests.OrderBy(request => request.user).Select(request => request.skill_id));
        Log.Info($"{_requests.Count} casts, {_slain} boars slain, {Fights.Refused - refusedBefore} casts refused, longest pause {longestPause:0.0} s");
        Log.Info($"{_requests.Count(request => !request.user)} casts of the pet, {_picked} drops taken, walks: {string.Join(' ', _walks)}");
        Watch.Check(longestPause <= LongestIdle, $"it should never be idle for long, but was for {longestPause} seconds");
        Watch.Check(cast.Contains("101 102 103") && cast.Contains("112") && cast.Contains("113"), "it should use its combo and its skills");
        // Whole-number division: 250 casts allow 2 refusals, and fewer than 100 allow none.
        Watch.Check(Fights.Refused - refusedBefore <= _requests.Count / 100, "it should keep to cooldowns and ranges");
        Watch.Check(cast.Contains($"{Foxfire}") && _requests.Count(request => !request.user) > 30, "the fox should help");
        // Both counts run from the start of the scene. With 50 boars slain, at least 40 drops must
        // have been asked for.
        Watch.Check(_slain > 30 && _picked >= _slain * 0.8, $"the boars should fall and their drops be taken: {_slain} and {_picked}");
        Watch.Check(_walks.GetValueOrDefault(EAIActionType.EAIAction_Attack) > 10, "it should keep walking up to boars");
        Watch.Check(Vector3.Distance(User.HangupPos, Home) < 1, $"the hang-up point should stay, not move to {User.HangupPos}");
    }

    /// <summary>
    /// The condition is tested before the first frame and once more after the last, ahead of the
    /// time, so one that already holds costs nothing and one reached in the final frame still
    /// counts. The result is kept for the check, and a failure tells where the player was and what
    /// the automatic fight was doing.
    /// </summary>
    private IEnumerator RunUntil(double seconds, Func<bool> reached, string whatShouldBe)
    {
        bool isReached;
        for (double end = Time.Now + seconds; !(isReached = reached()) && Time.Now < end;)
            yield return Step();
        Watch.Check(isReached, $"{whatShouldBe} (at {User.position}; {LogicUserAutoFightState.GetAutoStateInfo()})");
    }

    /// <summary>
    /// Passes whole frames until the time is reached, so it may run over by up to one frame.
    /// </summary>
    private IEnumerator Run(double seconds)
    {
        for (double end = Time.Now + seconds; Time.Now < end;)
            yield return Step();
    }

    /// <summary>One frame on both clocks.</summary>
    private IEnumerator Step()
    {
        // The frame has to pass first, so that Time.Delta below is the length of the frame just
        // begun.
        yield return null;
        Server.World.Advance(Time.Delta);
        for (int i = 0; i < _boars.Length; i++)
        {
            // A boar without a scene is gone from the server. The right side is worked out before
            // _slain rises: the first newcomer stands 7 from Home, the sixth 12, and the seventh 7
            // again. That is far enough to make the player walk.
            if (_boars[i].Scene == null)
                (_boars[i], _slain) = (SpawnBoar(i, distance: 7 + _slain % 6), _slain + 1);
        }

        // The notes come last because they empty the list of received messages.
        LetServerAnswer();
        TakeNotes();
    }

    /// <summary>The time that the player walks, or lies dead, is no idling.</summary>
    private void TakeNotes()
    {
        var sent = Server.Received.Of<PBMsgUseSkillRequest>(MSGID_FIGHT_USESKILL_REQUEST);
        _petReports += Server.Received.Of<PBMsgSceneEntityMoveReport>(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MOVE_REPORT).Count(report => !report.user);
        _picked += Server.Received.Count(SCENE_MOD_MSGID.MSGID_SCENE_PICKUP_ITEM_REQUEST);
        Server.Received.Clear();
        _requests.AddRange(sent);

        var walk = User.AIController!.CurExecuteAction;
        // Actions are compared as objects, so one that lasts many frames counts once. One that
        // returns after a frame without any action counts again.
        if (walk != null && walk != _walk)
            _walks[walk.actionType] = _walks.GetValueOrDefault(walk.actionType) + 1;
        _walk = walk;
        // Casts of the pet don't count as deeds, and neither does a walk on which the player isn't
        // moving, so getting stuck shows up as idling.
        if (sent.Exists(request => request.user) || User.IsDead() || (walk != null && User.IsMoving()))
            _lastDeed = Time.Now;
    }
}

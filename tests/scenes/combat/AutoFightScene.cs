using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Entity;
using Client.Net;
using Client.Presentation;
using Engine;
using PBProto;
using Sample.Server;
using static PBProto.FIGHT_MOD_MSGID;

namespace Watched;

/// <summary>
/// The player casts by hand, switches targets, and then fights by itself for ten minutes of game time against boars that keep coming.
/// The server's clock follows the client's.
/// </summary>
public sealed class AutoFightScene : ClientScene
{
    private const int Training = 1003;
    private const int Boar = 2001;
    private const int Bolt = 111;
    private const int Knife = 117;
    private const float FightSeconds = 600;
    private const float LongestIdle = 5;

    private readonly WorldEntity[] _boars = new WorldEntity[3];
    private readonly List<PBMsgUseSkillRequest> _requests = [];
    private int _slain;
    private double _lastCast;

    public override double FrameTime => 1 / 10.0;

    private static UseSkillModule Skills => User.useSkillModule!;

    private static UserTargetMgr Targets => UserTargetMgr.GetInstance();

    private FightMessages Fights => Server.Module<FightMessages>();

    protected override IEnumerator Steps()
    {
        Server.Switches.StopsClock = true;
        yield return EnterWorld(Training);
        CameraControl.instance!.currentAngleY = 30;
        for (int i = 0; i < _boars.Length; i++)
            _boars[i] = SpawnBoar(i);
        yield return Watch.Require(() => _boars.All(IsStanding), "the boars should stand there");
        yield return SwitchTargets();
        yield return CastByHand();
        yield return FightAlone();
    }

    private static bool IsStanding(WorldEntity boar) => EntityManager.GetInstance().GetEntity<CharacterEntity>(boar.Id) is { m_MoveModule.m_GroundHeight: > 0 };

    private WorldEntity SpawnBoar(int place) => Server.World.Spawn(Me.Scene!, Boar, Me.Position + new Vector3(place * 1.3f - 1.3f, 0, 1.6f + place * 0.2f));

    private IEnumerator SwitchTargets()
    {
        List<int> chosen = [];
        for (int press = 0; press <= _boars.Length; press++)
        {
            Targets.ChangeTarget(notify: true, mustPlayer: false);
            chosen.Add(Targets.mTargetId);
        }
        Watch.Check(chosen.Take(3).Order().SequenceEqual(_boars.Select(boar => boar.Id)) && chosen[3] == chosen[0], "the button should go round all boars");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("target");
    }

    private IEnumerator CastByHand()
    {
        Fights.ReturnCode = MsgCodeDefine.SkillCanntUse;
        Skills.UseSkillByID(Bolt, autoFight: false);
        Skills.UseSkillByID(Bolt, autoFight: false);
        yield return Run(1);
        Watch.Check(_requests is [{ long_press: true, empty_cast: false } only] && only.target_id == Targets.mTargetId, "a double tap should send one request");
        Fights.ReturnCode = 0;

        for (int use = 1; use <= 2; use++)
        {
            Skills.UseSkillByID(Knife, autoFight: false);
            yield return Run(1);
            Watch.Check(SkillSlotMgr.GetInstance().GetLeftUseCount(Knife) == 2 - use, "a use should be spent");
        }
        Watch.Check(!Skills.IsCanCastSkill(SkillRows.Of(Knife), buff_reminder: false, ep_reminder: false), "there should be no third knife");
    }

    private IEnumerator FightAlone()
    {
        User.StartAutoFight(fromManual: false);
        yield return Run(8);
        yield return Watch.Picture("fight");
        double longestPause = 0;
        for (double end = Time.Now + FightSeconds; Time.Now < end;)
        {
            yield return Run(1);
            longestPause = Math.Max(longestPause, Time.Now - _lastCast);
        }

        string cast = string.Join(' ', _requests.Select(request => request.skill_id));
        Log.Info($"{_requests.Count} casts, {_slain} boars slain, {Fights.Refused - 1} casts refused, longest pause {longestPause:0.0} s");
        Watch.Check(longestPause <= LongestIdle, $"it should never be idle for long, but was for {longestPause} seconds");
        Watch.Check(cast.Contains("101 102 103") && cast.Contains("112") && cast.Contains("113"), "it should use its combo and its skills");
        Watch.Check(Fights.Refused - 1 <= _requests.Count / 100, "it should keep to cooldowns and ranges");
        Watch.Check(_slain > 30, "the boars should fall");
    }

    /// <summary>Lets both clocks run. The time that the player lies dead is no idling.</summary>
    private IEnumerator Run(double seconds)
    {
        for (double end = Time.Now + seconds; Time.Now < end;)
        {
            yield return null;
            Server.World.Advance(Time.Delta);
            for (int i = 0; i < _boars.Length; i++)
            {
                if (_boars[i].Scene == null)
                    (_boars[i], _slain) = (SpawnBoar(i), _slain + 1);
            }

            EmptyTheWire();
            var sent = Server.Received.Of<PBMsgUseSkillRequest>(MSGID_FIGHT_USESKILL_REQUEST);
            Server.Received.Clear();
            _requests.AddRange(sent);
            if (sent.Count > 0 || User.IsDead())
                _lastCast = Time.Now;
        }
    }

    /// <summary>Frames are much faster than the wire. When an answer to a request is back, so is everything that was sent before it.</summary>
    private static void EmptyTheWire()
    {
        var usual = NetManager.HandleReturnCode;
        bool isBack = false;
        NetManager.HandleReturnCode = (_, _) => isBack = true;
        FightMsgHandler.SendActiveXPRequest();
        for (double deadline = Time.RealSinceStart + 60; !isBack && Time.RealSinceStart < deadline; Thread.Yield())
            NetManager.GetInstance().OnUpdate(0);
        NetManager.HandleReturnCode = usual;
    }
}

/*
 * Puts rare fight effects on the player, its fox and other bodies, and checks both that they show
 * and that nothing of them stays behind. Play hands reports directly to the client's
 * ZhanbaoManager, so these buffs and casts need no round trip, whereas bodies are spawned and
 * removed on the server and have to be waited for. Steps brings in the fox first, since several
 * stages use _pet, and each stage expects player and pet to be back to normal when it starts. Some
 * stages alter config sheets in place to reach the case they test.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Config;
using Client.Entity;
using Client.Presentation;
using Engine;
using Engine.Rendering;
using PBProto;
using Solen.Common;
using Solen.Common.Config;
using static PBProto.EFightActionType;
using static Watched.FightReports;

namespace Watched;

/// <summary>What is rare in a fight comes and goes without a trace: freezing, vanishing, another shape, and what skills do to the whole scene.</summary>
public sealed class SpellsScene : KindsScene
{
    private const int Boar = 2001, Fox = 1, Bolt = 111, Rush = 116, Beam = 1;
    private const int Frozen = 5, Unseen = 6, BoarsShape = 7, Giant = 11;

    private CharacterEntity _pet = null!;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        int fox = SpawnPet(Me, new PBPetMainData { pet_sheet_id = Fox }).Id;
        yield return Appear(fox);
        _pet = Body(fox)!;
        yield return Freeze();
        yield return Vanish();
        yield return ChangeShape();
        yield return MoveTheScene();
        yield return HoldAndLaunch();
        yield return MakeRoom();
        yield return ChangeBeam();
        yield return Roll();
    }

    private static void Play(params PBFightAction[] actions) => ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(actions));

    /// <summary>
    /// The row serves as the buff's own number as well, which is how Unbuff finds it again. A
    /// target can therefore wear one buff of a row at a time.
    /// </summary>
    private static void Buff(int target, int row) => Play(Act(target, EFightAction_BuffAdd, target, row, row, -1, 0, 1, 1));

    private static void Unbuff(int target, int row) => Play(Act(target, EFightAction_BuffRemove, row));

    /// <summary>
    /// The entity must want to be shown, its object must be active and it must not have faded out.
    /// An entity without an instance counts as unseen.
    /// </summary>
    private static bool IsSeen(CharacterEntity entity) => entity.IsShow() && entity.curInstance is { actorObj.IsActive: true, alpha_val: > 0 };

    /// <summary>
    /// Goes by the effect's key and place, not by its owner: a circle less than 3 units away
    /// counts, whoever wears it.
    /// </summary>
    private static bool IsMarked(CharacterEntity entity) => FxManager.GetInstance().GetFxInstanceList(EFxType.EFx_Monster)
        .Exists(fx => fx.m_ParticleKey == "fx_aura_foe" && Vector3.Distance(fx.rootTrans.Position, entity.position) < 3);

    private IEnumerator Freeze()
    {
        var boar = Spawn(Boar, 52, 24);
        yield return Appear(boar.Id);
        // Freezing again after a thaw shows that the first thaw left nothing broken, and the boar
        // ends up frozen, as the thaw out of sight below requires.
        foreach (bool isFrozen in (bool[])[true, false, true])
        {
            (isFrozen ? Buff : (Action<int, int>)Unbuff)(boar.Id, Frozen);
            yield return Watch.Frames(2);
            Watch.Check(IsAnimated(Body(boar.Id)!) != isFrozen, $"the boar should be frozen: {isFrozen}");
        }

        var body = Body(boar.Id)!;
        body.SetLogicShow(false);
        Unbuff(boar.Id, Frozen);
        yield return Watch.Frames(2);
        body.SetLogicShow(true);
        yield return Watch.Frames(2);
        Watch.Check(IsAnimated(body), "what thaws out of sight should not come back as a statue");

        Buff(boar.Id, Frozen);
        yield return Watch.Frames(2);
        // This pause of 100 ms is over before the check. It stops animation just as the frost
        // does, so its end must not start what the frost still holds.
        SpecialEffectManager.GetInstance().PlaySpecialEffect(0, "npc_option#0:100:true:false");
        yield return Watch.Seconds(0.2);
        Watch.Check(!IsAnimated(body), "the end of a pause should not thaw the boar");

        UserTargetMgr.GetInstance().SetTargetForUserEntity(boar.Id);
        yield return Watch.Frames(2);
        Watch.Check(IsMarked(body), "the target should wear its circle");
        // Removes the effects from the body, the circle among them, while the boar remains the
        // target; the circle then has three frames to return.
        body.curInstance!.ClearActorAllFx();
        yield return Watch.Frames(3);
        Watch.Check(IsMarked(body), "it should wear the circle again after a change of its look");
        // There are two ways back from a friend: choosing the boar again while the friend is still
        // set, or clearing the friend. The last line of the loop clears the friend in both cases,
        // so the second round starts like the first.
        foreach (bool isChosenAgain in (bool[])[true, false])
        {
            UserTargetMgr.GetInstance().SetFriendTarget(_pet.entityID);
            yield return Watch.Frames(2);
            Watch.Check(!IsMarked(body), "the circle should go to a friend");
            if (isChosenAgain)
                UserTargetMgr.GetInstance().SetTargetForUserEntity(boar.Id);
            else
                UserTargetMgr.GetInstance().SetFriendTarget(0);
            yield return Watch.Frames(2);
            Watch.Check(IsMarked(body), "and come back");
            UserTargetMgr.GetInstance().SetFriendTarget(0);
        }

        // The boar is removed while still frozen and enlarged. The next one must be animated and
        // of size 1, which would fail if a reused body kept either state.
        Buff(boar.Id, Giant);
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("1-frozen");
        Server.World.Remove(boar);
        yield return Watch.Require(() => Body(boar.Id) == null, "the boar should go");
        yield return Watch.Seconds(1);

        var next = Spawn(Boar, 52, 24);
        yield return Appear(next.Id);
        yield return Watch.Frames(2);
        var heir = Body(next.Id)!;
        Watch.Check(IsAnimated(heir) && heir.buffModule.IsCanMove(), "the next boar should not inherit the frost");
        CheckNear(heir.curInstance!.actorObj!.Transform.LossyScale.Y, 1, 0.01f, "the size of the next boar");
    }

    private IEnumerator Vanish()
    {
        int other = Server.World.SpawnBot(Me.Scene!, "Reed", At(48, 24)).Id;
        yield return Appear(other);
        // Set beforehand so that vanishing has a friend target to clear; 0 stands for none.
        UserTargetMgr.GetInstance().SetFriendTarget(other);
        Buff(other, Unseen);
        // The player wears the same buff as the stranger, yet only the stranger may disappear from
        // view.
        Buff(Me.Id, Unseen);
        yield return Within(2, () => !IsSeen(Body(other)!) && UserTargetMgr.GetInstance().mFriendTargetId == 0, "a stranger should vanish");
        Watch.Check(IsSeen(User), "the player should still see itself");
        yield return Watch.Picture("2-unseen");
        Unbuff(other, Unseen);
        Unbuff(Me.Id, Unseen);
        yield return Within(2, () => IsSeen(Body(other)!), "the stranger should be back");
    }

    private IEnumerator ChangeShape()
    {
        // The camera is to last 9 s, long enough to span the change to the boar and back; the wait
        // of 10 s at the end covers the rest.
        SpecialEffectManager.GetInstance().PlaySpecialEffect(Me.Id, "camera_effect#0:9000:skill_close:0");
        yield return Within(1, () => !CameraControl.instance!.Owner.IsActive, "a special camera should show the player");
        Buff(Me.Id, BoarsShape);
        yield return Settle();
        // The change gives the player another body, so a camera left hanging on the old one would
        // not be below User.trans.
        yield return Within(1, () => Camera.Active.Any(static shown => shown.Transform.IsBelow(User.trans!)), "it should go over to the boar");
        yield return Within(2, () => User.IsTransformNpc() && !IsSeen(_pet), "the player should be a boar, without its pet");
        yield return Watch.Hold(Engine.Window.Key.W, 0.3);
        yield return Watch.Picture("3-boar");
        Unbuff(Me.Id, BoarsShape);
        yield return Within(2, () => !User.IsTransformNpc() && IsSeen(User) && IsSeen(_pet), "player and pet should be back");
        yield return Within(10, () => CameraControl.instance!.Owner.IsActive, "the usual camera should be back");
    }

    private IEnumerator MoveTheScene()
    {
        var usual = Camera.Main;
        (string Text, Func<bool> IsOn)[] specials =
        [
            ("camera_effect#0:600:skill_close:0", () => !CameraControl.instance!.Owner.IsActive),
            ("npc_option#0:600:true:false", () => !IsAnimated(_pet)),
            ("npc_option#0:600:false:true:0.5", () => !IsSeen(_pet)),
            ("hide_pet_magic#0:600", () => !IsSeen(_pet)),
            ("close_ui#0:600", () => !IsThere("MainInterfacePanel")),
        ];
        // Each effect must be off, come on within 0.55 s, just short of the 600 ms it lasts, and
        // go off by itself. The first check also catches one left over from the round before.
        foreach (var (text, isOn) in specials)
        {
            Watch.Check(!isOn(), $"{text} should not show before its time");
            SpecialEffectManager.GetInstance().PlaySpecialEffect(Me.Id, text);
            yield return Within(0.55, isOn, $"{text} should begin");
            // Camera.Main differs from the usual one only while a special camera has taken over,
            // so the other effects take no picture.
            if (Camera.Main != usual)
                yield return Watch.Picture("4-special-camera");
            yield return Within(2, () => !isOn(), $"{text} should end");
            yield return Watch.Seconds(0.7);
        }

        Watch.Check(Camera.Main == usual, "the usual camera should be back");
    }

    private IEnumerator HoldAndLaunch()
    {
        // The curve is set to a wave so that a bend can be measured below: a quarter of the way
        // along, the orb must be more than 0.1 off the straight line from start to end.
        SkillMgr.GetSkillExpressConfig(Bolt, moving: false)!.fly_animationFx[0].flyType = (int)EFlyCurveType.Wave;
        // Both calls give the same flight time of 500 and name no target; they differ only in
        // whether the orb is held or launched.
        void Missile(EMissileType what) => Play(Act(Me.Id, EFightAction_Missile, 0, 500, 52000, 11000, 28000, Bolt, 0, (int)what));
        var flights = SkillFlyMgr.GetInstance().flights;
        Missile(EMissileType.Held);
        // A second of walking is twice the flight time, so an orb that was not held would have
        // arrived by now.
        yield return Watch.Hold(Engine.Window.Key.W, 1);
        Watch.Check(flights is [{ end: false }], "the orb should wait in the hand");
        foreach (bool isSeen in (bool[])[false, true])
        {
            User.SetLogicShow(isSeen);
            yield return Within(2, () => IsSeen(User) == isSeen, $"the player should be seen: {isSeen}");
            yield return Within(1, () => ShowsOrb() == isSeen, "so should the orb in its hand");
        }
        User.skillModule.RollHide(delay: 0, during: 0.5f);
        // The limit of 0.4 s lies within the 0.5 s of hiding, so the orb has to go while the
        // player is still hidden.
        yield return Within(0.4, () => !ShowsOrb(), "it should vanish with whoever rolls");
        yield return Within(1, ShowsOrb, "and come back too");

        Missile(EMissileType.Launched);
        var orb = flights[0];
        // The player has walked since the orb was made, so a start remembered from that time would
        // lie too far away.
        Watch.Check(Vector3.Distance(orb.GetPos(0), User.position) < 2, $"it should start from the hand, not from {orb.GetPos(0)}");
        Watch.Check(Vector3.Distance(orb.GetPos(0.25f), Vector3.Lerp(orb.GetPos(0), orb.GetPos(1), 0.25f)) > 0.1f, "it should swing out");
        yield return Within(0.7, () => flights.Count == 0, "it should arrive");

        static bool ShowsOrb() => SceneObject.FindComponents<FxInstance>().Exists(static fx => fx is { m_ParticleKey: "fx_orb", particleObj.IsActive: true });
    }

    // The mount that follows the player takes part in some skills. It comes back when they are over, whether the server reports that or not.
    private IEnumerator MakeRoom()
    {
        const int Carp = 2, WithMount = 9;
        var skill = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgSkillSheet>(Bolt)!;
        // The sheet is shared by all casts of this skill, so its type is kept here and put back at
        // the end of the stage.
        int usual = skill.skill_type;
        skill.skill_type = WithMount;
        var pet = SpawnPet(Me, new PBPetMainData { pet_entity_type = EPetEntityType.EPetEntity_Mount, mount_id = Carp });
        int carp = pet.Id;
        yield return Appear(carp);
        // The first round ends the cast by the report alone. In the second the player stops the
        // skill itself, and the report then arrives for a cast that is already over.
        foreach (bool isReported in (bool[])[true, false])
        {
            Play(Act(Me.Id, EFightAction_CastSkillBegin, Bolt, 0, 60000));
            yield return Within(2, () => !IsSeen(Body(carp)!), "the carp should make room");
            if (!isReported)
                User.skillModule.StopSkill();
            Play(Act(Me.Id, EFightAction_AbortSkill, Bolt));
            yield return Within(2, () => IsShown(carp), $"the carp should come back, with the end reported in time: {isReported}");
        }

        // One that is sent away meanwhile does not.
        Play(Act(Me.Id, EFightAction_CastSkillBegin, Bolt, 0, 60000));
        Server.World.Remove(pet);
        // Holds when the body is marked to be destroyed after its fade, and also when it is
        // already gone, since null does not match the pattern.
        yield return Watch.Require(() => Body(carp) is not { m_AlphaEndDestory: false }, "the carp should be sent away");
        // Ends the cast during that fade: bringing the mount back now must not keep a body that is
        // on its way out.
        Play(Act(Me.Id, EFightAction_AbortSkill, Bolt));
        yield return Within(3, () => Body(carp) == null, "the carp should go");
        skill.skill_type = usual;
    }

    private IEnumerator ChangeBeam()
    {
        var lines = SkillLineMgr.GetInstance();
        lines.AddLine(new PBSkillLine { line_id = 1, sheet_id = Beam, begin_entity_id = Me.Id, end_entity_id = _pet.entityID });
        // Kept because the effect still has to be read after RemoveLine.
        var line = lines.GetLine(1)!;
        yield return Settle();
        var before = line.m_Fx;
        // The band is added while the beam is already up, so the line must notice it and swap its
        // effect. The wait compares references, so a new effect object is what counts.
        line.GetSheet().distance.Add(new() { distance = 100, fx_Name = "fx_orb" });
        yield return Watch.Require(() => line.m_Fx != before, "the beam should change with its band");

        (line.GetSheet().destroy_fx, line.GetSheet().deleteDelay) = ("fx_beam", 500);
        lines.RemoveLine(1);
        // The closing effect is to last 500 ms: it must still be there after 0.3 s and be gone by
        // 0.7 s.
        yield return Watch.Seconds(0.3);
        Watch.Check(line.m_Fx != null, "the closing effect should play on");
        yield return Within(0.4, () => line.m_Fx == null, "the closing effect should end");
    }

    private IEnumerator Roll()
    {
        // Changes the look of the rush so that it hides the player from 50 ms to 300 ms after its
        // start, the span the two waits below look for.
        var look = SkillMgr.GetSkillExpressConfig(Rush, moving: false)!;
        (look.hide_roll, look.hide_roll_delay_time, look.hide_roll_end_time) = (true, 50, 300);
        look.cast_animationFx!.ghost_trails.Add(new() { duration = 400 });
        User.cfgPlayerInfo!.player_ghost_trails = new() { fx_Name = "fx_aura", fx_StickMode = 2, fx_StickBone = 4 };
        // Rolling hides the player by shrinking the body, so its scale in the world is measured
        // instead of its visibility.
        float Size() => User.curInstance!.actorObj!.Transform.LossyScale.Y;
        Vector3 start = User.position;
        // Goes through the skill module as a player's own cast does, not through Play, so the
        // movement belongs to the test as well.
        User.useSkillModule!.UseSkillByID(Rush, autoFight: false);
        yield return Within(0.25, () => Size() < 0.01f, "the roll should hide the player");
        yield return Within(0.5, () => Size() > 0.5f, "the player should come out of the roll");
        yield return Watch.Picture("5-rush");
        yield return Watch.Seconds(0.2);
        // Start and end are compared once the rush has had time to finish; between 4.7 and 5.3
        // units pass.
        CheckNear(Vector3.Distance(User.position, start), 5, 0.3f, "the length of the rush");
    }
}

/*
 * Checks how characters stand, move, slide, die and report to the scripts in a small simulated
 * world. The fixture loads the table rows and holds the entities, Slab builds flat ground or
 * water, and Add puts a character in. Most tests then let frames run and compare positions or the
 * calls the scripts heard. The slide tests share FallOnSlope, which leaves a player in the air
 * above ground that counts as steep.
 */
using System.Numerics;
using Client.Combat;
using Client.Core;
using Client.Entity;
using Engine;
using Engine.Physics;
using PBProto;
using static Client.Combat.EAniStateType;
using static Client.Entity.EEntityType;
using static Tests.EntityFixture;

namespace Tests;

public sealed class CharacterTests : IDisposable
{
    /// <summary>
    /// Creatures with sheet_id 5 take their closeness, turning time and death effect from these
    /// rows, and 7 is the effect that a corpse is given.
    /// </summary>
    private readonly EntityFixture _fixture = new("""
        CfgCreatureSheet 5 { client_info { art_id: 5  close_user { close_distance: 3 } } }
        CfgCreatureArtSheet 5 { death_replace_fx_id: 9  rotation_time: 0.5 }
        ConfAnimationFxSet 7 { effectID_list: 7 }
        ConfEffect 7 { fx_Name: "glow" }
        """);

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// Water ends at 0 and the swim line lies at -0.99. Feet at or just above the line swim, feet
    /// at the surface do not yet, and in water only 0.6 deep the ground at -0.59 carries the
    /// player.
    /// </summary>
    [Theory]
    [InlineData(3f, -1.5f, true, -0.99f)]
    [InlineData(3f, -0.9995f, true, -0.99f)]
    [InlineData(3f, 0f, false, -0.99f)]
    [InlineData(0.6f, -0.6f, false, -0.59f)]
    public void DeepWaterCarriesAPlayerOnTheSwimLine(float depth, float feet, bool swims, float height)
    {
        Slab(top: -depth, LayerUtils.TerrainLayer);
        Slab(top: 0, LayerUtils.WatersLayer);
        var player = Add(10, Player, new Vector3(0, feet + 0.01f, 0));
        player.CheckMoveGround(out _);
        Assert.Equal((true, swims), (player.is_inwater, player.is_swim));
        Assert.Equal(height, player.moveModule.m_GroundHeight, 0.001f);
    }

    /// <summary>
    /// Ground 1.5 below is taken, ground 5 below is too deep and leaves the height alone, and a
    /// creature announced below the ground is lifted onto it.
    /// </summary>
    [Theory]
    [InlineData(1.5f, 0.01f)]
    [InlineData(5f, 5f)]
    [InlineData(-30f, 0.01f)]
    public void ACreatureComesToTheGroundUnlessThatLiesTooDeep(float announced, float height)
    {
        Slab(top: 0, LayerUtils.TerrainLayer);
        var creature = Add(10, NPC, new Vector3(1, announced, 1));
        Frames.RunSeconds(2);
        Assert.Equal(height, creature.trans!.Position.Y, 0.001f);
    }

    [Fact]
    public void AMountPetThatIsPutElsewhereOnItsWayStaysThere()
    {
        var pet = AddPet(10, owner: 0, isMount: true);
        pet.followPosition = new Vector3(9, 0, 0);
        Frames.RunSeconds(0.2);
        // The pet is still walking to x = 9 here. Being put elsewhere has to end that walk, or the
        // next half second would carry it away from 3.
        pet.ForceResetPostion(new Vector3(3, 0, 0));
        Frames.RunSeconds(0.5);
        Assert.Equal(3, pet.position.X, 0.001f);
    }

    [Fact]
    public void AFollowerIsCarriedByMovingGroundUntilItStepsOff()
    {
        Slab(top: -1, LayerUtils.TerrainLayer);
        var platform = Slab(top: 0, LayerUtils.BuildingLayer, side: 4);
        platform.Owner.Tag = GroundModule.sMobileGroundTag;
        var follower = Add(10, NPC);
        follower.entityLogicType = EEntityLogicType.EEntityLogic_CFollowNpc;
        // The follower needs a few frames on the platform before the platform moves, so that it is
        // known to stand on it.
        Frames.RunSeconds(0.1);

        platform.Position += new Vector3(5, 1, 0);
        Frames.RunSeconds(0.1);
        // The tolerance leaves room for the small lift of the feet above the ground.
        Assert.True(Vector3.Distance(follower.position, new Vector3(5, 1, 0)) < 0.02f);

        // The platform now spans x from 3 to 7, so -5 is well off it, on the still ground.
        follower.ForceResetPostion(new Vector3(-5, 0, 0));
        Frames.RunSeconds(0.1);
        platform.Position += new Vector3(5, 0, 0);
        Frames.RunSeconds(0.1);
        Assert.Equal((false, -5f), (follower.inMobileGround, follower.trans!.Position.X));
    }

    /// <summary>
    /// The limit lies between the two slopes: at 81 degrees the body takes over, at 79 it does not.
    /// </summary>
    [Theory]
    [InlineData(81, true)]
    [InlineData(79, false)]
    public void OnSteepGroundABodyLeadsUntilItComesToRest(float slope, bool slides)
    {
        var player = FallOnSlope(slope);
        Assert.Equal(slides, player.active_rigidbody);

        // The cap of 200 frames, or 4 seconds, keeps a body that never comes to rest from hanging
        // the test; the check below then fails.
        for (int frame = 0; frame < 200 && player.active_rigidbody; frame++)
        {
            FrameLoop.RunFrame(0.02);
            player.m_SlideModule!.OnUpdateRigidbody();
        }

        // Only the sliding player has come down from 3 to the ground. In both cases the character
        // controller has to be in charge at the end.
        Assert.Equal((false, slides, true), (player.active_rigidbody, player.position.Y < 0.2f, player.Model.characterController.Enabled));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASlideEndsWhenThePlayerMountsOrItsModelMakesWayForAnotherShape(bool mounts)
    {
        var player = FallOnSlope(81);
        if (mounts)
            player.m_SharedMountModule.m_IsRideMultiMount = true;
        else
            player.Model.Owner.SetActive(false);

        player.m_SlideModule!.OnUpdateRigidbody();
        // One update is enough to stop the slide in mid-air: the height is still 3 and the body is
        // kinematic again.
        Assert.Equal((false, 3f, true), (player.active_rigidbody, player.position.Y, player.Rigidbody!.IsKinematic));
    }

    [Fact]
    public void TheModelTakesTheTimeOfItsRowForATurn()
    {
        // Row 5 gives a turn 0.5 seconds, so after 0.24 about half of it is done and after 0.64
        // all of it. The target's height of 9 must not tilt the model.
        var creature = Add(10, NPC, change: record => record.sheet_id = 5);
        Frames.RunSeconds(1);
        creature.LookAt(new Vector3(0, 9, 5));
        Frames.RunSeconds(0.24);
        Assert.InRange(creature.trans!.EulerAngles.Y, 30, 60);
        Frames.RunSeconds(0.4);
        Assert.True(creature.trans.Forward.Z > 0.9999f);
    }

    /// <summary>
    /// The larger part of the movement decides, so (-1, 0.9) is Left and (0.9, -1) is Back. No
    /// movement counts as Forward.
    /// </summary>
    [Theory]
    [InlineData(0, 1, EntityMoveDir.Forward)]
    [InlineData(-1, 0.9f, EntityMoveDir.Left)]
    [InlineData(1, -0.9f, EntityMoveDir.Right)]
    [InlineData(0.9f, -1, EntityMoveDir.Back)]
    [InlineData(0, 0, EntityMoveDir.Forward)]
    public void AFighterKnowsTheSideToWhichItMoves(float x, float z, EntityMoveDir side)
    {
        var fighter = new Fighter();
        fighter.UpdateFightMode(1);
        fighter.CheckTurn(new Vector3(x, 0, z), Vector3.UnitZ);
        Assert.Equal(side, fighter.moveDir);
    }

    [Fact]
    public void ADeathIsShownOnceAndItsLateStepSparesTheRevivedAndTheReused()
    {
        var (dead, revived, reused) = (Dying(10), Dying(11), Dying(12));
        dead.SetKiller(UserID);
        Frames.RunSeconds(0.5);
        // Each entry is the entity's ID and its state, and each death is heard once although many
        // frames have run.
        Assert.Equal("10,1 11,1 12,1", Heard("UpdateEntityState"));
        // The dead one stands at x = 5 and has turned along -X, towards its killer.
        Assert.True(dead.forward.X < -0.99f);

        revived.SetReviveState();
        revived.SetEntityState(EEntityStateType.EEntityState_Normal);
        Entities.RemoveEntity(12);
        // The pool hands the object of entity 12 out again as entity 13. The late step of the old
        // death is still due then and must not touch the new owner.
        Assert.Same(reused, Add(13, NPC, change: record => record.sheet_id = 5));
        Frames.RunSeconds(1);
        // Only the one that stayed dead has had its model replaced.
        Assert.Equal((true, false, false), (dead.Model.isFake, revived.Model.isFake, reused.Model.isFake));

        dead.SetReviveState();
        Assert.False(dead.Model.isFake);

        static Puppet Dying(int id) => Add(id, NPC, new Vector3(5, 0, 0), record => (record.sheet_id, record.state) = (5, 1));
    }

    [Fact]
    public void ACorpseThatIsGoneWearsNothingUntilItIsRevived()
    {
        const int Glow = 7;
        var dead = Add(10, NPC, new Vector3(5, 0, 0), record => (record.sheet_id, record.state) = (5, 1));
        dead.AddAttachFx(Glow);
        // Shortly after death the effect is still accepted; it goes only with the late step.
        Assert.NotNull(dead.GetAttachEffectRuntimeID(Glow));
        Frames.RunSeconds(1.5);
        // Hiding and showing the corpse must not bring its effects back, and neither may new
        // requests for them.
        dead.enableVisible = false;
        dead.enableVisible = true;
        dead.buffModule.AddBuffAfxID(Glow, weight: 0, campId: 0);
        dead.AddAttachFx(Glow);
        Assert.Equal((false, true), (dead.isUseFake, dead.Model.isFake));
        Assert.Null(dead.GetAttachEffectRuntimeID(Glow));
        Assert.Null(dead.buffModule.FindBuffShowAfxInfo(Glow));
        dead.SetReviveState();
        // The request itself was remembered, so the effect appears once the creature lives again.
        Assert.NotNull(dead.GetAttachEffectRuntimeID(Glow));
    }

    [Fact]
    public void TheScriptsHearOfTheLastHitPointsOfAFrameAndOfTheLocalPlayerComingAndGoing()
    {
        // At a distance of exactly 3, the close_distance of its row, the creature already counts
        // as close.
        var creature = Add(10, NPC, new Vector3(3, 0, 0), record => record.sheet_id = 5);
        var health = creature.propertyModule;
        health.AddHp(500);
        health.SetCurActualHp(70);
        // SetCurActualHp only notes a value, and the last one wins. The scripts hear 90 from
        // ReduceHp first, since the revert in the same moment changes nothing; the one a second
        // later brings the noted 40.
        health.SetCurActualHp(40);
        health.ReduceHp(10);
        health.RevertCurActualHp();
        Frames.RunSeconds(1);
        health.RevertCurActualHp();
        // A tenth beyond the close distance is enough to count as away.
        creature.SetPosition(3.1f, 0, 0);
        Frames.RunSeconds(1);
        Assert.Equal(("10,90 10,40", "10,5", "10,5"), (Heard("SetEntityCurHp"), Heard("CloseToUser"), Heard("AwayFromUser")));
    }

    /// <summary>
    /// The first row flies although it could also leap or fight. ZhanLi is not changed by the leap,
    /// so fighting turns it into BeiZhan. ZouEx without any of the three falls back to Zou, and
    /// Dead is left alone by all of them.
    /// </summary>
    [Theory]
    [InlineData(PaoEx, true, true, EQingGongType.EQingGong_FindPath1, Fly_Run)]
    [InlineData(Zou, false, true, EQingGongType.EQingGong_FindPath2, QingGongMove2)]
    [InlineData(ZhanLi, false, true, EQingGongType.EQingGong_FindPath1, BeiZhan)]
    [InlineData(ZouEx, false, false, EQingGongType.EQingGong_Normal, Zou)]
    [InlineData(Dead, true, true, EQingGongType.EQingGong_None, Dead)]
    public void FlightComesBeforeLeapingAndLeapingBeforeFighting(EAniStateType asked, bool flies, bool fights, EQingGongType leap, EAniStateType played)
        => Assert.Equal((int)played, EntityStateUtils.ModifyEntityStateID((int)asked, flies, fights, leap));

    private static Puppet FallOnSlope(float slope)
    {
        Slab(top: 0, LayerUtils.TerrainLayer);
        var player = Add(10, Player);
        player.Model.SetControllerBound(Vector3.UnitY, radius: 0.3f, height: 2, skinWidth: 0.01f);
        player.InitRigidbody();
        Frames.RunSeconds(0.1);
        // The player first settles on the ground and is then lifted, so that a slide has 3 units
        // to fall.
        player.ForceResetPostion(new Vector3(0, 3, 0));
        // The slab stays flat and only the noted normal is tilted. It has to be set before
        // EnableRigidbody, which decides by it whether the body takes over.
        player.m_GroundModule.ground_normal = Vector3.Transform(Vector3.UnitY, Rotations.FromEuler(slope, 0, 0));
        player.EnableRigidbody(true);
        return player;
    }

    private static Transform Slab(float top, int layer, float side = 100)
    {
        var slab = new SceneObject("slab") { Layer = layer };
        // The slab is 0.1 thick, so its centre lies 0.05 lower to put the surface exactly at top.
        slab.Transform.Position = new Vector3(0, top - 0.05f, 0);
        slab.AddComponent<BoxCollider>().Size = new Vector3(side, 0.1f, side);
        return slab.Transform;
    }

    private sealed class Fighter() : Puppet(Player)
    {
        public override bool EnableAttackTurn() => true;
    }
}

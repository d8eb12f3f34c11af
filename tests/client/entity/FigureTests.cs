/*
 * Changes the figure of players and creatures in many orders and checks which model shows, where
 * it hangs and how it looks. Most tests fix one order of events that is easy to get wrong. The
 * long random test keeps a Figure beside each entity: Change alters the entity and the expectation
 * together, and FindFault later compares the two. Entities come from PlayerFixture's Add or from
 * Npc and Rival here, and ids from 10 on are used again in each test. Models load over several
 * frames, so tests wait through ActorFixture.Built or Frames before they read them.
 */
using System.Numerics;
using Client.Actor;
using Client.Combat;
using Client.Config;
using Client.Entity;
using Client.Presentation;
using Client.Scene;
using Client.Script;
using Client.Update;
using Engine;
using Engine.Rendering;
using PBProto;
using static Tests.PlayerFixture;

namespace Tests;

/// <summary>Shapes, clothes, weapons, mounts, carrying and hiding in any order: the right model shows, with its look, its effects and its states.</summary>
public sealed class FigureTests : IDisposable
{
    /// <summary>
    /// The numbers are rows of different tables, so Horse and Wings may share 1 and Fawn and Stars
    /// 9. Robe and Plaits each bring effect 1, which lets a test count effects by part.
    /// </summary>
    private const int Horse = 1, Wings = 1, Ogre = 8, Fawn = 9, Stars = 9, Robe = 41, Plaits = 42;
    private const string Ghost = "ghost";

    /// <summary>
    /// The rows are chosen so that results tell their source. Scale 1.5 and clip c8 mean Ogre, 0.5
    /// and c9 mean Fawn, and mount 1 has scale 2, so a rider of size 1 must have 0.5 on it. Row 11
    /// names a prefab that is not to be had but uses machine 8.
    /// </summary>
    private const string Rows = """

        CfgMountSheet 1 {
          stage { stage_lv: 1 client_id: 1 }
          client_info_list { id: 1 prefab_name: "beast" mount_stickbone: "hand" creature_stickbone: "hip" scale: 2 show_wing: false }
        }
        CfgFashionSheet 41 { base_info { fashion_pos: EFashionPos_Dress } client_info { model_info { model_id: 12 gender: 1 attach_fx_id: 1 } } }
        CfgFashionSheet 42 { base_info { fashion_pos: EFashionPos_Hair } client_info { model_info { model_id: 22 gender: 1 attach_fx_id: 1 } } }
        CfgWingSheet 1 { client_info { prefab_name: "beast" wing_stickbone: "hip" disable_apper: true } }
        CfgCreatureSheet 8 { creature_type: ECreature_Npc client_info { art_id: 8 } }
        CfgCreatureArtSheet 8 { prefab_name: "beast" animator_name: "clips" controller_name: "states" scale: 1.5 fsm_id: 8 animation_info { name: "c0" } }
        CfgCreatureSheet 9 { creature_type: ECreature_Npc client_info { art_id: 9 } }
        CfgCreatureArtSheet 9 { prefab_name: "beast" animator_name: "clips" controller_name: "states" scale: 0.5 fsm_id: 9 animation_info { name: "c0" } }
        ConfFSMInfo 8 { stateList { stateType: 5 animation: "c8" nextStateType: 5 } }
        ConfFSMInfo 9 { stateList { stateType: 5 animation: "c9" nextStateType: 5 state_layer: 1 } stateList { stateType: 1 animation: "c8" nextStateType: 1 state_layer: 2 } }
        CfgMountSheet 3 {
          client_info { stand_distance: 1 move_distance: 10 circle_move_time: 0.5 rotation_speed: 90 scene_scale: 1 }
          stage { stage_lv: 1 client_id: 1 } client_info_list { id: 1 prefab_name: "beast" }
        }
        CfgQiBaoSkinSheet 1 { prefab_name: "beast" animator_name: "clips" stand_anim: "c0" stick_bone_name: "none" }
        CfgCreatureSheet 10 { creature_type: ECreature_Operation client_info { art_id: 8 max_alpha: 0.5 } gather_data { } }
        CfgCreatureSheet 11 { creature_type: ECreature_Npc client_info { art_id: 11 } }
        CfgCreatureArtSheet 11 { prefab_name: "unfetched" scale: 1 fsm_id: 8 }
        CfgShenbing 102 { client { spec { occu: 1 prefab: ["curls"] } spec { occu: 1 spec_id: 2 prefab: ["braid"] } } }
        CfgWeaponSoulSheet 1 { fx_occ { occ: 1 spec { afx_id: 1 } } }
        CfgShuXingGemShowSheet 1 { fx_occ { occu: 1 camp { afx_id: 2 } } }
        ConfAnimationFxSet 2 { effectID_list: 1 }
        CfgBuffSheet 9 { buff_show_afxid: 1 }
        ConfAnimationFxSet 1 { effectID_list: 1 }
        ConfEffect 1 { fx_Name: "glow" fx_RepeatMode: 1 }
        ConfFSMInfo 12 { stateList { stateType: 5 animation: "c1" ride_animations: "c2" crossFadeTime: 500 nextStateType: 5 } }
        """;

    private readonly PlayerFixture _fixture = new(Rows);

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// The body hangs on the mount by its hip bone, and the clip that plays moves the bones. The
    /// seat must come out the same from c0 and from c7, so it may not depend on the pose in which
    /// the rider happened to be.
    /// </summary>
    [Fact]
    public void ARiderSitsAlikeWhateverItDidBefore()
    {
        Vector3 SeatAfter(int id, string clip)
        {
            var player = Add(id, [Coat]);
            var body = ActorFixture.Built(player.entityDisplay.ActorInstance!);
            body.PlayAnimation(clip);
            // Lets the clip pose the bones before the rider mounts.
            Frames.RunSeconds(0.2);
            player.SetRiding(Horse, 1, silence: true, seatId: 0, rideRoleCount: 0);
            ActorFixture.Built(player.mountModule!.mountInstance!);
            return body.actorObj!.Transform.LocalPosition;
        }

        Assert.Equal(SeatAfter(10, "c0"), SeatAfter(11, "c7"));
    }

    /// <summary>
    /// Machine 12 plays c1 on foot and c2 on a mount, with a crossFadeTime between states. The pose
    /// is read 0.05 seconds after the change, when a blend would still show the old clip.
    /// </summary>
    [Fact]
    public void WhoeverMountsOrGetsOffTakesTheNewPoseAtOnce()
    {
        var player = Add(10, [Coat]);
        var body = ActorFixture.Built(player.entityDisplay.ActorInstance!);
        player.stateManager.InitStateInfo(ConfFSMUtils.GetConFsmInfo(12));
        player.stateManager.SetState(EAniStateType.ZhanLi);

        void Ride(int mount, double seconds)
        {
            player.SetRiding(mount, 1, silence: true, seatId: 0, rideRoleCount: 0);
            // Waits for the real riding state, as the mount has to load first.
            Frames.RunUntil(() => player.isRealRiding == (mount != 0));
            Frames.RunSeconds(seconds);
        }

        // The clips are loaded on their first use.
        Ride(Horse, seconds: 1);
        Ride(0, seconds: 1);
        Ride(Horse, seconds: 0.05);
        Assert.Equal(2, ActorFixture.Shown(body));
        Ride(0, seconds: 0.05);
        Assert.Equal(1, ActorFixture.Shown(body));

        // The own figure is shown until a new shape has loaded.
        Ride(Horse, seconds: 0.05);
        player.Transform2Npc(Fawn, 0, show_jump: false);
        // The player gets off while Fawn is still loading, so its own body is still in sight and
        // has to leave the riding pose.
        player.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
        Assert.Equal("c0", player.OwnModel!.GetCurPlayAnimationName());
    }

    /// <summary>
    /// Two entities that hold each other would form a ring of transforms. The second order
    /// therefore ends the first one: 10 no longer carries, and 11 carries 10.
    /// </summary>
    [Fact]
    public void WhoeverIsCarriedByTheOneItCarriesIsPutDownFirst()
    {
        var (one, other, third) = (Add(10, [Coat]), Npc(11), Npc(12));
        one.OnEntityAttach(11, "hand", "");
        other.OnEntityAttach(10, "hand", "");
        // Runs while the ring would exist, since what is passed on to a carried entity would then
        // go round without end.
        one.SetMaxAlpha(0.5f);
        Assert.Equal((0, 10), (one.m_AttachEntityID, other.m_AttachEntityID));
        Assert.False(other.trans!.IsBelow(one.trans!));

        // Taking up 12 puts 10 down without an explicit order. When 12 is put down in turn, it has
        // Ogre's scale of 1.5 again.
        other.OnEntityAttach(12, "hand", "");
        Assert.False(one.trans!.IsBelow(other.trans));
        other.OnEntityUnAttach();
        Assert.Equal(1.5f, third.entityDisplay.ActorInstance!.GetActorScale());
    }

    /// <summary>
    /// A carrier has one load and a load has one carrier, so taking up guard releases child, whose
    /// carrier id goes back to 0.
    /// </summary>
    [Fact]
    public void WhoeverIsTakenUpOrPutDownBelongsToNobodyElse()
    {
        var entities = EntityFixture.Entities;
        var (one, other, child, guard) = (Add(10, [Coat]), Add(11, [Coat]), Npc(12), Npc(13));
        entities.AttachEntity(one, child, "hand");
        entities.AttachEntity(one, guard, "hand");
        Assert.Equal((0, 10), (child.GetAttachedEntityId(), guard.GetAttachedEntityId()));

        entities.AttachEntity(other, guard, "hand");
        // The first carrier has lost guard to the other by now. Neither its late order to put down
        // nor its removal may touch the new bond, which stays 11 with 13.
        entities.UnAttachEntity(one, guard);
        entities.RemoveEntity(10);
        Assert.Equal((11, 13), (guard.GetAttachedEntityId(), other.m_AttachEntityID));

        entities.ClearEntity(13);
        // The newcomer gets the id of the one just cleared. If the carrier still held by id, its
        // move to (1, 1, 1) would drag this stranger along from the origin.
        var successor = Npc(13);
        other.SetPosition(Vector3.One);
        Assert.Equal(Vector3.Zero, successor.position);
    }

    /// <summary>
    /// The two face different ways, and while carried the model follows the carrier's hand. After
    /// it is put down, its place and rotation must come from its own entity again, with nothing
    /// left of the bone's.
    /// </summary>
    [Fact]
    public void WhoeverIsPutDownStandsAndFacesAsItsEntityDoes()
    {
        var (carrier, other) = (Add(10, [Coat]), Npc(11));
        (carrier.forward, other.forward) = (Vector3.UnitX, -Vector3.UnitZ);
        carrier.OnEntityAttach(11, "hand", "hip");
        Frames.RunSeconds(0.2);
        carrier.OnEntityUnAttach();
        var model = other.entityDisplay.ActorInstance!;
        Assert.Equal((other.position, true), (model.trans.Position, model.trans.Rotation.IsCloseTo(other.rotation)));
    }

    /// <summary>
    /// A rider, a passenger and a carried child hang on something else, so a turn may change their
    /// entity but not their model's local rotation, which stays the identity. The mount stands on
    /// the ground and takes the rider's rotation. Four different calls that turn an entity are
    /// tried, since each could reach the model by its own way.
    /// </summary>
    [Fact]
    public void ATurnTurnsWhatStandsOnTheGroundAndNobodyWhoHangsOnThat()
    {
        var (rider, passenger, carrier, child, far) = (Add(10, [Coat]), Add(11, [Coat]), Add(12, [Coat]), Npc(13), Npc(14));
        // Stands aside from the others, so that turning to it gives a direction of its own.
        far.SetPosition(new Vector3(9, 0, 3));
        ActorFixture.Built(carrier.entityDisplay.ActorInstance!);
        rider.SetRiding(Horse, 1, silence: true, seatId: 0, rideRoleCount: 0);
        var mount = ActorFixture.Built(rider.mountModule!.mountInstance!);
        passenger.SetMultiMountRide(10, "hip", change_data: true);
        carrier.OnEntityAttach(13, "hand", "");
        foreach (var turn in (Action<int>[])
        [
            static id => EntityManagerToLua.SetEntityReverseForward(id, 14), static id => EntityManagerToLua.EntityTurnEntity(id, 14),
            static id => CallHostFromLua.LookAtPoint(id, -5, 0, 1), static id => EntityManagerToLua.SetEntityEulerAngles(id, 0, 77, 0),
        ])
        {
            foreach (var one in (CharacterEntity[])[rider, passenger, child])
            {
                turn(one.entityID);
                Frames.RunSeconds(0.2);
                Assert.Equal(Quaternion.Identity, one.entityDisplay.ActorInstance!.trans.LocalRotation);
            }
            Assert.True(mount.trans.Rotation.IsCloseTo(rider.rotation));
        }
    }

    /// <summary>
    /// An empty bone name stands for the holder itself. Both models change their size after they
    /// were joined, so the offset between the bones must be worked out again: the held hand stays
    /// within 0.001 of the holder's bone.
    /// </summary>
    [Fact]
    public void WhoeverHangsByABoneHangsByItInAnySizeAndOnAScaledMountInItsOwn()
    {
        var (carrier, other, passenger) = (Add(10, [Coat]), Add(11, [Coat]), Add(12, [Coat]));
        var (holder, held) = (ActorFixture.Built(carrier.entityDisplay.ActorInstance!), ActorFixture.Built(other.entityDisplay.ActorInstance!));
        foreach (string bone in (string[])["hand", ""])
        {
            carrier.OnEntityAttach(11, bone, "hand");
            // The held one keeps its own 1.5 in the world. If it took on the holder's 2 as well,
            // it would come to 3.
            held.SetLogicScale(1.5f);
            holder.SetLogicScale(2);
            Assert.Equal(1.5f, held.actorObj!.Transform.LossyScale.Y, 0.001f);
            Assert.InRange(Vector3.Distance(holder.GetBoneByName(bone).Position, held.GetBoneByName("hand").Position), 0, 0.001f);
        }

        holder.SetLogicScale(1);
        carrier.SetRiding(Horse, 1, silence: true, seatId: 0, rideRoleCount: 0);
        var model = ActorFixture.Built(passenger.entityDisplay.ActorInstance!);
        // The mount has scale 2, which the passenger's model must undo to stay at 1, also when the
        // named bone is missing and it hangs elsewhere on the mount.
        foreach (string seat in (string[])["hip", "a bone that this mount lacks"])
        {
            passenger.SetMultiMountRide(10, seat, change_data: true);
            ActorFixture.Built(carrier.mountModule!.mountInstance!);
            Assert.Equal(1, model.actorObj!.Transform.LossyScale.Y, 0.001f);
        }
    }

    /// <summary>
    /// The wings and the child are added after the carrier's layer was changed, so both must take
    /// the layer when they are attached and not just when it is set.
    /// </summary>
    [Fact]
    public void WhatHangsOnABodySharesItsLayerForThatTime()
    {
        const int Portrait = 17;
        var (carrier, child) = (Add(10, [Coat]), Npc(11));
        ActorFixture.Built(carrier.entityDisplay.ActorInstance!);
        int LayerOfChild() => child.entityDisplay.ActorInstance!.Owner.Layer;
        carrier.SetEntityLayer(Portrait);
        carrier.wingModule!.ChangeWing(Wings);
        carrier.OnEntityAttach(11, "hand", "");
        Assert.Equal((Portrait, Portrait), (carrier.wingModule.wingInstance!.Owner.Layer, LayerOfChild()));
        carrier.OnEntityUnAttach();
        Assert.Equal(child.layerMask, LayerOfChild());
        carrier.OnEntityAttach(11, "hand", "");
        // Recovering gives each model its own layer back: the wings that of the carrier, the child
        // that of its own entity.
        carrier.RecoverEntityLayer();
        Assert.Equal((carrier.layerMask, child.layerMask), (carrier.wingModule.wingInstance!.Owner.Layer, LayerOfChild()));
    }

    /// <summary>
    /// A forced place ends the carrying. Entity and model must both stand at (5, 0, 5) after 0.1
    /// seconds of updates, so nothing may pull the model back to the hand, and the carrier's id is
    /// 0.
    /// </summary>
    [Fact]
    public void WhoeverIsPutElsewhereIsCarriedNoMore()
    {
        var (carrier, other) = (Add(10, [Coat]), Add(11, [Coat]));
        ActorFixture.Built(carrier.entityDisplay.ActorInstance!);
        other.SetDongzuoControl(true);
        other.SetDongzuoData(1, 10, 11);
        carrier.OnEntityAttach(11, "hand", "");
        other.ForceResetPostion(new Vector3(5, 0, 5));
        Frames.RunSeconds(0.1);
        Assert.Equal((new Vector3(5, 0, 5), new Vector3(5, 0, 5), 0),
            (other.position, other.entityDisplay.ActorInstance!.trans.Position, carrier.m_AttachEntityID));
    }

    [Fact]
    public void GroundThatTurnsTakesTheFacingAlong()
    {
        var platform = new SceneObject("platform");
        var player = Add(10, [Coat]);
        // The platform lies tilted from the start, as imported models may. Its own forward is
        // therefore no measure of the heading; what counts is how far it turns from here on.
        platform.Transform.Rotation = Rotations.FromEuler(-90, 0, 0);
        player.SetForceInMobileGround(inMobileGround: true, platform.Transform);
        // A quarter turn about the vertical, applied on top of the tilt. It takes a facing of +X
        // to -Z.
        platform.Transform.Rotation = Rotations.FromEuler(0, 90, 0) * platform.Transform.Rotation;
        Frames.RunSeconds(0.1);
        Assert.True(player.forward.IsCloseTo(player.trans!.Forward) && player.forward.IsCloseTo(-Vector3.UnitZ));
        // Stepping off must keep the facing that the ground has given, instead of going back to
        // the one from before.
        player.SetForceInMobileGround(inMobileGround: false, groundTran: null);
        Assert.True(player.trans.Forward.IsCloseTo(-Vector3.UnitZ));
    }

    /// <summary>
    /// A view on a moving platform hangs below the platform's transform and would be destroyed with
    /// it. Loading a scene has to take the player off before the old scene's objects go.
    /// </summary>
    [Fact]
    public void APlatformThatGoesWithItsSceneTakesNobodyAlong()
    {
        var platform = new SceneObject("platform");
        var player = Add(10, [Coat]);
        player.SetForceInMobileGround(inMobileGround: true, platform.Transform);
        GameSceneManager.GetInstance().LoadSceneRes("next");
        platform.DestroyNow();
        Assert.True(player.trans.IsAlive());
    }

    /// <summary>
    /// There is no bone called horn, so no offset can be worked out. The view is moved far from the
    /// origin first, because an offset taken from a wrong place would show as a large distance.
    /// </summary>
    [Fact]
    public void AFigureThatLacksTheBoneByWhichItHangsStandsWhereItsViewDoes()
    {
        var rider = Add(10, [Coat]);
        var model = ActorFixture.Built(rider.entityDisplay.ActorInstance!);
        model.trans.Position = new Vector3(50, 10, 20);
        model.SelfOffsetByBoneName("horn");
        Assert.InRange(Vector3.Distance(model.trans.Position, model.actorObj!.Transform.Position), 0, 0.001f);
    }

    /// <summary>
    /// The owner hides before the summoned model has loaded, so the end of the loading must not
    /// bring it into sight. Once the owner shows again, the fade runs up to alpha 1.
    /// </summary>
    [Fact]
    public void WhatIsSummonedJustBeforeItsOwnerHidesFadesInWithIt()
    {
        var owner = Add(10, [Coat]);
        var summoned = Npc(12, owner: 10);
        owner.SetLogicShow(false);
        ActorFixture.Built(summoned.entityDisplay.ActorInstance!);
        Assert.True(summoned.isUseFake);
        owner.SetLogicShow(true);
        Frames.RunUntil(() => summoned is { isUseFake: false, m_CurAlpha: 1 });
    }

    /// <summary>
    /// Entity 11 is removed while it is carried, and another one comes under the same id. The
    /// carrier then changes its shape and puts down, both of which would pull the newcomer from its
    /// mount if the old bond were still there.
    /// </summary>
    [Fact]
    public void WhoeverLeavesAndReturnsIsCarriedNoMore()
    {
        var carrier = Add(10, [Coat]);
        Add(11, [Coat]);
        ActorFixture.Built(carrier.entityDisplay.ActorInstance!);
        carrier.OnEntityAttach(11, "hand", "");
        EntityFixture.Entities.RemoveEntity(11);

        var rider = Add(11, [Coat]);
        ActorFixture.Built(rider.entityDisplay.ActorInstance!);
        rider.SetRiding(Horse, 1, silence: true, seatId: 0, rideRoleCount: 0);
        var mount = ActorFixture.Built(rider.mountModule!.mountInstance!);
        carrier.Transform2Npc(Ogre, 0, show_jump: false);
        carrier.OnEntityUnAttach();
        Assert.True(rider.OwnModel!.trans.IsBelow(mount.trans));
    }

    /// <summary>
    /// The mount has scale 2, so the seated rider's scale is 0.5 and it looks 1 tall. While
    /// somebody carries it, the mount has no part in this and the scale is 1.
    /// </summary>
    [Fact]
    public void ARiderWhomSomebodyCarriesHasItsOwnSizeAndSitsOnItsMountAfterwards()
    {
        var (carrier, rider) = (Add(10, [Coat]), Add(11, [Coat]));
        ActorFixture.Built(carrier.entityDisplay.ActorInstance!);
        var model = ActorFixture.Built(rider.entityDisplay.ActorInstance!);
        rider.SetRiding(Horse, 1, silence: true, seatId: 0, rideRoleCount: 0);
        carrier.OnEntityAttach(11, "hand", "");
        // The mount finishes loading after the rider was taken up, and must not draw it back onto
        // the seat.
        var mount = ActorFixture.Built(rider.mountModule!.mountInstance!);
        Assert.Equal((true, 1), (model.trans.IsBelow(carrier.trans!), model.GetActorScale()));

        carrier.OnEntityUnAttach();
        Assert.Equal((true, 0.5f), (model.trans.IsBelow(mount.trans), model.GetActorScale()));
        // This time the mount goes while its rider is carried. The rider must then be put down
        // with scale 1 and not with the 0.5 that the seat needed.
        carrier.OnEntityAttach(11, "hand", "");
        rider.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
        carrier.OnEntityUnAttach();
        Assert.Equal(1, model.GetActorScale());
    }

    /// <summary>
    /// On a platform it is the mount that hangs below the ground object, with the rider below the
    /// mount. Stepping off may move the mount alone; if the rider's model were taken off instead,
    /// it would lose its seat.
    /// </summary>
    [Fact]
    public void ARiderKeepsItsSeatWhenTheMountStepsOffAPlatform()
    {
        var platform = new SceneObject("platform");
        var player = Add(10, [Coat]);
        ActorFixture.Built(player.entityDisplay.ActorInstance!);
        player.SetRiding(Horse, 1, silence: true, seatId: 0, rideRoleCount: 0);
        var mount = ActorFixture.Built(player.mountModule!.mountInstance!);
        player.SetInMobileGround(inMobileGround: true, platform.Transform);
        Assert.True(mount.trans.IsBelow(platform.Transform));
        player.SetInMobileGround(inMobileGround: false, groundTran: null);
        Assert.True(player.OwnModel!.trans.IsBelow(mount.trans));
        Assert.False(mount.trans.IsBelow(platform.Transform));
    }

    /// <summary>
    /// During a slide the rigidbody moves the player and the character controller rests. The change
    /// of shape breaks the slide off in the middle, so the return has to find the rigidbody off and
    /// the controller on.
    /// </summary>
    [Fact]
    public void WhoeverTakesAnotherShapeInTheMiddleOfASlideIsStoppedByWallsAfterwards()
    {
        var player = Add(10, [Coat]);
        player.InitRigidbody();
        player.m_GroundModule.ground_normal = Vector3.UnitX;
        player.EnableRigidbody(true);
        Assert.True(player.active_rigidbody);
        player.Transform2Npc(Ogre, 0, show_jump: false);
        Frames.RunSeconds(0.1);
        player.RevertTransform();
        Assert.Equal((false, true), (player.active_rigidbody, player.OwnModel!.characterController.Enabled));
    }

    /// <summary>
    /// The passenger has its own entity and is given no order here, so its hiding and its return
    /// must come from the driver. It must also still be riding afterwards.
    /// </summary>
    [Fact]
    public void WhoeverSitsBehindIsHiddenWithTheDriver()
    {
        var (driver, passenger) = (Add(10, [Coat]), Add(11, [Coat]));
        driver.SetRiding(Horse, 1, silence: true, seatId: 0, rideRoleCount: 0);
        passenger.SetMultiMountRide(10, "hip", change_data: true);
        driver.SetLogicShow(false);
        Frames.RunUntil(() => passenger.isUseFake);
        driver.SetLogicShow(true);
        Frames.RunUntil(() => passenger is { isUseFake: false, isRiding: true });
    }

    /// <summary>
    /// The lock is put on the own body and lifted while Ogre shows. The order has to reach the body
    /// that is out of sight, or its legs would stay locked after the return.
    /// </summary>
    [Fact]
    public void LegsThatWereLockedBeforeAShapeAndFreedInItAreFreeAfterIt()
    {
        var player = Add(10, [Coat]);
        player.LockLayer2(lock_layer: true);
        player.Transform2Npc(Ogre, 0, show_jump: false);
        player.LockLayer2(lock_layer: false);
        player.RevertTransform();
        Assert.False(player.OwnModel!.lockLayer2);
    }

    /// <summary>
    /// The first values are set on the own body, the second ones while Ogre shows: weapon alpha 0
    /// then 1, bone scale 3 then 1, layer 17 then the usual one, and a look target. After the
    /// return the body must have the second values.
    /// </summary>
    [Fact]
    public void WhatAPlayerIsToldInAnotherShapeHoldsForItsBodyToo()
    {
        const int Portrait = 17;
        var target = new SceneObject("target").Transform;
        var player = Add(10, [Coat]);
        var own = ActorFixture.Built(player.OwnModel!);
        player.PlayWeaponAlpha(0, delay: 0, duration: 0, afx_id_list: null);
        player.SetAttachBoneParam("hand", default, default, new Vector3(3));
        player.SetEntityLayer(Portrait);
        player.Transform2Npc(Ogre, 0, show_jump: false);
        Assert.Equal(Portrait, player.entityDisplay.ActorInstance!.Owner.Layer);

        player.PlayWeaponAlpha(1, delay: 0, duration: 0.2f, afx_id_list: null);
        player.SetAttachBoneParam("hand", default, default, Vector3.One);
        player.RecoverEntityLayer();
        player.SetBoneLookTarget(target);
        // Returns halfway through the weapon's 0.2 seconds of fading, so the rest of the fade has
        // to go on in the own body.
        Frames.RunSeconds(0.1);
        player.RevertTransform();
        Frames.RunSeconds(0.2);
        Assert.Equal((1, true), (own.weapon_alpha_val, player.mWeaponData.m_WeaponEffectActive));
        Assert.Equal((player.layerMask, 1, target), (own.Owner.Layer, own.GetBoneByName("hand").LocalScale.X, own.LookAtTarget));
    }

    /// <summary>
    /// The animator's speed is the move speed divided by m_OriginMoveSpeed: 5 / 5 = 1 and 10 / 5 =
    /// 2. The second speed arrives together with a forced place and must not be lost to it.
    /// </summary>
    [Fact]
    public void ARunnersFeetKeepThePaceWithWhichItGoesOnElsewhere()
    {
        EntityFixture.Entities.m_OriginMoveSpeed = 5;
        var player = Add(10, [Coat]);
        player.Transform2Npc(Fawn, 0, show_jump: false);
        var model = ActorFixture.Built(player.entityDisplay.ActorInstance!);
        player.SetMoveState(Vector3.Zero, angle: 0, speed: 5, Vector3.Zero, move_angle: 0);
        Frames.RunSeconds(0.1);
        Assert.Equal(1, model.animator!.GetFloat("upperBodySpeed"));
        player.ForceResetPostion(Vector3.UnitZ, speed: 10);
        player.SetMoveState(Vector3.UnitZ, angle: 0, speed: 10, Vector3.Zero, move_angle: 0);
        Frames.RunSeconds(0.1);
        Assert.Equal(2, model.animator.GetFloat("upperBodySpeed"));
    }

    /// <summary>
    /// The own figure stays in sight until the new shape has loaded, so hiding in that time has to
    /// act on the own figure too and not just on the shape to come.
    /// </summary>
    [Fact]
    public void WhoHidesWhileItsShapeLoadsIsNotSeenInItsOwn()
    {
        var player = Add(10, [Coat]);
        var figure = ActorFixture.Built(player.OwnModel!).actorObj!;
        player.Transform2Npc(Ogre, 0, show_jump: false);
        Assert.True(figure.IsActive);
        player.SetLogicShow(false);
        Assert.False(figure.IsActive);
    }

    /// <summary>
    /// Something outside the entity has taken the shown model as its child. The model that shows
    /// next has to take that place and the former one has to leave it. Inactive ones are counted,
    /// so a model left behind out of sight is found.
    /// </summary>
    [Fact]
    public void WhatHoldsACharacterHoldsOnlyTheShapeThatIsShown()
    {
        var swing = new SceneObject("swing");
        var player = Add(10, [Coat]);
        var own = player.OwnModel!;
        own.trans.SetParent(swing.Transform, keepWorldPlace: true);
        player.Transform2Npc(Ogre, 0, show_jump: false);
        Assert.Equal([player.entityDisplay.ActorInstance!], swing.GetComponentsInChildren<ActorInstance>(includeInactive: true));
        player.RevertTransform();
        Assert.Equal([own], swing.GetComponentsInChildren<ActorInstance>(includeInactive: true));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void WhateverHappenedEachOneLooksAsItShould(int seed)
    {
        // The seed fixes the whole run, so a failing case can be repeated. Each further call of
        // random shifts all later choices, and with them what each seed tests.
        var random = new Random(seed);
        // The places match those in figures, so that whoever leaves can come back in the same
        // kind. The two texts are the meshes it wears and the clip of its standing state.
        Func<Figure>[] arrivals =
        [
            static () => new(Add(10, [Coat, Curls]), "coat curls", "c0"), static () => new(Add(11, [Gown]), "gown", "c0"),
            static () => new(Npc(12), "beast", "c8"), static () => new(Npc(13), "beast", "c8"), static () => new(Rival(14), "coat", "c8"),
        ];
        Figure[] figures = [.. arrivals.Select(static arrive => arrive())];
        Frames.RunUntil(() => Array.TrueForAll(figures, static figure => figure.HasLoaded), frameTime: 0.05);
        string story = "";
        for (int step = 1; step <= 80; step++)
        {
            int place = random.Next(figures.Length);
            var figure = figures[place];
            // One step in twelve removes an entity and adds it again under its id, which shows up
            // what the registry or the pool has kept of the former one.
            if (random.Next(12) == 0)
            {
                figure.Leave(figures);
                figures[place] = arrivals[place]();

                // The first update ends its build.
                Frames.RunSeconds(0.05);
                story += $" {figure.Entity.entityID}:returns";
            }
            else
            {
                story += $" {figure.Entity.entityID}:{figure.Change(random, figures)}";
            }

            // Time passes after about half of the steps, 0.1 to 0.3 seconds, so that changes also
            // meet others that are still loading or fading.
            if (random.Next(2) == 0)
                Frames.RunSeconds(random.Next(1, 4) * 0.1);
            // Compares after each fifth step, so 16 times in 80 steps. In between, the changes
            // pile up without a pause to settle.
            if (step % 5 != 0)
                continue;

            Frames.RunUntil(() => Array.TrueForAll(figures, static figure => figure.HasLoaded), frameTime: 0.05);
            // Leaves time for the fades and blends to end, because FindFault compares alpha and
            // materials with their final values.
            Frames.RunSeconds(1.5);
            foreach (var one in figures)
            {
                string wrong = one.FindFault(figures);
                Assert.True(wrong.Length == 0, $"step {step}, {one.Entity.entityID} {wrong} after{story}");
            }
        }
    }

    /// <summary>
    /// The effect belongs to the wings and not to the body. Changing clothes and hiding both touch
    /// the effects of the player, and neither may move this one over or double it.
    /// </summary>
    [Fact]
    public void AnEffectOnWingsStaysOnThemAndEndsWithThem()
    {
        var player = Add(10, [Coat]);
        ActorFixture.Built(player.entityDisplay.ActorInstance!);
        player.wingModule!.ChangeWing(Wings);
        var wings = ActorFixture.Built(player.wingModule.wingInstance!);
        player.AddAttachInstanceAttachFx(1, wings);
        player.ChangeFashion(0, [Gown]);
        player.SetInvisible(true);
        player.SetInvisible(false);
        Assert.Equal((1, 0), (EffectsOn(wings), EffectsOn(player.entityDisplay.ActorInstance!)));

        // Taking the wings off must end the effect and forget it. Otherwise the new wings would
        // have none or two, and not one.
        player.wingModule.ChangeWing(0);
        player.wingModule.ChangeWing(Wings);
        player.AddAttachInstanceAttachFx(1, player.wingModule.wingInstance);
        Assert.Equal(1, EffectsOn(player.wingModule.wingInstance!));
    }

    /// <summary>
    /// The following mount and the treasure are models of their own beside the player. Its alpha of
    /// 0.5 and its hiding have to reach both, although neither hangs on its body.
    /// </summary>
    [Fact]
    public void WhatIsBesideAPlayerIsAsVisibleAsThePlayer()
    {
        var player = Add(10, [Coat]);
        ActorFixture.Built(player.entityDisplay.ActorInstance!);
        player.SetFollow(3, stageLv: 1, silence: true);
        player.qiBaoModule!.ChangeQiBao(1, wingId: 0);
        ActorInstance[] beside = [ActorFixture.Built(player.followMountMoudle!.mountInstance!), ActorFixture.Built(player.qiBaoModule.QibaoInstance!)];
        player.SetMaxAlpha(0.5f);
        EntityFixture.Entities.HideEntityById(10);
        Assert.All(beside, static model => Assert.Equal((0.5f, false), (AlphaOf(model), model.Owner.IsActive)));
        EntityFixture.Entities.RecoverEntityById(10);
        Assert.All(beside, static model => Assert.True(model.Owner.IsActive));
    }

    /// <summary>
    /// The two settings are opposed in each case, so a double that followed showQiBao in place of
    /// showUserQiBao would fail in both.
    /// </summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void TheDoubleInATalkShowsTheTreasureThatThePlayerShows(bool own, bool others)
    {
        var player = Add(10, [Gown]);
        player.qiBaoModule!.ChangeQiBao(1, wingId: 0);
        (EntityFixture.Entities.showUserQiBao, EntityFixture.Entities.showQiBao) = (own, others);
        var copy = (PlayerEntity)player.CloneDialogEntity()!;
        Assert.Equal(own, !copy.qiBaoModule!.QibaoInstance!.isFake);
    }

    /// <summary>
    /// Each entity stands at an X equal to its id, so the list of shadows tells whose they are.
    /// Entity 13 is dead and 14 has a row without a shadow, which leaves 11 and 12. Hiding, walking
    /// far off and the switch for all shadows take them away in turn, and each way back must
    /// restore just these two.
    /// </summary>
    [Fact]
    public void OnlyTheLivingWhoHadABlobShadowHaveItAgain()
    {
        var entities = EntityFixture.Entities;
        var blobs = new SceneObject("blobs").AddComponent<ShadowDraw>();
        CharacterEntity[] all = [Add(11, [Coat]), Npc(12), Add(13, [Coat]), Npc(14, Beast)];
        foreach (var one in all)
        {
            ActorFixture.Built(one.entityDisplay.ActorInstance!);
            one.SetPosition(one.entityID, 0, 0);
        }

        all[2].SetEntityState(EEntityStateType.EEntityState_Death);
        Assert.Equal([11, 12], Shadows());

        entities.HideEntityExceptByEntityType(EEntityType.User);
        Assert.Empty(Shadows());
        entities.PartnerActionShowEnd();
        Array.ForEach(all, static one => one.SetPosition(100, 0, 0));
        Assert.Empty(Shadows());
        Array.ForEach(all, static one => one.SetPosition(one.entityID, 0, 0));
        Assert.Equal([11, 12], Shadows());

        entities.ChangeAllShadowShowState(active: false, containUser: true);
        // Becoming visible again must not bring a shadow back while the switch for all is off.
        Array.ForEach(all, static one => one.SetInvisible(true));
        Array.ForEach(all, static one => one.SetInvisible(false));
        Assert.Empty(Shadows());
        entities.ChangeAllShadowShowState(active: true, containUser: true);
        Assert.Equal([11, 12], Shadows());

        IEnumerable<float> Shadows()
        {
            // Lets fades and deaths run out first. The blobs are then drawn by a late update that
            // is called here by hand, and sorting makes the order of drawing irrelevant.
            Frames.RunSeconds(2.5);
            entities.LateUpdateAllEntities(0, 0);
            return blobs.shadows.ToArray().Select(static blob => blob.Translation.X).Order();
        }
    }

    /// <summary>
    /// The dying effect is played on the body alone and ends after 0.1 + 0.2 = 0.3 seconds. The
    /// wings are a model of their own and must have dissolved fully with it.
    /// </summary>
    [Fact]
    public void OrnamentsDieWithTheirWearer()
    {
        var rival = Rival(10);
        rival.wingModule!.ChangeWing(Wings);
        var wings = ActorFixture.Built(rival.wingModule.wingInstance!);
        rival.entityDisplay.ActorInstance!.PlayDieEffect(1, delay: 0.1f, duration: 0.2f, reverse: false);
        Frames.RunSeconds(0.5);
        Assert.Equal(1, MaterialOf(wings).GetFloat("_DissolveThreshold"));
    }

    /// <summary>
    /// Row 11 names a prefab that is not there, but the look comes from the record's clothes. So
    /// nothing is registered for fetching, even on a mini client, and the id stays -1. The states
    /// come from the machines of the occupation, to which machine 2 is added here; the row's
    /// machine 8 would give c8.
    /// </summary>
    [Fact]
    public void WhoLooksLikeAPlayerKeepsThatLookAndItsStates()
    {
        MiniClientManager.GetInstance().m_IsMiniClient = true;
        PlayerConfigManager.GetInstance().GetCfgPlayerTemplate(1)!.fsm.Add(new() { fsm_id = 2 });
        var rival = Rival(10);
        Assert.Equal((-1, "c2"), (rival.m_uMiniResRegisterID, StandingClip(rival)));
        rival.Transform2Npc(Fawn, 0);
        Assert.Equal("c9", StandingClip(rival));
        rival.RevertTransform();
        Assert.Equal("c2", StandingClip(rival));
    }

    /// <summary>
    /// Row 10 sets max_alpha 0.5. Being shown again at once must stop at that value, where a plain
    /// return to full sight would give 1.
    /// </summary>
    [Fact]
    public void AFaintObjectIsAsFaintAfterItWasAway()
    {
        var record = EntityFixture.Record(10, EEntityType.Operation_Npc);
        record.sheet_id = 10;
        var chest = (CharacterEntity)EntityFixture.Entities.AddEntity(10, EEntityType.Operation_Npc, record)!;
        var model = ActorFixture.Built(chest.entityDisplay.ActorInstance!);
        Assert.Equal(0.5f, AlphaOf(model));
        chest.SetEntityActive(active: false, isImmediately: true);
        chest.SetEntityActive(active: true, isImmediately: true);
        Assert.Equal(0.5f, AlphaOf(model));
    }

    /// <summary>
    /// The soul brings effect 1 and the gem effect 2, both on the weapon. They start with the
    /// update of the effect manager, which is called here by hand.
    /// </summary>
    [Fact]
    public void TheGlowOfAWeaponGoesWithIt()
    {
        var player = Add(10, [Coat]);
        ActorFixture.Built(player.entityDisplay.ActorInstance!);
        player.m_WeaponSoulModule!.ChangeWeaponSoul(1);
        player.m_WeaponSXShowModule!.ChangeWeaponSXShow(1);
        AttachedFxManager.GetInstance().OnUpdate(0);
        bool[] Glows() => [.. new[] { 1, 2 }.SelectMany(fx => player.GetAttachEffectRuntimeID(fx)!)
            .Select(id => AttachedFxManager.GetInstance().GetAttachedFx(id)!.m_FxInstance!.Owner.ActiveSelf)];
        Assert.Equal([true, true], Glows());
        player.SetWeaponActive(false);
        Assert.Equal([false, false], Glows());
    }

    /// <summary>
    /// With is_attach false the weapon is a mesh among those of the body. Row 102 lists curls
    /// without a spec_id and braid for spec 2, so the new specialisation must swap the mesh.
    /// </summary>
    [Fact]
    public void AWeaponThatIsAPartOfTheBodyChangesWithTheSpecialisation()
    {
        ShenbingAttachManager.GetInstance().GetAttachInfo(1)!.is_attach = false;
        var player = Add(10, [Coat], record => record.role_main_data!.shenbing_id = 102);
        Assert.Equal("coat curls", Meshes(player));
        player.pbRoleMainData!.spec_id = 2;
        player.ChangeXpMode();
        Assert.Equal("braid coat", Meshes(player));
    }

    /// <summary>
    /// With room for 0 players the model stays a fake one, and the clothes change twice before it
    /// is built. A weapon noted at each change would appear twice, so inactive ones are counted
    /// too.
    /// </summary>
    [Fact]
    public void AWeaponStaysOneWhenItsOwnerDressesOutOfSight()
    {
        EntityFixture.Entities.maxPlayerEntityCount = 0;
        var player = Add(10, [Coat]);
        Assert.True(player.isUseFake);
        player.ChangeFashion(0, [Gown]);
        player.ChangeFashion(0, [Coat]);
        player.isAlwaysVisibility = true;
        var model = ActorFixture.Built(player.entityDisplay.ActorInstance!);
        Assert.Single(model.Owner.GetComponentsInChildren<ItemInstance>(includeInactive: true));
    }

    /// <summary>
    /// Robe and Plaits bring one effect each. With Robe on, the hair alone changes the count:
    /// Plaits 2, Curls 1. Coat then takes the place of Robe, and the effect of Plaits is left.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APartTakesItsEffectsAlongAndBringsItsDyes(bool isHidden)
    {
        List<string>? missing = null;
        var wishes = new PlayerInstanceOtherData { use_fake = isHidden };
        var model = PlayerInstanceUtils.CreateInstance(0, 1, 1, 0, PlayerInstanceUtils.FashionsOf([Robe, Plaits]).show_data, wishes, ref missing)!;
        int EffectsWith(int fashion)
        {
            PlayerInstanceUtils.ChangeInstanceElementRes(model, 1, 1, 0, new PBFashionShowData { id = fashion }, ref missing, user_high: true, layer: 0);
            return EffectsOn(model);
        }

        // Changes the hair twice before the model is shown, so that the hidden case has old
        // effects to forget.
        EffectsWith(Curls);
        EffectsWith(Plaits);
        model.ChangeShowState(isFake: false);
        // Each call changes the model that the next one starts from, so the order of the list is a
        // part of the test.
        Assert.Equal([2, 1, 2, 1], new[] { Plaits, Curls, Plaits, Coat }.Select(EffectsWith));
        ActorFixture.Built(model);
        Assert.Equal(new Color(1, 0, 0), ActorFixture.Part(model, "body").Material!.GetColor("_DyeColor1"));
    }

    /// <summary>
    /// Tries the effect ids from 1 to 5000 and counts those tied to this model. An effect with a
    /// higher id would be missed, so a test that starts more than that needs a larger range.
    /// </summary>
    private static int EffectsOn(ActorInstance model)
        => Enumerable.Range(1, 5000).Count(id => AttachedFxManager.GetInstance().GetAttachedFx(id)?.actorInstance == model);

    /// <summary>
    /// Wings, mounts and carried figures hang below the same object and have renderers too. The
    /// nearest ActorInstance above a renderer tells to which model it belongs.
    /// </summary>
    private static Material MaterialOf(ActorInstance model)
        => model.actorObj!.GetComponentsInChildren<SkinnedRenderer>().Find(part => part.Owner.GetComponentInParent<ActorInstance>() == model)!.Material!;

    private static float AlphaOf(ActorInstance model) => MaterialOf(model).GetFloat("_Alpha");

    /// <summary>
    /// Gives null if the machine has no standing state, which then fails the comparison with a clip
    /// name.
    /// </summary>
    private static string? StandingClip(CharacterEntity entity) => entity.stateManager.GetStateInfoByID((int)EAniStateType.ZhanLi)?.animation;

    private static NPCEntity Npc(int id, int row = Ogre, int owner = 0)
    {
        var record = EntityFixture.Record(id, EEntityType.NPC);
        (record.sheet_id, record.owner_id) = ((uint)row, owner);
        return (NPCEntity)EntityFixture.Entities.AddEntity(id, EEntityType.NPC, record)!;
    }

    /// <summary>A creature whose row names a model that is missing, and whose record has a player's look.</summary>
    private static PlayerNPCEntity Rival(int id)
    {
        var record = EntityFixture.Record(id, EEntityType.PlayerNPC);
        record.sheet_id = 11;
        record.role_main_data = new PBRoleMainData { occup_type = (EOccupationType)1, gender_type = (EGenderType)1 };
        record.fashion_view = PlayerInstanceUtils.FashionsOf([Coat]);
        var rival = (PlayerNPCEntity)EntityFixture.Entities.AddEntity(id, EEntityType.PlayerNPC, record)!;
        // Built before it is returned, so that its callers can read its look and its states at
        // once.
        ActorFixture.Built(rival.entityDisplay.ActorInstance!);
        return rival;
    }

    /// <summary>An entity and what it should be.</summary>
    private sealed class Figure(CharacterEntity entity, string clothes, string states)
    {
        /// <summary>
        /// Taken on arrival, before any change of shape, so this is the entity's own model. It must
        /// stay the same instance through all shapes.
        /// </summary>
        private readonly ActorInstance _own = entity.entityDisplay.ActorInstance!;
        /// <summary>
        /// 0 for the own shape, otherwise Ogre, Fawn or Heart.
        /// </summary>
        private int _shape;
        /// <summary>
        /// 0 or the entity's id, which also serves as the id of its buff.
        /// </summary>
        private int _buff;
        /// <summary>
        /// The id of the carried entity, or 0. The bond is noted on the carrier's side alone; the
        /// carried one finds its carrier by a search through all figures.
        /// </summary>
        private int _carries;
        private float _maxAlpha = 1;
        private string _clothes = clothes;
        private bool _isGhost;
        private bool _hasWings;
        private bool _rides;
        private bool _isHidden;
        private bool _isOffStage;

        public CharacterEntity Entity => entity;

        /// <summary>
        /// A hidden model does not load, so it counts as ready. Waiting for it would never end.
        /// </summary>
        public bool HasLoaded => _isHidden || entity.entityDisplay.ActorInstance!.IsLoadActorResComplete();

        private PlayerEntity? Player => entity as PlayerEntity;

        private bool IsMecha => _shape == Heart;

        /// <summary>
        /// The order of the cases is the order of precedence: a shape decides before the kind of
        /// entity, and a weapon before swimming. An armed swimmer thus stands in c2 and not in c1.
        /// </summary>
        private string States => (Player, _shape) switch
        {
            (_, Ogre) => "c8",
            (_, Fawn) => "c9",
            (_, Heart) => "c3",
            (null, _) => states,
            _ => Player!.GodWeaponId != 0 ? "c2" : entity.is_swim ? "c1" : "c0",
        };

        /// <summary>
        /// Creatures wear beast and come from Ogre's row, hence 1.5 in their own shape. A mecha
        /// keeps the player's size of 1.
        /// </summary>
        private float Size => (Player, _shape) switch
        {
            (_, Ogre) => 1.5f,
            (_, Fawn) => 0.5f,
            _ when _clothes == "beast" => 1.5f,
            _ => 1,
        };

        /// <summary>
        /// Changes the entity and the expectation in one go and returns words for the story in the
        /// failure message. A case whose condition fails falls to the default, so creatures get a
        /// change of look for 3 to 7 as well.
        /// </summary>
        public string Change(Random random, Figure[] all)
        {
            switch (random.Next(12))
            {
                case 0 or 1:
                    return TakeShape(random.Next(2) == 0 ? Ogre : Fawn);
                case 2:
                    return Return();
                case 3 when Player is { } player:
                    // The mecha shape is taken from the own figure, so any other shape is given up
                    // first.
                    Return();
                    _shape = Heart;
                    player.Transform2Mecha([Heart], Blade, 0, is_bianshen: false, fsm: false);
                    return "mecha";
                case 4 when Player is { } player:
                    // Clothes can change while another shape covers them. They are noted all the
                    // same and must show after the return.
                    _clothes = _clothes == "gown" ? "coat curls" : "gown";
                    player.ChangeFashion(0, _clothes == "gown" ? [Gown] : [Coat, Curls]);
                    return _clothes;
                case 5 when Player is { } player:
                    EntityFixture.Entities.GodWeaponSwitch(entity.entityID, player.GodWeaponId == 0 ? Blade : 0);
                    return $"weapon {player.GodWeaponId}";
                case 6 when Player is { } player:
                    _hasWings = !_hasWings;
                    player.wingModule!.ChangeWing(_hasWings ? Wings : 0);
                    return $"wings {_hasWings}";
                case 7 when Player != null && !_isHidden:
                    _rides = !_rides;
                    // Mounting takes the entity out of its carrier's hands, so the expectation
                    // lets go too. Getting off has no such effect.
                    if (_rides)
                        LeaveCarrier(all);
                    entity.SetRiding(_rides ? Horse : 0, _rides ? 1 : 0, silence: true, seatId: 0, rideRoleCount: 0);
                    return $"ride {_rides}";
                case 8:
                    _isHidden = !_isHidden;
                    entity.SetLogicShow(!_isHidden);

                    // Its mount comes back too, and it sits on that.
                    if (_rides && !_isHidden)
                        LeaveCarrier(all);
                    return $"hidden {_isHidden}";
                case 9:
                    _isOffStage = !_isOffStage;
                    entity.Show(_isOffStage ? EEntityShowState.None : EEntityShowState.ShowFull);
                    return $"off stage {_isOffStage}";
                case 10:
                    return Carry(all, all[random.Next(all.Length)]);
                default:
                    return ChangeLook(random);
            }
        }

        /// <summary>
        /// The new figure in this place starts without a load, so only the bond in which this one
        /// is carried has to be cleared here.
        /// </summary>
        public void Leave(Figure[] all)
        {
            LeaveCarrier(all);
            EntityFixture.Entities.ClearEntity(entity.entityID);
        }

        /// <summary>Empty if all is right.</summary>
        public string FindFault(Figure[] all)
        {
            if (entity.entityDisplay.ActorInstance is not { } model)
                return "has no model";
            // The own model must be alive and outside the pool in any shape, and active only if it
            // is the shown one and on the stage.
            if (entity.OwnModel != _own || _own.isInPool || (_shape == 0) != (model == _own) || _own.Owner.ActiveSelf != (_shape == 0 && !_isOffStage))
                return "should have its own model where its shape needs it";
            // Two separate ways to be out of sight: off the stage the object is inactive, while a
            // hidden one has a fake model.
            if (model.Owner.ActiveSelf == _isOffStage || model.isFake != _isHidden)
                return $"should be shown as it is told, not active {model.Owner.ActiveSelf}, fake {model.isFake}";
            if (StandingClip(entity) is var clip && clip != States)
                return $"has the states {clip} in place of {States}";
            var carrier = Array.Find(all, other => other._carries == entity.entityID);
            // On the mount of scale 2 the rider's scale is halved, so it is doubled for the
            // comparison: 0.5 * 2 = 1. This holds only while it really sits there, neither hidden
            // nor carried.
            if (MathF.Abs(model.GetActorScale() * (_rides && !_isHidden && carrier == null ? 2 : 1) - Size) > 0.001f)
                return $"has the size {model.GetActorScale()} in place of {Size}";
            // A hidden model has no parts loaded, so there is nothing more to compare.
            if (_isHidden)
                return "";
            if (!model.IsLoadActorResComplete() || model.actorObj == null)
                return $"should have loaded ({model.actorResLoadType}, {model.actorObj != null}, {model.AwaitsFiles}, fake {entity.isUseFake})";
            if (Meshes(entity) is var worn && worn != (IsMecha ? "braid gown" : _shape != 0 ? "beast" : _clothes))
                return $"wears {worn}";
            if (EffectsOn(model) != (_buff == 0 ? 0 : 1))
                return $"has {EffectsOn(model)} effects";
            // Reads as: whether the name is Ghost differs from _isGhost. Material and alpha of a
            // carried figure are passed over and are compared again once it is put down.
            if (carrier == null && MaterialOf(model).Name == Ghost != _isGhost)
                return $"has the material {MaterialOf(model).Name}";
            if (carrier == null && AlphaOf(model) is var alpha && alpha != _maxAlpha)
                return $"has the alpha {alpha} in place of {_maxAlpha}";
            // Death turns a figure grey and dissolves it. After a revival in the middle of that,
            // both values must be back at 0.
            if (MaterialOf(model).GetFloat("_GrayFactor") != 0 || MaterialOf(model).GetFloat("_DissolveThreshold") != 0)
                return "should look alive";
            if (carrier is { _isHidden: false } && !model.trans.IsBelow(carrier.Entity.entityDisplay.ActorInstance!.trans))
                return $"should be carried by {carrier.Entity.entityID}";
            // Whoever is neither carried nor riding must be back under the root of all actors,
            // which finds models left on a former carrier or mount.
            if (carrier == null && !_rides && model.trans.Parent != ActorManager.GetInstance().rootTransform)
                return $"should hang on nothing, not on {model.trans.Parent?.Name}";
            if (_rides && carrier == null && (entity.mountModule!.mountInstance is not { } mount || !model.trans.IsBelow(mount.trans)))
                return "should sit on its mount";
            return Player is { } player ? FindMissing(player) : "";
        }

        private string FindMissing(PlayerEntity player)
        {
            // Wings are looked for on the own model in any shape, since they stay there while
            // another one shows.
            if (_hasWings != (player.wingModule!.wingInstance is { } wings && _own.IsInstanceAttach(wings)))
                return "should have its wings on its back";
            // Counts the items tied to the own model, so weapons of figures that hang below it are
            // left out. In another shape the number is not judged.
            int weapons = _own.Owner.GetComponentsInChildren<ItemInstance>(includeInactive: true).Count(_own.IsInstanceAttach);
            return weapons == (player.GodWeaponId == 0 ? 0 : 1) || _shape != 0 ? "" : $"has {weapons} weapons";
        }

        private string TakeShape(int row)
        {
            // A mecha goes back to its own figure before it takes a creature's shape.
            if (IsMecha)
                Return();
            _shape = row;
            if (Player is { } player)
                player.Transform2Npc(row, 0, show_jump: false);
            else
                ((NPCEntity)entity).Transform2Npc(row, 0);
            return $"shape {row}";
        }

        /// <summary>
        /// Also called in the own shape, where reverting must change nothing.
        /// </summary>
        private string Return()
        {
            _shape = 0;
            if (Player is { } player)
                player.RevertTransform();
            else
                ((NPCEntity)entity).RevertTransform();
            return "itself";
        }

        /// <summary>
        /// Changes the expectation alone. The entity itself is released by the call that goes with
        /// it, such as SetRiding.
        /// </summary>
        private void LeaveCarrier(Figure[] all)
        {
            if (Array.Find(all, other => other._carries == entity.entityID) is { } carrier)
                carrier._carries = 0;
        }

        private string Carry(Figure[] all, Figure other)
        {
            // Choosing itself, or anybody while it already carries, means putting down; this is
            // also tried with empty hands.
            if (other == this || _carries != 0)
            {
                _carries = 0;
                entity.OnEntityUnAttach();
                return "puts down";
            }

            // Refuses one that is carried already or has a load itself. The latter also rules out
            // a ring, because whoever carries this figure has a load. A chain can still arise,
            // when a carried figure takes up another.
            if (Array.Exists(all, carrier => carrier._carries == other.Entity.entityID || other._carries != 0))
                return "-";
            _carries = other.Entity.entityID;
            entity.OnEntityAttach(_carries, "hand", "");
            return $"carries {_carries}";
        }

        private string ChangeLook(Random random)
        {
            switch (random.Next(6))
            {
                // A plain creature gets its model built again, as after a finished download. For
                // the others 0 falls through to the change of alpha below.
                case 0 when entity is NPCEntity and not PlayerNPCEntity:
                    entity.OnMiniResUpdateComplete(isSuccess: true, args: null);
                    return "its own model comes";
                case 0 or 5:
                    // Switches between 1 and 0.5: 1.5 - 1 = 0.5 and 1.5 - 0.5 = 1. Both are exact
                    // as floats, so FindFault may compare them without a tolerance.
                    _maxAlpha = 1.5f - _maxAlpha;
                    entity.SetMaxAlpha(_maxAlpha);
                    return $"alpha {_maxAlpha}";
                case 1:
                    _isGhost = !_isGhost;
                    if (_isGhost)
                        entity.m_TintModule.m_CurLogicChangeMatName = Ghost;
                    else
                        entity.ClearChangeMaterial(destroy: false);
                    // The material arrives in both cases. If the wish for it has just been
                    // cleared, it comes too late and must not be put on.
                    entity.LoadMaterialResCompleted(Ghost, new Material("World/Character") { Name = Ghost });
                    return $"ghost {_isGhost}";
                case 2:
                    // Dies and comes back to life.
                    entity.SetEntityState(EEntityStateType.EEntityState_Death);
                    entity.SetDeathState(showDeadImmediately: random.Next(2) == 0, killEntityID: 0);
                    // Waits 0, 0.2 or 0.4 seconds, so that the revival meets the dying effect
                    // before its start, on its way or further on.
                    Frames.RunSeconds(random.Next(3) * 0.2);
                    entity.SetReviveState();
                    entity.SetEntityState(EEntityStateType.EEntityState_Normal);
                    return "revives";
                case 3:
                    // Kept on the entity itself, from where States reads it, so there is no field
                    // for it here.
                    entity.is_swim = !entity.is_swim;
                    return $"swims {entity.is_swim}";
                default:
                    if (_buff != 0)
                        entity.buffModule.RemoveBuff(_buff);
                    else
                        entity.buffModule.AddBuff(new BuffNotice(entity.entityID, Stars, RemainTime: -1, AllTime: 0));
                    // Switches between 0 and the id: 12 - 0 = 12 and 12 - 12 = 0. This works
                    // because no entity here has the id 0.
                    _buff = entity.entityID - _buff;
                    return $"stars {_buff != 0}";
            }
        }
    }
}

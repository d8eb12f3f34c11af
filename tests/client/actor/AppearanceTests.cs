/*
 * Tests what an entity wears, rides or has beside it: mounts, wings, headdresses, treasures,
 * companions, shadows and effects, while it is hidden, transformed, seated elsewhere or removed.
 * Each test takes its entities from EntityFixture, whose configuration is the text in Rows, and
 * its models from ActorFixture. Player and User give an entity a loaded body, Ride changes its
 * mount, and a test then runs frames and checks parents, activity or pooling. Attached models load
 * over several frames, so a test that looks at a finished model waits with ActorFixture.Built
 * first.
 */
using System.Numerics;
using Client.Actor;
using Client.Config;
using Client.Entity;
using Client.Presentation;
using Client.Scene;
using Engine;
using Engine.Rendering;
using PBProto;
using Solen.Common.Config;

namespace Tests;

public sealed class AppearanceTests : IDisposable
{
    /// <summary>
    /// The first four are ids of CfgMountSheet rows; Beast is the id of a creature row and of its
    /// art row.
    /// </summary>
    private const int Horse = 1, Tank = 2, Fish = 3, Pony = 4, Beast = 5;

    /// <summary>
    /// Many expected numbers below come from these rows, so a change here changes tests. Every
    /// model is the prefab "beast", which means that models can be told apart by instance or parent
    /// but not by shape.
    /// </summary>
    private const string Rows = """
        CfgMountSheet 1 {
          stage { stage_lv: 1 client_id: 1 }
          seat_info { seat { seat_id: 2 stick_bone: "hip" show_info { ride_role_num: 3 stick_bone: "Bip001 Head" } } }
          client_info_list { id: 1 prefab_name: "beast" mount_stickbone: "hand" scale: 2 show_wing: false zone_effect_id: 1 }
        }
        CfgMountSheet 2 { is_tank: true stage { stage_lv: 1 client_id: 1 } client_info_list { id: 1 prefab_name: "beast" } }
        CfgMountSheet 3 {
          client_info { stand_distance: 1 move_distance: 10 move_time: 0.5 pos_offset: "[0,2,0]" circle_move_time: 0 rotation_speed: 90 }
          stage { stage_lv: 1 client_id: 1 } client_info_list { id: 1 prefab_name: "beast" }
        }
        CfgMountSheet 4 {
          stage { stage_lv: 1 client_id: 1 }
          client_info_list { id: 1 prefab_name: "beast" animator_name: "clips" mount_stickbone: "hand" zone_effect_id: 2 }
        }
        CfgWingSheet 1 {
          client_info {
            prefab_name: "beast" wing_stickbone: "hip" thickness: 0.3 disable_apper: false
            min_show_time: 2 max_show_time: 2 min_hide_time: 8 max_hide_time: 8 appear_anim_time: 0 disappear_anim_time: 1
          }
        }
        CfgQiBaoSkinSheet 1 {
          prefab_name: "beast" animator_name: "clips" stand_anim: "c0" born_anim: "c1" stick_bone_name: "none" local_offset: "[1,2,0]" move_distance: 5
        }
        CfgHeaddressSheet 1 { client_info { headdress_bone: "Bip001 Head" afx_id: 1 prefab { occ: 0 prefab_name: "beast" } } }
        CfgCreatureSheet 5 { client_info { art_id: 5 } }
        CfgCreatureArtSheet 5 { prefab_name: "beast" animator_name: "clips" controller_name: "states" scale: 1 animation_info { name: "c0" } }
        CfgZoneStateEffect 1 { state_effect { name: "run" zone { name: "Untagged" effect_id: 1 } } }
        CfgZoneStateEffect 2 {
          effect_remove_time: 1
          state_effect { name: "c0" eventStartTime: 1 }
          state_effect { name: "c1" eventStartTime: 2 eventLoopInterval: 3 zone { name: "Untagged" effect_id: 1 } }
        }
        ConfAnimationFxSet 1 { effectID_list: 1 }
        ConfEffect 1 { fx_Name: "glow" }
        CfgJianpoSheet 1 { couple_fx { group_id: 1 group_level: 2 fx_id: 12 fx_distance: 3 } }
        CfgJianpoSheet 2 { couple_fx { group_id: 1 group_level: 3 fx_id: 13 fx_distance: 9 } }
        CfgJianpoSheet 3 { couple_fx { group_id: 2 group_level: 2 fx_id: 22 fx_distance: 9 } }
        CfgShuXingGemShowSheet 1 { fx_occ { occu: 1 camp { camp: 1 afx_id: 5 } } fx_occ { occu: 1 camp { camp: 2 afx_id: 6 } } }
        CfgWeaponSoulSheet 1 { fx_occ { occ: 1 spec { camp: 1 afx_id: 5 } } fx_occ { occ: 1 spec { camp: 2 afx_id: 6 } } }
        """;

    /// <summary>
    /// Field initialisers run from top to bottom, so the content package exists before the entities
    /// are made; Dispose goes the other way round. xUnit creates a new object of this class for
    /// each test case, so each gets fresh fixtures.
    /// </summary>
    private readonly ActorFixture _actors = new();
    private readonly EntityFixture _entities = new(Rows);

    /// <summary>
    /// Inactive objects are included, so that models parked in a cache are counted as well.
    /// </summary>
    private static int ViewsInUse => ActorFixture.Actors.rootTransform.Owner.GetComponentsInChildren<ActorInstance>(includeInactive: true).Count;

    public void Dispose()
    {
        _entities.Dispose();
        _actors.Dispose();
    }

    /// <summary>
    /// Horse has scale 2 and the stick bone "hand", so the rider hangs from the hand and is scaled
    /// to 1 / 2 = 0.5 to keep its size in the world.
    /// </summary>
    [Fact]
    public void ARiderKeepsItsSizeAndFindsItsParkedMountAgain()
    {
        EntityFixture.Entities.mountCacheSwtich = true;
        var player = Player(2);
        var body = player.entityDisplay.ActorInstance!;
        var horse = ActorFixture.Built(Ride(player, Horse)!);
        Assert.Equal((true, "hand", 0.5f), (player.isRealRiding, body.trans.Parent!.Name, body.GetActorScale()));

        // Getting off with the cache on only deactivates the horse. The next ride on the same
        // mount must return that very instance, while a ride on another mount sends it to the
        // pool.
        Ride(player, 0);
        Assert.Equal((false, true, 1f), (horse.Owner.IsActive, body.Owner.IsActive, body.GetActorScale()));
        Assert.Same(horse, Ride(player, Horse));
        Assert.True(player.isRealRiding && body.Owner.IsActive);

        Assert.NotSame(horse, Ride(player, Tank));
        // The row of Tank has is_tank set, so the driver's body is switched off while it rides and
        // must return afterwards.
        Assert.True(horse.isInPool && !body.Owner.ActiveSelf);
        Ride(player, 0);
        Assert.True(body.Owner.IsActive);
    }

    /// <summary>
    /// A tank's driver has an inactive body, and a sound below it would be inactive too. Attaching
    /// the same source again during the ride must therefore put it somewhere active.
    /// </summary>
    [Fact]
    public void WhoeverDrivesATankIsHeardFromIt()
    {
        var player = Player(2);
        var source = new SceneObject("sound").AddComponent<SoundPlayer>();
        source.BindSoundData(new SoundInfo(new ConfAudio(), source, player, Vector3.Zero), playSoundEnd: null);
        player.AddAttachSound(source);
        Assert.Same(player.entityDisplay.ActorInstance!.trans, source.Transform.Parent);
        Ride(player, Tank);
        player.AddAttachSound(source);
        Assert.True(source.Owner.IsActive);
    }

    /// <summary>
    /// The horse is parked, then the player rides a tank and gets off while hidden. If that ride
    /// relabelled the parked model as the tank's, the last call would wrongly give back the horse.
    /// </summary>
    [Fact]
    public void AParkedMountNeverTakesTheNameOfOneThatWasNotBuilt()
    {
        EntityFixture.Entities.mountCacheSwtich = true;
        var player = Player(2);
        var horse = Ride(player, Horse);
        Ride(player, 0);
        player.OnChangeShowState(disable: true);
        Ride(player, Tank);
        Ride(player, 0);
        player.OnChangeShowState(disable: false);
        Assert.NotSame(horse, Ride(player, Tank));
    }

    /// <summary>
    /// Seat 0 takes the mount's own stick bone. Seat 2 takes "hip" from its seat entry, but with 3
    /// riders the show_info for that number replaces it by the head. Seat 7 has no entry and ends
    /// on "mount_2".
    /// </summary>
    [Theory]
    [InlineData(0, 3, "hand")]
    [InlineData(2, 2, "hip")]
    [InlineData(2, 3, "Bip001 Head")]
    [InlineData(7, 3, "mount_2")]
    public void TheSeatGoesByTheNumberOfRiders(int seat, int riders, string bone)
    {
        var player = Player(2);
        // The ride starts with a count of 1, so the bone checked at the end depends on the later
        // update of the number of riders.
        player.SetRiding(Horse, stageLv: 1, silence: true, seat, rideRoleCount: 1);
        ActorFixture.Built(player.mountModule!.mountInstance!);
        player.OnUpdateMountRideNum(riders);
        Assert.Equal(bone, player.entityDisplay.ActorInstance!.trans.Parent!.Name);
    }

    /// <summary>
    /// Sitting down behind a driver must end a jump under way. The check in the middle proves that
    /// the jump had really begun, as the last one would otherwise hold without any effect of the
    /// seat.
    /// </summary>
    [Fact]
    public void WhoeverGetsOnBehindInTheMiddleOfAFallSits()
    {
        var (driver, passenger) = (Player(2), Player(3));
        ActorFixture.Built(Ride(driver, Horse)!);
        passenger.moveModule.mMoveJumpModule.OnJumpStart();
        Assert.True(passenger.moveModule.isJumping);
        passenger.SetMultiMountRide(2, "hip", change_data: true);
        Assert.Equal((true, false), (passenger.isRiding, passenger.moveModule.isJumping));
    }

    /// <summary>
    /// Removing the driver must release the passenger with its body still active and out of the
    /// pool, although that body hung on a mount that goes away.
    /// </summary>
    [Fact]
    public void ADriverWhoGoesPutsThePassengersDownAndForgetsThem()
    {
        var (driver, passenger) = (Player(2), Player(3));
        ActorFixture.Built(Ride(driver, Horse)!);
        passenger.SetMultiMountRide(2, "hip", change_data: true);

        EntityFixture.Entities.ClearEntity(2);
        Assert.False(passenger.isRiding);
        Assert.True(passenger.entityDisplay.ActorInstance is { isInPool: false, Owner.IsActive: true });

        // The new player 4 is the same object as the removed driver, so entities are reused. A
        // passenger list left over from its former life would seat player 3 again on the next
        // ride.
        Assert.Same(driver, Player(4));
        Ride(driver, Horse);
        Assert.False(passenger.isRiding);
    }

    /// <summary>
    /// Hiding and showing a driver brings its mount back and seats passengers again. The passenger
    /// has moved from driver 2 to driver 4, so the return of the first mount must not pull it back.
    /// </summary>
    [Fact]
    public void AMountThatComesBackSeatsOnlyWhoStillSatThere()
    {
        var (driver, other, passenger) = (Player(2), Player(4), Player(3));
        ActorFixture.Built(Ride(driver, Horse)!);
        ActorFixture.Built(Ride(other, Horse)!);
        passenger.SetMultiMountRide(2, "hip", change_data: true);
        passenger.SetMultiMountRide(4, "hip", change_data: true);
        HideAndShow(driver);
        Assert.Equal(4, passenger.driverEntityID);

        // The new entity has the same id 3 as the one that sat there but never took a seat, so
        // matching by id alone would seat it.
        EntityFixture.Entities.ClearEntity(3);
        passenger = Player(3);
        HideAndShow(other);
        Assert.Equal((true, false), (other.isRiding, passenger.isRiding));

        static void HideAndShow(PlayerEntity player)
        {
            player.SetLogicShow(false);
            player.SetLogicShow(true);
        }
    }

    /// <summary>
    /// The passenger goes from a mount that hides wings straight to another one, without getting
    /// off between them. The wings must then follow the second mount's rule rather than stay hidden
    /// by the first.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverChangesToAnotherMountHasWingsIfThatAllowsThem(bool allowsWings)
    {
        var (driver, other, passenger) = (Player(2), Player(4), Player(3));
        ActorFixture.Built(Ride(driver, Horse)!);
        ActorFixture.Built(Ride(other, Fish)!);
        // The flag is set on the module itself, as the row of Fish is the same for both cases.
        other.mountModule!.rideHideWing = !allowsWings;
        passenger.wingModule!.ChangeWing(1);
        var wing = ActorFixture.Built(passenger.wingModule.wingInstance!);
        passenger.SetMultiMountRide(2, "hip", change_data: true);
        Assert.False(wing.Owner.ActiveSelf);
        passenger.SetMultiMountRide(4, "hip", change_data: true);
        Assert.Equal(allowsWings, wing.Owner.ActiveSelf);
    }

    /// <summary>
    /// The passenger's own horse is loaded before it sits down behind the driver. After getting
    /// off, its body must hang from that horse's hand, again at 1 / 2 of its scale, not stand on
    /// the ground.
    /// </summary>
    [Fact]
    public void WhoeverGetsOffBehindSitsOnTheMountThatItHasCalledMeanwhile()
    {
        var (driver, passenger) = (Player(2), Player(3));
        ActorFixture.Built(Ride(driver, Horse)!);
        var own = ActorFixture.Built(Ride(passenger, Horse)!);
        passenger.SetMultiMountRide(2, "hip", change_data: true);
        passenger.SetMultiMountRest(2, change_data: true);
        var body = passenger.entityDisplay.ActorInstance!;
        Assert.Equal((own.GetBoneByName("hand"), 0.5f), (body.trans.Parent, body.GetActorScale()));
    }

    /// <summary>
    /// Wings and headdress are put on during a ride. Rider and mount both have a bone called
    /// "Bip001 Head", so the last check compares the bone itself and not its name.
    /// </summary>
    [Fact]
    public void WhatIsPutOnInTheSaddleSitsOnTheRider()
    {
        var player = Player(2);
        Ride(player, Horse);
        player.wingModule!.ChangeWing(1);
        player.headDressMoudle!.ChangeHeadDress(1);
        var wing = ActorFixture.Built(player.wingModule.wingInstance!);
        // The delay of 0.1 seconds is over after 0.3, yet the wings must stay hidden, because
        // Horse has show_wing false. They appear only after getting off.
        player.DelayShowWing(0.1f);
        Frames.RunSeconds(0.3);
        Assert.False(wing.Owner.ActiveSelf);

        Ride(player, 0);
        Assert.True(wing.Owner.IsActive);
        Assert.Same(player.GetBoneByName("Bip001 Head"), player.headDressMoudle.HeadDressInstance?.trans.Parent);
    }

    /// <summary>
    /// During a transformation the display holds the creature's model, while the player's own body
    /// is kept aside. Wings put on now must go below the own body, and a headdress taken off now
    /// must not show again after the return.
    /// </summary>
    [Fact]
    public void WhatChangesInACreaturesShapeChangesOnTheOwnBody()
    {
        EntityFixture.Entities.fabaoCacheSwtich = true;
        var player = Player(2);
        var body = player.entityDisplay.ActorInstance!;
        player.headDressMoudle!.ChangeHeadDress(1);
        var headdress = player.headDressMoudle.HeadDressInstance!;
        player.Transform2Npc(Beast, 0, show_jump: false);
        ActorFixture.Built(player.entityDisplay.ActorInstance!);
        player.wingModule!.ChangeWing(1);
        player.headDressMoudle.ChangeHeadDress(0);
        Assert.True(player.wingModule.wingInstance!.trans.IsBelow(body.trans));

        player.RevertTransform();
        Assert.Equal((true, false), (player.wingModule.wingInstance.trans.IsBelow(body.trans), headdress.Owner.IsActive));
    }

    /// <summary>
    /// A hidden player's attachments are made as fakes. Showing the player must load the real
    /// models, and the headdress must also get the one effect that its row names with afx_id.
    /// </summary>
    [Fact]
    public void WhatAFakeWasGivenShowsWhenItBecomesReal()
    {
        var player = Player(2);
        player.OnChangeShowState(disable: true);
        player.headDressMoudle!.ChangeHeadDress(1);
        player.SetFollow(Fish, stageLv: 1, silence: true);
        player.OnChangeShowState(disable: false);
        Assert.All([player.headDressMoudle.HeadDressInstance!, player.followMountMoudle!.mountInstance!],
            model => Assert.True(ActorFixture.Built(model).actorObj!.IsActive));
        Assert.Equal(1, EffectsOn(player.headDressMoudle.HeadDressInstance));
    }

    /// <summary>
    /// The lock is taken while visible and released while hidden. The flag is read on the character
    /// instance before the player is shown again.
    /// </summary>
    [Fact]
    public void ALockThatEndsWhileItsOwnerIsHiddenDoesNotComeBack()
    {
        var player = Player(2);
        player.LockLayer2(lock_layer: true);
        player.OnChangeShowState(disable: true);
        player.LockLayer2(lock_layer: false);
        Assert.False(player.entityDisplay.characterInstance!.lockLayer2);
    }

    /// <summary>
    /// Clearing the effects on the model happens without the module's knowledge.
    /// ResetZoneEffectInfo makes it forget the effect it had placed, so that the same "run" event
    /// places one again, and exactly one.
    /// </summary>
    [Fact]
    public void GroundEffectsReturnAfterThePlayerHasDressedAnew()
    {
        var user = User();
        Ride(user, Horse);
        var ground = new EntityZoneEffectModule(user);
        ground.OnAnimationEventNotify("run");
        Assert.Equal(1, EffectsOn(user.curInstance));

        user.curInstance!.ClearActorAllFx();
        ground.ResetZoneEffectInfo();
        ground.OnAnimationEventNotify("run");
        Assert.Equal(1, EffectsOn(user.curInstance));
    }

    /// <summary>
    /// Pony uses zone effect row 2, where "c1" places an effect in the zone and "c0" has no zone
    /// entry, so standing adds nothing new and the old effect has to go.
    /// </summary>
    [Fact]
    public void DustSettlesAlthoughTheLastStepsFadeOutOverStanding()
    {
        var user = User();
        var pony = ActorFixture.Built(Ride(user, Pony)!);
        var ground = new EntityZoneEffectModule(user);
        ground.RegisterAniEvent(pony);
        pony.SetAnimationEventNotify(ground.OnAnimationEventNotify);
        pony.PlayAnimation("c1");
        Frames.RunSeconds(0.4);
        Assert.Equal(1, EffectsOn(pony));

        // Clip "c1" lasts one second and has run for 0.4, so it is not yet over when the fade to
        // "c0" starts and could still raise events.
        pony.PlayAnimation("c0", crossFadeTime: 600);
        Frames.RunSeconds(0.5);
        Assert.Equal(0, EffectsOn(pony));
    }

    /// <summary>
    /// The effect is attached to the first look. The notice that resources have arrived makes the
    /// model load its own look, and the same instance, once built again, must still carry exactly
    /// one effect.
    /// </summary>
    [Fact]
    public void ACreatureKeepsItsEffectsWhenItsOwnLookTakesAStandInsPlace()
    {
        var record = EntityFixture.Record(10, EEntityType.NPC);
        record.sheet_id = Beast;
        var beast = (NPCEntity)EntityFixture.Entities.AddEntity(10, EEntityType.NPC, record)!;
        var model = ActorFixture.Built(beast.entityDisplay.characterInstance!);
        beast.AddAttachFx(1);
        beast.OnMiniResUpdateComplete(isSuccess: true, args: null);
        Assert.Equal(1, EffectsOn(ActorFixture.Built(model)));
    }

    /// <summary>
    /// Detaching everything from the body returns the wing's view to the pool, while the module
    /// still refers to it. The next view requested is that same object, now a body for somebody
    /// else, so taking the wings off must not send it back to the pool.
    /// </summary>
    [Fact]
    public void AModuleLeavesAModelAloneThatThePoolHasGivenToSomebodyElse()
    {
        var player = Player(2);
        player.wingModule!.ChangeWing(1);
        var wing = player.wingModule.wingInstance!;
        player.entityDisplay.ActorInstance!.UnattachAll();
        Frames.RunSeconds(0.1);
        Assert.Same(wing, ActorFixture.Build());

        player.wingModule.ChangeWing(0);
        Assert.False(wing.isInPool);
    }

    /// <summary>
    /// Equal minimum and maximum times make the course predictable: 2 seconds shown, 1 second of
    /// fading, 8 seconds away. The worn wings follow the module, the copy follows its own
    /// WingAlphaEffect.
    /// </summary>
    [Fact]
    public void WingsStayAwayForTheirTimeButThoseOfACopyComeBackSooner()
    {
        var player = Player(2);
        player.wingModule!.ChangeWing(1);
        var sheet = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgWingSheet>(1);
        List<string>? missing = null;
        var copy = WingModule.CreateInstance(ref sheet, default, default, ref missing, effectList: null, layer: 0, default, autoAlphaEffect: true)!;
        var (worn, shown) = (ActorFixture.Built(player.wingModule.wingInstance!), ActorFixture.Built(copy));
        // Building took some frames, so both clocks are set back at the same moment before time is
        // measured.
        player.wingModule.ResetAnim();
        copy.GetComponent<WingAlphaEffect>()!.ResetAnim();

        Frames.RunSeconds(2.5);
        // At 2.5 seconds half of the one-second fade is over, hence an alpha near 0.5.
        Assert.All([worn, shown], wing => Assert.InRange(wing.alpha_val, 0.4f, 0.6f));
        // The steps add up to 3.5, 8.5 and 10.3 seconds. Both are gone at first, then only the
        // copy is back, and last the worn wings, whose 8 seconds count from the start of the fade:
        // 2 + 8 = 10.
        foreach (var (seconds, isWornThere, isCopyThere) in ((double, bool, bool)[])[(1, false, false), (5, false, true), (1.8, true, true)])
        {
            Frames.RunSeconds(seconds);
            Assert.Equal((isWornThere, isCopyThere), (worn.actorObj!.IsActive, shown.actorObj!.IsActive));
        }
        // The row has an appear_anim_time of 0, so the wings return at full alpha without fading
        // in.
        Assert.Equal(1, worn.alpha_val);
    }

    /// <summary>
    /// Fish has stand_distance 1, move_distance 10 and move_time 0.5. An owner 0.5 away leaves it
    /// standing, one 5 away draws it 5 * 0.1 / 0.5 = 1 in the update, and one 20 away makes it jump
    /// the whole distance.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0)]
    [InlineData(5, 1)]
    [InlineData(20, 20)]
    public void AFollowMountStaysGlidesOrJumpsAlsoWithoutAnIdleTime(float ownerMoves, float mountMoves)
    {
        var player = Player(2);
        player.SetFollow(Fish, stageLv: 1, silence: true);
        player.forward = Vector3.UnitZ;
        var module = player.followMountMoudle!;
        module.PlayerInstanceLoaded();
        // An update without time puts the mount at its starting place, so that the next one
        // measures only the owner's move.
        module.OnUpdate(deltaTime: 0);

        player.SetPosition(new Vector3(ownerMoves, 0, 0));
        player.forward = Vector3.UnitX;
        module.OnUpdate(deltaTime: 0.1f);
        Assert.Equal(0, Vector3.Distance(new Vector3(mountMoves, 2, 0), module.mountInstance!.trans.Position), 0.001);
        // The owner turns by 90 degrees, but at a rotation_speed of 90 per second the mount
        // manages only 9 in 0.1 seconds.
        Assert.Equal(9, module.mountInstance.trans.EulerAngles.Y, 1.0);
    }

    /// <summary>
    /// The three passes show, hide and show the owner again. The first proves that there is a
    /// shadow to lose; the check accepts any enabled shadow in the scene.
    /// </summary>
    [Fact]
    public void ACompanionHasItsShadowAgainWhenItsOwnerIsShown()
    {
        var player = Player(2);
        player.InitShadowModule();
        player.SetFollow(Fish, stageLv: 1, silence: true);
        foreach (bool isHidden in (bool[])[false, true, false])
        {
            player.OnChangeShowState(isHidden);
            player.UpdateShadowModule();
            Frames.RunSeconds(0.05);
            Assert.Equal(!isHidden, SceneObject.FindComponents<ShadowMesh>().Exists(mesh => mesh.GetComponent<MeshRenderer>()!.Enabled));
        }
    }

    /// <summary>
    /// Shadows are switched off before the companion exists, so its new shadow must take over the
    /// present state instead of starting visible.
    /// </summary>
    [Fact]
    public void ACompanionThatComesWhileShadowsAreAwayHasNoneEither()
    {
        var player = Player(2);
        player.InitShadowModule();
        EntityFixture.Entities.ChangeAllShadowShowState(active: false, containUser: true);
        player.SetFollow(Fish, stageLv: 1, silence: true);
        player.UpdateShadowModule();
        Frames.RunSeconds(0.05);
        Assert.DoesNotContain(SceneObject.FindComponents<ShadowMesh>(), static mesh => mesh.GetComponent<MeshRenderer>()!.Enabled);
    }

    /// <summary>
    /// The treasure stands at its local offset (1, 2, 0) from an owner facing along z. Wing 1 has a
    /// thickness of 0.3, which moves it back by that much, to z = -0.3.
    /// </summary>
    [Fact]
    public void ATreasureKeepsClearOfTheWings()
    {
        var player = Player(2);
        player.forward = Vector3.UnitZ;
        player.qiBaoModule!.ChangeQiBao(1, wingId: 1);
        Frames.RunSeconds(0.5);
        Assert.Equal(0, Vector3.Distance(new Vector3(1, 2, -0.3f), player.qiBaoModule.QibaoInstance!.trans.Position), 0.001);
    }

    /// <summary>
    /// The performance uses "c1", which lasts one second and does not loop, so it must be kept
    /// going for 2.5 seconds while the owner walks beside it.
    /// </summary>
    [Fact]
    public void ATreasurePerformsForItsTimeAlsoBesideAWalkingOwner()
    {
        var player = Player(2);
        player.qiBaoModule!.ChangeQiBao(1, wingId: 0);
        var treasure = ActorFixture.Built(player.qiBaoModule.QibaoInstance!);
        player.qiBaoModule.PlayQiBaoAction(time: 2.5f);
        List<string> clips = [];
        for (int step = 1; step <= 30; step++)
        {
            player.SetPosition(new Vector3(0.1f * step, 0, 0));
            Frames.RunSeconds(0.1);
            clips.Add(treasure.GetCurPlayAnimationName());
        }
        // Entry n is taken after (n + 1) * 0.1 seconds: index 22 is 2.3 seconds, still within the
        // performance, and the last is 3.0. The moments around 2.5 are left open, because the end
        // may fall a few frames off.
        Assert.Equal(("c1", "c0"), (clips[22], clips[^1]));
        Assert.DoesNotContain("c0", clips[..22]);
    }

    /// <summary>
    /// The two settings are opposite in both cases, so code that reads the one for other players
    /// fails either way.
    /// </summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void TheOwnTreasureGoesByItsOwnSetting(bool own, bool others)
    {
        var user = User();
        user.qiBaoModule!.ChangeQiBao(1, wingId: 0);
        (EntityFixture.Entities.showUserQiBao, EntityFixture.Entities.showQiBao) = (own, others);
        user.OnChangeShowState(disable: true);
        user.qiBaoModule.ChangeQiBao(1, wingId: 1);
        // A hidden user's treasure is a fake whatever the settings say; they decide only once the
        // user is shown.
        Assert.True(user.qiBaoModule.QibaoInstance!.isFake);
        user.OnChangeShowState(disable: false);
        Assert.Equal(!own, user.qiBaoModule.QibaoInstance!.isFake);
    }

    /// <summary>
    /// The headdress is created while the switch is off, so it starts as a fake. Turning the switch
    /// on must make that existing instance real at once, without another change of headdress or a
    /// frame in between.
    /// </summary>
    [Fact]
    public void ANewHeaddressStaysAwayWhileHeaddressesAreSwitchedOff()
    {
        var user = User();
        EntityFixture.Entities.showUserHeadDress = false;
        user.headDressMoudle!.ChangeHeadDress(1);
        Assert.True(user.headDressMoudle.HeadDressInstance!.isFake);
        EntityFixture.Entities.showUserHeadDress = true;
        Assert.False(user.headDressMoudle.HeadDressInstance.isFake);
    }

    /// <summary>
    /// Removing an entity must release what hangs on it, what is parked in the caches and what has
    /// not finished loading; that is why nothing but the body is waited for here.
    /// </summary>
    [Fact]
    public void AnOwnerWhoGoesTakesParkedAndLoadingModelsAlong()
    {
        var entities = EntityFixture.Entities;
        entities.mountCacheSwtich = entities.fabaoCacheSwtich = true;
        int before = ViewsInUse;
        var player = Player(2);
        Ride(player, Horse);
        Ride(player, 0);
        player.headDressMoudle!.ChangeHeadDress(1);
        player.headDressMoudle.ChangeHeadDress(0);
        player.wingModule!.ChangeWing(1);
        player.qiBaoModule!.ChangeQiBao(1, wingId: 1);
        player.SetFollow(Fish, stageLv: 1, silence: true);
        // The six are the body, the parked horse, the parked headdress, the wings, the treasure
        // and the companion.
        Assert.Equal(before + 6, ViewsInUse);

        entities.ClearEntity(2);
        Frames.RunSeconds(0.5);
        Assert.Equal(before, ViewsInUse);
        // Views back in the pool are not enough: no resource key may remain in use either.
        Assert.Empty(ActorFixture.UsedKeys);
    }

    /// <summary>
    /// Row 1 has level 2, effect 12 and reach 3. With row 2 of the same group the lower level wins,
    /// and a distance of exactly 3 still counts. At 4 its reach decides, not the 9 of row 2. Row 3
    /// is of another group, so nothing is shared.
    /// </summary>
    [Theory]
    [InlineData(2, 3, 12)]
    [InlineData(2, 4, 0)]
    [InlineData(3, 1, 0)]
    public void SpousesShareTheEffectOfTheLowerLevel(int otherRow, float distance, int shared)
    {
        // Each player names the other as spouse.
        var (one, other) = (Player(2, spouse: 3), Player(3, spouse: 2));
        other.SetPosition(new Vector3(distance, 0, 0));
        one.jianpoModule!.ChangeJianpoFxID(1);
        other.jianpoModule!.ChangeJianpoFxID(otherRow);
        Assert.Equal((shared, shared), (one.jianpoModule.GetCoupleFxId(), other.jianpoModule.GetCoupleFxId()));
    }

    /// <summary>
    /// Both tables list the same occupation twice, with camp 1 in the first entry and camp 2 in the
    /// second. The gem lookup goes on to the second and finds 6, while the soul lookup stops at the
    /// first and gives 0 for camp 2.
    /// </summary>
    [Fact]
    public void GemsSearchEveryEntryOfAnOccupationAndSoulsOnlyTheFirst()
    {
        Assert.Equal(6, WeaponSXShowConfigManager.GetInstance().GetWeaponSXFx(1, occ: 1, camp: 2));
        Assert.Equal(5, WeaponSoulConfigManager.GetInstance().GetWeaponSoulFxList(occ: 1, 1, camp: 1, specId: 0));
        Assert.Equal(0, WeaponSoulConfigManager.GetInstance().GetWeaponSoulFxList(occ: 1, 1, camp: 2, specId: 0));
    }

    /// <summary>
    /// Adds an entity and replaces the display it came with by a loaded body, so tests need not
    /// wait for it. Disposing comes before binding, so that the former content is released first. A
    /// spouse of 0 means none.
    /// </summary>
    private static PlayerEntity Player(int id, int spouse = 0)
    {
        var record = EntityFixture.Record(id, EEntityType.Player);
        record.role_main_data = new PBRoleMainData { role_id = id, marry_data = new() { partener_id = spouse } };
        var player = (PlayerEntity)EntityFixture.Entities.AddEntity(id, EEntityType.Player, record)!;
        player.isAlwaysVisibility = true;
        player.entityDisplay.Dispose();
        player.entityDisplay.BindInstance(ActorFixture.Build());
        return player;
    }

    /// <summary>
    /// The user already exists in the entity fixture, so only its body is exchanged.
    /// </summary>
    private static UserEntity User()
    {
        var user = EntityFixture.Entities.userEntity!;
        user.entityDisplay.Dispose();
        user.entityDisplay.BindInstance(ActorFixture.Build());
        return user;
    }

    /// <summary>
    /// Looks only at effect ids 1 to 20. The model should not be null: an id without an effect also
    /// yields null and would be counted as a match.
    /// </summary>
    private static int EffectsOn(ActorInstance? model)
        => Enumerable.Range(1, 20).Count(id => AttachedFxManager.GetInstance().GetAttachedFx(id)?.actorInstance == model);

    /// <summary>
    /// Mount 0 means getting off. Math.Sign turns it into stage 0 and a positive id into stage 1,
    /// the only stage in the rows. The returned model may still be loading, and can be null when
    /// there is no mount.
    /// </summary>
    private static CharacterInstance? Ride(PlayerEntity player, int mount)
    {
        player.SetRiding(mount, stageLv: Math.Sign(mount), silence: true, seatId: 0, rideRoleCount: 0);
        return player.mountModule!.mountInstance;
    }
}

/*
 * Tests characters whose movement or presence depends on the player: pets, following creatures and
 * market stalls. Steps runs the parts in order on the training ground, then in the meadow and
 * finally on a pier in town. Pets are spawned through the server, while followers and stalls are
 * made directly in their client managers, and Body finds the present body for an id. Each part
 * that makes followers on the training ground alone clears them at its end, but the stall limit
 * and the meadow stall set up in PassStalls are still in force when ChangeScene runs.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Core;
using Client.Entity;
using Client.Script;
using Client.UI;
using Engine;
using Engine.Window;
using PBProto;

namespace Watched;

/// <summary>Pets go with their owners, three followers walk in a chain up the stairs, and stalls come and go with the distance.</summary>
public sealed class FollowersScene : KindsScene
{
    /// <summary>
    /// Fox and Fawn are pet ids, Carp and Deer mount ids; the two kinds are numbered separately, so
    /// equal values do not clash.
    /// </summary>
    private const int Fox = 1, Fawn = 2, Carp = 2, Deer = 1, Town = 1001, Meadow = 1002;

    /// <summary>
    /// Any missing link from the instance to the name gives null and so false, which lets a wait go
    /// on while a model loads. The body itself must exist.
    /// </summary>
    private static bool IsA(int id, string model) => Body(id)!.curInstance?.actorObj?.Name.Contains(model) == true;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return WalkWithPets();
        yield return LeadAChain();
        yield return PartInTheSaddle();
        yield return PartInTheWater();
        yield return PassStalls();
        yield return ChangeScene();
        yield return StandOnPier();
    }

    private IEnumerator WalkWithPets()
    {
        var other = Server.World.SpawnBot(Me.Scene!, "Reed", At(54, 26));
        var theirs = SpawnPet(other, new PBPetMainData { pet_sheet_id = Fox, pet_skin_index = 1 });
        var fox = SpawnPet(Me, new PBPetMainData { pet_sheet_id = Fox });
        var carp = SpawnPet(Me, new PBPetMainData { pet_entity_type = EPetEntityType.EPetEntity_Mount, mount_id = Carp });
        yield return Appear(theirs.Id, fox.Id, carp.Id);
        // The other player's pet is moved by the server, whereas the user's two pets follow by
        // themselves and report their moves.
        Server.World.WalkTo(theirs, At(48, 31), speed: 5);
        yield return Watch.Hold(Key.W, 1.5);
        yield return Watch.Picture("1-pets");
        yield return Watch.Until(() => Vector3.Distance(Body(theirs.Id)!.position, At(48, 31)) < 0.5f, "the other's pet should go where the server sends it");
        yield return Within(4, () => Apart(Body(fox.Id)!, User) < 4.5f && Apart(Body(carp.Id)!, User) < 2.5f, "the own pets should keep up");
        Watch.Check(Body(carp.Id)!.position.Y > Floor + 0.5f, "the mount pet should float");
        var reports = Server.Received.Of<PBMsgSceneEntityMoveReport>(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MOVE_REPORT).FindAll(report => !report.user);
        // Reports not marked as the user's own come from pets; two different types mean that both
        // the fox and the mount pet have sent some.
        Watch.Check(reports.DistinctBy(report => report.pet_entity_type).Count() == 2, "both should report their moves");

        const int Idle = (int)EAniStateType.XiuXian;
        var pet = (UserPetEntity)Body(fox.Id)!;
        // Gives null while nothing has come for this pet, and the patterns below then fail, so
        // they keep waiting or report an error.
        PBMsgSceneEntityMoveReport? LastReport() => Server.Received.Of<PBMsgSceneEntityMoveReport>(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MOVE_REPORT)
            .FindLast(report => !report.user && report.pet_entity_type == pet.petEntityType);
        // Drops the reports of the first walk, which could otherwise satisfy the wait for a
        // running fox.
        Server.Received.Clear();
        Input.FeedKey(Key.W, down: true);
        yield return Watch.Until(() => LastReport() is { speed: > 0 }, "the fox should run after its owner, and the others should hear of it");
        pet.PlayPartnerAction(Idle, show_time: 1.5f);
        // The owner walks on while the show runs, so a pet that still followed would have left
        // this exact spot. The check comes after 1.3 of the 1.5 seconds, before the show ends.
        var stage = pet.position;
        yield return Watch.Seconds(1.3);
        Input.FeedKey(Key.W, down: false);
        LetServerAnswer();
        Watch.Check(pet.position == stage && (int)pet.stateManager.curState == Idle, $"a pet that gives a show should stay behind for it, not be in {pet.stateManager.curState}");
        Watch.Check(LastReport() is { speed: 0 }, "and the others should hear that it has stopped");
        yield return Within(4, () => Body(fox.Id) is UserPetEntity { GivesShow: false } && Apart(Body(fox.Id)!, User) < 4.5f, "and come after it");

        CallHostFromLua.OnEntityPetChange(fox.Id, pet_id: Fawn, skin_index: 0);
        CallHostFromLua.OnEntityPetChange(theirs.Id, pet_id: Fox, skin_index: 0);
        // The mount pet is changed to the mount it already is, so this covers a change to the same
        // model.
        CallHostFromLua.OnEntityFollowMountChange(carp.Id, mount_id: Carp, stage_lv: 0);
        yield return Within(4, () => IsA(fox.Id, "deer") && IsA(theirs.Id, "fox") && IsA(carp.Id, "carp"), "each should be what it was changed to");
        yield return Watch.Hold(Key.W, 1);
        yield return Watch.Seconds(1);
        Watch.Check(Apart(Body(fox.Id)!, User) < 4.5f && Body(fox.Id)!.m_CurAlpha == 1, "the new pet should keep up as well");
        yield return Watch.Picture("1-changed");

        var rebuilt = (PetEntity)Body(theirs.Id)!;
        // Builds the pet again twice over. If a rebuild took a further share of the budget, the
        // counts at the end of this part would stay above zero.
        rebuilt.OnMiniResUpdateComplete(isSuccess: true, args: null);
        rebuilt.BuildMountPet(Carp, stageLv: 0, resetPos: true);
        // The key is held so that the pets are following at the moment they are removed.
        Input.FeedKey(Key.W, down: true);
        Array.ForEach([theirs, fox, carp, other], Server.World.Remove);
        // Already gone is accepted too, as the fade may be over before this is looked at.
        yield return Watch.Require(() => Body(fox.Id) is null or { m_AlphaEndDestory: true }, "the fox should begin to fade");
        LetServerAnswer();
        // Reports sent before the fade are let in and then dropped; whatever is found afterwards
        // was sent by a pet already on its way out.
        Server.Received.Clear();
        yield return Watch.Require(() => Entities.allEntity.Count == 1, "all should go");
        Input.FeedKey(Key.W, down: false);
        LetServerAnswer();
        Watch.Check(!Server.Received.Of<PBMsgSceneEntityMoveReport>(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MOVE_REPORT).Exists(report => !report.user),
            "pets that were sent away should report nothing");
        Watch.Check(Entities.realPlayerEntityCount == 0 && Entities.realPetCount == 0, "a pet that was rebuilt should leave the show budget as it was");
    }

    private IEnumerator LeadAChain()
    {
        var manager = ClientEntityManager.GetInstance();
        yield return GoTo(14, 46);
        // The order matters: each new follower is expected to walk behind the one made before it,
        // the first behind the user.
        int[] chain = [.. new[] { Elder, Guard, Child }.Select(Follow)];
        // Told to sit before its body exists and to stand as soon as it does. The later check,
        // made once all have appeared, shows that the older order does not come back with the
        // model.
        manager.SetClientEntityStateID(Elder, (int)EAniStateType.DaZuo, force: false);
        yield return Watch.Require(() => Body(chain[0]) != null, "the elder should come");
        manager.SetClientEntityStateID(Elder, (int)EAniStateType.ZhanLi, force: false);
        yield return Appear(chain);
        Watch.Check(Body(chain[0])!.stateManager.curState != EAniStateType.DaZuo, "who is told to stand should not sit down with its model");
        yield return Watch.Hold(Key.W, 4);
        yield return Watch.Picture("2-chain");
        yield return Watch.Hold(Key.W, 3);
        yield return Watch.Seconds(2);
        // Starts with the user and then moves down the chain, so each follower is measured against
        // its own leader and not against the user.
        CharacterEntity leader = User;
        foreach (var follower in chain.Select(id => Body(id)!))
        {
            Watch.Check(manager.GetClientEntityByEntityID(follower.entityID)!.followEntity == leader, "each should follow the one before it");
            Watch.Check(SceneObject.FindComponents<HeadInfoUpdater>().Exists(plate => plate.m_EntityId == follower.entityID && plate.m_bShow),
                "each should have a name plate");
            // More than 3 above the ground means that the follower has climbed the stairs and not
            // stayed at their foot.
            Watch.Check(Apart(follower, leader) < 6.5f && follower.position.Y > Floor + 3, $"one stayed at {follower.position}, behind {leader.position}");
            leader = follower;
        }

        Client.Presentation.CameraControl.instance!.currentAngleY = 180;
        yield return Watch.Seconds(0.3);
        yield return Watch.Picture("3-arrived");
        // The next part makes the elder and the guard again, so none may be left over.
        manager.DestoryAllEntity();
    }

    /// <summary>
    /// Makes a follower for the training ground and returns its entity id, which Body understands.
    /// The manager's UpdateEntity and SetClientEntityStateID take the creature's id instead.
    /// </summary>
    private static int Follow(int creature)
    {
        ClientEntityManager.GetInstance().InitClientEntity(creature, $"{Training}", isFollow: true, Training, Vector3.Zero, angle: 0, out int id);
        return id;
    }

    private IEnumerator PartInTheSaddle()
    {
        var manager = ClientEntityManager.GetInstance();
        yield return GoTo(50, 24);
        (int elder, int guard) = (Follow(Elder), Follow(Guard));
        yield return Appear(elder, guard);
        User.SetRiding(Deer, 1, silence: true, seatId: 0, rideRoleCount: 0);
        yield return Within(4, () => Body(elder) == null && Body(guard) == null, "followers should be out of sight while the player rides");
        // The user is still mounted here, so the two must come back because they stopped
        // following, not because the ride ended.
        manager.UpdateEntity(Elder, isFollow: false);
        manager.UpdateEntity(Guard, isFollow: false);
        yield return Appear(elder, guard);
        Watch.Check(Apart(Body(elder)!, User) > 1.5f && Apart(Body(guard)!, User) > 1.5f && Apart(Body(elder)!, Body(guard)!) > 1,
            "those who follow no more should stand around the mount");
        yield return Watch.Picture("3-parted");
        // Now the other way round: following is switched on during the ride, and the guard may
        // only return after the user dismounts.
        manager.UpdateEntity(Guard, isFollow: true);
        yield return Within(4, () => Body(guard) == null, "whoever begins to follow a rider should go out of sight");
        User.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
        yield return Appear(elder, guard);
        manager.DestoryAllEntity();
    }

    private IEnumerator PartInTheWater()
    {
        var manager = ClientEntityManager.GetInstance();
        yield return GoTo(60, 76, yaw: 90);
        (int elder, int guard) = (Follow(Elder), Follow(Guard));
        yield return Appear(elder, guard);
        yield return Watch.Hold(Key.W, 3.5);
        yield return Within(4, () => User.m_IsSwim && Body(elder) == null && Body(guard) == null, "followers should be out of sight while the player swims");
        manager.UpdateEntity(Elder, isFollow: false);
        manager.UpdateEntity(Guard, isFollow: false);
        yield return Appear(elder, guard);
        yield return Watch.Seconds(0.5);
        // The user is swimming, so its position plus its height out of the water gives the
        // surface.
        float surface = User.position.Y + User.swim_out_water_height;
        foreach (var body in new[] { Body(elder)!, Body(guard)! })
            Watch.Check(body.position.Y > surface - body.swim_in_water_height / 2, $"those who follow no more should wait ashore, not {surface - body.position.Y} deep");
        Watch.Check(Apart(Body(elder)!, Body(guard)!) > 1, "and not in each other");
        manager.DestoryAllEntity();
    }

    /// <summary>
    /// A stall appears within the near distance and goes beyond the far one; in between it stays as
    /// it was. The part checks this, then moving a stall, the limit on shown stalls, and a
    /// reconnection.
    /// </summary>
    private IEnumerator PassStalls()
    {
        var stalls = BaitanEntityManager.GetInstance();
        (float near, float far) = (stalls.GetInVisionDistance(), stalls.GetOutVisionDistance());
        int[] row = [.. Enumerable.Range(0, 3).Select(i => stalls.CreateBaitanEntity(Stall, Training, At(67 + 3 * i, 12), -MathF.PI / 2))];
        int elsewhere = stalls.CreateBaitanEntity(Stall, Meadow, At(70, 12), angle: 0);
        // With distances of 20 and 30 this is z 37, which is 25 from the stalls at z 12 and so
        // between the two limits.
        float between = 12 + (near + far) / 2;
        // The same middle place is visited twice: coming from afar the stall must be absent,
        // coming from close by it must still be there. The fourth stop is 2 beyond the far
        // distance.
        foreach (var (z, isThere) in (IEnumerable<(float, bool)>)[(between, false), (6, true), (between, true), (14 + far, false), (6, true)])
        {
            yield return GoTo(70, z);
            // The comparison with null is made first, and its result is then compared with
            // isThere. The stall in the meadow must be missing at each stop.
            Watch.Check(Body(row[1]) != null == isThere && Body(elsewhere) == null, $"from {z} the stall should be there: {isThere}");
        }

        yield return Appear(row);
        // Angle 0 faces along x, so the check covers both the new place and the turn.
        stalls.SetEntityPosition(row[0], Training, At(66, 10), angle: 0);
        yield return Watch.Seconds(0.3);
        Watch.Check(Body(row[0])!.trans is { Position.X: 66, Forward.X: > 0.99f }, "a stall that is moved should take its model along");
        yield return Watch.Picture("4-stalls");

        // The limit equals the three stalls already shown, so the next one is the first beyond it.
        // It also holds for the reconnection below.
        Client.Core.SolenAdapterSetting.s_HardQuality = new() { entity_setting = new() { baitan_max_count = row.Length } };
        int extra = stalls.CreateBaitanEntity(Stall, Training, At(70, 15), angle: 0);
        yield return Watch.Seconds(1);
        Watch.Check(Body(extra) is { isUseFake: true, trans.Owner.IsActive: false }, "a stall beyond the limit should be a fake");
        // Frees one place, which the waiting fake must take by itself.
        stalls.DestroyBaitanEntity(row[2]);
        yield return Within(2, () => IsShown(extra) && Body(extra)!.trans!.Owner.IsActive, "it should be shown when another has gone");

        // A reconnection forgets the stalls at once, but their bodies stand until the registry is emptied.
        stalls.OnReConnect();
        Entities.RemoveAllEntityNoUser();
        // Stands in another scene, so it must not use up a place here. ChangeScene later expects
        // it as the only stall in the meadow.
        stalls.CreateBaitanEntity(Stall, Meadow, At(70, 12), angle: 0);
        int[] again = [.. Enumerable.Range(0, row.Length + 1).Select(i => stalls.CreateBaitanEntity(Stall, Training, At(67 + 3 * i, 12), angle: 0))];
        yield return Watch.Seconds(1);
        // Four are made for three places. Fewer shown would mean that forgotten stalls still
        // count, more that the limit was lost.
        Watch.Check(again.Count(IsShown) == row.Length, "no more stalls than before should be shown after a reconnection");
    }

    private IEnumerator ChangeScene()
    {
        const int Sit = 202;
        var manager = ClientEntityManager.GetInstance();
        var here = manager.CreateClientEntity(Elder, "", Training, At(72, 9), angle: 0, checkExist: false);
        var there = manager.CreateClientEntity(Guard, "", Meadow, At(72, 20), angle: 0, checkExist: false);
        // The follower is listed for both scenes and must appear again after the switch under the
        // same id, while the other two belong to one scene each.
        manager.InitClientEntity(Child, $"{Training},{Meadow}", isFollow: true, Training, Vector3.Zero, angle: 0, out int follower);
        // Set before the body appears, since it is the state the body is to start in.
        here.initStateID = Sit;
        yield return Appear(here.entityID, follower);
        Watch.Check((int)Body(here.entityID)!.stateManager.curState == Sit && there.reallyEntity == null, "only the one placed here should come, and sit");

        Server.World.SwitchScene(Me, Meadow);
        yield return StandIn(Meadow);
        yield return Appear(there.entityID, follower);
        Watch.Check(here.reallyEntity == null && Entities.allEntity.OfType<BaitanNpcEntity>().Count() == 1, "only what stands in the meadow should be there");

        // Marked before the fade begins, so that its end removes the creature and does not merely
        // leave it invisible.
        there.needDestory = true;
        there.SetClientNpcAlphaOne2Zero();
        yield return Within(5, () => !manager.IsExist(Guard) && Body(there.entityID) == null, "one that has faded out should be gone");
    }

    private IEnumerator StandOnPier()
    {
        const float Deck = 9.9f, Edge = 63.3f;
        Server.World.SwitchScene(Me, Town);
        yield return StandIn(Town);
        Server.World.Teleport(Me, new(96, Deck, Edge));
        var fox = SpawnPet(Me, new PBPetMainData { pet_sheet_id = Fox });
        yield return Appear(fox.Id);
        // Puts the fox 4 below the deck and 3 past the edge, where it must not stay.
        Body(fox.Id)!.ForceResetPostion(new(96, Deck - 4, Edge + 3));
        yield return Within(2, () => Body(fox.Id)!.position.Y > Deck - 0.5f, "a pet that has gone into the lake should come to its owner on the pier");
        float lowest = Deck;
        // Takes the lowest height frame by frame for 4 seconds; a single look at the end would
        // miss a short drop from the pier.
        for (double end = Time.Now + 4; Time.Now < end; lowest = MathF.Min(lowest, Body(fox.Id)!.position.Y))
            yield return null;
        Watch.Check(lowest > Deck - 0.5f, $"it should make room and stroll on the pier, not down at {lowest}");
        yield return Watch.Picture("5-pier");

        yield return TeleportTo(new(92.5f, Deck - 1, 80));
        Body(fox.Id)!.ForceResetPostion(new(99, Deck - 4, 80));
        // Read after the fox has been placed, so that this placing is not itself measured as a
        // leap.
        Vector3 last = Body(fox.Id)!.position;
        float longest = 0;
        yield return Within(4, () =>
        {
            // Each test measures the way since the last one. The fox starts 6.5 from its owner and
            // must come within 3, so a single jump would show up as about 3.5 or more, far above
            // the 1 allowed.
            longest = MathF.Max(longest, Zk_Utils.GetDistance(last, Body(fox.Id)!.position));
            last = Body(fox.Id)!.position;
            return Apart(Body(fox.Id)!, User) < 3;
        }, "it should come ashore after its owner");
        Watch.Check(longest < 1, $"and do so on its own feet, not in a leap of {longest}");
    }
}

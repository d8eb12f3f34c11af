/*
 * Plays server events around the player and checks how the client shows them. Most steps spawn
 * something through the server's world, wait with Appear or Watch until the client has its body,
 * then compare state, position or what the scripts were told. ListenTo must run before the first
 * event, because Heard reads what it collected. The steps share one world and one player, and
 * WalkThroughThings and WaitForTheLootRight walk him about, so their order decides where he
 * stands.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Entity;
using Engine;
using Engine.Rendering;
using Engine.Window;
using PBProto;
using Sample.Server;

namespace Watched;

/// <summary>Townspeople stand and walk, a tap goes into a crowd, a boss dies slowly and drops its pouches, and things notice the player.</summary>
public sealed class CreaturesScene : KindsScene
{
    private const int Boar = 2001, Ogre = 2004, Herb = 3001, Waystone = 3002, Dart = 1, Pouches = 9;

    /// <summary>
    /// A new list on each use, so every poll sees the drops as they are at that moment.
    /// </summary>
    private static List<DropItemEntity> Drops => [.. Entities.allEntity.OfType<DropItemEntity>()];

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        Client.Core.SystemSettingManager.SetPcClickPath(auto: false);
        ListenTo("OnEntityTriggerEnter", "OnEntityTriggerExit", "OnClickTarget", "ItemFlyBag");
        yield return MeetTownspeople();
        yield return TapACrowd();
        yield return SlayTheBoss();
        yield return ThrowThings();
        yield return WalkThroughThings();
        yield return WaitForTheLootRight();
        yield return BindADoor();
    }

    private IEnumerator MeetTownspeople()
    {
        var (elder, guard) = (Spawn(Elder, 47, 24), Spawn(Guard, 53, 28));
        yield return Appear(elder.Id, guard.Id);
        Server.World.WalkTo(guard, At(53, 22));
        // From 28 on the way to 22, below 26 means that more than two units are covered. Only then
        // does the next check ask whether he is out of the standing state.
        yield return Watch.Require(() => Body(guard.Id)!.trans!.Position.Z < 26, "the guard should walk");
        Watch.Check(Body(guard.Id)!.stateManager.curState != EAniStateType.ZhanLi, "the guard should not glide");
        yield return Watch.Picture("1-townspeople");

        var npc = (NPCEntity)Body(elder.Id)!;
        var own = npc.curInstance!;
        // Two changes in a row: the second must win, even if the guard's model is still on its
        // way. The elder's own instance is hidden meanwhile, not replaced, and is checked to be
        // the very same one afterwards.
        npc.Transform2Npc(Guard, effect_id: 0);
        npc.Transform2Npc(Boar, effect_id: 0);
        yield return Watch.Require(() => npc.curInstance?.actorObj?.Name.Contains("boar") == true && !own.Owner.ActiveSelf, "the elder should be a boar");
        npc.RevertTransform();
        Watch.Check(npc.curInstance == own && own.Owner.ActiveSelf, "the elder should be himself again");
    }

    private IEnumerator TapACrowd()
    {
        // The two stand about 0.28 apart, so that one tap can hit both.
        int[] crowd = [Server.World.SpawnBot(Me.Scene!, "Reed", At(48.3f, 23)).Id, Server.World.SpawnBot(Me.Scene!, "Wren", At(48.5f, 23.2f)).Id];
        yield return Appear(crowd);
        yield return Watch.Frames(3);
        // Aims one unit above the ground, at the body instead of the feet.
        yield return Watch.Press(Camera.Main!.WorldToScreen(At(48.3f, 23) + Vector3.UnitY).XY());
        Watch.Check(Heard("OnClickTarget") == "list", "a tap into a crowd should let the scripts choose");
    }

    private IEnumerator SlayTheBoss()
    {
        var ogre = Spawn(Ogre, 51, 27);
        yield return Appear(ogre.Id);
        // The server's record is changed and the notice sent by hand, so that both sides agree on
        // the death.
        ogre.Data.state = (int)EEntityStateType.EEntityState_Death;
        Me.Send(SCENE_MOD_MSGID.MSGID_SCENE_ACTOR_STATE_NOTIFY, new PBMsgSceneActorStateNotify { entity_id = ogre.Id, state = ogre.Data.state });
        yield return Watch.Require(() => TimeScale.Current == 0.2f, "the boss should die in slow motion");
        yield return Watch.Frames(40);
        yield return Watch.Picture("2-slow-death");
        yield return Within(1, () => TimeScale.Current == 1, "the slow motion should end");
        yield return Within(2, () => Body(ogre.Id)!.GetBoneByName("Bip001 Head")!.Position.Y < Floor + 2, "the boss should fall");

        Server.Module<DropMessages>().Drop(ogre, Pouches);
        var groups = new SortedSet<int>();
        // Add notes the count on each poll and is true only when that count is new, so the wait
        // ends when nine first shows up. The set then holds 0, 3, 6 and 9; a pouch that came alone
        // would leave another number in it.
        yield return Watch.Require(() => groups.Add(Drops.Count(drop => drop.entityDisplay.isReady)) && groups.Max == Pouches, "all pouches should come");
        Watch.Check(groups.Where(count => count > 0).SequenceEqual([3, 6, 9]), $"they should come in threes, not as {string.Join(", ", groups)}");
        yield return Watch.Require(() => Drops.Exists(drop => drop.position.Y > Floor + 1), "they should hop");
        yield return Watch.Picture("3-drops");

        Server.World.Remove(ogre);
        yield return Watch.Require(() => Drops.Exists(drop => Apart(drop, User) < 3), "a pouch should fly to the player");
        yield return Watch.Picture("4-picking");
        yield return Watch.Require(() => Drops.Count == 0, "all should be picked");
        // Each call leaves one word, and the words are parted by spaces, so nine words are nine
        // calls.
        Watch.Check(Heard("ItemFlyBag").Split(' ').Length == Pouches, "the scripts should hear of each pouch");
    }

    private IEnumerator ThrowThings()
    {
        var herb = Server.World.Spawn(Me.Scene!, Herb, At(56, 26), data => data.drop_src_entity_id = Me.Id);
        // Its place is at X 56. Being short of 55 and more than one above the floor shows it on
        // its way through the air.
        yield return Watch.Require(() => Body(herb.Id)?.trans?.Position is { Y: > Floor + 1, X: < 55 }, "a dropped herb should fly from its dropper");
        yield return Within(3, () => Vector3.Distance(Body(herb.Id)!.trans!.Position, At(56, 26)) < 0.01f, "it should come to rest at its place");

        // The stall's own kind is overwritten before it is spawned, so the client has to go by the
        // record's type.
        var building = Server.World.Spawn(Me.Scene!, Stall, At(44, 28), data => data.entity_type = (uint)EEntityType.BuildingNPC);
        yield return Appear(building.Id);
        Watch.Check(Body(building.Id) is BuildingNpcEntity, "a building should be built as one");

        var record = new PBEntityData { entity_type = (uint)EEntityType.Bullet, sheet_id = Dart, pos = WorldEntity.ToMessage(At(54, 24)) };
        var dart = Server.World.Spawn(Me.Scene!, record);
        yield return Appear(dart.Id);
        yield return Watch.Seconds(0.5);
        // After half a second it must still be one above the floor: it flies level and doesn't
        // drop.
        CheckNear(Body(dart.Id)!.trans!.Position.Y, Floor + 1, 0.1f, "the height of the dart");
    }

    private IEnumerator WalkThroughThings()
    {
        var (herb, waystone) = (Spawn(Herb, 50, 23), Spawn(Waystone, 50, 28));
        yield return Appear(herb.Id, waystone.Id);
        yield return Watch.Picture("5-things");
        yield return Watch.Hold(Key.W, 2.2);
        // The herb lies at 23 and the waystone at 28 on the same line, so walking ahead meets them
        // in this order, and the ids are compared in it.
        string both = $"{herb.Id} {waystone.Id}";
        Watch.Check(Heard("OnEntityTriggerEnter") == both, $"the scripts should hear of both, not of '{Heard("OnEntityTriggerEnter")}' (at {User.position})");
        Watch.Check(Heard("OnEntityTriggerExit") == both, "the scripts should hear of leaving both");

        // With 45 as the limit, a herb at 77 is out of range for a player short of 32 on that
        // line. Going to 66 leaves 11, and the fake must give way to the real body.
        EntityVisibilityManager.s_ShowDistance = 45;
        var far = Spawn(Herb, 50, 77);
        yield return Watch.Require(() => Body(far.Id) != null, "a far herb should be announced");
        yield return Watch.Frames(3);
        Watch.Check(Body(far.Id)!.isUseFake, "it should start as a fake");
        yield return GoTo(50, 66);
        yield return Appear(far.Id);
    }

    private IEnumerator WaitForTheLootRight()
    {
        const SCENE_MOD_MSGID Right = SCENE_MOD_MSGID.MSGID_SCENE_LOOT_RIGHT_CHANGE_NOTIFY;
        const int Stranger = 999, Refused = 59101;
        yield return GoTo(50, 20);
        var boar = Spawn(Boar, 50, 28);
        boar.Habit = null;
        yield return Appear(boar.Id);
        // Replaces the script's own answer so that the pouch isn't picked automatically while its
        // right is tested. It stays replaced for the steps that follow.
        Script("function CallMethodFromCS.IsAutoPickValid() return false end");
        Server.Module<DropMessages>().Drop(boar, 1);
        yield return Watch.Require(() => Drops is [var lying] && lying.ValidForUser(checkPrivilegeOnly: true), "a pouch should come");
        var pouch = Drops[0];
        Server.World.Remove(boar);
        Me.Send(Right, new PBMsgSceneLootRightChangeNotify { entity_id = pouch.entityID, loot_right = Stranger });
        yield return Watch.Require(() => pouch.GetLootRight() == Stranger, "the right should change");
        yield return Watch.Hold(Key.W, 1.2);
        yield return Settle();
        yield return Watch.Picture("6-not-ours");
        // The player has walked towards it, so only the foreign right keeps it there; 0 means that
        // no drop is offered to him.
        Watch.Check(Drops.Count == 1 && Entities.GetNearestDropItemEntity() == 0, "another's pouch should stay");

        // A server refuses as well when the bag is full. The player can ask again later.
        Server.Module<DropMessages>().ReturnCode = Refused;
        // The notice names no owner, so the right falls back to 0 and the pouch is free. The
        // refusal is set beforehand, because the client may ask as soon as the right changes.
        Me.Send(Right, new PBMsgSceneLootRightChangeNotify { entity_id = pouch.entityID });
        yield return Watch.Seconds(3);
        Watch.Check(Drops.Count == 1, "a pouch that the server refuses should stay");
        Server.Module<DropMessages>().ReturnCode = 0;
        // Stands in for the player asking again, now that the server agrees.
        pouch.OnUserPickActionSuccess();
        yield return Watch.Until(() => Drops.Count == 0, "a pouch that is free should be picked");
    }

    private IEnumerator BindADoor()
    {
        const int Fair = 1010;
        var door = new Vector3(16, 0, 26);
        Server.World.SwitchScene(Me, Fair, door - Vector3.UnitZ * 5);
        yield return StandIn(Fair);
        // The id is worked out from the door's position, so this point has to match the door in
        // the scene. The herb then carries the id as res_id, which ties the two together.
        long doorID = Client.Scene.SceneInteractInfo.GetInteractObjID(door);
        var latch = Server.World.Spawn(Me.Scene!, Herb, door, data => (data.res_id, data.gather_state) = (doorID, 1));
        yield return Appear(latch.Id);
        // Right.Z above 0.9 means that the hinge's right side points within about 26 degrees of
        // the Z axis.
        yield return Within(3, () => Body(latch.Id)!.GetBoneByName("Hinge")!.Right.Z > 0.9f, "the scene's door should open with its object");
    }
}

/*
 * Runs a scripted test of how the client keeps its entities while a test server adds, moves and
 * removes them. Steps chains the parts as iterators, which act through the server, the player or
 * an entity, wait for a condition or a time, and then check the result or take a picture. The
 * parts share the lists of spawned entities and the settings of the entity manager, and later ones
 * build on what earlier ones left, so their order matters. CheckCounts compares the manager's
 * counters with the entities after the crowd has gathered, shrunk and been replaced.
 */
using System.Collections;
using System.Numerics;
using Client.Entity;
using Client.Scene;
using PBProto;
using Sample.Server;

namespace Watched;

/// <summary>
/// The server announces 200 creatures and players on the training ground. They come and go, become cheap and come back, die and revive;
/// the player takes the elevator and the ferry, another swims; then the scene changes.
/// </summary>
public sealed class CrowdScene : ClientScene
{
    private const int Training = 1003;
    private const int Town = 1001;
    /// <summary>
    /// How many of the other players may have their full model at once; the rest are kept as fakes.
    /// </summary>
    private const int Budget = 30;
    private const int Ferry = 1;
    /// <summary>
    /// Height of the ground; the checks on standing, riding and swimming are measured from it.
    /// </summary>
    private const float Floor = 10;

    /// <summary>
    /// The near creatures cycle through all seven rows, the far ones only through the first four.
    /// </summary>
    private static readonly int[] s_creatures = [1001, 1002, 1003, 1004, 2001, 2002, 2003];

    /// <summary>
    /// Entities that have left stay in these lists, so an index keeps its meaning, but from
    /// ComeAndGo on the first 16 near ones no longer exist on the client.
    /// </summary>
    private readonly List<WorldEntity> _near = [];
    private readonly List<WorldEntity> _far = [];
    private readonly List<WorldEntity> _bots = [];

    public override double FrameTime => 1 / 30.0;

    private static EntityManager Entities => EntityManager.GetInstance();

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        (EntityVisibilityManager.s_ShowDistance, EntityVisibilityManager.s_HideDistance) = (45, 48);
        // Set before anyone is spawned, so that the 80 players of Gather already meet the limit.
        Entities.maxPlayerEntityCount = Budget;
        yield return Gather();
        yield return HearNonsense();
        yield return ComeAndGo();
        yield return DieAndRevive();
        yield return RideElevator();
        yield return RideFerry();
        yield return ChangeScene();
    }

    /// <summary>
    /// Looks the entity up anew on each call. Once it may have left, test the result with a
    /// pattern, which simply fails on null, instead of reading a member.
    /// </summary>
    private static CharacterEntity Of(WorldEntity entity) => Entities.GetEntity<CharacterEntity>(entity.Id)!;

    private static bool IsHere(WorldEntity entity) => Entities.GetEntity(entity.Id) != null;

    private IEnumerator Gather()
    {
        const float South = 1.5f * MathF.PI;
        var (world, scene) = (Server.World, Me.Scene!);
        // Rows of eight, by integer division: i = 9 is column 1 of row 1, at x 46.4 and z 22.8.
        // They start one unit above the ground, so the later check on their height proves that the
        // client set them down.
        for (int i = 0; i < 80; i++)
            _near.Add(world.Spawn(scene, s_creatures[i % 7], new Vector3(48 - i % 8 * 1.6f, Floor + 1, 21 + i / 8 * 1.8f), data => data.angle = South));
        // Two rows of twenty, at z 68.5 and 69.5, chosen so that walking between z 30 and z 17
        // crosses both the show and the hide distance.
        for (int i = 0; i < 40; i++)
            _far.Add(world.Spawn(scene, s_creatures[i % 4], new Vector3(47 + i % 20 * 0.3f, Floor, 68.5f + i / 20), data => data.angle = South));
        for (int i = 0; i < 80; i++)
            _bots.Add(world.SpawnBot(scene, $"Guest{i}", new Vector3(52 + i % 8 * 1.6f, Floor, 21 + i / 8 * 1.8f), data => data.angle = South));

        // 80 near creatures, 40 far ones, 80 players and the user make 201.
        yield return Watch.Require(() => Entities.allEntity.Count == 201, "all should be announced");
        yield return WaitForModels();
        yield return Watch.Until(() => _near.TrueForAll(near => Of(near) is { isUseFake: false, m_CurAlpha: 1 }), "the near creatures should have faded in");
        Watch.Check(_near.TrueForAll(near => MathF.Abs(Of(near).trans!.Position.Y - Floor) < 0.05f), "they should stand on the ground");
        Watch.Check(_far.TrueForAll(far => Of(far).isUseFake), "the far creatures should be cheap");
        CheckCounts(players: 80, real: Budget);
        yield return Watch.Picture("crowd");
    }

    /// <summary>
    /// Sends messages with missing or senseless content and checks that the registry is the same
    /// afterwards, in content and order.
    /// </summary>
    private IEnumerator HearNonsense()
    {
        const int Stranger = 5_000_000;
        // A copy, because the registry itself changes while the messages are handled.
        var before = Entities.allEntity.ToList();
        var place = new PBPosition { x = 50, y = Floor, z = 30 };
        var came = new PBMsgSceneEntityInEyeshotNotify();
        // The first entry has no type, the second no position, the third a type of 40, and the
        // fourth claims the user's own id.
        came.entity_list.Add(new PBEntityData { entity_id = Stranger + 1, pos = place });
        came.entity_list.Add(new PBEntityData { entity_id = Stranger + 2, entity_type = 2 });
        came.entity_list.Add(new PBEntityData { entity_id = Stranger + 3, entity_type = 40, pos = place });
        came.entity_list.Add(new PBEntityData { entity_id = User.entityID, entity_type = 1, pos = place });
        // Last in the list on purpose: when it turns up, the entries before it have not stopped
        // the handling of the message. The same goes for its id at the end of the leaving list.
        came.entity_list.Add(new PBEntityData { entity_id = Stranger, entity_type = 2, sheet_id = 404, pos = new PBPosition { x = float.PositiveInfinity } });
        var left = new PBMsgSceneEntityOutEyeshotNotify();
        left.entity_id.AddRange([0, -7, Stranger]);

        // Names a living creature as a bullet; the comparison at the end shows that it was not
        // removed.
        Me.Send(SCENE_MOD_MSGID.MSGID_SCENE_BULLET_DESTROY_NOTIFY, new PBMsgBulletDestroyNotify { entity_id = _near[0].Id });
        Me.Send(SCENE_MOD_MSGID.MSGID_SCENE_CINEMA_PLAY_NOTIFY, new PBMsgSceneCinemaPlayNotify { cinema_type = 99 });
        Me.Send(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_IN_EYESHOT_NOTIFY, came);
        yield return Watch.Require(() => Entities.GetEntity(Stranger) != null, "a creature without a row should be known all the same");
        Me.Send(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_OUT_EYESHOT_NOTIFY, left);
        yield return Watch.Require(() => Entities.GetEntity(Stranger) == null, "and go again");
        Watch.Check(Entities.allEntity.SequenceEqual(before) && Entities.GetEntity(User.entityID) == User, "bad messages should harm nobody");
    }

    private IEnumerator ComeAndGo()
    {
        // Only players with a full model are taken, so that ten places in the budget fall free.
        var leavingBots = _bots.FindAll(bot => !Of(bot).isUseFake)[..10];
        var leavingCreatures = _near[..16];
        leavingBots.ForEach(Server.World.Remove);
        yield return Watch.Require(() => !leavingBots.Exists(IsHere), "players should go at once");
        leavingCreatures.ForEach(Server.World.Remove);
        // Asks for the last of the sixteen, which must still be registered and marked for removal
        // at the end of its fade.
        yield return Watch.Require(() => Of(leavingCreatures[^1]) is { m_AlphaEndDestory: true }, "creatures should stay while they fade");
        yield return Watch.Seconds(0.5);
        // Still 30 real ones among the 70 left, so fakes must have moved up into the ten free
        // places.
        CheckCounts(players: 70, real: Budget);
        yield return Watch.Picture("fading");
        // Together with the half second before, the fade has 1.2 seconds to finish.
        yield return Watch.Seconds(0.7);
        Watch.Check(!leavingCreatures.Exists(IsHere), "creatures should go when they have faded");

        // From z 30 the far rows are about 39.5 away, inside the show distance of 45; from z 17
        // they are at least 51.5 away, beyond the hide distance of 48.
        yield return GoTo(50, 30);
        yield return Watch.Until(() => _far.TrueForAll(far => Of(far) is { isUseFake: false, m_CurAlpha: 1 }), "the far creatures should come back");
        yield return GoTo(50, 17);
        yield return Watch.Until(() => _far.TrueForAll(far => Of(far).isUseFake), "and become cheap again");
    }

    private IEnumerator DieAndRevive()
    {
        yield return GoTo(49.5f, 22);
        // The first two near creatures that ComeAndGo has left. Their states are set on the client
        // alone; the server only removes the dead one later.
        var (dead, revived) = (Of(_near[16]), Of(_near[17]));
        dead.SetEntityState(EEntityStateType.EEntityState_Death);
        revived.SetEntityState(EEntityStateType.EEntityState_Death);
        yield return Watch.Seconds(0.3);
        Watch.Check(dead.m_IsShowDeath && revived.m_IsShowDeath, "both deaths should be shown");

        revived.SetReviveState();
        revived.SetEntityState(EEntityStateType.EEntityState_Normal);
        yield return Watch.Seconds(0.3);
        yield return Watch.Picture("dead-and-revived");
        Server.World.Remove(_near[16]);
        yield return Watch.Until(() => !IsHere(_near[16]), "the dead should go");
        Watch.Check(!revived.IsDead() && !revived.m_IsShowDeath, "the revived should live");
    }

    private IEnumerator RideElevator()
    {
        var platform = SceneElevator.GetSceneElevator(1)!.Transform.Find("Platform")!;
        yield return GoTo(36, 80);
        // Waiting for a rise and then a descent means the player is put on the platform at the
        // bottom, with the whole way up ahead.
        yield return Watch.Require(() => platform.Position.Y > Floor + 1, "the elevator should rise");
        yield return Watch.Require(() => platform.Position.Y < Floor + 0.01f, "the elevator should come down");
        User.ForceResetPostion(platform.Position + Vector3.UnitY * 0.1f);
        yield return Watch.Require(() => platform.Position.Y > Floor + 4, "the elevator should rise again");
        // The platform is above 14 by now, and the player may lag behind it by about 0.2.
        Watch.Check(User is { m_ElevatarId: 1, position.Y: > Floor + 3.8f }, "the elevator should carry the player");
        yield return Watch.Picture("elevator");
    }

    private IEnumerator RideFerry()
    {
        yield return GoTo(78, 60);
        Watch.Check(!User.inMobileGround, "the player should have left the elevator");
        var swimmer = Server.World.SpawnBot(Me.Scene!, "Swimmer", new Vector3(82, 8, 79));
        // Room for the 70 remaining players and the swimmer, who might otherwise be a fake and
        // have no model to look at.
        Entities.maxPlayerEntityCount = 100;
        yield return Watch.Require(() => IsHere(swimmer), "the swimmer should come");
        yield return WaitForModels();

        User.StartTrafficMove(Ferry, backward: false, staTime: 0);
        yield return Watch.Seconds(2);
        Watch.Check(User is { m_InTrafficPath: true, position: { Y: > Floor + 1, Z: > 70 and < 77 } }, "the ferry should carry the player over the pool");
        Watch.Check(Of(swimmer).is_swim && Of(swimmer).position.Y is > 8 and < 9, "the other should swim just below the surface");
        yield return Watch.Picture("ferry-and-swimmer");
        yield return Watch.Seconds(2.7);
        // Stops the ride about 4.7 seconds after its start and has the player set down, which must
        // also give control back.
        User.StopTrafficMove(Ferry, setPos: true);
        yield return Watch.Seconds(0.2);
        Watch.Check(!User.isControlled && Vector3.Distance(User.trans!.Position, new Vector3(80, Floor, 90)) < 0.3f, "the player should stand at the far bank");
        Watch.Check(User.trans!.Owner.IsActive, "its model should not have gone with the ferry");
    }

    private IEnumerator ChangeScene()
    {
        // In the middle of a ride, whose vehicle goes with the scene.
        User.StartTrafficMove(Ferry, backward: false, staTime: 1);
        yield return Watch.Seconds(0.3);

        // Kept to check that the change of scene leaves the same user object in place, not a new
        // one with the same id.
        var user = User;
        var town = Server.World.FindScene(Town)!;
        // Placed in town before the switch, so they must be announced to a player who arrives
        // later.
        WorldEntity[] residents = [Server.World.Spawn(town, 1001, new Vector3(48, Floor, 58)), Server.World.SpawnBot(town,
            "Townsman", new Vector3(52, Floor, 58))];
        Server.World.SwitchScene(Me, Town, new Vector3(50, Floor, 54));
        yield return StandIn(Town);
        yield return WaitForModels();
        yield return Watch.Seconds(1.5);

        // The user, the creature and the townsman make three.
        Watch.Check(User == user && Entities.allEntity.Count == 3 && residents.All(IsHere), "only the player should be left of the old ones");
        Watch.Check(user.trans is { } model && Vector3.Distance(model.Position, new Vector3(50, Floor, 54)) < 0.3f,
            "the player should stand where the server put it");
        CheckCounts(players: 1, real: 1);
        yield return Watch.Picture("town");
    }

    /// <summary>
    /// The user is not among the players counted: Gather expects 80 with 80 bots. Two counters must
    /// match the total, and the third must match both the expected real ones and a fresh count over
    /// the entities, so a counter that drifts is noticed.
    /// </summary>
    private void CheckCounts(int players, int real)
    {
        int shown = Entities.allEntity.Count(entity => entity is { isUseFake: false } && entity.IsPlayer());
        var counts = (EntityManager.s_PlayerCount, Entities.totalPlayerCount, Entities.realPlayerCount, shown);
        Watch.Check(counts == (players, players, real, real), $"{real} of {players} players should be real, not {counts}");
    }

    private IEnumerator GoTo(float x, float z)
    {
        var place = new Vector3(x, Floor, z);
        // Moves the player on the server and then on the client, so that both agree on the place
        // before the next step.
        Server.World.Teleport(Me, place);
        User.ForceResetPostion(place);
        yield return Watch.Seconds(0.3);
    }

    private IEnumerator WaitForModels()
    {
        var characters = Entities.allEntity.OfType<CharacterEntity>().ToList();
        // A fake has no model to wait for, and a missing instance gives null, which is not false
        // and so counts as ready. Only an instance that is still loading holds this up.
        yield return Watch.Until(() => characters.TrueForAll(one => one.isUseFake || one.curInstance?.IsLoadActorResComplete() != false),
            "the models should load");
        characters.ForEach(character => character.PlayAnimationClip("stand"));
        yield return Settle();
    }
}

/*
 * Calls the script facades in a running world and checks what the client, the camera and the
 * server make of it. Steps enters one scene, sets the script globals that later calls use, and
 * runs the parts in a fixed order; the player's place, the camera and the script's globals carry
 * over from part to part. A part typically runs a script, waits for time to pass or a condition to
 * hold, and then checks, while direct return values are asserted within the script itself. What
 * would disturb the next part is taken back, such as the mount, the cart and the requested
 * notices.
 */
using System.Collections;
using System.Numerics;
using Client.Entity;
using Client.Platform;
using Client.Presentation;
using Engine;
using Engine.Physics;
using Engine.Pictures;
using Engine.Window;
using PBProto;
using Solen.Common.ClientEvent;

namespace Watched;

/// <summary>A script leads through the running world: camera, walks, a mount, sound, effects, client entities and events.</summary>
public sealed class GameApiScene : KindsScene
{
    private const int Deer = 1, Click = 4010, Aura = 4003;

    /// <summary>
    /// Looked up at each use and never null-checked, so it may be used only after the world has
    /// been entered.
    /// </summary>
    private static CameraControl Rig => CameraControl.instance!;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        ListenTo("OpenNPCFunc");
        // The names are assigned without local, so they remain for the scripts of the later parts,
        // as do effects and guard further down.
        Script($"host, entities, me = CallHostFromLua, EntityManagerToLua, {Me.Id}");
        yield return GlideAndReturn();
        yield return WalkToElder();
        yield return RideAndShine();
        yield return PlaceGuard();
        yield return BeCarried(isGround: true);
        yield return BeCarried(isGround: false);
        yield return TellEvents();
        yield return HearWhatTheyAskFor();
        yield return AskForTheAbsurd();

        Script("host.SetTimeScaleAndResume(0.5, 0.2)");
        Watch.Check(TimeScale.Current == 0.5f, "the script should slow the game");
        yield return Watch.Until(() => TimeScale.Current == 1, "the game should get its speed back");
        // At scale 0 the game's own time doesn't advance, so a resume that waited by it would
        // never come.
        Script("host.SetTimeScaleAndResume(0, 5)");
        yield return Watch.Until(() => TimeScale.Current == 1, "a game that stands still should go on");

        Script("host.SetTimeScale(0.5) LuaFramework.PanelManager.SendCinemaPlayFinishRequest(7)");
        // The server needs its turn before its log can show the report. The cutscene's number
        // arrives there as text, hence the comparison with "7".
        LetServerAnswer();
        var reports = Server.Received.Of<PBMsgSceneSetVarRequest>(SCENE_MOD_MSGID.MSGID_SCENE_SET_VAR_REQUEST);
        Watch.Check(TimeScale.Current == 1 && reports.Exists(static report => (report.key, report.value) == ("cinema", "7")),
            "the end of a cutscene that a script has shown should be reported, and end its slow motion");
    }

    private IEnumerator GlideAndReturn()
    {
        Script("host.SetCurCameraParams(20, 350, 6) host.SetCameraTween(0.5, 55, 13, 25, 35, 10, 0, 9)");
        yield return Watch.Seconds(0.25);
        // The camera turns from 350 to 10 degrees. IEEERemainder maps the angle to the range from
        // -180 to 180, so 355 counts as -5, and the short way stays within 10 of zero. Halfway
        // along the long way the angle would be near 180.
        Watch.Check(Math.Abs(Math.IEEERemainder(Rig.currentAngleY, 360)) <= 10, "the camera should turn the short way");
        yield return Watch.Seconds(0.4);
        Watch.Check(Vector2.Distance(Rig.targetTrans!.Position.XZ(), new(55, 25)) < 0.1f && Rig.viewDis == 9, "the camera should reach the viewpoint");
        yield return Watch.Picture("viewpoint");
        // The last argument of -1 leaves the distance alone, so the check below still expects the
        // 9 from the glide out.
        Script("host.RecoverCameraTween(0.3, 20, 0, 0, -1)");
        yield return Watch.Seconds(0.5);
        Watch.Check((Rig.targetTrans.Position - User.position).XZ().Length() < 0.1f && Rig.viewDis == 9, "the camera should return and keep its distance");
    }

    private IEnumerator WalkToElder()
    {
        var elder = Server.World.Spawn(Me.Scene!, Elder, new Vector3(54, 10, 26));
        elder.Habit = null;
        // The elder is spawned on the server, so the client's entity has to arrive and be
        // initialised before a script can send the player to it.
        yield return Watch.Require(() => EntityManager.GetInstance().GetEntity(elder.Id) is { mInited: true }, "the elder should come");
        Script($"assert(entities.ExecuteTaskNpcTalkAction({Training}, {Elder}, 0, true, 0) == 1 and host.IsFindingPath())");
        yield return Watch.Until(() => !User.IsFindingPath() && Heard("OpenNPCFunc") == $"{Elder}", "the walk should end in a talk");
        Watch.Check(Vector3.Distance(User.position, elder.Position) < 4, "the player should stand at the elder");
        // The setter and the getter count angles differently: 180 set here is read back as 270.
        Script("entities.SetUserEulerAngles(0, 180, 0) assert(math.abs(entities.GetEntityForwardAngle(me) - 270) < 0.1)");
    }

    private IEnumerator RideAndShine()
    {
        Script($"host.OnEntityMountUpdate(me, {Deer}, 0) effects = host.AddFxByAnimationID4EntityByID(me, {Aura}) assert(effects[1])");
        // A valid sound returns an id, and a sound that can't be played returns -1.
        Script($"assert(host.PlaySoundReturnUID({Click}) ~= -1 and host.PlaySoundReturnUID(0) == -1)");
        yield return Watch.Until(() => User.isRiding, "the player should ride");
        yield return Settle();
        yield return Watch.Picture("riding");
        Script("host.DestoryAttachedFx(effects) host.OnEntityMountUpdate(me, 0, 0)");
        yield return Watch.Until(() => !User.isRiding, "the player should dismount");
    }

    private IEnumerator PlaceGuard()
    {
        // Kept as text because it runs three times: to create the guard, to show that a repeated
        // call returns the same entity, and to put the guard back after its walk.
        string create = $"entities.CreateClientEntity({Guard}, '{Training}', {Training}, 50, 10, 27, 0, 0)";
        Script($"guard = {create} assert(guard ~= 0 and guard == {create})");
        var guard = ClientEntityManager.GetInstance().GetClientEntity(Guard)!;
        yield return Watch.Require(() => guard.reallyEntity is { mInited: true }, "the guard should appear");
        Script($"entities.ClientEntityMove({Guard}, 47, 0, 27, 4)");
        yield return Watch.Until(() => guard.reallyEntity!.position.X < 47.6f, "the guard should walk");
        Script(create);
        // Long enough for a walk that wasn't cancelled to pull the guard away from its place
        // again.
        yield return Watch.Seconds(1);
        Watch.Check(Vector3.Distance(guard.reallyEntity!.position, At(50, 27)) < 0.1f, $"and stand where it is placed anew, not at {guard.reallyEntity.position}");
        Script($"entities.DestoryClientEntity({Guard}) assert(not host.IsClientEntityBuyEntityId(guard))");
    }

    /// <summary>Any object that a script puts the player on takes it along, until the script takes it off.</summary>
    private IEnumerator BeCarried(bool isGround)
    {
        var cart = new SceneObject("Cart");
        cart.Transform.Position = At(44, 24);
        // The first run gives the cart a thin collider to stand on, the second none, so being
        // carried must not depend on ground underfoot.
        if (isGround)
            cart.AddComponent<BoxCollider>().Size = new Vector3(2, 0.02f, 2);
        Script("host.SetEntityBecomeSceneObjChild(me, 'Cart')");
        // The goal lies 3 above the floor, so that the player has a height to come down from once
        // it is taken off.
        Vector3 goal = At(48, 30) + Vector3.UnitY * 3;
        Tweens.Vector(cart.Transform.Position, goal, 1.5f, place => cart.Transform.Position = place);
        yield return Watch.Seconds(2);
        Watch.Check(Vector3.Distance(User.position, goal) < 0.1f, $"the cart should carry the player to {goal}, not to {User.position}");
        yield return Watch.Until(() => Vector3.Distance(Me.Position, goal) < 0.1f, "and the server should know");

        Script("host.RemoveEntityBecomeSceneObjChild(me)");
        cart.Destroy();
        yield return Within(3, () => User.position.Y < Floor + 0.1f && !Moves.isJumping, "taken off, the player should come down");
    }

    /// <summary>A script's event reaches the client at once or in the next run of the queue, and the client's own reach the scripts.</summary>
    private IEnumerator TellEvents()
    {
        var heard = new List<string>();
        var events = ClientEventManager.GetInstance();
        // A second parameter that is no string is written as nothing, which is why some expected
        // texts end in a space.
        void Hear(ClientEvent told) => heard.Add($"{told.eventID} {told.GetParameter<int>(0)} {told.GetParameter<string>(1)}");
        int[] ids = [ClientEventID.CE_UpdateUserLevel, ClientEventID.CE_SuggestSkill, ClientEventID.CE_Execute_Task];
        foreach (int id in ids)
            events.RegisterEvent(id, Hear);

        // The deferred event is pushed first and yet heard second, which tells the queue from the
        // immediate way.
        Script($"host.PushEvent({ClientEventID.CE_UpdateUserLevel}, false, 0, {{ 7, 'later' }}) host.SuggestSkill(101, true)");
        Watch.Check(heard is ["10217 101 "], "an immediate event should be heard at once, a deferred one not yet");
        yield return Watch.Frames(2);
        Watch.Check(heard is [_, "1023 7 later"], "the deferred event should come with its parameters");
        Script($"entities.ExecuteTaskUseItemAction({Training}, 50, 0, 20, 1, true)");
        Watch.Check(heard is [_, _, "8901 0 "] && !User.IsFindingPath(), "a task step without a place should be told and not walked");

        // With two dollar signs only doubled braces are filled in by C#, and single ones remain
        // Lua tables. Auto fight is started twice but must be told once, so the list holds one
        // start and one end.
        Script($$"""
            told = {}
            for _, id in ipairs { {{ClientEventID.CE_AuotBattle_Start}}, {{ClientEventID.CE_AuotBattle_End}} } do
              Events.Listen(id, function() table.insert(told, id) end)
            end
            entities.StartAutoFight() entities.StartAutoFight()
            assert(host.IsAutoFight())
            entities.StopAutoFight()
            """);
        yield return Watch.Frames(2);
        Script("assert(table.concat(told, ' ') == '7000 7001', table.concat(told, ' '))");
        // Hear yields an equal delegate each time it is passed, so the same handler that was
        // registered is removed here.
        foreach (int id in ids)
            events.UnRegisterEvent(id, Hear);
    }

    /// <summary>Frequent notices come only to scripts that have asked for them.</summary>
    private IEnumerator HearWhatTheyAskFor()
    {
        string[] wanted =
        [
            "OnJoystickMoveSta", "OnJoystickMoveEnd", "OnStopFindingPath", "UseSkillBySlot", "UseSkillByHand", "MoveCallBack", "CameraAngleChange",
            "OnCameraTweenComplete",
        ];
        const string ForgetAll = "for type = 0, 10 do host.UnRegisterCallLuaMethod(type) end";
        // Clears requests left from before, so that the first run really shows what is told
        // unasked.
        Script(ForgetAll);
        ListenTo([.. wanted, "OnClickArrowKey"]);
        yield return PlayABit();
        Watch.Check(Heard("OnClickArrowKey") == "3" && Array.TrueForAll(wanted, call => Heard(call) == ""), "only the arrow key should be told unasked");

        Script("for type = 0, 10 do host.RegisterCallLuaMethod(type) end");
        // The same actions run a second time, so the registration alone accounts for the
        // difference.
        yield return PlayABit();
        foreach (string call in wanted)
            Watch.Check(Heard(call) != "", $"{call} should be told when it was asked for");
        Script(ForgetAll);
    }

    /// <summary>What no world, camera or picture can hold leaves the view as it is.</summary>
    private IEnumerator AskForTheAbsurd()
    {
        // Taken once before the calls, so small shifts that add up over several of them are
        // noticed too.
        var place = Rig.Transform.Position;
        string[] calls =
        [
            "entities.ShowWaterFx(100000, 100, 10, 'fx_cell_yes', 'fx_cell_no')",
            "host.SetCameraTween(0.1, 50, 12, 24, 1/0, 10, 0, 9)",
            "host.SetCameraTween(0.1, 0/0, 12, 24, 20, 10, 0, 9)",
            "host.SetCurCameraParams(1/0, 0/0, 1/0)",
            "LuaFramework.PanelManager.SetCurCameraFov(0/0)",
        ];
        foreach (string call in calls)
        {
            Script(call);
            yield return Watch.Seconds(0.2);
            // In Lua 1/0 is infinite and 0/0 is not a number. Comparisons with the latter are
            // false, so a camera place or field of view that has been spoilt by it fails here as
            // well.
            Watch.Check(Vector3.Distance(Rig.Transform.Position, place) < 0.1f && Rig.mainCamera!.FieldOfView > 0, $"{call} should not move the camera");
        }
        Script("LuaFramework.PanelManager.TakePhotoEx({}, 1e38)");
        // Read straight after the script, so the photo must be written before the call returns.
        // The null-conditional pattern below fails for a picture that can't be decoded.
        var photo = Picture.Decode(File.ReadAllBytes(ShareManager.SharePath));
        Watch.Check(photo?.Width is > 1000 and <= 8192, "the largest photo should have a size that fits into memory");
    }

    /// <summary>Walks to a goal, sets out again and is sent elsewhere by a click, turns the camera, walks by key, strikes, and lets the camera glide.</summary>
    private IEnumerator PlayABit()
    {
        Script($"entities.MoveToPosition({Training}, 50, 10, 22, true, 0, 0)");
        yield return Watch.Until(() => !User.IsFindingPath(), "the short walk should end");
        Script($"entities.MoveToPosition({Training}, 50, 10, 40, true, 0, 0)");
        // The click that follows is meant to interrupt a walk, so the walk must be under way
        // first.
        yield return Watch.Until(User.IsFindingPath, "the long walk should begin");
        yield return Watch.Press(new Vector2(480, 330));
        yield return Watch.Drag(new Vector2(600, 450), new Vector2(700, 450));
        yield return Watch.Hold(Key.Left, 0.3);
        yield return Watch.Tap(Key.J);
        Script("entities.SetCameraPivotPos('', 50, 12, 24)");
        // Leaves the camera time to reach the point, and the second wait time to come back, so
        // that the next run or part begins with the camera at the player.
        yield return Watch.Seconds(1.5);
        Script("entities.RecoverCameraPivotPos('')");
        yield return Watch.Seconds(1.5);
    }
}

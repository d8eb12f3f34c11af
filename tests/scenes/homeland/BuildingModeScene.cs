/*
 * Plays the homeland's build mode through clicks, drags, button presses and direct calls, against
 * a server that the scene can also command. Steps runs the parts one after another in the same
 * world, so each starts from what the last one left. The early parts open build mode with
 * BeginBuilding and end it before they finish. MoveForGood leaves it open, and the parts after it,
 * up to the journey in RemoveAllAndLeave, count on that. Places on the ground become pointer
 * positions through OnScreen, and results are read from the models, the grid's colours and the
 * camera's pivot.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Entity;
using Client.Homeland;
using Client.Presentation;
using Client.Scene;
using Engine;
using Engine.Rendering;
using Engine.Window;
using PBProto;
using Sample.Server;
using Solen.Common.Resource;
using static PBProto.HOMELAND_MOD_MSGID;

namespace Watched;

/// <summary>Two buildings are selected, dragged and turned over free and blocked cells and put back; then one is moved for good, and one is added.</summary>
public sealed class BuildingModeScene : HomelandGroundScene
{
    /// <summary>
    /// The well's number is written out again in the script text of ChooseWhileAnotherLoads, so
    /// both must change together.
    /// </summary>
    private const int CottageRow = 4811, ShedRow = 4812, WellRow = 4813, Town = 1001;

    private static HomelandBuildModeManager Mode => HomelandBuildModeManager.GetInstance();
    /// <summary>
    /// Looked up anew at each use, so it gives the present entity even after the buildings have
    /// been placed again. Keep a position in a local before a move if it is needed afterwards.
    /// </summary>
    private static BaseEntity Cottage => BodyOf(CottageRow)!;
    private static BaseEntity Shed => BodyOf(ShedRow)!;

    /// <summary>How many cells are green, and how many red.</summary>
    private static (int, int) Fill
        => Mode.HomelandGridOverlay!.fillMesh.SubMeshes is [var green, var red] ? (green.IndexCount / 6, red.IndexCount / 6) : default;

    /// <summary>
    /// The order matters: the shed is moved for good only after the parts that expect it back in
    /// its first place, and the removal comes last because it takes every listed building away.
    /// </summary>
    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Homeland);
        yield return ComeHome();
        // Cottage and Shed assert that they are not null, so nothing may use them before this wait
        // has passed.
        yield return Watch.Require(() => BodyOf(CottageRow) != null && BodyOf(ShedRow) != null, "the buildings should stand");
        yield return ClickPastOthers();
        yield return BuildFromThePillion();
        yield return DragAndCancel();
        yield return BePlacedAnewWhileDragging();
        yield return SeeNeighbourBuild();
        yield return MoveForGood();
        yield return GrabAgainstTheSky();
        yield return BuildOnAfterReload();
        yield return ChooseWhileAnotherLoads();
        yield return AddFromItem();
        yield return RemoveAllAndLeave();
    }

    /// <summary>Clicks are for buildings: the unseen player before the shed is not in their way, and nobody else is chosen by them.</summary>
    private IEnumerator ClickPastOthers()
    {
        const int Elder = 1001;
        Vector3 shed = Shed.position, before = User.position, beside = shed + new Vector3(-4.5f, 0, 6.5f);
        // Puts the player 2.2 before the shed, on the side that is clicked below, so that the
        // player's body is in the way of the click.
        yield return TeleportTo(shed - new Vector3(0, 0, 2.2f));
        var elder = Server.World.Spawn(Me.Scene!, Elder, beside);
        yield return BeginBuilding();
        // Until the elder's model is there, a click on that spot would hit nothing and the check
        // after it would prove nothing.
        yield return Watch.Until(() => ModelOf(elder.Id).Length > 0, "an elder should stand beside the shed");
        yield return Watch.Press(OnScreen(beside + Vector3.UnitY));
        Watch.Check(UserTargetMgr.GetInstance().mFriendTargetId == 0, "the player should not set off to the elder later");
        yield return Watch.Press(OnScreen(shed + new Vector3(0, 0.7f, -1.4f)));
        Watch.Check(Mode.IsCurSelectBuilding(), "a click should reach the shed through the player");
        Server.World.Remove(elder);
        yield return Press("HomelandPanel/Building/Chosen/Leave");
        yield return TeleportTo(before);
    }

    /// <summary>
    /// Takes build mode in and out while the player sits behind another rider. The ride is set up
    /// on the client's entities alone, and the mode is switched directly instead of by its button.
    /// Afterwards the camera's pivot must be near the driver, whose seat the player shares.
    /// </summary>
    private IEnumerator BuildFromThePillion()
    {
        const int Deer = 1;
        var neighbour = Server.World.SpawnBot(Me.Scene!, "Driver", User.position);
        yield return Watch.Require(() => ModelOf(neighbour.Id).Length > 0, "a neighbour should come");
        var driver = EntityManager.GetInstance().GetEntity<CharacterEntity>(neighbour.Id)!;
        driver.SetRiding(Deer, 1, silence: true, seatId: 0, rideRoleCount: 2);
        yield return Watch.Require(() => driver.isRealRiding, "the neighbour should ride");
        User.SetMultiMountRide(driver.entityID, "pillion", change_data: true);
        Mode.ChangeBuildMode(isBuildMode: true, isBatchMode: false);
        yield return Watch.Frames(2);
        Mode.ChangeBuildMode(isBuildMode: false, isBatchMode: false);
        Watch.Check(Vector3.Distance(User.userController!.pivotTran.Position, driver.position) < 3, "the camera should come back to the seat");
        User.SetMultiMountRest(driver.entityID, change_data: true);
        Server.World.Remove(neighbour);
        // Waits until the client has dropped the neighbour too, so that the next part does not
        // start with a stranger in the yard.
        yield return Watch.Until(() => EntityManager.GetInstance().GetEntity(neighbour.Id) == null, "the neighbour should leave");
    }

    private IEnumerator DragAndCancel()
    {
        // These are copies of the values, taken before anything moves, and the checks after the
        // cancelling compare against them.
        var (cottagePlace, shedPlace, shedTurn, userPlace) = (Cottage.position, Shed.position, Shed.rotation, User.position);
        // The ride begun here is not ended in this part; RemoveAllAndLeave still expects the
        // player to be riding.
        yield return Watch.Tap(Key.R);
        yield return Watch.Require(() => User.isRealRiding, "the player should ride");
        yield return BeginBuilding();
        User.PutPivotOnModel(); // as when a shape ends
        Watch.Check(Vector3.Distance(User.userController!.pivotTran.Position, Mode.CameraPivot.Position) < 0.1f, "the camera should leave the rider for the yard");
        yield return Watch.Press(OnScreen(cottagePlace));
        // A press on a second building adds it to the choice and does not replace the first, which
        // is why the count below covers both footprints.
        yield return Watch.Press(OnScreen(shedPlace));
        yield return Watch.Frames(2);
        // Fill divides the index counts by 6, as each cell is two triangles of three corners.
        // Without exactly two submeshes it gives (0, 0), so a missing grid fails here as well.
        Watch.Check(Fill == (40, 0), $"both footprints should be green, not {Fill}");
        yield return Watch.Picture("two selected");

        // The offset is in whole cells, so snapping to the grid should leave exactly (5, 0, 2).
        // Only the shed is gripped, yet the cottage must come along.
        yield return Watch.Drag(OnScreen(shedPlace), OnScreen(shedPlace + new Vector3(5, 0, 2)), frames: 20);
        yield return Press("HomelandPanel/Building/Chosen/Turn");
        yield return Watch.Seconds(0.5);
        Watch.Check(IsAt(Cottage, cottagePlace + new Vector3(5, 0, 2)), $"both should move by whole cells, not to {Cottage.position}");
        // The sum is still 40: turning the shed changes no cell count, and 6 of the cells have
        // only gone from green to red.
        Watch.Check(Fill == (34, 6), $"a part of the shed should lie in the locked orchard, not {Fill}");
        yield return Watch.Picture("dragged and turned");

        // Drags the shed further while both are still chosen, so that leaving has to undo several
        // moves and a turn, not just one.
        yield return ScrollAtEdge();
        yield return Press("HomelandPanel/Building/Chosen/Leave");
        yield return Watch.Seconds(1);
        Watch.Check(IsAt(Cottage, cottagePlace) && IsAt(Shed, shedPlace), "both should return");
        Watch.Check(Rotations.Angle(Shed.entityDisplay.ActorInstance!.trans.Rotation, shedTurn) < 1, "the shed should be turned back");
        Watch.Check(User.MayBeShown && Vector3.Distance(Camera.Main!.Transform.Position, User.position) < 12, "the camera should be the player's again");
        Watch.Check(Vector3.Distance(User.position, userPlace) < 0.1f, "no click should have sent the player walking");
        yield return Watch.Picture("cancelled");
    }

    private IEnumerator BePlacedAnewWhileDragging()
    {
        var place = Shed.position;
        var view = CameraControl.instance!;
        // Starts a smooth camera move to distance 9 and lets it run for only three frames, so that
        // it is still under way when building begins.
        view.ChangeCameraStateByNameByParam("Normal", default, default, EModifyParamType.EModifyParam_Set, isSmooth: true, default, dis: 9);
        yield return Watch.Frames(3);
        yield return BeginBuilding();
        yield return Watch.Seconds(1);
        // Had the earlier move gone on, the distance would have been drawn towards 9 instead of
        // resting at 22.
        Watch.Check(view.viewDis == 22, $"no earlier move should bring the view near to the ground, as {view.viewDis}");
        yield return Watch.Press(OnScreen(place));
        yield return Watch.Drag(OnScreen(place), OnScreen(place + new Vector3(3, 0, 0)), frames: 20);
        // Makes sure that the drag did something; otherwise the later check that the shed is back
        // would pass without testing anything.
        Watch.Check(!IsAt(Shed, place), "the shed should have been dragged");
        // Sends the player into the same scene again while the shed is moved but not kept, so the
        // client has to place the buildings anew and forget the unfinished change.
        Server.World.SwitchScene(Me, Homeland, Me.Position);
        yield return Watch.Require(() => Me.IsReady && BodyOf(ShedRow)?.entityDisplay.ActorInstance != null, "the buildings should stand again");
        yield return Watch.Seconds(0.5);
        Watch.Check(IsAt(Shed, place) && !Mode.m_IsBuildMode && User.MayBeShown, "the shed and the player should be back where they were");
        yield return Watch.Picture("placed anew");
        yield return WaitFor("HomelandPanel/Carrying/Build");
    }

    /// <summary>
    /// A second player, who is only a connection sending messages, builds and moves things while
    /// this player holds the cottage. What the neighbour does to the held cottage must wait until
    /// it is let go, and must then win over the place it was picked up from.
    /// </summary>
    private IEnumerator SeeNeighbourBuild()
    {
        const int CottageNumber = 1;
        Vector3 shed = Shed.position, cottage = Cottage.position, goal = cottage - new Vector3(6, 0, 0), well = new(50.5f, Yard, 82.5f);
        using var neighbour = new WirePlayer(Server, "Neighbour");
        neighbour.Send(MSGID_HOMELAND_PLACE_BUILDING_REQUEST, new PBMsgHomelandPlaceBuildingRequest { position = Write(well), pos = 7 });
        yield return Watch.Require(() => IsBuilt(well), "the neighbour's well should arrive");
        // The server gives the number of the new building in its answer, and the later request to
        // move the well needs it.
        long wellNumber = neighbour.Next<PBMsgHomelandPlaceBuildingResponse>(MSGID_HOMELAND_PLACE_BUILDING_RESPONSE).info!.building_id;

        neighbour.Send(SCENE_MOD_MSGID.MSGID_SCENE_SET_VAR_REQUEST, new PBMsgSceneSetVarRequest { key = HomelandMessages.Report, value = "4" });
        yield return Watch.Until(() => EntityManager.GetInstance().GetEntity<PlayerEntity>(neighbour.Id)?.mPickupObject != null,
            "the neighbour should be seen to carry a block");

        yield return BeginBuilding();
        yield return Watch.Press(OnScreen(shed));
        yield return Watch.Press(OnScreen(cottage));
        yield return Watch.Drag(OnScreen(cottage), OnScreen(cottage + new Vector3(0, 0, 4)), frames: 20);
        well.X += 4;
        // Both moves travel in one request. Once the well is seen at its new place, the news about
        // the cottage has come too, so its absence from the goal is no mere delay.
        neighbour.Send(MSGID_HOMELAND_SAVE_BUILDINGS_REQUEST, new PBMsgHomelandSaveBuildingsRequest
        {
            buildings = { new() { building_id = CottageNumber, position = Write(goal) }, new() { building_id = wellNumber, position = Write(well) } },
        });
        yield return Watch.Require(() => IsBuilt(well), "the well should move");
        // Neither place may hold it, because the drag has taken it 4 cells along z from where it
        // stood.
        Watch.Check(!IsBuilt(goal) && !IsBuilt(cottage), "the cottage should stay in the player's hands");
        yield return Press("HomelandPanel/Building/Chosen/Leave");
        yield return Watch.Require(() => IsBuilt(goal) && IsBuilt(shed), "then it should stand where the neighbour has put it, and the shed where it was");
        yield return Settle();

        // The invariant format keeps the decimal point whatever the machine's language, so 50.5 is
        // never written with a comma, which would read as one more number. The height is always
        // Yard.
        static string Write(Vector3 place) => FormattableString.Invariant($"[{place.X},{Yard},{place.Z}]");
        // Searches by place and not by row. The pattern passes over entities without a model,
        // which IsAt could not read.
        static bool IsBuilt(Vector3 place) => EntityManager.GetInstance().GetEntities().Values
            .Any(entity => entity is ClientNPCEntity { entityDisplay.ActorInstance: not null } && IsAt(entity, place));
    }

    /// <summary>
    /// Has to be called with the shed chosen and on screen. The input is fed by hand because the
    /// button must stay down while the pointer rests 3 from the left edge; the view then moves
    /// towards smaller x.
    /// </summary>
    private IEnumerator ScrollAtEdge()
    {
        Vector2 grip = OnScreen(Shed.position), edge = grip with { X = 3 };
        float before = Mode.CameraPivot.Position.X;
        Input.FeedMouseButton(0, down: true, grip);
        yield return Watch.Frames(2);
        Input.FeedMouseMove(edge);
        yield return Watch.Seconds(0.5);
        Input.FeedMouseButton(0, down: false, edge);
        yield return Watch.Frames(2);
        Watch.Check(Mode.CameraPivot.Position.X < before - 3, "the view should scroll at the screen's edge");
    }

    private IEnumerator MoveForGood()
    {
        // Worked out before the move, since Shed.position changes with it.
        var goal = Shed.position + new Vector3(0, 0, 6);
        yield return BeginBuilding();
        yield return Watch.Press(OnScreen(Shed.position));
        // With a building chosen, a press on free ground moves it there, so no drag is needed.
        yield return Watch.Press(OnScreen(goal));
        yield return Press("HomelandPanel/Building/Chosen/Keep");
        yield return Watch.Require(() => !Mode.IsCurSelectBuilding(), "the shed should stay");
        Watch.Check(IsAt(Shed, goal), $"it should have jumped to the tap, not to {Shed.position}");
        Watch.Check(Mode.m_GridData.IsOccupied(Mode.m_GridData.PositionToGridIndex(goal)), "the scripts should have taken its new cells");

        var pivot = Mode.CameraPivot.Position;
        // Nothing is chosen any more, so the drag takes hold of the ground. The pointer goes from
        // 6 to 9 right of the pivot, and for the ground to stay under it the pivot must go 3 to
        // the left.
        yield return Watch.Drag(OnScreen(pivot + new Vector3(6, 0, 0)), OnScreen(pivot + new Vector3(9, 0, 0)), frames: 20);
        yield return Watch.Frames(2);
        Watch.Check(MathF.Abs(Mode.CameraPivot.Position.X - (pivot.X - 3)) < 0.5f, $"the ground should follow the pointer, not to {Mode.CameraPivot.Position}");
    }

    /// <summary>Seen from low down, the cottage's wall stands higher than the horizon.</summary>
    private IEnumerator GrabAgainstTheSky()
    {
        var camera = CameraControl.instance!;
        // The angles are kept so that they can be given back at the end; later parts aim their
        // clicks through the same camera.
        var (before, place, pitch, yaw) = (Cottage.position, Cottage.position + new Vector3(1, 0, -3), camera.currentAngleX, camera.currentAngleY);
        Mode.ChangeCameraAngle(2, 0);
        // OnScreen uses the camera as it stands, so the view must have come down before the wall
        // is aimed at.
        yield return Watch.Seconds(0.5);
        yield return Watch.Press(OnScreen(before + Vector3.UnitY));
        yield return Watch.Drag(OnScreen(before + new Vector3(0, 4, -1.5f)), OnScreen(place), frames: 20);
        // The tolerance is wide because the grip is 4 up the wall and not at the building's foot,
        // so it need not land exactly on the place.
        Watch.Check(Vector3.Distance(Cottage.position, place) < 2, $"the cottage should come to the pointer at {place}, not to {Cottage.position}");
        yield return Watch.Picture("grabbed against the sky");
        // Return puts the building back but stays in build mode, whereas Leave ends the mode as
        // well.
        yield return Press("HomelandPanel/Building/Chosen/Return");
        yield return Watch.Require(() => !Mode.IsCurSelectBuilding() && IsAt(Cottage, before), "the cottage should return");
        Mode.ChangeCameraAngle(pitch, yaw);
        yield return Watch.Seconds(0.5);
    }

    private IEnumerator BuildOnAfterReload()
    {
        // Opens the second area, the orchard, before the scene is loaded again, so the reload has
        // to build its marks from the new list.
        Mode.RefreshAreaData("1,2");
        SceneResManager.GetInstance().ReloadScene();
        yield return Watch.Until(() => !GameSceneManager.GetInstance().isLoadingState, "the homeland should be loaded anew");
        yield return Settle();
        Watch.Check(Mode.HomelandGridOverlay is { Owner.IsActive: true }, "the grid should be shown again");
        Watch.Check(SceneObject.Find("LockedOrchard") == null, "nothing should mark the unlocked orchard as locked");
        // Goes back to the first area alone, so that the parts after this do not find the orchard
        // open.
        Mode.RefreshAreaData("1");
    }

    private IEnumerator ChooseWhileAnotherLoads()
    {
        var (shed, shedPlace) = (Shed.entityDisplay.ActorInstance!.Owner, Shed.position);
        // The well is asked for and the shed chosen without a frame between them, so the choice is
        // made before the well can have loaded.
        Script("require('Logic/Homeland').Add(4813)");
        Mode.SelectPlacedBuilding(shed);
        // Ghost.Obj being something other than the shed is taken as the sign that the well has
        // come into the choice.
        yield return Watch.Require(() => Mode.Ghost.Obj != shed, "the new well should join the chosen shed");
        yield return Watch.Frames(2);
        Watch.Check(IsAt(Shed, shedPlace), $"the shed should stay in its place, not go to {Shed.position}");
        yield return Press("HomelandPanel/Building/Chosen/Return");
        yield return Watch.Require(() => !Mode.IsCurSelectBuilding() && BodyOf(ShedRow) != null, "only the shed should be left");
    }

    private IEnumerator AddFromItem()
    {
        Vector3 goal = new(54.5f, Yard, 78.5f), edge = new(54.5f, Yard, 63.5f);
        yield return Press("HomelandPanel/Building/New/Well");
        yield return Watch.Require(() => Mode is { m_PlaceState: HomelandBuildModeManager.PlacementState.PendingConfirm } && Mode.IsCurSelectBuilding(),
            "the new well should be selected");
        // The edge is 15 cells from the goal along z, where a part of the well's footprint hangs
        // over the end of the grid.
        yield return Watch.Press(OnScreen(edge));
        yield return Watch.Frames(2);
        // The well covers nine cells, of which three lie outside.
        Watch.Check(Fill == (6, 3), $"what lies beyond the grid should be red, not {Fill}");
        yield return Press("HomelandPanel/Building/Chosen/Keep");
        // The refusal must leave the well chosen, because the next press moves that same well to
        // the goal.
        yield return Watch.Require(() => TextOf("MsgCodePanel/Line/Text").Contains("taken") && Mode.IsCurSelectBuilding(), "it should not stay there");
        yield return Watch.Picture("over the edge");

        yield return Watch.Press(OnScreen(goal));
        yield return Press("HomelandPanel/Building/Chosen/Keep");
        yield return Watch.Require(() => !Mode.IsCurSelectBuilding() && Mode.m_GridData.IsOccupied(Mode.m_GridData.PositionToGridIndex(goal)),
            "it should stay on the free ground");
        // The casts cut off the half: (54.5, 78.5) is the cell 54, 78. That equals rounding down
        // only because the coordinates are positive.
        yield return Watch.Until(() => ChunkManager.instance.GetBlock((int)goal.X, Yard, (int)goal.Z) == ChunkConst.VoxelObject,
            "whoever finds a way should go around it");
    }

    private IEnumerator RemoveAllAndLeave()
    {
        // The inner loop asks for the row again after each removal, since a row can have more than
        // one building standing.
        foreach (int row in (int[])[CottageRow, ShedRow, WellRow])
            while (BodyOf(row)?.entityDisplay.ActorInstance is { } building)
            {
                Mode.SelectPlacedBuilding(building.Owner);
                yield return Press("HomelandPanel/Building/Chosen/Store");
                yield return Press("QuestionPanel/Window/Yes");
                // Either the model is gone or the row now shows another one; waiting for an empty
                // row would hang when a second building takes its place.
                yield return Watch.Require(() => !building.IsAlive() || BodyOf(row)?.entityDisplay.ActorInstance != building, "it should go");
            }
        // Pressed while still building, this key must do nothing. The proof comes in the town,
        // where the player has to be riding still.
        yield return Watch.Tap(Key.R);
        yield return Press("MainInterfacePanel/Buttons/Travel");
        yield return Press("TravelPanel/Window/Town");
        yield return Watch.Until(() => UILoadingPanel.s_IsLoading, "the way to the town should begin");
        Mode.ChangeBuildMode(isBuildMode: true, isBatchMode: true); // too late for this scene
        yield return StandIn(Town);
        Watch.Check(!IsThere("HomelandPanel/Carrying") && IsThere("MainInterfacePanel/Controls"), "the tools should stay at home");
        yield return Watch.Require(() => User.isRealRiding, "no key should have sent the deer away while nobody saw it");
        yield return Watch.Tap(Key.R);
        yield return Watch.Require(() => !User.isRealRiding, "the keys should lead the player again");

        yield return Press("MainInterfacePanel/Buttons/Travel");
        yield return Press("TravelPanel/Window/Homeland");
        yield return StandIn(Homeland);
        yield return ComeHome();
        // Coming back makes the client receive the homeland afresh, so this shows that the server
        // has forgotten the cottage too. ComeHome has settled first, so it is not merely late.
        Watch.Check(BodyOf(CottageRow) == null, "what was removed should stay away");
    }

    /// <summary>
    /// Needs the Build button on screen, so build mode must be closed. The last second lets the
    /// camera arrive, as positions from OnScreen would be wrong while it moves.
    /// </summary>
    private IEnumerator BeginBuilding()
    {
        yield return Press("HomelandPanel/Carrying/Build");
        yield return Settle();
        yield return Watch.Seconds(1);
    }

    private static BaseEntity? BodyOf(int row) => ClientEntityManager.GetInstance().GetClientEntity(row)?.m_ReallyEntity;

    /// <summary>
    /// Compares the model's place and not the entity's own position, so it tests what is seen. It
    /// fails on a building without a model, so wait for the model first.
    /// </summary>
    private static bool IsAt(BaseEntity building, Vector3 place) => Vector3.Distance(building.entityDisplay.ActorInstance!.trans.Position, place) < 0.1f;

    /// <summary>
    /// Valid only for the camera's present view: work it out again after any scroll, turn or zoom.
    /// </summary>
    private static Vector2 OnScreen(Vector3 place) => Camera.Main!.WorldToScreen(place).XY();
}

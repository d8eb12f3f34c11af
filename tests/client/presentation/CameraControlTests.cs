/*
 * Drives the game camera frame by frame and checks the view that results. The constructor builds a
 * new rig for each test case: a player, a pivot one unit above the player's origin, a main camera
 * under the rig and four camera states, settled in Normal at pitch 0, yaw 0 and distance 8. The
 * tests then change states, drag, lock, block or hide, let time go by with Pass and compare
 * through AssertView or single values. Where a check follows a call with no Pass between them, the
 * effect has to be immediate.
 */
using System.Numerics;
using Client.Actor;
using Client.Combat;
using Client.Core;
using Client.Presentation;
using Client.Scene;
using Engine;
using Engine.Animation;
using Engine.Device;
using Engine.Physics;
using Engine.Rendering;
using static Client.Presentation.EIgnoreAngleType;
using static Client.Presentation.EModifyCameraPriorityType;

namespace Tests;

/// <summary>The main camera behind a player who stands at the origin and looks along +Z.</summary>
public sealed class CameraControlTests : IDisposable
{
    /// <summary>
    /// Tolerance for angles in degrees as well as for distances and alpha values, so an expected
    /// number has to be right to about two hundredths.
    /// </summary>
    private const float Close = 0.02f;

    private readonly TestClient _client = new();
    private readonly CameraControl _camera;
    private readonly Transform _player, _pivot;

    public CameraControlTests()
    {
        LayerNames.Define();
        // The cap gives no type a number above Skill's, so a type that would rank higher can at
        // best tie with it. The priority theory relies on this.
        CameraControl.GetModifyCameraPriorityAction = type => Math.Min((int)type, (int)EModifyCameraPriority_Skill);
        _player = new SceneObject("player").Transform;
        _pivot = new SceneObject("pivot", _player).Transform;
        _pivot.LocalPosition = Vector3.UnitY;

        _camera = new SceneObject("rig").AddComponent<CameraControl>();
        _camera.mainCamera = new SceneObject("main", _camera.Transform).AddComponent<Camera>();
        // Wide is Far without a field of view, which shows what a state does with a value it
        // leaves unset. Far_L is what the camera uses for Far while it is locked; its numbers all
        // differ from Far's, so a check can tell the two apart.
        _camera.camera_parameters = new CameraParameters
        {
            collider_layer = 1,
            npc_layer = 1 << LayerUtils.NpcLayer,
            ease_curve = Curve.Constant(1),
            m_CameraStateInfoList =
            [
                new("Normal") { m_FieldOfView = 45, m_Distance = 8, angle_x = 0, angle_y = 0 },
                new("Far") { m_FieldOfView = 60, m_Distance = 12, angle_x = 30, angle_y = 90 },
                new("Wide") { m_Distance = 12, angle_x = 30, angle_y = 90 },
                new("Far_L") { m_FieldOfView = 60, m_Distance = 14, angle_x = 50, angle_y = 45 },
            ],
        };
        _camera.targetTrans = _pivot;
        _camera.ChangeCameraState("Normal", isSmooth: false);
        // Lets the rig come to rest, so that a test starts with the camera at (0, 1, -8): one unit
        // up with the pivot and eight behind it.
        Pass(1.5);
    }

    public void Dispose() => _client.Dispose();

    /// <summary>
    /// The ignored axis is named the other way round from the state's fields: EIgnoreAngle_X keeps
    /// the old yaw of 0 and lets pitch go to 30, though angle_x in the state is the pitch.
    /// </summary>
    [Theory]
    [InlineData(EIgnoreAngle_None, 30, 90)]
    [InlineData(EIgnoreAngle_X, 30, 0)]
    [InlineData(EIgnoreAngle_Y, 0, 90)]
    [InlineData(EIgnoreAngle_All, 0, 0)]
    public void SnappedAndSmoothChangesEndInTheSameView(EIgnoreAngleType ignored, float pitch, float yaw)
    {
        foreach (bool smooth in (bool[])[false, true])
        {
            // Goes back to 0, 0, 8 first; otherwise the smooth round would start in the view where
            // the snapped round ended and prove nothing.
            _camera.ChangeCameraState("Normal", isSmooth: false);
            _camera.ChangeCameraState("Far", smooth, ignoreAngleType: ignored);
            Assert.Equal(smooth, _camera.m_IsChanging);
            Pass(1.1);
            AssertView(pitch, yaw, 12);
            Assert.Equal(60, _camera.mainCamera!.FieldOfView);
        }
    }

    /// <summary>
    /// No frame runs between the two changes, so the move to Far must be dropped whole: neither its
    /// distance of 12 nor its field of view of 60 may show up later.
    /// </summary>
    [Fact]
    public void AStateThatIsLeftInTheFrameInWhichItWasEnteredMovesNothing()
    {
        _camera.ChangeCameraState("Far", ignoreAngleType: EIgnoreAngle_All);
        _camera.ChangeCameraState("Normal", ignoreAngleType: EIgnoreAngle_All);
        Pass(1.1);
        AssertView(0, 0, 8);
        Assert.Equal(45, _camera.mainCamera!.FieldOfView);
    }

    [Fact]
    public void TheTwoWaysToGiveAnglesNameThemTheOtherWayRound()
    {
        // ChangeCameraParam takes angle_x as yaw and angle_y as pitch, while the call after it
        // takes angle_x as pitch.
        _camera.ChangeCameraParam(isSmooth: false, angle_x: 70, angle_y: 20);
        AssertView(pitch: 20, yaw: 70, 8);
        // Set takes the pitch of 5 from the argument, None keeps the yaw of 70 and disregards the
        // 99, and Def takes the distance of 12 from Far.
        _camera.ChangeCameraStateByNameByParam("Far", EModifyParamType.EModifyParam_Set, EModifyParamType.EModifyParam_None, EModifyParamType.EModifyParam_Def,
            isSmooth: false, default, angle_x: 5, angle_y: 99);
        AssertView(pitch: 5, yaw: 70, 12);
    }

    /// <summary>
    /// An equal number is enough for the owner itself but not for another type. With Skill as
    /// owner, Special is capped to at most Skill's number, so it isn't higher and is turned away.
    /// </summary>
    [Theory]
    [InlineData(EModifyCameraPriority_Fight, EModifyCameraPriority_None, false)]
    [InlineData(EModifyCameraPriority_Fight, EModifyCameraPriority_AI, false)]
    [InlineData(EModifyCameraPriority_Fight, EModifyCameraPriority_Fight, true)]
    [InlineData(EModifyCameraPriority_Fight, EModifyCameraPriority_Skill, true)]
    [InlineData(EModifyCameraPriority_Skill, EModifyCameraPriority_Special, false)]
    public void OnlyItsOwnerOrAHigherNumberTakesTheCameraFromATween(EModifyCameraPriorityType owner, EModifyCameraPriorityType asker, bool takes)
    {
        _camera.Lerp2Target(10, 10, 8, lerp_time: 0.5f, Ease.Linear, owner);
        _camera.ChangeCameraState("Far", priorityType: asker);
        Assert.Equal(takes ? "Far" : "Normal", _camera.GetCurCameraStateName());
        Pass(1.1);
        // Ownership ends with the move: after 1.1 seconds even None may change the camera again.
        Assert.True(_camera.CheckCanModifyCamera(EModifyCameraPriority_None));
    }

    /// <summary>
    /// The first trigger is entered from Far, so Far is what it would give back. InitCameraState
    /// has to forget that; if it didn't, the exit in the new scene would lead to Far instead of
    /// Normal.
    /// </summary>
    [Fact]
    public void ACameraTriggerOfTheLastSceneLeavesNothingToGoBackTo()
    {
        const int CameraTrigger = (int)SceneTrigger.ETriggerType.Camera;
        var scenes = GameSceneManager.GetInstance();
        _camera.ChangeCameraState("Far");
        scenes.OnSceneTriggerEnter(CameraTrigger, _player.Owner, "Normal");
        scenes.InitCameraState(isForce: true);

        scenes.OnSceneTriggerEnter(CameraTrigger, _player.Owner, "Far");
        scenes.OnSceneTriggerExit(CameraTrigger, _player.Owner, "Far");
        Assert.Equal("Normal", _camera.GetCurCameraStateName());
    }

    /// <summary>
    /// The boxes are 6 wide around -2.5 and 2.5, so they cover -5.5 to 0.5 and -0.5 to 5.5 and
    /// overlap around 0. At 0 the trigger entered last wins, and on leaving one of them the other
    /// still holds its state. The third row jumps from one box into the other without a stop in the
    /// overlap; in the last row both name Far, so leaving the first must not drop it.
    /// </summary>
    [Theory]
    [InlineData("Wide", "-4 0 4 9", "Far Wide Wide Normal")]
    [InlineData("Wide", "-4 0 -4 -9", "Far Wide Far Normal")]
    [InlineData("Wide", "-4 4 -4 -9", "Far Wide Far Normal")]
    [InlineData("Far", "-4 0 4 9", "Far Far Far Normal")]
    public void WhereCameraTriggersMeetThePlayerLeavesOnlyOneOfThem(string second, string way, string states)
    {
        AddCameraTrigger(-2.5f, "Far");
        AddCameraTrigger(2.5f, second);
        Assert.Equal(states, string.Join(' ', way.Split(' ').Select(x => StateAt(float.Parse(x)))));
    }

    [Fact]
    public void ACameraTriggerThatIsSwitchedOffGivesTheCameraBackOnce()
    {
        var trigger = AddCameraTrigger(0, "Far");
        Assert.Equal("Far", StateAt(0));
        trigger.SetActive(false);
        // The player hasn't moved, so the state comes back because the trigger went off and not
        // because of an exit on foot.
        Assert.Equal("Normal", StateAt(0));
        trigger.SetActive(true);
        // Tuple items are evaluated from left to right, so the player is put inside at 0 first and
        // outside at 9 after that.
        Assert.Equal(("Far", "Normal"), (StateAt(0), StateAt(9)));
    }

    /// <summary>
    /// On exit the trigger may undo its own choice only. Wide was chosen while the player stood
    /// inside, so it outlives the exit at 9.
    /// </summary>
    [Fact]
    public void ACameraTriggerTakesBackNothingThatWasChosenSince()
    {
        AddCameraTrigger(0, "Far");
        Assert.Equal("Far", StateAt(0));
        _camera.ChangeCameraState("Wide");
        Assert.Equal("Wide", StateAt(9));
    }

    [Fact]
    public void UnlockingLeadsBackToTheFreeVariant()
    {
        _camera.ChangeCameraState("Far", isSmooth: false);
        // Setting or clearing the lock swaps between Far_L and Far within the assignment; no frame
        // runs before the views are checked.
        _camera.system_lock = true;
        AssertView(50, 45, 14);
        _camera.system_lock = false;
        AssertView(30, 90, 12);
    }

    [Fact]
    public void ALockedCameraSnapsToTheVariantWhichRemembersItsOwnZoom()
    {
        _camera.scene_lock = true;
        _camera.ChangeCameraState("Far");
        // The drag must have no effect while the camera is locked, so the view stays exactly that
        // of Far_L.
        _camera.SetCameraDir(new Vector2(3, 1));
        AssertView(50, 45, 14);
        // A negative push moves the camera away. It stops at the upper limit of 15, and that is
        // stored under Far_L, so Far still reports 10, the distance given when nothing usable is
        // stored.
        _camera.PushViewDistance(-1000);
        Assert.Equal(15, Preferences.ReadFloat("ZK.T9.CameraViewDis.Far_L"));
        Assert.Equal((15, 10), (new CameraStateInfo("Far_L").viewDistance, new CameraStateInfo("Far").viewDistance));
    }

    /// <summary>
    /// From 170 to -170 the short way is 20 degrees across 180, so a linear move stands at 180
    /// after half its second. The cut to Far asked for at that point is refused, because the
    /// delayed unlock holds the camera until the move is over.
    /// </summary>
    [Fact]
    public void ATweenTurnsTheShortWayAndADelayedUnlockWaitsForIt()
    {
        _camera.currentAngleY = 170;
        _camera.Lerp2Target(-170, 0, 8, lerp_time: 1, Ease.Linear, default);
        _camera.DelayUnlock();
        Pass(0.5);
        _camera.ChangeCameraState("Far", isSmooth: false);
        AssertView(0, 180, 8);
        Pass(0.6);
        Assert.False(_camera.lockByScript);

        _camera.Lerp2Target(0, 0, 8, lerp_time: 1, Ease.Linear, default);
        _camera.DelayUnlock();
        // Clearing the move has to release the lock as well, or a lock waiting for the end of a
        // move that no longer exists would stay on.
        _camera.ClearCameraTweener();
        Assert.False(_camera.lockByScript);
    }

    /// <summary>
    /// The drag freezes pitch where the move had brought it and takes over yaw, while distance and
    /// field of view travel on to the state's values. Wide sets no field of view, so Normal's 45
    /// remains.
    /// </summary>
    [Theory]
    [InlineData("Far", 60)]
    [InlineData("Wide", 45)]
    public void ADragEndsTheTurningOfAMoveAndNotTheMove(string state, float fieldOfView)
    {
        _camera.ChangeCameraState(state, priorityType: EModifyCameraPriority_Special);
        Pass(0.3);
        float pitch = _camera.currentAngleX;
        // Puts yaw at a known value in mid-move, so that the drag of 3 at 2 degrees a unit ends at
        // 6.
        _camera.currentAngleY = 0;
        _camera.SetCameraDir(new Vector2(3, 1));
        Pass(1.1);
        AssertView(pitch, 6, 12);
        Assert.Equal(fieldOfView, _camera.fieldOfView, Close);
        _camera.ChangeCameraState("Normal", isSmooth: false);
        AssertView(0, 0, 8);
    }

    /// <summary>
    /// The distance is already 8, so turning is all this move does. Once the drag ends the turning
    /// nothing of it is left, and it must not hold the camera for the rest of its 5 seconds: the
    /// lock and the change to Far take effect at once.
    /// </summary>
    [Fact]
    public void AMoveThatOnlyTurnsGivesTheCameraUpToADrag()
    {
        _camera.Lerp2Target(90, 30, 8, lerp_time: 5, Ease.Linear, EModifyCameraPriority_Special);
        Pass(0.3);
        _camera.SetCameraDir(new Vector2(3, 1));
        _camera.system_lock = true;
        _camera.ChangeCameraState("Far");
        AssertView(50, 45, 14);
    }

    /// <summary>
    /// Both later moves interrupt one that is still under way. They must carry on to its goal,
    /// distance 12 and field of view 60, and not settle for the values reached after 0.3 seconds.
    /// </summary>
    [Fact]
    public void ATurnAndACutTakeOverWhereTheMoveBeforeThemWasGoing()
    {
        _camera.ChangeCameraState("Far");
        Pass(0.3);
        _camera.LerpCameraAngle(0, resetAngleX: false);
        Pass(0.3);
        _camera.SmoothFrom(new Vector3(5, 5, 5), 20, 40, duration: 1);
        Pass(1.1);
        Assert.Equal((12, 60), (_camera.viewDis, _camera.fieldOfView));
    }

    [Fact]
    public void AZoomDuringAMoveIsSeenAndRememberedAlike()
    {
        _camera.ChangeCameraState("Far");
        Pass(0.3);
        // A positive push moves the camera closer, here to 7, five less than the 12 the move was
        // heading for. The running move must not overwrite that, and the stored value has to match
        // it.
        _camera.PushViewDistance(100);
        Pass(1.1);
        Assert.Equal((7, 7), (_camera.viewDis, new CameraStateInfo("Far").viewDistance));
    }

    /// <summary>
    /// Finite values are clamped to 3.7 and 15. NaN and infinity give the default of 10; infinity
    /// is not treated as a very large number and cut to 15.
    /// </summary>
    [Theory]
    [InlineData(500, 15)]
    [InlineData(-1, 3.7f)]
    [InlineData(float.NaN, 10)]
    [InlineData(float.PositiveInfinity, 10)]
    public void ARememberedZoomIsHeldWithinTheLimits(float stored, float distance)
    {
        Preferences.Write("ZK.T9.CameraViewDis.Edited", stored);
        Assert.Equal(distance, new CameraStateInfo("Edited").viewDistance);
    }

    [Fact]
    public void ASkillSetsTheDistanceWithinTheLimitsOfTheState()
    {
        var effect = new SpeciaCameraParam();
        effect.ParseParam("50");
        // The effect is given no camera and has to find the current one itself. The 50 it parsed
        // is cut to the upper limit of 15.
        effect.PlaySpecialEffect();
        AssertView(0, 0, 15);
    }

    /// <summary>
    /// NaN arrives through the property and through a move, followed by a push in the middle of
    /// that move. A NaN that got in would spread through later arithmetic, so the view must still
    /// be at 8 and Normal must still report the default of 10.
    /// </summary>
    [Fact]
    public void ADistanceThatIsNoNumberIsNeitherTakenNorRemembered()
    {
        _camera.viewDis = float.NaN;
        _camera.Lerp2Target(0, 0, float.NaN, lerp_time: 0.5f, Ease.Linear, default);
        Pass(0.1);
        _camera.PushViewDistance(1);
        Pass(0.6);
        AssertView(0, 0, 8);
        Assert.Equal(10, new CameraStateInfo("Normal").viewDistance);
    }

    [Fact]
    public void ANewPivotIsLookedAtAndACameraThatWasPlacedByOthersComesHome()
    {
        Pass(0.5);
        var other = new SceneObject("other").Transform;
        other.Position = new Vector3(0, 1, 30);
        Pass(0.1);
        // Clears the change flag and hands over the position together with the pivot, so the
        // camera can't learn of the move from the flag and has to notice that the pivot is a
        // different one.
        other.HasChanged = false;
        (_camera.targetTrans, _camera.targetPosition) = (other, other.Position);
        Pass(0.1);
        AssertNear(new Vector3(0, 1, 22), _camera.Transform.Position);

        // The rig is displaced while the camera is disabled and nothing it follows has moved, so
        // it must put itself back at z = 30 - 8 = 22 once it is enabled.
        _camera.Enabled = false;
        _camera.Transform.Position = Vector3.Zero;
        Pass(0.1);
        _camera.Enabled = true;
        Pass(0.1);
        AssertNear(new Vector3(0, 1, 22), _camera.Transform.Position);
    }

    /// <summary>
    /// The larger component picks the axis: yaw turns 2 degrees a unit and pitch 2.6 the opposite
    /// way, so (1, 3) gives -7.8. Pitch stops at 80, and yaw wraps, so -190 becomes 170. With the
    /// Up limit yaw is barred and pitch may only fall: y = 1 gives -2.6, y = -1 gives nothing.
    /// </summary>
    [Theory]
    [InlineData(3, 1, ELimitCameraDirType.ELimitCameraDir_None, 0, 6)]
    [InlineData(1, 3, ELimitCameraDirType.ELimitCameraDir_None, -7.8f, 0)]
    [InlineData(0, -100, ELimitCameraDirType.ELimitCameraDir_None, 80, 0)]
    [InlineData(-95, 0, ELimitCameraDirType.ELimitCameraDir_None, 0, 170)]
    [InlineData(9, 1, ELimitCameraDirType.ELimitCameraDir_Up, -2.6f, 0)]
    [InlineData(9, -1, ELimitCameraDirType.ELimitCameraDir_Up, 0, 0)]
    public void ADragTurnsOneAxisWithinItsLimits(float x, float y, ELimitCameraDirType limit, float pitch, float yaw)
    {
        _camera.eLimitCameraDirType = limit;
        _camera.SetCameraDir(new Vector2(x, y));
        AssertView(pitch, yaw, 8);
    }

    /// <summary>In fast frames most steps are a pixel up or aside.</summary>
    [Fact]
    public void ASlantingDragTurnsTheSameAxisInFastFrames()
    {
        // One step in three points up. If the axis were picked anew for each frame, those 20 steps
        // would tilt the camera by 52 degrees; pitch has to stay at 0 instead. The 40 sideways
        // steps could turn it by 80 at most, and the bound of 50 leaves room for some to be lost.
        for (int frame = 0; frame < 60; frame++)
        {
            _camera.SetCameraDir(frame % 3 == 1 ? Vector2.UnitY : Vector2.UnitX);
            FrameLoop.RunFrame(1 / 300.0);
        }

        Assert.Equal(0, _camera.currentAngleX, Close);
        Assert.True(_camera.currentAngleY > 50);
    }

    /// <summary>
    /// After one frame the sideways 0.5 is followed in full, but only 0.1 of the 0.5 along the
    /// view. A jump to z = 30 is too far to lag behind, so the camera is at 22 in the very next
    /// frame.
    /// </summary>
    [Fact]
    public void OnlyMotionAlongTheViewLagsAndATeleportIsTakenAtOnce()
    {
        _player.Position = new Vector3(0.5f, 0, 0.5f);
        Pass(0.05);
        AssertNear(new Vector3(0.5f, 1, 0.1f), _camera.targetPosition);
        _player.Position = new Vector3(0, 0, 30);
        Pass(0.05);
        AssertNear(new Vector3(0, 1, 22), _camera.Transform.Position);
    }

    [Fact]
    public void OnAPathABlockedCameraSwingsBehindThePlayer()
    {
        // The block covers x from -1 to 1 and z from -4.5 to -3.5, which cuts off the view from
        // straight behind but leaves it free at the angle the camera swings to.
        Block(new Vector3(0, 1, -4), new Vector3(2, 9, 1));
        _player.EulerAngles = new Vector3(0, 40, 0);
        _camera.Lerp2Target(0, 0, 8, lerp_time: 0.05f, Ease.Linear, default);
        _camera.m_FindingPath = true;
        Pass(3);
        AssertView(0, 41, 8);
        Assert.Equal(8, _camera.current_distance);
    }

    /// <summary>
    /// The wall's near face lies gap units behind the player, and the camera keeps 0.2 clear of it:
    /// 3 - 0.2 = 2.8. A gap of 0.1 is smaller than that margin, so the distance stops at 0 and does
    /// not turn negative.
    /// </summary>
    [Theory]
    [InlineData(3, 2.8f)]
    [InlineData(0.1f, 0)]
    public void AWallBehindThePlayerHoldsTheCameraEvenIfTheyTouch(float gap, float distance)
    {
        Block(new Vector3(0, 1, 29.5f - gap), new Vector3(9, 9, 1));
        _player.Position = new Vector3(0, 0, 30);
        Pass(0.1);
        Assert.Equal(distance, _camera.current_distance, Close);
    }

    [Fact]
    public void AWallThatComesAndGoesIsNoticedByAPlayerWhoStands()
    {
        var wall = Block(new Vector3(0, 1, -4), new Vector3(9, 9, 1));
        Pass(0.1);
        // The near face is at z = -3.5, and the margin of 0.2 leaves 3.3. Nothing but the wall
        // changes in this test, so the camera must look for obstacles even when the player stands
        // still.
        Assert.Equal(3.3f, _camera.current_distance, Close);
        wall.DestroyNow();
        Pass(3);
        Assert.Equal(8, _camera.current_distance);
    }

    [Fact]
    public void AStepThatSwallowsTheFeetLiftsTheViewNoFurtherThanTheHighestPitch()
    {
        // The block reaches from -0.1 to 0.1 in height, so the player's origin lies inside it. The
        // pitch then climbs for as long as that lasts and has to stop at 80, the same limit a drag
        // has.
        Block(Vector3.Zero, new Vector3(1, 0.2f, 1)).Tag = "stairway";
        _camera.currentAngleX = 1;
        Pass(5);
        AssertView(80, 0, 8);
    }

    /// <summary>
    /// The band runs from 15 to 45 degrees on either side of the player's back. 10 is moved out to
    /// 15, 90 is brought in to 45, and 30 already lies inside and stays; negative yaws keep their
    /// side.
    /// </summary>
    [Theory]
    [InlineData(10, 15)]
    [InlineData(-10, -15)]
    [InlineData(30, 30)]
    [InlineData(90, 45)]
    [InlineData(-170, -45)]
    public void TheFollowTurnsToTheNearestEdgeOfItsBand(float yaw, float ends)
    {
        _camera.currentAngleY = yaw;
        _camera.SetCameraFollowInfo(isFlying: true, Vector3.UnitY, Vector3.UnitZ, Vector3.UnitY);
        Pass(0.05);
        _camera.StartCameraFollow();
        Pass(3);
        AssertView(pitch: -9, ends, 8);
        Assert.False(_camera.m_IsChanging);
    }

    /// <summary>
    /// The turn stops 30 degrees short of the area's angle, so 100 ends at 70 and -100 at -70. An
    /// area at 40 does not turn the camera at all.
    /// </summary>
    [Theory]
    [InlineData(40, 0)]
    [InlineData(100, 70)]
    [InlineData(-100, -70)]
    public void AnAreaTurnsTheCameraMostOfTheWay(float area, float yaw)
    {
        _camera.EnterAreaCameraFollow(area, resetAngleX: false);
        Pass(1.1);
        AssertView(0, yaw, 8);
    }

    /// <summary>
    /// The glide borrows the pivot and switches collision off, so ending it early must undo both
    /// within the drag call itself. The yaw of 2 is the drag of 1 added to the yaw of 0 from before
    /// the glide.
    /// </summary>
    [Fact]
    public void AGlideThatADragCutsShortGivesBackPivotAndCollision()
    {
        _camera.SmoothFrom(new Vector3(5, 5, 5), 20, 40, duration: 1);
        Pass(0.3);
        _camera.SetCameraDir(new Vector2(1, 0));
        Assert.Equal((Vector3.UnitY, true, 45f, 2f), (_pivot.LocalPosition, _camera.CheckCollider, _camera.fieldOfView, _camera.currentAngleY));
    }

    [Fact]
    public void ASpecialCameraHandsOverFromItsOwnViewOnceForEachFlag()
    {
        var special = new SceneObject("special").AddComponent<CameraConnect>();
        (special.mCamera, special.openConnectGameCamera, special.modifyGameCamera) = (special.Owner.AddComponent<Camera>(), true, true);
        special.Transform.SetWorldPlace(new Vector3(3, 2, 1), Rotations.FromEuler(-10, 300, 0));

        // Disabling the special camera is what triggers the handover. The rig takes its place and
        // its angles, with 300 degrees written as -60, and stays locked while it glides home to 0,
        // 0, 8.
        special.Enabled = false;
        AssertNear(special.Transform.Position, _camera.Transform.Position);
        AssertView(-10, -60, 8);
        Assert.True(_camera.lockByScript);
        Pass(0.6);
        AssertView(0, 0, 8);

        // The second handover differs from the first: the view stays at -10, -60 and the camera is
        // free, so what sent it home the first time must have been used up.
        special.Enabled = true;
        special.Enabled = false;
        Pass(0.6);
        AssertView(-10, -60, 8);
        Assert.False(_camera.lockByScript);
    }

    [Fact]
    public void MasksComeBackAsTheyWere()
    {
        _camera.uiCamera = new SceneObject("ui").AddComponent<Camera>();
        _camera.viceCamera = new SceneObject("vice").AddComponent<Camera>();
        _camera.viceCamera.CullingMask = 0b110;
        _camera.EnableUICamera(true);
        // Switching off twice in a row is the case that matters: the second call must not save the
        // mask of 0 as the one to restore. The opening true, with nothing switched off before it,
        // must change nothing.
        foreach (bool active in (bool[])[true, false, false, true])
        {
            _camera.SetCameraCullingMask(active);
            _camera.SetViceCameraCullingMask(active);
            Assert.Equal(active ? (~(1 << LayerUtils.UILayer), 0b110) : (0, 0), (_camera.mainCamera!.CullingMask, _camera.viceCamera.CullingMask));
        }
    }

    /// <summary>
    /// Two covers overlap, and the world may return only when both are gone. The second leaves the
    /// light alone, so the sun depends on the first cover and on the camera's own switches.
    /// </summary>
    [Theory]
    [InlineData(EWorldRest.Layers)]
    [InlineData(EWorldRest.Camera)]
    [InlineData(EWorldRest.Object)]
    public void TheWorldIsBackWhenTheLastOneLetsGo(EWorldRest rest)
    {
        var sun = new SceneObject("sun").AddComponent<SceneMainLight>();
        var camera = _camera.mainCamera!;
        (bool, bool) Seen() => (camera.Owner.IsActive && camera.Enabled && camera.CullingMask != 0, sun.Enabled);

        _camera.CloseMainCullingMask(LayerUtils.NpcLayer);
        var first = _camera.HideWorld(rest);
        using (_camera.HideWorld(rest, set_mainlight: false))
        {
            _camera.SetCameraActive(false);
            _camera.SetCameraCullingMask(false);
            first.Dispose();
            // The second Dispose must count for nothing, or it would also release the cover that
            // the using block still holds.
            first.Dispose();
            Assert.Equal((false, false), Seen());
            _camera.SetCameraActive(true);
            _camera.SetCameraCullingMask(true);
            // With the camera's switches back on the sun shines again, but the inner cover still
            // hides the world.
            Assert.Equal((false, true), Seen());
        }
        Assert.Equal((true, true), Seen());
        // The NPC layer closed at the start is drawn again here, after the mask was switched off
        // and on. Under HideWorld alone a closed layer stays out, as
        // ALayerThatIsLeftOutStaysOutBehindACover expects.
        Assert.Equal(~0, camera.CullingMask);
    }

    [Fact]
    public void ACutsceneOverAPanelIsLitLikeTheWorld()
    {
        var sun = new SceneObject("sun").AddComponent<SceneMainLight>();
        using var panel = _camera.HideWorld(EWorldRest.Layers);
        // A cover that needs light overrides the panel outside it and also the cover nested inside
        // it. When it ends, the panel is still held, so the sun goes out again.
        using (_camera.HideWorld(EWorldRest.Object, set_mainlight: false, needsLight: true))
        {
            Assert.True(sun.Enabled);
            using (_camera.HideWorld(EWorldRest.Camera))
                Assert.True(sun.Enabled);
        }
        Assert.False(sun.Enabled);
    }

    [Fact]
    public void ALayerThatIsLeftOutStaysOutBehindACover()
    {
        _camera.CloseMainCullingMask(LayerUtils.NpcLayer);
        _camera.CloseMainCullingMask(LayerUtils.UserLayer);
        using (_camera.HideWorld(EWorldRest.Layers))
        {
            // Opening a layer under a cover is only noted: the mask stays 0 for now, and the layer
            // is drawn when the cover ends. The NPC layer was not reopened and remains out.
            _camera.OpenMainCullingMask(LayerUtils.UserLayer);
            Assert.Equal(0, _camera.mainCamera!.CullingMask);
        }
        Assert.Equal(~(1 << LayerUtils.NpcLayer), _camera.mainCamera.CullingMask);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AClipMovesAndTurnsTheRootOrTheCameraUntilItIsStopped(bool isRoot)
    {
        var clip = new AnimationClip("other name");
        clip.SetCurve("", "localPosition.y", Curve.Linear(0, 0, 1, 2));
        clip.SetCurve("", "localEulerAngles.z", Curve.Linear(0, 0, 1, 30));
        // Clips are found by the requested name, not by the clip's own. The lookup gives null for
        // "unknown", and that request must leave the running clip alone.
        CameraControl.GetCameraAniAction = name => name == "rise" ? clip : null;
        _camera.mainCameraRoot = new SceneObject("root", _camera.Transform);
        var moved = isRoot ? _camera.mainCameraRoot.Transform : _camera.mainCamera!.Transform;
        _camera.PlayAnimationClip("rise", isRoot);
        _camera.PlayAnimationClip("unknown", isRoot);
        Pass(0.5);
        // Halfway through, the curves stand at 1 and 15 degrees; the ranges allow for a clip that
        // runs a frame behind.
        Assert.InRange(moved.LocalPosition.Y, 0.8f, 1.1f);
        Assert.InRange(moved.LocalEulerAngles.Z, 12, 16);
        _camera.StopAnimationClip(isRoot);
        Pass(0.1);
        Assert.Equal((Vector3.Zero, Quaternion.Identity), (moved.LocalPosition, moved.LocalRotation));
    }

    /// <summary>
    /// Looking up from -60 or standing 0.45 away halves the alpha, and -75 hides the player. The
    /// distance is set below 3.7, the least zoom that is remembered, so viewDis must accept it.
    /// </summary>
    [Theory]
    [InlineData(-60, 8, 0.5f)]
    [InlineData(-75, 8, 0)]
    [InlineData(0, 0.45f, 0.5f)]
    public void ThePlayerFadesFromBelowAndFromNear(float pitch, float distance, float alpha)
    {
        DelegateUtils.InitAllDevelopDelegates();
        var model = _player.Owner.AddComponent<CharacterInstance>();
        (_camera.currentAngleX, _camera.viewDis) = (pitch, distance);
        Pass(0.05);
        Assert.Equal(alpha, model.alpha_val, Close);
        Assert.True(model.CastsShadow, "the player should keep its shadow");
        _camera.ChangeCameraState("Normal", isSmooth: false);
        Pass(0.05);
        Assert.Equal(1, model.alpha_val);
    }

    [Fact]
    public void RidersFadeWithThePlayersMountUntilTheyGetOffOrAnotherCameraShowsThem()
    {
        DelegateUtils.InitAllDevelopDelegates();
        var mount = _player.Owner.AddComponent<CharacterInstance>();
        CharacterInstance[] riders = [.. Enumerable.Range(0, 3).Select(_ => new SceneObject("rider").AddComponent<CharacterInstance>())];
        foreach (var rider in riders)
            mount.AttachActorInstance(rider, attachedBone: null, offset: default, isRider: true);
        // This rider was hidden by someone else, so it must stay at 0 throughout: the camera may
        // neither raise it to 0.5 nor restore it to 1.
        riders[2].PlayAlphaEffect(0);
        string Alphas() => string.Join(' ', riders.Prepend(mount).Select(model => model.alpha_val));

        _camera.currentAngleX = -60;
        Pass(0.05);
        Assert.Equal("0.5 0.5 0.5 0", Alphas());
        mount.UnattachInstance(riders[0]);
        Pass(0.05);
        Assert.Equal("0.5 1 0.5 0", Alphas());
        // No frame runs after this, so switching the camera off has to restore the mount and its
        // remaining rider by itself.
        _camera.Owner.SetActive(false);
        Assert.Equal("1 1 1 0", Alphas());
    }

    [Fact]
    public void AnNpcThatOthersHideStaysHiddenBeforeTheCamera()
    {
        DelegateUtils.InitAllDevelopDelegates();
        var npc = Npc(z: -6.6f);
        Pass(1);
        // Hidden after the camera has had a second to fade the NPC. Neither that fade nor its end,
        // once the NPC stands aside, may bring the model or its shadow back.
        npc.PlayAlphaEffect(0);
        Pass(1);
        Assert.Equal(0, npc.alpha_val);
        npc.Transform.Position = new Vector3(5, 1, 0);
        Pass(1);
        Assert.Equal((0, false), (npc.alpha_val, npc.CastsShadow));
    }

    [Fact]
    public void OnlyTheNearestNpcFadesAndItBrightensOnlyFurtherAway()
    {
        DelegateUtils.InitAllDevelopDelegates();
        // The camera is at z = -8, so the NPCs stand 1.4 and 1.5 away and only the first may fade.
        var (near, far) = (Npc(z: -6.6f), Npc(z: -6.5f));
        Pass(1);
        Assert.Equal(0.5f, near.alpha_val, Close);
        Assert.Equal(1, far.alpha_val);

        far.Owner.DestroyNow();
        // At 2 units it keeps its 0.5, although it has moved away; this gap between fading and
        // brightening keeps it from flickering at the border. At 4 units it brightens by 0.5 a
        // second, which makes 0.75 after half a second.
        near.Transform.Position = new Vector3(0, 1, -6);
        Pass(1);
        Assert.Equal(0.5f, near.alpha_val, Close);
        near.Transform.Position = new Vector3(0, 1, -4);
        Pass(0.5);
        Assert.Equal(0.75f, near.alpha_val, Close);
    }

    /// <summary>
    /// The amplitude changes by cycleDelta after each cycle: 0.2, 0.15, 0.1. In the second row a
    /// third cycle would have -0.02, so the shake ends after two. A cycle time of 0 gives no shake
    /// at all.
    /// </summary>
    [Theory]
    [InlineData(0.2f, -0.05f, 0.2f, new[] { 0.2f, 0.15f, 0.1f })]
    [InlineData(0.1f, -0.06f, 0.2f, new[] { 0.1f, 0.04f })]
    [InlineData(0.2f, 0, 0, new float[0])]
    public void AShakeStepsItsAmplitudeAndEndsAtRest(float range, float delta, float cycleTime, float[] peaks)
    {
        var shake = _camera.mainCamera!.Owner.AddComponent<CameraShake>();
        Pass(0.05);
        // The null entry in front must be skipped. The second argument is the place of rest, to
        // which the camera returns in the end.
        shake.Play([null, new CameraShakeData { range = range, cycleDelta = delta, cycleTime = cycleTime, cycleCount = 3 }], Vector3.UnitX);
        List<float> seen = [];
        for (int frame = 0; frame < 30; frame++)
        {
            Pass(0.05);
            // A cycle of 0.2 seconds takes four frames, and one of them is noted, the upper peak.
            // The threshold drops the rest and the downward swing.
            if (shake.Transform.LocalPosition.Y is > 0.01f and var peak)
                seen.Add(MathF.Round(peak, 3));
        }
        Assert.Equal(peaks, seen);
        Assert.Equal(Vector3.UnitX, shake.Transform.LocalPosition);
    }

    [Fact]
    public void AShakeDuringAShakeKeepsTheRestOfTheFirst()
    {
        var shake = _camera.mainCamera!.Owner.AddComponent<CameraShake>();
        Pass(0.05);
        for (int i = 0; i < 3; i++)
        {
            // Passes the position of the moment, which is displaced while a shake runs. If a new
            // shake took that as its place of rest, the camera would drift away from zero with
            // each call.
            shake.Play([new CameraShakeData { range = 0.2f, cycleTime = 0.4f, cycleCount = 1 }], shake.Transform.LocalPosition);
            Pass(0.15);
        }
        Pass(1);
        Assert.Equal(Vector3.Zero, shake.Transform.LocalPosition);
    }

    [Fact]
    public void AShakeDoesNotGoOnAfterACutscene()
    {
        var shake = _camera.mainCamera!.Owner.AddComponent<CameraShake>();
        Pass(0.05);
        // Nine cycles of 0.4 seconds last 3.6, so the shake would still be running at the last
        // check if hiding the camera's object did not end it.
        shake.Play([new CameraShakeData { range = 0.2f, cycleTime = 0.4f, cycleCount = 9 }]);
        Pass(0.1);
        Assert.NotEqual(Vector3.Zero, shake.Transform.LocalPosition);
        using (_camera.HideWorld(EWorldRest.Object))
            Pass(0.1);
        Pass(0.1);
        Assert.Equal(Vector3.Zero, shake.Transform.LocalPosition);
    }

    [Fact]
    public void GivingBackMemoryInPlayDoesNotLoseTheCamerasOfTheScene()
    {
        var chooser = new SceneObject("DummyCamera");
        // The object is inactive while the resources are unloaded, so it must still be found
        // afterwards, although a search among active objects would miss it.
        _camera.SetDunmmyCameraActive(false);
        Solen.Common.ResourceManager.UnLoadAllRes(returnLogin: false, realtime: true);
        Assert.True(_camera.SetDunmmyCameraActive(true) && chooser.IsActive);
    }

    /// <summary>
    /// Keeps the layer a new object starts on, which collider_layer has to include for the block to
    /// stop the camera.
    /// </summary>
    private static SceneObject Block(Vector3 centre, Vector3 size)
    {
        var block = new SceneObject("block");
        block.Transform.Position = centre;
        block.AddComponent<BoxCollider>().Size = size;
        return block;
    }

    private static CharacterInstance Npc(float z)
    {
        var npc = Block(new Vector3(0, 1, z), Vector3.One);
        // Moves the block to the layer that npc_layer selects, so that the camera fades it as an
        // NPC.
        npc.Layer = LayerUtils.NpcLayer;
        return npc.AddComponent<CharacterInstance>();
    }

    private SceneObject AddCameraTrigger(float x, string state)
    {
        // Called for its effect alone, before a trigger can report to the manager.
        GameSceneManager.GetInstance();
        _player.Owner.Layer = LayerUtils.UserLayer;
        // The player gets one collider even when a test adds two triggers, so an entry isn't
        // reported twice.
        if (_player.Owner.GetComponent<SphereCollider>() == null)
            _player.Owner.AddComponent<SphereCollider>();

        var place = new SceneObject("trigger") { Transform = { Position = new Vector3(x, 0, 0) } };
        var box = place.AddComponent<BoxCollider>();
        (box.IsTrigger, box.Size) = (true, new Vector3(6, 2, 2));
        var trigger = place.AddComponent<SceneTrigger>();
        (trigger.m_TriggerType, trigger.m_SendParam) = (SceneTrigger.ETriggerType.Camera, state);
        return place;
    }

    /// <summary>
    /// Moves the player at once and gives the triggers four frames to respond. It returns the
    /// state's name, which can change before a smooth move has finished.
    /// </summary>
    private string StateAt(float x)
    {
        _player.Position = new Vector3(x, 0, 0);
        Pass(0.2);
        return _camera.GetCurCameraStateName();
    }

    private static void Pass(double seconds)
    {
        // Rounding keeps a quotient slightly above a whole number from adding a frame: 1.1 seconds
        // are 22 frames. Half a frame or less runs none.
        for (int frame = 0; frame < Math.Round(seconds / 0.05); frame++)
            FrameLoop.RunFrame(0.05);
    }

    private static void AssertNear(Vector3 expected, Vector3 place) => Assert.True(Vector3.Distance(expected, place) < Close, $"{place} is not {expected}");

    /// <summary>
    /// Packs pitch, yaw and distance into one vector, so the tolerance applies to their combined
    /// error. Yaw is compared as it stands: 300 would not match -60.
    /// </summary>
    private void AssertView(float pitch, float yaw, float distance)
        => AssertNear(new Vector3(pitch, yaw, distance), new Vector3(_camera.currentAngleX, _camera.currentAngleY, _camera.viewDis));
}

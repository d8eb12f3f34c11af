/*
 * Checks the things that stand in scenes, such as triggers, vehicles, elevators, props, guards and
 * walls, by letting frames run around them. The constructor makes a player with a collider on the
 * user layer and parks it at s_far. Place puts the component under test at the origin with a
 * trigger box, and GoTo moves the player in or out and gives physics time to notice. Much is
 * reported through static handlers, which a test sets before it moves anybody.
 */
using System.Numerics;
using Assets.Scripts.Art;
using Assets.Scripts.Ld;
using Client.Actor;
using Client.Core;
using Client.Scene;
using Engine;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using static Client.Scene.DynamicTrigger.ETriggerType;

namespace Tests;

public sealed class PlacedObjectTests : IDisposable
{
    /// <summary>
    /// Far outside everything the tests place around the origin, so going there counts as leaving.
    /// </summary>
    private static readonly Vector3 s_far = new(500, 0, 0);

    private readonly TestClient _client = new();
    private readonly SceneObject _player = new("player");

    public PlacedObjectTests()
    {
        LayerNames.Define();
        _player.Layer = LayerUtils.UserLayer;
        _player.Transform.Position = s_far;
        _player.AddComponent<SphereCollider>();
    }

    public void Dispose() => _client.Dispose();

    /// <summary>
    /// The collider is added before the component, so that the component finds it when it starts.
    /// </summary>
    private static T Place<T>() where T : Component, new()
    {
        var placed = new SceneObject(typeof(T).Name);
        placed.AddComponent<BoxCollider>().IsTrigger = true;
        return placed.AddComponent<T>();
    }

    private static Transform Point(float x, float y, float z) => new SceneObject("point") { Transform = { Position = new Vector3(x, y, z) } }.Transform;

    private static AnimationClip Clip(string name, float seconds) => new(name) { Length = seconds };

    /// <summary>
    /// The position is set at once, without a way in between; the frames afterwards are what lets
    /// colliders report entering and leaving.
    /// </summary>
    private void GoTo(Vector3 place, double stay = 0.1)
    {
        _player.Transform.Position = place;
        RunSeconds(stay);
    }

    /// <summary>
    /// Two seconds at 30 steps of 0.03 give a phase of 1.8, and cos(1.8) * 0.8 is about -0.18.
    /// Frames of 1/8 and of 1/300 second must both end there, so the phase has to follow time and
    /// not the number of frames.
    /// </summary>
    [Theory]
    [InlineData(1 / 8.0)]
    [InlineData(1 / 300.0)]
    public void WhatFloatsBobsAsFastAtAnyFrameRate(double frameTime)
    {
        var lantern = Place<FloatingObjAnim>();
        lantern.menu = FloatingObjAnim.FloatingType.Piaofu_Y;
        for (double end = Time.Now + 2; Time.Now < end;)
            FrameLoop.RunFrame(frameTime);
        Assert.Equal(MathF.Cos(2 * 30 * 0.03f) * 0.8f, lantern.Transform.Position.Y, 0.1f);
    }

    /// <summary>
    /// The circle is a ring from 1 to 5: 0.5 is too near, and 5 on the edge counts. The sector
    /// reaches 30 degrees to either side: (3, 1) lies at 18 degrees, (3, -2) at 34. The rectangle
    /// is centred, so 2.9 and 0.9 fit into half of 6 by 2, while a height of 1.1 is out.
    /// </summary>
    [Theory]
    [InlineData(ETrigger_Circle, 0, 0, 0.5f, false)]
    [InlineData(ETrigger_Circle, 0, 0, 5, true)]
    [InlineData(ETrigger_Sector, 3, 0, 1, true)]
    [InlineData(ETrigger_Sector, 3, 0, -1, true)]
    [InlineData(ETrigger_Sector, 3, 0, -2, false)]
    [InlineData(ETrigger_Rect, -2.9f, 0, 0.9f, true)]
    [InlineData(ETrigger_Rect, 0, 1.1f, 0, false)]
    public void AFieldThatLooksAlongXContains(DynamicTrigger.ETriggerType shape, float x, float y, float z, bool contains)
    {
        var field = Place<DynamicTrigger>();
        field.Transform.EulerAngles = new Vector3(0, 90, 0);
        (field.m_TriggerType, field.m_InnerRadius, field.m_OuterRadius, field.m_SectorAngle, field.m_Length, field.m_Width) = (shape, 1, 5, 30, 6, 2);
        Assert.Equal(contains, field.IsInField(field.Transform, new Vector3(x, y, z)));
    }

    /// <summary>
    /// The maximum is 2, so the second entry brings "max7", ahead of its own "in", and the third
    /// does not repeat it. The stranger stands inside all the time on another layer and causes
    /// nothing.
    /// </summary>
    [Fact]
    public void ATriggerReportsItsLastEntryOnceAndOnlyForItsLayers()
    {
        List<string> heard = [];
        SceneTrigger.onTriggerMax = id => heard.Add($"max{id}");
        SceneTrigger.onReportServerAction = (key, _) => heard.Add(key["scenetrigger_".Length..]);
        var trigger = Place<SceneTrigger>();
        (trigger.m_TriggerType, trigger.m_Id, trigger.m_TriggerMax) = (SceneTrigger.ETriggerType.ReportServer, 7, 2);
        new SceneObject("stranger").AddComponent<SphereCollider>();
        for (int i = 0; i < 3; i++)
        {
            GoTo(Vector3.Zero);
            GoTo(s_far);
        }
        Assert.Equal("in out max7 in out in out", string.Join(' ', heard));
    }

    /// <summary>
    /// Player and mount each have a collider on the user layer. The number inside goes 1, 2, 1, 2,
    /// 1 without reaching zero, so there is one "in". The "out" comes when the last collider is
    /// carried away with the player.
    /// </summary>
    [Fact]
    public void ATriggerCountsThePlayerOnceWhateverItRides()
    {
        List<string> heard = [];
        SceneTrigger.onReportServerAction = (key, _) => heard.Add(key["scenetrigger_".Length..]);
        Place<SceneTrigger>().m_TriggerType = SceneTrigger.ETriggerType.ReportServer;
        var mount = AddMount();
        GoTo(Vector3.Zero);
        mount.Destroy();
        RunSeconds(0.1);
        AddMount();
        _player.GetComponent<SphereCollider>()!.Enabled = false;
        RunSeconds(0.1);
        Assert.Equal(["in"], heard);
        GoTo(s_far);
        Assert.Equal(["in", "out"], heard);

        SceneObject AddMount()
        {
            var added = new SceneObject("mount") { Layer = LayerUtils.UserLayer };
            added.AddComponent<SphereCollider>();
            added.Transform.SetParent(_player.Transform, keepWorldPlace: false);
            return added;
        }
    }

    /// <summary>
    /// The player leaves while the trigger sleeps, so no exit is reported. The target has to be
    /// hidden by the waking itself, as no frame runs before the last check.
    /// </summary>
    [Fact]
    public void ATriggerThatSleptWithItsVisitorForgetsIt()
    {
        var trigger = Place<SceneTrigger>();
        var shown = trigger.m_Target = new SceneObject("stand", trigger.Transform);
        shown.SetActive(false);
        GoTo(Vector3.Zero);
        Assert.True(shown.ActiveSelf);

        trigger.Owner.SetActive(false);
        GoTo(s_far);
        trigger.Owner.SetActive(true);
        Assert.False(shown.ActiveSelf);
    }

    /// <summary>
    /// Losing the model counts as leaving. The new one stands inside from the start and must still
    /// be reported as an entry.
    /// </summary>
    [Fact]
    public void ARingReportsAPlayerWithANewModelAnew()
    {
        List<bool> heard = [];
        DynamicTrigger.s_OnTriggerEventHandler = (_, _, active, _) => heard.Add(active);
        var ring = Place<DynamicTrigger>();
        (ring.m_TriggerType, ring.m_OuterRadius) = (ETrigger_Circle, 5);
        foreach (var model in (ReadOnlySpan<Transform?>)[Point(0, 0, 0), null, Point(1, 0, 0)])
        {
            DynamicTrigger.s_TargetTrans = model;
            RunSeconds(0.1);
        }
        Assert.Equal([true, false, true], heard);
    }

    /// <summary>
    /// The ride lasts 2 seconds and starts at 0.5. One second later it stands at 1.5, and the 5
    /// seconds of pause do not count. After 0.3 more it is at 1.8 and under way, after another 0.5
    /// it is past the end.
    /// </summary>
    [Fact]
    public void APausedRideGoesOnWithItsOwnClipAndItsVehicleIsUsedAgain()
    {
        var template = new SceneObject("boat");
        template.AddComponent<SmoothPath>().SetWaypoints([Vector3.Zero, Vector3.UnitX]);
        var clips = template.AddComponent<ClipPlayer>();
        clips.DefaultClip = Clip("idle", 9);
        var vehicle = template.AddComponent<SceneTrafficObj>();
        vehicle.m_AnimatorName = "ride";
        new SceneObject("routes").AddComponent<SceneTrafficInfo>().trafficObjInfos.Add(new SceneTrafficObjInfo { m_Index = 3, m_TrafficObj = vehicle });
        var first = SceneTrafficInfo.GetSceneTrafficObj(3)!;
        var ride = Clip("ride", 2);
        ride.AddEvent(new ClipEvent(0, "MoveToPathNode", 0));
        first.m_MoveAnimation!.AddClip(ride, "ride");

        bool hasArrived = false;
        first.StartTrafficMove(3, syncTime: 0.5f, backward: true, moveSpeed: 1, (_, _, isEnd, _) => hasArrived = isEnd, loop: false);
        RunSeconds(1);
        first.Pause(true);
        // Pausing twice must not overwrite what the first pause remembered; one release is enough
        // to go on with the ride and not with "idle".
        first.Pause(true);
        RunSeconds(5);
        first.Pause(false);
        RunSeconds(0.3);
        Assert.False(hasArrived);
        RunSeconds(0.5);
        Assert.True(hasArrived);

        // A vehicle in use is not handed out again, so a second one is made. Once the first is
        // switched off, it is the one that comes back.
        Assert.NotSame(first, SceneTrafficInfo.GetSceneTrafficObj(3));
        first.Owner.SetActive(false);
        Assert.Same(first, SceneTrafficInfo.GetSceneTrafficObj(3));
        Assert.Null(SceneTrafficInfo.GetSceneTrafficObj(4));
    }

    /// <summary>
    /// The links are matched on the ground plan, each axis by less than 1: (5.9, 0.9) still belongs
    /// to the link at (5, 0) in spite of the height of 9, while 6 is just too far. Start and end
    /// may be swapped.
    /// </summary>
    [Fact]
    public void AnElevatorIsKnownByItsLinksEitherWayRoundWhileItIsEnabled()
    {
        var elevator = Place<SceneElevator>();
        (elevator.mElevatorId, elevator.m_Link1, elevator.m_Link2) = (4, Point(0, 0, 0), Point(5, 9, 0));
        Assert.Equal(4, SceneElevator.GetElevatorId(new(5.9f, 0, 0.9f), Vector3.Zero));
        Assert.Equal(0, SceneElevator.GetElevatorId(new(6, 9, 0), Vector3.Zero));
        Assert.True(SceneElevator.IsPassElevator([s_far, Vector3.Zero, new(5, 9, 0)], 4));
        Assert.True(SceneElevator.GetElevatorMovePoint(4, Vector3.UnitY, out bool up) && up);
        elevator.OnElevatorStateChange(3);
        elevator.Enabled = false;
        Assert.Null(SceneElevator.GetSceneElevator(4));

        // Where it is after its sleep is not known before it reports again.
        elevator.Enabled = true;
        Assert.Equal(0, elevator.GetElevatorState());
    }

    private sealed class Gong : Component
    {
        public readonly List<string> Heard = [];

        [SceneFunction] public void Strike(string how) => Heard.Add(how);

        [Callable] public void Melt(string how) => Heard.Add("melted");
    }

    /// <summary>
    /// The object is reached by name or by its index in the list, and a null argument arrives as an
    /// empty string. Index 1 is past the end and does nothing. Melt has another attribute and
    /// set_Name has none of these, so both are refused.
    /// </summary>
    [Fact]
    public void TheServerReachesOnlySceneFunctions()
    {
        var gong = Place<Gong>();
        var functions = Place<SceneParamFunction>();
        functions.scene_node_list.Add(gong.Owner);
        RunSeconds(0.1);
        functions.DoSceneParamFunction("Gong", "Strike", "hard");
        functions.DoSceneParamFunction(0, "Strike", null);
        functions.DoSceneParamFunction(1, "Strike", "nobody");
        functions.DoSceneParamFunction(0, "Melt", "");
        functions.DoSceneParamFunction(0, "set_Name", "renamed");
        Assert.Equal(["hard", ""], gong.Heard);
        Assert.Equal("Gong", gong.Name);
    }

    /// <summary>
    /// Both scenes register the same indices and differ in their names, so each answer tells whose
    /// it is. The world gets its second turn to show that waking takes the place back, and the
    /// camera must carry the petals of one scene, not of both.
    /// </summary>
    [Fact]
    public void OfTwoScenesTheOneThatIsAwakeAnswers()
    {
        var camera = new SceneObject("camera").Transform;
        var (world, glade) = (Scene("world"), Scene("glade"));
        foreach (var (awake, asleep) in (ReadOnlySpan<(SceneObject, SceneObject)>)[(world, glade), (glade, world), (world, glade)])
        {
            asleep.SetActive(false);
            awake.SetActive(true);
            SceneCameraEffect.EnableCameraEffect(camera);
            RunSeconds(0.1);
            Assert.Equal(awake.Name, SceneParamFunction.GetSceneNodeByIndex(0)?.Name);
            Assert.Equal(awake.Name, SceneTrafficInfo.GetSceneTrafficObj(3)?.Transform.Parent?.Parent?.Name);
            Assert.Equal(awake.Name, TerrainTextureInfo.GetTagByPos(0, 0));
            Assert.Equal([awake.Name], camera.Owner.GetComponentsInChildren<ParticleSystem>().Select(static petals => petals.Name));
        }

        // One that has no such things has not those of the other either.
        world.SetActive(false);
        Assert.Null(SceneParamFunction.GetSceneNodeByIndex(0));
        Assert.Null(SceneTrafficInfo.GetSceneTrafficObj(3));
        Assert.Empty(TerrainTextureInfo.GetTagByPos(0, 0));

        // The root sleeps while it is filled, so the components start together when the test wakes
        // it, with their lists complete.
        static SceneObject Scene(string name)
        {
            var root = new SceneObject(name);
            root.SetActive(false);
            T Add<T>() where T : Component, new() => new SceneObject(name, root.Transform).AddComponent<T>();
            Add<SceneParamFunction>().scene_node_list.Add(root);
            Add<SceneTrafficInfo>().trafficObjInfos.Add(new SceneTrafficObjInfo { m_Index = 3, m_TrafficObj = Add<SceneTrafficObj>() });
            var ground = Add<TerrainTextureInfo>();
            (ground.m_ControlTexture, ground.m_Control_R, ground.m_TerrainLayers) = (new Texture2D(1, 1), name, [1]);
            Add<SceneCameraEffect>().m_CameraEffects.Add(Add<ParticleSystem>().Transform);
            return root;
        }
    }

    /// <summary>
    /// The player appears just behind the prop and drives it along Z. At 15 the prop is also thrown
    /// upwards, at 10 it slides. With a limit of 2 it is gone after 3 seconds, with 0 it stays.
    /// Reset brings back place, turn and visibility.
    /// </summary>
    [Theory]
    [InlineData(15, 2, false)]
    [InlineData(10, 2, false)]
    [InlineData(10, 0, true)]
    public void AKnockedPropMovesAwayAndStaysOnlyWithoutATimeLimit(float hitSpeed, float limit, bool stays)
    {
        SceneObjCollision.isTrggerCollision = (out speed) => (speed = hitSpeed) > 0;
        var askew = Rotations.FromEuler(0, 90, 30);
        var prop = Place<SceneObjCollision>();
        prop.Owner.SetActive(false);
        prop.Transform.Rotation = askew;
        prop.Owner.SetActive(true);
        prop.m_HideTimeEx = limit;
        GoTo(new Vector3(0, 0, -0.8f), stay: 0.2);
        Assert.True(prop.Transform.Position.Z > 0.5f);
        Assert.Equal(hitSpeed >= 15, prop.Transform.Position.Y > 0.1f);
        GoTo(s_far, stay: 3);
        Assert.Equal(stays, prop.Owner.IsActive);
        prop.Reset();
        Assert.Equal((true, Vector3.Zero, askew), (prop.Owner.IsActive, prop.Transform.Position, prop.Transform.LocalRotation));
    }

    /// <summary>
    /// A throw at 20 hides the prop even without a time limit, a push at 10 does not. Reset
    /// therefore has to forget the throw, or the second, gentle hit would hide the prop too.
    /// </summary>
    [Fact]
    public void APropThatWasThrownBeforeStillStaysAfterAPush()
    {
        float hitSpeed = 20;
        SceneObjCollision.isTrggerCollision = (out speed) => (speed = hitSpeed) > 0;
        var prop = Place<SceneObjCollision>();
        prop.m_HideTimeEx = 0;
        GoTo(new Vector3(0, 0, -0.8f), stay: 0.2);
        GoTo(s_far, stay: 3);
        Assert.False(prop.Owner.IsActive);

        prop.Reset();
        hitSpeed = 10;
        GoTo(new Vector3(0, 0, -0.8f), stay: 0.2);
        GoTo(s_far, stay: 3);
        Assert.True(prop.Owner.IsActive);
    }

    /// <summary>
    /// The eleventh shot finds ten in the air and adds none. After 1.2 seconds all have landed and
    /// are switched off, and the second volley still counts ten children, so the old ones are used
    /// again.
    /// </summary>
    [Fact]
    public void TenShotsFlyAtMostAndAreUsedAgain()
    {
        var game = Place<SceneObjShoot>();
        (game.m_Cd, game.m_StartTran, game.m_CloneObj) = (0, game.Transform, new SceneObject("shot"));
        for (int volley = 0; volley < 2; volley++)
        {
            for (int i = 0; i < 11; i++)
                game.Shoot(Vector3.UnitZ);
            Assert.Equal((10, 10), (game.Transform.ChildCount, game.Owner.GetComponentsInChildren<SceneObjShootItem>().Count));
            RunSeconds(1.2);
            Assert.Empty(game.Owner.GetComponentsInChildren<SceneObjShootItem>());
        }
    }

    /// <summary>
    /// The target's near face is half a unit before its centre, so a shot at a distance of 5 has to
    /// stop at 4.5. Steps of 1.3 put the face at changing points between two frames, where a fast
    /// shot could slip past it.
    /// </summary>
    [Fact]
    public void AShotIsNeverTooFastForItsTarget()
    {
        var game = Place<SceneObjShoot>();
        (game.m_Cd, game.m_StartTran, game.m_CloneObj) = (0, game.Transform, new SceneObject("shot"));
        var target = Point(0, 0, 0);
        target.Owner.Layer = LayerUtils.UserLayer;
        target.Owner.AddComponent<BoxCollider>();
        for (float distance = 5; distance < 15; distance += 1.3f)
        {
            target.Position = new Vector3(0, 0, distance);
            game.Shoot(target.Position);
            var shot = game.Owner.GetComponentInChildren<SceneObjShootItem>()!;
            RunSeconds(1.2);
            Assert.Equal(distance - 0.5f, shot.m_CurPos.Z, 0.01f);
        }
    }

    [Fact]
    public void AWallCutsAViewConeShort()
    {
        var cone = new SceneObject("cone").AddComponent<ViewCone>();
        var look = cone.Owner.AddComponent<MeshRenderer>();
        (cone.m_ObstacleMask, cone.m_EdgeDstThreshold) = (1, 0.5f);
        RunSeconds(0.1);

        // The apex, and rays at -45, -40 ... 35 and 45 degrees.
        Assert.Equal(1 + 18, look.Mesh!.VertexCount);
        Point(0, 0, 4.5f).Owner.AddComponent<BoxCollider>();
        RunSeconds(0.1);
        // The wall is seen under about 7 degrees to each side, so the rays at -5, 0 and 5 hit it.
        // Each of its two edges falls between a hit and a miss and adds one vertex.
        Assert.Equal(1 + 18 + 2, look.Mesh.VertexCount);
        Assert.Contains(look.Mesh.Vertices.ToArray(), vertex => Vector3.Distance(vertex, new Vector3(0, 0, 4)) < 0.01f);
    }

    /// <summary>
    /// In the open the beam is 100 long and moved to 50. With a wall face at 4 it has to be
    /// shortened and also moved back to 0; with the old offset it would start behind the wall.
    /// </summary>
    [Fact]
    public void ABeamThatReachedIntoTheOpenBeginsAtItsSourceAgain()
    {
        var source = new SceneObject("source").AddComponent<LdQianRu>();
        var beam = new SceneObject("beam", source.Transform).Transform;
        source.lineList = [beam];
        RunSeconds(0.1);
        Assert.Equal((50, 100), (beam.Position.Z, beam.LocalScale.Z));

        Point(0, 0, 4.5f).Owner.AddComponent<BoxCollider>();
        RunSeconds(0.1);
        Assert.Equal((0, 4), (beam.Position.Z, beam.LocalScale.Z));
    }

    /// <summary>
    /// The handler counts a sighting just when isSeen is still false and then sets it; the right
    /// side of the tuple is worked out first. Switching the cone off and on keeps the flag, and
    /// clearing the guard for another model resets it.
    /// </summary>
    [Fact]
    public void OnlyTheNextGuardWithTheSameModelSeesThePlayerAnew()
    {
        int reports = 0;
        ViewCone.onSeeTargetDir = (int _, Transform? _, float _, float _, int _, ref bool isSeen) => (reports, isSeen) = (isSeen ? reports : reports + 1, true);
        var guard = new SceneObject("guard").AddComponent<ActorInstance>();
        var cone = new SceneObject("cone", guard.Transform).AddComponent<ViewCone>();
        foreach (int expected in new[] { 1, 1, 2 })
        {
            if (expected == 2)
                guard.Clear();
            cone.Owner.SetActive(false);
            cone.Owner.SetActive(true);
            RunSeconds(0.1);
            Assert.Equal(expected, reports);
        }
    }

    /// <summary>
    /// Both birds play the same clip object. It lasts 1 second, so playing on after 3.5 shows that
    /// the staying bird still starts it anew after the other was destroyed.
    /// </summary>
    [Fact]
    public void ACreatureThatGoesLeavesTheOthersIdling()
    {
        var idle = Clip("idle", 1);
        ClipPlayer Bird()
        {
            var clips = new SceneObject("bird").AddComponent<ClipPlayer>();
            clips.AddClip(idle, "idle");
            clips.Owner.AddComponent<FlyAIObject>().playRandomIdleAnim(0);
            return clips;
        }
        ClipPlayer gone = Bird(), staying = Bird();
        gone.Owner.DestroyNow();
        RunSeconds(3.5);
        Assert.True(staying.IsPlaying);
    }

    /// <summary>
    /// The wall fades on a material of its own, so the shared one keeps an alpha of 1 throughout.
    /// Once it is solid again, its render queue matches the shared one.
    /// </summary>
    [Fact]
    public void AWallGetsItsSharedMaterialBackOnceItIsSolidAgain()
    {
        var wall = Place<SceneCollideHandle>();
        var look = wall.Owner.AddComponent<MeshRenderer>();
        var shared = look.SharedMaterial = new Material("World/Lit");
        (wall.m_ChangeAlphaType, wall.triggerColliderLayer) = (SceneCollideHandle.EChangeAlphaType.Transparent, 1 << LayerUtils.UserLayer);
        GoTo(Vector3.Zero, stay: 0.5);
        Assert.Equal((false, 1), (look.Enabled, shared.Color.A));
        GoTo(s_far, stay: 0.5);
        Assert.Equal((true, shared.RenderQueue), (look.Enabled, look.Material!.RenderQueue));

        // On a mount the player has a second collider, and the first may go.
        var mount = new SceneObject("mount", _player.Transform) { Layer = LayerUtils.UserLayer };
        mount.AddComponent<SphereCollider>();
        GoTo(Vector3.Zero, stay: 0.5);
        _player.GetComponent<SphereCollider>()!.Enabled = false;
        RunSeconds(0.5);
        Assert.False(look.Enabled);
        mount.DestroyNow();
        RunSeconds(0.5);
        Assert.True(look.Enabled);
        _player.GetComponent<SphereCollider>()!.Enabled = true;
        GoTo(s_far, stay: 0.5);

        // In and out within one frame.
        wall.SetAlphaEffect(0);
        wall.SetAlphaEffect(1);
        RunSeconds(0.5);
        Assert.True(look.Enabled);

        // Hidden while it is unseen; the player has gone when it comes back.
        GoTo(Vector3.Zero, stay: 0.5);
        wall.Owner.SetActive(false);
        GoTo(s_far);
        wall.Owner.SetActive(true);
        RunSeconds(0.5);
        Assert.Equal((true, shared.RenderQueue), (look.Enabled, look.Material!.RenderQueue));
    }

    /// <summary>
    /// Both calls come before any stage exists, so the wish has to be kept until one starts. Type 2
    /// shows the first backdrop. Type 3 is listed but has no object at its place, so the default
    /// backdrop returns.
    /// </summary>
    [Fact]
    public void TheRoleStagesKeepWhatWasAskedBeforeTheyWereThere()
    {
        CreateBgObj.SwitchBgType(2);
        SelectRotateModel.AttachObj(_player.Transform, Vector3.UnitY, Vector3.Zero, Vector3.One);
        SelectRotateModel.EnableSelectRotate(false);
        var table = Place<SelectRotateModel>();
        var backdrops = Place<CreateBgObj>();
        (backdrops.m_DefaultBg, backdrops.m_OccTypes, backdrops.m_OccBgObjs) = (new SceneObject("plain"), [2, 3], [new SceneObject("second")]);
        RunSeconds(0.1);
        Assert.Equal((table.Transform, false), (_player.Transform.Parent, _player.IsActive));
        Assert.Equal((false, true), (backdrops.m_DefaultBg.IsActive, backdrops.m_OccBgObjs[0]!.IsActive));

        SelectRotateModel.EnableSelectRotate(true);
        CreateBgObj.SwitchBgType(3);
        Assert.True(_player.IsActive && backdrops.m_DefaultBg.IsActive);
    }

    /// <summary>
    /// Meeting the boss slows time to 0.1 for 10 seconds. The boss is destroyed long before that,
    /// so its going has to restore the scale, in the same call.
    /// </summary>
    [Fact]
    public void TimeRunsOnWhenTheBossGoesDuringItsFreeze()
    {
        var boss = Place<NewBieMonster>();
        (boss.Owner.Tag, boss.m_FreezeTime) = ("Boss", 10);
        GoTo(Vector3.Zero);
        Assert.Equal(0.1f, TimeScale.Current);
        boss.Owner.DestroyNow();
        Assert.Equal(1, TimeScale.Current);
    }
}

/*
 * Checks which camera draws while talks overlap or lose their panel, and whether the distance and
 * turn that a talk gives the rig are taken back afterwards. The constructor builds a CameraControl
 * with a main camera and lets it settle, so a test starts from a rig at rest. The tests drive the
 * DialogManager singleton and let game time run with Pass between the calls; the time that passes
 * decides whether a tween is cut off or has ended. They then compare the main camera's enabled
 * state, curCamera, and the rig's viewDis or currentAngleY.
 */
using System.Numerics;
using Client.Cinema;
using Client.Presentation;
using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Tests;

/// <summary>The cameras of talks beside the main one, which is 7 metres from the player.</summary>
public sealed class DialogCameraTests : IDisposable
{
    /// <summary>
    /// Also the m_Distance of the state Normal, so it is what viewDis must come back to after a
    /// talk.
    /// </summary>
    private const float Home = 7;

    private readonly TestClient _client = new();
    private readonly CameraControl _rig;

    public DialogCameraTests()
    {
        _rig = new SceneObject("rig").AddComponent<CameraControl>();
        _rig.mainCamera = new SceneObject("main", _rig.Transform).AddComponent<Camera>();
        _rig.camera_parameters = new CameraParameters
        {
            ease_curve = Curve.Constant(1),
            m_CameraStateInfoList = [new("Normal") { m_FieldOfView = 45, m_Distance = Home }],
        };
        _rig.targetTrans = new SceneObject("pivot").Transform;
        // Needs the parameters and the target set above. No smooth change is asked for, and the
        // second that follows lets the rig come to rest before a test reads it.
        _rig.ChangeCameraState("Normal", isSmooth: false);
        Pass(1);
    }

    private static DialogManager Dialogs => DialogManager.GetInstance();

    private bool IsWorldShown => _rig.mainCamera!.Enabled;

    public void Dispose() => _client.Dispose();

    [Fact]
    public void TheEndOfOneTalkLeavesTheCameraOfTheNext()
    {
        var (first, second) = (NewCamera(), NewCamera());
        Dialogs.ShowUserDialogCamera(first);
        Dialogs.ShowUserDialogCamera(second);
        Assert.Equal((false, true), (first.Enabled, second.Enabled));

        // The first talk is no longer the current one, so its end must neither clear curCamera nor
        // bring the world back.
        Dialogs.SetDialogCameraActive(first, active: false);
        Assert.Equal((true, false), (Dialogs.curCamera == second, IsWorldShown));
        Dialogs.SetDialogCameraActive(second, active: false);
        Assert.Equal((true, true), (Dialogs.curCamera == null, IsWorldShown));
    }

    [Fact]
    public void ASecondViewThatClosesDuringATalkCanBeOpenedAgain()
    {
        _rig.viceCamera = NewCamera();
        _rig.SetViceCameraActive(true);
        var camera = NewCamera();
        Dialogs.SetDialogCameraActive(camera, active: true);
        Assert.False(_rig.viceCamera.Enabled);
        // The talk has switched this view off already when it is told to close. Opening it later
        // must bring back both the component and its scene object, hence the two flags below.
        _rig.SetViceCameraActive(false);
        Dialogs.SetDialogCameraActive(camera, active: false);
        _rig.SetViceCameraActive(true);
        Assert.True(_rig.viceCamera is { Enabled: true, Owner.IsActive: true });
    }

    [Theory]
    [InlineData("closed")]
    [InlineData("unloaded")]
    public void ATalkWhosePanelIsGoneGivesTheWorldBack(string how)
    {
        var panel = new SceneObject("panel");
        panel.SetActive(false);
        var camera = NewCamera(panel.Transform);
        // A talk without a camera leaves the main one drawing.
        Dialogs.SetDialogCameraActive(null, active: true);
        Assert.True(IsWorldShown);

        // Scripts may set the camera up while their panel opens.
        Dialogs.SetDialogCameraActive(camera, active: true);
        // Frames pass while the panel is still closed. If an update gave the camera up because its
        // parent is inactive, the world would not be hidden once the panel opens.
        Pass(0.1);
        panel.SetActive(true);
        Pass(0.1);
        Assert.False(IsWorldShown);

        // Nobody ends the talk here: the updates alone have to notice that the camera is inactive
        // or gone.
        if (how == "closed")
            panel.SetActive(false);
        else
            panel.Destroy();
        Pass(0.1);
        Assert.Equal((true, true), (Dialogs.curCamera == null, IsWorldShown));
    }

    /// <summary>
    /// The push takes 0.5 seconds, so 0.3 cuts it off and 0.6 lets it end. A second push may begin
    /// while the way of the first is unfinished, and is itself cut off after 0.2 or long over after
    /// 3.
    /// </summary>
    [Theory]
    [InlineData(0.3, 0)]
    [InlineData(0.6, 0)]
    [InlineData(0.3, 0.2)]
    [InlineData(0.3, 3)]
    public void TheWayBackFromATalkUndoesItsPushes(double first, double second)
    {
        foreach (double wait in (double[])[first, second])
        {
            if (wait == 0)
                continue;
            Dialogs.CameraPushDistanceTween(duration: 0.5f, deltaDis: 2, close: true);
            Pass(wait);
        }
        Dialogs.SmoothCameraToTargetLocalPivot(Vector3.Zero, duration: 0.5f, recover: true);
        Pass(1);
        Assert.Equal(Home, _rig.viewDis, 0.01f);
    }

    /// <summary>
    /// The first way back is cut off 0.2 seconds into its 0.5. The second must still head for 7,
    /// not for the distance at which the first began or stopped.
    /// </summary>
    [Fact]
    public void AWayBackThatIsCutOffGoesOnWithTheNext()
    {
        Dialogs.CameraPushDistanceTween(duration: 0.5f, deltaDis: 2, close: true);
        Pass(0.3);
        foreach (double wait in (double[])[0.2, 1])
        {
            Dialogs.SmoothCameraToTargetLocalPivot(Vector3.Zero, duration: 0.5f, recover: true);
            Pass(wait);
        }
        Assert.Equal(Home, _rig.viewDis, 0.01f);
    }

    [Fact]
    public void TheWayBackFromATalkLeavesADistanceThatThePlayerHasChosen()
    {
        Dialogs.CameraPushDistanceTween(duration: 0.5f, deltaDis: 2, close: true);
        Pass(0.3);
        // The push is stopped before the distance is set, so no tween writes over the 9. The way
        // back must then neither return to 7 nor add what the push had taken.
        Dialogs.KillPivotTween();
        _rig.viewDis = 9;
        Dialogs.SmoothCameraToTargetLocalPivot(Vector3.Zero, duration: 0.5f, recover: true);
        Pass(1);
        Assert.Equal(9, _rig.viewDis, 0.01f);
    }

    /// <summary>
    /// Either way may be cut off at 0.3 of its 0.5 seconds. The way back is asked for twice: after
    /// a full first one the second must turn nothing more, after a cut one it must turn the rest.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(0.3, 1)]
    [InlineData(1, 0.3)]
    public void TheWayBackFromATalkTakesBackAsMuchOfItsTurnAsThereWas(double there, double back)
    {
        float yaw = _rig.currentAngleY;
        Dialogs.SmoothCameraToTargetPivot(Vector3.One, duration: 0.5f, angle: 40);
        Pass(there);
        foreach (double wait in (double[])[back, 1])
        {
            Dialogs.SmoothCameraToTargetLocalPivot(Vector3.Zero, duration: 0.5f, recover: true);
            Pass(wait);
        }
        Assert.Equal(yaw, _rig.currentAngleY, 0.01f);
    }

    private static Camera NewCamera(Transform? parent = null) => new SceneObject("camera", parent).AddComponent<Camera>();

    private static void Pass(double seconds)
    {
        // The end is read from the engine's clock, and whole frames run until it is reached. The
        // dialog manager is advanced by hand with the same step, so that its tweens keep pace with
        // the frames.
        for (double end = Time.Now + seconds; Time.Now < end;)
        {
            FrameLoop.RunFrame(0.05);
            Dialogs.OnUpdate(0.05f);
        }
    }
}

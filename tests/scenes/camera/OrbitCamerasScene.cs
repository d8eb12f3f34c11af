/*
 * Feeds drags, wheel turns, a joystick and keys to camera components that circle one figure, and
 * compares the yaw and distance they produce. Play runs four parts one after the other on the
 * objects that Build makes. The wardrobe and stage parts each add a component to the shared camera
 * object and remove it at their end, so that the next one alone steers the camera. DragRight and
 * Wheel feed the input over several frames, and Yaw and Distance are read afresh from the
 * transforms at each check.
 */
using System.Collections;
using System.Numerics;
using Client.Presentation;
using Engine;
using Engine.Physics;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;
using Sample.Characters;
using Sample.Theme;

namespace Watched;

/// <summary>The cameras of the wardrobe, the stages, joystick scenes and previews circle one figure in turn, by drag and wheel.</summary>
public sealed class OrbitCamerasScene : WatchedScene
{
    private Transform _camera = null!, _figure = null!, _chest = null!;
    private Watch _watch = null!;

    public override bool NeedsFewPictures => true;

    /// <summary>
    /// Signed, so that a camera at 220 degrees reads as -140. A half turn may come out as 180 or
    /// -180.
    /// </summary>
    private float Yaw => Angles.Delta(0, _camera.EulerAngles.Y);

    /// <summary>
    /// Measured to the chest, 1.2 above the figure's root, not to its feet.
    /// </summary>
    private float Distance => Vector3.Distance(_camera.Position, _chest.Position);

    private static Vector2 Screen => new(GameWindow.Current!.Width, GameWindow.Current.Height);

    public override void Build()
    {
        SampleContent.Prepare();
        _camera = Playground.Light(new Vector3(0, 2, 5), Vector3.UnitY, fieldOfView: 40).Transform;
        Playground.Block("floor", new(-20, -1, -20), new(20, 0, 20), Playground.Stone);
        _figure = Figure.Make("model", new FigureLook()).Transform;
        _chest = new SceneObject("chest", _figure).Transform;
        _chest.LocalPosition = new Vector3(0, 1.2f, 0);
    }

    public override IEnumerator Play(Watch watch)
    {
        // Set before the first part runs, since the parts and the input helpers take the watch
        // from this field.
        _watch = watch;
        yield return Wardrobe();
        yield return Stage();
        yield return SceneFollow();
        yield return Preview();
    }

    private IEnumerator Wardrobe()
    {
        var wardrobe = _camera.Owner.AddComponent<SimpleCamera>();
        wardrobe.SetTargetPivot(_chest);
        // The order matters: StartSimpleCamera picks an entry by its index, and the wheel goes
        // from one to the next.
        foreach (float distance in (ReadOnlySpan<float>)[1.5f, 3, 5])
            wardrobe.AddCameraInfo(new SimpleCamera.CameraInfo { distance = distance, target_x = 10 });
        wardrobe.StartSimpleCamera(0, smooth: false, move_distance: false);
        // From the front, at yaw 180, the drag should add 40 degrees: 220, which reads as -140.
        yield return DragRight(screenHeights: 0.4f);
        Check(Yaw, -140, "the wardrobe's yaw after a drag");
        // Six notches in successive frames count as one turn, so the distance goes one stop on,
        // from 1.5 to 3, and not to 5.
        yield return Wheel(notches: -6);
        Check(Distance, 3, "the wardrobe's distance after one long turn of the wheel");
        yield return _watch.Picture("wardrobe");
        // Two separate turns: the first goes from 3 to 5, the second finds no further stop and
        // must leave it there.
        yield return Wheel(notches: -2);
        yield return Wheel(notches: -2);
        Check(Distance, 5, "the wardrobe's distance at its last stop");

        // The wheel turns 0.1 seconds into the move to entry 1. The move must still end at the
        // front, but at entry 2's distance, 5 instead of 3.
        wardrobe.StartSimpleCamera(1, smooth: true, move_distance: false);
        yield return _watch.Seconds(0.1);
        yield return Wheel(notches: -2);
        yield return _watch.Seconds(0.6);
        Check(MathF.Abs(Yaw), 180, "the wardrobe's yaw after a turn to the front with a zoom in its midst");
        Check(Distance, 5, "its distance");

        // Here a drag interrupts the move. Its 40 degrees must come on top of the move's own end,
        // 180, while the distance still arrives at 1.5.
        wardrobe.StartSimpleCamera(0, smooth: true, move_distance: false);
        yield return DragRight(screenHeights: 0.4f);
        yield return _watch.Seconds(1);
        Check(Yaw, -140, "the wardrobe's yaw after a drag during a move");
        Check(Distance, 1.5f, "the distance of that move");
        // Has to go before Stage adds its own component to the same object, or both would move the
        // camera.
        wardrobe.DestroyNow();
    }

    private IEnumerator Stage()
    {
        var stage = _camera.Owner.AddComponent<CameraRotate>();
        (stage.m_TargetTrans, stage.m_HeightOffset, stage.m_MinHeightOffset, stage.S_MouseSensitivity) = (_figure, 1.35f, 0.9f, 0.04f);
        stage.SetViewDistanceLimit(1.4f, 6);
        yield return DragRight(screenHeights: 0.9f);
        Check(Yaw, 130, "the stage's yaw after a drag");
        yield return Wheel(notches: 6);
        Check(stage.m_TargetPosition.Y, 1.35f, "the height that the stage looks at from near");
        yield return _watch.Picture("stage");
        // Asks for 20 where the limit set above is 6, so the move must stop at 6.
        stage.Smooth2Target(20, 1.35f, 0.9f, distanceSpeed: 20);
        yield return _watch.Seconds(0.8);
        Check(stage.m_ViewDis, 6, "the stage's distance after a move beyond its limit");
        stage.Smooth2Target(2, 1.35f, 0.9f);
        // One frame lets the move to 2 begin, so that the next call meets it under way. The
        // expected 4 is neither that goal nor the limit of 6.
        yield return null;
        stage.SetViewDistance(50);
        yield return _watch.Seconds(2.5);
        Check(stage.m_ViewDis, 4, "the stage's distance after a zoom during a move");
        stage.DestroyNow();
    }

    private IEnumerator SceneFollow()
    {
        var pad = RectTransform.New("thumbpad", new ThemeStage(CameraClear.Depth).Root);
        pad.Place(Vector2.Zero, Vector2.Zero, new Vector2(40, 40), new Vector2(160, 160));
        pad.Owner.AddComponent<Image>().Color = Color.Black.WithAlpha(0.3f);
        var stick = pad.Owner.AddComponent<Joystick>();

        // Looked up, not added here, so an instance has to exist by now.
        var follow = CameraSmoothFollow.instance!;
        follow.m_CameraPivot = _chest;
        // The same drag runs twice: with the lock as it stands it must not turn the view, and with
        // the lock off it must.
        yield return DragRight(screenHeights: 0.3f);
        Check(Yaw, 0, "the fixed camera's yaw after a drag");
        follow.islock = false;
        yield return DragRight(screenHeights: 0.3f);
        yield return Wheel(notches: 8);
        _watch.Check(Yaw > 45 && Distance < 6, $"the free camera should turn and come nearer, not be at {Yaw} and {Distance}");
        yield return _watch.Picture("follow");

        float before = Yaw;
        // The drag begins and ends at this one point, so the stick stays pushed 50 pixels from its
        // centre for 90 frames.
        var forward = stick.Area.Center + new Vector2(0, 50);
        yield return _watch.Drag(forward, forward, frames: 90);
        // The check above left the yaw over 45. It must now shrink by more than 10 without passing
        // zero, which would be an overshoot.
        _watch.Check(Yaw > 0 && Yaw < before - 10, "pushing the stick forward should bring the camera round behind the figure");
        follow.Owner.DestroyNow();
        pad.Owner.SetActive(false);
    }

    private IEnumerator Preview()
    {
        _figure.Owner.AddComponent<CharacterController>().Centre = Vector3.UnitY;
        var preview = _figure.Owner.AddComponent<SimpleCameraController>();
        (preview.m_RunAni, preview.m_StandAni, preview.m_RotY) = ("Run", "Stand", 90);
        yield return _watch.Frames(2);
        // The key counts as held until the second call lets it go, so the wait between them is the
        // length of the walk.
        Input.FeedKey(Key.W, down: true);
        yield return _watch.Seconds(0.5);
        Input.FeedKey(Key.W, down: false);
        _watch.Check(_figure.Position is { X: > 3, Z: > -0.1f and < 0.1f }, "the figure should walk away from the camera");

        // The limit is static and outlives this scene, so it is put back after the press has
        // changed it.
        int detail = Shader.DetailLimit;
        yield return _watch.Press(new Vector2(200, Screen.Y - 30));
        Check(Shader.DetailLimit, 200, "the detail after a press on its button");
        Shader.DetailLimit = detail;
        yield return _watch.Picture("preview");
    }

    /// <summary>
    /// Takes the length in screen heights, so that a drag is the same share of any window: in one
    /// of 1280 x 720, 0.4 runs from (384, 432) 288 pixels to the right.
    /// </summary>
    private IEnumerator DragRight(float screenHeights)
    {
        var from = Screen * new Vector2(0.3f, 0.6f);
        yield return _watch.Drag(from, from + new Vector2(Screen.Y * screenHeights, 0));
    }

    /// <summary>
    /// Feeds one notch a frame, with the sign of the count: -6 gives six frames of -1. The wait at
    /// the end lets the zoom finish and keeps one turn apart from the next.
    /// </summary>
    private IEnumerator Wheel(int notches)
    {
        for (int i = 0; i < Math.Abs(notches); i++)
        {
            Input.FeedWheel(new Vector2(0, Math.Sign(notches)));
            yield return null;
        }
        yield return _watch.Seconds(0.6);
    }

    /// <summary>
    /// Compares plain numbers without wrapping angles, so a yaw near 180 has to be passed as its
    /// absolute value.
    /// </summary>
    private void Check(float value, float expected, string what)
        => _watch.Check(MathF.Abs(value - expected) < 0.05f, $"{what} should be {expected}, not {value}");
}

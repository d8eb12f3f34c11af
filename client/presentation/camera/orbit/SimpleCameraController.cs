/*
 * Drives a character and a camera that circles it. OnStarted builds the camera, a pivot on the
 * character and the buttons, which OnUpdate and the button clicks then rely on. In each frame the
 * character walks first, the mouse then changes distance, pitch and yaw, and the camera is placed
 * from these values last, so that it doesn't lag behind the character.
 */
using System.Numerics;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;

namespace Client.Presentation;

/// <summary>
/// Used to look at a scene without the game. Moves its character with the keys, creates a camera, and shows buttons for the level of detail of shaders.
/// </summary>
public sealed class SimpleCameraController : Component
{
    private const float Gravity = 10;
    private const float SpeedStep = 2;
    /// <summary>
    /// Scales both the wheel and the mouse movement, so a change here alters zooming and turning
    /// together.
    /// </summary>
    private const float PointerScale = 5;
    private const float WheelUnitsPerNotch = 0.1f;

    [Authored] public string m_RunAni = "run", m_StandAni = "stand";

    /// <summary>When true, the mouse doesn't turn the camera.</summary>
    [Authored] public bool m_Lock;

    [Authored] public Vector3 m_Pivot = Vector3.UnitY;
    [Authored] public float m_RotX = 30, m_RotY = -46, m_RotMaxX = 80, m_RotMinX;
    [Authored] public float m_Distance = 8.5f, m_MaxDistance = 11, m_MinDistance = 3;
    [Authored] public float m_FieldOfView = 55;
    [Authored] public int m_FrameRate = 60;
    [Authored] public float mWheelSpeed = 1, mRotSpeed = 1;
    [Authored] public float m_Speed = 8;

    private SceneObject mCamRoot = null!, mPivotObj = null!;
    private Camera mCam = null!;
    private Animator? m_Animator;
    private CharacterController? m_Controller;

    /// <summary>
    /// A type other than "run" selects the standing state. Walk calls this in every frame, so a
    /// state that is already playing isn't started again; otherwise it would be stuck at its
    /// beginning.
    /// </summary>
    public void PlayAnimation(string type)
    {
        string state = type == "run" ? m_RunAni : m_StandAni;
        if (m_Animator.OrNull() is { Controller: not null } animator && !animator.GetState(0).IsName(state))
            animator.Play(state);
    }

    protected override void OnStarted()
    {
        mCamRoot = new SceneObject("CamRoot");
        mCamRoot.SurviveSceneChange();
        mCam = new SceneObject("Camera", mCamRoot.Transform).AddComponent<Camera>();
        mPivotObj = new SceneObject("pivot", Transform);
        mPivotObj.Transform.LocalPosition = m_Pivot;
        m_Animator = GetComponent<Animator>();
        m_Controller = GetComponent<CharacterController>();
        PlayAnimation("stand");
        AddDetailButtons();
    }

    protected override void OnUpdate()
    {
        GameHost.TargetFrameRate = m_FrameRate;
        // Without a controller the character neither walks nor falls and the mouse is ignored, but
        // the camera is still placed.
        if (m_Controller.IsAlive())
        {
            Walk(m_Controller);
            Orbit();
            // The character falls at a constant 10 units per second, without accelerating.
            m_Controller.Move(-Vector3.UnitY * Gravity * Time.Delta);
        }
        mCam.FieldOfView = m_FieldOfView;
        mCamRoot.Transform.Position = mPivotObj.Transform.Position + CameraStateExtensions.Backward(m_RotX, m_RotY) * m_Distance;
        mCamRoot.Transform.LookAt(mPivotObj.Transform.Position);
    }

    private void Walk(CharacterController controller)
    {
        var keys = Input.MoveAxes;
        if (keys != Vector2.Zero)
        {
            CoverLookAt(Transform.Position + new Vector3(keys.X, 0, keys.Y));
            controller.Move(Transform.Forward * m_Speed * Time.Delta);
        }
        PlayAnimation(keys != Vector2.Zero ? "run" : "stand");

        if (Input.WentDown(Key.PadPlus))
            m_Speed += SpeedStep;
        // The check keeps the speed above 0: from 8 it drops to 6, 4 and 2, and then stays at 2.
        if (Input.WentDown(Key.PadMinus) && m_Speed > SpeedStep)
            m_Speed -= SpeedStep;
    }

    /// <summary>Turns the character towards a target. The direction is relative to the camera's yaw.</summary>
    private void CoverLookAt(Vector3 target)
    {
        var direction = target - Transform.Position;
        // Atan2 gets X first, so an angle of 0 points along Z, and keys of (1, 0) give 90. With a
        // camera yaw of 30, the character faces 120. The yaw is the previous frame's, since the
        // camera is placed after walking.
        Transform.EulerAngles = Vector3.UnitY * (mCam.Transform.EulerAngles.Y + Angles.ToDegrees(MathF.Atan2(direction.X, direction.Z)));
    }

    private void Orbit()
    {
        // With a speed of 1, a wheel value of 1 changes the distance by 0.1 * 5 = 0.5, so 8.5
        // becomes 8. This comes before the check of m_Lock, so zooming still works when turning is
        // locked.
        m_Distance = CameraStateExtensions.Hold(m_Distance - Input.Wheel.Y * WheelUnitsPerNotch * PointerScale * mWheelSpeed, m_MinDistance, m_MaxDistance);
        if (m_Lock || !Input.IsMouseDown(0))
            return;
        var drag = Input.MouseAxes * PointerScale * mRotSpeed;
        m_RotX = CameraStateExtensions.Hold(m_RotX - drag.Y, m_RotMinX, m_RotMaxX);
        m_RotY = Angles.Positive(m_RotY + drag.X);
    }

    private void AddDetailButtons()
    {
        var canvas = new SceneObject("DetailButtons", mCamRoot.Transform, new RectTransform());
        canvas.AddComponent<Canvas>();
        canvas.AddComponent<GraphicRaycaster>();
        foreach (var (detail, left) in (ReadOnlySpan<(int, float)>)[(300, 10), (200, 150), (100, 300)])
        {
            // The anchor (0, 1) is the top left corner, so the negative Y offset below moves the
            // buttons down into the screen.
            var topLeft = Vector2.UnitY;
            var box = new RectTransform();
            var button = new SceneObject($"LOD {detail}", canvas.Transform, box);
            (box.AnchorMin, box.AnchorMax, box.Pivot) = (topLeft, topLeft, topLeft);
            (box.AnchoredPosition, box.SizeDelta) = (new Vector2(left, -10), new Vector2(130, 50));
            button.AddComponent<Image>().Color = Color.Black.WithAlpha(0.6f);
            button.AddComponent<Button>().Clicked.Add(() => Shader.DetailLimit = detail);

            var caption = RectTransform.New("Text", box);
            caption.SizeDelta = box.SizeDelta;
            var label = caption.Owner.AddComponent<Label>();
            (label.Text, label.FontSize, label.Color, label.Alignment) = (button.Name, 24, Color.White, TextAlignment.MiddleCenter);
        }
    }
}

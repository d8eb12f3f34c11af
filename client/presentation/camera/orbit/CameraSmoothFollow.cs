using System.Numerics;
using Engine.Assets;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;

namespace Client.Presentation;

/// <summary>
/// A separate third-person camera for scenes in which the character is controlled with a simple joystick named "thumbpad" instead of the game's HUD.
/// In this class, x is the yaw and y the pitch.
/// </summary>
public sealed partial class CameraSmoothFollow : Component
{
    private const string m_ViewPortStatic = "Fixed", m_ViewPortFree = "Free";

    public static string m_DebugStr = "";

    private static CameraSmoothFollow? _instance;

    /// <summary>True in the fixed mode, in which the player can't turn or zoom the camera.</summary>
    [Authored] public bool islock = true;

    [Authored] public Transform? m_CameraPivot;
    [Authored] public float m_Desired_distance, m_Desired_angle_x, m_Desired_angle_y;
    [Authored] public float m_PositionSmoothingFactor = 0.1f;
    [Authored] public float m_MouseSmoothingFactor = 0.08f;

    /// <summary>Whether the camera turns behind the character while the direction of the joystick is between the two angles.</summary>
    [Authored] public bool m_IsFallow = true;
    [Authored] public float m_FallowAngleMin = -80, m_FallowAngleMax = 80;
    [Authored] public float m_FallowAngleFactor = 2;

    public string m_Button_tip = "";

    private float m_Distance, m_Angle_x, m_Angle_y;
    private Vector3 m_Desired_position;

    // The current speeds of the smoothed values.
    private float m_PositionSmooth = 20, m_MouseXSmooth, m_MouseYSmooth, m_FallowXSmooth;

    private Joystick? m_Thumbpad;
    private bool m_IsUseJoyStick;
    private bool m_IsCanFallow;
    private DataHolder? m_DataHolder;

    public static CameraSmoothFollow? instance
    {
        get
        {
            if (_instance.IsAlive())
                return _instance;
            var main = SceneObject.FindWithTag(Camera.MainTag);
            main?.SurviveSceneChange();
            return _instance = main?.GetOrAddComponent<CameraSmoothFollow>();
        }
    }

    public bool EnableCamera { set => Owner.SetActive(value); }

    private Transform? Character => m_CameraPivot.OrNull()?.Parent;

    /// <summary>The point that the camera looks at. Its offset from the character doesn't turn with the character.</summary>
    private Vector3? OrbitCentre => m_CameraPivot.IsAlive() ? (Character?.Position ?? Vector3.Zero) + m_CameraPivot.LocalPosition : null;

    public static void SetDebugStr(string str) => m_DebugStr += str;

    public static float ClampAngle(float angle, float min, float max) => CameraStateExtensions.ClampAngleVal(angle, min, max);

    public bool IsCanFallow(float joyPostionX, float joyPostionY)
    {
        float angle = Angles.ToDegrees(MathF.Atan2(joyPostionX, joyPostionY));
        return angle >= m_FallowAngleMin && angle <= m_FallowAngleMax;
    }

    protected override void OnCreated()
    {
        _instance = this;
        OnCustomDragEvent += OnCustomDrag_Event;
        m_DataHolder = BuiltIn.Load<DataHolder>("dataHolder");
        if (m_DataHolder != null)
            TakeTuning(m_DataHolder);
    }

    // This isn't done in OnCreated, because the joystick may be created after the camera.
    protected override void OnStarted()
    {
        m_Thumbpad = SceneObject.Find("thumbpad")?.GetComponent<Joystick>();
        if (m_Thumbpad == null)
            return;
        m_Thumbpad.MoveStarted += () => m_IsUseJoyStick = true;
        m_Thumbpad.MoveEnded += () => m_IsUseJoyStick = false;
        m_Thumbpad.Moved += axis => m_IsCanFallow = IsCanFallow(axis.X, axis.Y);
    }

    protected override void OnEnabled()
    {
        Gestures.PinchIn += OnPinchIn;
        Gestures.PinchOut += OnPinchOut;
    }

    protected override void OnDisabled()
    {
        Gestures.PinchIn -= OnPinchIn;
        Gestures.PinchOut -= OnPinchOut;
    }

    protected override void OnUpdate()
    {
        ReadPointer();
        if (m_DataHolder != null)
            WriteMode(m_DataHolder);
        if (m_IsFallow && m_IsUseJoyStick && m_IsCanFallow)
            FollowMe();

        m_Angle_x = Smoothing.Damp(m_Angle_x, m_Desired_angle_x, ref m_MouseXSmooth, m_MouseSmoothingFactor, Time.Delta);
        m_Angle_y = Smoothing.Damp(m_Angle_y, m_Desired_angle_y, ref m_MouseYSmooth, m_MouseSmoothingFactor, Time.Delta);
        m_Distance = Smoothing.Damp(m_Distance, m_Desired_distance, ref m_PositionSmooth, m_PositionSmoothingFactor, Time.Delta);
        m_Desired_position = OrbitCentre + CameraStateExtensions.Backward(m_Angle_y, m_Angle_x) * m_Distance ?? Vector3.Zero;
        if (m_IsRecoverGroundDistance)
            RecoverGroundDistance();
    }

    protected override void OnLateUpdate()
    {
        if (OrbitCentre is not { } centre)
            return;
        Transform.Position = m_Desired_position;
        Transform.LookAt(centre);
    }

    private void TakeTuning(DataHolder data)
    {
        m_Scroll_MouseSpeed = data.m_Scroll_MouseSpeed;
        m_Scroll_MouseYMax = data.m_Scroll_MouseYMax;
        m_Scroll_MouseYMin = data.m_Scroll_MouseYMin;
        m_Scroll_BottomDistance = data.m_Scroll_BottomDistance;
        m_Scale_MouseScrollSpeed = data.m_Scale_MouseScrollSpeed;
        m_Scale_DistanceMin = data.m_Scale_DistanceMin;
        m_Scale_DistanceMax = data.m_Scale_DistanceMax;
        m_Button_tip = data.m_Viewport;
        m_Distance = m_Desired_distance = data.m_Desired_distance;
        m_Angle_x = m_Desired_angle_x = data.m_Desired_angle_x;
        m_Angle_y = m_Desired_angle_y = data.m_Desired_angle_y;
    }

    private void WriteMode(DataHolder data)
    {
        data.m_Viewport = m_Button_tip = islock ? m_ViewPortStatic : m_ViewPortFree;
        if (islock)
            (data.m_Desired_distance, data.m_Desired_angle_x, data.m_Desired_angle_y) = (m_Desired_distance, m_Desired_angle_x, m_Desired_angle_y);
    }

    /// <summary>Turns towards the direction in which the character looks, in the shorter direction.</summary>
    private void FollowMe()
    {
        if (Character is not { } character)
            return;
        float goal = m_Desired_angle_x + Angles.Delta(m_Desired_angle_x, character.LocalEulerAngles.Y);
        m_Desired_angle_x = Smoothing.Damp(m_Desired_angle_x, goal, ref m_FallowXSmooth, m_FallowAngleFactor, Time.Delta);
    }
}

using System.Numerics;
using Engine.Animation;
using Engine.Rendering;

namespace Client.Presentation;

/// <summary>
/// The main third-person camera. It is kept when the scene changes. It looks at a pivot from a distance of <see cref="viewDis"/>, with the pitch
/// <see cref="currentAngleX"/> (positive looks down) and the yaw <see cref="currentAngleY"/>.
/// </summary>
[UpdateOrder(Order)]
public sealed partial class CameraControl : Component
{
    /// <summary>
    /// The camera is updated after all components that move characters. Components that need the camera's position must have a higher number.
    /// </summary>
    public const int Order = 100;

    private const string NormalState = "Normal";

    public delegate AnimationClip? GetCameraAniDelegate(string clipName);

    public delegate int GetModifyCameraPriorityDelegate(EModifyCameraPriorityType priorityType);

    // DelegateUtils sets these at start-up.
    public static Action<float, Transform?, CameraParameters?, Vector3>? UpdateNPCAlphaAction;
    public static Action<Transform?, Transform?, CameraParameters, float>? UpdateTargetAlphaAction;
    public static GetCameraAniDelegate? GetCameraAniAction;
    public static Action<CameraControl?>? UpdateCameraPivotAction;
    public static GetModifyCameraPriorityDelegate? GetModifyCameraPriorityAction;
    public static Action? OnTweenCompleteAction;
    public static Action<int, float, float>? OnAngleChangeAction;
    public static Action? LerpBreakAction;

    /// <summary>True while the second view is shown.</summary>
    public static bool isOpenViceCamera;

    public static float CameraFollowAngle;

    private static readonly HeldValue<bool> s_JoystickDrags = new(neutral: false);
    private static CameraControl? s_Instance;

    [Authored] public CameraParameters? camera_parameters;
    [Authored] public SceneObject? mainCameraRoot;
    [Authored] public Camera? mainCamera;
    [Authored] public Camera? viceCamera;
    [Authored] public Camera? uiCamera;

    /// <summary>The pivot that the camera looks at.</summary>
    [Authored] public Transform? targetTrans;

    /// <summary>The field of view in degrees, which the main camera gets in every frame.</summary>
    [Authored] public float fieldOfView = 60;

    public Transform? tran;

    /// <summary>The current distance from the pivot. Because of an obstacle it may be shorter than <see cref="viewDis"/>.</summary>
    public float current_distance;

    /// <summary>The game time until which skills can't start a tween of the camera.</summary>
    public double skillLerpCD;

    private float m_CurrentAngleX = 12;
    private float m_CurrentAngleY = -45;
    private float m_ViewDis = 8;
    private float m_ViewDisOffset;

    public static CameraControl? instance
    {
        get
        {
            if (s_Instance.IsAlive())
                return s_Instance;
            s_Instance = SceneObject.FindComponent<CameraControl>();
            s_Instance?.Owner.SurviveSceneChange();
            return s_Instance;
        }
    }

    /// <summary>The pitch in degrees. A value that isn't finite is ignored, because scripts can set it too.</summary>
    public float currentAngleX
    {
        get => m_CurrentAngleX;
        set
        {
            if (float.IsFinite(value))
                m_CurrentAngleX = value;
        }
    }

    public float currentAngleY
    {
        get => m_CurrentAngleY;
        set
        {
            if (float.IsFinite(value))
                m_CurrentAngleY = value;
        }
    }

    /// <summary>The distance from the pivot if there is no obstacle. A value that isn't finite is ignored, because scripts can set it too.</summary>
    public float viewDis
    {
        get => m_ViewDis;
        set
        {
            if (value != m_ViewDis && float.IsFinite(value))
                m_ViewDis = current_distance = value;
        }
    }

    /// <summary>An additional distance, used while something large must fit into the view.</summary>
    public float viewDisOffset
    {
        get => m_ViewDisOffset;
        set
        {
            viewDis += value - m_ViewDisOffset;
            m_ViewDisOffset = value;
        }
    }

    public void ClampAngle()
    {
        currentAngleY = CameraStateExtensions.Signed(m_CurrentAngleY);
        if (camera_parameters is { } tuning)
            currentAngleX = CameraStateExtensions.ClampAngleVal(m_CurrentAngleX, tuning.limit_x_min, tuning.limit_x_max);
    }

    protected override void OnCreated()
    {
        if (!s_Instance.IsAlive())
            s_Instance = this;
        tran = Transform;
        viceCamera.OrNull()?.Owner.SetActive(false);
        Owner.SurviveSceneChange();
        ChangeCameraState(NormalState, isSmooth: false);
    }

    protected override void OnLateUpdate()
    {
        float time = Time.Delta;
        UpdateKartFollow(time);
        ShowFieldOfView();
        UpdateCameraPivotAction?.Invoke(this);
        UpdateCameraFollow(time);
        UpdateCameraPos(time);
        SaveZoom();
        UpdateNPCAlphaAction?.Invoke(time, tran, camera_parameters, targetPosition);
    }

    protected override void OnDisabled()
    {
        if (ApplicationSetting.is_playing)
            DelegateUtils.ShowFaded();
    }

    protected override void OnDestroyed() => m_Tweener?.Kill();

    private void SetFieldOfView(float degrees)
    {
        if (!mainCamera.IsAlive())
            return;
        fieldOfView = degrees;
        ShowFieldOfView();
    }

    private void ShowFieldOfView()
    {
        if (mainCamera.IsAlive())
            mainCamera.FieldOfView = fieldOfView;
        if (m_EnableUICamera && uiCamera.IsAlive())
            uiCamera.FieldOfView = fieldOfView;
    }
}

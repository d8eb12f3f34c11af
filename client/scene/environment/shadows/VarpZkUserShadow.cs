using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>
/// The shadow map for the player only. A camera looks at the player in the direction of the main light, and the shaders of the ground use its picture.
/// </summary>
[UpdateOrder(CameraControl.Order + 10)]
public sealed class VarpZkUserShadow : Component
{
    private static readonly PropertyId ShadowMapTex = "_ShadowMapTex", LightViewProj = "_LightViewProj", ShadowAltitude = "_ShadowAltitude";
    private static readonly PropertyId s_EnableShadow = "_EnableShadow", s_CenterPos = "_CenterPos";

    /// <summary>The distance from the target, in metres, up to which the ground can have the shadow.</summary>
    private const float Reach = 9;

    /// <summary>Converts clip space to texture coordinates. Its last element is 0, because the shaders don't divide by w.</summary>
    private static readonly Matrix4x4 mTexBiasMatrix = Matrix4x4.CreateScale(0.5f) with { Translation = new Vector3(0.5f), M44 = 0 };
    private static bool _Enable = true;
    private static VarpZkUserShadow? s_Instance;

    [Authored] public Camera? shadowCam;
    [Authored] public Transform? centerTarget;
    [Authored] public Vector3 offset = Vector3.UnitY;

    /// <summary>The direction of the light, as Euler angles, in scenes without a main light.</summary>
    [Authored] public Vector3 lightDirection = new(45, -23, -20);
    [Authored] public int mShowmapSize = 1024;

    private readonly HeldValue<(Transform? Target, bool LeavesOutPlayer)> m_Borrowed = new(default);
    private int m_Layers;
    private RenderTexture? mShadowRT;

    /// <summary>The target whose shadow is drawn. That of a stage or a portrait comes before the player, except in a cutscene, which hides them.</summary>
    public Transform? ShownTarget => Stage?.m_ShadowTarget.OrNull() ?? Borrowed.Target.OrNull() ?? centerTarget.OrNull();

    private static bool IsCutscene => CinemaManager.GetInstance().IsPlayingCutscene(isReally: true);

    private static OtherUserShadow? Stage => IsCutscene ? null : OtherUserShadow.instance;

    private (Transform? Target, bool LeavesOutPlayer) Borrowed => IsCutscene ? default : m_Borrowed.Current;

    public static VarpZkUserShadow? instance => s_Instance.OrNull();

    public static bool is_open { get; private set; }

    /// <summary>Whether the grade of the device allows the shadow map. When this is set to true, the map is also switched on.</summary>
    public static bool Enable
    {
        get => _Enable;
        set
        {
            _Enable = value;
            instance?.Owner.SetActive(value);
            Open(value);
        }
    }

    public static void SetTarget(Transform? target) => instance?.centerTarget = target;

    /// <summary>Has the map show another target until the returned object is disposed. Null if there is no map.</summary>
    /// <param name="target">What the map is centred on; null for the player.</param>
    /// <param name="leavesOutPlayer">True when the player stands there too but isn't shown. The player then casts no shadow.</param>
    public static IDisposable? Borrow(Transform? target, bool leavesOutPlayer = false) => instance?.m_Borrowed.Hold((target, leavesOutPlayer));

    public static void Open(bool open)
    {
        is_open = open;
        if (!open)
            Shader.Globals.SetInt(s_EnableShadow, 0);
        if (_Enable)
            instance?.Switch(open);
    }

    protected override void OnCreated()
    {
        Owner.SurviveSceneChange();
        s_Instance = this;
        shadowCam ??= GetComponent<Camera>();
        m_Layers = shadowCam?.CullingMask ?? 0;
        Owner.SetActive(_Enable);
    }

    protected override void OnEnabled() => Open(true);

    protected override void OnDisabled()
    {
        Open(false);
        ReleaseTexture();
    }

    protected override void OnLateUpdate()
    {
        if (!shadowCam.IsAlive())
            return;
        Shader.Globals.SetTexture(ShadowMapTex, mShadowRT);
        if (ShownTarget is not { } target)
            return;

        var light = Stage?.m_ShadowLight.OrNull() ?? SceneMainLight.light_tran;
        shadowCam.CullingMask = Borrowed.LeavesOutPlayer ? m_Layers & ~LayerUtils.BitOf(LayerUtils.UserLayer) : m_Layers;
        shadowCam.Transform.SetWorldPlace(target.Position + offset, light?.Rotation ?? Rotations.FromEuler(lightDirection));
        Shader.Globals.SetMatrix(LightViewProj, shadowCam.ViewProjection * mTexBiasMatrix);
        Shader.Globals.SetFloat(ShadowAltitude, target.Position.Y);
        Shader.Globals.SetVector(s_CenterPos, new Vector4(target.Position, Reach));
    }

    private void Switch(bool open)
    {
        Enabled = open;
        if (!open)
        {
            ReleaseTexture();
            return;
        }

        if (!shadowCam.IsAlive())
            return;
        mShadowRT ??= new RenderTexture(mShowmapSize, mShowmapSize, 0, RenderFormat.Single8, name: $"shadow map {InstanceId}") { Wrap = TextureWrap.Clamp };
        mShadowRT.Create();
        (shadowCam.Target, shadowCam.Enabled) = (mShadowRT, true);
        Shader.Globals.SetInt(s_EnableShadow, 1);
    }

    // The camera is disabled too, because it would otherwise draw to the screen.
    private void ReleaseTexture()
    {
        if (shadowCam.IsAlive())
            (shadowCam.Enabled, shadowCam.Target) = (false, null);
        mShadowRT?.Destroy();
        mShadowRT = null;
    }
}

using System.Numerics;
using Engine.Assets;
using Engine.Rendering;

namespace Solen.Common;

/// <summary>
/// One portrait: the camera that looks at a model, the texture that it draws into, and its light and shadow. Owned by a <see cref="SolenUIAvatar"/>.
/// </summary>
public sealed class Avatar
{
    /// <summary>The depth buffer's number of bits. A portrait needs a depth buffer, so the least number is used if this is 0.</summary>
    public static int s_RT_depth = LeastDepthBits;
    public static int s_RT_depthStencilFormat = 92;

    private const int LeastDepthBits = 24;
    private const int OutlinedRenderer = 4, PlainRenderer = 5;

    private readonly List<SceneObject> m_UseAvatarObjList = [];
    private Camera? m_AvatarCamera;
    private RenderTexture? m_RenderTexture;
    private Material? m_AvatarMat;
    private SceneObject? m_ShadowPanel;

    /// <summary>Held while the portrait uses the player's shadow map.</summary>
    private IDisposable? m_ShadowMap;
    private Light? m_AvatarLight;
    private int m_Index;
    private int m_RenderTextureWidth = 1024, m_RenderTextureHeight = 1024;
    private Vector3 m_ObjPos;
    private bool m_ForceCloseOutline;

    public Camera? avatarCamera => m_AvatarCamera.OrNull();

    public Material? avatarMat => m_AvatarMat ??= Shader.Find("zk/UI/Default(Avatar)") is { } shader ? new Material(shader) : null;

    public RenderTexture renderTexture => m_RenderTexture ??= CreateTexture();

    /// <summary>Prepares the portrait for a model. Without a model or a record it returns false, and the camera stays where it is.</summary>
    /// <param name="refObj">The object that uses the portrait from now on.</param>
    public bool InitAvatar(SceneObject? actorObj, int layer, ECameraType cameraType, ERenderTargetType renderTargetType, Transform? parent,
        CfgAvatarInfo? cfgAvatarInfo, int renderTexWidth, int renderTexHeight, SceneObject refObj, int cameraIndex, bool close_outline)
    {
        (m_Index, m_ForceCloseOutline) = (cameraIndex, close_outline);
        if (!actorObj.IsAlive())
            return false;
        if (!m_UseAvatarObjList.Contains(refObj))
            m_UseAvatarObjList.Add(refObj);
        actorObj.GetComponentsInChildren<ParticleSystem>().ForEach(static particles => particles.Play());
        InitCameraInfo(layer, renderTexWidth, renderTexHeight, parent, cameraIndex);
        if (cfgAvatarInfo == null)
            return false;

        bool isOrthographic = cameraType == ECameraType.Orthographic;
        if (PoseOf(cfgAvatarInfo, cameraType) is { } pose)
            actorObj.Transform.LocalEulerAngles = pose.rot;
        m_ObjPos = actorObj.Transform.Position;
        SetAvatarCamera(actorObj, isOrthographic, ViewOf(cfgAvatarInfo, isOrthographic, renderTargetType));

        // Shadow and light may still be on for the model before.
        if (cfgAvatarInfo.isOpenShadow)
            SetAvatarShadow(actorObj);
        else
            CloseAvatarShadow();
        if (cfgAvatarInfo.isOpenLight || m_AvatarLight.IsAlive())
            SetAvatarLight(parent, cfgAvatarInfo, layer);
        return true;
    }

    /// <summary>How the record turns the model itself; null if it doesn't.</summary>
    public static CfgCameraModelData? PoseOf(CfgAvatarInfo? info, ECameraType cameraType)
        => cameraType == ECameraType.Orthographic ? info?.modelOrthoGraphicCamera : info?.modelPerspectiveCamera;

    public bool InitCameraInfo(int layer, int renderWidth, int renderHeight, Transform? parent, int cameraIndex)
    {
        if (avatarMat == null)
            return false;
        if (m_RenderTexture == null)
            (m_RenderTextureWidth, m_RenderTextureHeight) = (renderWidth, renderHeight);
        if (avatarCamera is { } existing)
        {
            existing.CullingMask = LayerUtils.BitOf(layer);
            return true;
        }

        var holder = BuiltIn.Load<SceneObject>("Camera/avatar_camera")?.Copy(parent) ?? new SceneObject("", parent);
        holder.Name = $"FullAvatarCam{cameraIndex}";
        m_AvatarCamera = holder.GetOrAddComponent<Camera>();
        InitializeCamera(m_AvatarCamera, layer);
        m_AvatarCamera.Enabled = false;
        m_AvatarCamera.RendererIndex = m_ForceCloseOutline ? PlainRenderer : OutlinedRenderer;
        return true;
    }

    public static void InitializeCamera(Camera camera, int layer)
    {
        camera.Clear = CameraClear.Color;
        camera.Background = default;
        camera.Depth = 1;
        camera.CullingMask = LayerUtils.BitOf(layer);
        (camera.Orthographic, camera.OrthographicSize, camera.Aspect) = (true, 0.85f, 1);
        (camera.Near, camera.Far) = (0.3f, 100);
    }

    /// <summary>Changes the size of the texture. False if it already has this size, or doesn't exist yet.</summary>
    public bool Resize(int width, int height)
    {
        if (m_RenderTexture == null || (m_RenderTextureWidth, m_RenderTextureHeight) == (width, height))
            return false;
        m_RenderTexture.Destroy();
        (m_RenderTexture, m_RenderTextureWidth, m_RenderTextureHeight) = (null, width, height);
        return true;
    }

    public void SetAvatarCamera(SceneObject actorObj, bool isOrthographic, CfgCameraRenderInfo? cfgCameraRenderInfo)
    {
        if (avatarCamera is not { } camera)
            return;

        // Without a record the camera looks at the model from the front. It is never a child of the model, because that goes back to a pool.
        var model = actorObj.Transform;
        var view = cfgCameraRenderInfo ?? new CfgCameraRenderInfo { param = 0.5f, pos = 2 * model.Forward, rot = model.EulerAngles + new Vector3(0, 180, 0) };
        camera.Transform.Position = view.pos + m_ObjPos;
        camera.Transform.LocalEulerAngles = view.rot;
        camera.Orthographic = isOrthographic || cfgCameraRenderInfo == null;
        if (camera.Orthographic)
            camera.OrthographicSize = view.param;
        else
            camera.FieldOfView = view.param;
    }

    public void SetAvatarShadow(SceneObject actorObj)
    {
        m_ShadowPanel = m_ShadowPanel.OrNull() ?? BuiltIn.Load<SceneObject>("ShadowPanel")?.Copy();
        if (m_ShadowPanel == null)
            return;
        m_ShadowPanel.Transform.SetParent(actorObj.Transform.Parent, keepWorldPlace: false);
        m_ShadowPanel.Transform.ResetLocal();
        m_ShadowPanel.Transform.LocalPosition = actorObj.Transform.LocalPosition;
        AddCameraLayer(Layers.Find("UI_Shadow"));
        m_ShadowMap?.Dispose();
        m_ShadowMap = VarpZkUserShadow.Borrow(actorObj.Transform);
    }

    /// <summary>The colour channels go from 0 to 255 here, and the record's intensity is chosen accordingly.</summary>
    public void SetAvatarLight(Transform? parent, CfgAvatarInfo? cfgAvatarInfo, int layer)
    {
        if (cfgAvatarInfo is not { lightColor: var color } info)
            return;
        var light = m_AvatarLight = m_AvatarLight.OrNull() ?? new SceneObject("MainAvatarLight", parent).AddComponent<Light>();
        light.Owner.SetActive(info.isOpenLight);
        (light.Kind, light.CullingMask) = (LightKind.Directional, LayerUtils.BitOf(layer));
        (light.Color, light.Intensity, light.BounceIntensity) = (new Color(color.R, color.G, color.B, color.A), info.intensity, info.bounceIntensity);
        light.Transform.LocalEulerAngles = info.lightDir;
    }

    /// <summary>Draws the portrait now, and every frame from now on. Null without a camera.</summary>
    public Texture? GetAvatarTexture()
    {
        if (avatarCamera is not { } camera)
            return null;
        camera.Target = renderTexture;
        camera.Enabled = true;
        camera.Render();
        return renderTexture;
    }

    public Material? GetAvatarMat()
    {
        if (GetAvatarTexture() is not { } texture)
            return null;
        avatarMat?.MainTexture = texture;
        return avatarMat;
    }

    public void EnableCamera(bool enable) => avatarCamera?.Enabled = enable;

    public bool AddCameraLayer(int layer)
    {
        avatarCamera?.CullingMask |= LayerUtils.BitOf(layer);
        return avatarCamera != null;
    }

    /// <summary>Removes a user. When there is none left, camera, texture and light are destroyed.</summary>
    public void ReleaseAvatar(SceneObject? refObj)
    {
        if (refObj != null && m_UseAvatarObjList.Remove(refObj) && m_UseAvatarObjList.Count == 0)
            Clear();
    }

    public void Clear()
    {
        EnableCamera(false);
        avatarCamera?.Target = null;
        avatarCamera?.Owner.Destroy();
        m_AvatarLight.OrNull()?.Owner.Destroy();
        m_RenderTexture?.Destroy();
        m_AvatarMat?.Destroy();
        m_AvatarCamera = null;
        m_AvatarLight = null;
        m_RenderTexture = null;
        m_AvatarMat = null;
        m_ForceCloseOutline = false;
        CloseAvatarShadow();
    }

    public void CloseAvatarShadow()
    {
        m_ShadowPanel.OrNull()?.Destroy();
        m_ShadowMap?.Dispose();
        (m_ShadowPanel, m_ShadowMap) = (null, null);
    }

    private RenderTexture CreateTexture()
    {
        int samples = m_ForceCloseOutline ? 1 : Math.Max(1, GraphicToggleSetting.instance?.s_anti ?? 1);
        int depthBits = s_RT_depth > 0 ? s_RT_depth : LeastDepthBits;
        return new RenderTexture(m_RenderTextureWidth, m_RenderTextureHeight, depthBits, samples: samples, name: $"R5RenderTexture{m_Index}")
        {
            Filter = TextureFilter.Point,
        };
    }

    private static CfgCameraRenderInfo? ViewOf(CfgAvatarInfo info, bool isOrthographic, ERenderTargetType target) => target switch
    {
        ERenderTargetType.EHeadRenderTarget => isOrthographic ? info.headOrthoGraphicCamera : info.headPerspectiveCamera,
        ERenderTargetType.EHalfRenderTarget => isOrthographic ? info.halfOrthoGraphicCamera : info.halfPerspectiveCamera,
        _ => isOrthographic ? info.fullOrthoGraphicCamera : info.fullPerspectiveCamera,
    };
}

using System.Numerics;
using Engine.Rendering;
using Zk.Lighting;
using static Client.UI.SolenUISceneManager;

namespace Client.UI;

/// <summary>
/// The stage of the wardrobe: a copy of the local player that tries clothes on, and a pet. They are shown either on the stage's own set or in the
/// game world, where the player stands; there a camera orbits them. The wardrobe panel's script controls the stage.
/// </summary>
public sealed partial class UIWardrobeSceneBg : Component, IStage
{
    private const string m_LightRoot = "NodeLevelInfo";

    private SceneObject? m_UIRoot, m_SceneRoot, m_DefaultSceneLight, m_SceneLight;
    private Transform? m_PlayerRoot, m_PetRoot, m_PivotTran;
    private Camera? m_UICamera, m_SceneCamera;
    private SimpleCamera? m_SceneSimpleCamera;
    private Tween? m_Tweener;
    private string? m_LightPath;

    /// <summary>Keeps swipes away from the main camera, because the orbiting camera uses them.</summary>
    private IDisposable? m_SwipeRest;

    public bool m_IsRealScene { get; private set; }

    public Camera? uiCamera => m_UICamera.OrNull();

    /// <summary>Indoors there is no room for the orbiting camera, so the stage's own set is used there.</summary>
    public void InitScene(bool isRealScene)
    {
        m_IsRealScene = isRealScene && ShowModels.User is not { is_indoors: true };
        if (m_IsRealScene)
            InitRealScene();
        else
            InitUIScene();
        BorrowShadowMap(Copy?.trans);
    }

    public void InitSceneCamera()
    {
        if (m_SceneCamera == null || CameraControl.instance?.mainCamera.OrNull() is not { } main)
            return;
        m_SceneCamera.Transform.SetWorldPlace(main.Transform.Position, main.Transform.Rotation);
        (m_SceneCamera.FieldOfView, m_SceneCamera.Near, m_SceneCamera.Far) = (main.FieldOfView, main.Near, main.Far);
        m_SceneCamera.PostProcessing = main.PostProcessing;
        m_SceneSimpleCamera?.ResetCamera();
    }

    public void ResetCamera()
    {
        m_PivotTran.OrNull()?.Owner.Destroy();
        m_PivotTran = null;
        m_Tweener?.Kill();
        m_SwipeRest?.Dispose();
        m_SwipeRest = null;
    }

    /// <summary>The scene's own light is switched off while a stage is shown, so the game world is lit by a copy of it.</summary>
    public void InitLight(string? path)
    {
        m_LightPath = path;
        m_SceneLight.OrNull()?.Destroy();
        var named = string.IsNullOrEmpty(path) ? null : SceneObject.Find(m_LightRoot)?.Transform.Find(path);
        m_SceneLight = (named ?? SceneMainLight.light_tran.OrNull()) is { } source ? CopyLight(source) : null;
        m_DefaultSceneLight?.SetActive(m_SceneLight == null);
    }

    public Camera? GetCamera() => m_UICamera;

    public void AddCameraInfo(float distance, float targetX, float targetY)
        => m_SceneSimpleCamera?.AddCameraInfo(new SimpleCamera.CameraInfo { distance = distance, target_x = targetX, target_y = targetY });

    public int GetSimpleCameraIndex() => m_SceneSimpleCamera?.GetCurIndex() ?? 0;

    public void StartSimpleCamera(int index, bool smooth, bool distance) => m_SceneSimpleCamera?.StartSimpleCamera(index, smooth, distance);

    public void SetCameraParam(int cameraID, int occu) => Place(SolenUISceneManager.GetInstance().GetCameraParams(ModleEntityType.Wardrobe, cameraID, occu));

    public void SetWardrobeMountCameraParam(int cameraID, int mountId, int mountStage)
    {
        if (MountConfigManager.GetInstance().GetMountClientInfoByMountId(mountId, mountStage) is { } mount)
            Place(SolenUISceneManager.GetInstance().GetCameraDynamicParam(ModleEntityType.Wardrobe, cameraID, mount.avatar_info, mount.scale,
                "WardrobePanel"));
    }

    public void SetCameraTween(Vector3 position, Vector3 angles, float duration)
    {
        m_Tweener?.Kill();
        if (m_UICamera != null)
            m_Tweener = StagePlacing.Glide(m_UICamera.Transform, () => m_UICamera.OrNull()?.Transform, position, angles, duration);
    }

    public void DestroyEntityObj()
    {
        ReleasePlayerEntity();
        ReleasePetInstance();
    }

    protected override void OnCreated()
    {
        (m_UIRoot, m_SceneRoot) = (Transform.Find("ui_root")?.Owner, Transform.Find("scene_root")?.Owner);
        (m_PlayerRoot, m_PetRoot) = (Transform.Find("ui_root/player"), Transform.Find("ui_root/pet"));
        m_DefaultSceneLight = Transform.Find("scene_root/playerlight")?.Owner;
        m_UICamera = StagePlacing.FitToScreen(Transform.Find("ui_root/Camera")?.GetComponent<Camera>());
        m_SceneCamera = Transform.Find("scene_root/SceneCamera")?.GetComponent<Camera>();
        m_SceneSimpleCamera = m_SceneCamera?.GetComponent<SimpleCamera>();
    }

    // This is also called before the stage is destroyed.
    protected override void OnDisabled()
    {
        if (!ApplicationSetting.is_playing || SceneWorld.IsQuitting)
            return;
        ResetCamera();
        DestroyEntityObj();
        m_ShadowMap?.Dispose();
        m_ShadowMap = null;
    }

    private void InitRealScene()
    {
        m_UIRoot?.SetActive(false);
        m_SceneRoot?.SetActive(true);
        InitSceneCamera();
        m_SwipeRest ??= JoystickInput.RestSwipes();
    }

    /// <summary>When the lighting of the scene changes, a new main light is switched on. It is switched off and copied like the one before.</summary>
    private void FollowSceneLight()
    {
        if (!m_IsRealScene || SceneMainLight.light_tran is not { Owner.ActiveSelf: true })
            return;
        SceneMainLight.SetSceneMainLightActive(false);
        InitLight(m_LightPath);
    }

    private void InitUIScene()
    {
        m_UIRoot?.SetActive(true);
        m_SceneRoot?.SetActive(false);
        SceneMainLight.SetSceneMainLightActive(false);
    }

    private SceneObject CopyLight(Transform source)
    {
        // The light is copied while it is off; otherwise the copy would register itself as the scene's main light.
        bool wasActive = source.Owner.ActiveSelf;
        source.Owner.SetActive(false);
        var copy = source.Owner.Copy(m_SceneRoot?.Transform);
        source.Owner.SetActive(wasActive);
        copy.Transform.SetWorldPlace(source.Position, source.Rotation);

        var marker = copy.GetComponent<SceneMainLight>();
        marker?.m_IsValid = false;
        marker?.Enabled = true;
        if (copy.GetComponent<Light>() is { } light)
        {
            light.Enabled = true;
            light.CullingMask |= LayerUtils.BitOf(LayerUtils.UISceneLayer);
            if (marker != null && SceneMainLight.light_tran.OrNull()?.GetComponent<Light>() is { } main)
                light.Baking = main.Baking;
        }
        copy.SetActive(true);
        copy.GetComponentsInChildren<ZkLightingInfo>().ForEach(LightingAssetsResManager.ResetZkLightingInfo);
        return copy;
    }

    private void Place(CfgUISceneCameraInfo? row)
    {
        if (row == null || m_UICamera == null || m_PlayerRoot == null)
            return;
        StagePlacing.Put(m_PlayerRoot, row.InstancePos, row.InstanceRot);
        StagePlacing.Put(m_PetRoot, row.InstancePos, row.InstanceRot);
        StagePlacing.Aim(m_UICamera, row);
        Stand(m_PlayerRoot.Position, m_PlayerRoot.Rotation);
    }
}

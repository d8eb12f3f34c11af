using System.Collections;
using System.Diagnostics;
using Engine.Device;
using Engine.Rendering;
using Engine.Window;

namespace Client.Core;

/// <summary>
/// Brings the game up after the update, in a fixed order and spread over frames so that the loading screen keeps moving:
/// resources, configuration, managers, scripts.
/// </summary>
public sealed partial class GameInitController : Component
{
    private const int BusyFrameRate = 60;
    private const float ShaderShare = 0.1f;
    private const double WarmUpMilliseconds = 30;
    private const float PreloadShare = 0.2f;

    /// <summary>All documents are read ahead.</summary>
    public static bool s_enableXml;

    /// <summary>The listed sheet rows are read ahead.</summary>
    public static bool s_enableInitSheet;

    private bool m_Initing;
    private bool m_ShaderInited;
    private float mProgressXml;
    private float mProgressSheet;
    private float mProgressLua;

    /// <summary>How much is done, from 0 to 1. The scripts take what the preloads leave of the bar.</summary>
    public float progress
    {
        get
        {
            float xml = s_enableXml ? PreloadShare : 0, sheet = s_enableInitSheet ? PreloadShare : 0;
            return (m_ShaderInited ? ShaderShare : 0) + xml * mProgressXml + sheet * mProgressSheet + (1 - ShaderShare - xml - sheet) * mProgressLua;
        }
    }

    public static string getBuildPlatformType() => "Android";

    public void Init(Action callback)
    {
        UILoadingPanel.SetLoadingText(ApplicationFixedText.GetStaticString(ESystemTextType.ESystemText_LocalInit));
        UILoadingPanel.SetProgressOfLoad(progress);
        ApplicationSetting.TrailVersions("login_init_start");
        m_Initing = true;
        LoadResourceBase(callback);
    }

    /// <summary>Without the list of bundles nothing can be shown, so the player is asked whether to try again.</summary>
    private void LoadResourceBase(Action callback)
        => ResourceProcessor.GetInstance().InitResources(() => StartRoutine(RunStages(callback)), () =>
            UpdateManager.GetInstance().ShowUIInfo(UpdateManager.EUpdateType.EUpdate_ResFailed, 0, (Action)(() => LoadResourceBase(callback)), (Action)UpdateManager.QuitGame));

    protected override void OnUpdate()
    {
        if (m_Initing)
            UILoadingPanel.SetProgressOfLoad(progress);
    }

    private IEnumerator RunStages(Action callback)
    {
        StartupLogUtil.Log("初始化游戏", report_back: true);
        GameHost.TargetFrameRate = BusyFrameRate;
        m_ShaderInited = true;
        yield return null;

        StartupLogUtil.Log("适配参数", report_back: true);
        ManagerOrder.Guard(() => XmlCfgManager.GetInstance().OnInit());
        ManagerOrder.Guard(() => SheetCfgManager.GetInstance().OnInit());
        ManagerOrder.Guard(() => OperCfgManager.GetInstance().OnInit());
        yield return null;
        ManagerOrder.Guard(() => DropMeshCfgs.GetInstance().Init());
        ManagerOrder.Guard(SolenAdapterSetting.Init);
        yield return null;
        if (DevicesLevel.level <= EDeviceLevel.Zhong)
            yield return WarmUpShaders();
        if (s_enableXml)
        {
            StartupLogUtil.Log("初始化Xml", report_back: true);
            yield return PreloadDocuments();
            mProgressXml = 1;
        }
        if (s_enableInitSheet)
        {
            StartupLogUtil.Log("初始化Sheet", report_back: true);
            yield return PreloadSheets();
            mProgressSheet = 1;
        }

        StartupLogUtil.Log("初始化Manager", report_back: true);
        yield return InitManagers();
        ManagerOrder.Guard(InitCfgSetting);
        yield return null;

        ManagerOrder.Guard(LoadCameraState);
        yield return StartScripts();

        mProgressLua = 1;
        m_Initing = false;
        StartupLogUtil.Log("初始化完成", report_back: true);
        SolenGame.SetFrameRate();
        CodeWarmUp.PrepareRest(typeof(GameHost).Assembly, typeof(GameInitController).Assembly);
        Guarded.Run("beginning the game", callback);
    }

    /// <summary>
    /// Compiles all shaders, so that the game does not stall when something is seen for the first time. Left out on weak devices, where the
    /// wait would be too long.
    /// </summary>
    private static IEnumerator WarmUpShaders()
    {
        long began = Stopwatch.GetTimestamp();
        foreach (var shader in Shader.All.Union(ResourceProcessor.GetInstance().bundleDependcies?.shaders ?? []).ToArray())
            for (var passes = shader.WarmUp(); passes.MoveNext();)
            {
                if (Stopwatch.GetElapsedTime(began).TotalMilliseconds < WarmUpMilliseconds)
                    continue;
                yield return null;
                began = Stopwatch.GetTimestamp();
            }
    }

    /// <summary>Loads the camera parameters that were stored when the content was built. Nothing waits for this load.</summary>
    public static void LoadCameraState()
    {
        var resources = ResourceProcessor.GetInstance();
        string path = resources.GetResPath("camera_parameter", EBundleType.EBundle_CamerState);
        resources.CreateResLoadingTask(path, "", static loaded =>
        {
            if (CameraControl.instance is { } camera && loaded.LoadAllAssets() is [.., CameraParameters parameters])
                camera.camera_parameters = parameters;
        }, default, default, forceBundle: true);
    }
}

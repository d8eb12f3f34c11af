using Engine.Assets;
using Engine.Device;

namespace Solen.Common;

/// <summary>
/// Decides when memory is released: after some time, when panels were closed or a scene was left, and when the system runs short. Some of its
/// settings depend on the device's grade.
/// </summary>
public static partial class ResourceManager
{
    private const double SecondsPerMinute = 60;
    private const double SecondsBetweenLowMemory = 30;

    public static bool s_EnableUnload = true;

    /// <summary>Whether memory is also released when the player enters the same scene again.</summary>
    public static bool s_EnableSameSceneUnLoad;

    /// <summary>Whether the regular release of memory also searches for assets that aren't referenced.</summary>
    public static bool s_DeepUnLoad;
    public static int s_LowMemInterval;

    /// <summary>Minutes between two timed passes in main cities, and elsewhere.</summary>
    public static float s_CityFixedUnloadTime = 1;
    public static float s_FixedUnloadTime = 1;

    private static double s_NextUnloadTime = 120;
    private static double s_LastActionLowMemTime;

    public static void Update()
    {
        if (Time.Now >= s_NextUnloadTime)
            UnloadRes(EUnloadResType.EUnloadRes_Auto);
    }

    public static void UnloadRes(EUnloadResType unloadResType)
    {
        if (!s_EnableUnload || unloadResType == EUnloadResType.EUnloadRes_Scene && !s_EnableSameSceneUnLoad)
            return;
        if (unloadResType is EUnloadResType.EUnloadRes_Auto or EUnloadResType.EUnloadRes_UI or EUnloadResType.EUnloadRes_Scene)
            ClearModels();
        if (unloadResType == EUnloadResType.EUnloadRes_UI)
            UIResManager.GetInstance().ClearAllUselessRes();

        AudioResManager.GetInstance().ClearAllUselessRes();
        ResourceProcessor.GetInstance().UnloadUnusedAssets();
        ResetNextUnloadResTime();
        if (unloadResType == EUnloadResType.EUnloadRes_UI || unloadResType == EUnloadResType.EUnloadRes_Auto && s_DeepUnLoad)
            AssetSweep.Start();
    }

    private static void ClearModels()
    {
        ActorManager.GetInstance().ClearAllUselessRes(false);
        FxResManager.GetInstance().ClearAllUselessRes();
        MatResManager.GetInstance().ClearAllUselessRes();
        PrefabResManager.GetInstance().ClearAllUselessRes();
    }

    /// <summary>Removes unused resources from all caches.</summary>
    /// <param name="realtime">True during play. The scene, its blocks and loaded cutscenes are kept then.</param>
    public static void UnLoadAllRes(bool returnLogin, bool realtime)
    {
        if (realtime)
            Zk_VoxelDataPool.Clear();
        else
            Chunk_VoxelRes.Clear();
        PrefabSceneResManager.GetInstance().ClearUseless();
        ActorManager.GetInstance().ClearAllUselessRes(returnLogin);
        FxResManager.GetInstance().ClearAllUselessRes();
        PanelCoreManager.GetInstance().ClearAllUselessRes(returnLogin);
        UIResManager.GetInstance().ClearAllUselessRes();
        MatResManager.GetInstance().ClearAllUselessRes();
        PrefabResManager.GetInstance().ClearAllUselessRes();
        AudioResManager.GetInstance().ClearAllUselessRes();
        if (!realtime)
            CinemaResManager.GetInstance().ClearAllUselessRes();
        ResourceProcessor.GetInstance().UnloadUnusedAssets();
        if (!realtime)
            CameraControl.instance?.Clear();
        ResetNextUnloadResTime();
        SolenUISceneManager.GetInstance().ClearObj();
    }

    public static void ResetNextUnloadResTime()
    {
        float minutes = GameSceneManager.GetInstance().IsMainCity() ? s_CityFixedUnloadTime : s_FixedUnloadTime;
        s_NextUnloadTime = Time.Now + minutes * SecondsPerMinute;
    }

    /// <summary>Listens to the system's warnings of low memory from now on.</summary>
    public static void RegisterLowDel()
    {
        LowMemory.Noticed -= OnLowMemory;
        LowMemory.Noticed += OnLowMemory;
    }

    public static void OnLowMemory()
    {
        Log.Info("OnLowMemory");
        if (Time.Now - s_LastActionLowMemTime < SecondsBetweenLowMemory)
            return;
        s_LastActionLowMemTime = Time.Now;
        UnLoadAllRes(returnLogin: false, realtime: true);

        // Also collects unused memory.
        AssetSweep.Start();
    }
}

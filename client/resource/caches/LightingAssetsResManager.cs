using Zk.Lighting;

namespace Solen.Common.Resource;

/// <summary>Loads the assets of the lighting that the scene uses, and unloads those of the previous one.</summary>
public sealed class LightingAssetsResManager : ComponentSingleton<LightingAssetsResManager>
{
    /// <summary>Whether the old assets are unloaded at once when the lighting changes.</summary>
    public static bool s_ChangeUnloadUnuse;

    private LoadingTask? m_LoadingTask;
    private string m_Key = "";
    private Action<ZkLightingAssets?>? m_Callback;
    private ZkLightingAssets? m_LightingAssets;

    /// <summary>Loads the assets of a lighting, which replace the current ones. Only the latest caller is called back.</summary>
    public void LoadRes(string? lightingRes, Action<ZkLightingAssets?>? call_back)
    {
        m_Callback = call_back;
        if (string.IsNullOrEmpty(lightingRes))
            ActionCallBack(null);
        else if (lightingRes == m_Key && m_LightingAssets.IsAlive())
            ActionCallBack(m_LightingAssets);
        else if (lightingRes != m_Key || m_LoadingTask is not { isDone: false }) // If loading has failed before, it is tried again.
        {
            ClearOldRes(s_ChangeUnloadUnuse);
            m_Key = lightingRes;
            var processor = ResourceProcessor.GetInstance();
            m_LoadingTask = processor.CreateResLoadingTask(processor.GetResPath(lightingRes, EBundleType.EBundle_LightAssets), lightingRes,
                OnLoadComplete, EAssetType.EAsset_Default);
        }
    }

    private void OnLoadComplete(AssetResource resource)
    {
        m_LightingAssets = resource.GetMainObject<ZkLightingAssets>();
        ActionCallBack(m_LightingAssets);
    }

    public void ActionCallBack(ZkLightingAssets? assets)
    {
        // The callback isn't kept after the call, because it would keep the caller's whole scene in memory.
        var callback = m_Callback;
        m_Callback = null;
        callback?.Invoke(assets);
    }

    public void UnLoadRes(string key)
    {
        if (key != m_Key)
            return;
        bool isAwaited = m_LoadingTask is { isDone: false };
        ClearOldRes(true);

        // The end of a scene change may wait for this callback.
        if (isAwaited)
            ActionCallBack(null);
    }

    public void ClearOldRes(bool unloadUnuse)
    {
        m_LightingAssets = null;
        m_Key = "";
        m_LoadingTask?.Dispose(unloadUnuse, unloadAllLoadedObjects: true);
        m_LoadingTask = null;
    }

    /// <summary>Separates a copied lighting from the scene, so that it no longer changes or unloads anything.</summary>
    public static void ResetZkLightingInfo(ZkLightingInfo? info)
    {
        if (info == null)
            return;
        info.m_AutoClosed = false;
        info.m_Light = null;
        info.lightmap_mrs = null;
        info.render_setting = null;
        info.lightmap_name = "";
    }
}

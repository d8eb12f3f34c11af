using System.Collections;
using Engine.Rendering;

namespace Solen.Common.Resource;

// Loads textures, which are shared and counted. Unused ones stay until memory is to be released.
public sealed partial class UIResManager
{
    public sealed class UITexResInfo
    {
        public Texture? m_Texture;

        /// <summary>The number of users. It becomes negative if the texture is released too often.</summary>
        public int m_RefCount;
    }

    private readonly Dictionary<string, LoadingTask> m_TextureLoadingTasks = [];
    private readonly Dictionary<string, UITexResInfo> m_TexResTemplates = [];
    private readonly List<string> m_UselessTexResList = [];

    /// <summary>Counts a user of a texture and calls back with it, at once if it is already loaded.</summary>
    public void LoadTexture(string? key, Action<string, Texture?>? callback, bool isLoading = false, bool isIcon = false)
    {
        if (string.IsNullOrEmpty(key))
            return;
        m_UselessTexResList.Remove(key);
        if (!m_TexResTemplates.TryGetValue(key, out var info))
            m_TexResTemplates[key] = info = new UITexResInfo();
        info.m_RefCount++;

        if (info.m_Texture.IsAlive())
            OnTextureLoaded(key, callback);
        else
            StartRoutine(LoadTextureAsync(key, callback, KindOf(isLoading, isIcon)));
    }

    private static EAssetType KindOf(bool isLoading, bool isIcon)
        => isIcon ? EAssetType.EAsset_Icon : isLoading ? EAssetType.EAsset_LoadingTexture : EAssetType.EAsset_UITexture;

    private IEnumerator LoadTextureAsync(string key, Action<string, Texture?>? callback, EAssetType assetType)
    {
        // The former task didn't find the picture, otherwise this method wouldn't be called. A new task may find it.
        if (m_TextureLoadingTasks.GetValueOrDefault(key) is { isDone: true })
            DisposeTextureTask(key);
        if ((m_TextureLoadingTasks.GetValueOrDefault(key) ?? CreateTextureTask(key, assetType)) == null)
            yield break;

        // The task is looked up each time, because it may have been replaced by another one meanwhile.
        while (m_TextureLoadingTasks.GetValueOrDefault(key) is { isDone: false })
            yield return null;
        OnTextureLoaded(key, callback);
    }

    private LoadingTask? CreateTextureTask(string key, EAssetType assetType)
    {
        var processor = ResourceProcessor.GetInstance();
        var task = processor.CreateResLoadingTask(processor.GetResPath(key, EBundleType.EBundle_UIIcon), key,
            resource => StoreTexture(key, resource), assetType);
        if (task != null)
            m_TextureLoadingTasks[key] = task;
        return task;
    }

    private void StoreTexture(string key, AssetResource resource)
    {
        // If there is no entry, all users have released the texture while it was being loaded.
        if (resource.GetMainObject<Texture>() is { } texture && m_TexResTemplates.TryGetValue(key, out var info))
            info.m_Texture = texture;
    }

    private void OnTextureLoaded(string key, Action<string, Texture?>? callback)
        => Guarded.Run("handing over a picture", () => callback?.Invoke(key, m_TexResTemplates.GetValueOrDefault(key)?.m_Texture));

    /// <summary>Called when a user no longer needs a texture. Returns true if no users have been counted for this key.</summary>
    public bool RemoveTexResRef(string? key)
    {
        if (string.IsNullOrEmpty(key) || !m_TexResTemplates.TryGetValue(key, out var info))
            return true;
        if (--info.m_RefCount <= 0 && !m_UselessTexResList.Contains(key))
            m_UselessTexResList.Add(key);
        return false;
    }

    public void RemoveTexResRef(string? textureName, string? folder)
        => RemoveRawImageResRef(string.IsNullOrEmpty(folder) ? textureName : $"{folder}/{textureName}");

    public void RemoveRawImageResRef(string? key)
    {
        if (!string.IsNullOrEmpty(key) && RemoveTexResRef(key))
            DisposeTextureTask(key);
    }

    public void ClearUselessTexRes(string? key)
    {
        if (string.IsNullOrEmpty(key))
            return;
        if (m_TexResTemplates.Remove(key, out var info))
            info.m_Texture = null;
        m_UselessTexResList.Remove(key);
        DisposeTextureTask(key);
    }

    private void DisposeTextureTask(string key)
    {
        if (m_TextureLoadingTasks.Remove(key, out var task))
            task.Dispose(unloadUnuse: true, unloadAllLoadedObjects: true);
    }

    public void ClearAllUselessTexRes()
    {
        for (int i = m_UselessTexResList.Count - 1; i >= 0; i--)
            ClearUselessTexRes(m_UselessTexResList[i]);
    }

    public void ClearAllUselessRes() => ClearAllUselessTexRes();
}

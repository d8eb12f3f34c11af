using Engine.UI;

namespace Solen.Common.Resource;

/// <summary>
/// Loads the resources of the user interface: panels and their stages, icons, textures, sprite atlases and fonts. The parts of this class say when each
/// kind is unloaded.
/// </summary>
public sealed partial class UIResManager : ComponentSingleton<UIResManager>
{
    // Contains panels, stages, atlases and fonts. So the same name can't be used for two of them.
    private readonly Dictionary<string, LoadingTask> m_PrefabLoadingTasks = [];

    public void LoadUIPanel(string? panelName, Action<string, SceneObject?>? callback, bool isPanel = true)
        => LoadUIPrefab(EBundleType.EBundle_UIPrefab, panelName, callback, isPanel);

    public void LoadScenePanel(string? panelName, Action<string, SceneObject?>? callback)
        => LoadUIPrefab(EBundleType.EBundle_UIScenePanel, panelName, callback, isPanel: false);

    /// <summary>
    /// Calls back with an inactive copy of the template, or with null. While a stage is being loaded, only the first caller is called back. For parts of
    /// panels, such as the list of currencies, all callers are.
    /// </summary>
    /// <param name="isPanel">True for a panel, which exists only once. Only the first request for it is answered.</param>
    public void LoadUIPrefab(EBundleType bundleType, string? name, Action<string, SceneObject?>? callback, bool isPanel)
    {
        if (string.IsNullOrEmpty(name))
            return;
        if (!m_PrefabLoadingTasks.TryGetValue(name, out var task))
            Load(bundleType, name, resource => OnPrefabLoaded(name, resource, callback));
        else if (!isPanel && task.isDone)
            OnPrefabLoaded(name, task.GetMainResource(), callback);
        else if (!isPanel && bundleType == EBundleType.EBundle_UIPrefab)
            task.AddMainResLoadedCallback(resource => OnPrefabLoaded(name, resource, callback));
    }

    private void OnPrefabLoaded(string name, AssetResource? resource, Action<string, SceneObject?>? callback)
    {
        var copy = resource?.Instantiate<SceneObject>();
        if (copy != null)
        {
            copy.Name = name;
            copy.SetActive(false);
        }
        if (callback == null)
            return;

        // A failed load is forgotten, so that a later request tries again.
        if (copy == null)
            DestroyPrefab(name);
        Call(callback, name, copy);
    }

    /// <summary>Called by the owner of a panel, a stage or an atlas that no longer needs it.</summary>
    public void DestroyPrefab(string? name)
    {
        if (!string.IsNullOrEmpty(name) && m_PrefabLoadingTasks.Remove(name, out var task))
            task.Dispose(unloadUnuse: true, unloadAllLoadedObjects: true);
    }

    /// <summary>Calls back with a new copy of an atlas. The caller must destroy it before it calls <see cref="DestroyPrefab"/>.</summary>
    public void LoadSpriteAtlas(string? name, Action<string, SpriteAtlas?>? callback)
        => LoadShared(EBundleType.EBundle_UIAtlas, name, resource => Call(callback, name!, resource?.Instantiate<SpriteAtlas>()));

    /// <summary>Calls back with a font. Fonts are never unloaded.</summary>
    public void LoadFont(string? name, Action<string, Font?>? callback)
        => LoadShared(EBundleType.EBundle_Font, name, resource => Call(callback, name!, resource?.GetMainObject<Font>()));

    /// <summary>Does the same, and sets the font of a label before the callback.</summary>
    public void LoadChangeFont(string? name, Action<string, Font?>? callback, Label? text)
        => LoadShared(EBundleType.EBundle_Font, name, resource =>
        {
            if (callback == null)
                return;
            var font = resource?.GetMainObject<Font>();
            if (text.IsAlive())
                text.Font = font;
            Call(callback, name!, font);
        });

    private void LoadShared(EBundleType bundleType, string? name, Action<AssetResource?> completed)
    {
        if (string.IsNullOrEmpty(name))
            return;
        if (!m_PrefabLoadingTasks.TryGetValue(name, out var task))
            Load(bundleType, name, resource =>
            {
                // A failed load is forgotten, so that a later request tries again.
                if (resource.isInvalid)
                    DestroyPrefab(name);
                completed(resource);
            });
        else if (task.isDone)
            completed(task.GetMainResource());
    }

    private void Load(EBundleType bundleType, string name, Action<AssetResource> completed)
    {
        var processor = ResourceProcessor.GetInstance();
        if (processor.CreateResLoadingTask(processor.GetResPath(name, bundleType), name, completed, EAssetType.EAsset_UI) is { } task)
            m_PrefabLoadingTasks[name] = task;
    }

    private static void Call<T>(Action<string, T?>? callback, string name, T? loaded)
        => Guarded.Run("handing over a part of the interface", () => callback?.Invoke(name, loaded));
}

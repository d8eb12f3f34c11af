using System.Collections;
using Engine.Rendering;

namespace Solen.Common.Resource;

// Loads icons. The requester copies an icon into an atlas at once, so its bundle is unloaded a moment later.
public sealed partial class UIResManager
{
    private const float IconStays = 0.2f;

    private readonly Dictionary<string, LoadingTask> m_IconLoadingTasks = [];

    /// <summary>Calls back with the texture of an icon and true. The texture is unloaded a moment later.</summary>
    public void LoadIcon(string? iconName, Action<Texture?, bool>? callback)
    {
        if (!string.IsNullOrEmpty(iconName))
            StartRoutine(LoadIconAsync($"{ResourceConst.ResUIIconTex}/{iconName}", callback));
    }

    /// <summary>Does nothing: there is no default icon.</summary>
    public void LoadDefIcon(string? iconName, Action<Texture?, bool>? callback) { }

    private IEnumerator LoadIconAsync(string path, Action<Texture?, bool>? callback)
    {
        if ((m_IconLoadingTasks.GetValueOrDefault(path) ?? CreateIconTask(path)) is not { } task)
            yield break;
        while (!task.isDone)
            yield return null;
        OnIconLoaded(path, callback);
    }

    private LoadingTask? CreateIconTask(string path)
    {
        var processor = ResourceProcessor.GetInstance();
        var task = processor.CreateResLoadingTask(processor.GetResPath(path, EBundleType.EBundle_UIIcon), path,
            _ => StartRoutine(DisposeIconLater(path)), EAssetType.EAsset_Icon);
        if (task != null)
            m_IconLoadingTasks[path] = task;
        return task;
    }

    private IEnumerator DisposeIconLater(string path)
    {
        yield return new WaitForSeconds(IconStays);
        if (m_IconLoadingTasks.Remove(path, out var task))
            task.Dispose(unloadUnuse: true, unloadAllLoadedObjects: true);
    }

    private void OnIconLoaded(string path, Action<Texture?, bool>? callback)
    {
        if (!m_IconLoadingTasks.TryGetValue(path, out var task) || !task.isDone || task.GetMainResource() is not { } resource)
            return;
        Guarded.Run("handing over an icon", () => callback?.Invoke(resource.GetMainObject<Texture>(), true));
    }
}

using System.Collections;
using Engine.Rendering;

namespace Solen.Common.Resource;

// Icons are copied into an atlas by whoever asks, so their bundles go again at once.
public sealed partial class UIResManager
{
    private const float IconStays = 0.2f;

    private readonly Dictionary<string, LoadingTask> m_IconLoadingTasks = [];

    /// <summary>Calls back with the texture of an icon, which is there for a moment only, and true.</summary>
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

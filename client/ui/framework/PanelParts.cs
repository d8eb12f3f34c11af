using Engine.Animation;

namespace Client.UI;

/// <summary>Finds parts in the templates of the client's own panels. If a part is missing, the result is null.</summary>
internal static class PanelParts
{
    public static SceneObject? Part(this Component panel, string path) => ObjectCommonUtils.GetChild(panel.Owner, path, includeSelf: false);

    public static T? Part<T>(this Component panel, string path) where T : class => panel.Part(path)?.GetComponent<T>();

    /// <summary>Finds a component on a part. If the part has none, it is added.</summary>
    public static T? PartWith<T>(this Component panel, string path) where T : Component, new() => panel.Part(path)?.GetOrAddComponent<T>();

    /// <summary>Finds a part and hides it.</summary>
    public static SceneObject? HiddenPart(this Component panel, string path)
    {
        var part = panel.Part(path);
        part?.SetActive(false);
        return part;
    }

    public static EventTriggerListener? Listener(this SceneObject? part) => part == null ? null : EventTriggerListener.Get(part);

    /// <summary>Stops the object's clip player, if it has one, and plays a clip from its start.</summary>
    public static void PlayClip(this SceneObject? part, string clipName)
    {
        var player = part?.GetComponent<ClipPlayer>();
        player?.Stop();
        player?.Play(clipName);
    }
}

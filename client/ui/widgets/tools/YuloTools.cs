using System.Diagnostics.CodeAnalysis;
using Engine.Audio;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Makes and destroys objects of the interface and plays its short sounds.</summary>
public static class YuloTools
{
    private const string SoundKey = "Sound";
    private const float SameSoundPause = 0.1f;
    private const float Silence = 0.01f;
    private const int SoundPriority = 50;

    private static float? mGlobalVolume;
    private static float mLastTimestamp;
    private static AudioClip? mLastClip;

    /// <summary>The player's volume for the sounds of the interface. Kept between runs.</summary>
    public static float soundVolume
    {
        get => mGlobalVolume ??= PrefsUtils.Read(SoundKey, 1f);
        set
        {
            if (soundVolume == value)
                return;
            mGlobalVolume = value;
            PrefsUtils.Save(SoundKey, value);
        }
    }

    /// <summary>A new object at the parent's own place, on its layer.</summary>
    /// <param name="parent">Without one the object stands alone.</param>
    public static SceneObject AddChild(SceneObject? parent)
    {
        if (!parent.IsAlive())
            return new SceneObject();
        var child = RectTransform.New("", parent.Transform).Owner;
        child.Layer = parent.Layer;
        return child;
    }

    /// <summary>A copy of a template, which keeps its place below the parent.</summary>
    [return: NotNullIfNotNull(nameof(template))]
    public static SceneObject? AddChild(SceneObject? parent, SceneObject? template)
    {
        if (template == null)
            return null;
        var child = template.Copy(parent.OrNull()?.Transform);
        child.EnsureTransform<RectTransform>();
        if (parent.IsAlive())
            child.SetLayerOfTree(parent.Layer);
        return child;
    }

    /// <summary>A new object with a component, named for it.</summary>
    public static T AddChild<T>(SceneObject? parent, string? name = null) where T : Component, new()
    {
        var component = AddChild(parent).AddComponent<T>();
        component.Owner.Name = name ?? GetTypeName<T>();
        return component;
    }

    public static T? FindInParents<T>(SceneObject? go) where T : class => go.OrNull()?.GetComponentInParent<T>();

    public static T? FindInParents<T>(Transform? trans) where T : class => trans.OrNull()?.Owner.GetComponentInParent<T>();

    /// <summary>Destroys an object of the scene, also when its transform is given, or any other thing, at the end of the frame.</summary>
    public static void Destroy(EngineObject? obj)
    {
        switch (obj.OrNull())
        {
            case SceneObject owner: owner.Destroy(); break;
            case Transform transform: transform.Owner.Destroy(); break;
            case Component component: component.Destroy(); break;
            case Asset asset: asset.Destroy(); break;
        }
    }

    /// <summary>The children are gone from their parent at once.</summary>
    public static void DestroyChildren(Transform t)
    {
        while (t.ChildCount > 0)
            t.GetChild(0).Owner.Destroy();
    }

    public static void DestroyImmediate(EngineObject? obj) => Destroy(obj);

    public static string GetTypeName<T>() => WithoutPrefix(typeof(T).ToString());

    public static string GetTypeName(EngineObject? obj) => WithoutPrefix(obj.OrNull()?.GetType().ToString() ?? "Null");

    /// <summary>Plays a sound once. The same sound does not follow itself at once.</summary>
    /// <returns>The source that plays it, if any.</returns>
    public static AudioSource? PlaySound(AudioClip? clip, float volume = 1, float pitch = 1)
    {
        float now = RealTime.time;
        if (clip == mLastClip && now < mLastTimestamp + SameSoundPause)
            return null;
        (mLastClip, mLastTimestamp) = (clip, now);
        volume *= soundVolume;
        if (!clip.IsAlive() || volume <= Silence || FindListener() is not { } listener)
            return null;

        var source = listener.Owner.GetOrAddComponent<AudioSource>();
        (source.Priority, source.Pitch) = (SoundPriority, pitch);
        source.PlayOnce(clip, volume);
        return source;
    }

    private static string WithoutPrefix(string typeName)
    {
        // Scripts know the classes of the widgets and of the engine without a namespace.
        foreach (string prefix in (ReadOnlySpan<string>)["Client.UI.Yulo", "Client.UI.", "Engine."])
            if (typeName.StartsWith(prefix, StringComparison.Ordinal))
                return typeName[prefix.Length..];
        return typeName;
    }

    private static AudioListener? FindListener() =>
        AudioListener.Active ?? (Camera.Main ?? SceneObject.FindComponent<Camera>())?.Owner.AddComponent<AudioListener>();
}

using System.Diagnostics.CodeAnalysis;
using Engine.Audio;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Creates and destroys interface objects and plays short interface sounds.</summary>
public static class YuloTools
{
    private const string SoundKey = "Sound";
    private const float SameSoundPause = 0.1f;
    private const float Silence = 0.01f;
    private const int SoundPriority = 50;

    private static float? mGlobalVolume;
    private static double mLastTimestamp;
    private static AudioClip? mLastClip;

    /// <summary>The volume of interface sounds, as set by the player. It is saved on the device.</summary>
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

    /// <summary>Creates an empty child object at the parent's position, on the parent's layer.</summary>
    /// <param name="parent">When null, the new object has no parent.</param>
    public static SceneObject AddChild(SceneObject? parent)
    {
        if (!parent.IsAlive())
            return new SceneObject();
        var child = RectTransform.New("", parent.Transform).Owner;
        child.Layer = parent.Layer;
        return child;
    }

    /// <summary>Copies a template below a parent. The copy keeps the template's local position.</summary>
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

    /// <summary>Creates a child object with a component. It is named after the component if no name is given.</summary>
    public static T AddChild<T>(SceneObject? parent, string? name = null) where T : Component, new()
    {
        var component = AddChild(parent).AddComponent<T>();
        component.Owner.Name = name ?? GetTypeName<T>();
        return component;
    }

    public static T? FindInParents<T>(SceneObject? go) where T : class => go.OrNull()?.GetComponentInParent<T>();

    public static T? FindInParents<T>(Transform? trans) where T : class => trans.OrNull()?.Owner.GetComponentInParent<T>();

    /// <summary>Destroys something at the end of the frame. For a transform, the whole object is destroyed.</summary>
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

    /// <summary>Destroys all children. They are removed from their parent at once.</summary>
    public static void DestroyChildren(Transform t)
    {
        while (t.ChildCount > 0)
            t.GetChild(0).Owner.Destroy();
    }

    public static void DestroyImmediate(EngineObject? obj) => Destroy(obj);

    public static string GetTypeName<T>() => WithoutPrefix(typeof(T).ToString());

    public static string GetTypeName(EngineObject? obj) => WithoutPrefix(obj.OrNull()?.GetType().ToString() ?? "Null");

    /// <summary>Plays a sound once. The same sound can't be repeated within a tenth of a second.</summary>
    /// <returns>The source that plays it, if any.</returns>
    public static AudioSource? PlaySound(AudioClip? clip, float volume = 1, float pitch = 1)
    {
        double now = RealTime.time;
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
        // Scripts expect the names of widget and engine classes without a namespace.
        foreach (string prefix in (ReadOnlySpan<string>)["Client.UI.Yulo", "Client.UI.", "Engine."])
            if (typeName.StartsWith(prefix, StringComparison.Ordinal))
                return typeName[prefix.Length..];
        return typeName;
    }

    private static AudioListener? FindListener() =>
        AudioListener.Active ?? (Camera.Main ?? SceneObject.FindComponent<Camera>())?.Owner.AddComponent<AudioListener>();
}

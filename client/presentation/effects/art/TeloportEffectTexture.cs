/*
 * Reads a picture file from the persistent folder each time the component is enabled, and puts it
 * on the shared material of the instance that was created last. The instance and the texture are
 * static, so they are shared by all components of this type.
 */
using System.Collections;
using Engine.Device;
using Engine.Rendering;
using Engine.Web;

namespace Client.Presentation;

/// <summary>Shows the picture that the player has shared last on the teleport effect.</summary>
public sealed class TeloportEffectTexture : Component
{
    private const string mShareTextureName = "wxshare.jpg";

    private static TeloportEffectTexture? s_instance;

    /// <summary>The last picture that was read. It is destroyed when the next one has been read.</summary>
    private static Texture2D? s_ReadTexture;

    [Authored] public MeshRenderer? m_MeshRenderer;

    private bool m_IsInited;

    private static string s_PersistentDataPath => Folders.Persistent;

    public static void ChangeTeleportTexture(Texture? texture)
    {
        if (texture.IsAlive())
            s_instance.OrNull()?.m_MeshRenderer.OrNull()?.SharedMaterial?.MainTexture = texture;
    }

    protected override void OnCreated() => s_instance = this;

    protected override void OnStarted()
    {
        // An OnEnabled that comes before this point does nothing. The flag is set first, so that
        // the call below starts the load.
        m_IsInited = true;
        OnEnabled();
    }

    protected override void OnEnabled()
    {
        if (m_IsInited && IsActiveAndEnabled)
            StartRoutine(LoadSharedPicture());
    }

    private static IEnumerator LoadSharedPicture()
    {
        using var request = WebRequest.GetPicture($"file://{s_PersistentDataPath}/{mShareTextureName}").Send();
        yield return request;
        // The instance may have been destroyed during the wait. After a failed request the earlier
        // picture stays.
        if (!request.Succeeded || request.Picture is not { } picture || !s_instance.IsAlive())
            yield break;
        s_ReadTexture?.Destroy();
        s_ReadTexture = new Texture2D(picture, name: mShareTextureName);
        ChangeTeleportTexture(s_ReadTexture);
    }
}

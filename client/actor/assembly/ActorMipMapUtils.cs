/*
 * Sets a mip bias on main textures while CharacterAssemble puts on parts without a loaded
 * material, and queues each changed texture so that switching off can reset it to 0.
 */
using Engine.Rendering;

namespace Client.Actor;

/// <summary>Makes the textures of newly assembled parts sharper or softer while it is switched on.</summary>
public static class ActorMipMapUtils
{
    private static readonly Queue<Texture> s_ProcessTexList = new();
    private static float s_ProcessActorMipMapBias;

    public static bool isProcessActorMipMap { get; private set; }

    /// <summary>
    /// Textures already changed keep their earlier bias until a part that uses them is processed
    /// again.
    /// </summary>
    public static void SetActorMipMapInfo(float bias) => (isProcessActorMipMap, s_ProcessActorMipMapBias) = (true, bias);

    public static void ClearMipMapSetting()
    {
        (isProcessActorMipMap, s_ProcessActorMipMapBias) = (false, 0);
        while (s_ProcessTexList.TryDequeue(out var texture))
            texture.OrNull()?.MipBias = 0;
    }

    public static void ProcessActorMipMap(Material? material)
    {
        // A texture that already has the bias, perhaps through another part, is not queued again.
        if (material.OrNull()?.MainTexture is not { } texture || Angles.AreClose(texture.MipBias, s_ProcessActorMipMapBias))
            return;
        texture.MipBias = s_ProcessActorMipMapBias;
        s_ProcessTexList.Enqueue(texture);
    }
}

using System.Collections;
using Engine.Rendering;
using Engine.Web;

namespace Solen.Common;

// Pictures that lie as plain files in the package or among the client's own data, loaded once and kept.
public static partial class ResourceManager
{
    private static readonly Dictionary<string, Texture> s_TextureMaps = [];
    private static readonly Dictionary<string, List<Action<Texture>>> s_TextureLoadCallBack = [];

    public static void PreLoadTexture() => LoadTexture(LoginManager.m_LogoResName, is_streamingAssets: true, null);

    /// <summary>Returns the picture if it is loaded, and doesn't call back. Otherwise returns null and calls back later.</summary>
    /// <param name="is_streamingAssets">True for a file of the package, false for one of the client's own data.</param>
    public static Texture? LoadTexture(string? key, bool is_streamingAssets, Action<Texture>? callback)
    {
        if (string.IsNullOrEmpty(key))
            return null;
        if (s_TextureMaps.TryGetValue(key, out var texture) && texture.IsAlive())
            return texture;
        RegisterTextureCallBack(key, callback);
        CoroutineManager.Instance.StartRoutine(LoadTextureAsync(key, is_streamingAssets));
        return null;
    }

    public static void RegisterTextureCallBack(string? key, Action<Texture>? callback)
    {
        if (string.IsNullOrEmpty(key) || callback == null)
            return;
        if (!s_TextureLoadCallBack.TryGetValue(key, out var waiting))
            s_TextureLoadCallBack[key] = waiting = [];
        if (!waiting.Contains(callback))
            waiting.Add(callback);
    }

    private static IEnumerator LoadTextureAsync(string key, bool is_streamingAssets)
    {
        string path = ResourcePath.PathInside(is_streamingAssets ? ResourcePath.streamingAssetsPath : ResourcePath.persistentDataPath, key);
        if (path.Length == 0)
            yield break;

        using var request = WebRequest.GetPicture(path).Send();
        yield return request;
        if (request.Picture is not { } picture)
            yield break;
        // The copy has no smaller levels (mipmaps). A low texture quality leaves out the largest levels, and would blur the picture.
        var loaded = new Texture2D(picture, name: key);
        var copy = BuildNewTexture(loaded);
        if (copy != loaded)
            loaded.Destroy();
        TextureLoaded(key, copy);
    }

    /// <summary>An uncompressed copy without mipmaps. The source itself while the texture quality skips levels, or when it can't be copied.</summary>
    public static Texture? BuildNewTexture(Texture? src)
    {
        if (Texture.SkippedLevels != 0 || src is not Texture2D plain)
            return src;
        try
        {
            var pixels = plain.Pixels;
            var copy = new Texture2D(plain.Width, plain.Height, name: plain.Name);
            copy.SetPixels(pixels);
            copy.Apply();
            return copy;
        }
        catch (InvalidOperationException exception)
        {
            Log.Exception(exception, $"copying the texture {plain.Name}");
            return src;
        }
    }

    /// <summary>Keeps a picture, unless there is one already, and tells all who wait for it.</summary>
    public static void TextureLoaded(string? key, Texture? texture)
    {
        if (string.IsNullOrEmpty(key) || texture == null)
            return;
        if (!s_TextureMaps.TryGetValue(key, out var known) || !known.IsAlive())
            s_TextureMaps[key] = texture;
        if (!s_TextureLoadCallBack.Remove(key, out var waiting))
            return;
        foreach (var callback in waiting)
            Call(callback, texture);
    }

    private static void Call(Action<Texture> callback, Texture texture)
        => Guarded.Run("handing over a texture", () => callback(texture));
}

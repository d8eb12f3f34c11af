using Engine.Animation;
using Engine.Assets;
using Engine.Audio;
using Engine.Rendering;

namespace Client.Resource;

public sealed partial class AssetResource
{
    /// <summary>
    /// Returns the first asset, or null if it doesn't have the type T. Templates and similar assets are copied for the caller; textures, sounds and
    /// clips are shared.
    /// </summary>
    public T? Instantiate<T>() where T : EngineObject
    {
        // The type is checked before copying. Otherwise a copy with the wrong type would stay in the scene, because nobody would know it.
        if (GetMainObject<T>() is not { } asset || !asset.IsAlive())
            return null;
        return IsShared(asset) ? asset : AssetKinds.Copy(asset) as T;
    }

    /// <summary>Returns the first asset itself. If it has another type, returns null and writes that to the log.</summary>
    public T? GetMainObject<T>() where T : EngineObject
    {
        var first = mainObject;
        if (first is T asset)
            return asset;
        if (first != null)
            Log.Error($"{m_ResourceKey} can't be used: its first asset is the {first.GetType().Name} \"{first.Name}\" and not a {typeof(T).Name}");
        return null;
    }

    private bool IsShared(EngineObject asset)
        => assetType is EAssetType.EAsset_Audio or EAssetType.EAsset_Texture or EAssetType.EAsset_Video || asset is Texture or AudioClip or AnimationClip;
}

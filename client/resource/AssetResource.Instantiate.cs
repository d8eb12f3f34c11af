using Engine.Animation;
using Engine.Assets;
using Engine.Audio;
using Engine.Rendering;

namespace Client.Resource;

public sealed partial class AssetResource
{
    /// <summary>The first asset as a T: a copy of one's own of templates and the like, the shared object itself of textures, sounds and clips.</summary>
    public T? Instantiate<T>() where T : EngineObject
    {
        // The kind is checked before copying: a copy of the wrong kind would stay in the scene with nobody to remove it.
        if (GetMainObject<T>() is not { } asset || !asset.IsAlive())
            return null;
        return IsShared(asset) ? asset : AssetKinds.Copy(asset) as T;
    }

    /// <summary>The first asset itself. One of another kind is as good as none, but the maker of the bundle learns of it.</summary>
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

using Engine.Animation;
using Engine.Assets;
using Engine.Audio;
using Engine.Rendering;

namespace Client.Resource;

public sealed partial class AssetResource
{
    /// <summary>The first asset, if it is a T. Templates and the like are copied for the caller; textures, sounds and clips are shared.</summary>
    public T? Instantiate<T>() where T : EngineObject
    {
        // The kind is checked before copying: a copy of the wrong kind would stay in the scene with nobody to remove it.
        if (GetMainObject<T>() is not { } asset || !asset.IsAlive())
            return null;
        return IsShared(asset) ? asset : AssetKinds.Copy(asset) as T;
    }

    /// <summary>The first asset itself. If it is of another kind, the answer is null and the log says so.</summary>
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

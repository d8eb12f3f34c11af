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
        // Looked at before it is copied: a copy that nobody takes would stay in the scene.
        if (mainObject is not T asset || !asset.IsAlive())
            return null;
        return IsShared(asset) ? asset : AssetKinds.Copy(asset) as T;
    }

    private bool IsShared(EngineObject asset)
        => assetType is EAssetType.EAsset_Audio or EAssetType.EAsset_Texture or EAssetType.EAsset_Video || asset is Texture or AudioClip or AnimationClip;
}

/*
 * Finishes its work in a single step: Open has nothing to prepare, and Watch loads the asset
 * within the call, so progress jumps straight from 0 to 1.
 */
using Engine.Assets;

namespace Client.Resource;

/// <summary>Takes an asset from the resources built into the application.</summary>
public sealed class ResourceLoader : BaseLoader
{
    public override ELoaderType LoaderType => ELoaderType.ELoader_Resource;

    public override float progress => isDone ? 1 : 0;

    protected override void Open(AssetResource resource) { }

    protected override void Watch(AssetResource resource)
    {
        var asset = BuiltIn.Load<EngineObject>(resource.resourcePath);
        End(failed: false);
        resource.RelateAssetObject(asset);
    }
}

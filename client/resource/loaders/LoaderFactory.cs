/*
 * Hands out loaders and takes them back when they are done. CreateLoader chooses the kind, and
 * GetLoaderByType reuses an idle loader or makes a new one. RecoverLoader disposes the loader and
 * queues it under its own type, without checking whether it is already there, so each loader must
 * be returned only once.
 */
namespace Client.Resource;

/// <summary>Picks the loader that fits a resource, and keeps idle loaders for reuse.</summary>
public static class LoaderFactory
{
    private static readonly Queue<ILoader>?[] m_LoaderPool = new Queue<ILoader>?[(int)ELoaderType.ELoader_Count];

    public static ILoader CreateLoader(AssetResource resource)
    {
        var type = ELoaderType.ELoader_Resource;
        if (ResourceConst.s_LoadType == ELoadType.ELoad_AssetBundle || resource.forceBundle)
        {
            // Set before Init, so that the loader already finds this storage type on the resource.
            resource.resStorageType = EResStorageType.EResStorage_Internal;
            type = ELoaderType.ELoader_Bundle;
        }
        var loader = GetLoaderByType(type)!;
        loader.Init(resource);
        return loader;
    }

    public static ILoader? GetLoaderByType(ELoaderType type)
    {
        if (type == ELoaderType.ELoader_Count)
            return null;
        var idle = m_LoaderPool[(int)type] ??= new Queue<ILoader>();
        if (idle.TryDequeue(out var loader))
            return loader;
        return type == ELoaderType.ELoader_Bundle ? new BundleLoader() : new ResourceLoader();
    }

    public static void RecoverLoader(ILoader? loader)
    {
        if (loader == null)
            return;
        loader.Dispose();
        (m_LoaderPool[(int)loader.LoaderType] ??= new Queue<ILoader>()).Enqueue(loader);
    }
}

using Engine.Assets;

namespace Client.Resource;

/// <summary>Opens a bundle file and relates it to its resource.</summary>
public sealed class BundleLoader : BaseLoader
{
    private BundleRequest? m_AssetBundleCreateRequest;

    public override ELoaderType LoaderType => ELoaderType.ELoader_Bundle;

    public override float progress => m_AssetBundleCreateRequest?.Progress ?? 0;

    protected override void Open(AssetResource resource)
    {
        string path = FindFile(resource);
        m_AssetBundleCreateRequest = path.Length > 0 ? Bundle.OpenAsync(path) : null;

        // A micro client fetches it; any other has a package that asks for what it lacks.
        if (path.Length == 0 && !MiniClientManager.GetInstance().m_IsMiniClient)
            Log.Once(LogLevel.Warning, $"The package has no bundle {resource.resourcePath}");
    }

    private static string FindFile(AssetResource resource) => resource.resStorageType switch
    {
        EResStorageType.EResStorage_Internal => ResourcePath.GetBundleResPath(resource.resourcePath),
        EResStorageType.EResStorage_Patch or EResStorageType.EResStorage_www => resource.resourcePath,
        _ => "",
    };

    protected override void Watch(AssetResource resource)
    {
        if (m_AssetBundleCreateRequest is not { } request)
        {
            End(failed: true);
            resource.RelateAssetBundle(null);
            return;
        }

        resource.loadProgress = request.Progress;
        if (request.IsDone)
        {
            m_AssetBundleCreateRequest = null;
            End(failed: false);
            if (request.Bundle == null)
                DropDamaged(FindFile(resource));
            resource.RelateAssetBundle(request.Bundle);
        }
        else if (IsTimeOver())
        {
            DropRequest();
            End(failed: true);
            resource.RelateAssetBundle(null);
        }
    }

    /// <summary>A damaged file would be taken for the listed one for ever; a missing one is fetched again. The next start looks at those of the package.</summary>
    private static void DropDamaged(string path)
    {
        try
        {
            if (!File.Exists(path))
                return;
            if (path.StartsWith($"{ResourcePath.persistentBundlePath}/", StringComparison.Ordinal))
                File.Delete(path);
            else
                ClientVersion.doubtsPackage = true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} could not be deleted: {exception.Message}");
        }
    }

    // The engine closes a dropped bundle as soon as it is open.
    private void DropRequest()
    {
        m_AssetBundleCreateRequest?.Drop();
        m_AssetBundleCreateRequest = null;
    }

    public override void Dispose()
    {
        DropRequest();
        base.Dispose();
    }
}

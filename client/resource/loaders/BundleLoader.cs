using Engine.Assets;

namespace Client.Resource;

/// <summary>Opens the bundle file of a resource.</summary>
public sealed class BundleLoader : BaseLoader
{
    private BundleRequest? m_AssetBundleCreateRequest;
    private UpdateAnswer<bool>? m_Restoring;
    private bool m_IsRestored;

    public override ELoaderType LoaderType => ELoaderType.ELoader_Bundle;

    public override float progress => m_AssetBundleCreateRequest?.Progress ?? 0;

    public override bool AwaitsFile => m_Restoring is { IsDone: false };

    protected override void Open(AssetResource resource)
    {
        string path = FindFile(resource);
        m_AssetBundleCreateRequest = path.Length > 0 ? Bundle.OpenAsync(path) : null;

        // A micro client downloads a missing bundle. Any other client has an incomplete package.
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
            if (AwaitsNewFile(resource, request))
                return;
            m_AssetBundleCreateRequest = null;
            End(failed: false);
            resource.RelateAssetBundle(request.Bundle);

            // The resource may be requested again, because the publisher may have the file by then.
            if (m_Restoring is { Value: false } && IsNeeded(resource.assetType))
                resource.ForgetFailure();
        }
        else if (IsTimeOver())
        {
            DropRequest();
            End(failed: true);
            resource.RelateAssetBundle(null);

            // The resource may be requested again, because the file isn't damaged. Loading only took too long.
            resource.ForgetFailure();
        }
    }

    /// <summary>
    /// Downloads a damaged file again, but only once. Returns whether the loader waits for it. For the caller, loading just takes longer.
    /// </summary>
    private bool AwaitsNewFile(AssetResource resource, BundleRequest request)
    {
        if (m_IsRestored || request.Bundle is { HasBrokenAssets: false })
            return false;
        m_Restoring ??= UpdateController.instance.Restore(resource.resourcePath, FindFile(resource), IsNeeded(resource.assetType));
        if (!m_Restoring.IsDone || !m_Restoring.Value)
            return !m_Restoring.IsDone;

        m_IsRestored = true;
        m_StaLoadTime = 0;
        DropRequest();
        Open(resource);
        return true;
    }

    /// <summary>
    /// Whether the player can't continue without the resource. That is true of panels, scenes and shaders. Other missing resources are just not seen or
    /// heard.
    /// </summary>
    private static bool IsNeeded(EAssetType type) => type is EAssetType.EAsset_UI or EAssetType.EAsset_Scene or EAssetType.EAsset_Shader;

    // If a request is dropped, the engine closes its bundle as soon as it is open.
    private void DropRequest()
    {
        m_AssetBundleCreateRequest?.Drop();
        m_AssetBundleCreateRequest = null;
    }

    public override void Dispose()
    {
        DropRequest();
        m_Restoring = null;
        m_IsRestored = false;
        base.Dispose();
    }
}

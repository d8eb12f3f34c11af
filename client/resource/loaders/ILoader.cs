namespace Client.Resource;

/// <summary>Loads one resource at a time. Made and pooled by <see cref="LoaderFactory"/>.</summary>
public interface ILoader
{
    ELoaderType LoaderType { get; }

    AssetResource? assetResource { get; }

    ELoaderStateType loaderStateType { get; }

    float progress { get; }

    bool isDone { get; }

    /// <summary>It has nothing to do until a file has been fetched anew, and leaves its turn to others.</summary>
    bool AwaitsFile { get; }

    void Init(AssetResource? resource);

    void StartLoad();

    void Update();

    void Dispose();
}

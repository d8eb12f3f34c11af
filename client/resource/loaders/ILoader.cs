namespace Client.Resource;

/// <summary>Loads one resource at a time. Made and pooled by <see cref="LoaderFactory"/>.</summary>
public interface ILoader
{
    ELoaderType LoaderType { get; }

    AssetResource? assetResource { get; }

    ELoaderStateType loaderStateType { get; }

    float progress { get; }

    bool isDone { get; }

    /// <summary>True while the loader waits for a file that is downloaded again. Another loader may work in its place meanwhile.</summary>
    bool AwaitsFile { get; }

    void Init(AssetResource? resource);

    void StartLoad();

    void Update();

    void Dispose();
}

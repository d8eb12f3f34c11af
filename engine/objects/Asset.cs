namespace Engine;

/// <summary>
/// The base of everything that scenes use but don't own, such as meshes, textures, clips and data. Assets are shared. An asset that nobody refers to
/// any more is destroyed by the garbage collection.
/// </summary>
public abstract class Asset : EngineObject
{
    protected Asset(string name = "") : base(name)
    {
    }

    // The finalizer runs on its own thread, but the asset may hold resources of a device, which can only be freed on the main thread. Its parts are
    // not destroyed, because others may still use them.
    ~Asset() => MainThread.Post(DestroyAlone);

    /// <summary>Other assets that are destroyed together with this one by <see cref="Destroy"/>.</summary>
    protected virtual IEnumerable<Asset> Parts => [];

    /// <summary>Frees the asset and its parts. Further calls do nothing.</summary>
    public void Destroy()
    {
        DestroyAlone();
        foreach (var part in Parts)
            part.Destroy();
    }

    private void DestroyAlone()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        GC.SuppressFinalize(this);
        OnDestroyed();
    }

    /// <summary>Frees what the asset holds outside the managed memory. It must not destroy other assets, because someone else may use them.</summary>
    protected virtual void OnDestroyed()
    {
    }
}

namespace Engine;

/// <summary>
/// Base of what scenes use but do not own: meshes, textures, clips and data. Shared by all that refer to it.
/// One that nobody refers to any more is destroyed once memory is collected.
/// </summary>
public abstract class Asset : EngineObject
{
    protected Asset(string name = "") : base(name)
    {
    }

    // The collector has its own thread; what the asset holds on a device must be given back on the main one.
    // Its parts stay: others may still use them, and those that nobody uses are collected by themselves.
    ~Asset() => MainThread.Post(DestroyAlone);

    /// <summary>Other assets that go with this one when it is destroyed on purpose.</summary>
    protected virtual IEnumerable<Asset> Parts => [];

    /// <summary>Frees the asset and its parts at once. Further calls do nothing.</summary>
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

    /// <summary>Gives back what the asset holds outside managed memory; never another asset that someone else may hold.</summary>
    protected virtual void OnDestroyed()
    {
    }
}

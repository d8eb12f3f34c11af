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
    ~Asset() => MainThread.Post(Destroy);

    /// <summary>Frees the asset at once. Further calls do nothing.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        GC.SuppressFinalize(this);
        OnDestroyed();
    }

    /// <summary>Gives back what the asset holds outside managed memory.</summary>
    protected virtual void OnDestroyed()
    {
    }
}

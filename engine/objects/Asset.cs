namespace Engine;

/// <summary>Base of what scenes use but do not own: meshes, textures, clips and data. Shared by all that refer to it.</summary>
public abstract class Asset : EngineObject
{
    protected Asset(string name = "") : base(name)
    {
    }

    /// <summary>Frees the asset at once. Further calls do nothing.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        OnDestroyed();
    }

    /// <summary>Gives back what the asset holds outside managed memory.</summary>
    protected virtual void OnDestroyed()
    {
    }
}

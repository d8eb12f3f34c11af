namespace Engine.Rendering;

/// <summary>
/// Something extra that a renderer draws besides the objects of the world: outlines, blurs, masks. It can be switched on and off during play.
/// </summary>
public abstract class RenderFeature : Asset
{
    private bool _created;

    protected RenderFeature(string name = "") : base(name)
    {
    }

    [Authored] public bool IsActive = true;

    /// <summary>Creates the passes. Called once, before the feature is first used.</summary>
    public virtual void Create()
    {
    }

    /// <summary>Adds the feature's passes for this camera to the context. Called in every frame.</summary>
    public abstract void AddPasses(RenderContext context);

    internal void CollectPasses(RenderContext context)
    {
        if (!_created)
        {
            _created = true;
            Create();
        }

        AddPasses(context);
    }
}

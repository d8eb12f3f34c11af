namespace Engine.Rendering;

/// <summary>Something that a renderer draws besides the world itself: outlines, blurs, masks. Switched on and off in play.</summary>
public abstract class RenderFeature : Asset
{
    private bool _created;

    protected RenderFeature(string name = "") : base(name)
    {
    }

    [Authored] public bool IsActive = true;

    /// <summary>Makes the passes. Called once, before the first camera.</summary>
    public virtual void Create()
    {
    }

    /// <summary>Hands in the passes for this camera in this frame.</summary>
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

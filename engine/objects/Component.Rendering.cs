namespace Engine;

// The callbacks for the visibility of an object with a renderer.
public abstract partial class Component
{
    /// <summary>Called when a camera draws the object and none did in the frame before.</summary>
    protected internal virtual void OnBecameVisible() { }

    /// <summary>Called when no camera draws the object any more.</summary>
    protected internal virtual void OnBecameInvisible() { }
}

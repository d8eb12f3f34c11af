namespace Engine;

// What the drawing tells the components of an object that has a renderer.
public abstract partial class Component
{
    /// <summary>Some camera drew the object in this frame and none did in the one before.</summary>
    protected internal virtual void OnBecameVisible() { }

    /// <summary>No camera draws the object any more.</summary>
    protected internal virtual void OnBecameInvisible() { }
}

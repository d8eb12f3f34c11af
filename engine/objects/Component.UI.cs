namespace Engine;

public abstract partial class Component
{
    /// <summary>Called when the size or pivot of the object's rectangle has changed.</summary>
    protected internal virtual void OnRectChanged() { }
}

namespace Engine;

public abstract partial class Component
{
    /// <summary>The size or the pivot of the object's rectangle is another one now.</summary>
    protected internal virtual void OnRectChanged() { }
}

namespace Client.Core;

/// <summary>A manager that its owner initialises. See <see cref="BaseSingle{T}"/>.</summary>
public abstract class SingleManager
{
    public bool isInited { get; protected set; }

    /// <summary>Set by whoever starts the initialisation.</summary>
    public bool isIniting { get; set; }

    public virtual void OnInit() { }

    public virtual void DoUpdate(float deltaTime) { }

    public virtual void OnReConnect() { }

    public virtual void Clear() { }

    public virtual void ClearConfig() { }
}

using System.Collections;

namespace Engine;

/// <summary>
/// The base of everything that gives scene objects properties and behaviour. Derived classes override the callbacks that they need.
/// </summary>
public abstract partial class Component : EngineObject
{
    private bool _enabled = true;
    private bool _owesSomething;
    private bool _created;
    private bool _running;
    private bool _isGoing;
    internal bool Started;
    internal Component? CopyTarget;
    internal readonly ComponentClass Class;
    internal FrameSlots Slots;
    internal int RoutineCount;

    protected Component() => Class = ComponentClass.Of(GetType());

    /// <summary>The object to which this component belongs.</summary>
    public SceneObject Owner { get; internal set; } = null!;

    public Transform Transform => Owner.Transform;

    /// <summary>The name of the object.</summary>
    public override string Name
    {
        get => Owner?.Name ?? "";
        set
        {
            if (Owner != null)
                Owner.Name = value;
        }
    }

    /// <summary>The component works only when this is true and its object is active.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            Sync();
        }
    }

    public bool IsActiveAndEnabled => _running;

    internal bool WasCreated => _created;

    /// <summary>
    /// Updates the component's state after it or its object was switched on or off. The first time it becomes active, OnCreated is called.
    /// </summary>
    internal void Sync()
    {
        if (IsDestroyed || _isGoing || Owner == null)
            return;

        bool active = Owner.IsActive && !Owner.IsTemplate;
        if (active && !_created)
        {
            _created = true;
            Guard(static c => c.OnCreated(), nameof(OnCreated));
        }

        // OnCreated may have switched the component or its object off.
        bool wanted = !IsDestroyed && _enabled && Owner.IsActive && !Owner.IsTemplate;
        if (wanted == _running)
            return;

        _running = wanted;
        if (wanted)
        {
            SceneWorld.Add(this);
            Guard(static c => c.OnEnabled(), nameof(OnEnabled));
        }
        else
        {
            SceneWorld.Remove(this);
            Guard(static c => c.OnDisabled(), nameof(OnDisabled));
        }
    }

    internal void DestroyAsPartOfOwner()
    {
        // A callback further up may destroy this component or its object again.
        if (IsDestroyed || _isGoing)
            return;
        _isGoing = true;

        if (_running)
        {
            _running = false;
            SceneWorld.Remove(this);
            Guard(static c => c.OnDisabled(), nameof(OnDisabled));
        }
        StopAllRoutines();
        if (_created || _owesSomething)
            Guard(static c => c.OnDestroyed(), nameof(OnDestroyed));
        IsDestroyed = true;
        StopAllRoutines();
    }

    /// <summary>Removes this component from its object at the end of the frame.</summary>
    public void Destroy() => SceneWorld.DestroyLater(this);

    /// <summary>Removes this component from its object immediately.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        if (this is Transform)
        {
            Log.Error($"{Owner.Path}: a transform can only be destroyed with its object");
            return;
        }
        DestroyAsPartOfOwner();
        Owner.RemoveComponent(this);
    }

    internal void Guard(Action<Component> callback, string name)
    {
        try
        {
            callback(this);
        }
        catch (Exception exception)
        {
            LogFailure(exception, name);
        }
    }

    internal void LogFailure(Exception exception, string callback)
        => Log.Exception(exception, $"{Owner?.Path}: {GetType().Name}.{callback}");

    /// <summary>
    /// Starts a routine, which immediately runs until its first wait. It ends when this component is destroyed or the object becomes inactive.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps) => Routines.Start(steps, this);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines() => Routines.StopAll(this);

    /// <summary>
    /// Call this when the component holds something that it must release. OnDestroyed is then called even if the component never becomes active.
    /// </summary>
    protected void OweSomething() => _owesSomething = true;

    public T? GetComponent<T>() where T : class => Owner.GetComponent<T>();

    /// <summary>Called when the component becomes active for the first time, within the call that adds it or activates its object.</summary>
    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    protected internal virtual void OnDisabled() { }

    /// <summary>Called once, before the first update.</summary>
    protected internal virtual void OnStarted() { }
    protected internal virtual void OnFixedUpdate() { }
    protected internal virtual void OnUpdate() { }

    /// <summary>Called after all animations have been updated.</summary>
    protected internal virtual void OnLateUpdate() { }

    /// <summary>Called only if OnCreated has been called, or <see cref="OweSomething"/>.</summary>
    protected internal virtual void OnDestroyed() { }

    /// <summary>Called when the object, or one above it, has got another parent.</summary>
    protected internal virtual void OnParentChanged() { }
    protected internal virtual void OnFocusChanged(bool focused) { }
    protected internal virtual void OnPauseChanged(bool paused) { }
    protected internal virtual void OnQuit() { }
}

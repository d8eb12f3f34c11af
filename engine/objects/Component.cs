using System.Collections;

namespace Engine;

/// <summary>
/// A behaviour or property of a scene object, which owns it. Override only the callbacks you need: others are never called.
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

    /// <summary>The object that this component belongs to.</summary>
    public SceneObject Owner { get; internal set; } = null!;

    public Transform Transform => Owner.Transform;

    /// <summary>A component goes by the name of its object.</summary>
    public override string Name
    {
        get => Owner?.Name ?? "";
        set
        {
            if (Owner != null)
                Owner.Name = value;
        }
    }

    /// <summary>The component's own switch; it works only while its object is active too.</summary>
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

    /// <summary>Brings the component in line with its switch and its object: creates it on first activation, enables or disables it.</summary>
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

        // The created callback may have switched something off again.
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
        // A callback on the way may destroy this one or its object again.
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

    /// <summary>Removes this component from its object at once.</summary>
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

    /// <summary>Starts a routine that runs at once up to its first wait. It ends with this component or when the object goes inactive.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routines.Start(steps, this);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines() => Routines.StopAll(this);

    /// <summary>It has taken what it must give back at its end, also if it is never created until then.</summary>
    protected void OweSomething() => _owesSomething = true;

    public T? GetComponent<T>() where T : class => Owner.GetComponent<T>();

    /// <summary>First activation, inside the call that adds the component or activates the object.</summary>
    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    protected internal virtual void OnDisabled() { }

    /// <summary>Once, before the first frame callback.</summary>
    protected internal virtual void OnStarted() { }
    protected internal virtual void OnFixedUpdate() { }
    protected internal virtual void OnUpdate() { }

    /// <summary>After animation has posed everything.</summary>
    protected internal virtual void OnLateUpdate() { }

    /// <summary>Only if the component was ever created, or owes something.</summary>
    protected internal virtual void OnDestroyed() { }

    /// <summary>A direct or indirect parent of the object is another one now.</summary>
    protected internal virtual void OnParentChanged() { }
    protected internal virtual void OnFocusChanged(bool focused) { }
    protected internal virtual void OnPauseChanged(bool paused) { }
    protected internal virtual void OnQuit() { }
}

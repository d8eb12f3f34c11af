namespace Engine;

/// <summary>
/// An object in the scene. It has a name, a place (its transform), a layer, and components that give it its look and behaviour. Templates are objects
/// too, but they aren't part of a scene and are only copied.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    /// <summary>The tag of objects that don't have one.</summary>
    public const string Untagged = "Untagged";

    private int _layer;
    private bool _isGoing;
    internal SceneObject? CopyTarget;

    /// <summary>Creates an active object at the root of the scene or below a parent.</summary>
    public SceneObject(string name = "", Transform? parent = null) : this(name, parent, new Transform(), isTemplate: false)
    {
    }

    /// <summary>The same with a special kind of transform. Interface elements have their own.</summary>
    public SceneObject(string name, Transform? parent, Transform transform) : this(name, parent, transform, isTemplate: false)
    {
    }

    private SceneObject(string name, Transform? parent, Transform transform, bool isTemplate) : base(name)
    {
        IsTemplate = isTemplate || parent is { Owner.IsTemplate: true };
        Transform = transform;
        transform.Owner = this;
        _components.Add(transform);
        transform.AttachFirst(parent);
        RefreshActive();
        transform.Sync();
    }

    /// <summary>
    /// Creates the root of a template. Everything below it belongs to the template; its components are never created, updated or drawn.
    /// </summary>
    public static SceneObject NewTemplate(string name, Transform? transform = null) => new(name, null, transform ?? new Transform(), isTemplate: true);

    public bool IsTemplate { get; }

    public Transform Transform { get; private set; }

    /// <summary>A text with which content can mark objects.</summary>
    public string Tag { get; set => field = string.IsNullOrEmpty(value) ? Untagged : value; } = Untagged;

    /// <summary>From 0 to 31. Cameras, lights and physics queries select objects by their layer.</summary>
    public int Layer
    {
        get => _layer;
        set
        {
            if ((uint)value > 31)
            {
                Log.Error($"{Path}: there is no layer {value}");
                return;
            }
            _layer = value;
        }
    }

    public void SetLayerOfTree(int layer)
    {
        Layer = layer;
        for (int i = 0; i < Transform.ChildCount; i++)
            Transform.GetChild(i).Owner.SetLayerOfTree(layer);
    }

    /// <summary>The names from the root to this object, for log messages.</summary>
    public string Path => Transform?.Parent is { } parent ? parent.Owner.Path + "/" + Name : Name;

    /// <summary>True for a root object that remains when another scene is loaded.</summary>
    public bool SurvivesSceneChange { get; private set; }

    /// <summary>Keeps this object, together with its whole tree, when another scene is loaded.</summary>
    public void SurviveSceneChange() => Transform.Root.Owner.SurvivesSceneChange = true;

    /// <summary>True when this object, or one above it, will be destroyed at the end of the frame.</summary>
    public bool IsLeaving => Transform.Root.Owner.WaitsForDestroy;

    /// <summary>Removes the object from its parent immediately, and destroys it with everything below it at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDestroyed || WaitsForDestroy)
            return;
        SceneWorld.DestroyLater(this);

        // When the object is removed from an inactive parent, it must not become active.
        _heldBack = true;
        Transform.SetParent(null, keepWorldPlace: true);
    }

    /// <summary>Destroys this object, its components and everything below it immediately.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed || _isGoing)
            return;

        SwitchOffTree();
        DestroyTree();
        Transform.Leave();
    }

    // All components are disabled before the first one is destroyed.
    private void SwitchOffTree()
    {
        _heldBack = false;
        _activeSelf = false;
        RefreshActive();
    }

    private void DestroyTree()
    {
        // A callback further up may try to destroy the object again.
        if (IsDestroyed || _isGoing)
            return;
        _isGoing = true;

        for (int i = Transform.ChildCount - 1; i >= 0; i = Math.Min(i - 1, Transform.ChildCount - 1))
            Transform.GetChild(i).Owner.DestroyTree();

        for (int i = _components.Count - 1; i >= 0; i = Math.Min(i - 1, _components.Count - 1))
            _components[i].DestroyAsPartOfOwner();
        IsDestroyed = true;
    }
}

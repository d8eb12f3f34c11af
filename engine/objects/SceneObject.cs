namespace Engine;

/// <summary>
/// A named thing in the scene: a place (its transform), a layer, a switch and components that give it looks and behaviour.
/// Templates are the same kind of object, kept outside every scene: they are only ever copied.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    /// <summary>The tag of an object that was given none.</summary>
    public const string Untagged = "Untagged";

    private int _layer;
    private bool _isGoing;
    internal SceneObject? CopyTarget;

    /// <summary>A new active object, at the root of the scene or below a parent.</summary>
    public SceneObject(string name = "", Transform? parent = null) : this(name, parent, new Transform(), isTemplate: false)
    {
    }

    /// <summary>The same with a transform of a special kind (interface elements have their own).</summary>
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

    /// <summary>The root of a new template. Everything made below it belongs to the template and is never created, updated or drawn.</summary>
    public static SceneObject NewTemplate(string name, Transform? transform = null) => new(name, null, transform ?? new Transform(), isTemplate: true);

    public bool IsTemplate { get; }

    public Transform Transform { get; private set; }

    /// <summary>Free text by which content marks objects.</summary>
    public string Tag { get; set => field = string.IsNullOrEmpty(value) ? Untagged : value; } = Untagged;

    /// <summary>0 to 31; cameras, lights and casts choose by it.</summary>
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

    /// <summary>The names from the root to this object, for messages.</summary>
    public string Path => Transform?.Parent is { } parent ? parent.Owner.Path + "/" + Name : Name;

    /// <summary>True on a root that stays when another scene is loaded in place of the present one.</summary>
    public bool SurvivesSceneChange { get; private set; }

    /// <summary>Keeps this object, with the tree it stands in, when another scene takes the place of this one.</summary>
    public void SurviveSceneChange() => Transform.Root.Owner.SurvivesSceneChange = true;

    /// <summary>It, or one above it, will be destroyed at the end of this frame.</summary>
    public bool IsLeaving => Transform.Root.Owner.WaitsForDestroy;

    /// <summary>Leaves its parent now; it and all below are destroyed at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDestroyed || WaitsForDestroy)
            return;
        SceneWorld.DestroyLater(this);

        // Leaving an inactive parent must not wake what is about to go.
        _heldBack = true;
        Transform.SetParent(null, keepWorldPlace: true);
    }

    /// <summary>Destroys this object, its components and all below it at once.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed || _isGoing)
            return;

        SwitchOffTree();
        DestroyTree();
        Transform.Leave();
    }

    // Everything below is told that it stops before anything is told that it is gone.
    private void SwitchOffTree()
    {
        _heldBack = false;
        _activeSelf = false;
        RefreshActive();
    }

    private void DestroyTree()
    {
        // A callback on the way may ask for the same again.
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

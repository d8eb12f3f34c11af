using System.Numerics;

namespace Engine;

/// <summary>
/// The place of an object: position, rotation and scale below its parent. World values are current whenever they are read.
/// </summary>
public class Transform : Component
{
    private Transform? _parent;
    private readonly List<Transform> _children = [];
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _localToWorld = Matrix4x4.Identity;
    private Quaternion _worldRotation = Quaternion.Identity;
    private int _version;
    private int _seenVersion;

    // While this is set, it is set on everything below too. So marking a tree ends early where nobody has read since the last change.
    private bool _stale = true;

    public Transform? Parent
    {
        get => _parent;
        set => SetParent(value, keepWorldPlace: true);
    }

    public Transform Root => _parent == null ? this : _parent.Root;

    public int ChildCount => _children.Count;

    public Transform GetChild(int index) => _children[index];

    private List<Transform>? Siblings => _parent?._children ?? (Owner.IsTemplate ? null : SceneWorld.RootList);

    /// <summary>Place among the children of the parent, or among the roots. Later siblings draw on top in the interface.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (IsDestroyed || Siblings is not { } siblings)
                return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            _parent?.OnChildrenChanged();
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>Moves the object below another parent, or to the root of the scene.</summary>
    /// <param name="keepWorldPlace">True: it stays where it is in the world. False: its local values stay as they are.</param>
    public void SetParent(Transform? parent, bool keepWorldPlace)
    {
        if (parent == _parent || IsDestroyed)
            return;
        if (parent is { IsDestroyed: true } || parent != null && parent.IsBelow(this))
        {
            Log.Error($"{Owner.Path}: can't go below {parent.Owner.Path}");
            return;
        }

        var (position, rotation, scale) = keepWorldPlace ? (Position, Rotation, LossyScale) : default;
        var oldParent = _parent;
        bool isFlat = keepWorldPlace && (IsFlat(oldParent) || IsFlat(parent));
        if (isFlat)
            (position, rotation, scale) = FindPlaceBelow(parent);
        Detach();
        _parent = parent;
        Siblings?.Add(this);
        OnParentSet();
        MarkStale();
        if (isFlat)
            (LocalPosition, LocalRotation, LocalScale) = (position, rotation, scale);
        else if (keepWorldPlace)
            SetWorldPlace(position, rotation, scale);

        oldParent?.OnChildrenChanged();
        parent?.OnChildrenChanged();
        Owner.RefreshActive();
        TellParentChanged();
    }

    private static bool IsFlat(Transform? transform) => transform != null && !Matrix4x4.Invert(transform.LocalToWorld, out _);

    /// <summary>
    /// The local place below a new parent that keeps this where it is. In a tree that is shrunk to nothing the world tells no place, so this
    /// compares what lies between and the nearest transform above both. Without one, the local place stays.
    /// </summary>
    private (Vector3 Position, Quaternion Rotation, Vector3 Scale) FindPlaceBelow(Transform? parent)
    {
        var common = parent;
        while (common != null && !IsBelow(common))
            common = common._parent;
        if (common == null || parent!.PlaceIn(common) is var place && !Matrix4x4.Invert(place, out var toParent))
            return (LocalPosition, _localRotation, _localScale);

        var own = PlaceIn(common);
        var back = Rotations.Inverse(common.Rotation);
        var scale = Vectors.DivideOrZero(ScaleFrom(own, back * Rotation), ScaleFrom(place, back * parent.Rotation));
        return ((own * toParent).Translation, Rotations.Unit(Rotations.Inverse(parent.Rotation) * Rotation), scale);
    }

    private Matrix4x4 PlaceIn(Transform above) =>
        this == above ? Matrix4x4.Identity : Placement(LocalPosition, _localRotation, _localScale) * _parent!.PlaceIn(above);

    /// <summary>Below the other one, or the same.</summary>
    public bool IsBelow(Transform other)
    {
        for (var at = this; at != null; at = at._parent)
            if (at == other)
                return true;
        return false;
    }

    internal void AttachFirst(Transform? parent)
    {
        _parent = parent;
        Siblings?.Add(this);
        OnParentSet();
        parent?.OnChildrenChanged();
    }

    /// <summary>Stands in the place of another transform from now on.</summary>
    internal void TakeOver(Transform old)
    {
        _parent = old._parent;
        WentStale = old.WentStale;
        if (Siblings is { } siblings)
            siblings[siblings.IndexOf(old)] = this;
        _children.AddRange(old._children);
        old._children.Clear();
        old._parent = null;
        foreach (var child in _children)
            child._parent = this;

        OnParentSet();
        (LocalPosition, LocalRotation, LocalScale) = (old.LocalPosition, old.LocalRotation, old.LocalScale);
        MarkStale();
        foreach (var child in _children)
        {
            child.MarkStale();
            child.OnParentSet();
        }
    }

    /// <summary>Goes from its parent for good.</summary>
    internal void Leave()
    {
        var parent = _parent;
        Detach();
        parent?.OnChildrenChanged();
    }

    private void Detach()
    {
        Siblings?.Remove(this);
        _parent = null;
    }

    private void TellParentChanged()
    {
        for (int i = 0; i < Owner.ComponentCount; i++)
        {
            var component = Owner.GetComponentAt(i);
            if (component.WasCreated && component.Class.Has(Callbacks.ParentChanged))
                component.Guard(static c => c.OnParentChanged(), nameof(OnParentChanged));
        }
        for (int i = 0; i < _children.Count; i++)
            _children[i].TellParentChanged();
    }

    /// <summary>The transform stands below its new parent; its local values are still those from before.</summary>
    protected virtual void OnParentSet()
    {
    }

    /// <summary>A child came, went or changed its place in the order.</summary>
    protected virtual void OnChildrenChanged()
    {
    }

    public Vector3 LocalPosition
    {
        get
        {
            RefreshLocal();
            return _localPosition;
        }
        set
        {
            if (_localPosition == value)
                return;
            _localPosition = value;
            OnLocalPositionSet();
            MarkStale();
        }
    }

    /// <summary>What the object hangs on, below its parent. That of an interface element moves when the window changes its shape.</summary>
    public virtual Vector3 Anchor => Vector3.Zero;

    /// <summary>The local position as seen from the anchor. Whoever brings an object back to its place remembers this one.</summary>
    public Vector3 AnchoredPlace
    {
        get => LocalPosition - Anchor;
        set => LocalPosition = Anchor + value;
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation == value)
                return;
            _localRotation = value;
            MarkStale();
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;
            _localScale = value;
            MarkStale();
        }
    }

    /// <summary>Degrees about x, y and z, each from 0 up to 360.</summary>
    public Vector3 LocalEulerAngles
    {
        get => Rotations.ToEuler(_localRotation);
        set => LocalRotation = Rotations.FromEuler(value);
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = _parent == null ? value : _parent.InverseTransformPoint(value);
    }

    public Quaternion Rotation
    {
        get
        {
            Refresh();
            return _worldRotation;
        }
        set => LocalRotation = _parent == null ? value : Rotations.Unit(Rotations.Inverse(_parent.Rotation) * value);
    }

    public Vector3 EulerAngles
    {
        get => Rotations.ToEuler(Rotation);
        set => Rotation = Rotations.FromEuler(value);
    }

    /// <summary>The scale in the world along the object's own axes; exact while no parent is both turned and stretched.</summary>
    public Vector3 LossyScale => _parent == null ? _localScale : ScaleFrom(LocalToWorld, Rotation);

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Rotations.Look(value);
    }

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>Turns so that the forward axis points at a place.</summary>
    public void LookAt(Vector3 target) => LookAt(target, Vector3.UnitY);

    public void LookAt(Vector3 target, Vector3 up) => Rotation = Rotations.Look(target - Position, up);

    /// <summary>Turns by Euler degrees, about the object's own axes or those of the world.</summary>
    public void Rotate(Vector3 degrees, bool inWorld = false)
    {
        var turn = Rotations.FromEuler(degrees);
        if (inWorld)
            Rotation = turn * Rotation;
        else
            LocalRotation *= turn;
    }

    public void SetWorldPlace(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Rotation = rotation;
    }

    private void SetWorldPlace(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        SetWorldPlace(position, rotation);
        LocalScale = _parent == null ? scale : Vectors.DivideOrZero(scale, _parent.LossyScale);
    }

    /// <summary>Row vectors: world = local × matrix.</summary>
    public Matrix4x4 LocalToWorld
    {
        get
        {
            Refresh();
            return _localToWorld;
        }
    }

    public Matrix4x4 WorldToLocal => Matrix4x4.Invert(LocalToWorld, out var inverse) ? inverse : default;

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    public Vector3 InverseTransformPoint(Vector3 world) => Vector3.Transform(world, WorldToLocal);

    /// <summary>Turns a direction into the world; its length stays.</summary>
    public Vector3 TransformDirection(Vector3 local) => Vector3.Transform(local, Rotation);

    public Vector3 InverseTransformDirection(Vector3 world) => Vector3.Transform(world, Rotations.Inverse(Rotation));

    /// <summary>Another number whenever the world place has changed since the last read of it.</summary>
    public int Version
    {
        get
        {
            Refresh();
            return _version;
        }
    }

    /// <summary>
    /// The first change of the world place since it was last read. Comes on whatever thread poses the object, for one change perhaps on two at once:
    /// listeners only note it, under a lock, and read the place later on the main thread.
    /// </summary>
    internal event Action? WentStale;

    /// <summary>Set by any change of the world place, also through a parent. The reader clears it.</summary>
    public bool HasChanged
    {
        get => Version != _seenVersion;
        set => _seenVersion = value ? Version - 1 : Version;
    }

    /// <summary>The child at a slash path, inactive ones too.</summary>
    public Transform? Find(string path)
    {
        var at = this;
        foreach (var step in path.AsSpan().Split('/'))
        {
            var name = path.AsSpan(step);
            if (name.IsEmpty)
                continue;
            at = at.FindChild(name);
            if (at == null)
                return null;
        }
        return at;
    }

    private Transform? FindChild(ReadOnlySpan<char> name)
    {
        foreach (var child in _children)
            if (name.SequenceEqual(child.Owner.Name))
                return child;
        return null;
    }

    /// <summary>The first one of a name below this, depth first, inactive ones too.</summary>
    public Transform? FindDescendant(string name)
    {
        foreach (var child in _children)
        {
            if (child.Owner.Name == name)
                return child;
            if (child.FindDescendant(name) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Local position 0, no rotation, scale 1.</summary>
    public void ResetLocal()
    {
        LocalPosition = Vector3.Zero;
        LocalRotation = Quaternion.Identity;
        LocalScale = Vector3.One;
    }

    internal virtual Transform NewOfSameKind() => new();

    internal virtual void CopyPlaceFrom(Transform other)
    {
        _localPosition = other.LocalPosition;
        _localRotation = other._localRotation;
        _localScale = other._localScale;
    }

    /// <summary>For transforms that work out their local position from other values: called before it is read.</summary>
    protected virtual void RefreshLocal()
    {
    }

    /// <summary>The local position was written from outside.</summary>
    protected virtual void OnLocalPositionSet()
    {
    }

    /// <summary>The local position as it was last written or stored.</summary>
    protected Vector3 StoredLocalPosition => _localPosition;

    /// <summary>Sets the worked-out local position without counting as a write from outside.</summary>
    protected void StoreLocalPosition(Vector3 position) => _localPosition = position;

    /// <summary>The world place of this and everything below must be worked out again.</summary>
    protected void MarkStale()
    {
        if (_stale)
            return;
        _stale = true;
        WentStale?.Invoke();
        foreach (var child in _children)
            child.MarkStale();
    }

    private void Refresh()
    {
        if (!_stale)
            return;
        RefreshLocal();
        var local = Placement(_localPosition, _localRotation, _localScale);
        if (_parent == null)
        {
            _localToWorld = local;
            _worldRotation = _localRotation;
        }
        else
        {
            _parent.Refresh();
            _localToWorld = local * _parent._localToWorld;
            _worldRotation = _parent._worldRotation * _localRotation;
        }
        _version++;
        _stale = false;
    }

    private static Matrix4x4 Placement(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        var matrix = Matrix4x4.CreateFromQuaternion(rotation);
        matrix.X *= scale.X;
        matrix.Y *= scale.Y;
        matrix.Z *= scale.Z;
        matrix.Translation = position;
        return matrix;
    }

    private static Vector3 ScaleFrom(in Matrix4x4 matrix, Quaternion rotation)
    {
        var back = Rotations.Inverse(rotation);
        return new Vector3(
            Vector3.Transform(new Vector3(matrix.M11, matrix.M12, matrix.M13), back).X,
            Vector3.Transform(new Vector3(matrix.M21, matrix.M22, matrix.M23), back).Y,
            Vector3.Transform(new Vector3(matrix.M31, matrix.M32, matrix.M33), back).Z);
    }
}

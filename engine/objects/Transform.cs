using System.Numerics;

namespace Engine;

/// <summary>
/// The place of an object: its position, rotation and scale relative to its parent. World values are always up to date when they are read.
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

    // True when the world values must be calculated again. They are then outdated for all children as well, so a change doesn't need to mark the
    // children again.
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

    /// <summary>
    /// The position among the children of the parent, or among the root objects. In the interface, later siblings are drawn on top.
    /// </summary>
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

    /// <summary>Moves the object to another parent, or to the root of the scene.</summary>
    /// <param name="keepWorldPlace">When true, the object doesn't move in the world; otherwise its local values don't change.</param>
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
    /// Finds the local place below a new parent so that the object doesn't move. This is used when a parent has a scale of 0, because no world
    /// position can be calculated then. Instead, both are compared with the nearest common parent. If there is none, the local place doesn't change.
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

    /// <summary>True when this transform is the other one or below it.</summary>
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

    /// <summary>Replaces another transform of the same object.</summary>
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

    /// <summary>Removes the object from its parent permanently.</summary>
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

    /// <summary>Called when the transform has its new parent, but still its old local values.</summary>
    protected virtual void OnParentSet()
    {
    }

    /// <summary>Called when a child was added, removed or moved to another position in the order.</summary>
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

    /// <summary>The point to which the object is attached, relative to its parent. For interface elements it changes with the window size.</summary>
    public virtual Vector3 Anchor => Vector3.Zero;

    /// <summary>The local position relative to the anchor. To restore an object's place later, store this value.</summary>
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

    /// <summary>The rotation as angles around x, y and z in degrees, from 0 to 360.</summary>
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

    /// <summary>The scale in the world along the object's own axes. It isn't exact when a parent is both rotated and scaled unevenly.</summary>
    public Vector3 LossyScale => _parent == null ? _localScale : ScaleFrom(LocalToWorld, Rotation);

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Rotations.Look(value);
    }

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>Rotates the object so that its forward axis points to a position.</summary>
    public void LookAt(Vector3 target) => LookAt(target, Vector3.UnitY);

    public void LookAt(Vector3 target, Vector3 up) => Rotation = Rotations.Look(target - Position, up);

    /// <summary>Rotates by angles in degrees, around the object's own axes or those of the world.</summary>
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

    /// <summary>The matrix is used with row vectors: world position = local position * matrix.</summary>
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

    /// <summary>Converts a direction to world coordinates. Its length doesn't change.</summary>
    public Vector3 TransformDirection(Vector3 local) => Vector3.Transform(local, Rotation);

    public Vector3 InverseTransformDirection(Vector3 world) => Vector3.Transform(world, Rotations.Inverse(Rotation));

    /// <summary>This number changes whenever the world position, rotation or scale has changed since it was last read.</summary>
    public int Version
    {
        get
        {
            Refresh();
            return _version;
        }
    }

    /// <summary>
    /// Called when the world place changes for the first time since it was last read. This can happen on any thread that moves the object, even on
    /// two at once. Listeners must only store the information, under a lock, and read the place later on the main thread.
    /// </summary>
    internal event Action? WentStale;

    /// <summary>True after any change of the world place, including changes of a parent. The reader must reset it.</summary>
    public bool HasChanged
    {
        get => Version != _seenVersion;
        set => _seenVersion = value ? Version - 1 : Version;
    }

    /// <summary>Finds a child by its path, including inactive ones.</summary>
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

    /// <summary>Finds the first object with this name below this one, including inactive ones.</summary>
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

    /// <summary>Sets the local position to 0, the rotation to none and the scale to 1.</summary>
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

    /// <summary>Called before the local position is read, for transforms that calculate it from other values.</summary>
    protected virtual void RefreshLocal()
    {
    }

    /// <summary>Called when other code has set the local position.</summary>
    protected virtual void OnLocalPositionSet()
    {
    }

    /// <summary>The local position as it was last set or stored.</summary>
    protected Vector3 StoredLocalPosition => _localPosition;

    /// <summary>Stores a calculated local position. This doesn't call <see cref="OnLocalPositionSet"/>.</summary>
    protected void StoreLocalPosition(Vector3 position) => _localPosition = position;

    /// <summary>Marks the world values of this transform and everything below it as outdated.</summary>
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

using System.Numerics;

namespace Engine.Rendering;

/// <summary>Base of all components that draw something in the world with materials.</summary>
public abstract class Renderer : Component
{
    /// <summary>
    /// Just before the distance at which only the simpler mesh is shown, that mesh fades in and then the detailed one fades out. Otherwise the
    /// change would be seen as a jump. This is the length of that range, as a part of the distance. It is short because a player who stands still
    /// within it would see the dithering.
    /// </summary>
    private const float ChangeLength = 0.08f;

    private static readonly List<Renderer> s_active = [];

    [Authored] private Material?[] _materials = [];
    [Authored] private int _sortingOrder;
    [Authored] private ShadowCasting _shadows = ShadowCasting.On;
    [Authored] private bool _receivesShadows = true;
    [Authored] private int _lightmapIndex = -1;
    [Authored] private Vector4 _lightmapPlace = new(1, 1, 0, 0);
    private Material?[] _ownMaterials = [];
    private PropertyBlock?[] _blocks = [];
    private int _activeIndex;
    private Bounds _worldBounds;
    private int _boundsVersion = -1;
    private long _seenInFrame = -1;
    private bool _toldVisible;

    internal static List<Renderer> Active => s_active;

    /// <summary>Among transparent objects, those with a higher order are in front.</summary>
    public int SortingOrder { get => _sortingOrder; set => _sortingOrder = value; }

    public ShadowCasting Shadows { get => _shadows; set => _shadows = value; }

    public bool ReceivesShadows { get => _receivesShadows; set => _receivesShadows = value; }

    /// <summary>Number of the scene's lightmap that lights this object; -1 for none.</summary>
    public int LightmapIndex { get => _lightmapIndex; set => _lightmapIndex = value; }

    /// <summary>The part of the lightmap that belongs to this object: scale in x and y, offset in z and w.</summary>
    public Vector4 LightmapPlace { get => _lightmapPlace; set => _lightmapPlace = value; }

    /// <summary>
    /// How much of the object is shown, from 0 to 1. The shader leaves out single pixels (dithering), so it works with every opaque shader of the
    /// world. The shadow is not faded.
    /// </summary>
    public float Fade { get; set; } = 1;

    /// <summary>True when a camera drew the object in this frame or the last one.</summary>
    public bool IsVisible => _seenInFrame >= Time.Frame - 1;

    public Bounds WorldBounds
    {
        get
        {
            int version = BoundsVersion;
            if (_boundsVersion != version)
            {
                _worldBounds = FindWorldBounds();
                _boundsVersion = version;
            }

            return _worldBounds;
        }
    }

    /// <summary>The materials as assets: a change to one of them affects all renderers that use it.</summary>
    public Material?[] SharedMaterials
    {
        get => _materials;
        set
        {
            _materials = value;
            _ownMaterials = [];
        }
    }

    public Material? SharedMaterial
    {
        get => _materials.Length > 0 ? _materials[0].OrNull() : null;
        set => SetSharedMaterial(0, value);
    }

    /// <summary>
    /// A copy of the first material that only this renderer uses. It is created when first asked for, and dropped when a shared material is set.
    /// </summary>
    public Material? Material
    {
        get => GetOwnMaterial(0);
        set => SetSharedMaterial(0, value);
    }

    public int MaterialCount => _materials.Length;

    public Material? GetOwnMaterial(int slot)
    {
        if (slot >= _materials.Length || !_materials[slot].IsAlive())
            return null;
        if (_ownMaterials.Length < _materials.Length)
            Array.Resize(ref _ownMaterials, _materials.Length);
        return _ownMaterials[slot] ??= _materials[slot]!.Copy();
    }

    public void SetSharedMaterial(int slot, Material? material)
    {
        if (slot >= _materials.Length)
            Array.Resize(ref _materials, slot + 1);
        _materials[slot] = material;
        if (slot < _ownMaterials.Length)
            _ownMaterials[slot] = null;
    }

    /// <summary>Drops the copies made by <see cref="Material"/> and uses the shared materials again.</summary>
    public void DropOwnMaterials() => _ownMaterials = [];

    /// <summary>Replaces values of the material in a slot for this renderer only. Replaces the block that was set before; null removes it.</summary>
    public void SetPropertyBlock(PropertyBlock? block, int slot = 0)
    {
        if (slot >= _blocks.Length)
            Array.Resize(ref _blocks, slot + 1);
        _blocks[slot] = block;
    }

    public PropertyBlock? GetPropertyBlock(int slot = 0) => slot < _blocks.Length ? _blocks[slot] : null;

    /// <summary>Returns the material that is drawn for a slot: the renderer's own copy if there is one, otherwise the shared one.</summary>
    internal Material? DrawnMaterial(int slot)
    {
        if (slot < _ownMaterials.Length && _ownMaterials[slot] is { } own)
            return own;
        return slot < _materials.Length ? _materials[slot].OrNull() : null;
    }

    /// <summary>Changes whenever <see cref="FindWorldBounds"/> would return something else.</summary>
    private protected virtual int BoundsVersion => Transform.Version;

    private protected abstract Bounds FindWorldBounds();

    private protected void ForgetBounds() => _boundsVersion = -1;

    /// <summary>Adds the draws of this renderer to the list. Only called when it may be visible.</summary>
    internal abstract void Collect(DrawList list);

    /// <summary>Calls <see cref="Collect"/>. If it fails, the error is logged and the frame continues without this renderer.</summary>
    internal void HandIn(DrawList list)
    {
        int before = list.Count;
        try
        {
            Collect(list);
        }
        catch (Exception exception)
        {
            list.CutTo(before);
            LogFailure(exception, "drawing");
        }
    }

    internal void MarkSeen() => _seenInFrame = Time.Frame;

    /// <summary>Calls the methods for becoming visible or invisible on the objects for which that changed in this frame.</summary>
    internal static void TellVisibility()
    {
        for (int i = s_active.Count - 1; i >= 0; i--)
        {
            if (i >= s_active.Count)
                continue;
            var renderer = s_active[i];
            bool seen = renderer._seenInFrame == Time.Frame;
            if (seen == renderer._toldVisible)
                continue;
            renderer._toldVisible = seen;
            renderer.Tell(seen);
        }
    }

    private void Tell(bool visible)
    {
        for (int i = 0; i < Owner.ComponentCount; i++)
        {
            var component = Owner.GetComponentAt(i);
            if (!component.Class.Has(visible ? Callbacks.BecameVisible : Callbacks.BecameInvisible))
                continue;
            if (visible)
                component.Guard(static c => c.OnBecameVisible(), nameof(OnBecameVisible));
            else
                component.Guard(static c => c.OnBecameInvisible(), nameof(OnBecameInvisible));
        }
    }

    /// <summary>Adds the draws of a mesh, of its simpler mesh at a distance, or of both while one fades into the other.</summary>
    /// <param name="drawn">What is drawn instead of the mesh, with the same sub-meshes; usually the mesh itself.</param>
    /// <param name="farDistance">From which distance only the simpler mesh is drawn, in metres from the camera, before the quality level scales it.</param>
    private protected void CollectForms(DrawList list, Mesh mesh, Geometry drawn, Mesh? far, float farDistance, in Matrix4x4 place, int firstBone = -1)
    {
        float distance = Vector3.Distance(list.Eye, WorldBounds.Center), change = 0;
        if (far != null)
        {
            farDistance *= QualitySettings.Current.LodBias * list.DetailBias;
            change = 1 - Math.Clamp((farDistance - distance) / (farDistance * ChangeLength), 0, 1);
            if (change > 0)
                CollectParts(list, far, far, place, distance, firstBone, shown: change * 2);
        }
        if (change < 1)
            CollectParts(list, mesh, drawn, place, distance, firstBone, shown: 2 - change * 2);
    }

    /// <summary>Adds a draw for each sub-mesh, with the material of its slot.</summary>
    /// <param name="shown">How much of the mesh is shown, in addition to <see cref="Fade"/>; 1 and above for all of it.</param>
    private void CollectParts(DrawList list, Mesh mesh, Geometry drawn, in Matrix4x4 place, float distance, int firstBone, float shown)
    {
        // When there are more materials than sub-meshes, the last sub-mesh is drawn again with each further one, for example to put a layer of ice
        // over a character.
        int count = mesh.SubMeshes.Count == 0 ? 0 : Math.Max(mesh.SubMeshes.Count, MaterialCount);
        for (int i = 0; i < count; i++)
        {
            if (DrawnMaterial(i) is not { } material)
                continue;

            var part = mesh.SubMeshes[Math.Min(i, mesh.SubMeshes.Count - 1)];
            ref DrawItem item = ref list.Add(drawn, material);
            item.FirstIndex = part.FirstIndex;
            item.IndexCount = part.IndexCount;
            item.Place = place;
            item.Distance = distance;
            item.IsSkinned = firstBone >= 0;
            item.FirstBone = Math.Max(firstBone, 0);
            Describe(ref item, i);
            item.Fade *= MathF.Min(shown, 1);
        }
    }

    /// <summary>Sets the values that all draws of a renderer share.</summary>
    private protected void Describe(ref DrawItem item, int slot)
    {
        item.Renderer = this;
        item.Layer = Owner.Layer;
        item.SortingOrder = _sortingOrder;
        item.Properties = GetPropertyBlock(slot);
        item.ReceivesShadows = _receivesShadows;
        item.Fade = Fade;
        item.Lightmap = _lightmapIndex < 0 ? null : RenderSettings.Drawn.FindLightmap(_lightmapIndex);
        item.LightmapPlace = _lightmapPlace;
    }

    protected internal override void OnEnabled()
    {
        _activeIndex = s_active.Count;
        s_active.Add(this);
    }

    protected internal override void OnDisabled()
    {
        var last = s_active[^1];
        s_active[_activeIndex] = last;
        last._activeIndex = _activeIndex;
        s_active.RemoveAt(s_active.Count - 1);
    }
}

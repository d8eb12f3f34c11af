using System.Numerics;

namespace Engine.Rendering;

/// <summary>Sorts the draws of a list, and joins draws that differ only in the object's place into one batch (instancing).</summary>
internal sealed class DrawQueue
{
    private ulong[] _keys = new ulong[256];
    private int[] _order = new int[256];
    private DrawBatch[] _batches = new DrawBatch[256];
    private readonly List<DrawBatch> _moved = [];
    private int _count;

    /// <summary>The number of the first transparent batch. All batches before it are opaque.</summary>
    public int FirstTransparent { get; private set; }

    public ReadOnlySpan<DrawBatch> Batches => _batches.AsSpan(0, _count);

    public void Build(DrawList list, LightChoice lights, ShaderUse all = ShaderUse.None, float shadowReach = 0)
    {
        var items = list.Items;
        if (items.Length > _keys.Length)
        {
            Array.Resize(ref _keys, Math.Max(items.Length, _keys.Length * 2));
            Array.Resize(ref _order, _keys.Length);
        }

        for (int i = 0; i < items.Length; i++)
        {
            _keys[i] = KeyOf(items[i], i);
            _order[i] = i;
        }

        Array.Sort(_keys, _order, 0, items.Length);
        Clear();
        FirstTransparent = -1;
        for (int i = 0; i < items.Length; i++)
        {
            ref readonly DrawItem item = ref items[_order[i]];
            var bounds = item.Renderer?.WorldBounds ?? new Bounds(item.Place.Translation, new Vector3(item.PlaceCount > 0 ? 16 : 4));
            int lamps = lights.BitsFor(item.Layer, bounds);
            var use = all | UseOf(item, lamps, shadowReach > 0 && Vector3.Distance(bounds.Center, list.Eye) - bounds.Extents.Length() < shadowReach);
            int first = AddInstances(item, lamps);
            int count = Math.Max(item.PlaceCount, 1);
            bool startsTransparent = FirstTransparent < 0 && (_keys[i] & TransparentBit) != 0;
            if (startsTransparent)
                FirstTransparent = _count;
            if (_count > 0 && !startsTransparent && _batches[_count - 1].Takes(item, use))
                _batches[_count - 1].InstanceCount += count;
            else
                AddBatch(item, use, first, count);
        }

        if (FirstTransparent < 0)
            FirstTransparent = _count;
    }

    public void Clear()
    {
        Array.Clear(_batches, 0, _count);
        _count = 0;
    }

    /// <summary>
    /// Moves transparent batches that write screen colours behind the others, keeping their order. Returns the number of the first of them.
    /// </summary>
    public int MoveScreenColorsBack()
    {
        int kept = FirstTransparent;
        for (int i = FirstTransparent; i < _count; i++)
        {
            if (_batches[i].Material.Shader is { WritesScreenColors: true })
                _moved.Add(_batches[i]);
            else
                _batches[kept++] = _batches[i];
        }

        _moved.CopyTo(_batches, kept);
        _moved.Clear();
        return kept;
    }

    private const ulong TransparentBit = 1ul << 63;

    // Opaque draws are sorted by queue, distance (near first, in coarse steps, because hidden pixels cost little), material and mesh. Transparent
    // draws are sorted by sorting order, queue, distance (far first) and the order in which they were added.
    private static ulong KeyOf(in DrawItem item, int index)
    {
        ulong queue = QueueOf(item.Material);
        uint distance = BitConverter.SingleToUInt32Bits(MathF.Max(item.Distance, 0));
        if (queue <= Shader.LastOpaqueQueue)
            return queue << 50 | (ulong)Math.Clamp((int)(distance >> 23) - 130, 0, 15) << 46 | ((ulong)item.Material.InstanceId & 0xFFFFF) << 26
                | ((ulong)(item.Geometry.InstanceId * 31 + item.FirstIndex / 3) & 0x7FFFF) << 7;

        ulong order = (ulong)(Math.Clamp(item.SortingOrder, short.MinValue, short.MaxValue) - short.MinValue);
        return TransparentBit | order << 47 | queue << 34 | (ulong)(~distance >> 12 & 0x7FFFF) << 15 | ((ulong)index & 0x7FFF);
    }

    // A software renderer calculates vertices on one thread, while others draw pixels. The ground has many pixels and few vertices, so drawing it
    // first gives the other threads work from the beginning. Paving still comes before the ground.
    private static ulong QueueOf(Material material)
    {
        int queue = material.RenderQueue;
        if (queue is >= Shader.PavingQueue and <= Shader.GroundQueue && GraphicsDevice.IsSoftware)
            queue += Shader.OpaqueQueue - 1 - Shader.GroundQueue;
        return (ulong)Math.Clamp(queue, 0, 8191);
    }

    private static ShaderUse UseOf(in DrawItem item, int lamps, bool mayBeShadowed) =>
        (item.IsSkinned ? ShaderUse.Skinned : 0)
        | (item.Fade < 1 ? ShaderUse.Fades : 0)
        | (item.ReceivesShadows && mayBeShadowed ? ShaderUse.Shadowed : 0)
        | (lamps > 1 ? ShaderUse.Lamps : 0)
        | (item.Lightmap != null ? ShaderUse.Lightmapped : 0);

    private static int AddInstances(in DrawItem item, int lights)
    {
        var numbers = new Vector4(item.FirstBone, lights, item.Fade, item.ReceivesShadows ? 1 : 0);
        var lightmap = item.Lightmap == null ? default : item.LightmapPlace;
        if (item.PlaceCount == 0)
        {
            int only = InstanceBuffer.Add(1, out var one);
            one[0] = new InstanceData(item.Place, numbers, lightmap);
            return only;
        }

        int first = InstanceBuffer.Add(item.PlaceCount, out var many);
        var places = DrawnOnce.Places.Slice(item.FirstPlace, item.PlaceCount);
        for (int i = 0; i < many.Length; i++)
            many[i] = new InstanceData(places[i], numbers, lightmap);
        return first;
    }

    private void AddBatch(in DrawItem item, ShaderUse use, int firstInstance, int count)
    {
        if (_count == _batches.Length)
            Array.Resize(ref _batches, _count * 2);
        _batches[_count++] = new DrawBatch
        {
            Geometry = item.Geometry,
            FirstIndex = item.FirstIndex,
            IndexCount = item.IndexCount,
            Material = item.Material,
            Properties = item.Properties,
            Texture = item.Texture,
            Lightmap = item.Lightmap,
            ClipRectangle = item.ClipRectangle,
            Stencil = item.Stencil,
            Use = use,
            Layer = item.Layer,
            Renderer = item.Renderer,
            FirstInstance = firstInstance,
            InstanceCount = count
        };
    }
}

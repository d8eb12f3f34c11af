using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>Meshes that code asked to draw in this frame only.</summary>
internal static class DrawnOnce
{
    private static readonly List<Matrix4x4> s_places = [];
    private static readonly List<(DrawItem Item, Camera? Camera, bool CastsShadows)> s_items = [];

    /// <summary>How many meshes and places have been added so far. Pass it to <see cref="CutTo"/> to remove what is added later.</summary>
    public static (int Items, int Places) Mark => (s_items.Count, s_places.Count);

    public static ReadOnlySpan<Matrix4x4> Places => CollectionsMarshal.AsSpan(s_places);

    public static void Add(in DrawItem item, ReadOnlySpan<Matrix4x4> places, Camera? camera, bool castsShadows)
    {
        var stored = item;
        stored.FirstPlace = s_places.Count;
        stored.PlaceCount = places.Length;
        stored.Place = places[0];
        s_places.AddRange(places);
        s_items.Add((stored, camera, castsShadows));
    }

    public static void Collect(Camera camera, DrawList list, bool shadows)
    {
        foreach (ref readonly var drawn in CollectionsMarshal.AsSpan(s_items))
        {
            if ((camera.CullingMask & 1 << drawn.Item.Layer) == 0 || drawn.Camera != null && drawn.Camera != camera || shadows && !drawn.CastsShadows)
                continue;
            if (!drawn.Item.Material.IsAlive() || !drawn.Item.Geometry.IsAlive())
                continue;
            ref DrawItem item = ref list.Add(drawn.Item.Geometry, drawn.Item.Material);
            item = drawn.Item;
            item.Distance = Vector3.Distance(list.Eye, item.Place.Translation);
        }
    }

    public static void Clear() => CutTo(default);

    /// <summary>Removes everything that was added after the mark was taken.</summary>
    public static void CutTo((int Items, int Places) mark)
    {
        CollectionsMarshal.SetCount(s_items, mark.Items);
        CollectionsMarshal.SetCount(s_places, mark.Places);
    }
}

/*
 * Stores a navigation mesh as the agent's measures followed by a counted list of polygons, each
 * with optional heights. Write and Read must handle the same fields in the same order, since no
 * field carries a name. Read passes each polygon to ReadPolygon, which calls ReadHeights only when
 * the stored flag is set, and both throw BrokenDataException for values that can't form a polygon.
 */
using System.Numerics;
using Engine.Navigation;

namespace Engine.Assets;

internal sealed class NavMeshKind : AssetKind<NavMesh>
{
    public override string Name => "navmesh";

    protected override void Write(NavMesh asset, AssetWriter to)
    {
        to.Write(asset.Agent.Radius);
        to.Write(asset.Agent.Height);
        to.Write(asset.Agent.Step);
        // Collected into an array first because the count has to precede the polygons.
        NavPolygon[] polygons = [.. asset.WholePolygons];
        to.Write(polygons.Length);
        foreach (NavPolygon polygon in polygons)
        {
            to.Write((byte)polygon.Area);
            to.WriteArray<Vector3>(polygon.Corners);
            // This flag tells ReadPolygon whether heights follow; without heights the next polygon
            // starts directly after it.
            to.Write(polygon.Heights != null);
            if (polygon.Heights is not { } heights)
                continue;
            to.WriteRaw<float>([heights.Start.X, heights.Start.Y, heights.Step]);
            to.Write(heights.Width);
            to.WriteArray<float>(heights.Values);
        }
    }

    protected override NavMesh Read(AssetReader from)
    {
        var agent = new NavAgent(from.ReadFloat(), from.ReadFloat(), from.ReadFloat());
        var polygons = new NavPolygon[from.ReadCount(5)];
        for (int i = 0; i < polygons.Length; i++)
            polygons[i] = ReadPolygon(from);
        return new NavMesh(polygons, agent);
    }

    private static NavPolygon ReadPolygon(AssetReader from)
    {
        int area = from.ReadByte();
        Vector3[] corners = from.ReadArray<Vector3>();
        // The area is stored as a byte, so values from 32 to 255 are possible in the data and are
        // rejected here.
        if (area > 31 || corners.Length < 3)
            throw new BrokenDataException("a polygon of the navigation mesh is none");
        return new NavPolygon(corners, area, from.ReadBool() ? ReadHeights(from) : null);
    }

    private static NavHeights ReadHeights(AssetReader from)
    {
        var start = new Vector2(from.ReadFloat(), from.ReadFloat());
        float step = from.ReadFloat();
        int width = from.ReadInt();
        float[] values = from.ReadArray<float>();
        // The negated comparison also rejects a NaN step, which step <= 0 would let through. The
        // values must fill whole rows: with width 4, 12 values pass and 10 fail.
        if (!(step > 0) || width < 1 || values.Length < width || values.Length % width != 0)
            throw new BrokenDataException("heights of the navigation mesh fit no polygon");
        return new NavHeights(start, step, width, values);
    }
}

/*
 * Stores a mesh as a flat run of binary values and builds it again from them. ToBytes and Read
 * mirror each other field by field: mark, layout, agent sizes, polygon count, then each polygon
 * with its corners and optional height grid. Portals aren't stored, because the constructor links
 * the polygons again. Reading checks counts and ranges before it allocates or builds anything from
 * them, and reports damage as InvalidDataException.
 */
using System.Numerics;

namespace Engine.Navigation;

// The mesh as bytes, as the content builder stores it and a scene loads it.
public sealed partial class NavMesh
{
    private const uint Mark = 0x4D56414E;
    /// <summary>
    /// Read accepts only this number, so it must change whenever the order or type of the stored
    /// fields does.
    /// </summary>
    private const int Layout = 1;

    internal byte[] ToBytes()
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(Mark);
        writer.Write(Layout);
        writer.Write(_agentRadius);
        writer.Write(_agentHeight);
        writer.Write(_stepHeight);
        writer.Write(_ground.Length);
        // The whole polygons are written, not the pieces that obstacles have left, so a loaded
        // mesh starts uncarved.
        foreach (Ground ground in _ground)
            Write(writer, ground.Whole);
        writer.Flush();
        return stream.ToArray();
    }

    /// <summary>Reads what <see cref="NavMeshBuilder"/> made.</summary>
    /// <exception cref="InvalidDataException">The bytes are no navigation mesh.</exception>
    public static NavMesh Read(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        try
        {
            if (reader.ReadUInt32() != Mark || reader.ReadInt32() != Layout)
                throw new InvalidDataException("These bytes are no navigation mesh");

            float radius = reader.ReadSingle(), height = reader.ReadSingle(), step = reader.ReadSingle();
            // The 8 is a lower bound: a polygon's area and corner count alone take 8 bytes.
            var polygons = new NavPolygon[ReadCount(reader, 8)];
            for (int i = 0; i < polygons.Length; i++)
                polygons[i] = ReadPolygon(reader);
            return new NavMesh(polygons, radius, height, step);
        }
        catch (EndOfStreamException)
        {
            throw new InvalidDataException("A navigation mesh ends too early");
        }
    }

    private static void Write(BinaryWriter writer, NavPolygon polygon)
    {
        writer.Write(polygon.Area);
        writer.Write(polygon.Corners.Length);
        foreach (Vector3 corner in polygon.Corners)
        {
            writer.Write(corner.X);
            writer.Write(corner.Y);
            writer.Write(corner.Z);
        }

        NavHeights? heights = polygon.Heights;
        // A width of 0 stands for no height grid, and nothing more follows for that polygon.
        writer.Write(heights?.Width ?? 0);
        if (heights == null)
            return;
        writer.Write(heights.Length);
        writer.Write(heights.Start.X);
        writer.Write(heights.Start.Y);
        writer.Write(heights.Step);
        foreach (float value in heights.Values)
            writer.Write(value);
    }

    private static NavPolygon ReadPolygon(BinaryReader reader)
    {
        int area = reader.ReadInt32();
        var corners = new Vector3[ReadCount(reader, 12)];
        for (int i = 0; i < corners.Length; i++)
            corners[i] = new Vector3(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
        // The cast turns a negative area into a huge number, so one comparison covers both ends.
        // NavPolygon.Allows shifts a 32-bit mask by the area, where 33 would count as 1.
        if (corners.Length < 3 || (uint)area > 31)
            throw new InvalidDataException("A navigation mesh holds a polygon that is none");

        int width = reader.ReadInt32();
        if (width == 0)
            return new NavPolygon(corners, area, null);

        int length = ReadCount(reader, 4);
        var start = new Vector2(reader.ReadSingle(), reader.ReadSingle());
        float step = reader.ReadSingle();
        // The product is computed as long, because 65536 * 65536 would wrap to 0 as int. Passing
        // this check also keeps the int product below in range. The negated comparison rejects a
        // step that is NaN too.
        if (width < 0 || length < 1 || (long)width * length * 4 > Left(reader) || !(step > 0))
            throw new InvalidDataException("A navigation mesh holds heights that fit no polygon");

        var values = new float[width * length];
        for (int i = 0; i < values.Length; i++)
            values[i] = reader.ReadSingle();
        return new NavPolygon(corners, area, new NavHeights(start, step, width, values));
    }

    private static long Left(BinaryReader reader) => reader.BaseStream.Length - reader.BaseStream.Position;

    // A damaged count must not ask for more memory than the bytes could fill.
    private static int ReadCount(BinaryReader reader, int bytesEach)
    {
        // The count is read first, so Left covers only what follows it: 100 corners of 12 bytes
        // need 1200 bytes there.
        int count = reader.ReadInt32();
        return count >= 0 && (long)count * bytesEach <= Left(reader) ? count : throw new InvalidDataException("A navigation mesh holds a count that can't be");
    }
}

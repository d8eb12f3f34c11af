/*
 * Checks that the roofs of the sample's houses have no holes for an eye on the ground. PiecesOf
 * builds a house and takes its meshes apart into triangles. The test then walks around it and
 * looks for tiles seen from behind, which are not drawn. Each needs another piece that faces the
 * eye and stands in between.
 */
using System.Numerics;
using Engine.Rendering;
using Sample.World;

namespace Tests;

public sealed class HousesTests
{
    private readonly record struct Piece(Vector3 A, Vector3 B, Vector3 C, bool IsTile)
    {
        public Vector3 Middle => (A + B + C) / 3;

        /// <summary>Above 0 for an eye that sees it, below 0 for one behind it. A corner of the roof has pieces without a size.</summary>
        public float Facing(Vector3 eye) => Vector3.Dot(Vector3.Cross(B - A, C - A), eye - A);

        /// <summary>Whether it lies between the two points.</summary>
        public bool Parts(Vector3 from, Vector3 to)
        {
            // Solves from + distance * way = A + u * ab + v * ac, the usual test of a ray against
            // a triangle.
            Vector3 way = to - from, ab = B - A, ac = C - A, across = Vector3.Cross(way, ac), away = from - A, along = Vector3.Cross(away, ab);
            float size = Vector3.Dot(ab, across);
            float u = Vector3.Dot(away, across) / size, v = Vector3.Dot(way, along) / size, distance = Vector3.Dot(ac, along) / size;
            // The small tolerance keeps a line through a common edge from slipping between two
            // pieces. For a piece without a size the divisions give infinity or NaN, and the
            // answer is false.
            return u >= -0.001f && v >= -0.001f && u + v <= 1.001f && distance is > 0 and < 1;
        }
    }

    // Tiles show only their upper side: whoever sees the lower one sees the sky.
    [Fact]
    public void NobodySeesTheSkyThroughARoof()
    {
        foreach (var (name, house) in new[] { ("hall", Houses.Hall(8, 6)), ("shelter", Houses.Shelter(4)), ("gate", Houses.Gate(4.6f)) })
        {
            Piece[] pieces = PiecesOf(house);
            for (int i = 0; i < 16; i++)
            {
                // Sixteen places, 22.5 degrees apart, on a circle of 9 around the house at a
                // height of 1.4.
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 16 + 0.1f);
                Vector3 eye = new(sin * 9, 1.4f, cos * 9);
                foreach (Piece tile in pieces.Where(piece => piece.IsTile && piece.Facing(eye) < -0.001f))
                    Assert.True(pieces.Any(piece => piece.Facing(eye) > 0 && piece.Parts(eye, tile.Middle)), $"{name}: {tile.Middle} from {eye}");
            }
        }
    }

    private static Piece[] PiecesOf(Houses house)
    {
        // Both have the same shader, so only the comparison with this one material tells tiles
        // from the rest.
        Material tiles = new("World/Lit"), other = new("World/Lit");
        var built = house.Build("house", null!, default, 0, new HouseMaterials(tiles, other, other, other, other));
        var pieces = new List<Piece>();
        foreach (var part in built.GetComponentsInChildren<MeshRenderer>())
        {
            Mesh mesh = part.Mesh!;
            for (int i = 0; i < mesh.Triangles.Length; i += 3)
            {
                Vector3 Corner(int number) => mesh.Vertices[mesh.Triangles[i + number]];
                // The ridges can hide a tile but are not examined as tiles themselves.
                pieces.Add(new Piece(Corner(0), Corner(1), Corner(2), part.SharedMaterial == tiles && part.Owner.Name != Houses.Ridges));
            }
        }
        built.Destroy();
        return [.. pieces];
    }
}

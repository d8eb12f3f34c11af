/*
 * Triangulates outlines with Clipper, then joins the triangles greedily across common edges while
 * the results stay convex. Of gives corners at the same rounded position one index, so
 * neighbouring triangles name a common edge by the same two numbers. Merge relies on this and on
 * equal winding: an edge (a, b) is an inner one when some piece also has (b, a). Joined pieces
 * leave null behind, which keeps the indices in the owner table valid until Of filters them out.
 */
using System.Numerics;
using Clipper2Lib;

namespace Engine.Navigation;

/// <summary>Divides areas, which may have holes, into as few convex polygons as possible.</summary>
internal static class ConvexPieces
{
    // The number of decimals to which positions in metres are rounded.
    public const int Decimals = 4;

    private const double SmallestArea = 1e-4;

    public static PathD Path(IEnumerable<Vector2> corners)
    {
        var path = new PathD();
        foreach (Vector2 corner in corners)
            path.Add(new PointD(corner.X, corner.Y));
        return path;
    }

    /// <summary>
    /// The corners of the polygons are in counterclockwise order. The result is empty when only extremely thin pieces would remain.
    /// </summary>
    public static List<Vector2[]> Of(PathsD outlines)
    {
        var result = Clipper.Triangulate(outlines, Decimals, out PathsD triangles, true);
        // Crossing outlines can't be triangulated directly, so they are simplified and united
        // before a second attempt.
        if (result is TriangulateResult.fail or TriangulateResult.pathsIntersect)
            result = Clipper.Triangulate(Clipper.Union(Clipper.SimplifyPaths(outlines, 1e-3, false), FillRule.NonZero), Decimals, out triangles, true);
        if (result != TriangulateResult.success)
            return [];

        var corners = new Dictionary<(long, long), int>();
        var places = new List<Vector2>();
        var pieces = new List<List<int>?>();
        foreach (PathD triangle in triangles)
        {
            double area = Clipper.Area(triangle);
            // A skipped sliver owns no edges, so its neighbours can't be joined across it.
            if (Math.Abs(area) < SmallestArea)
                continue;
            var piece = new List<int>(triangle.Count);
            foreach (PointD point in triangle)
            {
                // The factor matches Decimals: 1.2345 becomes 12345. Whole numbers can be compared
                // exactly.
                var key = ((long)Math.Round(point.x * 1e4), (long)Math.Round(point.y * 1e4));
                if (!corners.TryGetValue(key, out int corner))
                {
                    corners[key] = corner = places.Count;
                    places.Add(new Vector2((float)point.x, (float)point.y));
                }
                piece.Add(corner);
            }
            // With the same winding everywhere, two neighbours run along their common edge in
            // opposite directions, as Merge expects.
            if (area < 0)
                piece.Reverse();
            pieces.Add(piece);
        }

        Merge(pieces, places);
        return [.. pieces.Where(p => p != null).Select(p => p!.Select(c => places[c]).ToArray())];
    }

    /// <summary>Combines neighbouring pieces when the result is still convex. The longest common edges are removed first.</summary>
    private static void Merge(List<List<int>?> pieces, List<Vector2> places)
    {
        var owner = new Dictionary<(int, int), int>();
        for (int i = 0; i < pieces.Count; i++)
            Own(owner, pieces[i]!, i);

        // Comparing the two indices lists an edge once instead of twice. The second sort key fixes
        // the order of equally long edges, and the list is complete before the loop changes the
        // owners.
        var inner = owner.Keys.Where(e => e.Item1 < e.Item2 && owner.ContainsKey((e.Item2, e.Item1)))
            .OrderByDescending(e => Vector2.DistanceSquared(places[e.Item1], places[e.Item2])).ThenBy(e => e).ToList();

        foreach (var (a, b) in inner)
        {
            // Earlier merges may have left both sides of this edge in one piece.
            if (!owner.TryGetValue((a, b), out int one) || !owner.TryGetValue((b, a), out int other) || one == other)
                continue;
            List<int>? joined = Joined(pieces[one]!, pieces[other]!, a, b);
            if (joined == null || !IsConvex(joined, places))
                continue;

            owner.Remove((a, b));
            owner.Remove((b, a));
            pieces[one] = joined;
            pieces[other] = null;
            // The joined piece takes over the remaining edges of both, so no edge still refers to
            // the emptied entry.
            Own(owner, joined, one);
        }
    }

    private static void Own(Dictionary<(int, int), int> owner, List<int> piece, int number)
    {
        for (int i = 0; i < piece.Count; i++)
            owner[(piece[i], piece[(i + 1) % piece.Count])] = number;
    }

    // Combines two pieces with a common edge: the first one has it from a to b, the second one from b to a.
    private static List<int>? Joined(List<int> first, List<int> second, int a, int b)
    {
        var joined = new List<int>(first.Count + second.Count - 2);
        // Starting at b makes a the last corner, after which the second piece continues. For 0, 1,
        // 2 and 0, 2, 3 with a = 2 and b = 0, the result is 0, 1, 2, 3.
        int start = first.IndexOf(b);
        for (int i = 0; i < first.Count; i++)
            joined.Add(first[(start + i) % first.Count]);

        int next = second.IndexOf(a);
        for (int i = 1; i < second.Count - 1; i++)
            joined.Add(second[(next + i) % second.Count]);
        // A repeated corner means that the pieces also touch elsewhere, so the joined outline
        // would touch itself.
        return joined.Distinct().Count() == joined.Count ? joined : null;
    }

    private static bool IsConvex(List<int> piece, List<Vector2> places)
    {
        for (int i = 0; i < piece.Count; i++)
        {
            Vector2 a = places[piece[i]], b = places[piece[(i + 1) % piece.Count]], c = places[piece[(i + 2) % piece.Count]];
            Vector2 first = b - a, second = c - b;
            // Scaling by both lengths makes this a limit for the sine of the turn, whatever the
            // size. Straight corners pass.
            if (Flat.Cross(first, second) < -1e-5f * first.Length() * second.Length())
                return false;
        }
        return true;
    }
}

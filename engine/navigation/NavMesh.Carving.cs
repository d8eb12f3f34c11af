using System.Numerics;
using Clipper2Lib;

namespace Engine.Navigation;

// Removes the areas of obstacles from the mesh. For every original polygon, the remaining pieces are stored. They are calculated again when an
// obstacle on the polygon appears or disappears.
public sealed partial class NavMesh
{
    /// <summary>The area that an obstacle removes: an outline and a range of heights.</summary>
    internal sealed class Cut(Vector2[] outline, float low, float high)
    {
        public readonly PathD Outline = ConvexPieces.Path(outline);
        public readonly float Low = low, High = high;
        public readonly Vector2 Min = outline.Aggregate(Vector2.Min), Max = outline.Aggregate(Vector2.Max);
        public Vector2 Centre => (Min + Max) * 0.5f;
    }

    private readonly List<Cut> _cuts = [];
    private readonly List<Ground> _stale = [];

    internal void Add(Cut cut)
    {
        _cuts.Add(cut);
        MarkStale(cut);
    }

    internal void Remove(Cut cut)
    {
        if (_cuts.Remove(cut))
            MarkStale(cut);
    }

    private void MarkStale(Cut cut)
    {
        foreach (Ground ground in _ground)
        {
            if (ground.IsStale || !Touches(cut, ground.Whole))
                continue;
            ground.IsStale = true;
            _stale.Add(ground);
        }
    }

    private bool Touches(Cut cut, NavPolygon polygon)
    {
        if (polygon.Max.X <= cut.Min.X || polygon.Min.X >= cut.Max.X || polygon.Max.Y <= cut.Min.Y || polygon.Min.Y >= cut.Max.Y)
            return false;
        Vector2 at = Vector2.Clamp(cut.Centre, polygon.Min, polygon.Max);
        float height = polygon.HeightAt(at.X, at.Y);
        return cut.High > height - _stepHeight && cut.Low < height + _agentHeight;
    }

    /// <summary>Updates the polygons after obstacles have changed. This happens at the next query.</summary>
    private void CarveStale()
    {
        if (_stale.Count == 0)
        {
            if (_leapsChanged)
                PlaceLeaps();
            return;
        }

        foreach (Ground ground in _stale)
        {
            ground.IsStale = false;
            foreach (NavPolygon piece in ground.Pieces)
                Remove(piece);
            ground.Pieces = Carve(ground.Whole);
            foreach (NavPolygon piece in ground.Pieces)
                Add(piece);
        }
        _stale.Clear();
        PlaceLeaps();
    }

    private NavPolygon[] Carve(NavPolygon whole)
    {
        var holes = new PathsD();
        foreach (Cut cut in _cuts)
            if (Touches(cut, whole))
                holes.Add(cut.Outline);
        if (holes.Count == 0)
            return [whole];

        PathsD left = Clipper.Difference([ConvexPieces.Path(whole.Corners.Select(Flat.Of))], holes, FillRule.NonZero, ConvexPieces.Decimals);
        return [.. ConvexPieces.Of(left).Select(corners => new NavPolygon(
            [.. corners.Select(c => new Vector3(c.X, whole.HeightAt(c.X, c.Y), c.Y))], whole.Area, whole.Heights))];
    }
}

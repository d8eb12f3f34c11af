using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Client.Scene;

/// <summary>Finds areas of a scene's map that contain a position. The height doesn't matter.</summary>
public static class SceneAreas
{
    private const string Polygon = "polygon";
    private const string Circle = "circle";

    /// <summary>
    /// The corners of each area, or the centre of a round one. They are parsed only once, because the area of the local player is searched ten times a second.
    /// </summary>
    private static readonly ConditionalWeakTable<CfgClientMapAreaInfo, List<Vector2>> s_Points = [];

    /// <summary>Finds the area with the highest level that contains a position. If there are several, returns the first one.</summary>
    /// <param name="anyShape">Whether an area of an unknown shape counts as a circle.</param>
    public static CfgClientMapAreaInfo? FindHighest(List<CfgClientMapAreaInfo>? areas, Vector3 place, bool anyShape = false)
    {
        CfgClientMapAreaInfo? highest = null;
        for (int i = 0; i < areas?.Count; i++)
        {
            if ((highest == null || areas[i].level > highest.level) && Contains(areas[i], place, anyShape))
                highest = areas[i];
        }
        return highest;
    }

    public static bool Contains(CfgClientMapAreaInfo area, Vector3 place, bool anyShape = false)
    {
        var points = s_Points.GetValue(area, ReadPoints);
        if (area.area_shape == Polygon)
            return points.Count >= 3 && PolygonContains(points, place.XZ());
        return (anyShape || area.area_shape == Circle) && points is [var centre]
            && MathfUtils.fastApproxDistance(place.X, place.Z, centre.X, centre.Y) <= area.radius;
    }

    private static List<Vector2> ReadPoints(CfgClientMapAreaInfo area)
    {
        if (area.area_shape == Polygon)
            return ReadCorners(area.point);
        return TypeParser.ParseVector3(area.circle_center, out var centre) ? [centre.XZ()] : [];
    }

    /// <summary>Reads texts of the form "[x,y,z]" and skips all others.</summary>
    private static List<Vector2> ReadCorners(List<string> texts)
    {
        List<Vector2> corners = [];
        foreach (string text in texts)
            if (text.Split('[', ',', ']') is [_, var x, _, var z, ..]
                && float.TryParse(x, CultureInfo.InvariantCulture, out float cornerX) && float.TryParse(z, CultureInfo.InvariantCulture, out float cornerZ))
                corners.Add(new Vector2(cornerX, cornerZ));
        return corners;
    }

    // Uses the even-odd rule: a ray that starts inside the polygon crosses its edges an odd number of times.
    private static bool PolygonContains(List<Vector2> corners, Vector2 place)
    {
        bool isInside = false;
        for (int i = 0, before = corners.Count - 1; i < corners.Count; before = i++)
        {
            Vector2 a = corners[i], b = corners[before];
            if (a.Y > place.Y != b.Y > place.Y && place.X < (b.X - a.X) * (place.Y - a.Y) / (b.Y - a.Y) + a.X)
                isInside = !isInside;
        }
        return isInside;
    }
}

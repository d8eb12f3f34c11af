using System.Globalization;
using System.Numerics;

namespace Client.Scene;

/// <summary>Tells which of the areas drawn on a scene's map contain a place. Heights don't count.</summary>
public static class SceneAreas
{
    /// <summary>Of the areas around a place the one of the highest level; of equals the earliest.</summary>
    public static CfgClientMapAreaInfo? FindHighest(List<CfgClientMapAreaInfo>? areas, Vector3 place)
        => areas?.Where(area => Contains(area, place)).MaxBy(area => area.level);

    public static bool Contains(CfgClientMapAreaInfo area, Vector3 place) => area.area_shape switch
    {
        "polygon" => area.point.Count >= 3 && PolygonContains(ReadCorners(area.point), place.XZ()),
        "circle" => TypeParser.ParseVector3(area.circle_center, out var centre)
            && MathfUtils.fastApproxDistance(place.X, place.Z, centre.X, centre.Z) <= area.radius,
        _ => false,
    };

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

    // The even-odd rule: a ray from inside crosses the outline an odd number of times.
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

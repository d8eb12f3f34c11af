using System.Numerics;

namespace Client.Scene;

/// <summary>Tells whether a path goes from one end of an elevator or traffic route to the other.</summary>
internal static class SceneLinks
{
    public static bool Leads(Transform? start, Transform? end, Vector3 from, Vector3 to)
        => start.IsAlive() && end.IsAlive() && Zk_Utils.IsXZEqualRough(start.Position, from) && Zk_Utils.IsXZEqualRough(end.Position, to);
}

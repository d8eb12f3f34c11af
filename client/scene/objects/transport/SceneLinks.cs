using System.Numerics;

namespace Client.Scene;

/// <summary>Recognises the ends of an elevator or a traffic route among the corners of a path.</summary>
internal static class SceneLinks
{
    public static bool Leads(Transform? start, Transform? end, Vector3 from, Vector3 to)
        => start.IsAlive() && end.IsAlive() && Zk_Utils.IsXZEqualRough(start.Position, from) && Zk_Utils.IsXZEqualRough(end.Position, to);
}

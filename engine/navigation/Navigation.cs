using System.Numerics;

namespace Engine.Navigation;

/// <summary>
/// Answers every question about walkable ground from the mesh of the present scene. Without a mesh nothing is walkable.
/// </summary>
public static class Navigation
{
    private static readonly List<NavigationObstacle> s_obstacles = [];
    private static readonly List<NavigationLink> s_links = [];

    static Navigation()
    {
        FrameLoop.WorldEmptied += static () => Use(null);

        // After the updates have moved everything, and before anything is drawn.
        FrameLoop.Register(FramePhase.LateUpdate, -100, "navigation obstacles", UpdateObstacles);
    }

    public static NavMesh? Mesh { get; private set; }

    /// <summary>Puts the mesh of a scene in place; null when the scene has none.</summary>
    public static void Use(NavMesh? mesh)
    {
        foreach (NavigationObstacle obstacle in s_obstacles)
            obstacle.StopCarving();
        Mesh = mesh;
        foreach (NavigationObstacle obstacle in s_obstacles)
            obstacle.Begin();
        foreach (NavigationLink link in s_links)
            link.UpdateEnds();
    }

    /// <summary>The nearest walkable place within a radius. Straight above or below the mesh x and z stay as they are.</summary>
    public static bool Nearest(Vector3 position, float radius, int areas, out Vector3 nearest)
    {
        nearest = position;
        return Mesh != null && Mesh.Nearest(position, radius, areas, out nearest);
    }

    /// <summary>Fills in the way from one place to another; false when one of the two is off the mesh.</summary>
    public static bool FindPath(Vector3 from, Vector3 to, int areas, NavPath path)
    {
        if (Mesh != null)
            return Mesh.FindPath(from, to, areas, path);
        path.Points.Clear();
        path.Status = NavPathStatus.None;
        return false;
    }

    /// <summary>The nearest place where walkable ground ends.</summary>
    public static bool NearestEdge(Vector3 position, int areas, out NavHit hit)
    {
        hit = default;
        return Mesh != null && Mesh.NearestEdge(position, areas, out hit);
    }

    /// <summary>Goes straight over the mesh; true when an edge stopped it before the goal.</summary>
    public static bool Ray(Vector3 from, Vector3 to, int areas, out NavHit hit)
    {
        hit = new NavHit(from, default, 0);
        return Mesh == null || Mesh.Ray(from, to, areas, out hit);
    }

    internal static void Add(NavigationObstacle obstacle) => s_obstacles.Add(obstacle);

    internal static void Remove(NavigationObstacle obstacle) => s_obstacles.Remove(obstacle);

    internal static void Add(NavigationLink link) => s_links.Add(link);

    internal static void Remove(NavigationLink link) => s_links.Remove(link);

    private static void UpdateObstacles()
    {
        foreach (NavigationObstacle obstacle in s_obstacles)
            obstacle.Follow();
    }
}

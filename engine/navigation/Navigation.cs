using System.Numerics;

namespace Engine.Navigation;

/// <summary>
/// Pathfinding and other questions about walkable ground, on the navigation mesh of the current scene. Without a mesh, nothing is walkable.
/// </summary>
public static class Navigation
{
    private static readonly List<NavigationObstacle> s_obstacles = [];
    private static readonly List<NavigationLink> s_links = [];

    static Navigation()
    {
        FrameLoop.WorldEmptied += static () => Use(null);

        // Runs after everything has been moved by the updates, and before the frame is drawn.
        FrameLoop.Register(FramePhase.LateUpdate, -100, "navigation obstacles", UpdateObstacles);
    }

    public static NavMesh? Mesh { get; private set; }

    /// <summary>Sets the navigation mesh of the scene; null when the scene has none.</summary>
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

    /// <summary>Finds the nearest walkable position within a radius. Directly above or below the mesh, only the height changes.</summary>
    public static bool Nearest(Vector3 position, float radius, int areas, out Vector3 nearest)
    {
        nearest = position;
        return Mesh != null && Mesh.Nearest(position, radius, areas, out nearest);
    }

    /// <summary>Finds a path. Returns false when one of the positions isn't on the mesh.</summary>
    public static bool FindPath(Vector3 from, Vector3 to, int areas, NavPath path)
    {
        if (Mesh != null)
            return Mesh.FindPath(from, to, areas, path);
        path.Points.Clear();
        path.Status = NavPathStatus.None;
        return false;
    }

    /// <summary>Whether a complete path leads there. Where none does, this is much faster than to search for it.</summary>
    public static bool CanReach(Vector3 from, Vector3 to, int areas) => Mesh != null && Mesh.CanReach(from, to, areas);

    /// <summary>Finds a path that leads all the way to the target. Returns false when there is none.</summary>
    public static bool FindWholePath(Vector3 from, Vector3 to, int areas, NavPath path) => Mesh != null && Mesh.FindWholePath(from, to, areas, path);

    /// <summary>Finds the nearest edge of the walkable ground.</summary>
    public static bool NearestEdge(Vector3 position, int areas, out NavHit hit)
    {
        hit = default;
        return Mesh != null && Mesh.NearestEdge(position, areas, out hit);
    }

    /// <summary>Goes straight over the mesh. Returns true when an edge stops the movement before the target.</summary>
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

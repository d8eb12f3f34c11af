namespace Engine.UI;

/// <summary>
/// Rebuilds what has changed in this frame: first layouts, then meshes and materials. If the rebuild itself causes further changes, these are handled
/// in a few more rounds. The rest waits for the next frame, so that this can't go on forever.
/// </summary>
internal static class GraphicRebuild
{
    private const int MostRounds = 4;

    private static readonly List<Graphic> s_active = [];
    private static List<Graphic> s_dirty = [];
    private static List<Graphic> s_building = [];

    public static IReadOnlyList<Graphic> Active => s_active;

    public static void Join(Graphic graphic)
    {
        graphic.ActiveIndex = s_active.Count;
        s_active.Add(graphic);
    }

    public static void Leave(Graphic graphic)
    {
        // Some graphics get their mesh from another one and were never added.
        if (graphic.ActiveIndex >= s_active.Count || s_active[graphic.ActiveIndex] != graphic)
            return;
        var last = s_active[^1];
        s_active[graphic.ActiveIndex] = last;
        last.ActiveIndex = graphic.ActiveIndex;
        s_active.RemoveAt(s_active.Count - 1);
    }

    public static void Add(Graphic graphic) => s_dirty.Add(graphic);

    public static void Run()
    {
        for (int round = 0; round < MostRounds; round++)
        {
            LayoutRebuild.Run();
            if (s_dirty.Count == 0)
                break;
            (s_dirty, s_building) = (s_building, s_dirty);
            foreach (var graphic in s_building)
                Build(graphic);
            s_building.Clear();
        }
        RectMask.UpdateAll();
    }

    private static void Build(Graphic graphic)
    {
        try
        {
            graphic.Rebuild();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{graphic.Owner.Path}: the graphic could not be built");
        }
    }
}

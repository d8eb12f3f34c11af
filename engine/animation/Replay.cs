namespace Engine.Animation;

/// <summary>Makes an object that is used again begin as a fresh copy would. Showing it alone lets its animations go on where they were.</summary>
public static class Replay
{
    private static readonly Stack<List<IReplayed>> s_lists = [];

    /// <summary>Sets the animators, clip players and tweens at and below an object back; what plays by itself plays again.</summary>
    public static void FromStart(SceneObject root)
    {
        // What a rewound tween calls may replay another object.
        var found = s_lists.TryPop(out var spare) ? spare : [];
        root.GetComponentsInChildren(found, includeInactive: true);
        foreach (var part in found)
            part.ReplayFromStart();
        found.Clear();
        s_lists.Push(found);
    }
}

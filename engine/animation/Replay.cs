namespace Engine.Animation;

/// <summary>Resets the animations of an object that is used again. Otherwise they would continue where they had stopped.</summary>
public static class Replay
{
    private static readonly Stack<List<IReplayed>> s_lists = [];

    /// <summary>
    /// Resets the animators, clip players and tweens of an object and everything below it. Those that start by themselves start again.
    /// </summary>
    public static void FromStart(SceneObject root)
    {
        // A tween's event may call this method for another object, so each call uses its own list.
        var found = s_lists.TryPop(out var spare) ? spare : [];
        root.GetComponentsInChildren(found, includeInactive: true);
        foreach (var part in found)
            part.ReplayFromStart();
        found.Clear();
        s_lists.Push(found);
    }
}

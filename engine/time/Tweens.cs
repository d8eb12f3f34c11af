using System.Numerics;

namespace Engine;

/// <summary>Creates tweens and advances them in each frame.</summary>
public static class Tweens
{
    private static readonly List<Tween> s_running = [];

    public static Tween Float(float from, float to, float seconds, Action<float> set)
        => Start(new Tween<float>(from, to, seconds, static (a, b, t) => a + (b - a) * t, set));

    public static Tween Vector(Vector3 from, Vector3 to, float seconds, Action<Vector3> set)
        => Start(new Tween<Vector3>(from, to, seconds, static (a, b, t) => a + (b - a) * t, set));

    public static Tween Colour(Color from, Color to, float seconds, Action<Color> set)
        => Start(new Tween<Color>(from, to, seconds, static (a, b, t) => a + (b + a * -1) * t, set));

    /// <summary>Moves a point along straight lines through the given points, at a constant speed.</summary>
    public static Tween Path(IReadOnlyList<Vector3> points, float seconds, Action<Vector3> set)
    {
        var path = new PolylinePath(points);
        return Float(0, path.Length, seconds, distance => set(path.PointAt(distance)));
    }

    private static Tween Start(Tween tween)
    {
        Join(tween);
        return tween;
    }

    internal static void Join(Tween tween)
    {
        if (tween.IsListed)
            return;
        tween.IsListed = true;
        s_running.Add(tween);
    }

    internal static void Run()
    {
        // Tweens that are started by these callbacks begin in the next frame.
        int count = s_running.Count, kept = 0;
        for (int i = 0; i < count; i++)
        {
            var tween = s_running[i];
            if (Advance(tween))
                s_running[kept++] = tween;
            else
                tween.IsListed = false;
        }
        s_running.RemoveRange(kept, count - kept);
    }

    private static bool Advance(Tween tween)
    {
        try
        {
            return tween.Advance();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "a tween failed");
            tween.Kill();
            return false;
        }
    }

    /// <summary>Kills all tweens of a target (see <see cref="Tween.For"/>).</summary>
    public static void KillAll(object target)
    {
        foreach (var tween in s_running)
            if (Equals(tween.Target, target))
                tween.Kill();
    }

    /// <summary>Lets all running tweens of a target jump to their end.</summary>
    /// <param name="tells">Whether the tweens' actions are called.</param>
    public static void CompleteAll(object target, bool tells = true)
    {
        for (int i = s_running.Count - 1; i >= 0; i--)
            if (s_running[i].IsPlaying && Equals(s_running[i].Target, target))
                s_running[i].Complete(tells);
    }

    internal static void KillAll()
    {
        foreach (var tween in s_running)
            tween.Kill();
    }
}

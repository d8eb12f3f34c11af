using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Base of everything that has a name and can be destroyed: scene objects, components and assets.
/// A destroyed object may still be referenced; ask <see cref="Life.IsAlive"/> before using a kept reference.
/// </summary>
public abstract class EngineObject
{
    private static int s_lastInstanceId;

    protected EngineObject(string name = "") => Name = name;

    public virtual string Name { get; set; }

    /// <summary>Unique in this process and never reused.</summary>
    public int InstanceId { get; } = Interlocked.Increment(ref s_lastInstanceId);

    public bool IsDestroyed { get; protected private set; }

    internal bool WaitsForDestroy { get; set; }

    public override string ToString() => $"{Name} ({GetType().Name})";
}

public static class Life
{
    /// <summary>False for null and for anything destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this EngineObject? o) => o is { IsDestroyed: false };

    /// <summary>The object itself while it lives, otherwise null, so that `?.` and `??` see destroyed things as missing.</summary>
    public static T? OrNull<T>(this T? o) where T : EngineObject => o is { IsDestroyed: false } ? o : null;
}

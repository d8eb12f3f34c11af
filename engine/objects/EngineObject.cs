using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// The base of everything that has a name and can be destroyed: scene objects, components and assets. There can still be references to a destroyed
/// object, so check <see cref="Life.IsAlive"/> before using a stored reference.
/// </summary>
public abstract class EngineObject
{
    private static int s_lastInstanceId;

    protected EngineObject(string name = "") => Name = name;

    public virtual string Name { get; set; }

    /// <summary>A unique number. It is never used again while the program runs.</summary>
    public int InstanceId { get; } = Interlocked.Increment(ref s_lastInstanceId);

    public bool IsDestroyed { get; protected private set; }

    internal bool WaitsForDestroy { get; set; }

    public override string ToString() => $"{Name} ({GetType().Name})";
}

public static class Life
{
    /// <summary>False when the object is null or destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this EngineObject? o) => o is { IsDestroyed: false };

    /// <summary>Returns null when the object is destroyed, so that the operators `?.` and `??` can be used.</summary>
    public static T? OrNull<T>(this T? o) where T : EngineObject => o is { IsDestroyed: false } ? o : null;
}

using System.Numerics;

namespace Engine.Physics;

/// <summary>
/// Contains all enabled colliders and keeps their positions up to date. Only for the main thread, except <see cref="RefreshLater"/>.
/// </summary>
public static class PhysicsWorld
{
    private static readonly ColliderTree s_solids = new();
    private static readonly ColliderTree s_triggers = new();
    private static readonly List<Collider> s_changed = [];

    static PhysicsWorld()
    {
        FrameLoop.Register(FramePhase.FixedPhysics, 10, "triggers", Triggers.Run);
        FrameLoop.Register(FramePhase.Update, -20, "pointer on colliders", ColliderPointer.Run);
    }

    /// <summary>The acceleration in metres per second squared.</summary>
    public static Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

    /// <summary>Whether queries hit triggers when they don't specify it.</summary>
    public static bool CastsHitTriggers { get; set; } = true;

    /// <summary>The layers whose colliders don't stop a character controller. Queries still hit them.</summary>
    public static int LayersCharactersPass { get; set; }

    /// <summary>The layers whose colliders neither stop a body nor support its wheels.</summary>
    public static int LayersBodiesPass { get; set; }

    /// <summary>The layers whose characters stop a body. Bodies pass through all other characters.</summary>
    public static int LayersOfSolidCharacters { get; set; }

    internal static ColliderTree Solids
    {
        get
        {
            Refresh();
            return s_solids;
        }
    }

    internal static ColliderTree TriggerZones
    {
        get
        {
            Refresh();
            return s_triggers;
        }
    }

    internal static void Add(Collider collider)
    {
        Bodies.ColliderChanges++;
        collider.Refresh();
        collider.Leaf = TreeOf(collider).Add(collider, collider.Shape.Bounds);
        Triggers.NoteChange(collider);
    }

    internal static void Remove(Collider collider)
    {
        if (collider.Leaf < 0)
            return;
        Bodies.ColliderChanges++;
        TreeOf(collider).Remove(collider.Leaf);
        collider.Leaf = -1;
        Triggers.NoteChange(collider);
    }

    /// <summary>
    /// Marks a collider whose position must be updated before the next query. Can be called on any thread, but not while the main one runs queries.
    /// </summary>
    internal static void RefreshLater(Collider collider)
    {
        lock (s_changed)
        {
            if (collider.IsWaitingForRefresh)
                return;
            collider.IsWaitingForRefresh = true;
            s_changed.Add(collider);
        }
    }

    private static ColliderTree TreeOf(Collider collider) => collider.IsTrigger ? s_triggers : s_solids;

    private static void Refresh()
    {
        if (s_changed.Count == 0)
            return;
        for (int i = 0; i < s_changed.Count; i++)
        {
            Collider collider = s_changed[i];
            collider.IsWaitingForRefresh = false;
            if (collider.Leaf < 0)
                continue;
            collider.Refresh();
            TreeOf(collider).Move(collider.Leaf, collider.Shape.Bounds);
            Triggers.NoteChange(collider);
        }
        s_changed.Clear();
    }
}

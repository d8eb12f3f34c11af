using System.Numerics;

namespace Engine.Physics;

/// <summary>Knows every collider that is switched on and keeps each at its present place. Main thread only, except <see cref="RefreshLater"/>.</summary>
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

    /// <summary>Metres per second, each second.</summary>
    public static Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

    /// <summary>What casts do with triggers when they don't say.</summary>
    public static bool CastsHitTriggers { get; set; } = true;

    /// <summary>A mask of the layers whose colliders do not stop a character controller. Casts still meet them.</summary>
    public static int LayersCharactersPass { get; set; }

    /// <summary>A mask of the layers whose colliders neither stop a body nor carry its wheels.</summary>
    public static int LayersBodiesPass { get; set; }

    /// <summary>A mask of the layers whose characters stop a body. All others let it through.</summary>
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

    /// <summary>Notes a collider whose place must be read again before the next cast. On any thread, but never while the main thread reads.</summary>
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

namespace Engine;

/// <summary>Contains all scene objects, the lists of components to update, and the objects to be destroyed. The frame loop calls it.</summary>
public static class SceneWorld
{
    private static readonly UpdateList s_fixedUpdates = new(0, nameof(Component.OnFixedUpdate), static c => c.OnFixedUpdate());
    private static readonly UpdateList s_updates = new(1, nameof(Component.OnUpdate), static c => c.OnUpdate());
    private static readonly UpdateList s_lateUpdates = new(2, nameof(Component.OnLateUpdate), static c => c.OnLateUpdate());
    private static readonly List<Component> s_toStart = [];
    private static readonly List<Component> s_starting = [];
    private static readonly List<EngineObject> s_toDestroy = [];
    private static readonly List<Transform> s_roots = [];

    /// <summary>True as soon as the application begins to close, before any callback is called for it.</summary>
    public static bool IsQuitting { get; private set; }

    public static IReadOnlyList<Transform> Roots => s_roots;

    internal static List<Transform> RootList => s_roots;

    internal static void Add(Component component)
    {
        var overridden = component.Class.Overridden;
        if (!component.Started)
        {
            if ((overridden & (Callbacks.Started | Callbacks.FixedUpdate | Callbacks.Update | Callbacks.LateUpdate)) != 0)
                s_toStart.Add(component);
            return;
        }
        JoinUpdates(component, overridden);
    }

    private static void JoinUpdates(Component component, Callbacks overridden)
    {
        if ((overridden & Callbacks.FixedUpdate) != 0)
            s_fixedUpdates.Add(component);
        if ((overridden & Callbacks.Update) != 0)
            s_updates.Add(component);
        if ((overridden & Callbacks.LateUpdate) != 0)
            s_lateUpdates.Add(component);
    }

    internal static void Remove(Component component)
    {
        if (!component.Started)
        {
            s_toStart.Remove(component);
            return;
        }
        s_fixedUpdates.Remove(component);
        s_updates.Remove(component);
        s_lateUpdates.Remove(component);
    }

    internal static void RunStarts()
    {
        while (s_toStart.Count > 0)
        {
            s_starting.AddRange(s_toStart);
            s_toStart.Clear();
            s_starting.Sort(ComponentClass.CallOrder);
            for (int i = 0; i < s_starting.Count; i++)
                StartOne(s_starting[i]);
            s_starting.Clear();
        }
    }

    private static void StartOne(Component component)
    {
        // The OnStarted of another component may have disabled this one. It is then started when it is enabled again.
        if (component.Started || !component.IsActiveAndEnabled)
            return;
        component.Started = true;
        JoinUpdates(component, component.Class.Overridden);
        component.Guard(static c => c.OnStarted(), nameof(Component.OnStarted));
    }

    internal static void RunFixedUpdates()
    {
        RunStarts();
        s_fixedUpdates.Run();
    }

    internal static void RunUpdates()
    {
        RunStarts();
        s_updates.Run();
    }

    internal static void RunLateUpdates()
    {
        // Objects created during the updates get their OnStarted and late update before they are drawn for the first time.
        RunStarts();
        s_lateUpdates.Run();
    }

    internal static void DestroyLater(EngineObject o)
    {
        if (o.IsDestroyed || o.WaitsForDestroy)
            return;
        o.WaitsForDestroy = true;
        s_toDestroy.Add(o);
    }

    internal static void RunDestroys()
    {
        for (int i = 0; i < s_toDestroy.Count; i++)
        {
            switch (s_toDestroy[i])
            {
                case SceneObject o: o.DestroyNow(); break;
                case Component c: c.DestroyNow(); break;
            }
        }
        s_toDestroy.Clear();
    }

    /// <summary>Calls an action for every component, including those on inactive objects.</summary>
    public static void ForEachComponent(Action<Component> action)
    {
        var all = new List<Component>();
        foreach (var root in s_roots.ToArray())
            root.Owner.GetComponentsInChildren(all, includeInactive: true);
        foreach (var component in all)
            if (component.IsAlive())
                action(component);
    }

    internal static void NotifyFocus(bool focused) => Notify(Callbacks.FocusChanged, c => c.OnFocusChanged(focused), nameof(Component.OnFocusChanged));

    internal static void NotifyPause(bool paused) => Notify(Callbacks.PauseChanged, c => c.OnPauseChanged(paused), nameof(Component.OnPauseChanged));

    private static void Notify(Callbacks flag, Action<Component> call, string name) => ForEachComponent(c =>
    {
        if (c.Class.Has(flag) && c.IsActiveAndEnabled)
            c.Guard(call, name);
    });

    /// <summary>Calls OnQuit on all components, then destroys all objects.</summary>
    internal static void Quit()
    {
        IsQuitting = true;
        Notify(Callbacks.Quit, static c => c.OnQuit(), nameof(Component.OnQuit));
        Clear();
    }

    /// <summary>Destroys all objects and clears all lists. Afterwards new objects can be created.</summary>
    public static void Clear()
    {
        DestroyRoots();
        s_toDestroy.Clear();
        s_toStart.Clear();
        s_fixedUpdates.Clear();
        s_updates.Clear();
        s_lateUpdates.Clear();
    }

    // Objects may create new ones when they are destroyed. These are destroyed in the next round. The number of rounds is limited, because some might
    // do so for ever.
    private static void DestroyRoots()
    {
        for (int round = 0; s_roots.Count > 0 && round < 10; round++)
        {
            var roots = s_roots.ToArray();
            for (int i = roots.Length - 1; i >= 0; i--)
            {
                roots[i].Owner.DestroyNow();
                s_roots.Remove(roots[i]);
            }
        }
        if (s_roots.Count == 0)
            return;
        Log.Error($"Still made anew while the world is cleared: {string.Join(", ", s_roots.Select(r => r.Name))}");
        s_roots.Clear();
    }

    internal static void Reopen() => IsQuitting = false;
}

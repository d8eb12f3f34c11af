namespace Engine.UI;

// Finding who takes an event, and telling them.
public static partial class EventSystem
{
    private static readonly Stack<List<IEventHandler>> s_spareLists = new();

    /// <summary>Calls every working component of an object that takes this kind of event.</summary>
    /// <returns>Whether there was any.</returns>
    public static bool Execute<T>(SceneObject? target, PointerEvent? e, Action<T, PointerEvent?> call) where T : class, IEventHandler
    {
        if (!target.IsAlive() || !target.IsActive)
            return false;

        var handlers = s_spareLists.TryPop(out var spare) ? spare : [];
        for (int i = 0; i < target.ComponentCount; i++)
            if (target.GetComponentAt(i) is T and Component { IsActiveAndEnabled: true } handler)
                handlers.Add((IEventHandler)(object)handler);
        bool any = handlers.Count > 0;
        foreach (var handler in handlers)
            Call((T)handler, e, call);
        handlers.Clear();
        s_spareLists.Push(handlers);
        return any;
    }

    private static void Call<T>(T handler, PointerEvent? e, Action<T, PointerEvent?> call) where T : class
    {
        // An earlier handler may have destroyed this one.
        if (handler is Component component && !component.IsAlive())
            return;
        try
        {
            call(handler, e);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{(handler as Component)?.Owner.Path}: {handler.GetType().Name} failed to handle {typeof(T).Name}");
        }
    }

    /// <summary>Gives an event to an object or to the nearest one above that takes its kind.</summary>
    /// <returns>The object that took it.</returns>
    public static SceneObject? ExecuteUpwards<T>(SceneObject? from, PointerEvent? e, Action<T, PointerEvent?> call) where T : class, IEventHandler
    {
        var handler = FindHandler<T>(from);
        Execute(handler, e, call);
        return handler;
    }

    /// <summary>The object itself or the nearest above with a working component that takes this kind of event.</summary>
    public static SceneObject? FindHandler<T>(SceneObject? from) where T : class, IEventHandler
    {
        for (var at = from.OrNull()?.Transform; at != null; at = at.Parent)
            for (int i = 0; i < at.Owner.ComponentCount; i++)
                if (at.Owner.GetComponentAt(i) is T and Component { IsActiveAndEnabled: true })
                    return at.Owner;
        return null;
    }
}

namespace Engine.UI;

// The part that finds the receivers of an event and calls them.
public static partial class EventSystem
{
    private static readonly Stack<List<IEventHandler>> s_spareLists = new();

    /// <summary>Calls all enabled components of an object that handle this type of event.</summary>
    /// <returns>True if there was any.</returns>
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

    /// <summary>Sends an event to the object, or else to the nearest object above it that handles this type of event.</summary>
    /// <returns>The object that handled the event, or null.</returns>
    public static SceneObject? ExecuteUpwards<T>(SceneObject? from, PointerEvent? e, Action<T, PointerEvent?> call) where T : class, IEventHandler
    {
        var handler = FindHandler<T>(from);
        Execute(handler, e, call);
        return handler;
    }

    /// <summary>Returns the object itself or the nearest one above it that has an enabled component for this type of event.</summary>
    public static SceneObject? FindHandler<T>(SceneObject? from) where T : class, IEventHandler
    {
        for (var at = from.OrNull()?.Transform; at != null; at = at.Parent)
            for (int i = 0; i < at.Owner.ComponentCount; i++)
                if (at.Owner.GetComponentAt(i) is T and Component { IsActiveAndEnabled: true })
                    return at.Owner;
        return null;
    }
}

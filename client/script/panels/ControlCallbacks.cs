using Engine.Scripting;

namespace Client.Script;

/// <summary>The script functions for one kind of control. Each control can have one function.</summary>
public sealed class ControlCallbacks
{
    private readonly Dictionary<int, (ScriptFunction Function, Action Detach)> m_Functions = [];

    /// <summary>Sets a control's function and attaches its listener. Throws when the control already has a function.</summary>
    public void Add(Component control, ScriptFunction function, Action attach, Action detach)
    {
        if (!m_Functions.TryAdd(control.InstanceId, (function, detach)))
            throw new ArgumentException($"{control.Owner.Name} has a script function already; remove it first.");
        attach();
    }

    public void Remove(Component? control)
    {
        if (!control.IsAlive() || !m_Functions.Remove(control.InstanceId, out var bound))
            return;
        bound.Detach();
        // Several controls, such as the items of a list, can share a function. It is released with the last of them.
        if (!m_Functions.Values.Any(other => other.Function == bound.Function))
            bound.Function.Release();
    }

    public void Clear()
    {
        foreach (var (function, detach) in m_Functions.Values)
        {
            detach();
            function.Release();
        }
        m_Functions.Clear();
    }
}

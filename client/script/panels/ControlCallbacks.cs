using Engine.Scripting;

namespace Client.Script;

/// <summary>The script functions bound to controls of one kind. A control takes one function at a time.</summary>
public sealed class ControlCallbacks
{
    private readonly Dictionary<int, (ScriptFunction Function, Action Detach)> m_Functions = [];

    /// <summary>Keeps the function and has its listener attached. Throws when the control has a function already.</summary>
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
        // All items of a list are bound to one function, which is released with the last of them.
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

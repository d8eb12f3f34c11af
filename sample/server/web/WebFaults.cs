namespace Sample.Server;

/// <summary>The faults that wait to happen.</summary>
public sealed class WebFaults
{
    private readonly List<(string Part, WebFault Fault, int Left)> _planned = [];

    /// <summary>The next answers to addresses that contain a text go wrong.</summary>
    public void Plan(string part, WebFault fault, int times = int.MaxValue)
    {
        lock (_planned)
            _planned.Add((part, fault, times));
    }

    public void Clear()
    {
        lock (_planned)
            _planned.Clear();
    }

    internal WebFault? Take(string path)
    {
        lock (_planned)
        {
            int found = _planned.FindIndex(plan => path.Contains(plan.Part, StringComparison.Ordinal));
            if (found < 0)
                return null;
            var (part, fault, left) = _planned[found];
            if (left > 1)
                _planned[found] = (part, fault, left - 1);
            else
                _planned.RemoveAt(found);
            return fault;
        }
    }
}

namespace Sample.Server;

/// <summary>The errors that are planned for the next answers.</summary>
public sealed class WebFaults
{
    private readonly List<(string Part, WebFault Fault, int Left)> _planned = [];

    /// <summary>Lets the next answers fail whose address contains a text.</summary>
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

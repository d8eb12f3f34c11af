using System.Collections.Concurrent;

namespace Engine.Rendering;

/// <summary>
/// The number that stands for the name of a shader property. A string converts to it, which needs a lookup; keep the id in a static field where a
/// value is set often.
/// </summary>
public readonly record struct PropertyId(int Number)
{
    private static readonly ConcurrentDictionary<string, int> s_numbers = new();
    private static readonly List<string> s_names = [];

    public PropertyId(string name) : this(Find(name))
    {
    }

    public string Name
    {
        get
        {
            lock (s_names)
                return s_names[Number];
        }
    }

    public static implicit operator PropertyId(string name) => new(name);

    public static implicit operator PropertyId(int number) => new(number);

    public override string ToString() => Name;

    private static int Find(string name)
    {
        if (s_numbers.TryGetValue(name, out int number))
            return number;

        lock (s_names)
        {
            if (s_numbers.TryGetValue(name, out number))
                return number;
            number = s_names.Count;
            s_names.Add(name);
            s_numbers[name] = number;
            return number;
        }
    }
}

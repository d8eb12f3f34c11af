using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine.Device;

/// <summary>
/// Compiles methods and what they call. Generic code is compiled for each structure that it works with, as in a list of them, and only the
/// calls tell for which.
/// </summary>
internal sealed class CodePreparation
{
    // Generic code may call itself with ever larger types.
    private const int MostSteps = 12;

    private readonly HashSet<MethodBase> _known = [];
    private readonly Queue<(MethodBase Method, int Steps)> _callers = new();

    public void Run(IEnumerable<MethodBase> methods)
    {
        foreach (var method in methods)
            Add(method, steps: 0);
        while (_callers.TryDequeue(out var caller))
            if (caller.Steps < MostSteps)
                AddCalls(caller.Method, caller.Steps + 1);
    }

    private void AddCalls(MethodBase caller, int steps)
    {
        try
        {
            foreach (var called in MethodCalls.In(caller))
                if (!ComesCompiled(called))
                    Add(called, steps);
        }
        catch (Exception)
        {
            // It names something that this machine lacks.
        }
    }

    /// <summary>The runtime's own code does, except where it works with structures of the program's choice.</summary>
    private static bool ComesCompiled(MethodBase method)
        => method.DeclaringType?.Namespace?.StartsWith(nameof(System), StringComparison.Ordinal) == true && !Array.Exists(ChosenTypes(method), type => type.IsValueType);

    private static Type[] ChosenTypes(MethodBase method) => [.. method.DeclaringType?.GetGenericArguments() ?? [], .. method.IsGenericMethod ? method.GetGenericArguments() : []];

    private void Add(MethodBase method, int steps)
    {
        if (method.IsAbstract || method.ContainsGenericParameters || !_known.Add(method))
            return;
        _callers.Enqueue((method, steps));
        Compile(method);
        if (method.DeclaringType?.TypeInitializer is { } initializer)
            Add(initializer, steps);
    }

    private static void Compile(MethodBase method)
    {
        try
        {
            // The runtime passes over a method that only fills an interface, such as the steps of a routine, until it has an address.
            if (method.IsFinal)
                method.MethodHandle.GetFunctionPointer();
            RuntimeHelpers.PrepareMethod(method.MethodHandle, Array.ConvertAll(ChosenTypes(method), type => type.TypeHandle));
        }
        catch (Exception)
        {
            // Its body is the runtime's own, or nothing that this machine can run. Whoever needs it will hear of it.
        }
    }
}

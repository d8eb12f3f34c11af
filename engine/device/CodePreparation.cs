using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine.Device;

/// <summary>
/// Compiles methods and everything that they call. The calls must be followed because generic code is compiled separately for each struct type, and
/// only a call shows which types are used.
/// </summary>
internal sealed class CodePreparation
{
    // Limits the depth, because a generic method may call itself with ever more complex types.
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
            // The method refers to something that doesn't exist on this computer.
        }
    }

    /// <summary>The runtime's own methods are already compiled, except generic ones that are used with the program's structs.</summary>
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
            // The runtime skips methods that only implement an interface, such as the steps of an iterator, until their address is requested.
            if (method.IsFinal)
                method.MethodHandle.GetFunctionPointer();
            RuntimeHelpers.PrepareMethod(method.MethodHandle, Array.ConvertAll(ChosenTypes(method), type => type.TypeHandle));
        }
        catch (Exception)
        {
            // The method has no compilable body, or can't run on this computer. Whoever calls it will get the exception.
        }
    }
}

/*
 * Finds constructors, methods and static fields of one type by reflection and invokes them with
 * loosely typed arguments. Create and Call try the candidates in turn: Fit checks and converts the
 * arguments, then Guarded makes the call and turns an exception of the called member into a
 * PlatformException. As converts the untyped result for the caller. A request that matches no
 * member also ends in a PlatformException.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Device;

/// <summary>Calls the members of a platform class by their name and arguments.</summary>
internal sealed class PlatformClass(string name, Type type)
{
    /// <summary>
    /// Filled only by Of, so each type's methods are grouped once for callers that come through it.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, PlatformClass> s_known = new();
    private readonly ILookup<string, MethodInfo> _methods = type
        .GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static)
        .Where(method => method.DeclaringType != typeof(object))
        .ToLookup(method => method.Name);

    public static PlatformClass Of(Type type) => s_known.GetOrAdd(type, static type => new PlatformClass(type.Name, type));

    /// <summary>Converts a result to the requested type. A text or object may be null, a number or bool may not.</summary>
    public static T As<T>(object? value, string member)
    {
        if (value is T right)
            return right;
        // Any other non-null result is wrapped, so that the game can hold it as a PlatformObject.
        if (typeof(T) == typeof(PlatformObject) && value is not null)
            return (T)(object)new PlatformObject(value);
        // A boxed int can't be unboxed as long, so it is unboxed and widened first.
        if (typeof(T) == typeof(long) && value is int number)
            return (T)(object)(long)number;
        // Holds for reference types and nullable ones; null for an int falls through to the
        // exception.
        if (value is null && default(T) is null)
            return default!;
        throw new PlatformException($"{member} answers {value?.GetType().Name ?? "nothing"}, not {typeof(T).Name}");
    }

    public object Create(object?[] arguments)
    {
        foreach (ConstructorInfo constructor in type.GetConstructors())
            if (Fit(constructor.GetParameters(), arguments) is { } fitted)
                return Guarded(".ctor", () => constructor.Invoke(fitted))!;
        throw new PlatformException($"{name} is not created with {arguments.Length} such arguments");
    }

    public object? Call(object? target, string method, object?[] arguments)
    {
        // Without a target only static methods match, with one only instance methods. The first
        // overload that fits wins, without a search for a closer one.
        foreach (MethodInfo candidate in _methods[method])
            if (candidate.IsStatic == target is null && Fit(candidate.GetParameters(), arguments) is { } fitted)
                return Guarded(method, () => candidate.Invoke(target, fitted));
        // Asked only after no real method fitted, so existing methods take precedence.
        if (target is IPlatformNotices notices && notices.Takes(method))
            return null;
        throw new PlatformException($"{name} has no method {method} for {arguments.Length} such arguments");
    }

    public object? ReadStatic(string field) =>
        type.GetField(field, BindingFlags.Public | BindingFlags.Static) is { } found
            ? found.GetValue(null)
            : throw new PlatformException($"{name} has no field {field}");

    private object? Guarded(string method, Func<object?> call)
    {
        try
        {
            return call();
        }
        catch (TargetInvocationException e) when (e.InnerException is { } inner)
        {
            // Reflection wraps what the member throws; unwrapping it keeps the real message and
            // cause.
            throw new PlatformException($"{name}.{method}: {inner.Message}", inner);
        }
    }

    /// <summary>
    /// Returns a new array and leaves the caller's unchanged; null means that the arguments don't
    /// fit.
    /// </summary>
    private static object?[]? Fit(ParameterInfo[] parameters, object?[] arguments)
    {
        if (parameters.Length != arguments.Length)
            return null;
        var fitted = new object?[arguments.Length];
        for (int i = 0; i < arguments.Length; i++)
        {
            Type wanted = parameters[i].ParameterType;
            object? given = arguments[i] is PlatformObject wrapped ? wrapped.Target : arguments[i];
            if (given is int number && wanted == typeof(long))
                given = (long)number;
            // Null fits only reference types. Int to long is the sole number conversion, so an int
            // for a float parameter is refused.
            if (given is null ? wanted.IsValueType : !wanted.IsInstanceOfType(given))
                return null;
            fitted[i] = given;
        }
        return fitted;
    }
}

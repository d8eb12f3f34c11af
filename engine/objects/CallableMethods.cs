/*
 * Finds a marked method by the runtime class of the component, its name and the kind of the
 * argument, and runs it through a compiled delegate. Call gets the class's table from ClassOf,
 * which reads it by reflection once and keeps it, then lets Choose pick among the overloads. The
 * delegate unpacks the CallArgument into the parameter type of the method.
 */
using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>Calls methods of components by name. Only methods marked with <see cref="CallableAttribute"/> can be called.</summary>
public static class CallableMethods
{
    private delegate void Caller(Component target, in CallArgument argument);

    // A callable method. It is compiled at its first call, because most callable methods are never called.
    private sealed class Entry(MethodInfo method)
    {
        /// <summary>
        /// Set while the table of the class is built, so an unsupported signature throws at the
        /// first call to any method of that class, before the try block in Call.
        /// </summary>
        public CallArgumentKind Kind { get; } = KindOf(method);

        public Caller Call => field ??= Compile(method, Kind);
    }

    private static readonly Dictionary<Type, Dictionary<string, List<Entry>>> s_classes = [];

    /// <summary>Returns false when the component has no callable method with this name and type of argument.</summary>
    public static bool Call(Component target, string method, in CallArgument argument)
    {
        if (!ClassOf(target.GetType()).TryGetValue(method, out var entries))
            return false;
        if (Choose(entries, argument.Kind) is not { } entry)
            return false;
        try
        {
            // The delegate is compiled inside the try block too, so a failure there is logged like
            // one in the method itself.
            entry.Call(target, argument);
        }
        catch (Exception exception)
        {
            target.LogFailure(exception, method);
        }
        // True means that a method was found, even if it threw an exception.
        return true;
    }

    // Finds the method that fits best. A method without parameters accepts any argument. Int and float are interchangeable.
    private static Entry? Choose(List<Entry> entries, CallArgumentKind kind)
    {
        Entry? fitting = null;
        foreach (var entry in entries)
        {
            if (entry.Kind == kind)
                return entry;
            bool bothNumbers = entry.Kind is CallArgumentKind.Int or CallArgumentKind.Float && kind is CallArgumentKind.Int or CallArgumentKind.Float;
            // Remembers the first substitute but keeps looking for an exact match. With only an
            // int overload, the float 2.5 is accepted and arrives as 2; a text is accepted only by
            // a text method or one without parameters.
            if (bothNumbers || entry.Kind == CallArgumentKind.None)
                fitting ??= entry;
        }
        return fitting;
    }

    private static Dictionary<string, List<Entry>> ClassOf(Type type)
    {
        if (s_classes.TryGetValue(type, out var methods))
            return methods;

        methods = [];
        foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            // An override counts as callable when only the base method carries the attribute.
            if (method.GetCustomAttribute<CallableAttribute>(inherit: true) == null)
                continue;
            if (!methods.TryGetValue(method.Name, out var entries))
                methods[method.Name] = entries = [];
            entries.Add(new Entry(method));
        }
        // A class without callable methods is stored with an empty table, so it is not searched
        // again.
        return s_classes[type] = methods;
    }

    private static Caller Compile(MethodInfo method, CallArgumentKind kind)
    {
        var target = Expression.Parameter(typeof(Component));
        // The parameter must be by reference to match the in parameter of Caller.
        var argument = Expression.Parameter(typeof(CallArgument).MakeByRefType());
        // For example, the kind Float reads the property AsFloat. A method without parameters
        // ignores the argument.
        Expression[] values = kind == CallArgumentKind.None ? [] : [Expression.Property(argument, "As" + kind)];
        var call = Expression.Call(Expression.Convert(target, method.DeclaringType!), method, values);
        return Expression.Lambda<Caller>(call, target, argument).Compile();
    }

    private static CallArgumentKind KindOf(MethodInfo method) => method.GetParameters() switch
    {
        [] => CallArgumentKind.None,
        [{ ParameterType: var t }] when t == typeof(bool) => CallArgumentKind.Bool,
        [{ ParameterType: var t }] when t == typeof(int) => CallArgumentKind.Int,
        [{ ParameterType: var t }] when t == typeof(float) => CallArgumentKind.Float,
        [{ ParameterType: var t }] when t == typeof(string) => CallArgumentKind.Text,
        _ => throw new NotSupportedException($"{method.DeclaringType}.{method.Name} is marked as callable but takes more than one bool, int, float or text"),
    };
}

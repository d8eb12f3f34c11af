using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>Calls methods of components by name. Only methods marked <see cref="CallableAttribute"/> can be reached.</summary>
public static class CallableMethods
{
    private delegate void Caller(Component target, in CallArgument argument);

    private readonly record struct Entry(CallArgumentKind Kind, Caller Call);

    private static readonly Dictionary<Type, Dictionary<string, List<Entry>>> s_classes = [];

    /// <summary>False when the component has no callable method of that name and kind of argument.</summary>
    public static bool Call(Component target, string method, in CallArgument argument)
    {
        if (!ClassOf(target.GetType()).TryGetValue(method, out var entries))
            return false;
        if (Choose(entries, argument.Kind) is not { } call)
            return false;
        try
        {
            call(target, argument);
        }
        catch (Exception exception)
        {
            target.LogFailure(exception, method);
        }
        return true;
    }

    // A method without argument takes any call; numbers fit each other.
    private static Caller? Choose(List<Entry> entries, CallArgumentKind kind)
    {
        Caller? fitting = null;
        foreach (var entry in entries)
        {
            if (entry.Kind == kind)
                return entry.Call;
            bool bothNumbers = entry.Kind is CallArgumentKind.Int or CallArgumentKind.Float && kind is CallArgumentKind.Int or CallArgumentKind.Float;
            if (bothNumbers || entry.Kind == CallArgumentKind.None)
                fitting ??= entry.Call;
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
            if (method.GetCustomAttribute<CallableAttribute>(inherit: true) == null)
                continue;
            if (!methods.TryGetValue(method.Name, out var entries))
                methods[method.Name] = entries = [];
            entries.Add(Compile(type, method));
        }
        return s_classes[type] = methods;
    }

    private static Entry Compile(Type type, MethodInfo method)
    {
        var target = Expression.Parameter(typeof(Component));
        var argument = Expression.Parameter(typeof(CallArgument).MakeByRefType());
        var parameters = method.GetParameters();
        var kind = parameters.Length == 0 ? CallArgumentKind.None : KindOf(parameters, method);
        Expression[] values = kind == CallArgumentKind.None ? [] : [Expression.Property(argument, "As" + kind)];
        var call = Expression.Call(Expression.Convert(target, type), method, values);
        return new Entry(kind, Expression.Lambda<Caller>(call, target, argument).Compile());
    }

    private static CallArgumentKind KindOf(ParameterInfo[] parameters, MethodInfo method) => parameters switch
    {
        [{ ParameterType: var t }] when t == typeof(bool) => CallArgumentKind.Bool,
        [{ ParameterType: var t }] when t == typeof(int) => CallArgumentKind.Int,
        [{ ParameterType: var t }] when t == typeof(float) => CallArgumentKind.Float,
        [{ ParameterType: var t }] when t == typeof(string) => CallArgumentKind.Text,
        _ => throw new NotSupportedException($"{method.DeclaringType}.{method.Name} is marked as callable but takes more than one bool, int, float or text"),
    };
}

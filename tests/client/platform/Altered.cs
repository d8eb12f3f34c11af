using System.Reflection;

namespace Tests;

/// <summary>A service that answers some of its operations as a test wants and passes the others on.</summary>
public class Altered<T> : DispatchProxy where T : class
{
    private T? _service;
    private Dictionary<string, Func<object?[], object?>> _answers = [];

    public static T Of(T service, Dictionary<string, Func<object?[], object?>> answers)
    {
        var altered = Create<T, Altered<T>>();
        var self = (Altered<T>)(object)altered;
        (self._service, self._answers) = (service, answers);
        return altered;
    }

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        => _answers.TryGetValue(targetMethod!.Name, out var answer) ? answer(args ?? []) : targetMethod.Invoke(_service, args);
}

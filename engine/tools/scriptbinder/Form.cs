using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace ScriptBinder;

/// <summary>One way to call a method from a script: with a certain number of arguments.</summary>
internal sealed class Form
{
    private readonly bool _placeholders;

    /// <summary>How many parameters the script gives; those after them take their defaults.</summary>
    private readonly int _given;

    private Form(IMethodSymbol method, int given, bool placeholders)
    {
        Method = method;
        _given = given;
        _placeholders = placeholders;
        int self = method.IsStatic ? 0 : 1;
        Count = self + method.Parameters.Take(given).Count(TakesArgument);
    }

    public IMethodSymbol Method { get; }

    /// <summary>The script's arguments, the object itself included.</summary>
    public int Count { get; }

    /// <summary>Whether any number of further arguments may follow.</summary>
    public bool IsOpen => Method.Parameters.Any(parameter => IsRest(parameter.Type));

    public int Results => (Method.ReturnsVoid ? 0 : 1) + Method.Parameters.Count(parameter => parameter.RefKind == RefKind.Out);

    public static bool IsPassedOn(ITypeSymbol type) => type.Name == "ScriptResults";

    /// <summary>
    /// Every way to call the methods. Scripts may pass a placeholder for each out parameter or leave them all out; where both
    /// ways have the same number of arguments, the one with placeholders holds.
    /// </summary>
    public static Form[] Of(IEnumerable<IMethodSymbol> methods)
    {
        var forms = methods.SelectMany(method => Of(method, placeholders: true)).ToList();
        foreach (var form in methods.SelectMany(method => Of(method, placeholders: false)))
        {
            if (forms.All(known => known.Count != form.Count))
                forms.Add(form);
        }
        return forms.ToArray();
    }

    private static IEnumerable<Form> Of(IMethodSymbol method, bool placeholders)
    {
        int required = method.Parameters.TakeWhile(parameter => !parameter.IsOptional).Count();
        for (int given = required; given <= method.Parameters.Length; given++)
            yield return new Form(method, given, placeholders);
    }

    public string Test()
    {
        var tests = Places().Where(place => place.Parameter.RefKind == RefKind.None)
            .Select(place => (Test: ValueKind.Of(place.Parameter.Type)!.Test, place.Index))
            .Where(place => place.Test != "IsAny")
            .Select(place => $"call.{place.Test}({place.Index})").ToArray();
        return tests.Length == 0 ? "true" : string.Join(" && ", tests);
    }

    public string Arguments()
    {
        var indices = Places().ToDictionary(place => place.Parameter.Ordinal, place => place.Index);
        return string.Join(", ", Method.Parameters.Select(parameter => Argument(parameter, indices)));
    }

    private static string Argument(IParameterSymbol parameter, Dictionary<int, int> indices)
    {
        string type = ValueKind.NameOf(parameter.Type);
        if (IsStack(parameter.Type))
            return "call.Stack";
        if (parameter.RefKind == RefKind.Out)
            return $"out {type} out_{parameter.Name}";
        if (indices.TryGetValue(parameter.Ordinal, out int index))
            return $"call.{ValueKind.Of(parameter.Type)!.Reader}({index})";
        object? value = parameter.ExplicitDefaultValue;
        return value == null ? $"default({type})" : $"({type})({SymbolDisplay.FormatPrimitive(value, quoteStrings: true, useHexadecimalNumbers: false)})";
    }

    private static bool IsStack(ITypeSymbol type) => type.Name == "ScriptStack";

    private static bool IsRest(ITypeSymbol type) => type.Name == "ScriptArguments";

    private IEnumerable<(IParameterSymbol Parameter, int Index)> Places()
    {
        int index = Method.IsStatic ? 0 : 1;
        foreach (var parameter in Method.Parameters.Take(_given))
        {
            if (TakesArgument(parameter) || IsRest(parameter.Type))
                yield return (parameter, ++index);
        }
    }

    private bool TakesArgument(IParameterSymbol parameter) => !IsRest(parameter.Type) && !IsStack(parameter.Type) && (_placeholders || parameter.RefKind != RefKind.Out);
}

using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace ScriptBinder;

/// <summary>One way in which scripts can call a method, with a fixed number of arguments.</summary>
internal sealed class Form
{
    private const string PartsMark = "ScriptPartsAttribute";

    private readonly bool _placeholders;

    /// <summary>The constructor that creates the first parameter from several arguments. Null when the parameter is passed as a single one.</summary>
    private readonly IMethodSymbol? _maker;

    /// <summary>The parameters that the script passes, in order. Further parameters use their default values.</summary>
    private readonly IParameterSymbol[] _given;

    private Form(IMethodSymbol method, IMethodSymbol? maker, int given, bool placeholders)
    {
        Method = method;
        _maker = maker;
        _placeholders = placeholders;
        var own = method.Parameters.Take(given);
        _given = (maker == null ? own : maker.Parameters.Concat(own.Skip(1))).ToArray();
        int self = method.IsStatic ? 0 : 1;
        Count = self + _given.Count(TakesArgument);
    }

    public IMethodSymbol Method { get; }

    /// <summary>The number of arguments that the script passes, including the object itself.</summary>
    public int Count { get; }

    /// <summary>True when any number of further arguments may follow.</summary>
    public bool IsOpen => Method.Parameters.Any(parameter => IsRest(parameter.Type));

    public int Results
        => (Method.ReturnsVoid ? 0 : IsPassedOn(Method.ReturnType) ? Several : 1) + Method.Parameters.Count(parameter => parameter.RefKind == RefKind.Out);

    /// <summary>A method that returns its results on the stack may return any number. 2 stands for all numbers above 1.</summary>
    private const int Several = 2;

    public static bool IsPassedOn(ITypeSymbol type) => type.Name == "ScriptResults";

    /// <summary>
    /// Returns all forms of the given methods. Scripts may pass a placeholder for each out parameter or leave them all out. When a form without
    /// placeholders has the same number of arguments as one with them, only the one with placeholders is used.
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

    /// <summary>The number of forms of a method, not counting those without placeholders.</summary>
    public static int CountOf(IMethodSymbol method) => Of(method, placeholders: true).Count();

    /// <summary>The constructors for the first parameter, if scripts pass it as several arguments.</summary>
    public static IMethodSymbol[] MakersOf(IMethodSymbol method)
    {
        if (method.Parameters.FirstOrDefault()?.Type is not INamedTypeSymbol type || !IsInParts(type))
            return new IMethodSymbol[0];
        return type.InstanceConstructors.Where(maker => maker.DeclaredAccessibility == Accessibility.Public && maker.Parameters.Length > 0).ToArray();
    }

    public static bool IsInParts(ITypeSymbol type) => type.GetAttributes().Any(mark => mark.AttributeClass?.Name == PartsMark);

    private static IEnumerable<Form> Of(IMethodSymbol method, bool placeholders)
    {
        int required = method.Parameters.TakeWhile(parameter => !parameter.IsOptional).Count();
        foreach (var maker in MakersOf(method).DefaultIfEmpty(null))
        {
            for (int given = required; given <= method.Parameters.Length; given++)
                yield return new Form(method, maker, given, placeholders);
        }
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
        var indices = Places().ToDictionary<(IParameterSymbol Parameter, int Index), ISymbol, int>(
            place => place.Parameter, place => place.Index, SymbolEqualityComparer.Default);
        var arguments = Method.Parameters.Select(parameter => Argument(parameter, indices));
        if (_maker != null)
        {
            string parts = string.Join(", ", _maker.Parameters.Select(parameter => Argument(parameter, indices)));
            arguments = arguments.Skip(1).Prepend($"new {ValueKind.NameOf(_maker.ContainingType)}({parts})");
        }
        return string.Join(", ", arguments);
    }

    private static string Argument(IParameterSymbol parameter, Dictionary<ISymbol, int> indices)
    {
        string type = ValueKind.NameOf(parameter.Type);
        if (IsStack(parameter.Type))
            return "call.Stack";
        if (parameter.RefKind == RefKind.Out)
            return $"out {type} out_{parameter.Name}";
        if (indices.TryGetValue(parameter, out int index))
            return $"call.{ValueKind.Of(parameter.Type)!.Reader}({index})";
        object? value = parameter.ExplicitDefaultValue;
        return value == null ? $"default({type})" : $"({type})({SymbolDisplay.FormatPrimitive(value, quoteStrings: true, useHexadecimalNumbers: false)})";
    }

    private static bool IsStack(ITypeSymbol type) => type.Name == "ScriptStack";

    private static bool IsRest(ITypeSymbol type) => type.Name == "ScriptArguments";

    private IEnumerable<(IParameterSymbol Parameter, int Index)> Places()
    {
        int index = Method.IsStatic ? 0 : 1;
        foreach (var parameter in _given)
        {
            if (TakesArgument(parameter) || IsRest(parameter.Type))
                yield return (parameter, ++index);
        }
    }

    private bool TakesArgument(IParameterSymbol parameter) => !IsRest(parameter.Type) && !IsStack(parameter.Type) && (_placeholders || parameter.RefKind != RefKind.Out);
}

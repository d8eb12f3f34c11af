/*
 * Produces binding source for marked classes while their project is compiled. Initialize sets up
 * two steps: Write hands each marked symbol to a ClassWriter, which returns a ClassBinding, and
 * the output callback turns its problems into compile errors and its text into a source file.
 * ClassBinding and Problem carry the results from the first step to the second, because only the
 * callback's context can report and add sources.
 */
using System.Collections.Immutable;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace ScriptBinder;

/// <summary>
/// Generates the binding between scripts and each class that is marked with [ScriptClass]. It runs when the project of that class is compiled.
/// </summary>
[Generator]
public sealed class BindingGenerator : IIncrementalGenerator
{
    private const string Mark = "Engine.Scripting.ScriptClassAttribute";

    private static readonly DiagnosticDescriptor s_unknownType = new(
        "SCRIPT001",
        "Type unknown to scripts",
        "{0}: scripts can neither pass nor receive {1}; mark the member [ScriptHidden] or change the type",
        "Scripts",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // The predicate lets every node with the attribute through, so Write's cast throws if the
        // target isn't a named type.
        var bindings = context.SyntaxProvider.ForAttributeWithMetadataName(Mark, (_, _) => true, Write);
        context.RegisterSourceOutput(bindings, (output, binding) =>
        {
            foreach (var problem in binding.Problems)
                output.ReportDiagnostic(Diagnostic.Create(s_unknownType, problem.Place, problem.Member, problem.Type));
            // Added even when problems were reported. The file name must be unique among this
            // generator's outputs, or AddSource throws.
            output.AddSource(binding.ClassName + ".Script.g.cs", SourceText.From(binding.Text, Encoding.UTF8));
        });
    }

    private static ClassBinding Write(GeneratorAttributeSyntaxContext context, CancellationToken stop) =>
        new ClassWriter((INamedTypeSymbol)context.TargetSymbol, context.Attributes.First()).Write();
}

/// <summary>The generated text for one class, and the errors that were found in the class.</summary>
public sealed class ClassBinding
{
    public ClassBinding(string className, string text, ImmutableArray<Problem> problems)
    {
        ClassName = className;
        Text = text;
        Problems = problems;
    }

    public string ClassName { get; }
    public string Text { get; }
    public ImmutableArray<Problem> Problems { get; }
}

public sealed class Problem
{
    public Problem(ISymbol member, ITypeSymbol type)
    {
        // A symbol without a location still yields an error, only without a place in the source.
        Place = member.Locations.FirstOrDefault() ?? Location.None;
        Member = member.ToDisplayString();
        Type = type.ToDisplayString();
    }

    public Location Place { get; }
    public string Member { get; }
    public string Type { get; }
}

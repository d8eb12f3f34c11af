using Microsoft.CodeAnalysis;

namespace ScriptBinder;

/// <summary>How a value of a host type is read from a script argument, and how to test whether an argument fits.</summary>
internal sealed class ValueKind
{
    private ValueKind(string reader, string test)
    {
        Reader = reader;
        Test = test;
    }

    /// <summary>The method of HostCall that reads the argument, with its type argument.</summary>
    public string Reader { get; }

    /// <summary>The method of HostCall that tests whether the argument fits, with its type argument.</summary>
    public string Test { get; }

    public static string NameOf(ITypeSymbol type) => type.WithNullableAnnotation(NullableAnnotation.None).ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    /// <summary>Returns null for a type that scripts can't pass.</summary>
    public static ValueKind? Of(ITypeSymbol type)
    {
        string name = NameOf(type);
        if (type is IArrayTypeSymbol { Rank: 1 } array)
            return array.ElementType.SpecialType == SpecialType.System_Byte ? Plain(name, "IsText") : Items("ReadArray", array.ElementType);
        if (type.TypeKind == TypeKind.Enum)
            return Plain(name, "IsNumber");

        switch (type.SpecialType)
        {
            case SpecialType.System_Int32 or SpecialType.System_UInt32 or SpecialType.System_Single or SpecialType.System_Double:
                return Plain(name, "IsNumber");
            case SpecialType.System_Int64 or SpecialType.System_UInt64:
                return Plain(name, "IsLong");
            case SpecialType.System_Boolean:
                return Plain(name, "IsBoolean");
            case SpecialType.System_String:
                return Plain(name, "IsText");
            case SpecialType.System_Object:
                return Plain(name, "IsAny");
        }

        switch (name)
        {
            case "global::System.Numerics.Vector3": return Plain(name, "IsTable");
            case "global::Engine.Scripting.ScriptFunction": return Plain(name, "IsFunction");
            case "global::Engine.Scripting.ScriptArguments": return new ValueKind("ReadRest", "IsAny");
            case "global::Engine.Scripting.ScriptTable": return new ValueKind("ReadTable", "IsTable");
            case "global::Engine.Scripting.ScriptStack": return new ValueKind("Stack", "IsAny");
            case "global::System.ReadOnlySpan<byte>": return new ValueKind("ReadSpan", "IsText");
        }
        if (type is INamedTypeSymbol { Name: "List", TypeArguments.Length: 1 } list)
            return Items("ReadList", list.TypeArguments[0]);
        return type.TypeKind is TypeKind.Class or TypeKind.Interface ? Plain(name, $"IsObject<{name}>") : null;
    }

    private static ValueKind Plain(string name, string test) => new($"Read<{name}>", test);

    private static ValueKind? Items(string reader, ITypeSymbol item) =>
        Of(item) == null ? null : new ValueKind($"{reader}<{NameOf(item)}>", "IsTable");
}

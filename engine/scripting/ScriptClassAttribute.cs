namespace Engine.Scripting;

/// <summary>
/// Makes a class reachable from scripts under the given name ("LuaFramework.PanelManager" stands in the table LuaFramework).
/// Its public methods, properties, fields and its constructor without arguments ("New") are bound by generated code.
/// <para>Scripts pass and receive bool, int, uint, float, double, long, ulong, enumerations, string, byte[] (a script string),
/// <see cref="System.Numerics.Vector3"/>, arrays and lists of these, <see cref="ScriptFunction"/>, object, and objects of any
/// class. nil is null. Parameters may have defaults or be out parameters, whose values follow the result; scripts may pass
/// placeholders for them.</para>
/// <para>The number of arguments chooses among methods of one name; with equal numbers the first that fits by kinds is called.
/// An exception becomes a script error.</para>
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ScriptClassAttribute(string name) : Attribute
{
    public string Name { get; } = name;

    /// <summary>64-bit results reach the scripts as plain numbers instead of 64-bit integer values.</summary>
    public bool LongsAsNumbers { get; set; }

    /// <summary>Only members marked <see cref="ScriptMemberAttribute"/> are offered, for classes that have other users too.</summary>
    public bool OnlyMarked { get; set; }
}

/// <summary>Keeps a public member of a script class from the scripts.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Constructor)]
public sealed class ScriptHiddenAttribute : Attribute;

/// <summary>Offers a member of a class that offers only marked ones.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Constructor)]
public sealed class ScriptMemberAttribute : Attribute;

/// <summary>
/// Marks a value that scripts pass in parts, as the first arguments of an operation. Each public constructor is one way to
/// do it, so an operation that takes such a value first has one form for each constructor.
/// </summary>
[AttributeUsage(AttributeTargets.Struct)]
public sealed class ScriptPartsAttribute : Attribute;

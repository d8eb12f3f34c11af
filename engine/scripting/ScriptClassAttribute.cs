namespace Engine.Scripting;

/// <summary>
/// Lets scripts use a class under the given name. "LuaFramework.PanelManager" is found in the table LuaFramework.
/// Generated code makes its public methods, properties and fields available, and its constructor without arguments as "New".
/// <para>Scripts pass and receive bool, int, uint, float, double, long, ulong, enumerations, string, byte[] (a script string),
/// <see cref="System.Numerics.Vector3"/>, arrays and lists of these, <see cref="ScriptFunction"/>, object, and objects of any
/// class. nil is null. Parameters may have default values. The values of out parameters are returned after the result; scripts may
/// pass placeholders for them.</para>
/// <para>When several methods have the same name, the one with the right number of arguments is called, or the first of these whose
/// parameter types fit. An exception becomes a script error.</para>
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ScriptClassAttribute(string name) : Attribute
{
    public string Name { get; } = name;

    /// <summary>Scripts get 64-bit results as plain numbers instead of 64-bit integer values.</summary>
    public bool LongsAsNumbers { get; set; }

    /// <summary>Scripts see only members marked with <see cref="ScriptMemberAttribute"/>. For classes that other code uses too.</summary>
    public bool OnlyMarked { get; set; }
}

/// <summary>Hides a public member of a script class from scripts.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Constructor)]
public sealed class ScriptHiddenAttribute : Attribute;

/// <summary>Makes a member visible to scripts in a class with <see cref="ScriptClassAttribute.OnlyMarked"/>.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Constructor)]
public sealed class ScriptMemberAttribute : Attribute;

/// <summary>
/// Marks a value type that scripts pass as several arguments, at the start of a method's arguments. Each public constructor describes one way to pass
/// it, and the method gets one script form for each of them.
/// </summary>
[AttributeUsage(AttributeTargets.Struct)]
public sealed class ScriptPartsAttribute : Attribute;

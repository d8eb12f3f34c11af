namespace Engine;

/// <summary>
/// Marks a field that scene and template data fill by name and that a copy takes over.
/// On a class or struct: all its public fields and properties are authored (nested records).
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>Marks a method that content, scripts or a server may call by name, with no argument or one bool, int, float or text.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CallableAttribute : Attribute;

/// <summary>Orders the frame callbacks of a component class; smaller runs first, classes without it count as 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class UpdateOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

/// <summary>Marks a component class that works only with a transform of a special kind. Adding it gives the object one.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NeedsTransformAttribute(Type type) : Attribute
{
    public Type Type { get; } = type;
}

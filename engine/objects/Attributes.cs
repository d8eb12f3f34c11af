namespace Engine;

/// <summary>
/// Marks a field that can be set by scene and template data, under its name, and that is copied together with the object. On a class or struct, all
/// public fields and properties are authored; such objects are nested records.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>
/// Marks a method that content, scripts or a server may call by its name. It can have one parameter of the type bool, int, float or string.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CallableAttribute : Attribute;

/// <summary>
/// Sets the order in which component classes are called in each frame. Lower numbers come first; classes without this attribute have 0.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class UpdateOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

/// <summary>
/// Marks a component class that needs a special kind of transform. When it is added to an object, the object gets such a transform.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NeedsTransformAttribute(Type type) : Attribute
{
    public Type Type { get; } = type;
}

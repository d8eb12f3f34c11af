namespace Engine.Animation;

/// <summary>What one number of an object does during a clip.</summary>
/// <param name="Path">The path of the animated object, relative to the playing one. Empty for the playing object itself.</param>
/// <param name="Component">The class name of the component: <see cref="Transform"/> for the object's place, "SceneObject" for its active state.</param>
/// <param name="Property">The name of the member. A component of a vector or colour follows after a dot: "localPosition.x", "Colour.r", "active".</param>
public sealed record ClipCurve(string Path, string Component, string Property, Curve Curve)
{
    public const string Transform = "Transform";
    public const string SceneObject = "SceneObject";

    /// <summary>The property name for the active state of an object.</summary>
    public const string Active = "active";
}

namespace Engine.Animation;

/// <summary>What one number of an object does during a clip.</summary>
/// <param name="Path">The object below the playing one, by slash path. Empty for the playing object itself.</param>
/// <param name="Component">The class name of the component, <see cref="Transform"/> for the place and "SceneObject" for the object's own switch.</param>
/// <param name="Property">The member, with the part of a vector or colour after a dot: "localPosition.x", "Colour.r", "active".</param>
public sealed record ClipCurve(string Path, string Component, string Property, Curve Curve)
{
    public const string Transform = "Transform";
    public const string SceneObject = "SceneObject";

    /// <summary>The switch of an object.</summary>
    public const string Active = "active";
}

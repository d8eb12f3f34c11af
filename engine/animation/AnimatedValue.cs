/*
 * Ties one curve of a clip to the number it drives on one object, so that the lookup by names
 * happens once. Find resolves the names to a target and a member, and Get and Set then use that
 * pair directly.
 */
namespace Engine.Animation;

/// <summary>A number of a component that an animation clip changes, or the active state of an object.</summary>
internal sealed class AnimatedValue(SceneObject owner, ClipCurve curve, object target, NumberMember member)
{
    public SceneObject Owner => owner;

    /// <summary>
    /// Compares names, not curve objects or their paths, so curves of two clips for the same number
    /// match.
    /// </summary>
    public bool Is(SceneObject other, ClipCurve otherCurve)
        => other == owner && curve.Property == otherCurve.Property && curve.Component == otherCurve.Component;

    public float Get() => member.Get(target);

    public void Set(float value)
    {
        // The target can be destroyed after Find has bound it.
        if (target is EngineObject { IsDestroyed: true })
            return;
        // An exception from the member is logged here and doesn't reach the caller.
        try
        {
            member.Set(target, value);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{owner.Path}: a clip failed to set {curve.Component}.{curve.Property}");
        }
    }

    /// <summary>Returns null when the object has no such component, or the component no such number.</summary>
    public static AnimatedValue? Find(SceneObject owner, ClipCurve curve)
    {
        if (curve.Component == ClipCurve.SceneObject)
            return curve.Property == ClipCurve.Active ? new AnimatedValue(owner, curve, owner, NumberMember.ActiveSwitch) : null;

        for (int i = 0; i < owner.ComponentCount; i++)
        {
            var component = owner.GetComponentAt(i);
            // A component of the right class without this number doesn't end the search; a later
            // one may have it.
            if (IsOfClass(component.GetType(), curve.Component) && NumberMember.Find(component, curve.Property) is { } member)
                return new AnimatedValue(owner, curve, component, member);
        }
        return null;
    }

    /// <summary>
    /// Compares names without namespace, from the type up through its bases, so a curve can name a
    /// base class.
    /// </summary>
    private static bool IsOfClass(Type? type, string name)
    {
        for (; type != null; type = type.BaseType)
            if (type.Name == name)
                return true;
        return false;
    }
}

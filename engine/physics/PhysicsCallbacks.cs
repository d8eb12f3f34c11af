/*
 * Passes a callback to the components of one object, in index order. Wants only asks whether a
 * component's class has the callback; Tell selects the components and guards each call, and Call
 * maps the enum value to the method.
 */
namespace Engine.Physics;

/// <summary>Calls the trigger and collision callbacks of an object's components. When one throws an exception, the others are still called.</summary>
internal static class PhysicsCallbacks
{
    /// <summary>
    /// Disabled components count too, because Tell checks the enabled state anew at each call.
    /// </summary>
    public static bool Wants(SceneObject o, Callbacks callback)
    {
        for (int i = 0; i < o.ComponentCount; i++)
            if (o.GetComponentAt(i).Class.Has(callback))
                return true;
        return false;
    }

    public static void Tell(SceneObject o, Callbacks callback, Collider other, Collision? collision = null)
    {
        // The count is read on each pass, so a callback that removes components can't push the
        // index past the end.
        for (int i = 0; i < o.ComponentCount; i++)
        {
            Component component = o.GetComponentAt(i);
            if (!component.Class.Has(callback) || !component.IsActiveAndEnabled)
                continue;
            try
            {
                Call(component, callback, other, collision);
            }
            catch (Exception exception)
            {
                component.LogFailure(exception, "On" + callback);
            }
        }
    }

    /// <summary>
    /// The collision cases need a collision that isn't null; the trigger cases use only the
    /// collider, and the pressed and held cases use neither.
    /// </summary>
    private static void Call(Component component, Callbacks callback, Collider other, Collision? collision)
    {
        switch (callback)
        {
            case Callbacks.TriggerEnter: component.OnTriggerEnter(other); break;
            case Callbacks.TriggerStay: component.OnTriggerStay(other); break;
            case Callbacks.TriggerExit: component.OnTriggerExit(other); break;
            case Callbacks.CollisionEnter: component.OnCollisionEnter(collision!); break;
            case Callbacks.CollisionStay: component.OnCollisionStay(collision!); break;
            case Callbacks.CollisionExit: component.OnCollisionExit(collision!); break;
            case Callbacks.ColliderPressed: component.OnColliderPressed(); break;
            case Callbacks.ColliderHeld: component.OnColliderHeld(); break;
        }
    }
}

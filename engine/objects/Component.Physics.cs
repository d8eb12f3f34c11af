using Engine.Physics;

namespace Engine;

// The callbacks for physics and for clicks on colliders.
public abstract partial class Component
{
    /// <summary>Called when an object enters a trigger. Both objects are informed, each with the collider of the other.</summary>
    protected internal virtual void OnTriggerEnter(Collider other) { }

    /// <summary>Called in each fixed step while the object is inside.</summary>
    protected internal virtual void OnTriggerStay(Collider other) { }

    /// <summary>Called when the object leaves the trigger, or when one of the two is switched off or destroyed.</summary>
    protected internal virtual void OnTriggerExit(Collider other) { }

    /// <summary>Called when a body starts to touch something solid. Both objects are informed.</summary>
    protected internal virtual void OnCollisionEnter(Collision collision) { }

    /// <summary>Called in each fixed step while they touch.</summary>
    protected internal virtual void OnCollisionStay(Collision collision) { }

    protected internal virtual void OnCollisionExit(Collision collision) { }

    /// <summary>Called when a finger or the mouse is pressed on a collider of this object.</summary>
    protected internal virtual void OnColliderPressed() { }

    /// <summary>Called in each frame while the press is held, even when the pointer has moved away.</summary>
    protected internal virtual void OnColliderHeld() { }
}

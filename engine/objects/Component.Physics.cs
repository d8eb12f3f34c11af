using Engine.Physics;

namespace Engine;

// What bodies, triggers and the pointer tell the components of their objects.
public abstract partial class Component
{
    /// <summary>Something solid came into a trigger. Both objects are told, each of the other one's collider.</summary>
    protected internal virtual void OnTriggerEnter(Collider other) { }

    /// <summary>Each fixed step while it stays there.</summary>
    protected internal virtual void OnTriggerStay(Collider other) { }

    /// <summary>It left, or one of the two was switched off or destroyed.</summary>
    protected internal virtual void OnTriggerExit(Collider other) { }

    /// <summary>A body began to touch something solid. Both objects are told.</summary>
    protected internal virtual void OnCollisionEnter(Collision collision) { }

    /// <summary>Each fixed step while they touch.</summary>
    protected internal virtual void OnCollisionStay(Collision collision) { }

    protected internal virtual void OnCollisionExit(Collision collision) { }

    /// <summary>A finger or the mouse went down on a collider of this object.</summary>
    protected internal virtual void OnColliderPressed() { }

    /// <summary>Each frame while it stays down, wherever it has moved.</summary>
    protected internal virtual void OnColliderHeld() { }
}

/*
 * Records for each component class which callbacks it overrides and where it stands in the call
 * order. The Component constructor gets the shared record from Of, which reads the attributes and
 * methods by reflection the first time a class is seen. After that, Has answers with a single bit
 * test, and CallOrder can sort components without reflection.
 */
using System.Reflection;

namespace Engine;

/// <summary>
/// Each callback has its own bit, so that a class can combine them: Update (2) and LateUpdate (4)
/// give 6. A new callback also needs an entry in s_callbacks, or its bit is never set.
/// </summary>
[Flags]
internal enum Callbacks
{
    None = 0,
    FixedUpdate = 1 << 0,
    Update = 1 << 1,
    LateUpdate = 1 << 2,
    Started = 1 << 3,
    ParentChanged = 1 << 4,
    FocusChanged = 1 << 5,
    PauseChanged = 1 << 6,
    Quit = 1 << 7,
    RectChanged = 1 << 8,
    TriggerEnter = 1 << 9,
    TriggerStay = 1 << 10,
    TriggerExit = 1 << 11,
    CollisionEnter = 1 << 12,
    CollisionStay = 1 << 13,
    CollisionExit = 1 << 14,
    ColliderPressed = 1 << 15,
    ColliderHeld = 1 << 16,
    BecameVisible = 1 << 17,
    BecameInvisible = 1 << 18,
}

/// <summary>Information about a component class for the frame loop: the order of its calls and the callbacks that it overrides.</summary>
internal sealed class ComponentClass
{
    /// <summary>The order in which components are called: by the order of their class, then by age.</summary>
    public static readonly Comparison<Component> CallOrder = static (a, b) =>
        a.Class.Order != b.Class.Order ? a.Class.Order.CompareTo(b.Class.Order) : a.InstanceId.CompareTo(b.InstanceId);

    private static readonly Dictionary<Type, ComponentClass> s_classes = [];

    /// <summary>
    /// Pairs each callback method with its bit. The constructor goes through this table once per
    /// class.
    /// </summary>
    private static readonly (string Method, Callbacks Flag)[] s_callbacks =
    [
        (nameof(Component.OnFixedUpdate), Callbacks.FixedUpdate),
        (nameof(Component.OnUpdate), Callbacks.Update),
        (nameof(Component.OnLateUpdate), Callbacks.LateUpdate),
        (nameof(Component.OnStarted), Callbacks.Started),
        (nameof(Component.OnParentChanged), Callbacks.ParentChanged),
        (nameof(Component.OnFocusChanged), Callbacks.FocusChanged),
        (nameof(Component.OnPauseChanged), Callbacks.PauseChanged),
        (nameof(Component.OnQuit), Callbacks.Quit),
        (nameof(Component.OnRectChanged), Callbacks.RectChanged),
        (nameof(Component.OnTriggerEnter), Callbacks.TriggerEnter),
        (nameof(Component.OnTriggerStay), Callbacks.TriggerStay),
        (nameof(Component.OnTriggerExit), Callbacks.TriggerExit),
        (nameof(Component.OnCollisionEnter), Callbacks.CollisionEnter),
        (nameof(Component.OnCollisionStay), Callbacks.CollisionStay),
        (nameof(Component.OnCollisionExit), Callbacks.CollisionExit),
        (nameof(Component.OnColliderPressed), Callbacks.ColliderPressed),
        (nameof(Component.OnColliderHeld), Callbacks.ColliderHeld),
        (nameof(Component.OnBecameVisible), Callbacks.BecameVisible),
        (nameof(Component.OnBecameInvisible), Callbacks.BecameInvisible),
    ];

    public int Order { get; }
    public Callbacks Overridden { get; }

    /// <summary>The kind of transform that the component needs; null for any.</summary>
    public Type? TransformType { get; }

    private ComponentClass(Type type)
    {
        // The attribute is inherited, so a derived class keeps the order of its base class unless
        // it has its own attribute. An order of -10 comes before the default 0.
        Order = type.GetCustomAttribute<UpdateOrderAttribute>(inherit: true)?.Order ?? 0;
        TransformType = type.GetCustomAttribute<NeedsTransformAttribute>(inherit: true)?.Type;
        foreach (var (method, flag) in s_callbacks)
            if (IsOverridden(type, method))
                Overridden |= flag;
    }

    /// <summary>
    /// Given several flags at once, this is true if at least one of them is overridden.
    /// </summary>
    public bool Has(Callbacks flag) => (Overridden & flag) != 0;

    public static ComponentClass Of(Type type)
    {
        // The lock covers the search and the creation, so threads that construct components of the
        // same class get the same record.
        lock (s_classes)
        {
            if (!s_classes.TryGetValue(type, out var found))
                s_classes[type] = found = new ComponentClass(type);
            return found;
        }
    }

    /// <summary>
    /// An override anywhere between Component and the type counts. If A overrides OnUpdate and B
    /// derives from A without overriding it, the method found for B is declared by A, so the result
    /// is true for both.
    /// </summary>
    public static bool IsOverridden(Type type, string method)
    {
        // The name alone is not enough: an overload or a method declared with new can share it.
        // Only a real override leads back to the definition in Component.
        var found = type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .FirstOrDefault(m => m.Name == method && m.GetBaseDefinition().DeclaringType == typeof(Component));
        return found != null && found.DeclaringType != typeof(Component);
    }
}

using System.Numerics;
using Engine.Window;

namespace Client.Scene;

/// <summary>
/// The rotating platform on which the chosen role is shown. The player turns it by dragging. Calls that are made before the scene is loaded are stored.
/// </summary>
public sealed class SelectRotateModel : Component
{
    public static Action? On_MouseDownCallback;

    private static SelectRotateModel? instance;
    private static bool isActive = true;
    private static (Transform? Model, Vector3 Position, Vector3 Angles, Vector3 Scale) s_AttackObj;

    [Authored] public bool m_EnableClickEvent = true;

    /// <summary>Degrees for each unit that the pointer moves.</summary>
    [Authored] public float speed = 6;

    private bool onDrag;
    private float m_Turn;

    public static void EnableSelectRotate(bool enable)
    {
        isActive = enable;
        instance.OrNull()?.Owner.SetActive(enable);
    }

    /// <summary>Turns the platform to the front and puts a model on it.</summary>
    public static void AttachObj(Transform? model, Vector3 position, Vector3 euler, Vector3 scale)
    {
        if (!instance.IsAlive())
        {
            s_AttackObj = (model, position, euler, scale);
            return;
        }

        s_AttackObj = default;
        instance.Transform.LocalRotation = Quaternion.Identity;
        if (!model.IsAlive())
            return;
        model.SetParent(instance.Transform, keepWorldPlace: false);
        (model.LocalPosition, model.LocalScale, model.LocalEulerAngles) = (position, scale, euler);
    }

    public float RiSpeed() => onDrag ? speed : 0;

    protected override void OnCreated()
    {
        instance = this;
        var (model, position, angles, scale) = s_AttackObj;
        if (model.IsAlive())
            AttachObj(model, position, angles, scale);
        Owner.SetActive(isActive);
    }

    protected override void OnDestroyed() => s_AttackObj = default;

    protected override void OnColliderPressed()
    {
        m_Turn = 0;
        if (m_EnableClickEvent)
            On_MouseDownCallback?.Invoke();
    }

    protected override void OnColliderHeld()
    {
        onDrag = true;
        m_Turn = -Input.MouseAxes.X;
    }

    protected override void OnLateUpdate()
    {
        if (onDrag)
            Transform.Rotate(new Vector3(0, m_Turn * RiSpeed(), 0), inWorld: true);
        if (!Input.MouseWentDown(0))
            onDrag = false;
    }
}

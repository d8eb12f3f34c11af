using Engine.Window;

namespace Client.UI;

/// <summary>Turns a model with a collider about its own upright axis while the player drags across it.</summary>
public sealed class ModelRotate : Component
{
    /// <summary>Degrees for each unit of the pointer's sideways axis.</summary>
    [Authored] public float speed = 6;

    private bool onDrag;
    private bool enableDrag;
    private float m_Turn;

    /// <summary>The speed of the last frame; 0 while nobody drags.</summary>
    public float zSpeed { get; private set; }

    protected override void OnColliderPressed()
    {
        enableDrag = !TouchCheck.isOverUIEx;
        m_Turn = 0;
    }

    protected override void OnColliderHeld()
    {
        if (!enableDrag)
            return;
        onDrag = true;
        m_Turn = -Input.MouseAxes.X;
    }

    protected override void OnDisabled() => onDrag = enableDrag = false;

    protected override void OnLateUpdate()
    {
        zSpeed = onDrag ? speed : 0;
        if (m_Turn * zSpeed != 0)
            Transform.LocalRotation *= Rotations.FromEuler(0, m_Turn * zSpeed, 0);
        if (!Input.WentDown(KeyCode.Mouse0))
            onDrag = false;
    }
}

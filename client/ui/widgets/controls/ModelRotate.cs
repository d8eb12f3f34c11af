using Engine.Window;

namespace Client.UI;

/// <summary>Turns a 3D model around its vertical axis while the player drags on it. The model needs a collider.</summary>
public sealed class ModelRotate : Component
{
    /// <summary>Degrees of turn for each unit of horizontal pointer movement.</summary>
    [Authored] public float speed = 6;

    private bool onDrag;
    private bool enableDrag;
    private float m_Turn;

    /// <summary>The turning speed in the last frame; 0 while nobody drags.</summary>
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

using System.Numerics;
using Engine.UI;
using Engine.Window;

namespace Client.UI;

/// <summary>Scales its object when two fingers pinch, or when the mouse wheel turns over it.</summary>
public sealed class ScaleByTwoFinger : Component
{
    [Authored] public float m_MinScale = 0.5f;
    [Authored] public float m_MaxScale = 1.5f;

    /// <summary>Pixels of pinch that change the scale by 1.</summary>
    [Authored] public float m_Speed = 800;

    private float m_LastDistance = -1;

    protected override void OnUpdate()
    {
        if (Input.Touches is [var first, var second])
        {
            float distance = Vector2.Distance(first.Position, second.Position);
            if (second.Phase == TouchPhase.Began || m_LastDistance < 0)
                m_LastDistance = distance;

            // Measured from where the pinch began, not from the last frame: while the fingers stay apart, the object keeps growing.
            Grow(distance - m_LastDistance);
        }
        else if (Gestures.WheelPinch != 0 && EventSystem.ObjectUnder()?.Transform is { } under && (under == Transform || under.IsBelow(Transform)))
        {
            Grow(Gestures.WheelPinch);
        }
    }

    private void Grow(float pixels) =>
        Transform.LocalScale = new Vector3(MathF.Min(MathF.Max(Transform.LocalScale.X + pixels / m_Speed, m_MinScale), m_MaxScale));
}

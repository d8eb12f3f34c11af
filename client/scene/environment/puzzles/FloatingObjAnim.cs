using System.Numerics;

namespace Assets.Scripts.Art;

/// <summary>Turns an object around one axis, or moves it to and fro along it.</summary>
public sealed class FloatingObjAnim : Component
{
    public enum FloatingType { Rot_Y, Rot_X, Rot_Z, Piaofu_Y, Piaofu_X, Piaofu_Z }

    private const float Period = 6;
    private const float UsualFramesPerSecond = 30;

    [Authored] public FloatingType menu;

    /// <summary>Degrees a second.</summary>
    [Authored] public int rotspped = 5;

    /// <summary>The point of the movement at which the object starts.</summary>
    [Authored] public float startRange;

    /// <summary>The speed, in hundredths of a radian for each of the client's usual frames, 30 a second.</summary>
    [Authored] public float moveSpped = 3;

    /// <summary>How far the object moves to each side, in tenths of a metre.</summary>
    [Authored] public float distance = 8;

    private FloatingType m_AppliedMenu;
    private float m_Phase;
    private float m_AppliedStartRange;
    private Vector3 oldPos;
    private Quaternion oldRot;

    protected override void OnStarted()
    {
        (oldPos, oldRot) = (Transform.Position, Transform.Rotation);
        (m_Phase, m_AppliedStartRange, m_AppliedMenu) = (startRange, startRange, menu);
    }

    protected override void OnUpdate()
    {
        Vector3 axis = menu switch
        {
            FloatingType.Rot_X => -Vector3.UnitX,
            FloatingType.Rot_Z => -Vector3.UnitZ,
            FloatingType.Piaofu_X => Vector3.UnitX,
            FloatingType.Piaofu_Z => Vector3.UnitZ,
            _ => Vector3.UnitY,
        };
        if (menu < FloatingType.Piaofu_Y)
            Transform.Rotate(axis * (Time.Delta * rotspped));
        else
            Drift(axis);
        FollowChangedSettings();
    }

    private void Drift(Vector3 axis)
    {
        m_Phase += moveSpped / 100 * Time.Delta * UsualFramesPerSecond;
        Transform.Position = oldPos + axis * (MathF.Cos(m_Phase) * distance / 10);
        if (m_Phase > Period)
            m_Phase = 0;
    }

    private void FollowChangedSettings()
    {
        if (startRange != m_AppliedStartRange)
            (m_Phase, m_AppliedStartRange) = ((startRange - m_AppliedStartRange + m_Phase) % Period, startRange);
        if (menu == m_AppliedMenu)
            return;
        Transform.SetWorldPlace(oldPos, oldRot);
        (m_Phase, m_AppliedMenu) = (startRange, menu);
    }
}

using System.Numerics;
using Engine.Physics;

namespace Client.UI;

/// <summary>The stand of one of the account's characters, or of the one whose face is being made.</summary>
public sealed class SelectRoleObj : Component
{
    [Authored] public bool m_IsCanRotate = true;

    /// <summary>From 1 in the order of the scene; 0 for a stand that is not in the row.</summary>
    public int m_Index;

    private BoxCollider? m_Collider;
    private Vector3? m_OrignalEuler;
    private ModelRotate? m_ModelRotate;
    private bool m_IsRotateEnabled = true;

    public void SetRotateEnabled(bool enabled)
    {
        m_IsRotateEnabled = enabled;
        m_ModelRotate?.Enabled = enabled;
    }

    /// <summary>Moves the stand for good: also later models face this way.</summary>
    public void MoveTo(bool local, Vector3 position, float yaw)
    {
        RoleModels.MoveStand(Transform, local, position, yaw);
        if (m_IsCanRotate)
            m_OrignalEuler = Transform.LocalEulerAngles;
    }

    /// <summary>Each new model faces the way in which the scene or the scripts have put the stand, however the player has turned the one before.</summary>
    public void AttachObj(Transform? tran)
    {
        if (!tran.IsAlive())
            return;
        if (m_OrignalEuler is { } angles)
            Transform.LocalEulerAngles = angles;
        RoleModels.PutOn(Transform, tran);
    }

    public void SetColliderSize(float size_x, float size_y, float size_z, float center_x, float center_y, float center_z)
    {
        m_Collider ??= GetComponent<BoxCollider>();
        m_Collider?.Centre = new Vector3(center_x, center_y, center_z);
        m_Collider?.Size = new Vector3(size_x, size_y, size_z);
    }

    protected override void OnCreated()
    {
        if (!m_IsCanRotate)
            return;
        m_OrignalEuler = Transform.LocalEulerAngles;
        m_ModelRotate = Owner.AddComponent<ModelRotate>();
        m_ModelRotate.Enabled = m_IsRotateEnabled;
    }

    protected override void OnColliderPressed()
    {
        if (!TouchCheck.isOverUIEx)
            CallLuaMethodManager.OnClickObjectEvent("select_role", m_Index);
    }
}

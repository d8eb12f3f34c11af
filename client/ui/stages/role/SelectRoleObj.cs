using System.Numerics;
using Engine.Physics;

namespace Client.UI;

/// <summary>The place where one of the account's characters stands, or the model of the close-up.</summary>
public sealed class SelectRoleObj : Component
{
    [Authored] public bool m_IsCanRotate = true;

    /// <summary>The number of the stand, counted from 1 in scene order. The close-up's stand has 0.</summary>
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

    /// <summary>Moves and turns the stand. Models that are put on it later face the new direction too.</summary>
    public void MoveTo(bool local, Vector3 position, float yaw)
    {
        RoleModels.MoveStand(Transform, local, position, yaw);
        if (m_IsCanRotate)
            m_OrignalEuler = Transform.LocalEulerAngles;
    }

    /// <summary>Puts a model on the stand and undoes any turn that the player gave the model before it.</summary>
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

/*
 * Keeps a model on the stand of its occupation and tells the scripts m_Occu when the stand is
 * pressed, unless clicks are switched off or the pointer is over the UI.
 */
namespace Client.UI;

/// <summary>The place where the model of one occupation stands in the create-role scene.</summary>
public sealed class CreateRoleObj : Component
{
    [Authored] public int m_Occu;
    [Authored] public bool m_IsCanRotate = true;
    [Authored] public bool m_EnableClickEvent = true;

    public void AttachObj(Transform? tran)
    {
        if (tran.IsAlive())
            RoleModels.PutOn(Transform, tran);
    }

    protected override void OnCreated()
    {
        // Read only here, so changing m_IsCanRotate later has no effect.
        if (m_IsCanRotate)
            Owner.AddComponent<ModelRotate>();
    }

    protected override void OnColliderPressed()
    {
        if (m_EnableClickEvent && !TouchCheck.isOverUIEx)
            CallLuaMethodManager.OnClickObjectEvent("create_role", m_Occu);
    }
}

namespace Client.UI;

/// <summary>A decorative character in the role scene. It plays a clip and an effect when it is tapped.</summary>
public sealed class SelectNpcObj : Component
{
    [Authored] public int m_SimpleFsmID;
    [Authored] public string m_TemplateName = "";
    [Authored] public string m_ControllerName = "";
    [Authored] public string m_StaAnim = "";
    [Authored] public string m_ClickAnim = "";
    [Authored] public int m_ClickPlayAfx;

    private List<int>? m_AttachAfxRuntimeIDs;
    private CharacterInstance? m_CharacterInstance;

    protected override void OnCreated()
    {
        if (m_TemplateName.Length == 0)
            return;
        var model = RoleModels.TakeSingle(m_TemplateName, m_StaAnim, animator: m_ControllerName.Length > 0 ? m_ControllerName : m_TemplateName);
        if (m_SimpleFsmID > 0)
            model.InitSimpleAniFsm(m_SimpleFsmID);
        model.ChangeLayer(Owner.Layer);
        RoleModels.PutOn(Transform, model.trans);
        m_CharacterInstance = model;
    }

    // The model must go back to the pool before the scene is destroyed, because its resources are reference-counted.
    protected override void OnDestroyed()
    {
        if (ApplicationSetting.is_playing)
            RoleModels.Return(ref m_CharacterInstance);
    }

    protected override void OnColliderPressed()
    {
        if (TouchCheck.isOverUIEx || m_ClickAnim.Length == 0 || m_CharacterInstance?.TryPlaySimpleAni(m_ClickAnim) != true || m_ClickPlayAfx < 1)
            return;
        var effects = AttachedFxManager.GetInstance();
        m_AttachAfxRuntimeIDs?.ForEach(id => effects.DestoryAttachedFx(id));
        m_AttachAfxRuntimeIDs = effects.AddFxByAnimationID4ActorByID(m_ClickPlayAfx, m_CharacterInstance, EFxType.EFx_User, playAudio: true);
    }
}

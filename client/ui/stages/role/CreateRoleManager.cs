namespace Client.UI;

/// <summary>
/// The scene in which characters are made: it switches the scene between creation, selection and the close-up, and keeps the models that
/// stand in it. Driven by the client states and by scripts.
/// </summary>
public sealed partial class CreateRoleManager : BaseSingle<CreateRoleManager>
{
    private CreateRoleNode? m_CreateRoleNode;
    private CreateRoleObj[] m_CreateRoleObjs = [];

    /// <summary>The stand of the close-up model.</summary>
    private SelectRoleObj? m_SelectRoleObj;

    public override void OnInit() => isInited = true;

    public override void Clear()
    {
        m_WeaponId = m_Style = None;
        DestroyCameraEffect();
        ClearAllCreateRoleInstance();
        ClearCreateFaceInstance();
    }

    public void InitChuangjueSceneInfo()
    {
        if (CreateRoleNode.FindSceneRoot() is not { } root)
            return;

        m_CreateRoleObjs = [.. root.GetComponentsInChildren<CreateRoleObj>(includeInactive: true)];
        m_CreateRoleNode = root.GetComponentInChildren<CreateRoleNode>(includeInactive: true);
        if (m_CreateRoleNode != null)
        {
            VarpZkUserShadow.SetTarget(m_CreateRoleNode.m_ShadowTarget);
            m_CreateRoleNode.SwitchToCreateState();
        }
        m_SelectRoleObj = (m_CreateRoleNode?.m_CreateFaceNode.OrNull() ?? root).GetComponentInChildren<SelectRoleObj>(includeInactive: true);
    }

    public CreateRoleNode? GetCreateRoleNode()
        => m_CreateRoleNode = m_CreateRoleNode.OrNull() ?? CreateRoleNode.FindSceneRoot()?.GetComponentInChildren<CreateRoleNode>();

    public void OnEnterCreateRole() => ShowActiveNodes(static node => node.CreateRoleActive);

    public void OnEnterSelectRole() => ShowActiveNodes(static node => node.SelectRoleActive);

    public void OnEnterCreateFace() => ShowActiveNodes(static node => node.CreateFaceActive);

    public void SetCreateFaceSceneNodeActive(bool active) => GetCreateRoleNode()?.m_CreateFaceNode.OrNull()?.SetActive(active);

    public void SetChuangjueSceneObjActive(bool active) => GetCreateRoleNode()?.m_HideNode.OrNull()?.SetActive(active);

    public void SetAllGameObjActive(bool active) => GetCreateRoleNode()?.m_GameObjects.ForEach(one => one.OrNull()?.SetActive(active));

    /// <summary>Unlike other stages this scene has no timelines: nothing plays, and the callback is not called.</summary>
    public void PlayStaticDirector(int index, Action? onPlayableStopped) { }

    public void StopStaticDirector(int index) { }

    public void PauseStaticDirector(int index) { }

    private void ShowActiveNodes(Func<CreateRoleActiveNode, bool> shows)
    {
        foreach (var node in GetCreateRoleNode()?.ActiveNodes ?? [])
            node.obj.OrNull()?.SetActive(shows(node));
    }
}

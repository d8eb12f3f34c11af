namespace Client.UI;

/// <summary>A placeholder in the start scene. It is replaced by an interface effect as soon as effects can be loaded.</summary>
public sealed class StartUIFxReplace : Component
{
    private static readonly List<StartUIFxReplace> s_StartUIFxReplaceList = [];

    [Authored] public SceneObject? m_SceneObj;
    [Authored] public UIFxController? m_UIFxController;

    public static void Replace()
    {
        for (int i = 0; i < s_StartUIFxReplaceList.Count; i++)
            s_StartUIFxReplaceList[i].OrNull()?.GiveWay();
    }

    protected override void OnCreated() => s_StartUIFxReplaceList.Add(this);

    private void GiveWay()
    {
        if (!m_UIFxController.IsAlive())
            return;
        m_SceneObj.OrNull()?.Destroy();
        m_SceneObj = null;
        m_UIFxController.Owner.SetActive(true);
    }
}

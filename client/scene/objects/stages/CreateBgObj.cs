namespace Client.Scene;

/// <summary>
/// Shows the background for the chosen occupation while the player creates a role. If the occupation is chosen before the scene is loaded, it is stored.
/// </summary>
public sealed class CreateBgObj : Component
{
    private static int s_Occ = 1;
    private static CreateBgObj? s_Inst;

    [Authored] public SceneObject? m_DefaultBg;

    /// <summary>The occupations, and their backgrounds in the same order.</summary>
    [Authored] public List<int> m_OccTypes = [];
    [Authored] public List<SceneObject?> m_OccBgObjs = [];

    public static void SwitchBgType(int occ)
    {
        s_Occ = occ;
        s_Inst.OrNull()?.BgChange(occ);
    }

    public void BgChange(int occ)
    {
        DisableAll();
        GetOccBg(occ).OrNull()?.SetActive(true);
    }

    public void DisableAll()
    {
        m_DefaultBg.OrNull()?.SetActive(false);
        foreach (var backdrop in m_OccBgObjs)
            backdrop.OrNull()?.SetActive(false);
    }

    public SceneObject? GetOccBg(int occ) => m_OccTypes.IndexOf(occ) is >= 0 and var index && index < m_OccBgObjs.Count ? m_OccBgObjs[index] : m_DefaultBg;

    protected override void OnStarted()
    {
        s_Inst = this;
        BgChange(s_Occ);
    }
}

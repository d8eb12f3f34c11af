namespace Client.UI;

/// <summary>One pip of a skill's energy, full or empty.</summary>
public sealed class UISkillEnergyPoint : Component
{
    private SceneObject? m_FullObject;
    private SceneObject? m_EmptyObject;

    public void SetFull(bool full)
    {
        // Found here, for pips are set before their panel has ever shown.
        m_FullObject ??= ObjectCommonUtils.GetChild(Owner, "full", includeSelf: false);
        m_EmptyObject ??= ObjectCommonUtils.GetChild(Owner, "empty", includeSelf: false);
        m_FullObject.OrNull()?.SetActive(full);
        m_EmptyObject.OrNull()?.SetActive(!full);
    }
}

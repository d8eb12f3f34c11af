namespace Client.UI;

/// <summary>One point of a skill's energy display, shown as full or empty.</summary>
public sealed class UISkillEnergyPoint : Component
{
    private SceneObject? m_FullObject;
    private SceneObject? m_EmptyObject;

    public void SetFull(bool full)
    {
        // Searched here, because this is called before the panel has been shown for the first time.
        m_FullObject ??= ObjectCommonUtils.GetChild(Owner, "full", includeSelf: false);
        m_EmptyObject ??= ObjectCommonUtils.GetChild(Owner, "empty", includeSelf: false);
        m_FullObject.OrNull()?.SetActive(full);
        m_EmptyObject.OrNull()?.SetActive(!full);
    }
}

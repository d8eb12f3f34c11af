namespace Client.UI;

/// <summary>The row of energy points at a skill button.</summary>
public sealed class UISkillEnergy : Component
{
    private const int ENERGY_MAX = 8;

    private UISkillEnergyPoint?[]? m_EnergyPointList;

    public void SetEnergy(int energy, int maxEnergy)
    {
        // The points are looked up here, because this may be called before the object was ever shown.
        m_EnergyPointList ??= FindPoints();
        for (int i = 0; i < ENERGY_MAX; i++)
        {
            m_EnergyPointList[i]?.Owner.SetActive(i < maxEnergy);
            m_EnergyPointList[i]?.SetFull(i < energy);
        }
    }

    private UISkillEnergyPoint?[] FindPoints() => [.. Enumerable.Range(0, ENERGY_MAX).Select(i => this.PartWith<UISkillEnergyPoint>($"point{i}"))];
}

/*
 * Binds three slots to the buttons for marriage skills and remembers which of them the main button
 * stands for. A click casts at once if one slot is filled and opens the choice if several are;
 * ChooseMarrySkill then changes the remembered slot. RefreshMarrySkill keeps that slot on a filled
 * one where it can, and the click relies on this.
 */
namespace Client.UI;

/// <summary>The skills of a married player, which the scripts cast. If there are several, the button opens a choice.</summary>
public sealed partial class UISkillBarPanel
{
    private const int m_MarrySkillCount = 3;
    private const int m_MarrySkillSlotBegin = 300;

    private int m_MarrySkillSlot = m_MarrySkillSlotBegin;
    private UISkillBarItem? m_MarrySkillItem;
    private UISkillBarItem?[] m_MarryExpandSkillItem = [];
    private SceneObject? m_MarryExpandObj;

    private static IEnumerable<int> MarrySkillSlots => Enumerable.Range(m_MarrySkillSlotBegin, m_MarrySkillCount);

    public void RefreshMarrySkill()
    {
        if (User == null || m_MarrySkillItem == null)
            return;
        BindRow(m_MarryExpandSkillItem, m_MarrySkillSlotBegin);
        // If the chosen slot has become empty, the first filled one takes over: with 301 empty and
        // 302 filled, 300 is tried first, then 302. With none filled it is 300 again, and the
        // button is bound to null.
        if (SlotOf(m_MarrySkillSlot) == null)
            m_MarrySkillSlot = MarrySkillSlots.FirstOrDefault(static slot => SlotOf(slot) != null, m_MarrySkillSlotBegin);
        m_MarrySkillItem.Bind(SlotOf(m_MarrySkillSlot));
    }

    private void InitMarrySkills()
    {
        m_MarrySkillItem = SkillButton("root/skill_root/marry_skill/skill");
        m_MarrySkillItem?.SetClickCallback(OnClickMarrySkill);
        m_MarryExpandSkillItem = SkillButtons("root/skill_root/marry_skill/expand/skill_", m_MarrySkillCount);
        foreach (var (index, button) in m_MarryExpandSkillItem.Index())
            button?.SetClickCallback(() => ChooseMarrySkill(m_MarrySkillSlotBegin + index));
        m_MarryExpandObj = this.HiddenPart("root/skill_root/marry_skill/expand");
        this.Part("root/skill_root/marry_skill/expand/mask").Listener()?.onClick.Add(() => m_MarryExpandObj?.SetActive(false));
    }

    private void OnClickMarrySkill()
    {
        int count = MarrySkillSlots.Count(static slot => SlotOf(slot) != null);
        if (count == 1)
            UseMarrySkill();
        else if (count > 1)
            m_MarryExpandObj?.SetActive(true);
    }

    private void ChooseMarrySkill(int slot)
    {
        // Must be set first, because UseMarrySkill and RefreshMarrySkill both read it.
        m_MarrySkillSlot = slot;
        UseMarrySkill();
        RefreshMarrySkill();
        m_MarryExpandObj?.SetActive(false);
    }

    private void UseMarrySkill()
    {
        // The pattern rejects an empty slot as well as a skill id of 0.
        if (SlotOf(m_MarrySkillSlot)?.GetSkillID() is { } skillId and not 0)
            CallLuaMethodManager.TryUseMarrySkill(m_MarrySkillSlot, skillId);
    }
}

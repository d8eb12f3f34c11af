namespace Client.UI;

/// <summary>The kinds of template that a nested list can contain.</summary>
public enum ERefScriptTYPE
{
    UIHeadInfo = 0,
    UIPackItem = 1,
    UIPackItemNormalEquip = 2,
    UIAwardTip = 3,
    UIEffectSubTemplete = 4,
    UISkillItem = 5,
}

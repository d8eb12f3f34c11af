namespace Client.UI;

/// <summary>What the templates of a nested list are.</summary>
public enum ERefScriptTYPE
{
    UIHeadInfo = 0,
    UIPackItem = 1,
    UIPackItemNormalEquip = 2,
    UIAwardTip = 3,
    UIEffectSubTemplete = 4,
    UISkillItem = 5,
}

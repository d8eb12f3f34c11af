namespace Client.UI;

/// <summary>The skill button of the player's pet: it shows the pet's face and health, and the pet casts.</summary>
public sealed class UIPetSkillBarItem : UISkillBarItem
{
    /// <summary>The icon is always the pet's, whatever the skill's is.</summary>
    public override void SetIcon(string? iconName)
    {
        if (getEntity()?.GetSheetID() is { } sheetId and not 0)
            base.SetIcon(CallLuaMethodManager.GetPetShowIcon(sheetId));
    }

    public void FreshPetIcon(string? name)
    {
        SetIcon(name);
        HideCDShow();
    }

    protected override CharacterEntity? getEntity() => EntityManager.GetInstance().userPetEntity as CharacterEntity;

    protected override float GetCD4ImageProcess() => getEntity()?.propertyModule.hpPercent ?? -1;
}

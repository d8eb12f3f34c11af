namespace Client.UI;

/// <summary>The skill button for the player's pet. It shows the pet's picture and health, and the pet casts the skill.</summary>
public sealed class UIPetSkillBarItem : UISkillBarItem
{
    /// <summary>The icon is that of the pet, not of the skill.</summary>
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

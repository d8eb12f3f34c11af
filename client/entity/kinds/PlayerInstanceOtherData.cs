namespace Client.Entity;

/// <summary>The further wishes for the model of a player.</summary>
[Pending("entity/kinds")]
public sealed partial class PlayerInstanceOtherData
{
    public int layer = -1;
    public int specId;
    public bool is_ui_weapon;
    public List<string>? pre_anis;
}

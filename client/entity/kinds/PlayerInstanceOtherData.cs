namespace Client.Entity;

/// <summary>The further wishes for the model of a player.</summary>
[Pending("entity/kinds")]
public sealed partial class PlayerInstanceOtherData
{
    public List<string>? pre_anis;
}

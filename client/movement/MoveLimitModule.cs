namespace Client.Movement;

/// <summary>Keeps the player within an area.</summary>
[Pending("movement")]
public partial class MoveLimitModule
{
    public void UnLimit() { }
}

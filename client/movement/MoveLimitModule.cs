namespace Client.Movement;

/// <summary>Keeps the local player's moves on a line.</summary>
[Pending("movement")]
public partial class MoveLimitModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public void UnLimit() { }
}

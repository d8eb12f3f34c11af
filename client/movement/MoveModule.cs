namespace Client.Movement;

/// <summary>Moves a character over the ground.</summary>
[Pending("movement")]
public partial class MoveModule
{
    public float moveSpeed => 0;
    public void OnStand() { }
}

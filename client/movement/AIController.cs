namespace Client.Movement;

/// <summary>Leads the player along paths and tasks.</summary>
[Pending("movement")]
public partial class AIController
{
    public void Stop(int code) { }
}

namespace Client.Entity;

public sealed partial class EntityManager
{
    /// <summary>Returns the scene's copies of players to the actor manager, and destroys their timeline controller.</summary>
    [Pending("entity")]
    public void DestortScenePlayerInstance() { }
}

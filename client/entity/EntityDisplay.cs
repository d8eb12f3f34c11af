namespace Client.Entity;

/// <summary>Binds an entity to its model.</summary>
[Pending("entity")]
public partial class EntityDisplay
{
    public ActorInstance? m_ActorInstance;
}

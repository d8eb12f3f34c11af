/*
 * Gives a view a public, writable entity id that starts at 0.
 */
namespace Client.Actor;

public partial class ActorInstance
{
    [Pending("actor")] public int m_EntityID;
}

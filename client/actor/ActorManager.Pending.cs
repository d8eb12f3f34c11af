/*
 * Static entry points for views: a request yields null, which callers must handle, and a return
 * changes nothing.
 */
namespace Client.Actor;

public static partial class ActorManager
{
    [Pending("actor")] public static CharacterInstance? GetSimpleCharacterInstance(SimpleCharacterResInfo info, Engine.Animation.CullingMode culling_mode, bool isFake, EActorPriorityType priorityType) => null;
    [Pending("actor")] public static void RemoveActorInstance(ActorInstance? actor) { }
}

/*
 * Accepts a request to unload and changes no state, whichever returnLogin is passed.
 */
namespace Client.Actor;

public static partial class ActorManager
{
    public static void ClearAllUselessRes(bool returnLogin) { }
}

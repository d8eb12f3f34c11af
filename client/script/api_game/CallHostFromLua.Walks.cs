/*
 * Starts walks through the user's AI controller and shows or removes the trail on the user's
 * model. When the user, model or controller is missing, the call does nothing.
 */
using System.Numerics;
using Engine.Scripting;

namespace Client.Script;

// The local player's automatic walks, and the trail that shows the way.
public static partial class CallHostFromLua
{
    /// <summary>
    /// Comparing with true turns the null of a missing user into false.
    /// </summary>
    public static bool IsFindingPath() => EntityManager.GetInstance().userEntity?.IsFindingPath() == true;

    public static void DoSimpleMove(int mapId, float x, float y, float z, ScriptFunction? callback) => DoSimpleMove(mapId, x, y, z, offset: 0, callback);

    /// <summary>
    /// The callback gets one boolean, the success of the move. Without a controller no move starts,
    /// and the callback isn't run at all.
    /// </summary>
    public static void DoSimpleMove(int mapId, float x, float y, float z, float offset, ScriptFunction? callback)
        => AIControllerManager.s_UserAIController?.DoSimpleMoveAction(mapId, new Vector3(x, y, z), offset, success => callback?.Call().With(success).Run());

    public static void StartTaskTrackPathFx(float x, float y, float z, string? fxName, float hideTime, float showDis, float deltaDis)
    {
        if (EntityManager.GetInstance().userEntity is { curInstance: { } model } user)
            model.StartTaskTrackEffect(user, new Vector3(x, y, z), fxName, hideTime, showDis, deltaDis);
    }

    public static void StopTaskTrackPathFx() => EntityManager.GetInstance().userEntity?.curInstance?.StopTaskTrackEffect();
}

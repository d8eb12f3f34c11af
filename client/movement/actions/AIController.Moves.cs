/*
 * Sends the character to a place by way of one pattern: Prepare fills the reusable action of a
 * kind with the goal, the request adds what is particular to it, and Run or ExecuteAction starts
 * the walk. The particulars must be set between those two steps. Prepare returns null for a goal
 * already being walked to, so requests set their extras only on a non-null action.
 */
using System.Numerics;
using static Client.Movement.EAIActionType;

namespace Client.Movement;

// Requests to go to a place. One for the goal that is being walked to changes nothing.
public sealed partial class AIController
{
    /// <summary>How near one goes to a place at which something is to be done.</summary>
    private const float PlaceOffset = 2;

    /// <summary>No drop is fetched on the way into an elevator, for that would call the ride off.</summary>
    public void DoMoveAction(Vector3 position, bool isCameraFollow = false, float offset = 0, EPathStopType stopCode = default)
        => ExecuteAction(Prepare<YiDongAction>(EAIAction_YiDong, SceneID, position, offset, isCameraFollow), stopCode,
            ignoreCheckPick: stopCode == EPathStopType.EPathStop_StopElevator);

    public void DoTouchMoveAction(Vector3 position, bool isCameraFollow)
    {
        // An offset of 0 asks for the touched point itself, not for a place near it.
        var move = Prepare<YiDongAction>(EAIAction_YiDong, SceneID, position, offset: 0, isCameraFollow);
        move?.isTouchMove = true;
        Run(move);
    }

    public void DoMoveAction(int sceneID, int lineID, Vector3 position, bool isCameraFollow)
        => Run(Prepare<YiDongAction>(EAIAction_YiDong, sceneID, position, offset: 0, isCameraFollow, lineID));

    public void DoMoveAction(int entityID, int sceneID, Vector3 position, float offset, bool isCameraFollow,
        float forceMoveDis, EAIMoveArrivedType arrivedType)
    {
        // Returning here leaves the running walk with the entity, straight-line distance and
        // arrival rule it was started with.
        if (Prepare<YiDongAction>(EAIAction_YiDong, sceneID, position, offset, isCameraFollow) is not { } move)
            return;
        (move.entityID, move.forceMoveDis, move.arrivedType) = (entityID, forceMoveDis, arrivedType);
        Run(move);
    }

    public void DoMoveAction(int entityID, int sceneID, int lineID, Vector3 position, float offset, bool isCameraFollow,
        EAIMoveArrivedType arrivedType)
    {
        // This overload takes a line but sets no distance for walking straight at the goal, unlike
        // the one above.
        if (Prepare<YiDongAction>(EAIAction_YiDong, sceneID, position, offset, isCameraFollow, lineID) is not { } move)
            return;
        (move.entityID, move.arrivedType) = (entityID, arrivedType);
        Run(move);
    }

    public void DoSimpleMoveAction(int mapID, Vector3 pos, Action<bool>? callback) => DoSimpleMoveAction(mapID, pos, offset: 0, callback);

    public void DoSimpleMoveAction(int mapID, Vector3 pos, float offset, Action<bool>? callback)
    {
        var move = Prepare<SimpleMoveAction>(EAIAction_SimpleMove, mapID, pos, offset, isCameraFollow: false);
        // When the goal is being walked to already, this callback is not stored, and the walk
        // under way keeps the one it has.
        move?.callbackAction = callback;
        Run(move);
    }

    public void DoFollowAction(int sceneID, Vector3 position, int lineId, bool isCameraFollow)
        => Run(Prepare<GenSuiAction>(EAIAction_GenSui, sceneID, position, PlaceOffset, isCameraFollow, lineId));

    public void DoSwitchLineAction(int sceneID, Vector3 position, int lineID, bool isCameraFollow)
        => Run(Prepare<SwitchLineAction>(EAIAction_SwitchLine, sceneID, position, PlaceOffset, isCameraFollow, lineID));

    public void DoUseItemAction(int sceneID, Vector3 position, int itemID, bool isCameraFollow)
    {
        var use = Prepare<ItemAction>(EAIAction_Item, sceneID, position, PlaceOffset, isCameraFollow);
        use?.itemID = itemID;
        Run(use);
    }

    public void DoDungeonAction(int sceneID, Vector3 position, int dungeonID, bool isCameraFollow)
    {
        // The place is put on the ground before Prepare compares it with the current goal, so a
        // repeated request is matched by its grounded position. In another scene it is used as
        // given.
        var enter = Prepare<EnterDungeonAction>(EAIAction_Dungeon, sceneID, OnGroundIn(sceneID, position), PlaceOffset, isCameraFollow);
        enter?.dungeonID = dungeonID;
        Run(enter);
    }

    public void DoCutsceneAction(int sceneID, Vector3 position, int cutscenID, bool isCameraFollow)
    {
        var play = Prepare<CutsceneAction>(EAIAction_Cutscene, sceneID, position, PlaceOffset, isCameraFollow);
        play?.cutscenID = cutscenID;
        Run(play);
    }

    public void DoGoPickAction(int pickEntityId, Vector3 pos)
    {
        // The pick action does not come from Prepare, so the test for a goal already being walked
        // to is made here. The pick check is skipped because this walk is itself a pick.
        if (!IsFindingPath(SceneID, pos))
            ExecuteAction(NewPickAction(pickEntityId, pos), EPathStopType.EPathStop_None, ignoreCheckPick: true);
    }

    /// <summary>Does nothing: travelling by item needs no walk.</summary>
    public void DoFeixieAction() { }

    /// <summary>The action of a kind, filled with its goal; null when that goal is being walked to already.</summary>
    private T? Prepare<T>(EAIActionType kind, int sceneID, Vector3 position, float offset, bool isCameraFollow, int lineID = 0) where T : AIActionBase
    {
        // The test comes before the action is touched, because the object kept for this kind may
        // be the one now being walked, and filling it would change that walk. Null also comes back
        // when the kind has no action of type T.
        if (IsFindingPath(sceneID, position) || GetAction(kind) is not T action)
            return null;
        (action.sceneID, action.lineID, action.position, action.offset, action.isCameraFollow) = (sceneID, lineID, position, offset, isCameraFollow);
        // Only the common fields are written here. The entity, arrival rule and straight-line
        // distance are left to the requests that use them.
        return action;
    }

    /// <summary>
    /// Null is handed on as well, so a request that sets at most one extra needs no early return.
    /// </summary>
    private void Run(AIActionBase? action) => ExecuteAction(action, EPathStopType.EPathStop_None, ignoreCheckPick: false);

    /// <summary>Only the ground of the present scene is known.</summary>
    private static Vector3 OnGroundIn(int sceneID, Vector3 place) => sceneID == SceneID ? OnGround(place) : place;
}

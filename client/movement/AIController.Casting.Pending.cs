/*
 * Answers casting with constants and empty bodies: the action type reads -1, the debug text is
 * empty, and the Do calls start nothing, so their return is no sign of movement.
 */
using System.Numerics;

namespace Client.Movement;

// What casting and the automatic fight need of it.
public partial class AIController
{
    [Pending("movement")] public int curExecuteActionType => -1;
    [Pending("movement")] public string DebugStr() => "";
    [Pending("movement")] public void DoAttackAction(int skillID, Vector3 position, float offset, bool track, bool isCameraFollow, int targetID) { }
    [Pending("movement")] public void DoCollectAction(int entityID, bool track, bool isCameraFollow) { }
    [Pending("movement")] public void DoGoPickAction(int pickEntityId, Vector3 pos) { }
}

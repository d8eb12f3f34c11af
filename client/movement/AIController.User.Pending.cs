/*
 * Accepts the local player's path requests without acting on them: the bodies are empty and
 * GetForceMoveDis gives 0, so the character stays put and no arrival follows.
 */
using System.Numerics;
using PBProto;

namespace Client.Movement;

// What the local player needs of it.
public partial class AIController
{
    [Pending("movement")] public void ReCalculatePath() { }
    [Pending("movement")] public void CameraFollowBreak() { }
    [Pending("movement")] public float GetForceMoveDis() => 0;
    [Pending("movement")] public void ContinueFindingPath(PBPosition? pbPosition) { }
    [Pending("movement")]
    public void DoMoveAction(int entityID, int sceneID, Vector3 position, bool track, float offset, bool isCameraFollow,
        float forceMoveDis, EAIMoveArrivedType arrivedType)
    { }
}

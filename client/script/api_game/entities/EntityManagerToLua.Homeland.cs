/*
 * Splits into two groups that keep their state elsewhere. Calls about blocks go to the player or
 * to ChunkManager, which also holds the guides by task. Calls about buildings go to
 * HomelandBuildModeManager, which holds the build mode, the building being moved and the script
 * callbacks. Missing texts are mostly replaced by empty ones on the way, so the managers need not
 * expect null from scripts there.
 */
using Engine.Scripting;
using PBProto;
using static Client.Script.GameApi;

namespace Client.Script;

// Carries and places blocks, and controls the preview of a building that is being placed.
public sealed partial class EntityManagerToLua
{
    /// <summary>
    /// This is a mask and not a layer number: 1 &lt;&lt; 8 is 256, with one bit set. Further layers
    /// would be added with a bitwise or.
    /// </summary>
    private const int AimedLayers = 1 << 8;

    private static HomelandBuildModeManager Building => HomelandBuildModeManager.GetInstance();

    public static void PickupCube(int entityId, int block) => PlayerOf(entityId)?.PickupCube(block);

    public static void PickupObject(int entityId, int sheetId) => PlayerOf(entityId)?.PickupObject(sheetId);

    public static void LayDown(int entityId) => PlayerOf(entityId)?.LayDown();

    public static void PutCube(int packPos) => ChunkManager.instance.PutBlock(packPos);

    public static void SetPreviewObjectActive(bool active) => User?.GetPreviewObject()?.SetActive(active);

    public static void PreviewObjectRotate()
    {
        // Rotate is static and takes no player, so the existence of a preview object is checked
        // here first.
        if (User?.GetPreviewObject() != null)
            PreviewObject.Rotate();
    }

    /// <summary>
    /// A task's guide is later removed with the same taskId. The effect names and the bubble text
    /// become empty when null, but rightBlock is passed on as it is, so null reaches AddGuide.
    /// </summary>
    public static void AddChunkGuide(int taskId, float x, float y, float z, int dir, int itemId, string? emptyFxName, string? wrongFxName,
        string? rightFxName, int wrongNoticeId, float bubbleHeight, string? bubbleContent, string? rightBlock)
        => ChunkManager.instance.AddGuide(taskId, (EDirectionType)dir, itemId, emptyFxName ?? "", wrongFxName ?? "", rightFxName ?? "", wrongNoticeId,
            x, y, z, bubbleHeight, bubbleContent ?? "", rightBlock);

    public static void RemoveChunkGuide(int taskId) => ChunkManager.instance.ClearGuide(taskId);

    public static void SetLookAimingPoint(bool look) => ChunkManager.instance.SetLookAimingPoint(look);

    public static void LookAimingPoint()
    {
        // If the aiming ray hits nothing on these layers, the player keeps the present direction
        // and no report is sent.
        if (User is not { } user || !AimingPoint.TryHit(AimedLayers, out var hit))
            return;
        user.LookAt(hit.Point);
        // Sent after the turn, so that the report can carry the new direction.
        user.SendMoveReport(force: false);
    }

    public static void ShowWaterFx(int length, int width, int height, string? rightFx, string? wrongFx)
        => User?.ShowWaterFx(length, width, height, rightFx ?? "", wrongFx ?? "");

    public static void ClearWaterFx() => User?.ClearWaterFx();

    public static void ChangeHomelandBuildMode(bool isBuildMode, bool isBatch) => Building.ChangeBuildMode(isBuildMode, isBatch);

    public static void CreateClientGhostBuilding(int itemId) => Building.PickUpBuildingFromItem(itemId);

    public static void StartMoveHomelandBuilding() => Building.StartMove(forceFlash: false);

    public static void RotateHomelandBuilding() => Building.RotateCurBuilding();

    public static void ClearCurHomelandGhostBuilding() => Building.ClearGhostEntity();

    /// <summary>
    /// Null is passed on as an empty list text.
    /// </summary>
    public static void RefreshGridData(string? occupyListStr) => Building.RefreshGridData(occupyListStr ?? "");

    public static void RefreshAreaData(string? unlockAreaStr) => Building.RefreshAreaData(unlockAreaStr ?? "");

    public static void ChangeCameraDistance(float distance) => Building.ChangeCameraDistance(distance);

    public static void ChangeCameraRotate(float angleX, float angleY) => Building.ChangeCameraAngle(angleX, angleY);

    /// <summary>
    /// The four callbacks are handed over in one call, so a script that wants to change one must
    /// pass the other three again.
    /// </summary>
    public static void SetGhostMoveCallback(ScriptFunction? onEnter, ScriptFunction? onMove, ScriptFunction? onStopChange, ScriptFunction? onExit)
        => Building.SetGhostMoveCallback(onEnter, onMove, onStopChange, onExit);

    public static void SetGhostCanPickUpFunc(ScriptFunction? checkCanPickUp) => Building.SetGhostCanPickUpFunc(checkCanPickUp);
}

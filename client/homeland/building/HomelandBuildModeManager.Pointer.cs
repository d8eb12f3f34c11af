/*
 * Turns the state of the mouse or finger into building-mode actions, one call of FollowPointer for
 * each active DoUpdate. m_PlaceState and the button choose at most one action per call: move the
 * selection, press with or without one, or drag the camera. The pointer ray is used in two ways:
 * TryGetGroundHit meets it with the grid's flat plane to get a position, while
 * FindBuildingUnderPointer casts it against colliders to get a model. The selection itself changes
 * through StartMove, SelectPlacedBuilding and ClearGhostEntity.
 */
using System.Numerics;
using Engine.Physics;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;

namespace Client.Homeland;

// What a finger or the mouse does in each state.
public sealed partial class HomelandBuildModeManager
{
    private const float GhostReach = 2000, PlacedReach = 800;

    private static bool IsPressed => Input.IsMouseDown(0);
    private static bool WentDown => Input.MouseWentDown(0);
    private static Ray? PointerRay => Camera.Main?.ScreenToRay(Input.MousePosition);

    public static bool IsPointerOverUi() => TouchCheck.isOverUIEx;

    private static bool IsMeantForWorld => !IsPointerOverUi() && !EventSystem.IsStray(Input.MousePosition);

    public static bool TryGetPlacedBuildingRoot(Ray ray, out SceneObject? placedRoot)
    {
        var at = Cast.Ray(ray, out var hit, PlacedReach, triggers: TriggerRule.Ignore) ? hit.Transform : null;
        while (at != null && !at.Name.StartsWith("Placed_", StringComparison.Ordinal))
            at = at.Parent;
        placedRoot = at?.Owner;
        return placedRoot != null;
    }

    private void FollowPointer(float deltaTime)
    {
        switch (m_PlaceState)
        {
            case PlacementState.Dragging when IsCurSelectBuilding():
                DragSelection(deltaTime);
                break;
            // A held button is enough here, so the press that selected a building goes on as a
            // drag in the next call.
            case PlacementState.PendingConfirm when IsCurSelectBuilding() && IsPressed && IsMeantForWorld:
                PressWithSelection();
                break;
            // Release must be tested before the ground: over the ground the next case would match
            // first, and the drag would not end.
            case PlacementState.DraggingCamera when !IsPressed:
                ChangeStatus(PlacementState.Idle);
                break;
            case PlacementState.DraggingCamera when TryGetGroundHit(out var hit):
                TryDragCamera(hit);
                break;
            case PlacementState.Idle when WentDown && IsMeantForWorld:
                PressWithoutSelection();
                break;
        }
    }

    private void DragSelection(float deltaTime)
    {
        if (!IsPressed)
        {
            // The state changes before the scripts are told, for they may answer by ending the
            // selection, and PendingConfirm would then overwrite Idle.
            ChangeStatus(PlacementState.PendingConfirm);
            StopBuildingChange();
            return;
        }

        if (TryGetGroundHit(out var hit))
            ApplyGhostPosition(hit);
        UpdateEdgeScrolling(deltaTime);
    }

    private void PressWithSelection()
    {
        if (FindBuildingUnderPointer() is not { } model)
        {
            // Only a fresh press makes the selection jump; a button held from earlier leaves it in
            // place.
            if (WentDown && TryGetGroundHit(out _))
                StartMove(forceFlash: true);
        }
        else if (WentDown && !IsSelected(model, out _))
        {
            // Outside batch mode the old selection ends first, so the scripts hear its exit before
            // the new building's enter.
            if (!IsBatch)
                ClearGhostEntity();
            SelectPlacedBuilding(model);
        }
        else
        {
            StartMove(forceFlash: false);
        }
    }

    private void PressWithoutSelection()
    {
        if (FindBuildingUnderPointer() is { } model)
        {
            SelectPlacedBuilding(model);
        }
        else if (TryGetGroundHit(out var hit))
        {
            (m_CameraPivotStartHitPos, m_CameraPivotStartPos) = (hit, CameraPivot.Position);
            ChangeStatus(PlacementState.DraggingCamera);
        }
    }

    private static bool TryGetGroundHit(out Vector3 hit)
    {
        hit = default;
        // The plane lies at start_pos_y, so terrain and buildings do not affect the hit. Without a
        // camera, a grid or a crossing, hit stays zero.
        if (PointerRay is not { } ray || Config.GetHomelandConfig()?.grid is not { } grid
            || !ray.HitsPlane(Vector3.UnitY * grid.start_pos_y, Vector3.UnitY, out float distance))
            return false;

        hit = ray.At(distance);
        return true;
    }

    /// <summary>The model under the pointer, or the one above it, that the scripts let the player pick up.</summary>
    private SceneObject? FindBuildingUnderPointer()
    {
        // Without the player's layer: the player's own body stands there too, though it is not shown.
        int seen = ~LayerUtils.BitOf(LayerUtils.UserLayer);
        if (PointerRay is not { } ray || !Cast.Ray(ray, out var hit, GhostReach, seen, TriggerRule.Hit))
            return null;

        var at = hit.Transform;
        while (at.Parent != null && !CanPickUp(at.Owner))
            at = at.Parent;
        return GetBuildingItemId(at.Owner) >= 1 ? at.Owner : null;
    }

    /// <summary>
    /// The item id is tested first, so the scripts are asked about buildings only. Without a check
    /// function the answer is false.
    /// </summary>
    private bool CanPickUp(SceneObject obj) => GetBuildingItemId(obj) >= 1 && m_CheckGhostCanPickUpFunc?.Call().With(GetEntityId(obj)).Run<bool>() == true;
}

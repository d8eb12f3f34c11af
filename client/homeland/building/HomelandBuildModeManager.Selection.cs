using System.Globalization;
using System.Numerics;
using Engine.Physics;
using Engine.Scripting;

namespace Client.Homeland;

// The selected buildings, and what the scripts hear of them.
public sealed partial class HomelandBuildModeManager
{
    private readonly List<HomelandBuildingGhost> m_BatchGhost = [];

    /// <summary>The buildings that are selected, or were made to be placed and are still loading.</summary>
    private readonly HashSet<int> m_GhostEntityIds = [];

    private HomelandBuildingGhost? m_Ghost;
    private Vector3 m_StartMoveHit;

    /// <summary>The ghost that was selected last; an empty one where there is none.</summary>
    public HomelandBuildingGhost Ghost => m_Ghost ??= new HomelandBuildingGhost();

    private string IdsText => string.Join(',', m_BatchGhost.Select(static ghost => ghost.GetEntityId()));

    public static int GetEntityId(SceneObject? obj) => obj.OrNull()?.GetComponent<ActorInstance>()?.entityID ?? 0;

    public static int GetBuildingItemId(SceneObject? obj) => FindBuilding(obj)?.BuildingItemId ?? 0;

    public static int GetBuildingItemId(HomelandBuildingGhost? ghost) => GetBuildingItemId(ghost?.Obj);

    public static ClientEntity? FindBuilding(SceneObject? obj)
        => GetEntityId(obj) is > 0 and var id ? ClientEntityManager.GetInstance().GetClientEntityByEntityID(id) : null;

    public bool IsLogicSelected(int entityId) => m_GhostEntityIds.Contains(entityId);

    public bool IsCurSelectBuilding() => m_BatchGhost.Count > 0;

    public bool IsSelected(HomelandBuildingGhost? ghost) => ghost != null && IsSelected(ghost.GetEntityId(), out _);

    public bool IsSelected(SceneObject? obj, out HomelandBuildingGhost? existingGhost) => IsSelected(GetEntityId(obj), out existingGhost);

    public bool IsSelected(int entityId, out HomelandBuildingGhost? existingGhost)
        => (existingGhost = m_BatchGhost.Find(ghost => ghost.GetEntityId() == entityId)) != null;

    public void SelectPlacedBuilding(SceneObject? target)
    {
        if (!target.IsAlive())
            return;

        AddSelectBuilding(NewGhost(target));
        ChangeStatus(PlacementState.PendingConfirm);
    }

    public void RemoveSelectBuilding(HomelandBuildingGhost? ghost)
    {
        if (ghost != null && IsSelected(ghost.GetEntityId(), out var selected))
        {
            m_BatchGhost.Remove(selected!);
            m_GhostEntityIds.Remove(ghost.GetEntityId());
        }
        SwitchColliders(ghost, on: false);
    }

    /// <param name="forceFlash">Lets the selection jump to the pointer, in place of beginning a drag.</param>
    public void StartMove(bool forceFlash)
    {
        if (!IsCurSelectBuilding())
            return;

        bool isOnGround = TryGetGroundHit(out var hit);
        if (!forceFlash)
            ChangeStatus(PlacementState.Dragging);

        // A player who grabs a high wall may point at the sky behind it, where there is no ground. The drag then counts from the building's
        // own place, which brings the building to the pointer.
        SetStartMoveHit(isOnGround && !forceFlash ? hit : Ghost.GetPosition());
        m_BatchGhost.ForEach(static ghost => ghost.OnBeginDragging());
        if (forceFlash && isOnGround)
            ApplyGhostPosition(hit);
    }

    /// <summary>Turns each selected building by a quarter, about its own middle.</summary>
    public void RotateCurBuilding()
    {
        m_BatchGhost.ForEach(static ghost => ghost.Rotate());
        StopBuildingChange();
    }

    /// <summary>Ends the selection. The buildings stay where they are.</summary>
    public void ClearGhostEntity()
    {
        _ = Ghost;
        if (!IsCurSelectBuilding())
            return;

        // The scripts hear of it last, for they may answer by ending the selection or the mode.
        string ids = IdsText;
        m_Ghost = null;
        ChangeStatus(PlacementState.Idle);
        HomelandGridOverlay?.ClearFill();
        m_BatchGhost.Clear();
        m_GhostEntityIds.Clear();
        GameApi.RunLogged(m_GhostExitCallback?.Call().With(ids));
    }

    /// <summary>Ends the selection, and puts its buildings back.</summary>
    public void OnCancelPlacement()
    {
        if (IsPlacing)
            m_BatchGhost.ForEach(static ghost => ghost.Revert());
        ClearGhostEntity();
    }

    public void CancelPlacementInternal(bool refreshUi) => ClearGhostEntity();

    private static HomelandBuildingGhost NewGhost(SceneObject model)
    {
        var ghost = new HomelandBuildingGhost();
        ghost.Init(model);
        return ghost;
    }

    private void AddSelectBuilding(HomelandBuildingGhost addGhost)
    {
        m_Ghost = addGhost;

        // A building must not be in its own way.
        m_GridData.Release(addGhost.Obj);
        SwitchColliders(addGhost, on: true);
        TellMainGhost(m_GhostEnterCallback);
        if (m_BatchGhost.Exists(ghost => ghost.Obj == addGhost.Obj))
            return;

        m_BatchGhost.Add(addGhost);
        m_GhostEntityIds.Add(addGhost.GetEntityId());
        addGhost.OnSelect();
        StopBuildingChange();
    }

    private static void SwitchColliders(HomelandBuildingGhost? ghost, bool on)
    {
        foreach (var collider in ghost?.Obj?.GetComponentsInChildren<Collider>() ?? [])
        {
            if (collider is not MeshCollider { Convex: false })
                collider.Enabled = on;
        }
    }

    private void SetStartMoveHit(Vector3 point)
    {
        m_StartMoveHit = point;
        Log.Info($"[Homeland] set start move pos: {Describe(point)}.");
    }

    /// <summary>Moves all selected buildings by the same whole number of cells.</summary>
    private void ApplyGhostPosition(Vector3 groundHit)
    {
        var step = InWholeCells(groundHit - m_StartMoveHit);
        foreach (var ghost in m_BatchGhost)
            ghost.SetPosition(ghost.StartDraggingPos + step);
    }

    private Vector3 InWholeCells(Vector3 drag)
    {
        m_GridData.TransOffsetIndex(drag, out int columns, out int rows);
        return new Vector3(columns * m_GridData.GellSize, drag.Y, rows * m_GridData.GellSize);
    }

    private void StopBuildingChange()
    {
        if (Ghost.Obj == null)
            return;

        string ids = IdsText, offsets = string.Join(';', m_BatchGhost.Select(static ghost => Describe(ghost.GetOffsetPos())));
        GameApi.RunLogged(m_GhostStopChangeCallback?.Call().With(ids).With(offsets).With(Ghost.GetOffsetRadian()));
    }

    private void TellMainGhost(ScriptFunction? callback)
    {
        if (callback == null || m_Ghost == null)
            return;

        var screen = m_Ghost.GetScreenPosition();
        GameApi.RunLogged(callback.Call().With(m_Ghost.GetEntityId()).With(screen.X).With(screen.Y));
    }

    // The custom format never writes "-0.00".
    private static string Describe(Vector3 v) => string.Create(CultureInfo.InvariantCulture, $"({v.X:0.00;-0.00}, {v.Y:0.00;-0.00}, {v.Z:0.00;-0.00})");
}

using System.Numerics;
using Engine.Scripting;

namespace Client.Homeland;

/// <summary>
/// The mode in which the player selects, drags and turns the homeland's buildings. It judges nothing and tells the server nothing:
/// it shows the footprints and reports each change to the scripts.
/// </summary>
public sealed partial class HomelandBuildModeManager : BaseSingle<HomelandBuildModeManager>
{
    private const float LineHeight = 0.02f, FillHeight = 0.04f;
    private const string NoOverlay = "[Homeland] HomelandGridOverlay is null!!!";

    public readonly HomelandBuildGridData m_GridData = new();

    private ScriptFunction? m_GhostEnterCallback, m_GhostMoveCallback, m_GhostStopChangeCallback, m_GhostExitCallback;
    private ScriptFunction? m_CheckGhostCanPickUpFunc;

    /// <summary>The new building that is still loading; 0 for none.</summary>
    private int m_MadeEntityId;

    public enum PlacementState
    {
        Idle = 0,
        Dragging = 1,

        /// <summary>Buildings are selected, and wait for the scripts to confirm or cancel.</summary>
        PendingConfirm = 2,
        DraggingCamera = 3,
    }

    public bool m_IsBuildMode { get; private set; }
    public PlacementState m_PlaceState { get; private set; }

    /// <summary>Touching another building adds it to the selection.</summary>
    public bool IsBatch { get; set; }

    public HomelandGridOverlayRenderer? HomelandGridOverlay => m_GridData.homelandGridOverlay;

    private static HomelandConfigUtils Config => HomelandConfigUtils.GetInstance();
    private bool IsMaking => ClientEntityManager.GetInstance().GetClientEntityByEntityID(m_MadeEntityId) != null;
    private bool IsPlacing => m_PlaceState is PlacementState.Dragging or PlacementState.PendingConfirm && IsCurSelectBuilding();

    public override void OnInit()
    {
        ClientEventManager.GetInstance().RegisterEvent(ClientEventID.CE_SceneLoadFinished, OnSceneLoaded);
        isInited = true;
    }

    public override void ClearConfig() => Config.ClearConfig();

    public override void DoUpdate(float deltaTime)
    {
        if (!m_IsBuildMode || !GameSceneManager.GetInstance().is_homeland)
            return;

        FollowPointer(deltaTime);
        if (IsPlacing && HomelandGridOverlay is { } overlay)
            overlay.SetFill(m_BatchGhost);
        else
            ClearFill();
        TellMainGhost(m_GhostMoveCallback);
    }

    public void ReturnLogin() => m_GridData.Clear();

    /// <summary>The scene was loaded anew, and with it what shows the grid and the locked areas.</summary>
    public void ShowGridAnew()
    {
        if (!GameSceneManager.GetInstance().is_homeland)
            return;
        m_GridData.CreateOverlay();
        m_GridData.RefreshAreaShow();
        HomelandGridOverlay?.Owner.SetActive(m_IsBuildMode);
    }

    /// <summary>Puts the selected buildings back and gives the camera to the player. Whoever leaves the homeland must call it first, while the buildings still stand.</summary>
    public void EndBuildMode()
    {
        if (!m_IsBuildMode && !m_IsCameraMode)
            return;
        ChangeBuildMode(isBuildMode: false, isBatchMode: false);
        if (CameraControl.instance is { } camera)
            (camera.viewDis, camera.currentAngleX, camera.currentAngleY) = m_ViewBefore;
    }

    public void ChangeBuildMode(bool isBuildMode, bool isBatchMode)
    {
        (m_IsBuildMode, IsBatch) = (isBuildMode, isBatchMode);
        ToggleBuildMode();
    }

    public void SetGhostMoveCallback(ScriptFunction? onEnter, ScriptFunction? onMove, ScriptFunction? onStopChange, ScriptFunction? onExit)
        => (m_GhostEnterCallback, m_GhostMoveCallback, m_GhostStopChangeCallback, m_GhostExitCallback) = (onEnter, onMove, onStopChange, onExit);

    public void SetGhostCanPickUpFunc(ScriptFunction? checkCanPickUp) => m_CheckGhostCanPickUpFunc = checkCanPickUp;

    public void RefreshGridData(string? occupyStr) => m_GridData.RefreshOccupiedGrid(occupyStr);

    public void RefreshAreaData(string? unlockAreaStr) => m_GridData.RefreshUnlockArea(unlockAreaStr);

    public void PickUpBuildingFromItem(int itemId) => TryBeginPlacementFromItem(itemId);

    /// <summary>Makes a new building, which follows the pointer as soon as its model is there.</summary>
    private void TryBeginPlacementFromItem(int itemId)
    {
        if (!m_IsBuildMode || m_PlaceState != PlacementState.Idle || IsMaking || Config.GetBuildingCfg(itemId) is not { creature_id: > 0 } kind
            || Config.GetHomelandConfig() is not { scene_id: var scene } || !TryGetGroundHit(out var hit))
            return;

        var firstCell = m_GridData.GridIndexToPosition(1);
        var building = ClientEntityManager.GetInstance().CreateClientEntity(kind.creature_id, $"{scene}", scene, firstCell, angle: 0, checkExist: false);
        building.BuildingItemId = itemId;
        m_GhostEntityIds.Add(m_MadeEntityId = building.m_EntityID);
        building.LoadedCallback = (success, body) =>
        {
            // Only once: the model loads again whenever the player comes back to it.
            building.LoadedCallback = null;
            if (success && body is ClientNPCEntity { entityDisplay.characterInstance: { } model })
            {
                m_MadeEntityId = 0;
                BeginPlacement(model.Owner, hit);
            }
            else
            {
                // Destroyed only afterwards, because the entity is still busy with its loading.
                MainThread.Post(() => ForgetUnplaced(building.m_EntityID));
            }
        };
    }

    /// <summary>Destroys a new building that was never placed. No script has heard of it yet, so nobody else would do so.</summary>
    private void ForgetUnplaced(int entityId)
    {
        var clients = ClientEntityManager.GetInstance();
        m_GhostEntityIds.Remove(entityId);
        clients.GetClientEntityByEntityID(entityId)?.LoadedCallback = null;
        clients.DestoryClientEntityByEntityID(entityId);
    }

    private void BeginPlacement(SceneObject model, Vector3 hit)
    {
        var ghost = NewGhost(model);
        AddSelectBuilding(ghost);
        // Only the new building goes to the pointer. Others that were chosen while it was loading stay where they are, and move along from here on.
        ghost.SetPosition(ghost.GetPosition() + InWholeCells((TryGetGroundHit(out var now) ? now : hit) - ghost.GetPosition()));
        StartMove(forceFlash: false);
    }

    private void ToggleBuildMode()
    {
        if (HomelandGridOverlay is { } overlay)
            overlay.Owner.SetActive(m_IsBuildMode);
        else
            Log.Info(NoOverlay);

        if (m_IsBuildMode)
        {
            EnterCameraMode();
            return;
        }

        OnCancelPlacement();
        ForgetUnplaced(m_MadeEntityId);
        ChangeStatus(PlacementState.Idle);
        ExitCameraMode();
    }

    private void OnSceneLoaded(ClientEvent clientEvent)
    {
        if (GameSceneManager.GetInstance().is_homeland)
            m_GridData.Initialize(LineHeight, FillHeight);
        else
            m_GridData.Clear();
    }

    private void ChangeStatus(PlacementState state)
    {
        if (state == m_PlaceState)
            return;

        Log.Info($"[Homeland] PlaceState: {m_PlaceState} -> {state}");
        m_PlaceState = state;
    }

    private void ClearFill()
    {
        if (HomelandGridOverlay is { } overlay)
            overlay.ClearFill();
        else
            Log.Warning(NoOverlay);
    }
}

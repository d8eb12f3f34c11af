using System.Numerics;
using Engine.Device;
using Engine.Navigation;
using Engine.Physics;
using Engine.Rendering;
using Engine.Window;

namespace Solen.Common;

// What the keys do.
public sealed partial class KeyInput
{
    private const float ClickReach = 100;
    private const float ReachBesideClick = 4;
    private const float SpeedStep = 0.1f;

    /// <summary>Within so many seconds and pixels, one more click means the same as the one before.</summary>
    private const float SecondsToNextClick = 1;
    private const float PixelsToNextClick = 11;

    private readonly List<CastHit> m_Hits = [];
    private (double Time, Vector2 Place) m_ClickOnSomebody = (double.NegativeInfinity, default);

    /// <summary>False in talks, in cutscenes and while building: nobody sees the player leap or mount there.</summary>
    private bool LeadsPlayer
        => active && canMove && EntityManager.GetInstance().userEntity is not { userGameState: UserEntity.UserGameState.PlayCutscene };

    public void MoveStartInput(ECustomEvent id)
    {
        if (!active)
            return;

        if (!IsMoveing())
            OnMoveDirectionStartEvent?.Invoke();
        if (id is >= ECustomEvent.MoveUp and <= ECustomEvent.MoveRight)
            CallLuaMethodManager.OnClickArrowKey(id - ECustomEvent.MoveUp + 1);
    }

    public void MoveKeyDownInput(ECustomEvent id)
    {
        if (!active)
            return;

        DesiredDir += id switch
        {
            ECustomEvent.MoveUp or ECustomEvent.W => Vector3.UnitZ,
            ECustomEvent.MoveDown or ECustomEvent.S => -Vector3.UnitZ,
            ECustomEvent.MoveLeft or ECustomEvent.A => -Vector3.UnitX,
            ECustomEvent.MoveRight or ECustomEvent.D => Vector3.UnitX,
            _ => Vector3.Zero,
        };
        m_IsMoveKeyHeld = true;
    }

    /// <summary>The listeners hear only the sum: one of two keys that cancel each other would end an automatic walk.</summary>
    private void TellDirection()
    {
        OnUIRockeEvent?.Invoke(DesiredDir);
        if (canMove)
            OnMoveDirectionEvent?.Invoke(DesiredDir);
    }

    public void MoveEndInput(ECustomEvent id)
    {
        if (active && !IsMoveing())
            OnMoveDirectionEndEvent?.Invoke();
    }

    public void OnSpace(ECustomEvent id)
    {
        if (LeadsPlayer)
            OnSpaceEvent?.Invoke();
    }

    /// <summary>Walks to the ground under the pointer.</summary>
    public void OnMouse0(ECustomEvent id)
    {
        if (!LeadsPlayer || !s_PcClickPath || !TouchCheck.IsOverWorld || EntityManager.GetInstance().userEntity is not { } user)
            return;

        // The player has clicked on the last scene. The goal would be taken for a place in the new one.
        if (GameSceneManager.GetInstance().IsUserBetweenPlaces)
            return;

        // The walk would wait until the player stands up or gets off, and then lead back to this place.
        if (user.IsDead() || user.isControlled)
            return;

        // A player who clicks on somebody does not want to walk to the ground behind them.
        if (IsMeantForSomebody(user) || GoalUnderPointer(user.pathLayer) is not { } goal)
            return;

        AIControllerManager.StopUserAndUserPetAI(EPathStopType.EPathStop_None);
        CallLuaMethodManager.OnCallLuaMethod(ECallLuaMethodType.ECLM_OnStopFindingPath);
        user.AIController?.DoMoveAction(goal, isCameraFollow: false, offset: 0);
    }

    /// <summary>Whether somebody is under the pointer, or was at a click just before: on the way to them the view moves on.</summary>
    private bool IsMeantForSomebody(UserEntity user)
    {
        Vector2 place = Input.MousePosition;
        bool isAgain = Time.UnscaledNow - m_ClickOnSomebody.Time < SecondsToNextClick && Vector2.Distance(place, m_ClickOnSomebody.Place) < PixelsToNextClick;
        bool isOnSomebody = user.m_UserController?.IsSomebodyUnderPointer() == true;

        // Who runs by clicking ahead again and again may hit somebody in passing, and soon runs on.
        if (isOnSomebody || isAgain && IsBusyWithSomebody(user))
            m_ClickOnSomebody = (Time.UnscaledNow, place);
        return isOnSomebody || isAgain;
    }

    private static bool IsBusyWithSomebody(UserEntity user)
        => user.isGathering || (EAIActionType?)user.AIController?.curExecuteActionType is not (null or EAIActionType.EAIAction_None or EAIActionType.EAIAction_YiDong);

    /// <summary>Locks or frees the cursor. Over the interface, or while it drags something there, it is needed.</summary>
    public void OnClickRightMouse(ECustomEvent id)
    {
        if (active)
            isLockMouse = !isLockMouse && LeadsPlayer && !TouchCheck.isOverUI && !TouchCheck.HoldsUI;
    }

    public void Escape(ECustomEvent id)
    {
        if (ApplicationSetting.s_IsLuaReady && !PanelCoreManager.GetInstance().EscPopUI())
            CallLuaMethodManager.OnQuitGame();
    }

    public void RideMount(ECustomEvent id)
    {
        if (LeadsPlayer && EntityManager.GetInstance().userEntity is { } user)
            RideOrSayWhyNot(user);
    }

    /// <summary>What the key and the HUD's button for the mount do.</summary>
    internal static void RideOrSayWhyNot(UserEntity user)
    {
        if (user.is_indoors)
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.Indoors_Cannot_Mount);
        else if (user.m_IsSwim)
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.Swim_Cannot_Mount);
        else
            CallLuaMethodManager.OnMountJoystickClick();
    }

    public void SpeedUpInput(ECustomEvent id) => ChangeSpeed(SpeedStep);

    public void SpeedDownInput(ECustomEvent id) => ChangeSpeed(-SpeedStep);

    // These can be bound, and do nothing: such keys belong to the scripts.
    public void MountSkill(ECustomEvent id) { }
    public void ShowLogPanel(ECustomEvent id) { }
    public void CommonKillPromptTest(ECustomEvent id) { }
    public void EffectDebugTest(ECustomEvent id) { }
    public void ShowEntity(ECustomEvent id) { }
    public void PickItem(ECustomEvent id) { }
    public void MountAnimal(ECustomEvent id) { }
    public void UnMountAnimal(ECustomEvent id) { }
    public void AnimalFollow(ECustomEvent id) { }
    public void OnTest(ECustomEvent id) { }
    public void OnXPEffect(ECustomEvent id) { }

    private void ChangeSpeed(float step)
    {
        if (Product.IsDebugBuild && active)
            OnSpeedModifer?.Invoke(step);
    }

    /// <summary>
    /// The ground under the pointer, or the portal that is seen before it. Where nobody can stand there, or the land has ended, it is the last
    /// open place on the way to it.
    /// </summary>
    private Vector3? GoalUnderPointer(int areas)
    {
        if (Camera.Main is not { } camera)
            return null;

        Ray ray = camera.ScreenToRay(Input.MousePosition);
        Vector3? ground = GroundUnder(ray);
        float free = ground is { } seen ? Vector3.Distance(ray.Origin, seen) : ClickReach;
        if (Cast.Ray(ray, out CastHit portal, free, LayerUtils.BitOf(LayerUtils.TeleportLayer)))
            return portal.Object.Transform.Position;
        if (ray.Direction.Y >= 0 || (ground is { } place && !NavMeshManager.GetInstance().IsBlock(place, areas)))
            return ground;

        for (float way = free; way > 0; way--)
            if (Navigation.Nearest(ray.Origin + ray.Direction * way, ReachBesideClick, areas, out Vector3 open))
                return open;
        return ground;
    }

    /// <summary>The highest of the places where a ray meets ground or water. Through the water it would go on to the bed far behind.</summary>
    private Vector3? GroundUnder(Ray ray)
    {
        int ground = LayerUtils.MaskOf(LayerUtils.PointToObjectLayer, LayerUtils.Ref_PointToObjectLayer, LayerUtils.TerrainLayer, LayerUtils.WatersLayer);
        m_Hits.Clear();
        return Cast.RayAll(ray.Origin, ray.Direction, m_Hits, ClickReach, ground) > 0 ? m_Hits.MaxBy(static hit => hit.Point.Y).Point : null;
    }
}

/*
 * Shows the flight button where flying is possible and turns drags on it into flying up, flying
 * down or taking off. InitFlight builds the stick, whose callbacks run as one drag:
 * BeginFlySteering sets what the drag may do, SteerUpAndDown passes on its direction, and
 * EndFlySteering releases what was held. RefreshFlyJoystick also switches the fight group, because
 * riding closes it.
 */
using System.Numerics;
using Engine.UI;
using PBProto;

namespace Client.UI;

/// <summary>The button of the flight skill, which is also a stick for flying up and down.</summary>
public sealed partial class UISkillBarPanel
{
    private SceneObject? m_FlyRoot;
    private SceneObject? m_FlyLockRoot;
    private UIFlySkillItem? m_FlySkillBtn;
    private ThumbStick? m_FlyStick;
    private IDisposable? m_FlyDragHold;
    /// <summary>
    /// Set again at the start of each drag, so that one drag shows the message at most once.
    /// </summary>
    private bool m_CanShowFlyMsgCode = true;

    /// <summary>True while this drag can still make the player take off.</summary>
    private bool m_CanUseJoystickFly;

    public void RefreshFlyJoystick()
    {
        if (User is not { } user)
            return;
        bool isShown = user.isFlying || RidesFlyingMount(user);
        m_FlyRoot?.SetActive(isShown);
        // A stick that disappears under the finger must be let go by code, or the drag would stay
        // open.
        if (isShown)
            RefreshSkillFlyLock();
        else if (m_FlyStick is { IsHeld: true } stick)
            stick.LetGo();

        if (IsRiding && m_FightHudShowState)
        {
            // The timer is stopped and the group marked as hidden before the aims are aborted. In
            // the other order OnAimsChange would find the group still shown and start the timer
            // again.
            m_CheckRecoverHudState = false;
            SetFightHudStateAndTell(fightState: false);
            AbortDragSkill();
        }
        else if (!m_FightHudShowState && !IsFightHudIdle)
        {
            // Reached for instance after getting off a mount during a fight. The group now has a
            // reason to stay open, so no timer may close it.
            m_CheckRecoverHudState = false;
            SetFightHudStateAndTell(fightState: true);
        }
        ShowJumpAndQingGong();
    }

    public void RefreshSkillFlyLock() => m_FlyLockRoot?.SetActive(!FlyManager.GetInstance().GetCanFlyByFlyRight(GameSceneManager.GetInstance().scene_id));

    private static bool RidesFlyingMount(UserEntity user) => user.mountModule is { m_IsRide: true, moveType: EMountMoveType.EMountMove_WalkAndFly };

    private void InitFlight()
    {
        const string Root = "root/normal/skill_fly_root";
        m_FlyRoot = this.Part(Root);
        m_FlyLockRoot = this.Part($"{Root}/lock");
        this.Part($"{Root}/lock/btn").Listener()?.onClick.Add(() => CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.WorldExploreProgress_FlyRightLock));

        var flight = FlyManager.GetInstance();
        m_FlySkillBtn = this.PartWith<UIFlySkillItem>($"{Root}/skill_fly");
        m_FlySkillBtn?.Init(flight.FlySkillCDId, flight.FlySkillCDTime / 1000);
        m_FlySkillBtn?.Owner.Listener()?.onClick.Add(OnFlySkill);

        var area = this.Part<RectTransform>($"{Root}/move/bg");
        // The last argument is half the height of the background: 240 gives 120, and a missing
        // background gives 0.
        m_FlyStick = new ThumbStick(stickBase: null, m_FlySkillBtn?.Owner, area?.Rect.Height / 2 ?? 0)
        {
            IsUpright = true,
            Begun = BeginFlySteering,
            Moved = SteerUpAndDown,
            Ended = EndFlySteering,
        };
        m_FlyStick.ListenTo(m_FlySkillBtn?.Owner);
        m_FlyStick.ListenTo(area?.Owner);
    }

    private void RefreshFlyPicture()
    {
        if (FlyManager.GetInstance().GetFlyIconConf() is { } look)
            m_FlySkillBtn?.GetComponent<YuloSprite>()?.SetSprite(look.joycon_icon);
    }

    private void OnFlySkill()
    {
        // The button is also what the stick moves, so a click that comes while the stick is held
        // doesn't use the skill.
        if (m_FlyStick is not { IsHeld: true } && User is { isFlying: true, m_EnableManualOperation: true } user)
            user.moveModule.UseSkillFly(isMsg: true, isForce: false);
    }

    private void BeginFlySteering()
    {
        m_CanShowFlyMsgCode = true;
        // Keeps a hold that already exists, because a second one would replace the first without
        // disposing it.
        m_FlyDragHold ??= CameraControl.HoldJoystickDrag();
        m_CanUseJoystickFly = User is { isFlying: false } user && RidesFlyingMount(user);
        if (User?.IsFindingPath() == true)
            CallLuaMethodManager.OnCallLuaMethod(ECallLuaMethodType.ECLM_OnStopFindingPath);
    }

    private void SteerUpAndDown()
    {
        // Only the sign counts: 0.2 and 0.9 both give (0, 1, 0), -0.3 gives (0, -1, 0), and 0
        // sends nothing.
        if (m_FlyStick is { Travel.Y: not 0 and var height })
            OnFlyingMoveStart(Vector3.UnitY * MathF.Sign(height));
    }

    private void OnFlyingMoveStart(Vector3 direction)
    {
        if (User is not { m_EnableManualOperation: true, userController: { } controller } user)
            return;
        if (user.isFlyingNormal)
        {
            controller.OnFlyingMoveStart(direction);
        }
        else if (user.isFlying && m_CanShowFlyMsgCode)
        {
            m_CanShowFlyMsgCode = false;
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.Fly_Cannot_UpDown);
        }
        else if (!user.isFlying && m_CanUseJoystickFly && direction.Y > 0)
        {
            // Cleared before the request, so that further moves of this drag don't send it again.
            // Once the player is flying normally, the same drag steers.
            m_CanUseJoystickFly = false;
            FlyMsgHandler.SendChangeFlyStateRequest(EFlyStateType.EFlyState_Fly);
        }
    }

    private void EndFlySteering()
    {
        m_FlyDragHold?.Dispose();
        m_FlyDragHold = null;
        User?.userController?.OnFlyingMoveEnd();
        m_CanUseJoystickFly = false;
    }
}

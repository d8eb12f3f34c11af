using System.Numerics;
using Engine.Animation;
using Engine.UI;
using PBProto;

namespace Client.UI;

/// <summary>The button for taking off and landing, and the stick for flying sideways in fly dungeons.</summary>
public sealed partial class UIJoystickControlPanel
{
    /// <summary>How long a press on the button means to take off.</summary>
    private const double SecondsToTakeOff = 1;

    private double m_TakeOffTime = double.NegativeInfinity;
    private YuloSprite? m_SkillFlySprite;
    private SceneObject? m_FlyJoyConObj;
    private Transform? m_FlyKnob;
    private ThumbStick? m_FlyStick;
    private IDisposable? m_FlyDragHold;
    private TweenPath? m_FlyEffectPath;
    private UIFxController? m_FlyEffect;
    private SceneObject? m_FlyPathTargetObj;
    private Vector3 m_FlyEffectPlace;

    /// <summary>Plays an effect that flies from the button to the flight controls of the skill bar.</summary>
    public void PlayFlyUIEffect()
    {
        if (m_FlyEffectPath is { } path && (path.Waypoints.Count > 0 || m_FlyPathTargetObj.IsAlive()))
        {
            var spark = path.Transform;
            Tweens.KillAll(spark);
            spark.AnchoredPlace = m_FlyEffectPlace;

            // Start and end are calculated now, because they depend on the shape of the window.
            List<Vector3> way = [spark.Position, .. path.Waypoints];
            if (m_FlyPathTargetObj.IsAlive())
                way.Add(m_FlyPathTargetObj.Transform.Position);
            Tweens.Path(way, path.Duration, place => spark.Position = place).For(spark);
        }
        if (FlyManager.GetInstance().GetFlyIconConf() is { } look)
            m_FlyEffect?.Play(look.fly_effect, restart: true, lasts: false);
    }

    private void InitFlying()
    {
        var button = this.Part("skill_fly");
        button.Listener()?.onClick.Add(OnSkillFly);
        m_SkillFlySprite = button?.GetOrAddComponent<YuloSprite>();

        m_FlyJoyConObj = this.HiddenPart("fly_joycon");
        var background = this.Part("fly_joycon/bg");
        m_FlyKnob = this.Part("fly_joycon/bg/touch")?.Transform;
        m_FlyStick = new ThumbStick(m_FlyJoyConObj, m_FlyKnob?.Owner, (background?.Transform as RectTransform)?.Rect.Height / 2 ?? 0)
        {
            Grip = m_FlyJoyConObj,
            IsSlider = true,
            Begun = () => m_FlyDragHold ??= CameraControl.HoldJoystickDrag(),
            Moved = SteerSideways,
            Ended = EndFlySteering,
        };
        m_FlyStick.ListenTo(background);
        m_FlyStick.ListenTo(m_FlyJoyConObj);
        InitFlyEffect();
    }

    private void InitFlyEffect()
    {
        m_FlyEffect = this.Part<UIFxController>("skill_fly/fly_effect");
        m_FlyEffectPath = this.Part<TweenPath>("skill_fly/fly_effect");
        m_FlyPathTargetObj = Owner.GetComponentInParent<UIMainWindowPanel>()?.Part("root/skillbar_panel/fly_target");
        m_FlyEffectPlace = m_FlyEffectPath?.Transform.AnchoredPlace ?? default;
    }

    private void OnFlyStateChange()
    {
        var look = FlyManager.GetInstance().GetFlyIconConf();
        if (User is { } user)
            m_SkillFlySprite?.SetSprite((user.isFlying ? look?.down_icon : look?.up_icon) ?? "");
    }

    private void OnSkillFly()
    {
        // Nothing shows before the server's answer that the player takes off. Whoever presses again does not want to land.
        if (User is not { m_EnableManualOperation: true } user || Time.UnscaledNow - m_TakeOffTime < SecondsToTakeOff)
            return;
        user.SetManualFight();
        if (user.isFlying)
        {
            user.moveModule.OnFlyingDrop(isMsg: true);
            return;
        }
        m_TakeOffTime = Time.UnscaledNow;
        FlyMsgHandler.SendChangeFlyStateRequest(EFlyStateType.EFlyState_Fly);
    }

    private void SteerSideways()
    {
        if (m_FlyKnob is { LocalPosition.X: not 0 and var side })
            FlyManager.GetInstance().OnFlyDungeonDirChange(Vector3.UnitX * MathF.Sign(side));
    }

    private void EndFlySteering()
    {
        m_FlyDragHold?.Dispose();
        m_FlyDragHold = null;
        FlyManager.GetInstance().OnFlyDungeonDirChange(Vector3.Zero);
    }
}

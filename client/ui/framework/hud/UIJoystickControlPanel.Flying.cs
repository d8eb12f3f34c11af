using System.Numerics;
using Engine.Animation;
using Engine.UI;
using PBProto;

namespace Client.UI;

/// <summary>The button that takes off and lands, and the sideways stick of fly dungeons.</summary>
public sealed partial class UIJoystickControlPanel
{
    private YuloSprite? m_SkillFlySprite;
    private SceneObject? m_FlyJoyConObj;
    private Transform? m_FlyJoyConTran;
    private float m_FlyJoystickMaxDistance;
    private Vector2 m_FlyJoystickRestPos;
    private Vector2 m_FlyJoystickRootRestPos;
    private Vector2 m_FlyRootCurPos;
    private DragHold m_FlyDrag;
    private IDisposable? m_FlyDragHold;

    /// <summary>From the stick's middle to the finger.</summary>
    private Vector2 m_FlySkillDragDelta;
    private TweenPath? m_FlyEffectPath;
    private UIFxController? m_FlyEffect;
    private SceneObject? m_FlyPathTargetObj;
    private Vector3 m_InitFlyEffectPos;

    /// <summary>A spark flies from the button to the flight controls of the skill bar.</summary>
    public void PlayFlyUIEffect()
    {
        if (m_FlyEffectPath is { } path && (path.Waypoints.Count > 0 || m_FlyPathTargetObj.IsAlive()))
        {
            var spark = path.Transform;
            Tweens.KillAll(spark);
            spark.LocalPosition = m_InitFlyEffectPos;

            // Both ends are looked up now: in a window of another shape they lie elsewhere in the world.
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

        var background = this.Part<RectTransform>("fly_joycon/bg");
        m_FlyJoystickMaxDistance = background?.Rect.Height / 2 ?? 0;
        m_FlyJoyConTran = this.Part("fly_joycon/bg/touch")?.Transform;
        m_FlyJoystickRestPos = m_FlyJoyConTran?.LocalPosition.XY() ?? default;
        m_FlyJoyConObj = this.HiddenPart("fly_joycon");
        m_FlyRootCurPos = m_FlyJoystickRootRestPos = m_FlyJoyConObj?.Transform.LocalPosition.XY() ?? default;
        ListenToDrags(background?.Owner, OnFlyJoystickBeginDrag, OnFlyJoystickDrag, OnFlyJoystickEndDrag);
        ListenToDrags(m_FlyJoyConObj, OnFlyJoystickBeginDrag, OnFlyJoystickDrag, OnFlyJoystickEndDrag);
        InitFlyEffect();
    }

    private void InitFlyEffect()
    {
        m_FlyEffect = this.Part<UIFxController>("skill_fly/fly_effect");
        m_FlyEffectPath = this.Part<TweenPath>("skill_fly/fly_effect");
        m_FlyPathTargetObj = Owner.GetComponentInParent<UIMainWindowPanel>()?.Part("root/skillbar_panel/fly_target");
        m_InitFlyEffectPos = m_FlyEffectPath?.Transform.LocalPosition ?? default;
    }

    private void OnFlyStateChange()
    {
        var look = FlyManager.GetInstance().GetFlyIconConf();
        if (User is { } user)
            m_SkillFlySprite?.SetSprite((user.isFlying ? look?.down_icon : look?.up_icon) ?? "");
    }

    private static void OnSkillFly()
    {
        if (User is not { m_EnableManualOperation: true } user)
            return;
        user.SetManualFight();
        if (user.isFlying)
            user.moveModule.OnFlyingDrop(isMsg: true);
        else
            FlyMsgHandler.SendChangeFlyStateRequest(EFlyStateType.EFlyState_Fly);
    }

    private void OnFlyJoystickBeginDrag(PointerEvent? drag)
    {
        if (drag == null || !m_FlyDrag.Begin(drag))
            return;
        m_FlySkillDragDelta = Vector2.Zero;
        m_FlyDragHold ??= CameraControl.HoldJoystickDrag();
        if (m_FlyJoyConObj != null && FindPress(drag, m_FlyJoyConObj.Transform) is { } press)
            MoveFlyRoot(press);
    }

    private void OnFlyJoystickDrag(PointerEvent? drag)
    {
        if (drag == null || m_FlyJoyConTran == null || !m_FlyDrag.Has(drag) || uiScale <= 0)
            return;

        // A finger that leaves the stick pulls it along.
        var toFinger = m_FlySkillDragDelta + drag.Delta * uiScale;
        m_FlySkillDragDelta = toFinger.ClampLength(m_FlyJoystickMaxDistance);
        MoveFlyRoot(m_FlyRootCurPos + toFinger - m_FlySkillDragDelta);

        float side = m_FlyJoystickRestPos.X + m_FlySkillDragDelta.X;
        Place(m_FlyJoyConTran, new Vector2(side, 0));
        if (side != 0)
            FlyManager.GetInstance().OnFlyDungeonDirChange(Vector3.UnitX * MathF.Sign(side));
    }

    private void OnFlyJoystickEndDrag(PointerEvent? drag)
    {
        if (!m_FlyDrag.End(drag))
            return;
        m_FlySkillDragDelta = Vector2.Zero;
        m_FlyDragHold?.Dispose();
        m_FlyDragHold = null;
        Place(m_FlyJoyConTran, m_FlyJoystickRestPos);
        MoveFlyRoot(m_FlyJoystickRootRestPos);
        FlyManager.GetInstance().OnFlyDungeonDirChange(Vector3.Zero);
    }

    private void MoveFlyRoot(Vector2 place)
    {
        m_FlyRootCurPos = place;
        Place(m_FlyJoyConObj?.Transform, place);
    }
}

using System.Numerics;
using Engine.Physics;
using Engine.Rendering;

namespace Client.Actor;

// What needs a real model. The kinds of views fill in what they can do; the rest answers neutrally.
public partial class ActorInstance
{
    protected const float DefaultControllerRadius = 0.3f;

    protected CharacterController? m_CharacterController;

    /// <summary>Steps that wait for the present look to be shown. They are dropped when the view gets another look.</summary>
    protected Action? m_WhenShown;

    public CharacterController characterController
        => m_CharacterController = m_CharacterController.OrNull() ?? Owner.AddComponent<CharacterController>();

    public virtual float attachFxScale => 1;

    public virtual float standardScale => 1;

    public virtual float artFlyHeight => 0;

    public virtual bool isVisible => true;

    public virtual void RefreshShadowCastingMode() { }

    public virtual void ChangeShowState(bool isFake)
    {
        m_IsFake = isFake;
        if (isFake || m_WhenShown is not { } steps)
            return;
        m_WhenShown = null;
        steps();
    }

    /// <summary>Does a step that a fake can't take, such as attaching an effect: at once, or when the view is no fake any more.</summary>
    public void WhenShown(Action step)
    {
        if (m_IsFake)
            m_WhenShown += step;
        else
            step();
    }

    /// <summary>Lets clips that walk move the owning entity, at most by a distance.</summary>
    /// <param name="lockTime">Milliseconds for which the model is held in place when it is switched off.</param>
    public virtual void ApplyMotion(bool apply, float maxDistance = 0, int lockTime = 0) { }

    /// <param name="crossFadeTime">Milliseconds, as in all operations of views.</param>
    /// <param name="beginTime">In lengths of the clip.</param>
    public virtual bool PlayAnimation(string? animName, float crossFadeTime = 0, float speed = 1, bool restart = false, float beginTime = 0) => false;

    /// <summary>Plays a clip that is made from a motion-capture file.</summary>
    public virtual bool PlayVizovaAnimation(string? animName) => false;

    public virtual bool PlayAnimationByEnd(string? animName, float crossFadeTime, float speed, bool restart, bool clearQueue, float beginTime,
        OnAnimationEnd? onEnd) => false;

    public virtual void PauseAnimation(bool pause) { }

    public virtual void SetAnimationSpeed(float speed) { }

    public virtual void StopAnimation() { }

    public virtual bool IsAnimationPlaying() => false;

    public virtual bool IsAnimationPlaying(string? animName, int loopTimes = 0) => false;

    public virtual bool QueueAnimation(string? animName, float crossFadeTime = 0, float speed = 1) => false;

    /// <summary>Plays one of the clips that all models share.</summary>
    public virtual void PlayAnimationClip(string? animName) { }

    public virtual void SetAnimationEventNotify(Action<string>? callback) { }

    public virtual void RegisterAniEvent(string? aniName, float eventStartTime, float eventLoopInterval) { }

    public virtual void InitSimpleAniFsm(int id) { }

    public virtual void InitVizovaSimpleAniFsm(int id, string? animName) { }

    public virtual void PlaySimpleAni(string? ani) { }

    public virtual bool TryPlaySimpleAni(string? ani) => false;

    public virtual void ClearSimpleAniFsm() { }

    public virtual void SetAvatar(bool isAvatar) { }

    public virtual void PlayHitBlinkEffect(Color color, float time) { }

    public virtual void SetElementMatColor(EActorElementType elementType, Color color) { }

    public virtual void SetElementMatColorByPart(EActorElementType elementType, int part, Color color) { }

    public virtual void SetElementMatColorList(EActorElementType elementType, IReadOnlyList<Color>? colors) { }

    public virtual void SetBoxCollider(Vector3 center, Vector3 size, bool trigger) { }

    public virtual void SetControllerBound(Vector3 center, float radius, float height, float skinWidth) { }

    public virtual float GetControllerRadius() => DefaultControllerRadius;

    public virtual void DisableControllerBound() { }

    public virtual void EnableControllerBound() { }

    public virtual void SetNavMeshObs(bool isBox, Vector3 center, Vector3 size, float radius, float height) { }

    public virtual void DisableNavMeshObs() { }

    public virtual Vector3 MoveTo(Vector3 pos) => pos;

    /// <summary>Walks towards a place as far as the world allows, and answers the <see cref="CollisionFlags"/> of the move.</summary>
    /// <param name="vertical">The height of the place counts; otherwise the actor is kept on the ground.</param>
    public virtual int ControllerMoveTo(Vector3 pos, out Vector3 targetPos, bool vertical)
    {
        targetPos = trans.Position;
        return 0;
    }

    public virtual void StartTaskTrackEffect(CharacterEntity? entity, Vector3 target, string? fxName, float hideTime, float showDistance,
        float stepDistance)
    { }

    public virtual void StopTaskTrackEffect() { }

    public void HandTaskTrackTo(ActorInstance next) => m_TaskTrackEffect.OrNull()?.HandTo(next);

    protected void ShapeController(Vector3 center, float radius, float height, float skinWidth)
    {
        if (radius <= 0 || height <= 0)
            return;
        var controller = characterController;
        controller.Enabled = true;
        (controller.Centre, controller.Radius, controller.Height) = (center, radius, height);
        controller.SlopeLimit = SettingMgr.GetInstance().user_slope_limit;
        if (skinWidth > 0)
            controller.SkinWidth = skinWidth;
    }

    protected void EnableColliders(bool enable)
    {
        m_CharacterController.OrNull()?.Enabled = enable;
        m_BoxCollider.OrNull()?.Enabled = enable;
    }
}

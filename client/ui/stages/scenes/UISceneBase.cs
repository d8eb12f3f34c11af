using Engine.Animation;
using Engine.Scripting;

namespace Solen.Common;

/// <summary>
/// The operations that the stage manager can call on any stage. A stage for one model ignores those that name a slot; a stage for several models
/// ignores those that don't. Timelines and switchable objects work the same on both.
/// </summary>
public abstract class UISceneBase : Component, IStage
{
    /// <summary>True when a drag turns the camera around the model instead of turning the model.</summary>
    [Authored] public bool m_IsCameraRotate;
    [Authored] public PlayableController? m_PlayableController;
    [Authored] public List<TimelineDirector?> mDirectors = [];
    [Authored] public List<SceneObject?> mGameObjs = [];

    private Action? m_OnPlayableStopEvent;

    public abstract void OnStart();

    public virtual void SetEntityObjectActive(bool activ) { }

    /// <summary>Puts a model on the stage. The stage then owns the model and returns it to the pool.</summary>
    public virtual void AttachParentNode(ActorInstance? acInstance) { }

    public virtual void AttachParentNodeByIndex(ActorInstance? acInstance, int index) { }

    public virtual void SetInstancePos(CfgUISceneCameraInfo? cameraParams) { }

    public virtual void SetInstanceTween(float x, float y, float z, float euler_x, float euler_y, float euler_z, float duration) { }

    public ActorInstance? GetEntityInstance() => Whole?.Model;

    public ActorInstance? GetEntityInstanceByIndex(int index) => Slot(index)?.Model;

    /// <summary>The model of a stage for one model; null on a stage for several.</summary>
    public virtual HeldModel? Whole => null;

    public virtual HeldModel? Slot(int index) => null;

    public abstract void DestroyEntityObj();

    public virtual void DestroyEntityObjByIndex(int index) { }

    /// <summary>Shows a model that was created hidden.</summary>
    public virtual void InstanceAnim(bool effectStatue, string? anim) { }

    public virtual void SetWeaponGray(float gray) { }

    public virtual void SetMirrorStatus(bool showactive) { }

    public virtual void PlayAddFxByAnimationID4ActorByID(int fxID, bool play_audio) { }

    public void SetElementMatColor(EActorElementType elementType, Color color) => GetEntityInstance()?.SetElementMatColor(elementType, color);

    public void SetElementMatColor(int index, EActorElementType elementType, Color color)
        => GetEntityInstanceByIndex(index)?.SetElementMatColor(elementType, color);

    public virtual void AddEventListenerByIndex(int index, ScriptFunction? function) { }

    public virtual void RemoveEventListener(int index) { }

    public void PlayPlayable(string? res_name, Action? onPlayablePlay, Action? onPlayableStopped)
        => m_PlayableController.OrNull()?.Play(res_name, onPlayablePlay, onPlayableStopped);

    public void StopPlayable() => m_PlayableController.OrNull()?.Stop();

    public void ClearPlayable() => m_PlayableController.OrNull()?.Clear();

    public TimelineDirector? GetPlayableDirectorByIndex(int index) => mDirectors.ElementAtOrDefault(index).OrNull();

    public SceneObject? GetGameObjByIndex(int index) => mGameObjs.ElementAtOrDefault(index).OrNull();

    /// <summary>
    /// Plays a timeline of the stage. There is one callback for all its timelines: whenever one stops, the callback given last is called.
    /// </summary>
    public virtual void PlayStaticDirector(int index, Action? onPlayableStopped)
    {
        if (GetPlayableDirectorByIndex(index) is not { } director)
            return;
        director.Owner.SetActive(true);
        m_OnPlayableStopEvent = onPlayableStopped;
        director.Stopped -= OnDirectorStopped;
        director.Stopped += OnDirectorStopped;
        director.Play();
    }

    public virtual void StopStaticDirector(int index)
    {
        var director = GetPlayableDirectorByIndex(index);
        director?.Stop();

        // The callback may have started the timeline again; then it must stay visible.
        if (director.OrNull() is { State: not PlayState.Playing } ended)
            ended.Owner.SetActive(false);
    }

    /// <summary>Jumps to a time of the timeline, or to its end when the time is 0.</summary>
    public virtual void SkipStaticDirector(int index, float time)
    {
        if (GetPlayableDirectorByIndex(index) is { } director)
            director.Time = time == 0 ? director.Duration : time;
    }

    public virtual void PauseStaticDirector(int index) => GetPlayableDirectorByIndex(index)?.Pause();

    public virtual void SetGameObjActive(int index, bool active) => GetGameObjByIndex(index)?.SetActive(active);

    public virtual void SetAllGameObjActive(bool active) => mGameObjs.ForEach(one => one.OrNull()?.SetActive(active));

    protected override void OnCreated() => OnStart();

    private void OnDirectorStopped(TimelineDirector director) => m_OnPlayableStopEvent?.Invoke();
}

using Engine.Animation;

namespace Client.Actor;

/// <summary>One clip that a model has been asked for. Owned by its <see cref="BrevanControl"/>.</summary>
public sealed class AnimationInfo(string name, string resourceName)
{
    public enum LOAD_STATUS { NONE, LOADING, SUCCESS, FAILED }

    public readonly string name = name;
    public readonly string resourceName = resourceName;
    public AnimationClip? clip;
    public LOAD_STATUS loadStatus;

    /// <summary>The state of the base layer that is lent to the clip, if any.</summary>
    public string? state;

    /// <summary>When it was last played.</summary>
    public double accessTime;

    /// <summary>Null for a clip that came with the model, whose assembly holds it.</summary>
    public ActorElementRes? lease;

    public bool isLoading => loadStatus == LOAD_STATUS.LOADING;

    public void SetClip(AnimationClip? loaded) => (clip, loadStatus) = (loaded, loaded != null ? LOAD_STATUS.SUCCESS : LOAD_STATUS.FAILED);
}

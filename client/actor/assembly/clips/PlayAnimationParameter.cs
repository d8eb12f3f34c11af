namespace Client.Actor;

/// <summary>Called once for a clip that became the current one: with true at its end, with false when it is replaced.</summary>
public delegate void OnAnimationEnd(string modelName, string clipName, bool finished);

/// <summary>How a clip is to be played.</summary>
/// <param name="restart">Otherwise a clip that plays already goes on, with the new values.</param>
/// <param name="playSeconds">Above 0: the clip ends after this time, and is repeated until then.</param>
/// <param name="beginTime">In lengths of the clip.</param>
public record struct PlayAnimationParameter(string? name, float transitionSeconds = 0.15f, float speed = 1, bool restart = false, bool clearQueue = true,
    float playSeconds = 0, float beginTime = 0, OnAnimationEnd? onEnd = null)
{
    public PlayAnimationParameter(in QueueAnimationParameter queued)
        : this(queued.name, queued.transitionSeconds, queued.speed, restart: true, clearQueue: false, queued.playSeconds, queued.beginTime, queued.onEnd)
    {
    }

    public void Clear() => this = new PlayAnimationParameter(name: null);

    /// <summary>Calls the end callback, which is taken away first so that it can't be called again.</summary>
    public void End(string modelName, bool finished)
    {
        var callback = onEnd;
        onEnd = null;
        callback?.Invoke(modelName, name ?? "", finished);
    }
}

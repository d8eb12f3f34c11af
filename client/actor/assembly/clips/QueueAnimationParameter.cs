namespace Client.Actor;

/// <summary>A clip that is to follow when those before it have ended.</summary>
/// <param name="removeDuplicate">It takes the place of the last entry if that has the same name.</param>
public readonly record struct QueueAnimationParameter(string? name, float transitionSeconds = 0.15f, float speed = 1, bool removeDuplicate = true,
    float playSeconds = 0, float beginTime = 0, OnAnimationEnd? onEnd = null)
{
    public override string ToString() => name ?? "";
}

namespace Client.Presentation;

/// <summary>Lets the animation of a model ask the scripts for the effect of a new level.</summary>
public sealed class AnimationTriggerEvent : Component
{
    [Callable]
    public void OnLevelUpEvent() => CallLuaMethodManager.PlayLevelUpEffect();
}

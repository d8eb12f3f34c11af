namespace Client.Presentation;

/// <summary>Called by an event in a model's animation. The scripts then show the effect for a new level.</summary>
public sealed class AnimationTriggerEvent : Component
{
    [Callable]
    public void OnLevelUpEvent() => CallLuaMethodManager.PlayLevelUpEffect();
}

namespace Client.Actor;

/// <summary>Lets the wings of a player's copy come and go. It sits on their view, and so hides only the model below it.</summary>
public sealed class WingAlphaEffect : Component
{
    public WingCycle cycle { get; } = new(ShowModel, WingCycle.LongestAwayOnShow);

    public void InitAnim(CharacterInstance? wingInstance, CfgWingSheet? sheet, List<int>? effectList)
    {
        if (wingInstance.IsAlive())
            cycle.InitAnim(wingInstance, sheet, effectList);
    }

    public void ChangeShowAlphaState(bool canPlay) => cycle.ChangeShowAlphaState(canPlay);

    public void ResetAnim() => cycle.ResetAnim();

    public void Clear() => cycle.Clear();

    protected override void OnUpdate() => cycle.Update();

    protected override void OnDestroyed()
    {
        if (ApplicationSetting.is_playing && !SceneWorld.IsQuitting)
            Clear();
    }

    private static void ShowModel(CharacterInstance wing, bool isShow)
    {
        if (!wing.isFake)
            wing.actorObj?.SetActive(isShow);
    }
}

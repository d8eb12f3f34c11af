namespace Client.Actor;

/// <summary>
/// Runs the <see cref="WingCycle"/> of the wings of a player's copy. It sits on their view, so it may only hide the model below and not the
/// view itself.
/// </summary>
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

namespace Client.Actor;

/// <summary>Runs the <see cref="WingCycle"/> of the one showcase model's wings. The scripts can stop it.</summary>
public sealed class WingInstanceManager : BaseSingle<WingInstanceManager>
{
    public WingCycle cycle { get; } = new(static (wing, isShow) => wing.Owner.SetActive(isShow), WingCycle.LongestAwayOnShow);

    public override void OnInit() => isInited = true;

    public void InitAnim(CharacterInstance? wingInstance, CfgWingSheet? sheet, List<int>? effectList) => cycle.InitAnim(wingInstance, sheet, effectList);

    public void ChangeShowAlphaState(bool canPlay) => cycle.ChangeShowAlphaState(canPlay);

    public void ResetAnim() => cycle.ResetAnim();

    public override void DoUpdate(float deltaTime) => cycle.Update();

    public override void Clear() => cycle.Clear();
}

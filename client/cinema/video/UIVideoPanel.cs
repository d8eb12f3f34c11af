namespace Client.Cinema;

/// <summary>Lies over the full-screen video: the first tap shows a tip, the second skips.</summary>
public sealed class UIVideoPanel : Component
{
    [Authored] public SceneObject? mTipObj;

    private bool mCanContinue;

    protected override void OnStarted()
    {
        if (Transform.Find("bg") is { } background)
            EventTriggerListener.Get(background.Owner).onClick.Add(OnClick);
    }

    protected override void OnEnabled() => CanContinue(false);

    private void OnClick()
    {
        if (mCanContinue)
            VideoMgr.instance?.UIClickStop();
        else
            CanContinue(true);
    }

    private void CanContinue(bool can)
    {
        mCanContinue = can;
        mTipObj.OrNull()?.SetActive(can);
    }
}

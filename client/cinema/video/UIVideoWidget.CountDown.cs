/*
 * Runs the wait between a video's end and its callback, in unscaled time, so that the game's time
 * scale does not stretch it. OnUpdate polls CheckCountDown: the first call begins the wait, later
 * ones refresh the number, and true means that it is over. mCutDownEndTime is the whole state: -1
 * before the wait, 0 after it, and otherwise the moment at which it ends.
 */
using Engine.UI;

namespace Client.Cinema;

// The seconds between the video's end and its callback.
public sealed partial class UIVideoWidget
{
    private const float ShortestCountDown = 0.01f;
    private const double NotBegun = -1, RunOut = 0;
    private const int FramesBetweenNumbers = 10;

    [Authored] public Label? mCountDownText;
    [Authored] public float mEndCountDown = 5;

    private double mCutDownEndTime = NotBegun;

    private bool IsCountingDown => mCutDownEndTime > RunOut;

    public void SetCountDownTime(float time) => mEndCountDown = time;

    /// <summary>True when there is nothing more to wait for.</summary>
    private bool CheckCountDown()
    {
        // So short a wait is skipped without touching the state or the label.
        if (mEndCountDown <= ShortestCountDown)
            return true;
        if (mCutDownEndTime == NotBegun)
            BeginCountDown();
        else if (Time.UnscaledNow > mCutDownEndTime)
            mCutDownEndTime = RunOut;
        else if (Time.Frame % FramesBetweenNumbers == 0)
            mCountDownText.OrNull()?.Text = ((int)Math.Ceiling(mCutDownEndTime - Time.UnscaledNow)).ToString();
        // Once run out it stays true in later frames, until CancelCountDown resets the state.
        return mCutDownEndTime == RunOut;
    }

    private void BeginCountDown()
    {
        mCutDownEndTime = Time.UnscaledNow + mEndCountDown;
        mCountDownText.OrNull()?.Text = mEndCountDown.ToString("0");
        ShowCountDown(true);
    }

    private void CancelCountDown()
    {
        mCutDownEndTime = NotBegun;
        ShowCountDown(false);
    }

    private void ShowCountDown(bool show)
    {
        mCountDownText.OrNull()?.Owner.SetActive(show);
        mPlayObj.OrNull()?.SetActive(show);
    }
}

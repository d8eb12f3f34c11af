namespace Client.Core;

/// <summary>
/// Counts down while the player's character idles. Nothing starts the countdown: players expect the game to go on. What lets the game rest while nobody
/// touches it is <see cref="PowerSaving"/>.
/// </summary>
public sealed class LogicPowerSaving : Singleton<LogicPowerSaving>
{
    private const float mTotalTime = 30;

    private bool mOpenFlag;
    private bool mValid;
    private float mLeftTime;

    public bool IsPowerSaving { get; private set; }

    protected override void OnInit()
    {
        if (CustomManager.GetInstance().CustomJoystickInput is { } joystick)
            joystick.OnTouchDownEvent += place => OnTouchDown(place.X, place.Y, place.Z);
        ClientEventManager.GetInstance().RegisterEvent(ClientEventID.CE_User_Build_End, OnUserCreatedEnd);
    }

    public override void OnUpdate(float deltaTime)
    {
        if (!mValid || !mOpenFlag)
            return;
        mLeftTime += deltaTime;
        if (mLeftTime > mTotalTime)
            EnterPowerSetting();
    }

    public void EnterPowerSetting()
    {
        IsPowerSaving = true;
        mLeftTime = 0;
    }

    /// <summary>Called when the player's character stands still. Deliberately starts no countdown, see the class.</summary>
    public void OpenLogicPwSetting() { }

    /// <summary>Called when the player's character moves.</summary>
    public void CloseLogicPwSetting()
    {
        if (!mOpenFlag)
            return;
        mOpenFlag = false;
        IsPowerSaving = false;
    }

    public void OnTouchDown(float x, float y, float z) => CloseLogicPwSetting();

    public void CancelPowerSaving() => IsPowerSaving = false;

    public override void OnReConnect() => mValid = false;

    public override void Clear() => mValid = false;

    private void OnUserCreatedEnd(ClientEvent clientEvent)
    {
        IsPowerSaving = false;
        mOpenFlag = false;
        mValid = true;
        mLeftTime = 0;
    }
}

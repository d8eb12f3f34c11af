using Engine.Device;
using Engine.UI;

namespace Client.UI;

/// <summary>The status strip of the main window: the server's time, the battery if there is one, and the network's signal.</summary>
public sealed class UIBatteryPanel : HudPanel
{
    private const int TOTAL_SIGNAL_COUNT = 3;
    private const int UnknownSignal = -1;
    private const double RefreshSeconds = 30;
    private const int ChargingCheckFrames = 5;

    private static readonly Color s_Charging = new(0, 1, 0);

    private readonly SceneObject?[] m_SignalObj = new SceneObject?[TOTAL_SIGNAL_COUNT];
    private double m_TempTime;
    private Label? m_TimeText;
    private Slider? m_BatterySlider;
    private Image? m_BatteryBg;
    private bool m_BatteryState;

    /// <summary>The server's time in the time zone of this device.</summary>
    public static string GetTimeStr()
    {
        var now = TimeManager.cur_time.ToLocalTime();
        return $"{now.Hour:00}:{now.Minute:00}";
    }

    /// <summary>From 0 to 1; an unknown level counts as 0.</summary>
    public static float GetBatteryInfo() => Math.Clamp(Battery.Level, 0, 1);

    public static bool GetBatteryStatus() => Battery.State == BatteryState.Charging;

    /// <summary>Does nothing: templates have this button, but it has no function.</summary>
    public void OnClickShareBtn() { }

    protected override void OnStart()
    {
        m_TimeText = this.Part<Label>("time");
        m_BatterySlider = this.Part<Slider>("battery");
        m_BatterySlider?.Owner.SetActive(Battery.Level >= 0);
        m_BatteryBg = this.Part<Image>("battery/Fill Area/Fill");
        m_BatteryBg?.Color = Color.White;
        this.Part("share_btn").Listener()?.onClick.Add(OnClickShareBtn);
        for (int i = 0; i < TOTAL_SIGNAL_COUNT; i++)
            m_SignalObj[i] = this.Part($"signal/bg{i}");
    }

    protected override void OnShow() => UpdateShowInfo();

    protected override void OnFixedUpdate()
    {
        if (Time.Now - m_TempTime >= RefreshSeconds)
        {
            UpdateShowInfo();
            m_TempTime = Time.Now;
        }
        if (Time.Frame % ChargingCheckFrames == 0 && GetBatteryStatus() != m_BatteryState)
        {
            m_BatteryState = !m_BatteryState;
            m_BatteryBg?.Color = m_BatteryState ? s_Charging : Color.White;
        }
    }

    private void UpdateShowInfo()
    {
        m_BatterySlider?.Value = GetBatteryInfo();
        m_TimeText?.Text = GetTimeStr();
        int bars = PluginTool.instance.GetNetState();
        for (int i = 0; i < TOTAL_SIGNAL_COUNT; i++)
            m_SignalObj[i]?.SetActive(i < bars || bars == UnknownSignal);
    }
}

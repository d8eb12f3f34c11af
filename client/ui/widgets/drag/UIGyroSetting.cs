namespace Client.UI;

/// <summary>Keeps the settings of tilting elements as texts, for trying out values on a device.</summary>
public sealed class UIGyroSetting : Component
{
    [Authored] public List<UIGyro?> mGyros = [];

    public List<UIGyroSettingInfo> mGyroInfos { get; } = [];

    protected override void OnStarted() => mGyroInfos.AddRange(mGyros.Where(gyro => gyro.IsAlive()).Select(gyro => new UIGyroSettingInfo(gyro!)));
}

namespace Client.UI;

/// <summary>Lists the settings of the elements that react to tilting, so that a developer can try other values on a device.</summary>
public sealed class UIGyroSetting : Component
{
    [Authored] public List<UIGyro?> mGyros = [];

    public List<UIGyroSettingInfo> mGyroInfos { get; } = [];

    protected override void OnStarted() => mGyroInfos.AddRange(mGyros.Where(gyro => gyro.IsAlive()).Select(gyro => new UIGyroSettingInfo(gyro!)));
}

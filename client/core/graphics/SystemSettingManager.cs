/*
 * Forwards values from the script panel to what applies them: many picture switches to
 * GraphicToggleSetting, levels to SolenAdapterSetting, sound to SoundManager. InitFixed goes the
 * other way and sends the device's defaults to the scripts; it reads s_HardQuality, so
 * SolenAdapterSetting.Init has to run first. Choices meant for GraphicToggleSetting are dropped
 * while none exists.
 */
using Engine.Scripting;

namespace Client.Core;

/// <summary>
/// Applies what the player chooses in the settings panel. The panel is a script: it keeps the values and calls one operation for
/// each of them.
/// </summary>
[ScriptClass("SystemSettingManager")]
public sealed partial class SystemSettingManager : Singleton<SystemSettingManager>
{
    private const int PlayersAtMost = 20, PlayersNow = 5, PlayersAtLeast = 4;

    [ScriptHidden]
    public override void OnReConnect() => Clear();

    /// <summary>Tells the scripts what suits the device, so that the panel starts from there.</summary>
    public static void InitFixed()
    {
        var row = AdapterConfigManager.GetInstance().GetAdapterGrapic((int)DevicesLevel.level, DevicesLevel.s_speial_id);
        // Picture defaults are sent only if the row has both parts and the main camera's switches
        // exist; otherwise the scripts hear nothing of them.
        if (row is { basic: { } basic, fx: { } fx } && GraphicToggleSetting.instance != null)
        {
            CallLuaMethodManager.SystemSettingInitGraphic(basic.default_color_g, basic.resolution_level, basic.resolution_level_login, basic.enable_anti,
                basic.outline_anti, fx.fx_level, basic.enable_depth, basic.enable_bloom, basic.motion_blur, basic.enable_outline);
            // A limit of 0 or less is not passed on, nor one for a device whose bloom starts
            // switched off.
            if (basic.enable_bloom && basic.bloom_limit_lv > 0)
                CallLuaMethodManager.SystemSettingInitBloomLimitByLevel(basic.bloom_limit_lv);
        }

        // Without a device row the scripts get level 0 and the counts 20, 5 and 4, as most,
        // current and least. A row without entity settings keeps its real level but uses the same
        // counts.
        if (SolenAdapterSetting.s_HardQuality is not { } device)
            CallLuaMethodManager.SystemSettingInitFixed(0, PlayersAtMost, PlayersNow, PlayersAtLeast);
        else if (device.entity_setting is { } entities)
            CallLuaMethodManager.SystemSettingInitFixed((int)DevicesLevel.level, entities.player_max_count, entities.player_cur_count, entities.player_min_count);
        else
            CallLuaMethodManager.SystemSettingInitFixed((int)DevicesLevel.level, PlayersAtMost, PlayersNow, PlayersAtLeast);
    }

    /// <summary>
    /// Goes through SetCurLevel and not the adapter's SetGraphicLevel, so that a JiDi device that
    /// picks Di still gets JiDi.
    /// </summary>
    public static void SetGraphicLevel(int level) => SolenAdapterSetting.SetCurLevel(level);

    public static void SetCameraColor(int color) => GraphicToggleSetting.instance?.SetColorGrading(color);

    public static void EnableAnti(bool enable_anti)
    {
        if (GraphicToggleSetting.instance is not { } graphics)
            return;
        // Off is stored as 0, which counts as a choice, and KeepChoices turns it into 1 sample.
        // SetAnti ignores a repeated value, but the outline is told each time.
        graphics.SetAnti(enable_anti ? 4 : 0);
        Outline_Adapter.EnableAnti(enable_anti);
    }

    /// <summary>
    /// Despite its name, scale is used as a height in pixels and loses its fraction on the way.
    /// </summary>
    public static void SetResolution(float scale) => GraphicToggleSetting.instance?.SetResolution(scale);

    public static void SetBloom(bool bloom) => GraphicToggleSetting.instance?.EnableBloom(bloom);

    public static void SetMotionBlur(bool motion) => GraphicToggleSetting.instance?.EnableMotion(motion);

    public static void SetFrameRate(int frame_rate) => GraphicToggleSetting.instance?.SetFrameRate(frame_rate);

    /// <summary>
    /// Only 1 opens the outline; 0 or 2 closes it.
    /// </summary>
    public static void SetOutline(int active) => RenderPipelineSetting.OpenCharacterOutline(active == 1);

    public static bool IsSimulator() => SolenAdapterSetting.isSimulator;

    public static string GetDeviceModel() => DeviceInfo.generation;

    public static void SetPcLayoutChange(bool immediately, bool value) => PanelCoreManager.GetInstance().OnPcHudLayoutChange(immediately, value);

    public static void SetMusicEnable(bool enable) => SoundManager.GetInstance().enableMusic = enable;

    public static void SetMusicVolume(float volume) => SoundManager.GetInstance().musicVolume = volume;

    public static void SetAudioEnable(bool enable) => SoundManager.GetInstance().enableSound = enable;

    public static void SetAudioVolume(float volume) => SoundManager.GetInstance().soundVolume = volume;

    /// <summary>Switches the idle check for power saving off.</summary>
    public static void CheckPowerSetting(bool dis_check) => PowerSaving.check = !dis_check;
}

using Engine.Rendering;

namespace Client.Core;

/// <summary>Applies a device grade to everything that costs time or memory. The player may later choose another graphics level.</summary>
public static partial class SolenAdapterSetting
{
    /// <summary>From this value on the engine draws the shadows of characters too.</summary>
    private const int EngineShadows = 10;

    public static int s_fx_level = 2;
    public static int s_fx_special_level = 2;
    public static bool isSimulator;
    public static int simulator_anti_aliasing;

    /// <summary>What the device's grade fixes for the whole run.</summary>
    public static CfgAdapterFixedSetting? s_HardQuality;

    public static EDeviceLevel hard_ware_level => DevicesLevel.level;

    public static void Init()
    {
        DevicesLevel.Init();
        Log.Info($"设备级别：level = {DevicesLevel.level} --- speial_id = {DevicesLevel.s_speial_id}");
        s_HardQuality = AdapterConfigManager.GetInstance().GetAdapterFixed((int)DevicesLevel.level, DevicesLevel.s_speial_id);
        SetQuality(s_HardQuality);
        SetCurLevel((int)DevicesLevel.level);
        InitCharacterOutline();
    }

    /// <summary>Applies a graphics level. A device of the lowest grade never gets more than that when the low level is chosen.</summary>
    public static void SetCurLevel(int type)
        => SetGraphicLevel(type == (int)EDeviceLevel.Di && DevicesLevel.level == EDeviceLevel.JiDi ? (int)EDeviceLevel.JiDi : type);

    public static void SetGraphicLevel(int level)
    {
        if (AdapterConfigManager.GetInstance().GetAdapterGrapic(level, DevicesLevel.s_speial_id) is not { } row)
            return;
        SetFxQuality(row.fx);
        if (row.basic is { } basic)
            SetBasics(basic);
        SceneResManager.GetInstance().SetSceneQuality((EDeviceLevel)level);
        SetLayerDis(level);
        MotionBones.s_EnableAll = row.shield is not { disable_dynamicbone: true };
        MotionBones.s_EnablePlayer = row.shield is not { disable_player_dynamicbone: true };
    }

    public static void SetFxQuality(CfgAdapterGraphicFxInfo? fx_info)
    {
        if (fx_info == null)
            return;
        s_fx_level = s_fx_special_level = FxManager.s_FxLevel = fx_info.fx_level;
        FxManager.s_MaxSkillEffect = fx_info.skill_active_count;
        FxManager.s_MaxActiveEffect = fx_info.other_active_count;
    }

    public static void SetLayerDis(int type)
    {
        // The world's own camera, also while it is switched off because something hides the world. Camera.Main would then be none or another.
        if ((CameraControl.instance?.mainCamera.OrNull() ?? Camera.Main) is not { } camera || AdapterConfigManager.LayerCullDistances(type) is not { } distances)
            return;

        // Layers that the document leaves out get 0: they are seen up to the camera's far plane.
        Array.Resize(ref distances, camera.LayerDistances.Length);
        camera.LayerDistances = distances;
    }

    public static void InitCharacterOutline()
    {
        foreach (var outline in AdapterConfigManager.cfgAdapter?.character_outline ?? [])
            Outline_Adapter.AddAdapterParam(outline.height, outline.add_width);
    }

    private static void SetBasics(CfgAdapterGraphicBasicInfo basic)
    {
        QualitySettings.Level = basic.quality_level;
        GraphicToggleSetting.instance?.KeepChoices();

        EntityManager.GetInstance().showRuntimeShadow = basic.runtime_shadow;
        ActorAssemble.s_AllVelmarShadow = basic.runtime_shadow > EngineShadows || EntityManager.GetInstance().showRuntimeShadow > EngineShadows;
        Shader.DetailLimit = basic.shader_lod;

        WaterReflection.s_enable = basic.enable_w_ref;
        TerrainGrass.EnableGrass = basic.enable_grass;
        TerrainGrass.EnableCompleteEffect = basic.grass_complete_effect;
        TerrainGrass.addGridHigh = basic.grass_grid_high;
        TerrainGrass.addGridMed = basic.grass_grid_med;
        TerrainGrass.addGridLow = basic.grass_grid_low;
        UIHeadDynamicInfo.use_scene_info = !basic.new_use_ui_dynamicinfo;

        // A row without a limit shows textures at full size again, also after a level that has left out their largest mip levels.
        Texture.SkippedLevels = Math.Max(basic.texture_limit, 0);
    }
}

using Engine.Rendering;
using Engine.Window;

namespace Client.Core;

/// <summary>The picture's switches that the player chooses: anti-aliasing, colours, bloom, sharpness, frame rate. Sits on the main camera.</summary>
public sealed class GraphicToggleSetting : Component
{
    private static GraphicToggleSetting? s_Instance;

    public bool s_enablePost = true;

    /// <summary>How many samples smooth the edges; −1 while nobody has chosen.</summary>
    public int s_anti = -1;

    public bool s_enable_bloom;
    public bool s_motion_blur;

    /// <summary>Which colour grading; 0 is off.</summary>
    public int s_color_grading;

    public int s_frame_rate = 30;
    public bool s_enable_dof;

    [Authored] private Camera? mMainCamera;
    [Authored] private MotionBlur? mMotionBlur;

    public static GraphicToggleSetting? instance => s_Instance.OrNull();

    protected override void OnCreated()
    {
        // If there are several, only the first one is used.
        if (!s_Instance.IsAlive())
            s_Instance = this;
        mMainCamera ??= GetComponent<Camera>();
        mMotionBlur ??= GetComponent<MotionBlur>();

        // EnableBloom only acts when the value changes, so the first value is applied here.
        mMainCamera.OrNull()?.HighDynamicRange = s_enable_bloom;
    }

    public void SetAnti(int anti)
    {
        if (anti == s_anti)
            return;
        s_anti = anti;
        KeepChoices();
    }

    /// <summary>Puts the player's choice back into quality settings that were just exchanged as a whole.</summary>
    public void KeepChoices()
    {
        if (s_anti >= 0)
            QualitySettings.Current = QualitySettings.Current with { Samples = Math.Max(s_anti, 1) };
    }

    /// <param name="height">In pixels.</param>
    public void SetResolution(float height)
    {
        AutoUIScale.instance?.SetScreenHeight((int)height, check_fold: false);
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_Refresh_MainRoot, isImmediately: false, 0.5f);
    }

    public void SetColorGrading(int color_g)
    {
        if (s_color_grading == color_g)
            return;
        s_color_grading = color_g;
        if (PostVolumeSetting.color_grading_volume is not { } volume)
            return;
        var profile = FindProfile(CallLuaMethodManager.GetColorGrading(color_g));
        volume.Profile = profile;
        CheckPostLayerEnable();
        volume.Owner.SetActive(profile != null);
    }

    public void EnableBloom(bool enable)
    {
        if (s_enable_bloom == enable)
            return;
        s_enable_bloom = enable;
        mMainCamera.OrNull()?.HighDynamicRange = enable;
        CheckPostLayerEnable();
        if (PostVolumeSetting.bloom_volume is { } volume)
        {
            volume.Owner.SetActive(enable);
            volume.Profile = FindProfile(CallLuaMethodManager.GetDefaultBloom());
        }
        PostVolumeSetting.scene_volume?.Owner.SetActive(enable);
    }

    public void EnableDof(bool enable)
    {
        if (s_enable_dof == enable)
            return;
        s_enable_dof = enable;
        CheckPostLayerEnable();
        if (PostVolumeSetting.dof_default is { } volume)
        {
            volume.Owner.SetActive(enable);
            volume.Profile = FindProfile("dof_moren");
        }
        PostVolumeSetting.dof_scene?.Owner.SetActive(enable);
        CameraControl.instance?.EnableUICamera(enable);
    }

    public void EnableMotion(bool enable) => s_motion_blur = enable;

    /// <summary>Blurs the picture for as long as a fast move lasts.</summary>
    public void BeginMotionBlur(float amount)
    {
        if (!s_motion_blur || !mMotionBlur.IsAlive())
            return;
        mMotionBlur.BlurAmount = amount;
        mMotionBlur.Enabled = true;
    }

    public void StopMotionBlur()
    {
        if (mMotionBlur.IsAlive())
            mMotionBlur.Enabled = false;
    }

    public bool IsEnablePost() => s_enablePost || s_enable_bloom || s_color_grading > 0;

    public void CheckPostLayerEnable()
    {
        if (mMainCamera.IsAlive())
            mMainCamera.PostProcessing = IsEnablePost();
    }

    /// <summary>While power saving keeps the frame rate low, the new rate is only noted. It is applied when power saving ends.</summary>
    public void SetFrameRate(int frame_rate)
    {
        s_frame_rate = frame_rate;
        if (!PowerSaving.IsPowerSaving)
            GameHost.TargetFrameRate = frame_rate;
    }

    public void ChangeScenePost(string sceneName)
    {
        ChangeSceneBloom(sceneName);
        ChangeSceneDof(sceneName);
    }

    public void ChangeSceneBloom(string sceneName)
    {
        if (PostVolumeSetting.scene_volume is { } volume)
            volume.Profile = FindProfile(sceneName);
    }

    public void ChangeSceneDof(string sceneName)
    {
        if (PostVolumeSetting.dof_scene is { } volume)
            volume.Profile = FindProfile("dof_" + sceneName);
    }

    private static PostProfile? FindProfile(string? name)
        => string.IsNullOrEmpty(name) ? null : ResourceProcessor.GetInstance().GetPostProfile(name);
}

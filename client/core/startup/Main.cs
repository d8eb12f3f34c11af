using System.Globalization;

namespace Client.Core;

/// <summary>The entry of the client, placed in the start scene: prepares what everything relies on and starts the facade.</summary>
public sealed class Main : Component
{
    /// <summary>The scripts of the 64-bit folder are used.</summary>
    public static bool s_Luajit64;

    /// <summary>The package's 64-bit scripts are copied at the installation.</summary>
    public static bool s_Enable64 = true;

    /// <summary>The platform's own initialisation starts the game, not this component.</summary>
    public static bool s_InitCallbackStartGame;

    public static CultureInfo? s_SrcCurrentCulture;

    protected override void OnStarted()
    {
        SDKCallback.InitCallback();
        Owner.SurviveSceneChange();
        if (GraphicToggleSetting.instance is { } graphics)
            graphics.SetAnti(1);
        if (!s_InitCallbackStartGame)
            RealStart();
    }

    /// <summary>Sends the reports that wait.</summary>
    protected override void OnUpdate() => Zk_WebRequest.Update();

    public static void RealStart()
    {
        FixNumberFormat();
        StartupLogUtil.Log("游戏入口MainStart", report_back: true, report_third: true);
        DelegateUtils.InitAllDevelopDelegates();

        if (nint.Size == 8)
        {
            s_Luajit64 = true;
            ResourceConst.is64 = true;
        }
        StartupLogUtil.Log($"判断64位 IntPtr长度={nint.Size}, is_64 = {s_Luajit64}");

        BuglyManager.GetInstance().OnInit();
        ResourceManager.PreLoadTexture();
        AppFacade.Instance.StartUp();
    }

    /// <summary>Numbers are written and read with a point and commas, whatever the device's language.</summary>
    private static void FixNumberFormat()
    {
        s_SrcCurrentCulture = CultureInfo.CurrentCulture;
        var culture = (CultureInfo)s_SrcCurrentCulture.Clone();
        culture.NumberFormat.NumberDecimalSeparator = ".";
        culture.NumberFormat.NumberGroupSeparator = ",";
        CultureInfo.CurrentCulture = culture;
        CultureInfo.DefaultThreadCurrentCulture = culture;
    }
}

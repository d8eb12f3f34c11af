/*
 * Offers developers overlays, log output and quality switches that scripts can call. The methods
 * are independent of each other and keep no state here; the switches write to static settings of
 * other classes.
 */
using System.Globalization;
using Engine.Rendering;
using static Client.Script.GameApi;

namespace Client.Script;

// Displays and switches for developers. The empty methods belong to tools that don't exist in this client.
public sealed partial class CallHostFromLua
{
    /// <summary>
    /// Used with RecordingShaderDetail by SetCGQuality, which applies the two together.
    /// </summary>
    private const int RecordingQuality = 4;
    private const int RecordingShaderDetail = 300;

    /// <summary>Shows the server's obstacle grid over the ground, at the player's height.</summary>
    public static void ShowServerObs()
    {
        // The obstacle file is named in the scene's configuration row, so without that row only an
        // error is logged. Without a player the grid is drawn at height 0.
        if (Fight.Row<CfgSceneSheet>(Scenes.scene_id) is { } scene)
            ObstacleOverlay.Show(scene.obs_file, User?.position.Y ?? 0);
        else
            Log.Error("Can't get CfgSceneSheet of current scene: a null value");
    }

    public static void ShowDebugInfos() => UILoadingPanel.s_Instance.OrNull()?.m_DebugPanel.OrNull()?.ShowDebugInfos();

    public static void ShowCW() => CustomWindow.Show();

    public static void SetCWUpdateEnable(bool enable) => CustomWindow.sEnableUpdate = enable;

    public static void DebugPath(bool show) => NavMeshController.IsShowDebugPath = show;

    public static void PrintHeight()
    {
        var user = User ?? throw new InvalidOperationException("there is no local player");
        // Logs the server's height at the player's position, not the player's own Y. It has two
        // decimals and a point in any culture, as in 12.35.
        Log.Error("高度: " + Zk_Utils.GetServerHeight(user.position).ToString("F2", CultureInfo.InvariantCulture));
    }

    public static string GetStackLog() => new System.Diagnostics.StackTrace(fNeedFileInfo: false).ToString();

    public static void SetCGQuality()
    {
        // Does nothing unless the login is in debug mode. The new values stay until something else
        // sets them.
        if (LoginManager.GetInstance().isDebug == 0)
            return;
        QualitySettings.Level = RecordingQuality;
        Shader.DetailLimit = RecordingShaderDetail;
    }

    public static void BeginSample(string? message) { }

    public static void EndSample() { }

    public static void StartRobotClientRecord() { }

    public static void SkillRecordState(int flag, int xmlId) { }

    public static void UserAttachScaleFx(int afxId, float scale) { }
}

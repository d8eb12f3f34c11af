using System.Text.Json.Nodes;
using Engine.Window;
using QZGameMsg;

namespace Client.Platform;

/// <summary>The kit of the PC micro client: the launcher has logged the player in, and orders and reports are signed web requests.</summary>
public sealed partial class SDKInterfacePC : SDKInterfaceDefault
{
    public override void Login()
    {
        var launcher = QZGameInfo.Instance;
        var login = new JsonObject
        {
            ["uid"] = launcher.uid,
            ["openid"] = launcher.openid,
            ["nick_name"] = launcher.uid,
            ["login_time"] = TimeManager.cur_time_millseconds,
            ["token"] = "",
            ["ext"] = launcher.ext,
        };
        Log.Info("LoginLoginLoginLogin  ====");
        Log.Info(login.ToJsonString());

        // Added only now, so that the token is not in the log.
        login["token"] = launcher.token;
        OnLoginSuc?.Invoke(login.ToJsonString());
    }

    public override void ShowAppropriateNotice() { }

    public override void RestartApp() => GameHost.Quit();

    /// <summary>Never replaces a picture.</summary>
    public override bool SavePhoto2Album(string filePath, string fileName)
    {
        try
        {
            string folder = Environment.CurrentDirectory + "/photo";
            Log.Info("SavePhoto2Album === " + folder);
            Directory.CreateDirectory(folder);
            File.Copy(filePath, Path.Combine(folder, fileName));
            ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_Pc_Photo_Path, isImmediately: true, timeLock: 0, folder);
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"saving the photo {filePath}");
            return false;
        }
    }
}

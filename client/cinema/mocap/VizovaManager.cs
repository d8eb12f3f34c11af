using System.Collections;
using Engine.Web;

namespace Client.Cinema;

/// <summary>Talks to the service that turns players' videos into movements. Scripts drive every step and name the addresses. Main thread only.</summary>
public static partial class VizovaManager
{
    private static FileUploader? m_FileUploader;
    private static Routine? m_CurUploadVideoCo;
    private static Action<string>? m_SelUploadVideo;

    /// <summary>Uploads a file. An upload that is still running is given up, and its callback is never called.</summary>
    public static void OnRequestUploadFile(string? url, string? fileKey, string? filePath, string?[]? key, string?[]? value,
        Action<string>? callback)
    {
        m_CurUploadVideoCo?.Stop();
        m_CurUploadVideoCo = Start(UploaderFor(url).UploadAsync(fileKey ?? "", filePath ?? "", key, value, result => callback?.Invoke(result)));
    }

    /// <summary>Blocks until the answer is there.</summary>
    public static string RequestUploadFile(string? url, string? fileKey, string? filePath, string?[]? key, string?[]? value)
        => UploaderFor(url).Upload(fileKey ?? "", filePath ?? "", key, value);

    public static float GetUploadFileProgress() => m_FileUploader?.curProgress ?? 0;

    public static void StopUploadFile()
    {
        m_FileUploader?.Stop();
        m_CurUploadVideoCo?.Stop();
        m_CurUploadVideoCo = null;
    }

    /// <summary>The callback gets the service's answer, or the empty text.</summary>
    public static void RequestVizovaVideoStatus(string? url, string?[]? key, string?[]? value, Action<string>? callback)
        => Start(AskStatus(url ?? "", FileUploader.Pairs(key, value).Select(static pair => new FormPart(pair.Name, pair.Value)), callback));

    /// <summary>The platform's picker knows by itself which files are videos.</summary>
    public static void OpenDialogSelVideo(Action<string>? callback)
    {
        m_SelUploadVideo = callback;
        PluginTool.instance.ChoiceVideo();
    }

    public static void OnSelUploadVideo(string? path)
    {
        if (string.IsNullOrEmpty(path))
        {
            Log.Info("Select Video Path is Null");
        }
        else if (m_SelUploadVideo is { } callback)
        {
            m_SelUploadVideo = null;
            ScriptReach.Allow(path);
            callback(path);
        }
        else
        {
            Log.Info("CallBack is Null");
        }
    }

    /// <summary>Copies a downloaded video into the device's album.</summary>
    public static bool SaveVizovaVideo(string? name)
    {
        var now = DateTime.Now;
        string copy = $"{name}_{now.Year}_{now.Month}_{now.Day}_{now.Hour}_{now.Minute}_{now.Second}.mp4";
        if (!IsPlainName(name) || !PluginTool.instance.SavePhoto2Album(GetVizovaVideoSavePath(name), copy))
            return false;
        CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.Vizova_SaveVideoSuccess);
        return true;
    }

    /// <summary>Scripts still name it; no platform shares videos.</summary>
    public static void ShareVizovaVideo(string? fileID) { }

    private static Routine Start(IEnumerator steps) => CoroutineManager.Instance.StartRoutine(steps);

    private static FileUploader UploaderFor(string? url)
    {
        m_FileUploader ??= new FileUploader("");
        m_FileUploader.Init(url ?? "");
        return m_FileUploader;
    }

    private static IEnumerator AskStatus(string url, IEnumerable<FormPart> fields, Action<string>? callback)
    {
        using var request = WebRequest.Post(url, fields, FileUploader.IdleSeconds).Send();
        yield return request;
        if (request.Succeeded)
            Log.Info($"The state of a video: {request.Text.Length} characters");
        else
            Log.Error(request.Error ?? "");
        callback?.Invoke(request.Succeeded ? request.Text : "");
    }
}

/*
 * Lets scripts send web requests, download, read local files and take file paths apart. Addresses
 * and paths that lead to a request or a file size first pass through ScriptReach, which gives back
 * the one to use. Results arrive later in the script's function, called through RunLogged.
 */
using Engine.Scripting;
using Engine.Web;
using static Client.Script.GameApi;

namespace Client.Script;

// Web requests and files. An exception in a script's callback is only logged.
public sealed partial class CallHostFromLua
{
    public static void SendWebRequest(string? url, string? standby_url, ScriptFunction? luafunc, int timeout, int retryTimes)
    {
        // The query is left out so that parameters in the address don't end up in the log.
        Log.Info("+++++ send url request: " + WebAddress.WithoutQuery(url));
        Zk_WebRequest.Request(ScriptReach.Web(url), TextAndSuccessTo(luafunc), timeout, retryTimes, ScriptReach.Web(standby_url));
    }

    /// <summary>
    /// Reads the file through the same request class as web addresses, so the result also arrives
    /// by callback, as text and then success.
    /// </summary>
    public static void LuaLoadLocalFile(string? path, ScriptFunction? luafunc)
        => Zk_WebRequest.Request(ScriptReach.File(path), TextAndSuccessTo(luafunc), timeout: 2);

    /// <summary>The function is called with the response, or with an empty text when the request failed.</summary>
    public static void LuaRequestWebInfo(string? url, string[]? key, string[]? value, ScriptFunction? luafunc)
        => Zk_WebRequest.Request(ScriptReach.Web(url), key, value, (result, text) => RunLogged(luafunc?.Call().With(result >= 0 ? text : "")), timeout: 1);

    public static void LuaDownLoad(int down_type, string? path, int version, ScriptFunction? luafunc)
        => DownLoadMgr.instance.DownLoad(down_type, ScriptReach.Web(path), version, isDone => RunLogged(luafunc?.Call().With(isDone)));

    public static void PreLoadLocalTexture(string? key, bool is_streamingAssets) => ResourceManager.LoadTexture(key, is_streamingAssets, callback: null);

    /// <summary>
    /// The extension includes its dot: a/b.png gives .png, and a name without one gives an empty
    /// text.
    /// </summary>
    public static void GetFileExtension(string? filePath, out string extension) => extension = Path.GetExtension(filePath) ?? "";

    public static void GetFileName(string? filePath, out string fileName) => fileName = Path.GetFileName(filePath) ?? "";

    public static void GetFileNameWithoutExtension(string? filePath, out string fileName) => fileName = Path.GetFileNameWithoutExtension(filePath) ?? "";

    /// <summary>
    /// An empty path gives 0, but a path to a file that doesn't exist throws when its length is
    /// read.
    /// </summary>
    public static void GetFileLength(string? filePath, out uint length)
        => length = string.IsNullOrEmpty(filePath) ? 0 : (uint)new FileInfo(ScriptReach.File(filePath)).Length;

    /// <summary>
    /// Results of 0 and above count as success. The function gets the text first and the flag
    /// second, and the text is passed on after a failure too.
    /// </summary>
    private static Action<Zk_Request_Result, string> TextAndSuccessTo(ScriptFunction? function)
        => (result, text) => RunLogged(function?.Call().With(text).With(result >= 0));
}

using System.Collections;
using Engine.Rendering;
using Engine.Web;

namespace Client.Update;

/// <summary>Small downloads outside the update: a file for the scripts, or a picture for a panel. Main thread only.</summary>
public sealed class DownLoadMgr : SingletonBase<DownLoadMgr>
{
    private const int PlainRequest = 1;
    private const int NoVersion = -1;

    /// <summary>The largest width and height of a picture, in pixels.</summary>
    private const int LargestSide = 2048;

    /// <summary>
    /// Downloads a file to the folder for the client's data, unless this version is already there. The scripts store the version.
    /// </summary>
    /// <param name="down_type">With any value but 1, nothing is downloaded.</param>
    public void DownLoad(int down_type, string? path, int version, Action<bool>? call_back)
    {
        if (Path.GetFileName(path) is not { Length: > 0 } fileName)
            return;

        string newFile = ResourcePath.PathInside(ResourcePath.persistentDataPath, fileName);
        if (newFile.Length == 0)
            ActionCallBack(result: false, call_back);
        else if (!CheckDownFile(newFile, fileName, version))
            ActionCallBack(result: true, call_back);
        else if (down_type == PlainRequest)
            CoroutineManager.Instance.StartRoutine(FetchFile(path!, newFile, call_back));
    }

    /// <summary>Whether the file must be downloaded.</summary>
    public bool CheckDownFile(string? newFile, string? fileName, int version)
        => !string.IsNullOrEmpty(newFile) && !string.IsNullOrEmpty(fileName)
            && (!File.Exists(newFile) || PrefsManager.ReadIntLocalDatabase(fileName, NoVersion, inRole: false) != version);

    public void ActionCallBack(bool result, Action<bool>? call_back) => Guarded.Run("telling how a download went", () => call_back?.Invoke(result));

    public void DownloadImage(string url, Action<bool, Texture2D?>? callback) => CoroutineManager.Instance.StartRoutine(FetchImage(url, callback));

    private IEnumerator FetchFile(string path, string newFile, Action<bool>? call_back)
    {
        using var request = WebRequest.Get(path).Send();
        yield return request;

        string? failure = !request.Succeeded ? request.Error : request.Bytes.Length == 0 ? "-------------- no bytes" : null;
        if (failure != null)
            Log.Error($"{WebAddress.WithoutQuery(path)} {failure}");
        ActionCallBack(failure == null && FileUtils.WriteFile2DirSafely(newFile, request.Bytes), call_back);
    }

    private static IEnumerator FetchImage(string url, Action<bool, Texture2D?>? callback)
    {
        using var request = WebRequest.GetPicture(url, largestSide: LargestSide).Send();
        yield return request;

        if (request.Picture is { } picture)
        {
            Log.Info("Head Url ++ 1111 ");
            callback?.Invoke(true, new Texture2D(picture));
            yield break;
        }
        callback?.Invoke(false, null);
        Log.Info($"texture request ++ {request.Error}");
    }
}

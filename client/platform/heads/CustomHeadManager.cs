using System.Collections;
using Engine.Device;
using Engine.Rendering;
using Engine.Web;

namespace Client.Platform;

/// <summary>The portraits that players make themselves: sends the own one up, fetches each other one once, and keeps them for the whole run.</summary>
public sealed class CustomHeadManager : SingletonBase<CustomHeadManager>
{
    private sealed class HeadTextureData
    {
        public readonly List<Action<Texture>> call_backs = [];
        public Texture? texture;
        public int ref_count;

        /// <summary>The store has been asked for it, and its file may be there in part.</summary>
        public bool isComing;

        /// <summary>When it was last fetched or read, in seconds since the start.</summary>
        public double asked = double.NegativeInfinity;

        public bool MayAsk => texture == null && Time.UnscaledNow - asked >= SecondsToAskAgain;
    }

    /// <summary>The store tells of no failure, so one that hasn't come by then is asked for again with the next widget.</summary>
    private const double SecondsToAskAgain = 10;

    /// <summary>Pixels. Other players choose what they send up, and each portrait stays in memory.</summary>
    private const int LargestSide = 1024;

    private readonly Dictionary<string, HeadTextureData> mTextureMaps = [];

    private static string HeadFolder => $"{Folders.Persistent}/head/";

    private static string PickedPicture => HeadFolder + "image.jpg";

    private static int? OwnRole => EntityManager.GetInstance().userEntity?.pbRoleMainData?.role_id;

    /// <summary>Sends the picture that the player has just taken or picked.</summary>
    public void UploadCustomHead()
    {
        if (File.Exists(PickedPicture) && OwnRole is { } role)
            CloudStorageTransfer.Instance.Upload(StoreKey(role), PickedPicture);
    }

    public void OnUploaded(int callbackCode, string? callbackMsg)
    {
        Log.Info($"OnUploaded {callbackCode}  {callbackMsg}");
        CallLuaMethodManager.OnCustomHeadUploaded();
    }

    /// <summary>Spares the player the download of the own portrait.</summary>
    public void CopyUserCustomHead(int role_id, string? portrait_id)
    {
        if (File.Exists(PickedPicture) && CachePath(CacheName(role_id, portrait_id)) is { } path)
            File.Copy(PickedPicture, path, overwrite: true);
    }

    public void DeleteObject()
    {
        if (OwnRole is { } role)
            CloudStorageTransfer.Instance.DeleteObj(StoreKey(role));
    }

    /// <summary>The callback is called at once for a known portrait, and never for one that can't be had.</summary>
    public void LoadCustomHead(int role_id, string? portrait_id, Action<Texture>? callback)
    {
        string name = CacheName(role_id, portrait_id);
        if (string.IsNullOrEmpty(portrait_id) || CachePath(name) is not { } path)
            return;
        AddCallback(name, callback);
        if (mTextureMaps.GetValueOrDefault(name) is not { MayAsk: true } data)
            return;
        data.asked = Time.UnscaledNow;
        Directory.CreateDirectory(HeadFolder);
        data.isComing |= !File.Exists(path);
        CoroutineManager.Instance.StartRoutine(data.isComing ? Download(role_id, name, path) : LoadTexture(name, path, isWhole: true));
    }

    public void AddRefCount(int role_id, string? portrait_id) => mTextureMaps.GetValueOrDefault(CacheName(role_id, portrait_id))?.ref_count += 1;

    public void CutRefCount(int role_id, string? portrait_id) => mTextureMaps.GetValueOrDefault(CacheName(role_id, portrait_id))?.ref_count -= 1;

    /// <param name="rename">The file still has the name of an unfinished one.</param>
    public void DownLoadComplete(string fileName, bool rename)
    {
        if (CachePath(fileName) is not { } path)
            return;
        mTextureMaps.GetValueOrDefault(fileName)?.isComing = false;
        if (rename && File.Exists(path + ".tmp"))
            File.Move(path + ".tmp", path, overwrite: true);
        if (File.Exists(path))
            CoroutineManager.Instance.StartRoutine(LoadTexture(fileName, path, isWhole: true));
        else
            Log.Info($"DownLoadComplete Not Exists ------> {path}");
    }

    private static string StoreKey(int role) => $"{ApplicationSetting.gameId}_{role}_head.jpg";

    private static string CacheName(int role, string? portrait) => $"{ApplicationSetting.gameId}_{role}_{portrait}_head.jpg";

    /// <summary>Null for a name that would lead elsewhere: portrait ids come from other players.</summary>
    private static string? CachePath(string name) => Folders.FileInside(HeadFolder, name);

    private static void Serve(Action<Texture> callback, Texture texture) => Guarded.Run("showing a portrait", texture, callback);

    private void AddCallback(string name, Action<Texture>? callback)
    {
        if (callback == null)
            return;
        if (!mTextureMaps.TryGetValue(name, out var data))
            mTextureMaps[name] = data = new HeadTextureData();
        if (data.texture is { } texture)
            Serve(callback, texture);
        else if (!data.call_backs.Contains(callback))
            data.call_backs.Add(callback);
    }

    private IEnumerator Download(int role, string name, string path)
    {
        yield return CloudStorageTransfer.Instance.DownloadAsync(StoreKey(role), HeadFolder, name);
        if (File.Exists(path) && SettingMgr.GetInstance().customer_head_flag < 1)
            yield return LoadTexture(name, path, isWhole: false);
    }

    /// <param name="isWhole">False while the store may still be writing the file.</param>
    private IEnumerator LoadTexture(string name, string path, bool isWhole)
    {
        using var request = WebRequest.GetPicture(path, largestSide: LargestSide).Send();
        yield return request;
        if (request.Picture is not { } picture)
        {
            Log.Info($"{path} texture null {request.Error}");
            if (!isWhole)
                yield break;

            // The next widget gets it from the store, and not the damaged file again.
            mTextureMaps.Remove(name);
            File.Delete(path);
            yield break;
        }
        if (!mTextureMaps.TryGetValue(name, out var data))
        {
            Log.Info($"{name} data null");
            yield break;
        }

        // A quick download is noticed twice.
        data.texture ??= new Texture2D(picture, name: name);
        Action<Texture>[] waiting = [.. data.call_backs];
        data.call_backs.Clear();
        foreach (var callback in waiting)
            Serve(callback, data.texture);
    }
}

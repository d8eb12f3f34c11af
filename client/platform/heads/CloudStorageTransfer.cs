using System.Collections;
using Engine.Device;

namespace Client.Platform;

/// <summary>Calls the plug-in that keeps portraits in a cloud store. Its answers come through <see cref="SDKCallback"/>.</summary>
public sealed class CloudStorageTransfer : Component
{
    public const string PluginName = "com.quillmoth.headimg.MainActivity";

    private static CloudStorageTransfer? s_Instance;

    private PlatformObject? m_Head_Activity;

    public static CloudStorageTransfer Instance => s_Instance = s_Instance.OrNull() ?? PlatformServices.NewReceiver<CloudStorageTransfer>();

    /// <summary>The build's own until the server has named one.</summary>
    public string bucketName { get; private set; } = BuildSettings.HeadBucket;

    private PlatformObject Head_Activity => m_Head_Activity ??= PlatformBridge.Create(PluginName);

    /// <summary>The keys go to the plug-in and are not kept.</summary>
    public void InitCosXml(string app_id, string region_enum, string bucket_name, string secret_id, string secret_key)
    {
        bucketName = bucket_name;
        Guarded.Run("opening the store of portraits", () => Head_Activity.Call("InitCosXml", region_enum, secret_id, secret_key, app_id));
    }

    public void Upload(string key, string srcPath) => Head_Activity.Call("Upload", bucketName, key, srcPath);

    public void DeleteObj(string key) => Head_Activity.Call("DeleteObject", bucketName, key);

    public IEnumerator DownloadAsync(string key, string localDir, string localFileName)
    {
        Head_Activity.Call("Download", bucketName, key, localDir, localFileName);
        yield return null;
    }
}

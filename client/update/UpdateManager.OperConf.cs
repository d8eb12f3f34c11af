using System.Collections;
using Engine.Web;

namespace Client.Update;

// The data of time-limited events. The scripts learn its version from the game server and start the download.
public sealed partial class UpdateManager
{
    private const string VersionMark = "version:";

    private bool m_CheckOperConfComplete = true;
    private Routine? m_OperConfUpdate;

    public void CheckOperConfUpdate(string versionStr)
    {
        if (string.IsNullOrEmpty(versionStr))
            return;
        bool changed = ClientVersion.operConfVersion != versionStr;
        StartupLogUtil.Log($"本地OperConf资源: {ClientVersion.operConfVersion}, 服务器资源 : {versionStr}, 是否更新={changed}");
        bool checks = m_CheckOperConfComplete;
        m_CheckOperConfComplete = false;
        if (changed || !File.Exists($"{ResourcePath.persistentOperConfPath}/{ResourceConst.ResourceOperConf}"))
        {
            // The downloads run one after the other, so that the version that was requested last is installed last.
            m_OperConfUpdate = CoroutineManager.Instance.StartRoutine(UpdateOperConf(versionStr, m_OperConfUpdate));
            return;
        }
        if (checks)
            CoroutineManager.Instance.StartRoutine(CheckOperConfComplete());
        CallLuaMethodManager.CheckOperConfUpdateEnd();
    }

    private IEnumerator UpdateOperConf(string version, Routine? before)
    {
        if (before is { IsDone: false })
            yield return before;
        StartupLogUtil.Log("需要更新oper_conf资源", report_back: true);
        CallLuaMethodManager.OperConfStartUpdate();
        StartupLogUtil.Log($"StartUpdateOperConf resUrl:{operConfResUpdateUrl}  standbyResUrl:{standbyOperConfResUpdateUrl}");

        string archive = $"{ResourcePath.persistentOperConfPath}/{ResourceConst.ResourceOperConf}", temporary = archive + ".tmp";
        DeleteLeftovers(temporary);
        bool success = false;
        foreach (string root in new[] { operConfResUpdateUrl, standbyOperConfResUpdateUrl })
        {
            if (success || string.IsNullOrEmpty(root))
                continue;
            string address = $"{root}/{Uri.EscapeDataString(version)}/{ResourceConst.ResourceOperConf}";
            var request = WebRequest.Download(address, temporary).Send();
            yield return request;
            if (request.Succeeded && request.ReceivedBytes > 0)
                success = TakeOperConf(temporary, archive);
            else
                Log.Error($"{address} {request.Error ?? "-------------- no bytes"}");
        }
        StartupLogUtil.Log($"oper_conf更新结束_{success}", report_back: true);
        CallLuaMethodManager.OperConfUpdateEnd(success ? 1 : 0, version);
    }

    /// <summary>Deletes the temporary files of downloads that were killed.</summary>
    private static void DeleteLeftovers(string temporary)
    {
        try
        {
            foreach (string file in Directory.GetFiles(ResourcePath.persistentOperConfPath, $"{Path.GetFileName(temporary)}*"))
                File.Delete(file);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Info($"{temporary} could not be cleared: {exception.Message}");
        }
    }

    /// <summary>Replaces the archive by a new one if that can be unpacked. Otherwise the old archive and its files are kept.</summary>
    private static bool TakeOperConf(string temporary, string archive)
    {
        try
        {
            if (CfgSaveMgr.DecompressOperConf(temporary))
            {
                File.Move(temporary, archive, overwrite: true);
                return true;
            }
            File.Delete(temporary);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, "taking new operation files");
        }
        return false;
    }

    /// <summary>Unpacks the files again if their list or one of the listed files is missing.</summary>
    private static IEnumerator CheckOperConfComplete()
    {
        StartupLogUtil.Log("检查oper_conf资源完整性", report_back: true);
        string folder = ResourcePath.persistentOperConfDataPath, list = $"{folder}/{ResourceConst.ResourceOperConfFiles}";
        bool complete = File.Exists(list);
        if (complete)
        {
            string[] lines = File.ReadAllLines(list);
            yield return null;
            complete = lines.All(line => line.Length == 0 || File.Exists(ResourcePath.PathInside(folder, line.Split(' ')[0])));
        }
        StartupLogUtil.Log($"oper_conf资源完整_{complete}", report_back: true);
        yield return null;
        if (!complete)
            CfgSaveMgr.OperCfgDecompress2Local();
    }

    /// <summary>Reads the version from the unpacked files.</summary>
    public static void LoadOperConfVersion(bool decompress)
    {
        StartupLogUtil.Log("加载运营活动配置版本号", report_back: true);
        string log = $"{ResourcePath.persistentOperConfDataPath}/{ResourceConst.ResourceOperGitlogPath}";
        string version = (File.Exists(log) ? File.ReadLines(log).FirstOrDefault(line => line.StartsWith(VersionMark, StringComparison.Ordinal)) : null) ?? "";
        ClientVersion.operConfVersion = version.Replace(VersionMark, "");
        StartupLogUtil.Log($"运营活动配置: {log}, 版本号 : {ClientVersion.operConfVersion}");
        if (decompress)
            CfgSaveMgr.OperCfgDecompress2Local();
    }
}

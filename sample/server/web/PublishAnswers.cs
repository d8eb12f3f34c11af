/*
 * Chooses the answer for each path. A client starts at /root, which names /publish, and that
 * answer names the addresses for updates, files, logs and reports. Answers are built from the
 * server's current release at the time of the request. PublishServer passes the stream from Find
 * to WebReply and disposes it afterwards; null becomes status 404.
 */
using System.Globalization;
using System.Net;
using System.Text;
using System.Text.Json;
using Client.Config;
using Client.Platform;
using Client.Resource;
using Engine.Device;
using PBProto;

namespace Sample.Server;

/// <summary>The answers of the publisher's web server for each address.</summary>
internal sealed class PublishAnswers(PublishServer server)
{
    private const int RetryTimes = 2;
    private const int WarnFromMegabytes = 50;
    private const int CompareByEitherSum = 4;

    /// <summary>
    /// Read from the server each time and not kept, because PublishConsole replaces the whole
    /// record while the server runs.
    /// </summary>
    private Release Release => server.Release;

    /// <summary>Returns null if there is nothing at the address.</summary>
    public Stream? Find(string path, HttpListenerRequest request) => path switch
    {
        "/root" => Text(RecordXml.Write(new PlatFormURLConfig { PlatformURL = $"{server.Address}/publish" })),
        "/publish" => Text(RecordJson.Write(AllInOne(request))),
        "/application" => Text(RecordJson.Write(Release.Application)),
        "/resources" => Text(Release.ResVersion == 0 ? "{}" : RecordJson.Write(Resources(request))),
        "/report" => Text(""),
        _ when path.StartsWith("/motion/", StringComparison.Ordinal) => MotionAnswers.Find(path["/motion/".Length..], request, server.Address),
        "/qzapi/microend/pay" => Take(request, JsonSerializer.Serialize(new { result = new { url = $"{server.Address}/checkout" } })),
        "/qzapi/microend/played" or "/log" => Take(request, "{}"),
        "/eu_charge_push" => Take(request, "SUCCESS"),
        "/checkout" => Text("No money moves here."),
        _ when path.StartsWith("/files/", StringComparison.Ordinal) => OpenFile(path["/files/".Length..]),
        _ when path.StartsWith("/standby/", StringComparison.Ordinal) => OpenFile(path["/standby/".Length..]),
        _ => null,
    };

    /// <summary>
    /// The name must match the archive that ReleaseFolder.Next writes. A pack of 1,572,864 bytes
    /// gives 1.5, and a missing one gives 0.
    /// </summary>
    private float PackMegabytes
        => new FileInfo(Path.Combine(Release.Folder, $"{Release.DiffPack}_{ResourceConst.PkgBundleFolder}.zip")) is { Exists: true } pack ? pack.Length / (float)(1 << 20) : 0;

    /// <summary>
    /// WebReply needs a stream that knows its length and can be repositioned, to announce the size
    /// and to start at a requested byte.
    /// </summary>
    private static MemoryStream Text(string text) => new(Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Reports the request through server.Tell before it answers. RawUrl includes the query, so
    /// listeners get the data whether the client sent it there or in the body.
    /// </summary>
    private MemoryStream Take(HttpListenerRequest request, string answer)
    {
        using var body = new StreamReader(request.InputStream);
        server.Tell(request.RawUrl + body.ReadToEnd());
        return Text(answer);
    }

    /// <summary>
    /// Both /files/ and /standby/ end here, so they serve the same folder. The generous sharing
    /// lets other code replace or delete a file while a slow download still reads it.
    /// </summary>
    private FileStream? OpenFile(string name)
        => Folders.PathInside(Release.Folder, name) is { } path && File.Exists(path) ? new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete) : null;

    /// <summary>
    /// The channel information is JSON within JSON: it travels as a string, which the reader must
    /// parse a second time.
    /// </summary>
    private PBMsgPublishClientSettingAllInOneResponse AllInOne(HttpListenerRequest request) => new()
    {
        client_setting_response = new PBMsgPublishClientSettingResponse
        {
            platform_info = new PbCfgPlatformInfo
            {
                platform_name = "sample",
                lang = "en",
                client_update_url = $"{server.Address}/application",
                res_update_url = $"{server.Address}/resources",
                new_bill_url_tpl = ChargeManager.charge_format,
                charge_push_url_tpl = ChargeManager.charge_pus_format,
                client_log_url = $"{server.Address}/log",
                use_voice_sdk_type = server.VoiceService,
            },
            srv_list = new PbCfgPublishSrvlistSetting(),
            channel_info_json = JsonSerializer.Serialize(new Dictionary<string, object>
            {
                ["ch_id"] = "sample",
                ["show_law_tips"] = false,
                ["zk_report_url"] = $"{server.Address}/report",
                ["TADataAPPId"] = "sample",
                ["TADataServerURL"] = $"{server.Address}/report",
                ["open_data_report"] = true,
            }),
        },
        update_info_response = Release.Application,
        res_update_response = Resources(request),
    };

    /// <summary>
    /// Update type 0 means that the client's version equals the release, 1 that it differs in
    /// either direction. The pack is only offered to clients at exactly the version it was made
    /// from: for release 7 with a pack from 6, a client at 6 gets it and one at 5 does not. The
    /// name is checked too, because DiffPackFrom is set even without a pack.
    /// </summary>
    private PBMsgPublishResUpdate2Response Resources(HttpListenerRequest request) => new()
    {
        res_version = Release.ResVersion,
        update_type = Number(request, "resVersion") == Release.ResVersion ? 0 : 1,
        conf_res_version = Release.ConfResVersion,
        conf_update_type = Number(request, "confResVersion") == Release.ConfResVersion ? 0 : 1,
        res_url = $"{server.Address}/files",
        standy_res_url = $"{server.Address}/standby",
        conf_res_url = $"{server.Address}/files",
        standy_conf_res_url = $"{server.Address}/standby",
        oper_conf_res_url = $"{server.Address}/files/operation",
        standy_oper_conf_res_url = $"{server.Address}/standby/operation",
        retry_times = RetryTimes,
        download_size_warn = WarnFromMegabytes,
        update_mode = CompareByEitherSum,
        need_update_diff_pack = Release.DiffPack.Length > 0 && Number(request, "resVersion") == Release.DiffPackFrom,
        diff_pack_name = Release.DiffPack,
        update_size = PackMegabytes,
        forbid_check_res_complete = !Release.ChecksFiles,
    };

    /// <summary>
    /// A missing or unreadable number counts as 0, so a client that sends no version is told to
    /// update to any release other than 0.
    /// </summary>
    private static int Number(HttpListenerRequest request, string name)
        => int.TryParse(request.QueryString[name], CultureInfo.InvariantCulture, out int number) ? number : 0;
}

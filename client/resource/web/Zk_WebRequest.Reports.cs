using System.Globalization;
using Engine.Web;

namespace Client.Resource;

// Sends reports of the client's steps, a few at a time. Their answers are ignored.
public static partial class Zk_WebRequest
{
    private const int sMaxReportCount = 2;

    private static readonly Queue<Zk_WaitReportInfo> sReportWaiting = new();
    private static readonly List<WebRequest> sReportList = [];
    private static readonly string sPushGuid = Guid.NewGuid().ToString("N");
    private static string sDeviceInfo = "";
    private static string sDeviceId = "";
    private static int sActionReportNum;

    /// <summary>True when the settings of the application, and so the address for reports, have been read.</summary>
    public static bool url_inited;

    /// <summary>The address for reports. Empty until the channel's settings are read, and if they name none.</summary>
    public static string report_url = "";

    /// <summary>Called when the settings have been read. If there is no address by now, no reports are sent.</summary>
    public static void OnInited()
    {
        url_inited = true;
        if (report_url.Length == 0)
            sReportList.Clear();
    }

    public static void Report2Background(string? action, int timeout = 5)
    {
        if (url_inited && report_url.Length == 0)
            return;
        if (sDeviceInfo.Length == 0)
            sDeviceInfo = DeviceInfo.GetDeviceSystemInfo();
        if (sDeviceId.Length == 0)
            sDeviceId = DeviceInfo.GetDeviceIdentifier();
        if (string.IsNullOrEmpty(action))
            return;

        var report = new Zk_WaitReportInfo(action, timeout, (float)Time.RealSinceStart, Time.Frame);
        if (report_url.Length > 0 && sReportList.Count < sMaxReportCount)
            Send(report);
        else
            sReportWaiting.Enqueue(report);
    }

    /// <summary>Called once a frame: removes reports that have been sent, and sends one of those that wait.</summary>
    public static void Update()
    {
        if (report_url.Length == 0)
            return;
        for (int i = sReportList.Count - 1; i >= 0; i--)
        {
            if (!sReportList[i].IsDone)
                continue;
            sReportList[i].Dispose();
            sReportList.RemoveAt(i);
        }
        if (sReportList.Count < sMaxReportCount && sReportWaiting.TryDequeue(out var report))
            Send(report);
    }

    private static void Send(Zk_WaitReportInfo report) => sReportList.Add(WebRequest.Get(AddressOf(report), report.timeout).Send());

    private static string AddressOf(Zk_WaitReportInfo report)
    {
        (string Key, object Value)[] query =
        [
            ("action_id", report.action),
            ("guid", sPushGuid),
            ("dev_identity", sDeviceId),
            ("dev_model", sDeviceInfo),
            ("account_id", LoginManager.GetInstance().AccId),
            ("role_id", EntityManager.GetInstance().userEntity?.roleID ?? 0),
            ("client_second", DateTimeOffset.UtcNow.ToUnixTimeSeconds()),
            ("game_id", ApplicationSetting.gameId),
            ("gateway_id", ApplicationSetting.gatewayID),
            ("ch_id", ChannelSetting.ch_id),
            ("_time", report.start_time),
            ("_info", FormattableString.Invariant($"{report.start_time}_{report.frameCount}_{sActionReportNum++}_{(float)Time.RealSinceStart}_{Time.Frame}")),
        ];
        return $"{report_url}?{string.Join('&', query.Select(part => $"{part.Key}={Encode(part.Value)}"))}";
    }

    // Values such as the device's description contain characters with a special meaning in addresses.
    private static string Encode(object value) => Uri.EscapeDataString(Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");
}

/*
 * Keeps its settings in mutable static fields, so one assignment changes them process-wide.
 */
namespace Client.Update;

/// <summary>Downloads one file.</summary>
[Pending("update")]
public partial class HttpDownloadFile
{
    public static bool s_UseWebRequestAsync = true;
    public static int s_AsyncTimeout = 20000;
}

namespace Client.Script;

/// <summary>Creates the signed web address of a questionnaire. The service expects the values in this order, without URL escapes.</summary>
public static class QuestionnaireLink
{
    public static string Make(string? wjid, int pid, int gid, string? uid, string? dsid, int drid, string? url, long time)
    {
        string sign = Util.md5($"drid={drid}dsid={dsid}gid={gid}pid={pid}time={time}uid={uid}wjid={wjid}{BuildSettings.QuestionnaireKey}");
        return $"{url}{drid}|{dsid}|{gid}|{pid}|{sign}|{time}|{uid}|{wjid}";
    }
}

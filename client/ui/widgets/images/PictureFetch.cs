namespace Client.UI;

/// <summary>A widget's wait for a picture that a micro client has yet to fetch. One at a time.</summary>
public sealed class PictureFetch
{
    private long m_uMiniResRegisterID = MiniResWait.None;

    public static bool IsMissing(string resName, out List<string>? missing)
    {
        missing = null;
        return !MiniClientManager.GetInstance().CheckResExistByName(resName, (int)EBundleType.EBundle_UIIcon, ref missing, checkDep: false);
    }

    /// <summary>Ends the earlier wait. The callback is given the name, and only after a download that worked.</summary>
    public void Begin(string name, List<string>? missing, Action<string> arrived)
    {
        Cancel();
        var mini = MiniClientManager.GetInstance();
        if (!mini.m_IsMiniClient || missing is not { Count: > 0 })
            return;
        mini.RaiseResPriority(missing);
        m_uMiniResRegisterID = mini.RegisterResUpdateDel(missing, (isSuccess, _) =>
        {
            m_uMiniResRegisterID = MiniResWait.None;
            if (isSuccess)
                arrived(name);
        }, [name]);
    }

    public void Cancel() => MiniResWait.Cancel(ref m_uMiniResRegisterID);
}

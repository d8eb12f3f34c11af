using PBProto;

namespace Client.Core;

/// <summary>Fetches random names from the server while a role is being created, and hands each out once.</summary>
public sealed class RoleRandomNameManager : BaseSingle<RoleRandomNameManager>
{
    private const int Male = 1;
    private const int Female = 2;
    private const double PauseBetweenRequests = 0.2;
    private const double LongestWait = 5;
    private const double NotWaiting = -1;

    private readonly HashSet<string> m_UsedNameList = [];
    private readonly Dictionary<int, List<string>> m_RandomNameDict = [];
    private int m_RequestGender;
    private double m_RequestTime = NotWaiting;
    private double m_CDTime;
    private Action? m_TimeoutCallback;

    public override void OnInit()
    {
        RequestRoleRandomName(LoginManager.GetInstance().m_RoleGender);
        isInited = true;
    }

    public void RequestRoleRandomName(int gender)
    {
        if (Time.Now < m_CDTime && gender == m_RequestGender)
            return;
        m_RequestGender = gender;
        m_CDTime = Time.Now + PauseBetweenRequests;
        LoginMsgHandler.SendRandRoleNameRequest(gender);
        m_RequestTime = Time.Now;
        m_TimeoutCallback = RequestNameTimeOut;
    }

    /// <summary>The server's names have come.</summary>
    public void OnRandomNames(PBMsgRoleRandomNameResponse? message)
    {
        // Without a usable answer the wait runs out, and the scripts make names of their own.
        if (message is not { return_code: 0 })
            return;
        m_RequestTime = NotWaiting;
        m_TimeoutCallback = null;
        Add(Male, message.male_name);
        Add(Female, message.female_name);
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_RandomNameList_Changed, isImmediately: false);
    }

    /// <summary>A name that was not handed out before. Null when none is left; more are asked for then.</summary>
    public string? GetRoleRandomName()
    {
        int gender = LoginManager.GetInstance().m_RoleGender;
        var names = GetRoleRandomNameList(gender);
        while (names is { Count: > 0 })
        {
            string name = names[^1];
            names.RemoveAt(names.Count - 1);
            if (name.Length > 0 && m_UsedNameList.Add(name))
                return name;
        }
        RequestRoleRandomName(gender);
        return null;
    }

    public List<string>? GetRoleRandomNameList(int sex) => m_RandomNameDict.GetValueOrDefault(sex);

    /// <summary>The server did not answer in time; the scripts make names of their own then.</summary>
    public bool IsUseLocalRandomName() => m_RequestTime > 0 && Time.Now - m_RequestTime > LongestWait;

    public void CheckTimeOut()
    {
        if (m_TimeoutCallback is not { } late || !IsUseLocalRandomName())
            return;
        m_TimeoutCallback = null;
        late();
    }

    public void RequestNameTimeOut() => ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_RandomNameList_Changed, isImmediately: false);

    public override void Clear()
    {
        m_RequestTime = NotWaiting;
        m_UsedNameList.Clear();
        m_RandomNameDict.Clear();
    }

    private void Add(int gender, List<string> names)
    {
        if (!m_RandomNameDict.TryGetValue(gender, out var known))
            m_RandomNameDict[gender] = known = [];
        known.AddRange(names);
    }
}

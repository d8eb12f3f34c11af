/*
 * Holds a role id and four login strings; emptyLoginInfo gives -1 and empty strings, where default
 * would give 0 and nulls.
 */
namespace Client.Core;

/// <summary>The last login through the platform.</summary>
public struct PreLoginInfo
{
    public int m_CurRoldID;
    public string m_SdkUserName;
    public string m_SdkToken;
    public string m_SdkVersion;
    public string m_SdkTime;

    public static PreLoginInfo emptyLoginInfo => new() { m_CurRoldID = -1, m_SdkUserName = "", m_SdkToken = "", m_SdkVersion = "", m_SdkTime = "" };
}

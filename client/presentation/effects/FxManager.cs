namespace Client.Presentation;

/// <summary>Creates and keeps effects.</summary>
[Pending("presentation")]
public sealed partial class FxManager : Singleton<FxManager>
{
    public static bool s_UserFxMode;
    public static int s_UserFxPlayerCnt = 5;
    public static int s_FxLevel = 2;
    public static int s_MaxSkillEffect;
    public static int s_MaxActiveEffect;

    /// <summary>How much of each kind of effect shows through.</summary>
    public static readonly Dictionary<int, float> m_FxAlphaInfoList = [];

    public bool m_CacheUserSkillFx;

    public bool disablePlayerFx { get; set; }

    public bool disableFx { get; set; }

    public bool disableChibangFx { get; set; }

    public bool disableMountFx { get; set; }

    public bool disablePlayerFacadeFx { get; set; }

    public bool disableUserFacadeFx { get; set; }

    public void UpdateAllDisable() { }

    public void PreloadRes(string name, EFxResPreloadType type) { }

    public void RemovePreloadRes() { }
}

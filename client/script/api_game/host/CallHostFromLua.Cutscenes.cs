/*
 * Forwards script calls to the one CinemaManager, which holds the state of the running cutscene;
 * nothing is kept here. Methods that accept a script function wrap it with AtCutsceneEnd, and the
 * manager gets that wrapper as its handler. Several results are given as 1 or 0 through out
 * parameters, while PlayCutscene and PlayCutsceneTest return a bool.
 */
using Engine.Scripting;

namespace Client.Script;

// Starts and controls cutscenes.
public sealed partial class CallHostFromLua
{
    private static CinemaManager Cinema => CinemaManager.GetInstance();

    public static bool PlayCutscene(int id, ScriptFunction? luafun) => Cinema.PlayCutscene(id, cutsceneFinished: AtCutsceneEnd(luafun));

    public static void PlayCinemaNotice(int id, string? param, ScriptFunction? luafun, out int ret)
        => ret = Cinema.PlayCinemaNotice(id, param, AtCutsceneEnd(luafun)) ? 1 : 0;

    public static void PlayBossShowCinema(int id, int entityID, ScriptFunction? luafun, out int ret)
        => ret = Cinema.PlayBossShowCinema(id, entityID, AtCutsceneEnd(luafun)) ? 1 : 0;

    /// <summary>
    /// Goes through EntityMsgHandler instead of the manager, so the script gets neither a result
    /// nor a call at the end.
    /// </summary>
    public static void PlayCutsceneEx(int type, int id, string? param) => EntityMsgHandler.PlayCinemaNotice(type, id, param);

    public static bool PlayCutsceneTest(string? res_name) => Cinema.PlayCutsceneTest(res_name);

    public static void PlayCurCutscene() => Cinema.ReallyPlayCutscene();

    public static void PauseCurCutscene() => Cinema.PauseCurCutscene();

    public static void ContinueCurCutscene() => Cinema.ContinueCurCutscene();

    public static void StopCurCutscene() => Cinema.StopCurCutscene();

    public static void SkipCurCutscene() => Cinema.SkipCurCutscene();

    public static void ReplayCurCutscene() => Cinema.ReplayCurCutscene();

    public static void PlayLastCutscene() => Cinema.PlayLastCutscene();

    public static void PlayCutsceneAsideComplete(float time) => Cinema.PlayCutsceneAsideComplete(time);

    public static void PlaySpecialCinemaShow(int active) => Cinema.PlaySpecialCinemaShow(active == 1);

    public static int GetCurCutsceneId() => Cinema.GetCurCutsceneId();

    public static void IsPlayingCutscene(out int isPlaying) => isPlaying = Cinema.IsPlayingCutscene() ? 1 : 0;

    /// <summary>
    /// Despite its name it switches nothing on. It asks whether the cutscene can be skipped,
    /// whether the skip control is shown, and for the minimum show time.
    /// </summary>
    public static void EnableSkipCurCutscene(out int enableSkip, out int showSkip, out float minShowTime)
        => (enableSkip, showSkip, minShowTime)
            = (Cinema.EnableSkipCurCutscene() ? 1 : 0, Cinema.IsCurCutsceneShowSkip() ? 1 : 0, Cinema.GetCurCutsceneMinShowTime());

    public static void GetCurCutsceneShowContent(out string content) => content = Cinema.GetCurCutsceneShowContent();

    /// <summary>
    /// Also just a query, answered with 1 or 0.
    /// </summary>
    public static void EnableTransitionLoading(out int transition) => transition = Cinema.EnableTransitionLoading() ? 1 : 0;

    /// <summary>
    /// Gives the manager a handler even when the script passed no function; that handler then does
    /// nothing.
    /// </summary>
    private static CinemaManager.OnCutsceneEventHandler AtCutsceneEnd(ScriptFunction? luafun) => () =>
    {
        // Checked when the handler runs, not when the cutscene starts, because the script function
        // may have become invalid while it was playing.
        if (luafun is { IsValid: true })
            luafun.Call().Run();
    };
}

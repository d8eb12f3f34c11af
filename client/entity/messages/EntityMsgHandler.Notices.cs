/*
 * Carries out the staging notices of the server and of scripts. OnCinemaPlayNotify takes the
 * server's message and runs it at once or after the scene has loaded, while scripts call
 * PlayCinemaNotice directly. That method picks the manager or script call by the notice type, and
 * the meaning of the id and the text depends on that type. ReadTimeScale and TakeCameraOver parse
 * the text for the two types whose text has a number format.
 */
using System.Globalization;
using System.Numerics;
using PBProto;

namespace Client.Entity;

// The notices by which the server stages a scene: cutscenes, speech, music, the camera and the flow of time.
public sealed partial class EntityMsgHandler
{
    /// <summary>
    /// Used when a notice gives no time scale or one that can't be parsed.
    /// </summary>
    private const float DefaultSlowMotion = 0.1f;

    /// <summary>
    /// The values are the numbers that arrive as cinema_type, so they must not be renumbered. A
    /// number without a name, such as 3, matches no case.
    /// </summary>
    private enum ENotice
    {
        Cutscene = 0,
        Bubble = 1,
        Message = 2,
        SceneTrigger = 4,
        FlyDungeon = 5,
        CameraState = 6,
        Aside = 7,
        Music = 8,
        HideNode = 9,
        ShowNode = 10,
        SetTimeScale = 11,
        ResetTimeScale = 12,
        DungeonGame = 13,
        CameraTakeover = 14,
    }

    /// <summary>Runs one notice. Scripts send them too; a type that is not known does nothing.</summary>
    public static void PlayCinemaNotice(int cinema_type, int cinema_id, string? param)
    {
        // The cases below read the length of the text or split it, so null is treated as empty.
        param ??= "";
        switch ((ENotice)cinema_type)
        {
            case ENotice.Cutscene:
                CinemaManager.GetInstance().PlayCinemaNotice(cinema_id, param, cutsceneFinished: null);
                break;
            case ENotice.Bubble:
                CallLuaMethodManager.CreateBubbleTalk(cinema_id);
                break;
            case ENotice.Message:
                CallLuaMethodManager.ParseMsgCode(cinema_id);
                break;
            case ENotice.SceneTrigger:
                ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_SceneTrigger, isImmediately: true, timeLock: 0, cinema_id);
                break;
            case ENotice.FlyDungeon:
                // Only an id of 1 turns the state on; any other id turns it off.
                FlyManager.GetInstance().OnFlyDungeonStateChange(cinema_id == 1);
                break;
            // An empty text fails the condition and matches no other case, so the camera keeps its
            // state. An id of 1 switches without smoothing.
            case ENotice.CameraState when param.Length > 0:
                CameraControl.instance?.ChangeCameraState(param, isSmooth: cinema_id != 1, isReset: false);
                break;
            case ENotice.Aside:
                CallLuaMethodManager.PlayAside(cinema_id);
                break;
            case ENotice.Music:
                GameSceneManager.GetInstance().ChangeSceneBgMusic(cinema_id, reset: false);
                break;
            case ENotice.HideNode or ENotice.ShowNode:
                SceneResManager.GetInstance().DisableObjs(cinema_id, param, disable: (ENotice)cinema_type == ENotice.HideNode);
                break;
            case ENotice.SetTimeScale:
                EntityManager.GetInstance().SetSceneTimeScale(ReadTimeScale(param));
                break;
            case ENotice.ResetTimeScale:
                EntityManager.GetInstance().ResetSceneTimeScale();
                break;
            case ENotice.DungeonGame:
                CallLuaMethodManager.StartDungeonGame(cinema_id);
                break;
            case ENotice.CameraTakeover:
                // An id of 0 takes the camera over, and any other id gives it back.
                TakeCameraOver(takes: cinema_id == 0, param);
                break;
        }
    }

    /// <summary>A notice that arrives during a load waits for the scene that it is about.</summary>
    private static void OnCinemaPlayNotify(PBMsgSceneCinemaPlayNotify message)
    {
        // The fields are copied to locals so that the delayed task uses these values and doesn't
        // hold on to the message.
        var (type, id, param) = (message.cinema_type, message.cinema_id, message.param);
        if (GameSceneManager.GetInstance().isLoadingState)
            InterimTaskManager.GetInstance().AddInterimTask(ClientEventID.CE_SceneLoadFinished, () => PlayCinemaNotice(type, id, param));
        else
            PlayCinemaNotice(type, id, param);
    }

    private static float ReadTimeScale(string text)
    {
        if (text.Length == 0)
            return DefaultSlowMotion;

        try
        {
            // The invariant culture makes "0.5" read the same on systems that write decimals with
            // a comma.
            return float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
        }
        catch (FormatException exception)
        {
            Log.Exception(exception, "reading the time scale of a scene notice");
            return DefaultSlowMotion;
        }
    }

    /// <param name="place">"px:py:pz:rx:ry:rz" with the angles in degrees; anything else leaves the camera where it is.</param>
    private static void TakeCameraOver(bool takes, string place)
    {
        if (CameraControl.instance is not { } camera)
            return;

        // The pattern needs exactly six parts: "1:2:3:0:90:0" puts the camera at (1, 2, 3), turned
        // by 90 degrees about y.
        if (takes && place.Split(':') is [var px, var py, var pz, var rx, var ry, var rz])
            camera.Transform.SetWorldPlace(new Vector3(Number(px), Number(py), Number(pz)), Rotations.FromEuler(Number(rx), Number(ry), Number(rz)));
        // The control is off during a takeover so that it doesn't pull the camera back. This
        // happens even when no valid place was given.
        camera.Enabled = !takes;

        // A part that can't be read counts as 0, so the other five still apply.
        static float Number(string text)
            => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? EntityManager.FiniteOrZero(number) : 0;
    }
}

using System.Collections;
using System.Numerics;
using Client.Cinema;
using Client.Entity;
using Client.Presentation;
using Engine;
using Engine.Audio;
using PBProto;
using static PBProto.SCENE_MOD_MSGID;

namespace Watched;

/// <summary>Players who stand near take parts in a cutscene with voices, bubbles, an aside and a change of dress. Then an ogre shows itself.</summary>
public sealed class CutsceneCastScene : ClientScene
{
    private const int Town = 1001, Reunion = 4, OgreShow = 3, Ogre = 2004;

    public override double FrameTime => 1 / 20.0;

    private static CinemaManager Cinema => CinemaManager.GetInstance();

    private static CutsceneInfo Playing => Cinema.curCutsceneInfo!;

    private static double At => Cinema.curCutsceneInfo?.playableDirector?.Time ?? double.PositiveInfinity;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Town);
        yield return MeetFriends();
        yield return MeetTheOgre();
    }

    private IEnumerator MeetFriends()
    {
        foreach (int side in (int[])[-1, 1])
            Server.World.SpawnBot(Me.Scene!, side < 0 ? "Finch" : "Wren", Me.Position + new Vector3(2 * side, 0, 2));
        yield return Settle();
        Me.Send(MSGID_SCENE_CINEMA_PLAY_NOTIFY, new PBMsgSceneCinemaPlayNotify { cinema_id = Reunion, param = "friends" });
        foreach (double time in (double[])[1, 2.5, 3.7, 5])
            yield return PictureAt(time);
        yield return WaitFor("AsidePanel");
        yield return Watch.Picture("aside");
        yield return Press("AsidePanel");
        foreach (double time in (double[])[8.5, 9.5, 12.3, 13.5])
            yield return PictureAt(time);
        yield return Watch.Require(() => !Cinema.IsPlayingCutscene(), "the cutscene should end");
        yield return Watch.Picture("after");
    }

    private IEnumerator MeetTheOgre()
    {
        var ogre = Server.World.Spawn(Me.Scene!, Ogre, Me.Position + new Vector3(-4, 0, 4));
        yield return Watch.Require(() => EntityManager.GetInstance().GetEntity(ogre.Id) != null, "the ogre should come");
        yield return Settle();
        Script($"CallHostFromLua.PlayBossShowCinema({OgreShow}, {ogre.Id}, function() end)");
        foreach (double time in (double[])[0.6, 1.9, 2.4, 3, 4.5])
            yield return PictureAt(time);
        yield return Watch.Require(() => !Cinema.IsPlayingCutscene(), "the show should end");
        yield return Watch.Picture("ogre after");
    }

    private IEnumerator PictureAt(double time)
    {
        yield return Watch.Require(() => Cinema.IsPlayingCutscene(isReally: true) && At >= time, $"the cutscene should come to {time} s");
        yield return Watch.Picture($"{Cinema.GetCurCutsceneId()} {time:00.0}");
    }
}

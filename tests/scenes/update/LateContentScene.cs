using System.Collections;
using System.Numerics;
using Client.Homeland;
using Client.Scene;
using Client.UI;
using Client.Update;
using Engine.Device;
using PBProto;
using Sample.Server;
using Sample.World;
using Tools.Builder;

namespace Watched.Update;

/// <summary>A client that plays while most of its package is still being fetched: all that was missing when it was asked for appears by itself.</summary>
public sealed class LateContentScene : ClientScene
{
    private const int Town = 1001, Homeland = 1020;
    private const int TeaSeller = 1002;

    private static readonly string[] s_Later = ["scenes/homeland", "prefab/ui/panel/talkpanel.bundle", "prefab/cinema/summons.bundle"];

    private static MiniClientManager Mini => MiniClientManager.GetInstance();

    protected override void BeforeStart()
    {
        // Nothing is fetched but what the player waits for.
        Network.Pretended = NetworkKind.Carrier;
        string thin = Path.Combine(Game.Work, "thin");
        ThinPackage.Make(Folders.Package, thin, s_Later);
        Game.Publishing.Release = Game.Publishing.Release with { Application = new PBMsgPublishUpdateInfo2Response { enable_mini = true } };
        Folders.Package = thin;
    }

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Town, isEmpty: false);
        yield return TalkBeforeThePanelIsThere();
        yield return ComeHomeBeforeTheLandIsThere();
    }

    /// <summary>One press is enough: the talk begins when its panel has come.</summary>
    private IEnumerator TalkBeforeThePanelIsThere()
    {
        Game.Publishing.BytesPerSecond = 15_000;
        yield return Press("RoadPanel/Step");
        yield return Watch.Require(() => IsThere("MsgCodePanel/Line") && TextOf("MsgCodePanel/Line/Text").Contains("still being fetched"), "the player should be told");
        yield return Watch.Picture("told");
        yield return WaitFor("TalkPanel/Words");
        yield return Watch.Picture("talk");
        PanelCoreManager.GetInstance().ShowUIPanel("TalkPanel", false);

        yield return Press("RoadPanel/Step");
        yield return Watch.Require(() => Client.Cinema.CinemaManager.GetInstance().IsPlayingCutscene(isReally: true), "the story should be told when it has come");
        Script("CallHostFromLua.SkipCurCutscene()");
        yield return Watch.Require(() => !Client.Cinema.CinemaManager.GetInstance().IsPlayingCutscene(isReally: false), "the story should end");
        Game.Publishing.BytesPerSecond = 1_000_000;
    }

    private IEnumerator ComeHomeBeforeTheLandIsThere()
    {
        Server.World.SwitchScene(Me, Homeland);
        yield return Watch.Require(() => UILoadingPanel.s_IsLoading, "the loading screen should hold the player");
        yield return StandIn(Homeland);
        var blocks = ChunkManager.instance;
        yield return Watch.Require(() => blocks.GetChunk(64, 48) is { mCreated: true } && !blocks.IsLoading(), "the blocks should come");
        Watch.Check(blocks.chunk_row_count == 8 && blocks.GetHeight(64, 40, 20) == BlockLand.Yard, $"the land should be that of the server, not {blocks.GetHeight(64, 40, 20)} high");
        yield return Watch.Picture("home");
    }
}

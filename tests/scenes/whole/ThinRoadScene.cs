using System.Collections;
using Client.Resource;
using Client.Update;
using Engine;
using Engine.Device;
using PBProto;
using Tools.Builder;

namespace Watched.Whole;

/// <summary>
/// The opening road on a package that lacks all but what stands in for the rest. That is fetched meanwhile, in an order that SEED chooses, and so many
/// times slower as SLOWER says.
/// </summary>
public sealed class ThinRoadScene : OpeningRoadScene
{
    private static readonly string[] s_Later =
    [
        "scenes/town", "scenes/field", "scenes/training", "scenes/homeland", "prefab/normal/place", "prefab/normal/homeland",
        "prefab/ui/panel/", "prefab/ui/scenepanel/", "prefab/ui/texture/", "prefab/cinema/", "prefab/cube_world/", "prefab/fx/", "prefab/audio/",
        .. new[] { "boar", "elder", "fox", "herb", "kart", "ogre", "peddler", "tea_seller", "teleport" }.Select(static model => $"prefab/character/prefab/{model}"),
        "prefab/character/mesh/female_body2", "prefab/character/mesh/female_hair2",
    ];

    protected override bool MayLackFilms => true;

    protected override IEnumerator Steps()
    {
        Watch.Progress = () => Game.Publishing.BytesSent;
        return base.Steps();
    }

    protected override void BeforeStart()
    {
        Network.Pretended = NetworkKind.Local;
        string thin = Path.Combine(Game.Work, "thin");
        ThinPackage.Make(Folders.Package, thin, s_Later);
        Game.Publishing.Release = Game.Publishing.Release with { Application = new PBMsgPublishUpdateInfo2Response { enable_mini = true } };
        Game.Publishing.BytesPerSecond = 300_000 / Setting("SLOWER");
        string whole = Path.Combine(Folders.Package, ResourceConst.PkgBundleFolder);
        string[] names = [.. Directory.GetFiles(whole, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(whole, file))];
        Dice.Shuffle(names);
        Folders.Package = thin;

        // The game's clock would run away from the download.
        FrameLoop.Register(FramePhase.Input, 2, "pace of the download", () =>
        {
            if (!MiniUpdateController.IsFetching)
                return;
            MiniClientManager.GetInstance().RaiseResPriority([.. names]);
            names = [];
            Thread.Sleep(20);
        });
    }
}

using Client.Update;
using Engine;
using Engine.Device;
using PBProto;
using Tools.Builder;

namespace Watched.Whole;

/// <summary>The opening road on a package that lacks all but what stands in for the rest, which is fetched meanwhile.</summary>
public sealed class ThinRoadScene : OpeningRoadScene
{
    private static readonly string[] s_Later =
    [
        "scenes/town", "scenes/field", "scenes/training", "scenes/homeland", "prefab/normal/place", "prefab/normal/homeland",
        "prefab/ui/panel/", "prefab/ui/scenepanel/", "prefab/ui/texture/", "prefab/cinema/", "prefab/cube_world/", "prefab/fx/", "prefab/audio/",
        .. new[] { "boar", "elder", "fox", "herb", "kart", "ogre", "peddler", "tea_seller", "teleport" }.Select(static model => $"prefab/character/prefab/{model}"),
        "prefab/character/mesh/female_body2", "prefab/character/mesh/female_hair2",
    ];

    protected override void BeforeStart()
    {
        Network.Pretended = NetworkKind.Local;
        string thin = Path.Combine(Game.Work, "thin");
        ThinPackage.Make(Folders.Package, thin, s_Later);
        Game.Publishing.Release = Game.Publishing.Release with { Application = new PBMsgPublishUpdateInfo2Response { enable_mini = true } };
        Game.Publishing.BytesPerSecond = 300_000;
        Folders.Package = thin;

        // The game's clock would run away from the download.
        FrameLoop.Register(FramePhase.Input, 2, "pace of the download", static () =>
        {
            if (MiniUpdateController.IsFetching)
                Thread.Sleep(20);
        });
    }
}

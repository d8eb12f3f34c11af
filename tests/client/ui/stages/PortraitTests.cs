/*
 * Checks who owns the map's shadow and the portrait light when portraits are shown, replaced and
 * closed. The map's VarpZkUserShadow starts with the player as centerTarget, a portrait takes the
 * shadow over for its model, and ShownTarget tells whose it is at the moment.
 */
using Client.Scene;
using Engine;
using Solen.Common;
using Solen.Common.Config;

namespace Tests;

public sealed class PortraitTests : IDisposable
{
    private readonly ContentPackage _package = new();

    public void Dispose() => _package.Dispose();

    [Fact]
    public void TheNextModelHasNeitherTheLightNorTheShadowOfTheOneBefore()
    {
        _package.AddBuiltIn(ContentPackage.Template("ShadowPanel"));
        _package.Start();
        SceneObject player = new("player"), lit = new("lit"), plain = new("plain");
        var map = new SceneObject("map").AddComponent<VarpZkUserShadow>();
        map.centerTarget = player.Transform;
        var portrait = new Avatar();
        // The same portrait is used for each model, so whatever the first one left switched on
        // would show with the second. isLit governs light and shadow together.
        void Show(SceneObject model, bool isLit) => portrait.InitAvatar(model, 0, ECameraType.Orthographic, ERenderTargetType.EFullRenderTarget,
            parent: null, new CfgAvatarInfo { isOpenLight = isLit, isOpenShadow = isLit }, 8, 8, player, cameraIndex: 0, close_outline: true);

        Show(lit, isLit: true);
        var light = SceneObject.Find("MainAvatarLight")!;
        Assert.Equal((lit.Transform, true), (map.ShownTarget, light.IsActive));

        Show(plain, isLit: false);
        // The shadow falls back to the player, and the light found earlier is still there but
        // inactive.
        Assert.Equal((player.Transform, false), (map.ShownTarget, light.IsActive));
        portrait.Clear();
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    public void ThePlayerHasItsShadowAgainInWhateverOrderPortraitsClose(int first, int second)
    {
        _package.AddBuiltIn(ContentPackage.Template("ShadowPanel"));
        _package.Start();
        SceneObject player = new("player");
        var map = new SceneObject("map").AddComponent<VarpZkUserShadow>();
        map.centerTarget = player.Transform;
        Avatar[] portraits = [new(), new()];
        foreach (var portrait in portraits)
            portrait.SetAvatarShadow(new SceneObject("model"));

        portraits[first].CloseAvatarShadow();
        // One portrait is still open, so the shadow must stay with a model whichever of the two
        // was closed first.
        Assert.NotSame(player.Transform, map.ShownTarget);
        portraits[second].CloseAvatarShadow();
        Assert.Same(player.Transform, map.ShownTarget);
    }
}

/*
 * Checks the loading screen from the sample bundle: what it shows as progress, and when closing
 * really hides it. Closing takes time and may wait for a lighting, so the tests let seconds run
 * and look at whether the screen is still active.
 */
using Client.Core;
using Client.Scene;
using Engine;
using Engine.UI;
using Sample;
using Zk.Lighting;

namespace Tests;

public sealed class LoadingScreenTests : IDisposable
{
    private readonly LuaManagerFixture _scripts = new();
    private readonly UILoadingPanel _screen;

    public LoadingScreenTests()
    {
        LayerNames.Define();
        var canvas = new SceneObject("Canvas").AddComponent<Canvas>();
        _screen = SampleContent.Open("prefab/ui/start/loading.bundle").Load<SceneObject>()!.Copy(canvas.Transform).GetComponent<UILoadingPanel>()!;
        FrameLoop.RunFrame(0.01);
    }

    private string TextOf(string path) => _screen.Transform.Find(path)!.GetComponent<Label>()!.Text;

    public void Dispose() => _scripts.Dispose();

    /// <summary>
    /// The text is cut and not rounded, so 42.6 percent reads 42% and the screen cannot claim 100%
    /// early. The bar gets the exact value, and less than zero becomes zero.
    /// </summary>
    [Theory]
    [InlineData(-0.5f, "0%", 0)]
    [InlineData(0.426f, "42%", 0.426f)]
    [InlineData(0.999f, "99%", 0.999f)]
    public void TheNumberNeverPromisesMoreThanTheBar(float progress, string text, float bar)
    {
        UILoadingPanel.SetProgress(progress);
        Assert.Equal((text, bar), (TextOf("Foot/Percent"), _screen.Owner.GetComponentInChildren<Slider>()!.Value));
    }

    /// <summary>
    /// Showing cancels a close that is 0.3 seconds old. The next close starts from the beginning:
    /// still open after 0.4 seconds, gone after 0.7.
    /// </summary>
    [Fact]
    public void OpeningAgainKeepsAClosingScreenOpen()
    {
        _screen.Close(false);
        RunSeconds(0.3);
        _screen.Show(5);
        RunSeconds(1);
        Assert.True(_screen.Owner.IsActive);

        _screen.Close(false);
        RunSeconds(0.4);
        Assert.True(_screen.Owner.IsActive);
        RunSeconds(0.3);
        Assert.False(_screen.Owner.IsActive);
    }

    /// <summary>
    /// The screen holds out for a pending lighting. It closes within 0.2 seconds once that arrives,
    /// or gives up by itself before 7 seconds are over.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ThePlaceIsShownInTheLightThatWasChosenForItUnlessThatNeverComes(bool comes)
    {
        Action<ZkLightingAssets?> deliver = null!;
        ZkLightingAssets.LightingAssetsLoad_Fun = (_, done) => deliver = done;
        new SceneObject("lighting").AddComponent<ZkLightingInfoRoot>();
        ZkLightingInfoRoot.ChangeLighting("night");
        _screen.Close(preload: false);
        RunSeconds(2);
        Assert.True(_screen.Owner.IsActive);
        if (comes)
            deliver(new ZkLightingAssets());
        RunSeconds(comes ? 0.2 : 5);
        Assert.False(_screen.Owner.IsActive);
    }

    /// <summary>
    /// All three script functions raise an error, and the close still has to finish.
    /// </summary>
    [Fact]
    public void ScriptsThatFailKeepNobodyBeforeTheScreen()
    {
        ExpectError("on purpose");
        _scripts.Manager.LoadLuaContent("""
            local function fail() error "on purpose" end
            CallMethodFromCS = { UILoadingStateChange = fail, GetLoadingBgTexPath = fail, GetPreLoadingBgTexPath = fail }
            """, "failing");
        _screen.Show(5);
        _screen.Close(preload: true);
        RunUntil(() => !_screen.Owner.IsActive);
    }
}

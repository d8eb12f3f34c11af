/*
 * Follows one small atlas through placing, loading, releasing and reusing its slots. The atlas
 * asks for images through a callback that notes the path in _loads and keeps the answer in
 * _answers, so the test decides when and in which order images arrive. Place takes a hold on an
 * icon and ReleaseIcon gives one back. The steps build on each other, and Colours reads the drawn
 * texture to tell what stands in the two slots.
 */
using Client.UI;
using Engine;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;
using Sample;
using Solen.Common.IconAtlas;

namespace Tests;

/// <summary>Icons in the slots of one texture.</summary>
public sealed class IconAtlasTests
{
    private readonly List<string> _loads = [];
    private readonly Dictionary<string, CustomLoaderCallback> _answers = [];

    [Fact]
    public void IconsShareSlotsAsLongAsSomebodyShowsThem() => GameThread.Run(() =>
    {
        if (GameWindow.Current == null)
            GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        GameHost.Prepare();
        Shader.Add(File.ReadAllText(Path.Combine(ProjectFolder.Root, "sample", "content", "shader", "ui_slot.shader")));

        // Two slots side by side.
        var atlas = new RenderTextureAtlas(19, 10, RenderFormat.Rgba32, 8, 8, 1, (path, answer) =>
        {
            _loads.Add(path);
            _answers[path] = answer;
        });
        var sword = Place(atlas, "sword");
        // With a border of 1 the width is 1 + 8 + 1 + 8 + 1 = 19, so the slots begin at x 1 and x
        // 10.
        Assert.Equal(new Rect(1 / 19f, 1 / 10f, 8 / 19f, 8 / 10f), sword);
        Assert.Equal(sword, Place(atlas, "sword"));
        var lotus = Place(atlas, "lotus");
        Assert.Equal(10 / 19f, lotus!.Value.X);
        // Both slots are held, so a third icon gets none, and _loads shows below that it is not
        // asked for either.
        Assert.Null(Place(atlas, "jade"));
        ShowNothingInPlaceOfIcons(atlas);

        _answers["sword"](Plain(new Color32(200, 0, 0)), false);
        _answers["sword"](Plain(new Color32(0, 200, 0)), true);
        _answers["sword"](Plain(new Color32(0, 0, 200)), true);
        // The answer marked false does not settle the icon, the next one does, and the one after
        // that changes nothing. Lotus has had no answer yet, so its slot is clear.
        Assert.Equal((new Color32(0, 200, 0), new Color32(0, 0, 0, 0)), Colours(atlas));

        // Sword was placed twice: after one release jade still finds no room, the second gives up
        // the last hold, and a third has nothing to release.
        Assert.True(atlas.ReleaseIcon("sword"));
        Assert.Null(Place(atlas, "jade"));
        Assert.True(atlas.ReleaseIcon("sword"));
        Assert.False(atlas.ReleaseIcon("sword"));
        Assert.Equal(sword, Place(atlas, "sword"));
        // A released icon keeps its slot until another needs it, so sword came back without a
        // second load.
        Assert.Equal(["sword", "lotus"], _loads);

        // The late answer of an icon that has lost its slot is not drawn.
        atlas.ReleaseIcon("lotus");
        Assert.Equal(lotus, Place(atlas, "jade"));
        _answers["lotus"](Plain(new Color32(200, 0, 0)), true);
        _answers["jade"](Plain(new Color32(0, 0, 200)), true);
        Assert.Equal((new Color32(0, 200, 0), new Color32(0, 0, 200)), Colours(atlas));

        // What was only prepared is loaded, and gives way to what is shown.
        atlas.ReleaseIcon("sword");
        Prepare(atlas, "lily");
        Assert.Equal("lily", _loads[^1]);
        // Jade still holds the second slot, so pouch can only take the one that lily had.
        Assert.Equal(sword, Place(atlas, "pouch"));
        atlas.Dispose();
        FrameLoop.Quit();
    });

    // An image without a texture would be a white square.
    private static void ShowNothingInPlaceOfIcons(RenderTextureAtlas atlas)
    {
        var image = RectTransform.New("icon").Owner.AddComponent<RawImage>();
        var icon = image.Owner.AddComponent<UIRenderTextureAtlasIcon>();
        // Jade finds no slot and the empty name means no icon; both get the atlas texture with an
        // empty rectangle.
        foreach (string name in (string[])["jade", ""])
        {
            UIRenderTextureAtlasIcon.s_OnLoadRenderTexAtlasEvent = _ => atlas;
            icon.SetIcon(name);
            Assert.Equal((atlas.GetTexture(), default(Rect)), (image.Texture, image.UvRect));
        }

        UIRenderTextureAtlasIcon.s_OnLoadRenderTexAtlasEvent = static _ => null;
        icon.atlasGroup = "a group without an atlas";
        Assert.Same(RenderTextureAtlas.clearedTexture, image.Texture);
        // The hook is static and would otherwise reach into later tests.
        UIRenderTextureAtlasIcon.s_OnLoadRenderTexAtlasEvent = null;
    }

    private static void Prepare(RenderTextureAtlas atlas, string name)
    {
        UIRenderTextureAtlasIcon.s_OnLoadRenderTexAtlasEvent = _ => atlas;
        RectTransform.New("icon").Owner.AddComponent<UIRenderTextureAtlasIcon>().Prepare(name);
        UIRenderTextureAtlasIcon.s_OnLoadRenderTexAtlasEvent = null;
    }

    private static Rect? Place(RenderTextureAtlas atlas, string icon) => atlas.GetIconRes(icon, "", out _, out var uv) ? uv : null;

    private static Texture2D Plain(Color32 color)
    {
        var texture = new Texture2D(4, 4);
        texture.Pixels.Fill(color);
        return texture;
    }

    private static (Color32 First, Color32 Second) Colours(RenderTextureAtlas atlas)
    {
        var pixels = ((RenderTexture)atlas.GetTexture()).ReadPixels();
        // Rows are 19 pixels wide: (5, 5) lies in the first slot, x 1 to 8, and (14, 5) in the
        // second, x 10 to 17.
        return (pixels[5 * 19 + 5], pixels[5 * 19 + 14]);
    }
}

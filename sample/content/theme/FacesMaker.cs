/*
 * Draws four frames of a face side by side on one texture and cuts them into sprites. The first
 * serves as the still "smile", and all four form the animated "laugh", both in the sprite asset
 * and in the emoji template. FaceAt computes each pixel from its distance to a few discs.
 */
using System.Numerics;
using Client.UI;
using Engine;
using Engine.Rendering;
using Engine.UI;
using Tools.Builder;

namespace Sample.Content.Theme;

/// <summary>Creates the faces for chat messages: "smile", a still picture, and "laugh", an animated one that also exists as an emoji.</summary>
public sealed class FacesMaker : IContentMaker
{
    private const int Size = 48;
    private const int Frames = 4;

    public void Make(PackageDraft package)
    {
        var sheet = new Texture2D(Size * Frames, Size, name: "faces_sheet") { Wrap = TextureWrap.Clamp };
        // The half added to x and y samples the middle of a pixel, and dividing x by Size gives
        // the frame.
        for (int y = 0; y < sheet.Height; y++)
            for (int x = 0; x < sheet.Width; x++)
                sheet.SetPixel(x, y, (Color32)FaceAt(new Vector2(x % Size + 0.5f, y + 0.5f) - new Vector2(Size / 2f), x / Size));

        Sprite Frame(int i) => new(sheet, new Rect(i * Size, 0, Size, Size), i == 0 ? "smile" : $"laugh{i}");
        List<Sprite?> frames = [.. Enumerable.Range(0, Frames).Select(Frame)];
        package.Bundle("assets/arts/ui/atlas/faces.bundle").Add(new SpriteAsset
        {
            Name = "faces",
            m_SpriteList = frames,
            m_DynamicSpriteList = [new DynamicSpriteInfo { m_Key = "laugh", m_SpriteList = [.. frames] }],
        });

        var emoji = SceneObject.NewTemplate("laugh", new RectTransform());
        emoji.AddComponent<Image>().RaycastTarget = false;
        emoji.AddComponent<UIDynamicEmoji>().m_SpriteList = [.. frames];
        package.Bundle("prefab/normal/emoji/laugh.bundle").Add(emoji);
    }

    private static Color FaceAt(Vector2 place, int frame)
    {
        // Mirrors the place at the vertical axis, so one disc at x = 8 makes both eyes. The clamp
        // leaves an edge one pixel soft.
        float Disc(Vector2 centre, float radius) => Math.Clamp(radius - Vector2.Distance(place with { X = MathF.Abs(place.X) }, centre), 0, 1);

        float eyes = Disc(new Vector2(8, 6), 3.5f);
        // The mouth is a disc minus a second one that rises by 3.5 with each frame. In the middle
        // its depth is about 3 in the first frame, and by the last it is open up to the straight
        // line at -2.
        float mouth = place.Y < -2 ? Disc(new Vector2(0, -1), 14) * (1 - Disc(new Vector2(0, 2 + 3.5f * frame), 14)) : 0;
        return Color.Lerp(new Color(1, 0.8f, 0.25f), new Color(0.35f, 0.15f, 0.1f), eyes + mouth).WithAlpha(Disc(Vector2.Zero, 23));
    }
}

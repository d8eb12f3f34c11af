/*
 * Builds two flat sheets and three textures and puts them into one shared bundle. Paint fills a
 * texture by asking a function for the colour at each pixel, with Cloud and Drop as the functions.
 * The colour channels carry data rather than colours to look at.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;
using Sample.World;
using Tools.Builder;

namespace Sample.Content.Surroundings;

/// <summary>Creates the meshes and textures for shadows, clouds and rain.</summary>
public sealed class EnvironmentMaker : IContentMaker
{
    private const int Size = 256;

    public IEnumerable<string> Sources => ["../world"];

    public void Make(PackageDraft package)
    {
        var forms = package.Bundle("prefab/mat/environment_forms.bundle");
        forms.Add(Sheet("blob", 1.6f));
        forms.Add(Sheet("sheet", 1));
        forms.Add(Paint("clouds", Cloud));
        forms.Add(Paint("drops", Drop));
        Texture2D streak = Textures.Spot();
        streak.Name = "streak";
        forms.Add(streak);
    }

    private static Mesh Sheet(string name, float side)
    {
        Mesh sheet = MeshShapes.Plane(side, side);
        sheet.Name = name;
        return sheet;
    }

    private static Texture2D Paint(string name, Func<Vector2, Color> colorAt)
    {
        var picture = new Texture2D(Size, Size, name: name);
        // The remainder is the column and the whole quotient the row. Divided by Size, both run
        // from 0 to just below 1.
        for (int i = 0; i < Size * Size; i++)
            picture.Pixels[i] = (Color32)colorAt(new Vector2(i % Size, i / Size) / Size);
        picture.Apply();
        return picture;
    }

    /// <summary>
    /// The period equals the factor of 5, so the picture spans one whole period and can be repeated
    /// without a seam.
    /// </summary>
    private static Color Cloud(Vector2 at) => new(0.5f + Noise.Layers(at.X * 5, at.Y * 5, 4, period: 5) * 0.7f, 0, 0);

    // One raindrop at a random place in each cell of a grid.
    private static Color Drop(Vector2 at)
    {
        const int Cells = 4;
        const float Radius = 0.22f;
        Vector2 cell = Vector2.Truncate(at * Cells);
        // Seeding by cell gives the pixels of a cell the same drop. The order of the draws
        // matters: place first, then the alpha value.
        var random = new Random((int)(cell.X * 7919 + cell.Y * 104729));
        // The middle stays 0.22 to 0.78 into the cell, so a drop never crosses its border.
        Vector2 middle = cell + new Vector2(Radius) + new Vector2(random.NextSingle(), random.NextSingle()) * (1 - 2 * Radius);
        Vector2 way = (at * Cells - middle) / Radius, direction = way.Normalized() / 2;
        return new Color(MathF.Max(1 - way.Length(), 0), direction.X + 0.5f, direction.Y + 0.5f, random.NextSingle());
    }
}

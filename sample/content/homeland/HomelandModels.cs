/*
 * Describes each model as a function that puts boxes, balls and lathe shapes into a Form, and
 * lists them together with their wall sizes for HomelandMaker. Box takes a centre and half sizes,
 * so a part that stands on the ground has its centre at half its height. House, Well and
 * LanternPost share Roof. The list is built anew each time All is read.
 */
using System.Numerics;
using Sample.Characters;

namespace Sample.Content.Homeland;

/// <summary>The models of everything that players can build or place in the homeland. Each faces along z.</summary>
public static class HomelandModels
{
    private const int Stone = 0x84888C, Wood = 0x7A4E34, Plaster = 0xE6DECE, Tiles = 0x48687C, Straw = 0xDCAE58, Red = 0xC8403C, Water = 0x5098C0;

    /// <summary>All models, each with the size of the area that players can't enter. With a size of 0, players can walk through it.</summary>
    public static IEnumerable<(Creature Model, Vector3 Walls)> All =>
    [
        (Props.Of("cottage", 3.4f, form => House(form, 1.35f, 1.35f, 2.1f, Plaster, Tiles)), new(2.8f, 2.6f, 2.8f)),
        (Props.Of("shed", 2.6f, form => House(form, 0.6f, 1.35f, 1.7f, 0xA87448, Straw)), new(1.3f, 2, 2.8f)),
        (Props.Of("well", 2.2f, Well), new(1.5f, 0.8f, 1.5f)),
        (Props.Of("lantern_post", 2, LanternPost), default),
        (Props.Of("scarecrow", 2, Scarecrow), default),
        (Props.Of("wallpaper", 1, Wallpaper), default),
    ];

    private static void House(Form form, float halfX, float halfZ, float height, int walls, int roof)
    {
        // The base reaches from 0 to 0.2 and stands out 0.1 around the walls. The door below
        // starts at the same 0.2.
        form.Box(new(0, 0.1f, 0), new(halfX + 0.1f, 0.1f, halfZ + 0.1f), Stone);
        form.Box(new(0, height / 2, 0), new(halfX, height / 2, halfZ), walls);
        form.Box(new(0, 0.85f, halfZ), new(0.4f, 0.65f, 0.04f), Red);
        // A single box goes through the whole house and stands out 0.03 at both ends, which makes
        // a window on either side.
        form.Box(new(0, height * 0.6f, 0), new(halfX + 0.03f, 0.3f, 0.45f), Wood);
        foreach (int x in Form.Sides)
            foreach (int z in Form.Sides)
                form.Box(new(x * halfX, height / 2, z * halfZ), new(0.09f, height / 2, 0.09f), Wood);
        Roof(form, halfX + 0.3f, halfZ + 0.3f, height, roof);
    }

    /// <summary>
    /// Stacks layers that get narrower along x but keep their length along z, which gives a ridge
    /// with two gables.
    /// </summary>
    private static void Roof(Form form, float halfX, float halfZ, float eaves, int color)
    {
        const int Courses = 6;
        // Layers are halfX / 10 thick and rise by the same amount, so they touch without gaps. For
        // the cottage, halfX is 1.65 and the half widths go from 1.65 down to 0.275. Every second
        // layer is 15% darker, so that the courses can be told apart.
        for (int i = 0; i < Courses; i++)
            form.Box(new(0, eaves + i * halfX / 10, 0), new(halfX * (Courses - i) / Courses, halfX / 20, halfZ), ((Paint)color).Times(1 - i % 2 * 0.15f));
    }

    private static void Well(Form form)
    {
        // The points run from the middle of the water outwards, up over the rim and down the
        // outside. The water at 0.6 therefore lies below the rim at 0.75.
        form.Lathe(10, [new(0.6f, 0, 0, Water), new(0.6f, 0.55f, 0.55f, Stone), new(0.75f, 0.58f, 0.58f), new(0.75f, 0.8f, 0.8f), new(0, 0.85f, 0.85f)]);
        foreach (int side in Form.Sides)
            form.Box(new(0, 1.3f, side * 0.7f), new(0.06f, 0.6f, 0.06f), Wood);
        Roof(form, 0.6f, 0.95f, 1.9f, Red);
    }

    private static void LanternPost(Form form)
    {
        form.Box(new(0, 0.1f, 0), new(0.3f, 0.1f, 0.3f), Stone);
        form.Box(new(0, 0.7f, 0), new(0.1f, 0.6f, 0.1f), Stone);
        form.Box(new(0, 1.5f, 0), new(0.2f), 0xFFD890);
        // The lowest layer is 0.04 thick around 1.72, so it rests exactly on the lamp, which ends
        // at 1.7.
        Roof(form, 0.4f, 0.4f, 1.72f, Tiles);
    }

    /// <summary>Encloses a block of a wall, so that it is visible on all sides.</summary>
    private static void Wallpaper(Form form)
    {
        const int Stripes = 8;
        // Half is a little over 0.5, so the paper lies just outside a block of size 1. Height is
        // half of a stripe.
        const float Half = 0.505f, Height = Half / Stripes;
        for (int i = 0; i < Stripes; i++)
            form.Box(new(0, 0.5f - Half + (i * 2 + 1) * Height, 0), new(Half, Height, Half), i % 4 == 3 ? 0xD8B25C : i % 2 == 0 ? 0x3F7F78 : 0x4F938A);
    }

    private static void Scarecrow(Form form)
    {
        form.Box(new(0, 0.7f, 0), new(0.04f, 0.7f, 0.04f), Wood);
        form.Box(new(0, 1.28f, 0), new(0.5f, 0.07f, 0.07f), Straw);
        form.Lathe(8, [new(1.4f, 0.12f, 0.1f, Red), new(1.25f, 0.24f, 0.14f), new(0.7f, 0.28f, 0.18f)]);
        form.Ball(new Vector3(0, 1.56f, 0), 0.17f, Plaster, sides: 10);
        // The brim at 1.66 is below the top of the head at 1.73, so the hat sits over it. The last
        // point closes the hat from below.
        form.Lathe(12, [new(1.92f, 0, 0, Straw), new(1.66f, 0.4f, 0.4f), new(1.66f, 0, 0)]);
    }
}

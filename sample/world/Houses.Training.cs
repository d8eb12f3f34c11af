/*
 * Builds training equipment, such as targets, racks and rope fences, and trims for walls, terraces
 * and stairs. Each public method fills a new Houses with shapes, mostly wood, and returns it; some
 * also add collision boxes to Solids, each given by its middle and size. Log draws a cylinder
 * between two points, and Rope chains several of them into a curve. Log and Winding overwrite the
 * wood builder's Color and reset its Place to identity, so code that draws after them must set
 * what it needs again.
 */
using System.Numerics;
using Engine;

namespace Sample.World;

// The part for equipment on a training ground, made of wood and rope.
public sealed partial class Houses
{
    private static readonly Color32 s_log = new(150, 108, 70);
    private static readonly Color32 s_rope = new(212, 180, 122);
    private static readonly Color32 s_straw = new(226, 192, 112);

    /// <summary>A training post with arms, wound with rope.</summary>
    public static Houses Dummy()
    {
        var dummy = new Houses { IsFurniture = true };
        // The box runs from the ground to 1.8 and covers the post. The arms reach beyond it.
        dummy.Solids.Add((new Vector3(0, 0.9f, 0), new Vector3(0.5f, 1.8f, 0.5f)));
        dummy._wood.Color = s_plank;
        dummy._wood.Box(new Vector3(0, 0.05f, 0), new Vector3(1, 0.14f, 0.2f));
        dummy._wood.Box(new Vector3(0, 0.05f, 0), new Vector3(0.2f, 0.13f, 1));
        dummy.Log(Vector3.Zero, new Vector3(0, 1.85f, 0), 0.15f);
        dummy.Winding(Vector3.Zero, 0.62f, 1, 0.155f);
        dummy.Winding(Vector3.Zero, 1.5f, 1.66f, 0.155f);
        // Each arm starts on the post's axis, so no gap shows, and drops 0.04 towards its end.
        foreach (var (height, side, forwards) in (ReadOnlySpan<(float, float, float)>)[(1.38f, -0.34f, -0.6f), (1.38f, 0.34f, -0.6f), (1.12f, 0, -0.66f), (0.42f, 0, -0.5f)])
            dummy.Log(new Vector3(0, height, 0), new Vector3(side, height - 0.04f, forwards), 0.045f);
        return dummy;
    }

    /// <summary>A round target of straw on three legs. It faces its own -z direction.</summary>
    public static Houses Target()
    {
        const float Middle = 1.3f, Thick = 0.09f;
        var target = new Houses { IsFurniture = true };
        target.Solids.Add((new Vector3(0, 0.95f, 0.1f), new Vector3(1.3f, 1.9f, 0.5f)));
        foreach (float side in (ReadOnlySpan<float>)[-0.62f, 0.62f])
            target.Log(new Vector3(side, 0, 0.02f), new Vector3(0, 2.05f, 0.12f), 0.05f);
        target.Log(new Vector3(0, 0, 0.85f), new Vector3(0, 2, 0.14f), 0.05f);

        // Turned profiles grow along y. This turn points +y to -z, so larger heights in the
        // profiles below are nearer to the front.
        target._wood.Place = Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0, Middle, 0);
        target._wood.Color = s_straw;
        // The straw ends at radius 0.5 in front, and the first disc with radius 0.52 closes the
        // hole.
        target._wood.Lathe(20, [new(0, -Thick), new(0.6f, -Thick), new(0.68f, 0), new(0.6f, Thick), new(0.5f, Thick)]);
        (float Radius, Color32 Color)[] rings = [(0.52f, s_canvas), (0.38f, s_blue), (0.25f, s_canvas), (0.13f, s_red)];
        // The rings are full discs, painted from large to small. Each lies 0.004 further forward
        // than the last, from 0.094 to 0.106, so the smaller ones cover the middle of the larger
        // ones without sharing a plane.
        for (int i = 0; i < rings.Length; i++)
        {
            target._wood.Color = rings[i].Color;
            target._wood.Lathe(20, [new(rings[i].Radius, Thick + 0.004f * (i + 1)), new(0, Thick + 0.004f * (i + 1))]);
        }
        target._wood.Place = Matrix4x4.Identity;

        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(0.07f, 0.05f), (-0.2f, 0.16f)])
        {
            // The arrows start at the front of the straw and stick out towards -z. Log changes the
            // colour, so the red end sets its own.
            var head = new Vector3(x, Middle + y, -Thick);
            target.Log(head, head + new Vector3(0.04f, 0.07f, -0.62f), 0.014f);
            target._wood.Color = s_red;
            target._wood.Box(head + new Vector3(0.036f, 0.064f, -0.55f), new Vector3(0.09f, 0.09f, 0.14f));
        }
        return target;
    }

    /// <summary>Spears and similar weapons that lean in a frame.</summary>
    public static Houses WeaponRack()
    {
        const float Width = 2.6f;
        var rack = new Houses { IsFurniture = true };
        rack.Solids.Add((new Vector3(0, 0.9f, 0), new Vector3(Width + 0.2f, 1.8f, 0.6f)));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            rack.Post(new Vector3(side * Width / 2, 0, 0), 1.5f, 0.07f);
            rack._wood.Color = s_plank;
            rack._wood.Box(new Vector3(side * Width / 2, 0.06f, 0), new Vector3(0.14f, 0.12f, 0.9f));
        }
        foreach (float height in (ReadOnlySpan<float>)[0.35f, 1.3f])
            rack._wood.Box(new Vector3(0, height, 0), new Vector3(Width + 0.3f, 0.1f, 0.12f));

        for (int i = 0; i < 6; i++)
        {
            // The shafts lean back by 0.24, and i % 3 makes them 2.1, 2.22 or 2.34 high.
            Vector3 foot = new(-1.05f + i * 0.42f, 0.02f, -0.22f), top = foot + new Vector3(0, 2.1f + i % 3 * 0.12f, 0.24f);
            rack.Log(foot, top, 0.024f);
            rack._wood.Place = Matrix4x4.CreateTranslation(top);
            rack._wood.Color = i % 2 == 0 ? s_red : s_blue;
            rack._wood.Lathe(7, [new(0.02f, -0.26f), new(0.075f, -0.2f), new(0.03f, 0)]);
            rack._wood.Color = new Color32(206, 214, 222);
            if (i % 3 == 1)
                rack._wood.Lathe(6, [new(0.03f, 0), new(0.12f, 0.2f), new(0.13f, 0.36f), new(0, 0.6f)], squash: 0.2f);
            else
                rack._wood.Lathe(6, [new(0.02f, 0), new(0.055f, 0.1f), new(0, 0.38f)], squash: 0.5f);
            rack._wood.Place = Matrix4x4.Identity;
        }
        return rack;
    }

    /// <summary>Posts of different heights for jumping from one to the next.</summary>
    public static Houses LeapingPosts()
    {
        var posts = new Houses { IsFurniture = true };
        ReadOnlySpan<(float X, float Z, float Height)> places =
            [(-1.5f, -1.4f, 0.5f), (-0.2f, -1.6f, 0.8f), (1.2f, -1.1f, 1.1f), (-1.1f, -0.1f, 1.2f), (0.3f, 0.1f, 0.6f), (1.6f, 0.4f, 1.5f), (-1.7f, 1.2f, 1.6f), (-0.3f, 1.5f, 1.3f), (1, 1.7f, 0.9f)];
        foreach (var (x, z, height) in places)
        {
            var foot = new Vector3(x, 0, z);
            // The solid ends exactly at the log's top, so someone who lands stands on the wood.
            // The log itself starts 0.3 under the ground.
            posts.Solids.Add((foot + new Vector3(0, height / 2, 0), new Vector3(0.38f, height, 0.38f)));
            posts.Log(foot - new Vector3(0, 0.3f, 0), foot + new Vector3(0, height, 0), 0.21f);
            // Winding adds whole turns: 0.14 / 0.045 needs 4, so the rope ends at height - 0.04,
            // still below the top.
            posts.Winding(foot, height - 0.22f, height - 0.08f, 0.215f);
        }
        return posts;
    }

    /// <summary>A fence of ropes between posts, along x.</summary>
    public static Houses RopeFence(float length)
    {
        const float Height = 1, Apart = 2;
        var fence = new Houses { IsFurniture = true };
        fence.Solids.Add((new Vector3(0, Height / 2, 0), new Vector3(length, Height, 0.2f)));
        // There is at least one section, so that both ends get a post. A length of 7 gives 3.5,
        // rounded to 4 sections of 1.75.
        int count = Math.Max((int)MathF.Round(length / Apart), 1);
        Vector3 Foot(int i) => new((i / (float)count - 0.5f) * length, 0, 0);
        for (int i = 0; i <= count; i++)
        {
            fence.Log(Foot(i) - new Vector3(0, 0.2f, 0), Foot(i) + new Vector3(0, Height + 0.06f, 0), 0.085f);
            fence.Winding(Foot(i), 0.8f, 0.92f, 0.09f);
            if (i < count)
                foreach (float height in (ReadOnlySpan<float>)[0.46f, 0.86f])
                    fence.Rope(Foot(i) + new Vector3(0, height, 0), Foot(i + 1) + new Vector3(0, height, 0), sag: 0.13f);
        }
        return fence;
    }

    /// <summary>A drum on a stand. Its two sides face along z.</summary>
    public static Houses Drum()
    {
        const float Middle = 1.25f;
        var drum = new Houses { IsFurniture = true };
        drum.Solids.Add((new Vector3(0, 1, 0), new Vector3(1.7f, 1.98f, 1.1f)));
        // The turn lays the drum on its side, with +y of the profile towards -z. Place goes back
        // to identity before the stand, which is built upright.
        drum._wood.Place = Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0, Middle, 0);
        drum._wood.Lathe(20, [new(0.6f, -0.48f), new(0.6f, -0.4f), new(0.72f, -0.15f), new(0.72f, 0.15f), new(0.6f, 0.4f), new(0.6f, 0.48f)],
            colors: ring => ring is 0 or 5 ? s_gold : s_red);
        drum._wood.Color = s_canvas;
        drum._wood.Lathe(20, [new(0.6f, 0.48f), new(0, 0.5f)]);
        drum._wood.Lathe(20, [new(0, -0.5f), new(0.6f, -0.48f)]);
        drum._wood.Place = Matrix4x4.Identity;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            drum._wood.Color = s_plank;
            drum._wood.Box(new Vector3(side * 0.78f, 0.07f, 0), new Vector3(0.16f, 0.14f, 1.2f));
            drum.Post(new Vector3(side * 0.78f, 0.1f, 0), 1.9f, 0.07f);
        }
        drum._wood.Color = s_plank;
        // The drum reaches from 0.53 to 1.97, so the lower bar passes below it and the upper one,
        // from 1.92, holds its top.
        foreach (float height in (ReadOnlySpan<float>)[0.42f, 1.98f])
            drum._wood.Box(new Vector3(0, height, 0), new Vector3(1.9f, 0.12f, 0.14f));
        return drum;
    }

    /// <summary>A long flag that hangs from the arm of a pole.</summary>
    public static Houses Banner(Color32 color)
    {
        const float Height = 5.4f, Left = 0.16f, Right = 1.06f;
        var banner = new Houses();
        banner.Solids.Add((new Vector3(0, Height / 2, 0), new Vector3(0.24f, Height, 0.24f)));
        banner._stone.Lathe(8, [new(0.3f, -0.2f), new(0.3f, 0.14f), new(0.18f, 0.3f)]);
        banner.Post(Vector3.Zero, Height, 0.08f);
        banner._wood.Color = s_gold;
        banner._wood.Place = Matrix4x4.CreateTranslation(0, Height, 0);
        banner._wood.Lathe(8, [new(0.05f, 0), new(0.12f, 0.12f), new(0, 0.34f)]);
        banner._wood.Place = Matrix4x4.Identity;
        banner.Log(new Vector3(-0.1f, Height - 0.3f, 0), new Vector3(Right + 0.12f, Height - 0.3f, 0), 0.035f);

        void Strip(float left, float right, float top, float bottom, float ahead, Color32 shade)
        {
            banner._wood.Color = shade;
            // Draws a front and a back face. Left and right swap between them, so that each winds
            // to face outwards.
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                Vector3 a = new(side < 0 ? left : right, bottom, ahead * side), c = new(side < 0 ? right : left, top, ahead * side);
                banner._wood.Face(a, a with { Y = top }, c, c with { Y = bottom });
            }
        }

        const float Top = Height - 0.32f, Bottom = Height - 3.5f;
        Strip(Left, Right, Top, Bottom, 0.006f, color);
        // The golden strips lie at 0.012, twice as far out as the cloth, so they cover it on both
        // sides.
        foreach (var (left, right, top, bottom) in (ReadOnlySpan<(float, float, float, float)>)
            [(Left, Left + 0.07f, Top, Bottom), (Right - 0.07f, Right, Top, Bottom), (Left, Right, Top - 0.1f, Top - 0.2f), (Left, Right, Bottom + 0.2f, Bottom + 0.1f)])
            Strip(left, right, top, bottom, 0.012f, s_gold);
        for (int i = 0; i < 3; i++)
        {
            banner._wood.Color = s_canvas;
            // The discs are 0.032 thick and pass through the cloth, so they stand out 0.016 on
            // both sides, beyond the gold.
            banner._wood.Place = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation((Left + Right) / 2, Top - 0.7f - i * 0.85f, 0);
            banner._wood.Lathe(14, [new(0, -0.016f), new(0.25f, -0.016f), new(0.25f, 0.016f), new(0, 0.016f)]);
        }
        banner._wood.Place = Matrix4x4.Identity;
        return banner;
    }

    /// <summary>A small roof for the top of a wall. It has no colliders.</summary>
    public static Houses WallRoof(float length)
    {
        var cover = new Houses();
        // The eaves hang 0.25 below the top of the wall. The ridge is given as half its length and
        // stops 0.5 before each end, so length must be over 1.
        cover.Roof(length, 1.9f, -0.25f, 0.55f, length / 2 - 0.5f);
        return cover;
    }

    /// <summary>
    /// Logs around a platform. The size is given, and the middle of the platform's top is at the origin. The logs stick out slightly at the sides but
    /// not above.
    /// </summary>
    public static Houses LogFrame(Vector3 size)
    {
        var frame = new Houses();
        float x = size.X / 2, z = size.Z / 2;
        foreach (var (side, ahead) in (ReadOnlySpan<(int, int)>)[(-1, -1), (1, -1), (1, 1), (-1, 1)])
        {
            // Walks round the platform: equal signs flip x, different signs flip z. From (-1, -1)
            // this leads to (1, -1), (1, 1), (-1, 1) and back.
            Vector3 corner = new(side * x, 0, ahead * z), next = side == ahead ? corner with { X = -corner.X } : corner with { Z = -corner.Z };
            frame.Log(corner - new Vector3(0, size.Y, 0), corner, 0.14f);
            frame.Winding(corner, -0.34f, -0.2f, 0.145f);
            frame.Log(corner - new Vector3(0, 0.1f, 0), next - new Vector3(0, 0.1f, 0), 0.09f);
        }
        return frame;
    }

    /// <summary>Decoration for a terrace: half columns, an edge of stone and long cloths. The middle of the terrace's top is at the origin.</summary>
    public static Houses TerraceTrim(float size, float height)
    {
        // The decoration must be flat, because an elevator moves along the terrace's side.
        const float Coping = 0.34f, Ahead = 0.04f;
        var trim = new Houses();
        float edge = size / 2;
        for (int side = 0; side < 4; side++)
        {
            trim._stone.Place = Matrix4x4.CreateRotationY(side * MathF.PI / 2);
            trim._stone.Color = new Color32(236, 232, 224);
            trim._stone.Box(new Vector3(0, 0.03f - Coping / 2, 0.3f - edge - Ahead), new Vector3(size + Ahead * 2, Coping, 0.6f), 0.4f);
            trim._stone.Color = new Color32(222, 218, 212);
            trim._stone.Box(new Vector3(0, -height + 0.3f, -edge), new Vector3(size + Ahead * 2, 0.7f, Ahead * 2), 0.4f);
            // The columns stand out 0.035 and the base 0.04, so their faces don't share a plane.
            for (int i = 0; i < 5; i++)
                trim._stone.Box(new Vector3((i / 4f - 0.5f) * size, -height / 2, -edge), new Vector3(0.8f, height - 0.1f, Ahead * 2 - 0.01f), 0.4f);
        }
        trim._stone.Place = Matrix4x4.Identity;

        // Long cloths on the side from which people come.
        foreach (float x in (ReadOnlySpan<float>)[-0.1f * size + 0.5f, 0.125f * size, 0.375f * size])
        {
            // The cloth starts just under the coping and hangs 0.03 in front of the wall. With
            // height 5 it ends at -3.6.
            float half = 0.75f, top = -Coping, bottom = -height * 0.72f, ahead = -edge - 0.03f;
            void Strip(float left, float right, float from, float to, float before, Color32 color)
            {
                trim._wood.Color = color;
                trim._wood.Face(new(x + left, to, ahead - before), new(x + left, from, ahead - before), new(x + right, from, ahead - before), new(x + right, to, ahead - before));
            }

            Strip(-half, half, top, bottom, 0, s_red);
            Strip(-half, -half + 0.09f, top, bottom, 0.01f, s_gold);
            Strip(half - 0.09f, half, top, bottom, 0.01f, s_gold);
            Strip(-half, half, bottom + 0.22f, bottom + 0.12f, 0.01f, s_gold);
            trim._wood.Place = Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(x, (top + bottom) / 2, ahead);
            // The radius also sets how far a disc stands out: 0.015 for 0.5, 0.019 for 0.42 and
            // 0.025 for 0.3. So smaller discs lie before larger ones, and before the golden strips
            // at 0.01.
            foreach (var (radius, color) in (ReadOnlySpan<(float, Color32)>)[(0.5f, s_gold), (0.42f, s_red), (0.3f, s_gold)])
            {
                trim._wood.Color = color;
                trim._wood.Lathe(20, [new(radius, 0.04f - radius * 0.05f), new(0, 0.04f - radius * 0.05f)]);
            }
            trim._wood.Place = Matrix4x4.Identity;
        }
        return trim;
    }

    /// <summary>Stone slabs at both sides of stairs that rise along z.</summary>
    public static Houses StairCheeks(Vector3 size)
    {
        const float Thick = 0.3f, Above = 0.22f;
        var cheeks = new Houses();
        cheeks._stone.Color = new Color32(222, 218, 212);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The inner edge reaches 0.02 into the stairs, so no gap shows. For size.X = 4 the
            // right slab spans 1.98 to 2.3.
            float outer = side * (size.X / 2 + Thick), inner = side * (size.X / 2 - 0.02f);
            Vector3 lowFoot = new(outer, -0.5f, 0), lowTop = new(outer, Above, 0), highTop = new(outer, size.Y + Above, size.Z), highFoot = new(outer, -0.5f, size.Z);

            // The texture coordinates depend on the position. Otherwise the texture would be stretched where the slab is high.
            int Add(Vector3 corner) => cheeks._stone.Add(corner, Vector3.UnitX * side, new Vector2(corner.Z, corner.Y) * 0.4f);
            // The order of the corners is reversed on the left, so that both slabs face outwards.
            if (side > 0)
                cheeks._stone.Quad(Add(lowFoot), Add(lowTop), Add(highTop), Add(highFoot));
            else
                cheeks._stone.Quad(Add(highFoot), Add(highTop), Add(lowTop), Add(lowFoot));
            var (left, right) = (MathF.Min(inner, outer), MathF.Max(inner, outer));
            cheeks._stone.Face(lowTop with { X = left }, highTop with { X = left }, highTop with { X = right }, lowTop with { X = right }, 0.4f);
            cheeks._stone.Face(lowFoot with { X = left }, lowTop with { X = left }, lowTop with { X = right }, lowFoot with { X = right }, 0.4f);
        }
        return cheeks;
    }

    /// <summary>Red posts with rails between them, along x.</summary>
    public static Houses Railing(float length)
    {
        const float Height = 1.05f;
        var railing = new Houses();
        railing.Solids.Add((new Vector3(0, Height / 2, 0), new Vector3(length, Height, 0.2f)));
        // Length must be over 1, or count is 0 and the division below is 0 / 0. With 6 the posts
        // stand at -3, -1, 1 and 3.
        int count = (int)MathF.Round(length / 2);
        for (int i = 0; i <= count; i++)
        {
            var foot = new Vector3((i / (float)count - 0.5f) * length, 0, 0);
            railing.Post(foot, Height + 0.12f, 0.09f);
            railing._wood.Color = s_gold;
            railing._wood.Box(foot + new Vector3(0, Height + 0.14f, 0), new Vector3(0.2f, 0.06f, 0.2f));
        }
        railing._wood.Color = new Color32(158, 52, 40);
        foreach (float height in (ReadOnlySpan<float>)[0.25f, 0.62f, 0.95f])
            railing._wood.Box(new Vector3(0, height, 0), new Vector3(length, 0.08f, 0.09f));
        return railing;
    }

    /// <summary>Crossbars and ropes on a sloping surface of planks that rises along z.</summary>
    public static Houses ClimbingRopes(Vector3 size)
    {
        var ropes = new Houses();
        // Gives a point on the slope: across runs from -1 to 1 between the sides, and up from 0 at
        // the foot to 1 at the top. The value above lifts it at right angles to the surface; with
        // size (3, 4, 3) the direction is (0, 0.6, -0.8).
        Vector3 Spot(float across, float up, float above = 0)
            => new Vector3(across * size.X / 2, up * size.Y, up * size.Z) + new Vector3(0, size.Z, -size.Y).Normalized() * above;

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            ropes.Log(Spot(side, -0.04f), Spot(side, 1.02f), 0.13f);
            // An upright log stands at the high end and rises 0.5 above it; the winding covers the
            // place where it meets the sloping log.
            ropes.Log(new Vector3(side * size.X / 2, -0.2f, size.Z), new Vector3(side * size.X / 2, size.Y + 0.5f, size.Z), 0.15f);
            ropes.Winding(new Vector3(side * size.X / 2, size.Y, size.Z), -0.2f, 0.1f, 0.16f);
        }
        ropes.Log(Spot(-1.08f, 1, 0.04f), Spot(1.08f, 1, 0.04f), 0.12f);
        // Makes 6 crossbars, at 0.12 to 0.82; the next, at 0.96, would be too close to the top
        // bar.
        for (float up = 0.12f; up < 0.95f; up += 0.14f)
            ropes.Log(Spot(-1, up), Spot(1, up), 0.05f);
        foreach (float across in (ReadOnlySpan<float>)[-0.5f, 0, 0.5f])
            for (float up = 0.04f; up < 0.99f; up += 0.12f)
            {
                // Eight pieces lie end to end, with MathF.Min holding the last at the top. The
                // ropes run 0.09 above the slope, so with radius 0.03 they pass over the crossbars
                // of radius 0.05.
                Vector3 from = Spot(across, up, 0.09f), to = Spot(across, MathF.Min(up + 0.12f, 1), 0.09f);
                ropes.Log(from, to, 0.03f, s_rope);
                ropes.Log(Vector3.Lerp(from, to, 0.4f), Vector3.Lerp(from, to, 0.6f), 0.055f, s_rope);
            }
        return ropes;
    }

    /// <summary>
    /// Draws a cylinder between two points, which must differ, as the direction comes from their
    /// difference. Only the end at to gets a lid, so put from where it is hidden. Both points
    /// ignore the current Place. Color stays at the lid's shade.
    /// </summary>
    private void Log(Vector3 from, Vector3 to, float radius, Color32? color = null)
    {
        Vector3 along = to - from;
        float length = along.Length();
        // A profile grows along y, so the 90 degrees turn it into the viewing direction. An almost
        // upright log is nearly parallel to UnitY, so there UnitZ serves as the up direction; 0.95
        // is about 18 degrees from upright.
        Quaternion turn = Rotations.Look(along, MathF.Abs(along.Normalized().Y) > 0.95f ? Vector3.UnitZ : Vector3.UnitY) * Rotations.FromEuler(90, 0, 0);
        _wood.Place = Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(from);
        _wood.Color = color ?? s_log;
        _wood.Lathe(radius > 0.1f ? 10 : 6, [new(radius, 0), new(radius, length)]);
        _wood.Color = new Color32(206, 166, 116);
        _wood.Lathe(radius > 0.1f ? 10 : 6, [new(radius, length), new(0, length)]);
        _wood.Place = Matrix4x4.Identity;
    }

    // Adds rope around an upright post.
    private void Winding(Vector3 foot, float from, float to, float radius)
    {
        const float Thick = 0.045f;
        _wood.Place = Matrix4x4.CreateTranslation(foot);
        _wood.Color = s_rope;
        // Each turn bulges out by about 0.02. The last turn may pass to by less than Thick: from
        // 1.5 to 1.66 makes 4 turns and ends at 1.68.
        for (float y = from; y < to; y += Thick)
            _wood.Lathe(10, [new(radius, y), new(radius + Thick * 0.45f, y + Thick / 2), new(radius, y + Thick)]);
        _wood.Place = Matrix4x4.Identity;
    }

    private void Rope(Vector3 from, Vector3 to, float sag)
    {
        const int Parts = 6;
        Vector3 Point(int i)
        {
            float part = i / (float)Parts;
            // The factor 4 * part * (1 - part) is 0 at both ends and 1 in the middle, so the rope
            // hangs down by sag there. With sag 0.13 the first inner point drops 0.072.
            return Vector3.Lerp(from, to, part) - new Vector3(0, sag * 4 * part * (1 - part), 0);
        }

        for (int i = 0; i < Parts; i++)
            Log(Point(i), Point(i + 1), 0.028f, s_rope);
    }
}

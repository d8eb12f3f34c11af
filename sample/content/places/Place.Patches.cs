/*
 * Builds patches of ground, snow banks and rims of logs from an Outline, which turns an angle and
 * a part into a point. The meshes are made relative to the outline's middle, because their objects
 * are placed there, and they start from its height, so the land below should be nearly level.
 * Patch and SnowBank also reserve their area with ReserveWithin, while LogRim doesn't. Call them
 * before sowing plants and grass, which avoid reserved places.
 */
using System.Numerics;
using Engine;
using Engine.Physics;
using Engine.Rendering;
using Sample.World;

namespace Sample.Content.Places;

// The part for flat areas of other ground, such as ice and sand. They have uneven edges with snow or logs along them.
internal abstract partial class Place
{
    private const int PatchSides = 72;

    /// <summary>Adds an area of another ground. Characters recognise it by its tag.</summary>
    protected void Patch(string patchName, Outline edge, Material material, string tag, Color inside, Color rim)
    {
        const float Depth = 0.3f;
        ReadOnlySpan<float> rings = [0.45f, 0.7f, 0.86f, 1];
        var builder = new MeshBuilder();
        // Texture coordinates come from the position in the world, so the pattern doesn't depend
        // on where the patch has its middle.
        int Corner(Vector3 spot, float above) => builder.Add(spot - edge.Middle + new Vector3(0, above, 0), Vector3.UnitY, spot.XZ() / 6);

        builder.Color = (Color32)inside;
        int middle = Corner(edge.Middle, 0);
        for (int ring = 0; ring <= rings.Length; ring++)
        {
            // The extra last ring repeats the outer edge, but 0.3 lower. This makes a rim that
            // closes gaps where the land falls away.
            bool isBelow = ring == rings.Length;
            float part = rings[Math.Min(ring, rings.Length - 1)];
            builder.Color = (Color32)Color.Lerp(inside, rim, Noise.Step(0.5f, 1, part));
            for (int i = 0; i < PatchSides; i++)
            {
                // The last corner of a ring connects to its first. The middle has index 0, so in
                // ring 0 the corner for i = 71 is 72 and its next is 72 - 71 = 1.
                int corner = Corner(edge.At(i * MathF.Tau / PatchSides, part), isBelow ? -Depth : 0), next = i == PatchSides - 1 ? corner - i : corner + 1;
                if (ring == 0)
                    builder.Triangle(middle, corner, next);
                else
                    builder.Quad(corner - PatchSides, corner, next, next - PatchSides);
            }
        }

        SceneObject patch = Add(patchName, "Terrain", edge.Middle);
        patch.Tag = tag;
        Mesh mesh = builder.Build(patchName);
        Show(patch, new Form(mesh, null, 0, material));
        patch.AddComponent<MeshCollider>().Mesh = mesh;
        ReserveWithin(edge, 0.3f);
    }

    /// <summary>Adds a low bank of snow along an edge. It gets thinner towards the grass. Characters can walk through it.</summary>
    /// <param name="isFilled">Whether the area inside the edge is also covered with snow.</param>
    protected void SnowBank(Outline edge, float width, bool isFilled = false)
    {
        // Cross-section from the inside out. Negative Out values are metres inwards from the edge,
        // positive ones are multiples of the width. Both ends have negative heights, so that they
        // disappear into the ground.
        ReadOnlySpan<(float Out, float Height)> profile = [(-0.35f, -0.05f), (-0.1f, 0.08f), (0.2f, 0.17f), (0.5f, 0.14f), (0.8f, 0.06f), (1, -0.08f)];
        var builder = new MeshBuilder();
        foreach (var (outwards, bankHeight) in profile)
            for (int i = 0; i < PatchSides; i++)
            {
                // For a filled bank, the two inner rows start from the middle at height 0.17
                // instead of the edge. The quads between them and the next row then cover the
                // inside.
                bool isMiddle = isFilled && outwards < 0;
                float angle = i * MathF.Tau / PatchSides, height = isMiddle ? 0.17f : bankHeight;
                Vector3 spot = edge.At(angle, isMiddle ? 0 : 1), away = (spot - edge.Middle).WithY(0).Normalized();
                // Taken before the spot is moved outwards, so the rows that start from the edge
                // get the same factor at an angle. The bank gets wider and higher together there.
                float deep = 1 + Noise.Layers(spot.X / 2, spot.Z / 2, 2) * 1.3f;
                // Only heights above the ground are scaled. The sunken ends keep their depth.
                spot += away * outwards * (outwards > 0 ? width * deep : 1) + new Vector3(0, height > 0 ? height * deep : height, 0);
                builder.Add(spot - edge.Middle, Vector3.UnitY, spot.XZ() / 5);
            }

        // Connects each row with the one after it, so the last row starts no quads. At the end of
        // a row, next goes back to its start: corner 143 is joined to 72.
        for (int corner = 0; corner < PatchSides * (profile.Length - 1); corner++)
        {
            int next = corner % PatchSides == PatchSides - 1 ? corner + 1 - PatchSides : corner + 1;
            builder.Quad(corner, corner + PatchSides, next + PatchSides, next);
        }

        Show(Add("Snow", "Object", edge.Middle), new Form(builder.Build("snow", ownNormals: false), null, 0, kit.Snow)).Shadows = ShadowCasting.Off;
        ReserveWithin(edge, width);
    }

    /// <summary>Adds a small area of snow on the grass.</summary>
    protected void SnowPatch(float x, float z, float radius)
        => SnowBank(new Outline(At(x, z), new Vector2(0.3f), 0.1f), radius, isFilled: true);

    /// <summary>Adds short logs that stand side by side in the ground. Characters can walk over them.</summary>
    protected void LogRim(Outline edge)
    {
        const float Radius = 0.13f, DetailDistance = 20;
        MeshBuilder near = new(), far = new();
        Vector3 last = edge.At(0);
        // Walks along the edge in small steps and sets a log once it is 1.95 radii from the last
        // one, so neighbours overlap slightly. At 10 m from the middle a step is about 5 cm. On
        // much larger outlines the steps would make the spacing uneven.
        for (float angle = 0; angle < MathF.Tau; angle += 0.005f)
        {
            Vector3 spot = edge.At(angle);
            if (Vector3.Distance(spot, last) < Radius * 1.95f)
                continue;
            last = spot;
            float height = Chance(0.1f, 0.2f);
            byte shade = (byte)Chance(190, 255);
            // Both meshes get the same place, height and shade per log, so that logs don't jump
            // when the detail changes.
            near.Place = far.Place = Matrix4x4.CreateTranslation(spot - edge.Middle);
            near.Color = far.Color = new Color32((byte)(shade * 0.72f), (byte)(shade * 0.56f), (byte)(shade * 0.42f));
            // Starts 0.2 below the outline's level to hide small dips. The near log has a narrower
            // top edge, which the far one leaves out.
            near.Lathe(8, [new(Radius, -0.2f), new(Radius, height - 0.02f), new(Radius * 0.86f, height)]);
            far.Lathe(6, [new(Radius, -0.2f), new(Radius, height)]);
            near.Color = far.Color = new Color32(shade, (byte)(shade * 0.84f), (byte)(shade * 0.64f));
            near.Lathe(8, [new(Radius * 0.86f, height), new(0, height)]);
            far.Lathe(6, [new(Radius, height), new(0, height)]);
        }

        Show(Add("Logs", "Object", edge.Middle), new Form(near.Build("logs"), far.Build("logs far"), DetailDistance, kit.House.Wood)).Shadows = ShadowCasting.Off;
    }

    /// <summary>
    /// Covers the outline with 5 rings of 16 circles, because _taken can only hold circles. With a
    /// half size of 10 the rings are 2.5 m apart and the circles have a radius of 2.2 m, so they
    /// overlap. Only the outer ring is widened by beyond.
    /// </summary>
    private void ReserveWithin(Outline edge, float beyond)
    {
        // Multiples of 0.25 are exact as floats, so the comparison with 1 below works. Another
        // step size might miss it.
        for (float part = 0; part < 1.01f; part += 0.25f)
            for (int i = 0; i < 16; i++)
                _taken.Add((edge.At(i * MathF.Tau / 16, part).XZ(), MathF.Max(edge.Half.X, edge.Half.Y) * 0.22f + (part == 1 ? beyond : 0)));
    }

    /// <summary>The outline of a rectangle with round corners and random unevenness.</summary>
    protected sealed record Outline(Vector3 Middle, Vector2 Half, float Rough)
    {
        /// <summary>
        /// Angle 0 points along z, and Half.Y is the half size in that direction. A part below 1
        /// gives the same outline shrunk towards the middle, with its unevenness.
        /// </summary>
        public Vector3 At(float angle, float part = 1)
        {
            var (sin, cos) = MathF.SinCos(angle);
            // The exponent 3 lies between an ellipse (2) and a rectangle. At 45 degrees the size
            // is about 1.12, so the point reaches 0.79 of each half size, where an ellipse would
            // reach 0.71.
            float x = MathF.Abs(sin), z = MathF.Abs(cos), size = part / MathF.Pow(x * x * x + z * z * z, 1 / 3f);
            // The noise is read along a circle, so the outline closes without a jump after a full
            // turn. Adding the middle gives outlines in other places another shape.
            size *= 1 + Rough * Noise.Layers(sin * 1.6f + Middle.X, cos * 1.6f + Middle.Z, 2);
            return Middle + new Vector3(sin * Half.X, 0, cos * Half.Y) * size;
        }
    }
}

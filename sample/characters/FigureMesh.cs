/*
 * Builds the mesh of a figure piece by piece. Each Add method shapes one or more Clay objects from
 * blobs that are tied to bones and placed by FigureBones, and passes them to Add. That has
 * ClaySurface cover the clay and appends vertices, normals, colours and bone weights to the shared
 * lists. ToMesh hands the lists over at the end, together with the bones in the order of
 * FigureBones.All. A piece has one colour, so whatever needs its own colour needs its own clay.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Sample.Characters;

/// <summary>Forms a figure from clay around the skeleton: body, hair and clothes as separate pieces in one mesh with one colour each.</summary>
public sealed class FigureMesh
{
    private readonly FigureLook _look;
    /// <summary>
    /// This list and the three below run in step: one index means the same vertex in all of them.
    /// Only Add appends to them.
    /// </summary>
    private readonly List<Vector3> _vertices = [];
    private readonly List<Vector3> _normals = [];
    private readonly List<Color32> _colors = [];
    private readonly List<BoneWeight> _weights = [];
    private readonly List<int> _triangles = [];

    private FigureMesh(FigureLook look) => _look = look;

    /// <summary>Seen from so far that nobody looks into the face.</summary>
    private bool IsInCrowd => _look.Cell > 0.04f;

    public static Mesh Make(FigureLook look)
    {
        var figure = new FigureMesh(look);
        figure.AddHead();
        figure.AddHair();
        figure.AddHands();
        figure.AddCoat();
        figure.AddLegs();
        figure.AddSash();
        return figure.ToMesh();
    }

    private static Vector3 At(string bone) => FigureBones.PlaceOf(bone);

    private static Vector3 At(string bone, float x, float y, float z) => FigureBones.PlaceOf(bone) + new Vector3(x, y, z);

    private void AddHead()
    {
        const string Head = "Bip001 Head";
        var clay = new Clay(0.04f);
        clay.Blobs.Add(new Blob(Head, At(Head, 0, 0.115f, -0.005f), At(Head, 0, 0.125f, 0), 0.1f, 0.1f, new Vector3(0.92f, 1.08f, 1.02f)));
        clay.Blobs.Add(new Blob(Head, At(Head, 0, 0.06f, 0.03f), At(Head, 0, 0.035f, 0.05f), 0.06f, 0.035f));
        clay.Blobs.Add(new Blob(Head, At(Head, 0, 0.084f, 0.092f), At(Head, 0, 0.072f, 0.099f), 0.004f, 0.007f));
        clay.Blobs.Add(new Blob("Bip001 Neck", At("Bip001 Neck", 0, -0.03f, 0), At(Head, 0, 0.04f, -0.01f), 0.047f, 0.042f));
        // The upper limit keeps the head in shape for crowds: a cell of 0.045 would give 0.034 and
        // is held at 0.028, while 0.02 gives 0.015.
        Add(clay, _look.Skin, MathF.Min(_look.Cell * 0.75f, 0.028f));

        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The dark of the eye reaches about 2 mm further forward than the white added below,
            // so it stays visible. Figures in a crowd get the dark part alone.
            AddDetail(At(Head, 0.037f * side, 0.095f, 0.0955f), 0.0155f, new Vector3(0.85f, 1.15f, 0.4f), new Color(0.1f, 0.13f, 0.2f));
            if (IsInCrowd)
                continue;
            AddDetail(At(Head, 0.038f * side, 0.096f, 0.09f), 0.0205f, new Vector3(0.9f, 1.05f, 0.45f), new Color(0.97f, 0.97f, 0.97f));
            AddDetail(At(Head, 0.04f * side, 0.131f, 0.091f), 0.021f, new Vector3(1, 0.17f, 0.45f), _look.Hair);
        }
        if (!IsInCrowd)
            AddDetail(At(Head, 0, 0.046f, 0.095f), 0.014f, new Vector3(1, 0.24f, 0.6f), new Color(0.75f, 0.4f, 0.38f));
    }

    private void AddDetail(Vector3 place, float radius, Vector3 flatness, Color color)
    {
        // A clay of its own keeps the detail from melting into the head. With a single blob, all
        // its vertices follow the head bone alone.
        var clay = new Clay(0.001f);
        clay.Blobs.Add(new Blob("Bip001 Head", place, place, radius, radius, flatness));
        // Details are only a few millimetres thick, and the grid of the body could step right over
        // them.
        Add(clay, color, IsInCrowd ? 0.01f : 0.0038f);
    }

    private void AddHair()
    {
        const string Head = "Bip001 Head";
        var clay = new Clay(0.03f);
        clay.Blobs.Add(new Blob(Head, At(Head, 0, 0.14f, -0.025f), At(Head, 0, 0.15f, -0.02f), 0.11f, 0.107f, new Vector3(0.98f, 1, 1)));
        clay.Blobs.Add(new Blob(Head, At(Head, 0, 0.09f, -0.06f), At(Head, 0, 0.03f, -0.055f), 0.075f, 0.05f));

        // Two locks frame the face, and a fringe lies across the forehead.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            clay.Blobs.Add(new Blob(Head, At(Head, 0.085f * side, 0.15f, 0.03f), At(Head, 0.092f * side, 0.02f, 0.045f), 0.026f, 0.01f));
            clay.Blobs.Add(new Blob(Head, At(Head, 0.012f * side, 0.215f, 0.055f), At(Head, 0.07f * side, 0.142f, 0.086f), 0.03f, 0.012f));
        }
        clay.Blobs.Add(new Blob(Head, At(Head, 0.035f, 0.21f, 0.06f), At(Head, -0.012f, 0.15f, 0.102f), 0.028f, 0.01f));
        // The knot belongs to the first hair bone, so it moves with the tail.
        if (_look.HairCut == HairCut.Tail)
            clay.Blobs.Add(new Blob("hair0", At(Head, 0, 0.17f, -0.1f), At("hair0", 0, 0.01f, -0.02f), 0.03f, 0.034f));
        // Four tresses need five bones, as each one runs from its own bone to the next.
        if (_look.HairCut != HairCut.Short)
            for (int i = 0; i < 4; i++)
                clay.Blobs.Add(TressOf(i));
        Add(clay, _look.Hair, _look.Cell * 0.8f);
        if (_look.HasHat)
            AddHat();
    }

    /// <summary>
    /// Each tress starts about as thick as the one above it ends: in a tail the first ends at 0.034
    /// and the second starts at 0.033. Loose hair is wider and flatter, and lies 2 cm closer to the
    /// head.
    /// </summary>
    private Blob TressOf(int i)
    {
        Vector3 from = At($"hair{i}", 0, 0, -0.015f), to = At($"hair{i + 1}", 0, 0, -0.015f);
        return _look.HairCut == HairCut.Tail
            ? new Blob($"hair{i}", from, to, 0.038f - i * 0.005f, 0.034f - i * 0.007f, new Vector3(1, 1, 0.8f))
            : new Blob($"hair{i}", from + Vector3.UnitZ * 0.02f, to + Vector3.UnitZ * 0.02f, 0.062f - i * 0.003f, 0.06f - i * 0.008f, new Vector3(1.45f, 1, 0.6f));
    }

    private void AddHat()
    {
        var clay = new Clay(0.09f);
        var middle = At("Bip001 Head", 0, 0.2f, -0.02f);
        // Both ends are the same point, and the height is pressed to 0.07, which turns the ball
        // into a thin brim.
        clay.Blobs.Add(new Blob("Bip001 Head", middle, middle, 0.28f, 0.28f, new Vector3(1, 0.07f, 1)));
        clay.Blobs.Add(new Blob("Bip001 Head", middle, middle + Vector3.UnitY * 0.09f, 0.12f, 0.03f));
        Add(clay, new Color(0.85f, 0.7f, 0.42f), _look.Cell);
    }

    private void AddHands()
    {
        foreach (string side in (ReadOnlySpan<string>)["L", "R"])
        {
            string hand = $"Bip001 {side} Hand";
            // The hand carries on in the direction of the forearm, since the arms are half spread
            // in this pose.
            var down = Vector3.Normalize(At(hand) - At($"Bip001 {side} Forearm"));
            var clay = new Clay(0.015f);
            clay.Blobs.Add(new Blob(hand, At(hand) - down * 0.05f, At(hand) + down * 0.02f, 0.022f, 0.026f));
            clay.Blobs.Add(new Blob(hand, At(hand) + down * 0.03f, At(hand) + down * 0.1f, 0.03f, 0.016f, new Vector3(0.75f, 0.75f, 1.15f)));
            // The thumb lies on the +Z side, the way the figure looks.
            clay.Blobs.Add(new Blob(hand, At(hand) + down * 0.02f + Vector3.UnitZ * 0.025f, At(hand) + down * 0.06f + Vector3.UnitZ * 0.042f, 0.013f, 0.009f));
            Add(clay, _look.Skin, MathF.Min(_look.Cell * 0.75f, 0.022f));
        }
    }

    private void AddCoat()
    {
        // The thigh bones stand at 0.9 in height, so a gown ends at 0.14 and a short coat at 0.57.
        float wide = _look.Breadth, hem = At("Bip001 L Thigh").Y - (_look.HasGown ? 0.76f : 0.33f);
        var chest = new Vector3(1.3f * wide, 1, 0.92f);
        var clay = new Clay(0.05f) { Cut = place => CutOfCoat(place, hem) };
        clay.Blobs.Add(new Blob("Bip001 Spine1", At("Bip001 Spine1", 0, 0.02f, 0.005f), At("Bip001 Spine1", 0, 0.13f, 0), 0.108f, 0.112f, chest));
        clay.Blobs.Add(new Blob("Bip001 Spine", At("Bip001 Spine", 0, -0.02f, 0), At("Bip001 Spine1", 0, 0, 0), 0.1f, 0.102f, new Vector3(1.12f * wide, 1, 0.95f)));
        clay.Blobs.Add(new Blob("Bip001 Pelvis", At("Bip001 Pelvis", 0, 0.06f, 0), At("Bip001 Pelvis", 0, -0.03f, 0), 0.108f, 0.13f, new Vector3(1.2f * wide, 1, 1)));
        clay.Blobs.Add(new Blob("Bip001 Neck", At("Bip001 Neck", 0, -0.04f, 0), At("Bip001 Neck", 0, -0.005f, 0), 0.068f, 0.056f));
        foreach (string side in (ReadOnlySpan<string>)["L", "R"])
        {
            string upper = $"Bip001 {side} UpperArm", lower = $"Bip001 {side} Forearm", hand = $"Bip001 {side} Hand", thigh = $"Bip001 {side} Thigh";
            clay.Blobs.Add(new Blob($"Bip001 {side} Clavicle", At($"Bip001 {side} Clavicle", 0, -0.01f, 0), At(upper, 0, -0.01f, 0), 0.06f, 0.056f));
            clay.Blobs.Add(new Blob(upper, At(upper), At(lower), 0.054f, 0.042f));
            // The sleeve widens towards the hand and is cut off near the wrist by CutOfCoat.
            clay.Blobs.Add(new Blob(lower, At(lower), Vector3.Lerp(At(lower), At(hand), 0.9f), 0.042f, 0.06f));
            // The blobs around the thighs widen downwards and form the skirt of the coat, which
            // therefore follows the legs.
            clay.Blobs.Add(new Blob(thigh, At(thigh, 0, 0.02f, 0), At(thigh, 0, -0.4f, 0), 0.1f, 0.152f, new Vector3(1, 1, 1.1f)));
            if (_look.HasGown)
                clay.Blobs.Add(new Blob($"Bip001 {side} Calf", At($"Bip001 {side} Calf"), At($"Bip001 {side} Foot", 0, -0.04f, 0), 0.15f, 0.185f, new Vector3(1, 1, 1.05f)));
        }
        Add(clay, _look.Coat, _look.Cell);
        // The trim uses the same blobs, so it bends with the coat, and swells by 8 mm to lie on
        // top of it. The blobs must be complete before this line.
        Add(new Clay(0.05f) { Blobs = clay.Blobs, Swell = 0.008f, Cut = place => CutOfTrim(place, hem) }, _look.Trim, _look.Cell * 0.7f);
    }

    /// <summary>
    /// Above 0 the clay is taken away, below 0 it stays. The larger value wins, so a place goes if
    /// it lies under the hem or more than 8 mm past a wrist.
    /// </summary>
    private static float CutOfCoat(Vector3 place, float hem)
        => MathF.Max(hem - place.Y, MathF.Max(BeyondWrist(place, "L"), BeyondWrist(place, "R")) - 0.008f);

    /// <summary>Leaves bands of the coat: belt, hem, cuffs, collar and the seam down the chest.</summary>
    private static float CutOfTrim(Vector3 place, float hem)
    {
        // The belt is 5.2 cm high around a height of 1.0. The hands hang at nearly that height,
        // about 0.47 to the side, so the limit of 0.3 keeps the belt off the sleeves.
        float belt = MathF.Max(MathF.Abs(place.Y - At("Bip001 Spine").Y + 0.03f) - 0.026f, MathF.Abs(place.X) - 0.3f);
        float edge = MathF.Max(place.Y - hem - 0.028f, hem - 0.004f - place.Y);
        // Keeps a strip 2.6 cm wide, only on the front and only above the start of the spine.
        float seam = MathF.Max(MathF.Abs(place.X) - 0.013f, MathF.Max(0.02f - place.Z, At("Bip001 Spine").Y - place.Y));
        float collar = Vector3.Distance(place, At("Bip001 Neck", 0, 0.02f, 0)) - 0.066f;
        // Below 0 from 3 cm before the wrist onwards. The far end of the cuff comes from CutOfCoat
        // in the last line.
        float cuff = -0.03f - MathF.Max(BeyondWrist(place, "L"), BeyondWrist(place, "R"));
        // The smallest value joins the bands: a place stays if it lies in any one of them.
        float band = MathF.Min(MathF.Min(belt, edge), MathF.Min(cuff, MathF.Min(seam, collar)));
        // The slack of 4 mm lets the cuffs reach 12 mm past the wrist where the coat stops at 8,
        // so they cover its edge.
        return MathF.Max(band, CutOfCoat(place, hem - 0.004f) - 0.004f);
    }

    /// <summary>Metres past the wrist, along the arm. Far below 0 for everything that is not near it.</summary>
    private static float BeyondWrist(Vector3 place, string side)
    {
        Vector3 hand = At($"Bip001 {side} Hand"), down = Vector3.Normalize(hand - At($"Bip001 {side} Forearm"));
        // Without the limit of 0.14 the cut would go on through the whole figure: a place at X 0.1
        // and height 0.6 on the skirt lies about 4 cm past the right wrist along the arm.
        return Vector3.Distance(place, hand) < 0.14f ? Vector3.Dot(place - hand, down) : -1;
    }

    private void AddLegs()
    {
        var trousers = new Clay(0.03f);
        var boots = new Clay(0.025f);
        foreach (string side in (ReadOnlySpan<string>)["L", "R"])
        {
            string thigh = $"Bip001 {side} Thigh", calf = $"Bip001 {side} Calf", foot = $"Bip001 {side} Foot", toe = $"Bip001 {side} Toe0";
            trousers.Blobs.Add(new Blob(thigh, At(thigh), At(calf), 0.08f, 0.056f));
            trousers.Blobs.Add(new Blob(calf, At(calf), Vector3.Lerp(At(calf), At(foot), 0.5f), 0.056f, 0.05f));
            // The boot starts at 0.36 of the calf and the trousers end at 0.5. The boot is wider,
            // so it closes over them without a gap.
            boots.Blobs.Add(new Blob(calf, Vector3.Lerp(At(calf), At(foot), 0.36f), At(foot, 0, 0.02f, 0), 0.062f, 0.042f));
            boots.Blobs.Add(new Blob(foot, At(foot, 0, -0.03f, -0.012f), At(toe, 0, 0.008f, -0.01f), 0.042f, 0.036f));
            boots.Blobs.Add(new Blob(toe, At(toe, 0, 0.008f, -0.01f), At(toe, 0, 0.002f, 0.045f), 0.036f, 0.026f, new Vector3(1.1f, 1, 1)));
        }
        // The trousers' last blob ends at a height of about 0.28, which a gown down to 0.14 hides.
        if (!_look.HasGown)
            Add(trousers, _look.Trousers, _look.Cell);
        Add(boots, _look.Boots, _look.Cell * 0.9f);
    }

    private void AddSash()
    {
        var clay = new Clay(0.01f);
        // As with the hair, the last bone of each strip only marks an end, so five bones give four
        // pieces.
        for (int strip = 0; strip < 2; strip++)
            for (int i = 0; i < 4; i++)
                clay.Blobs.Add(new Blob($"sash{strip}{i}", At($"sash{strip}{i}"), At($"sash{strip}{i + 1}"), 0.028f, 0.03f, new Vector3(1.05f, 1, 0.4f)));
        Add(clay, _look.Trim, MathF.Min(_look.Cell * 0.8f, 0.025f));
    }

    private void Add(Clay clay, Color color, float cell)
    {
        var (vertices, triangles) = ClaySurface.Cover(clay, cell);
        // Colour parts are expected between 0 and 1. The cast drops the fraction, so 0.5 becomes
        // 127.
        var tint = new Color32((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), 255);
        // The triangles go first because the count of vertices is still the offset of this piece.
        // After the loop below it would point past them.
        foreach (int index in triangles)
            _triangles.Add(_vertices.Count + index);
        foreach (var vertex in vertices)
        {
            _vertices.Add(vertex);
            // The normal comes from the clay itself, not from the triangles around the vertex.
            _normals.Add(clay.NormalAt(vertex));
            _colors.Add(tint);
            _weights.Add(WeightOf(clay, vertex));
        }
    }

    /// <summary>The nearest bone moves a vertex; near a joint the bone next to it takes its share.</summary>
    private static BoneWeight WeightOf(Clay clay, Vector3 vertex)
    {
        const float JointWidth = 0.09f;
        // Needs at least one blob. On a tie the earlier one wins.
        var nearest = clay.Blobs.MinBy(blob => blob.Distance(vertex));
        float distance = nearest.Distance(vertex), best = JointWidth;
        string? other = null;
        foreach (var blob in clay.Blobs)
        {
            // Only a direct parent or child may share a vertex. The two thighs are not neighbours
            // in this sense, so one leg does not pull at the other.
            bool isNeighbour = FigureBones.ParentOf(blob.Bone) == nearest.Bone || FigureBones.ParentOf(nearest.Bone) == blob.Bone;
            if (!isNeighbour || blob.Distance(vertex) - distance >= best)
                continue;
            // Each closer neighbour lowers the bar, so the closest one within 9 cm is left at the
            // end.
            best = blob.Distance(vertex) - distance;
            other = blob.Bone;
        }
        int bone = IndexOf(nearest.Bone);
        // The share is 0.5 where both bones are equally near, 0.25 at a difference of 0.045 and
        // fades to 0 at 0.09. Meeting at one half avoids a jump where the nearest bone changes.
        return other == null ? BoneWeight.Whole(bone) : BoneWeight.Between(bone, IndexOf(other), 0.5f * (1 - best / JointWidth));
    }

    /// <summary>
    /// The position in All is also the position in BoneNames and BindPoses, so all three must keep
    /// one order.
    /// </summary>
    private static int IndexOf(string bone) => Array.FindIndex(FigureBones.All, b => b.Name == bone);

    private Mesh ToMesh()
    {
        // A bind pose takes a vertex from the figure's space into that of the bone. Since no bone
        // is turned, a shift by the negative place is enough.
        var mesh = new Mesh("figure")
        {
            BoneNames = [.. FigureBones.All.Select(b => b.Name)],
            BindPoses = [.. FigureBones.All.Select(b => Matrix4x4.CreateTranslation(-FigureBones.PlaceOf(b.Name)))],
        };
        mesh.SetVertices(_vertices.ToArray());
        mesh.SetNormals(_normals.ToArray());
        mesh.SetColors(_colors.ToArray());
        mesh.SetBoneWeights(_weights.ToArray());
        mesh.SetTriangles(_triangles.ToArray());
        return mesh;
    }
}

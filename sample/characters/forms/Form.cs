using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Sample.Characters;

/// <summary>
/// Collects the parts of a model while it is created, and makes a mesh from them. Every part is a grid of coloured points that follow the bones of a
/// skeleton. All shapes are added with <see cref="Net"/>.
/// </summary>
/// <param name="isCoarse">Creates a simplified model with fewer sides and without small parts, for the lowest quality and for distant models.</param>
/// <param name="bones">The first bones of the mesh. Needed when it replaces another mesh that uses the same bones in this order.</param>
public sealed partial class Form(Rig rig, bool isCoarse = false, string[]? bones = null)
{
    private const int MostBonesOfVertex = 4;

    private readonly List<Vector3> _places = [];
    private readonly List<Vector3> _normals = [];
    private readonly List<(Color Color, int Dye)> _colors = [];
    private readonly List<Vector2> _uv = [];
    private readonly List<BoneWeight> _weights = [];
    private readonly List<string> _bones = [.. bones ?? []];
    private readonly List<int> _plain = [];
    private readonly List<int> _painted = [];

    public Rig Rig => rig;

    public bool IsCoarse => isCoarse;

    /// <summary>The bones that move the parts that are added from now on.</summary>
    public Skin Skin { get; set; } = Rig.Root;

    /// <summary>Rotates and moves the parts that are added from now on.</summary>
    public Matrix4x4 Placing { get; set; } = Matrix4x4.Identity;

    /// <summary>While set, parts are lit almost like a ball around this point. So many locks of hair look like a single head of hair.</summary>
    public Vector3? LitAround { get; set; }

    public IReadOnlyList<Vector3> Places => _places;

    public Form On(Skin skin)
    {
        Skin = skin;
        return this;
    }

    /// <summary>Connects rows of points with triangles. Where the paint changes between two bands, the edge is sharp.</summary>
    /// <param name="paintOfBand">The paint between a row and the one after it.</param>
    public void Net(Vector3[][] rows, Func<int, Paint> paintOfBand, NetStyle style)
    {
        var normals = NetNormals.Of(rows, style, out bool isFlipped);
        int before = 0;
        for (int band = 0; band + 1 < rows.Length; band++)
        {
            var paint = paintOfBand(band);
            if (band == 0 || paint != paintOfBand(band - 1))
                before = AddRow(rows[band], normals[band], paint, style, band);
            int after = AddRow(rows[band + 1], normals[band + 1], paint, style, band + 1);
            AddBand(before, after, rows[band].Length, style, isFlipped);
            before = after;
        }
        if (style.Lining is { } lining)
            Net(rows, _ => lining, style with { Lining = null, IsInsideOut = true });
    }

    /// <summary>Creates the mesh. Its first sub-mesh has plain colours. If there are painted eyes, they are in a second one.</summary>
    public Mesh ToMesh(string name)
    {
        var mesh = new Mesh(name) { BoneNames = [.. _bones], BindPoses = [.. _bones.Select(bone => rig[bone].BindPose)] };
        Fill(mesh);
        mesh.SetBoneWeights([.. _weights]);
        return mesh;
    }

    /// <summary>Creates a mesh without bones, for things that never bend.</summary>
    public Mesh ToRigidMesh(string name) => Fill(new Mesh(name));

    private Mesh Fill(Mesh mesh)
    {
        mesh.SetVertices([.. _places]);
        mesh.SetNormals([.. _normals]);
        mesh.SetColors(ColorsWithShades());
        mesh.SetUv([.. _uv]);
        mesh.SetTriangles([.. _plain]);
        if (_painted.Count > 0)
            mesh.AddSubMesh([.. _painted]);
        return mesh;
    }

    /// <summary>For dyed parts, alpha stores how bright the colour is, compared with the brightest part of the same dye.</summary>
    private Color32[] ColorsWithShades()
    {
        var lightest = _colors.GroupBy(one => one.Dye).ToDictionary(dye => dye.Key, dye => dye.Max(one => Lightness(one.Color)));
        return [.. _colors.Select(one => (Color32)(one.Dye == 0 ? one.Color : one.Color.WithAlpha(MathF.Sqrt(Lightness(one.Color) / lightest[one.Dye]))))];
    }

    private static float Lightness(Color color) => MathF.Max(0.3f * color.R + 0.59f * color.G + 0.11f * color.B, 0.01f);

    private int AddRow(Vector3[] places, Vector3[] normals, Paint paint, NetStyle style, int row)
    {
        for (int i = 0; i < places.Length; i++)
        {
            var place = Vector3.Transform(places[i], Placing);
            _places.Add(place);
            var normal = LitAround is { } middle ? normals[i] + Vector3.Normalize((places[i] - middle) * new Vector3(1, 0.6f, 1)) * 1.1f : normals[i];
            _normals.Add(Vector3.Normalize(Vector3.TransformNormal(normal, Placing)));
            _colors.Add((paint.At(places[i]), paint.Dye));
            _uv.Add(style.Uv?.Invoke(row, i) ?? CastMaterials.UvOfDye(paint.Dye));
            _weights.Add(WeightAt(place));
        }
        return _places.Count - places.Length;
    }

    private void AddBand(int before, int after, int count, NetStyle style, bool isFlipped)
    {
        for (int i = 0; i < (style.IsClosed ? count : count - 1); i++)
        {
            int next = (i + 1) % count;
            AddTriangle(before + i, before + next, after + next, style, isFlipped);
            AddTriangle(before + i, after + next, after + i, style, isFlipped);
        }
    }

    private void AddTriangle(int a, int b, int c, NetStyle style, bool isFlipped)
    {
        // Rows that end in a point create triangles without an area, which are left out. In a face they are kept, because blend shapes may open them.
        bool isEmpty = _places[a] == _places[b] || _places[b] == _places[c] || _places[a] == _places[c];
        if (!isEmpty || style.Normal != null && !style.IsClosed)
            (style.Uv == null ? _plain : _painted).AddRange(isFlipped ? [a, c, b] : [a, b, c]);
    }

    private BoneWeight WeightAt(Vector3 place)
    {
        var shares = Skin.At(place).GroupBy(one => one.Bone, one => one.Share).Select(bone => (Bone: bone.Key, Share: bone.Sum()))
            .Where(one => one.Share > 0.01f).OrderByDescending(one => one.Share).Take(MostBonesOfVertex).ToArray();
        float sum = shares.Sum(one => one.Share);
        byte[] bones = new byte[MostBonesOfVertex], weights = new byte[MostBonesOfVertex];
        for (int i = 0; i < shares.Length; i++)
        {
            if (!_bones.Contains(shares[i].Bone))
                _bones.Add(shares[i].Bone);
            bones[i] = BoneWeight.NumberOf(_bones.IndexOf(shares[i].Bone));
            weights[i] = (byte)(shares[i].Share / sum * byte.MaxValue);
        }
        weights[0] = (byte)(byte.MaxValue - weights[1] - weights[2] - weights[3]);
        return new BoneWeight(bones[0], bones[1], bones[2], bones[3], weights[0], weights[1], weights[2], weights[3]);
    }
}

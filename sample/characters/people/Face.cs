/*
 * Builds a head as one mesh whose expressions are blend shapes. MeshOf is the way in: it builds
 * the whole head at rest and again for each entry of Mood.Shapes, and keeps only the differences
 * in position from the later builds. So the number and order of points may depend on the look but
 * never on the mood. Eyes, brows, mouth and spots are planned as flat x and y positions, which
 * OnFace puts on the skin with the same CutAt that shapes the skull.
 */
using System.Numerics;
using Engine.Rendering;

namespace Sample.Characters;

/// <summary>
/// Creates a head with one facial expression. Eyes, eyelashes, eyebrows and mouth are strips on the skin, so that expressions differ only in the
/// positions of these strips.
/// </summary>
public sealed class Face(Form form, FigureLook look, Mood mood)
{
    public static readonly Vector3 Middle = new(0, 1.47f, 0);
    public static readonly Vector3 Radii = new(0.188f, 0.2f, 0.182f);

    private const float EyeX = 0.079f, EyeY = 1.425f, EyeHalfWidth = 0.043f, MouthY = 1.338f;
    /// <summary>
    /// Distances from the skin, which keep overlapping layers apart: cheeks lowest, then eyes and
    /// mouth, then lashes and brows.
    /// </summary>
    private const float OnSkin = 0.001f, OnBlush = 0.0025f, OnEye = 0.004f;

    private readonly Paint _skin = look.Complexion;
    private readonly float _eyeHeight = (look.IsMan ? 0.06f : 0.073f) * (look.IsKeen ? 0.8f : 1);

    /// <summary>Creates the head with all its blend shapes.</summary>
    /// <param name="more">Can add further parts to the same mesh.</param>
    public static Mesh MeshOf(FigureLook look, string name, Action<Form>? more = null)
    {
        Form In(Mood mood)
        {
            var form = new Form(HumanRig.Rig, look.IsCoarse).On(HumanRig.Head);
            new Face(form, look, mood).Add();
            // Runs in every build, so it must add the same points in the same order each time. The
            // form is still on the head bone here.
            more?.Invoke(form);
            return form;
        }
        var rest = In(default);
        var mesh = rest.ToMesh(name);
        // Zip pairs points by index and silently stops at the shorter list, so builds with
        // different numbers of points would give wrong offsets.
        foreach (var (shape, mood) in Mood.Shapes)
            mesh.BlendShapes.Add(new BlendShape(shape, [.. In(mood).Places.Zip(rest.Places, Vector3.Subtract)]));
        return mesh;
    }

    private void Add()
    {
        AddSkull();
        foreach (int side in Form.Sides)
        {
            AddEye(side);
            AddBrow(side);
            form.Ball(new Vector3(0.18f * side, 1.415f, -0.005f), new Vector3(0.017f, 0.036f, 0.025f), _skin, sides: 5,
                turn: new Vector3(0, -25 * side, -12 * side));
            if (!form.IsCoarse)
                AddSpot(new Vector2(0.104f * side, 1.371f), new Vector2(0.036f, 0.022f), _skin.Fading(0xF06C68, _ => look.IsMan ? 0.25f : 0.6f), OnSkin);
        }
        AddSpot(new Vector2(0, 1.377f), new Vector2(0.012f, 0.012f), _skin.Fading(0xD8806C, _ => 0.6f), rise: 0.011f);
        AddMouth();
    }

    private void AddSkull()
    {
        float[] levels = form.IsCoarse ? [1, 0.7f, 0.15f, -0.3f, -0.65f, -0.9f, -1] : [1, 0.75f, 0.35f, 0, -0.28f, -0.52f, -0.72f, -0.87f, -0.96f, -1];
        int sides = form.Fewer(18);
        var rows = Form.Grid(levels.Length, sides, (row, side) => Form.Around(CutAt(levels[row]), side * 360f / sides));
        form.Net(rows, _ => _skin, new() { IsClosed = true, Normal = SoftNormal });
    }

    /// <summary>The head is round at the top. Below, it has full cheeks and narrows to a small chin.</summary>
    private static Ring CutAt(float level)
    {
        // The level goes from 1 at the top to -1 at the chin, and the size is 0 at both, which
        // closes the skull. Above 0 the outline is a plain ellipse. Max keeps a negative base out
        // of Pow, which would return NaN.
        float below = Math.Max(-level, 0), size = MathF.Pow(Math.Max(1 - MathF.Pow(Math.Abs(level), 2 + below * 0.5f), 0), 0.5f + below * 0.04f);
        return new Ring(Middle.Y + level * Radii.Y, Radii.X * size, Radii.Z * size, Ahead: 0.062f * below * below);
    }

    private static Vector3 OnFace(Vector2 place, float lift)
    {
        // Solves the ellipse of the cut at this height for z. An eye's centre at x 0.079 and y
        // 1.425 has level -0.225 and gets a z of about 0.164 before the lift. Heights must stay
        // between 1.27 and 1.67, where the width reaches 0 and can't be a divisor.
        var cut = CutAt((place.Y - Middle.Y) / Radii.Y);
        var point = new Vector3(place, cut.Ahead + cut.Depth * MathF.Sqrt(Math.Max(1 - MathF.Pow(place.X / cut.Width, 2), 0)));
        return point + Vector3.Normalize(point - Middle) * lift;
    }

    // With the normals of a ball, the chin would be dark. So the face is lit as if it were flatter and looked up slightly.
    private static Vector3 SoftNormal(Vector3 place) => Vector3.Normalize((place - Middle) * new Vector3(0.8f, 0.35f, 1) + new Vector3(0, 0.06f, 0.04f));

    /// <summary>Returns the height of the eyelids' edges. The position goes from -1 (next to the nose) to 1.</summary>
    private (float Lower, float Upper) LidsAt(float u, Mood set)
    {
        // This is 1 in the middle of the eye and 0 at its corners, so the lids meet there in every
        // mood.
        float round = MathF.Pow(Math.Max(1 - MathF.Pow(Math.Abs(u), 2.6f), 0), 0.55f), line = EyeY + u * (look.IsKeen ? 0.007f : 0.002f);
        float shut = line + (1 - u * u) * float.Lerp(-0.014f, 0.018f, set.Beam);
        float upper = line + round * (_eyeHeight * (0.54f + set.Wonder * 0.08f) + set.Frown * (u - 0.4f) * 0.008f);
        // The lower lid follows the square of Shut: at 0.5 the upper lid has gone half of its way
        // and the lower one a quarter. At 1 both lie on the same line.
        return (float.Lerp(line - round * _eyeHeight * 0.46f, shut, MathF.Pow(set.Shut, 2)), float.Lerp(upper, shut, set.Shut));
    }

    private void AddEye(int side)
    {
        float[] across = form.IsCoarse ? [-1, -0.7f, 0, 0.7f, 1] : [-1, -0.88f, -0.6f, -0.22f, 0.22f, 0.6f, 0.88f, 1];
        float X(float u) => (EyeX + u * EyeHalfWidth) * side;
        Vector2 InEye(int row, int column, Mood set)
            => new(X(across[column]), float.Lerp(LidsAt(across[column], set).Lower, LidsAt(across[column], set).Upper, row / 2f));
        // Takes the default mood, so the picture's coordinates don't depend on the expression.
        // Multiplying by the side makes them run the same way in both eyes instead of mirrored.
        Vector2 Uv(int row, int column)
            => EyePicture.UvOf(look.Iris, new Vector2((across[column] + 0.08f) * side * 0.92f, (InEye(row, column, default).Y - EyeY) / 0.041f));
        Lay(3, across.Length, (row, column) => InEye(row, column, mood), 0xFFFFFF, OnBlush, Uv);

        // The eyelashes get thicker towards the outside and end in a point.
        float weight = look.IsMan ? 0.8f : 1.1f;
        Vector2 OnLash(int row, int column)
        {
            // Both rows return the same point in this extra column, which closes the strip to a
            // tip.
            if (column == across.Length)
                return new Vector2(X(1 + 0.3f * weight), LidsAt(1, mood).Upper + 0.013f * weight);
            float u = across[column], thickness = weight * (0.008f + 0.0045f * u);
            return new Vector2(X(u + row * u * 0.09f), LidsAt(u, mood).Upper - 0.0015f + row * thickness);
        }
        Lay(2, across.Length + 1, OnLash, 0x34201F, OnEye);
    }

    private void AddBrow(int side)
    {
        const int Columns = 5;
        float frown = mood.Frown + (look.IsKeen ? 0.45f : 0) + (look.IsMan ? 0.15f : -0.1f), thickness = look.IsMan ? 0.012f : 0.0065f;
        Vector2 At(int row, int column)
        {
            float u = column * 2f / (Columns - 1) - 1;
            // Shut plays no part, so a blink leaves the brows still. The frown turns them around u
            // = 0.5: a value of 1 lowers the inner end by 0.0165 and raises the outer one by
            // 0.0055.
            float y = EyeY + _eyeHeight * 0.54f + 0.021f + mood.Wonder * 0.012f + (1 - u * u) * 0.006f + frown * (u - 0.5f) * 0.011f;
            return new Vector2((EyeX + u * 0.038f) * side, y + row * thickness * (1 - MathF.Pow((u + 0.6f) / 1.7f, 2)));
        }
        Lay(2, Columns, At, ((Paint)look.Hair).Times(0.7f), OnEye);
    }

    private void AddMouth()
    {
        float[] across = form.IsCoarse ? [-1, -0.5f, 0.5f, 1] : [-1, -0.8f, -0.4f, 0, 0.4f, 0.8f, 1];
        float halfWidth = (look.IsMan ? 0.025f : 0.021f) * (1 + mood.Wide * 0.5f), smile = (look.IsKeen ? 0.35f : 0.8f) + mood.Smile * 0.7f;
        Vector2 At(int row, int column)
        {
            float u = across[column], round = MathF.Sqrt(1 - u * u);
            // A smile raises the corners and lowers the middle. With 0.8 they are 0.0038 above and
            // 0.0026 below MouthY.
            float top = MouthY + smile * (u * u - 0.4f) * 0.008f + round * mood.Open * 0.006f;
            return new Vector2(u * halfWidth, top - row * (0.0012f + round * (0.003f + mood.Open * 0.026f)));
        }
        Lay(2, across.Length, At, ((Paint)0x9C4440).Fading(0xF08880, MouthY - 0.004f, MouthY - 0.026f), OnBlush);
    }

    /// <summary>Adds a patch of colour that fades into the skin. Used for the cheeks and, with a raised centre, for the nose.</summary>
    private void AddSpot(Vector2 middle, Vector2 radii, Paint paint, float rise)
    {
        const int Sides = 8;
        Vector3 At(int row, int side)
            => OnFace(middle + radii * row * new Vector2(MathF.Cos(side * MathF.Tau / Sides), MathF.Sin(side * MathF.Tau / Sides)),
                row == 0 ? rise : OnSkin / 2);
        var rows = Form.Grid(2, Sides, At);
        // Row 0 has radius 0, so its points all equal rows[0][0] and get the full colour. The rim
        // stays skin-coloured.
        var fading = _skin.Fading(paint, place => place == rows[0][0] ? 1 : 0);
        form.Net(rows, _ => fading, new() { IsClosed = true, Inside = Middle, Normal = SoftNormal });
    }

    private void Lay(int rows, int columns, Func<int, int, Vector2> at, Paint paint, float lift, Func<int, int, Vector2>? uv = null)
        => form.Net(Form.Grid(rows, columns, (row, column) => OnFace(at(row, column), lift)), _ => paint,
            new() { Inside = Middle, Normal = SoftNormal, Uv = uv });
}

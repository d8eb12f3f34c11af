/*
 * Appends four vertices and six indices per living particle to the frame's mesh and covers them
 * with a single draw item. Collect picks the matrix and the Sheet once for all particles, then
 * Write places each picture with Axes, ColorOf and PictureOf. FindWorldBounds works from the box
 * and largest size that the simulation maintains, so it doesn't visit the particles. Particles
 * that move with the object are stored in its local space and transformed here; the others are
 * already in world space.
 */
using System.Numerics;
using Engine.UI;

namespace Engine.Rendering;

// The part that turns the particles into triangles.
public sealed partial class ParticleSystem
{
    private protected override int BoundsVersion => HashCode.Combine(_boxVersion, Transform.Version);

    private Vector3 Scale => _settings.ScalesWithObject ? Transform.LossyScale : Vector3.One;

    private protected override Bounds FindWorldBounds()
    {
        // Emptying the system leaves the old box in place, so the count has to be checked first.
        if (_count == 0)
            return new Bounds(Transform.Position, Vector3.Zero);
        var box = _settings.MovesWithObject ? _box.Transformed(Transform.LocalToWorld) : _box;
        var scale = Vector3.Abs(Scale);
        // The box encloses only the centres. A square picture of size 1 has its corners about 0.71
        // from the centre at any rotation, so the whole size is added, times the largest scale.
        return box with { Extents = box.Extents + new Vector3(_largest * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z))) };
    }

    internal override void Collect(DrawList list)
    {
        // Leaving before AddVertices keeps vertices without a draw item out of the mesh.
        if (_count == 0 || DrawnMaterial(0) is not { } material)
            return;

        var mesh = list.FrameMesh;
        // Must be read before the quads are added, because the item's range starts here. Three
        // particles then take 12 vertices and 18 indices.
        int firstIndex = mesh.IndexCount;
        var vertices = mesh.AddVertices(_count * 4, out int firstVertex);
        var place = _settings.MovesWithObject ? Transform.LocalToWorld : Matrix4x4.Identity;
        var sheet = SheetFor(list);
        for (int i = 0; i < _count; i++)
        {
            Write(_particles[i], vertices.Slice(i * 4, 4), place, sheet);
            mesh.AddQuad(firstVertex + i * 4);
        }

        ref DrawItem item = ref list.Add(mesh, material);
        item.FirstIndex = firstIndex;
        item.IndexCount = _count * 6;
        // One distance stands for the whole system; the particles themselves are written in array
        // order, not sorted by depth.
        item.Distance = Vector3.Distance(list.Eye, WorldBounds.Center);
        Describe(ref item, 0);
        if (_maskInteraction == MaskInteraction.None || FindMask() is not { } mask)
            return;
        var area = AreaOf(mask);
        // For the outside, the corners are swapped: (0, 0, 10, 5) becomes (10, 5, 0, 0). A minimum
        // above the maximum tells the two cases apart.
        item.ClipRectangle = _maskInteraction == MaskInteraction.Inside ? area : new Vector4(area.Z, area.W, area.X, area.Y);
    }

    // A StencilMask counts with its whole rectangle, not with the shape of its picture.
    private RectTransform? FindMask()
        => RectMask.FindAbove(Transform)?.RectTransform
        ?? (Owner.GetComponentInParent<StencilMask>() is { IsActiveAndEnabled: true } stencil ? stencil.Transform as RectTransform : null);

    // Masks of the interface aren't turned against their camera, so two opposite corners give the whole area.
    private static Vector4 AreaOf(RectTransform mask)
    {
        var rect = mask.Rect;
        Vector3 a = mask.TransformPoint(new Vector3(rect.Min, 0)), b = mask.TransformPoint(new Vector3(rect.Max, 0));
        // Mirroring can swap the corners, so the smaller and larger values are chosen again for
        // each axis.
        return new Vector4(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y));
    }

    /// <summary>The plane in which the particles' pictures lie for one camera. Its axes contain the object's scale.</summary>
    private readonly record struct Sheet(Vector3 Right, Vector3 Up, float Scale, Vector3 Eye);

    private Sheet SheetFor(DrawList list)
    {
        // The middle one of the three scales counts. So a beam that is scaled along one axis gets no thicker, an area that is scaled along two does.
        var scale = Vector3.Abs(Scale);
        // Clamping Z between the other two gives the median: (1, 5, 1) gives 1, and (5, 1, 5)
        // gives 5.
        float even = Math.Clamp(scale.Z, MathF.Min(scale.X, scale.Y), MathF.Max(scale.X, scale.Y));
        if (_settings.Facing != ParticleFacing.Ground)
            return new Sheet(list.Right * even, list.Up * even, even, list.Eye);

        // Ground pictures lie in the XZ plane and follow only the object's turn about Y. At angle
        // 0, Right is +X and Up is +Z, each with its own scale.
        var (sin, cos) = MathF.SinCos(Angles.ToRadians(Rotations.ToEuler(Transform.Rotation).Y));
        return new Sheet(new Vector3(cos, 0, -sin) * scale.X, new Vector3(sin, 0, cos) * scale.Z, even, list.Eye);
    }

    private void Write(in Particle particle, Span<DrawVertex> corners, in Matrix4x4 place, in Sheet sheet)
    {
        // Stays below 1, because Move removes a particle once its age reaches its life, and Begin
        // keeps the life above zero.
        float part = particle.Age / particle.Life;
        // Halved because the axes reach from the centre to an edge.
        float size = particle.Size * (_settings.SizeOverLife?.Evaluate(part) ?? 1) * 0.5f;
        var middle = Vector3.Transform(particle.Place, place);
        var (right, up) = Axes(particle, middle, size, place, sheet);
        var color = ColorOf(particle, part);
        var picture = PictureOf(part);
        corners[0] = new DrawVertex(middle - right - up, color, new Vector4(picture.X, picture.Y, 0, 0), default);
        corners[1] = new DrawVertex(middle - right + up, color, new Vector4(picture.X, picture.W, 0, 0), default);
        corners[2] = new DrawVertex(middle + right + up, color, new Vector4(picture.Z, picture.W, 0, 0), default);
        corners[3] = new DrawVertex(middle + right - up, color, new Vector4(picture.Z, picture.Y, 0, 0), default);
    }

    private (Vector3 Right, Vector3 Up) Axes(in Particle particle, Vector3 middle, float size, in Matrix4x4 place, in Sheet sheet)
    {
        if (_settings.Facing == ParticleFacing.Stretched)
        {
            // Move keeps the wind out of Way, so it is added here to make the picture lean with
            // it.
            var way = Vector3.TransformNormal(particle.Way, place) + _settings.Wind;
            var side = Vector3.Cross(way, middle - sheet.Eye).Normalized();
            size *= sheet.Scale;
            // With speed 10, Stretch 0.1 and a half size of 0.05, the picture reaches 0.5 + 0.05
            // to each end, 1.1 in all.
            return (side * size, way * (_settings.Stretch * 0.5f) + way.Normalized() * size);
        }

        var (sin, cos) = MathF.SinCos(particle.Rotation);
        return ((sheet.Right * cos - sheet.Up * sin) * size, (sheet.Right * sin + sheet.Up * cos) * size);
    }

    private Color32 ColorOf(in Particle particle, float part)
    {
        var steps = _settings.ColorsOverLife;
        if (steps.Length == 0)
            return particle.Color;
        // The colours are spread evenly over the life. With three of them, part 0.75 gives 1.5,
        // halfway between the second and the third.
        float at = part * (steps.Length - 1);
        int index = Math.Min((int)at, steps.Length - 1);
        var over = Color.Lerp(steps[index], steps[Math.Min(index + 1, steps.Length - 1)], at - index);
        return (Color32)(particle.Color * over);
    }

    private Vector4 PictureOf(float part)
    {
        if (_settings is { Columns: <= 1, Rows: <= 1 })
            return new Vector4(0, 0, 1, 1);
        int count = _settings.Columns * _settings.Rows;
        int index = Math.Min((int)(part * count), count - 1);
        float width = 1f / _settings.Columns, height = 1f / _settings.Rows;
        // Pictures are counted row by row from the top, while y grows upwards. With 4 columns and
        // 2 rows, part 0.6 gives index 4, the first picture of the lower row: (0, 0, 0.25, 0.5).
        float x = index % _settings.Columns * width, y = 1 - (index / _settings.Columns + 1) * height;
        return new Vector4(x, y, x + width, y + height);
    }
}

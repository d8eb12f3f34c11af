using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>An invisible image that receives pointer events only inside a polygon.</summary>
public sealed class UIPolygon : Image
{
    [Authored] private Vector2[] _polygon = [];

    /// <summary>The corners of the polygon, in the object's local space.</summary>
    public IReadOnlyList<Vector2> polygon => _polygon;

    public void SetPoints(Vector2[] points) => _polygon = points;

    public override bool Raycast(Vector2 screenPoint, Camera? camera) =>
        RectTransform.TryGetLocalPoint(screenPoint, camera, out var place) && YuloMath.IsInside(_polygon, place) && base.Raycast(screenPoint, camera);

    protected override void OnPopulateMesh(VertexBuffer buffer) => buffer.Clear();
}

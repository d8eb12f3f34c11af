using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>One line of a line puzzle. It is created by the <see cref="UIDragLineGroup"/>.</summary>
[NeedsTransform(typeof(RectTransform))]
public sealed class UIDragLine : Component
{
    public RectTransform rectTrans => (RectTransform)Transform;

    public UIDragLinePoint? staDragLinePoint
    {
        get => field.OrNull();
        set => (field, startPos) = (value, value?.trans.Position ?? startPos);
    }

    /// <summary>The point at which the line ends; null while the line follows the pointer.</summary>
    public UIDragLinePoint? endDragLinePoint { get => field.OrNull(); set; }

    /// <summary>The world position of the start point when the line was begun.</summary>
    public Vector3 startPos { get; private set; }
}

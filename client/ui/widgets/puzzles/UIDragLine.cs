using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>One line of a line puzzle, made by its group.</summary>
[NeedsTransform(typeof(RectTransform))]
public sealed class UIDragLine : Component
{
    public RectTransform rectTrans => (RectTransform)Transform;

    public UIDragLinePoint? staDragLinePoint
    {
        get => field.OrNull();
        set => (field, startPos) = (value, value?.trans.Position ?? startPos);
    }

    /// <summary>None while the line follows the pointer.</summary>
    public UIDragLinePoint? endDragLinePoint { get => field.OrNull(); set; }

    /// <summary>Where the start point stood in the world when the line began.</summary>
    public Vector3 startPos { get; private set; }
}

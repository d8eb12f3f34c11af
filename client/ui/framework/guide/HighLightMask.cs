/*
 * Draws a dark mesh with a hole over the target and filters touches by that same target. Each
 * update runs UpdateView, which stores the target's place and size while they change and marks the
 * mesh dirty; OnPopulateMesh draws from these stored values, but the touch test reads the live
 * target. Nothing here sets isMove back to false, so the notice of rest comes once until other
 * code resets it.
 */
using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Darkens the screen except for a hole over the guide's element. The hole follows the element, and touches only work there.</summary>
public sealed class HighLightMask : MaskableGraphic, IRaycastFilter
{
    private const float RestNoticeDelay = 0.3f;

    public RectTransform? targetRectTransform;

    /// <summary>True when the scripts have been told that the element of this step no longer moves.</summary>
    public bool isMove;

    private Vector3 _targetPosition;
    private Vector2 _targetCenter;
    private Vector2 _targetSize;
    private bool _isValid;

    private RectTransform? ShownTarget => targetRectTransform.OrNull() is { Owner.IsActive: true } shown ? shown : null;

    /// <summary>
    /// Tests the element's position only, not its edges. Without a live camera the pattern fails
    /// and the answer is false.
    /// </summary>
    public static bool IsInView(Transform element)
        => YuloCamera.uiCamera.OrNull()?.WorldToViewport(element.Position) is { X: > 0 and < 1, Y: > 0 and < 1 };

    /// <summary>The middle of an element in the mask's coordinates. The element's scale is taken into account.</summary>
    public Vector2 MiddleOf(RectTransform element)
    {
        Vector3 middle = element.TransformPoint(new Vector3(GuideManager.CountTargetCenter(element, Vector2.Zero), 0));
        RectTransform.TryGetLocalPoint(RectTransform.ToScreenPoint(YuloCamera.uiCamera, middle), YuloCamera.uiCamera, out var point);
        return point;
    }

    /// <summary>
    /// Over the element this is false, so the touch passes through the mask. Without a shown
    /// target, null == false is also false, so the mask then blocks nothing.
    /// </summary>
    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera) => ShownTarget?.ContainsScreenPoint(screenPoint, camera) == false;

    public void UpdateView()
    {
        var target = YuloCamera.uiCamera.IsAlive() ? ShownTarget : null;
        if (_isValid != (target != null))
        {
            _isValid = !_isValid;
            SetAllDirty();
        }
        if (target == null || !IsInView(target))
            return;

        // Rest means no change since the stored values. If an element stops in frame 4, frames 1
        // to 3 move the hole, frame 4 sends the notice and frame 5 returns early.
        bool isAtRest = target.Position.IsCloseTo(_targetPosition) && target.Rect.Size.IsCloseTo(_targetSize);
        if (isAtRest && isMove)
            return;
        (_targetPosition, _targetSize, _targetCenter) = (target.Position, target.Rect.Size, MiddleOf(target));
        isMove |= isAtRest;
        CallLuaMethodManager.ResetEffectPosition();
        SetAllDirty();
        if (!isAtRest)
            return;
        GuideManager.GetInstance().isStartPlay = true;
        ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_GuideAnimation_End, isImmediately: false, RestNoticeDelay);
    }

    protected override void OnUpdate() => UpdateView();

    protected override void OnPopulateMesh(VertexBuffer buffer)
    {
        buffer.Clear();
        if (!_isValid)
            return;
        var (min, max) = (RectTransform.Rect.Min, RectTransform.Rect.Max);
        // The side bands take the full height and the other two only the hole's width, so none
        // overlap and darken twice. Middle (100, 0) and size (200, 100) give a hole from (0, -50)
        // to (200, 50).
        var (holeMin, holeMax) = (_targetCenter - _targetSize / 2, _targetCenter + _targetSize / 2);
        AddBand(min.X, min.Y, holeMin.X, max.Y);
        AddBand(holeMin.X, holeMax.Y, holeMax.X, max.Y);
        AddBand(holeMax.X, min.Y, max.X, max.Y);
        AddBand(holeMin.X, min.Y, holeMax.X, holeMin.Y);

        void AddBand(float left, float bottom, float right, float top)
            => buffer.AddQuad(new Vector2(left, bottom), new Vector2(right, top), (Color32)Color, Vector2.Zero, Vector2.Zero);
    }
}

/*
 * Moves the content by dragging, the mouse wheel, coasting and springing back, and reports the
 * result. Pointer events set the position at once, and OnLateUpdate then measures the speed of a
 * drag or lets Glide move the released content. TellChanges runs last, because it stores the
 * position from which the next frame's speed is measured. Limits come from FindOvershoot, which
 * returns the way back to the allowed range, and MoveContent leaves locked axes alone.
 */
using System.Numerics;

namespace Engine.UI;

// The part for dragging, coasting and springing back.
public partial class ScrollView
{
    /// <summary>
    /// In units per second. Slower movement is set to zero, as a speed that only shrinks by a
    /// factor would keep Glide busy for long after the motion can be seen.
    /// </summary>
    private const float RestingSpeed = 1;

    /// <summary>
    /// A press stops content that is still coasting, even if no drag follows.
    /// </summary>
    public virtual void OnPotentialDrag(PointerEvent? e) => _velocity = Vector2.Zero;

    public virtual void OnBeginDrag(PointerEvent? e)
    {
        if (e == null || !IsActiveAndEnabled || Content is not { } content || !_drag.Begin(e))
            return;
        Viewport.TryGetLocalPoint(e.Position, e.PressCamera, out _dragStart);
        _contentStart = _contentDragged = content.AnchoredPosition;
    }

    public virtual void OnDrag(PointerEvent? e)
    {
        if (e == null || !_drag.Has(e) || !IsActiveAndEnabled || Content is not { } content)
            return;
        if (!Viewport.TryGetLocalPoint(e.Position, e.PressCamera, out var place))
            return;

        // A list may have moved its content since the last event to keep its visible lines in place. The drag continues from there.
        _contentStart += content.AnchoredPosition - _contentDragged;
        var position = _contentStart + place - _dragStart;
        // The content first stops exactly at its end. An elastic view then adds a smaller part of
        // the pull: 100 units too far in a view of 200 become about 43.
        var back = FindOvershoot(position - content.AnchoredPosition);
        position += back;
        if (_movement == ScrollMovement.Elastic)
            position -= new Vector2(GiveWay(back.X, Viewport.Rect.Width), GiveWay(back.Y, Viewport.Rect.Height));
        MoveContent(position);
        // Read back instead of using position, because a locked axis didn't move. The next event
        // can then tell movement by others from its own.
        _contentDragged = content.AnchoredPosition;
    }

    public virtual void OnEndDrag(PointerEvent? e) => _drag.End(e);

    public virtual void OnScroll(PointerEvent? e)
    {
        if (e == null || !IsActiveAndEnabled || Content is not { } content)
            return;
        // Y is turned around because scrolling down moves the content up.
        var notches = new Vector2(e.ScrollDelta.X, -e.ScrollDelta.Y);

        // An ordinary mouse wheel also scrolls a horizontal list.
        if (_horizontal && !_vertical && notches.X == 0)
            notches.X = -notches.Y;
        var position = content.AnchoredPosition + notches * _scrollSensitivity;
        // The wheel stops at the ends, even in an elastic view.
        position += FindOvershoot(position - content.AnchoredPosition);
        MoveContent(position);
        // Makes the spring slower for this frame's Glide; OnLateUpdate clears it.
        _scrolling = true;
    }

    /// <summary>Moves the content without disturbing a drag or movement. For lists that add or remove lines while the user scrolls.</summary>
    public void ShiftContent(Vector2 way)
    {
        Content?.AnchoredPosition += way;
        // Shifted along, so that the shift doesn't count as speed of the drag. TellChanges still
        // notices it by the content's rectangle.
        _lastPosition += way;
    }

    // The further the content is pulled beyond its end, the less it follows.
    private static float GiveWay(float overshoot, float size)
        => size <= 0 ? 0 : (1 - 1 / (MathF.Abs(overshoot) * 0.55f / size + 1)) * size * MathF.Sign(overshoot);

    private void MoveContent(Vector2 position)
    {
        if (Content is not { } content)
            return;
        var now = content.AnchoredPosition;
        content.AnchoredPosition = new Vector2(_horizontal ? position.X : now.X, _vertical ? position.Y : now.Y);
    }

    protected internal override void OnLateUpdate()
    {
        if (Content is not { } content)
            return;
        // NaN marks an axis without a waiting request, so one number is enough to go on.
        if (_askedWhileHidden is not { X: float.NaN, Y: float.NaN })
            ScrollWhereAsked(content);

        float seconds = Time.UnscaledDelta;
        if (seconds > 0)
        {
            if (!IsDragging)
                Glide(content, seconds);
            else if (_inertia)
                _velocity = Vector2.Lerp(_velocity, (content.AnchoredPosition - _lastPosition) / seconds, Math.Clamp(seconds * 10, 0, 1));
        }
        TellChanges(content);
        _scrolling = false;
    }

    private void Glide(RectTransform content, float seconds)
    {
        var back = FindOvershoot(Vector2.Zero);
        if (back == Vector2.Zero && _velocity == Vector2.Zero)
            return;

        var position = content.AnchoredPosition;
        for (int axis = 0; axis < 2; axis++)
        {
            if (_movement == ScrollMovement.Elastic && back[axis] != 0)
            {
                float speed = _velocity[axis];
                // The goal is the content's end, as back is the way to it. The speed from before
                // is carried into the spring.
                position[axis] = SpringTo(position[axis], position[axis] + back[axis], ref speed, _scrolling ? _elasticity * 3 : _elasticity, seconds);
                _velocity[axis] = MathF.Abs(speed) < RestingSpeed ? 0 : speed;
            }
            else if (_inertia)
            {
                // The power makes the decay independent of the frame rate: at a rate of 0.135, a
                // speed of 1000 is 135 after one second, in however many frames.
                float speed = _velocity[axis] * MathF.Pow(_decelerationRate, seconds);
                _velocity[axis] = MathF.Abs(speed) < RestingSpeed ? 0 : speed;
                position[axis] += _velocity[axis] * seconds;
            }
            else
            {
                _velocity[axis] = 0;
            }
        }

        if (_movement == ScrollMovement.Clamped)
        {
            // Takes back what went past an end and stops that axis only, so the other one keeps
            // coasting.
            var stop = FindOvershoot(position - content.AnchoredPosition);
            position += stop;
            _velocity = new Vector2(stop.X != 0 ? 0 : _velocity.X, stop.Y != 0 ? 0 : _velocity.Y);
        }
        MoveContent(position);
    }

    /// <summary>A critically damped spring: reaches its goal without swinging back and forth.</summary>
    private static float SpringTo(float from, float to, ref float speed, float smoothTime, float seconds)
    {
        float omega = 2 / MathF.Max(0.0001f, smoothTime);
        float x = omega * seconds;
        // Approximates e to the power of -x. With a smooth time of 0.1 and 0.02 s, x is 0.4 and
        // decay about 0.67, so a spring at rest goes from 100 to about 94 on its way to 0.
        float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        float change = from - to;
        float push = (speed + omega * change) * seconds;
        speed = (speed - omega * push) * decay;
        float result = to + (change + push) * decay;
        // True when the result lies beyond the goal, seen from the start. From 100 to 0, a result
        // of -3 ends at 0 with no speed left.
        if (to > from == result > to)
        {
            speed = 0;
            return to;
        }
        return result;
    }

    private void TellChanges(RectTransform content)
    {
        Rect view = Viewport.Rect, now = ContentRect;
        var position = content.AnchoredPosition;
        if (view == _seenView && now == _seenContent && position == _lastPosition)
            return;
        // Stored before the signal is sent, so a listener that moves the content causes another
        // report in the next frame.
        _seenView = view;
        _seenContent = now;
        _lastPosition = position;
        ShowBars(view, now);
        ValueChanged.Send(NormalizedPosition);
    }

    private void ShowBars(Rect view, Rect content)
    {
        if (HorizontalScrollbar is { } horizontal)
        {
            // The visible share of the content: a view of 300 on content of 1200 gives 0.25.
            horizontal.Size = content.Width > 0 ? Math.Clamp(view.Width / content.Width, 0, 1) : 1;
            // A value that came back through OnHorizontalBar would reach SetNormalizedPosition,
            // which can stop the movement.
            horizontal.SetSilently(HorizontalNormalizedPosition);
        }
        if (VerticalScrollbar is { } vertical)
        {
            vertical.Size = content.Height > 0 ? Math.Clamp(view.Height / content.Height, 0, 1) : 1;
            // The normalized position is 0 when everything fits, which would mean the bottom, but
            // such content is aligned to the top.
            vertical.SetSilently(content.Height <= view.Height ? 1 : VerticalNormalizedPosition);
        }
    }
}

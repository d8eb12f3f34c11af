using System.Numerics;

namespace Engine.Window;

public enum TouchPhase { Began, Moved, Still, Ended, Cancelled }

/// <summary>
/// A finger on the screen in this frame. The left mouse button is one too, usually number 0. Positions are in pixels from the lower left corner.
/// </summary>
public struct Touch
{
    public int Finger;
    public TouchPhase Phase;
    public Vector2 Position;
    public Vector2 Move;
    public Vector2 StartPosition;
    public bool IsMouse;

    public readonly bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
}

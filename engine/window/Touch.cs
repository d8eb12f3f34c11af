using System.Numerics;

namespace Engine.Window;

public enum TouchPhase { Began, Moved, Still, Ended, Cancelled }

/// <summary>One finger on the screen in this frame. The left mouse button is a finger too, as a rule number 0. Places are pixels from the lower left corner.</summary>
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

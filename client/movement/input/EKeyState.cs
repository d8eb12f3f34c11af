namespace Client.Movement;

/// <summary>Whether the chord of a move key is held.</summary>
public enum EKeyState
{
    State_Down = 1,
    State_Up = 2,
}

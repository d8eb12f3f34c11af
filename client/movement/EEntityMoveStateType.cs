namespace Client.Movement;

/// <summary>The gait of a character.</summary>
public enum EEntityMoveStateType
{
    Stand = 0,
    Walking = 1,
    Runing = 2,
}

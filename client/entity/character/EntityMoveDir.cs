namespace Client.Entity;

/// <summary>To which side a character moves, seen from where it faces.</summary>
public enum EntityMoveDir
{
    Forward = 0,
    Back = 1,
    Left = 2,
    Right = 3,
}

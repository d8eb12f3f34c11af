namespace Client.Movement;

/// <summary>Whether a move module runs at all.</summary>
public enum EMoveStateType
{
    Normal = 1,
    Dead = 2,
}

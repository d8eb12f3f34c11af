namespace Client.Combat;

/// <summary>What a state is to the legs: it decides what the second layer plays and whether the move logic may replace the state.</summary>
public enum EAnimatorStateLayer
{
    None = 0,
    Stand = 1,
    Move = 2,
    Jump = 3,
    Action = 4,
}

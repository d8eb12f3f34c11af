namespace Client.Movement;

/// <summary>What a path engine is doing.</summary>
public enum EPathStateType
{
    EPathState_None = 0,

    /// <summary>It has a goal and no path yet.</summary>
    EPathState_Start = 1,
    EPathState_Finding = 2,
    EPathState_Pause = 3,
    EPathState_Stop = 4,
}

namespace Client.Combat;

/// <summary>How a character may move in a state. In a request, None takes what the state is configured with.</summary>
public enum EAllowMoveType
{
    NotAllow = 0,
    Allow_Normal = 1,
    Allow_ChangePosition = 2,
    Allow_All = 3,
    None = 4,
}

namespace Client.Movement;

/// <summary>How the scripts switch the touch source.</summary>
public enum EInputState
{
    Enable = 0,
    Disable = 1,
    Unknown = 2,
}

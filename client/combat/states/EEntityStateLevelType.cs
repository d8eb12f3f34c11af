namespace Client.Combat;

/// <summary>Which states may cut into a running one.</summary>
public enum EEntityStateLevelType
{
    NotUseLevel = 0,
    HighLevelBreak = 1,
    SameAndHighBreak = 2,
}

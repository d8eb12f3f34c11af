namespace Client.Combat;

/// <summary>What kind of opponent a character is, for the weights of targets and for their circles.</summary>
public enum EEntityFightType
{
    None = 0,
    Player = 1,
    Boss = 2,
    Elite = 3,
    Monster = 4,
    NPC = 5,
}

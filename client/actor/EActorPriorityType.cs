namespace Client.Actor;

/// <summary>Whom a model is for. Decides how soon its resources are loaded.</summary>
public enum EActorPriorityType
{
    EActorPriority_User = 0,

    /// <summary>What the local player wears.</summary>
    EActorPriority_UserOwn = 1,

    /// <summary>Cutscenes and the stages of panels.</summary>
    EActorPriority_Story = 2,
    EActorPriority_Npc = 3,
    EActorPriority_Boss = 4,
    EActorPriority_Player = 5,
    EActorPriority_Character = 6,
}

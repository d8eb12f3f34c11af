namespace Client.Actor;

/// <summary>Whom a model is for.</summary>
public enum EActorPriorityType
{
    EActorPriority_User = 0,
    EActorPriority_Story = 2,
    EActorPriority_Character = 6,
}

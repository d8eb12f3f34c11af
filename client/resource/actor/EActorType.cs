namespace Client.Resource;

/// <summary>What kind of model a part is for.</summary>
public enum EActorType
{
    EActor_Invalid = 0,
    EActor_User = 1,
    EActor_Character = 2,
    EActor_Item = 3,
}

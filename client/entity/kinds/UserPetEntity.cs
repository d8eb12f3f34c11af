namespace Client.Entity;

/// <summary>The local player's pet, which this client moves.</summary>
[Pending("entity/kinds")]
public sealed partial class UserPetEntity : PetEntity
{
    public override EEntityType entityType => EEntityType.UserPet;
}

namespace Client.Entity;

// What the showing of skills needs of it.
public partial class UserPetEntity
{
    [Pending("entity/kinds")] public int ultimateSkill => 0;
    [Pending("entity/kinds")] public bool isMount => false;
}

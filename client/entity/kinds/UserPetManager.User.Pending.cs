namespace Client.Entity;

// What the local player needs of it.
public partial class UserPetManager
{
    [Pending("entity/kinds")] public void SetAIState(bool state) { }
}

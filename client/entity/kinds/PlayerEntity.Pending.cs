/*
 * Answers 1 for weapon_occu and 0 for roleLevel, whatever the record says.
 */
namespace Client.Entity;

public partial class PlayerEntity
{
    [Pending("entity/kinds")] public int weapon_occu => 1;
    [Pending("entity/kinds")] public int roleLevel => 0;
    [Pending("entity/kinds")] public void ChangeFsm() { }
}

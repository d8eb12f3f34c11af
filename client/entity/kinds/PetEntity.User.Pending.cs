using System.Numerics;

namespace Client.Entity;

// What the local player needs of it.
public partial class PetEntity
{
    [Pending("entity/kinds")] public Vector3 followPosition { get; set; }
    [Pending("entity/kinds")] public void StopMountPetFollow() { }
}

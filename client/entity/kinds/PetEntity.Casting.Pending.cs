using System.Numerics;

namespace Client.Entity;

// What casting and the automatic fight need of it.
public partial class PetEntity
{
    [Pending("entity/kinds")] public static float S_FOLLOW_HEIGHT_OFFSET = 0.1f;
    [Pending("entity/kinds")] public static int CalculatePetUltimateSkillId(CfgPetSheet? petSheet, int skin) => 0;
    [Pending("entity/kinds")] public Vector3 GetMountPetFollowPosition() => position;
}

namespace Client.Entity;

// What casting and the automatic fight need of it.
public partial class UserPetManager
{
    [Pending("entity/kinds")] public bool m_AIState = true;
    [Pending("entity/kinds")] public CfgPetConfig? petConfig => null;
}

using PBProto;

namespace Client.Combat;

// What casting and the automatic fight need of it.
public partial class ZhanbaoManager
{
    [Pending("combat")] public void ZhanbaoReceive(PBFightReport report) { }
}

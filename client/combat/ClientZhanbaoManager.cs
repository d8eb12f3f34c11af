namespace Client.Combat;

/// <summary>Plays fights that the client stages by itself.</summary>
[Pending("combat")]
public sealed partial class ClientZhanbaoManager : Singleton<ClientZhanbaoManager>
{
    public bool CheckSkillReportNpc(int entityId) => false;
}

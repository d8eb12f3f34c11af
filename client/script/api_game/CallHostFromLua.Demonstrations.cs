/*
 * Passes each script call straight to the ClientZhanbaoManager singleton with its arguments
 * unchanged, so no id is checked and no state is kept at this level.
 */
namespace Client.Script;

// Skills that are shown without a server.
public static partial class CallHostFromLua
{
    public static void FakePlayClientSkill(int src, int skillId) => ClientZhanbaoManager.GetInstance().PlayAction(src, skillId);

    public static void ClientSkillStopAction() => ClientZhanbaoManager.GetInstance().StopAction();

    public static void CreateDeadMan(int skillId) => ClientZhanbaoManager.GetInstance().CreateDeadMan(skillId);

    public static void ClearDeadMan() => ClientZhanbaoManager.GetInstance().ClearDeadMan();
}

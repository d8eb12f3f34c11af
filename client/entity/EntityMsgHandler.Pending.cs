/*
 * Static entry points for scene requests and reports: callers need no handler instance, and get no
 * result that tells whether anything was sent.
 */
namespace Client.Entity;

public sealed partial class EntityMsgHandler
{
    [Pending("entity")] public static void SendSceneEnterReadyRequest() { }
    [Pending("entity")] public static void SendSceneTeleportLastPositionReport(int sceneID, int lineID, PBProto.PBPosition pos, float angle) { }
    [Pending("entity")] public static void SendSceneSwitchLineRequest(int id) { }
    [Pending("entity")] public static void SendSceneSetVarRequest(string key, string value) { }
}

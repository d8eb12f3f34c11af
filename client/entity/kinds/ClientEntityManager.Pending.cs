/*
 * Answers client entity lookups with null and ignores scene change notices.
 */
namespace Client.Entity;

public sealed partial class ClientEntityManager
{
    [Pending("entity/kinds")] public ClientEntity? GetClientEntity(int sheetID) => null;
    [Pending("entity/kinds")] public void OnChangeSceneNotify(int sceneID) { }
}

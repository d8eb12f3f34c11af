/*
 * Answers lookups and creation with null and position queries with false, while its other methods
 * do nothing. Callers must therefore cope with getting no entity.
 */
using System.Numerics;

namespace Client.Entity;

/// <summary>The entities that only this client knows.</summary>
[Pending("entity/kinds")]
public sealed partial class ClientEntityManager : Singleton<ClientEntityManager>
{
    public void DestoryAllEntity() { }

    public ClientEntity? GetClientEntity(int sheetID) => null;

    /// <summary>
    /// The position is zero alongside false, so test the result before using it.
    /// </summary>
    public bool GetSimpleEntityPos(int sceneID, int sheetID, out Vector3 targetPos, bool autoTarget)
    {
        targetPos = Vector3.Zero;
        return false;
    }

    public ClientEntity? CreateClientEntity(int sheetID, string mapIdList, int mapId, Vector3 position, float angle, bool checkExist) => null;

    public void DestoryClientEntityByEntityID(int entityID) { }

    public void ResetClientFollowEntityVisible() { }

    public void OnChangeSceneNotify(int sceneID) { }
}

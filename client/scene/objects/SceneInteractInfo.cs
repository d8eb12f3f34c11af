using System.Numerics;

namespace Client.Scene;

/// <summary>An object of the scene that players can operate, with the id by which the server knows it.</summary>
[Authored]
public sealed class SceneInteractObjInfo
{
    public SceneInteractObj? m_SceneInteractObj;
    public long m_ID;
    public int m_CreatureID;
    public int m_Index;
}

/// <summary>Lists the doors, levers and chests of a scene, so that their entities can find them.</summary>
public sealed class SceneInteractInfo : SceneSingleton<SceneInteractInfo>
{
    [Authored] public int m_SceneResID;
    [Authored] private List<SceneInteractObjInfo> m_InteractObjInfos = [];

    public List<SceneInteractObjInfo> interactObjInfos => m_InteractObjInfos;

    public static SceneInteractObj? GetSceneInteractObj(long id) => instance?.GetInteractObj(id);

    /// <summary>Returns the id of the object at a position. It consists of the coordinates in whole centimetres, with six digits for each.</summary>
    public static long GetInteractObjID(Vector3 position)
        => (long)(position.X * 100) * 1_000_000_000_000 + (long)(position.Y * 100) * 1_000_000 + (long)(position.Z * 100);

    public SceneInteractObj? GetInteractObj(long id) => m_InteractObjInfos.Find(info => info.m_ID == id)?.m_SceneInteractObj.OrNull();
}

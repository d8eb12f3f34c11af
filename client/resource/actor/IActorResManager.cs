namespace Client.Resource;

/// <summary>What the caches of all kinds of model parts have in common. See <see cref="ActorResManager{T}"/>.</summary>
public interface IActorResManager
{
    Routine? LoadRes(string? key, SceneObject? parent, EActorType actorType, EAssetType assetType, Action<string, EActorResType>? callback);

    /// <summary>True while the files of a part are being downloaded.</summary>
    bool AwaitsFiles(string key);

    bool RemoveActorResRef(string? key, SceneObject? parent);

    EngineObject? GetActorRes(string? key, bool isClone);

    bool AddCache(string? key, SceneObject? actorResObj);

    void ClearAllUselessRes(bool returnLogin);

    List<string> GetActiveActorResKeyList();

    List<string> GetActorResTemplatekeyList();
}

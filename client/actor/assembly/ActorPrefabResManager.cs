namespace Client.Actor;

/// <summary>Keeps one kind of the parts of models.</summary>
[Pending("actor/assembly")]
public sealed partial class ActorPrefabResManager : ActorResManager<ActorPrefabResManager>
{
    public void ClearCacheResInfos() { }
    public void AddCacheResInfo(string key) { }
}

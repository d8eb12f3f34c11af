namespace Client.Entity;

/// <summary>Tells whether the parts of a model are on the device.</summary>
[Pending("entity")]
public sealed partial class EntityResCheckManager : Singleton<EntityResCheckManager>
{
    public bool CheckActorAnimRes(string modelName, string aniName) => true;
}

namespace Client.Actor;

/// <summary>Describes a model that is one template.</summary>
[Pending("actor")]
public partial class SimpleCharacterResInfo(string prefab)
{
    public string actorPrefab = prefab;
    public List<string>? actorAnimationList;
}

namespace Client.Actor;

/// <summary>The cache of models that are one template: creatures and items.</summary>
public sealed class ActorPrefabResManager : ActorResManager<ActorPrefabResManager>
{
    private readonly HashSet<string> m_CacheResList = new(StringComparer.OrdinalIgnoreCase);

    public override EActorResType GetActorResType() => EActorResType.EActorRes_Prefab;

    /// <summary>Keeps a template while nobody uses it, because the present scene will need it again.</summary>
    public void AddCacheResInfo(string? key)
    {
        if (!string.IsNullOrEmpty(key))
            m_CacheResList.Add(key);
    }

    public void ClearCacheResInfos() => m_CacheResList.Clear();

    public override void ClearAllUselessRes(bool returnLogin)
    {
        if (returnLogin)
        {
            base.ClearAllUselessRes(returnLogin);
            ClearCacheResInfos();
            return;
        }
        for (int i = UselessResList.Count - 1; i >= 0; i--)
            ClearUselessRes(UselessResList[i], destroyTemplete: !m_CacheResList.Contains(UselessResList[i]));
    }

    protected override void OnActorResComplete(AssetResource resource)
    {
        resource.LoadAllAssets();
        AddActorResTemplete(resource.ResourceName, resource.Instantiate<SceneObject>());
    }
}

namespace Client.Entity;

/// <summary>Uses the objects of entities again.</summary>
[Pending("entity")]
public sealed partial class EntityPoolManager : BaseSingle<EntityPoolManager>
{
    public static bool s_UsePool;

    public override void OnInit() => isInited = true;
}

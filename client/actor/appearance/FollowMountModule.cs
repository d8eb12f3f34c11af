namespace Client.Actor;

/// <summary>A mount that follows a character without being ridden.</summary>
[Pending("actor/appearance")]
public partial class FollowMountModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public void SetFollow(int mountId, int stageLv, bool silence) { }

    public void OnUpdate(float time, float deltaTime) { }

    public void InitShadowModule(float shadowFactor) { }

    public void UpdateShadowModule() { }

    public void DisposeShadowModule() { }
}

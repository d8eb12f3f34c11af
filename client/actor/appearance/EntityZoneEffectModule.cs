namespace Client.Actor;

/// <summary>The effects and sounds of a character's steps, by the ground it is on.</summary>
[Pending("actor/appearance")]
public partial class EntityZoneEffectModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public string m_CurZoneTag = "Untagged";

    public void ChangeZone(string zoneTag) { }

    public void ResetZoneEffectInfo() { }

    public void ClearZoneEffectInfo() { }

    public void RegisterAniEvent(ActorInstance actorInstance) { }

    public void OnAnimationEventNotify(string aniname) { }
}

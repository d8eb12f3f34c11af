namespace Client.Combat;

/// <summary>Plays the scripted special effects of skills.</summary>
[Pending("combat")]
public sealed partial class SpecialEffectManager : Singleton<SpecialEffectManager>
{
    public void PlaySpecialEffect(int entityID, int specialEffectID) { }
}

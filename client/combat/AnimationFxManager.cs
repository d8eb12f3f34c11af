namespace Client.Combat;

/// <summary>Plays what belongs to an animation beside its effects.</summary>
[Pending("combat")]
public sealed partial class AnimationFxManager : Singleton<AnimationFxManager>
{
    public List<long>? PlayAudioByAnimationID(int entityID, int animationFxID, bool force_play = false, int campId = 0, bool is_hit = false, int srcEntityId = 0)
        => null;
}

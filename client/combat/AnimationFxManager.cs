namespace Client.Combat;

/// <summary>Plays sets of animation, effects and sounds on entities.</summary>
[Pending("combat")]
public sealed partial class AnimationFxManager : Singleton<AnimationFxManager>
{
    public void PlayAnimationFxSetByID(int entityID, int animationFxId, bool needRePlayAnim, AnimationFxSetData? data, bool isSkill, bool playSound,
        bool playAction, float duration, float aniBeginTime, int check_level, int campId, EFxType fxType) { }

    public List<long>? PlayAudioByAnimationID(int entityID, int animationFxID, bool force_play = false, int campId = 0, bool is_hit = false, int srcEntityId = 0)
        => null;
}

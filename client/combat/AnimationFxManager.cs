/*
 * Accepts requests to play and release animation and effect sets by entity and set id, but the
 * bodies are empty and nothing starts.
 */
namespace Client.Combat;

/// <summary>Plays the sets of animation, effects and sounds that the tables describe.</summary>
[Pending("combat")]
public sealed partial class AnimationFxManager : Singleton<AnimationFxManager>
{
    public void PlayAnimationFxSetByID(int entityID, int animationFxId, bool needRePlayAnim = false, AnimationFxSetData? data = null, bool isSkill = false,
        bool playSound = true, bool playAction = true, float duration = 0, float aniBeginTime = 0, int check_level = 0, int campId = 0,
        EFxType fxType = EFxType.EFx_Count) { }

    public void ReleaseAnimFxSetData(AnimationFxSetData? data, bool removeImmediately) { }

    /// <summary>
    /// The result is null rather than an empty list, so callers must check it before going through
    /// the ids.
    /// </summary>
    public List<long>? PlayAudioByAnimationID(int entityID, int animationFxID, bool force_play = false, int campId = 0, bool is_hit = false, int srcEntityId = 0)
        => null;
}

/*
 * Starts the sounds of an animation set and returns their ids, so that the caller can stop them
 * later. For a hit, GetHitFx matches the striking type of the sound, which may depend on the camp,
 * with the struck type of the target in hit_audio_config. Draw then picks one of the matching
 * variants by weight.
 */
namespace Client.Combat;

// The sounds of a set. That of a hit depends on what strikes and on what is struck.
public sealed partial class AnimationFxManager
{
    private CfgHitAudioConfig? m_HitAudioConfig;

    public CfgHitAudioConfig? HitAudioConfig => m_HitAudioConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgHitAudioConfig>("hit_audio_config");

    public static CfgCampAudio? CampAudioOf(ConfAudio audio, int campId)
    {
        foreach (var entry in audio.camp)
            if (entry.camp_id == campId)
                return entry;
        return null;
    }

    public override void ClearConfig() => m_HitAudioConfig = null;

    /// <summary>
    /// An id without a row becomes a null set, which plays nothing and returns null.
    /// </summary>
    public List<long>? PlayAudioByAnimationID(int entityID, int animationFxID, bool force_play = false, int campId = 0, bool is_hit = false,
        int srcEntityId = 0)
        => PlayAudioByAnimationID(entityID, Fight.Row<ConfAnimationFxSet>(animationFxID), force_play, campId, is_hit, srcEntityId);

    /// <summary>The ids of the sounds, or null when the set has none.</summary>
    public List<long>? PlayAudioByAnimationID(int entityID, ConfAnimationFxSet? set, bool force_play = false, int campId = 0, bool is_hit = false,
        int srcEntityId = 0)
    {
        if (set is not { audioID_list.Count: > 0 })
            return null;

        var target = Fight.Entities.GetEntity(entityID);
        var started = new List<long>(set.audioID_list.Count);
        foreach (var audio in set.audioID_list)
        {
            // An empty name leaves the choice to the sound's own record; only hits look for a
            // replacement.
            string name = is_hit ? GetHitFx(audio, target, campId) : "";
            started.Add(SoundManager.GetInstance().PlaySound(audio, isUser: force_play || target is UserEntity, target, audioName: name,
                srcEntityId: srcEntityId));
        }

        return started;
    }

    /// <summary>The sound to play in place of the record's own, or the empty text.</summary>
    public string GetHitFx(ConfAudio audio, BaseEntity? target, int campId)
    {
        if (target == null || HitAudioConfig is not { } config)
            return "";

        // An entry for the camp takes precedence over the sound's general type.
        int striking = CampAudioOf(audio, campId)?.hit_audio_type ?? audio.hit_audio_type;
        int struck = target.GetBeHitAudioType();
        foreach (var entry in config.hit_audio)
            if (entry.hit_audio_type == striking && entry.be_hit_audio_type == struck)
                return Draw(entry);
        return "";
    }

    private static string Draw(CfgHitAudio sounds)
    {
        int total = 0;
        foreach (var variant in sounds.audio_random)
            total += variant.weight;

        // With weights 3 and 1 the lot is 0 to 3: 0, 1 and 2 fall below zero at the first variant,
        // 3 at the second. A variant of weight 0 is not drawn, and an empty list leads to the
        // entry's own audio_name.
        int lot = GameRandom.Range(0, total);
        foreach (var variant in sounds.audio_random)
            if ((lot -= variant.weight) < 0)
                return variant.audio_name;
        return sounds.audio_name;
    }
}

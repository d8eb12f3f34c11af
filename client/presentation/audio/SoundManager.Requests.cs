using System.Numerics;
using static Client.Presentation.ESoundType;

namespace Client.Presentation;

// Decides whether a requested sound is played, and by which player.
public sealed partial class SoundManager
{
    /// <summary>How many milliseconds must pass before the same skill sound of another player can start again.</summary>
    public const int SOUND_PLAY_INTERVAL = 200;

    /// <summary>Whether the number of other players' skill sounds is limited.</summary>
    public static bool s_CheckPlaySound = true;

    private readonly Dictionary<int, long> m_SoundPlayIntervals = [];
    private readonly Dictionary<string, int> m_SoundPlayCounts = [];

    /// <summary>
    /// The skill sounds that were requested in this frame: the clip, its delay, the entity that makes the sound, and the id of the entity that caused it.
    /// </summary>
    private readonly List<(string Clip, float Delay, BaseEntity Body, int Source)> m_Begun = [];

    private long m_BegunFrame;

    /// <summary>
    /// The exclusive sound that is about to start, while others are stopped for it. Weaker sounds can't start any more, because the end of a sound
    /// may start another one.
    /// </summary>
    private ConfAudio? m_Coming;

    /// <summary>Plays a sound from the sound table, beginning with the next frame. Returns its play id, or -1 if it won't be played.</summary>
    /// <param name="isUser">False for the skill sound of another player. The number of such sounds is limited.</param>
    /// <param name="pos">Where the sound is in the world; zero for a sound without a position.</param>
    /// <param name="smooth">Whether the previous music fades out instead of stopping at once.</param>
    public long PlaySound(int soundID, bool isUser = true, BaseEntity? ownerEntity = null, Vector3 pos = default,
        OnSoundEventHandler? playSoundEnd = null, int srcEntityId = 0, bool smooth = true)
    {
        if (soundID <= 0 || SheetCfgManager.GetInstance().GetSheetConfigByID<ConfAudio>(soundID) is not { audio_name.Length: > 0 } confAudio)
            return NoSound;
        return PlaySound(confAudio, isUser, ownerEntity, pos, playSoundEnd, "", srcEntityId, smooth);
    }

    /// <param name="audioName">The name of the clip; empty for that of the record.</param>
    public long PlaySound(ConfAudio? confAudio, bool isUser = true, BaseEntity? ownerEntity = null, Vector3 pos = default,
        OnSoundEventHandler? playSoundEnd = null, string? audioName = "", int srcEntityId = 0, bool smooth = true)
    {
        if (confAudio == null || confAudio.only_user_play && !IsUsersOwn(ownerEntity, srcEntityId))
            return NoSound;
        DropDestroyedPlayers();
        string clipName = string.IsNullOrEmpty(audioName) ? confAudio.audio_name : audioName;

        // The same skill sound is played only once in a frame. This isn't done for endless sounds, because each of them ends with its own owner.
        bool isBlow = (ESoundType)confAudio.audio_type == ESound_Skill && confAudio.audio_playTimes != SoundInfo.Endless;
        if (isBlow && IsHeardAlready(clipName, confAudio.audio_delay, ownerEntity, srcEntityId))
            return NoSound;
        if (!PassesExclusion(confAudio) || PickPlayer(confAudio, isUser, clipName, smooth) is not { } player)
            return NoSound;
        if (isBlow && ownerEntity != null)
            m_Begun.Add((clipName, confAudio.audio_delay, ownerEntity, srcEntityId));

        var info = new SoundInfo(confAudio, player, ownerEntity, pos);
        player.BindSoundData(info, playSoundEnd);
        if (s_EnableAudioMixer)
            player.SetOutputAudioMixerGroup(GetOutputAudioMixerGroup(IsOtherPlayers(ownerEntity) ? s_OtherPlayerAudioIndex : confAudio.audio_mixer_type));
        ResetSoundVolume(info);
        info.Init(clipName);
        return info.m_uSoundID;
    }

    private static bool IsUsersOwn(BaseEntity? ownerEntity, int srcEntityId)
    {
        var entity = srcEntityId != 0 ? EntityManager.GetInstance().GetEntity(srcEntityId) : ownerEntity;
        return entity != null && (entity.IsUser() || entity.IsUserPet() || entity.IsWardrobeEntity());
    }

    private static bool IsOtherPlayers(BaseEntity? entity)
        => entity != null && (entity.IsPlayer() || EntityManager.GetInstance().GetEntity(entity.ownerID)?.IsPlayer() == true);

    private static bool TakesPartInExclusion(ConfAudio audio) => (ESoundType)audio.audio_type is not (ESound_Music or ESound_Skill);

    /// <summary>
    /// Whether a sound can start. While an exclusive sound is played, weaker sounds can't. A new exclusive sound stops all others that aren't stronger.
    /// </summary>
    private bool PassesExclusion(ConfAudio wanted)
    {
        if (!TakesPartInExclusion(wanted))
            return true;
        if (IsHeldOff(wanted))
            return false;
        if (!wanted.is_exclusion)
            return true;

        HushCount++;
        var comingBefore = m_Coming;
        m_Coming = wanted;
        for (int i = 0; i < m_CurSoundPlayerList.Count; i++)
            if (m_CurSoundPlayerList[i].soundInfo?.confAudio is { } held && TakesPartInExclusion(held) && held.priority_weight <= wanted.priority_weight)
                m_CurSoundPlayerList[i].StopSound();
        m_Coming = comingBefore;

        // When one of the sounds ended, a stronger one may have started.
        return !IsHeldOff(wanted);
    }

    private bool IsHeldOff(ConfAudio wanted)
    {
        // The new sound would be stopped at once by the exclusive sound that is about to start.
        if (m_Coming?.priority_weight >= wanted.priority_weight)
            return true;
        foreach (var player in m_CurSoundPlayerList)
            if (player.soundInfo?.confAudio is { is_exclusion: true } held && TakesPartInExclusion(held) && held.priority_weight > wanted.priority_weight)
                return true;
        return false;
    }

    private SoundPlayer? PickPlayer(ConfAudio audio, bool isUser, string clipName, bool smooth)
    {
        var type = (ESoundType)audio.audio_type;
        if (type == ESound_Skill && !isUser && !PassesLimits(audio.id, clipName))
            return null;

        var oldMusic = type == ESound_Music ? RunningMusic : null;
        if (oldMusic?.audioConfID == audio.id)
            return null;
        if (!smooth)
            oldMusic?.StopSound();

        // When the old music ended, other music may have started.
        if (type == ESound_Music)
            RunningMusic?.SmoothStopMusic();

        var player = FreePlayer(takesFirst: type is ESound_UI or ESound_Skill, except: oldMusic) ?? CreatePlayer();
        player.needWaitingMusicStop = smooth && oldMusic != null;
        player.Reset();
        return player;
    }

    private SoundPlayer? FreePlayer(bool takesFirst, SoundPlayer? except)
    {
        SoundPlayer? found = null;
        foreach (var player in m_CurSoundPlayerList)
            if (player.IsFree && player != except && (found == null || !takesFirst))
                found = player;
        return found;
    }

    /// <summary>
    /// When a skill hits several targets, or several skills hit one target in the same frame, the sound is played only once. Otherwise it would be too loud.
    /// </summary>
    private bool IsHeardAlready(string clipName, float delay, BaseEntity? body, int source)
    {
        if (m_BegunFrame != Time.Frame)
            m_Begun.Clear();
        m_BegunFrame = Time.Frame;
        foreach (var begun in m_Begun)
            if (begun.Clip == clipName && begun.Delay == delay && (begun.Body == body || source != 0 && begun.Source == source))
                return true;
        return false;
    }

    /// <summary>
    /// Limits how many copies of a clip play at once, and how soon the same record may play again. A request that passes is counted.
    /// </summary>
    private bool PassesLimits(int id, string clipName)
    {
        if (!s_CheckPlaySound)
            return true;
        int playing = m_SoundPlayCounts.GetValueOrDefault(clipName);
        long tick = NativeTime.GetInstance().tick_time;
        if (clipName.Length == 0 || playing >= SettingMgr.GetInstance().max_same_audio_cnt)
            return false;
        if (m_SoundPlayIntervals.TryGetValue(id, out long end) && end > tick)
            return false;

        m_SoundPlayCounts[clipName] = playing + 1;
        if (id > 0)
            m_SoundPlayIntervals[id] = tick + SOUND_PLAY_INTERVAL;
        return true;
    }

    public void RemoveAudioPlayCount(string? audioName)
    {
        if (!string.IsNullOrEmpty(audioName) && m_SoundPlayCounts.GetValueOrDefault(audioName) is > 0 and var playing)
            m_SoundPlayCounts[audioName] = playing - 1;
    }
}

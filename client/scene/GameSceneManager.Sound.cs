using System.Numerics;
using PBProto;

namespace Client.Scene;

// The music of the scene and the sound of its weather.
public sealed partial class GameSceneManager
{
    private int m_CurBgMusicID;

    /// <summary>The music that is played again after the music of a panel or a cutscene; 0 for that of the scene.</summary>
    private int m_CurLogicBgMusicID;

    private bool m_IsRain;
    private EWeatherType m_WeatherType;
    private long m_WeatherSoundUID;
    private bool m_WantsWeatherSound;
    private int m_HushesSeen;

    /// <summary>The id of the music that should be playing, even if it must first be downloaded; 0 while the music is stopped.</summary>
    public int curBgMusicID => m_CurBgMusicID;

    public bool isRain => m_IsRain;

    /// <summary>The current weather, or none while a scene is being loaded. When it changes, its sound changes too.</summary>
    public EWeatherType weatherType
    {
        get => m_WeatherType;
        set
        {
            if (m_WeatherType == value)
                return;
            ClearWeatherAudio();
            m_WeatherType = value;
            if (value != EWeatherType.EWeather_None)
                ResetWeatherAudio();
        }
    }

    /// <param name="reset">Whether the scene's own music is played instead of the music that was chosen later.</param>
    public void PlayCurSceneBgMusic(bool reset = true, bool smooth = true)
    {
        if (ClientBlock is not { } client)
            return;
        if (reset || m_CurLogicBgMusicID == 0)
            m_CurLogicBgMusicID = client.music_id;
        PlayMusic(m_CurLogicBgMusicID, smooth);
        ResetWeatherAudio();
    }

    /// <param name="reset">Whether later calls without a reset return to this music.</param>
    public void ChangeSceneBgMusic(int audio_id, bool reset = true)
    {
        if (reset)
            m_CurLogicBgMusicID = audio_id;
        PlayMusic(audio_id, smooth: true);
    }

    /// <summary>Stops the music and the weather.</summary>
    /// <param name="reset">Whether the chosen music is forgotten too.</param>
    public void StopSceneBgMusic(bool reset = true)
    {
        m_CurBgMusicID = 0;
        if (reset)
            m_CurLogicBgMusicID = 0;
        SoundManager.GetInstance().StopSceneMusic();
        ClearWeatherAudio();
    }

    /// <summary>
    /// Whether a piece of music can be played now. If it must first be downloaded, the former music continues. The new one starts afterwards, unless other
    /// music has been requested meanwhile.
    /// </summary>
    public bool CheckSceneMusicRes(int soundID)
    {
        List<string>? missing = null;
        if (!Downloads.m_IsMiniClient
            || Downloads.CheckResExistByName(SheetCfgManager.GetInstance().GetSheetConfigByID<ConfAudio>(soundID)?.audio_name, (int)EBundleType.EBundle_Audio, ref missing, checkDep: true))
            return true;
        Downloads.RaiseResPriority(missing);
        Downloads.RegisterResUpdateDel(missing, OnMusicResUpdateComplete, [soundID], isPatient: true);
        return false;
    }

    public void OnMusicResUpdateComplete(bool isSuccess, object?[]? args)
    {
        if (isSuccess && args is [int soundID, ..] && soundID == m_CurBgMusicID)
            PlaySound(soundID, smooth: true);
    }

    public void SetCurSceneAudioMixerSnapshot()
    {
        if (SoundManager.s_EnableAudioMixer)
            SoundManager.GetInstance().ChangeToAudioMixerSnapshot(cur_audio_snapshot, SoundManager.s_DefChangeSnapshotTime);
    }

    /// <summary>Returns the id of the music for the area in which the player is; 0 if there is none.</summary>
    public int GetCurAreaMusicID() => User is { } user ? MusicOfArea(user.m_Pos) : 0;

    /// <summary>
    /// Called when the player's entity has been created. After a lost connection, the music of the player's area may still be playing; it then
    /// continues.
    /// </summary>
    public void PlayMusicForUser(Vector3 place)
    {
        if (m_CurBgMusicID == 0 || m_CurBgMusicID != MusicOfArea(place))
            PlayCurSceneBgMusic(reset: true, smooth: false);
    }

    /// <summary>Returns the id of an area's music. It is the parameter of the area's event for changing the music.</summary>
    private int MusicOfArea(Vector3 place)
    {
        var change = SceneAreas.FindHighest(clientMapAreaList, place)?.client_area_event.Find(static e => e.trigger_event == ClientEventID.CE_ChangeBgMusic);
        return int.TryParse(change?.param, out int music) ? music : 0;
    }

    public void OnRain(bool rain)
    {
        if (m_IsRain == rain)
            return;
        m_IsRain = rain;
        if (CameraControl.instance is { } camera)
            SceneCameraEffect.EnablerRainCameraEffect(camera.Transform, rain);

        // The end of a load begins the weather of the world, but not that behind the login.
        if (m_IsLoginLoad || weatherType != EWeatherType.EWeather_None)
            weatherType = WeatherOfWorld;
    }

    public void ClearWeatherAudio()
    {
        m_WantsWeatherSound = false;
        SoundManager.GetInstance().StopSound(m_WeatherSoundUID);
    }

    /// <summary>Starts the sound of the current weather, unless it is already being played.</summary>
    public void ResetWeatherAudio()
    {
        m_WantsWeatherSound = true;
        if (m_WeatherSoundUID != 0)
            return;

        // If the sound can't start or has ended, the id is 0. The next call then tries again.
        if (ClientBlock?.weather.Find(entry => entry.weather_type == m_WeatherType && entry.environ_sound_id > 0) is { } weather)
            m_WeatherSoundUID = Math.Max(SoundManager.GetInstance().PlaySound(weather.environ_sound_id, playSoundEnd: () => m_WeatherSoundUID = 0), 0);
    }

    /// <summary>Starts the sound of the weather again after it was ended by an exclusive sound or by a pause of all sounds.</summary>
    private void ResumeWeatherAudio()
    {
        var sounds = SoundManager.GetInstance();
        if (m_HushesSeen == sounds.HushCount || sounds.IsHushed)
            return;
        m_HushesSeen = sounds.HushCount;
        if (m_WantsWeatherSound)
            ResetWeatherAudio();
    }

    private EWeatherType WeatherOfWorld => m_IsRain ? EWeatherType.EWeather_Rain : EWeatherType.EWeather_Normal;

    /// <summary>Sets the weather of a scene that has been loaded, unless the scripts have already set another one.</summary>
    internal void BeginWeather()
    {
        if (weatherType == EWeatherType.EWeather_None)
            weatherType = WeatherOfWorld;
    }

    private void PlayMusic(int id, bool smooth)
    {
        m_CurBgMusicID = id;
        if (id == 0)
            SoundManager.GetInstance().StopSceneMusic();
        else if (CheckSceneMusicRes(id))
            PlaySound(id, smooth);
    }

    private static long PlaySound(int id, bool smooth) => SoundManager.GetInstance().PlaySound(id, isUser: true, smooth: smooth);
}

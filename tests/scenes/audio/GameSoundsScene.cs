/*
 * Drives the sound manager through a series of steps and judges it by the sound that comes out.
 * Off screen, Keep collects the mixed output in _heard, and Hear measures how strong one tone is
 * in its latest stretch; in a window Hear checks nothing. Steps fixes the order: the old music
 * must fade and the tones must load before anything is measured, and the mixer is turned on only
 * after the steps that expect plain levels. Most steps stop their own sounds, since leftovers
 * would be heard by the next one.
 */
using System.Collections;
using System.Numerics;
using Client.Core;
using Client.Presentation;
using Engine;
using Engine.Audio;
using Solen.Common.ClientEvent;
using Solen.Common.Config;
using static Client.Presentation.ESoundType;

namespace Watched;

/// <summary>The sound manager plays plain tones as music, voices and skills; off screen the mixed sound itself is looked at.</summary>
public sealed class GameSoundsScene : ClientScene
{
    /// <summary>
    /// Whole multiples of 220 Hz, so each tone makes a whole number of waves in the twentieth of a
    /// second that Hear looks at (11, 22 and 44), and one does not show up in the measure of
    /// another.
    /// </summary>
    private const int Low = 220, Middle = 440, High = 880;
    /// <summary>
    /// Full is the amplitude expected of one tone at full volume; Silent is the deviation that is
    /// allowed even where nothing should be heard.
    /// </summary>
    private const double Full = 0.3, Silent = 0.003;

    private readonly List<float> _heard = [];

    private static SoundManager Sounds => SoundManager.GetInstance();

    protected override IEnumerator Steps()
    {
        yield return ReachLogin();
        if (!Watch.InWindow)
            AudioOutput.FollowFrames(Keep);
        Sounds.StopSceneMusic();
        yield return Watch.Seconds(1.7);

        // The mixer has its turn later.
        SoundManager.s_EnableAudioMixer = false;
        // Players that exist already may still be routed to a mixer group, which the switch above
        // does not undo by itself here.
        SceneObject.FindComponents<SoundPlayer>().ForEach(static player => player.SetOutputAudioMixerGroup(null));
        Sounds.musicVolume = 1;
        yield return LoadTones();

        yield return ChangeTheMusic();
        yield return ChangeItsMindAboutTheMusic();
        yield return PauseAndGoOn();
        yield return ShowAFilm();
        yield return RepeatWithoutAGap();
        yield return Interrupt();
        yield return LimitSkills();
        yield return LoseAPlayer();
        yield return QueueOnTheScreen();
        yield return UseTheMixer();
        yield return PlayTheSamplesOwn();
    }

    private IEnumerator LoadTones()
    {
        int loaded = 0;
        // Only clips that arrive are counted, so a tone that fails to load leaves the count below
        // 3 and the requirement unmet.
        foreach (int pitch in (int[])[Low, Middle, High])
            Sounds.TryGetAudioRes($"tone{pitch}", (_, clip) => loaded += clip != null ? 1 : 0);
        yield return Watch.Require(() => loaded == 3, "the tones should load");
    }

    private IEnumerator ChangeTheMusic()
    {
        Sounds.PlaySound(Tone(Low, ESound_Music));
        yield return Watch.Seconds(1.7);
        Hear(Low, Full, "music comes in");
        Watch.Check(Sounds.PlaySound(Tone(Low, ESound_Music)) == SoundManager.NoSound, "the same music should not start twice");

        // The new music starts only after the old one has faded: at 0.8 seconds the old is near
        // half and the new still silent, at 1.7 the change is complete.
        long second = Sounds.PlaySound(Tone(Middle, ESound_Music));
        yield return Watch.Seconds(0.8);
        Hear(Low, Full / 2, "the old music is half gone", within: 0.04);
        Hear(Middle, 0, "the new music waits");
        yield return Watch.Seconds(0.9);
        Hear(Low, 0, "the old music has gone");
        Hear(Middle, Full, "the new music is there");

        Sounds.musicVolume = 0.5f;
        yield return Watch.Seconds(0.2);
        Hear(Middle, Full / 2, "the music follows its volume");
        Sounds.enableMusic = false;
        yield return Watch.Seconds(0.2);
        Hear(Middle, 0, "the music follows its switch");
        (Sounds.enableMusic, Sounds.musicVolume) = (true, 1);

        Sounds.StopSceneMusic();
        Sounds.StopSound(second);
        // Three sounds start at once while the fade of the music could still be running, and are
        // measured after 1.7 seconds, when a fade that went on in a reused player would have made
        // one of them quieter.
        long[] next = [Sounds.PlaySound(Tone(High, ESound_UI)), Sounds.PlaySound(Tone(Low, ESound_UI)), Sounds.PlaySound(Tone(Middle, ESound_UI))];
        yield return Watch.Seconds(1.7);
        foreach (int pitch in (int[])[Low, Middle, High])
            Hear(pitch, Full, "the fade of a stopped music leaves the next sound of its player alone");
        Array.ForEach(next, Sounds.StopSound);
    }

    /// <summary>What is given up before it was heard is not heard at all, and a volume that changes meanwhile does not hurry it.</summary>
    private IEnumerator ChangeItsMindAboutTheMusic()
    {
        Sounds.PlaySound(Tone(Low, ESound_Music));
        yield return Watch.Seconds(1.7);
        Sounds.PlaySound(Tone(Middle, ESound_Music));
        yield return Watch.Seconds(0.4);
        Sounds.musicVolume = 0.8f;
        yield return Watch.Seconds(0.2);
        Hear(Middle, 0, "a new music waits also when the volume changes");
        Sounds.musicVolume = 1;
        Sounds.StopSceneMusic();
        // Goes on listening for 1.6 seconds, past the time at which the given-up music would have
        // come in.
        for (int i = 0; i < 16; i++)
        {
            yield return Watch.Seconds(0.1);
            Hear(Middle, 0, "a music that was given up stays silent");
        }
    }

    private IEnumerator ShowAFilm()
    {
        long endless = Sounds.PlaySound(Endless(Tone(High, ESound_Normal)));
        // Everything is silenced until the returned object is disposed. A single sound asked for
        // meanwhile is lost, while an endless one is kept and begins afterwards.
        var film = Sounds.SetTmpDisable();
        Sounds.PlaySound(Tone(Low, ESound_Skill));
        long late = Sounds.PlaySound(Endless(Tone(Middle, ESound_Normal)));
        yield return Watch.Seconds(0.5);
        Hear(High, 0, "a film is heard alone");
        film.Dispose();
        yield return Watch.Seconds(0.2);
        Hear(Low, 0, "what had its moment during the film is gone");
        Hear(High, Full, "what lasts goes on");
        Hear(Middle, Full, "or begins then");
        Sounds.StopSound(endless);
        Sounds.StopSound(late);
    }

    private IEnumerator RepeatWithoutAGap()
    {
        const double ClipSeconds = 6;
        int ended = 0;
        long id = Sounds.PlaySound(Endless(Tone(High, ESound_Normal)), playSoundEnd: () => ended++);
        // Stops 0.3 seconds before the clip's end. The twelve looks of 0.05 seconds that follow
        // reach to about 6.3 and so cover the seam at 6 without a break between them.
        yield return Watch.Seconds(ClipSeconds - 0.3);
        for (int i = 0; i < 12; i++)
        {
            yield return Watch.Seconds(0.05);
            Hear(High, Full, "an endless sound has no gap when it begins anew");
        }

        // Asks for an end at the close of the current round, the second, which lasts until 12
        // seconds. The next looks fall at about 11.7, still at full strength, and 12.3, silent.
        Sounds.DelayStopSound(id);
        yield return Watch.Seconds(ClipSeconds - 0.6);
        Hear(High, Full, "it is heard to the end of its clip");
        yield return Watch.Seconds(0.6);
        Hear(High, 0, "and then no more");
        Watch.Check(ended == 1, "its end should be told");
    }

    private IEnumerator PauseAndGoOn()
    {
        int ended = 0;
        long id = Sounds.PlaySound(Tone(High, ESound_Normal), playSoundEnd: () => ended++);
        yield return Watch.Seconds(1);
        var pause = Sounds.PauseAllSound();
        long dropped = Sounds.PlaySound(Tone(Low, ESound_UI));
        yield return Watch.Seconds(0.5);
        Hear(High, 0, "a paused sound is silent");
        Watch.Check(ended == 0 && Sounds.GetAudioSource(dropped) == null, "a paused sound should stay, and one that comes due should be dropped");

        pause.Dispose();
        yield return Watch.Seconds(0.2);
        Hear(High, Full, "it goes on");
        // One second before the pause and 0.2 after it make about 1.2. Had the sound run on
        // through the pause, it would stand at 1.7.
        Watch.Check(Sounds.GetAudioSource(id)?.PlayTime is > 1 and < 1.4f, "it should go on where it stood");
        Sounds.StopSound(id);
        // The second stop is on purpose: it must not tell the end again.
        Sounds.StopSound(id);
        Watch.Check(ended == 1, "its end should be told once");
    }

    private IEnumerator Interrupt()
    {
        Sounds.PlaySound(Tone(Low, ESound_Talk, weight: 5));
        yield return Watch.Seconds(0.2);
        Hear(Low, Full, "somebody talks");

        var voice = Tone(High, ESound_Voice, weight: 5);
        voice.is_exclusion = true;
        long id = Sounds.PlaySound(voice);
        // Weight 4 is refused while sounds of weight 5 play, whereas the voice of equal weight was
        // let in above.
        Watch.Check(Sounds.PlaySound(Tone(Middle, ESound_Talk, weight: 4)) == SoundManager.NoSound, "a weaker sound should not start");
        yield return Watch.Seconds(0.2);
        Hear(Low, 0, "the exclusive voice stops the talk");
        Hear(High, Full, "and is heard");
        Sounds.StopSound(id);
    }

    private IEnumerator LimitSkills()
    {
        // All skills share one clip and differ only in id, since the interval is kept for each id.
        long Skill(int id, bool isUser = false) => Sounds.PlaySound(new ConfAudio { id = id, audio_name = "tone220", audio_type = (int)ESound_Skill }, isUser);

        // The second 1 comes too soon after the first, and 6 is refused because five skills of
        // others (1 to 5) already play. The user's own 1 is exempt from both limits.
        long[] ids = [Skill(1), Skill(1), Skill(2), Skill(3), Skill(4), Skill(5), Skill(6), Skill(1, isUser: true)];
        string played = string.Concat(ids.Select(id => id == SoundManager.NoSound ? '-' : '+'));
        Watch.Check(played == "+-++++-+", $"others' skills should keep the interval and the count, but played as {played}");
        Array.ForEach(ids, Sounds.StopSound);

        long tick = NativeTime.GetInstance().tick_time;
        yield return Watch.Until(() => NativeTime.GetInstance().tick_time > tick + SoundManager.SOUND_PLAY_INTERVAL, "the interval should pass");
        long again = Skill(1);
        Watch.Check(again != SoundManager.NoSound, "then the skill should be heard again");
        Sounds.StopSound(again);
    }

    private IEnumerator LoseAPlayer()
    {
        long next = SoundManager.NoSound;
        long id = Sounds.PlaySound(Tone(Low, ESound_Normal), playSoundEnd: () => next = Sounds.PlaySound(Tone(High, ESound_UI)));
        // Destroys the object that carries the player without telling the manager. The end
        // callback must still run, as it alone sets next and starts the high tone.
        Sounds.GetAudioSource(id)!.Owner.DestroyNow();
        yield return Watch.Seconds(0.2);
        Hear(High, Full, "a sound that is destroyed with its model still tells its end, which starts the next");
        Sounds.StopSound(next);
    }

    private IEnumerator QueueOnTheScreen()
    {
        const int Wind = 4032;
        static bool IsWindy() => SceneObject.FindComponents<SoundPlayer>().Exists(player => player.audioConfID == Wind);

        // The second effect carries a sound id after the colon, so a player with that id gives
        // away that the waiting effect has begun.
        foreach (string effect in (string[])["ui_burst", $"ui_burst:{Wind}"])
            ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_ScreenUIEffect, true, 0, effect, true, false, 120.0, 40);
        var shown = SceneObject.FindComponents<UIScreenFxInfo>();
        Watch.Check(shown is [{ trans.LocalPosition: { X: 120, Y: 40 } }] && !IsWindy(), "one screen effect should show at its offset and the other wait");

        Script("LuaFramework.PanelManager.ShowPanel('ScreenFxPanel', 0)");
        yield return Watch.Frames(3);
        Watch.Check(!shown[0].Owner.ActiveSelf && !IsWindy(), "closing the panel should end the first and not start the second");
    }

    private IEnumerator UseTheMixer()
    {
        (SoundManager.s_EnableAudioMixer, SoundManager.s_MinMixerVolume, SoundManager.s_DefChangeSnapshotTime) = (true, -40, 0);
        Sounds.ChangeToAudioMixerSnapshot("Normal", 0);
        long id = Sounds.PlaySound(Tone(High, ESound_Normal));
        yield return Watch.Seconds(0.2);
        Hear(High, Full, "a sound runs through the mixer");

        Sounds.ChangeToAudioMixerSnapshot("UI", 0.2f);
        yield return Watch.Seconds(0.4);
        // A tenth of the amplitude is 20 decibels less.
        Hear(High, Full / 10, "a snapshot lowers the world");
        Sounds.SetVideoAudioMixerSnapshotMode(active: true);
        // During the video mode this change is only noted; it takes effect once the mode is
        // switched off below.
        Sounds.ChangeToAudioMixerSnapshot("Normal", 0);
        yield return Watch.Seconds(0.2);
        Hear(High, 0, "a video keeps its snapshot");

        Sounds.SetVideoAudioMixerSnapshotMode(active: false);
        // With s_MinMixerVolume at -40, a volume of 0.85 lies 0.15 of the way down, which is -6
        // decibels or about half the amplitude.
        Sounds.soundVolume = 0.85f;
        yield return Watch.Seconds(0.2);
        Hear(High, Full / 2, "afterwards the noted snapshot holds, six decibels lower by the volume");
        Sounds.StopSound(id);
    }

    private IEnumerator PlayTheSamplesOwn()
    {
        foreach (int id in (int[])[4003, 4002, 4010, 4020, 4021, 4022, 4030, 4040, 4041])
        {
            long playing = Sounds.PlaySound(id);
            // A missing source ends the wait too, so that a sound which fails is reported by the
            // check below and not by a timeout.
            yield return Watch.Until(() => Sounds.GetAudioSource(playing) is null or { IsPlaying: true }, $"sound {id} should start or end");
            Watch.Check(Sounds.GetAudioSource(playing) != null, $"sound {id} should play");
        }
    }

    /// <summary>
    /// Changes the given entry and returns the same one, so pass a fresh one, as Tone makes.
    /// </summary>
    private static ConfAudio Endless(ConfAudio audio)
    {
        audio.audio_playTimes = SoundInfo.Endless;
        return audio;
    }

    private static ConfAudio Tone(int pitch, ESoundType type, int weight = 0)
        => new() { id = pitch, audio_name = $"tone{pitch}", audio_type = (int)type, priority_weight = weight, volume = 1 };

    private void Keep(ReadOnlySpan<float> stereo)
    {
        // The samples alternate between left and right; only the left ones are kept.
        for (int i = 0; i < stereo.Length; i += 2)
            _heard.Add(stereo[i]);
    }

    /// <summary>Checks how loud one pitch was in the last twentieth of a second. In a window a person listens.</summary>
    private void Hear(int pitch, double expected, string what, double within = Silent)
    {
        // At least this many samples must have been collected before the first call, or the loop
        // would start at a negative index.
        const int Count = AudioOutput.Frequency / 20;
        if (Watch.InWindow)
            return;
        Complex sum = 0;
        // Correlates the samples with a wave of the wanted pitch. A sine of amplitude 0.3 sums to
        // 0.3 * Count / 2, which the factor below turns back into 0.3. The phase does not matter,
        // as only the magnitude is used.
        for (int i = _heard.Count - Count; i < _heard.Count; i++)
            sum += _heard[i] * Complex.FromPolarCoordinates(1, -Math.Tau * pitch * i / AudioOutput.Frequency);
        double loudness = 2 * sum.Magnitude / Count;
        // The tolerance grows with the level: for 0.3 it is 0.003 + 0.015 = 0.018, for silence
        // just 0.003.
        Watch.Check(Math.Abs(loudness - expected) <= within + expected * 0.05, $"{what}: {pitch} Hz should be at {expected:0.000}, but is at {loudness:0.000}");
    }
}

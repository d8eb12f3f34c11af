/*
 * Plays videos over the game's sound and checks that the chosen volume, switch and mixer snapshot
 * come back when they end. A video is an object whose widget lowers the sound while it is active,
 * either by factors or through the mixer, and CoverScreen imitates a full-screen film. All of them
 * act on the one SoundManager, so their effects overlap and must be undone in any order.
 */
using Client.Cinema;
using Client.Presentation;
using Engine;
using Engine.Audio;

namespace Tests;

/// <summary>Videos lower the game's sound, by factors or by the mixer, and end in any order. What the player and the scene choose meanwhile holds.</summary>
public sealed class LoweredSoundTests : IDisposable
{
    private readonly TestClient _client = new();
    private IDisposable? _film;
    private readonly AudioMixer _mixer = new("mixer") { Snapshots = [new() { Name = "Video" }, new() { Name = "UI" }, new() { Name = "Town" }] };

    public LoweredSoundTests() => DelegateUtils.InitAllDevelopDelegates();

    private static SoundManager Sound => SoundManager.GetInstance();

    public void Dispose() => _client.Dispose();

    /// <summary>
    /// Each seed gives a repeatable mix of 60 actions, and the even seeds run with the mixer
    /// enabled. Whatever the mix was, ending all videos must leave only what was chosen.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void VideosThatBeginAndEndInAnyOrderLeaveTheSoundAsItWasChosen(int seed)
    {
        var dice = new Random(seed);
        SoundManager.s_EnableAudioMixer = seed % 2 == 0;
        LoadMixer();
        SceneObject[] videos = [Video(isMixed: true), Video(isMixed: true), Video(isMixed: false), Video(isMixed: false)];
        for (int turn = 0; turn < 60; turn++)
        {
            var video = videos[dice.Next(videos.Length)];
            switch (dice.Next(5))
            {
                case 0: Sound.enableSound = !Sound.enableSound; break;
                case 1: Sound.soundVolume = dice.Next(1, 5) / 4f; break;
                case 2: Sound.ChangeToAudioMixerSnapshot(dice.Next(2) == 0 ? "UI" : "Town", 0); break;
                case 3: CoverScreen(dice.Next(2) == 0); break;
                default: video.SetActive(!video.ActiveSelf); break;
            }
        }
        (Sound.enableSound, Sound.soundVolume) = (true, 0.75f);
        Array.ForEach(videos, static video => video.SetActive(false));
        CoverScreen(false);
        // A lowering factor that was left behind or applied twice would show in the heard volume,
        // and a video's snapshot that was not taken back in the mixer.
        Assert.Equal((0.75f, Sound.audioMixerSnapshot), (Sound.HeardSoundVolume, _mixer.Current?.Name));
    }

    [Fact]
    public void ASwitchAndAVolumeThatChangeDuringAVideoCountAfterIt()
    {
        Sound.soundVolume = 0.8f;
        var video = Video(isMixed: false);
        video.SetActive(true);
        // The chosen 0.8 times the widget's factor 0.1.
        Assert.Equal(0.08f, Sound.HeardSoundVolume, 0.001f);
        // Turned off during the video and on again after it, so the end of the video must neither
        // turn the sound on nor store the lowered 0.08 as the choice.
        Sound.enableSound = false;
        video.SetActive(false);
        Sound.enableSound = true;
        Assert.Equal(0.8f, Sound.HeardSoundVolume);
    }

    [Fact]
    public void WithoutASnapshotToGoBackToTheMixerHasItsOwnLevels()
    {
        SoundManager.s_EnableAudioMixer = true;
        LoadMixer();
        var video = Video(isMixed: true);
        video.SetActive(true);
        Assert.Equal("Video", _mixer.Current?.Name);
        video.SetActive(false);
        // No snapshot was chosen before the video, so there is none to return to and the mixer
        // must end without one.
        Assert.Null(_mixer.Current);
    }

    [Fact]
    public void AMixerThatComesLateHasTheSnapshotThatWasAskedFor()
    {
        // Requested while there is no mixer yet. The manager has to remember the name and apply it
        // on loading.
        Sound.ChangeToAudioMixerSnapshot("Town", 0);
        LoadMixer();
        Assert.Equal("Town", _mixer.Current?.Name);
    }

    private void CoverScreen(bool active)
    {
        if (SoundManager.s_EnableAudioMixer)
            Sound.SetVideoAudioMixerSnapshotMode(active);
        // The previous token is released first, so covering twice in a row does not leave one
        // behind that nobody can dispose.
        _film?.Dispose();
        _film = active ? Sound.SetTmpDisable() : null;
    }

    private static SceneObject Video(bool isMixed)
    {
        var panel = new SceneObject("video");
        // Inactive before the widget is added, so that its fields are set by the time a test
        // activates it and the lowering begins.
        panel.SetActive(false);
        var widget = panel.AddComponent<UIVideoWidget>();
        (widget.m_EnableAutoMixer, widget.mChangeMusic, widget.mChangeSound) = (isMixed, 0.5f, 0.1f);
        return panel;
    }

    private void LoadMixer()
    {
        var holder = new SceneObject("mixer");
        holder.AddComponent<AudioMixerData>().m_AudioMixer = _mixer;
        Sound.OnAudioMixerLoaded(holder);
    }
}

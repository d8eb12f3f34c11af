/*
 * Plays a short sample film in a VideoPlayer and checks its picture, sound, time and events. The
 * tests rely on the film's three parts of about a second each: red with sound, green and silent,
 * blue with sound. A test sets the address, plays, waits with RunUntil for preparation or failure,
 * and then moves time on with Run in fixed frames of 0.02 seconds. The constructor wires the frame
 * loop, sound output and events into _events and _loudest, and Dispose takes them down again. The
 * film is shared by the class, the player is new for each case.
 */
using System.Diagnostics;
using Engine;
using Engine.Audio;
using Engine.Video;
using Watched;

namespace Tests;

public sealed class VideoPlayerTests : IClassFixture<TestFilm>, IDisposable
{
    private readonly TestFilm _film;
    private readonly VideoPlayer _player;
    private readonly List<string> _events = [];
    /// <summary>
    /// Peak of the latest block of sound only, as the callback starts again from zero each time. It
    /// tells what is heard now, not what was heard during a run.
    /// </summary>
    private float _loudest;

    public VideoPlayerTests(TestFilm film)
    {
        _film = film;
        FrameLoop.Reset();
        AudioOutput.FollowFrames(sound =>
        {
            _loudest = 0;
            foreach (float sample in sound)
                _loudest = Math.Max(_loudest, Math.Abs(sample));
        });
        _player = new SceneObject("player").AddComponent<VideoPlayer>();
        _player.Prepared += () => _events.Add("prepared");
        _player.EndReached += () => _events.Add("end");
        _player.Failed += _ => _events.Add("failed");
    }

    public void Dispose()
    {
        _player.Stop();
        FrameLoop.RunFrame(0.02);
        AudioOutput.Stop();
        FrameLoop.Reset();
    }

    /// <summary>
    /// Samples one pixel with wide margins, since compression changes colours slightly. Any other
    /// colour is returned as its own text, so that a failed comparison shows it.
    /// </summary>
    private string Color()
    {
        if (_player.Picture is not { } picture)
            return "none";
        Color32 pixel = picture.GetPixel(160, 90);
        return pixel switch { { R: > 200, G: < 60 } => "red", { G: > 200, R: < 60 } => "green", { B: > 200, R: < 60 } => "blue", _ => pixel.ToString() };
    }

    private void Run(double seconds)
    {
        // Rounding comes before the cast because the quotient may fall just below a whole number,
        // and the cast would then drop a frame.
        for (int i = 0; i < (int)Math.Round(seconds / 0.02); i++)
            FrameLoop.RunFrame(0.02);
    }

    [Fact]
    public void AFilmPlaysPausesJumpsAndEnds()
    {
        (_player.Address, _player.PlayOnStart) = ("file://" + _film.File, false);
        // Play is called while the owner is inactive, so the wish must be kept until activation.
        // Even then IsPlaying stays false until the film is prepared.
        _player.Owner.SetActive(false);
        _player.Play();
        _player.Owner.SetActive(true);
        Assert.False(_player.IsPlaying);
        Assert.Equal("none", Color());

        RunUntil(() => _player.IsPrepared, 0.001);
        Assert.True(_player.IsPlaying);
        Assert.Equal("red", Color());
        Assert.Equal(3, _player.Length, 0.1);

        Run(0.5);
        Assert.Equal("red", Color());
        Assert.Equal(0.5, _player.PlayTime, 0.1);
        Assert.InRange(_loudest, 0.05, 0.2);
        Run(1);
        Assert.Equal("green", Color());
        Assert.InRange(_loudest, 0, 0.01);

        _player.Pause();
        Run(1);
        Assert.Equal(("green", false), (Color(), _player.IsPlaying));
        Assert.Equal(1.5, _player.PlayTime, 0.1);
        // A jump while paused must change the picture but make no sound, and the time must stay at
        // the target.
        _player.PlayTime = 2.5;
        Run(0.1);
        Assert.Equal(("blue", 0f), (Color(), _loudest));
        Assert.Equal(2.5, _player.PlayTime, 0.05);

        _player.Play();
        Run(0.2);
        Assert.InRange(_loudest, 0.05, 0.2);
        // The film stands at about 2.7 of 3 seconds, so another half second passes its end.
        Run(0.5);
        Assert.False(_player.IsPlaying);
        Assert.Equal(["prepared", "end"], _events);

        // Playing after the end starts from the beginning, hence red again.
        _player.Play();
        Run(0.2);
        Assert.Equal(("red", true), (Color(), _player.IsPlaying));
    }

    [Theory]
    [InlineData("/film")]
    [InlineData("/without-parts/film")]
    public void AFilmFromTheWebPlaysAndJumpsWhileItsAddressStaysPrivate(string path)
    {
        using var server = new MisbehavingServer();
        server.Files["film"] = File.ReadAllBytesAsync(_film.File);
        _player.Address = $"{server.Address}{path}?ticket=hush";
        _player.Play();
        RunUntil(() => _player.IsPrepared, 0.001);
        Assert.Equal(("red", 3), (Color(), (int)Math.Round(_player.Length)));
        string seen = HelperPrograms.ArgumentsOf("ffmpeg");
        // Finding "rawvideo" shows that the arguments of a running decoder were really read.
        // Without it, the next check would also pass on an empty text.
        Assert.Contains("rawvideo", seen);
        Assert.DoesNotContain("hush", seen);

        _player.PlayTime = 2.5;
        Run(0.1);
        Assert.Equal("blue", Color());
    }

    [Fact]
    public void AFilmWhoseServerHangsUpIsPlayedToItsEnd()
    {
        using var server = new MisbehavingServer();
        server.Files["film"] = File.ReadAllBytesAsync(_film.File);
        _player.Address = $"{server.Address}/hangs-up/film";
        _player.Play();
        RunUntil(() => _player.IsPrepared, 0.001);
        // After 2.5 seconds the film is in its blue part and not yet over, so the broken
        // connection must not have ended it.
        Run(2.5);
        Assert.Equal(("blue", true), (Color(), _player.IsPlaying));
    }

    [Fact]
    public void AFilmWhoseServerHasNoTrustedCertificateIsRefused()
    {
        using var server = new UntrustedServer();
        string? reason = null;
        _player.Failed += why => reason = why;
        _player.Address = server.Address + "/film";
        _player.Play();
        RunUntil(() => reason != null, 0.001);
        Assert.Contains("certificate", reason);
    }

    [Fact]
    public void AFilmThatWasPausedBeforeItIsShownWaits()
    {
        _player.Owner.SetActive(false);
        _player.Address = _film.File;
        _player.Play();
        _player.Pause();
        _player.Owner.SetActive(true);
        RunUntil(() => _player.IsPrepared, 0.001);
        Run(0.5);
        // Prepared and showing its first picture, but with the time at exactly zero after half a
        // second of frames: the earlier Pause outweighs the earlier Play.
        Assert.Equal(("red", 0.0), (Color(), _player.PlayTime));
        _player.Play();
        Run(0.5);
        Assert.Equal(0.5, _player.PlayTime, 0.1);
    }

    [Fact]
    public void ARepeatedFilmBeginsAgainWithItsSound()
    {
        var source = new SceneObject("sound").AddComponent<AudioSource>();
        _player.SoundMode = VideoSound.Source;
        _player.SoundSource = source;
        _player.Loop = true;
        _player.Address = _film.File;
        _player.Play();
        RunUntil(() => _player.IsPrepared, 0.001);
        // 3.5 seconds of a film of 3 put it half a second into its second round, where it is red
        // and can be heard.
        Run(3.5);
        Assert.Equal(("red", true), (Color(), _player.IsPlaying));
        Assert.InRange(_loudest, 0.05, 0.2);
        // Exact silence at volume 0 shows that the sound goes through the source and by no other
        // way.
        source.Volume = 0;
        Run(0.1);
        Assert.Equal(0, _loudest);
        // 3.5 + 0.1 + 3 = 6.6 seconds hold two ends, at 3 and 6. Preparation is reported once, not
        // for each round.
        Run(3);
        Assert.Equal(["prepared", "end", "end"], _events);
    }

    [Fact]
    public void AFilmThatBreaksOffPlaysWhatThereIsAndEnds()
    {
        byte[] good = File.ReadAllBytes(_film.File);
        string file = Path.Combine(Path.GetDirectoryName(_film.File)!, "half.mp4");
        File.WriteAllBytes(file, good[..(good.Length / 2)]);
        _player.Address = file;
        _player.Play();
        RunUntil(() => _player.IsPrepared, 0.001);
        Run(3.5);
        // A film cut in half counts as one that ends early, so "end" is reported and "failed" is
        // not.
        Assert.Equal(["prepared", "end"], _events);
        Assert.False(_player.IsPlaying);
    }

    [Fact]
    public void AFilmWhoseDecoderHangsStandsStill()
    {
        AudioOutput.Stop();
        _player.SoundMode = VideoSound.None;
        _player.Address = _film.File;
        _player.Play();
        RunUntil(() => _player.IsPrepared, 0.001);
        // The STOP signal suspends the decoder without ending it, so its output stays open and
        // simply brings nothing more.
        foreach (var decoder in HelperPrograms.Named("ffmpeg"))
            Process.Start("sh", ["-c", $"kill -STOP {decoder.Id}"]).WaitForExit();

        Run(6);

        // Six seconds of frames pass, twice the film's length. Play time must wait for pictures
        // instead of following the frames.
        Assert.InRange(_player.PlayTime, 0, 2);
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("empty")]
    [InlineData("noise")]
    [InlineData("head cut")]
    [InlineData("sound only")]
    public void WhatIsNoFilmFailsOnce(string kind)
    {
        string file = Path.Combine(Path.GetDirectoryName(_film.File)!, kind + ".mp4");
        byte[] good = File.ReadAllBytes(_film.File), noise = new byte[50_000];
        // The fixed seed gives the same noise in every run.
        new Random(3).NextBytes(noise);
        if (kind != "missing")
            File.WriteAllBytes(file, kind switch { "empty" => [], "noise" => noise, "sound only" => SampleSounds.Ogg(1), _ => good[..500] });

        _player.Address = file;
        _player.Play();
        RunUntil(() => _events.Count > 0, 0.001);
        // Ten more frames give a second "failed" the chance to appear.
        Run(0.2);
        Assert.Equal(["failed"], _events);
        Assert.Equal((false, false, "none"), (_player.IsPrepared, _player.IsPlaying, Color()));
    }
}

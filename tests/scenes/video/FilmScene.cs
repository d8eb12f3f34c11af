/*
 * Plays a film of six seconds into a render texture and judges pause, jump and end by pictures and
 * by loudness. Build wires the controls. Play starts the film and from then on works it by
 * presses, which reach the player through Toggle and the bar's handler. ShowTime runs beside it
 * and moves the bar along with the film. Off screen, Listen keeps the loudness that the checks
 * read; in a window it is not hooked up, so those checks let the sound pass unmeasured.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Audio;
using Engine.Pictures;
using Engine.Rendering;
using Engine.UI;
using Engine.Video;
using Sample.Theme;

namespace Watched;

/// <summary>A film with sound in a panel: a press on it pauses, a press on the bar below jumps.</summary>
public sealed class FilmScene : WatchedScene
{
    private static readonly Vector2 s_filmSize = new(768, 432);

    /// <summary>
    /// Two seconds each of red, green and blue, with the tone silent from second 2 to 4. The places
    /// and waits in Play are reckoned from these lengths.
    /// </summary>
    private readonly TestFilm _film = TestFilm.Of(640, 360, 2);
    private ThemeStage _stage = null!;
    private VideoPlayer _player = null!;
    private RawImage _screen = null!;
    private Slider _place = null!;
    private Label _time = null!;
    /// <summary>
    /// The peak of the latest block of sound, not of the whole run, so it falls back to 0 once the
    /// film is silent.
    /// </summary>
    private float _loudest;

    public override void Build()
    {
        _player = new SceneObject("player").AddComponent<VideoPlayer>();
        _player.Target = new RenderTexture((int)s_filmSize.X, (int)s_filmSize.Y);
        _player.Address = _film.File;

        _stage = new ThemeStage();
        RectTransform window = ThemeControls.Window(_stage.Root, "影像 Film", 226, 90, s_filmSize.X + 60, s_filmSize.Y + 120);
        _screen = ThemeControls.Box(window, "screen", 30, 42, s_filmSize.X, s_filmSize.Y).Owner.AddComponent<RawImage>();
        _screen.Texture = _player.Target;
        _screen.Enabled = false;
        _screen.Owner.AddComponent<Button>().Clicked.Add(Toggle);

        _place = ThemeControls.Slider(window, 30, s_filmSize.Y + 58, s_filmSize.X - 110, 0);
        _place.ValueChanged.Add(part => _player.PlayTime = part * _player.Length);
        _time = ThemeControls.Text(window, "", s_filmSize.X - 70, s_filmSize.Y + 58, 100, 34, 16, ThemeColors.TextDark, TextAlignment.MiddleRight);
        Routines.Start(ShowTime());
    }

    public override IEnumerator Play(Watch watch)
    {
        if (!watch.InWindow)
            AudioOutput.FollowFrames(Listen);
        yield return watch.Frames(1);
        watch.Check(!_screen.Enabled, "nothing is shown before the first picture");
        _player.Play();
        while (!_player.IsPrepared)
        {
            // Off screen frames pass faster than the decoder starts.
            Thread.Sleep(watch.InWindow ? 0 : 2);
            yield return null;
        }
        _screen.Enabled = true;

        yield return watch.Seconds(1);
        yield return watch.Picture("playing");
        watch.Check(Shows(watch, "playing") is { R: > 0.8f, G: < 0.2f }, "the first part is red");
        watch.Check(watch.InWindow || _loudest > 0.05f, "its tone is heard");

        yield return watch.Press(OnScreen(_screen.RectTransform, 0.5f));
        double paused = _player.PlayTime;
        yield return watch.Seconds(1);
        watch.Check(_player.IsPaused && Math.Abs(_player.PlayTime - paused) < 0.01, "a press pauses it");
        watch.Check(watch.InWindow || _loudest == 0, "and its sound");

        // Three quarters of six seconds is about 4.5, which lies in the blue part, where the tone
        // sounds again.
        yield return watch.Press(OnScreen((RectTransform)_place.Transform, 0.75f));
        yield return watch.Seconds(0.3);
        yield return watch.Picture("jumped");
        watch.Check(Shows(watch, "jumped") is { B: > 0.8f, R: < 0.2f }, "a press on the bar shows that place, still paused");

        yield return watch.Press(OnScreen(_screen.RectTransform, 0.5f));
        yield return watch.Seconds(0.5);
        watch.Check(_player.IsPlaying && (watch.InWindow || _loudest > 0.05f), "another press lets it go on");
        // From 4.5, the half second above and these 1.5 lead to 6.5, past the end at 6.
        yield return watch.Seconds(1.5);
        watch.Check(!_player.IsPlaying, "it ends");
        _player.Stop();
        _film.Dispose();
    }

    /// <summary>
    /// Across runs from 0 at the left edge to 1 at the right, always at half height.
    /// </summary>
    private Vector2 OnScreen(RectTransform place, float across)
    {
        Rect rect = place.Rect;
        return _stage.Camera.WorldToScreen(place.TransformPoint(new Vector3(rect.X + rect.Width * across, rect.Center.Y, 0))).XY();
    }

    private static Color Shows(Watch watch, string name)
    {
        // Averages a square near the middle, away from the white bar that travels along the film's
        // bottom edge and would spoil the colour.
        Picture picture = watch.Pictures[name];
        return picture.Average(picture.Width / 2 - 50, picture.Height / 2 - 100, 100, 100);
    }

    private void Toggle()
    {
        if (_player.IsPlaying)
            _player.Pause();
        else
            _player.Play();
    }

    private IEnumerator ShowTime()
    {
        while (true)
        {
            // The length is a divisor, so the bar waits until it is above 0. Setting it silently
            // keeps ValueChanged from making the player jump each frame.
            if (_player.Length > 0)
                _place.SetSilently((float)(_player.PlayTime / _player.Length));
            _time.Text = $"{_player.PlayTime:0.0} / {_player.Length:0.0}";
            yield return null;
        }
    }

    private void Listen(ReadOnlySpan<float> stereo)
    {
        _loudest = 0;
        foreach (float sample in stereo)
            _loudest = Math.Max(_loudest, Math.Abs(sample));
    }
}

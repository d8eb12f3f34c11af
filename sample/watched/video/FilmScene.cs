/*
 * Builds a small film player from interface parts and then tests it by pressing on it. Build wires
 * the parts: a press on the picture goes to Toggle, a press on the bar sets PlayTime, and the
 * ShowPlayed routine turns PlayTime back into the width of the fill. Play is a script spread over
 * many frames, and its stages rely on the player state that the stage before left behind. Off
 * screen, Listen measures the sound into _loudest for the checks in Play.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Audio;
using Engine.Pictures;
using Engine.Rendering;
using Engine.UI;
using Engine.Video;

namespace Sample.Watched;

/// <summary>A film with sound in a panel: it plays, a press on it pauses, a press on the bar below jumps.</summary>
public sealed class FilmScene : WatchedScene
{
    /// <summary>
    /// Has the same 16 to 9 shape as the 640 by 360 film, so the picture is enlarged 1.2 times
    /// without distortion.
    /// </summary>
    private static readonly Vector2 s_filmSize = new(768, 432);
    private static readonly Vector2 s_middle = new(0.5f);

    private readonly TestFilm _film = TestFilm.Of(640, 360, 2);
    private VideoPlayer _player = null!;
    private RawImage _screen = null!;
    private RectTransform _bar = null!;
    private RectTransform _played = null!;
    private float _loudest;

    private sealed class Bar : Component, IPointerClickHandler
    {
        public Action<float>? Chosen;

        public void OnPointerClick(PointerEvent? e)
        {
            var place = (RectTransform)Transform;
            // Subtracting the left edge of the rectangle makes the result independent of the
            // pivot. On a bar from -384 to 384, a press at local x 192 gives 576 / 768 = 0.75.
            if (e is not null)
                Chosen?.Invoke((place.InverseTransformPoint(new Vector3(e.Position, 0)).X - place.Rect.X) / place.Rect.Width);
        }
    }

    public override void Build()
    {
        RectTransform canvas = RectTransform.New("canvas");
        canvas.Owner.AddComponent<Canvas>();
        canvas.Owner.AddComponent<GraphicRaycaster>();
        Fill(canvas, "wall", new Color(0.16f, 0.2f, 0.24f)).Stretch();
        Fill(canvas, "frame", new Color(0.06f, 0.07f, 0.08f)).Place(s_middle, new Vector2(0, -8), s_filmSize + new Vector2(32, 64));

        _player = new SceneObject("player").AddComponent<VideoPlayer>();
        _player.Target = new RenderTexture((int)s_filmSize.X, (int)s_filmSize.Y);
        _player.Address = _film.File;

        RectTransform screen = RectTransform.New("screen", canvas);
        screen.Place(s_middle, new Vector2(0, 8), s_filmSize);
        _screen = screen.Owner.AddComponent<RawImage>();
        _screen.Texture = _player.Target;
        _screen.Enabled = false;
        screen.Owner.AddComponent<Button>().Clicked.Add(Toggle);

        _bar = Fill(canvas, "bar", new Color(0.3f, 0.33f, 0.36f));
        // The film is centred 8 above the middle, so its lower edge is at -208. The bar reaches
        // from -240 to -224, which leaves a gap of 16.
        _bar.Place(s_middle, new Vector2(0, -s_filmSize.Y / 2 - 16), new Vector2(s_filmSize.X, 16));
        _bar.Owner.AddComponent<Bar>().Chosen = part => _player.PlayTime = part * _player.Length;
        _played = Fill(_bar, "played", new Color(0.85f, 0.68f, 0.3f));
        // Without this the fill would catch presses on the part already played, in front of the
        // bar.
        _played.Owner.GetComponent<Image>()!.RaycastTarget = false;
        Routines.Start(ShowPlayed());
    }

    public override IEnumerator Play(Watch watch)
    {
        // In a window nothing feeds Listen and _loudest stays 0, so the sound checks below skip
        // the measurement there.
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

        yield return watch.Press(OnScreen(_bar, 0.75f));
        yield return watch.Seconds(0.3);
        yield return watch.Picture("jumped");
        watch.Check(Shows(watch, "jumped") is { B: > 0.8f, R: < 0.2f }, "a press on the bar shows that place, still paused");

        yield return watch.Press(OnScreen(_screen.RectTransform, 0.5f));
        yield return watch.Seconds(0.5);
        watch.Check(_player.IsPlaying && (watch.InWindow || _loudest > 0.05f), "another press lets it go on");
        yield return watch.Seconds(1.5);
        watch.Check(!_player.IsPlaying, "it ends");
        // The player stops before the film is disposed, because its Address is the file of that
        // film.
        _player.Stop();
        _film.Dispose();
    }

    private static RectTransform Fill(Transform parent, string name, Color color)
    {
        RectTransform place = RectTransform.New(name, parent);
        place.Owner.AddComponent<Image>().Color = color;
        return place;
    }

    private static Vector2 OnScreen(RectTransform place, float across)
    {
        Rect rect = place.Rect;
        return place.TransformPoint(new Vector3(rect.X + rect.Width * across, rect.Center.Y, 0)).XY();
    }

    private static Color Shows(Watch watch, string name)
    {
        Picture picture = watch.Pictures[name];
        // Averages a square of 100 by 100 pixels around the middle, so the picture must be at
        // least that large and already taken under this name.
        return picture.Average(picture.Width / 2 - 50, picture.Height / 2 - 50, 100, 100);
    }

    private void Toggle()
    {
        if (_player.IsPlaying)
            _player.Pause();
        else
            _player.Play();
    }

    private IEnumerator ShowPlayed()
    {
        while (true)
        {
            // As long as the length is 0, the fill stays empty instead of getting the result of 0
            // / 0.
            float part = _player.Length > 0 ? (float)(_player.PlayTime / _player.Length) : 0;
            _played.Stretch();
            // Must follow Stretch, which spreads the fill over the whole bar; this then pulls its
            // right edge back to the played part.
            _played.AnchorMax = new Vector2(part, 1);
            yield return null;
        }
    }

    private void Listen(ReadOnlySpan<float> stereo)
    {
        // Starting from 0 for each block keeps only the peak of the latest one. A maximum over the
        // whole run could never show that a pause silences the film.
        _loudest = 0;
        foreach (float sample in stereo)
            _loudest = Math.Max(_loudest, Math.Abs(sample));
    }
}

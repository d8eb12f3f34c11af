using System.Collections;
using System.Numerics;
using Engine;
using Engine.Pictures;
using Engine.Rendering;
using Engine.Window;

namespace Watched;

/// <summary>What a watched scene does as its player and its judge.</summary>
public sealed class Watch(string sceneName, string pictureFolder, bool inWindow)
{
    private const double TimeOutSeconds = 300;
    private const double TimeOutAfterFailure = 8;
    private const double LongestPause = 5;

    private readonly List<string> _failures = [];
    private readonly List<string> _expectedErrors = [];
    private long _progress;
    private double _lastProgress = -LongestPause;

    /// <summary>The pictures of this run, by name.</summary>
    public Dictionary<string, Picture> Pictures { get; } = [];

    public IReadOnlyList<string> Failures => _failures;

    /// <summary>True when a person looks at the scene in a window.</summary>
    public bool InWindow => inWindow;

    /// <summary>Counts what others do and the scene may have to wait for, such as a download. No wait runs out while it grows.</summary>
    public Func<long>? Progress { get; set; }

    internal bool WaitsForPicture { get; private set; }

    /// <summary>Something without which the scene can't go on has not come.</summary>
    public bool HasGivenUp { get; private set; }

    public void Check(bool condition, string whatShouldBe)
    {
        if (!condition)
            _failures.Add($"frame {Time.Frame}: {whatShouldBe}");
    }

    /// <summary>Errors in the log fail the scene, except those that contain this text.</summary>
    public void ExpectError(string part) => _expectedErrors.Add(part);

    /// <summary>From here on every error fails the scene again.</summary>
    public void ExpectNoMoreErrors() => _expectedErrors.Clear();

    internal void Judge(LogLine line)
    {
        if (line.Level == LogLevel.Error && !_expectedErrors.Exists(line.Text.Contains))
            _failures.Add("unexpected error: " + line.Text);
    }

    /// <summary>`yield return watch.Picture("name")` keeps the picture of this frame.</summary>
    public IEnumerator Picture(string name)
    {
        yield return Drawn();
        var picture = ScreenCapture.Take();
        Pictures[name] = picture;
        Directory.CreateDirectory(pictureFolder);
        File.WriteAllBytes(Path.Combine(pictureFolder, $"{sceneName}-{name}.png"), picture.EncodePng());
    }

    /// <summary>Waits until the picture of this frame can be looked at.</summary>
    public IEnumerator Drawn()
    {
        WaitsForPicture = Drawing.IsOn = true;
        yield return WaitForEndOfFrame.Instance;
        WaitsForPicture = false;
    }

    /// <summary>There has been progress within the last seconds.</summary>
    public bool MovesOn()
    {
        if (Progress?.Invoke() is { } progress && progress != _progress)
            (_progress, _lastProgress) = (progress, Time.RealSinceStart);
        return Time.RealSinceStart - _lastProgress < LongestPause;
    }

    /// <summary>Waits some frames.</summary>
    public IEnumerator Frames(int count)
    {
        for (int i = 0; i < count; i++)
            yield return null;
    }

    /// <summary>Waits for what other threads do. Off screen the frames would pass faster than they can work.</summary>
    public IEnumerator Until(Func<bool> reached, string whatShouldBe) => Until(reached, () => whatShouldBe);

    /// <param name="whatShouldBe">Asked when the wait has run out, so that it can tell what is there instead.</param>
    public IEnumerator Until(Func<bool> reached, Func<string> whatShouldBe)
    {
        for (double began = Time.RealSinceStart; !reached();)
        {
            if (MovesOn())
                began = Time.RealSinceStart;
            if (Time.RealSinceStart - began > (_failures.Count == 0 ? TimeOutSeconds : TimeOutAfterFailure))
            {
                Check(false, whatShouldBe());
                yield break;
            }
            if (!inWindow)
                Thread.Sleep(2);
            yield return null;
        }
    }

    /// <summary>Waits like <see cref="Until(Func{bool}, string)"/> for something without which the scene can't go on.</summary>
    public IEnumerator Require(Func<bool> reached, string whatShouldBe)
    {
        bool isReached = false;
        yield return Until(() => isReached = reached(), whatShouldBe);
        if (isReached)
            yield break;
        yield return Picture("stuck");
        HasGivenUp = true;
        while (true)
            yield return null;
    }

    public IEnumerator Until(IOperation operation) => Until(() => operation.IsDone, $"a {operation.GetType().Name} should end");

    public IEnumerator Seconds(double seconds)
    {
        yield return new WaitForSeconds(seconds);
    }

    /// <summary>Presses and lets go at a place, in pixels from the lower left.</summary>
    public IEnumerator Press(Vector2 place)
    {
        Input.FeedMouseMove(place);
        yield return null;
        Input.FeedMouseButton(0, true, place);
        yield return null;
        yield return null;
        Input.FeedMouseButton(0, false, place);
        yield return null;
        yield return null;
    }

    /// <summary>Presses at one place, moves to another over some frames and lets go there.</summary>
    public IEnumerator Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        Input.FeedMouseMove(from);
        yield return null;
        Input.FeedMouseButton(0, true, from);
        for (int i = 1; i <= frames; i++)
        {
            yield return null;
            Input.FeedMouseMove(Vector2.Lerp(from, to, (float)i / frames));
        }
        yield return null;
        Input.FeedMouseButton(0, false, to);
        yield return null;
        yield return null;
    }

    public IEnumerator Type(string text)
    {
        Input.FeedText(text);
        yield return null;
        yield return null;
    }

    /// <summary>Holds a key down for some seconds of game time.</summary>
    public IEnumerator Hold(Key key, double seconds)
    {
        Input.FeedKey(key, true);
        yield return Seconds(seconds);
        Input.FeedKey(key, false);
        yield return null;
    }

    public IEnumerator Tap(Key key)
    {
        Input.FeedKey(key, true);
        yield return null;
        Input.FeedKey(key, false);
        yield return null;
    }
}

using System.Collections;
using System.Collections.Concurrent;
using System.Numerics;
using Client.Core;
using Client.Platform.Desktop;
using Client.Resource;
using Client.Scene;
using Client.Update;
using Engine;
using Engine.Device;
using Engine.UI;
using Sample.Server;
using Sample.Theme;

namespace Watched.Update;

/// <summary>A scene with the loading screen, an empty device and a publisher, in which the updater can be started again and again.</summary>
public abstract class UpdaterScene : WatchedScene
{
    /// <summary>Bytes a second, few enough to see the bar move.</summary>
    protected const int SlowLine = 500_000;

    private readonly string _oldHome = Folders.Persistent;
    private ThemeStage _stage = null!;
    private SceneObject _screen = null!;
    private bool _hasBegun;

    /// <summary>A folder that goes with the scene.</summary>
    protected string Work { get; } = Directory.CreateTempSubdirectory("update").FullName;

    protected PublishServer Publishing { get; private set; } = null!;

    /// <summary>The paths that the server was asked for since the last start.</summary>
    protected ConcurrentQueue<string> Asked { get; } = [];

    protected Slider Bar => _screen.GetComponentInChildren<Slider>()!;

    protected bool HasEnded => _hasBegun && UpdateController.instance.IsUpdateEnd;

    private SceneObject Dialog => _screen.GetComponentInChildren<UpdateConfirmPanel>(includeInactive: true)!.Owner;

    private string DialogText => Dialog.Transform.Find("Frame/Content")!.GetComponent<Label>()!.Text;

    public override bool NeedsFewPictures => true;

    public sealed override void Build()
    {
        Folders.Persistent = Path.Combine(Work, "home");
        _stage = new ThemeStage();
        _screen = SampleContent.Open("prefab/ui/start/loading.bundle").Load<SceneObject>()!.Copy(_stage.Root);
        SampleContent.PrepareCopy(Path.Combine(Work, "package"));
        DesktopPlatform.Install();
        Publishing = PublishServer.Start(0, SampleContent.Release);
        Zk_WebRequest.s_Patience = WebPatience;
        Publishing.Asked += Asked.Enqueue;
        Publisher.Announce(Publishing.RootUrl);
    }

    public sealed override IEnumerator Play(Watch watch)
    {
        try
        {
            yield return PlayStarts(watch);
        }
        finally
        {
            Publishing.Dispose();
            Folders.Persistent = _oldHome;
            Directory.Delete(Work, recursive: true);
        }
    }

    protected abstract IEnumerator PlayStarts(Watch watch);

    /// <summary>Ends the updater wherever it is, as closing the game does, and starts it anew.</summary>
    protected void Begin()
    {
        UpdateController.instance.Owner.DestroyNow();
        _hasBegun = false;
        Asked.Clear();
        Dialog.SetActive(false);
        UILoadingPanel.SetProgress(0);
        UILoadingPanel.SetViceLoadingText("");
        ApplicationSetting.Init(() =>
        {
            _hasBegun = true;
            UpdateController.BeginUpdate();
        });
    }

    protected IEnumerator Start(Watch watch)
    {
        Begin();
        yield return UntilEnd(watch);
    }

    protected IEnumerator UntilEnd(Watch watch) => watch.Until(() => HasEnded,
        () => $"the update should come to its end, but {(Dialog.IsActive ? $"asks \"{DialogText}\"" : $"rests at {Bar.Value:P0}")}");

    /// <summary>Follows the bar until most of it is filled, and keeps a picture of that.</summary>
    protected IEnumerator FollowTheBar(Watch watch, string picture)
    {
        var places = new HashSet<float>();
        yield return watch.Until(() =>
        {
            places.Add(Bar.Value);
            return Bar.Value is > 0.6f and < 0.95f;
        }, "the bar should fill");

        // How many places depends on the machine's pace; a bar that jumps has only two.
        watch.Check(places.Count > 2, $"the bar should move, but took {places.Count} places");
        yield return watch.Picture(picture);
    }

    protected IEnumerator Question(Watch watch, string content, string? picture = null)
    {
        yield return watch.Until(() => Dialog.IsActive, $"the player should be asked \"{content}\"");
        yield return null;
        watch.Check(DialogText.StartsWith(content, StringComparison.Ordinal), $"the player should be told \"{content}\", but is told \"{DialogText}\"");
        if (picture != null)
            yield return watch.Picture(picture);
    }

    protected IEnumerator Press(Watch watch, string button)
    {
        var rect = (RectTransform)_screen.Transform.FindDescendant(button)!;
        var place = _stage.Camera.WorldToScreen(rect.TransformPoint(new Vector3(rect.Rect.Center, 0)));
        yield return watch.Press(new Vector2(place.X, place.Y));
    }

    protected void CheckComplete(Watch watch, string when)
    {
        var missing = ReleaseFolder.MissingAt(Publishing.Release, Folders.Persistent, Folders.Package);
        watch.Check(missing.Count == 0, $"{when} all files should be there and right, but not {string.Join(", ", missing)}");
    }
}

/*
 * Checks that the player gets to read all lines and letters of a cutscene in order, whether a
 * Cutscene or a TimelineDirector plays it. Play builds the same four texts, named 0 to 3, for
 * either of them and has _hasEnded set when the show reports its end. RunToTheEnd runs the frames,
 * notes in _read what the panel shows, and lets the test act as the player after each frame. The
 * tests create the panel before they start the show.
 */
using Client.Cinema;
using Client.UI;
using Engine;
using Engine.Animation;
using Engine.UI;

namespace Tests;

/// <summary>What a cutscene gives the player to read, by the sequencer and by a timeline.</summary>
public sealed class ReadingTests : IDisposable
{
    private const int Count = 4;
    private const float Length = 0.5f;

    private readonly TestClient _client = new();

    private readonly List<string> _read = [];
    /// <summary>
    /// Set by the event that ends a show and reset by Play, so that one test can play several shows
    /// in turn.
    /// </summary>
    private bool _hasEnded;
    private CutsceneInfo _info = null!;

    public void Dispose() => _client.Dispose();

    /// <summary>
    /// Without a pause a line begins in the moment the one before it ends; with 0.3 seconds about
    /// six frames lie between them.
    /// </summary>
    [Theory]
    [InlineData(true, 0f)]
    [InlineData(true, 0.3f)]
    [InlineData(false, 0f)]
    [InlineData(false, 0.3f)]
    public void EveryLineIsReadHoweverLongThePlayerTakes(bool byTimeline, float pause)
    {
        var panel = NewDialogPanel();
        for (int seed = 1; seed <= 5; seed++)
        {
            // One seeded source decides which lines go by themselves and then, about once in 20
            // frames, when the player taps. A seed that fails can therefore be repeated exactly.
            var dice = new Random(seed);
            PlayLines(byTimeline, pause, _ => dice.Next(2) == 0);
            RunToTheEnd(() => LineOn(panel), () =>
            {
                if (dice.Next(20) == 0)
                    Tap(panel.m_SkipObj!);
            });
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EveryLetterIsRead(bool byTimeline)
    {
        var panel = NewLetterPanel();
        PlayLetters(byTimeline);
        int frame = 0;
        RunToTheEnd(() => panel.m_ClosedLetterObj!.ActiveSelf ? panel.m_Title!.Text : "", () =>
        {
            // A tap every 30 frames of 0.05 seconds comes each 1.5 seconds, three times the length
            // of a letter. A show that ran on without waiting would leave letters unread.
            if (++frame % 30 == 0)
                Tap(panel.m_CloseBtn!);
        });
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AReplayFromALineThatWaitsShowsEveryLineAgain(bool byTimeline)
    {
        var panel = NewDialogPanel();
        PlayLines(byTimeline, pause: 0, isLast => isLast);
        int frame = 0;
        bool isReplay = false;
        RunToTheEnd(() => LineOn(panel), () =>
        {
            // The replay is asked for once, in the first frame in which the show is paused on its
            // last line.
            if (!isReplay && _info.IsPaused && LineOn(panel) == "3")
            {
                isReplay = true;
                // Emptied so that the final comparison sees the second run alone. The replay must
                // take the 3 off the panel before the next look, or it would be noted ahead of the
                // 0, and it must not report an end, which would stop the loop with nothing read.
                _read.Clear();
                _info.ReplayCurCutscene();
            }
            else if (++frame % 30 == 0)
                Tap(panel.m_SkipObj!);
        });
        Assert.True(isReplay);
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void ACutsceneDoesNotWaitForAPanelThatGoesWhileItIsRead(bool byTimeline, bool showsLetters)
    {
        UICinemaPanelBase panel = showsLetters ? NewLetterPanel() : NewDialogPanel();
        if (showsLetters)
            PlayLetters(byTimeline);
        else
            PlayLines(byTimeline, pause: 0, static _ => false);
        // Nobody taps and no line goes by itself, so the show can end only if it gives up on the
        // lost panel. The 100 frames are 5 seconds, against 2 seconds of texts and 3 of the whole
        // timeline.
        for (int frame = 0; frame < 100 && !_hasEnded; frame++)
        {
            FrameLoop.RunFrame(0.05);
            // Three frames, or 0.15 seconds, have run by then, which lies within the first text's
            // 0.5 seconds.
            if (frame == 2)
                panel.Owner.DestroyNow();
        }

        Assert.True(_hasEnded);
    }

    private static UICinemaDialogPanel NewDialogPanel() => New<UICinemaDialogPanel>("dialog", panel =>
    {
        panel.m_RootObj = Part(panel, "root").Owner;
        panel.m_SkipObj = Part(panel, "line").Owner;
        panel.m_NameText = Part(panel, "name").Owner.AddComponent<Label>();
    });

    private static UICinemaLetterPanel NewLetterPanel() => New<UICinemaLetterPanel>("letter", panel =>
    {
        panel.m_ClosedLetterObj = Part(panel, "sealed").Owner;
        panel.m_CloseBtn = Part(panel, "close").Owner;
        panel.m_Title = Part(panel, "title").Owner.AddComponent<Label>();
    });

    /// <summary>
    /// PlayLines gives each line its number as speaker, so the name label tells which one is up. A
    /// hidden root counts as no line, whatever text is left in the label.
    /// </summary>
    private static string LineOn(UICinemaDialogPanel panel) => panel.m_RootObj!.ActiveSelf ? panel.m_NameText!.Text : "";

    private static T New<T>(string name, Action<T> fill) where T : Component, new()
    {
        var owner = RectTransform.New(name).Owner;
        // Kept inactive while the parts are filled in, so that the panel does not become active
        // with empty fields. The frame after that lets it start before a show needs it.
        owner.SetActive(false);
        var panel = owner.AddComponent<T>();
        fill(panel);
        owner.SetActive(true);
        FrameLoop.RunFrame(0.01);
        return panel;
    }

    private static RectTransform Part(Component panel, string name) => RectTransform.New(name, panel.Transform);

    private static void Tap(SceneObject element) => EventTriggerListener.Get(element).onClick.Send();

    /// <param name="goesByItself">Asked for each line, with whether it is the last.</param>
    private void PlayLines(bool byTimeline, float pause, Func<bool, bool> goesByItself) => Play<PlayCinemaDialogAction>(byTimeline, pause,
        name => new ZkDialogPlayableAsset { m_ShowName = name, m_Content = name, m_AutoSkip = goesByItself(name == $"{Count - 1}") },
        (line, name) => (line.m_ShowName, line.m_AutoSkip) = (name, goesByItself(name == $"{Count - 1}")));

    private void PlayLetters(bool byTimeline) => Play<PlayCinemaLetterAction>(byTimeline, pause: 0,
        static name => new ZkLetterPlayableAsset { m_TitleText = name }, static (letter, name) => letter.m_TitleText = name);

    /// <summary>Plays so many texts, each with its number as name, one after the other.</summary>
    private void Play<TItem>(bool byTimeline, float pause, Func<string, ZkGlobalPlayableAsset> clipOf, Action<TItem, string> fill)
        where TItem : GlobalAction, new()
    {
        (_hasEnded, float step) = (false, Length + pause);
        // Starts afresh along with _hasEnded, since a test may play several shows on one panel.
        _read.Clear();
        var show = new SceneObject("show");
        _info = show.AddComponent<CutsceneInfo>();
        if (!byTimeline)
        {
            var cutscene = _info.m_Cutscene = show.AddComponent<Cutscene>();
            for (int i = 0; i < Count; i++)
            {
                var item = new SceneObject("item", show.Transform).AddComponent<TItem>();
                (item.StartTime, item.Duration) = (i * step, Length);
                fill(item, $"{i}");
            }
            // Attached before the show plays, so that its end cannot be missed.
            cutscene.Finished += _ => _hasEnded = true;
            cutscene.Play();
            return;
        }

        var track = new ZkGlobalTrack();
        for (int i = 0; i < Count; i++)
            track.AddClip(clipOf($"{i}"), i * step, Length);
        var director = _info.m_PlayableDirector = show.AddComponent<TimelineDirector>();
        // The timeline outlasts its texts: 4 * 0.5 + 1 gives 3 seconds without pauses, 4 * 0.8 + 1
        // gives 4.2 with them.
        director.Timeline = new Timeline { FixedDuration = Count * step + 1, Tracks = { track } };
        // The track acts on the CutsceneInfo through this binding, whereas the sequencer's items
        // are children of the show that carries it.
        director.SetBinding(track, _info);
        director.Stopped += _ => _hasEnded = true;
        director.Play();
    }

    private void RunToTheEnd(Func<string> shown, Action act)
    {
        // The limit of 5000 frames, 250 seconds of play, turns a show that waits forever into a
        // failure instead of an endless test.
        for (int frame = 0; frame < 5000 && !_hasEnded; frame++)
        {
            FrameLoop.RunFrame(0.05);
            // A text that stays up for many frames is noted once. One that comes back after
            // another is noted again and spoils the expected order.
            if (shown() is { Length: > 0 } text && text != _read.LastOrDefault())
                _read.Add(text);
            act();
        }
        Assert.Equal((true, "0 1 2 3"), (_hasEnded, string.Join(' ', _read)));
    }
}

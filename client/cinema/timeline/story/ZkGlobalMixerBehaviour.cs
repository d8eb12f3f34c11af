using Engine.Animation;

namespace Client.Cinema;

/// <summary>Leads through the story's track: tells the panels what is on, waits while the player reads, and makes the jumps that the player chooses.</summary>
public sealed partial class ZkGlobalMixerBehaviour(CutsceneInfo? cutsceneInfo) : TimelineBehaviour
{
    public static Func<string>? s_OnGetUserNameHandler;
    public static Action<ZkGlobalMixerBehaviour, ZkLetterPlayable?, bool>? s_OnPlayLetterHandler;
    public static Action<int, bool, float>? s_OnPlayAsideHandler;
    public static Action<ZkTitlePlayable, bool>? s_OnPlayTitleHandler;
    public static Action<ZkGlobalMixerBehaviour>? s_OnInitTagHandler;

    internal readonly Dictionary<string, TimelineClip> m_DialogTimelineClips = [], m_ActionTimelineClips = [];
    internal readonly Dictionary<string, List<TimelineClip>> m_TagTimelineClips = [];

    private CutsceneInfo? m_CutsceneInfo = cutsceneInfo;
    private ZkLetterPlayable? m_CurLetterPlayable, m_ShownLetter;
    private ZkTimeScalePlayable? m_CurTimeScalePlayable;
    private ZkAsidePlayable? m_CurAsidePlayable;
    private ZkTitlePlayable? m_CurTitlePlayable;
    private IDisposable? m_TimeScaleHold;
    private bool m_IsShowLetter;

    /// <summary>True from a skip until the frame that shows the new stage.</summary>
    internal bool IsSkippingStage { get; private set; }

    protected override void OnCreated() => EntityManager.GetInstance().ResetSceneTimeScale();

    protected override void OnDestroyed() => m_TimeScaleHold?.Dispose();

    protected override void ProcessFrame(in TimelineFrame frame, object? playerData)
    {
        m_CutsceneInfo = TriggeredPlayable.Bound<CutsceneInfo>(playerData);
        IsSkippingStage = false;
        CheckDialog();
        CheckLetter();
        CheckTimeScale();
        CheckAside();
        CheckTitle();
    }

    private T? FindActive<T>() where T : ZkGlobalPlayable
    {
        for (int i = 0; i < Node.InputCount; i++)
            if (Node.GetInputWeight(i) > 0 && Node.GetInput(i)?.Behaviour is T clip && (clip is not ZkDialogPlayable line || EnablePlay(line)))
                return clip;
        return null;
    }

    private bool IsBefore(ZkGlobalPlayable clip) => Node.Graph.Director.Time < clip.m_TimelineClip.Start;

    private void CheckLetter()
    {
        var (left, letter) = (m_CurLetterPlayable, FindActive<ZkLetterPlayable>());

        // Its panel may have gone meanwhile, and nobody would close the letter.
        m_IsShowLetter &= s_OnPlayLetterHandler != null;

        // The timeline was put back while it waited for a reader.
        if (left == null && m_IsShowLetter && IsBefore(m_ShownLetter!))
            s_OnPlayLetterHandler?.Invoke(this, m_ShownLetter, false);
        if (letter == left)
            return;
        m_CurLetterPlayable = null;
        if (left != null && m_IsShowLetter)
        {
            // A letter that follows at once waits until this one is closed.
            if (IsBefore(left))
                s_OnPlayLetterHandler?.Invoke(this, left, false);
            else
                m_CutsceneInfo?.PauseCutsceneExtra();
        }
        else if (letter != null)
        {
            m_CurLetterPlayable = letter;
            letter.m_ShowName = s_OnGetUserNameHandler?.Invoke() ?? letter.m_ShowName;
            (m_IsShowLetter, m_ShownLetter) = (s_OnPlayLetterHandler != null, letter);
            s_OnPlayLetterHandler?.Invoke(this, letter, true);
        }
    }

    public void OnCloseLetter()
    {
        m_IsShowLetter = false;
        m_CutsceneInfo?.PlayCutsceneExtra(0);
    }

    private void CheckTimeScale()
    {
        var clip = FindActive<ZkTimeScalePlayable>();
        if (clip == m_CurTimeScalePlayable)
            return;
        m_CurTimeScalePlayable = clip;
        m_TimeScaleHold?.Dispose();
        m_TimeScaleHold = clip == null ? null : TimeScale.Hold(clip.asset.m_TimeScale);
    }

    private void CheckAside()
    {
        var clip = FindActive<ZkAsidePlayable>();
        if (clip == m_CurAsidePlayable)
            return;
        m_CurAsidePlayable = clip;
        if (clip?.asset is { m_AsideID: >= 1 } aside)
            s_OnPlayAsideHandler?.Invoke(aside.m_AsideID, aside.m_IsTransition, aside.m_Time);
    }

    private void CheckTitle()
    {
        var (left, title) = (m_CurTitlePlayable, FindActive<ZkTitlePlayable>());
        m_CurTitlePlayable = title;
        if (title != left)
            s_OnPlayTitleHandler?.Invoke(title ?? left!, title != null);
    }

    public void CheckTagPlayable()
    {
        if (m_TagTimelineClips.Count > 0)
            s_OnInitTagHandler?.Invoke(this);
    }

    /// <summary>Jumps to the next stage, and puts away what the player was reading. False when there is none.</summary>
    public bool SkipCurJieduan(string key, double curTime)
    {
        if (NextStage(key, curTime) is not { } stage)
            return false;
        CloseDialog();
        if (m_IsShowLetter)
            s_OnPlayLetterHandler?.Invoke(this, m_CurLetterPlayable, false);
        IsSkippingStage = true;
        m_CutsceneInfo?.JumpTo(stage.Start);
        return true;
    }

    public bool IsLastJieduan(string key, double curTime) => NextStage(key, curTime) == null;

    private TimelineClip? NextStage(string key, double time)
        => m_CutsceneInfo == null ? null : m_TagTimelineClips.GetValueOrDefault(key)?.Where(clip => clip.Start > time).MinBy(static clip => clip.Start);

    /// <summary>False for a marker that no action has.</summary>
    public bool JumpToNextAction(string jumpToMarker)
    {
        if (m_CutsceneInfo == null)
            return false;
        if (!m_ActionTimelineClips.TryGetValue(jumpToMarker, out var clip))
        {
            TellMissing("action", jumpToMarker);
            return false;
        }

        // If the player went on from an open line, that would jump to the line's end.
        CloseDialog();
        m_CutsceneInfo.JumpTo(clip.Start);
        return true;
    }

    private static void TellMissing(string kind, string marker)
    {
        if (marker.Length > 0)
            Log.Warning($"The cutscene goes on without a jump: no {kind} has the marker \"{marker}\"");
    }
}

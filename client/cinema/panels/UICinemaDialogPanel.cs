/*
 * Receives lines from two sources, PlayCinemaDialogAction and ZkGlobalMixerBehaviour, through
 * static handlers, and wraps both as a Line that carries its own ways to go on. Receive shows a
 * line at once or keeps it while another is on screen. OnUpdate offers the answers or the tap sign
 * after the line's minimum time. A tap or an answer goes through GoOn, which closes the panel,
 * tells the sender, and then shows what is waiting.
 */
using Engine.Animation;
using Engine.UI;

namespace Client.Cinema;

/// <summary>Types out the lines of a cutscene, offers their answers, and tells the sender when the player goes on.</summary>
public sealed class UICinemaDialogPanel : UICinemaPanelBase
{
    /// <summary>A line of either player of cutscenes, with the ways to go on from it.</summary>
    private sealed record Line(object Sender, string Name, string Title, string Content, float MinShowTime, List<string> Answers, Action Skip, Action<int> Choose,
        ZkDialogPlayableAsset? Style = null);

    [Authored] public int m_SkipVisibleCharacterCount = 300;
    [Authored] public Label? m_NameText, m_TitleText, m_ContentText;
    [Authored] public SceneObject? m_TitleObj, m_NoTitleObj, m_RootObj, m_SkipObj, m_MenuObj, m_MenuTemplate, m_DialogClickObj;
    [Authored] public SceneObject? m_CanSkipEffectObj, m_SkipEffectObj, m_NormalStyleObj, m_SpecialStyleObj;
    [Authored] public ClipPlayer? m_PlayAnimation;

    private readonly List<UICinemaDialogMenuItem> m_UIDialogMenuItemList = [];
    /// <summary>
    /// The line on screen and the one waiting behind it. There is a single waiting place, so a
    /// newer line replaces an older one there.
    /// </summary>
    private Line? m_CurLine, m_CacheLine;
    private ZkGlobalMixerBehaviour? m_CurDialogMixerBehaviour;
    private double m_StaPlayTime;
    private bool m_HasOffered, m_IsCheckAutoSkip;
    /// <summary>
    /// Time left before the automatic skip; it runs down only while m_IsCheckAutoSkip is set.
    /// </summary>
    private float m_CurPauseTime;

    protected override void OnStart()
    {
        PlayCinemaDialogAction.s_OnPlayDialogActionHandler = OnPlayDialogAction;
        ZkGlobalMixerBehaviour.s_OnPlayDialogHandler = OnPlayDialogPlayable;
        ZkGlobalMixerBehaviour.s_OnPauseDialogHandler = OnPauseDialogPlayable;
        OnClick(m_SkipObj, OnClickSkipDialog);
        OnClick(m_DialogClickObj, OnClickOtherDialogArea);
        Show(m_MenuTemplate, false);
        Show(m_CanSkipEffectObj, false);
        Show(m_SkipEffectObj, false);
    }

    protected override void OnRemove()
    {
        // The handlers are static and outlast this panel, so they have to be given up when it
        // goes.
        Leave(ref PlayCinemaDialogAction.s_OnPlayDialogActionHandler);
        Leave(ref ZkGlobalMixerBehaviour.s_OnPlayDialogHandler);
        Leave(ref ZkGlobalMixerBehaviour.s_OnPauseDialogHandler);
    }

    protected override void OnClose()
    {
        // Dropped here but not in CloseDialogPanel, because GoOn still needs the waiting line
        // after closing.
        m_CacheLine = null;
        CloseDialogPanel();
    }

    private void CloseDialogPanel()
    {
        (m_CurLine, m_IsCheckAutoSkip) = (null, false);
        Show(m_RootObj, false);
        Show(m_DialogClickObj, false);
        foreach (var item in m_UIDialogMenuItemList)
            item.OrNull()?.Hide();
    }

    private void OnPlayDialogAction(PlayCinemaDialogAction? action, bool active)
    {
        if (active && action != null)
            Receive(new Line(action, action.m_ShowName, action.m_ShowTitle, action.m_Content, action.m_MinShowTime,
                action.m_MenuFunInfoList.ConvertAll(static answer => answer.showContent), action.SkipDialog, action.SkipToNewDialog));
        else if (action != null && action == m_CurLine?.Sender)
            GoOn();
        else
            OnClose();
    }

    private void OnPlayDialogPlayable(ZkGlobalMixerBehaviour mixer, ZkDialogPlayable? dialog, bool active)
    {
        (m_CurDialogMixerBehaviour, m_IsCheckAutoSkip) = (mixer, false);
        // The lambdas hold this mixer and dialog, so a line that had to wait still answers to its
        // own sender. An inactive or missing dialog becomes null, which closes the panel.
        Receive(active && dialog?.asset is { } clip
            ? new Line(dialog, dialog.m_ShowName, clip.m_ShowTitle, clip.m_Content, clip.m_MinShowTime,
                clip.m_MenuFunInfoList.ConvertAll(static answer => answer.showContent), () => mixer.SkipDialog(dialog),
                index => Choose(mixer, dialog, index), clip)
            : null);
    }

    private void Choose(ZkGlobalMixerBehaviour mixer, ZkDialogPlayable dialog, int index)
    {
        // A line that waits to be shown is dropped: the answer leads to another one, which comes with the next frame.
        m_CacheLine = null;
        mixer.SkipToNewDialog(dialog, index);
    }

    private void OnPauseDialogPlayable(bool checkAutoSkip, float pauseTime) => (m_IsCheckAutoSkip, m_CurPauseTime) = (checkAutoSkip, pauseTime);

    /// <summary>
    /// While A is shown, B waits; if C comes before A is gone, C takes B's place.
    /// </summary>
    private void Receive(Line? line)
    {
        if (line == null)
            OnClose();
        else if (m_CurLine != null)
            m_CacheLine = line;
        else
            ShowDialogInfo(line);
    }

    private void ShowDialogInfo(Line line)
    {
        m_CurLine = line;
        m_CacheLine = null;
        // Start of the minimum show time, which holds back both the answers and the tap that goes
        // on.
        m_StaPlayTime = Time.Now;
        m_HasOffered = false;
        Show(m_RootObj, true);
        Show(m_CanSkipEffectObj, false);
        // Lines from PlayCinemaDialogAction have no style and leave the style objects and the
        // animation as they were.
        if (line.Style is { } style)
        {
            Show(m_NormalStyleObj, style.m_IsNormal);
            Show(m_SpecialStyleObj, !style.m_IsNormal);
            m_PlayAnimation.OrNull()?.Stop();
            if (style.m_PlayAnimName.Length > 0)
                m_PlayAnimation.OrNull()?.Play(style.m_PlayAnimName);
        }
        Show(m_TitleObj, line.Title.Length > 0);
        Show(m_NoTitleObj, line.Title.Length == 0);
        Write(m_NameText, line.Name);
        Write(m_TitleText, line.Title);
        Write(m_ContentText, CallLuaMethodManager.EnrichString(line.Content));
        TypewriterOf(m_ContentText)?.StaPlayTypewriter(-1);
    }

    protected override void OnUpdate()
    {
        if (m_CurLine is { } line && Time.Now - m_StaPlayTime > line.MinShowTime)
            OfferWayOn(line);
        // The countdown is touched only while the check is on. With 0.05 left and frames of 0.02
        // it passes zero in the third frame.
        if (!m_IsCheckAutoSkip || (m_CurPauseTime -= Time.Delta) > 0)
            return;
        // Closing first clears the check, so the skip happens once, and a line that AutoSkipDialog
        // brings at once isn't closed again.
        OnClose();
        m_CurDialogMixerBehaviour?.AutoSkipDialog();
    }

    /// <summary>Shows the answers, or the sign that a tap goes on.</summary>
    private void OfferWayOn(Line line)
    {
        if (m_HasOffered)
            return;
        // OnUpdate comes here in each frame after the minimum time; without this mark it would add
        // the answers again and again.
        m_HasOffered = true;
        Show(m_SkipEffectObj, false);
        Show(m_CanSkipEffectObj, line.Answers.Count == 0);
        // Showing an item makes it active, so the next search finds a different one. The index
        // passed on is the answer's place in the line, not the item's place in the pool.
        for (int i = 0; i < line.Answers.Count; i++)
            FreeMenuItem()?.Show(i, line.Answers[i], OnClickDialogMenu);
        Show(m_DialogClickObj, line.Answers.Count > 0 && CallLuaMethodManager.IsShowDialogBtnTip());
    }

    private UICinemaDialogMenuItem? FreeMenuItem()
    {
        // Hidden items are reused before a new one is copied, so the pool grows only to the
        // largest number of answers shown together.
        var item = m_UIDialogMenuItemList.Find(static item => !item.m_IsActive);
        // Null when no item is free and the template or its parent is gone; that answer is then
        // left out.
        if (item != null || !m_MenuObj.IsAlive() || !m_MenuTemplate.IsAlive())
            return item;
        var copy = m_MenuTemplate.Copy();
        copy.Name = $"Answer{m_UIDialogMenuItemList.Count}";
        copy.Transform.SetParent(m_MenuObj.Transform, keepWorldPlace: false);
        copy.Transform.ResetLocal();
        m_UIDialogMenuItemList.Add(copy.GetOrAddComponent<UICinemaDialogMenuItem>());
        return m_UIDialogMenuItemList[^1];
    }

    private void OnClickSkipDialog()
    {
        if (m_CurLine is not { } line)
            return;
        // The first tap during typing only reveals text; going on takes another tap. Without a
        // typewriter the text counts as finished.
        if (TypewriterOf(m_ContentText) is { isFinished: false })
        {
            RevealGlyphs(m_ContentText, m_SkipVisibleCharacterCount);
            return;
        }
        if (Time.Now - m_StaPlayTime < line.MinShowTime)
            return;
        // The tap may come before OnUpdate has made the offer; if it was made already, this does
        // nothing.
        OfferWayOn(line);
        // A line with answers is left by choosing one, not by tapping.
        if (line.Answers.Count > 0)
            return;

        Show(m_CanSkipEffectObj, false);
        Show(m_SkipEffectObj, true);
        GoOn(line.Skip);
    }

    /// <summary>Puts the line away, and shows the one that has come meanwhile.</summary>
    /// <param name="tellSender">Lets the cutscene go on, which may bring another line at once.</param>
    private void GoOn(Action? tellSender = null)
    {
        // Has to come before the sender is told: while a line is current, Receive would only put
        // the sender's next one in the waiting place.
        CloseDialogPanel();
        tellSender?.Invoke();
        // A line that the sender brought at once is already on screen and goes before the waiting
        // one.
        if (m_CurLine == null && m_CacheLine is { } next)
            ShowDialogInfo(next);
    }

    private void OnClickOtherDialogArea() => m_UIDialogMenuItemList.ForEach(static item => item.DrawAttention());

    private void OnClickDialogMenu(int index)
    {
        // Keeps the line in a local, because GoOn has cleared m_CurLine by the time the answer is
        // passed on.
        if (m_CurLine is { } line)
            GoOn(() => line.Choose(index));
    }
}

/*
 * Letters arrive from two senders, the cutscene's action and the mixer's playable, and both ways
 * end in ShowLetterInfo, which puts up the sealed letter. A tap on the mask, or the waiting time
 * checked in OnUpdate, leads to OnClickMask, which opens the letter at once or, with a living
 * effect, through ShowLetterUI after a delay. m_OnClosed doubles as the sign that a letter is
 * present, so it is set before the letter is shown and cleared in OnClose. Closing resets the
 * panel first, then tells the sender, then shows a letter that has waited.
 */
using Engine.UI;

namespace Client.Cinema;

/// <summary>Shows a sealed letter, opens it at a tap or by itself, types it out, and lets the cutscene go on when it is closed.</summary>
public sealed class UICinemaLetterPanel : UICinemaPanelBase
{
    [Authored] public int m_SkipVisibleCharacterCount = 500, m_OpenAudioID;
    [Authored] public float m_FxDelay = 4, m_DelayCloseTime = 1, m_AutoOpenTime = 20;
    [Authored] public Label? m_CallText, m_SelfName, m_ContentText, m_FromName, m_Title;
    [Authored] public YuloSprite? m_HeadBgSpr, m_HeadSpr, m_SignatureSpr;
    [Authored] public SceneObject? m_CloseBtn, m_CloseBtn2, m_ClosedLetterMask, m_ClosedLetterObj, m_UnclosedLetterObj, m_TypeWriterOverObj;
    [Authored] public UIFxController? m_Fx;

    /// <summary>Tells the sender of the present letter that it was closed; null without a letter.</summary>
    private Action? m_OnClosed;

    /// <summary>Shows the letter that came while this one was being read.</summary>
    private Action? m_ShowNext;
    private string m_FxName = "";
    private double m_CanCloseTime, m_CanOpenTime;
    private bool m_CheckAutoOpen, m_TypeWriterPart1 = true;

    protected override void OnStart()
    {
        PlayCinemaLetterAction.s_OnPlayLetterActionHandler = ShowLetterPanel;
        PlayCinemaLetterAction.s_OnCloseLetterActionHandler = CloseLetterPanel;
        ZkGlobalMixerBehaviour.s_OnPlayLetterHandler = OnShowLetterPlayable;
        OnClick(m_CloseBtn, OnClickClose);
        OnClick(m_CloseBtn2, OnClickClose);
        OnClick(m_ClosedLetterMask, OnClickMask);
        OnClick(m_TypeWriterOverObj, OnClickTypeWirterOver);
    }

    protected override void OnRemove()
    {
        // Leave empties a slot only while its delegate belongs to this panel, so a handler set by
        // another one stays. PlayCinemaLetterAction pauses at its end only if its slot is filled,
        // so a slot left behind would hold the cutscene for nobody.
        Leave(ref PlayCinemaLetterAction.s_OnPlayLetterActionHandler);
        Leave(ref PlayCinemaLetterAction.s_OnCloseLetterActionHandler);
        Leave(ref ZkGlobalMixerBehaviour.s_OnPlayLetterHandler);
    }

    /// <summary>
    /// Runs from OnShow as well, so the panel starts empty. It forgets the sender without telling
    /// it; CloseLetterPanel does the telling.
    /// </summary>
    protected override void OnClose()
    {
        // Drops a pending ShowLetterUI, which would otherwise open the letter after the reset.
        Timers.CancelAll(this);
        m_Fx.OrNull()?.Stop();
        (m_OnClosed, m_ShowNext, m_CheckAutoOpen, m_CanCloseTime) = (null, null, false, 0);
        ShowParts(isSealed: false, isOpen: false);
    }

    private void ShowParts(bool isSealed, bool isOpen)
    {
        Show(m_ClosedLetterObj, isSealed);
        Show(m_ClosedLetterMask, isSealed);
        Show(m_UnclosedLetterObj, isOpen);
    }

    private void ShowLetterPanel(PlayCinemaLetterAction? action, string userName)
    {
        if (action == null)
            return;
        // One letter can wait, and a further one takes its place. The stored call enters this
        // method again once m_OnClosed is null.
        if (m_OnClosed != null)
        {
            m_ShowNext = () => ShowLetterPanel(action, userName);
            return;
        }
        (m_OnClosed, m_FxName) = (action.OnCloseLetterAction, action.m_FxName);
        ShowSprites(action.m_HeadBgSpr, action.m_HeadSpr, action.m_SignatureSpr);
        ShowLetterInfo(action.m_TitleText, action.m_CallText, userName, action.m_Content, action.m_FromName);
    }

    private void OnShowLetterPlayable(ZkGlobalMixerBehaviour mixer, ZkLetterPlayable? letter, bool active)
    {
        if (!active)
            CloseLetterPanel();
        // A playable that comes while a letter is present is passed over, not stored, so a
        // repeated active call does not seal an open letter again.
        if (!active || letter?.asset is not { } clip || m_OnClosed != null)
            return;
        (m_OnClosed, m_FxName) = (mixer.OnCloseLetter, clip.m_FxName);
        ShowSprites(clip.m_HeadBgSpr, clip.m_HeadSpr, clip.m_SignatureSpr);
        ShowLetterInfo(clip.m_TitleText, clip.m_CallText, letter.m_ShowName, clip.m_Content, clip.m_FromName);
    }

    private void ShowSprites(string headBackground, string head, string signature)
    {
        m_HeadBgSpr.OrNull()?.SetSprite(headBackground);
        m_HeadSpr.OrNull()?.SetSprite(head);
        m_SignatureSpr.OrNull()?.SetSprite(signature);
    }

    private void ShowLetterInfo(string title, string salutation, string ownName, string content, string sender)
    {
        Write(m_Title, title);
        Write(m_CallText, salutation);
        Write(m_SelfName, ownName);
        Write(m_ContentText, CallLuaMethodManager.EnrichString(content));
        Write(m_FromName, sender);
        ShowParts(isSealed: true, isOpen: false);
        (m_CheckAutoOpen, m_CanOpenTime) = (true, Time.Now + m_AutoOpenTime);
    }

    /// <summary>
    /// Opens an untouched letter when its time has come: shown at 100 with m_AutoOpenTime 20, it
    /// opens at 120. OnClickMask clears the flag, so this happens once for each showing.
    /// </summary>
    protected override void OnUpdate()
    {
        if (m_CheckAutoOpen && Time.Now >= m_CanOpenTime)
            OnClickMask();
    }

    private void OnClickMask()
    {
        m_CheckAutoOpen = false;
        if (m_OpenAudioID > 0)
            SoundManager.GetInstance().PlaySound(m_OpenAudioID);
        // With a living effect both parts stay hidden until ShowLetterUI runs. Without one the
        // letter opens here, with no typing, and m_CanCloseTime is still 0, so it can be closed at
        // once.
        ShowParts(isSealed: false, isOpen: !m_Fx.IsAlive());
        if (!m_Fx.IsAlive())
            return;
        m_Fx.Play(m_FxName.Length > 0 ? m_FxName : m_Fx.m_FxName, restart: true);
        Timers.After(m_FxDelay, ShowLetterUI, this);
    }

    /// <summary>
    /// The sender's name stays hidden until the content is typed or skipped. The closing time keeps
    /// a hasty tap from shutting the letter: opened at 50 with a delay of 1, it can be closed from
    /// 51 on.
    /// </summary>
    private void ShowLetterUI()
    {
        m_Fx.OrNull()?.Stop();
        ShowParts(isSealed: false, isOpen: true);
        Show(m_FromName?.Owner, false);
        TypewriterOf(m_ContentText)?.StaPlayTypewriter(-1);
        (m_TypeWriterPart1, m_CanCloseTime) = (true, Time.Now + m_DelayCloseTime);
    }

    private void OnClickTypeWirterOver()
    {
        // Cleared so that a NextTypeWriter call arriving after the skip does not type the name
        // over again.
        m_TypeWriterPart1 = false;
        Show(m_FromName?.Owner, true);
        // The count is only a lower bound: with 500, a text of 800 characters gets 801.
        RevealGlyphs(m_ContentText, m_SkipVisibleCharacterCount);
        RevealGlyphs(m_FromName, m_SkipVisibleCharacterCount);
    }

    /// <summary>Types the sender's name. Templates bind it to the end of the text's typing.</summary>
    [Callable]
    public void NextTypeWriter()
    {
        if (!m_TypeWriterPart1)
            return;
        m_TypeWriterPart1 = false;
        Show(m_FromName?.Owner, true);
        TypewriterOf(m_FromName)?.StaPlayTypewriter(-1);
    }

    [Callable]
    public void ClearTimer() => m_CanCloseTime = 0;

    private void OnClickClose()
    {
        if (Time.Now >= m_CanCloseTime)
            CloseLetterPanel();
    }

    private void CloseLetterPanel()
    {
        // Copied because OnClose sets both fields to null. That reset must come before showNext,
        // or ShowLetterPanel would find m_OnClosed set and store the letter again.
        var (closed, showNext) = (m_OnClosed, m_ShowNext);
        OnClose();
        closed?.Invoke();
        showNext?.Invoke();
    }
}

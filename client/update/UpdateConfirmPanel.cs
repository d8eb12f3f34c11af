using Engine.UI;

namespace Client.Update;

/// <summary>The dialog of the loading screen. The updater uses it for its questions.</summary>
public sealed class UpdateConfirmPanel : Component
{
    [Authored] private Label? m_TitleText;
    [Authored] private Label? m_ContentText;
    [Authored] private Label? m_OKText;
    [Authored] private Label? m_CancelText;
    [Authored] private Button? m_OKBtn;
    [Authored] private Button? m_CancelBtn;
    [Authored] private Button? m_CloseBtn;

    /// <summary>Earlier questions that are hidden by a newer one, in the order in which they were asked. Each still needs an answer.</summary>
    private readonly List<Question> m_Covered = [];
    private Question? m_Question;
    private Transform? m_LoadingScreen;

    /// <param name="Cancel">Null for a question with one button. The cross that closes the dialog still cancels.</param>
    private sealed record Question(string Title, string Content, string OK, string? Cancel, Action? OnOK, Action? OnCancel)
    {
        public bool SaysTheSame(Question other) => (Title, Content, OK, Cancel) == (other.Title, other.Content, other.OK, other.Cancel);
    }

    protected override void OnStarted()
    {
        Listen(m_OKBtn, OnClickOKBtn);
        Listen(m_CancelBtn, OnClickCancelBtn);
        Listen(m_CloseBtn, OnClickCloseBtn);
    }

    public void ShowMultiConfirm(string title, string content, string ok, string cancel, Action? onOK, Action? onCancel)
        => Ask(new Question(title, content, ok, cancel, onOK, onCancel));

    public void ShowMultiConfirm(ESystemTextType title, string content, ESystemTextType ok, ESystemTextType cancel, Action? onOK, Action? onCancel)
        => ShowMultiConfirm(Text(title), content, Text(ok), Text(cancel), onOK, onCancel);

    public void ShowMultiConfirm(ESystemTextType title, ESystemTextType content, ESystemTextType ok, ESystemTextType cancel, Action? onOK, Action? onCancel)
        => ShowMultiConfirm(title, Text(content), ok, cancel, onOK, onCancel);

    public void ShowSingleConfirm(string title, string content, string ok, Action? onOK, Action? onCancel)
        => Ask(new Question(title, content, ok, Cancel: null, onOK, onCancel));

    public void ShowSingleConfirm(ESystemTextType title, ESystemTextType content, ESystemTextType ok, Action? onOK, Action? onCancel)
        => ShowSingleConfirm(title, Text(content), ok, onOK, onCancel);

    public void ShowSingleConfirm(ESystemTextType title, string content, ESystemTextType ok, Action? onOK, Action? onCancel)
        => ShowSingleConfirm(Text(title), content, Text(ok), onOK, onCancel);

    public void OnClickOKBtn() => Answer(m_Question?.OnOK);

    public void OnClickCancelBtn() => Answer(m_Question?.OnCancel);

    public void OnClickCloseBtn() => Answer(m_Question?.OnCancel);

    /// <summary>Shows one question at a time. The one before is shown again after the answer, unless it was the same.</summary>
    private void Ask(Question question)
    {
        if (Owner.ActiveSelf && m_Question != null)
            m_Covered.Add(m_Question);
        m_Covered.RemoveAll(question.SaysTheSame);
        Show(question);
    }

    private void Show(Question question)
    {
        m_Question = question;
        Owner.SetActive(true);
        LeaveClosedScreen();
        SetText(m_TitleText, question.Title);
        SetText(m_ContentText, question.Content);
        SetText(m_OKText, question.OK);
        SetText(m_CancelText, question.Cancel ?? "");
        m_CancelBtn.OrNull()?.Owner.SetActive(question.Cancel != null);
    }

    // The dialog is hidden before the action runs, because the action may ask the next question.
    private void Answer(Action? action)
    {
        Owner.SetActive(false);
        ReturnToScreen();
        LoginManager.SetQiutFlag(false);
        if (m_Covered.Count > 0)
        {
            Show(m_Covered[^1]);
            m_Covered.RemoveAt(m_Covered.Count - 1);
        }
        action?.Invoke();
    }

    /// <summary>
    /// Moves the dialog to a visible parent when the loading screen is closed. Otherwise the player wouldn't see the question until the loading screen is
    /// opened again.
    /// </summary>
    internal void LeaveClosedScreen()
    {
        if (Owner.IsActive || !Owner.ActiveSelf)
            return;
        var shown = Transform.Parent;
        m_LoadingScreen ??= shown;
        while (shown is { Owner.IsActive: false })
            shown = shown.Parent;
        if (shown != null)
            Transform.SetParent(shown, keepWorldPlace: false);
    }

    private void ReturnToScreen()
    {
        if (m_LoadingScreen.IsAlive())
            Transform.SetParent(m_LoadingScreen, keepWorldPlace: false);
        m_LoadingScreen = null;
    }

    private static void Listen(Button? button, Action action)
    {
        if (button.IsAlive())
            EventTriggerListener.Get(button.Owner).onClick.Add(action);
    }

    private static void SetText(Label? label, string text)
    {
        if (label.IsAlive())
            label.Text = text;
    }

    private static string Text(ESystemTextType type) => ApplicationFixedText.GetStaticString(type);
}

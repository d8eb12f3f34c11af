using Engine.UI;

namespace Client.Update;

/// <summary>The one dialog of the loading screen, in which the updater puts its questions.</summary>
public sealed class UpdateConfirmPanel : Component
{
    [Authored] private Label? m_TitleText;
    [Authored] private Label? m_ContentText;
    [Authored] private Label? m_OKText;
    [Authored] private Label? m_CancelText;
    [Authored] private Button? m_OKBtn;
    [Authored] private Button? m_CancelBtn;
    [Authored] private Button? m_CloseBtn;
    private Action? m_OnOKCallback;
    private Action? m_OnCancelCallback;
    private Transform? m_LoadingScreen;

    protected override void OnStarted()
    {
        Listen(m_OKBtn, OnClickOKBtn);
        Listen(m_CancelBtn, OnClickCancelBtn);
        Listen(m_CloseBtn, OnClickCloseBtn);
    }

    public void ShowMultiConfirm(string title, string content, string ok, string cancel, Action? onOK, Action? onCancel)
    {
        SetText(m_CancelText, cancel);
        Show(title, content, ok, hasCancel: true, onOK, onCancel);
    }

    public void ShowMultiConfirm(ESystemTextType title, string content, ESystemTextType ok, ESystemTextType cancel, Action? onOK, Action? onCancel)
        => ShowMultiConfirm(Text(title), content, Text(ok), Text(cancel), onOK, onCancel);

    public void ShowMultiConfirm(ESystemTextType title, ESystemTextType content, ESystemTextType ok, ESystemTextType cancel, Action? onOK, Action? onCancel)
        => ShowMultiConfirm(title, Text(content), ok, cancel, onOK, onCancel);

    /// <summary>With one button. The cross that closes the dialog still cancels.</summary>
    public void ShowSingleConfirm(string title, string content, string ok, Action? onOK, Action? onCancel)
        => Show(title, content, ok, hasCancel: false, onOK, onCancel);

    public void ShowSingleConfirm(ESystemTextType title, ESystemTextType content, ESystemTextType ok, Action? onOK, Action? onCancel)
        => ShowSingleConfirm(title, Text(content), ok, onOK, onCancel);

    public void ShowSingleConfirm(ESystemTextType title, string content, ESystemTextType ok, Action? onOK, Action? onCancel)
        => ShowSingleConfirm(Text(title), content, Text(ok), onOK, onCancel);

    public void OnClickOKBtn() => Answer(m_OnOKCallback);

    public void OnClickCancelBtn() => Answer(m_OnCancelCallback);

    public void OnClickCloseBtn() => Answer(m_OnCancelCallback);

    private void Show(string title, string content, string ok, bool hasCancel, Action? onOK, Action? onCancel)
    {
        Owner.SetActive(true);
        LeaveClosedScreen();
        SetText(m_TitleText, title);
        SetText(m_ContentText, content);
        SetText(m_OKText, ok);
        m_CancelBtn.OrNull()?.Owner.SetActive(hasCancel);
        m_OnOKCallback = onOK;
        m_OnCancelCallback = onCancel;
    }

    // Hidden before the action runs: the action may open the next question.
    private void Answer(Action? action)
    {
        Owner.SetActive(false);
        ReturnToScreen();
        LoginManager.SetQiutFlag(false);
        action?.Invoke();
    }

    /// <summary>During play the loading screen is closed, and a question in it would stay unseen until the next loading.</summary>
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

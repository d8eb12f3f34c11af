/*
 * Tries the updater's confirm dialog where one question meets another or the screen around it
 * closes. The tests call the click methods directly, and the callbacks note in a list what was
 * answered, in order. One dialog object serves all questions of a test, so what it shows after a
 * click depends on what was asked before and is still open.
 */
using Client.Scene;
using Client.Update;
using Engine;

namespace Tests;

public sealed class UpdateQuestionTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly UpdateConfirmPanel _dialog = new SceneObject("dialog").AddComponent<UpdateConfirmPanel>();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void AQuestionThatAnAnswerLeadsToStaysOnTheScreen()
    {
        var said = new List<string>();
        _dialog.ShowMultiConfirm("update", "newer version?", "yes", "no", () => said.Add("first yes"),
            () => _dialog.ShowSingleConfirm("space", "too little", "go on", () => said.Add("second yes"), () => said.Add("closed")));

        // The cancel callback asks the second question while this click is still being handled, so
        // hiding the dialog after the callback would lose that question.
        _dialog.OnClickCancelBtn();
        Assert.True(_dialog.Owner.IsActive);
        _dialog.OnClickCloseBtn();
        Assert.False(_dialog.Owner.IsActive);
        Assert.Equal(["closed"], said);
    }

    [Fact]
    public void AQuestionComesBackWhenTheOneThatTookItsPlaceIsAnswered()
    {
        var said = new List<string>();
        _dialog.ShowMultiConfirm("update", "a panel is damaged", "try again", "quit", () => said.Add("try again"), null);
        // Asked twice while the first question waits, yet answered once: the repeat does not queue
        // up behind itself.
        for (int change = 0; change < 2; change++)
            _dialog.ShowSingleConfirm("network", "go on by mobile?", "yes", () => said.Add("yes"), null);

        while (_dialog.Owner.IsActive)
            _dialog.OnClickOKBtn();
        Assert.Equal(["yes", "try again"], said);
    }

    [Fact]
    public void AQuestionOutlastsTheLoadingScreenInWhichItWasAsked()
    {
        var screen = new SceneObject("loading", new SceneObject("canvas").Transform).AddComponent<UILoadingPanel>();
        screen.m_UpdateConfirmPanel = _dialog;
        // As a child of the screen the dialog would vanish with it, so it has to leave while the
        // question is open and return once it is answered.
        _dialog.Transform.SetParent(screen.Transform, keepWorldPlace: false);
        _dialog.ShowSingleConfirm("update", "a panel is damaged", "try again", null, null);

        screen.CloseInternal(preload: false);
        Assert.True(_dialog.Owner.IsActive);
        _dialog.OnClickOKBtn();
        Assert.Equal((false, screen.Transform), (_dialog.Owner.ActiveSelf, _dialog.Transform.Parent));
    }
}

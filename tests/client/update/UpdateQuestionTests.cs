using Client.Update;
using Engine;

namespace Tests;

public sealed class UpdateQuestionTests : IDisposable
{
    private readonly UpdateConfirmPanel _dialog;

    public UpdateQuestionTests()
    {
        FrameLoop.Reset();
        _dialog = new SceneObject("dialog").AddComponent<UpdateConfirmPanel>();
    }

    public void Dispose() => FrameLoop.Reset();

    [Fact]
    public void A_question_that_an_answer_leads_to_stays_on_the_screen()
    {
        var said = new List<string>();
        _dialog.ShowMultiConfirm("update", "newer version?", "yes", "no", () => said.Add("first yes"),
            () => _dialog.ShowSingleConfirm("space", "too little", "go on", () => said.Add("second yes"), () => said.Add("closed")));

        _dialog.OnClickCancelBtn();
        Assert.True(_dialog.Owner.IsActive);
        _dialog.OnClickCloseBtn();
        Assert.False(_dialog.Owner.IsActive);
        Assert.Equal(["closed"], said);
    }
}

/*
 * Plays the cutscene stored in cutscenID once the walk succeeds, passing no callbacks for its
 * start, play or finish; a failed walk plays nothing.
 */
namespace Client.Movement;

/// <summary>Walks to where a cutscene plays.</summary>
public sealed class CutsceneAction : AIActionBase
{
    public int cutscenID;

    public override EAIActionType actionType => EAIActionType.EAIAction_Cutscene;

    public override void Clear()
    {
        base.Clear();
        cutscenID = 0;
    }

    public override void Execute(bool success)
    {
        if (success)
            CinemaManager.GetInstance().PlayCutscene(cutscenID, cutsceneStart: null, cutsceneStaPlay: null, cutsceneFinished: null);
    }
}

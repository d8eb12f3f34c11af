using PBProto;

namespace Client.Combat;

/// <summary>One action of a fight report. The objects are pooled, so reading a report sets every field anew.</summary>
public abstract class ZhanbaoAction
{
    private const int NoActor = -1;

    public int srcID = NoActor;

    /// <summary>The game time at which it is due; reported actions are due at once.</summary>
    public float startTime;

    public abstract EFightActionType type { get; }

    /// <summary>An action with fewer parameters is left out of its report.</summary>
    public abstract int LeastParameters { get; }

    protected CharacterEntity? caster => Fight.Character(srcID);

    /// <summary>Runs for all actions of a report before any of them is played, as does <see cref="InitAssist"/>.</summary>
    public void Initialize(PBFightAction action) => Read(new ActionParameters(action.action_param));

    public virtual void InitAssist(ZhanbaoAssistInfo? assist) { }

    public abstract void Action();

    public virtual void Clear() => (srcID, startTime) = (NoActor, 0);

    protected abstract void Read(ActionParameters parameters);

    protected static void Trace(string line) => Log.Error(line);
}

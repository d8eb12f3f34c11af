/*
 * Takes state changes for one character, by number or by EAniStateType, and keeps one StateCommand
 * for its whole life. The numeric SetState is empty, so no state changes, and CanMove permits
 * every move type.
 */
namespace Client.Combat;

/// <summary>The front of a character's animation and logic states.</summary>
[Pending("combat")]
public partial class StateManager(CharacterEntity entity)
{
    protected readonly CharacterEntity _entity = entity;

    public void SetState(int stateId, bool force = false, EAllowMoveType targetAllowMoveType = EAllowMoveType.None, float targetDuration = 0,
        bool needRePlay = false, float speed = 1, float beginTime = 0, List<ConfAnimationSpeedSet>? cfgAnimSpeedSetList = null) { }

    /// <summary>
    /// Forwards the enum's number with the other overload's defaults: no replay, speed 1 and a
    /// start at 0.
    /// </summary>
    public void SetState(EAniStateType state, bool force = false, EAllowMoveType targetAllowMoveType = EAllowMoveType.None)
        => SetState((int)state, force, targetAllowMoveType);

    public void ResetCurStateLayer() { }

    public void OnUpdate() { }

    public void Clear() { }
    public StateCommand stateCommand { get; } = new();
    public bool CanMove(EMoveStateType moveType, bool only_user) => true;
    public void InitStateInfo(ConfFSMInfo? fsmInfo) { }

    public void UpdateUpperLowerBodySpeed() { }
}

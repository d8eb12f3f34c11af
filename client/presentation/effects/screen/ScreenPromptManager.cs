/*
 * Passes requests for scene effects to one SceneFxManager and counts successive attacks for the
 * scripts. OnUpdate drives both: it advances the effects and their queue, lets the count expire
 * and reports a changed count to Lua. The other methods only alter the count, so scripts learn of
 * it at the next update.
 */
using System.Numerics;

namespace Client.Presentation;

/// <summary>Plays effects in the scene once, and counts successive attacks. The scripts show this number.</summary>
public sealed class ScreenPromptManager : Singleton<ScreenPromptManager>
{
    private const float DefaultAttackResetTime = 5;

    private readonly SceneFxManager m_SceneFxManager = new();
    private int m_AttackCount;
    /// <summary>
    /// The count last sent to Lua. Clearing doesn't touch it, so the next update still sees a
    /// difference and reports the 0.
    /// </summary>
    private int m_OldAttackCount;
    private float m_AttackResetTime;
    private double m_NextAttackResetTime;

    protected override void OnInit() => m_AttackResetTime = SettingMgr.GetInstance().common?.attack_reset_time ?? DefaultAttackResetTime;

    /// <param name="fxStr">See <see cref="FxString"/>.</param>
    /// <param name="needQueue">Whether the effect waits until no other such effect plays.</param>
    public void PlaySceneFx(string? fxStr, int entityID, bool needQueue = false) => m_SceneFxManager.PlaySceneFx(fxStr, entityID, needQueue);

    public void PlaySceneFx(string? fxStr, Transform? tran, bool needQueue = false) => m_SceneFxManager.PlaySceneFx(fxStr, tran, needQueue);

    public void PlaySceneFx(string? fxStr, Vector3 pos, bool needQueue = false) => PlaySceneFx(fxStr, pos, Vector3.Zero, needQueue);

    public void PlaySceneFx(string? fxStr, Vector3 pos, Vector3 rot, bool needQueue = false) => m_SceneFxManager.PlaySceneFx(fxStr, pos, rot, needQueue);

    public void LeaveActor(ActorInstance actor) => m_SceneFxManager.LeaveActor(actor);

    public void AddAttackCount(int num)
    {
        m_AttackCount += num;
        // Every call moves the deadline for the whole count: with 5 seconds, attacks at 10 and 13
        // expire together after 18.
        m_NextAttackResetTime = Time.Now + m_AttackResetTime;
    }

    public int GetAttackCount() => m_AttackCount;

    public void ClearAttackCount() => m_AttackCount = 0;

    public override void OnUpdate(float deltaTime)
    {
        m_SceneFxManager.Update();
        // Expiry comes before the comparison, so the 0 is reported in the same update.
        if (m_AttackCount > 0 && Time.Now > m_NextAttackResetTime)
            m_AttackCount = 0;
        // Adding 1 and then 2 between updates gives one event, with the sum.
        if (m_AttackCount == m_OldAttackCount)
            return;
        m_OldAttackCount = m_AttackCount;
        ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_ScreenMultiAttack, isImmediately: true, timeLock: 0, m_AttackCount);
    }

    public override void OnReConnect() => Clear();

    public override void Clear() => ClearAttackCount();
}

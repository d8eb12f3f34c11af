/*
 * Checks how the player's automatic fighting starts, pauses, resumes and ends. Pause puts the
 * player into the paused state, and the tests then push the time forward by calling Update on the
 * auto fight module. A pause that runs out resumes the fight, unless something ended it or the
 * scene forbids it. The fixture supplies the player and its world.
 */
using System.Numerics;
using Client.Entity;
using Client.Scene;
using Client.Script;
using static Client.Entity.UserEntity;
using static Tests.EntityFixture;

namespace Tests;

public sealed class AutoFightSwitchTests : IDisposable
{
    private readonly EntityFixture _fixture = new();

    private static UserEntity User => Entities.userEntity!;

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void APauseEndsByItselfWithANewPlaceToReturnTo()
    {
        Pause();
        User.SetPosition(5, 0, 5);
        // Even a forced reset leaves the place at zero during the pause; it is set anew only when
        // the fight resumes.
        User.ResetHangupPos(isforce: true);
        User.m_AutoFightModule.Update(1.9f);
        Assert.Equal((AutoState.ManualFromFight, false, Vector3.Zero), (User.autoState, User.IsAutoFight, User.HangupPos));

        // In total 2.1 seconds have passed, just over the 2 that Pause sets.
        User.m_AutoFightModule.Update(0.2f);
        Assert.Equal((AutoState.AutoFight, true, new Vector3(5, 0, 5)), (User.autoState, User.IsAutoFight, User.HangupPos));
    }

    [Fact]
    public void WhatEndsItEndsAPausedOneToo()
    {
        foreach (Action end in new[] { EntityManagerToLua.StopAutoFight, () => EntityManagerToLua.ItemFindPath(1, 9, 0, 9) })
        {
            Pause();
            end();
            // Five seconds would be enough to resume a pause, so a state that is still None shows
            // that the pause is really gone.
            User.m_AutoFightModule.Update(5);
            Assert.Equal((AutoState.None, false), (User.autoState, User.IsAutoFightOrManual));
        }
    }

    [Fact]
    public void ASceneThatForbidsItKeepsItOff()
    {
        GameSceneManager.s_close_auto = true;
        User.StartAutoFight(fromManual: false);
        Assert.False(User.IsAutoFightOrManual);

        // Scripts may say that it is on.
        CallHostFromLua.SetUserAutoState((int)AutoState.AutoFight);
        Assert.Equal((AutoState.None, false), (User.autoState, User.IsAutoFightOrManual));
    }

    [Fact]
    public void APauseOutlastsTheSceneThatForbidsIt()
    {
        Pause();
        GameSceneManager.s_close_auto = true;
        // The pause runs out while the ban holds, and it must neither resume nor be dropped. The
        // first update after the ban resumes it.
        User.m_AutoFightModule.Update(5);
        GameSceneManager.s_close_auto = false;
        User.m_AutoFightModule.Update(5);
        Assert.True(User.IsAutoFight);
    }

    [Fact]
    public void TheNextLifeOfAPausedAndLockedPlayerBeginsFree()
    {
        var first = User;
        first.StartAutoFight(fromManual: false);
        first.SetManualFight();
        first.SetSkillMoveLock(60);
        first.userGameState = UserGameState.PlayCutscene;
        first.enableManualOperation = false;
        first.MoveLimitModule.SetLineLimit(Vector3.Zero, Vector3.UnitX, 10, stay: false);

        // Adding the player's ID again reuses the same object, so each state set above would leak
        // into the new life if it were not cleared.
        Entities.AddEntity(UserID, EEntityType.User, Record(UserID, EEntityType.User));
        Assert.Same(first, User);
        Assert.Equal((AutoState.None, UserGameState.Normal), (User.autoState, User.userGameState));
        Assert.False(User.IsAutoFightOrManual || User.IsSkillMoveLock() || User.MoveLimitModule.IsLimit || !User.enableManualOperation);
    }

    /// <summary>
    /// The fight must be started first, because the pause is a manual fight that grew out of an
    /// automatic one. The end time is then set to 2, so that the tests can count from zero.
    /// </summary>
    private static void Pause()
    {
        User.StartAutoFight(fromManual: false);
        User.SetManualFight();
        User.m_AutoFightModule.mManualFightEndTime = 2;
    }
}

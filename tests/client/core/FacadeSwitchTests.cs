/*
 * Checks which decorations SystemSettingManager hides for other players and for the player's own
 * character. Two choices of the player and two rules of the scene are set in turn, and after each
 * step the resulting flags in EntityManager and FxManager are read back. Both managers are shared,
 * so the test ends with everything shown again.
 */
using Client.Core;
using Client.Entity;
using Solen.Common;

namespace Tests;

public sealed class FacadeSwitchTests
{
    [Fact]
    public void DecorationsHideByTwoChoicesAndTwoSceneRules()
    {
        var entities = EntityManager.GetInstance();
        // Effects and treasures have opposite flags, one disabling and one showing. An entry is
        // true only if both are hidden, so false means that at least one of them is still visible.
        var effects = FxManager.GetInstance();
        (bool Others, bool OthersFashion, bool Own, bool OwnFashion) Hidden()
            => (effects.disablePlayerFacadeFx && !entities.showQiBao, entities.disableFashion, effects.disableUserFacadeFx && !entities.showUserQiBao, entities.disable_userFashion);

        SystemSettingManager.DisableOtherFacade(true);
        Assert.Equal((true, true, false, false), Hidden());
        SystemSettingManager.DisableAllFacade(true);
        // Withdrawing the narrower choice changes nothing while the wider one holds.
        SystemSettingManager.DisableOtherFacade(false);
        Assert.Equal((true, true, true, true), Hidden());
        SystemSettingManager.DisableOtherFacade(true);
        // The choices are remembered separately: with the wider one gone, the narrower one still
        // hides the others.
        SystemSettingManager.DisableAllFacade(false);
        Assert.Equal((true, true, false, false), Hidden());
        SystemSettingManager.DisableOtherFacade(false);
        Assert.Equal((false, false, false, false), Hidden());

        // A scene hides effects and treasures, but never fashion.
        SystemSettingManager.SetTmpDisablePlayerFacade(true);
        SystemSettingManager.SetTmpDisableUserFacade(true);
        Assert.Equal((true, false, true, false), Hidden());
        SystemSettingManager.SetTmpDisablePlayerFacade(false);
        SystemSettingManager.SetTmpDisableUserFacade(false);
        Assert.Equal((false, false, false, false), Hidden());
    }
}

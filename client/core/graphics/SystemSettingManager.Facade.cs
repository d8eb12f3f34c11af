/*
 * Combines the player's two choices with two temporary switches and writes the result to FxManager
 * and EntityManager. The choices are stored apart from the temporary switches, so the flags can be
 * worked out again whenever one of them changes. HideOthers serves both choices, HideOwn only the
 * one for all decorations.
 */
namespace Client.Core;

/// <summary>
/// Hides decorations: those of other players, or all of them. Scenes may hide effects and treasures for a while whatever the player
/// has chosen; worn fashion always follows the player's choice.
/// </summary>
public sealed partial class SystemSettingManager
{
    private static bool s_DisableOtherFacade;
    private static bool s_DisableAllFacade;

    internal static bool s_TmpDisablePlayerFacade { get; private set; }

    internal static bool s_TmpDisableUserFacade { get; private set; }

    public static void DisableOtherFacade(bool disable)
    {
        s_DisableOtherFacade = disable;
        // Others may show again only when neither choice hides them: with all decorations off,
        // DisableOtherFacade(false) is stored but the others stay hidden.
        if (disable || !s_DisableAllFacade)
            HideOthers(disable);
    }

    public static void DisableAllFacade(bool disable)
    {
        s_DisableAllFacade = disable;
        HideOwn(disable);
        if (disable || !s_DisableOtherFacade)
            HideOthers(disable);
    }

    public static void SetTmpDisablePlayerFacade(bool disable)
    {
        if (s_TmpDisablePlayerFacade == disable)
            return;
        s_TmpDisablePlayerFacade = disable;
        // Runs the stored choice again, unchanged, so that the new temporary value reaches the
        // flags.
        DisableOtherFacade(s_DisableOtherFacade);
    }

    public static void SetTmpDisableUserFacade(bool disable)
    {
        if (s_TmpDisableUserFacade == disable)
            return;
        s_TmpDisableUserFacade = disable;
        DisableAllFacade(s_DisableAllFacade);
    }

    private static void HideOthers(bool disable)
    {
        bool hides = disable || s_TmpDisablePlayerFacade;
        FxManager.GetInstance().disablePlayerFacadeFx = hides;
        EntityManager.GetInstance().showQiBao = !hides;
        // Takes disable and not hides, so a temporary switch leaves fashion as chosen.
        // DisableFashion writes the same flag, and the last call decides.
        EntityManager.GetInstance().disableFashion = disable;
    }

    private static void HideOwn(bool disable)
    {
        bool hides = disable || s_TmpDisableUserFacade;
        FxManager.GetInstance().disableUserFacadeFx = hides;
        EntityManager.GetInstance().showUserQiBao = !hides;
        EntityManager.GetInstance().disable_userFashion = disable;
    }
}

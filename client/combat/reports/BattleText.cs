/*
 * Filters fight numbers in widening circles: ShowsMiss accepts whatever ConcernsUser does, and
 * ShowsHit whatever ShowsMiss does. Show applies none of these filters itself; it only needs a
 * target that exists and is visible.
 */
using PBProto;

namespace Client.Combat;

/// <summary>Shows numbers over heads, and decides which ones: only those that concern the local player's side.</summary>
internal static class BattleText
{
    public static bool ConcernsUser(int srcID, int targetID)
    {
        // The player, pet and companion count on either side of a blow, but totems only as its
        // source.
        var entities = Fight.Entities;
        return entities.IsUserOrUserPet(srcID) || entities.IsUserOrUserPet(targetID) || entities.IsUserTotem(srcID)
            || entities.IsUserCompaion(srcID) || entities.IsUserCompaion(targetID) || entities.IsUserCompanionTotem(srcID) || entities.IsShowDamageText(srcID);
    }

    /// <summary>
    /// In the EScene_ChallengeNpc scene this holds for any pair, and through it ShowsHit does too.
    /// </summary>
    public static bool ShowsMiss(int srcID, int targetID)
        => ConcernsUser(srcID, targetID) || GameSceneManager.GetInstance().curSceneType == (int)ESceneType.EScene_ChallengeNpc;

    public static bool ShowsHit(int srcID, int targetID)
    {
        var entities = Fight.Entities;
        return ShowsMiss(srcID, targetID) || entities.IsUserPetTotem(srcID) || entities.IsUserWingman(srcID) || entities.IsUserWingman(targetID)
            || entities.IsWardrobeEntity(srcID) || ClientZhanbaoManager.GetInstance().CheckSkillReportNpc(srcID);
    }

    /// <summary>Shows a number over somebody, if the player can see them.</summary>
    public static void Show(int srcID, int targetID, EFightDamageType type, long amount, int style = 0, string screenEffect = "",
        long absorb = 0, int buffEffect = 0)
    {
        if (Fight.Entities.GetEntity(targetID) is { IsVisible: true })
            HeadInfoManager.GetInstance().ShowHeadInfo(srcID, targetID, (int)type, amount, style, screenEffect, absorb, buffEffect, specialId: 0);
    }
}

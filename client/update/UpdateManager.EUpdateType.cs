/*
 * Names the steps that callers pass to ShowUIInfo, which maps each one to a line of text or a
 * question. The member also decides which arguments must follow and in what order, because they
 * are untyped and read by position.
 */
namespace Client.Update;

public sealed partial class UpdateManager
{
    /// <summary>What the updater tells or asks the player.</summary>
    public enum EUpdateType
    {
        EUpdate_Install = 1,
        EUpdate_RecommendUpdate = 2,
        EUpdate_ForceUpdate = 3,
        EUpdate_App = 4,
        EUpdate_AppFailed = 5,
        EUpdate_CheckResUpdate = 6,
        EUpdate_CheckResComplete = 7,
        EUpdate_UpdateRes = 8,
        EUpdate_SpaceNotEnough = 9,
        EUpdate_ResSizeWarn = 10,
        EUpdate_ResFailed = 11,
        EUpdate_End = 12,
        EUpdate_MiniSel = 13,
        EUpdate_MiniSpaceNotEnough = 14,
        /// <summary>
        /// For this member and the next, the caller brings the title, content and button texts as
        /// strings. The other questions take their titles from the fixed texts.
        /// </summary>
        EUpdate_CommonSingle = 15,
        EUpdate_CommonMulti = 16,
        EUpdate_RecommendInstall = 17,
        EUpdate_CheckConfResUpdate = 18,
        EUpdate_UpdateConfRes = 19,
        EUpdate_ConfResFailed = 20,
        EUpdate_ConfEnd = 21,
        EUpdate_PublishInfoFailed = 22,
        EUpdate_CopySpaceNotEnough = 23,
        EUpdate_CheckAppUpdate = 24,
        EUpdate_MiniError = 25,
        EUpdate_ResUpdateInfoFailed = 26,
        EUpdate_PublishUrlInfoFailed = 27,
        EUpdate_PublishQianYi = 28,
        EUpdate_CheckPublishInfo = 29,
        EUpdate_UpdateDiffPack = 30,
        EUpdate_DiffPackFailed = 31,
        EUpdate_DiffPackEnd = 32,
        EUpdate_MultiProcessWarn = 33,
        EUpdate_MultiProcessWarn1 = 34,
    }
}

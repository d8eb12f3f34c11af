/*
 * Defines the two kinds of resource update and the negative codes that explain a failure. The
 * dialogs turn a code into a message and, for some failures, a suggested button.
 */
namespace Client.Update;

public sealed partial class UpdateManager
{
    /// <summary>Whether an update downloads bundles or configuration data.</summary>
    public enum EUpdateResType
    {
        EUpdateRes_Develop = 1,
        EUpdateRes_Conf = 2,
    }

    /// <summary>Why a step of the update has failed. 0 is success.</summary>
    public static class ErrorMsgCodeDefine
    {
        public const int ERR_DOWNLOAD_FILELIST_TIMEOUT = -1;
        public const int ERR_DOWNLOAD_FILELIST = -2;
        public const int ERR_LOAD_FILELIST = -3;
        /// <summary>
        /// Has no message of its own, so ResFailure answers it with the general failure.
        /// </summary>
        public const int ERR_DOWNLOAD_RES = -4;
        /// <summary>
        /// Recognised by ResFailure, ConfFailure and ShowUpdateDiffPackFailPanel alike.
        /// </summary>
        public const int ERR_DOWNLOAD_NETWORK = -5;
        public const int ERR_DOWNLOAD_FILELIST1_TIMEOUT = -6;
        public const int ERR_DOWNLOAD_FILELIST1 = -7;
        public const int ERR_LOAD_FILELIST1 = -8;
        public const int ERR_DOWNLOAD_CONF_FILELIST_TIMEOUT = -9;
        public const int ERR_DOWNLOAD_CONF_FILELIST = -10;
        public const int ERR_LOAD_CONF_FILELIST = -11;
    }
}

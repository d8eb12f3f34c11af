/*
 * Works out, by bundle name, how one list of bundles differs from another. GetDiff, GetMiniDiff
 * and GetStreamingAssetsDiff also check which files exist on the device or in the package, whereas
 * Compare and CompareMini look at the lists alone and fill a FileListDifferenceData. Lookups go
 * through GetBundleInfoDic, so the last entry counts when a name occurs twice. GetDiff and
 * GetStreamingAssetsDiff also change entries of the lists passed to them.
 */
namespace Client.Resource;

// Compares lists of files and finds which files must be downloaded or removed.
public sealed partial class FileList
{
    /// <summary>
    /// Compared as a case-sensitive prefix, so a longer name that starts with it matches too.
    /// </summary>
    private const string NeverInPackage = "conf_data";

    /// <summary>Lists the bundles that this device must download and remove to have the same as the server, and updates the local list.</summary>
    public static void GetDiff(List<BundleInfo>? downloadList, List<BundleInfo>? removeList, List<BundleInfo>? local, List<BundleInfo>? server)
    {
        if (downloadList == null || removeList == null)
            return;
        downloadList.Clear();
        removeList.Clear();
        if (local == null || server == null)
            return;

        var localByName = GetBundleInfoDic(local)!;
        foreach (var wanted in server)
        {
            if (wanted == null)
                continue;
            // Matching checksums aren't enough: a bundle whose file is gone from the place its
            // entry names is downloaded again. Under Update_CRCANDMD5 an entry still counts as
            // equal if just one checksum differs, so the server's values are copied. For example,
            // CRC 5 with MD5 "a" against CRC 5 with MD5 "b" downloads nothing, and the local MD5
            // becomes "b".
            if (localByName.TryGetValue(wanted.bundleName, out var own) && BundleInfo.Equals(FileListUtils.s_updateMode, own, wanted) && IsWhereItSays(own))
                (own.crc, own.md5) = (wanted.crc, wanted.md5);
            else
                downloadList.Add(wanted);
        }

        var serverByName = GetBundleInfoDic(server)!;
        // Runs backwards because RemoveAt shifts the later entries down; going forwards would skip
        // the one after each removal. Null entries stay in the local list.
        for (int i = local.Count - 1; i >= 0; i--)
        {
            if (local[i] is not { } own || serverByName.ContainsKey(own.bundleName))
                continue;
            removeList.Add(own);
            local.RemoveAt(i);
        }
    }

    /// <summary>Lists the bundles that are not on this device at all, whatever their version.</summary>
    public static void GetMiniDiff(List<BundleInfo>? downloadList, List<BundleInfo>? local, List<BundleInfo>? server)
    {
        downloadList?.Clear();
        if (downloadList == null || local == null || server == null)
            return;
        var localByName = GetBundleInfoDic(local)!;
        foreach (var wanted in server)
        {
            if (wanted == null)
                continue;
            // A listed bundle must be in the place its entry names. An unlisted one may be in
            // either the client's own data or the package.
            bool isThere = localByName.TryGetValue(wanted.bundleName, out var own)
                ? IsWhereItSays(own)
                : FindLocalFile(wanted.bundleName) || FindStreamFile(wanted.bundleName);
            if (!isThere)
                downloadList.Add(wanted);
        }
    }

    /// <summary>
    /// Lists the entries that the local list must take over from a new package. Returns true if the package lacks some bundles of its own list.
    /// </summary>
    public static bool GetStreamingAssetsDiff(List<BundleInfo>? updateList, ref FileList? local, FileList? package)
    {
        if (package == null || updateList == null)
            return true;
        // From here on the caller has a list even if it passed null, because the parameter is a
        // reference.
        local ??= new FileList();
        updateList.Clear();
        if (package.m_FileList == null)
            return true;

        bool lacksSome = false;
        var localByName = GetBundleInfoDic(local.m_FileList)!;
        foreach (var info in package.m_FileList)
        {
            if (info == null)
                continue;
            info.stream = !info.bundleName.StartsWith(NeverInPackage, StringComparison.Ordinal);
            if (!FindStreamFile(info.bundleName))
            {
                info.stream = false;
                lacksSome = true;
                // The package lacks the file. If the device already has an entry, that entry keeps
                // its checksums and is just marked as not in the package, so later checks look in
                // the client's own folder. Otherwise the package's entry is taken over with the
                // same mark.
                if (localByName.TryGetValue(info.bundleName, out var own))
                {
                    own.stream = false;
                    continue;
                }
            }
            updateList.Add(info);
        }
        return lacksSome;
    }

    /// <summary>Returns the differences between two builds.</summary>
    /// <param name="remove_old">Whether bundles that only the older build had are left out.</param>
    public static FileListDifferenceData Compare(FileList? newer, FileList? older, bool remove_old, BundleUpdateMode mode)
    {
        var difference = new FileListDifferenceData();
        if (newer == null)
            return difference;
        if (older == null)
        {
            AddAll(difference, newer);
            return difference;
        }

        var olderByName = GetBundleInfoDic(older.m_FileList)!;
        foreach (var info in newer.m_FileList)
            if (!string.IsNullOrEmpty(info?.bundleName))
                Sort(info, olderByName, mode, difference);
        if (!remove_old)
            AddGone(difference, newer, older);
        return difference;
    }

    /// <summary>Does the same for builds whose packages contain only some of the bundles. Bundles that both packages contain are left out.</summary>
    public static FileListDifferenceData CompareMini(FileList? newer, FileList? newerMini, FileList? older, FileList? olderMini, bool remove_old, BundleUpdateMode mode)
    {
        var difference = new FileListDifferenceData();
        if (newer == null || newerMini == null)
            return difference;
        if (older == null)
        {
            AddAll(difference, newer);
            return difference;
        }

        var olderByName = GetBundleInfoDic(older.m_FileList)!;
        var inNewerMini = GetBundleInfoDic(newerMini.m_FileList)!;
        // Without an older package the lookup is empty, so no bundle counts as packed before.
        var inOlderMini = GetBundleInfoDic(olderMini?.m_FileList) ?? [];
        foreach (var info in newer.m_FileList)
        {
            if (string.IsNullOrEmpty(info?.bundleName))
                continue;
            bool isInNewer = inNewerMini.ContainsKey(info.bundleName);
            // A bundle that left the package counts as added, even if its content is unchanged.
            // One in neither package is sorted as in Compare. One that is newly packed is sorted
            // if the older build had it, and skipped if it is new to the build, since it comes
            // with the package.
            if (inOlderMini.ContainsKey(info.bundleName))
            {
                if (!isInNewer)
                    difference.addList.Add(info);
            }
            else if (!isInNewer || olderByName.ContainsKey(info.bundleName))
                Sort(info, olderByName, mode, difference);
        }
        if (!remove_old)
            AddGone(difference, newer, older);
        return difference;
    }

    private static void AddAll(FileListDifferenceData difference, FileList newer)
        => difference.addList.AddRange(newer.m_FileList.Where(info => info != null).Distinct());

    /// <summary>
    /// Puts the entry into at most one list: added if the older build lacks the name, modified if
    /// the mode finds the checksums different. Unchanged entries go nowhere.
    /// </summary>
    private static void Sort(BundleInfo info, Dictionary<string, BundleInfo> olderByName, BundleUpdateMode mode, FileListDifferenceData difference)
    {
        if (!olderByName.TryGetValue(info.bundleName, out var old))
            difference.addList.Add(info);
        else if (!BundleInfo.Equals(mode, info, old))
            difference.modifiyList.Add(info);
    }

    /// <summary>
    /// Goes by the full lists of both builds, so a bundle that merely left the package isn't
    /// reported as deleted.
    /// </summary>
    private static void AddGone(FileListDifferenceData difference, FileList newer, FileList older)
    {
        var newerByName = GetBundleInfoDic(newer.m_FileList)!;
        foreach (var info in older.m_FileList)
            if (!string.IsNullOrEmpty(info?.bundleName) && !newerByName.ContainsKey(info.bundleName))
                difference.deleteList.Add(info);
    }
}

/*
 * Holds the added, modified and deleted bundles that FileList's comparisons fill in, and turns
 * them into a readable summary. Sizes are summed from the lists at each read, so they follow later
 * changes.
 */
using System.Globalization;

namespace Client.Resource;

/// <summary>What changed from one build to the next.</summary>
public sealed class FileListDifferenceData
{
    private const float BytesPerKilo = 1024;

    public List<BundleInfo> addList = [];
    public List<BundleInfo> modifiyList = [];
    public List<BundleInfo> deleteList = [];

    public long add_size => FileList.GetListSize(addList);
    public long modifiy_size => FileList.GetListSize(modifiyList);
    public long delete_size => FileList.GetListSize(deleteList);

    public string strInfo
        => $"本地打包较上次需要更新{Size2String(add_size + modifiy_size)} （增加：{Size2String(add_size)}，改变：{Size2String(modifiy_size)}，删除：{Size2String(delete_size)}）";

    /// <summary>
    /// The float divisor keeps the fraction: 1572864 bytes give "1.50MB", while 5000 bytes round to
    /// "0.00MB".
    /// </summary>
    public static string Size2String(long size) => (size / BytesPerKilo / BytesPerKilo).ToString("0.00", CultureInfo.InvariantCulture) + "MB";

    public override string ToString()
        => $"本地打包较上次需要更新{Size2String(add_size + modifiy_size)}\n其中：\n增加：{Size2String(add_size)}\n改变：{Size2String(modifiy_size)}\n删除：{Size2String(delete_size)}";
}

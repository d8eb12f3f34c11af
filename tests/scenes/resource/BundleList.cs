/*
 * Draws a window with a fixed set of rows and fills it from the resource processor's list. The
 * constructor makes the controls once, and Show rewrites them at each call, so it can run every
 * frame without creating new ones.
 */
using Client.Resource;
using Engine;
using Engine.UI;
using Sample.Theme;

namespace Watched.Resource;

/// <summary>Lists the bundles that are open or loading, each with its state and a mark for every task that holds it.</summary>
internal sealed class BundleList
{
    /// <summary>
    /// The 27 rows of 21 end at 40 + 567 = 607; the summary begins at 613 and still fits into the
    /// window's height of 660.
    /// </summary>
    private const int Rows = 27;
    private const int RowHeight = 21;
    private const float Width = 420;

    private readonly (Label Name, Label Holders, Image Mark)[] _rows = new (Label, Label, Image)[Rows];
    private readonly Label _summary;
    private readonly List<AssetResource> _shown = [];

    public BundleList(Transform parent)
    {
        var window = ThemeControls.Window(parent, "书库 Bundles", 842, 40, Width, 660, "panel-ink");
        for (int i = 0; i < Rows; i++)
        {
            float y = 40 + i * RowHeight;
            var mark = ThemeControls.Box(window, "Mark", 18, y + 5, 10, 10).Owner.AddComponent<Image>();
            var name = ThemeControls.Text(window, "", 38, y, 270, RowHeight, 13, ThemeColors.TextLight);
            var holders = ThemeControls.Text(window, "", 310, y, 95, RowHeight, 13, ThemeColors.GoldLight);
            _rows[i] = (name, holders, mark);
        }
        _summary = ThemeControls.Text(window, "", 18, 40 + Rows * RowHeight + 6, Width - 36, 24, 14, ThemeColors.JadeLight);
    }

    public void Show(RandomUser user)
    {
        _shown.Clear();
        foreach (var resource in ResourceProcessor.GetInstance().resources)
            if (resource.resStateType >= EResStateType.EResState_Loading && !resource.isInvalid)
                _shown.Add(resource);

        for (int i = 0; i < Rows; i++)
            ShowRow(_rows[i], i < _shown.Count ? _shown[i] : null);
        _summary.Text = $"{_shown.Count} open · {user.HeldCount} things in use · {user.Asked} asked for";
    }

    private static void ShowRow((Label Name, Label Holders, Image Mark) row, AssetResource? resource)
    {
        row.Mark.Owner.SetActive(resource != null);
        if (resource == null)
        {
            row.Name.Text = row.Holders.Text = "";
            return;
        }
        row.Name.Text = resource.ResourceKey.Replace("prefab/", "").Replace(".bundle", "");
        row.Name.Color = resource.refCount > 0 ? ThemeColors.TextLight : ThemeColors.InkMist;
        // Eight holders give eight dots, nine give "× 9", which keeps the text within its column.
        // The count must not be negative, or new string throws.
        row.Holders.Text = resource.refCount > 8 ? $"× {resource.refCount}" : new string('●', resource.refCount);
        row.Mark.Color = resource.resStateType switch
        {
            EResStateType.EResState_Loaded => ThemeColors.JadeLight,
            EResStateType.EResState_Related => ThemeColors.Azure,
            _ => ThemeColors.Cinnabar,
        };
    }
}

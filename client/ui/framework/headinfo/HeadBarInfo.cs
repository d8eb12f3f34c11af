namespace Client.UI;

/// <summary>How one kind of battle text is shown.</summary>
public sealed class HeadBarInfo
{
    /// <summary>Show types from this number on show their text at once; those below show it piece by piece.</summary>
    public const int FirstWholeTextType = 10;

    public int m_ShowType;
    public string m_Style = "StyleNotFound";
    public StyleInfo? m_StyleInfo;
    public int m_HeadInfoType;
    public bool m_IsFollowUser = true;

    /// <summary>The clips of the whole item, of each piece and of the icon.</summary>
    public string m_AnimClipName = "", m_SingleAnimClipName = "", m_SingleIconAnimClipName = "";

    /// <summary>Seconds between two pieces, and from the icon to the first.</summary>
    public float m_PlaySingleTextAnimInterval;

    public string m_SpriteName = "";
    public int m_IconWidth, m_IconHeight, m_IconOffsetX, m_IconOffsetY;

    /// <summary>The range of the random offset on the screen canvas.</summary>
    public float m_UIXOffsetMin, m_UIXOffsetMax, m_UIYOffsetMin, m_UIYOffsetMax;

    /// <summary>
    /// The formats for damage of which nothing, all or a part was absorbed. {0} is <see cref="m_DamagerName"/>,
    /// {1} the damage, {2} the absorbed part.
    /// </summary>
    public string m_DamageFormat = "", m_AbsorbFormat = "", m_DamageAbsorbFormat = "";
    public string m_DamagerName = "";

    public static HeadBarInfo Of(ConfHeadInfo row)
    {
        var rule = new HeadBarInfo
        {
            m_ShowType = row.show_type,
            m_Style = row.style,
            m_StyleInfo = StyleConfigManager.GetInstance().GetStyleInfo(row.style),
            m_HeadInfoType = row.head_info_type,
            m_IsFollowUser = row.followUser,
            m_AnimClipName = row.anim,
            m_SingleAnimClipName = row.single_show_anim,
            m_SingleIconAnimClipName = row.single_icon_anim,
            m_PlaySingleTextAnimInterval = row.single_show_interval,
            m_UIXOffsetMin = row.ui_x_offset_min,
            m_UIXOffsetMax = row.ui_x_offset_max,
            m_UIYOffsetMin = row.ui_y_offset_min,
            m_UIYOffsetMax = row.ui_y_offset_max,
            m_DamagerName = row.damage_name,
            m_DamageFormat = row.damage_format,
            m_AbsorbFormat = row.absorb_format,
            m_DamageAbsorbFormat = row.damage_absorb_format,
        };
        if (row.icon.Split(':') is [_, var sprite, var width, var height, var x, var y])
        {
            rule.m_SpriteName = sprite;
            (rule.m_IconWidth, rule.m_IconHeight) = (NumberOf(width), NumberOf(height));
            (rule.m_IconOffsetX, rule.m_IconOffsetY) = (NumberOf(x), NumberOf(y));
        }
        return rule;
    }

    private static int NumberOf(string text) => int.TryParse(text, out int number) ? number : 0;
}

using Client.Config;
using Engine;

namespace Solen.Common.Config;

public partial class CfgSkillExpressSheet
{
    private Color32? m_RealHurtHitColor;

    /// <summary>The tint of a hit target, computed on the first read and then kept.</summary>
    public Color32 real_hurt_hit_color => m_RealHurtHitColor ??= CfgUtils.str2Color(hurt_hit_color);
}

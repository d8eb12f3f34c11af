/*
 * Fetches the character documents by name on first use and answers from them for templates,
 * genders, body scales, default fashions and the birth scene. Most lookups start at the template,
 * which is chosen by the low byte of the occupation, and narrow down from there, passing null
 * along when a step finds nothing. ClearConfig drops the role template and creation documents, so
 * their next use fetches them again.
 */
using PBProto;

namespace Client.Config;

/// <summary>Answers what the configuration says about the players' characters.</summary>
public sealed partial class PlayerConfigManager : SingletonBase<PlayerConfigManager>
{
    private const float DefaultShadowFactor = 0.8f;
    private const int StyleMask = 0xFF;

    private CfgPlayerTempleteConfig? m_RoleTempleteConfig;
    private CfgCreatePlayerConfig? m_CreatePlayerConfig;
    private CfgFaceExpressionConfig? m_FaceExpressionConfig;

    /// <summary>
    /// A null result is not remembered, so a document that could not be had is asked for again at
    /// the next access.
    /// </summary>
    private CfgPlayerTempleteConfig? RoleTemplates => m_RoleTempleteConfig ??= Fetch<CfgPlayerTempleteConfig>("role_templete_cfg");

    private CfgCreatePlayerConfig? RoleCreation => m_CreatePlayerConfig ??= Fetch<CfgCreatePlayerConfig>("chuangjue");

    private CfgFaceExpressionConfig? FaceExpressions => m_FaceExpressionConfig ??= Fetch<CfgFaceExpressionConfig>("face_expression_config");

    public CfgDefFashionInfos? cfgDefFashions => RoleTemplates?.def_fashions;

    public float shadowFactor => RoleTemplates?.shadow_factor ?? DefaultShadowFactor;

    public void ClearConfig()
    {
        m_RoleTempleteConfig = null;
        m_CreatePlayerConfig = null;
    }

    /// <summary>The low byte of an occupation is its style.</summary>
    public CfgPlayerTemplete? GetCfgPlayerTemplate(int occupation) => RoleTemplates?.player_info.Find(template => template.style == (occupation & StyleMask));

    public CfgPlayerGenderInfo? GetCfgPlayerGenderInfo(int occupation, int gender) => GetCfgPlayerGenderInfo(GetCfgPlayerTemplate(occupation), gender);

    public CfgPlayerGenderInfo? GetCfgPlayerGenderInfo(CfgPlayerTemplete? template, int gender) => template?.gender_info.Find(info => info.gender == gender);

    public CfgPlayerControlInfo? GetCfgPlayerControlInfo(int occupation, int gender) => GetCfgPlayerGenderInfo(occupation, gender)?.control_info;

    /// <summary>Where a body part's scale stands between its smallest (0) and largest (1).</summary>
    public float CalcPartBoneScaleOffset(int occupation, int partType, float scale)
    {
        // Without a template the range is unknown, and the middle of the scale is given.
        if (GetCfgPlayerTemplate(occupation) is not { } template)
            return 0.5f;
        // Only the low byte of partType selects the part. The test of min against max also keeps
        // the division below from a zero or negative range.
        if (template.figure.Find(figure => figure.part_index == (partType & StyleMask)) is not { } part || scale < part.min || part.min >= part.max)
            return 0;
        // With min 0.5 and max 1.5 a scale of 1.25 gives 0.75, and a scale of 2 is cut to 1.
        return Math.Min((scale - part.min) / (part.max - part.min), 1);
    }

    public PBRoleFashionShow GetPBRoleFashionView()
    {
        // Built anew on each call, so a caller may change the result; without default fashions it
        // is an empty view.
        var view = new PBRoleFashionShow();
        foreach (var fashion in cfgDefFashions?.fashion ?? [])
            view.show_data.Add(new PBFashionShowData { id = fashion.id });
        return view;
    }

    public int GetCfgPlayerBornSceneID() => RoleTemplates?.born_info?.born_scene ?? 0;

    private static T? Fetch<T>(string name) where T : WireRecord => XmlCfgManager.GetInstance().GetXmlConfigByName<T>(name);
}

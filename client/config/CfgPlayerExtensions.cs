namespace Client.Config;

/// <summary>Helpers for player and colour records.</summary>
public static class CfgPlayerExtensions
{
    public static CfgPlayerGenderInfo? GetCfgPlayerGenderInfo(this CfgPlayerTemplete? template, int gender)
        => PlayerConfigManager.GetInstance().GetCfgPlayerGenderInfo(template, gender);

    /// <summary>A colour of a model's material, from parts of 0 to 255.</summary>
    public static CharacterColorInfo? GetInfo(this CfgCreatureArtColorInfo? info)
    {
        if (info == null)
            return null;
        return new CharacterColorInfo
        {
            propertyName = info.property_name,
            color = new Color(Part(info.color_r), Part(info.color_g), Part(info.color_b), Part(info.color_a)),
        };

        static float Part(int value) => Math.Clamp(value, 0, 255) / 255f;
    }
}

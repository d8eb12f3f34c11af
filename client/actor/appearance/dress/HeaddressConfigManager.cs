using System.Numerics;
using PBProto;

namespace Client.Actor;

/// <summary>Looks up the headdress that an occupation wears by default, and where a headdress sits on each hair style.</summary>
public sealed class HeaddressConfigManager : SingletonBase<HeaddressConfigManager>
{
    private CfgHeaddressConfig? m_CfgHeadHressConfig;

    public CfgHeaddressConfig? cfgHeadHressConfig
        => m_CfgHeadHressConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgHeaddressConfig>("headdress_config");

    public int GetDefaultHeadDressIDByOcc(int occ) => DefaultOf(occ)?.id ?? 0;

    /// <summary>The document's common offset only counts while it has no defaults for single occupations.</summary>
    public Vector3 GetDefaultHeadDressOffsetByOcc(int occ)
        => cfgHeadHressConfig is { occ_default.Count: 0 } config ? config.Offset : DefaultOf(occ)?.Offset ?? Vector3.Zero;

    /// <summary>For the hair that is worn, or else the occupation's default.</summary>
    public Vector3 GetHeaddressOffset(CfgHeaddressSheet? sheet, PBRoleFashionShow? fashion, int occ)
        => GetHeaddressOffsetByHair(sheet, fashion, occ, out var offset) ? offset : GetDefaultHeadDressOffsetByOcc(occ);

    public bool GetHeaddressOffsetByHair(CfgHeaddressSheet? sheet, PBRoleFashionShow? fashion, int occ, out Vector3 offset)
    {
        var hair = fashion?.show_data.Find(static worn => FashionShowExtend.GetActorElementType(worn) == EActorElementType.EActorElement_Hair);
        return GetHeaddressOffsetByHairID(sheet, hair?.id ?? 0, occ, out offset);
    }

    public bool GetHeaddressOffsetByHairID(CfgHeaddressSheet? sheet, int hairID, int occ, out Vector3 offset)
    {
        var found = hairID == 0
            ? null
            : sheet?.hair_offset.Where(entry => entry.hair == hairID).SelectMany(static entry => entry.occ_offset).FirstOrDefault(entry => entry.occ == occ);
        offset = found?.Offset ?? Vector3.Zero;
        return found != null;
    }

    private CfgOccHeaddressDefault? DefaultOf(int occ) => cfgHeadHressConfig?.occ_default.Find(entry => entry.occ == occ);
}

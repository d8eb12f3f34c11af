using System.Numerics;
using PBProto;

namespace Client.Entity;

// The effect of a married couple that wears the same suit and stands close together.
public partial class PlayerEntity
{
    public static bool enableUpdateFashionCoupleAfx;

    /// <summary>The effect that is attached now; 0 for none.</summary>
    private int m_FashionCoupleAfxId;

    public PBFashionShowData? GetFashionByPosType(EFashionPosType posType)
    {
        if (playerFashionShow is not { } look)
            return null;

        foreach (var fashion in look.show_data)
        {
            if (FashionShowExtend.IsFashionPosType(fashion, posType))
                return fashion;
        }

        return null;
    }

    /// <summary>The dress, unless it belongs with a head that is not worn.</summary>
    public PBFashionShowData? GetSuitDress()
    {
        var dress = GetFashionByPosType(EFashionPosType.EFashionPos_Dress);
        int head = FashionShowExtend.GetFashionLinkHeaddress(dress, Occupation, Gender);
        return head == 0 || GetFashionByPosType(EFashionPosType.EFashionPos_Head)?.id == head ? dress : null;
    }

    public PlayerEntity? GetMarryPlayer()
        => pbRoleMainData?.marry_data is { partener_id: not 0 } marriage ? EntityManager.GetInstance().GetPlayerEntityByRoleID(marriage.partener_id) : null;

    /// <summary>The effect that should be attached now. It ends further apart than it begins, so that it does not flicker.</summary>
    public int GetFashionCoupleAfx()
    {
        if (GetMarryPlayer() is not { } partner || GetSuitDress() is not { } suit || partner.GetSuitDress()?.id != suit.id)
            return 0;
        if (FashionShowExtend.GetFashionCoupleAfx(suit) is not { afx_id: not 0 } row)
            return 0;

        float reach = m_FashionCoupleAfxId != 0 ? row.hide_distance : row.show_distance;
        return Vector3.DistanceSquared(m_Pos, partner.position) <= reach * reach ? row.afx_id : 0;
    }

    public void UpdateFashionCoupleAfx()
    {
        if (Time.Frame % EntityManager.PeriodicCheckFrames != 0)
            return;

        int wanted = GetFashionCoupleAfx();
        if (wanted == m_FashionCoupleAfxId)
            return;

        RemoveAttachFxByID(m_FashionCoupleAfxId);
        AddAttachFx(wanted, OwnFxType);
        m_FashionCoupleAfxId = wanted;
    }
}

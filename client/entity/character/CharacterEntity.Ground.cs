using System.Numerics;
using PBProto;

namespace Client.Entity;

// What other code asks about the ground under the character, and what differs between the kinds of characters. The ground module does the work.
public abstract partial class CharacterEntity
{
    /// <summary>Scratch for ground queries on the main thread.</summary>
    public static Ray s_Ray;

    // 0 until they are first read.
    protected float m_SwimInWaterHeight;
    protected float m_SwimOutWaterHeight;

    public bool updateHeight { get => m_GroundModule.updateHeight; set => m_GroundModule.updateHeight = value; }

    public bool is_indoors => m_GroundModule.is_indoors;

    public Vector3 ground_normal => m_GroundModule.ground_normal;

    public bool is_inwater => m_GroundModule.is_inwater;

    public bool m_IsSwim => m_GroundModule.is_swim;

    public bool is_swim { get => m_GroundModule.is_swim; set => m_GroundModule.is_swim = value; }

    public bool mInMobileGround => m_GroundModule.mInMobileGround;

    public bool inMobileGround => mInMobileGround;

    public int m_ElevatarId => m_GroundModule.m_ElevatarId;

    /// <summary>How many metres of water make it swim.</summary>
    public virtual float swim_in_water_height
        => m_SwimInWaterHeight != 0 ? m_SwimInWaterHeight : m_SwimInWaterHeight = SettingMgr.GetInstance().swim_water_height;

    /// <summary>Below how many metres of water it stands again.</summary>
    public virtual float swim_out_water_height
        => m_SwimOutWaterHeight != 0 ? m_SwimOutWaterHeight : m_SwimOutWaterHeight = SettingMgr.GetInstance().swim_water_height;

    public virtual int swim_sta_afx => 0;

    internal virtual int GroundMask => Zk_Utils.ComputePosHeightMask;

    /// <summary>False for what floats at the height that the server gave.</summary>
    public virtual bool FixHeight() => true;

    public virtual string GetWaterGroundTagByHeight(float water_height) => "";

    public float GetPositionHeight(bool getTag, out string tag, out Transform? ground_tran)
        => m_GroundModule.GetPositionHeight(getTag, out tag, out ground_tran);

    public float GetPlayerPositionHeight(bool containWater, bool getTag, out string tag, out Transform? ground_tran)
        => m_GroundModule.GetPlayerPositionHeight(containWater, getTag, out tag, out ground_tran);

    public void CheckMoveGround(out string zoneTag) => m_GroundModule.CheckMoveGround(out zoneTag);

    public void SetInMobileGround(bool inMobileGround, Transform? groundTran) => m_GroundModule.SetInMobileGround(inMobileGround, groundTran);

    public void SetForceInMobileGround(bool inMobileGround, Transform? groundTran) => m_GroundModule.SetForceInMobileGround(inMobileGround, groundTran);

    /// <summary>What another client says of its character. The first number tells whether it swims.</summary>
    public void OnClientDataChange(PBEntityClientData? client_data)
    {
        if (m_PBEntityData == null)
            return;

        m_PBEntityData.client_data = client_data;
        if (client_data?.data is [int swims, ..])
            is_swim = swims == 1;
    }
}

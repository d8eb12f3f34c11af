using PBProto;

namespace Client.Entity;

/// <summary>
/// A two-person action that the scripts have put a character into: who takes part, and the states that flight has meanwhile. Made for the first one.
/// </summary>
public sealed class PairActionModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public int m_DongzuoID;
    public int m_DongzuoSrcID;
    public int m_DongzuoTarID;

    // -1 takes the configured state.
    public int m_FlyUpState = CharacterEntity.NoState;
    public int m_DropState = CharacterEntity.NoState;
    public int m_DropUpState = CharacterEntity.NoState;
    public int m_GlidingState = CharacterEntity.NoState;

    /// <summary>Such an action forbids jumping, leaping, fly skills and casting.</summary>
    public bool IsSpecialDongzuo()
        => m_DongzuoID != 0 && SheetCfgManager.GetInstance().GetSheetConfigByID<CfgDongZuoSheet>(m_DongzuoID)?.dongzuo_type == EDongZuoType.EDongZuo_Speical;

    public void SetDongzuoData(int dongzuo_id, int src_id, int tar_id) => (m_DongzuoID, m_DongzuoSrcID, m_DongzuoTarID) = (dongzuo_id, src_id, tar_id);

    public void SetDongzuoFlyState(int fly_up_state, int drop_state, int drop_up_state, int gliding_state)
        => (m_FlyUpState, m_DropState, m_DropUpState, m_GlidingState) = (fly_up_state, drop_state, drop_up_state, gliding_state);

    public void Clear()
    {
        SetDongzuoData(0, 0, 0);
        SetDongzuoFlyState(CharacterEntity.NoState, CharacterEntity.NoState, CharacterEntity.NoState, CharacterEntity.NoState);
    }
}

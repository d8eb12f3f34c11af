/*
 * Passes footprint effects on to their module and keeps the ids of the leaping and riding effects.
 * Setting one of these ids also exchanges the effect that is showing, through ExchangeAttachFx
 * during a leap or through the mount module for a ride.
 */
using PBProto;

namespace Client.Entity;

// The effects of a player that runs, leaps or rides. The scripts choose them.
public partial class PlayerEntity
{
    public int m_QingGongFxId;
    public int m_RideFxId;

    public ConfAnimationFxSet? footprintFxSet { set => UpdateFootprintFx(value); }

    public int attachFootprintFxId { set => UpdateAttachFootprintFx(value); }

    /// <summary>0 for the effect that everybody has.</summary>
    public int qinggongFxId
    {
        get => m_QingGongFxId;
        set
        {
            // GetQingGongMoveFxId is asked before and after the field changes, because the field
            // may hold 0 while a shared effect is playing. Outside a leap the id is just stored.
            int before = GetQingGongMoveFxId();
            m_QingGongFxId = value;
            if (m_QingGongMoveType != EQingGongType.EQingGong_None)
                ExchangeAttachFx(before, GetQingGongMoveFxId());
        }
    }

    public int rideFxId
    {
        get => m_RideFxId;
        set
        {
            if (value == m_RideFxId)
                return;
            m_RideFxId = value;
            m_MountModule?.ShowRideEffect();
        }
    }

    public void UpdateFootprintFx(ConfAnimationFxSet? fxSet) => m_FootprintModule.UpdateFootprintFx(fxSet);

    public void UpdateAttachFootprintFx(int fxId) => m_FootprintModule.UpdateAttachFootprintFx(fxId);

    public void OnAnimationEvent() => m_FootprintModule.OnAnimationEvent();

    private void ExchangeAttachFx(int oldFxId, int newFxId)
    {
        // Attaching the same effect again would restart it, so equal ids change nothing.
        if (oldFxId == newFxId)
            return;

        RemoveAttachFxByID(oldFxId);
        AddAttachFx(newFxId);
    }
}

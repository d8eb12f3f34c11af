/*
 * Puts the creature into the shape of another row and back again, and returns it to its seat after
 * either change.
 */
namespace Client.Entity;

// Looking like another creature for a while, as scripts ask.
public partial class NPCEntity
{
    public void Transform2Npc(int npc_id, int effect_id)
    {
        if (m_EntityDisplay.characterInstance != null && TakeShapeOf(SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(npc_id), effect_id))
            ReturnToSeat();
    }

    public void RevertTransform()
    {
        if (!IsInShape)
            return;

        // Read first, so that the effect played last does not depend on what LeaveShape does to
        // the field.
        int effectId = mNpcTranEffectId;
        LeaveSeatForNow();
        LeaveShape();
        RevertAllAttachFx();
        LoadStates();
        mStateManager.ReplayAni();
        ReturnToSeat();
        PlayTransformEffect(effectId);
    }
}

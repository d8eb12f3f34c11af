namespace Client.Actor;

/// <summary>The aura of a player's class stage. The scripts choose the effect.</summary>
public sealed class OccuAdvanceModule(CharacterEntity owner) : AuraModule(owner)
{
    public void ChangeOccuAfxId(int occuStage) => ShowIfOther(CallLuaMethodManager.GetOccuEffectId(occuStage));

    public void AttachOccuFx() => AttachFx();
}

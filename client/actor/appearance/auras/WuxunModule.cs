namespace Client.Actor;

/// <summary>The aura of a player's martial rank. The scripts choose the effect.</summary>
public sealed class WuxunModule(CharacterEntity owner) : AuraModule(owner)
{
    public void ChangeWuxunID(int touxian_lv, int camp) => ShowIfOther(CallLuaMethodManager.GetWuxunEffectId(touxian_lv, camp));

    public void AttachWuxunFx() => AttachFx();
}

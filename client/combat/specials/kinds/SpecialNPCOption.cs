/*
 * Start calls Begin after the delay and End once the duration has passed too. Both test the same
 * fields, so End takes back the freeze or the hiding only where Begin was set to cause it.
 */
namespace Client.Combat;

/// <summary>Freezes everybody but the local player, and hides those who are far away.</summary>
public sealed class SpecialNPCOption : BaseSpecialEffect
{
    public float delay, duration;
    public bool stop_ani, disable_npc;
    public float disable_distance;

    private bool hides => disable_npc && disable_distance > 0;

    public override bool PlaySpecialEffect() => Start(delay, duration, Begin, End);

    /// <summary>
    /// The distance is read only if disable_npc is true, so "0:2000:true:false" is complete without
    /// it.
    /// </summary>
    protected override bool Parse(SpecialFields fields) => fields.Seconds(ref delay) && fields.Seconds(ref duration) && fields.Read(ref stop_ani)
        && fields.Read(ref disable_npc) && (!disable_npc || fields.Read(ref disable_distance));

    private void Begin()
    {
        if (stop_ani)
            Fight.Entities.PauseAllEntityAnimation(pause: true);
        if (hides)
            Fight.Entities.DisableEntityByDistance(disable_distance);
    }

    private void End()
    {
        if (stop_ani)
            Fight.Entities.PauseAllEntityAnimation(pause: false);
        // Goes to all entities whatever their distance, so those who have moved since Begin are
        // shown too.
        if (hides)
            Fight.Entities.SetAllEntityShowState(EEntityShowState.ShowFull);
    }
}

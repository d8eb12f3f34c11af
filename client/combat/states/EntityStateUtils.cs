/*
 * Maps a requested state id to its variant for the character's present condition, through one
 * switch without any stored state.
 */
using PBProto;
using static Client.Combat.EAniStateType;

namespace Client.Combat;

/// <summary>Picks the form of an animation state that fits flying, leaping and fighting.</summary>
public static class EntityStateUtils
{
    /// <summary>
    /// The first matching arm wins: PaoEx in flight gives Fly_Run even during a leap or a fight.
    /// Ids already converted are matched too.
    /// </summary>
    public static int ModifyEntityStateID(int stateID, bool isFlying, bool isFighting, EQingGongType qinggong) => (int)((EAniStateType)stateID switch
    {
        Pao or PaoEx or Zou or ZouEx when isFlying => Fly_Run,
        ZhanLi or BeiZhan when isFlying => Fly_Stand,
        Pao or PaoEx or Zou or ZouEx when qinggong == EQingGongType.EQingGong_FindPath2 => QingGongMove2,
        Pao or PaoEx or Zou or ZouEx when qinggong == EQingGongType.EQingGong_FindPath1 => QingGongMove1,
        Pao or PaoEx => isFighting ? PaoEx : Pao,
        Zou or ZouEx => isFighting ? ZouEx : Zou,
        ZhanLi or BeiZhan => isFighting ? BeiZhan : ZhanLi,
        var other => other,
    });
}

/*
 * A single static factory: it picks the weapon entry out of the local player's fashion data and
 * leaves the building to SolenUISceneManager, whichever occupation the caller asks for.
 */
using PBProto;

namespace Client.Actor;

/// <summary>Makes the model of a divine weapon in the weapon fashion that the local player wears.</summary>
public sealed class GodWeaponModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public static CharacterInstance? CreateInstance(int weaponId, int occ, int gender, int camp, CfgShenbing? shenbing, int spec)
    {
        if (EntityManager.GetInstance().userEntity?.playerFashionShow is not { } worn)
            return null;
        var fashion = worn.show_data.Find(static entry => FashionShowExtend.GetActorElementType(entry) == EActorElementType.EActorElement_Weapon);
        // A player without a weapon entry passes null here and the model is still requested; only
        // absent fashion data ends the method early.
        List<PBFashionShowData>? fashions = fashion == null ? null : [fashion];
        List<string>? missing = null;
        return SolenUISceneManager.GetInstance()
            .CreateWeaponInstance(weaponId, occ, gender, camp, fashions, shenbing, spec, ref missing, show_status: true);
    }
}

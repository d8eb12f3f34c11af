/*
 * Builds the configuration and the entity world that player tests run in, and offers static
 * helpers to add a player and to read which meshes it shows. The constructor passes the table text
 * below to an EntityFixture, while an ActorFixture supplies the models. Add and Meshes work on the
 * static EntityFixture.Entities and on ActorFixture, so an instance of this class must be alive
 * while they are used. Dispose empties the world before it takes down the two fixtures.
 */
using System.Numerics;
using Client.Actor;
using Client.Entity;
using PBProto;

namespace Tests;

/// <summary>Real players, dressed in the tiny models of <see cref="ActorFixture"/>. Occupation 1 carries its weapon as a model of its own.</summary>
public sealed class PlayerFixture : IDisposable
{
    /// <summary>
    /// These ids must match the rows below: Coat, for example, is fashion 11, whose model 11 has
    /// the mesh "coat". Unknown has no row of its own in any table here, and creature 6 names it as
    /// its art_id to get art that is missing.
    /// </summary>
    public const int Coat = 11, Gown = 12, Curls = 21, Braid = 22, Face = 31, Heart = 91, Blade = 101, Beast = 5, Unknown = 999;

    /// <summary>
    /// Rows refer to each other by id, so changing one can break another. Fashion 91, for example,
    /// reuses model 12, the gown, and links hair 22, the braid, but only in an entry for occupation
    /// 1. Fashion 13 holds several entries that differ in camp and occupation, for tests of which
    /// one is chosen; its models 1 to 4 have no model rows.
    /// </summary>
    private const string Rows = """
        CfgFashionSheet 11 { base_info { fashion_pos: EFashionPos_Dress }
          client_info { model_info { model_id: 11 gender: 1 color: ["255,0,0", ""] } couple_fx { afx_id: 70 show_distance: 5 hide_distance: 8 } } }
        CfgFashionSheet 12 { base_info { fashion_pos: EFashionPos_Dress } client_info { model_info { model_id: 12 gender: 1 } } }
        CfgFashionSheet 13 { base_info { fashion_pos: EFashionPos_Dress } client_info {
          model_info { model_id: 1 gender: 1 camp: -1 } model_info { model_id: 2 gender: 1 camp: 1 } model_info { model_id: 3 gender: 1 camp: -1 }
          model_info { model_id: 4 gender: 1 camp: 2 occupation: 2 } } }
        CfgFashionSheet 21 { base_info { fashion_pos: EFashionPos_Hair } client_info { model_info { model_id: 21 gender: 1 } } }
        CfgFashionSheet 22 { base_info { fashion_pos: EFashionPos_Hair } client_info { model_info { model_id: 22 gender: 1 } } }
        CfgFashionSheet 31 { base_info { fashion_pos: EFashionPos_Head } client_info { model_info { model_id: 31 gender: 1 } } }
        CfgFashionSheet 91 { base_info { fashion_pos: EFashionPos_MechaHeart }
          client_info { model_info { model_id: 12 gender: 1 occupation: 1 camp: 0 link_hair: 22 fsm { fsm_id: 3 } } } }
        CfgFashionSheet 23 { base_info { fashion_pos: EFashionPos_Hair } client_info { model_info { model_id: 23 gender: 1 } } }
        CfgModelSheet 23 { mesh: "unfetched" mesh_mid: "unfetched" }
        CfgModelSheet 11 { mesh: "coat" mesh_mid: "coat" }
        CfgModelSheet 12 { mesh: "gown" mesh_mid: "gown" }
        CfgModelSheet 21 { mesh: "curls" mesh_mid: "curls" }
        CfgModelSheet 22 { mesh: "braid" mesh_mid: "braid" }
        CfgModelSheet 31 { mesh: "face" mesh_mid: "face" }
        CfgShenbing 101 { client { spec { occu: 1 prefab: ["pouch"] fsm_id: 2 } } }
        CfgCreatureSheet 5 { client_info { art_id: 5 } }
        CfgCreatureSheet 6 { client_info { art_id: 999 } }
        CfgCreatureSheet 7 { client_info { art_id: 5 } }
        CfgBuffSheet 1 { buff_type: 13 buff_param { buff_param1: 5 } hide_pet: true }
        CfgBuffSheet 2 { buff_type: 13 buff_param { buff_param1: 7 buff_param3: 1 } bianshen { change_skill: true } }
        CfgBuffSheet 3 { buff_type: 59 hide_pet: true not_allow_qinggong: true }
        CfgBuffSheet 4 { buff_type: 4 buff_param { buff_param1: 17 } not_allow_qinggong: true }
        CfgCreatureArtSheet 5 { prefab_name: "beast" animator_name: "clips" controller_name: "states" scale: 1 animation_info { name: "c0" } }
        ConfFSMInfo 503010001 { stateList { stateType: 5 animation: "c0" nextStateType: 5 } }
        ConfFSMInfo 1 { stateList { stateType: 5 animation: "c1" nextStateType: 5 } }
        ConfFSMInfo 2 { stateList { stateType: 5 animation: "c2" nextStateType: 5 } }
        ConfFSMInfo 3 { stateList { stateType: 5 animation: "c3" nextStateType: 5 } }
        """;

    /// <summary>
    /// The only gender listed is 1, which is also what Add gives each player. The default outfit is
    /// coat 11, curls 21 and face 31.
    /// </summary>
    private const string Templates = """
        CfgPlayerTempleteConfig {
          player_info { style: 1 default_gender: 1 gender_info { gender: 1 bone: "frame" animator: "clips" control_info { } } ani_info { name: "c0" } }
          def_fashions { fashion { id: 11 } fashion { id: 21 } fashion { id: 31 } }
        }
        """;

    /// <summary>
    /// Applies to occupation 1, the one Add sets, and hangs the weapon on the bone "hand".
    /// </summary>
    private const string Weapons = """
        CfgShenbingAttachConfig { attach { occu: 1 is_attach: true spec { spec_id: -1 bone_info { stickbone: "hand" } } } }
        """;

    /// <summary>
    /// Unlike the defaults in Templates, this outfit leaves out face 31, so the two sets can be
    /// told apart by their meshes.
    /// </summary>
    private const string StandIns = "CfgMiniClientConfig { def_fashions { fashion { id: 11 } fashion { id: 21 } } }";

    /// <summary>
    /// A field initializer runs before the constructor body, so the actor fixture exists before the
    /// entity fixture is built.
    /// </summary>
    private readonly ActorFixture _actors = new();
    private readonly EntityFixture _entities;

    /// <summary>
    /// The extra rows are appended directly after the closing brace of the last row, with no line
    /// break between, and are read as part of the same text.
    /// </summary>
    public PlayerFixture(string moreRows = "")
        => _entities = new(Rows + moreRows, ("role_templete_cfg", Templates), ("shenbing_attach", Weapons), ("mini_client_config", StandIns));

    /// <summary>
    /// Fills in a player of occupation 1 and gender 1 who carries the Blade, then lets the change
    /// callback edit the record. The callback runs last before the entity is added, so it can
    /// override any of these values, including the fashions.
    /// </summary>
    public static PlayerEntity Add(int id, int[] fashions, Action<PBEntityData>? change = null, Vector3 place = default)
    {
        var record = EntityFixture.Record(id, EEntityType.Player, place);
        record.role_main_data = new PBRoleMainData { role_id = id, occup_type = (EOccupationType)1, gender_type = (EGenderType)1, shenbing_id = Blade };
        record.fashion_view = PlayerInstanceUtils.FashionsOf(fashions);
        change?.Invoke(record);
        return (PlayerEntity)EntityFixture.Entities.AddEntity(id, EEntityType.Player, record)!;
    }

    /// <summary>The meshes of the model that the entity shows, once it has loaded, without what hangs on it.</summary>
    public static string Meshes(BaseEntity entity)
    {
        var model = ActorFixture.Built(entity.entityDisplay.ActorInstance!);
        var parts = model.actorObj!.GetComponentsInChildren<Engine.Rendering.SkinnedRenderer>();
        // A renderer counts only if the ActorInstance found above it is this model, which drops a
        // weapon that is a model of its own. Sorting makes the result independent of the order of
        // the children: coat, face and curls give "coat curls face". A mesh used twice is listed
        // twice.
        return string.Join(' ', parts.Where(part => part.Owner.GetComponentInParent<ActorInstance>() == model).Select(part => part.Mesh!.Name).Order());
    }

    public void Dispose()
    {
        // Entities go first, while the fixtures they were built on still exist; the fixtures then
        // follow in the reverse of their creation order.
        EntityFixture.Entities.RemoveAllEntity();
        _entities.Dispose();
        _actors.Dispose();
    }
}

/*
 * Sets up the world in which entity tests run: tables, scripts, the pool, a local player and a
 * component that updates the registry in each frame. The order in the constructor matters, since
 * building the player already needs the tables and the scripts. Add and AddPet work through the
 * pool: Offer lays a prepared object there, and AddEntity then takes it out, fills it from the
 * record and builds it. Dispose goes the opposite way, entities first.
 */
using System.Numerics;
using Client.Actor;
using Client.Core;
using Client.Entity;
using Client.Script;
using Engine;
using PBProto;

namespace Tests;

/// <summary>A registry that runs each frame, with the local player at the origin, puppets for the other kinds, and scripts that note what they hear.</summary>
public sealed class EntityFixture : IDisposable
{
    public const int UserID = 1;
    public const int UserRole = 77;

    /// <summary>Entities show within 20 metres and hide from 25 on; a fade takes one second.</summary>
    private const string Settings = """
        CfgClientSettingConfig {
          common { client_npc_alpha_time: 1  delay_death_time: 1  swim_water_height: 1  swim_fsm_id: 1  drop_height_limit: 2 }
          opt_setting { show_dis: 20  delta_dis: 5  flush_interval: 0.2  max_buff_afx_cnt: 4 }
        }
        """;

    /// <summary>
    /// Each noted call becomes the id, a comma and the first run of digits in the value, so id 10
    /// with 100.0 reads "10,100". The value has to contain a digit, because match gives nil
    /// otherwise and Lua cannot join that to a string.
    /// </summary>
    private const string Answers = """
        local heard = {}
        CallMethodFromCS = {
          Heard = function(name) return table.concat(heard[name], " ") end,
          GetEntityMaxHp = function() return 100 end,
          IsMechaShowHead = function() return 1 end,
        }
        for _, name in ipairs {"UpdateEntityState", "SetEntityCurHp", "CloseToUser", "AwayFromUser"} do
          heard[name] = {}
          CallMethodFromCS[name] = function(id, value) table.insert(heard[name], id .. "," .. tostring(value):match "%d+") end
        end
        """;

    private readonly TableFixture _tables;
    private readonly LuaManagerFixture _scripts;

    public EntityFixture(string rows = "", params (string Name, string Text)[] documents)
    {
        _tables = new TableFixture(rows, [("client_setting", Settings), .. documents]);
        _scripts = new LuaManagerFixture();
        _scripts.Manager.LoadLuaContent(Answers, "entities");
        LayerNames.Define();
        // Add and AddPet depend on the pool, since their casts hold only if AddEntity hands out
        // the object just offered.
        EntityPoolManager.s_UsePool = true;
        new SceneObject("Entities").AddComponent<Driver>();
        var record = Record(UserID, EEntityType.User);
        // The role id differs from the entity id, 77 against 1, so that code which mixes them up
        // is noticed.
        record.role_main_data = new PBRoleMainData { role_id = UserRole };
        Entities.AddEntity(UserID, EEntityType.User, record);
        EntityVisibilityManager.OnChangeSceneInit();
    }

    public static EntityManager Entities => EntityManager.GetInstance();

    public LuaManagerFixture Scripts => _scripts;

    public static PBEntityData Record(int id, EEntityType kind, Vector3 place = default)
        => new() { entity_id = id, entity_type = (uint)kind, pos = new PBPosition { x = place.X, y = place.Y, z = place.Z } };

    /// <summary>The arguments of the calls of one script function so far.</summary>
    public static string Heard(string function) => Util.Invoke<string, string>("CallMethodFromCS.Heard", function) ?? "";

    public static Puppet Add(int id, EEntityType kind, Vector3 place = default, Action<PBEntityData>? change = null)
    {
        var record = Record(id, kind, place);
        // Runs before the entity is added, so the changes are seen by its build.
        change?.Invoke(record);
        Offer(new Puppet(kind), kind);
        return (Puppet)Entities.AddEntity(id, kind, record)!;
    }

    public static PetEntity AddPet(int id, int owner, bool isMount = false)
    {
        var record = Record(id, EEntityType.Pet);
        record.owner_id = owner;
        record.pet_main_data = new PBPetMainData { pet_entity_type = isMount ? EPetEntityType.EPetEntity_Mount : EPetEntityType.EPetEntity_Null };
        Offer(new PuppetPet(), EEntityType.Pet);
        return (PetEntity)Entities.AddEntity(id, EEntityType.Pet, record)!;
    }

    /// <summary>Puts an object into the pool, from where the next entities of the kind come.</summary>
    public static void Offer(BaseEntity entity, EEntityType kind)
    {
        // Set by hand because the object was made with new and not by the registry.
        entity.m_CreateEntityType = (int)kind;
        EntityPoolManager.GetInstance().CacheEntity(entity);
    }

    public void Dispose()
    {
        Entities.RemoveAllEntity();
        _scripts.Dispose();
        _tables.Dispose();
    }

    /// <summary>A character of any kind with an empty model.</summary>
    public class Puppet(EEntityType kind) : CharacterEntity
    {
        public int Updates;

        public override EEntityType entityType => kind;

        public override int layerMask => 0;

        public CharacterInstance Model => m_EntityDisplay.characterInstance!;

        public override bool BuildEntity()
        {
            base.BuildEntity();
            // The value is dropped; the property is read just for what its getter does.
            _ = cfgCreatureSheet;
            // Decided by the real visibility rules, so a puppet far away or with a hidden owner
            // starts as a fake one.
            m_IsUseFake = EntityVisibilityManager.IsUseFake(this);
            m_ShowCount.Enter();
            // The instance is bound without any file to load, which makes the model available as
            // soon as AddEntity returns.
            m_EntityDisplay.BindInstance(new SceneObject("model").AddComponent<CharacterInstance>());
            return true;
        }

        public override void OnUpdate(double time, float deltaTime)
        {
            Updates++;
            base.OnUpdate(time, deltaTime);
        }
    }

    private sealed class PuppetPet : PetEntity
    {
        /// <summary>
        /// Leaves out the base build and binds no model, so these pets serve tests of rules and not
        /// of looks. The kind of pet must be read here, since the base build would have done it.
        /// </summary>
        public override bool BuildEntity()
        {
            m_EPetEntityType = m_PBEntityData!.pet_main_data!.pet_entity_type;
            m_IsUseFake = EntityVisibilityManager.IsUseFake(this);
            m_ShowCount.Enter();
            return true;
        }
    }

    private sealed class Driver : Component
    {
        /// <summary>
        /// Reads the registry anew in each frame.
        /// </summary>
        protected override void OnUpdate() => Entities.UpdateAllEntities(Time.Now, Time.Delta);
    }
}

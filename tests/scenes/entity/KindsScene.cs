/*
 * Gives scenes on the training ground the means to place entities on the server and to see what
 * the client made of them. Spawn and SpawnPet create the server's side, Appear waits until the
 * client shows it, and Body leads from the shared id to the client's entity. ListenTo and Heard
 * work as a pair for calls into the scripts.
 */
using System.Collections;
using System.Numerics;
using Client.Core;
using Client.Entity;
using Client.Script;
using Engine.Animation;
using PBProto;
using Sample.Server;

namespace Watched;

/// <summary>A scene about kinds of entities on the training ground, with scripts that note what they hear.</summary>
public abstract class KindsScene : TrainingGroundScene
{
    protected const int Elder = 1001, Guard = 1003, Child = 1004, Stall = 1006;

    protected static EntityManager Entities => EntityManager.GetInstance();

    protected static Vector3 At(float x, float z) => new(x, Floor, z);

    protected static CharacterEntity? Body(int id) => Entities.GetEntity<CharacterEntity>(id);

    /// <summary>
    /// Alpha must be exactly 1, so an entity that is still fading in does not count, nor does one
    /// without a body.
    /// </summary>
    protected static bool IsShown(int id) => Body(id) is { isUseFake: false, m_CurAlpha: 1, curInstance.actorObj: not null };

    protected static bool IsAnimated(CharacterEntity entity) => entity.curInstance!.Owner.GetComponentInChildren<Animator>() is { IsActiveAndEnabled: true };

    protected static float Apart(BaseEntity one, BaseEntity other) => Zk_Utils.GetDistance(one.position, other.position);

    /// <summary>The first arguments of the calls of a function that is listened to, with blanks between them.</summary>
    protected static string Heard(string function) => Util.Invoke<string, string>("HeardOf", function) ?? "";

    /// <summary>
    /// Replaces each named script function by one that notes its first argument: calls with 12 and
    /// then a table are heard as "12 list". A further call starts a new record and replaces
    /// HeardOf, so name all functions at once. Heard fails for a name that was not listed.
    /// </summary>
    protected static void ListenTo(params string[] functions) => Script($$"""
        local heard = {}
        function HeardOf(name) return table.concat(heard[name], " ") end
        for name in ("{{string.Join(' ', functions)}}"):gmatch "%S+" do
          heard[name] = {}
          CallMethodFromCS[name] = function(first) table.insert(heard[name], type(first) == "number" and first or "list") end
        end
        """);

    protected WorldEntity Spawn(int creature, float x, float z) => Server.World.Spawn(Me.Scene!, creature, At(x, z), data => data.angle = -MathF.PI / 2);

    protected IEnumerator Appear(params int[] ids) => Watch.Require(() => Array.TrueForAll(ids, IsShown), $"{string.Join(", ", ids)} should appear");

    /// <summary>
    /// The owner needs role data, because its role id is written into the given pet record. The pet
    /// starts one unit beside its owner.
    /// </summary>
    protected WorldEntity SpawnPet(WorldEntity owner, PBPetMainData pet)
    {
        pet.owner_role_id = owner.Data.role_main_data!.role_id;
        var place = WorldEntity.ToMessage(owner.Position - Vector3.UnitX);
        return Server.World.Spawn(Me.Scene!, new PBEntityData { entity_type = (uint)EEntityType.Pet, owner_id = owner.Id, pet_main_data = pet, pos = place });
    }
}

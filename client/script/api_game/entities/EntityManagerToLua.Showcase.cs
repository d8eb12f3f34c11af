/*
 * Builds, tints, scales, animates and removes the displayed models by passing each request to
 * Entities, which does the work. Models are addressed by role id, so the entity ids used by the
 * other calls do not fit here.
 */
using Engine.Scripting;
using static Client.Script.GameApi;

namespace Client.Script;

// Models of players that are displayed in the scene. They are identified by the id of the role and are not entities.
public sealed partial class EntityManagerToLua
{
    /// <summary>
    /// Repeated dress ids are dropped and null becomes an empty list: [5, 7, 5] is passed on as 5
    /// and 7.
    /// </summary>
    public static void CreateScenePlayerInstance(int roleId, int weaponId, int occu, int spec_id, int[]? dressIds, int weaponType, int fsmId,
        string? endAnim, int afxId, string? pos, string? euler, int headress, int wingId, int gender)
        => Entities.CreateScenePlayerInstance(roleId, weaponId, occu, spec_id, [.. (dressIds ?? []).Distinct()], weaponType, fsmId, endAnim, afxId,
            pos, euler, headress, wingId, gender);

    public static void SetScenePlayerElementMatColor(int roleId, int elementType, int part, float r, float g, float b)
        => Entities.SetScenePlayerElementMatColor(roleId, elementType, part, TintOf(r, g, b));

    public static void SetScenePlayerPartBoneScale(int roleId, int partIndex, float partScale)
        => Entities.SetScenePlayerPartBoneScale(roleId, partIndex, partScale);

    public static void DestortScenePlayerInstance() => Entities.DestortScenePlayerInstance();

    /// <summary>
    /// Both script callbacks go through Logged before they are handed over, so Entities never holds
    /// the bare script functions.
    /// </summary>
    public static void CreateScenePlayerPlayable(int roleId, string? playableName, ScriptFunction? luaPlayfunc, ScriptFunction? luaStopfunc)
        => Entities.CreateScenePlayerPlayable(roleId, playableName, Logged(luaPlayfunc), Logged(luaStopfunc));

    public static void ScrubScenePlayableToEndTime() => Entities.ScrubScenePlayableToEndTime();
}

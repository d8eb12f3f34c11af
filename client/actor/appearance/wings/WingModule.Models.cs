/*
 * Turns a wing row into a model with its effects. CreateInstance picks prefab and scale by gender,
 * lets the resource check exchange the row, and only then creates the model, so that effects and
 * fades follow the row really used. BuildWing passes in its cycle's effect list, and the ids that
 * AttachEffect adds to it are the ones the cycle later fades and removes.
 */
using System.Numerics;
using Engine.Animation;

namespace Client.Actor;

// Making wings from their row, for characters, their copies and the stages of panels.
public sealed partial class WingModule
{
    /// <param name="sheet">A micro client may exchange it for its default wings.</param>
    /// <param name="effectList">Takes the runtime ids of the effects on the wings.</param>
    /// <param name="autoAlphaEffect">The wings come and go by themselves, if their row allows it.</param>
    public static CharacterInstance? CreateInstance(ref CfgWingSheet? sheet, EActorPriorityType priorityType, EMiniCheckResType miniCheckResType,
        ref List<string>? miniResList, List<int>? effectList, int layer, EFxType fxType, string? initialAnim = "", bool autoAlphaEffect = false, int gender = 0)
    {
        if (sheet?.client_info is not { } wanted)
            return null;
        float scale = wanted.scale;
        string prefab = gender > 0 ? GetWingPrefabNameByGender(wanted, gender, ref scale) : wanted.prefab_name;
        var resInfo = AppearanceModels.Describe(prefab, wanted.animator_name, wanted.animation_info, closeCastShadows: true, initialAnim);
        if (miniCheckResType.Checks())
            EntityResCheckManager.CheckWingRes(miniCheckResType.Replaces(), ref sheet, resInfo, ref miniResList, gender, ref scale);

        // The check may have put another row into sheet, so its values are read anew; the first
        // row serves only if none is left.
        var info = sheet?.client_info ?? wanted;
        var wing = AppearanceModels.Create(resInfo, (CullingMode)info.culling_mode, isFake: false, priorityType, scale);
        // AttachEffect and WingAlphaEffect must share one list object: ids added after InitAnim
        // still reach the cycle that way.
        if (autoAlphaEffect)
            effectList ??= [];
        AttachEffect(effectList, wing, sheet, ui: priorityType == EActorPriorityType.EActorPriority_Story, layer, fxType, gender);
        if (autoAlphaEffect && !info.disable_apper)
            wing.Owner.AddComponent<WingAlphaEffect>().InitAnim(wing, sheet, effectList);
        return wing;
    }

    /// <param name="ui">The wings stand on the stage of a panel.</param>
    public static void AttachEffect(List<int>? effectList, CharacterInstance? model, CfgWingSheet? sheet, bool ui, int layer, EFxType fxType, int gender)
    {
        if (!model.IsAlive() || sheet?.client_info is not { } info)
            return;
        var variant = gender > 0 ? GetCfgWingPrefabByGender(info, gender) : null;
        var ownEffects = ui ? variant?.ui_effects : variant?.effects;
        // A gender's effects replace the common ones and don't add to them. With an empty list for
        // the gender and two common effects, those two are attached.
        var effects = ownEffects is { Count: > 0 } ? ownEffects : ui ? info.ui_effects : info.effects;
        model.WhenShown(() =>
        {
            foreach (int effectID in effects)
            {
                int runtimeID = AttachedFxManager.GetInstance().AddFxByEffectID4Actor(effectID, model, fxType, layer: layer);
                // With a null list the comparison is false and no id is kept. An id already listed
                // isn't added twice, or each fade would treat it twice.
                if (effectList?.Contains(runtimeID) == false)
                    effectList.Add(runtimeID);
            }
        });
    }

    public static CfgWingGenderPrefab? GetCfgWingPrefabByGender(CfgWingClientInfo? clientInfo, int gender)
        => clientInfo?.gender_prefab.Find(entry => entry.gender == gender);

    public static string GetWingPrefabNameByGender(CfgWingClientInfo? clientInfo, int gender, ref float scale)
    {
        var variant = GetCfgWingPrefabByGender(clientInfo, gender);
        // The gender's entry comes first, then the row; with neither, the caller's scale stays as
        // it was.
        scale = variant?.scale ?? clientInfo?.scale ?? scale;
        return variant?.prefab_name ?? clientInfo?.prefab_name ?? "";
    }

    /// <summary>
    /// Offsets have a list of their own, so a gender can have its own offset while it uses the
    /// common prefab.
    /// </summary>
    public static Vector3 GetWingOffsetByGender(CfgWingClientInfo? clientInfo, int gender)
        => clientInfo?.gender_offset.Find(entry => entry.gender == gender)?.Offset ?? clientInfo?.StickOffset ?? Vector3.Zero;

    /// <summary>How many metres the wings stand off the back.</summary>
    public static float GetWingThickness(int wingId) => wingId > 0 ? Row<CfgWingSheet>(wingId)?.client_info?.thickness ?? 0 : 0;

    public static float GetRandomTime(float min, float max) => GameRandom.Range(min, max);
}

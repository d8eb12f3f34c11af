using Engine.Animation;

namespace Client.Actor;

/// <summary>The steps that the models of mounts, wings, dresses and treasures have in common.</summary>
public static class AppearanceModels
{
    public static SimpleCharacterResInfo Describe(string prefab, string animator, List<CfgPreloadAnimationInfo> clips, bool closeCastShadows,
        string? initialAnim = null)
    {
        List<string> names = [.. clips.Select(static clip => clip.name).Distinct()];
        if (!string.IsNullOrEmpty(initialAnim) && !names.Contains(initialAnim))
            names.Add(initialAnim);
        return new SimpleCharacterResInfo(prefab, animator) { closeCastShadows = closeCastShadows, actorAnimationList = names };
    }

    public static bool Checks(this EMiniCheckResType check) => check != EMiniCheckResType.EMiniCheckRes_None;

    /// <summary>Whether a default model is shown while the wanted one is still being fetched. Otherwise nothing is shown until then.</summary>
    public static bool Replaces(this EMiniCheckResType check) => check == EMiniCheckResType.EMiniCheckRes_Replace;

    public static CharacterInstance Create(SimpleCharacterResInfo resInfo, CullingMode culling, bool isFake, EActorPriorityType priorityType, float scale)
    {
        var model = ActorManager.GetInstance().GetSimpleCharacterInstance(resInfo, culling, isFake, priorityType);
        model.SetScale(scale);
        return model;
    }

    public static void Present(CharacterInstance model, string name, int layer)
    {
        model.Owner.Name = name;
        model.ChangeLayer(layer);
        model.Owner.SetActive(true);
    }

    /// <summary>A model that was made for a hidden owner gets its effect when it is shown.</summary>
    public static void AttachEffect(CharacterInstance model, int fxID, EFxType fxType, int layer)
    {
        if (fxID > 0)
            model.WhenShown(() => AttachedFxManager.GetInstance().AddFxByAnimationID4ActorByID(fxID, model, fxType, layer: layer));
    }

    /// <summary>The kind of an effect, which depends on who shows it.</summary>
    public static EFxType FxTypeOf(BaseEntity owner, EFxType onUser, EFxType onOthers)
        => owner.IsUser() ? onUser : owner.IsWardrobeEntity() ? EFxType.EFx_UI : onOthers;

    public static EFxType CoupleFxTypeOf(BaseEntity owner) => owner.IsUser() ? EFxType.EFx_User : EFxType.EFx_Player;

    /// <summary>The spouse of a player, if it is in the scene.</summary>
    public static PlayerEntity? SpouseOf(BaseEntity owner) => owner.IsPlayerOrUser() ? (owner as PlayerEntity)?.GetMarryPlayer() : null;
}

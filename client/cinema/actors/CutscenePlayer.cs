/*
 * Fills a player's place with a figure from one of three sources: the local player's likeness from
 * a static handler, a model assembled from named meshes, or an instance that a caster hands to
 * ReplaceActorObj. Each goes through Adopt. The style and weapon occupation stored with the figure
 * then choose its clips and voices, so callers pass general clip names and OwnClip translates
 * them.
 */
using Engine.Audio;

namespace Client.Cinema;

/// <summary>The place of a player in a cutscene: the local one in its own look, another one, or a figure put together from named parts.</summary>
public sealed class CutscenePlayer : CutsceneActor
{
    public delegate CharacterInstance? OnReplaceUserHandler(bool showWeapon, int dress_id, out int style, out int gender, out int occu,
        out float pivot_offset_min, List<string>? preAniList);

    public static OnReplaceUserHandler? m_OnReplaceUserHandler;
    public static Action<CharacterInstance?, int, bool>? m_OnChangeUserFashionHandler;

    [Authored] public bool m_IsReplaceUser, m_IsShowWeapon, m_IsReplacePlayer;
    [Authored] public int m_DressID;
    [Authored] public string m_WeaponMeshName = "", m_BodyMeshName = "", m_HairMeshName = "", m_HeadMeshName = "";
    [Authored] public Color m_HairColor = Color.White;

    private int m_Style, m_Gender, m_WeaponOccu;
    private float m_PivotOffsetMin;

    // How the local player looked when this figure was made after it; null for any other figure.
    private string? m_UserLook;

    public override bool isPlayer => true;

    /// <summary>
    /// What casters pass as style is the occupation returned here; their separate occu argument is
    /// the weapon's and goes to m_WeaponOccu.
    /// </summary>
    public int occu => m_Style;

    public int gender => m_Gender;

    public float pivot_offset_min => m_PivotOffsetMin;

    public bool ShowsRealPlayer => m_IsReplaceUser || m_IsReplacePlayer;

    public override void PlayAnimation(string animName, float crossFadeTime, float speed, bool restart, int layer)
        => base.PlayAnimation(OwnClip(animName), crossFadeTime, speed, restart, layer);

    public override void StopAnimation(string animName) => base.StopAnimation(OwnClip(animName));

    /// <summary>
    /// The name comes back unchanged while the style or weapon occupation is below 1, or when the
    /// table has no entry for it.
    /// </summary>
    private string OwnClip(string animName) => CinemaManager.GetInstance().GetPlayerRealAnimRes(m_Style, m_WeaponOccu, animName);

    public override bool CreateActorObj()
    {
        string? look = m_IsReplaceUser ? EntityManager.GetInstance().userEntity?.DescribeLook() : null;

        // The figure may have been made ahead, and the player may wear something else by now.
        if (characterInstance != null && (m_UserLook == null || m_UserLook == look))
            return true;
        // The handler writes the style, gender, occupation and offset straight into the fields
        // through its out parameters. Without a handler, the local player's place falls back to
        // the named parts.
        var model = m_IsReplaceUser && m_OnReplaceUserHandler is { } cloneUser
            ? cloneUser(m_IsShowWeapon, m_DressID, out m_Style, out m_Gender, out m_WeaponOccu, out m_PivotOffsetMin, m_ActorAnimationList)
            : AssembleFromParts();
        // Kept for the check above: after a figure made for look A, another call with A returns
        // early and one with B builds anew. Null keeps the figure whatever the player wears.
        m_UserLook = look;
        return Adopt(model) && base.CreateActorObj();
    }

    private CharacterInstance? AssembleFromParts()
    {
        if (m_ActorResName.Length == 0)
            return null;
        var info = new CharacterResInfo
        {
            actorBone = m_ActorResName + "_characterbase",
            actorAnimator = AnimatorName,
            actorAnimationList = CinemaManager.GetInstance().GetPlayerRealAnimResList(m_Style, m_WeaponOccu, m_ActorAnimationList),
            closeCastShadows = HasRuntimeShadows,
        };
        info.SetMeshElementInfo(EActorElementType.EActorElement_Weapon, m_WeaponMeshName);
        info.SetMeshElementInfo(EActorElementType.EActorElement_Body, m_BodyMeshName);
        info.SetMeshElementInfo(EActorElementType.EActorElement_Hair, m_HairMeshName);
        info.SetMeshElementInfo(EActorElementType.EActorElement_Head, m_HeadMeshName);
        var model = ActorManager.GetInstance().GetCharacterInstance(info, isFake: false, EActorPriorityType.EActorPriority_User);
        model.SetElementMatColor(EActorElementType.EActorElement_Hair, m_HairColor);
        return model;
    }

    public bool ReplaceActorObj(CharacterInstance? instance, int style, int gender, int occu, float offsetMin)
    {
        // A refused instance leaves the fields as they were, so they don't describe a figure that
        // was not taken.
        if (!Adopt(instance))
            return false;
        (m_Style, m_Gender, m_WeaponOccu, m_PivotOffsetMin, m_UserLook) = (style, gender, occu, offsetMin, null);
        return true;
    }

    public void ChangeFashion(int dress_id)
    {
        if (m_IsReplaceUser)
            KeepClip(() => m_OnChangeUserFashionHandler?.Invoke(characterInstance, dress_id, m_IsShowWeapon));
    }

    public void PlayVoice(string voiceTypeName, AudioSource? audioSource)
    {
        // Style 0 means that no occupation is known, and so there is no voice to choose.
        if (m_Style > 0)
            CinemaManager.GetInstance().PlayCinemaVoice(m_Style, voiceTypeName, audioSource);
    }
}

namespace Client.Entity;

// Look-alikes of players that the scripts put into the scene. They are models only, no entities, and one of them may carry a timeline.
public sealed partial class EntityManager
{
    /// <summary>By the role id that the scripts gave them.</summary>
    private readonly Dictionary<int, CharacterInstance> m_ScenePlayerInstance = [];
    private readonly Dictionary<int, string> m_ScenePlayerEndAnims = [];
    private int m_ScenePlayableAttachRoleId;
    private PlayableController? m_ScenePlayableController;

    /// <summary>A role that has a copy keeps it. The scripts are told when the model has loaded.</summary>
    /// <param name="pos">Three numbers as text, as is <paramref name="euler"/>.</param>
    /// <param name="endAnim">Is played when the timeline is skipped.</param>
    /// <param name="gender">Only chooses the place of the wings.</param>
    public void CreateScenePlayerInstance(int roleId, int weaponId, int occu, int spec_id, List<int>? dressIds, int weaponType, int fsmId, string? endAnim,
        int afxId, string? pos, string? euler, int headdress, int wing_id, int gender)
    {
        if (m_ScenePlayerInstance.ContainsKey(roleId))
            return;

        var look = PlayerInstanceUtils.FashionsOf([.. dressIds ?? [], weaponType]);
        List<string>? missing = null;
        var copy = CreateRoleManager.GetInstance().CreateRoleInstance(weaponId, occu, gender: 0, camp: 0, spec_id, wing_id: 0, partDressIdList: null, look,
            isRotate: false, auto_remove_old: false, ref missing);
        if (copy == null)
            return;

        ModelAdornments.AddHeaddress(copy, headdress, occu, look, ref missing);
        ModelAdornments.AddWing(copy, wing_id, gender, modelGender: 0, isUsers: true, fades: false, ref missing);
        copy.InitSimpleAniFsm(fsmId);
        copy.trans.SetWorldPlace(CfgUtils.Str2Vec3(pos), Rotations.FromEuler(CfgUtils.Str2Vec3(euler)));
        AttachedFxManager.GetInstance().AddFxByAnimationID4ActorByID(afxId, copy, EFxType.EFx_User, layer: LayerUtils.PlayerLayer, playAudio: true);

        m_ScenePlayerInstance[roleId] = copy;
        if (!string.IsNullOrEmpty(endAnim))
            m_ScenePlayerEndAnims[roleId] = endAnim;

        // Last, for a model that is there already tells at once, and the scripts then go on with the copy.
        copy.AddLoadedCallback(_ => CallLuaMethodManager.CreateScenePlayerInstanceComplete(roleId));
    }

    public void SetScenePlayerElementMatColor(int roleId, int elementType, int part, Color color)
        => ScenePlayer(roleId)?.SetElementMatColorByPart((EActorElementType)elementType, part, color);

    public void SetScenePlayerPartBoneScale(int roleId, int partIndex, float partScale) => ScenePlayer(roleId)?.SetPartBoneScale(partIndex, partScale);

    /// <summary>Moves the one timeline player to this copy and plays. Nothing happens while it plays this timeline on this copy.</summary>
    public void CreateScenePlayerPlayable(int roleId, string? playableName, Action? onPlayablePlay, Action? onPlayableStopped)
    {
        if (string.IsNullOrEmpty(playableName) || ScenePlayer(roleId) is not { } copy)
            return;

        var player = m_ScenePlayableController.OrNull();
        if (player is { isPlaying: true } && player.m_PlayableName == playableName && m_ScenePlayableAttachRoleId == roleId)
            return;

        m_ScenePlayableController = player ??= new SceneObject(playableName).AddComponent<PlayableController>();
        m_ScenePlayableAttachRoleId = roleId;
        player.Owner.Name = playableName;
        player.Transform.SetParent(copy.trans, keepWorldPlace: false);
        player.Transform.ResetLocal();
        player.Play(playableName, onPlayablePlay, onPlayableStopped);
    }

    public void ScrubScenePlayableToEndTime()
    {
        if (m_ScenePlayableController.OrNull() is not { } player)
            return;

        player.ScrubToEndTime();
        foreach (var (roleId, endAnim) in m_ScenePlayerEndAnims)
            ScenePlayer(roleId)?.PlaySimpleAni(endAnim);
    }

    /// <summary>Returns all copies to the actor manager, and destroys their timeline player.</summary>
    public void DestortScenePlayerInstance()
    {
        if (m_ScenePlayableController.OrNull() is { } player)
        {
            player.Clear();
            player.Owner.Destroy();
        }

        (m_ScenePlayableController, m_ScenePlayableAttachRoleId) = (null, 0);
        foreach (var copy in m_ScenePlayerInstance.Values)
            ActorManager.GetInstance().RemoveActorInstance(copy);
        m_ScenePlayerInstance.Clear();
        m_ScenePlayerEndAnims.Clear();
    }

    public CharacterInstance? ScenePlayer(int roleId) => m_ScenePlayerInstance.GetValueOrDefault(roleId).OrNull();
}

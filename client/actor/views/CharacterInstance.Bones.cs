using System.Numerics;
using Engine.Animation;
using PBProto;

namespace Client.Actor;

// What hangs on the skeleton: swinging bones, cloth, the proportions of the body, held bones and the anchor of the name plate.
public sealed partial class CharacterInstance
{
    private const int KeepDynamicBoneRoots = -1;

    public static bool s_enableDynamicBone = true;

    /// <summary>The part of the figure whose scale also lifts the name plate.</summary>
    public static int s_FigureHeightPart;

    /// <summary>0 switches the swinging parts of the next model off, 1 on; -1 leaves them as they are.</summary>
    public int changeDynamicBoneRoot = KeepDynamicBoneRoots;

    private readonly List<DynamicBoneRoot> m_DynamicBoneRootList = [];
    private readonly Dictionary<string, bool> m_DynamicBonePartDisableMap = [];
    private readonly List<SpringBone> m_ActiveDBones = [];

    /// <summary>
    /// The swinging bones of a model that is one template, and whether the template lets them swing. This is restored for the model's next
    /// user.
    /// </summary>
    private readonly List<(SpringBone Bone, bool Swings)> m_TemplateSprings = [];
    private readonly List<Cloth> mCloths = [];
    private readonly Dictionary<int, float> m_BonePartScaleMap = [];
    private readonly List<AttachBoneData> m_AttachBoneList = [];
    private bool m_enableDynamicBone = true;

    /// <summary>Whether cloth and swinging bones may move; null leaves it to the kind of entity.</summary>
    private bool? m_ClothWish;
    private bool m_EnableBonePartScale = true;

    private bool MaySwing => MotionBones.s_EnableAll && s_enableDynamicBone && m_enableDynamicBone && m_ActorAssemble is { enable_dynamicbone.Count: > 0 };

    /// <summary>Counts from the next model on.</summary>
    public void SetDynamicBoneEnable(bool enable) => m_enableDynamicBone = enable;

    /// <summary>Of a character made of parts, only those bones swing that one of its parts hangs on.</summary>
    public void AutoSettingDynamicBone()
    {
        if (!m_ActorObj.IsAlive())
            return;
        if (m_ActorAssemble is not CharacterAssemble && m_TemplateSprings.Count == 0)
            foreach (var bone in FindOwn<SpringBone>(m_ActorObj, includeInactive: true))
                m_TemplateSprings.Add((bone, bone.Enabled));
        if (changeDynamicBoneRoot is 0 or 1)
            foreach (var root in m_ActorObj.GetComponentsInChildren<DynamicBoneRoot>())
                root.SetBoneActive(changeDynamicBoneRoot == 1);

        m_ActiveDBones.Clear();
        if (m_ActorAssemble is not CharacterAssemble assemble)
        {
            if (!MotionBones.s_EnableAll)
                FindOwn<SpringBone>(m_ActorObj, includeInactive: true).ForEach(static bone => bone.Enabled = false);
            return;
        }
        bool allowed = MaySwing && changeDynamicBoneRoot != 0;
        foreach (var bone in FindOwn<SpringBone>(m_ActorObj, includeInactive: true))
        {
            bone.Enabled = allowed && assemble.skinBones.Contains(bone.Transform);
            if (bone.Enabled)
                m_ActiveDBones.Add(bone);
        }
    }

    /// <summary>Lets exactly those bones swing whose group one of the parts asks for.</summary>
    public void DynamicBoneSetting()
    {
        if (m_ActorObj.IsAlive())
            foreach (var bone in FindOwn<SpringBone>(m_ActorObj, includeInactive: true))
                bone.Enabled = MaySwing && m_ActorAssemble!.enable_dynamicbone.Contains(bone.Group);
    }

    /// <summary>Switches the swinging parts off that the settings forbid during a clip, and the others on.</summary>
    public void CheckDynamicBoneActive(int occupation, string animation)
    {
        foreach (var root in m_DynamicBoneRootList)
        {
            if (!root.IsAlive())
                continue;
            bool disabled = !PlayerConfigManager.GetInstance().CheckDynamicBone(occupation, animation, root.Name);
            if (m_DynamicBonePartDisableMap.TryGetValue(root.Name, out bool wasDisabled) && wasDisabled == disabled)
                continue;
            m_DynamicBonePartDisableMap[root.Name] = disabled;
            ShowDynamicBoneRoot(root, show: !disabled);
        }
    }

    /// <summary>Cloth runs only on the local player and on models without an entity.</summary>
    public void InitCloth()
    {
        if (!m_ActorObj.IsAlive())
            return;
        mCloths.Clear();
        mCloths.AddRange(FindOwn<Cloth>(m_ActorObj, includeInactive: false));
        if (mCloths.Count == 0)
            return;
        var colliders = m_ActorObj.GetComponentsInChildren<StrandCollider>();
        foreach (var cloth in mCloths)
            cloth.Colliders = [.. colliders];
        SwitchCloth((EEntityType)entityType is EEntityType.Invalid or EEntityType.User);
    }

    /// <summary>Counts for later models too, such as new clothes in the saddle.</summary>
    public void EnableCloth(bool enable)
    {
        m_ClothWish = enable;
        SwitchCloth(enable);
    }

    private void SwitchCloth(bool enable)
    {
        foreach (var cloth in mCloths)
            cloth.OrNull()?.Enabled = enable;
        foreach (var bone in m_ActiveDBones)
            bone.OrNull()?.Enabled = enable;
    }

    public void EnableBonePartScale(bool enable) => m_EnableBonePartScale = enable;

    public float GetPartBoneScale(int part_type) => m_BonePartScaleMap.GetValueOrDefault(part_type, 1);

    public void SetPartBoneScale(int part_type, float scale)
    {
        if (part_type < 0 || scale < 0)
            return;
        m_BonePartScaleMap[part_type] = scale;
        if (m_EnableBonePartScale)
            ScalePart(part_type, scale);
    }

    public void SetFigureData(IEnumerable<PBFigureData?>? figure)
    {
        foreach (var part in figure ?? [])
            if (part != null)
                SetPartBoneScale(part.part_index, part.part_scale);
    }

    public void SetPartFigureInfo(IEnumerable<CfgPartFigureInfo?>? figure)
    {
        foreach (var part in figure ?? [])
            if (part != null)
                SetPartBoneScale(part.part_index, part.part_scale);
    }

    public void InitPartScale()
    {
        if (!m_EnableBonePartScale)
            return;
        foreach (var (part, scale) in m_BonePartScaleMap)
            if (scale != 1)
                ScalePart(part, scale);
    }

    public void ClearBoneScale()
    {
        foreach (int part in m_BonePartScaleMap.Keys)
            ScalePart(part, 1);
        m_BonePartScaleMap.Clear();
    }

    /// <summary>Moves the anchor of the name plate to where the settings want it during a clip.</summary>
    public void PlayAnimationSetUIHeadPosition(string? animation)
    {
        if (!m_CharacterBoneInfo.IsAlive() || string.IsNullOrEmpty(animation))
            return;
        var place = FindUIHeadPosition(animation);
        m_CharacterBoneInfo.ChangeUIHeadPoint(animation, place ?? default, GetPartBoneScale(s_FigureHeightPart), confSet: place != null);
    }

    public void ResetUIHeadNamePos() => m_CharacterBoneInfo.OrNull()?.ChangeUIHeadPoint("", default, GetPartBoneScale(s_FigureHeightPart), confSet: false);

    /// <summary>Holds a bone of this model and of all later ones in a pose.</summary>
    public void SetAttachBoneParam(string? boneName, Vector3 pos, Vector3 rot, Vector3 scale)
    {
        if (string.IsNullOrEmpty(boneName))
            return;
        var held = m_AttachBoneList.Find(entry => entry.boneName == boneName);
        if (held == null)
            m_AttachBoneList.Add(held = new AttachBoneData(boneName));
        (held.pos, held.rot, held.scale) = (pos, rot, scale);
        DelaySetAttachBoneParam();
    }

    public void DelaySetAttachBoneParam()
    {
        foreach (var held in m_AttachBoneList)
        {
            if (GetBoneByNameEx(held.boneName) is not { } bone)
                continue;
            animator?.RememberRest(bone);
            held.ApplyTo(bone);
        }
    }

    private Vector3? FindUIHeadPosition(string animation)
    {
        var entity = EntityManager.GetInstance().GetEntity<CharacterEntity>(entityID);
        if (entity?.cfgCreatureSheet?.client_info is { } client)
        {
            if (SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureArtSheet>(client.art_id) is { } art)
                foreach (var entry in art.ani_ui_head_pos)
                    if (entry.ani_name == animation)
                        return new Vector3(entry.x, entry.y, entry.z);
            return null;
        }
        float height = 0;
        return entity is PlayerEntity && PlayerConfigManager.GetInstance().IsChangeUIHeadHeightAni(animation, ref height) ? new Vector3(0, height, 0) : null;
    }

    private void ScalePart(int part, float scale)
        => m_ActorAssemble?.bone_scale_info.OrNull()?.SetScale(part, scale, PlayerConfigManager.GetInstance().CalcPartBoneScaleOffset(occ, part, scale));

    private void CollectDynamicBoneRoots(SceneObject model)
    {
        m_DynamicBoneRootList.AddRange(FindOwn<DynamicBoneRoot>(model, includeInactive: true));
        foreach (var root in m_DynamicBoneRootList)
            ShowDynamicBoneRoot(root, show: !m_DynamicBonePartDisableMap.GetValueOrDefault(root.Name));
    }

    private void ShowDynamicBoneRoot(DynamicBoneRoot root, bool show)
    {
        bool isHiddenPart = m_HiddenElements.Exists(element => ElementObj(element) == root.Owner);
        if (root.Owner != m_ActorObj || !m_IsFake)
            root.Owner.SetActive(show && !isHiddenPart);
    }

    // When one part is exchanged, wings and the like already hang in the model. Their bones are their own views' business.
    private List<T> FindOwn<T>(SceneObject model, bool includeInactive) where T : Component
    {
        var found = model.GetComponentsInChildren<T>(includeInactive);
        if (m_AttachingInstanceList.Count > 0)
            found.RemoveAll(component => component.Owner.GetComponentInParent<ActorInstance>() is { } view && view != this);
        return found;
    }

    private void FindModelComponents(SceneObject model)
    {
        m_CharacterBoneInfo = model.GetComponent<CharacterBoneInfo>();
        if (m_CharacterBoneInfo == null && CharacterBoneInfo.s_AutoCreateBone1 > 0)
        {
            m_CharacterBoneInfo = model.AddComponent<CharacterBoneInfo>();
            m_CharacterBoneInfo.RunTimeInitBone();
        }
        model.GetComponents(mActorLookTargets);
        if (LookAtTarget.IsAlive())
            SetLookAtTarget(LookAtTarget);
        actorLookAtTargets = model.GetComponent<ActorLookAtUser>();
        mFaceExpression = new FaceExpression(GetHeadSkinMeshRender());
    }

    private void LetGoOfBones()
    {
        foreach (var root in m_DynamicBoneRootList)
            if (root.IsAlive())
                ShowDynamicBoneRoot(root, show: true);
        foreach (var (bone, swings) in m_TemplateSprings)
            bone.OrNull()?.Enabled = swings;
        foreach (var held in m_AttachBoneList)
            held.Undo();
        m_CharacterBoneInfo.OrNull()?.RestoreUIHeadPoint();
        mFaceExpression?.ForceClear();
        m_HeadTurn.Undo();
        m_DynamicBoneRootList.Clear();
        m_ActiveDBones.Clear();
        m_TemplateSprings.Clear();
        mCloths.Clear();
        mActorLookTargets.Clear();
        (m_CharacterBoneInfo, actorLookAtTargets, mFaceExpression) = (null, null, null);
    }

    private void ClearBones()
    {
        m_ClothWish = null;
        (changeDynamicBoneRoot, m_enableDynamicBone, m_EnableBonePartScale) = (KeepDynamicBoneRoots, true, true);
        m_DynamicBonePartDisableMap.Clear();
        m_AttachBoneList.Clear();
        ClearHeadTurn();
    }
}

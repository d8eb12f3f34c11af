using System.Numerics;
using Engine.Animation;
using Engine.Rendering;

namespace Client.Actor;

/// <summary>
/// Builds a character from a skeleton and parts, whose meshes are bound to the skeleton's bones by name. One part can be exchanged
/// without touching the others.
/// </summary>
public sealed class CharacterAssemble : ActorAssemble
{
    private const int FirstFacePart = 4;
    private const int LastFacePart = 8;

    private static readonly string[] s_ElementNames =
        ["weapon", "body", "hair", "head", "brow", "eye", "mouth", "nose", "pupil", "mecha_shoulder", "mecha_heart", "mecha_leg"];

    private readonly Dictionary<EActorElementType, SceneObject> mElementMap = [];

    // The parts that the next build puts on, each with its group of swinging bones. Their keys stand in the leases.
    private readonly SortedList<EActorElementType, int> m_PendingElements = [];
    private CharacterResInfo? m_CharacterResInfo;

    /// <summary>The bones that the meshes hang on.</summary>
    public HashSet<Transform> skinBones { get; } = [];

    public override bool Create(EActorType actorType, ActorResInfo? info, SceneObject? parent, Action? callback, EAssetType assetType)
    {
        if (info is not CharacterResInfo description || !parent.IsAlive())
            return false;
        BeginWhole(actorType, parent, callback, assetType);
        m_CharacterResInfo = description;
        m_PendingElements.Clear();

        AddActorElementRes(WholeModel, EActorResType.EActorRes_Bone, description.actorBone);
        for (var element = EActorElementType.EActorElement_Weapon; element < WholeModel; element++)
            if (description.GetActorElementInfo(element) is { } part)
                ListElement(element, part);
        ListAnimation(description);
        LoadAllActorRes();
        return true;
    }

    /// <summary>Begins to load another part for a slot. The one in sight stays until <see cref="OnAssemble"/>.</summary>
    public bool ChangeElementRes(EActorElementType element, ActorElementInfo? info, Action? callback)
    {
        if (info == null || m_CharacterResInfo == null || (uint)element >= ElementCount)
            return false;
        m_CharacterResInfo.SetActorElementInfo(element, info);
        ClearElementLogic(element);
        m_LoadResCompleteCallback = callback;
        ListElement(element, info);
        LoadAllActorRes();
        return true;
    }

    public override SceneObject? OnAssemble(SceneObject parent)
    {
        m_Parent = parent;
        bool isWhole = IsWholePending;
        if (isWhole)
            ReplaceModel(EActorResType.EActorRes_Bone);
        else
            TakeOffChangedElements();
        if (actorObj is not { } model)
            return null;

        foreach (var (element, springGroup) in m_PendingElements)
            AssembleCharacterElement(element, springGroup);
        m_PendingElements.Clear();

        // Clips move the face too, so they are bound when all parts are on.
        if (isWhole)
            LoadAnimation(isPlayer: true);
        else
            model.GetComponent<Animator>()?.FindTargetsAgain();
        return model;
    }

    public SceneObject? GetElementObj(EActorElementType element) => mElementMap.GetValueOrDefault(element).OrNull();

    /// <summary>Searches the head's own part first, because a headdress that already hangs on the model has "head" in its name too.</summary>
    public override SkinnedRenderer? GetHeadSkinMeshRender()
        => GetElementObj(EActorElementType.EActorElement_Head)?.GetComponentsInChildren<SkinnedRenderer>(includeInactive: true).Find(IsHead)
            ?? base.GetHeadSkinMeshRender();

    public override void Clear()
    {
        base.Clear();
        m_CharacterResInfo = null;
        m_PendingElements.Clear();
    }

    protected override void ReleaseModel()
    {
        // The animator puts back what it has moved, which must happen while the parts are still its own.
        brevanControl.OrNull()?.Clear();
        for (var element = EActorElementType.EActorElement_Weapon; element < WholeModel; element++)
            TakeOff(element);
        skinBones.Clear();
        base.ReleaseModel();
    }

    private void ListElement(EActorElementType element, ActorElementInfo info)
    {
        // The parts of the face have no meshes: they are painted into its texture.
        if ((int)element is >= FirstFacePart and <= LastFacePart)
            return;
        m_PendingElements[element] = info.dynamicBone_type;
        if (AddActorElementRes(element, EActorResType.EActorRes_Mesh, info.meshName))
            AddActorElementRes(element, EActorResType.EActorRes_Material, info.matName);
    }

    private void TakeOffChangedElements()
    {
        foreach (var element in m_PendingElements.Keys)
            TakeOff(element);
        ShowLoadedRes();
    }

    private void TakeOff(EActorElementType element)
    {
        bool isReusable = ReleaseRenderers(element) && FindShownRes(element, EActorResType.EActorRes_Material) == null;
        if (mElementMap.Remove(element, out var part) && part.IsAlive())
        {
            if (isReusable)
                FindShownRes(element, EActorResType.EActorRes_Mesh)?.Park(part);
            else
                part.DestroyNow();
        }
        ReleaseShownRes(element);
    }

    private void AssembleCharacterElement(EActorElementType element, int springGroup)
    {
        if (FindShownRes(element, EActorResType.EActorRes_Mesh)?.TakeCopy() is not { } part)
            return;
        mElementMap[element] = part;
        part.Name = s_ElementNames[(int)element];
        AttachElementObj(part);
        part.SetActive(true);
        if (springGroup > 0 && !enable_dynamicbone.Contains(springGroup))
            enable_dynamicbone.Add(springGroup);

        var material = FindShownRes(element, EActorResType.EActorRes_Material)?.GetShared<Material>();
        var renderers = part.GetComponentsInChildren<Renderer>(includeInactive: true);
        renderers.RemoveAll(static renderer => renderer is not (SkinnedRenderer or MeshRenderer));
        foreach (var renderer in renderers)
        {
            if (renderer is SkinnedRenderer skin && skin.GetComponent<BoneInfo>() is { } names)
                BindToSkeleton(skin, names);
            if (material != null)
                renderer.SharedMaterials = [.. Enumerable.Repeat(material, Math.Max(renderer.MaterialCount, 1))];
            else if (ActorMipMapUtils.isProcessActorMipMap)
                Array.ForEach(renderer.SharedMaterials, ActorMipMapUtils.ProcessActorMipMap);
        }
        AddRenderers(element, renderers);
    }

    // A part with bones of its own, such as a weapon, is laid with its bone 0 on the skeleton's.
    private void AttachElementObj(SceneObject part)
    {
        var place = part.Transform;
        var ownBone = part.GetComponent<CharacterBoneInfo>()?.GetBoneTrans(0);
        var holder = ownBone == null ? m_ActorObj!.Transform : GetBoneByIndex(0)!;
        place.SetParent(holder, keepWorldPlace: false);
        place.ResetLocal();
        if (ownBone == null)
            return;
        place.LocalRotation = Rotations.Inverse(ownBone.Rotation) * holder.Rotation;
        place.LocalPosition = Vector3.Negate(holder.InverseTransformPoint(ownBone.Position));
    }

    // A missing bone keeps its slot, for the mesh's weights go by number.
    private void BindToSkeleton(SkinnedRenderer skin, BoneInfo names)
    {
        var bones = new Transform?[names.m_BoneNames.Length];
        for (int i = 0; i < bones.Length; i++)
        {
            bones[i] = GetBoneByName(names.m_BoneNames[i]);
            if (bones[i] is { } bone)
                skinBones.Add(bone);
            else if (!string.IsNullOrEmpty(names.m_BoneNames[i]))
                Log.Once(LogLevel.Warning, $"The skeleton \"{m_CharacterResInfo?.actorBone}\" lacks the bone \"{names.m_BoneNames[i]}\"");
        }
        skin.Bones = bones;
        if (!string.IsNullOrEmpty(names.m_RootBone))
            skin.RootBone = GetBoneByName(names.m_RootBone);
    }
}

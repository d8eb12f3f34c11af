using System.Numerics;
using Client.Actor;
using Engine;
using Engine.Rendering;
using Sample.Characters;

namespace Sample.Content.Cast;

/// <summary>Gives templates the components through which the client finds its way around a model.</summary>
public static class ModelComponents
{
    private const int SlotCount = 50;

    // The parts of a figure that the role templates let players scale.
    private const int HeightPart = 0, HeadPart = 1;

    /// <summary>
    /// Right hand, head, chest, left hand and feet; then the points for followers, the name plate, drops and the camera.
    /// A slot without a bone in the model gets a dummy, at this part of the model's height.
    /// </summary>
    private static readonly (int Slot, string? Bone, float Height)[] s_slots =
    [
        (0, "hand_r", 0.5f), (1, HumanRig.Head, 0.8f), (2, HumanRig.Chest, 0.55f), (3, "hand_l", 0.5f), (4, null, 0),
        (20, null, 0.7f), (22, null, 0.97f), (24, null, 0.5f), (37, null, 0.85f),
    ];

    public static void NameBones(SkinnedRenderer skin)
    {
        var names = skin.Owner.AddComponent<BoneInfo>();
        names.m_BoneNames = skin.Mesh!.BoneNames;
        names.m_RootBone = Rig.Root;
        if (skin.MaterialCount > 1)
            skin.Owner.AddComponent<FaceTextureCombine>();
    }

    public static void AddSlots(SceneObject model, float height)
    {
        var bones = new Transform?[SlotCount];
        foreach (var (slot, bone, part) in s_slots)
            bones[slot] = (bone == null ? null : model.Transform.FindDescendant(bone)) ?? AddDummy(model, $"slot{slot}", height * part);
        model.AddComponent<CharacterBoneInfo>().m_CommonBoneTrans = bones;
        model.AddComponent<AnimationEventHandler>();
    }

    /// <summary>Lets a townsperson look at the player who comes near.</summary>
    public static void AddGlance(SceneObject model) => model.AddComponent<ActorLookAtUser>().m_AngleLimitUp = 15;

    /// <summary>Clears a person's head that comes so near to the camera that it would fill the picture.</summary>
    public static void AddNearFade(SceneObject model, float height)
        => AddNearFade(model, new Vector4(0, height * 0.8f, 0, height * 0.35f), height * 0.25f);

    /// <summary>Clears the whole of a beast: it is low enough to pass right before a camera that looks up from the ground.</summary>
    public static void AddNearFade(SceneObject model, Bounds body)
    {
        float radius = MathF.Max(body.Extents.Y, body.Extents.Z);
        AddNearFade(model, new Vector4(body.Center, radius), room: 2 * radius);
    }

    private static void AddNearFade(SceneObject model, Vector4 ball, float room)
    {
        var fade = model.AddComponent<NearFade>();
        (fade.Head, fade.Room) = (ball, room);
    }

    /// <summary>Lets a player's figure be scaled, and look at a target.</summary>
    public static void AddBuild(SceneObject model)
    {
        var head = model.Transform.FindDescendant(HumanRig.Head);
        var root = model.Transform.FindDescendant(Rig.Root);
        model.AddComponent<BonesScaleInfo>().m_PartInfos =
        [
            new() { type = HeightPart, bone_trans = [new() { bone_tran = root }] },
            new() { type = HeadPart, bone_trans = [new() { bone_tran = head }] },
        ];
        var look = model.AddComponent<ActorLookAtTarget>();
        (look.m_Bone, look.m_SmoothRotation) = (head, 120);
    }

    private static Transform AddDummy(SceneObject model, string name, float height)
    {
        var dummy = new SceneObject(name, model.Transform).Transform;
        dummy.LocalPosition = new(0, height, 0);
        return dummy;
    }
}

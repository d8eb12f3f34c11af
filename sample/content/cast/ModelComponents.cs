using System.Numerics;
using Client.Actor;
using Engine;
using Engine.Rendering;
using Sample.Characters;

namespace Sample.Content.Cast;

/// <summary>Adds the components to models that the client needs to find their parts.</summary>
public static class ModelComponents
{
    private const int SlotCount = 50;

    // The parts of a body that the role templates allow players to scale.
    private const int HeightPart = 0, HeadPart = 1;

    /// <summary>
    /// The attachment points of a model: right hand, head, chest, left hand and feet, then the points for followers, the name, drops and the camera.
    /// If the model doesn't have the bone, an empty object is created at this part of the model's height.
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

    /// <summary>Makes a person look at the player who comes near.</summary>
    public static void AddGlance(SceneObject model) => model.AddComponent<ActorLookAtUser>().m_AngleLimitUp = 15;

    /// <summary>Fades a person when the camera comes so close to the head that it would fill the picture.</summary>
    public static void AddNearFade(SceneObject model, float height)
        => AddNearFade(model, new Vector4(0, height * 0.8f, 0, height * 0.35f), height * 0.25f);

    /// <summary>
    /// Fades an animal when the camera comes close to any part of its body. Animals are so low that they can be directly in front of a camera near
    /// the ground.
    /// </summary>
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

    /// <summary>Allows a player's body to be scaled and to look at a target.</summary>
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

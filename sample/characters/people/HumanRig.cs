using System.Numerics;
using Client.Homeland;

namespace Sample.Characters;

/// <summary>
/// The skeleton of all people: 1.7 metres tall, with a large head (a quarter of the height) and with arms and legs hanging straight down.
/// </summary>
public static class HumanRig
{
    public const string Hips = "Bip001", Pelvis = "Bip001 Pelvis", Spine = "Bip001 Spine", Chest = "Bip001 Spine1", Neck = "Bip001 Neck", Head = "Bip001 Head";

    /// <summary>A bone for the back of long robes. Every movement swings it so that the robe stays behind both legs.</summary>
    public const string Train = "train";

    public const float ShoulderX = 0.132f, ShoulderY = 1.16f, ElbowY = 0.96f, WristY = 0.77f, LegX = 0.075f, HipY = 0.8f, KneeY = 0.45f, AnkleY = 0.09f;
    public const int HairBones = 4, SashBones = 4;

    public static Rig Rig { get; } = Make();

    /// <summary>The skin of the upper body, which bends along the spine.</summary>
    public static Skin Trunk { get; } = Skin.Of(Pelvis).Then(Spine, 0.86f, 0.96f).Then(Chest, 0.99f, 1.1f);

    /// <summary>The skin of skirts. They hang from the hips, and the legs push them.</summary>
    public static Skin Skirt { get; } = BelowTrunk(OverLegs);

    /// <summary>The skin of skirts down to the ankles. They also cover legs that swing far back.</summary>
    public static Skin Robe { get; } = BelowTrunk(OverLegs.Then(Train, place => Skin.Ramp(place.Z, 0.06f, -0.1f)));

    public static Skin Tresses { get; } = Skin.Hanging(Rig, Head, "hair", HairBones - 1);

    /// <param name="side">-1 for left, 1 for right.</param>
    public static string Bone(int side, string name) => $"Bip001 {(side < 0 ? 'L' : 'R')} {name}";

    public static Skin Arm(int side) => Skin.Of(Bone(side, "UpperArm")).Then(Bone(side, "Forearm"), ElbowY + 0.05f, ElbowY - 0.05f);

    public static Skin Leg(int side)
        => Skin.Of(Bone(side, "Thigh")).Then(Bone(side, "Calf"), KneeY + 0.06f, KneeY - 0.06f).Then(Bone(side, "Foot"), AnkleY + 0.07f, AnkleY);

    public static string SashOf(int side) => side < 0 ? "sash_l" : "sash_r";

    private static Skin OverLegs => Robed(-1).Then(Robed(1), place => Skin.Ramp(place.X, -0.1f, 0.1f));

    private static Skin BelowTrunk(Skin skirt) => Trunk.Then(skirt, place => 0.97f * Skin.Ramp(place.Y, 0.92f, 0.62f));

    // The lower edge of a long skirt follows the calf when it swings back. Otherwise the boot would go through the cloth.
    private static Skin Robed(int side)
        => Skin.Of(Bone(side, "Thigh")).Then(Bone(side, "Calf"), place => 0.85f * Skin.Ramp(place.Y, KneeY + 0.05f, KneeY - 0.2f));

    private static Rig Make()
    {
        // The legs are below the pelvis, and the spine isn't. So a mask for the pelvis can give the legs to another animation.
        var rig = new Rig().Add(Hips, Rig.Root, 0, HipY, 0).Add(Pelvis, Hips, 0, HipY, 0).Add(Spine, Hips, 0, 0.92f, 0).Add(Chest, Spine, 0, 1.05f, 0);

        // The game makes people look up and down by turning the head around its own Z axis, so that axis must point sideways.
        rig.Add(Neck, Chest, 0, 1.23f, 0).Add(Head, Neck, 0, 1.3f, 0, yaw: -90);
        foreach (int side in Form.Sides)
            AddLimbs(rig, side);
        rig.AddChain("hair", Head, HairBones, new Vector3(0, 1.46f, -0.25f), new Vector3(0, -0.18f, 0)).Add(Train, Pelvis, 0, HipY, 0);

        // A carried block is attached by its corner.
        const float HalfBlock = PickupObject.scale / 2;
        return rig.Add("crown", Head, 0, 1.66f, 0).Add("back", Chest, 0, 1.1f, -0.11f).Add("waist", Pelvis, 0, 0.88f, -0.12f)
            .Add("seat", Hips, 0, HipY - 0.08f, 0).Add("carry", Chest, -HalfBlock, 0.98f - HalfBlock, 0.34f - HalfBlock);
    }

    private static void AddLimbs(Rig rig, int side)
    {
        float arm = ShoulderX * side, leg = LegX * side;
        rig.Add(Bone(side, "UpperArm"), Chest, arm, ShoulderY, 0)
            .Add(Bone(side, "Forearm"), Bone(side, "UpperArm"), arm, ElbowY, 0)
            .Add(Bone(side, "Hand"), Bone(side, "Forearm"), arm, WristY, 0)
            .Add(side < 0 ? "hand_l" : "hand_r", Bone(side, "Hand"), arm, WristY - 0.055f, 0)
            .Add(Bone(side, "Thigh"), Pelvis, leg, HipY, 0)
            .Add(Bone(side, "Calf"), Bone(side, "Thigh"), leg, KneeY, 0)
            .Add(Bone(side, "Foot"), Bone(side, "Calf"), leg, AnkleY, 0)
            .AddChain(SashOf(side), Pelvis, SashBones, new Vector3(0.035f * side, 0.94f, -0.125f), new Vector3(0.018f * side, -0.16f, -0.055f));
    }
}

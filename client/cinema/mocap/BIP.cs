namespace Client.Cinema;

/// <summary>The biped skeleton of motion capture. Its tables are indexed by joint.</summary>
public static class BIP
{
    public enum EP
    {
        root, pelvis, spine, spine1, spine2, neck, head,
        l_clavicle, l_upper_arm, l_fore_arm, l_hand,
        r_clavicle, r_upper_arm, r_fore_arm, r_hand,
        l_thigh, l_calf, l_foot, l_toe0,
        r_thigh, r_calf, r_foot, r_toe0,
        bip_num,
    }

    public const float spine_r = 0.4f;

    /// <summary>The parent joint.</summary>
    public static ReadOnlySpan<int> PID_normal => [-1, 0, 1, 2, 3, 4, 5, 4, 7, 8, 9, 4, 11, 12, 13, 1, 15, 16, 17, 1, 19, 20, 21];

    /// <summary>The parent joint, with the clavicles below the neck and the thighs below the spine.</summary>
    public static ReadOnlySpan<int> PID => [-1, 0, 1, 2, 3, 4, 5, 5, 7, 8, 9, 5, 11, 12, 13, 2, 15, 16, 17, 2, 19, 20, 21];

    /// <summary>The captured point, an <see cref="AIC.EP"/>.</summary>
    public static ReadOnlySpan<int> B2A => [-1, 20, 25, 15, 14, 21, 22, 23, 3, 4, 5, 24, 0, 1, 2, 9, 10, 11, 17, 6, 7, 8, 16];

    public static readonly IReadOnlyList<string> desc =
    [
        "Biped Root", "Pelvis", "Spine", "Spine1", "Spine2", "Neck", "Head",
        "Left Clavicle", "Left UpperArm", "Left Forearm", "Left Hand",
        "Right Clavicle", "Right UpperArm", "Right Forearm", "Right Hand",
        "Left Thigh", "Left Calf", "Left Foot", "Left Toe0",
        "Right Thigh", "Right Calf", "Right Foot", "Right Toe0",
    ];

    public static string E2S(EP joint) => joint.ToString();

    public static string I2S(int joint) => E2S((EP)joint);
}

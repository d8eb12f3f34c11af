/*
 * Names the points and connections of a captured pose and converts lengths between it and the
 * biped skeleton. The enums serve as indices: EP numbers the points used in connects and BIP.B2A,
 * EC the rows of connects, and SegRatioEnum the entries of SegRatio. Reordering an enum therefore
 * means changing its tables too.
 */
namespace Client.Cinema;

/// <summary>A captured pose: its 26 points and the 28 connections between them.</summary>
public static class AIC
{
    public enum EP
    {
        sho_r, elb_r, wri_r, sho_l, elb_l, wri_l, hip_r, kne_r, ank_r, hip_l, kne_l, ank_l, head, neck,
        sp2, sp1, toe_r, toe_l, heel_l, heel_r,
        sim_bip_pelvis, sim_bip_neck, sim_bip_head, sim_bip_cla_l, sim_bip_cla_r, sim_bip_spine,
        /// <summary>
        /// Each count is one past the last point it covers, so uv_cnt takes in 0 to 13, sho_r to
        /// neck. They are written by hand and do not move when a point is added.
        /// </summary>
        uv_cnt = 14, bp_cnt = 18, on_ground_cnt = 21, sim_bip_cnt = 26, total_cnt = 26,
    }

    /// <summary>
    /// The order is that of connects: heel_toe_r is 18, and row 18 is (19, 16), heel_r to toe_r.
    /// </summary>
    public enum EC
    {
        neck_sho_r, sho_elb_r, elb_wri_r, neck_sho_l, sho_elb_l, elb_wri_l,
        pelvis_hip_r, hip_kne_r, kne_ank_r, pelvis_hip_l, hip_kne_l, kne_ank_l,
        head_neck, neck_sp2, sp2_sp1, sp1_pelvis,
        ank_toe_r, ank_heel_r, heel_toe_r, ank_toe_l, ank_heel_l, heel_toe_l,
        sim_head_neck, sim_neck_sp2, sim_neck_cla_r, sim_cla_sho_r, sim_neck_cla_l, sim_cla_sho_l,
        basic_cnt = 16, on_ground_cnt = 22, sim_bip_cnt = 28, total_cnt = 28,
    }

    public enum SegRatioEnum { plvs_sp1, sp1_sp2, sp2_neck, neck_head, neck_offset, clavicle_offset }

    /// <summary>
    /// connects_cnt equals EC.basic_cnt and covers only the first 16 of the 28 rows in connects.
    /// </summary>
    public const int part_14 = 14, part_cnt = 18, j3d_part_cnt = 18, connects_cnt = 16;

    /// <summary>The two points of each <see cref="EC"/>.</summary>
    public static readonly IReadOnlyList<(int From, int To)> connects =
    [
        (13, 0), (0, 1), (1, 2), (13, 3), (3, 4), (4, 5),
        (20, 6), (6, 7), (7, 8), (20, 9), (9, 10), (10, 11),
        (12, 13), (13, 14), (14, 15), (15, 20),
        (8, 16), (8, 19), (19, 16), (11, 17), (11, 18), (18, 17),
        (22, 21), (21, 14), (21, 24), (24, 0), (21, 23), (23, 3),
    ];

    public static readonly IReadOnlyList<Color> part_color =
    [
        new(1, 0.6f, 0), new(1, 1, 0), new(0.6f, 1, 0), new(0.4f, 0, 1), new(0, 0, 0.6f), new(0.4f, 0, 0.6f),
        new(1, 0.6f, 0.2f), new(1, 1, 0.2f), new(0.6f, 1, 0.2f), new(0.4f, 0.2f, 1), new(0, 0.2f, 0.6f), new(0.4f, 0.2f, 0.6f),
        new(1, 0, 1), new(0.7f, 0, 0.7f), new(0, 0, 0), new(1, 1, 1),
        new(0.5f, 0.5f, 0.5f), new(0.8f, 0.8f, 0.8f), new(0.5f, 0.5f, 0.5f), new(0.8f, 0.8f, 0.8f),
        new(0, 1, 1), new(0, 1, 1), new(0, 1, 1), new(0, 1, 1), new(0, 1, 1), new(0, 1, 1),
    ];

    /// <summary>
    /// The first three shares, pelvis to neck, add up to 1.
    /// </summary>
    public static ReadOnlySpan<float> SegRatio => [0.4f, 0.2f, 0.4f, 0.3f, 0.01f, 0.2f];

    public static int E2I(EP point) => (int)point;

    /// <summary>
    /// The cast is unchecked; a number without a name, such as 40, becomes "40" in I2S.
    /// </summary>
    public static EP I2E(int point) => (EP)point;

    /// <summary>Three counts share their number with a point; the point's name is meant.</summary>
    public static string E2S(EP point) => point switch
    {
        EP.sp2 => nameof(EP.sp2),
        EP.heel_l => nameof(EP.heel_l),
        EP.sim_bip_neck => nameof(EP.sim_bip_neck),
        _ => point.ToString(),
    };

    public static string I2S(int point) => E2S(I2E(point));

    /// <summary>
    /// Takes off the neck offset of 0.01, so 2 becomes 1.98.
    /// </summary>
    public static float GetBipSpineLen(float aic) => (1 - SegRatio[(int)SegRatioEnum.neck_offset]) * aic;

    /// <summary>
    /// The conversion is a plain factor, so dividing by its result for 1 reverses it: 1.98 / 0.99 =
    /// 2.
    /// </summary>
    public static float GetAICSpineLen(float bip) => bip / GetBipSpineLen(1);

    public static float GetBipNeckHeadLen(float aic) => SegRatio[(int)SegRatioEnum.neck_head] * aic;

    public static float GetAICNeckHeadLen(float bip) => bip / GetBipNeckHeadLen(1);
}

/*
 * Works out rotations from the captured points when it is constructed, using directions measured
 * from the neck. The order matters: the chest comes first because the clavicles are turned
 * relative to it, and the upper arm falls back on its clavicle when the arm is nearly straight. At
 * the end the constructor copies the arm and clavicle fields into connects_rot, so calling a
 * method again later leaves that array as it was.
 */
using System.Numerics;

namespace Client.Cinema;

/// <summary>The rotations of chest, clavicles and right upper arm that follow from the points of a captured pose.</summary>
public sealed class BodyRot
{
    /// <summary>
    /// Compared with the sine of the angle between clavicle and upper arm, so 0.01 is reached at
    /// about 0.57 degrees.
    /// </summary>
    private const float StraightArm = 0.01f;

    public readonly Quaternion[] connects_rot = [.. Enumerable.Repeat(Quaternion.Identity, AIC.connects_cnt)];
    public Quaternion chest_rot = Quaternion.Identity;
    public Quaternion r_clavicle_rot = Quaternion.Identity, l_clavicle_rot = Quaternion.Identity;
    public Quaternion r_upper_arm_rot = Quaternion.Identity, l_upper_arm_rot = Quaternion.Identity, r_upper_arm_rot_yz = Quaternion.Identity;
    public Quaternion r_lower_arm_rot = Quaternion.Identity, l_lower_arm_rot = Quaternion.Identity;

    private readonly IReadOnlyList<Vector3> m_Points;

    public BodyRot(IReadOnlyList<Vector3> points)
    {
        m_Points = points;
        CaclChestRot();
        CaclArmsRot();
        (connects_rot[(int)AIC.EC.neck_sho_r], connects_rot[(int)AIC.EC.neck_sho_l]) = (r_clavicle_rot, l_clavicle_rot);
        (connects_rot[(int)AIC.EC.sho_elb_r], connects_rot[(int)AIC.EC.sho_elb_l]) = (r_upper_arm_rot, l_upper_arm_rot);
        (connects_rot[(int)AIC.EC.elb_wri_r], connects_rot[(int)AIC.EC.elb_wri_l]) = (r_lower_arm_rot, l_lower_arm_rot);
    }

    public void CaclChestRot()
    {
        var (right, left) = (FromNeck(AIC.EP.sho_r), FromNeck(AIC.EP.sho_l));
        var hips = (FromNeck(AIC.EP.hip_r) + FromNeck(AIC.EP.hip_l)) / 2;
        // Sums three normals of the torso. The first two have length 1, while the last keeps the
        // sine of the angle between the shoulder directions, so it fades out when both shoulders
        // lie in line with the neck and its direction means little.
        var sum = Vector3.Cross(hips, right).Normalized() + Vector3.Cross(left, hips).Normalized() + Vector3.Cross(left.Normalized(), right.Normalized());
        var forward = sum.Normalized();
        chest_rot = Rotations.Look(forward, Vector3.Cross((right - left).Normalized(), forward));
    }

    public Quaternion CaclClavicleRot(AIC.EP shoulder)
    {
        var along = FromNeck(shoulder);
        // Crossing the chest's -Z with the clavicle makes this axis flip between the sides: with
        // an unturned chest, a clavicle along +X gives -Y and one along -X gives +Y.
        var up = Vector3.Cross(Vector3.Transform(-Vector3.UnitZ, chest_rot), along).Normalized();
        return Rotations.Look(Vector3.Cross(along, up), up);
    }

    public void CaclArmsRot()
    {
        (r_clavicle_rot, l_clavicle_rot) = (CaclClavicleRot(AIC.EP.sho_r), CaclClavicleRot(AIC.EP.sho_l));
        CaclUpperArmRot(AIC.EC.sho_elb_r);
    }

    public Quaternion CaclUpperArmRot(AIC.EC connection)
    {
        var (shoulder, elbow) = AIC.connects[(int)connection];
        var (sign, clavicle) = connection == AIC.EC.sho_elb_r ? (1, r_clavicle_rot) : (-1, l_clavicle_rot);
        var along = (m_Points[elbow] - m_Points[shoulder]).Normalized();
        // Both factors have length 1, so the length of this normal is the sine of the angle
        // between them. Below the limit it also serves as the blend weight, which leaves nearly
        // all of the direction to the clavicle's Y axis.
        var side = sign * Vector3.Cross(along, -FromNeck(AIC.I2E(shoulder)).Normalized());

        // An arm in line with its clavicle spans no plane.
        if (side.Length() < StraightArm)
            side = Vector3.Lerp(Vector3.Transform(new Vector3(0, sign, 0), clavicle), side, side.Length()).Normalized();
        var up = Vector3.Cross(side, along);
        r_upper_arm_rot_yz = Rotations.Look(Vector3.Cross(along, up), up);
        return r_upper_arm_rot;
    }

    private Vector3 FromNeck(AIC.EP point) => m_Points[(int)point] - m_Points[(int)AIC.EP.neck];
}

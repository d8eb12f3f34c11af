/*
 * Draws an armoured body in three independent pieces on the bones of the human rig, so that human
 * movements drive it. On picks the bone, or blend of bones, for the shapes that follow, and stays
 * in force until the next On. Positions are those of the whole model at rest, not offsets from a
 * bone.
 */
using System.Numerics;
using static Sample.Characters.HumanRig;

namespace Sample.Characters;

/// <summary>The three parts of the robot that replaces a player's body.</summary>
public static class Mecha
{
    private const int Shell = 0xD4D8E0, Joint = 0x384058, Gold = 0xDCAE58, Light = 0x48D4E4;

    public static void Heart(Form form)
    {
        form.On(Trunk).Lathe(8, [new(1.33f, 0.05f, 0.05f, Joint), new(1.25f, 0.07f, 0.07f, Shell), new(1.21f, 0.16f, 0.11f), new(1.1f, 0.17f, 0.15f),
            new(1.01f, 0.12f, 0.11f, Joint), new(0.93f, 0.095f, 0.085f, Gold), new(0.89f, 0.14f, 0.115f, Shell), new(0.78f, 0.15f, 0.12f), new(0.7f, 0, 0)]);
        form.Ball(new(0, 1.12f, 0.135f), new Vector3(0.065f, 0.065f, 0.025f), Gold);
        // Sits 0.015 further forward than the gold ball of the same depth; at the same place this
        // smaller one would vanish inside it.
        form.Ball(new(0, 1.12f, 0.15f), new Vector3(0.045f, 0.045f, 0.025f), Light);
    }

    public static void Shoulders(Form form)
    {
        foreach (int side in Form.Sides)
        {
            // The two rows at WristY, the second with no radius, close the arm with a flat end.
            form.On(Arm(side)).Lathe(6, [new(ShoulderY, 0.045f, 0.045f, Joint), new(0.97f, 0.04f, 0.04f, Shell), new(0.94f, 0.075f, 0.075f),
                new(0.8f, 0.062f, 0.062f, Light), new(WristY, 0.06f, 0.06f), new(WristY, 0, 0)], x: ShoulderX * side);
            form.On(Bone(side, "Hand")).Ball(new(ShoulderX * side, WristY - 0.05f, 0), 0.058f, Joint);
            form.On(Bone(side, "UpperArm")).Ball(new(0.2f * side, 1.16f, 0), new Vector3(0.115f, 0.085f, 0.11f), Shell);
            // Still on the upper arm bone, so it moves with the ball above.
            form.Leaf(new(0.22f * side, 1.18f, 0), new(0.34f * side, 1.18f, 0), new(0.45f * side, 1.24f, -0.04f), 0.045f, Vector3.UnitZ * 0.6f, Gold, root: 1,
                steps: 3);
        }
    }

    public static void Legs(Form form)
    {
        foreach (int side in Form.Sides)
        {
            form.On(Leg(side)).Lathe(6, [new(HipY, 0.065f, 0.075f, Joint), new(0.5f, 0.052f, 0.058f, Shell), new(0.42f, 0.075f, 0.09f),
                new(0.17f, 0.066f, 0.072f, Light),
                new(0.14f, 0.066f, 0.072f, Shell), new(0.05f, 0.078f, 0.14f, Joint, 0.04f), new(0, 0.078f, 0.15f, Ahead: 0.04f), new(0, 0, 0)],
                x: LegX * side);
            // Belongs to the calf alone, so it stays stiff while the knee bends.
            form.On(Bone(side, "Calf")).Leaf(new(LegX * side, 0.34f, 0.07f), new(LegX * side, 0.45f, 0.11f), new(LegX * side, 0.58f, 0.1f), 0.045f,
                Vector3.UnitZ * 0.5f, Gold, steps: 3);
        }
    }
}

/*
 * Draws weapons around the origin, so that the same method can serve for a separate model or for
 * one in a person's hand. For the hand, InHand selects the bone, shifts the form to it and lets
 * the given method draw there.
 */
using System.Numerics;

namespace Sample.Characters;

/// <summary>The models of weapons. The handle is at the origin, and the weapon points along +Z.</summary>
public static class Weapons
{
    private const int Gold = 0xEDC268, Wood = 0x7A4E34, Red = 0xD8483C;

    /// <summary>Adds a weapon to the right hand of a person.</summary>
    public static void InHand(Form form, Action<Form> weapon)
    {
        form.On("hand_r").Placing = Matrix4x4.CreateTranslation(form.Rig["hand_r"].Place);
        weapon(form);
        // Later shapes would otherwise be shifted to the hand too. The form stays on hand_r, so
        // the caller has to pick the next bone.
        form.Placing = Matrix4x4.Identity;
    }

    public static void Sword(Form form)
    {
        var steel = ((Paint)0xA8CCDC).Fading(0xF8FCFF, place => place.Z * 1.6f).Dyed(1);
        form.Limb(5, [new(0, 0, -0.12f, 0, Gold), new(0, 0, -0.095f, 0.026f), new(0, 0, -0.07f, 0.015f, Red), new(0, 0, 0.07f, 0.016f)], Vector3.UnitX);
        form.Limb(4, [new(0, -0.08f, 0.1f, 0, Gold), new(0, -0.04f, 0.075f, 0.018f), new(0, 0, 0.075f, 0.032f), new(0, 0.04f, 0.075f, 0.018f),
            new(0, 0.08f, 0.1f, 0)],
            Vector3.UnitX * 0.8f);
        form.Limb(4, [new(0, 0, 0.08f, 0.03f, steel), new(0, 0, 0.64f, 0.034f), new(0, 0, 0.75f, 0)], Vector3.UnitX * 0.3f);
        form.Leaf(new(0, 0, -0.115f), new(0, -0.02f, -0.18f), new(0, -0.15f, -0.17f), 0.016f, Vector3.UnitX, Red, root: 0.2f, steps: 3);
    }

    public static void Fan(Form form)
    {
        float[] reaches = [0, 0.13f, 0.33f, 0.36f];
        // One paint for each band between two rows, so one fewer than the reaches.
        Paint[] paints = [Wood, ((Paint)0xF0D8C8).Fading(0xD84868, place => (place.Length() - 0.08f) * 4).Dyed(1), Gold];
        Vector3 At(int row, int rib)
        {
            var (sin, cos) = MathF.SinCos((rib - 6) * 0.17f);
            // Odd ribs are offset sideways to form the pleats. Row 0 has a reach of 0, so all 13
            // ribs meet at z -0.04.
            return new Vector3(rib % 2 * 0.05f - sin * 0.7f, sin * 0.7f, cos) * reaches[row] - Vector3.UnitZ * 0.04f;
        }
        foreach (int side in Form.Sides)
            form.Net(Form.Grid(reaches.Length, 13, At), band => paints[band], new() { Inside = Vector3.UnitX * side });
    }

    public static void Club(Form form)
    {
        form.Limb(7, [new(0, 0, -0.12f, 0, Wood), new(0, 0, -0.1f, 0.03f), new(0, 0, 0.14f, 0.026f, 0x4A4854), new(0, 0, 0.62f, 0.085f), new(0, 0, 0.7f, 0)],
            Vector3.UnitX);
        for (int i = 0; i < 10; i++)
        {
            float z = 0.34f + i * 0.028f;
            // Steps of 2.4 radians, about 137.5 degrees, keep any two of the ten spikes from
            // standing in line.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // The base, 0.04 off the axis, is inside the club. The tip moves out from 0.08 to 0.14
            // as the club gets thicker.
            form.Limb(4, [new(sin * 0.04f, cos * 0.04f, z, 0.03f, Gold), new(sin * z * 0.24f, cos * z * 0.24f, z, 0)], Vector3.UnitZ);
        }
    }
}

/*
 * Builds the three outfits that Add in the main part of the class can choose. Each method stacks
 * layers from the body outwards on the shared form: torso, belt, skirts or robe, then the sleeves,
 * legwear and boots of both sides. The form keeps the skin chosen by the latest On call, so the
 * order of the steps decides which bones a shape follows. Hip makes the rings of the skirts, so
 * that they fit both builds.
 */
using System.Numerics;
using static Sample.Characters.HumanRig;

namespace Sample.Characters;

// The part for the three outfits.
public sealed partial class Tailor
{
    /// <summary>A coat that is open in front over a pleated skirt, with trousers and boots.</summary>
    private void AddWanderersCoat()
    {
        AddTorso(_coat);
        AddCrossedCollar(_linen, _trim);
        AddBelt(1.01f, _sash);
        AddSashEnds();
        float hem = look.IsMan ? 0.56f : 0.6f;
        // The skin must be chosen again here, because AddSashEnds leaves the form on a skin for
        // the sash or the pelvis.
        form.On(Skirt).Lathe(20, [Hip(0.93f, 0.1f, _linen), Hip(0.8f, 0.15f), Hip(hem + 0.03f, 0.2f, _sash), Hip(hem, 0.205f)],
            pleats: 0.05f, lining: _lining);
        // The coat is open around angle 0, the front. It spans 10 to 350 degrees at down = 0 and
        // 44 to 316 at down = 1, so the gap grows from 20 to 88 degrees.
        form.Panel(20, [Hip(0.93f, 0.112f, _coat), Hip(0.8f, 0.176f), Hip(0.64f, 0.224f), Hip(0.5f, 0.25f, _trim), Hip(0.47f, 0.255f)],
            down => (10 + 34 * down, 350 - 34 * down), _lining);
        foreach (int side in Form.Sides)
        {
            AddSleeve(side, end: 0.87f, width: 0.1f, _coat, _linen);
            AddBracer(side, _leather);
            AddTrousers(side, look.IsMan ? _leather.Times(1.25f) : _linen);
            AddBoot(side, top: 0.35f, _leather);
        }
    }

    /// <summary>A robe with two layers down to the ankles and wide sleeves.</summary>
    private void AddGown()
    {
        var dipped = _linen.Fading(_coat, 0.75f, -0.15f);
        AddTorso(_linen);
        AddCrossedCollar(_coat, _trim);
        AddBelt(1.04f, _sash);
        AddSashEnds(below: Robe);
        form.On(Robe).Lathe(22, [Hip(0.93f, 0.1f, dipped), Hip(0.78f, 0.158f), Hip(0.6f, 0.192f), Hip(0.45f, 0.22f), Hip(0.28f, 0.245f), Hip(0.13f, 0.275f, _trim),
            Hip(0.105f, 0.28f)],
            pleats: 0.06f, lining: _lining);
        form.Panel(20, [Hip(0.93f, 0.113f, _coat), Hip(0.78f, 0.182f), Hip(0.6f, 0.224f), Hip(0.45f, 0.25f, _trim), Hip(0.425f, 0.254f)],
            down => (6 + 44 * down, 354 - 44 * down), _lining);
        // The radii are slightly larger than those of the coat, such as 0.187 against 0.182 at
        // height 0.78, so that the strip lies on top.
        form.Panel(2, [Hip(0.93f, 0.12f, _sash), Hip(0.78f, 0.187f), Hip(0.6f, 0.226f), Hip(0.5f, 0.242f, _trim), Hip(0.46f, 0.247f)], down => (-14 + 3 * down, 14 - 3 * down));
        foreach (int side in Form.Sides)
        {
            AddSleeve(side, end: 0.785f, width: 0.16f, _linen, _coat);
            // The gown needs no trousers, because the robe hangs down to 0.105, far below the boot
            // tops.
            AddBoot(side, top: 0.26f, _sash);
        }
    }

    /// <summary>Rows of metal plates over a short coat, with a cape.</summary>
    private void AddArmour()
    {
        // The steel shares dye channel 2 with the linen.
        Paint steel = ((Paint)0x94A2B8).Fading(0x687490, 1.2f, 0.3f).Dyed(2);
        AddTorso(steel);
        // This ball and the next lathe choose no skin. They use the Trunk that AddTorso has just
        // set.
        form.Ball(OnTorso(0, 1.105f, 0), new Vector3(0.052f, 0.052f, 0.018f), _trim);
        form.Lathe(10, [new(1.285f, 0.062f, 0.062f, _sash), new(1.245f, 0.095f, 0.092f), new(1.195f, 0.09f, 0.09f, Ahead: 0.008f)]);
        AddBelt(1, _leather);
        form.On(Skirt).Lathe(12, [Hip(0.93f, 0.1f, _coat), Hip(0.8f, 0.155f), Hip(0.56f, 0.21f, _trim), Hip(0.535f, 0.213f)], lining: _lining);
        form.On(Trunk.Then(Skirt, 0.9f, 0.6f)).Panel(6,
            [new(1.23f, 0.1f, 0.085f, _sash), new(1.13f, 0.17f, 0.135f), new(0.85f, 0.22f, 0.22f), new(0.5f, 0.27f, 0.32f, _trim), new(0.47f, 0.275f, 0.325f)],
            _ => (128, 232), _sash.Times(0.6f));
        foreach (int side in Form.Sides)
        {
            AddPlates(side, steel);
            AddSleeve(side, end: 0.93f, width: 0.064f, _coat, _coat);
            AddBracer(side, steel);
            AddTrousers(side, _leather);
            AddBoot(side, top: 0.39f, steel);
        }
    }

    private void AddPlates(int side, Paint steel)
    {
        // The plates cover 24 to 124 degrees on each side, which leaves the front open and ends
        // just before the cape at 128.
        form.On(Skirt).Panel(4, [Hip(0.92f, 0.111f, steel), Hip(0.8f, 0.18f, _trim), Hip(0.785f, 0.185f, steel), Hip(0.66f, 0.22f, _trim), Hip(0.64f, 0.224f)],
            _ => (24 * side, 124 * side));
        form.On(Bone(side, "UpperArm")).Lathe(8,
            [new(1.225f, 0, 0, steel), new(1.2f, 0.055f, 0.06f), new(1.13f, 0.08f, 0.084f, _trim), new(1.11f, 0.086f, 0.09f)], x: (ShoulderX + 0.022f) * side);
    }

    /// <summary>
    /// The build adds a fixed amount instead of scaling, so that layers keep their distance. A
    /// man's radius of 0.1 becomes 0.1117 wide and 0.0971 deep, a woman's 0.1 and 0.088.
    /// </summary>
    private Ring Hip(float y, float radius, Paint? paint = null) => new(y, radius + (_build - 1) * 0.09f, radius * 0.88f + (_build - 1) * 0.07f, paint);
}

/*
 * Dresses a human form from the neck to the soles, with rings, leaves and limbs at fixed heights
 * of the human rig. Add makes the neck, lets the look choose one outfit method and finishes with
 * the hands. The outfit methods combine the helpers here, which take paints and heights but read
 * the build and the dyed paints from fields. The form is shared state: a shape is bound to the
 * skin of the last On call, so a helper that calls On also changes it for whatever follows.
 */
using System.Numerics;
using static Sample.Characters.HumanRig;

namespace Sample.Characters;

/// <summary>Creates a dressed body from the neck down. Dye channel 1 is the coat, 2 the linen, 3 the sash and 4 the trim.</summary>
public sealed partial class Tailor(Form form, FigureLook look)
{
    private const float WaistY = 0.96f;

    private readonly Paint _skin = look.Complexion;
    private readonly Paint _coat = ((Paint)look.Coat).Fading(((Paint)look.Coat).Times(0.72f), 1, 0.3f).Dyed(1);
    private readonly Paint _linen = ((Paint)look.Linen).Dyed(2);
    private readonly Paint _sash = ((Paint)look.Sash).Dyed(3);
    private readonly Paint _trim = ((Paint)look.Trim).Dyed(4);
    private readonly Paint _leather = look.Leather;
    private readonly Paint _lining = ((Paint)look.Coat).Times(0.5f).Dyed(1);
    /// <summary>
    /// Factor for widths and some depths. A man's chest ring of 0.135 becomes about 0.153 wide,
    /// while heights stay the same.
    /// </summary>
    private readonly float _build = look.IsMan ? 1.13f : 1;

    /// <summary>
    /// The rings must run from top to bottom, because OnTorso searches them in this order. Each
    /// access creates a new array, so a caller may change its copy.
    /// </summary>
    private Ring[] Torso =>
    [
        new(1.255f, 0.05f, 0.048f), new(1.215f, 0.105f * _build, 0.07f), new(1.16f, 0.135f * _build, 0.092f),
        new(1.08f, 0.124f * _build, 0.103f, Ahead: 0.008f), new(WaistY, 0.1f * _build, 0.084f * _build),
    ];

    public void Add()
    {
        // The neck starts at 1.22, below the upper edge of the torso at 1.255, so that no gap
        // shows. Its skin passes from chest to head between 1.23 and 1.33, so that it bends with
        // the head.
        form.On(Skin.Of(Chest).Then(Head, 1.23f, 1.33f)).Lathe(7, [new(1.34f, 0.046f, 0.046f, _skin.Times(0.88f)), new(1.22f, 0.042f, 0.042f)]);
        switch (look.Outfit)
        {
            case Outfit.Wanderer: AddWanderersCoat(); break;
            case Outfit.Gown: AddGown(); break;
            // An outfit without its own case gets the armour.
            default: AddArmour(); break;
        }
        foreach (int side in Form.Sides)
            AddHand(side);
    }

    private void AddTorso(Paint paint)
    {
        var rings = Torso;
        rings[0] = rings[0] with { Paint = paint };
        form.On(Trunk).Lathe(12, rings);
    }

    /// <summary>Returns a point on the upper body, slightly above the cloth.</summary>
    private Vector3 OnTorso(float around, float y, float lift)
    {
        var rings = Torso;
        // Finds the ring below the height. For y = 1.1 the last higher ring is number 2 at 1.16,
        // so below is 3. The clamp keeps a pair of rings even for heights outside the torso.
        int below = Math.Clamp(Array.FindLastIndex(rings, ring => ring.Y > y) + 1, 1, rings.Length - 1);
        // For y = 1.1 this is 0.06 / 0.08 = 0.75. Slightly above the top ring it is negative, and
        // Lerp then extends the line beyond the ring.
        float part = (rings[below - 1].Y - y) / (rings[below - 1].Y - rings[below].Y);
        var place = Vector3.Lerp(Form.Around(rings[below - 1], around), Form.Around(rings[below], around), part);
        // The lift points away from a centre inside the chest, so a negative lift sinks the point
        // into the cloth.
        return place + Vector3.Normalize(place - new Vector3(0, 1.08f, 0)) * lift;
    }

    /// <summary>Adds two strips of cloth that come from behind the neck and cross on the chest.</summary>
    private void AddCrossedCollar(Paint band, Paint edge)
    {
        (float Around, float Y)[] line = [(175, 1.25f), (100, 1.248f), (74, 1.24f), (48, 1.225f), (32, 1.203f), (17, 1.18f), (-4, 1.135f), (-24, 1.075f), (-49, 1)];
        foreach (int side in Form.Sides)
        {
            bool isAbove = side > 0;
            // Takes the points up to and including the one at last, mirrors them by side and
            // lowers them if wanted. Only the final point uses lastLift. With last = 6 the strip
            // has seven points and ends at -24 degrees, just past the middle of the chest.
            Knot[] Band(Paint paint, int last, float lower, float radius, float lift, float lastLift) => [.. line.Take(last + 1)
                .Select((point, i) => OnTorso(side * -point.Around, point.Y - lower, i < last ? lift : lastLift))
                .Select(place => new Knot(place.X, place.Y, place.Z, radius, paint))];

            // The ends go into the cloth. Otherwise they would be visible on top of the belt and the other strip.
            form.Limb(4, Band(band, last: isAbove ? 8 : 6, lower: 0, radius: 0.02f, lift: isAbove ? 0.008f : 0.004f, lastLift: isAbove ? -0.01f : 0.002f),
                new Vector3(0, 0.25f, 0.5f));
            if (!form.IsCoarse)
                form.Limb(3, Band(edge, last: 6, lower: 0.026f, radius: 0.008f, lift: 0.004f, lastLift: -0.014f), Vector3.UnitZ);
        }
        // Fills the neckline with skin. The rows reach 88, 48 and 8 degrees to each side, so the
        // patch narrows downwards to a V between the strips.
        float[] heights = [1.256f, 1.215f, 1.16f];
        var throat = Form.Grid(heights.Length, 5, (row, i) => OnTorso((i - 2) * (44 - row * 20), heights[row], 0.009f));
        form.Net(throat, _ => _skin, new() { Inside = new Vector3(0, 1.05f, 0) });
    }

    private void AddBelt(float top, Paint paint)
    {
        // The lower edge stays at 0.91, below the skirts' first rings at 0.93, so the belt hides
        // where they begin. Only the top varies: 1.01 puts the middle and its trim at 0.96.
        float width = 0.116f * _build, depth = 0.1f * _build, middle = (top + 0.91f) / 2;
        form.On(Trunk).Lathe(12,
        [
            new(top, width + 0.012f, depth + 0.012f, paint), new(middle + 0.008f, width, depth, _trim), new(middle - 0.008f, width, depth, paint),
            new(0.91f, width + 0.022f, depth + 0.02f),
        ]);
        form.Ball(new Vector3(0, middle, depth), new Vector3(0.028f, 0.028f, 0.014f), _trim, sides: 6);
    }

    /// <summary>Adds the ends of the sash, which swing behind the body.</summary>
    /// <param name="below">The skin of a robe on which the ends lie. They then move with the robe.</param>
    private void AddSashEnds(Skin? below = null)
    {
        foreach (int side in Form.Sides)
        {
            // The leaf runs from the first to the last bone of this side's sash, so its shape
            // matches the bones that move it.
            Vector3 knot = form.Rig[SashOf(side) + 0].Place, end = form.Rig[SashOf(side) + (SashBones - 1)].Place;
            // This belongs inside the loop, because the bow below switches the form to the pelvis
            // before the second side is made.
            form.On(below ?? Skin.Hanging(form.Rig, Pelvis, SashOf(side), SashBones - 1));
            form.Leaf(knot, (knot + end) / 2 - Vector3.UnitZ * 0.04f, end, 0.036f, Vector3.UnitZ * 0.15f, _sash, root: 0.6f);
            if (!look.IsMan)
                form.On(Pelvis).Leaf(new(0, 0.96f, -0.1f), new(0.07f * side, 1, -0.13f), new(0.16f * side, 0.99f, -0.115f), 0.045f, Vector3.UnitZ * 0.4f,
                    _sash, root: 0.2f);
        }
    }

    /// <summary>
    /// Adds a sleeve that gets wider towards the hand. The extra width is behind the arm, so that it hangs down when the arm is raised.
    /// </summary>
    private void AddSleeve(int side, float end, float width, Paint cloth, Paint cuff)
    {
        float arm = 0.05f * _build, middle = float.Lerp(arm, width, 0.42f);
        // Width gets only 36 % of the extra depth, and the ring moves back by 80 % of it. With arm
        // = 0.05 and depth = 0.16 it is 0.0896 wide and shifted by -0.088, so the front edge moves
        // by 0.022 but the back edge by 0.198.
        Ring Wide(float y, float depth, Paint? paint = null) => new(y, arm + (depth - arm) * 0.36f, depth, paint, (arm - depth) * 0.8f);
        // The last two rings close the sleeve: from the opening in lining colour, the surface
        // turns back inside to a point 0.05 higher.
        form.On(Arm(side)).Lathe(9,
        [
            new(ShoulderY + 0.046f, 0, 0, cloth), new(ShoulderY + 0.03f, arm * 0.72f, arm * 0.85f), Wide(ShoulderY - 0.015f, arm * 1.12f),
            Wide(float.Lerp(ShoulderY, end, 0.55f), middle), Wide(end + 0.055f, width * 0.96f, _trim), Wide(end + 0.043f, width * 0.975f, cuff),
            Wide(end, width, _lining), new(end + 0.05f, 0, 0),
        ], x: ShoulderX * side);
    }

    private void AddBracer(int side, Paint paint)
        => form.On(Arm(side)).Lathe(7, [new(ElbowY + 0.02f, 0.038f, 0.04f, paint), new(WristY + 0.025f, 0.034f, 0.035f, _trim), new(WristY, 0.036f, 0.037f)],
            x: ShoulderX * side);

    private void AddHand(int side)
    {
        float x = ShoulderX * side;
        // The skin changes from forearm to hand within 0.02 on both sides of the wrist. The leaf
        // at the end uses it too, as it calls no On.
        form.On(Skin.Of(Bone(side, "Forearm")).Then(Bone(side, "Hand"), WristY + 0.02f, WristY - 0.02f));
        form.Lathe(6,
        [
            new(WristY + 0.08f, 0.026f, 0.028f, _skin), new(WristY - 0.005f, 0.022f, 0.026f), new(WristY - 0.05f, 0.028f, 0.042f),
            new(WristY - 0.092f, 0.022f, 0.033f), new(WristY - 0.108f, 0, 0),
        ], x);
        form.Leaf(new(x, WristY - 0.015f, 0.015f), new(x - 0.01f * side, WristY - 0.03f, 0.055f), new(x - 0.018f * side, WristY - 0.075f, 0.056f), 0.015f,
            Vector3.UnitX, _skin, root: 0.9f, steps: 3);
    }

    /// <summary>
    /// The legs end at 0.33. Boots worn with trousers must reach higher, as those at 0.35 and 0.39
    /// do, or a gap would show.
    /// </summary>
    private void AddTrousers(int side, Paint paint)
        => form.On(Leg(side)).Lathe(9, [new(HipY, 0.06f, 0.07f, paint), new(0.53f, 0.066f, 0.072f), new(0.42f, 0.066f, 0.07f), new(0.33f, 0.045f, 0.048f)],
            x: LegX * side);

    private void AddBoot(int side, float top, Paint paint)
    {
        // Rings run downwards, so top - 0.022 must stay above the ankle ring at 0.125. Ahead
        // pushes the foot forwards: the ring at 0.024 reaches 0.146 in front but only 0.062
        // behind. The last ring has no radius and closes the sole.
        form.On(Leg(side)).Lathe(9,
        [
            new(top, 0.056f, 0.06f, _trim), new(top - 0.022f, 0.055f, 0.059f, paint), new(0.125f, 0.04f, 0.045f), new(0.075f, 0.047f, 0.076f, Ahead: 0.024f),
            new(0.024f, 0.054f, 0.104f, 0xEEE6D6, 0.042f), new(0, 0.052f, 0.1f, Ahead: 0.042f), new(0, 0, 0, Ahead: 0.042f),
        ], x: LegX * side);
    }
}

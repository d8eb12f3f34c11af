using System.Numerics;
using Engine;

namespace Sample.Characters;

/// <summary>The colour at each point of a part, and the dye channel with which players can change it (1 to 4, or 0 for none).</summary>
public sealed record Paint(Func<Vector3, Color> At, int Dye = 0)
{
    public static implicit operator Paint(int rgb) => Of(Rgb(rgb));

    public static Paint Of(Color color) => new(_ => color);

    public static Color Rgb(int rgb) => Color32.FromPacked((uint)rgb << 8 | 0xFF);

    public Paint Dyed(int channel) => this with { Dye = channel };

    public Paint Times(float brightness) => this with { At = place => (At(place) * brightness).WithAlpha(1) };

    /// <summary>Fades into another paint between two heights.</summary>
    public Paint Fading(Paint other, float from, float to) => Fading(other, place => Skin.Ramp(place.Y, from, to));

    public Paint Fading(Paint other, Func<Vector3, float> share) => this with { At = place => Color.Lerp(At(place), other.At(place), share(place)) };
}

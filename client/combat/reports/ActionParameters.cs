using System.Numerics;

namespace Client.Combat;

/// <summary>The numbers of a reported action by their position. One that is missing reads as the given default.</summary>
public readonly struct ActionParameters(List<long> values)
{
    public int Count => values.Count;

    public long Long(int index, long absent = 0) => index < values.Count ? values[index] : absent;

    public int Int(int index, int absent = 0) => (int)Long(index, absent);

    public float Hundredths(int index) => Long(index) / 100f;

    public float Thousandths(int index) => Long(index) / 1000f;

    /// <summary>Three coordinates in thousandths; the origin unless all three are there.</summary>
    public Vector3 Point(int index) => index + 2 < Count ? new Vector3(Thousandths(index), Thousandths(index + 1), Thousandths(index + 2)) : Vector3.Zero;
}

/*
 * Rebuilds another player's look from a flat array of values. LoadFromObjectArray reads the fields
 * in a fixed order, and Next moves the shared index one step for each value, so a read added,
 * dropped or moved shifts everything after it. Lists come as a count followed by their entries.
 */
using System.Globalization;
using PBProto;

namespace Client.Cinema;

/// <summary>The look of another player who appears in a cutscene, as the scripts describe it.</summary>
public sealed class CinemraReplaceInfo
{
    public int m_Occu;
    public int m_Gender;
    public int m_Camp;
    public int m_ShenbingID;
    public readonly List<PBFashionShowData> m_Fashions = [];
    public readonly List<int> m_PartDressList = [];

    /// <summary>Reads one record from a flat array and moves the index past it. What is missing or no number reads as 0.</summary>
    public void LoadFromObjectArray(object?[] objects, ref int index)
    {
        // The array [2, 0, 1, 3, 1, 77, 0] gives m_Occu 2, m_ShenbingID 0, m_Gender 1, m_Camp 3,
        // one part 77 and no fashions.
        m_Occu = ReadInt(objects, ref index);
        m_ShenbingID = ReadInt(objects, ref index);
        m_Gender = ReadInt(objects, ref index);
        m_Camp = ReadInt(objects, ref index);
        // Stops at the array's end even if the count promises more. Entries are added to what the
        // list already holds.
        for (int left = ReadInt(objects, ref index); left > 0 && index < objects.Length; left--)
            m_PartDressList.Add(ReadInt(objects, ref index));
        for (int left = ReadInt(objects, ref index); left > 0 && index < objects.Length; left--)
            m_Fashions.Add(ReadFashion(objects, ref index));
    }

    private static PBFashionShowData ReadFashion(object?[] objects, ref int index)
    {
        var fashion = new PBFashionShowData { id = ReadInt(objects, ref index) };
        // Each colour takes three values, read in the written order r, g, b; one cut short is
        // filled with 0.
        for (int left = ReadInt(objects, ref index); left > 0 && index < objects.Length; left--)
            fashion.color.Add(new PBFashionColor
            {
                r = ReadFloat(objects, ref index),
                g = ReadFloat(objects, ref index),
                b = ReadFloat(objects, ref index),
            });
        return fashion;
    }

    private static int ReadInt(object?[] objects, ref int index) =>
        int.TryParse(Next(objects, ref index), NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;

    private static float ReadFloat(object?[] objects, ref int index) =>
        float.TryParse(Next(objects, ref index), NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : 0;

    /// <summary>
    /// Past the end the index stays put and null comes back, which the parsers turn into 0.
    /// </summary>
    private static string? Next(object?[] objects, ref int index) =>
        index < objects.Length ? Convert.ToString(objects[index++], CultureInfo.InvariantCulture) : null;
}

/*
 * Converts one schema member's value between text and its wire field, with the SchemaMember
 * deciding which conversion applies. Write parses the text and hands the result to the WireWriter
 * under the member's number, while Read takes the value at the reader's current field and formats
 * it. Both use the invariant culture, so the text does not depend on the machine's locale. The
 * class holds no state; a record member has no text form and makes either direction throw.
 */
using System.Globalization;
using System.Numerics;
using System.Xml;

namespace Client.Config;

/// <summary>Turns the value of a member from text into its stored form and back, as XML, JSON and authored tables write it.</summary>
public static class MemberText
{
    /// <exception cref="FormatException">The text is no value of the member's type.</exception>
    public static void Write(WireWriter writer, SchemaMember member, string text)
    {
        int number = member.Number;
        // Vectors and colours are tested before Kind, because Kind alone does not tell them from
        // plain numbers. For either, text that fails to parse writes no field and raises no
        // exception.
        if (member.IsVector)
        {
            if (TypeParser.ParseVector3(text, out Vector3 vector))
                WriteVector(writer, number, vector);
            return;
        }

        if (member.IsColour)
        {
            if (TypeParser.ParseColor2Int(text, out int packed))
                writer.Number(number, (ulong)packed);
            return;
        }

        CultureInfo culture = CultureInfo.InvariantCulture;
        // Signed values are widened to 64 bits with their sign, so -1 becomes 0xFFFFFFFFFFFFFFFF.
        // A number outside the type's range, such as 3000000000 for Int32, raises
        // OverflowException rather than FormatException.
        switch (member.Kind)
        {
            case EMemberKind.Int32: writer.Number(number, (ulong)int.Parse(text, culture)); break;
            case EMemberKind.Int64: writer.Number(number, (ulong)long.Parse(text, culture)); break;
            case EMemberKind.UInt32: writer.Number(number, uint.Parse(text, culture)); break;
            case EMemberKind.Float: writer.Fixed32(number, float.Parse(text, culture)); break;
            case EMemberKind.Double: writer.Fixed64(number, double.Parse(text, culture)); break;
            case EMemberKind.Bool: writer.Number(number, ParseBool(text) ? 1ul : 0ul); break;
            case EMemberKind.String: writer.Text(number, text); break;
            case EMemberKind.Bytes: writer.Delimited(number, Convert.FromBase64String(text)); break;
            case EMemberKind.Enum: writer.Number(number, (ulong)ParseEnum(member.Enum!, text)); break;
            default: throw new FormatException($"{member.Name} is a record and not the text {text}");
        }
    }

    /// <summary>The value at the reader's present field. An enumeration gives the name of its value, where it has one.</summary>
    public static string Read(ref WireReader reader, SchemaMember member)
    {
        CultureInfo culture = CultureInfo.InvariantCulture;
        // The colour arm must precede the plain Int32 arm; it gives eight hex digits, so 255 reads
        // as 000000FF. IsVector is not consulted, so one call yields a single value chosen by
        // Kind.
        return member.Kind switch
        {
            EMemberKind.Int32 when member.IsColour => reader.Int32().ToString("X8", culture),
            EMemberKind.Int32 => reader.Int32().ToString(culture),
            EMemberKind.Int64 => reader.Int64().ToString(culture),
            EMemberKind.UInt32 => reader.UInt32().ToString(culture),
            EMemberKind.Float => reader.Float().ToString(culture),
            EMemberKind.Double => reader.Double().ToString(culture),
            EMemberKind.Bool => reader.Bool() ? "true" : "false",
            EMemberKind.String => reader.String(),
            EMemberKind.Bytes => Convert.ToBase64String(reader.Span()),
            EMemberKind.Enum => EnumText(member.Enum!, reader.Int32()),
            _ => throw new InvalidOperationException($"{member.Name} is a record"),
        };
    }

    /// <summary>
    /// Writes three fields under the same number, so only their order tells X, Y and Z apart.
    /// </summary>
    private static void WriteVector(WireWriter writer, int number, Vector3 value)
    {
        writer.Fixed32(number, value.X);
        writer.Fixed32(number, value.Y);
        writer.Fixed32(number, value.Z);
    }

    /// <summary>
    /// XmlConvert accepts only lower-case true and false, or 1 and 0, so lowering the case lets
    /// True pass; other text raises FormatException.
    /// </summary>
    private static bool ParseBool(string text) => XmlConvert.ToBoolean(text.Trim().ToLowerInvariant());

    private static int ParseEnum(SchemaEnum type, string text)
    {
        // A name wins over a number. A number is accepted even if the enumeration does not name
        // it, which lets the bare numbers from EnumText be parsed again.
        if (type.TryGetNumber(text.Trim(), out int number) || int.TryParse(text, CultureInfo.InvariantCulture, out number))
            return number;
        throw new FormatException($"{type.Name} has no value {text}");
    }

    private static string EnumText(SchemaEnum type, int number) => type.NameOf(number) ?? number.ToString(CultureInfo.InvariantCulture);
}

/*
 * Turns XML documents into records and back by way of the wire form and the schema. Read checks
 * the root's name, then ReadElement and ReadChild walk the tree and write each known value as a
 * field, and the bytes are decoded at the end. Write goes through a RecordNode, whose text values
 * WriteElement lays out as attributes and child elements. Both ways use the XML names of the
 * schema.
 */
using System.Xml;

namespace Client.Config;

/// <summary>
/// Reads and writes records as XML documents. Single values are written as attributes; some documents hold them as
/// child elements, and both forms are read.
/// </summary>
public static class RecordXml
{
    private const char ByteOrderMark = '\uFEFF';

    /// <summary>Reads a whole document. Throws when it is malformed, has another root or holds a value that does not fit.</summary>
    public static T Read<T>(string text) where T : WireRecord, new()
    {
        SchemaClass schema = Schema.Shared.ClassOf(typeof(T));
        using var xml = XmlReader.Create(new StringReader(text.TrimStart(ByteOrderMark)));

        xml.MoveToContent();
        if (xml.LocalName != schema.XmlName)
            throw new FormatException($"A document {xml.LocalName} where {schema.XmlName} belongs.");

        var writer = new WireWriter();
        ReadElement(xml, schema, writer);
        return WireRecord.Decode<T>(writer.Written);
    }

    public static string Write(WireRecord record)
    {
        RecordNode node = RecordNode.Of(record);
        using var text = new Utf8Text();
        using (var xml = XmlWriter.Create(text, new XmlWriterSettings { Indent = true }))
            WriteElement(xml, node.Class.XmlName, node);
        return text.ToString();
    }

    /// <summary>
    /// Expects the reader on a start tag and leaves it behind the whole element, which the loop of
    /// the caller relies on.
    /// </summary>
    private static void ReadElement(XmlReader xml, SchemaClass schema, WireWriter writer)
    {
        while (xml.MoveToNextAttribute())
        {
            // A nested record cannot stand in an attribute, so a member with a class is passed
            // over here, as is an unknown name.
            if (schema.FindXml(xml.LocalName) is { Class: null } member)
                MemberText.Write(writer, member, xml.Value);
        }

        // IsEmptyElement is false on an attribute, so the reader has to go back to the tag first.
        // An element such as <a/> has no end tag for ReadEndElement to take.
        xml.MoveToElement();
        if (xml.IsEmptyElement)
        {
            xml.Read();
            return;
        }

        xml.ReadStartElement();
        while (xml.NodeType != XmlNodeType.EndElement)
        {
            // ReadChild already stops behind the child; another Read here would lose the next
            // sibling. Text, white space and comments are stepped over.
            if (xml.NodeType == XmlNodeType.Element)
                ReadChild(xml, schema, writer);
            else if (!xml.Read())
                break;
        }

        xml.ReadEndElement();
    }

    private static void ReadChild(XmlReader xml, SchemaClass schema, WireWriter writer)
    {
        if (schema.FindXml(xml.LocalName) is not { } member)
        {
            xml.Skip();
        }
        else if (member.Class is { } nested)
        {
            int start = writer.Open(member.Number);
            ReadElement(xml, nested, writer);
            writer.Close(start);
        }
        else
        {
            MemberText.Write(writer, member, xml.ReadElementContentAsString());
        }
    }

    private static void WriteElement(XmlWriter xml, string name, RecordNode node)
    {
        xml.WriteStartElement(name);
        // XmlWriter takes no attribute once content has begun, so the attributes come before the
        // children. The parts 1, 2 and 3 of a vector become "[1,2,3]".
        foreach (var vector in node.Values.Where(value => value.Member.IsVector).GroupBy(value => value.Member))
            xml.WriteAttributeString(vector.Key.XmlName, $"[{string.Join(',', vector.Select(part => part.Text))}]");
        foreach (RecordValue value in node.Values.Where(value => !value.Member.IsList && value.Node is null))
            xml.WriteAttributeString(value.Member.XmlName, value.Text);

        foreach (RecordValue value in node.Values)
        {
            if (value.Node is not null)
                WriteElement(xml, value.Member.XmlName, value.Node);
            else if (value.Member.IsList && !value.Member.IsVector)
                xml.WriteElementString(value.Member.XmlName, value.Text);
        }

        xml.WriteEndElement();
    }

    /// <summary>Makes the document's head name the encoding that the text is stored in.</summary>
    private sealed class Utf8Text : StringWriter
    {
        /// <summary>
        /// XmlWriter puts the encoding of its TextWriter into the declaration, and a plain
        /// StringWriter would name utf-16.
        /// </summary>
        public override System.Text.Encoding Encoding => System.Text.Encoding.UTF8;
    }
}

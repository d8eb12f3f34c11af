/*
 * Turns JSON into records and back by way of the wire form, so the JSON code needs to know the
 * schema alone. For reading, ReadObject writes the known members as fields into a WireWriter, and
 * ReadRecord decodes the bytes into the class. For writing, RecordNode.Of encodes the record and
 * reads it back as text values, which WriteObject prints. Nested records make ReadObject and
 * ReadValue, or WriteObject and WriteValue, call each other.
 */
using System.Buffers;
using System.Text;
using System.Text.Json;

namespace Client.Config;

/// <summary>Reads and writes records as JSON objects whose keys are the names of the members. Unknown keys are passed over.</summary>
public static class RecordJson
{
    /// <summary>Throws when the text is no JSON object or holds a value that does not fit.</summary>
    public static T Read<T>(string text) where T : WireRecord, new()
    {
        using JsonDocument json = JsonDocument.Parse(text);
        return ReadRecord<T>(json.RootElement);
    }

    /// <summary>Reads a JSON array of objects.</summary>
    public static List<T> ReadList<T>(string text) where T : WireRecord, new()
    {
        using JsonDocument json = JsonDocument.Parse(text);
        // The spread runs the lazy query to its end while the document is open; the bare query
        // would read a disposed one.
        return [.. json.RootElement.EnumerateArray().Select(ReadRecord<T>)];
    }

    public static string Write(WireRecord record)
    {
        var text = new ArrayBufferWriter<byte>();
        // This scope must close before the bytes are taken, since disposing the writer flushes
        // what it still holds.
        using (var json = new Utf8JsonWriter(text))
            WriteObject(json, RecordNode.Of(record));
        return Encoding.UTF8.GetString(text.WrittenSpan);
    }

    private static T ReadRecord<T>(JsonElement json) where T : WireRecord, new()
    {
        var writer = new WireWriter();
        ReadObject(json, Schema.Shared.ClassOf(typeof(T)), writer);
        return WireRecord.Decode<T>(writer.Written);
    }

    private static void ReadObject(JsonElement json, SchemaClass schema, WireWriter writer)
    {
        foreach (JsonProperty property in json.EnumerateObject())
        {
            if (!schema.TryFind(property.Name, out SchemaMember? member))
                continue;

            if (member.IsList && property.Value.ValueKind == JsonValueKind.Array)
            {
                foreach (JsonElement item in property.Value.EnumerateArray())
                    ReadValue(item, member, writer);
            }
            else
            {
                ReadValue(property.Value, member, writer);
            }
        }
    }

    private static void ReadValue(JsonElement json, SchemaMember member, WireWriter writer)
    {
        // A null writes no field, and within an array it drops out: [1,null,2] gives two items.
        if (json.ValueKind == JsonValueKind.Null)
            return;

        if (member.Class is { } nested)
        {
            int start = writer.Open(member.Number);
            ReadObject(json, nested, writer);
            writer.Close(start);
            return;
        }

        // A string goes on without its quotes and escapes, anything else as it stands in the JSON,
        // such as 1.50.
        MemberText.Write(writer, member, json.ValueKind == JsonValueKind.String ? json.GetString()! : json.GetRawText());
    }

    private static void WriteObject(Utf8JsonWriter json, RecordNode node)
    {
        json.WriteStartObject();
        // Items of a list come as separate values but share one key, so they are gathered by
        // member. A list without items has no values here and gets no key.
        foreach (var values in node.Values.GroupBy(value => value.Member))
        {
            json.WritePropertyName(values.Key.Name);
            if (values.Key.IsList)
                json.WriteStartArray();
            foreach (RecordValue value in values)
                WriteValue(json, value);
            if (values.Key.IsList)
                json.WriteEndArray();
        }

        json.WriteEndObject();
    }

    private static void WriteValue(Utf8JsonWriter json, RecordValue value)
    {
        if (value.Node is not null)
            WriteObject(json, value.Node);
        else if (value.Member.Kind is EMemberKind.String or EMemberKind.Bytes or EMemberKind.Enum)
            json.WriteStringValue(value.Text);
        else
            json.WriteRawValue(value.Text);
    }
}

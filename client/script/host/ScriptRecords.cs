using System.Text;
using Engine.Scripting;

namespace Client.Script;

/// <summary>
/// The scripts' protocol-buffers modules: <c>require "pb"</c> or <c>require "protobuf.c"</c> gives
/// <c>decode(class name, bytes)</c>, which answers a table, and <c>encode(class name, table)</c>, which answers bytes.
/// The classes are those of the client's own schema. Absent members read as their defaults.
/// </summary>
[ScriptClass("pb")]
public static class ScriptRecords
{
    private const string Absence = """
        -- Members that the bytes left out are looked up once in the host and then kept here.
        local default = pb.default
        function pb.absence(class)
          local values, lists = {}, {}
          return { __index = function(record, member)
            local value = values[member]
            if value == nil then
              local is_list
              value, is_list = default(class, member)
              if is_list then lists[member] = true end
              if value == nil then value = lists end
              values[member] = value
            end
            if value ~= lists then return value end
            if lists[member] then
              value = {}
              record[member] = value
              return value
            end
          end }
        end
        package.loaded["pb"], package.loaded["protobuf.c"] = pb, pb
        """;

    private static readonly Dictionary<string, RecordCodec> s_Codecs = [];
    private static readonly WireWriter s_Writer = new();
    private static Dictionary<string, RecordCodec>.AlternateLookup<ReadOnlySpan<char>> s_CodecsBySpan = s_Codecs.GetAlternateLookup<ReadOnlySpan<char>>();
    private static ScriptState s_State = null!;
    private static ScriptFunction s_Absence = null!;

    [ScriptHidden]
    public static void Open(ScriptState state)
    {
        s_Codecs.Clear();
        s_State = state;
        state.RunText(Absence, "pb");
        s_Absence = state.Function("pb.absence")!;
    }

    public static ScriptResults decode(ReadOnlySpan<byte> className, ReadOnlySpan<byte> bytes, ScriptStack stack)
    {
        CodecOf(className).Decode(stack, bytes, depth: 0);
        return new ScriptResults(1);
    }

    public static byte[] encode(ReadOnlySpan<byte> className, ScriptTable record)
    {
        s_Writer.Clear();
        CodecOf(className).Encode(record.Push(), s_Writer, depth: 0);
        return s_Writer.Written.ToArray();
    }

    /// <summary>
    /// Returns the default value of a field, and whether the field is a list. The value is nil for records, lists and unknown names.
    /// </summary>
    public static object? @default(string className, string member, out bool isList)
    {
        isList = false;
        if (Schema.Shared.FindClass(className) is not { } schema || !schema.TryFind(member, out var found))
            return null;
        isList = found.IsList;
        return isList ? null : RecordCodec.Default(found);
    }

    internal static RecordCodec CodecOf(SchemaClass schema)
    {
        if (!s_Codecs.TryGetValue(schema.FullName, out var codec))
        {
            // Stored before it is prepared, because a record class may contain fields of its own class.
            s_Codecs[schema.FullName] = codec = new RecordCodec();
            codec.Prepare(schema, s_State, s_Absence.Call().With(schema.FullName).RunAndKeep());
        }
        return codec;
    }

    private static RecordCodec CodecOf(ReadOnlySpan<byte> className)
    {
        Span<char> name = stackalloc char[Math.Min(className.Length, 256)];
        Encoding.Latin1.GetChars(className[..name.Length], name);
        if (s_CodecsBySpan.TryGetValue(name, out var codec))
            return codec;
        var schema = Schema.Shared.FindClass(name.ToString()) ?? throw new ArgumentException($"There is no record class {name}.");
        return s_Codecs[name.ToString()] = CodecOf(schema);
    }
}

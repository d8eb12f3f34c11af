/*
 * Runs a small Lua script inside the client's script engine and compares the records that its pb
 * module reads and writes with those of the client's own encoder. Each test makes a
 * LuaManagerFixture and loads Script before anything else, because that defines the global
 * functions the tests call. Those functions share one Lua global, Row: Decode or Make sets it, and
 * Get and Encode read it, so a reading call must follow a setting one.
 */
using Client.Config;
using Client.Script;
using Solen.Common.Config;

namespace Tests;

public sealed class ScriptRecordsTests
{
    /// <summary>
    /// Get compiles the text after "return Row.", so a path may be a longer Lua expression, and
    /// tostring turns a missing value into the text "nil".
    /// </summary>
    private const string Script = """
        local pb = require 'pb'
        assert(pb == require 'protobuf.c')
        function Decode(class, bytes) Row = pb.decode(class, bytes) end
        function Get(path) return tostring(loadstring('return Row.' .. path)()) end
        function Encode(class) return pb.encode(class, Row) end
        function Make() Row = { id = 5, area = { 1, 2 }, ui_info = { skillName = 'Cut' }, skill_type = 0 } end
        """;

    [Fact]
    public void ScriptsReadAndWriteTheSameRecordsAsTheClient()
    {
        using var fixture = new LuaManagerFixture();
        fixture.Manager.LoadLuaContent(Script, "records");
        var skill = new CfgSkillSheet { id = 7, skill_type = 2, priority = -5 };
        skill.area.AddRange([1, 2, 3]);
        skill.ui_info = new() { skillName = "Slash" };
        skill.target_action_info.Add(new() { delay_ms = 100 });
        skill.target_action_info.Add(new() { delay_ms = -300 });
        byte[] bytes = skill.Encode();

        Util.Call("Decode", "CfgSkillSheet", bytes);

        // Lua counts from 1, so area[3] is the last of three numbers and target_action_info[2] the
        // second entry, with its negative delay.
        Assert.Equal("7 -5 3 Slash -300", string.Join(' ', new[] { "id", "priority", "area[3]", "ui_info.skillName", "target_action_info[2].delay_ms" }.Select(Get)));
        // The class is found by its short name when decoding and by its full name here. Both must
        // work.
        Assert.Equal(bytes, Util.Invoke<string, byte[]>("Encode", "Solen.Common.Config.CfgSkillSheet"));
        Assert.Equal("nil", Get("no_such_member"));

        Util.Call("Make");
        var made = WireRecord.Decode<CfgSkillSheet>(Util.Invoke<string, byte[]>("Encode", "CfgSkillSheet")!);
        Assert.Equal((5, 2, "Cut"), (made.id, made.area.Count, made.ui_info!.skillName));
    }

    [Fact]
    public void EveryClassSurvivesTheWayThroughAScript()
    {
        using var fixture = new LuaManagerFixture();
        fixture.Manager.LoadLuaContent(Script, "records");
        var writer = new WireWriter();
        foreach (var schema in Schema.Shared.Classes)
        {
            writer.Clear();
            // The bytes are later compared exactly, so the members are written in ascending
            // number, as the script's encoder has to write them.
            foreach (var member in schema.Members.OrderBy(member => member.Number))
                WriteExample(writer, member);
            byte[] bytes = writer.Written.ToArray();

            Util.Call("Decode", schema.FullName, bytes);
            Assert.True(bytes.AsSpan().SequenceEqual(Util.Invoke<string, byte[]>("Encode", schema.FullName)), schema.FullName);
        }
    }

    [Fact]
    public void ARecordOfTheTablesThatIsMetTwiceMerges()
    {
        using var fixture = new LuaManagerFixture();
        fixture.Manager.LoadLuaContent(Script, "records");
        // Two encoded records in a row are one valid message. The second holds an empty ui_info:
        // merging keeps "Slash", while replacing would lose it.
        byte[] bytes = [.. new CfgSkillSheet { ui_info = new() { skillName = "Slash" } }.Encode(), .. new CfgSkillSheet { ui_info = new() }.Encode()];
        Util.Call("Decode", "CfgSkillSheet", bytes);
        Assert.Equal("Slash", Get("ui_info.skillName"));
    }

    [Fact]
    public void AbsentMembersReadAsTheirDefaults()
    {
        using var fixture = new LuaManagerFixture();
        fixture.Manager.LoadLuaContent(Script, "records");
        Util.Call("Decode", "PBFashionColor", Array.Empty<byte>());
        Assert.Equal("-1", Get("r"));
        Util.Call("Decode", "CfgSkillSheet", Array.Empty<byte>());
        // area[1] is nil in an empty list, so the expression goes on to the length, 0. It would
        // raise an error if area itself were nil.
        Assert.Equal("0 nil 0", $"{Get("id")} {Get("ui_info")} {Get("area[1] or #Row.area")}");
        Assert.Empty(Util.Invoke<string, byte[]>("Encode", "CfgSkillSheet")!);
    }

    [Theory]
    [InlineData("CfgNothing", new byte[] { 8, 1 }, "no record class")]
    [InlineData("CfgSkillSheet", new byte[] { 8 }, "no valid record")]
    [InlineData("CfgSkillSheet", new byte[] { 10, 200, 1, 7 }, "no valid record")]
    public void BadBytesAreAnErrorOfTheScript(string name, byte[] bytes, string expected)
    {
        using var fixture = new LuaManagerFixture();
        fixture.Manager.LoadLuaContent(Script, "records");
        Assert.Contains(expected, Assert.Throws<Engine.Scripting.ScriptException>(() => Util.Call("Decode", name, bytes)).Message);
    }

    private static string Get(string path) => Util.Invoke<string, string>("Get", path)!;

    private static void WriteExample(WireWriter writer, SchemaMember member)
    {
        switch (member.Kind)
        {
            case EMemberKind.Float: writer.Fixed32(member.Number, 0.75f); break;
            case EMemberKind.Double: writer.Fixed64(member.Number, 0.75); break;
            case EMemberKind.String or EMemberKind.Bytes: writer.Delimited(member.Number, "x"u8); break;
            case EMemberKind.Record: writer.Delimited(member.Number, []); break;
            // A bool gets the opposite of its default, so it can't pass for an absent member.
            case EMemberKind.Bool: writer.Number(member.Number, member.Default == "true" ? 0ul : 1ul); break;
            default: writer.Number(member.Number, 77); break;
        }
    }
}

/*
 * Pins the protobuf wire format of WireRecord to exact bytes written as hex. Each sample record is
 * encoded, compared with its hex, then decoded and encoded again; the other tests feed hand-made
 * bytes to Decode to cover input that Encode does not produce itself. No state is shared between
 * the tests.
 */
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Tests;

public class WireTests
{
    /// <summary>
    /// A key byte is the field number times 8 plus the wire type, so 0d is field 1 as four fixed
    /// bytes and 12 is field 2 with a length. Numbers go out seven bits at a time, lowest first:
    /// 300 becomes ac02, 999 becomes e707 and the length 130 becomes 8201.
    /// </summary>
    public static TheoryData<string, WireRecord, string> Encodings => new()
    {
        { "nothing set", new PBPosition(), "" },
        { "a float", new PBPosition { x = 1.5f }, "0d0000c03f" },
        { "declared defaults", new PBMedicineData(), "" },
        { "zero where the default is 70", new PBMedicineData { percent = 0 }, "1000" },
        { "a negative number takes ten bytes", new PBMsgFightSkillAbortRequest { skill_id = -1 }, "08ffffffffffffffffff01" },
        { "lists are not packed", new PBMsgFightComboListNotify { skill_id = { 1, 2, 300 } }, "0801080208ac02" },
        { "an empty nested record is still there", new PBMsgFightPassiveMoveNotify { position = new() }, "0a00" },
        { "an undeclared enumeration number", new PBFightAction { action_type = (EFightActionType)999 }, "08e707" },
        { "a text of more than 127 bytes", new PBMsgFightSkillPlayFx { fx_name = new string('a', 130) }, "128201" + string.Concat(Enumerable.Repeat("61", 130)) },
    };

    [Theory]
    [MemberData(nameof(Encodings))]
    public void RecordsAreWrittenAndReadBack(string what, WireRecord record, string hex)
    {
        byte[] bytes = record.Encode();
        Assert.True(hex == Convert.ToHexStringLower(bytes), what);
        // Comparing the second encoding with the first checks the reading side without needing
        // equality between records.
        Assert.Equal(bytes, WireRecord.Decode(record.GetType(), bytes).Encode());
    }

    [Fact]
    public void PackedListsAreReadToo()
    {
        // 0a04 opens a packed run of four bytes holding 1, 300 and 5; 0807 then adds a single 7 to
        // the same list.
        var read = WireRecord.Decode<PBMsgFightComboListNotify>(Convert.FromHexString("0a0401ac0205" + "0807" + "1009"));

        Assert.Equal([1, 300, 5, 7], read.skill_id);
        Assert.Equal(9, read.group_id);
    }

    [Fact]
    public void FieldsOfUnknownNumbersAreWrittenAgain()
    {
        // 9: a number, 10: a text, 11: a group that holds a group, then the known skill id.
        byte[] unknown = Convert.FromHexString("4805" + "52026869" + "5b530801545c");
        var read = WireRecord.Decode<PBMsgFightSkillAbortRequest>([.. unknown, 0x08, 0x03]);

        Assert.Equal(3, read.skill_id);
        // Known fields come first and the unknown ones follow byte for byte in the order they were
        // read, so the skill id moves to the front.
        Assert.Equal([0x08, 0x03, .. unknown], read.Encode());
    }

    [Fact]
    public void ARecordMetTwiceMergesInTablesAndIsReplacedInMessages()
    {
        // Two times field 1 with a nested record, first with its member 1, then with its member 2.
        var table = WireRecord.Decode<CfgRandomNameConfig>(Convert.FromHexString("0a030a0161" + "0a030a0162"));
        var message = WireRecord.Decode<PBMsgFightPassiveMoveNotify>(Convert.FromHexString("0a050d0000c03f" + "0a05150000c03f"));

        // The table keeps both texts, while the second position replaces the first whole, which
        // puts x back to 0.
        Assert.Equal(["a", "b"], table.family_names!.text);
        Assert.Equal((0f, 1.5f), (message.position!.x, message.position.y));
    }

    /// <summary>
    /// In order: a float cut short, a number where a float belongs, a length with nothing behind
    /// it, field number 0, a number that never ends, a group left open, a group end without a
    /// start, and a length of 4294967295.
    /// </summary>
    [Theory]
    [InlineData("0d0000c0")]
    [InlineData("0800")]
    [InlineData("0a05")]
    [InlineData("00")]
    [InlineData("ffffffffffffffffffffff")]
    [InlineData("1b0801")]
    [InlineData("1c")]
    [InlineData("2affffffff0f")]
    public void BrokenBytesAreRefused(string hex)
        => Assert.Throws<WireException>(() => WireRecord.Decode<PBPosition>(Convert.FromHexString(hex)));
}

// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgPreloadSheetConfig : WireRecord
{
    public readonly List<CfgSheetInfo> sheet_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: sheet_info.Add(reader.Record(new CfgSheetInfo())); break;
                default: reader.Skip(); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, sheet_info);
    }

    public override string ToString() => $"[CfgPreloadSheetConfig]{{sheet_info:{StoredForms.List2String(sheet_info)}}}";
}

public partial class CfgSheetInfo : WireRecord
{
    public int sheet_id;
    public string? sheet_type;
    public string? sheet_name;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: sheet_id = reader.Int32(); break;
                case 2: sheet_type = reader.String(); break;
                case 3: sheet_name = reader.String(); break;
                default: reader.Skip(); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, sheet_id);
        writer.String(2, sheet_type, null);
        writer.String(3, sheet_name, null);
    }

    public override string ToString() => $"[CfgSheetInfo]{{sheet_id:{sheet_id}, sheet_type:{sheet_type}, sheet_name:{sheet_name}}}";
}

public partial class CfgRandomNameConfig : WireRecord
{
    public CfgNameInfo? family_names;
    public CfgNameInfo? names;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: family_names = reader.Record(family_names ?? new CfgNameInfo()); break;
                case 2: names = reader.Record(names ?? new CfgNameInfo()); break;
                default: reader.Skip(); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, family_names);
        writer.Record(2, names);
    }

    public override string ToString() => $"[CfgRandomNameConfig]{{family_names:{family_names}, names:{names}}}";
}

public partial class CfgNameInfo : WireRecord
{
    public readonly List<string> text = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: text.Add(reader.String()); break;
                default: reader.Skip(); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Strings(1, text);
    }

    public override string ToString() => $"[CfgNameInfo]{{text:{StoredForms.List2String(text)}}}";
}

// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBFrontData : WireRecord
{
    public PBGuideData? guide_data;
    public PBCinemaData? cinema_data;
    public PBMedicineData? medicine_data;
    public PBSuitSettingData? suit_setting_data;
    public PBFrontFlagData? flag_data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: guide_data = reader.Record(new PBGuideData()); break;
                case 2: cinema_data = reader.Record(new PBCinemaData()); break;
                case 3: medicine_data = reader.Record(new PBMedicineData()); break;
                case 4: suit_setting_data = reader.Record(new PBSuitSettingData()); break;
                case 5: flag_data = reader.Record(new PBFrontFlagData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, guide_data);
        writer.Record(2, cinema_data);
        writer.Record(3, medicine_data);
        writer.Record(4, suit_setting_data);
        writer.Record(5, flag_data);
        writer.Unknown(this);
    }
}

public partial class PBGuideData : WireRecord
{
    public readonly List<PBGuideInfo> guideInfo = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: guideInfo.Add(reader.Record(new PBGuideInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, guideInfo);
        writer.Unknown(this);
    }
}

public partial class PBGuideInfo : WireRecord
{
    public int guide_index;
    public int step_index;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: guide_index = reader.Int32(); break;
                case 2: step_index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, guide_index);
        writer.Int32(2, step_index);
        writer.Unknown(this);
    }
}

public partial class PBCinemaData : WireRecord
{
    public readonly List<int> cinema_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(cinema_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, cinema_id);
        writer.Unknown(this);
    }
}

public partial class PBMedicineData : WireRecord
{
    public bool auto_use = true;
    public int percent = 70;
    public readonly List<int> auto_use_list = [];
    public bool prefer_lower;
    public bool appoint_use;
    public int appoint_item;
    public bool auto_use_mp = true;
    public int percent_mp = 50;
    public bool prefer_lower_mp;
    public bool appoint_use_mp;
    public int appoint_item_mp;
    public bool auto_buy;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: auto_use = reader.Bool(); break;
                case 2: percent = reader.Int32(); break;
                case 3: reader.Int32s(auto_use_list); break;
                case 4: prefer_lower = reader.Bool(); break;
                case 5: appoint_use = reader.Bool(); break;
                case 6: appoint_item = reader.Int32(); break;
                case 11: auto_use_mp = reader.Bool(); break;
                case 12: percent_mp = reader.Int32(); break;
                case 13: prefer_lower_mp = reader.Bool(); break;
                case 14: appoint_use_mp = reader.Bool(); break;
                case 15: appoint_item_mp = reader.Int32(); break;
                case 21: auto_buy = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, auto_use, true);
        writer.Int32(2, percent, 70);
        writer.Int32s(3, auto_use_list);
        writer.Bool(4, prefer_lower);
        writer.Bool(5, appoint_use);
        writer.Int32(6, appoint_item);
        writer.Bool(11, auto_use_mp, true);
        writer.Int32(12, percent_mp, 50);
        writer.Bool(13, prefer_lower_mp);
        writer.Bool(14, appoint_use_mp);
        writer.Int32(15, appoint_item_mp);
        writer.Bool(21, auto_buy);
        writer.Unknown(this);
    }
}

public partial class PBSuitSettingData : WireRecord
{
    public readonly List<PBSuitSettingInfo> suit_setting_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: suit_setting_info.Add(reader.Record(new PBSuitSettingInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, suit_setting_info);
        writer.Unknown(this);
    }
}

public partial class PBSuitSettingInfo : WireRecord
{
    public string module_name = "";
    public int suit_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: module_name = reader.String(); break;
                case 2: suit_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, module_name);
        writer.Int32(2, suit_id);
        writer.Unknown(this);
    }
}

public partial class PBFrontFlagData : WireRecord
{
    public readonly List<PBFrontFlagInfo> flag_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: flag_info.Add(reader.Record(new PBFrontFlagInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, flag_info);
        writer.Unknown(this);
    }
}

public partial class PBFrontFlagInfo : WireRecord
{
    public string module_name = "";
    public string value = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: module_name = reader.String(); break;
                case 2: value = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, module_name);
        writer.String(2, value);
        writer.Unknown(this);
    }
}

public partial class PBBasicProperty : WireRecord
{
    public EPropertyType property_type;
    public long property_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: property_type = (EPropertyType)reader.Int32(); break;
                case 2: property_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)property_type);
        writer.Int64(2, property_value);
        writer.Unknown(this);
    }
}

// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgAndroidHardWare : WireRecord
{
    public int mem_threshold;
    public readonly List<CfgAndroidDeviceInfo> device = [];
    public readonly List<CfgAndroidHardWareLevel> cpu = [];
    public readonly List<CfgAndroidHardWareLevel> gpu = [];
    public bool check_simulator = true;
    public int simulator_level = 1;
    public int simulator_special;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: mem_threshold = reader.Int32(); break;
                case 2: device.Add(reader.Record(new CfgAndroidDeviceInfo())); break;
                case 3: cpu.Add(reader.Record(new CfgAndroidHardWareLevel())); break;
                case 4: gpu.Add(reader.Record(new CfgAndroidHardWareLevel())); break;
                case 5: check_simulator = reader.Bool(); break;
                case 6: simulator_level = reader.Int32(); break;
                case 7: simulator_special = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, mem_threshold);
        writer.Records(2, device);
        writer.Records(3, cpu);
        writer.Records(4, gpu);
        writer.Bool(5, check_simulator, true);
        writer.Int32(6, simulator_level, 1);
        writer.Int32(7, simulator_special);
        writer.Unknown(this);
    }
}

public partial class CfgAndroidDeviceInfo : WireRecord
{
    public string name = "";
    public int quality;
    public int special_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: quality = reader.Int32(); break;
                case 3: special_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.Int32(2, quality);
        writer.Int32(3, special_id);
        writer.Unknown(this);
    }
}

public partial class CfgAndroidHardWareLevel : WireRecord
{
    public string name = "";
    public readonly List<CfgAndroidLevelInfo> info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: info.Add(reader.Record(new CfgAndroidLevelInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.Records(2, info);
        writer.Unknown(this);
    }
}

public partial class CfgAndroidLevelInfo : WireRecord
{
    public string name = "";
    public int min;
    public int max;
    public int quality;
    public int special_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: min = reader.Int32(); break;
                case 3: max = reader.Int32(); break;
                case 4: quality = reader.Int32(); break;
                case 5: special_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.Int32(2, min);
        writer.Int32(3, max);
        writer.Int32(4, quality);
        writer.Int32(5, special_id);
        writer.Unknown(this);
    }
}

public partial class CfgLayerDistanceSetting : WireRecord
{
    public readonly List<float> high_dis = [];
    public readonly List<float> medium_dis = [];
    public readonly List<float> low_dis = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 11: reader.Floats(high_dis); break;
                case 12: reader.Floats(medium_dis); break;
                case 13: reader.Floats(low_dis); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Floats(11, high_dis);
        writer.Floats(12, medium_dis);
        writer.Floats(13, low_dis);
        writer.Unknown(this);
    }
}

public partial class CfgIOSDeviceLevel : WireRecord
{
    public readonly List<CfgIOSDeviceLevelInfo> info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: info.Add(reader.Record(new CfgIOSDeviceLevelInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, info);
        writer.Unknown(this);
    }
}

public partial class CfgIOSDeviceLevelInfo : WireRecord
{
    public int ios_dg_min;
    public int ios_dg_max;
    public int quality_level;
    public int special_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: ios_dg_min = reader.Int32(); break;
                case 2: ios_dg_max = reader.Int32(); break;
                case 3: quality_level = reader.Int32(); break;
                case 4: special_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, ios_dg_min);
        writer.Int32(2, ios_dg_max);
        writer.Int32(3, quality_level);
        writer.Int32(4, special_id);
        writer.Unknown(this);
    }
}

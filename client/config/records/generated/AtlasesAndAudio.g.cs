// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgAtlasGroupConfig : WireRecord
{
    public readonly List<CfgAtlasGroup> atlas_group = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: atlas_group.Add(reader.Record(new CfgAtlasGroup())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, atlas_group);
        writer.Unknown(this);
    }
}

public partial class CfgAtlasGroup : WireRecord
{
    public string key = "";
    public readonly List<CfgAtlasLevel> level = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: key = reader.String(); break;
                case 2: level.Add(reader.Record(new CfgAtlasLevel())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, key);
        writer.Records(2, level);
        writer.Unknown(this);
    }
}

public partial class CfgAtlasLevel : WireRecord
{
    public int value;
    public int atlas_width;
    public int atlas_height;
    public int icon_width;
    public int icon_height;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: value = reader.Int32(); break;
                case 2: atlas_width = reader.Int32(); break;
                case 3: atlas_height = reader.Int32(); break;
                case 4: icon_width = reader.Int32(); break;
                case 5: icon_height = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, value);
        writer.Int32(2, atlas_width);
        writer.Int32(3, atlas_height);
        writer.Int32(4, icon_width);
        writer.Int32(5, icon_height);
        writer.Unknown(this);
    }
}

public partial class CfgAudioSetConfig : WireRecord
{
    public readonly List<CfgAudioSetInfo> audio_set = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: audio_set.Add(reader.Record(new CfgAudioSetInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, audio_set);
        writer.Unknown(this);
    }
}

public partial class CfgAudioSetInfo : WireRecord
{
    public int mode_type;
    public float min_distance;
    public float max_distance;
    public float volume_rate = 1f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: mode_type = reader.Int32(); break;
                case 2: min_distance = reader.Float(); break;
                case 3: max_distance = reader.Float(); break;
                case 4: volume_rate = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, mode_type);
        writer.Float(2, min_distance);
        writer.Float(3, max_distance);
        writer.Float(4, volume_rate, 1f);
        writer.Unknown(this);
    }
}

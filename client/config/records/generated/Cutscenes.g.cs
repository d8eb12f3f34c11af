// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgCinemaConfig : WireRecord
{
    public readonly List<CfgCutsceneInfo> cutscene = [];
    public float factor = 0.3f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cutscene.Add(reader.Record(new CfgCutsceneInfo())); break;
                case 2: factor = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, cutscene);
        writer.Float(2, factor, 0.3f);
        writer.Unknown(this);
    }
}

public partial class CfgCutsceneInfo : WireRecord
{
    public int id;
    public string res = "";
    public bool enable_skip = true;
    public bool transition = true;
    public int say_id;
    public int teleport_scene;
    public readonly List<CfgCutsceneOccuInfo> occu_info = [];
    public readonly List<int> end_show_obj_index = [];
    public readonly List<int> end_hide_obj_index = [];
    public bool show_skip;
    public float min_show_time;
    public string show_content = "";
    public bool show_loading = true;
    public string finish_event = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: res = reader.String(); break;
                case 3: enable_skip = reader.Bool(); break;
                case 4: transition = reader.Bool(); break;
                case 5: say_id = reader.Int32(); break;
                case 6: teleport_scene = reader.Int32(); break;
                case 7: occu_info.Add(reader.Record(new CfgCutsceneOccuInfo())); break;
                case 8: reader.Int32s(end_show_obj_index); break;
                case 9: reader.Int32s(end_hide_obj_index); break;
                case 10: show_skip = reader.Bool(); break;
                case 11: min_show_time = reader.Float(); break;
                case 12: show_content = reader.String(); break;
                case 13: show_loading = reader.Bool(); break;
                case 1001: finish_event = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, res);
        writer.Bool(3, enable_skip, true);
        writer.Bool(4, transition, true);
        writer.Int32(5, say_id);
        writer.Int32(6, teleport_scene);
        writer.Records(7, occu_info);
        writer.Int32s(8, end_show_obj_index);
        writer.Int32s(9, end_hide_obj_index);
        writer.Bool(10, show_skip);
        writer.Float(11, min_show_time);
        writer.String(12, show_content);
        writer.Bool(13, show_loading, true);
        writer.String(1001, finish_event);
        writer.Unknown(this);
    }
}

public partial class CfgCutsceneOccuInfo : WireRecord
{
    public int occu;
    public string res = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu = reader.Int32(); break;
                case 2: res = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occu);
        writer.String(2, res);
        writer.Unknown(this);
    }
}

public partial class CfgCinemaVoiceConfig : WireRecord
{
    public readonly List<CfgCinemaVoiceInfo> voice_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: voice_info.Add(reader.Record(new CfgCinemaVoiceInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, voice_info);
        writer.Unknown(this);
    }
}

public partial class CfgCinemaVoiceInfo : WireRecord
{
    public int style;
    public readonly List<CfgVoiceInfo> voice = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: style = reader.Int32(); break;
                case 2: voice.Add(reader.Record(new CfgVoiceInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, style);
        writer.Records(2, voice);
        writer.Unknown(this);
    }
}

public partial class CfgVoiceInfo : WireRecord
{
    public string name = "";
    public string res_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: res_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.String(2, res_name);
        writer.Unknown(this);
    }
}

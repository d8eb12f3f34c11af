// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBMsgSceneDawankaChangeNotify : WireRecord
{
    public int entity_id;
    public int dawanka_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: dawanka_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, dawanka_level);
        writer.Unknown(this);
    }
}

public partial class PBMsgChargeRoleGSIdentityNotify : WireRecord
{
    public bool is_gs;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: is_gs = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, is_gs);
        writer.Unknown(this);
    }
}

public partial class PBMsgEventTrackChangeNotify : WireRecord
{
    public PBEventTrackCfg? cfg_info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cfg_info = reader.Record(new PBEventTrackCfg()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, cfg_info);
        writer.Unknown(this);
    }
}

public partial class PBEventTrackCfg : WireRecord
{
    public bool open_report;
    public readonly List<string> special_event = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: open_report = reader.Bool(); break;
                case 2: special_event.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, open_report);
        writer.Strings(2, special_event);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneTADataNotify : WireRecord
{
    public string event_name = "";
    public readonly List<PBMsgTaParam> @params = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: event_name = reader.String(); break;
                case 2: @params.Add(reader.Record(new PBMsgTaParam())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, event_name);
        writer.Records(2, @params);
        writer.Unknown(this);
    }
}

public partial class PBMsgTaParam : WireRecord
{
    public string key = "";
    public string value = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: key = reader.String(); break;
                case 2: value = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, key);
        writer.String(2, value);
        writer.Unknown(this);
    }
}

public partial class PBMsgScenePlayerLimitReport : WireRecord
{
    public int vision_num_limit;
    public int msg_num_limit;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: vision_num_limit = reader.Int32(); break;
                case 2: msg_num_limit = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, vision_num_limit);
        writer.Int32(2, msg_num_limit);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEnterReadyRequest : WireRecord
{
    public int vision_num_limit;
    public int msg_num_limit;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: vision_num_limit = reader.Int32(); break;
                case 2: msg_num_limit = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, vision_num_limit);
        writer.Int32(2, msg_num_limit);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEnterReadyResponse : WireRecord
{
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Unknown(this);
    }
}

public partial class PBRoleVizovaView : WireRecord
{
    public string file_id = "";
    public string action_url = "";
    public string model_id = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: file_id = reader.String(); break;
                case 2: action_url = reader.String(); break;
                case 3: model_id = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, file_id);
        writer.String(2, action_url);
        writer.String(3, model_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneTeleportReqReport : WireRecord
{
    public int tele_id;
    public int prefer_line_type;
    public int target_scene_id;
    public int target_line_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: tele_id = reader.Int32(); break;
                case 2: prefer_line_type = reader.Int32(); break;
                case 3: target_scene_id = reader.Int32(); break;
                case 4: target_line_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, tele_id);
        writer.Int32(2, prefer_line_type);
        writer.Int32(3, target_scene_id);
        writer.Int32(4, target_line_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneTeleportLastPositionReport : WireRecord
{
    public int last_scene_id;
    public int last_line_id;
    public PBPosition? last_pos;
    public float last_angle;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: last_scene_id = reader.Int32(); break;
                case 2: last_line_id = reader.Int32(); break;
                case 3: last_pos = reader.Record(new PBPosition()); break;
                case 4: last_angle = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, last_scene_id);
        writer.Int32(2, last_line_id);
        writer.Record(3, last_pos);
        writer.Float(4, last_angle);
        writer.Unknown(this);
    }
}

public partial class PBMsgFetchWeiduanAwardRequest : WireRecord
{

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            reader.Keep(this);
    }

    public override void Write(WireWriter writer)
    {
        writer.Unknown(this);
    }
}

public partial class PBMsgFetchWeiduanAwardResponse : WireRecord
{
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneSwitchSceneReqReport : WireRecord
{
    public int scene_id;
    public int line_id;
    public PBPosition? pos;
    public float angle;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_id = reader.Int32(); break;
                case 2: line_id = reader.Int32(); break;
                case 3: pos = reader.Record(new PBPosition()); break;
                case 4: angle = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scene_id);
        writer.Int32(2, line_id);
        writer.Record(3, pos);
        writer.Float(4, angle);
        writer.Unknown(this);
    }
}

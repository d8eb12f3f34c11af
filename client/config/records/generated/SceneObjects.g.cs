// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgSceneResSheet : WireRecord
{
    public int id;
    public readonly List<CfgSceneObject> scene_object = [];
    public CfgSceneTrafficList? traffic_list;
    public string scene_name_cehua = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: scene_object.Add(reader.Record(new CfgSceneObject())); break;
                case 3: traffic_list = reader.Record(traffic_list ?? new CfgSceneTrafficList()); break;
                case 999: scene_name_cehua = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Records(2, scene_object);
        writer.Record(3, traffic_list);
        writer.String(999, scene_name_cehua);
        writer.Unknown(this);
    }
}

public partial class CfgSceneObject : WireRecord
{
    public int sheet_id;
    public float x;
    public float y;
    public float z;
    public float angle;
    public string object_path = "";
    public long res_id;
    public int index;
    public string group_nick_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: sheet_id = reader.Int32(); break;
                case 2: x = reader.Float(); break;
                case 3: y = reader.Float(); break;
                case 4: z = reader.Float(); break;
                case 5: angle = reader.Float(); break;
                case 6: object_path = reader.String(); break;
                case 7: res_id = reader.Int64(); break;
                case 8: index = reader.Int32(); break;
                case 9: group_nick_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, sheet_id);
        writer.Float(2, x);
        writer.Float(3, y);
        writer.Float(4, z);
        writer.Float(5, angle);
        writer.String(6, object_path);
        writer.Int64(7, res_id);
        writer.Int32(8, index);
        writer.String(9, group_nick_name);
        writer.Unknown(this);
    }
}

public partial class CfgSceneTrafficList : WireRecord
{
    public readonly List<CfgSceneTraffic> traffic = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: traffic.Add(reader.Record(new CfgSceneTraffic())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, traffic);
        writer.Unknown(this);
    }
}

public partial class CfgSceneTraffic : WireRecord
{
    public int traffic_id;
    public int buff_id;
    public int sta_state;
    public float prepare_time;
    public float end_delay_time;
    public float get_out_time;
    public int camera_type;
    public string camera_param = "";
    public readonly List<CfgTrafficPathNode> path_node = [];
    public int sta_afx_id;
    public string callback = "";
    public bool transition;
    public bool loop;
    public bool end_remove_last_afx = true;
    public bool can_new_traffic;
    public string end_camera_state_name = "";
    public int scene_check_param1;
    public int scene_check_param2;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: traffic_id = reader.Int32(); break;
                case 2: buff_id = reader.Int32(); break;
                case 3: sta_state = reader.Int32(); break;
                case 4: prepare_time = reader.Float(); break;
                case 5: end_delay_time = reader.Float(); break;
                case 6: get_out_time = reader.Float(); break;
                case 7: camera_type = reader.Int32(); break;
                case 8: camera_param = reader.String(); break;
                case 9: path_node.Add(reader.Record(new CfgTrafficPathNode())); break;
                case 10: sta_afx_id = reader.Int32(); break;
                case 11: callback = reader.String(); break;
                case 12: transition = reader.Bool(); break;
                case 13: loop = reader.Bool(); break;
                case 14: end_remove_last_afx = reader.Bool(); break;
                case 15: can_new_traffic = reader.Bool(); break;
                case 16: end_camera_state_name = reader.String(); break;
                case 17: scene_check_param1 = reader.Int32(); break;
                case 18: scene_check_param2 = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, traffic_id);
        writer.Int32(2, buff_id);
        writer.Int32(3, sta_state);
        writer.Float(4, prepare_time);
        writer.Float(5, end_delay_time);
        writer.Float(6, get_out_time);
        writer.Int32(7, camera_type);
        writer.String(8, camera_param);
        writer.Records(9, path_node);
        writer.Int32(10, sta_afx_id);
        writer.String(11, callback);
        writer.Bool(12, transition);
        writer.Bool(13, loop);
        writer.Bool(14, end_remove_last_afx, true);
        writer.Bool(15, can_new_traffic);
        writer.String(16, end_camera_state_name);
        writer.Int32(17, scene_check_param1);
        writer.Int32(18, scene_check_param2);
        writer.Unknown(this);
    }
}

public partial class CfgTrafficPathNode : WireRecord
{
    public float x;
    public float y;
    public float z;
    public int afx_id;
    public int state_id;
    public int angle_type;
    public float angle_x;
    public float angle_y;
    public float angle_z;
    public string event_str = "";
    public string dollyCartAim = "";
    public int modifyCameraAngelXType;
    public float camera_angle_x;
    public int modifyCameraAngelYType;
    public float camera_angle_y;
    public int modifyCameraDisType;
    public float camera_dis;
    public bool remove_pre_afx;
    public float angle_speed;
    public int guide_id;
    public int guide_index;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: x = reader.Float(); break;
                case 2: y = reader.Float(); break;
                case 3: z = reader.Float(); break;
                case 4: afx_id = reader.Int32(); break;
                case 5: state_id = reader.Int32(); break;
                case 6: angle_type = reader.Int32(); break;
                case 7: angle_x = reader.Float(); break;
                case 8: angle_y = reader.Float(); break;
                case 9: angle_z = reader.Float(); break;
                case 10: event_str = reader.String(); break;
                case 11: dollyCartAim = reader.String(); break;
                case 12: modifyCameraAngelXType = reader.Int32(); break;
                case 13: camera_angle_x = reader.Float(); break;
                case 14: modifyCameraAngelYType = reader.Int32(); break;
                case 15: camera_angle_y = reader.Float(); break;
                case 16: modifyCameraDisType = reader.Int32(); break;
                case 17: camera_dis = reader.Float(); break;
                case 18: remove_pre_afx = reader.Bool(); break;
                case 19: angle_speed = reader.Float(); break;
                case 20: guide_id = reader.Int32(); break;
                case 21: guide_index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, x);
        writer.Float(2, y);
        writer.Float(3, z);
        writer.Int32(4, afx_id);
        writer.Int32(5, state_id);
        writer.Int32(6, angle_type);
        writer.Float(7, angle_x);
        writer.Float(8, angle_y);
        writer.Float(9, angle_z);
        writer.String(10, event_str);
        writer.String(11, dollyCartAim);
        writer.Int32(12, modifyCameraAngelXType);
        writer.Float(13, camera_angle_x);
        writer.Int32(14, modifyCameraAngelYType);
        writer.Float(15, camera_angle_y);
        writer.Int32(16, modifyCameraDisType);
        writer.Float(17, camera_dis);
        writer.Bool(18, remove_pre_afx);
        writer.Float(19, angle_speed);
        writer.Int32(20, guide_id);
        writer.Int32(21, guide_index);
        writer.Unknown(this);
    }
}

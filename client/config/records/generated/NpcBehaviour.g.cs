// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgNPCBehaviourConfig : WireRecord
{
    public readonly List<CfgNPCBehaviourInfo> npc_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: npc_info.Add(reader.Record(new CfgNPCBehaviourInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, npc_info);
        writer.Unknown(this);
    }
}

public partial class CfgNPCBehaviourInfo : WireRecord
{
    public int npc_sheet_id;
    public string map_id_list = "";
    public string group_name = "";
    public readonly List<CfgTaskStatusInfo> task = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: npc_sheet_id = reader.Int32(); break;
                case 2: map_id_list = reader.String(); break;
                case 3: group_name = reader.String(); break;
                case 4: task.Add(reader.Record(new CfgTaskStatusInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, npc_sheet_id);
        writer.String(2, map_id_list);
        writer.String(3, group_name);
        writer.Records(4, task);
        writer.Unknown(this);
    }
}

public partial class CfgTaskStatusInfo : WireRecord
{
    public int task_id;
    public int task_status;
    public readonly List<CfgStatusAction> action = [];
    public int task_progress;
    public int trigger_type;
    public string trigger_params = "";
    public string map_id_list = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: task_id = reader.Int32(); break;
                case 2: task_status = reader.Int32(); break;
                case 3: action.Add(reader.Record(new CfgStatusAction())); break;
                case 4: task_progress = reader.Int32(); break;
                case 5: trigger_type = reader.Int32(); break;
                case 6: trigger_params = reader.String(); break;
                case 7: map_id_list = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, task_id);
        writer.Int32(2, task_status);
        writer.Records(3, action);
        writer.Int32(4, task_progress);
        writer.Int32(5, trigger_type);
        writer.String(6, trigger_params);
        writer.String(7, map_id_list);
        writer.Unknown(this);
    }
}

public partial class CfgStatusAction : WireRecord
{
    public ENpcActionType action_type;
    public int map_id;
    public float posX;
    public float posY;
    public float posZ;
    public float angle;
    public int param1;
    public int bubble_id;
    public int afx_id;
    public int destroy_type;
    public float move_speed;
    public int path_id;
    public readonly List<CfgNpcPathNode> path_node = [];
    public int state_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: action_type = (ENpcActionType)reader.Int32(); break;
                case 2: map_id = reader.Int32(); break;
                case 3: posX = reader.Float(); break;
                case 4: posY = reader.Float(); break;
                case 5: posZ = reader.Float(); break;
                case 6: angle = reader.Float(); break;
                case 7: param1 = reader.Int32(); break;
                case 8: bubble_id = reader.Int32(); break;
                case 9: afx_id = reader.Int32(); break;
                case 10: destroy_type = reader.Int32(); break;
                case 11: move_speed = reader.Float(); break;
                case 12: path_id = reader.Int32(); break;
                case 13: path_node.Add(reader.Record(new CfgNpcPathNode())); break;
                case 14: state_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)action_type);
        writer.Int32(2, map_id);
        writer.Float(3, posX);
        writer.Float(4, posY);
        writer.Float(5, posZ);
        writer.Float(6, angle);
        writer.Int32(7, param1);
        writer.Int32(8, bubble_id);
        writer.Int32(9, afx_id);
        writer.Int32(10, destroy_type);
        writer.Float(11, move_speed);
        writer.Int32(12, path_id);
        writer.Records(13, path_node);
        writer.Int32(14, state_id);
        writer.Unknown(this);
    }
}

public partial class CfgNpcPathNode : WireRecord
{
    public float x;
    public float y;
    public float z;
    public int bubble_id;
    public int afx_id;
    public int stay_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: x = reader.Float(); break;
                case 2: y = reader.Float(); break;
                case 3: z = reader.Float(); break;
                case 4: bubble_id = reader.Int32(); break;
                case 5: afx_id = reader.Int32(); break;
                case 6: stay_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, x);
        writer.Float(2, y);
        writer.Float(3, z);
        writer.Int32(4, bubble_id);
        writer.Int32(5, afx_id);
        writer.Int32(6, stay_time);
        writer.Unknown(this);
    }
}

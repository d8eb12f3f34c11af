// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBMsgSceneEntityAttrRequest : WireRecord
{
    public int entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityAttrResponse : WireRecord
{
    public int entity_id;
    public PBAttrList? attr_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: attr_list = reader.Record(new PBAttrList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Record(2, attr_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntitySameSceneTeleportReadyReport : WireRecord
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

public partial class PBMsgSceneTankChangeNotify : WireRecord
{
    public int entity_id;
    public bool in_tank;
    public PBEntityTank? tank;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: in_tank = reader.Bool(); break;
                case 3: tank = reader.Record(new PBEntityTank()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Bool(2, in_tank);
        writer.Record(3, tank);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneMoveLimitNotify : WireRecord
{
    public bool limit;
    public PBPosition? start_point;
    public PBPosition? end_point;
    public float angle;
    public bool cur_dir;
    public bool stay;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: limit = reader.Bool(); break;
                case 2: start_point = reader.Record(new PBPosition()); break;
                case 3: end_point = reader.Record(new PBPosition()); break;
                case 4: angle = reader.Float(); break;
                case 5: cur_dir = reader.Bool(); break;
                case 6: stay = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, limit);
        writer.Record(2, start_point);
        writer.Record(3, end_point);
        writer.Float(4, angle);
        writer.Bool(5, cur_dir);
        writer.Bool(6, stay);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneMoveForwardNotify : WireRecord
{
    public bool limit;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: limit = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, limit);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityWeaponSoulChangeNotify : WireRecord
{
    public int entity_id;
    public int id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityWeaponShuXingShowChangeNotify : WireRecord
{
    public int entity_id;
    public int id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityStageNameChangeNotify : WireRecord
{
    public int entity_id;
    public int id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneTrafficPauseNotify : WireRecord
{
    public bool pause;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pause = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, pause);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneChangeTargetNotify : WireRecord
{
    public int target_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: target_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, target_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneGuideTrafficRecoverNotify : WireRecord
{
    public int entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneGuideTrafficRecoverReport : WireRecord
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

public partial class PBMsgSceneEntityMobileGroundStateReport : WireRecord
{
    public bool user;
    public EPetEntityType pet_entity_type;
    public PBPosition? pos;
    public float angle;
    public float speed;
    public float move_angle;
    public int elevator_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: user = reader.Bool(); break;
                case 2: pet_entity_type = (EPetEntityType)reader.Int32(); break;
                case 3: pos = reader.Record(new PBPosition()); break;
                case 4: angle = reader.Float(); break;
                case 5: speed = reader.Float(); break;
                case 6: move_angle = reader.Float(); break;
                case 7: elevator_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, user);
        writer.Int32(2, (int)pet_entity_type);
        writer.Record(3, pos);
        writer.Float(4, angle);
        writer.Float(5, speed);
        writer.Float(6, move_angle);
        writer.Int32(7, elevator_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityMobileGroundStateNotify : WireRecord
{
    public int entity_id;
    public PBPosition? pos;
    public float angle;
    public float speed;
    public float move_angle;
    public int elevator_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: pos = reader.Record(new PBPosition()); break;
                case 3: angle = reader.Float(); break;
                case 4: speed = reader.Float(); break;
                case 5: move_angle = reader.Float(); break;
                case 6: elevator_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Record(2, pos);
        writer.Float(3, angle);
        writer.Float(4, speed);
        writer.Float(5, move_angle);
        writer.Int32(6, elevator_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneChangeWatchModeRequest : WireRecord
{
    public bool watch_mode;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: watch_mode = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, watch_mode);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneChangeWatchModeResponse : WireRecord
{
    public int return_code;
    public bool watch_mode;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: watch_mode = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Bool(2, watch_mode);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityWatchChangeNotify : WireRecord
{
    public int entity_id;
    public bool watch_mode;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: watch_mode = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Bool(2, watch_mode);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneParamFunctionNotify : WireRecord
{
    public int receiver_index;
    public string receiver_name = "";
    public string function_name = "";
    public string function_param = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: receiver_index = reader.Int32(); break;
                case 2: receiver_name = reader.String(); break;
                case 3: function_name = reader.String(); break;
                case 4: function_param = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, receiver_index);
        writer.String(2, receiver_name);
        writer.String(3, function_name);
        writer.String(4, function_param);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneChangeCampNotify : WireRecord
{
    public int entity_id;
    public int camp;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: camp = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, camp);
        writer.Unknown(this);
    }
}

public partial class PBDamageSource : WireRecord
{
    public int team_id;
    public string captain_name = "";
    public int role_id;
    public string role_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: team_id = reader.Int32(); break;
                case 2: captain_name = reader.String(); break;
                case 3: role_id = reader.Int32(); break;
                case 4: role_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, team_id);
        writer.String(2, captain_name);
        writer.Int32(3, role_id);
        writer.String(4, role_name);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityOwnershipChangeNotify : WireRecord
{
    public int entity_id;
    public PBDamageSource? ownership;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: ownership = reader.Record(new PBDamageSource()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Record(2, ownership);
        writer.Unknown(this);
    }
}

public partial class PBMsgEntityShetuanNameChangeNotify : WireRecord
{
    public int entity_id;
    public string bangpai_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: bangpai_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.String(2, bangpai_name);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneLineDataListRequest : WireRecord
{
    public readonly List<int> scene_id = [];
    public bool link_scene;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(scene_id); break;
                case 2: link_scene = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, scene_id);
        writer.Bool(2, link_scene);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneLineDataListResponse : WireRecord
{
    public readonly List<PBSceneLineData> scene_line = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_line.Add(reader.Record(new PBSceneLineData())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, scene_line);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneLocationValidRequest : WireRecord
{
    public int scene_id;
    public float x;
    public float y;
    public float z;
    public int code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_id = reader.Int32(); break;
                case 2: x = reader.Float(); break;
                case 3: y = reader.Float(); break;
                case 4: z = reader.Float(); break;
                case 100: code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scene_id);
        writer.Float(2, x);
        writer.Float(3, y);
        writer.Float(4, z);
        writer.Int32(100, code);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneLocationValidResponse : WireRecord
{
    public int scene_id;
    public float x;
    public float y;
    public float z;
    public int code;
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_id = reader.Int32(); break;
                case 2: x = reader.Float(); break;
                case 3: y = reader.Float(); break;
                case 4: z = reader.Float(); break;
                case 10: return_code = reader.Int32(); break;
                case 100: code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scene_id);
        writer.Float(2, x);
        writer.Float(3, y);
        writer.Float(4, z);
        writer.Int32(10, return_code);
        writer.Int32(100, code);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneTrusteeChangeNotify : WireRecord
{
    public int entity_id;
    public bool trustee_mode;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: trustee_mode = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Bool(2, trustee_mode);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneShieldChangeNotify : WireRecord
{
    public int entity_id;
    public bool is_pvp_shield;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: is_pvp_shield = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Bool(2, is_pvp_shield);
        writer.Unknown(this);
    }
}

public partial class PBMsgChargeQiuyuanNotify : WireRecord
{
    public bool is_show_qiuyuan_mark;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: is_show_qiuyuan_mark = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, is_show_qiuyuan_mark);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityWingUpdateNotify : WireRecord
{
    public int entity_id;
    public int wing_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: wing_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, wing_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneQiBaoChangeNotify : WireRecord
{
    public int entity_id;
    public int qibao_skin_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: qibao_skin_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, qibao_skin_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneHeadDisplayChangeNotify : WireRecord
{
    public int entity_id;
    public EHeadDisplayType head_display_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: head_display_type = (EHeadDisplayType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, (int)head_display_type);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneAttachEntityNotify : WireRecord
{
    public int entity_id;
    public int attach_entity_id;
    public string attach_bone_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: attach_entity_id = reader.Int32(); break;
                case 3: attach_bone_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, attach_entity_id);
        writer.String(3, attach_bone_name);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneUnAttachEntityNotify : WireRecord
{
    public int entity_id;
    public int attach_entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: attach_entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, attach_entity_id);
        writer.Unknown(this);
    }
}

public partial class PBSceneFlattererDataInfo : WireRecord
{
    public EFlattererType type;
    public long glamorous;
    public long guardian;
    public readonly List<PBSceneFlattererData> flatterer = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: type = (EFlattererType)reader.Int32(); break;
                case 2: glamorous = reader.Int64(); break;
                case 3: guardian = reader.Int64(); break;
                case 4: flatterer.Add(reader.Record(new PBSceneFlattererData())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)type);
        writer.Int64(2, glamorous);
        writer.Int64(3, guardian);
        writer.Records(4, flatterer);
        writer.Unknown(this);
    }
}

public partial class PBSceneFlattererData : WireRecord
{
    public int role_id;
    public int glamorous;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_id = reader.Int32(); break;
                case 2: glamorous = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, role_id);
        writer.Int32(2, glamorous);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityShieldChangeNotify : WireRecord
{
    public int entity_id;
    public long shield_value;
    public long max_shield_value;
    public bool is_monster_shield;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: shield_value = reader.Int64(); break;
                case 3: max_shield_value = reader.Int64(); break;
                case 4: is_monster_shield = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int64(2, shield_value);
        writer.Int64(3, max_shield_value);
        writer.Bool(4, is_monster_shield);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneFaceChangeNotify : WireRecord
{
    public int entity_id;
    public int face_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: face_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, face_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityPartDressChangeNotify : WireRecord
{
    public int entity_id;
    public readonly List<int> part_dress_id = [];
    public EPartDressType change_dress_type;
    public int change_dress_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: reader.Int32s(part_dress_id); break;
                case 3: change_dress_type = (EPartDressType)reader.Int32(); break;
                case 4: change_dress_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32s(2, part_dress_id);
        writer.Int32(3, (int)change_dress_type);
        writer.Int32(4, change_dress_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSendEntityDamageDataNotify : WireRecord
{
    public long damage_value;
    public int damage_type;
    public int target_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: damage_value = reader.Int64(); break;
                case 2: target_id = reader.Int32(); break;
                case 3: damage_type = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, damage_value);
        writer.Int32(2, target_id);
        writer.Int32(3, damage_type);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityMechaNotify : WireRecord
{
    public int entity_id;
    public PBEntityMecha? mecha;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: mecha = reader.Record(new PBEntityMecha()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Record(2, mecha);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityMechaBianShenUnlockNotify : WireRecord
{
    public int entity_id;
    public bool mecha_bianshen_unlock;
    public PBEntityMecha? mecha;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: mecha_bianshen_unlock = reader.Bool(); break;
                case 3: mecha = reader.Record(new PBEntityMecha()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Bool(2, mecha_bianshen_unlock);
        writer.Record(3, mecha);
        writer.Unknown(this);
    }
}

public partial class PBEntityMecha : WireRecord
{
    public bool mecha_state;
    public readonly List<int> mecha_dressed_fashion = [];
    public int mecha_weapon_id;
    public int mecha_effect_id;
    public int mecha_wing_id;
    public bool pause_state;
    public int bianshen_all_time;
    public long bianshen_end_time;
    public readonly List<PBEntityMechaFashionAfx> fashion_afx = [];
    public int mecha_wing_heart_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: mecha_state = reader.Bool(); break;
                case 2: reader.Int32s(mecha_dressed_fashion); break;
                case 3: mecha_weapon_id = reader.Int32(); break;
                case 4: mecha_effect_id = reader.Int32(); break;
                case 5: mecha_wing_id = reader.Int32(); break;
                case 6: pause_state = reader.Bool(); break;
                case 7: bianshen_all_time = reader.Int32(); break;
                case 8: bianshen_end_time = reader.Int64(); break;
                case 9: fashion_afx.Add(reader.Record(new PBEntityMechaFashionAfx())); break;
                case 10: mecha_wing_heart_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, mecha_state);
        writer.Int32s(2, mecha_dressed_fashion);
        writer.Int32(3, mecha_weapon_id);
        writer.Int32(4, mecha_effect_id);
        writer.Int32(5, mecha_wing_id);
        writer.Bool(6, pause_state);
        writer.Int32(7, bianshen_all_time);
        writer.Int64(8, bianshen_end_time);
        writer.Records(9, fashion_afx);
        writer.Int32(10, mecha_wing_heart_id);
        writer.Unknown(this);
    }
}

public partial class PBEntityMechaFashionAfx : WireRecord
{
    public EMechaFashionPosType pos_type;
    public int afx_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos_type = (EMechaFashionPosType)reader.Int32(); break;
                case 2: afx_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)pos_type);
        writer.Int32(2, afx_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityReinforceGongMingChangeNotify : WireRecord
{
    public int entity_id;
    public int level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, level);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityMechaShieldChangeNotify : WireRecord
{
    public int entity_id;
    public long mecha_shield_value;
    public long max_mecha_shield_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: mecha_shield_value = reader.Int64(); break;
                case 3: max_mecha_shield_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int64(2, mecha_shield_value);
        writer.Int64(3, max_mecha_shield_value);
        writer.Unknown(this);
    }
}

public partial class PBMsgScenePlayerTargetNotify : WireRecord
{
    public int entity_id;
    public int target_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: target_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, target_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityLookTargetNotify : WireRecord
{
    public int entity_id;
    public int target_entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: target_entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, target_entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgScenePlayerGrassAreaNotify : WireRecord
{
    public int role_id;
    public int grass_area_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_id = reader.Int32(); break;
                case 2: grass_area_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, role_id);
        writer.Int32(2, grass_area_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneFakePlayerInfoRequest : WireRecord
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

public partial class PBMsgSceneFakePlayerInfoResponse : WireRecord
{
    public bool active;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: active = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, active);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityCircleAroundNotify : WireRecord
{
    public int entity_id;
    public int center_entity_id;
    public float radius;
    public float angle_speed;
    public long begin_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: center_entity_id = reader.Int32(); break;
                case 3: radius = reader.Float(); break;
                case 4: angle_speed = reader.Float(); break;
                case 5: begin_time = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, center_entity_id);
        writer.Float(3, radius);
        writer.Float(4, angle_speed);
        writer.Int64(5, begin_time);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneExpOverSharedParamRequest : WireRecord
{
    public int monster_sheet_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: monster_sheet_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, monster_sheet_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneExpOverSharedParamResponse : WireRecord
{
    public int return_code;
    public long exp_over_shared_param;
    public long monster_efficiency;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: exp_over_shared_param = reader.Int64(); break;
                case 3: monster_efficiency = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int64(2, exp_over_shared_param);
        writer.Int64(3, monster_efficiency);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneSelfBuff : WireRecord
{
    public int entity_id;
    public readonly List<PBEntityBuff> entity_buff = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: entity_buff.Add(reader.Record(new PBEntityBuff())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Records(2, entity_buff);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneSelfBuffChangeNotify : WireRecord
{
    public int opt;
    public readonly List<PBMsgSceneSelfBuff> self_buff = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: opt = reader.Int32(); break;
                case 2: self_buff.Add(reader.Record(new PBMsgSceneSelfBuff())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, opt);
        writer.Records(2, self_buff);
        writer.Unknown(this);
    }
}

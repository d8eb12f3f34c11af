// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBMsgSceneEntityPosUpdateNotify : WireRecord
{
    public int entity_id;
    public PBPosition? pos;
    public float angle;
    public float speed;
    public PBVector3? fly_dir;
    public float move_angle;
    public int update_reason;
    public bool stop_find_path;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: pos = reader.Record(new PBPosition()); break;
                case 3: angle = reader.Float(); break;
                case 4: speed = reader.Float(); break;
                case 5: fly_dir = reader.Record(new PBVector3()); break;
                case 6: move_angle = reader.Float(); break;
                case 7: update_reason = reader.Int32(); break;
                case 8: stop_find_path = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Record(2, pos);
        writer.Float(3, angle);
        writer.Float(4, speed);
        writer.Record(5, fly_dir);
        writer.Float(6, move_angle);
        writer.Int32(7, update_reason);
        writer.Bool(8, stop_find_path);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityPositionResetNotify : WireRecord
{
    public int entity_id;
    public PBPosition? position;
    public float angle;
    public float speed;
    public float move_angle;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: position = reader.Record(new PBPosition()); break;
                case 3: angle = reader.Float(); break;
                case 4: speed = reader.Float(); break;
                case 5: move_angle = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Record(2, position);
        writer.Float(3, angle);
        writer.Float(4, speed);
        writer.Float(5, move_angle);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntitySameSceneTeleportNotify : WireRecord
{
    public int entity_id;
    public PBPosition? position;
    public float angle;
    public float speed;
    public float move_angle;
    public bool check_jump;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: position = reader.Record(new PBPosition()); break;
                case 3: angle = reader.Float(); break;
                case 4: speed = reader.Float(); break;
                case 5: move_angle = reader.Float(); break;
                case 6: check_jump = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Record(2, position);
        writer.Float(3, angle);
        writer.Float(4, speed);
        writer.Float(5, move_angle);
        writer.Bool(6, check_jump);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneFightModeNotify : WireRecord
{
    public int entity_id;
    public EFightModeType fight_mode = (EFightModeType)4; // EFightMode_Peace
    public ESelectTargetModeType select_target_mode = (ESelectTargetModeType)1; // ESelectMode_MonsterFirst

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: fight_mode = (EFightModeType)reader.Int32(); break;
                case 3: select_target_mode = (ESelectTargetModeType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, (int)fight_mode, 4);
        writer.Int32(3, (int)select_target_mode, 1);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneActorStateNotify : WireRecord
{
    public int entity_id;
    public int state;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: state = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, state);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityModeChangeNotify : WireRecord
{
    public int entity_id;
    public int modes;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: modes = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, modes);
        writer.Unknown(this);
    }
}

public partial class PBMsgReviveOtherInfoRequest : WireRecord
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

public partial class PBMsgReviveOtherInfoResponse : WireRecord
{
    public int daily_auto_revive_times;
    public long daily_free_yuandi_revive_count;
    public int cross_server_line_daily_auto_revive_times;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: daily_auto_revive_times = reader.Int32(); break;
                case 2: daily_free_yuandi_revive_count = reader.Int64(); break;
                case 3: cross_server_line_daily_auto_revive_times = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, daily_auto_revive_times);
        writer.Int64(2, daily_free_yuandi_revive_count);
        writer.Int32(3, cross_server_line_daily_auto_revive_times);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneReviveRequest : WireRecord
{
    public EReviveType revive_type = (EReviveType)6; // ERevive_Count
    public bool auto_revive;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: revive_type = (EReviveType)reader.Int32(); break;
                case 2: auto_revive = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)revive_type, 6);
        writer.Bool(2, auto_revive);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneReviveResponse : WireRecord
{
    public int return_code;
    public readonly List<PBReviveInfo> revive_info = [];
    public EReviveType revive_type = (EReviveType)6; // ERevive_Count
    public int daily_auto_revive_times;
    public long daily_free_yuandi_revive_count;
    public int cross_server_line_daily_auto_revive_times;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: revive_info.Add(reader.Record(new PBReviveInfo())); break;
                case 3: revive_type = (EReviveType)reader.Int32(); break;
                case 4: daily_auto_revive_times = reader.Int32(); break;
                case 5: daily_free_yuandi_revive_count = reader.Int64(); break;
                case 6: cross_server_line_daily_auto_revive_times = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Records(2, revive_info);
        writer.Int32(3, (int)revive_type, 6);
        writer.Int32(4, daily_auto_revive_times);
        writer.Int64(5, daily_free_yuandi_revive_count);
        writer.Int32(6, cross_server_line_daily_auto_revive_times);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneReviveNotify : WireRecord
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

public partial class PBRolePlayedStoryList : WireRecord
{
    public readonly List<int> story_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(story_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, story_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneCinemaPlayNotify : WireRecord
{
    public int cinema_type;
    public int cinema_id;
    public string param = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cinema_type = reader.Int32(); break;
                case 2: cinema_id = reader.Int32(); break;
                case 3: param = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, cinema_type);
        writer.Int32(2, cinema_id);
        writer.String(3, param);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneCinemaPlayFinishNotify : WireRecord
{
    public int cinema_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cinema_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, cinema_id);
        writer.Unknown(this);
    }
}

public partial class PBVector3 : WireRecord
{
    public float x;
    public float y;
    public float z;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: x = reader.Float(); break;
                case 2: y = reader.Float(); break;
                case 3: z = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, x);
        writer.Float(2, y);
        writer.Float(3, z);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityMoveReport : WireRecord
{
    public bool user;
    public EPetEntityType pet_entity_type;
    public PBPosition? pos;
    public float angle;
    public float speed;
    public PBVector3? fly_dir;
    public float move_angle;
    public int scene_id;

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
                case 6: fly_dir = reader.Record(new PBVector3()); break;
                case 7: move_angle = reader.Float(); break;
                case 8: scene_id = reader.Int32(); break;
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
        writer.Record(6, fly_dir);
        writer.Float(7, move_angle);
        writer.Int32(8, scene_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityPositionSetNotify : WireRecord
{
    public int return_code;
    public int entity_id;
    public PBPosition? pos;
    public PBPosition? req_position;
    public PBVector3? fly_dir;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: entity_id = reader.Int32(); break;
                case 3: pos = reader.Record(new PBPosition()); break;
                case 4: req_position = reader.Record(new PBPosition()); break;
                case 5: fly_dir = reader.Record(new PBVector3()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, entity_id);
        writer.Record(3, pos);
        writer.Record(4, req_position);
        writer.Record(5, fly_dir);
        writer.Unknown(this);
    }
}

public partial class PBLineInfo : WireRecord
{
    public int line_id;
    public int cur_role_cnt;
    public int max_role_cnt;
    public bool is_rich;
    public bool is_buzy;
    public bool is_full;
    public bool is_cross_server;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: line_id = reader.Int32(); break;
                case 2: cur_role_cnt = reader.Int32(); break;
                case 3: max_role_cnt = reader.Int32(); break;
                case 4: is_rich = reader.Bool(); break;
                case 5: is_buzy = reader.Bool(); break;
                case 6: is_full = reader.Bool(); break;
                case 7: is_cross_server = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, line_id);
        writer.Int32(2, cur_role_cnt);
        writer.Int32(3, max_role_cnt);
        writer.Bool(4, is_rich);
        writer.Bool(5, is_buzy);
        writer.Bool(6, is_full);
        writer.Bool(7, is_cross_server);
        writer.Unknown(this);
    }
}

public partial class PBSceneLineData : WireRecord
{
    public int scene_id;
    public int cur_line_id;
    public readonly List<PBLineInfo> line_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_id = reader.Int32(); break;
                case 2: cur_line_id = reader.Int32(); break;
                case 3: line_list.Add(reader.Record(new PBLineInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scene_id);
        writer.Int32(2, cur_line_id);
        writer.Records(3, line_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneLineDataRequest : WireRecord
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

public partial class PBMsgSceneLineDataResponse : WireRecord
{
    public PBSceneLineData? scene_line;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_line = reader.Record(new PBSceneLineData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, scene_line);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneSwitchLineRequest : WireRecord
{
    public int line_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: line_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, line_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneSwitchLineResponse : WireRecord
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

public partial class PBMsgSceneEntityBuffEffectNotify : WireRecord
{
    public int entity_id;
    public PBBuffEffect? buff_effect;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: buff_effect = reader.Record(new PBBuffEffect()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Record(2, buff_effect);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityMountUpdateNotify : WireRecord
{
    public int entity_id;
    public PBInUseMount? mount;
    public int driver_role_id;
    public int seat_id;
    public int ride_role_count;
    public bool mouse;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: mount = reader.Record(new PBInUseMount()); break;
                case 3: driver_role_id = reader.Int32(); break;
                case 4: seat_id = reader.Int32(); break;
                case 5: ride_role_count = reader.Int32(); break;
                case 6: mouse = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Record(2, mount);
        writer.Int32(3, driver_role_id);
        writer.Int32(4, seat_id);
        writer.Int32(5, ride_role_count);
        writer.Bool(6, mouse);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityMountFollowUpdateNotify : WireRecord
{
    public int entity_id;
    public PBInUseMount? mount_follow;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: mount_follow = reader.Record(new PBInUseMount()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Record(2, mount_follow);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityPropertyUpdateNotify : WireRecord
{
    public int entity_id;
    public readonly List<PBEntityPropInfo> prop_info = [];
    public readonly List<PBEntityPropInfo> static_prop = [];
    public readonly List<PBEntityPropInfo> universe_prop = [];
    public bool force;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: prop_info.Add(reader.Record(new PBEntityPropInfo())); break;
                case 3: static_prop.Add(reader.Record(new PBEntityPropInfo())); break;
                case 4: universe_prop.Add(reader.Record(new PBEntityPropInfo())); break;
                case 5: force = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Records(2, prop_info);
        writer.Records(3, static_prop);
        writer.Records(4, universe_prop);
        writer.Bool(5, force);
        writer.Unknown(this);
    }
}

public partial class PBViewProp : WireRecord
{
    public EViewPropType prop_type = (EViewPropType)1; // EViewProp_CurHp
    public long prop_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: prop_type = (EViewPropType)reader.Int32(); break;
                case 2: prop_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)prop_type, 1);
        writer.Int64(2, prop_value);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneViewPropNotify : WireRecord
{
    public int entity_id;
    public readonly List<PBViewProp> view_prop = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: view_prop.Add(reader.Record(new PBViewProp())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Records(2, view_prop);
        writer.Unknown(this);
    }
}

public partial class PBMsgScenePlayerDataNotify : WireRecord
{
    public int entity_id;
    public PBRoleMainData? main_data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: main_data = reader.Record(new PBRoleMainData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Record(2, main_data);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneCreatureDropNotify : WireRecord
{
    public int creature_id;
    public readonly List<PBEntityData> item_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: creature_id = reader.Int32(); break;
                case 2: item_list.Add(reader.Record(new PBEntityData())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, creature_id);
        writer.Records(2, item_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneTitleDataNotify : WireRecord
{
    public int entity_id;
    public int title_id;
    public readonly List<int> wearing_diy_title = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: title_id = reader.Int32(); break;
                case 3: reader.Int32s(wearing_diy_title); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, title_id);
        writer.Int32s(3, wearing_diy_title);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneSwitchFightModeRequest : WireRecord
{
    public int fight_mode;
    public int select_target_mode;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fight_mode = reader.Int32(); break;
                case 2: select_target_mode = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, fight_mode);
        writer.Int32(2, select_target_mode);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneSwitchFightModeResponse : WireRecord
{
    public int return_code;
    public int fight_mode;
    public int select_target_mode;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: fight_mode = reader.Int32(); break;
                case 3: select_target_mode = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, fight_mode);
        writer.Int32(3, select_target_mode);
        writer.Unknown(this);
    }
}

public partial class PBMsgScenePetSwitchNotify : WireRecord
{
    public int entity_id;
    public int pet_sheet_id;
    public int qichang_id;
    public int star;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: pet_sheet_id = reader.Int32(); break;
                case 3: qichang_id = reader.Int32(); break;
                case 4: star = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, pet_sheet_id);
        writer.Int32(3, qichang_id);
        writer.Int32(4, star);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneTeleportSpawnReqReport : WireRecord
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

public partial class PBMsgSceneZaijuDriveNotify : WireRecord
{
    public int driver_entity_id;
    public int zaiju_entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: driver_entity_id = reader.Int32(); break;
                case 2: zaiju_entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, driver_entity_id);
        writer.Int32(2, zaiju_entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneZaijuDriveStopNotify : WireRecord
{
    public int driver_entity_id;
    public int zaiju_entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: driver_entity_id = reader.Int32(); break;
                case 2: zaiju_entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, driver_entity_id);
        writer.Int32(2, zaiju_entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneActorRaceNotify : WireRecord
{
    public int entity_id;
    public int race_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: race_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, race_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneSafeZoneNotify : WireRecord
{
    public int entity_id;
    public bool in_safe_zone;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: in_safe_zone = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Bool(2, in_safe_zone);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneKillNotify : WireRecord
{
    public PBRoleMainData? killer_main_data;
    public PBRoleMainData? dead_main_data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: killer_main_data = reader.Record(new PBRoleMainData()); break;
                case 2: dead_main_data = reader.Record(new PBRoleMainData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, killer_main_data);
        writer.Record(2, dead_main_data);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneWeatherNotify : WireRecord
{
    public int weather;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: weather = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, weather);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneFireworksNotify : WireRecord
{
    public int return_code;
    public int entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgScenePlayerAttackListNotify : WireRecord
{
    public int role_id;
    public readonly List<int> role_id_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_id = reader.Int32(); break;
                case 2: reader.Int32s(role_id_list); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, role_id);
        writer.Int32s(2, role_id_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneNPCChatRequest : WireRecord
{
    public int enity_id;
    public bool talking;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: enity_id = reader.Int32(); break;
                case 2: talking = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, enity_id);
        writer.Bool(2, talking);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneNPCChatResponse : WireRecord
{
    public int return_code;
    public int entity_id;
    public bool talking;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: entity_id = reader.Int32(); break;
                case 3: talking = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, entity_id);
        writer.Bool(3, talking);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneTeamDataNotify : WireRecord
{
    public int entity_id;
    public int team_id;
    public ETeamType team_type;
    public int team_captain_id;
    public string team_leader_name = "";
    public int team_member_count;
    public ETeamAimType team_target_type;
    public int team_target_id;
    public readonly List<int> taem_member_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: team_id = reader.Int32(); break;
                case 3: team_type = (ETeamType)reader.Int32(); break;
                case 4: team_captain_id = reader.Int32(); break;
                case 5: team_leader_name = reader.String(); break;
                case 6: team_member_count = reader.Int32(); break;
                case 7: team_target_type = (ETeamAimType)reader.Int32(); break;
                case 8: team_target_id = reader.Int32(); break;
                case 9: reader.Int32s(taem_member_list); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, team_id);
        writer.Int32(3, (int)team_type);
        writer.Int32(4, team_captain_id);
        writer.String(5, team_leader_name);
        writer.Int32(6, team_member_count);
        writer.Int32(7, (int)team_target_type);
        writer.Int32(8, team_target_id);
        writer.Int32s(9, taem_member_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgScenePlayerBeKilledNotify : WireRecord
{
    public string killer_name = "";
    public int creature_sheet_id;
    public int killer_role_id;
    public int killer_role_level;
    public string dungeon_type = "";
    public readonly List<PBReviveInfo> revive_info = [];
    public bool yewai_pvp_killed;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: killer_name = reader.String(); break;
                case 2: creature_sheet_id = reader.Int32(); break;
                case 3: killer_role_id = reader.Int32(); break;
                case 4: killer_role_level = reader.Int32(); break;
                case 5: dungeon_type = reader.String(); break;
                case 6: revive_info.Add(reader.Record(new PBReviveInfo())); break;
                case 7: yewai_pvp_killed = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, killer_name);
        writer.Int32(2, creature_sheet_id);
        writer.Int32(3, killer_role_id);
        writer.Int32(4, killer_role_level);
        writer.String(5, dungeon_type);
        writer.Records(6, revive_info);
        writer.Bool(7, yewai_pvp_killed);
        writer.Unknown(this);
    }
}

public partial class PBLocationInfo : WireRecord
{
    public int api_code;
    public int location_invalid;
    public float lng;
    public float lat;
    public string country_code = "";
    public string country_name = "";
    public string province_name = "";
    public string city_code = "";
    public string city_name = "";
    public string postcode = "";
    public string district_info = "";
    public string street_info = "";
    public string detail_address = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: api_code = reader.Int32(); break;
                case 2: location_invalid = reader.Int32(); break;
                case 3: lng = reader.Float(); break;
                case 4: lat = reader.Float(); break;
                case 5: country_code = reader.String(); break;
                case 6: city_code = reader.String(); break;
                case 7: postcode = reader.String(); break;
                case 8: province_name = reader.String(); break;
                case 9: city_name = reader.String(); break;
                case 10: country_name = reader.String(); break;
                case 11: district_info = reader.String(); break;
                case 12: street_info = reader.String(); break;
                case 13: detail_address = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, api_code);
        writer.Int32(2, location_invalid);
        writer.Float(3, lng);
        writer.Float(4, lat);
        writer.String(5, country_code);
        writer.String(6, city_code);
        writer.String(7, postcode);
        writer.String(8, province_name);
        writer.String(9, city_name);
        writer.String(10, country_name);
        writer.String(11, district_info);
        writer.String(12, street_info);
        writer.String(13, detail_address);
        writer.Unknown(this);
    }
}

public partial class PBMsgLocationInfoClearRequest : WireRecord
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

public partial class PBMsgLocationInfoClearResponse : WireRecord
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

public partial class PBMsgLocationInfoSetRequest : WireRecord
{
    public PBLocationInfo? location_info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: location_info = reader.Record(new PBLocationInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, location_info);
        writer.Unknown(this);
    }
}

public partial class PBMsgLocationInfoSetResponse : WireRecord
{
    public int return_code;
    public PBLocationInfo? location_info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: location_info = reader.Record(new PBLocationInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, location_info);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneSeatChangeNotify : WireRecord
{
    public int entity_id;
    public int seat_entityid;
    public int seat_position;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: seat_entityid = reader.Int32(); break;
                case 3: seat_position = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, seat_entityid);
        writer.Int32(3, seat_position);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneZhugongNotify : WireRecord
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

public partial class PBMsgScenePreloadNotify : WireRecord
{
    public int pre_cinema;
    public string pre_fx = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pre_cinema = reader.Int32(); break;
                case 2: pre_fx = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pre_cinema);
        writer.String(2, pre_fx);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneTouXiangSwitchNotify : WireRecord
{
    public int entity_id;
    public int touxiang_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: touxiang_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, touxiang_id);
        writer.Unknown(this);
    }
}

public enum SCENE_MOD_MSGID
{
    MSGID_SCENE_ENTER_READY_REQUEST = 196609,
    MSGID_SCENE_ENTER_READY_RESPONSE = 196610,
    MSGID_SCEEN_ENTITY_SWITCH_SCENE_NOTIFY = 196624,
    MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY = 196640,
    MSGID_SCENE_ENTITY_IN_EYESHOT_NOTIFY = 196656,
    MSGID_SCENE_ENTITY_OUT_EYESHOT_NOTIFY = 196672,
    MSGID_SCENE_ENTITY_MOVE_REPORT = 196691,
    MSGID_SCENE_ENTITY_POSITION_SET_NOTIFY = 196704,
    MSGID_SCENE_CINEMA_PLAY_NOTIFY = 196720,
    MSGID_SCENE_CINEMA_PLAY_FINISH_NOTIFY = 196736,
    MSGID_SCENE_TELEPORT_REQ_REPORT = 196755,
    MSGID_SCENE_SWITCH_SCENE_REQ_REPORT = 196771,
    MSGID_SCENE_TELEPORT_SPAWN_REQ_REPORT = 196787,
    MSGID_SCEEN_ENTITY_PROPERTY_UPDATE_NOTIFY = 196800,
    MSGID_SCENE_ENTITY_VIEW_PROPERTY_NOTIFY = 196816,
    MSGID_SCENE_CREATURE_DROP_NOTIFY = 196832,
    MSGID_SCENE_ENTITY_MODE_CHANGE_NOTIFYT = 196848,
    MSGID_SCENE_FIGHT_MODE_NOTIFY = 196864,
    MSGID_SCENE_ACTOR_STATE_NOTIFY = 196896,
    MSGID_SCENE_ACTOR_RACE_NOTIFY = 196912,
    MSGID_SCENE_KILL_NOTIFY = 196944,
    MSGID_SCENE_ATTACK_LIST_NOTIFY = 196960,
    MSGID_SCENE_PLAYER_BEKILLED_NOTIFY = 196976,
    MSGID_SCENE_ENTITY_BUFFEFFECT_NOTIFY = 196992,
    MSGID_SCENE_PLAYERDATA_NOTIFY = 197008,
    MSGID_SCEEN_REVIVE_REQUEST = 197025,
    MSGID_SCEEN_REVIVE_RESPONSE = 197026,
    MSGID_SCENE_REVIVE_NOTIFY = 197040,
    MSGID_SCENE_SWITCH_FIGHT_MODE_REQUEST = 197057,
    MSGID_SCENE_SWITCH_FIGHT_MODE_RESPONSE = 197058,
    MSGID_SCEEN_ENTITY_MOUNT_UPDATE_NOTIFY = 197072,
    MSGID_SCENE_TITLE_DATA_NOTIFY = 197104,
    MSGID_SCENE_SWITCH_LINE_REQUEST = 197121,
    MSGID_SCENE_SWITCH_LINE_RESPONSE = 197122,
    MSGID_SCENE_LINE_DATA_REQUEST = 197137,
    MSGID_SCENE_LINE_DATA_RESPONSE = 197138,
    MSGID_SCENE_PET_SWITCH_NOTIFY = 197152,
    MSGID_SCENE_TEAM_DATA_NOTIFY = 197168,
    MSGID_SCENE_FIREWORKS_NOTIFY = 197200,
    MSGID_SCENE_WEATHER_NOTIFY = 197216,
    MSGID_SCENE_NPC_CHAT_REQUEST = 197233,
    MSGID_SCENE_NPC_CHAT_RESPONSE = 197234,
    MSGID_SCENE_SEAT_CHANGE_NOTIFY = 197248,
    MSGID_SCENE_ZHUGONG_NOTIFY = 197264,
    MSGID_SCENE_PRELOAD_NOTIFY = 197280,
    MSGID_SCENE_LOCATION_INFO_CLEAR_REQUEST = 197297,
    MSGID_SCENE_LOCATION_INFO_CLEAR_RESPONSE = 197298,
    MSGID_SCENE_LOCATION_INFO_SET_REQUEST = 197313,
    MSGID_SCENE_LOCATION_INFO_SET_RESPONSE = 197314,
    MSGID_SCENE_ZAIJU_DRIVE_NOTIFY = 197328,
    MSGID_SCENE_ZAIJU_DRIVE_STOP_NOTIFY = 197344,
    MSGID_SCENE_PLAYER_LIMIT_REPORT = 197363,
    MSGID_SCENE_TOUXIANG_SWITCH_NOTIFY = 197376,
    MSGID_SCENE_SAFE_ZONE_NOTIFY = 197392,
    MSGID_SCENE_PICKUP_ITEM_REQUEST = 197425,
    MSGID_SCENE_PICKUP_ITEM_RESPONSE = 197426,
    MSGID_SCENE_PICKUP_ITEM_NOTIFY = 197440,
    MSGID_SCENE_LOOT_RIGHT_CHANGE_NOTIFY = 197456,
    MSGID_SCENE_WING_CHANGE_NOTIFY = 197472,
    MSGID_SCENE_FABAO_CHANGE_NOTIFY = 197504,
    MSGID_SCENE_HELP_FIND_PATH_REQUEST = 197521,
    MSGID_SCENE_HELP_FIND_PATH_RESPONSE = 197522,
    MSGID_SCENE_ZHANHUN_JI_CHANGE_NOTIFY = 197536,
    MSGID_SCENE_MARRY_DATA_CHANGE_NOTIFY = 197552,
    MSGID_SCENE_BULLET_DESTROY_NOTIFY = 197568,
    MSGID_SCENE_VIP_CHANGE_NOTIFY = 197584,
    MSGID_SCENE_RESET_POSITION_NOTIFY = 197585,
    MSGID_SCENE_FEIXIE_REQUEST = 197601,
    MSGID_SCENE_FEIXIE_RESPONSE = 197602,
    MSGID_SCENE_SAME_SCENE_TELEPORT_NOTIFY = 197616,
    MSGID_SCENE_TELEPORT_LINK_REQUEST = 197633,
    MSGID_SCENE_TELEPORT_LINK_RESPONSE = 197634,
    MSGID_SCENE_STAR_NOTIFY = 197888,
    MSGID_SCENE_ACTIVE_GUIDE = 198144,
    MSGID_SCENE_CALL_UP_NOTIFY = 198400,
    MSGID_SCENE_CALL_UP_ACCEPT_REQUEST = 198401,
    MSGID_SCENE_CALL_UP_ACCEPT_RESPONSE = 198402,
    MSGID_SCENE_POWER_CHANGE_NOTIFY = 198432,
    MSGID_SCENE_TELEPORT_LAST_POSTION_REPORT = 198448,
    MSGID_WEIDUAN_FETCH_AWARD_REQUEST = 198465,
    MSGID_WEIDUAN_FETCH_AWARD_RESPONSE = 198466,
    MSGID_SCENE_PHOTOGRAPH_REQUEST = 198481,
    MSGID_SCENE_PHOTOGRAPH_RESPONSE = 198482,
    MSGID_SCENE_SHARE_REQUEST = 198497,
    MSGID_SCENE_SHARE_RESPONSE = 198498,
    MSGID_SCENE_PETNAME_NOTIFY = 198512,
    MSGID_SCENE_WEEKFUBEN_NOTIFY = 198513,
    MSGID_SCENE_ENTITY_AUTO_FIGHT_REQUEST = 198529,
    MSGID_SCENE_ENTITY_AUTO_FIGHT_RESPONSE = 198530,
    MSGID_SCENE_ENTITY_AUTO_FIGHT_NOTIFY = 198544,
    MSGID_SCENE_BANGPAI_ID_CHANGE_NOTIFY = 198545,
    MSGID_SCENE_ENTITY_BIANSHEN_CHANGE_NOTIFY = 198560,
    MSGID_SCENE_PLAYER_SECRET_SETTING_CHANGE_NOTIFY = 198576,
    MSGID_SCENE_ENTITY_HEAD_UPDATE_NOTIFY = 198592,
    MSGID_SCENE_ENTITY_JINGJI_3V3_LAYER_NOTIFY = 198608,
    MSGID_SCENE_ENTITY_JINGJI_COUPLE_LAYER_NOTIFY = 198624,
    MSGID_SCENE_PET_DATA_CHANGE_NOTIFY = 198640,
    MSGID_SCENE_SYNC_VAR_NOTIFY = 198656,
    MSGID_SCENE_SET_VAR_REQUEST = 198673,
    MSGID_SCENE_SET_VAR_RESPONSE = 198674,
    MSGID_SCENE_SET_VAR_NOTIFY = 198688,
    MSGID_SCENE_CLIENT_SHOW_NOTIFY = 198704,
    MSGID_SCENE_JUMP_REQUEST = 198721,
    MSGID_SCENE_JUMP_RESPONSE = 198722,
    MSGID_SCENE_JUMP_NOTIFY = 198736,
    MSGID_SCENE_SPECIAL_VIEW_REPORT = 198755,
    MSGID_SCENE_GATHER_STATE_CHANGE_NOTIFY = 198768,
    MSGID_SCENE_ZONE_TAG_REPORT = 198787,
    MSGID_SCENE_JUMP_HEIGHT_REPORT = 198803,
    MSGID_SCENE_DUNGEON_ENTER_REQUEST = 198817,
    MSGID_SCENE_DUNGEON_ENTER_RESPONSE = 198818,
    MSGID_SCENE_CREATURE_TARGET_NOTIFY = 198832,
    MSGID_SCENE_STATISTICS_NOTIFY = 198848,
    MSGID_SCENE_ENTITY_CLIENT_DATA_REPORT = 198864,
    MSGID_SCENE_ENTITY_CLIENT_DATA_NOTIFY = 198880,
    MSGID_SCENE_JUMP_END_REPORT = 198899,
    MSGID_SCEEN_ENTITY_MOUNT_FOLLOW_UPDATE_NOTIFY = 198912,
    MSGID_SCENE_UPDATE_TARGET_REPORT = 198928,
    MSGID_SCENE_ENTITY_SCALE_NOTIFY = 198944,
    MSGID_SCENE_ENTITY_CHANGE_ANIMATION_STATE_NOTIFY = 198960,
    MSGID_SCENE_ENTITY_CAN_SELECT_NOTIFY = 198976,
    MSGID_SCENE_ENTITY_INTERACT_BEGIN_REQUEST = 198993,
    MSGID_SCENE_ENTITY_INTERACT_BEGIN_RESPONSE = 198994,
    MSGID_SCENE_ENTITY_INTERACT_BEGIN_NOTIFY = 199008,
    MSGID_SCENE_ENTITY_INTERACT_END_REQUEST = 199025,
    MSGID_SCENE_ENTITY_INTERACT_END_RESPONSE = 199026,
    MSGID_SCENE_ENTITY_INTERACT_END_NOTIFY = 199040,
    MSGID_SCENE_ENTRANCE_LIST_REQUEST = 199057,
    MSGID_SCENE_ENTRANCE_LIST_RESPONSE = 199058,
    MSGID_SCENE_ENTRANCE_ADD_NOTIFY = 199072,
    MSGID_SCENE_ENTRANCE_REMOVE_NOTIFY = 199088,
    MSGID_SCENE_GATHER_SHOW_NOTIFY = 199104,
    MSGID_SCENE_GROWTH_TIME_NOTIFY = 199120,
    MSGID_SCEEN_ENTITY_FOOTPRINT_UPDATE_NOTIFY = 199136,
    MSGID_SCENE_ENTITY_HEADDRESS_CHANGE_NOTIFY = 199152,
    MSGID_SCENE_ENTITY_SPEC_CHANGE_NOTIFY = 199168,
    MSGID_SCENE_TRAFFIC_START_REQUEST = 199185,
    MSGID_SCENE_TRAFFIC_START_RESPONSE = 199186,
    MSGID_SCENE_TRAFFIC_START_NOTIFY = 199200,
    MSGID_SCENE_TRAFFIC_END_REQUEST = 199473,
    MSGID_SCENE_TRAFFIC_END_RESPONSE = 199474,
    MSGID_SCENE_TRAFFIC_END_NOTIFY = 199488,
    MSGID_SCENE_ENTITY_TOUXIAN_CHANGE_NOTIFY = 199504,
    MSGID_SCENE_ENTER_HOMELAND_REQUEST = 199521,
    MSGID_SCENE_ENTER_HOMELAND_RESPONSE = 199522,
    MSGID_SCENE_PRE_FIGHT_REPORT = 199539,
    MSGID_SCENE_ENTITY_ELEMENT_NOTIFY = 199552,
    MSGID_SCENE_ENTER_BOSS_FIGHT_NOTIFY = 199568,
    MSGID_SCENE_LEAVE_BOSS_FIGHT_NOTIFY = 199584,
    MSGID_SCENE_FOCUS_HP_BAR_NOTIFY = 199600,
    MSGID_SCENE_ENTITY_FISHING_CHANGE_NOTIFY = 199616,
    MSGID_SCENE_FORBID_REVIVE_NPC_FIGHT_NOTIFY = 199632,
    MSGID_SCENE_JUMP_DOWN_REPORT = 199648,
    MSGID_SCENE_PLAY_AFX_NOTIFY = 199664,
    MSGID_PARADE_ENTITY_CHANGE_NOTIFY = 199680,
    MSGID_PARADE_WEDDING_CAR_CHANGE_NOTIFY = 199696,
    MSGID_SCENE_OCCU_REVIVE_DATA_NOTIFY = 199712,
    MSGID_SCENE_ENTITY_ATTR_REQUEST = 199729,
    MSGID_SCENE_ENTITY_ATTR_RESPONSE = 199730,
    MSGID_SCENE_SAME_SCENE_TELEPORT_READY_REPORT = 199747,
    MSGID_SCENE_ENTITY_TANK_CHANGE_NOTIFY = 199760,
    MSGID_SCENE_TA_DATA_NOTIFY = 199761,
    MSGID_SCENE_MOVE_LIMIT_NOTIFY = 199776,
    MSGID_SCENE_MOVE_FORWARD_NOTIFY = 199792,
    MSGID_SCENE_ENTITY_WEAPON_SOUL_CHANGE_NOTIFY = 199824,
    MSGID_SCENE_STAGE_NAME_DATA_NOTIFY = 199840,
    MSGID_SCENE_GUIDE_TRAFFIC_RECOVER_NOTIFY = 199856,
    MSGID_SCENE_GUIDE_TRAFFIC_RECOVER_REPORT = 199860,
    MSGID_SCENE_TRAFFIC_PAUSE_NOTIFY = 199872,
    MSGID_SCENE_CHANGE_TARGET_NOTIFY = 199888,
    MSGID_SCENE_ENTITY_MOBILEGROUND_STATE_NOTIFY = 199920,
    MSGID_SCENE_ENTITY_MOBILEGROUND_STATE_REPORT = 199923,
    MSGID_SCENE_QINGGONG_NOTIFY = 199936,
    MSGID_SCENE_QINGGONG_REQUEST = 199937,
    MSGID_SCENE_QINGGONG_RESPONSE = 199938,
    MSGID_SCENE_QINGGONG_END_REPORT = 199940,
    MSGID_SCENE_PARAM_FUNCTION_NOTIFY = 199952,
    MSGID_ROLE_GS_IDENTITY_CHARGE_NOTIFY = 199953,
    MSGID_SCENE_ENTITY_WATCH_MODE_CHANGE_NOTIFY = 199968,
    MSGID_SCENE_CANGE_CAMP_NOTIFY = 199984,
    MSGID_SCENE_ENTITY_OWNERSHIP_CHANGE_NOTIFY = 200000,
    MSGID_SCENE_ENTITY_SHETUAN_NAME_NOTIFY = 200016,
    MSGID_SCENE_CHANGE_WATCH_MODE_REQUEST = 200017,
    MSGID_SCENE_CHANGE_WATCH_MODE_RESPONSE = 200018,
    MSGID_SCENE_LINE_DATA_LIST_REQUEST = 200033,
    MSGID_SCENE_LINE_DATA_LIST_RESPONSE = 200034,
    MSGID_SCENE_LOCATION_VALID_REQUEST = 200049,
    MSGID_SCENE_LOCATION_VALID_RESPONSE = 200050,
    MSGID_SCENE_REVIVE_OTHER_INFO_REQUEST = 200065,
    MSGID_SCENE_REVIVE_OTHER_INFO_RESPONSE = 200066,
    MSGID_SCENE_TRUSTEE_MODE_CHANGE_NOTIFY = 200080,
    MSGID_SCENE_SHIELD_CHANGE_NOTIFY = 200096,
    MSGID_SCENE_ENTITY_WEAPON_SHUXING_SHOW_CHANGE_NOTIFY = 200112,
    MSGID_SCENE_ENTITY_WING_UPDATE_NOTIFY = 200128,
    MSGID_SCENE_QINGGONG_MOVE_NOTIFY = 200144,
    MSGID_SCENE_QINGGONG_MOVE_REQUEST = 200145,
    MSGID_SCENE_QINGGONG_MOVE_RESPONSE = 200146,
    MSGID_CHAT_CHARGE_QIUYUAN_NOTIFY = 200160,
    MSGID_SCENE_QIBAO_CHANGE_NOTIFY = 200176,
    MSGID_SCENE_HEAD_DISPLAY_TYPE_CHANGE_NOTIFY = 200192,
    MSGID_SCENE_XIA_MING_CHANGE_NOTIFY = 200208,
    MSGID_SCENE_ATTACH_ENTITY_NOTIFY = 200224,
    MSGID_SCENE_UNATTACH_ENTITY_NOTIFY = 200240,
    MSGID_SCENE_ENTITY_SHIELD_CHANGE_NOTIFY = 200256,
    MSGID_SCENE_ENTITY_DAMAGE_DATA_NOTIFY = 200272,
    MSGID_SCENE_ENTITY_PARTDRESS_CHANGE_NOTIFY = 200288,
    MSGID_SCENE_DAWANKA_CHANGE_NOTIFY = 200304,
    MSGID_SCENE_ENTITY_MECHA_NOTIFY = 200320,
    MSGID_SCENE_ENTITY_REINFORCE_CHANGE_NOTIFY = 200336,
    MSGID_SCENE_ENTITY_MECHA_SHIELD_CHANGE_NOTIFY = 200352,
    MSGID_SCENE_ENTITY_LOOK_TARGET_NOTIFY = 200368,
    MSGID_SCENE_PLAYER_TARGET_NOTIFY = 200384,
    MSGID_SCENE_PLAYER_MECHA_BIANSHEN_UNLOCK_NOTIFY = 200400,
    MSGID_SCENE_PLAYER_GRASS_AREA_NOTIFY = 200416,
    MSGID_SCENE_FAKE_PLAYER_INFO_REQUEST = 200433,
    MSGID_SCENE_FAKE_PLAYER_INFO_RESPONSE = 200434,
    MSGID_SCENE_SYNC_EVENT_REPORT_CFG_NOTIFY = 200448,
    MSGID_SCENE_ENTITY_CIRCLE_AROUND_NOTIFY = 200704,
    MSGID_SCENE_EXP_OVER_SHARED_PARAM_REQUEST = 200721,
    MSGID_SCENE_EXP_OVER_SHARED_PARAM_RESPONSE = 200722,
    MSGID_SCENE_SELFBUFF_CHANGE_NOTIFY = 200736,
}

// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBMsgScenePickItemRequest : WireRecord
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

public partial class PBMsgScenePickItemResponse : WireRecord
{
    public int retcode;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: retcode = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, retcode);
        writer.Unknown(this);
    }
}

public partial class PBMsgScenePickItemNotify : WireRecord
{
    public int role_id;
    public int entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_id = reader.Int32(); break;
                case 2: entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, role_id);
        writer.Int32(2, entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneLootRightChangeNotify : WireRecord
{
    public int entity_id;
    public int loot_right;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: loot_right = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, loot_right);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneWingChangeNotify : WireRecord
{
    public int entity_id;
    public int wing_id;
    public int star;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: wing_id = reader.Int32(); break;
                case 3: star = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, wing_id);
        writer.Int32(3, star);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneFabaoChangeNotify : WireRecord
{
    public int entity_id;
    public int fabao_id;
    public int star;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: fabao_id = reader.Int32(); break;
                case 3: star = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, fabao_id);
        writer.Int32(3, star);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneHelpFindPathRequest : WireRecord
{
    public PBPosition? mark_position;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: mark_position = reader.Record(new PBPosition()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, mark_position);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneHelpFindPathResponse : WireRecord
{
    public int return_code;
    public PBPosition? mark_position;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: mark_position = reader.Record(new PBPosition()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, mark_position);
        writer.Unknown(this);
    }
}

public partial class PBMsgZhanhunJiChangeNotify : WireRecord
{
    public int entity_id;
    public int ji;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: ji = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, ji);
        writer.Unknown(this);
    }
}

public partial class PBMsgMarrySceneDataChangeNotify : WireRecord
{
    public int entity_id;
    public PBSceneMarryData? marry_data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: marry_data = reader.Record(new PBSceneMarryData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Record(2, marry_data);
        writer.Unknown(this);
    }
}

public partial class PBMsgBulletDestroyNotify : WireRecord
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

public partial class PBMsgSceneVIPChangeNotify : WireRecord
{
    public int entity_id;
    public int vip;
    public bool is_tiyan_vip;
    public int real_vip_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: vip = reader.Int32(); break;
                case 3: is_tiyan_vip = reader.Bool(); break;
                case 4: real_vip_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, vip);
        writer.Bool(3, is_tiyan_vip);
        writer.Int32(4, real_vip_level);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneFeiXieRequest : WireRecord
{
    public int scene_id;
    public PBPosition? position;
    public float angle;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_id = reader.Int32(); break;
                case 2: position = reader.Record(new PBPosition()); break;
                case 3: angle = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scene_id);
        writer.Record(2, position);
        writer.Float(3, angle);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneFeiXieResponse : WireRecord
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

public partial class PBMsgSceneTeleportLinkRequest : WireRecord
{
    public string link_id = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: link_id = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, link_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneTeleportLinkResponse : WireRecord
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

public partial class PBMsgSceneStarNotify : WireRecord
{
    public int star;
    public int option;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: option = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, option);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneActiveGuide : WireRecord
{
    public int guide_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: guide_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, guide_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneCallUpNotify : WireRecord
{
    public ECallUpType call_up_type;
    public int call_up_id;
    public int role_id;
    public string role_name = "";
    public int scene_id;
    public int line_id;
    public PBPosition? position;
    public int expire_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: call_up_type = (ECallUpType)reader.Int32(); break;
                case 2: call_up_id = reader.Int32(); break;
                case 3: role_id = reader.Int32(); break;
                case 4: role_name = reader.String(); break;
                case 5: scene_id = reader.Int32(); break;
                case 6: line_id = reader.Int32(); break;
                case 7: position = reader.Record(new PBPosition()); break;
                case 8: expire_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)call_up_type);
        writer.Int32(2, call_up_id);
        writer.Int32(3, role_id);
        writer.String(4, role_name);
        writer.Int32(5, scene_id);
        writer.Int32(6, line_id);
        writer.Record(7, position);
        writer.Int32(8, expire_time);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneCallUpAcceptRequest : WireRecord
{
    public ECallUpType call_up_type;
    public int call_up_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: call_up_type = (ECallUpType)reader.Int32(); break;
                case 2: call_up_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)call_up_type);
        writer.Int32(2, call_up_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneCallUpAcceptResponse : WireRecord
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

public partial class PBMsgScenePowerChangeNotify : WireRecord
{
    public long base_atk_power;
    public long base_def_power;
    public long super_atk_power;
    public long super_def_power;
    public readonly List<PBEntityPropInfo> prop_info = [];
    public int return_code;
    public long base_atk;
    public long base_hp;
    public long base_igndef;
    public long base_def;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: base_atk_power = reader.Int64(); break;
                case 2: base_def_power = reader.Int64(); break;
                case 3: super_atk_power = reader.Int64(); break;
                case 4: super_def_power = reader.Int64(); break;
                case 5: prop_info.Add(reader.Record(new PBEntityPropInfo())); break;
                case 6: return_code = reader.Int32(); break;
                case 7: base_atk = reader.Int64(); break;
                case 8: base_hp = reader.Int64(); break;
                case 9: base_igndef = reader.Int64(); break;
                case 10: base_def = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, base_atk_power);
        writer.Int64(2, base_def_power);
        writer.Int64(3, super_atk_power);
        writer.Int64(4, super_def_power);
        writer.Records(5, prop_info);
        writer.Int32(6, return_code);
        writer.Int64(7, base_atk);
        writer.Int64(8, base_hp);
        writer.Int64(9, base_igndef);
        writer.Int64(10, base_def);
        writer.Unknown(this);
    }
}

public partial class PBMsgScenePhotographRequest : WireRecord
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

public partial class PBMsgScenePhotographResponse : WireRecord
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

public partial class PBMsgSceneShareRequest : WireRecord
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

public partial class PBMsgSceneShareResponse : WireRecord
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

public partial class PBMsgScenePetNameChangeNotify : WireRecord
{
    public int entity_id;
    public int bianyi_level;
    public string pet_name = "";
    public int baby_id;
    public int talent_lv;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: bianyi_level = reader.Int32(); break;
                case 3: pet_name = reader.String(); break;
                case 4: baby_id = reader.Int32(); break;
                case 5: talent_lv = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, bianyi_level);
        writer.String(3, pet_name);
        writer.Int32(4, baby_id);
        writer.Int32(5, talent_lv);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneWeekFubenChangeNotify : WireRecord
{
    public int entity_id;
    public int weekfuben_room_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: weekfuben_room_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, weekfuben_room_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityAutoFightRequest : WireRecord
{
    public bool auto_fight;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: auto_fight = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, auto_fight);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityAutoFightResponse : WireRecord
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

public partial class PBMsgSceneEntityAutoFightNotify : WireRecord
{
    public int entity_id;
    public bool auto_fight;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: auto_fight = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Bool(2, auto_fight);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneBangpaiIdChangeNotify : WireRecord
{
    public int entity_id;
    public long bangpai_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: bangpai_id = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int64(2, bangpai_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityBianshenChangeNotify : WireRecord
{
    public int entity_id;
    public bool bianshen;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: bianshen = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Bool(2, bianshen);
        writer.Unknown(this);
    }
}

public partial class PBMsgScenePlayerSecretSettingNotify : WireRecord
{
    public int entity_id;
    public PBSecretSetting? secret;
    public int role_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: secret = reader.Record(new PBSecretSetting()); break;
                case 3: role_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Record(2, secret);
        writer.Int32(3, role_id);
        writer.Unknown(this);
    }
}

public partial class PBSecretSetting : WireRecord
{
    public bool hide_vip;
    public bool hide_diy_icon;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: hide_vip = reader.Bool(); break;
                case 2: hide_diy_icon = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, hide_vip);
        writer.Bool(2, hide_diy_icon);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityHeadUpdateNotify : WireRecord
{
    public int entity_id;
    public readonly List<PBEntityHead> entity_head = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: entity_head.Add(reader.Record(new PBEntityHead())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Records(2, entity_head);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityJingJi3V3LayerNotify : WireRecord
{
    public int enity_id;
    public int layer;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: enity_id = reader.Int32(); break;
                case 2: layer = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, enity_id);
        writer.Int32(2, layer);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityJingJiCoupleLayerNotify : WireRecord
{
    public int enity_id;
    public int layer;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: enity_id = reader.Int32(); break;
                case 2: layer = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, enity_id);
        writer.Int32(2, layer);
        writer.Unknown(this);
    }
}

public partial class PBRoleShowData : WireRecord
{
    public PBRoleMainData? role_main_data;
    public PBRoleFashionShow? fashion_view;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_main_data = reader.Record(new PBRoleMainData()); break;
                case 2: fashion_view = reader.Record(new PBRoleFashionShow()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, role_main_data);
        writer.Record(2, fashion_view);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityPetDataChangeNotify : WireRecord
{
    public int enity_id;
    public PBPetMainData? pet_data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: enity_id = reader.Int32(); break;
                case 2: pet_data = reader.Record(new PBPetMainData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, enity_id);
        writer.Record(2, pet_data);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneVar : WireRecord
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

public partial class PBMsgSceneSyncVarNotify : WireRecord
{
    public readonly List<PBMsgSceneVar> var_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: var_list.Add(reader.Record(new PBMsgSceneVar())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, var_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneSetVarRequest : WireRecord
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

public partial class PBMsgSceneSetVarResponse : WireRecord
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

public partial class PBMsgSceneSetVarNotify : WireRecord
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

public partial class PBMsgSceneClientShowNotify : WireRecord
{
    public int name;
    public int param1;
    public readonly List<string> @params = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.Int32(); break;
                case 2: param1 = reader.Int32(); break;
                case 3: @params.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, name);
        writer.Int32(2, param1);
        writer.Strings(3, @params);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneJumpRequest : WireRecord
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

public partial class PBMsgSceneJumpRespnose : WireRecord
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

public partial class PBMsgSceneJumpNotify : WireRecord
{
    public int entity_id;
    public EJumpStateType jump_state = (EJumpStateType)1; // EJumpState_One

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: jump_state = (EJumpStateType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, (int)jump_state, 1);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneQingGongRequest : WireRecord
{
    public int stage;
    public EQingGongStateType qinggong_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: stage = reader.Int32(); break;
                case 2: qinggong_type = (EQingGongStateType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, stage);
        writer.Int32(2, (int)qinggong_type);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneQingGongRespnose : WireRecord
{
    public int return_code;
    public EQingGongStateType qinggong_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: qinggong_type = (EQingGongStateType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, (int)qinggong_type);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneQingGongNotify : WireRecord
{
    public int entity_id;
    public int stage;
    public EQingGongStateType qinggong_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: stage = reader.Int32(); break;
                case 3: qinggong_type = (EQingGongStateType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, stage);
        writer.Int32(3, (int)qinggong_type);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneQingGongEndReport : WireRecord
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

public partial class PBMsgSceneQingGongMoveRequest : WireRecord
{
    public EQingGongType qg_move_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: qg_move_type = (EQingGongType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)qg_move_type);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneQingGongMoveResponse : WireRecord
{
    public int return_code;
    public EQingGongType qg_move_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: qg_move_type = (EQingGongType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, (int)qg_move_type);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneQingGongMoveNotify : WireRecord
{
    public int entity_id;
    public EQingGongType qg_move_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: qg_move_type = (EQingGongType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, (int)qg_move_type);
        writer.Unknown(this);
    }
}

// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgFashionSheet : WireRecord
{
    public int id;
    public CfgFashionBaseInfo? base_info;
    public CfgFashionClientInfo? client_info;
    public readonly List<CfgFashionStar> star = [];
    public int unlock_notice_id;
    public readonly List<string> timelimit_unlock_cost = [];
    public string dye_consume = "";
    public long charm_point;
    public bool can_dye;
    public int dye_count;
    public bool show_unlock_panel = true;
    public int exchange_fashion;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: base_info = reader.Record(base_info ?? new CfgFashionBaseInfo()); break;
                case 3: client_info = reader.Record(client_info ?? new CfgFashionClientInfo()); break;
                case 4: star.Add(reader.Record(new CfgFashionStar())); break;
                case 5: unlock_notice_id = reader.Int32(); break;
                case 6: timelimit_unlock_cost.Add(reader.String()); break;
                case 7: dye_consume = reader.String(); break;
                case 8: charm_point = reader.Int64(); break;
                case 9: can_dye = reader.Bool(); break;
                case 10: dye_count = reader.Int32(); break;
                case 11: show_unlock_panel = reader.Bool(); break;
                case 13: exchange_fashion = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Record(2, base_info);
        writer.Record(3, client_info);
        writer.Records(4, star);
        writer.Int32(5, unlock_notice_id);
        writer.Strings(6, timelimit_unlock_cost);
        writer.String(7, dye_consume);
        writer.Int64(8, charm_point);
        writer.Bool(9, can_dye);
        writer.Int32(10, dye_count);
        writer.Bool(11, show_unlock_panel, true);
        writer.Int32(13, exchange_fashion);
        writer.Unknown(this);
    }
}

public partial class CfgFashionBaseInfo : WireRecord
{
    public EFashionPosType fashion_pos = (EFashionPosType)12; // EFashionPos_Max
    public string cost_list = "";
    public int zhuansheng_level;
    public int fashion_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fashion_pos = (EFashionPosType)reader.Int32(); break;
                case 2: cost_list = reader.String(); break;
                case 3: zhuansheng_level = reader.Int32(); break;
                case 4: fashion_type = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)fashion_pos, 12);
        writer.String(2, cost_list);
        writer.Int32(3, zhuansheng_level);
        writer.Int32(4, fashion_type);
        writer.Unknown(this);
    }
}

public partial class CfgFashionClientInfo : WireRecord
{
    public string show_name = "";
    public string icon_male = "";
    public string icon_female = "";
    public string show_des = "";
    public string source = "";
    public EItemColorType item_class;
    public readonly List<CfgFashionModelInfo> model_info = [];
    public string zhuansheng_desc = "";
    public int show_score;
    public int show_item_id;
    public int wardrobe_camera_id;
    public bool enable_bone_part_scale = true;
    public CfgFashionCoupleFx? couple_fx;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: show_name = reader.String(); break;
                case 2: icon_male = reader.String(); break;
                case 3: icon_female = reader.String(); break;
                case 4: show_des = reader.String(); break;
                case 5: source = reader.String(); break;
                case 6: item_class = (EItemColorType)reader.Int32(); break;
                case 7: model_info.Add(reader.Record(new CfgFashionModelInfo())); break;
                case 8: zhuansheng_desc = reader.String(); break;
                case 9: show_score = reader.Int32(); break;
                case 10: show_item_id = reader.Int32(); break;
                case 11: wardrobe_camera_id = reader.Int32(); break;
                case 12: enable_bone_part_scale = reader.Bool(); break;
                case 13: couple_fx = reader.Record(couple_fx ?? new CfgFashionCoupleFx()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, show_name);
        writer.String(2, icon_male);
        writer.String(3, icon_female);
        writer.String(4, show_des);
        writer.String(5, source);
        writer.Int32(6, (int)item_class);
        writer.Records(7, model_info);
        writer.String(8, zhuansheng_desc);
        writer.Int32(9, show_score);
        writer.Int32(10, show_item_id);
        writer.Int32(11, wardrobe_camera_id);
        writer.Bool(12, enable_bone_part_scale, true);
        writer.Record(13, couple_fx);
        writer.Unknown(this);
    }
}

public partial class CfgFashionModelInfo : WireRecord
{
    public int model_id;
    public int occupation;
    public int gender;
    public int camp = -1;
    public int attach_fx_id;
    public int face_part_id;
    public readonly List<string> color = [];
    public int link_headdress;
    public int link_hair;
    public CfgPlayerSpecFsm? fsm;
    public float control_center_offset_y;
    public readonly List<CfgPartFigureInfo> part_figure_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: model_id = reader.Int32(); break;
                case 2: occupation = reader.Int32(); break;
                case 3: gender = reader.Int32(); break;
                case 4: camp = reader.Int32(); break;
                case 5: attach_fx_id = reader.Int32(); break;
                case 6: face_part_id = reader.Int32(); break;
                case 7: color.Add(reader.String()); break;
                case 8: link_headdress = reader.Int32(); break;
                case 9: link_hair = reader.Int32(); break;
                case 10: fsm = reader.Record(fsm ?? new CfgPlayerSpecFsm()); break;
                case 11: control_center_offset_y = reader.Float(); break;
                case 12: part_figure_info.Add(reader.Record(new CfgPartFigureInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, model_id);
        writer.Int32(2, occupation);
        writer.Int32(3, gender);
        writer.Int32(4, camp, -1);
        writer.Int32(5, attach_fx_id);
        writer.Int32(6, face_part_id);
        writer.Strings(7, color);
        writer.Int32(8, link_headdress);
        writer.Int32(9, link_hair);
        writer.Record(10, fsm);
        writer.Float(11, control_center_offset_y);
        writer.Records(12, part_figure_info);
        writer.Unknown(this);
    }
}

public partial class CfgFashionStar : WireRecord
{
    public int star;
    public int attribute_table_id;
    public string upgrade_consume = "";
    public int upgrade_notice_id;
    public int show_id;
    public int attr_id;
    public int use_attr_table_id;
    public int use_attr_id;
    public int fight_buff_id;
    public int replace_fashion_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: attribute_table_id = reader.Int32(); break;
                case 3: upgrade_consume = reader.String(); break;
                case 4: upgrade_notice_id = reader.Int32(); break;
                case 5: show_id = reader.Int32(); break;
                case 6: attr_id = reader.Int32(); break;
                case 7: use_attr_table_id = reader.Int32(); break;
                case 8: use_attr_id = reader.Int32(); break;
                case 9: fight_buff_id = reader.Int32(); break;
                case 10: replace_fashion_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, attribute_table_id);
        writer.String(3, upgrade_consume);
        writer.Int32(4, upgrade_notice_id);
        writer.Int32(5, show_id);
        writer.Int32(6, attr_id);
        writer.Int32(7, use_attr_table_id);
        writer.Int32(8, use_attr_id);
        writer.Int32(9, fight_buff_id);
        writer.Int32(10, replace_fashion_id);
        writer.Unknown(this);
    }
}

public partial class CfgFacePartSheet : WireRecord
{
    public int id;
    public string diffuse = "";
    public string normal = "";
    public string specular = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: diffuse = reader.String(); break;
                case 3: normal = reader.String(); break;
                case 4: specular = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, diffuse);
        writer.String(3, normal);
        writer.String(4, specular);
        writer.Unknown(this);
    }
}

public partial class CfgFashionCoupleFx : WireRecord
{
    public int afx_id;
    public int show_distance;
    public int hide_distance;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: afx_id = reader.Int32(); break;
                case 2: show_distance = reader.Int32(); break;
                case 3: hide_distance = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, afx_id);
        writer.Int32(2, show_distance);
        writer.Int32(3, hide_distance);
        writer.Unknown(this);
    }
}

public partial class CfgPartFigureInfo : WireRecord
{
    public int part_index = 1;
    public float part_scale = 1f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: part_index = reader.Int32(); break;
                case 2: part_scale = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, part_index, 1);
        writer.Float(2, part_scale, 1f);
        writer.Unknown(this);
    }
}

public partial class CfgHuoyueduSheet : WireRecord
{
    public int id;
    public int unlock_level;
    public string name = "";
    public int fx_id;
    public int npc_id;
    public int ui_scene_id;
    public int property_table_id;
    public bool is_view;
    public string unlock_consume = "";
    public readonly List<CfgHuoyueduStar> star = [];
    public int show_score;
    public string icon = "";
    public string source = "";
    public string class_bg = "";
    public EItemColorType item_class;
    public int show_item_id;
    public int unlock_notice_id;
    public int timelimit_unlock_notice_id;
    public readonly List<string> timelimit_unlock_cost = [];
    public int wardrobe_camera_id;
    public bool wardrobe_other_show;
    public bool other_unlock;
    public bool fight_hide;
    public bool ride_hide = true;
    public int before_unlock_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: unlock_level = reader.Int32(); break;
                case 3: name = reader.String(); break;
                case 4: fx_id = reader.Int32(); break;
                case 5: npc_id = reader.Int32(); break;
                case 6: ui_scene_id = reader.Int32(); break;
                case 7: property_table_id = reader.Int32(); break;
                case 8: is_view = reader.Bool(); break;
                case 9: unlock_consume = reader.String(); break;
                case 10: star.Add(reader.Record(new CfgHuoyueduStar())); break;
                case 11: show_score = reader.Int32(); break;
                case 12: icon = reader.String(); break;
                case 13: source = reader.String(); break;
                case 14: class_bg = reader.String(); break;
                case 15: item_class = (EItemColorType)reader.Int32(); break;
                case 16: show_item_id = reader.Int32(); break;
                case 17: unlock_notice_id = reader.Int32(); break;
                case 18: timelimit_unlock_notice_id = reader.Int32(); break;
                case 19: timelimit_unlock_cost.Add(reader.String()); break;
                case 20: wardrobe_camera_id = reader.Int32(); break;
                case 21: wardrobe_other_show = reader.Bool(); break;
                case 22: other_unlock = reader.Bool(); break;
                case 23: fight_hide = reader.Bool(); break;
                case 24: ride_hide = reader.Bool(); break;
                case 25: before_unlock_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, unlock_level);
        writer.String(3, name);
        writer.Int32(4, fx_id);
        writer.Int32(5, npc_id);
        writer.Int32(6, ui_scene_id);
        writer.Int32(7, property_table_id);
        writer.Bool(8, is_view);
        writer.String(9, unlock_consume);
        writer.Records(10, star);
        writer.Int32(11, show_score);
        writer.String(12, icon);
        writer.String(13, source);
        writer.String(14, class_bg);
        writer.Int32(15, (int)item_class);
        writer.Int32(16, show_item_id);
        writer.Int32(17, unlock_notice_id);
        writer.Int32(18, timelimit_unlock_notice_id);
        writer.Strings(19, timelimit_unlock_cost);
        writer.Int32(20, wardrobe_camera_id);
        writer.Bool(21, wardrobe_other_show);
        writer.Bool(22, other_unlock);
        writer.Bool(23, fight_hide);
        writer.Bool(24, ride_hide, true);
        writer.Int32(25, before_unlock_id);
        writer.Unknown(this);
    }
}

public partial class CfgHuoyueduStar : WireRecord
{
    public int star;
    public int attribute_table_id;
    public string upgrade_consume = "";
    public int upgrade_notice_id;
    public int show_id;
    public int attr_id;
    public int use_attr_table_id;
    public int use_attr_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: attribute_table_id = reader.Int32(); break;
                case 3: upgrade_consume = reader.String(); break;
                case 4: upgrade_notice_id = reader.Int32(); break;
                case 5: show_id = reader.Int32(); break;
                case 6: attr_id = reader.Int32(); break;
                case 9: use_attr_table_id = reader.Int32(); break;
                case 10: use_attr_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, attribute_table_id);
        writer.String(3, upgrade_consume);
        writer.Int32(4, upgrade_notice_id);
        writer.Int32(5, show_id);
        writer.Int32(6, attr_id);
        writer.Int32(9, use_attr_table_id);
        writer.Int32(10, use_attr_id);
        writer.Unknown(this);
    }
}

public partial class CfgJianpoSheet : WireRecord
{
    public int id;
    public int unlock_level;
    public string name = "";
    public int fx_id;
    public int npc_id;
    public int ui_scene_id;
    public int notice_id;
    public bool is_view;
    public string unlock_consume = "";
    public readonly List<CfgJianpoStar> star = [];
    public int show_score;
    public string icon = "";
    public string source = "";
    public string class_bg = "";
    public EItemColorType item_class;
    public int show_item_id;
    public int timelimit_unlock_notice_id;
    public readonly List<string> timelimit_unlock_cost = [];
    public int wardrobe_camera_id;
    public bool wardrobe_other_show;
    public CfgJianpoCoupleFx? couple_fx;
    public bool other_unlock;
    public bool fight_hide;
    public bool ride_hide = true;
    public int before_unlock_id;
    public string des_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: unlock_level = reader.Int32(); break;
                case 3: name = reader.String(); break;
                case 4: fx_id = reader.Int32(); break;
                case 5: npc_id = reader.Int32(); break;
                case 6: ui_scene_id = reader.Int32(); break;
                case 7: notice_id = reader.Int32(); break;
                case 8: is_view = reader.Bool(); break;
                case 9: unlock_consume = reader.String(); break;
                case 10: star.Add(reader.Record(new CfgJianpoStar())); break;
                case 11: show_score = reader.Int32(); break;
                case 12: icon = reader.String(); break;
                case 13: source = reader.String(); break;
                case 14: class_bg = reader.String(); break;
                case 15: item_class = (EItemColorType)reader.Int32(); break;
                case 16: show_item_id = reader.Int32(); break;
                case 17: timelimit_unlock_notice_id = reader.Int32(); break;
                case 18: timelimit_unlock_cost.Add(reader.String()); break;
                case 19: wardrobe_camera_id = reader.Int32(); break;
                case 20: wardrobe_other_show = reader.Bool(); break;
                case 21: couple_fx = reader.Record(couple_fx ?? new CfgJianpoCoupleFx()); break;
                case 22: other_unlock = reader.Bool(); break;
                case 23: fight_hide = reader.Bool(); break;
                case 24: ride_hide = reader.Bool(); break;
                case 25: before_unlock_id = reader.Int32(); break;
                case 999: des_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, unlock_level);
        writer.String(3, name);
        writer.Int32(4, fx_id);
        writer.Int32(5, npc_id);
        writer.Int32(6, ui_scene_id);
        writer.Int32(7, notice_id);
        writer.Bool(8, is_view);
        writer.String(9, unlock_consume);
        writer.Records(10, star);
        writer.Int32(11, show_score);
        writer.String(12, icon);
        writer.String(13, source);
        writer.String(14, class_bg);
        writer.Int32(15, (int)item_class);
        writer.Int32(16, show_item_id);
        writer.Int32(17, timelimit_unlock_notice_id);
        writer.Strings(18, timelimit_unlock_cost);
        writer.Int32(19, wardrobe_camera_id);
        writer.Bool(20, wardrobe_other_show);
        writer.Record(21, couple_fx);
        writer.Bool(22, other_unlock);
        writer.Bool(23, fight_hide);
        writer.Bool(24, ride_hide, true);
        writer.Int32(25, before_unlock_id);
        writer.String(999, des_name);
        writer.Unknown(this);
    }
}

public partial class CfgJianpoStar : WireRecord
{
    public int star;
    public int property_id;
    public string upgrade_consume = "";
    public int upgrade_notice_id;
    public int show_id;
    public int attribute_table_id;
    public int attr_id;
    public int use_attr_table_id;
    public int use_attr_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: property_id = reader.Int32(); break;
                case 3: upgrade_consume = reader.String(); break;
                case 4: upgrade_notice_id = reader.Int32(); break;
                case 5: show_id = reader.Int32(); break;
                case 7: attribute_table_id = reader.Int32(); break;
                case 8: attr_id = reader.Int32(); break;
                case 9: use_attr_table_id = reader.Int32(); break;
                case 10: use_attr_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, property_id);
        writer.String(3, upgrade_consume);
        writer.Int32(4, upgrade_notice_id);
        writer.Int32(5, show_id);
        writer.Int32(7, attribute_table_id);
        writer.Int32(8, attr_id);
        writer.Int32(9, use_attr_table_id);
        writer.Int32(10, use_attr_id);
        writer.Unknown(this);
    }
}

public partial class CfgJianpoCoupleFx : WireRecord
{
    public int group_id;
    public int group_level;
    public int fx_id;
    public float fx_distance;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: group_id = reader.Int32(); break;
                case 2: group_level = reader.Int32(); break;
                case 3: fx_id = reader.Int32(); break;
                case 4: fx_distance = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, group_id);
        writer.Int32(2, group_level);
        writer.Int32(3, fx_id);
        writer.Float(4, fx_distance);
        writer.Unknown(this);
    }
}

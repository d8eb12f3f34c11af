// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgPartDressSheet : WireRecord
{
    public int id;
    public int part_type;
    public CfgPartDressClientInfo? client_info;
    public string unlock_consume = "";
    public int unlock_notice_id;
    public readonly List<CfgPartDressStar> star = [];
    public readonly List<string> timelimit_unlock_cost = [];
    public long charm_point;
    public int couple_fx_id;
    public float couple_fx_distance;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: part_type = reader.Int32(); break;
                case 3: client_info = reader.Record(client_info ?? new CfgPartDressClientInfo()); break;
                case 4: unlock_consume = reader.String(); break;
                case 5: unlock_notice_id = reader.Int32(); break;
                case 6: star.Add(reader.Record(new CfgPartDressStar())); break;
                case 7: timelimit_unlock_cost.Add(reader.String()); break;
                case 8: charm_point = reader.Int64(); break;
                case 9: couple_fx_id = reader.Int32(); break;
                case 10: couple_fx_distance = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, part_type);
        writer.Record(3, client_info);
        writer.String(4, unlock_consume);
        writer.Int32(5, unlock_notice_id);
        writer.Records(6, star);
        writer.Strings(7, timelimit_unlock_cost);
        writer.Int64(8, charm_point);
        writer.Int32(9, couple_fx_id);
        writer.Float(10, couple_fx_distance);
        writer.Unknown(this);
    }
}

public partial class CfgPartDressStar : WireRecord
{
    public int star;
    public int attribute_table_id;
    public int attr_id;
    public string upgrade_consume = "";
    public int upgrade_notice_id;
    public int show_id;
    public int use_attr_table_id;
    public int use_attr_id;
    public int replace_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: attribute_table_id = reader.Int32(); break;
                case 3: attr_id = reader.Int32(); break;
                case 4: upgrade_consume = reader.String(); break;
                case 5: upgrade_notice_id = reader.Int32(); break;
                case 6: show_id = reader.Int32(); break;
                case 7: use_attr_table_id = reader.Int32(); break;
                case 8: use_attr_id = reader.Int32(); break;
                case 9: replace_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, attribute_table_id);
        writer.Int32(3, attr_id);
        writer.String(4, upgrade_consume);
        writer.Int32(5, upgrade_notice_id);
        writer.Int32(6, show_id);
        writer.Int32(7, use_attr_table_id);
        writer.Int32(8, use_attr_id);
        writer.Int32(9, replace_id);
        writer.Unknown(this);
    }
}

public partial class CfgPartDressClientInfo : WireRecord
{
    public readonly List<CfgPartDressPrefabOcc> prefab = [];
    public readonly List<CfgPartDressPrefabGender> gender_prefab = [];
    public readonly List<CfgPreloadAnimationInfo> animation_info = [];
    public string name = "";
    public int ui_scene_id;
    public int avatar_id;
    public string icon = "";
    public string source = "";
    public string partdress_bone = "";
    public int show_weight;
    public int link_dress;
    public int afx_id;
    public string class_bg = "";
    public int ui_afx_id;
    public EItemColorType item_class;
    public int show_score;
    public int show_item_id;
    public float scale = 1f;
    public string animator_name = "";
    public CfgControlInfo? control_info;
    public int wardrobe_camera_id;
    public int simple_fsm;
    public string euler = "[-90,90,0]";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: prefab.Add(reader.Record(new CfgPartDressPrefabOcc())); break;
                case 2: gender_prefab.Add(reader.Record(new CfgPartDressPrefabGender())); break;
                case 3: animation_info.Add(reader.Record(new CfgPreloadAnimationInfo())); break;
                case 4: name = reader.String(); break;
                case 5: ui_scene_id = reader.Int32(); break;
                case 6: avatar_id = reader.Int32(); break;
                case 7: icon = reader.String(); break;
                case 8: source = reader.String(); break;
                case 9: partdress_bone = reader.String(); break;
                case 10: show_weight = reader.Int32(); break;
                case 11: link_dress = reader.Int32(); break;
                case 12: afx_id = reader.Int32(); break;
                case 13: class_bg = reader.String(); break;
                case 14: ui_afx_id = reader.Int32(); break;
                case 15: item_class = (EItemColorType)reader.Int32(); break;
                case 16: show_score = reader.Int32(); break;
                case 17: show_item_id = reader.Int32(); break;
                case 18: scale = reader.Float(); break;
                case 19: animator_name = reader.String(); break;
                case 20: control_info = reader.Record(control_info ?? new CfgControlInfo()); break;
                case 21: wardrobe_camera_id = reader.Int32(); break;
                case 22: simple_fsm = reader.Int32(); break;
                case 23: euler = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, prefab);
        writer.Records(2, gender_prefab);
        writer.Records(3, animation_info);
        writer.String(4, name);
        writer.Int32(5, ui_scene_id);
        writer.Int32(6, avatar_id);
        writer.String(7, icon);
        writer.String(8, source);
        writer.String(9, partdress_bone);
        writer.Int32(10, show_weight);
        writer.Int32(11, link_dress);
        writer.Int32(12, afx_id);
        writer.String(13, class_bg);
        writer.Int32(14, ui_afx_id);
        writer.Int32(15, (int)item_class);
        writer.Int32(16, show_score);
        writer.Int32(17, show_item_id);
        writer.Float(18, scale, 1f);
        writer.String(19, animator_name);
        writer.Record(20, control_info);
        writer.Int32(21, wardrobe_camera_id);
        writer.Int32(22, simple_fsm);
        writer.String(23, euler, "[-90,90,0]");
        writer.Unknown(this);
    }
}

public partial class CfgPartDressPrefabOcc : WireRecord
{
    public int occ;
    public string prefab_name = "";
    public float scale;
    public int afx_id;
    public int ui_afx_id;
    public string offset = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occ = reader.Int32(); break;
                case 2: prefab_name = reader.String(); break;
                case 3: scale = reader.Float(); break;
                case 4: afx_id = reader.Int32(); break;
                case 5: ui_afx_id = reader.Int32(); break;
                case 6: offset = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occ);
        writer.String(2, prefab_name);
        writer.Float(3, scale);
        writer.Int32(4, afx_id);
        writer.Int32(5, ui_afx_id);
        writer.String(6, offset);
        writer.Unknown(this);
    }
}

public partial class CfgPartDressPrefabGender : WireRecord
{
    public int gender;
    public string prefab_name = "";
    public float scale;
    public int afx_id;
    public int ui_afx_id;
    public string offset = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: gender = reader.Int32(); break;
                case 2: prefab_name = reader.String(); break;
                case 3: scale = reader.Float(); break;
                case 4: afx_id = reader.Int32(); break;
                case 5: ui_afx_id = reader.Int32(); break;
                case 6: offset = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, gender);
        writer.String(2, prefab_name);
        writer.Float(3, scale);
        writer.Int32(4, afx_id);
        writer.Int32(5, ui_afx_id);
        writer.String(6, offset);
        writer.Unknown(this);
    }
}

public partial class CfgQiBaoSkinSheet : WireRecord
{
    public int id;
    public string prefab_name = "";
    public readonly List<CfgPreloadAnimationInfo> animation_info = [];
    public string name = "";
    public int ui_scene_id;
    public string icon = "";
    public int stick_bone;
    public float stand_distance;
    public float move_distance;
    public float move_time;
    public string pos_offset = "";
    public int afx_id;
    public float rotation_speed;
    public int ui_afx_id;
    public EItemColorType item_class;
    public float scale = 1f;
    public string animator_name = "";
    public CfgAvatarControlInfo? avatar_info;
    public string idle_anim = "";
    public string stand_anim = "";
    public string born_anim = "";
    public float circle_move_time;
    public int avatar_id;
    public int simple_fsm_id;
    public string stick_bone_name = "";
    public string anchors = "";
    public string local_offset = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: prefab_name = reader.String(); break;
                case 3: animation_info.Add(reader.Record(new CfgPreloadAnimationInfo())); break;
                case 4: name = reader.String(); break;
                case 5: ui_scene_id = reader.Int32(); break;
                case 6: icon = reader.String(); break;
                case 7: stick_bone = reader.Int32(); break;
                case 8: stand_distance = reader.Float(); break;
                case 9: move_distance = reader.Float(); break;
                case 10: move_time = reader.Float(); break;
                case 11: pos_offset = reader.String(); break;
                case 12: afx_id = reader.Int32(); break;
                case 13: rotation_speed = reader.Float(); break;
                case 14: ui_afx_id = reader.Int32(); break;
                case 15: item_class = (EItemColorType)reader.Int32(); break;
                case 16: scale = reader.Float(); break;
                case 17: animator_name = reader.String(); break;
                case 18: avatar_info = reader.Record(avatar_info ?? new CfgAvatarControlInfo()); break;
                case 19: idle_anim = reader.String(); break;
                case 20: stand_anim = reader.String(); break;
                case 21: born_anim = reader.String(); break;
                case 22: circle_move_time = reader.Float(); break;
                case 23: avatar_id = reader.Int32(); break;
                case 24: simple_fsm_id = reader.Int32(); break;
                case 25: stick_bone_name = reader.String(); break;
                case 26: anchors = reader.String(); break;
                case 27: local_offset = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, prefab_name);
        writer.Records(3, animation_info);
        writer.String(4, name);
        writer.Int32(5, ui_scene_id);
        writer.String(6, icon);
        writer.Int32(7, stick_bone);
        writer.Float(8, stand_distance);
        writer.Float(9, move_distance);
        writer.Float(10, move_time);
        writer.String(11, pos_offset);
        writer.Int32(12, afx_id);
        writer.Float(13, rotation_speed);
        writer.Int32(14, ui_afx_id);
        writer.Int32(15, (int)item_class);
        writer.Float(16, scale, 1f);
        writer.String(17, animator_name);
        writer.Record(18, avatar_info);
        writer.String(19, idle_anim);
        writer.String(20, stand_anim);
        writer.String(21, born_anim);
        writer.Float(22, circle_move_time);
        writer.Int32(23, avatar_id);
        writer.Int32(24, simple_fsm_id);
        writer.String(25, stick_bone_name);
        writer.String(26, anchors);
        writer.String(27, local_offset);
        writer.Unknown(this);
    }
}

public partial class CfgShuXingGemShowSheet : WireRecord
{
    public int id;
    public string name = "";
    public readonly List<CfgShuXingGemShowOcc> fx_occ = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: name = reader.String(); break;
                case 3: fx_occ.Add(reader.Record(new CfgShuXingGemShowOcc())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, name);
        writer.Records(3, fx_occ);
        writer.Unknown(this);
    }
}

public partial class CfgShuXingGemShowOcc : WireRecord
{
    public int occu;
    public readonly List<CfgShuXingGemShowCamp> camp = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu = reader.Int32(); break;
                case 2: camp.Add(reader.Record(new CfgShuXingGemShowCamp())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occu);
        writer.Records(2, camp);
        writer.Unknown(this);
    }
}

public partial class CfgShuXingGemShowCamp : WireRecord
{
    public int camp;
    public int afx_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: camp = reader.Int32(); break;
                case 2: afx_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, camp);
        writer.Int32(2, afx_id);
        writer.Unknown(this);
    }
}

public partial class CfgTankPartSheet : WireRecord
{
    public int id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Unknown(this);
    }
}

public partial class CfgTankStickConfig : WireRecord
{
    public readonly List<CfgTankPartStick> part = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 2: part.Add(reader.Record(new CfgTankPartStick())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(2, part);
        writer.Unknown(this);
    }
}

public partial class CfgTankPartStick : WireRecord
{
    public int part_id;
    public readonly List<CfgTankPartStickInfo> stick = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: part_id = reader.Int32(); break;
                case 2: stick.Add(reader.Record(new CfgTankPartStickInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, part_id);
        writer.Records(2, stick);
        writer.Unknown(this);
    }
}

public partial class CfgTankPartStickInfo : WireRecord
{
    public int body_id;
    public float scale;
    public float rotate_x;
    public float rotate_y;
    public float rotate_z;
    public float offset_x;
    public float offset_y;
    public float offset_z;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: body_id = reader.Int32(); break;
                case 2: scale = reader.Float(); break;
                case 3: rotate_x = reader.Float(); break;
                case 4: rotate_y = reader.Float(); break;
                case 5: rotate_z = reader.Float(); break;
                case 6: offset_x = reader.Float(); break;
                case 7: offset_y = reader.Float(); break;
                case 8: offset_z = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, body_id);
        writer.Float(2, scale);
        writer.Float(3, rotate_x);
        writer.Float(4, rotate_y);
        writer.Float(5, rotate_z);
        writer.Float(6, offset_x);
        writer.Float(7, offset_y);
        writer.Float(8, offset_z);
        writer.Unknown(this);
    }
}

public partial class CfgWeaponSoulConfig : WireRecord
{
    public readonly List<int> show_list = [];
    public int timeout_notice;
    public int timeout_mail;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(show_list); break;
                case 2: timeout_notice = reader.Int32(); break;
                case 3: timeout_mail = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, show_list);
        writer.Int32(2, timeout_notice);
        writer.Int32(3, timeout_mail);
        writer.Unknown(this);
    }
}

public partial class CfgWeaponSoulSheet : WireRecord
{
    public int id;
    public string des_name = "";
    public string name = "";
    public readonly List<CfgWeaponSoulOcc> fx_occ = [];
    public int ui_scene_id;
    public int notice_id;
    public string unlock_consume = "";
    public readonly List<CfgWeaponSoulStar> star = [];
    public string icon = "";
    public string source = "";
    public string class_bg = "";
    public EItemColorType item_class;
    public int show_item_id;
    public int timelimit_unlock_notice_id;
    public readonly List<string> timelimit_unlock_cost = [];
    public int wardrobe_camera_id;
    public int unlock_notice_id;
    public int show_weight;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: des_name = reader.String(); break;
                case 3: name = reader.String(); break;
                case 4: fx_occ.Add(reader.Record(new CfgWeaponSoulOcc())); break;
                case 6: ui_scene_id = reader.Int32(); break;
                case 7: notice_id = reader.Int32(); break;
                case 8: unlock_consume = reader.String(); break;
                case 9: star.Add(reader.Record(new CfgWeaponSoulStar())); break;
                case 10: icon = reader.String(); break;
                case 11: source = reader.String(); break;
                case 12: class_bg = reader.String(); break;
                case 13: item_class = (EItemColorType)reader.Int32(); break;
                case 14: show_item_id = reader.Int32(); break;
                case 15: timelimit_unlock_notice_id = reader.Int32(); break;
                case 16: timelimit_unlock_cost.Add(reader.String()); break;
                case 17: wardrobe_camera_id = reader.Int32(); break;
                case 18: unlock_notice_id = reader.Int32(); break;
                case 19: show_weight = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, des_name);
        writer.String(3, name);
        writer.Records(4, fx_occ);
        writer.Int32(6, ui_scene_id);
        writer.Int32(7, notice_id);
        writer.String(8, unlock_consume);
        writer.Records(9, star);
        writer.String(10, icon);
        writer.String(11, source);
        writer.String(12, class_bg);
        writer.Int32(13, (int)item_class);
        writer.Int32(14, show_item_id);
        writer.Int32(15, timelimit_unlock_notice_id);
        writer.Strings(16, timelimit_unlock_cost);
        writer.Int32(17, wardrobe_camera_id);
        writer.Int32(18, unlock_notice_id);
        writer.Int32(19, show_weight);
        writer.Unknown(this);
    }
}

public partial class CfgWeaponSoulStar : WireRecord
{
    public int star;
    public int attribute_table_id;
    public int attr_id;
    public string upgrade_consume = "";
    public int upgrade_notice_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: attribute_table_id = reader.Int32(); break;
                case 3: attr_id = reader.Int32(); break;
                case 4: upgrade_consume = reader.String(); break;
                case 5: upgrade_notice_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, attribute_table_id);
        writer.Int32(3, attr_id);
        writer.String(4, upgrade_consume);
        writer.Int32(5, upgrade_notice_id);
        writer.Unknown(this);
    }
}

public partial class CfgWeaponSoulOcc : WireRecord
{
    public int occ;
    public readonly List<CfgWeaponSoulSpec> spec = [];
    public int link_shenbing;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occ = reader.Int32(); break;
                case 2: spec.Add(reader.Record(new CfgWeaponSoulSpec())); break;
                case 3: link_shenbing = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occ);
        writer.Records(2, spec);
        writer.Int32(3, link_shenbing);
        writer.Unknown(this);
    }
}

public partial class CfgWeaponSoulSpec : WireRecord
{
    public int id;
    public int camp;
    public int afx_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: camp = reader.Int32(); break;
                case 3: afx_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, camp);
        writer.Int32(3, afx_id);
        writer.Unknown(this);
    }
}

public partial class CfgAniSpeedSheet : WireRecord
{
    public int id;
    public readonly List<CfgAniSpeedInfo> info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: info.Add(reader.Record(new CfgAniSpeedInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Records(2, info);
        writer.Unknown(this);
    }
}

public partial class CfgAniSpeedInfo : WireRecord
{
    public string ani_name = "";
    public float ani_speed;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: ani_name = reader.String(); break;
                case 2: ani_speed = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, ani_name);
        writer.Float(2, ani_speed);
        writer.Unknown(this);
    }
}

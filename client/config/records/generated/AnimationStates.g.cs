// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class ConfFSMInfo : WireRecord
{
    public int id;
    public readonly List<ConfFSMStateInfo> stateList = [];
    public readonly List<int> basic_ids = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: stateList.Add(reader.Record(new ConfFSMStateInfo())); break;
                case 3: reader.Int32s(basic_ids); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Records(2, stateList);
        writer.Int32s(3, basic_ids);
        writer.Unknown(this);
    }
}

public partial class ConfFSMStateInfo : WireRecord
{
    public int stateType;
    public string animation = "";
    public int audio;
    public int nextStateType;
    public int levelType;
    public int level;
    public bool allowBrk;
    public int allowMoveType;
    public int randomWeight;
    public readonly List<int> optionalStateType = [];
    public int crossFadeTime;
    public string mount_animation = "";
    public readonly List<string> ride_animations = [];
    public int loopTimes;
    public string wing_animation = "";
    public string fly_animation = "";
    public readonly List<int> effext_list = [];
    public int limit_enter;
    public float ani_speed = 1f;
    public int audio_weight = 100;
    public int state_layer = 4;
    public bool layer_mask;
    public bool layer_ignore;
    public bool force_next;
    public string moving_ani = "";
    public bool apply_motion;
    public string car_mainweapon = "";
    public string car_secondaryweapon = "";
    public string car_wheel = "";
    public float car_mainweapon_keep;
    public float car_secondaryweapon_keep;
    public float car_wheel_keep;
    public string invisible_animation = "";
    public string enter_animation = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: stateType = reader.Int32(); break;
                case 2: animation = reader.String(); break;
                case 3: audio = reader.Int32(); break;
                case 4: nextStateType = reader.Int32(); break;
                case 5: levelType = reader.Int32(); break;
                case 6: level = reader.Int32(); break;
                case 7: allowBrk = reader.Bool(); break;
                case 8: allowMoveType = reader.Int32(); break;
                case 9: randomWeight = reader.Int32(); break;
                case 10: reader.Int32s(optionalStateType); break;
                case 11: crossFadeTime = reader.Int32(); break;
                case 12: mount_animation = reader.String(); break;
                case 14: ride_animations.Add(reader.String()); break;
                case 15: loopTimes = reader.Int32(); break;
                case 16: wing_animation = reader.String(); break;
                case 17: fly_animation = reader.String(); break;
                case 18: reader.Int32s(effext_list); break;
                case 19: limit_enter = reader.Int32(); break;
                case 20: ani_speed = reader.Float(); break;
                case 21: audio_weight = reader.Int32(); break;
                case 22: state_layer = reader.Int32(); break;
                case 23: layer_mask = reader.Bool(); break;
                case 24: layer_ignore = reader.Bool(); break;
                case 25: force_next = reader.Bool(); break;
                case 26: moving_ani = reader.String(); break;
                case 27: apply_motion = reader.Bool(); break;
                case 28: car_mainweapon = reader.String(); break;
                case 29: car_secondaryweapon = reader.String(); break;
                case 31: car_wheel = reader.String(); break;
                case 32: car_mainweapon_keep = reader.Float(); break;
                case 33: car_secondaryweapon_keep = reader.Float(); break;
                case 34: car_wheel_keep = reader.Float(); break;
                case 35: invisible_animation = reader.String(); break;
                case 36: enter_animation = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, stateType);
        writer.String(2, animation);
        writer.Int32(3, audio);
        writer.Int32(4, nextStateType);
        writer.Int32(5, levelType);
        writer.Int32(6, level);
        writer.Bool(7, allowBrk);
        writer.Int32(8, allowMoveType);
        writer.Int32(9, randomWeight);
        writer.Int32s(10, optionalStateType);
        writer.Int32(11, crossFadeTime);
        writer.String(12, mount_animation);
        writer.Strings(14, ride_animations);
        writer.Int32(15, loopTimes);
        writer.String(16, wing_animation);
        writer.String(17, fly_animation);
        writer.Int32s(18, effext_list);
        writer.Int32(19, limit_enter);
        writer.Float(20, ani_speed, 1f);
        writer.Int32(21, audio_weight, 100);
        writer.Int32(22, state_layer, 4);
        writer.Bool(23, layer_mask);
        writer.Bool(24, layer_ignore);
        writer.Bool(25, force_next);
        writer.String(26, moving_ani);
        writer.Bool(27, apply_motion);
        writer.String(28, car_mainweapon);
        writer.String(29, car_secondaryweapon);
        writer.String(31, car_wheel);
        writer.Float(32, car_mainweapon_keep);
        writer.Float(33, car_secondaryweapon_keep);
        writer.Float(34, car_wheel_keep);
        writer.String(35, invisible_animation);
        writer.String(36, enter_animation);
        writer.Unknown(this);
    }
}

public partial class CfgSimpleAniFsm : WireRecord
{
    public int id;
    public readonly List<CfgSimpleAniState> state_list = [];
    public string start_ani = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: state_list.Add(reader.Record(new CfgSimpleAniState())); break;
                case 3: start_ani = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Records(2, state_list);
        writer.String(3, start_ani);
        writer.Unknown(this);
    }
}

public partial class CfgSimpleAniState : WireRecord
{
    public string ani_name = "";
    public int loop_count;
    public float duration;
    public int crossfade;
    public string next_state = "";
    public readonly List<int> audio_list = [];
    public readonly List<int> effect_list = [];
    public bool effect_lifecycle;
    public bool disable_weapon;
    public bool is_vizova;
    public bool allowBrk = true;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: ani_name = reader.String(); break;
                case 2: loop_count = reader.Int32(); break;
                case 3: duration = reader.Float(); break;
                case 4: crossfade = reader.Int32(); break;
                case 5: next_state = reader.String(); break;
                case 6: reader.Int32s(audio_list); break;
                case 7: reader.Int32s(effect_list); break;
                case 8: effect_lifecycle = reader.Bool(); break;
                case 9: disable_weapon = reader.Bool(); break;
                case 10: is_vizova = reader.Bool(); break;
                case 11: allowBrk = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, ani_name);
        writer.Int32(2, loop_count);
        writer.Float(3, duration);
        writer.Int32(4, crossfade);
        writer.String(5, next_state);
        writer.Int32s(6, audio_list);
        writer.Int32s(7, effect_list);
        writer.Bool(8, effect_lifecycle);
        writer.Bool(9, disable_weapon);
        writer.Bool(10, is_vizova);
        writer.Bool(11, allowBrk, true);
        writer.Unknown(this);
    }
}

public partial class CfgStateMapConfig : WireRecord
{
    public readonly List<CfgStateMapList> state_map = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: state_map.Add(reader.Record(new CfgStateMapList())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, state_map);
        writer.Unknown(this);
    }
}

public partial class CfgStateMapList : WireRecord
{
    public int id;
    public readonly List<CfgStateMapItem> state = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: state.Add(reader.Record(new CfgStateMapItem())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Records(2, state);
        writer.Unknown(this);
    }
}

public partial class CfgStateMapItem : WireRecord
{
    public int state_type;
    public int target_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: state_type = reader.Int32(); break;
                case 2: target_type = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, state_type);
        writer.Int32(2, target_type);
        writer.Unknown(this);
    }
}

public partial class CfgZoneStateEffect : WireRecord
{
    public int id;
    public float effect_remove_time;
    public readonly List<CfgStateEffect> state_effect = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: effect_remove_time = reader.Float(); break;
                case 3: state_effect.Add(reader.Record(new CfgStateEffect())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Float(2, effect_remove_time);
        writer.Records(3, state_effect);
        writer.Unknown(this);
    }
}

public partial class CfgStateEffect : WireRecord
{
    public string name = "";
    public int state_id;
    public int eventStartTime;
    public int eventLoopInterval;
    public readonly List<CfgZoneEffect> zone = [];
    public bool show_rain;
    public readonly List<CfgZoneEffect> rain_zone = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: state_id = reader.Int32(); break;
                case 3: eventStartTime = reader.Int32(); break;
                case 4: eventLoopInterval = reader.Int32(); break;
                case 5: zone.Add(reader.Record(new CfgZoneEffect())); break;
                case 6: show_rain = reader.Bool(); break;
                case 7: rain_zone.Add(reader.Record(new CfgZoneEffect())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.Int32(2, state_id);
        writer.Int32(3, eventStartTime);
        writer.Int32(4, eventLoopInterval);
        writer.Records(5, zone);
        writer.Bool(6, show_rain);
        writer.Records(7, rain_zone);
        writer.Unknown(this);
    }
}

public partial class CfgZoneEffect : WireRecord
{
    public string name = "";
    public int effect_id;
    public readonly List<int> audio = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: effect_id = reader.Int32(); break;
                case 3: reader.Int32s(audio); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.Int32(2, effect_id);
        writer.Int32s(3, audio);
        writer.Unknown(this);
    }
}

public partial class CfgRoleAnimConfig : WireRecord
{
    public readonly List<CfgRoleAnimInfo> role_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_info.Add(reader.Record(new CfgRoleAnimInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, role_info);
        writer.Unknown(this);
    }
}

public partial class CfgRoleAnimInfo : WireRecord
{
    public int style;
    public readonly List<CfgWeaponAnimInfo> weapon_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: style = reader.Int32(); break;
                case 2: weapon_info.Add(reader.Record(new CfgWeaponAnimInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, style);
        writer.Records(2, weapon_info);
        writer.Unknown(this);
    }
}

public partial class CfgWeaponAnimInfo : WireRecord
{
    public int occu;
    public readonly List<CfgAnimInfo> animation = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu = reader.Int32(); break;
                case 2: animation.Add(reader.Record(new CfgAnimInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occu);
        writer.Records(2, animation);
        writer.Unknown(this);
    }
}

public partial class CfgAnimInfo : WireRecord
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

public partial class CfgShenbingAttachConfig : WireRecord
{
    public readonly List<CfgShenbingAttachInfo> attach = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: attach.Add(reader.Record(new CfgShenbingAttachInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, attach);
        writer.Unknown(this);
    }
}

public partial class CfgShenbingAttachInfo : WireRecord
{
    public int occu;
    public bool is_attach;
    public readonly List<CfgShenbingSpecBoneInfo> spec = [];
    public int default_occ;
    public bool ui_use_default;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu = reader.Int32(); break;
                case 2: is_attach = reader.Bool(); break;
                case 3: spec.Add(reader.Record(new CfgShenbingSpecBoneInfo())); break;
                case 5: default_occ = reader.Int32(); break;
                case 6: ui_use_default = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occu);
        writer.Bool(2, is_attach);
        writer.Records(3, spec);
        writer.Int32(5, default_occ);
        writer.Bool(6, ui_use_default);
        writer.Unknown(this);
    }
}

public partial class CfgShenbingSpecBoneInfo : WireRecord
{
    public int spec_id;
    public readonly List<CfgShenbingBoneInfo> bone_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: spec_id = reader.Int32(); break;
                case 2: bone_info.Add(reader.Record(new CfgShenbingBoneInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, spec_id);
        writer.Records(2, bone_info);
        writer.Unknown(this);
    }
}

public partial class CfgShenbingBoneInfo : WireRecord
{
    public string stickbone = "";
    public string anchors = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: stickbone = reader.String(); break;
                case 2: anchors = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, stickbone);
        writer.String(2, anchors);
        writer.Unknown(this);
    }
}

public partial class CfgQiBaoAttachConfig : WireRecord
{
    public readonly List<CfgQiBaoAttachInfo> attach = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: attach.Add(reader.Record(new CfgQiBaoAttachInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, attach);
        writer.Unknown(this);
    }
}

public partial class CfgQiBaoAttachInfo : WireRecord
{
    public int occu;
    public bool is_attach;
    public readonly List<CfgQiBaoBoneInfo> bone_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu = reader.Int32(); break;
                case 2: is_attach = reader.Bool(); break;
                case 3: bone_info.Add(reader.Record(new CfgQiBaoBoneInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occu);
        writer.Bool(2, is_attach);
        writer.Records(3, bone_info);
        writer.Unknown(this);
    }
}

public partial class CfgQiBaoBoneInfo : WireRecord
{
    public string stickbone = "";
    public string anchors = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: stickbone = reader.String(); break;
                case 2: anchors = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, stickbone);
        writer.String(2, anchors);
        writer.Unknown(this);
    }
}

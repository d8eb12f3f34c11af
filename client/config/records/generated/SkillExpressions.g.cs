// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgSkillExpressSheet : WireRecord
{
    public int id;
    public string hurt_hit_color = "[150,150,110,1]";
    public float hurt_hit_time = 0.35f;
    public string dead_fly_speed = "";
    public string dead_fly_limit = "";
    public float refresh_zhanhun_time;
    public string hit_screen_effect = "";
    public ConfCastAnimationFxSet? sing_animationFx;
    public ConfCastAnimationFxSet? cast_animationFx;
    public ConfCastAnimationFxSet? hit_cast_animationFx;
    public ConfCastAnimationFxSet? stop_animationFx;
    public readonly List<ConfAnimationFxSet> hit_animationFx = [];
    public readonly List<ConfFlyAnimationFxSet> fly_animationFx = [];
    public bool hide_roll;
    public float hide_roll_delay_time;
    public float hide_roll_end_time;
    public CfgSkillHide? hide;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: hurt_hit_color = reader.String(); break;
                case 3: hurt_hit_time = reader.Float(); break;
                case 4: dead_fly_speed = reader.String(); break;
                case 5: dead_fly_limit = reader.String(); break;
                case 6: refresh_zhanhun_time = reader.Float(); break;
                case 7: hit_screen_effect = reader.String(); break;
                case 8: sing_animationFx = reader.Record(sing_animationFx ?? new ConfCastAnimationFxSet()); break;
                case 9: cast_animationFx = reader.Record(cast_animationFx ?? new ConfCastAnimationFxSet()); break;
                case 10: hit_cast_animationFx = reader.Record(hit_cast_animationFx ?? new ConfCastAnimationFxSet()); break;
                case 11: stop_animationFx = reader.Record(stop_animationFx ?? new ConfCastAnimationFxSet()); break;
                case 12: hit_animationFx.Add(reader.Record(new ConfAnimationFxSet())); break;
                case 13: fly_animationFx.Add(reader.Record(new ConfFlyAnimationFxSet())); break;
                case 14: hide_roll = reader.Bool(); break;
                case 15: hide_roll_delay_time = reader.Float(); break;
                case 16: hide_roll_end_time = reader.Float(); break;
                case 17: hide = reader.Record(hide ?? new CfgSkillHide()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, hurt_hit_color, "[150,150,110,1]");
        writer.Float(3, hurt_hit_time, 0.35f);
        writer.String(4, dead_fly_speed);
        writer.String(5, dead_fly_limit);
        writer.Float(6, refresh_zhanhun_time);
        writer.String(7, hit_screen_effect);
        writer.Record(8, sing_animationFx);
        writer.Record(9, cast_animationFx);
        writer.Record(10, hit_cast_animationFx);
        writer.Record(11, stop_animationFx);
        writer.Records(12, hit_animationFx);
        writer.Records(13, fly_animationFx);
        writer.Bool(14, hide_roll);
        writer.Float(15, hide_roll_delay_time);
        writer.Float(16, hide_roll_end_time);
        writer.Record(17, hide);
        writer.Unknown(this);
    }
}

public partial class CfgSkillHide : WireRecord
{
    public bool hide;
    public float delay_time;
    public float duration;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: hide = reader.Bool(); break;
                case 2: delay_time = reader.Float(); break;
                case 3: duration = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, hide);
        writer.Float(2, delay_time);
        writer.Float(3, duration);
        writer.Unknown(this);
    }
}

public partial class ConfCastAnimationFxSet : WireRecord
{
    public readonly List<CfgSExpressAni> ani_list = [];
    public readonly List<CfgSExpressEffect> effect_list = [];
    public readonly List<CfgSExpressAudio> audio_list = [];
    public readonly List<CfgSExpressSpec> spec_list = [];
    public readonly List<CfgSExpressUIEffect> uieffect_list = [];
    public int cut_in_id;
    public float cut_in_delay;
    public readonly List<CfgGhostTrails> ghost_trails = [];
    public readonly List<CfgWeaponAni> weapon_anis = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: ani_list.Add(reader.Record(new CfgSExpressAni())); break;
                case 2: effect_list.Add(reader.Record(new CfgSExpressEffect())); break;
                case 3: audio_list.Add(reader.Record(new CfgSExpressAudio())); break;
                case 4: spec_list.Add(reader.Record(new CfgSExpressSpec())); break;
                case 5: uieffect_list.Add(reader.Record(new CfgSExpressUIEffect())); break;
                case 6: cut_in_id = reader.Int32(); break;
                case 7: cut_in_delay = reader.Float(); break;
                case 8: ghost_trails.Add(reader.Record(new CfgGhostTrails())); break;
                case 9: weapon_anis.Add(reader.Record(new CfgWeaponAni())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, ani_list);
        writer.Records(2, effect_list);
        writer.Records(3, audio_list);
        writer.Records(4, spec_list);
        writer.Records(5, uieffect_list);
        writer.Int32(6, cut_in_id);
        writer.Float(7, cut_in_delay);
        writer.Records(8, ghost_trails);
        writer.Records(9, weapon_anis);
        writer.Unknown(this);
    }
}

public partial class CfgGhostTrails : WireRecord
{
    public int start_delay;
    public int duration;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 2: start_delay = reader.Int32(); break;
                case 3: duration = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(2, start_delay);
        writer.Int32(3, duration);
        writer.Unknown(this);
    }
}

public partial class CfgSExpressAni : WireRecord
{
    public int delay;
    public int stateType = -1;
    public int allow_move_type = 3;
    public float duration;
    public int crossFadeTime = 200;
    public float speed = 1f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: delay = reader.Int32(); break;
                case 2: stateType = reader.Int32(); break;
                case 3: allow_move_type = reader.Int32(); break;
                case 4: duration = reader.Float(); break;
                case 5: crossFadeTime = reader.Int32(); break;
                case 6: speed = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, delay);
        writer.Int32(2, stateType, -1);
        writer.Int32(3, allow_move_type, 3);
        writer.Float(4, duration);
        writer.Int32(5, crossFadeTime, 200);
        writer.Float(6, speed, 1f);
        writer.Unknown(this);
    }
}

public partial class CfgSExpressEffect : WireRecord
{
    public int delay;
    public ConfEffect? effect;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: delay = reader.Int32(); break;
                case 2: effect = reader.Record(effect ?? new ConfEffect()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, delay);
        writer.Record(2, effect);
        writer.Unknown(this);
    }
}

public partial class CfgSExpressAudio : WireRecord
{
    public int delay;
    public ConfAudio? audio;
    public int audio_occu;
    public bool unimportant;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: delay = reader.Int32(); break;
                case 2: audio = reader.Record(audio ?? new ConfAudio()); break;
                case 3: audio_occu = reader.Int32(); break;
                case 4: unimportant = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, delay);
        writer.Record(2, audio);
        writer.Int32(3, audio_occu);
        writer.Bool(4, unimportant);
        writer.Unknown(this);
    }
}

public partial class CfgSExpressSpec : WireRecord
{
    public int delay;
    public ConfSkillSpecial? spec_effect;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: delay = reader.Int32(); break;
                case 2: spec_effect = reader.Record(spec_effect ?? new ConfSkillSpecial()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, delay);
        writer.Record(2, spec_effect);
        writer.Unknown(this);
    }
}

public partial class CfgSExpressUIEffect : WireRecord
{
    public int delay;
    public int ui_effect_id; // id of a CfgSkillUIEffect row

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: delay = reader.Int32(); break;
                case 2: ui_effect_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, delay);
        writer.Int32(2, ui_effect_id);
        writer.Unknown(this);
    }
}

public partial class CfgSkillUIEffect : WireRecord
{
    public int id;
    public string fx_Name = "";
    public float offset_x;
    public float offset_y;
    public bool need_main;
    public int main_oper; // an EMainOper value

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: fx_Name = reader.String(); break;
                case 3: offset_x = reader.Float(); break;
                case 4: offset_y = reader.Float(); break;
                case 5: need_main = reader.Bool(); break;
                case 6: main_oper = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, fx_Name);
        writer.Float(3, offset_x);
        writer.Float(4, offset_y);
        writer.Bool(5, need_main);
        writer.Int32(6, main_oper);
        writer.Unknown(this);
    }
}

public partial class ConfAnimationFxSet : WireRecord
{
    public int id;
    public int crossFadeTime = 200;
    public int stateType = -1;
    public int allow_move_type = 3;
    public readonly List<ConfEffect> effect_list = [];
    public readonly List<int> effectID_list = [];
    public readonly List<ConfAudio> audioID_list = [];
    public readonly List<int> specialEffectID_list = [];
    public string show_anim = "";
    public int show_audio_id;
    public readonly List<int> specialEffect_ui_scene = [];
    public readonly List<ConfAnimationSpeedSet> anim_speed_set = [];
    public string root_anim_name = "";
    public ConfEmoji? emoji;
    public float play_interval = 0.2f;
    public bool always_show;
    public int get_hit_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: crossFadeTime = reader.Int32(); break;
                case 3: stateType = reader.Int32(); break;
                case 4: allow_move_type = reader.Int32(); break;
                case 5: effect_list.Add(reader.Record(new ConfEffect())); break;
                case 6: reader.Int32s(effectID_list); break;
                case 7: audioID_list.Add(reader.Record(new ConfAudio())); break;
                case 8: reader.Int32s(specialEffectID_list); break;
                case 9: show_anim = reader.String(); break;
                case 10: show_audio_id = reader.Int32(); break;
                case 11: reader.Int32s(specialEffect_ui_scene); break;
                case 12: anim_speed_set.Add(reader.Record(new ConfAnimationSpeedSet())); break;
                case 13: root_anim_name = reader.String(); break;
                case 14: emoji = reader.Record(emoji ?? new ConfEmoji()); break;
                case 15: play_interval = reader.Float(); break;
                case 16: always_show = reader.Bool(); break;
                case 17: get_hit_type = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, crossFadeTime, 200);
        writer.Int32(3, stateType, -1);
        writer.Int32(4, allow_move_type, 3);
        writer.Records(5, effect_list);
        writer.Int32s(6, effectID_list);
        writer.Records(7, audioID_list);
        writer.Int32s(8, specialEffectID_list);
        writer.String(9, show_anim);
        writer.Int32(10, show_audio_id);
        writer.Int32s(11, specialEffect_ui_scene);
        writer.Records(12, anim_speed_set);
        writer.String(13, root_anim_name);
        writer.Record(14, emoji);
        writer.Float(15, play_interval, 0.2f);
        writer.Bool(16, always_show);
        writer.Int32(17, get_hit_type);
        writer.Unknown(this);
    }
}

public partial class ConfFlyAnimationFxSet : WireRecord
{
    public bool use;
    public int flyType;
    public int onlyPlayForMainTarget;
    public ConfAnimationFxSet? animationFx;
    public int targetStickMode;
    public int targetStickBone;
    public string targetStickOffestPos = "[0,0,0]";
    private Vector3? m_stickOffestPos;
    public Vector3 stickOffestPos => m_stickOffestPos ??= CfgUtils.Str2Vec3(targetStickOffestPos);
    public float parabolaHeight;
    public float horizontal_paroblola_rate;
    public ConfFlyDiyCurve? diy_curve;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: use = reader.Bool(); break;
                case 2: flyType = reader.Int32(); break;
                case 3: onlyPlayForMainTarget = reader.Int32(); break;
                case 4: animationFx = reader.Record(animationFx ?? new ConfAnimationFxSet()); break;
                case 6: targetStickMode = reader.Int32(); break;
                case 7: targetStickBone = reader.Int32(); break;
                case 8: targetStickOffestPos = reader.String(); break;
                case 9: parabolaHeight = reader.Float(); break;
                case 10: horizontal_paroblola_rate = reader.Float(); break;
                case 11: diy_curve = reader.Record(diy_curve ?? new ConfFlyDiyCurve()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, use);
        writer.Int32(2, flyType);
        writer.Int32(3, onlyPlayForMainTarget);
        writer.Record(4, animationFx);
        writer.Int32(6, targetStickMode);
        writer.Int32(7, targetStickBone);
        writer.String(8, targetStickOffestPos, "[0,0,0]");
        writer.Float(9, parabolaHeight);
        writer.Float(10, horizontal_paroblola_rate);
        writer.Record(11, diy_curve);
        writer.Unknown(this);
    }
}

public partial class ConfFlyDiyCurve : WireRecord
{
    public int curve_id;
    public int fx_count = 1;
    public float min_angle;
    public float max_angle;
    public float min_height;
    public float max_height;
    public float distance = 10f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: curve_id = reader.Int32(); break;
                case 2: fx_count = reader.Int32(); break;
                case 3: min_angle = reader.Float(); break;
                case 4: max_angle = reader.Float(); break;
                case 5: min_height = reader.Float(); break;
                case 6: max_height = reader.Float(); break;
                case 7: distance = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, curve_id);
        writer.Int32(2, fx_count, 1);
        writer.Float(3, min_angle);
        writer.Float(4, max_angle);
        writer.Float(5, min_height);
        writer.Float(6, max_height);
        writer.Float(7, distance, 10f);
        writer.Unknown(this);
    }
}

public partial class ConfEffect : WireRecord
{
    public int id;
    public string fx_Name = "";
    public int fx_RepeatMode;
    public float fx_PlayDelay;
    public int fx_Duration;
    public float deleteDelay;
    public int fx_HideOnLQDevice;
    public int fx_type;
    public int fx_StickMode;
    public int fx_StickBone;
    public string fx_StickOffestPos = "[0,0,0]";
    private Vector3? m_stickOffestPos;
    public Vector3 stickOffestPos => m_stickOffestPos ??= CfgUtils.Str2Vec3(fx_StickOffestPos);
    public string fx_StickOffsetRot = "[0,0,0]";
    private Vector3? m_stickOffsetRot;
    public Vector3 stickOffsetRot => m_stickOffsetRot ??= CfgUtils.Str2Vec3(fx_StickOffsetRot);
    public bool is_static;
    public int fixed_type;
    public int fx_once_duration;
    public int fx_show_type;
    public string fx_show_param = "";
    public int offset_pos_type;
    public int offset_rot_type = 1;
    public EEffectScale scale_type;
    public int fx_race;
    public bool stick_mount;
    public bool look_at_skill_position;
    public bool play_at_moving = true;
    public bool offset_fly_height;
    public readonly List<CfgCampFx> camp = [];
    public float fx_speed = 1f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: fx_Name = reader.String(); break;
                case 3: fx_RepeatMode = reader.Int32(); break;
                case 4: fx_PlayDelay = reader.Float(); break;
                case 5: fx_Duration = reader.Int32(); break;
                case 6: deleteDelay = reader.Float(); break;
                case 7: fx_HideOnLQDevice = reader.Int32(); break;
                case 8: fx_type = reader.Int32(); break;
                case 9: fx_StickMode = reader.Int32(); break;
                case 10: fx_StickBone = reader.Int32(); break;
                case 11: fx_StickOffestPos = reader.String(); break;
                case 12: fx_StickOffsetRot = reader.String(); break;
                case 13: is_static = reader.Bool(); break;
                case 14: fixed_type = reader.Int32(); break;
                case 15: fx_once_duration = reader.Int32(); break;
                case 16: fx_show_type = reader.Int32(); break;
                case 17: fx_show_param = reader.String(); break;
                case 18: offset_pos_type = reader.Int32(); break;
                case 19: offset_rot_type = reader.Int32(); break;
                case 21: scale_type = (EEffectScale)reader.Int32(); break;
                case 22: fx_race = reader.Int32(); break;
                case 23: stick_mount = reader.Bool(); break;
                case 24: look_at_skill_position = reader.Bool(); break;
                case 25: play_at_moving = reader.Bool(); break;
                case 26: offset_fly_height = reader.Bool(); break;
                case 27: camp.Add(reader.Record(new CfgCampFx())); break;
                case 28: fx_speed = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, fx_Name);
        writer.Int32(3, fx_RepeatMode);
        writer.Float(4, fx_PlayDelay);
        writer.Int32(5, fx_Duration);
        writer.Float(6, deleteDelay);
        writer.Int32(7, fx_HideOnLQDevice);
        writer.Int32(8, fx_type);
        writer.Int32(9, fx_StickMode);
        writer.Int32(10, fx_StickBone);
        writer.String(11, fx_StickOffestPos, "[0,0,0]");
        writer.String(12, fx_StickOffsetRot, "[0,0,0]");
        writer.Bool(13, is_static);
        writer.Int32(14, fixed_type);
        writer.Int32(15, fx_once_duration);
        writer.Int32(16, fx_show_type);
        writer.String(17, fx_show_param);
        writer.Int32(18, offset_pos_type);
        writer.Int32(19, offset_rot_type, 1);
        writer.Int32(21, (int)scale_type);
        writer.Int32(22, fx_race);
        writer.Bool(23, stick_mount);
        writer.Bool(24, look_at_skill_position);
        writer.Bool(25, play_at_moving, true);
        writer.Bool(26, offset_fly_height);
        writer.Records(27, camp);
        writer.Float(28, fx_speed, 1f);
        writer.Unknown(this);
    }
}

public partial class CfgCampFx : WireRecord
{
    public int camp_id;
    public string fx_Name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: camp_id = reader.Int32(); break;
                case 2: fx_Name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, camp_id);
        writer.String(2, fx_Name);
        writer.Unknown(this);
    }
}

public partial class ConfAudio : WireRecord
{
    public int id;
    public string audio_name = "";
    public int hit_audio_type = 1;
    public int audio_type;
    public float audio_delay;
    public int audio_playTimes = 1;
    public int interval;
    public int audioStickMode;
    public string audioOffestPos = "[0,0,0]";
    public bool is_exclusion;
    public int priority_weight;
    public int audioSetMode;
    public bool only_user_play;
    public readonly List<CfgCampAudio> camp = [];
    public int audio_mixer_type;
    public float volume = 0.8f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: audio_name = reader.String(); break;
                case 3: hit_audio_type = reader.Int32(); break;
                case 4: audio_type = reader.Int32(); break;
                case 5: audio_delay = reader.Float(); break;
                case 6: audio_playTimes = reader.Int32(); break;
                case 7: interval = reader.Int32(); break;
                case 8: audioStickMode = reader.Int32(); break;
                case 9: audioOffestPos = reader.String(); break;
                case 10: is_exclusion = reader.Bool(); break;
                case 11: priority_weight = reader.Int32(); break;
                case 12: audioSetMode = reader.Int32(); break;
                case 13: only_user_play = reader.Bool(); break;
                case 14: camp.Add(reader.Record(new CfgCampAudio())); break;
                case 15: audio_mixer_type = reader.Int32(); break;
                case 16: volume = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, audio_name);
        writer.Int32(3, hit_audio_type, 1);
        writer.Int32(4, audio_type);
        writer.Float(5, audio_delay);
        writer.Int32(6, audio_playTimes, 1);
        writer.Int32(7, interval);
        writer.Int32(8, audioStickMode);
        writer.String(9, audioOffestPos, "[0,0,0]");
        writer.Bool(10, is_exclusion);
        writer.Int32(11, priority_weight);
        writer.Int32(12, audioSetMode);
        writer.Bool(13, only_user_play);
        writer.Records(14, camp);
        writer.Int32(15, audio_mixer_type);
        writer.Float(16, volume, 0.8f);
        writer.Unknown(this);
    }
}

public partial class CfgCampAudio : WireRecord
{
    public int camp_id;
    public string audio_name = "";
    public int hit_audio_type = 1;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: camp_id = reader.Int32(); break;
                case 2: audio_name = reader.String(); break;
                case 3: hit_audio_type = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, camp_id);
        writer.String(2, audio_name);
        writer.Int32(3, hit_audio_type, 1);
        writer.Unknown(this);
    }
}

public partial class ConfSkillSpecial : WireRecord
{
    public int id;
    public readonly List<string> effect = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: effect.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Strings(2, effect);
        writer.Unknown(this);
    }
}

public partial class ConfAnimationSpeedSet : WireRecord
{
    public int delay;
    public float speed;
    public int duration;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: delay = reader.Int32(); break;
                case 2: speed = reader.Float(); break;
                case 3: duration = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, delay);
        writer.Float(2, speed);
        writer.Int32(3, duration);
        writer.Unknown(this);
    }
}

public partial class ConfEmoji : WireRecord
{
    public string emoji_name = "";
    public int delay;
    public int duration;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: emoji_name = reader.String(); break;
                case 2: delay = reader.Int32(); break;
                case 3: duration = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, emoji_name);
        writer.Int32(2, delay);
        writer.Int32(3, duration);
        writer.Unknown(this);
    }
}

public partial class CfgWeaponAni : WireRecord
{
    public string ani = "attack01";
    public float delay = 500f;
    public float speed = 1f;
    public string weapon_bone = "Bone001/Dummy001";
    public string update_bone = "Bip001 R Finger0";
    public float fixed_time = 500f;
    public float recover_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: ani = reader.String(); break;
                case 2: delay = reader.Float(); break;
                case 3: speed = reader.Float(); break;
                case 4: weapon_bone = reader.String(); break;
                case 5: update_bone = reader.String(); break;
                case 6: fixed_time = reader.Float(); break;
                case 7: recover_time = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, ani, "attack01");
        writer.Float(2, delay, 500f);
        writer.Float(3, speed, 1f);
        writer.String(4, weapon_bone, "Bone001/Dummy001");
        writer.String(5, update_bone, "Bip001 R Finger0");
        writer.Float(6, fixed_time, 500f);
        writer.Float(7, recover_time);
        writer.Unknown(this);
    }
}

public partial class CfgHitAudioConfig : WireRecord
{
    public readonly List<CfgHitAudio> hit_audio = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: hit_audio.Add(reader.Record(new CfgHitAudio())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, hit_audio);
        writer.Unknown(this);
    }
}

public partial class CfgHitAudio : WireRecord
{
    public int hit_audio_type;
    public int be_hit_audio_type;
    public string audio_name = "";
    public readonly List<CfgHitAudioRandom> audio_random = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: hit_audio_type = reader.Int32(); break;
                case 2: be_hit_audio_type = reader.Int32(); break;
                case 3: audio_name = reader.String(); break;
                case 4: audio_random.Add(reader.Record(new CfgHitAudioRandom())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, hit_audio_type);
        writer.Int32(2, be_hit_audio_type);
        writer.String(3, audio_name);
        writer.Records(4, audio_random);
        writer.Unknown(this);
    }
}

public partial class CfgHitAudioRandom : WireRecord
{
    public int weight;
    public string audio_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: weight = reader.Int32(); break;
                case 2: audio_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, weight);
        writer.String(2, audio_name);
        writer.Unknown(this);
    }
}

public enum EMainOper
{
    None = 0,
    Rotation = 1,
}

public enum EEffectScale
{
    EEffectScale_None = 0,
    EEffectScale_Art = 1,
    EEffectScale_Standard = 2,
}

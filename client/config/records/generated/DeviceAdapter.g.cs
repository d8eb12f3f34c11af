// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgAdapter : WireRecord
{
    public readonly List<CfgAdapterInfo> infos = [];
    public readonly List<CfgAdapterFixedSetting> fixed_setting = [];
    public readonly List<CfgAdapterGraphicSetting> graphic_setting = [];
    public readonly List<CfgCharacterOutline> character_outline = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: infos.Add(reader.Record(new CfgAdapterInfo())); break;
                case 2: fixed_setting.Add(reader.Record(new CfgAdapterFixedSetting())); break;
                case 3: graphic_setting.Add(reader.Record(new CfgAdapterGraphicSetting())); break;
                case 4: character_outline.Add(reader.Record(new CfgCharacterOutline())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, infos);
        writer.Records(2, fixed_setting);
        writer.Records(3, graphic_setting);
        writer.Records(4, character_outline);
        writer.Unknown(this);
    }
}

public partial class CfgAdapterInfo : WireRecord
{
    public int device_lvl;
    public int special_id;
    public int fixed_id;
    public int graphic_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: device_lvl = reader.Int32(); break;
                case 2: special_id = reader.Int32(); break;
                case 3: fixed_id = reader.Int32(); break;
                case 4: graphic_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, device_lvl);
        writer.Int32(2, special_id);
        writer.Int32(3, fixed_id);
        writer.Int32(4, graphic_id);
        writer.Unknown(this);
    }
}

public partial class CfgAdapterFixedSetting : WireRecord
{
    public int fixed_id;
    public CfgAdapterEntityInfo? entity_setting;
    public int loader_max_count = 10;
    public int loader_nor_count = 2;
    public bool enable_unload;
    public float unload_fixed;
    public bool enable_fx_visable;
    public float check_assemble_interval;
    public int loading_task_comp_cnt = 1;
    public int fx_cache_count;
    public bool mount_cache;
    public bool fabao_cache;
    public int ui_unload_interval = 10;
    public bool preload_xml;
    public bool preload_sheet;
    public int list_frame_count = 1;
    public int msg_frame_count = 40;
    public int s_loader_count = 2;
    public bool s_unload_samescene;
    public int s_unload_audio_internal;
    public CfgAdapterMiniSetting? mini_setting;
    public int max_ui_scene = 5;
    public bool disable_uiscene_preload;
    public int low_mem_interval;
    public bool disable_skill_uieffect;
    public bool disable_loadingbg;
    public bool disable_hitEffect;
    public bool background_stoploginvideo;
    public int atlas_group_level;
    public bool follow_mount_cache;
    public bool qibao_cache;
    public bool auto_unload_unuse = true;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fixed_id = reader.Int32(); break;
                case 2: entity_setting = reader.Record(entity_setting ?? new CfgAdapterEntityInfo()); break;
                case 3: loader_max_count = reader.Int32(); break;
                case 4: loader_nor_count = reader.Int32(); break;
                case 5: enable_unload = reader.Bool(); break;
                case 6: unload_fixed = reader.Float(); break;
                case 7: enable_fx_visable = reader.Bool(); break;
                case 9: check_assemble_interval = reader.Float(); break;
                case 10: loading_task_comp_cnt = reader.Int32(); break;
                case 14: fx_cache_count = reader.Int32(); break;
                case 15: mount_cache = reader.Bool(); break;
                case 16: fabao_cache = reader.Bool(); break;
                case 17: ui_unload_interval = reader.Int32(); break;
                case 18: preload_xml = reader.Bool(); break;
                case 19: preload_sheet = reader.Bool(); break;
                case 20: list_frame_count = reader.Int32(); break;
                case 21: msg_frame_count = reader.Int32(); break;
                case 22: s_loader_count = reader.Int32(); break;
                case 23: s_unload_samescene = reader.Bool(); break;
                case 24: s_unload_audio_internal = reader.Int32(); break;
                case 25: mini_setting = reader.Record(mini_setting ?? new CfgAdapterMiniSetting()); break;
                case 26: max_ui_scene = reader.Int32(); break;
                case 27: disable_uiscene_preload = reader.Bool(); break;
                case 28: low_mem_interval = reader.Int32(); break;
                case 29: disable_skill_uieffect = reader.Bool(); break;
                case 30: disable_loadingbg = reader.Bool(); break;
                case 31: disable_hitEffect = reader.Bool(); break;
                case 32: background_stoploginvideo = reader.Bool(); break;
                case 33: atlas_group_level = reader.Int32(); break;
                case 34: follow_mount_cache = reader.Bool(); break;
                case 35: qibao_cache = reader.Bool(); break;
                case 36: auto_unload_unuse = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, fixed_id);
        writer.Record(2, entity_setting);
        writer.Int32(3, loader_max_count, 10);
        writer.Int32(4, loader_nor_count, 2);
        writer.Bool(5, enable_unload);
        writer.Float(6, unload_fixed);
        writer.Bool(7, enable_fx_visable);
        writer.Float(9, check_assemble_interval);
        writer.Int32(10, loading_task_comp_cnt, 1);
        writer.Int32(14, fx_cache_count);
        writer.Bool(15, mount_cache);
        writer.Bool(16, fabao_cache);
        writer.Int32(17, ui_unload_interval, 10);
        writer.Bool(18, preload_xml);
        writer.Bool(19, preload_sheet);
        writer.Int32(20, list_frame_count, 1);
        writer.Int32(21, msg_frame_count, 40);
        writer.Int32(22, s_loader_count, 2);
        writer.Bool(23, s_unload_samescene);
        writer.Int32(24, s_unload_audio_internal);
        writer.Record(25, mini_setting);
        writer.Int32(26, max_ui_scene, 5);
        writer.Bool(27, disable_uiscene_preload);
        writer.Int32(28, low_mem_interval);
        writer.Bool(29, disable_skill_uieffect);
        writer.Bool(30, disable_loadingbg);
        writer.Bool(31, disable_hitEffect);
        writer.Bool(32, background_stoploginvideo);
        writer.Int32(33, atlas_group_level);
        writer.Bool(34, follow_mount_cache);
        writer.Bool(35, qibao_cache);
        writer.Bool(36, auto_unload_unuse, true);
        writer.Unknown(this);
    }
}

public partial class CfgAdapterEntityInfo : WireRecord
{
    public int player_max_count;
    public int player_cur_count;
    public int player_min_count = 4;
    public int baitan_max_count = 400;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: player_max_count = reader.Int32(); break;
                case 2: player_cur_count = reader.Int32(); break;
                case 3: player_min_count = reader.Int32(); break;
                case 4: baitan_max_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, player_max_count);
        writer.Int32(2, player_cur_count);
        writer.Int32(3, player_min_count, 4);
        writer.Int32(4, baitan_max_count, 400);
        writer.Unknown(this);
    }
}

public partial class CfgAdapterMiniSetting : WireRecord
{
    public int normal_read_size;
    public int max_read_size;
    public int normal_read_cnt;
    public int max_read_cnt;
    public int down_save_cnt;
    public int down_save_size;
    public int check_net_interval;
    public int download_thread_cnt = 1;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: normal_read_size = reader.Int32(); break;
                case 2: max_read_size = reader.Int32(); break;
                case 3: normal_read_cnt = reader.Int32(); break;
                case 4: max_read_cnt = reader.Int32(); break;
                case 5: down_save_cnt = reader.Int32(); break;
                case 6: down_save_size = reader.Int32(); break;
                case 7: check_net_interval = reader.Int32(); break;
                case 8: download_thread_cnt = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, normal_read_size);
        writer.Int32(2, max_read_size);
        writer.Int32(3, normal_read_cnt);
        writer.Int32(4, max_read_cnt);
        writer.Int32(5, down_save_cnt);
        writer.Int32(6, down_save_size);
        writer.Int32(7, check_net_interval);
        writer.Int32(8, download_thread_cnt, 1);
        writer.Unknown(this);
    }
}

public partial class CfgAdapterGraphicSetting : WireRecord
{
    public int graphic_id;
    public CfgAdapterGraphicBasicInfo? basic;
    public CfgAdapterGraphicFxInfo? fx;
    public CfgAdapterShieldInfo? shield;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: graphic_id = reader.Int32(); break;
                case 2: basic = reader.Record(basic ?? new CfgAdapterGraphicBasicInfo()); break;
                case 3: fx = reader.Record(fx ?? new CfgAdapterGraphicFxInfo()); break;
                case 4: shield = reader.Record(shield ?? new CfgAdapterShieldInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, graphic_id);
        writer.Record(2, basic);
        writer.Record(3, fx);
        writer.Record(4, shield);
        writer.Unknown(this);
    }
}

public partial class CfgAdapterGraphicBasicInfo : WireRecord
{
    public int quality_level;
    public float ScreenResolution;
    public int shader_lod = 400;
    public bool enable_post;
    public int runtime_shadow;
    public bool enable_w_ref;
    public int tier;
    public int resolution_level;
    public bool enable_bloom;
    public bool enable_depth;
    public bool motion_blur;
    public int default_color_g;
    public int bloom_limit_lv;
    public bool enable_grass;
    public int texture_limit = -1;
    public bool grass_complete_effect;
    public bool enable_outline;
    public bool enable_anti;
    public bool outline_anti;
    public int resolution_level_login;
    public int grass_grid_high;
    public int grass_grid_med;
    public int grass_grid_low;
    public bool use_ui_dynamicinfo;
    public bool new_use_ui_dynamicinfo;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: quality_level = reader.Int32(); break;
                case 2: ScreenResolution = reader.Float(); break;
                case 3: shader_lod = reader.Int32(); break;
                case 4: enable_post = reader.Bool(); break;
                case 5: runtime_shadow = reader.Int32(); break;
                case 6: enable_w_ref = reader.Bool(); break;
                case 7: tier = reader.Int32(); break;
                case 10: resolution_level = reader.Int32(); break;
                case 11: enable_bloom = reader.Bool(); break;
                case 12: enable_depth = reader.Bool(); break;
                case 14: motion_blur = reader.Bool(); break;
                case 15: default_color_g = reader.Int32(); break;
                case 16: bloom_limit_lv = reader.Int32(); break;
                case 17: enable_grass = reader.Bool(); break;
                case 18: texture_limit = reader.Int32(); break;
                case 19: grass_complete_effect = reader.Bool(); break;
                case 20: enable_outline = reader.Bool(); break;
                case 21: enable_anti = reader.Bool(); break;
                case 22: outline_anti = reader.Bool(); break;
                case 23: resolution_level_login = reader.Int32(); break;
                case 24: grass_grid_high = reader.Int32(); break;
                case 25: grass_grid_med = reader.Int32(); break;
                case 26: grass_grid_low = reader.Int32(); break;
                case 27: use_ui_dynamicinfo = reader.Bool(); break;
                case 28: new_use_ui_dynamicinfo = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, quality_level);
        writer.Float(2, ScreenResolution);
        writer.Int32(3, shader_lod, 400);
        writer.Bool(4, enable_post);
        writer.Int32(5, runtime_shadow);
        writer.Bool(6, enable_w_ref);
        writer.Int32(7, tier);
        writer.Int32(10, resolution_level);
        writer.Bool(11, enable_bloom);
        writer.Bool(12, enable_depth);
        writer.Bool(14, motion_blur);
        writer.Int32(15, default_color_g);
        writer.Int32(16, bloom_limit_lv);
        writer.Bool(17, enable_grass);
        writer.Int32(18, texture_limit, -1);
        writer.Bool(19, grass_complete_effect);
        writer.Bool(20, enable_outline);
        writer.Bool(21, enable_anti);
        writer.Bool(22, outline_anti);
        writer.Int32(23, resolution_level_login);
        writer.Int32(24, grass_grid_high);
        writer.Int32(25, grass_grid_med);
        writer.Int32(26, grass_grid_low);
        writer.Bool(27, use_ui_dynamicinfo);
        writer.Bool(28, new_use_ui_dynamicinfo);
        writer.Unknown(this);
    }
}

public partial class CfgAdapterGraphicFxInfo : WireRecord
{
    public int fx_level;
    public int other_active_count;
    public int skill_active_count;
    public bool enable_scene_fx;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fx_level = reader.Int32(); break;
                case 2: other_active_count = reader.Int32(); break;
                case 3: skill_active_count = reader.Int32(); break;
                case 4: enable_scene_fx = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, fx_level);
        writer.Int32(2, other_active_count);
        writer.Int32(3, skill_active_count);
        writer.Bool(4, enable_scene_fx);
        writer.Unknown(this);
    }
}

public partial class CfgAdapterShieldInfo : WireRecord
{
    public bool disable_dynamicbone;
    public bool disable_player_dynamicbone;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: disable_dynamicbone = reader.Bool(); break;
                case 2: disable_player_dynamicbone = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, disable_dynamicbone);
        writer.Bool(2, disable_player_dynamicbone);
        writer.Unknown(this);
    }
}

public partial class CfgCharacterOutline : WireRecord
{
    public int height;
    public float add_width;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: height = reader.Int32(); break;
                case 2: add_width = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, height);
        writer.Float(2, add_width);
        writer.Unknown(this);
    }
}

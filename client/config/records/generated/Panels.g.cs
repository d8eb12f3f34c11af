// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgUIPanelConfig : WireRecord
{
    public float update_frame = 10f;
    public float unload_fixed;
    public bool pid_only;
    public CfgUIPanelInfo? def_panel_info;
    public CfgUIPanelInfoList? panel_list;
    public CfgUILayerList? layer_list;
    public readonly List<CfgUIExclusionInfo> exclusion_info = [];
    public string border_panel = "UIBorderPanel";
    public readonly List<CfgUIPanelInfo> style_sheet = [];
    public string audio_snapshot = "UI";
    public int esc_from_layer = 5;
    public readonly List<CfgPCChangeUI> pc_ui = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: update_frame = reader.Float(); break;
                case 2: unload_fixed = reader.Float(); break;
                case 3: pid_only = reader.Bool(); break;
                case 4: def_panel_info = reader.Record(def_panel_info ?? new CfgUIPanelInfo()); break;
                case 5: panel_list = reader.Record(panel_list ?? new CfgUIPanelInfoList()); break;
                case 6: layer_list = reader.Record(layer_list ?? new CfgUILayerList()); break;
                case 7: exclusion_info.Add(reader.Record(new CfgUIExclusionInfo())); break;
                case 8: border_panel = reader.String(); break;
                case 9: style_sheet.Add(reader.Record(new CfgUIPanelInfo())); break;
                case 10: audio_snapshot = reader.String(); break;
                case 11: esc_from_layer = reader.Int32(); break;
                case 12: pc_ui.Add(reader.Record(new CfgPCChangeUI())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, update_frame, 10f);
        writer.Float(2, unload_fixed);
        writer.Bool(3, pid_only);
        writer.Record(4, def_panel_info);
        writer.Record(5, panel_list);
        writer.Record(6, layer_list);
        writer.Records(7, exclusion_info);
        writer.String(8, border_panel, "UIBorderPanel");
        writer.Records(9, style_sheet);
        writer.String(10, audio_snapshot, "UI");
        writer.Int32(11, esc_from_layer, 5);
        writer.Records(12, pc_ui);
        writer.Unknown(this);
    }
}

public partial class CfgUIPanelInfoList : WireRecord
{
    public readonly List<CfgUIPanelInfo> panel_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: panel_info.Add(reader.Record(new CfgUIPanelInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, panel_info);
        writer.Unknown(this);
    }
}

public partial class CfgUIPanelInfo : WireRecord
{
    public string name = "";
    public bool staticUI;
    public int layer;
    public bool enable_exclusion = true;
    public bool showMain;
    public bool canBackspace;
    public int open_audio;
    public int bg_music_id;
    public bool dont_close_by_other;
    public int destroy_type;
    public int remove_type;
    public bool xp_use;
    public bool change_scene_close = true;
    public string ui_scene_bg = "";
    public bool is_fullScreen;
    public bool task_track = true;
    public bool allow_disblae;
    public int depth_offset;
    public bool adapter_liuhaiping;
    public int first_open_audio;
    public bool sub_Main;
    public int exclusion_id;
    public bool waitLoadUIScene = true;
    public bool enable_unload;
    public bool show_transition;
    public bool mainCanvasShow; // the main interface, out of sight, goes on being drawn
    public bool active_notify;
    public bool pad_border;
    public string style_sheet_name = "";
    public bool esc = true;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: staticUI = reader.Bool(); break;
                case 3: layer = reader.Int32(); break;
                case 4: enable_exclusion = reader.Bool(); break;
                case 5: showMain = reader.Bool(); break;
                case 6: canBackspace = reader.Bool(); break;
                case 7: open_audio = reader.Int32(); break;
                case 8: bg_music_id = reader.Int32(); break;
                case 9: dont_close_by_other = reader.Bool(); break;
                case 10: destroy_type = reader.Int32(); break;
                case 11: remove_type = reader.Int32(); break;
                case 12: xp_use = reader.Bool(); break;
                case 13: change_scene_close = reader.Bool(); break;
                case 14: ui_scene_bg = reader.String(); break;
                case 15: is_fullScreen = reader.Bool(); break;
                case 16: task_track = reader.Bool(); break;
                case 17: allow_disblae = reader.Bool(); break;
                case 18: depth_offset = reader.Int32(); break;
                case 19: adapter_liuhaiping = reader.Bool(); break;
                case 20: first_open_audio = reader.Int32(); break;
                case 21: sub_Main = reader.Bool(); break;
                case 22: exclusion_id = reader.Int32(); break;
                case 23: waitLoadUIScene = reader.Bool(); break;
                case 24: enable_unload = reader.Bool(); break;
                case 25: show_transition = reader.Bool(); break;
                case 26: mainCanvasShow = reader.Bool(); break;
                case 27: active_notify = reader.Bool(); break;
                case 28: pad_border = reader.Bool(); break;
                case 29: style_sheet_name = reader.String(); break;
                case 30: esc = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.Bool(2, staticUI);
        writer.Int32(3, layer);
        writer.Bool(4, enable_exclusion, true);
        writer.Bool(5, showMain);
        writer.Bool(6, canBackspace);
        writer.Int32(7, open_audio);
        writer.Int32(8, bg_music_id);
        writer.Bool(9, dont_close_by_other);
        writer.Int32(10, destroy_type);
        writer.Int32(11, remove_type);
        writer.Bool(12, xp_use);
        writer.Bool(13, change_scene_close, true);
        writer.String(14, ui_scene_bg);
        writer.Bool(15, is_fullScreen);
        writer.Bool(16, task_track, true);
        writer.Bool(17, allow_disblae);
        writer.Int32(18, depth_offset);
        writer.Bool(19, adapter_liuhaiping);
        writer.Int32(20, first_open_audio);
        writer.Bool(21, sub_Main);
        writer.Int32(22, exclusion_id);
        writer.Bool(23, waitLoadUIScene, true);
        writer.Bool(24, enable_unload);
        writer.Bool(25, show_transition);
        writer.Bool(26, mainCanvasShow);
        writer.Bool(27, active_notify);
        writer.Bool(28, pad_border);
        writer.String(29, style_sheet_name);
        writer.Bool(30, esc, true);
        writer.Unknown(this);
    }
}

public partial class CfgUILayerList : WireRecord
{
    public readonly List<CfgUILayerInfo> layer_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: layer_info.Add(reader.Record(new CfgUILayerInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, layer_info);
        writer.Unknown(this);
    }
}

public partial class CfgUILayerInfo : WireRecord
{
    public int layer;
    public int sortingOrder;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: layer = reader.Int32(); break;
                case 2: sortingOrder = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, layer);
        writer.Int32(2, sortingOrder);
        writer.Unknown(this);
    }
}

public partial class CfgUIExclusionInfo : WireRecord
{
    public int id;
    public readonly List<string> panel_name = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: panel_name.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Strings(2, panel_name);
        writer.Unknown(this);
    }
}

public partial class CfgPCChangeUI : WireRecord
{
    public string name = "";
    public string pc_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: pc_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.String(2, pc_name);
        writer.Unknown(this);
    }
}

public partial class CfgUIAudioConfig : WireRecord
{
    public readonly List<CfgUIAudioInfo> audio = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: audio.Add(reader.Record(new CfgUIAudioInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, audio);
        writer.Unknown(this);
    }
}

public partial class CfgUIAudioInfo : WireRecord
{
    public int audio_type;
    public int audio_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: audio_type = reader.Int32(); break;
                case 2: audio_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, audio_type);
        writer.Int32(2, audio_id);
        writer.Unknown(this);
    }
}

public partial class CfgUIButtonScaleConfig : WireRecord
{
    public readonly List<CfgUIButtonScaleInfo> button_group = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: button_group.Add(reader.Record(new CfgUIButtonScaleInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, button_group);
        writer.Unknown(this);
    }
}

public partial class CfgUIButtonScaleInfo : WireRecord
{
    public int scale_type;
    public float first_scale;
    public float second_scale;
    public float init_scale;
    public float first_time;
    public float second_time;
    public float init_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scale_type = reader.Int32(); break;
                case 2: first_scale = reader.Float(); break;
                case 3: second_scale = reader.Float(); break;
                case 4: init_scale = reader.Float(); break;
                case 5: first_time = reader.Float(); break;
                case 6: second_time = reader.Float(); break;
                case 7: init_time = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scale_type);
        writer.Float(2, first_scale);
        writer.Float(3, second_scale);
        writer.Float(4, init_scale);
        writer.Float(5, first_time);
        writer.Float(6, second_time);
        writer.Float(7, init_time);
        writer.Unknown(this);
    }
}

public partial class CfgUISceneCameraSheet : WireRecord
{
    public int id;
    public readonly List<CfgUISceneCameraInfo> list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: list.Add(reader.Record(new CfgUISceneCameraInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Records(2, list);
        writer.Unknown(this);
    }
}

public partial class CfgUISceneCameraInfo : WireRecord
{
    public int modeltype;
    public string panelName = "";
    public float cameraview;
    public string camerapos = "";
    private Vector3? m_CameraPos;
    public Vector3 CameraPos => m_CameraPos ??= CfgUtils.Str2Vec3(camerapos);
    public string camerarot = "";
    private Vector3? m_CameraRot;
    public Vector3 CameraRot => m_CameraRot ??= CfgUtils.Str2Vec3(camerarot);
    public string instancepos = "";
    private Vector3? m_InstancePos;
    public Vector3 InstancePos => m_InstancePos ??= CfgUtils.Str2Vec3(instancepos);
    public string instancerot = "";
    private Vector3? m_InstanceRot;
    public Vector3 InstanceRot => m_InstanceRot ??= CfgUtils.Str2Vec3(instancerot);
    public string effectpos = "";
    private Vector3? m_EffectPos;
    public Vector3 EffectPos => m_EffectPos ??= CfgUtils.Str2Vec3(effectpos);
    public bool projection;
    public float size;
    public bool is_hide_post_processing;
    public readonly List<CfgUISceneMultipleCameraInfo> multiple = [];
    public int occupation;
    public string ui_scene_bg = "";
    public float dynamic_min_scale;
    public float dynamic_max_scale;
    public float dynamic_min_height;
    public float dynamic_max_height;
    public float center_delta_radius;
    public float center_delta_height;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: modeltype = reader.Int32(); break;
                case 2: panelName = reader.String(); break;
                case 3: cameraview = reader.Float(); break;
                case 4: camerapos = reader.String(); break;
                case 5: camerarot = reader.String(); break;
                case 6: instancepos = reader.String(); break;
                case 7: instancerot = reader.String(); break;
                case 8: effectpos = reader.String(); break;
                case 9: projection = reader.Bool(); break;
                case 10: size = reader.Float(); break;
                case 11: is_hide_post_processing = reader.Bool(); break;
                case 12: multiple.Add(reader.Record(new CfgUISceneMultipleCameraInfo())); break;
                case 13: occupation = reader.Int32(); break;
                case 14: ui_scene_bg = reader.String(); break;
                case 15: dynamic_min_scale = reader.Float(); break;
                case 16: dynamic_max_scale = reader.Float(); break;
                case 17: dynamic_min_height = reader.Float(); break;
                case 18: dynamic_max_height = reader.Float(); break;
                case 19: center_delta_radius = reader.Float(); break;
                case 20: center_delta_height = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, modeltype);
        writer.String(2, panelName);
        writer.Float(3, cameraview);
        writer.String(4, camerapos);
        writer.String(5, camerarot);
        writer.String(6, instancepos);
        writer.String(7, instancerot);
        writer.String(8, effectpos);
        writer.Bool(9, projection);
        writer.Float(10, size);
        writer.Bool(11, is_hide_post_processing);
        writer.Records(12, multiple);
        writer.Int32(13, occupation);
        writer.String(14, ui_scene_bg);
        writer.Float(15, dynamic_min_scale);
        writer.Float(16, dynamic_max_scale);
        writer.Float(17, dynamic_min_height);
        writer.Float(18, dynamic_max_height);
        writer.Float(19, center_delta_radius);
        writer.Float(20, center_delta_height);
        writer.Unknown(this);
    }
}

public partial class CfgUISceneMultipleCameraInfo : WireRecord
{
    public int index;
    public string instancepos = "";
    private Vector3? m_InstancePos;
    public Vector3 InstancePos => m_InstancePos ??= CfgUtils.Str2Vec3(instancepos);
    public string instancerot = "";
    private Vector3? m_InstanceRot;
    public Vector3 InstanceRot => m_InstanceRot ??= CfgUtils.Str2Vec3(instancerot);

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: index = reader.Int32(); break;
                case 2: instancepos = reader.String(); break;
                case 3: instancerot = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, index);
        writer.String(2, instancepos);
        writer.String(3, instancerot);
        writer.Unknown(this);
    }
}

public partial class ConfUIScenePreLoad : WireRecord
{
    public readonly List<string> scenename = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scenename.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Strings(1, scenename);
        writer.Unknown(this);
    }
}

public partial class CfgAvatarConfig : WireRecord
{
    public int renderTexture_width;
    public int renderTexture_height;
    public int multi_renderTexture_width;
    public int multi_renderTexture_height;
    public readonly List<CfgAvatarShowInfo> avatar_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: renderTexture_width = reader.Int32(); break;
                case 2: renderTexture_height = reader.Int32(); break;
                case 3: multi_renderTexture_width = reader.Int32(); break;
                case 4: multi_renderTexture_height = reader.Int32(); break;
                case 5: avatar_info.Add(reader.Record(new CfgAvatarShowInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, renderTexture_width);
        writer.Int32(2, renderTexture_height);
        writer.Int32(3, multi_renderTexture_width);
        writer.Int32(4, multi_renderTexture_height);
        writer.Records(5, avatar_info);
        writer.Unknown(this);
    }
}

public partial class CfgAvatarShowInfo : WireRecord
{
    public int show_type;
    public int render_target_type;
    public readonly List<CfgCalculateAvatarInfo> calculate_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: show_type = reader.Int32(); break;
                case 2: render_target_type = reader.Int32(); break;
                case 3: calculate_info.Add(reader.Record(new CfgCalculateAvatarInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, show_type);
        writer.Int32(2, render_target_type);
        writer.Records(3, calculate_info);
        writer.Unknown(this);
    }
}

public partial class CfgCalculateAvatarInfo : WireRecord
{
    public string key = "";
    public float dynamic_max_scale;
    public float dynamic_min_scale;
    public float dynamic_max_height;
    public float dynamic_min_height;
    public string instancerot = "";
    private Vector3? m_instanceRot;
    public Vector3 instanceRot => m_instanceRot ??= CfgUtils.Str2Vec3(instancerot);
    public string camerarot = "";
    private Vector3? m_cameraRot;
    public Vector3 cameraRot => m_cameraRot ??= CfgUtils.Str2Vec3(camerarot);
    public float cameraFieldView;
    public float center_delta_height;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: key = reader.String(); break;
                case 2: dynamic_max_scale = reader.Float(); break;
                case 3: dynamic_min_scale = reader.Float(); break;
                case 4: dynamic_max_height = reader.Float(); break;
                case 5: dynamic_min_height = reader.Float(); break;
                case 6: instancerot = reader.String(); break;
                case 7: camerarot = reader.String(); break;
                case 8: cameraFieldView = reader.Float(); break;
                case 9: center_delta_height = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, key);
        writer.Float(2, dynamic_max_scale);
        writer.Float(3, dynamic_min_scale);
        writer.Float(4, dynamic_max_height);
        writer.Float(5, dynamic_min_height);
        writer.String(6, instancerot);
        writer.String(7, camerarot);
        writer.Float(8, cameraFieldView);
        writer.Float(9, center_delta_height);
        writer.Unknown(this);
    }
}

public partial class CfgDialogCameraSheet : WireRecord
{
    public int id;
    public string pos_offset = "";
    private Vector3? m_PosOffset;
    public Vector3 PosOffset => m_PosOffset ??= CfgUtils.Str2Vec3(pos_offset);
    public string rot_offset = "";
    private Vector3? m_RotOffset;
    public Vector3 RotOffset => m_RotOffset ??= CfgUtils.Str2Vec3(rot_offset);
    public bool is_zhanhun;
    public float size;
    public float height;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: pos_offset = reader.String(); break;
                case 3: rot_offset = reader.String(); break;
                case 4: is_zhanhun = reader.Bool(); break;
                case 101: size = reader.Float(); break;
                case 102: height = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, pos_offset);
        writer.String(3, rot_offset);
        writer.Bool(4, is_zhanhun);
        writer.Float(101, size);
        writer.Float(102, height);
        writer.Unknown(this);
    }
}

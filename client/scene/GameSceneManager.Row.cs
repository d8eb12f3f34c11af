using System.Numerics;
using PBProto;

namespace Client.Scene;

// The values in the tables for the current scene. If there is no scene, each property has a fixed value.
public sealed partial class GameSceneManager
{
    private const float DefaultHeadDistance = 20;
    private const int DefaultSize = 512;

    private CfgSceneClient? ClientBlock => m_CurSceneSheet?.client;

    // Which scene this is.
    public int scene_id => m_CurSceneSheet?.id ?? 0;
    public int pre_scene_id => m_PreSceneSheet?.id ?? 0;
    public int curSceneType => (int?)m_CurSceneSheet?.scene_type ?? (int)ESceneType.EScene_MainCity;
    public string curSceneName => ClientBlock?.scene_name ?? "";

    // What the player may do.
    public bool user_enable_nav_block => m_CurSceneSheet?.user_enable_nav_block ?? false;
    public bool canMount => m_CurSceneSheet?.can_ride ?? false;
    public bool can_revive => m_CurSceneSheet?.can_revive ?? true;
    public bool forbid_all_skill => m_CurSceneSheet?.forbid_all_skill ?? false;
    public bool forbid_use_pet_skill => m_CurSceneSheet?.forbid_use_pet_skill ?? false;
    public bool useQingGong => m_CurSceneSheet?.use_qinggong ?? false;
    public bool hide_jump => m_CurSceneSheet?.hide_jump ?? false;
    public float flyHeightMax => m_CurSceneSheet?.fly_height_max ?? 0;
    public float flyHeightMin => m_CurSceneSheet?.fly_height_min ?? 0;
    public bool user_enable_rigidbody => ClientBlock?.user_enable_rigidbody ?? true;
    public bool is_forbid_joystick_move => ClientBlock?.is_forbid_joystick_move ?? true;

    // Fighting and gathering by itself, and choosing targets.
    public bool enterAutoFight => ClientBlock?.first_autofight ?? false;
    public int hangupType => (int?)ClientBlock?.hangup_type ?? (int)EHangupType.EHangup_AllScene;
    public bool can_auto_gather => ClientBlock?.can_auto_gather ?? true;
    public int target_sort_id => ClientBlock?.target_sort_id ?? 0;
    public bool needRangeSelect => ClientBlock?.range_select ?? true;
    public float rangeSelectRauius => ClientBlock?.select_radius ?? 0.5f;

    // The distances up to which names, speech bubbles and other entities are shown.
    public float hide_bubble_distance => m_CurSceneSheet?.hide_head_distance ?? DefaultHeadDistance;
    public float hide_head_distance_player => m_CurSceneSheet?.hide_head_distance_player ?? DefaultHeadDistance;
    public float hide_head_distance2 => m_CurSceneSheet?.hide_head_distance2 ?? DefaultHeadDistance;
    public float hide_head_distance_player2 => m_CurSceneSheet?.hide_head_distance_player2 ?? DefaultHeadDistance;
    public float max_dis_shrink_rate => m_CurSceneSheet?.max_dis_shrink_rate / 100f ?? 0.8f;
    public int shrink_ease_type => m_CurSceneSheet?.shrink_ease_type ?? Ease.InQuad;
    public float show_distance => ClientBlock?.show_distance ?? 0;
    public float delta_distance => ClientBlock?.delta_distance ?? 0;

    // The camera.
    public int cinema_id => ClientBlock?.cinema_id ?? 0;
    public float cameraViewDis => ClientBlock?.camera_view_dis ?? 0;
    public float camera_far_clip_plane => ClientBlock?.camera_far_clip_plane ?? 1000;
    public bool force_free_camera => ClientBlock?.force_free_camera ?? false;
    public bool lock_camera => !string.IsNullOrEmpty(ClientBlock?.camera_name);

    public int cur_map_type => 0;

    /// <summary>The length of both sides, in metres.</summary>
    public int size => m_CurSceneSheet is { client: not null } row ? row.width : DefaultSize;

    public bool is_homeland => m_CurSceneSheet?.scene_type == ESceneType.EScene_Homeland;
    public bool is_bangpai_boss => m_CurSceneSheet?.scene_type == ESceneType.EScene_BangpaiBoss;
    public bool always_show_hud => ClientBlock is { always_show_hud: true } || m_ForceShowFughtHud > 0;

    /// <summary>How the sounds of the scene are mixed.</summary>
    public string cur_audio_snapshot => OrElse(ClientBlock?.audio_snapshot, "Normal");

    public List<CfgClientMapAreaInfo>? clientMapAreaList => m_CurSceneSheet?.client_area_list?.client_area_info;
    public List<string>? preloadFxResList => ClientBlock?.preload_fx_res;
    public List<int>? preloadCinemaIDList => ClientBlock?.preload_cinema_id;
    public List<CfgScenePreloadFx>? preloadFxList => ClientBlock?.preload_fx;

    public CfgSceneResSheet? curSceneResSheet => m_CurSceneSheet is { } row ? m_CurSceneResSheet ??= ResourceRow(row) : null;

    /// <summary>Finds a point of the scene by its number. Returns false and zero if there is none.</summary>
    public bool GetConfPoint(int pointId, out Vector3 point) => FindPoint(m_CurSceneSheet, pointId, out point);

    public CfgPathInfo? GetConfPath(int pathId) => m_CurSceneSheet?.path_list?.path.Find(path => path.path_id == pathId);

    public CfgSceneTraffic? GetCfgSceneTraffic(int traffic_id) => curSceneResSheet?.traffic_list?.traffic.Find(route => route.traffic_id == traffic_id);

    /// <summary>Whether an effect of the scene may be shown.</summary>
    public bool EnableSceneFxVisiable(string? fx_name) => string.IsNullOrEmpty(fx_name) || ClientBlock?.disable_fx_visiable.Contains(fx_name) != true;

    /// <summary>Whether a position is on the map. Maps are square and begin at the origin.</summary>
    public bool IsValidPos(Vector3 pos) => m_CurSceneSheet is { width: var width } && pos.X >= 0 && pos.X < width && pos.Z >= 0 && pos.Z < width;

    /// <summary>Whether there are several lines of this scene. See <see cref="SwitchLineManager"/>.</summary>
    public bool CurSceneHasLine() => IsMainCity();

    /// <summary>Also true while there is no scene.</summary>
    public bool IsMainCity() => curSceneType == (int)ESceneType.EScene_MainCity;

    public static bool IsDungeon(int type) => (ESceneType)type
        is not (ESceneType.EScene_MainCity or ESceneType.EScene_KuafuYewai or (>= ESceneType.EScene_WildBoss and <= ESceneType.EScene_BossShenShouDao));

    public ESceneResType GetSceneResType() => ClientBlock?.scene_res_type ?? ESceneResType.ERes_Scene;

    public float GetCurSceneFindPathSamplingAccuracy() => m_CurSceneSheet?.find_path_sampling_accuracy ?? 0.0001f;

    private static CfgSceneResSheet? ResourceRow(CfgSceneSheet row) => SheetCfgManager.GetInstance().GetSheetConfigByID<CfgSceneResSheet>(row.scene_res_id);

    private static bool FindPoint(CfgSceneSheet? row, int pointId, out Vector3 point)
    {
        var found = row?.point_list?.point_list.Find(candidate => candidate.point_id == pointId);
        point = found == null ? Vector3.Zero : new Vector3(found.x, found.y, found.z);
        return found != null;
    }

    private static string OrElse(string? text, string fallback) => string.IsNullOrEmpty(text) ? fallback : text;
}

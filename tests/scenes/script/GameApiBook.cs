/*
 * Supplies the Lua text with which an operation of the script facades can be called, and the text
 * of the answer expected from it while there is no player. Both public methods first look for a
 * line written for the operation itself and otherwise derive the text from its signature:
 * arguments from the names and kinds of its parameters, answers from the kinds of its result and
 * out parameters. The three tables are parsed by Read when the class is first used, so a line
 * without " = " or a name given twice in one table makes that first use fail.
 */
using Tools.ScriptApi;

namespace Watched;

/// <summary>
/// What a script gives to each operation of the game's facades, and what it hears while there is no player. The arguments are chosen by
/// the parameters' names. They speak of the scene's globals: "me", "elder", "mate" and "guard" are entity ids, "scene" is the sheet's.
/// </summary>
internal static class GameApiBook
{
    /// <summary>
    /// Maps a parameter's name, with its exact case, to a script expression that is pasted
    /// unchanged, so quotes in a value belong to the script and a bare word such as me is a global
    /// that must exist when the call runs. The names before " = " are separated by single spaces,
    /// as a double one would yield an empty name. Read splits at the first " = " only, so a value
    /// may contain another, as in the function that sets chosen. The position of the closing quotes
    /// decides how much indentation is cut from the lines.
    /// </summary>
    private static readonly Dictionary<string, string> s_ByName = Read("""
        entity_id entityID entityId entityid src_entity_id srcEntityID srcId src src_id driver_entity_id entity_id1 = me
        tar_entity_id target_entity_id targetEntityID targetID tar_id entity_id2 = elder
        ride_entity_id = mate
        mapID mapId map_id sceneID solo_mapID = scene
        mapIdList = "1010,1003"
        npcID npcId npc_id solo_npcID speaker_id creature_id = 1001
        sheetID sheetId = 1003
        afx_id afxId afxID fxID fxId attachFxID qgFxId rideFxId effect_id = 4003
        audio_id = 4002
        soundID = 4010
        skillID skillId skill_id = 101
        skillExpressId = 112
        shenbingID weapon_id weaponId fashionWeaponId = 101
        fashionIDs dressIds fashions = 1001, 2001, 3001
        fashion_id = 1001
        x posX pos_x = 32
        y posY pos_y = 1
        z posZ pos_z = 12
        rotX rotY rotZ rot_x rot_y rot_z angleX angleY angleZ angle_offset_x angle_offset_y = 10
        offsetX offsetY offsetZ = 0.5
        dis viewDis = 6
        speed = 5000
        stage_lv mountStage seatId lineID lineId funcID priorityType = 0
        colorR colorG colorB colorA r g b = 128
        pos = "32,0,12"
        euler = "0,90,0"
        cur_camera_name camera_name = "Normal"
        nick_name = "mark"
        fxName emptyFxName wrongFxName rightFxName rightFx wrongFx = "fx_ring"
        boneName attched_bone attch_bone bone_name stick_bone attachedBoneName = "Bip001"
        lighting_name = "dusk"
        stateName anim ani anim_name sta_anim endAnim animation aniName = "stand"
        json gameInfoJson app_json track_info = "{}"
        url standby_url animUrl resUrl redirectURL = web
        lang = "cn"
        layer mask = 11
        filePath = file
        roleName = "Lark"
        versionStr = "1.0.0"
        """);

    // By name, and by the number of parameters where operations share it.
    private static readonly Dictionary<string, string> s_Whole = Read("""
        EnableSceneObjs = 0, "Low/Barrel1", true
        PlaySceneObjAnimator = 0, "Low/Door", "open"
        SetSceneObjPostion SetSceneObjLocalPostion = 0, "Low/Barrel1", 42, 0, 38
        StartTaskTrackPathFx = 32, 0, 30, "fx_trail", 60, 25, 2
        ChangeFogSetting = 128, 140, 150, 255, 10, 90
        PlayAnimation = "Door", "open"
        SetSceneObjPosition = "Barrel2", 41.3, 0, 39
        SetEntityBecomeSceneObjChild = me, "SkyRaft"
        SetSceneObjShoot = 1, -1, -1
        SetLimitCameraDirType ChangeCameraParent = 0
        ChangeCameraByNameByParam = "Normal", 1, 20, 1, 90, 1, 8, true, 0
        ChangeCameraByNameAndParam = "Normal", 1, 20, 1, 90, 100, 1, 8, 10, true, 0, 0, true
        ChangeCameraByUserForward = "Normal", 10, 10, 6, true
        OnUpdateFightMode OnEntityStateChange OnEntityLogicTypeChange SetStateMapID = me, 0
        OnEntityCurHpChange = me, 100
        SetEntityState/8 = me, 1, true, 4, 0, false, 1, 0
        SetEntityState/3 = me, 1, "Pao"
        SetDongzuoFlyState = me, 0, 0, 0, 0
        GatherPreloadRes = 3001
        OnPartDressChange = me, 1, 2
        OnWardrobePartDressChange = 1, 2
        OnEntityPetChange = fox, 1, 0
        OnEntityFollowMountChange = carp, 2, 0
        PlayPartnerAction = 0, 0.2
        OnEntityFlyStateChange = me, 0, false, false
        FakePlayClientSkill = me, 190
        CreateDeadMan = 190
        LuaClearFightBack = 0, false
        DoMove2NpcTalk = scene, elder, 1001
        PlayCinemaNotice = 2, "", function() end, 0
        PlayBossShowCinema = 2, elder, function() end, 0
        PlayCutsceneEx = 1, 2, ""
        PlayCutsceneTest = "summons"
        SaveOperConfVersion = "1.0.0"
        PlaySound/1 PlaySoundReturnUID/1 = 4010
        PlaySound/2 PlaySoundReturnUID/2 = 4010, function() end
        PlayEntitySound = 4010, me
        PlayPosSound = 4010, 32, 1, 12
        SetWardrobePlayerOffset = 0, 0, 0
        SetWardrobePlayerForward = 0, 0, 1
        SetWardrobePlayerScale = 1
        InitDardrobeScene = false
        InitWardrobeLight = ""
        OnWardrobeSetPlayerRotate OnWardrobeSetPetRotate = 0, 1.2, 0, 1, 2.4
        ToBase64String UrlEncode = "a willow"
        GetGraphicDefaultParams = 99, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0
        LuaDownLoad = 1, web .. "motion/status", 1, function() end
        PreLoadLocalTexture = "picture.png", false
        ShowUpdateSingleConfirmPanel = "One", "One button", "Good", function() end, function() end
        ShowUpdateMultiConfirmPanel = "Two", "Two buttons", "Yes", "No", function() chosen = true end, function() end
        Connect = "127.0.0.1", 9, function() end
        ExecuteTaskDungeon1Action = 1003, 0
        PlayVideo = "film", false
        PlayVideoCallBack = "film", false, function() end
        PlayBgCGCallBack = "film", function() end
        StopSound StopSoundRecoverSceneMusic = host.PlaySoundReturnUID(4010)
        ChangeToAudioMixerSnapshot = "Normal", 0
        PlayEffect = 1, "shake_camera#0.04:70:2:-0.015:1", true, true
        DestoryAttachedFx = host.AddFxByAnimationID4EntityByID(me, 4003)
        StartSimpleCamera = 1, true, true
        PushEvent = 1023, true, 0, { 5 }
        SetGameActiveState = host.GetClientState()
        GetMousePosition/2 = panel, label
        GetMousePosition/3 = panel, panel, label
        GetMousePosition/5 = panel, label, 640, 360, 0
        SetCustomInputState = 0
        StringContains = "a willow", "willow"
        ReplaceSpaceToNoBreak = "a willow"
        SetTimeScaleAndResume = 0.5, 0.1
        SetChargeUrl = "127.0.0.1", 9
        LuaRequestWebInfo = web, { "a" }, { "b" }, function() end
        LuaLoadLocalFile = "file://" .. file, function() end
        OnRequestUploadFile = web .. "motion/upload", "file", file, { "a" }, { "b" }, function() end
        RequestUploadFile = web .. "motion/upload", "file", file, { "a" }, { "b" }, 0
        RequestVizovaVideoStatus = web .. "motion/status", { "a" }, { "b" }, function() end
        CheckVizovaAnimExit = "dance", web .. "motion/dance.anim", function() end
        ChangeTransformMechaPosFx = me, 1, 4003
        GetEntityDebugInfo = "hangup"
        ExecuteTaskUseItemAction = scene, 32, 1, 16, 1, true
        ExecuteTaskStory2Action = scene, 32, 1, 16, 2, true
        ExecuteTaskDungeonAction = scene, 32, 1, 16, scene, 0, true
        SetEntityAlpha = me, 1
        SpecialOperationEntityPlayAnim = chest, 1
        SpecialOperationEntityAttach = chest, elder, "Lid"
        SpecialOperationEntityUnAttach = chest, "Lid"
        NpcTransform2Npc = elder, 1002
        RecoverNpcTransform = elder
        SetEntityForwardBySpecialOperationEntity = me, chest, "Lid"
        RefreshGridData RefreshAreaData = "1,2"
        CreateScenePlayerPlayable = 1, "homecoming", function() end, function() end
        CreateScenePlayerInstance = 1, 101, 1, 1, { 1001, 2001, 3001 }, 1, 1, "stand", 4003, "32,0,14", "0,180,0", 1, 1, 1
        """);

    // The camera, the device and the game's files are there without a player too: "any" answer will do.
    private static readonly Dictionary<string, string> s_Answers = Read("""
        PlayCutscene EntityIsInCamera IsPauseDistancePick StringContains HasMicPermission HasStorageWritePermission = true
        EnableUserAuto = 1
        GetSheetIdBuyEntityId GetPetSkillCDTime GetRelativeEntityForward GetEntityAniState = -1
        GetTarget GetNearbyPlayerRoleId GetFollowNpcIdList GetAllLuaConfPath GetAllCanReloadLuaPath = {}
        GetUIPosRaycastTerrainPosition = {0, 0, 0}
        GetScreenPositionByEntityId = 640, 360
        AddFxByAnimationID4EntityByID/3 = nil
        GetClientState = 2
        CurLang = 'cn'
        GetFileExtension = '.txt'
        GetFileName = 'note.txt'
        GetFileNameWithoutExtension = 'note'
        GetFileLength = 6
        GetGraphicDefaultParams = 1, false, false, false, false, false, 3, 3, 0, false
        GetAverageFrame = 30
        GetSteamResultItems = '[]'
        GetSteamPurchaseMeta = '{}'
        GetAutoFightState = 's_Inst = nul;'
        GetEntityDebugInfo = 'null'
        ToBase64String = 'YSB3aWxsb3c='
        UrlEncode = 'a%20willow'
        getQQPCOpenID = '', ''
        PrintHeight = error
        GetCurCameraParams GetCameraPosition GetCameraRotation PositionInCameraViewPoint IsBlock GetLookAtEulerAngles GetNpcDistance GetNpcRealDistance GetNpcShowName = any
        GetCurCutsceneId IsPlayingCutscene EnableSkipCurCutscene EnableTransitionLoading PlaySoundReturnUID OnLipSyncStartReturnUID ScheduleIn = any
        GetGitLogInfo GetAppVersionStr GetAppHotCodeVersionStr GetClientVersionStr GetHotCodeVersionStr GetResVersionStr GetConfResVersionStr = any
        GetOperConfVersion GetCurActiveGatewayID GetPlayerBornSceneID GetServerTime GetEnvironmentTickCount GetCurTimeStamp GetCurTime = any
        IsMiniUpdatePause MiniCheckVideoRes RequestUploadFile GetUploadFileProgress GetDownloadVizovaVideoProgress = any
        GetVizovaVideoSavePath GetDeviceIdentifier GetDeviceSystemInfo GetMobilePhoneMode = any
        GetNetState GetScreenSize GetScreenResolution GetScreenRealSize GetScreenRate GetScreenOrientation GetAllScreenResolutions GetStackLog = any
        CreateClientEntity CreateSpecialClientEntity CreateHomelandBuildingClientEntity CreateBaitanEntity SecurityPassword GetChannel = any
        ReplaceSpaceToNoBreak EncryptAES DecryptAES GetTime10 GetTime13 = any
        """);

    /// <summary>
    /// Returns the argument list without parentheses, and an empty text for an operation without
    /// parameters that has no line of its own. Zip pairs each kind with the name at the same place
    /// and stops at the shorter list, so both must have the same length or arguments are lost. Two
    /// parameters entityID and skillID, for example, give "me, 101", while SetEntityAlpha takes its
    /// own line and gives "me, 1".
    /// </summary>
    public static string ArgumentsOf(ScriptOperation operation)
        => Find(s_Whole, operation) ?? string.Join(", ", operation.Parameters.Zip(operation.ParameterNames, Argument));

    /// <summary>Null where the answer has nothing to do with a player.</summary>
    public static string? AnswerWithoutPlayer(ScriptOperation operation)
        => Find(s_Answers, operation) is { } own ? own == "any" ? null : own : string.Join(", ", KindsOfAnswers(operation).Select(Nothing));

    /// <summary>
    /// Lists what the script gets back: the result first, then the out parameters in their declared
    /// order, without the "out " prefix. The filter stands after Prepend so that it can drop the
    /// result "none". A result "bool" with the parameters "int" and "out float" gives bool and
    /// float, which AnswerWithoutPlayer turns into "false, 0". An operation that returns nothing
    /// gets an empty text there, which is not the same as null.
    /// </summary>
    private static IEnumerable<string> KindsOfAnswers(ScriptOperation operation)
        => operation.Parameters.Where(kind => kind.StartsWith("out ")).Select(kind => kind[4..]).Prepend(operation.Result).Where(kind => kind != "none");

    /// <summary>
    /// Gives the empty value of a kind as a script literal. The 64-bit kinds need their suffixes,
    /// because they are written differently from plain numbers. Tables, objects and unknown kinds
    /// fall to nil, so an operation that answers with an empty table or -1 needs its own line in
    /// s_Answers.
    /// </summary>
    private static string Nothing(string kind) => kind switch
    {
        "bool" => "false",
        "int" or "uint" or "float" => "0",
        "long" => "0LL",
        "ulong" => "0ULL",
        "string" => "''",
        _ => "nil",
    };

    /// <summary>
    /// Chooses the value of one argument. The order of the cases matters: out parameters come
    /// first, then arrays, then the name, and the kind decides last.
    /// </summary>
    private static string Argument(string kind, string name)
    {
        // The operation fills an out parameter itself, so the script passes a mere placeholder.
        // This comes before the lookup, so an out parameter named x gets 0 and not 32.
        if (kind.StartsWith("out "))
            return "0";
        // Null for a name that isn't in the table, which leaves the choice to the kind.
        string? value = s_ByName.GetValueOrDefault(name);
        // Wraps the value in a script table: fashionIDs becomes "{ 1001, 2001, 3001 }", and an
        // unknown name "{ 1 }" whatever the element kind. A value that is a bare list fits only
        // here, since without the braces it would count as several arguments.
        if (kind.EndsWith("[]"))
            return $"{{ {value ?? "1"} }}";
        // The switch binds tighter than the operator before it, so the kind is asked only when the
        // name is unknown. Numbers and kinds not listed here get 1.
        return value ?? kind switch
        {
            "bool" => "true",
            "string" or "bytes" => "\"text\"",
            "function" => "function() end",
            _ => "1",
        };
    }

    /// <summary>
    /// Tries the name with the number of parameters first and the bare name after it, so a line for
    /// one overload goes before a general one. SetEntityState with 3 parameters finds
    /// "SetEntityState/3", and with 4 it finds nothing, as there is no bare line. Out parameters
    /// are part of the number. Null means that the table has no line, and the callers then derive
    /// the text themselves.
    /// </summary>
    private static string? Find(Dictionary<string, string> book, ScriptOperation operation)
        => book.GetValueOrDefault($"{operation.Name}/{operation.Parameters.Length}") ?? book.GetValueOrDefault(operation.Name);

    /// <summary>Lines "name name = value".</summary>
    private static Dictionary<string, string> Read(string text)
        => text.Split('\n').Select(line => line.Split(" = ", 2)).SelectMany(line => line[0].Split(' '), (line, name) => (name, line[1])).ToDictionary();
}

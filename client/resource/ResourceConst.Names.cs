/*
 * Supplies the fixed pieces from which content paths are joined, all as compile-time constants. A
 * folder that ends in a slash takes a name directly, while one without it, such as "video", needs
 * the slash from the caller. The compiler copies constants into the assemblies that use them, so
 * those must be built again after a change.
 */
namespace Client.Resource;

public static partial class ResourceConst
{
    // Folders of the package and of what is downloaded.
    public const string PkgBundleFolder = "DataAndroid";
    public const string PkgBundleBuildFolder = "_Build";
    public const string PkgMiniBundleBuildFolder = "_Mini";
    /// <summary>
    /// Contains the dot, so it is appended straight to a bundle's name.
    /// </summary>
    public const string BundleExtensions = ".bundle";
    public const string ConfDataFolder = "conf_data";
    /// <summary>
    /// Joined below conf_data, which gives DataAndroid/conf_data/config_dat in the package and in
    /// the client's own data.
    /// </summary>
    public const string ConfigFolder = "config_dat";
    /// <summary>
    /// Joined directly to the client's data folder, beside DataAndroid and not in it, so
    /// GetBundleResPath doesn't search there.
    /// </summary>
    public const string OperBundleFolder = "oper_dat";
    public const string ResourceVideo = "video";
    public const string ResourceNewLuaPath = "jit";
    /// <summary>
    /// resourceLuaPath picks this in a 64-bit process and "jit" otherwise, which gives
    /// conf_data/jit_64 or conf_data/jit.
    /// </summary>
    public const string ResourceNewLua64Path = "jit_64";
    public const string ResourceChatFolder = "chatlog";

    // Lists and data files.
    public const string FileListName = "filelist";
    public const string ConfFileListName = "conf_filelist";
    public const string MiniFileListName = "filelist1";
    public const string MiniUpdateFileListName = "mini_filelist";
    public const string MD5Name = "md5_info";
    public const string ResourceLuaBundleFiles = "ab_files.txt";
    public const string ResourceOperConf = "oper_dat.zip";
    public const string ResourceOperGitlogPath = "oper_conf.gitlog";
    public const string ResourceOperConfFiles = "oper_conf_files.txt";
    public const string ResourceGitLogFiles = "data_gitlog.txt";
    public const string ResourceConfGitLogFiles = "conf_gitlog.txt";
    public const string ResourceBuildGitLogFiles = "apk_gitlog.txt";
    public const string ResourceGameLangName = "game_lang";
    public const string ResourceClientDebugVersionFiles = "client_debug_version.txt";
    public const string ConfigDllName = "cfg_code";
    public const string EditorConfigDllName = "cfg_editor";
    public const string CameraStateFile = "camera_parameter";

    // Folders of the source tree from which bundles are built.
    public const string AssetResourceName = "Assets/Game_Prefab/";
    public const string ScenePath = "Assets/Scenes/level_process/";
    /// <summary>
    /// Has no slash at the end, unlike ScenePath, so one must be added before a file name.
    /// </summary>
    public const string VideoPath = "Assets/video";
    public const string CameraStateFolder = "Assets/Resources/Camera/";
    public const string ResourceUITemplate = "Assets/Arts/ui/prefab/";
    public const string ResourceAtlas = "Assets/Arts/ui/atlas/";
    public const string ResourceFontPath = "assets/arts/font/";
    public const string BundleConfPBFolder = "conf/pb";
    public const string LuaPBFolder = "conf/proto";
    public const string OperConfFolder = "oper-conf";
    public const string OperConfSheetFolder = "oper-conf/sheet_config";

    // One folder for each kind of bundle.
    public const string ResourceScenePath = "scenes/";
    public const string ResourceSceneConfPath = "sceneconf/";
    public const string ResourceFx = "prefab/fx/";
    /// <summary>
    /// The slash that ends "prefab/fx/" keeps it from being a prefix of this folder, so a prefix
    /// test can tell the two apart.
    /// </summary>
    public const string ResourceFx_PC = "prefab/fx_pc/";
    public const string ResourceMat = "prefab/mat/";
    public const string ResourcePost = "prefab/post/";
    public const string ResourceAudio = "prefab/audio/";
    public const string ResourceAnimation = "prefab/anim/";
    /// <summary>
    /// The folder without a language. Code that wants panels in the current language reads
    /// langResourcePanel, which is derived from this value.
    /// </summary>
    public const string ResourcePanel = "prefab/ui/panel/";
    public const string ResourceTexture = "prefab/ui/texture/";
    /// <summary>
    /// A complete file path, not a folder, so nothing is appended to it.
    /// </summary>
    public const string ResourceCurve = "prefab/curve/curve.asset";
    public const string ResourceScenePanel = "prefab/ui/scenepanel/";
    public const string ResourceCharacter = "prefab/character/";
    /// <summary>
    /// This and the next folders repeat the value of ResourceCharacter as text, so a new parent
    /// folder must be entered in each of them.
    /// </summary>
    public const string ResourceCharacterBone = "prefab/character/bone/";
    public const string ResourceCharacterMesh = "prefab/character/mesh/";
    public const string ResourceCharacterAnim = "prefab/character/animation/";
    public const string ResourceCharacterFace = "prefab/character/face/";
    public const string ResourceSimpleCharacter = "prefab/character/prefab/";
    public const string ResourceActorController = "prefab/character/controller/";
    public const string ResourceItem = "prefab/item/";
    public const string ResourceItemPrefab = "prefab/item/mesh/";
    public const string ResourceShader = "shader/";
    /// <summary>
    /// The base of langResourceCinema, which adds the current language to it.
    /// </summary>
    public const string ResourceCinemaPath = "prefab/cinema/";
    public const string ResourceLightingResPath = "prefab/lighting_res/";
    public const string ResourcePrefab = "prefab/normal/";
    public const string ResourceCubeMat = "prefab/cube_world/mat/";

    // What scenes are made of, and bundles that everything shares.
    public const string SceneInfo_Root = "NodeLevelInfo";
    public const string SceneRoot_High = "_high";
    public const string SceneRoot_Medium = "_medium";
    /// <summary>
    /// The value is "_res", so it can't be worked out from the pattern of the other two.
    /// </summary>
    public const string SceneRoot_Low = "_res";
    /// <summary>
    /// Must stay a constant without folder or extension, because the constant bundleShader adds
    /// both: "shader/" + "allshader" + ".bundle" gives shader/allshader.bundle. The next three
    /// names are used in the same way.
    /// </summary>
    public const string AllShaderName = "allshader";
    public const string AllSceneConfName = "allsceneconf";
    public const string AllCameraPostName = "allpostprocessing";
    public const string AllAnimationName = "allanimation";
    public const string DefLangKey = "cn";
    public const string ResUIIconTex = "icon";
    public const string ResTitleTex = "title";
}

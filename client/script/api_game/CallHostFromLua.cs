/*
 * Gives scripts thin static entry points to the game's managers, turning plain numbers into the
 * enums and booleans these expect. Nothing is stored here, and each method is independent of the
 * others.
 */
using Engine.Scripting;
using Engine.Window;

namespace Client.Script;

/// <summary>What scripts do with the game: scene, camera, sound, entities, the player's actions. A number that stands for yes is exactly 1.</summary>
[ScriptClass("CallHostFromLua")]
public static partial class CallHostFromLua
{
    /// <summary>
    /// The number is cast without a range check, so an undefined state id reaches EnterState as it
    /// is.
    /// </summary>
    public static void SetGameActiveState(int stateID) => ClientStateMgr.GetInstance().EnterState((EGameStateType)stateID);

    public static void QuitGame() => GameHost.Quit();

    public static bool InputGetKeyDown(int code) => Input.WentDown((KeyCode)code);

    public static void CloseUILoadingPanel() => UILoadingPanel.s_Instance.OrNull()?.Close(true);

    /// <summary>
    /// Finds the object by name on each call, and does nothing when there is none.
    /// </summary>
    public static void SetSceneObjPosition(string gameObjectName, float x, float y, float z)
        => SceneObject.Find(gameObjectName)?.Transform.Position = new(x, y, z);

    public static void SetDunmmyCameraActive(int active) => CameraControl.instance?.SetDunmmyCameraActive(active == 1);

    public static void ChangeLightingInfo(string? lighting_name) => GameSceneManager.GetInstance().ChangeSceneLight(lighting_name);

    public static void ChangeSceneBgMusic(int audio_id, int reset) => GameSceneManager.GetInstance().ChangeSceneBgMusic(audio_id, reset == 1);
}

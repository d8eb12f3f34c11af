/*
 * Gives scripts static entry points for changing the current scene: its objects, effects, light,
 * fog, skybox, music and shadows. Most methods hand their arguments straight to a manager
 * singleton or to Scenes, and integer switches count as on for the value 1 alone. Two parts hold
 * logic of their own: binding a character to a moving object, which SetEntityBecomeSceneObjChild
 * starts and RemoveEntityBecomeSceneObjChild ends, and SetSceneObjShoot, which turns a screen
 * position into a point in the world. Targets that can't be found, such as an unknown character or
 * object name, are mostly skipped quietly through null checks.
 */
using System.Numerics;
using Engine.Physics;
using Zk.Lighting;
using static Client.Script.GameApi;

namespace Client.Script;

// The scene: its objects, effects, lighting and music.
public sealed partial class CallHostFromLua
{
    /// <summary>
    /// Longest distance at which the ray of a shot can hit. Anything farther away counts as a miss.
    /// </summary>
    private const float ShotRange = 200;
    /// <summary>
    /// Distance from the camera rig to the point that a missed shot is aimed at. It is independent
    /// of ShotRange, so a miss ends nearer than the farthest possible hit.
    /// </summary>
    private const float MissedShotRange = 80;

    public static void ChangeLightingInfo(string? lighting_name) => Scenes.ChangeSceneLight(lighting_name);

    public static void ReloadScene() => SceneResManager.GetInstance().ReloadScene();

    /// <summary>
    /// The manager takes the opposite flag, so enable is inverted on the way: true arrives as
    /// disable: false.
    /// </summary>
    public static void EnableSceneObjs(int index, string? enableName, bool enable)
        => SceneResManager.GetInstance().DisableObjs(index, enableName, disable: !enable);

    public static void PlaySceneObjAnimator(int index, string? objName, string? stateName)
        => SceneResManager.GetInstance().PlaySceneObjAnimator(index, objName, stateName ?? "", crossFadeTime: 0);

    /// <summary>
    /// Takes world coordinates. SetSceneObjLocalPostion calls the same manager method with isLocal
    /// set, for coordinates relative to the parent.
    /// </summary>
    public static void SetSceneObjPostion(int index, string? objName, float posX, float posY, float posZ)
        => SceneResManager.GetInstance().SetSceneObjPostion(index, objName, posX, posY, posZ, isLocal: false);

    public static void SetSceneObjLocalPostion(int index, string? objName, float posX, float posY, float posZ)
        => SceneResManager.GetInstance().SetSceneObjPostion(index, objName, posX, posY, posZ, isLocal: true);

    /// <summary>
    /// Shorter form for scripts that don't state staticFx. The effect is then created as EFx_Scene.
    /// </summary>
    public static void CreateSceneFx(string? nick_name, string? fxName, float duration, float posX, float posY, float posZ, float rotX, float rotY,
        float rotZ)
        => CreateSceneFx(nick_name, fxName, duration, posX, posY, posZ, rotX, rotY, rotZ, staticFx: false);

    /// <summary>
    /// The nick_name is the handle by which DestroySceneFx later finds the effect, so a script that
    /// wants to end it early must keep that name.
    /// </summary>
    public static void CreateSceneFx(string? nick_name, string? fxName, float duration, float posX, float posY, float posZ, float rotX, float rotY,
        float rotZ, bool staticFx)
    {
        var kind = staticFx ? EFxType.EFx_Static : EFxType.EFx_Scene;
        SceneDynamicFxManager.GetInstance().CreateSceneFx(nick_name, fxName, duration, new(posX, posY, posZ), new(rotX, rotY, rotZ), kind);
    }

    public static void DestroySceneFx(string? nick_name) => SceneDynamicFxManager.GetInstance().DestroySceneFx(nick_name);

    public static void DestroyFightFx() => FxManager.GetInstance().DestoryFightFx();

    /// <summary>
    /// The trail is attached to the player's own model, not to the mount, because the model stays the same when he mounts or dismounts.
    /// </summary>
    public static void StartTaskTrackPathFx(float x, float y, float z, string? fxName, float hideTime, float showDis, float deltaDis)
        => User?.m_EntityDisplay.ActorInstance?.StartTaskTrackEffect(User, new(x, y, z), fxName, hideTime, showDis, deltaDis);

    public static void StopTaskTrackPathFx() => User?.m_EntityDisplay.ActorInstance?.StopTaskTrackEffect();

    public static void OnAIStartChangeScene() => AIControllerManager.OnStartChangeScene();

    public static void CloseUILoadingPanel() => UILoadingPanel.s_Instance.OrNull()?.Close(true);

    /// <summary>
    /// Just 1 switches it on. Any other number, such as 2 or -1, switches it off.
    /// </summary>
    public static void SetUILoadingDynamicBg(int isDynamicLoading) => Scenes.isDynamicLoading = isDynamicLoading == 1;

    public static void ChangeSceneBgMusic(int audio_id, int reset) => Scenes.ChangeSceneBgMusic(audio_id, reset == 1);

    public static void PlayCurSceneBgMusic(int reset) => Scenes.PlayCurSceneBgMusic(reset == 1, smooth: true);

    public static void ChangeSceneSkybox(string? name) => Scenes.ChangeSceneSkybox(name);

    public static void ShowCurSceneSkybox() => Scenes.ShowCurSceneSkybox();

    public static void RecoverCurSceneRenderSettings() => ZkCurrentSceneLightingInfo.RecoverSceneLighting();

    public static void ChangeFogSetting(int colorR, int colorG, int colorB, int colorA, float starDis, float endDis)
        => Scenes.ChangeFogSetting(colorR, colorG, colorB, colorA, starDis, endDis);

    public static void SetSceneFightBack(bool fight_back) => Scenes.enable_fight_back = fight_back;

    public static void SetSceneForceShowHud(int forceShowHud)
    {
        // The value is set before the event is pushed, so that a listener reading it finds the new
        // state.
        Scenes.SetForceShowHud(forceShowHud);
        PushLater(ClientEventID.CE_AreaForceShowHudChange);
    }

    public static void SetSwim(bool is_swim) => Scenes.is_swim = is_swim;

    public static void SetShadowRenderEnabled(int enabled) => VarpZkUserShadow.Open(enabled == 1);

    public static void ShowSimpleShadow(int active) => ShadowModule.Show(active == 1);

    /// <summary>
    /// Finds the object by name and does nothing when it is missing or has no Animator.
    /// </summary>
    public static void PlayAnimation(string? gameObjectName, string? stateName)
        => SceneObject.Find(gameObjectName ?? "")?.GetComponent<Engine.Animation.Animator>()?.Play(stateName ?? "");

    /// <summary>
    /// Writes the world position directly on an object found by name, whereas SetSceneObjPostion
    /// goes through SceneResManager with an index. A missing object is skipped.
    /// </summary>
    public static void SetSceneObjPosition(string? gameObjectName, float x, float y, float z)
        => SceneObject.Find(gameObjectName ?? "")?.Transform.Position = new(x, y, z);

    /// <summary>Places a character on a moving scene object, so that he moves along with it.</summary>
    public static void SetEntityBecomeSceneObjChild(int entityId, string? path)
    {
        // Both the character and the object must be found before anything is changed, so a wrong
        // id or path leaves the character as he was.
        if (CharacterOf(entityId) is not { } character || SceneObject.Find(path ?? "")?.Transform is not { } ground)
            return;
        // The character is first put at the object's own position and then bound to its transform,
        // so the binding starts from there and not from where he stood.
        character.ForceResetPostion(ground.Position);
        character.SetForceInMobileGround(inMobileGround: true, ground);

        // The model takes over the object's whole rotation, so the usual smooth turning must not happen.
        character.forward = ground.Forward.WithY(0);
        character.m_RotationModify = false;
        // Identity means no turn relative to the parent transform. The report that follows is sent
        // just for a UserEntity, since the cast gives null for other characters.
        character.trans?.LocalRotation = Quaternion.Identity;
        (character as UserEntity)?.SendMoveReport(force: true);
    }

    /// <summary>
    /// Clears the flag and the ground transform together, as the counterpart of
    /// SetEntityBecomeSceneObjChild. An unknown id does nothing.
    /// </summary>
    public static void RemoveEntityBecomeSceneObjChild(int entityId)
        => CharacterOf(entityId)?.SetForceInMobileGround(inMobileGround: false, groundTran: null);

    /// <summary>Shoots at a screen position in a shooting game. A negative coordinate stands for the middle of the screen.</summary>
    public static void SetSceneObjShoot(int id, float x, float y)
    {
        // A shot needs the rig's transform, its main camera and a running game with this id. If
        // one is missing, nothing is fired.
        if (Rig is not { tran: { } rig, mainCamera: { } camera } || SceneObjShoot.GetShootGameById(id) is not { } game)
            return;
        // Each axis is replaced on its own: on a screen 1920 wide, (-1, 300) aims at (960, 300).
        // Zero is a real coordinate and stays at the edge.
        var ray = camera.ScreenToRay(new Vector2(x >= 0 ? x : AutoUIScale.Screen.Width / 2, y >= 0 ? y : AutoUIScale.Screen.Height / 2));
        bool isHit = Cast.Ray(ray, out var hit, ShotRange, Zk_Utils.ComputeUserPosHeightMask);
        // The game gets a point even on a miss, so the shot still happens. The point is then
        // measured from the rig, not from the camera: with the rig at (0, 10, 0) and a ray along
        // (0, 0, 1) it is (0, 10, 80).
        game.Shoot(isHit ? hit.Point : rig.Position + ray.Direction * MissedShotRange);
    }

    public static float GetSceneObjShootCD(int id) => SceneObjShoot.GetShootGameCdById(id);
}

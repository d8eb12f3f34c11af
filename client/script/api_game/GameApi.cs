using System.Numerics;
using Engine.Scripting;

namespace Client.Script;

/// <summary>Helpers that the script classes in this folder share: finding their targets, and converting values and callbacks.</summary>
internal static class GameApi
{
    public static EntityManager Entities => EntityManager.GetInstance();

    public static ClientEntityManager ClientEntities => ClientEntityManager.GetInstance();

    public static GameSceneManager Scenes => GameSceneManager.GetInstance();

    public static UserTargetMgr Targets => UserTargetMgr.GetInstance();

    public static SettingMgr Settings => SettingMgr.GetInstance();

    public static UserEntity? User => Entities.userEntity;

    public static UserPetEntity? UserPet => Entities.userPetEntity as UserPetEntity;

    public static AIController? UserAI => User?.AIController;

    public static CameraControl? Rig => CameraControl.instance.OrNull();

    /// <summary>For operations that need a camera. Without one, the calling script gets an error.</summary>
    public static CameraControl RequiredRig => Rig ?? throw new InvalidOperationException("there is no camera controller");

    public static BaseEntity? EntityOf(int id) => Entities.GetEntity(id);

    public static CharacterEntity? CharacterOf(int id) => Entities.GetEntity<CharacterEntity>(id);

    public static PlayerEntity? PlayerOf(int id) => Entities.GetEntity<PlayerEntity>(id);

    public static int Flag(bool? isOn) => isOn == true ? 1 : 0;

    public static float[] TableOf(Vector3 vector) => [vector.X, vector.Y, vector.Z];

    public static void Split(Vector3? vector, out float x, out float y, out float z) => (x, y, z) = (vector?.X ?? 0, vector?.Y ?? 0, vector?.Z ?? 0);

    /// <summary>Converts colour channels from 0 to 255. When one is negative, the result stands for the part's original colour.</summary>
    public static Color TintOf(float r, float g, float b) => r < 0 || g < 0 || b < 0 ? new Color(-1, -1, -1, 1) : new Color(r / 255, g / 255, b / 255, 1);

    public static Vector3 GroundDirection(Vector3 from, Vector3 to) => (to - from).WithY(0).Normalized();

    public static Vector3 OnGround(Vector3 point)
    {
        Ray ray = default;
        return point.WithY(Zk_Utils.ComputePosHeight(point, ref ray));
    }

    public static void PushNow(int eventId, params object?[] args)
        => ClientEventManager.GetInstance().PushEvent(eventId, isImmediately: true, timeLock: 0, args);

    public static void PushLater(int eventId) => ClientEventManager.GetInstance().PushEvent(eventId, isImmediately: false);

    /// <summary>An exception in the script function is logged, so that the code that calls it can continue.</summary>
    public static Action Logged(ScriptFunction? function) => () => RunLogged(function?.Call());

    public static void RunLogged(ScriptCall? call)
    {
        try
        {
            call?.Run();
        }
        catch (ScriptException error) when (!error.EndsCallers)
        {
            Log.Error(error.ToString());
        }
    }
}

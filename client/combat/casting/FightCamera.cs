using System.Numerics;
using PBProto;

namespace Client.Combat;

/// <summary>Turns the camera when a skill is cast at a boss or a player, so that the target is neither out of sight nor hidden behind the caster.</summary>
public static class FightCamera
{
    private const float FullTurn = 360;
    private const float HalfTurn = 180;

    public static void LerpFightCameraAngleX()
    {
        if (!LogicUserAutoFightState.s_autoView || SkillMgr.GetInstance().s_DisableCameraFllow)
            return;
        if (CameraControl.instance is not { } camera || Time.Now < camera.skillLerpCD)
            return;

        var entities = EntityManager.GetInstance();
        if (entities.userEntity is not { trafficMount: false } user
            || entities.GetEntity<CharacterEntity>(UserTargetMgr.GetInstance().mTargetId) is not { } target)
            return;
        if (!IsWorthATurn(target) || SettingMgr.GetInstance().fight_camera_setting is not { } setting || CallLuaMethodManager.IsLockFightCamera())
            return;

        Vector3 way = target.position - user.position;
        if (GetCameraFixAngle(setting, way.Length()) is not { } band)
            return;

        if (YawFor(camera.currentAngleY, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), band, setting.fix_delta_angle) is { } yaw)
            camera.SkillLerp2Target(yaw, camera.currentAngleX, camera.ViewDisGoal, setting.fix_lerp_time, setting.fix_lerp_ease);
        camera.skillLerpCD = Time.Now + setting.cd1;
    }

    /// <summary>The yaw in degrees that brings the target into the band, or a step out from behind the caster; null when the view is good.</summary>
    public static float? YawFor(float cameraYaw, float targetYaw, CfgFightCameraFixAngle band, float step)
    {
        float current = Wrap(cameraYaw);
        float target = Wrap(targetYaw);
        float apart = MathF.Abs(target - current);
        float side = target > current ? 1 : -1;
        if (apart >= HalfTurn)
        {
            // The shorter way between the two angles crosses 0 degrees.
            return apart < FullTurn - band.max_angle ? target + side * band.max_angle : apart < FullTurn - band.min_angle ? null : current + side * step;
        }
        return apart < band.min_angle ? current - side * step : apart < band.max_angle ? null : target - side * band.max_angle;
    }

    private static CfgFightCameraFixAngle? GetCameraFixAngle(CfgFightCameraSetting setting, float distance)
        => setting.fix_angle.Find(band => band.min_distance <= distance && distance <= band.max_distance);

    private static bool IsWorthATurn(CharacterEntity target) => target.IsNpc()
        ? target.cfgCreatureSheet is { creature_type: ECreatureType.ECreature_Monster, monster_type: (int)EMonsterType.EMonster_Boss }
        : target.IsPlayer();

    private static float Wrap(float degrees) => degrees - MathF.Floor(degrees / FullTurn) * FullTurn;
}

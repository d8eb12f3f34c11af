/*
 * Carries out missile reports and moves the missiles on each update. Add either starts new flights
 * or acts on one that is already held, matched by caster and effect set. DoUpdate begins a flight
 * once the clock has passed its begin_time, then lets it follow the hand or fly, and retires it
 * when it has ended. Retired flights wait in mCaches, from which Start takes them before it
 * creates new ones.
 */
using System.Numerics;

namespace Client.Combat;

/// <summary>Keeps the missiles that are in the air or wait in a caster's hand.</summary>
public sealed class SkillFlyMgr : BaseSingle<SkillFlyMgr>
{
    private readonly Queue<SkillFly> mCaches = [];
    private readonly List<SkillFly> mFlyList = [];

    public IReadOnlyList<SkillFly> flights => mFlyList;

    public override void OnInit()
    {
        isInited = true;
        PrefabResManager.GetInstance().LoadRes("", "bullet_curves", OnBulletCurvesLoaded, EAssetType.EAsset_Prefab);
    }

    /// <summary>
    /// Only idle flights are forgotten; those in mFlyList go on.
    /// </summary>
    public override void Clear() => mCaches.Clear();

    public override void OnReConnect() => Clear();

    public void EndFlights() => End(static _ => true);

    /// <summary>The player leaves the place. Missiles that wait in a hand there will never be launched.</summary>
    public void EndHeld() => End(static flight => flight.GetMissileType() == EMissileType.Held);

    /// <summary>A target of 0 sends the missile to the position.</summary>
    public void Add(int srcEntityID, int targetID, Vector3 targetPosition, ConfFlyAnimationFxSet? confFlyAnimation, float flyTime, float height,
        int campId = 0, EMissileType missileType = EMissileType.Thrown)
    {
        if (confFlyAnimation == null)
            return;

        var order = new SkillFly.Order(srcEntityID, targetID, targetPosition, confFlyAnimation, flyTime, height, campId, missileType);
        // Removing and launching need a held missile and do nothing without one. A launched one
        // stays in mFlyList and merely stops counting as held.
        if (missileType == EMissileType.Removed)
            RemoveFlyData(srcEntityID, confFlyAnimation);
        else if (missileType == EMissileType.Launched)
            GetFlyData(srcEntityID, confFlyAnimation)?.Launch(order);
        else if (confFlyAnimation is { flyType: (int)EFlyCurveType.Authored, diy_curve: { } curve })
            AddFan(order, curve);
        else
            Start(order);
    }

    public override void DoUpdate(float deltaTime)
    {
        for (int i = 0; i < mFlyList.Count; i++)
        {
            var flight = mFlyList[i];
            if (!flight.mStarted && Time.Now > flight.begin_time)
                flight.Begin();

            // No report will launch what a caster held when it left.
            bool isHeld = flight.GetMissileType() == EMissileType.Held;
            // Begin may already have ended the flight, when an end of its path is gone. A flight
            // that arrives in UpdateFly is retired on the next update, so it is placed at its
            // target first. Retire shifts the list, hence the step back.
            if (flight.end || (isHeld && Fight.Entities.GetEntity(flight.src_id) == null))
                Retire(i--);
            else if (isHeld)
                flight.Follow();
            else
                flight.UpdateFly(deltaTime);
        }
    }

    public SkillFly? GetFlyData(int srcEntityID, ConfFlyAnimationFxSet conf) => mFlyList.Find(flight => flight.IsHeld(srcEntityID, conf));

    public void RemoveFlyData(int srcEntityID, ConfFlyAnimationFxSet conf) => End(flight => flight.IsHeld(srcEntityID, conf));

    private static bool OnBulletCurvesLoaded(string name, SceneObject? curves)
    {
        if (!curves.IsAlive())
            return false;

        curves.Name = "BulletCurve";
        curves.SurviveSceneChange();
        return true;
    }

    /// <summary>Several missiles, each rolled by an angle from its own share of the range.</summary>
    private void AddFan(in SkillFly.Order order, ConfFlyDiyCurve curve)
    {
        // Angles from -60 to 60 with 3 missiles give shares of 40: the first rolls within -60 to
        // -20, the second within -20 to 20, the third within 20 to 60.
        float share = (curve.max_angle - curve.min_angle) / curve.fx_count;
        for (int i = 0; i < curve.fx_count; i++)
        {
            float angle = share > 0 ? curve.min_angle + share * GameRandom.Range(i, i + 1f) : GameRandom.Range(curve.min_angle, curve.max_angle);
            Start(order, GameRandom.Range(curve.min_height, curve.max_height), angle);
        }
    }

    private void Start(in SkillFly.Order order, float curveHeight = 0, float curveAngle = 0)
    {
        var flight = mCaches.TryDequeue(out var idle) ? idle : new SkillFly();
        flight.FlyDataInit(order, curveHeight, curveAngle);
        mFlyList.Add(flight);
    }

    private void End(Predicate<SkillFly> which)
    {
        for (int i = mFlyList.Count - 1; i >= 0; i--)
            if (which(mFlyList[i]))
                Retire(i);
    }

    private void Retire(int index)
    {
        var flight = mFlyList[index];
        mFlyList.RemoveAt(index);
        // Stop must empty the flight's effect list before it is reused, because FlyDataInit does
        // not clear that list.
        flight.Stop();
        mCaches.Enqueue(flight);
    }
}

using System.Numerics;
using Engine.Animation;
using Engine.Physics;

namespace Client.Scene;

/// <summary>
/// A flock of animals around its object. It flies away when the player enters the trigger, and comes back when the player is far away.
/// </summary>
public sealed class FlyAITrigger : Component
{
    /// <summary>The number of animals. They are the children of this object. If there are fewer, the first one is copied.</summary>
    [Authored] public int _ObjectsNum = 4;
    [Authored] public AnimationClip? _flyAnim;

    /// <summary>The name of the bone that gives the direction in which an animal flies away.</summary>
    [Authored] public string _rootBoneName = "Dummy002";

    /// <summary>The points to which the animals fly: their height, their distance, and the space between them.</summary>
    [Authored] public float _flyHeight = 10;
    [Authored] public float _flyDistance = 20;
    [Authored] public float _flyTargetSpacing = 3;

    /// <summary>How many complete flights are made in a second: the smallest and the largest value.</summary>
    [Authored] public float _minSpeed = 0.2f;
    [Authored] public float _maxSpeed = 0.5f;

    /// <summary>
    /// How many seconds pass between two checks whether the player is farther away than <see cref="_visiableRange"/>. If so, the flock returns.
    /// </summary>
    [Authored] public float _timeSpace = 100;
    [Authored] public float _visiableRange = 20;

    /// <summary>The largest distance of the animals from the centre.</summary>
    [Authored] public float _activeRange = 2;

    /// <summary>The flock only flies away from objects on the highest layer in this mask.</summary>
    [Authored] public int m_MaskLayer;

    private readonly List<FlyAIObject> _AIObjects = [];
    private float _flyPassTime;
    private bool _fly;

    protected override void OnStarted()
    {
        initCollider();
        createFlyObject();
        initAnimObjsData();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (_fly || m_MaskLayer >> other.Owner.Layer != 1)
            return;
        _fly = true;
        _flyPassTime = 0;
        foreach (var creature in _AIObjects)
            creature.OrNull()?.flyOut();
    }

    protected override void OnUpdate()
    {
        if (_fly && HasUserLeft())
        {
            _fly = false;
            initAnimObjsData();
        }
        foreach (var creature in _AIObjects)
            creature.OrNull()?.updateState();
    }

    private bool HasUserLeft()
    {
        _flyPassTime += Time.Delta;
        if (_flyPassTime <= _timeSpace)
            return false;
        _flyPassTime = 0;

        // The distance to the player counts, and not that to the collider that has entered the trigger. It may belong to a mount that no longer exists.
        return DynamicTrigger.s_TargetTrans.OrNull() is not { } player || Vector3.Distance(Transform.Position, player.Position) > _visiableRange;
    }

    private void initCollider()
    {
        List<BoxCollider> boxes = [];
        Owner.GetComponents(boxes);
        foreach (var box in boxes)
            box.IsTrigger = true;
    }

    private void createFlyObject()
    {
        for (int i = 0; i < Transform.ChildCount; i++)
            _AIObjects.Add(Transform.GetChild(i).Owner.GetOrAddComponent<FlyAIObject>());
        while (_AIObjects.Count > 0 && _AIObjects.Count < _ObjectsNum)
        {
            var copy = _AIObjects[0].Owner.Copy(Transform);
            copy.Transform.ResetLocal();
            _AIObjects.Add(copy.GetOrAddComponent<FlyAIObject>());
        }
    }

    /// <summary>Gives the animals new positions. They appear one after the other, at intervals of a second.</summary>
    private void initAnimObjsData()
    {
        Vector3 goal = Transform.Position + (GameRandom.OnUnitSphere * _flyDistance).WithY(_flyHeight);
        for (int i = 0; i < _AIObjects.Count; i++)
        {
            if (_AIObjects[i].OrNull() is not { } creature)
                continue;
            creature.Transform.LocalPosition = randomVector3(_activeRange).WithY(0);
            creature.Transform.LocalRotation = Quaternion.Identity;
            creature.Owner.SetActive(false);
            float speed = GameRandom.Range(_minSpeed, _maxSpeed);
            creature.initData(delay: i, _rootBoneName, goal + randomVector3(_flyTargetSpacing), speed, _flyHeight, _flyDistance, _flyAnim);
        }
    }

    private static Vector3 randomVector3(float range)
        => new(GameRandom.Range(-range, range), GameRandom.Range(-range, range), GameRandom.Range(-range, range));
}

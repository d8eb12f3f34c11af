using System.Numerics;
using Engine.Animation;

namespace Client.Scene;

/// <summary>An animal of a flock. It plays random animations, and flies away along a curve. The flock updates it, even while it is hidden.</summary>
public sealed class FlyAIObject : Component
{
    public enum AIState
    {
        Init = 0,
        Idle = 1,
        FlyOut = 2,
        Disapper = 3,
        FlyIn = 4,
    }

    /// <summary>How many seconds before the end of a clip the next one is chosen.</summary>
    private const float ChoiceLead = 0.3f;

    private AnimationClip? _fly;
    private Vector3 _orginPos;
    private Vector3 _middlePos;
    private Vector3 _targetPos;
    private float _speed = 0.1f;
    private float _height;
    private float _distance;
    private float _delayTime;
    private float _passTime;
    private AIState _state;
    private Transform? _renderDir;
    private ClipPlayer? _anim;

    public static Vector3 BezierCurve2(float t, Vector3 start, Vector3 middle, Vector3 end)
        => (1 - t) * (1 - t) * start + 2 * t * (1 - t) * middle + t * t * end;

    protected override void OnCreated() => initAnimCom();

    /// <param name="delay">Seconds until it appears.</param>
    /// <param name="speed">How many complete flights are made in a second.</param>
    public void initData(float delay, string boneName, Vector3 target, float speed, float height, float distance, AnimationClip? flyClip)
    {
        _renderDir = findInChilds(Transform, boneName);
        (_delayTime, _targetPos, _speed, _height, _distance, _fly) = (delay, target, speed, height, distance, flyClip);
        changeState(AIState.Init);
    }

    public void changeState(AIState state) => (_state, _passTime) = (state, 0);

    public void flyOut()
    {
        if (_renderDir.IsAlive())
        {
            _targetPos = Transform.Position + _renderDir.Forward * _distance + Vector3.UnitY * _height;
            Transform.SetWorldPlace(_renderDir.Position, _renderDir.Rotation);
        }
        _orginPos = Transform.Position;
        _middlePos = randomWithFlyDir(_orginPos, _targetPos);
        StartFlight(AIState.FlyOut);
    }

    /// <summary>Lets the animal come back on the same curve on which it flew away.</summary>
    public void flyIn()
    {
        Owner.SetActive(true);
        StartFlight(AIState.FlyIn);
    }

    public void updateState()
    {
        if (_state is AIState.Idle or AIState.Disapper)
            return;
        _passTime += Time.Delta;
        float flown = _passTime * _speed;
        switch (_state)
        {
            case AIState.FlyOut or AIState.FlyIn when flown <= 1:
                Transform.Position = BezierCurve2(_state == AIState.FlyOut ? flown : 1 - flown, _orginPos, _middlePos, _targetPos);
                break;
            case AIState.FlyOut:
                changeState(AIState.Disapper);
                Owner.SetActive(false);
                break;
            case AIState.FlyIn:
            case AIState.Init when _passTime > _delayTime:
                Owner.SetActive(true);
                playRandomIdleAnim(crossFade: 0);
                changeState(AIState.Idle);
                break;
        }
    }

    /// <param name="crossFade">0 plays the clip at once. With any other value it is played after the current clip.</param>
    [Callable]
    public void playRandomIdleAnim(int crossFade)
    {
        if (!_anim.IsAlive() || _anim.States is not { Count: > 0 } clips)
            return;
        int choice = GameRandom.Range(0, clips.Count);
        if (clips[choice].Name == _fly?.Name)
        {
            if (clips.Count == 1)
                return;
            choice += choice == clips.Count - 1 ? -1 : 1;
        }

        if (crossFade == 0)
            _anim.Play(clips[choice].Name);
        else
            _anim.QueueCrossFade(clips[choice].Name);
    }

    // The events are never removed, because other animals use the same clips, and only this component has the method.
    private void initAnimCom()
    {
        _anim = GetComponent<ClipPlayer>();
        if (_anim?.States is not { Count: > 0 } clips)
            return;
        foreach (var state in clips)
            if (state.Clip.Events.Count == 0)
                state.Clip.AddEvent(new ClipEvent(state.Length - ChoiceLead, nameof(playRandomIdleAnim), 1));
        _anim.DefaultClip = clips[GameRandom.Range(0, clips.Count)].Clip;
    }

    private void StartFlight(AIState flight)
    {
        if (!_anim.IsAlive())
            return;
        _anim.DefaultClip = _fly;
        _anim.Play();
        changeState(flight);
    }

    /// <summary>Returns a random control point, so that each flight has a slightly different curve.</summary>
    private static Vector3 randomWithFlyDir(Vector3 from, Vector3 to)
    {
        Vector3 low = Vector3.Min(from, to), high = Vector3.Max(from, to);
        return new Vector3(
            float.Lerp(low.X, high.X, GameRandom.Range(0.2f, 0.5f)),
            float.Lerp(from.Y, to.Y, GameRandom.Range(0.3f, 0.7f)),
            float.Lerp(low.Z, high.Z, GameRandom.Range(0.2f, 0.5f)));
    }

    /// <summary>Returns the last object with this name in the tree.</summary>
    private static Transform? findInChilds(Transform parent, string name)
    {
        for (int i = parent.ChildCount - 1; i >= 0; i--)
            if (findInChilds(parent.GetChild(i), name) is { } found)
                return found;
        return parent.Name == name ? parent : null;
    }
}

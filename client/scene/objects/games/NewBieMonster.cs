using System.Collections;
using Engine.Animation;
using Engine.Physics;

namespace Client.Scene;

/// <summary>
/// A monster of the tutorial. It is defeated when the player touches it. The tag of its object sets its kind: "Monster" for a normal one, "Boss" for one whose
/// defeat is shown in slow motion, and "Finish" for a trigger that starts the waves of monsters.
/// </summary>
public sealed class NewBieMonster : Component
{
    private const float FrozenTimeScale = 0.1f;
    private const float FxSeconds = 2;
    private const float LaterWavesDelay = 0.5f;
    private const float FirstWaveAgainDelay = 1;

    [Authored] public SceneObject?[] queue_a = [];
    [Authored] public SceneObject?[] queue_b = [];
    [Authored] public SceneObject?[] queue_c = [];

    /// <summary>How many seconds the slow motion lasts.</summary>
    [Authored] public float m_FreezeTime = 0.005f;
    [Authored] public SceneObject? m_Fx;
    [Authored] public int m_Layer = SceneLayers.User;

    public bool isRunning;
    public bool isHit;

    private Animator? m_Animator;
    private IDisposable? m_Freeze;

    protected override void OnStarted()
    {
        m_Animator = GetComponent<Animator>();
        isRunning = m_Animator != null;
        m_Animator?.SetBool("isRunning", true);
    }

    protected override void OnDisabled() => Thaw();

    protected override void OnTriggerEnter(Collider other)
    {
        if (isHit || !other.IsOn(m_Layer))
            return;
        if (Owner.Tag is "Monster" or "Boss")
            Fall();
        else if (Owner.Tag == "Finish")
            StartWaves();
    }

    [Callable] public void queue_aBorn() => Bear(queue_a);

    [Callable] public void queue_bBorn() => Bear(queue_b);

    [Callable] public void queue_cBorn() => Bear(queue_c);

    public void FxPlay()
    {
        if (!m_Fx.IsAlive())
            return;
        var fx = m_Fx.Copy();
        fx.Transform.SetWorldPlace(Transform.Position, Transform.Rotation);
        fx.SetActive(true);
        fx.Transform.SetParent(Transform, keepWorldPlace: true);
        Timers.After(FxSeconds, () => fx.OrNull()?.Destroy(), owner: this);
    }

    private void Fall()
    {
        FxPlay();
        isHit = true;
        m_Animator.OrNull()?.SetBool("isHit", true);
        if (Owner.Tag == "Boss" && IsActiveAndEnabled)
            StartRoutine(FreezeFrame());
    }

    private void StartWaves()
    {
        queue_aBorn();
        Timers.After(FirstWaveAgainDelay, queue_aBorn, owner: this);
        Timers.After(LaterWavesDelay, queue_bBorn, owner: this);
        Timers.After(LaterWavesDelay, queue_cBorn, owner: this);
    }

    private IEnumerator FreezeFrame()
    {
        m_Freeze = TimeScale.Hold(FrozenTimeScale);
        yield return new WaitForSeconds(m_FreezeTime);
        Thaw();
    }

    private void Thaw()
    {
        m_Freeze?.Dispose();
        m_Freeze = null;
    }

    private static void Bear(SceneObject?[] wave)
    {
        foreach (var monster in wave)
            monster.OrNull()?.GetComponent<Animator>()?.SetBool("isBorn", true);
    }
}

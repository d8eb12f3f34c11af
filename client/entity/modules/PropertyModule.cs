/*
 * Keeps a character's fight mode bits, hit points, EP and the gauges that the scripts own. Changes
 * to the shown hit points go through SetCurHp, which only marks them, and OnUpdate later passes
 * the last value to the scripts. The maximum hit points and the AP, KP and MP gauges come the
 * other way, through ScriptGauge. SetCurActualHp and RevertCurActualHp belong in pairs, because a
 * counter holds the server's value back until the last presentation ends.
 */
using PBProto;

namespace Client.Entity;

/// <summary>A character's fight mode, hit points and other gauges. Most gauges live in the scripts and are read at most once a frame.</summary>
public sealed partial class PropertyModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    private const float DefaultRadius = 0.5f;

    /// <summary>The body's radius for attack ranges.</summary>
    public float Radius = DefaultRadius;

    /// <summary>The server's hit points, while a fight's presentation shows the steps towards them.</summary>
    private long m_CurActualHp;
    /// <summary>
    /// Presentations still open; the shown hit points jump to m_CurActualHp when this falls to 0.
    /// </summary>
    private int m_CurActualHpRef;
    private int m_FightMode;
    private long m_CurrentHp;
    private bool m_IsCurHpChange;
    private long m_CurEp;
    private long m_MaxEp;
    private float m_HpPercent = 1;
    /// <summary>
    /// The gauges must not become readonly: Read changes the struct, and on a readonly field it
    /// would change only a copy.
    /// </summary>
    private ScriptGauge<long> m_MaxHp;
    private ScriptGauge<int> m_CurrentAp;
    private ScriptGauge<int> m_MaxAp;
    private ScriptGauge<int> m_CurrentKp;
    private ScriptGauge<int> m_MaxKp;
    private ScriptGauge<int> m_CurrentMp;
    private ScriptGauge<int> m_MaxMp;

    /// <summary>One bit for each <see cref="EEntityModeType"/>.</summary>
    public int fightMode { get => m_FightMode; set => m_FightMode = value; }

    public bool IsPvEStatus => IsIn(EEntityModeType.EEntityMode_Pve);

    public bool IsPvPStatus => IsIn(EEntityModeType.EEntityMode_Pvp);

    public bool IsPreFightStatus => IsIn(EEntityModeType.EEntityMode_PreFight);

    public bool IsFighting => IsReallyFighting || IsPreFightStatus;

    public bool IsReallyFighting => IsPvEStatus || IsPvPStatus;

    public long curActualHp { get => m_CurActualHp; set => m_CurActualHp = value; }

    public int curActualHpRef { get => m_CurActualHpRef; set => m_CurActualHpRef = value; }

    /// <summary>The hit points as shown.</summary>
    public long currentHp => m_CurrentHp;

    public long maxHp
    {
        get => m_MaxHp.Read(m_OwnerEntity, CallLuaMethodManager.GetEntityMaxHp);
        set
        {
            if (m_MaxHp.Value == value)
                return;

            // Leaves the gauge's frame alone, so a later refresh takes the scripts' answer again;
            // hence they must be told too.
            m_MaxHp.Value = value;
            CallLuaMethodManager.SetEntityMaxHp(m_OwnerEntity.m_EntityID, value);
        }
    }

    /// <summary>
    /// A maximum below 1 gives 0 instead of a division by zero. The cast keeps the fraction: 30 of
    /// 120 gives 0.25.
    /// </summary>
    public float hpPercent => maxHp < 1 ? 0 : m_HpPercent = (float)m_CurrentHp / maxHp;

    /// <summary>
    /// Without the first test, a cleared character with 0 of 0 would count as full.
    /// </summary>
    public bool isFullHp => maxHp > 0 && m_CurrentHp == maxHp;

    public int CurrentAp => m_CurrentAp.Read(m_OwnerEntity, CallLuaMethodManager.GetEntityCurAp);

    public int MaxAp => m_MaxAp.Read(m_OwnerEntity, CallLuaMethodManager.GetEntityMaxAp);

    public int currentKp => m_CurrentKp.Read(m_OwnerEntity, CallLuaMethodManager.GetEntityCurKp);

    public int maxKp => m_MaxKp.Read(m_OwnerEntity, CallLuaMethodManager.GetEntityMaxKp);

    public int currentMp => m_CurrentMp.Read(m_OwnerEntity, CallLuaMethodManager.GetEntityCurMp);

    public int maxMp => m_MaxMp.Read(m_OwnerEntity, CallLuaMethodManager.GetEntityMaxMp);

    public long CurEP => m_CurEp;

    public long MaxEP => m_MaxEp;

    /// <summary>From 0 to 1 in whole hundredths.</summary>
    public float EPProgress => m_MaxEp < 1 ? 0 : Math.Clamp(m_CurEp * 100 / m_MaxEp / 100f, 0, 1);

    public long GetCurrentHp() => m_CurrentHp;

    public void SetEP(long current, long max)
    {
        (m_CurEp, m_MaxEp) = (current, max);
        // Goes out at once on every call, unlike hit points, which wait for OnUpdate.
        CallLuaMethodManager.SetUserEP(current, max);
    }

    /// <summary>A presentation begins that will lead to these hit points. It ends with <see cref="RevertCurActualHp"/>.</summary>
    public void SetCurActualHp(long hp)
    {
        m_CurActualHp = hp;
        m_CurActualHpRef++;
    }

    /// <summary>When the last presentation ends, the shown value becomes the server's.</summary>
    public void RevertCurActualHp()
    {
        // After calls with 80 and then 50 the count is 2: the first revert changes nothing shown,
        // the second shows 50. A surplus revert at 0 is ignored.
        if (m_CurActualHpRef >= 1 && --m_CurActualHpRef == 0)
            SetCurHp(m_CurActualHp, callLua: true);
    }

    public void SetCurHp(long hp, bool callLua)
    {
        // Must compare before the assignment below. The |= keeps an earlier change pending when a
        // later call repeats the value or passes callLua as false.
        m_IsCurHpChange |= callLua && hp != m_CurrentHp;
        m_CurrentHp = hp;
    }

    public void SetCurrentHp(long hp, bool updateActualHp)
    {
        SetCurHp(hp, callLua: true);
        if (updateActualHp)
            m_CurActualHp = hp;
    }

    /// <summary>
    /// Leaves m_CurActualHp alone, as ReduceHp does, so the end of a presentation replaces the
    /// result.
    /// </summary>
    public void AddHp(long changeHp) => SetCurHp(Math.Min(m_CurrentHp + changeHp, maxHp), callLua: true);

    public void ReduceHp(long changHp) => SetCurHp(Math.Max(m_CurrentHp - changHp, 0), callLua: true);

    /// <summary>Tells the scripts the last of this frame's hit points.</summary>
    public void OnUpdate()
    {
        if (!m_IsCurHpChange)
            return;

        // Reset before the call, so that a change made during it is still sent next time.
        m_IsCurHpChange = false;
        CallLuaMethodManager.SetEntityCurHp(m_OwnerEntity.m_EntityID, m_CurrentHp);
    }

    public void Clear()
    {
        ForgetDeath();
        m_CurActualHp = m_CurrentHp = m_CurEp = m_MaxEp = 0;
        m_CurActualHpRef = m_FightMode = 0;
        m_IsCurHpChange = false;
        // A default gauge also forgets its frame, so the next owner's values are asked for afresh.
        m_MaxHp = default;
        m_CurrentAp = m_MaxAp = m_CurrentKp = m_MaxKp = m_CurrentMp = m_MaxMp = default;
        m_HpPercent = 1;
        Radius = DefaultRadius;
    }

    /// <summary>
    /// The enum value is a bit position: a fight mode of 5 holds the modes 0 and 2.
    /// </summary>
    private bool IsIn(EEntityModeType mode) => (m_FightMode & (1 << (int)mode)) != 0;

    private struct ScriptGauge<T> where T : struct
    {
        public T Value;
        private long m_Frame;

        public T Read(BaseEntity entity, Func<int, T> ask)
        {
            if (m_Frame != Time.Frame)
            {
                // Noted before asking, so a read from within the call returns the old value
                // instead of asking again.
                m_Frame = Time.Frame;
                Value = ask(entity.m_EntityID);
            }

            return Value;
        }
    }
}

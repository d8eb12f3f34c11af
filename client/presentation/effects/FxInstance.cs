using System.Numerics;
using static Client.Presentation.EFxType;

namespace Solen.Common;

/// <summary>
/// One effect for its owner: a pooled object that takes the effect's art as its child, plays it and measures its time. Taken from and given back to
/// <see cref="FxManager"/>.
/// </summary>
public sealed partial class FxInstance : Component
{
    public const float DefaultDuration = 5;

    private static readonly Vector3 s_OutOfSight = new(0, -1000, 0);

    /// <summary>When their art has been loaded, the effects of a scene are played once more.</summary>
    public static bool s_enable_fx_visable = true;

    /// <summary>The speed of the particles from the next play on.</summary>
    public float m_Speed = 1;

    private int m_Layer;
    private double m_RemoveTime;
    private bool m_AutoRemove;
    private bool m_Playing;
    private bool m_IsLoop;
    private double m_StartTime;
    private bool m_UseLogicDuration;
    private float m_Duration;
    private float m_PlayOnceDuration;
    private float m_AlphaVal = 1;

    /// <summary>The alpha that the owner has set. It also counts for art that is loaded later.</summary>
    private float m_OwnersAlpha = 1;

    public EFxType fxType { get; set; }

    public Transform rootTrans => Transform;

    public int layer
    {
        set
        {
            if (value == m_Layer)
                return;
            m_Layer = value;
            Owner.SetLayerOfTree(value);
        }
    }

    /// <summary>Seconds into which the dynamic parts are fitted; 0 for their own time.</summary>
    public float playOnceDuration { set => m_PlayOnceDuration = value; }

    /// <summary>In seconds.</summary>
    public float duration
    {
        get
        {
            if (m_UseLogicDuration)
                return m_Duration;
            if (!mFxSetting.IsAlive())
                return DefaultDuration;
            return m_PlayOnceDuration != 0 ? m_PlayOnceDuration : mFxSetting.duration;
        }
    }

    private bool IsEndless => m_UseLogicDuration && m_IsLoop;

    private bool IsLowQuality => fxType is EFx_Player or EFx_PlayerPet or EFx_FriendPlayerSkill or EFx_EnemyPlayerSkill or EFx_FriendPlayerPetSkill
        or EFx_EnemyPlayerPetSkill or EFx_PlayerMount or EFx_PlayerChibang or EFx_PlayerFacade or EFx_FriendPlayerHit or EFx_EnemyPlayerHit;

    /// <summary>Starts the clock and applies what was set. Art that arrives later plays, and counts, from its arrival.</summary>
    public void Play()
    {
        ResetTime();
        m_Playing = true;
        if (!m_ParticleObj.IsAlive())
            return;

        var setting = mFxSetting.OrNull();
        if (setting != null)
            ApplyQuality(setting);
        m_FxParticleSystemSpeed.OrNull()?.SetSpeed(m_Speed);
        ApplyDynamicParams(m_ParticleObj);
        if (setting == null)
            return;
        m_AlphaVal = Math.Min(FxManager.m_FxAlphaInfoList.GetValueOrDefault((int)fxType, 1), 1);
        setting.SetAlpha(m_AlphaVal * m_OwnersAlpha);
    }

    /// <summary>Plays from the first frame. <see cref="Play"/> alone leaves particles and animations where they are.</summary>
    public void Restart()
    {
        if (particleObj is { IsActive: true } art)
        {
            art.SetActive(false);
            art.SetActive(true);
            FxReuse.StartOver(art);
        }
        Play();
    }

    private void ApplyQuality(FxSetting setting)
    {
        int level = FxManager.s_FxLevel;
        if (level >= 1 && fxType == EFx_UI)
            setting.ActiveAll();
        else
            setting.ApplyFx(level >= 1 && IsLowQuality ? 0 : level);
    }

    public void Stop() => m_Playing = false;

    public void ResetTime() => m_StartTime = Time.Now;

    public bool IsEnd() => !IsEndless && Time.Now > m_StartTime + duration;

    /// <summary>Seconds; below 0 after the end, and -1 for a loop.</summary>
    public float GetLeftTime() => IsEndless ? -1 : (float)(m_StartTime + duration - Time.Now);

    /// <summary>Replaces the duration of the art.</summary>
    public void SetDuration(bool isLoop, float duration)
    {
        m_UseLogicDuration = true;
        m_IsLoop = isLoop;
        m_Duration = duration;
    }

    public void SetSpeed(float speed) => m_Speed = speed;

    public void SetAlpha(float alpha)
    {
        m_OwnersAlpha = Math.Min(alpha, 1);
        mFxSetting.OrNull()?.SetAlpha(m_AlphaVal * m_OwnersAlpha);
    }

    public void SetPostion(Vector3 position) => Transform.Position = position;

    public void SetLocalScale(Vector3 scale) => Transform.LocalScale = scale;

    public void SetScale(Vector3 scale) => particleObj?.Transform.LocalScale = scale;

    /// <summary>
    /// What is turned is the art, but for a rectangle the whole instance: its sides are scaled differently, and turning the art inside would skew it.
    /// </summary>
    private Transform? TurnedTrans => m_DynamicShowType == ShowRectangle ? Transform : particleObj?.Transform;

    public void LookAtTarget(Vector3 target) => TurnedTrans?.LookAt(target);

    public void LookForward(Vector3 forward) => TurnedTrans?.Forward = forward;

    public Vector3 GetLookForward() => TurnedTrans?.Forward ?? Vector3.Zero;

    public void SetActive(bool active) => particleObj?.SetActive(active);

    /// <summary>It gives itself back after some seconds.</summary>
    /// <param name="unFollow">Whether the effect is detached from its parent now and stays where it is.</param>
    public void SetAutoRemove(float duration, bool unFollow)
    {
        if (IsIdle)
            return;
        m_AutoRemove = true;
        m_RemoveTime = Time.Now + duration;
        Enabled = true;
        if (!unFollow)
            return;
        Transform.SetParent(null, keepWorldPlace: true);
        if (duration == 0)
            Transform.LocalPosition = s_OutOfSight;
    }

    protected override void OnUpdate()
    {
        if (!m_AutoRemove || Time.Now <= m_RemoveTime)
            return;
        m_AutoRemove = false;
        FxManager.GetInstance().AddCache(this);
    }

    /// <summary>Forgets what the last owner has set.</summary>
    private void ForgetUse()
    {
        m_FxResLoadedComplete = null;
        m_Playing = m_AutoRemove = m_IsLoop = m_UseLogicDuration = false;
        m_StartTime = m_RemoveTime = 0;
        m_Duration = m_PlayOnceDuration = 0;
        m_AlphaVal = m_OwnersAlpha = m_Speed = 1;
        SetDynamicShowInfo(0, null, Vector3.One);
    }
}

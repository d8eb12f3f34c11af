using System.Numerics;
using static Client.Presentation.EFxType;

namespace Solen.Common;

/// <summary>
/// One effect. The instance is a reusable object; the effect's art is its child. The instance plays the art and measures the time. Callers get it from
/// <see cref="FxManager"/> and return it there.
/// </summary>
public sealed partial class FxInstance : Component
{
    public const float DefaultDuration = 5;

    private static readonly Vector3 s_OutOfSight = new(0, -1000, 0);

    /// <summary>Whether the effects of a scene are played again when their art has been loaded.</summary>
    public static bool s_enable_fx_visable = true;

    /// <summary>The speed of the particles. A change counts when the effect is played next.</summary>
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

    /// <summary>The number of seconds to which the speed of the dynamic parts is adjusted; 0 for their normal speed.</summary>
    public float playOnceDuration { set => m_PlayOnceDuration = value; }

    /// <summary>How long the effect lasts, in seconds.</summary>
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

    /// <summary>Starts the effect with the current settings. If the art isn't loaded yet, the effect starts when it is.</summary>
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

    /// <summary>Plays the effect from its beginning. <see cref="Play"/> alone doesn't reset particles and animations.</summary>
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

    /// <summary>The remaining seconds. Negative after the end, and -1 for an endless effect.</summary>
    public float GetLeftTime() => IsEndless ? -1 : (float)(m_StartTime + duration - Time.Now);

    /// <summary>Sets a duration that is used instead of the art's.</summary>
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
    /// The transform that is turned. Normally that is the art's. For a rectangle it is the instance's, because the instance has different scales for the two
    /// sides, and the art would be distorted if it were turned inside.
    /// </summary>
    private Transform? TurnedTrans => m_DynamicShowType == ShowRectangle ? Transform : particleObj?.Transform;

    public void LookAtTarget(Vector3 target) => TurnedTrans?.LookAt(target);

    public void LookForward(Vector3 forward) => TurnedTrans?.Forward = forward;

    public Vector3 GetLookForward() => TurnedTrans?.Forward ?? Vector3.Zero;

    public void SetActive(bool active) => particleObj?.SetActive(active);

    /// <summary>Returns the instance to <see cref="FxManager"/> after some seconds.</summary>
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

    /// <summary>Resets everything that the last owner has set.</summary>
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

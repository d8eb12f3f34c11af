using System.Numerics;
using Engine.Animation;
using Engine.Rendering;

namespace Client.Cinema;

/// <summary>The place of a figure in a cutscene. It holds a model from the actor manager while the cutscene is loaded, or animates its own object.</summary>
public class CutsceneActor : Component
{
    private const float HeadHeight = 2.5f, SecondsPerMillisecond = 0.001f;

    [Authored] public string m_ActorResName = "", m_ActorAnimatorName = "", m_AniControllerName = "";
    [Authored] public float m_ShadowFactor = 0.8f;
    [Authored] public List<string> m_ActorAnimationList = [];
    [Authored] public SceneObject? m_ActorObj;
    [Authored] public Animator? m_Animator;
    [Authored] public Renderer?[] m_Renderers = [];
    [Authored] public bool m_EnableShadow = true, m_EnableInteractionPos, m_ComputePosHeight = true;

    private CharacterInstance? m_CharacterInstance;
    private SimpleShadow? m_ProjectorShadow;
    private string m_CurPlayAnimName = "";
    private Vector3 m_LastPosition;

    public virtual bool isPlayer => false;

    public CharacterInstance? characterInstance => m_CharacterInstance.OrNull();

    /// <summary>A model that failed, or is still being fetched, counts as loaded, so that it can't hold the cutscene up.</summary>
    public bool isLoaded => characterInstance is not { actorResLoadType: EActorResLoadType.EActorResLoad_None, AwaitsFiles: false };

    protected string AnimatorName => m_ActorAnimatorName.Length > 0 ? m_ActorAnimatorName : m_ActorResName;

    protected static bool HasRuntimeShadows => EntityManager.GetInstance().m_RuntimeShadow >= 1;

    public virtual bool CreateActorObj()
    {
        if (characterInstance is not { } model)
            return true;
        // Made also for an actor without a shadow, because an event of the cutscene may switch the shadow on.
        if (!(isPlayer && HasRuntimeShadows))
            (m_ProjectorShadow ??= new SimpleShadow()).Init(model.trans, m_ShadowFactor, checkGroundHeight: true);
        if (m_EnableInteractionPos)
            InteractionPosition.Register(model.trans, force_register: false);
        return true;
    }

    /// <param name="crossFadeTime">Milliseconds.</param>
    public virtual void PlayAnimation(string animName, float crossFadeTime, float speed, bool restart, int layer)
    {
        m_CurPlayAnimName = animName;
        if (characterInstance is { } model)
        {
            model.PauseAnimation(pause: false);
            model.PlayAnimation(animName, crossFadeTime, speed, restart);
        }
        else if (m_Animator.IsAlive())
        {
            (m_Animator.Enabled, m_Animator.Speed) = (true, Math.Max(speed, 0));
            if (crossFadeTime > 0)
                m_Animator.CrossFadeSeconds(animName, crossFadeTime * SecondsPerMillisecond, layer);
            else
                m_Animator.Play(animName, layer);
        }
    }

    public virtual void PlayExtraLayerAnimation(EExtraLayerType extraLayerType, string animName, bool replay, int crossFadeTime)
    {
        characterInstance?.PlayExtraLayerAnimation(extraLayerType, animName, replay, crossFadeTime);
        int layer = (int)extraLayerType + (isPlayer ? 1 : 0);
        if (characterInstance != null || !m_Animator.IsAlive() || layer >= m_Animator.LayerCount)
            return;
        m_Animator.SetLayerWeight(layer, animName.Length > 0 ? 1 : 0);
        if (animName.Length > 0)
            m_Animator.CrossFadeSeconds(animName, crossFadeTime * SecondsPerMillisecond, layer);
        else
            m_Animator.Play("Empty", layer);
    }

    /// <summary>Freezes the figure, unless it has gone on to another clip.</summary>
    public virtual void StopAnimation(string animName)
    {
        if (animName != m_CurPlayAnimName)
            return;
        if (characterInstance is { } model)
            model.PauseAnimation(pause: true);
        else
            m_Animator.OrNull()?.Enabled = false;
    }

    /// <summary>A model that gets another look forgets its clip. This one goes on with it where it was.</summary>
    protected void KeepClip(Action changeLook)
    {
        var before = characterInstance?.animator;
        var (isFrozen, speed, place) = (before is { Enabled: false }, before?.Speed ?? 1, before?.GetState(layer: 0).Time ?? 0);
        changeLook();
        if (m_CurPlayAnimName.Length == 0 || characterInstance is not { } model)
            return;
        model.PlayAnimation(m_CurPlayAnimName, speed: speed, beginTime: (float)place);
        model.PauseAnimation(isFrozen);
    }

    public virtual void FaceExpression(int id) => characterInstance?.SetFaceExpression(id, m_ActorResName, ignoreMouth: false, time: -1);

    public void SetMaterialFloat(string name, float value) => characterInstance?.SetMaterialFloat(name, value);

    public void SetMaterialFloat(string matName, string name, float value) => characterInstance?.SetMaterialFloat(matName, name, value);

    public void SetCharacterInstance(CharacterInstance? instance)
    {
        if (!instance.IsAlive())
            return;
        Clear();
        m_CharacterInstance = instance;
    }

    /// <summary>Takes a model in place of the present one and stands it here. False for none.</summary>
    protected bool Adopt(CharacterInstance? instance)
    {
        if (!instance.IsAlive())
            return false;
        SetCharacterInstance(instance);
        Seat(instance.trans, Transform);
        return true;
    }

    /// <summary>Puts an object exactly onto another, and on its layer.</summary>
    internal static void Seat(Transform guest, Transform place)
    {
        ObjectCommonUtils.SetObjLayer(guest, place.Owner.Layer, recursively: true);
        guest.SetParent(place, keepWorldPlace: false);
        guest.ResetLocal();
    }

    public Vector3 GetHeadPosition()
        => characterInstance?.GetBoneByIndex(SettingMgr.GetInstance().headname_stickbone) is { } bone && bone != characterInstance.trans
            ? bone.Position
            : Transform.Position + Vector3.UnitY * HeadHeight;

    /// <summary>Draws the shadow and keeps the figure on the ground. Its group calls this in each frame.</summary>
    public void UpdateActor()
    {
        if (m_EnableShadow && characterInstance != null)
            m_ProjectorShadow?.OnUpdate();
        Vector3 place = Transform.Position;
        if (!m_ComputePosHeight || place.IsCloseTo(m_LastPosition))
            return;
        Ray ray = default;
        Transform.Position = m_LastPosition = place.WithY(Zk_Utils.ComputePosHeight(place, ref ray));
    }

    public void Clear()
    {
        if (characterInstance is { } model)
        {
            if (m_EnableInteractionPos)
                InteractionPosition.UnRegister(model.trans);
            model.PauseAnimation(pause: true);
            ActorManager.GetInstance().RemoveActorInstance(model);
        }
        m_ProjectorShadow?.Dispose();
        (m_CharacterInstance, m_ProjectorShadow) = (null, null);
    }

    protected override void OnDestroyed()
    {
        if (ApplicationSetting.is_playing)
            Clear();
    }
}

using System.Numerics;
using Engine.Animation;
using Engine.Navigation;
using Engine.Physics;
using Engine.Rendering;

namespace Client.Actor;

/// <summary>
/// The view of one actor: the component through which its owner reaches the model. What is asked before the model exists is kept and
/// applied when it arrives. Handed out and taken back by <see cref="ActorManager"/>.
/// </summary>
public partial class ActorInstance : Component
{
    private const int NoEntityType = (int)EEntityType.Invalid;

    public float m_JiFeiHeight;

    /// <summary>A collider of the local player has entered or left the trigger of a character.</summary>
    public Action? onTriggerEnter, onTriggerExit;

    protected EActorResLoadType m_ActorResLoadType;
    protected CharacterBoneInfo? m_CharacterBoneInfo;
    protected bool m_IsFake;
    protected bool m_IsAvatar;
    protected float m_LogicScale = 1;
    protected float m_Scale = 1;
    protected float m_RollHideScale = 1;
    protected Action<string>? m_AniEventNotify;
    protected SceneObject? m_RootObj;
    protected float m_RootHeightOff;
    protected SceneObject? m_ActorObj;
    protected CharacterEntity? m_CharacterEntity;
    protected float m_WeaponAlphaVal = 1;
    protected BoxCollider? m_BoxCollider;
    protected TaskTrackModule_Effect? m_TaskTrackEffect;
    protected NavigationObstacle? m_NavMeshObstacle;

    private Action<bool>? m_ActorResLoadedComplete;
    private int m_EntityID;

    /// <summary>The view keeps its settings, but its model is not built or not shown.</summary>
    public bool isFake => m_IsFake;

    protected virtual bool ShowsModel => !m_IsFake;

    public bool isInPool { get; set; }

    /// <summary>A skill lets its caster vanish for a moment. Effects on it go on.</summary>
    public bool IsHiddenBySkill => m_RollHideScale == 0;

    /// <summary>
    /// Grows each time the view goes back to the pool. Code that keeps a view for long remembers this number, to notice that somebody has
    /// given the view back meanwhile.
    /// </summary>
    public int life { get; private set; }

    public Transform trans => Transform;

    public SceneObject? actorObj => m_ActorObj.OrNull();

    public EActorResLoadType actorResLoadType => m_ActorResLoadType;

    /// <summary>Writing it also looks the owning character up.</summary>
    public int entityID
    {
        get => m_EntityID;
        set
        {
            m_EntityID = value;
            m_CharacterEntity = EntityManager.GetInstance().GetEntity<CharacterEntity>(value);
        }
    }

    /// <summary>An <see cref="EEntityType"/>; -1 for a model that no entity owns.</summary>
    public int entityType { get; set; } = NoEntityType;

    public int occ { get; set; }

    public int Gender { get; set; }

    public int Camp { get; set; }

    /// <summary>How high the actor has been knocked into the air.</summary>
    public float jifei_height { get => m_JiFeiHeight; set => m_JiFeiHeight = value; }

    public float weapon_alpha_val { get => m_WeaponAlphaVal; set => m_WeaponAlphaVal = value; }

    public Animator? animator => actorObj?.GetComponent<Animator>();

    public BoxCollider boxCollider
    {
        get
        {
            if (m_BoxCollider.IsAlive())
                return m_BoxCollider;
            m_BoxCollider = Owner.AddComponent<BoxCollider>();
            m_BoxCollider.IsTrigger = true;
            return m_BoxCollider;
        }
    }

    public TaskTrackModule_Effect taskTrackEffect => m_TaskTrackEffect = m_TaskTrackEffect.OrNull() ?? Owner.AddComponent<TaskTrackModule_Effect>();

    public NavigationObstacle navMeshObs => m_NavMeshObstacle = m_NavMeshObstacle.OrNull() ?? Owner.AddComponent<NavigationObstacle>();

    public virtual bool IsLoadActorResComplete() => m_ActorResLoadType != EActorResLoadType.EActorResLoad_None;

    /// <summary>The model can't be seen before files have come that are still being fetched.</summary>
    public virtual bool AwaitsFiles => false;

    /// <summary>There is no model yet, but will be in a moment. It begins with the clip that was asked for last.</summary>
    public bool IsBeingBuilt
        => !m_IsFake && !m_ActorObj.IsAlive() && !AwaitsFiles && ActorAssembleManager.GetInstance().IsWaitLoading(assembly);

    /// <summary>Tells once whether the model could be built; at once if that is known. Replaces a callback that still waits.</summary>
    public void AddLoadedCallback(Action<bool>? callback)
    {
        m_ActorResLoadedComplete = callback;
        LoadActorResComplete();
    }

    public void LoadActorResComplete()
    {
        if (!IsLoadActorResComplete() || m_ActorResLoadedComplete is not { } callback)
            return;

        // Dropped first: the callback may ask for another look and wait for that.
        m_ActorResLoadedComplete = null;
        callback(m_ActorResLoadType == EActorResLoadType.EActorResLoad_Success);
    }

    public void SetLogicScale(float scale)
    {
        m_LogicScale = scale;
        ApplyScale();
    }

    public void SetScale(float scale)
    {
        m_Scale = scale;
        ApplyScale();
    }

    public void SetRollHideScale(float scale)
    {
        m_RollHideScale = scale;
        ApplyScale();
    }

    public float GetActorScale() => m_LogicScale * m_Scale;

    public void ResetEntityRootScale() => trans.LocalScale = Vector3.One;

    public void SetRootHeight(float height)
    {
        m_RootHeightOff = height;
        if (m_RootObj.IsAlive())
            m_RootObj.Transform.LocalPosition = new Vector3(0, height, 0);
    }

    /// <param name="shield_rotate">The model keeps its direction in the world while the view turns.</param>
    public void SetRotation(Quaternion rotation, bool shield_rotate = false)
    {
        if (!shield_rotate || !m_ActorObj.IsAlive())
        {
            trans.Rotation = rotation;
            return;
        }
        var kept = m_ActorObj.Transform.Rotation;
        trans.Rotation = rotation;
        m_ActorObj.Transform.Rotation = kept;
    }

    /// <param name="t">The share of the present rotation that is kept.</param>
    public void AngleRotation(Quaternion rotation, float t, bool shield_rotate = false)
        => SetRotation(t == 0 ? rotation : Rotations.Slerp(rotation, trans.Rotation, t), shield_rotate);

    public void SetSlerpRotation(Quaternion rotation, int t) => trans.Rotation = Rotations.Slerp(trans.Rotation, rotation, t);

    public void SetRootSlerpRotation(Quaternion rotation, int t)
    {
        if (m_RootObj.IsAlive())
            m_RootObj.Transform.Rotation = Rotations.Slerp(m_RootObj.Transform.Rotation, rotation, t);
    }

    public void SetLocalRotation(Quaternion rotation) => actorObj?.Transform.LocalRotation = rotation;

    /// <summary>Undoes what being attached to another model has done to the places of this one.</summary>
    public void Reset()
    {
        if (m_RootObj.IsAlive())
            Place(m_RootObj.Transform, new Vector3(0, m_RootHeightOff, 0));
        if (m_ActorObj.IsAlive())
            Place(m_ActorObj.Transform, Vector3.Zero);
        ResetEntityRootScale();
    }

    /// <summary>Makes the view as new. The kinds of views give their model back first.</summary>
    public virtual void Clear()
    {
        life++;
        m_ActorResLoadType = EActorResLoadType.EActorResLoad_None;
        (m_CharacterBoneInfo, m_ActorObj) = (null, null);
        (m_IsFake, m_IsAvatar) = (false, false);
        (m_LogicScale, m_Scale, m_RollHideScale) = (1, 1, 1);
        m_WeaponAlphaVal = 1;
        ForgetLook();
        (m_ActorResLoadedComplete, m_WhenShown, m_AniEventNotify, onTriggerEnter, onTriggerExit) = (null, null, null, null, null);
        (m_CharacterEntity, m_EntityID, entityType) = (null, 0, NoEntityType);
        (occ, Gender, Camp, m_JiFeiHeight) = (0, 0, 0, 0);
        m_RootHeightOff = 0;
        m_RootObj.OrNull()?.Transform.ResetLocal();
        ClearActorAllFx();
        ClearAllAttach();
        LeaveCarrier();
        Owner.Layer = 0;

        // The pool takes all other components off the object.
        (m_TaskTrackEffect, m_NavMeshObstacle, m_BoxCollider, m_CharacterController) = (null, null, null, null);
    }

    protected override void OnDestroyed()
    {
        if (ApplicationSetting.is_playing && !SceneWorld.IsQuitting && !isInPool)
            Clear();
    }

    protected static void Place(Transform transform, Vector3 localPosition)
    {
        transform.LocalPosition = localPosition;
        transform.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Hangs a newly built model below a parent, at the size that was asked for.</summary>
    protected void InstallModel(SceneObject model, Transform parent, float height)
    {
        model.Transform.SetParent(parent, keepWorldPlace: false);
        Place(model.Transform, new Vector3(0, height, 0));
        model.Transform.LocalScale = new Vector3(GetActorScale() * m_RollHideScale);
    }

    protected void FailLoading()
    {
        m_ActorResLoadType = EActorResLoadType.EActorResLoad_Failed;
        LoadActorResComplete();
    }

    private void ApplyScale()
    {
        if (actorObj is not { } model)
            return;
        model.Transform.LocalScale = new Vector3(GetActorScale() * m_RollHideScale);

        // The bone by which the model hangs has moved with the size.
        SelfOffsetByBone();
        foreach (var attached in m_AttachingInstanceList)
            if (attached.IsAlive())
                KeepSizeOf(attached);
    }
}

/*
 * Shows a one-template model by taking an item assembly from the assembly manager and installing
 * what it builds directly below the view's own transform. CreateItem starts the load and passes
 * OnAssembleAction as the callback, which installs the model, carries out what was asked before it
 * existed and then tells that loading is complete, or marks it as failed. Until the model is
 * there, clip calls do nothing. Clear and a further CreateItem both go through RemoveAssembly,
 * which gives the assembly back and empties the fields that point to it.
 */
using System.Numerics;
using Engine.Animation;
using Engine.Rendering;

namespace Client.Actor;

/// <summary>The view of a model that is one template without a skeleton to assemble: drops, props, carried weapons.</summary>
public sealed class ItemInstance : ActorInstance
{
    private ItemAssemble? m_ItemAssemble;
    private ClipPlayer? m_ItemAnimation;
    private WeaponAniControl? m_WeaponAniControl;

    public override bool AwaitsFiles => m_ItemAssemble is { AwaitsFiles: true };

    protected override ActorAssemble? assembly => m_ItemAssemble;

    /// <summary>False for an empty name; the loaded callback is then never called.</summary>
    public bool CreateItem(string? itemPrefab)
    {
        if (string.IsNullOrEmpty(itemPrefab))
            return false;
        // Only a usable name gets here, so an empty one leaves the present model as it is.
        RemoveAssembly();
        m_ItemAssemble = (ItemAssemble)ActorAssembleManager.GetInstance().GetActorAssemble(EAssembleType.EAssemble_Item, priority: false)!;
        // Set before Create, because a callback that ran within that call would otherwise have its
        // result overwritten.
        m_ActorResLoadType = EActorResLoadType.EActorResLoad_None;
        return m_ItemAssemble.Create(itemPrefab, Owner, OnAssembleAction);
    }

    public void OnAssembleAction()
    {
        if (m_ItemAssemble == null)
            return;
        // True on every layer but the user's and the UI scene's, judged by the owner's layer at
        // the time of assembly.
        m_ItemAssemble.closeCastShadows = Owner.Layer != LayerUtils.UserLayer && Owner.Layer != LayerUtils.UISceneLayer;
        if (m_ItemAssemble.OnAssemble(Owner) is not { } model)
        {
            FailLoading();
            return;
        }

        m_ActorObj = model;
        m_ActorResLoadType = EActorResLoadType.EActorResLoad_Success;
        m_ItemAnimation = model.GetOrAddComponent<ClipPlayer>();
        // A negative root offset counts as zero: -0.5 gives 0, while 0.3 stays 0.3.
        InstallModel(model, trans, Math.Max(m_RootHeightOff, 0));
        model.SetLayerOfTree(Owner.Layer);
        m_CharacterBoneInfo = model.GetComponent<CharacterBoneInfo>();
        DelaySelfOffsetMove();
        ProcessWaitAttachObject();
        ApplyLook();
        // Comes last, since the owner may give the view back in its callback and nothing here may
        // touch the model after that.
        LoadActorResComplete();
    }

    /// <summary>Plays a clip of the model's own or a shared one, always from its start and at its own speed.</summary>
    public override bool PlayAnimation(string? animName, float crossFadeTime = 0, float speed = 1, bool restart = false, float beginTime = 0)
        => !m_IsFake && m_ItemAnimation.IsAlive() && GameAnimResManager.GetInstance().PlayOn(m_ItemAnimation, animName);

    public override void PlayAnimationClip(string? animName) => PlayAnimation(animName);

    public override void StopAnimation() => m_ItemAnimation.OrNull()?.Stop();

    /// <param name="instance">Who holds the weapon.</param>
    public void PlayWeaponAni(CfgWeaponAni? ani, CharacterInstance? instance, float speed)
    {
        if (ani == null)
            return;
        // A control that is still alive is reused; otherwise one is added to the assembly, and
        // without an assembly nothing plays.
        m_WeaponAniControl = m_WeaponAniControl.OrNull() ?? m_ItemAssemble?.AddComponent<WeaponAniControl>();
        m_WeaponAniControl?.PlayAnimation(ani, instance, speed);
    }

    public void ClearAllSpecialEffect()
    {
        m_ItemAssemble?.SetMaterialColor(ActorMaterialProperties.AddColor, ActorMaterialProperties.NoTint);
        m_ItemAssemble?.SetMaterialFloat(ActorMaterialProperties.Alpha, 1);
    }

    public override void RefreshShadowCastingMode() => m_ItemAssemble?.OnRefreshShadowCastingMode();

    public override void SetControllerBound(Vector3 center, float radius, float height, float skinWidth) => ShapeController(center, radius, height, skinWidth);

    public override float GetControllerRadius() => m_CharacterController.OrNull()?.Radius ?? DefaultControllerRadius;

    public override void DisableControllerBound() => EnableColliders(enable: false);

    public override void Clear()
    {
        ClearAllSpecialEffect();
        ClearChangeMaterial(destroy: false);

        // Before the model is parked: what hangs on it would go along.
        ClearActorAllFx();
        ClearAllAttach();
        RemoveAssembly();
        base.Clear();
    }

    private void RemoveAssembly()
    {
        // The clip and the weapon control are ended while the fields still point to them, before
        // the manager gets the assembly back.
        StopAnimation();
        m_WeaponAniControl.OrNull()?.DestroyNow();
        ActorAssembleManager.GetInstance().RemoveActorAssemble(m_ItemAssemble);
        (m_ItemAssemble, m_ItemAnimation, m_WeaponAniControl, m_ActorObj, m_CharacterBoneInfo) = (null, null, null, null, null);
    }
}

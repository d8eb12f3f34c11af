using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Shows a model as a picture in a panel. The model is placed far below the world, where a camera of its own draws it for the raw image on the child
/// "RenderTexture". Disabling the component releases everything, so scripts have to show their model again when the panel is opened again.
/// </summary>
public sealed partial class SolenUIAvatar : Component
{
    public enum EAvatarRenderType
    {
        UseRenderTexture,
        UseMultiRenderTex,
    }

    /// <summary>The kinds of models that have their own rules for the camera.</summary>
    public enum EAvatarShowType
    {
        Npc = 0,
        Pet = 1,
        Mount = 2,
        Player = 5,
        Tank = 6,
        TankPart_Body = 7,
        TankPart_Main = 9,
        TankPart_Secondary = 10,
        Wing = 12,
        QiBao = 13,
    }

    private const string DefaultLayer = "Avatar";
    private const string RootName = "AvatarRoot";
    private const int NoSlot = -1, FirstSlotHeight = -2000, SlotDistance = 500;

    [Authored] public ECameraType m_CameraType = ECameraType.Orthographic;
    [Authored] public EAvatarRenderType m_RenderAvatarType;
    [Authored] public ERenderTargetType m_RenderTargetType;
    [Authored] public bool m_ForceCloseOutline;
    [Authored] public bool m_HideOccuAdvanceFx;
    [Authored] public bool m_HideWuXunFx;
    [Authored] public bool m_CanRotate;

    /// <summary>Selects one of the camera rules.</summary>
    [Authored] public string m_avatarKey = "";
    [Authored] public string m_Layer = DefaultLayer;
    [Authored] public Material? material;
    [Authored] public Material? material_gray;

    /// <summary>Called each time a main model has been loaded.</summary>
    public Action? onLoadActorComplete;

    private readonly HeldModel m_ActorInstance = new(), m_WingInstance = new(), m_MountInstance = new(), m_QiBaoInstance = new(), m_HeadressInstance = new();
    private readonly Dictionary<int, HeldModel> m_PartDressInstanceList = [];
    private readonly SwappedMaterial m_Material;
    private int m_AvatarIndexValue = NoSlot;
    private RawImage? m_RenderRawImage;
    private Vector3 m_PicturePlace;
    private bool m_HasLookedForImage;

    /// <summary>The model's rotation, which is applied again when the model has loaded.</summary>
    private Quaternion m_Quaternion = Quaternion.Identity;
    private string? m_PlayAnim;
    private float m_CurAlpha = 1;

    /// <summary>True when the model has loaded while the alpha was 0. It is shown with the first alpha above 0.</summary>
    private bool m_IsHiddenByAlpha;

    public SolenUIAvatar() => m_Material = new SwappedMaterial(m_ActorInstance, () => m_Material!.PutOn());

    public int m_AvatarIndex
    {
        get
        {
            if (m_AvatarIndexValue < 0)
            {
                m_AvatarIndexValue = AvatarManager.GetInstance().GetAvatarIndex();
                OweSomething();
            }
            return m_AvatarIndexValue;
        }
    }

    public ActorInstance? actorInstance => m_ActorInstance.Model;

    public Avatar mainAvatar { get; } = new();

    public static Transform activeRootTrans
    {
        get
        {
            if (SceneObject.Find(RootName) is { } found)
                return found.Transform;
            var root = new SceneObject(RootName);
            root.SurviveSceneChange();
            return root.Transform;
        }
    }

    private int Layer => Layers.Find(m_Layer.Length > 0 ? m_Layer : DefaultLayer);

    /// <summary>Looked up on first use, because a script may fill a portrait that has never been active.</summary>
    private RawImage? Picture
    {
        get
        {
            if (m_HasLookedForImage)
                return m_RenderRawImage.OrNull();
            m_HasLookedForImage = true;
            m_RenderRawImage = ObjectCommonUtils.AddChildComponent<RawImage>(Owner, "RenderTexture");
            m_PicturePlace = m_RenderRawImage?.Transform.AnchoredPlace ?? default;
            return m_RenderRawImage;
        }
    }

    public void OnStart() => m_Quaternion = Quaternion.Identity;

    public void SetLoadedCallBack(Action? callBack) => onLoadActorComplete = callBack;

    /// <summary>Puts the main model at this portrait's place.</summary>
    /// <param name="control">Whether the model also gets the default bounds.</param>
    public void SetActorInstance(bool control)
    {
        if (control)
            SetActorInstance(actorInstance);
        else
            Park(actorInstance);
    }

    public void SetActorInstance(ActorInstance? actorInstance)
    {
        SetDefaultBound(actorInstance);
        Park(actorInstance);
    }

    public void AddLoadedCallback() => actorInstance?.AddLoadedCallback(LoadedCallback);

    public void LoadedCallback(bool success)
    {
        if (actorInstance is not { } model)
            return;
        ShowModels.SetLayer(model, Layer);
        PlayWaitingClip(model);
        SetAlpha(m_CurAlpha);
        if (m_CurAlpha == 0)
        {
            m_IsHiddenByAlpha = true;
            model.Owner.SetActive(false);
        }
        onLoadActorComplete?.Invoke();

        // The callback may have shown another model.
        if (actorInstance != model)
            return;
        Turned?.trans.LocalRotation = m_Quaternion;
        AttachWaitingTreasure();
        m_Material.PutOn();
        Picture?.Texture = mainAvatar.GetAvatarTexture();
    }

    /// <summary>Releases the main model. The next one starts without a rotation.</summary>
    public void RemoveEntity()
    {
        OnStart();
        m_StaRotate = false;
        if (actorInstance == null)
            return;
        ClearActorInstanceMaterial(destroy: true);
        m_ActorInstance.Release();
        RemoveMount();
        m_PlayAnim = null;
        (m_CurAlpha, m_IsHiddenByAlpha) = (1, false);
        m_AttachAfxRuntimeIDs = null;
        m_WaitAttachQiBaoId = 0;
    }

    public void RemoveExtraInstance()
    {
        RemoveMount();
        m_WingInstance.Release();
        m_QiBaoInstance.Release();
        m_HeadressInstance.Release();
        foreach (var dress in m_PartDressInstanceList.Values)
            dress.Release();
        m_WaitAttachQiBaoId = m_WaitAttachQiBaoWingId = 0;
    }

    protected override void OnCreated()
    {
        if (Picture is { } picture && m_CanRotate)
            EventTriggerListener.Get(picture.Owner).onDrag.Add(OnDragAvatarObj);
    }

    protected override void OnDisabled() => ReleaseAll();

    protected override void OnDestroyed() => ReleaseAll();

    private void ReleaseAll()
    {
        if (!ApplicationSetting.is_playing || SceneWorld.IsQuitting)
            return;
        AvatarManager.GetInstance().RemoveAvatarIndex(m_AvatarIndexValue);
        m_AvatarIndexValue = NoSlot;
        RemoveAll();
        m_CurAlpha = 1;
        Picture?.Texture = null;
        Picture?.Enabled = false;
        mainAvatar.ReleaseAvatar(Owner);
    }

    private void RemoveAll()
    {
        RemoveEntity();
        RemoveExtraInstance();
    }

    /// <summary>Takes the model of a sheet's row as the main one, and puts it at its place.</summary>
    private bool TakeMain([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] ActorInstance? model, int sheetID)
    {
        if (!Take(m_ActorInstance, model, sheetID))
            return false;
        SetActorInstance(control: true);
        return true;
    }

    private bool Take(HeldModel place, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] ActorInstance? model, int sheetID)
    {
        if (model == null)
            return false;
        place.Hold(model);
        model.entityID = sheetID;
        model.SetAvatar(true);
        ShowModels.SetLayer(model, Layer);
        return true;
    }

    private void Finish(Action? callback)
    {
        onLoadActorComplete = callback;
        AddLoadedCallback();
    }

    private void PlayWaitingClip(ActorInstance model)
    {
        if (!string.IsNullOrEmpty(m_PlayAnim))
            model.PlayAnimation(m_PlayAnim);
        m_PlayAnim = null;
    }

    private void AddEffect(ActorInstance? model, int fxID) => ShowModels.AddEffect(model, fxID, Layer);

    private void Park(ActorInstance? model) => model?.trans.Position = new Vector3(0, FirstSlotHeight - SlotDistance * m_AvatarIndex, 0);

    private static void SetDefaultBound(ActorInstance? model) => model?.SetControllerBound(Vector3.UnitY, radius: 0.5f, height: 2, skinWidth: 0);
}

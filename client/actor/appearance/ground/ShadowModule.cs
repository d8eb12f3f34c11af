using System.Numerics;

namespace Client.Actor;

/// <summary>The blob shadow below a character: one slot of the <see cref="ShadowDraw"/>.</summary>
public sealed class ShadowModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    private const int NoSlot = -1;

    /// <summary>Where a shadow waits while it must not show.</summary>
    private static Vector3 OutOfSight => Vector3.Zero;

    /// <summary>The layers whose objects have no shadow.</summary>
    private static readonly List<int> disableLayers = [];

    private int m_ShadowIndex = NoSlot;
    private Vector3 m_OldPos;
    private SceneObject? m_AttachObj;

    public static void Show(bool show) => ShadowDraw.Show(show);

    public static void AddDisableLayer(int layer)
    {
        if (CanShowShadow(layer))
            disableLayers.Add(layer);
    }

    public static void RemoveDisableLayer(int layer) => disableLayers.Remove(layer);

    public static void RemoveAllDisableLayer() => disableLayers.Clear();

    public static bool CanShowShadow(int layer) => !disableLayers.Contains(layer);

    /// <param name="checkGroundHeight">Has no effect: the shadow lies at its owner's feet.</param>
    public void Init(float shadowFactor, bool checkGroundHeight)
    {
        if (m_OwnerEntity.m_EntityDisplay.ActorInstance is not { } model)
            return;
        if (m_ShadowIndex == NoSlot)
        {
            m_OldPos = m_OwnerEntity.position;
            m_ShadowIndex = ShadowDraw.instance?.AddShadow(m_OldPos, shadowFactor) ?? NoSlot;
        }
        m_AttachObj = model.Owner;
    }

    public void OnUpdate()
    {
        if (m_ShadowIndex == NoSlot || !m_AttachObj.IsAlive())
            return;
        bool shows = CanShowShadow(m_AttachObj.Layer) && !m_OwnerEntity.isFlying && !m_OwnerEntity.mStateManager.stateCommand.m_JifeiState;
        var place = !shows ? OutOfSight : m_OwnerEntity.mInMobileGround ? m_OwnerEntity.trans?.Position ?? m_OwnerEntity.position : m_OwnerEntity.position;
        var move = m_OwnerEntity.m_MoveModule;
        if (move.isJumping || move.isQingGong)
            place.Y = move.m_GroundHeight;
        if (Zk_Utils.Vector3Equal(place, m_OldPos))
            return;
        m_OldPos = place;
        ShadowDraw.instance?.UpdatePos(m_ShadowIndex, place);
    }

    public override void Dispose()
    {
        if (m_ShadowIndex != NoSlot)
            ShadowDraw.instance?.RemoveShadow(m_ShadowIndex);
        (m_ShadowIndex, m_AttachObj) = (NoSlot, null);
    }
}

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

    /// <summary>The size below the character's own model; null while no shadow is wanted.</summary>
    private float? m_Factor;

    private float m_DrawnFactor;

    /// <summary>
    /// What stands on the ground: the character or its mount. Null while nothing of the character can be seen, or somebody carries it or drives it.
    /// </summary>
    private ActorInstance? ShownModel
        => !m_OwnerEntity.IsCarried && !m_OwnerEntity.m_SharedMountModule.IsPassenger
            && m_OwnerEntity.m_EntityDisplay.ActorInstance is { } body && body.IsLoadActorResComplete()
            && (m_OwnerEntity.curInstance ?? body) is { isFake: false, IsHiddenBySkill: false, CastsShadow: true, Owner.IsActive: true } model ? model : null;

    public static void Show(bool show) => ShadowDraw.Show(show);

    /// <summary>Hides all blob shadows until the returned object is disposed.</summary>
    public static IDisposable Hide() => ShadowDraw.Hide();

    public static void AddDisableLayer(int layer)
    {
        if (CanShowShadow(layer))
            disableLayers.Add(layer);
    }

    public static void RemoveDisableLayer(int layer) => disableLayers.Remove(layer);

    public static void RemoveAllDisableLayer() => disableLayers.Clear();

    public static bool CanShowShadow(int layer) => !disableLayers.Contains(layer);

    public void Init(float shadowFactor)
    {
        if (!m_OwnerEntity.m_EntityDisplay.isReady)
            return;
        m_Factor ??= shadowFactor;
        OnUpdate();
    }

    /// <summary>Gives the slot back whenever there is no visible body to cast the shadow, whatever has hidden it.</summary>
    public void OnUpdate()
    {
        if (m_Factor is not { } ownFactor || ShownModel is not { } model)
        {
            GiveSlotBack();
            return;
        }

        float factor = m_OwnerEntity.ShapeArt?.shadow_factor ?? ownFactor;
        if (factor != m_DrawnFactor)
            GiveSlotBack();
        m_DrawnFactor = factor;
        Vector3 place = PlaceBelow(model);
        if (m_ShadowIndex == NoSlot)
            m_ShadowIndex = ShadowDraw.instance?.AddShadow(place, factor) ?? NoSlot;
        else if (Zk_Utils.Vector3Equal(place, m_OldPos))
            return;
        m_OldPos = place;
        ShadowDraw.instance?.UpdatePos(m_ShadowIndex, place);
    }

    public override void Dispose()
    {
        m_Factor = null;
        GiveSlotBack();
    }

    private Vector3 PlaceBelow(ActorInstance model)
    {
        bool shows = CanShowShadow(model.Owner.Layer) && !m_OwnerEntity.isFlying && !m_OwnerEntity.mStateManager.stateCommand.m_JifeiState;
        var place = !shows ? OutOfSight : m_OwnerEntity.mInMobileGround ? model.trans.Position : m_OwnerEntity.position;
        var move = m_OwnerEntity.m_MoveModule;
        return move.isJumping || move.isQingGong ? place.WithY(move.m_GroundHeight) : place;
    }

    private void GiveSlotBack()
    {
        if (m_ShadowIndex != NoSlot)
            ShadowDraw.instance?.RemoveShadow(m_ShadowIndex);
        m_ShadowIndex = NoSlot;
    }
}

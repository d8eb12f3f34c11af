namespace Client.Actor;

/// <summary>What movement, animation and footsteps need to know about a mount. Ridden and following mounts each own one.</summary>
public sealed class MountTraits(CharacterEntity owner)
{
    private const float LevelWithin = 0.05f;
    private const float HeightEaseRate = 15;
    private const float MostHeightKept = 0.7f;

    public int m_RideType;
    public int m_AnimationSpeedID;
    public int m_ZoneEffectID;

    private CfgAniSpeedSheet? m_CfgAniSpeedSheet;
    private int m_ReadSpeedID;
    private string? m_lastAniName;
    private bool m_lastAniExist;
    private float m_lastAniSpeed;

    public CfgAniSpeedSheet? cfgAniSpeedSheet
    {
        get
        {
            if (m_ReadSpeedID == m_AnimationSpeedID)
                return m_CfgAniSpeedSheet;
            m_ReadSpeedID = m_AnimationSpeedID;
            m_lastAniName = null;
            m_lastAniExist = false;
            m_lastAniSpeed = 0;
            return m_CfgAniSpeedSheet = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgAniSpeedSheet>(m_AnimationSpeedID);
        }
    }

    public EFxType fxType => AppearanceModels.FxTypeOf(owner, EFxType.EFx_UserMount, EFxType.EFx_PlayerMount);

    /// <param name="info">Null when the mount is put away.</param>
    public void Take(CfgMountClientInfo? info)
        => (m_RideType, m_AnimationSpeedID, m_ZoneEffectID) = (info?.ride_type ?? 0, info?.anim_speed_id ?? 0, info?.zone_effect_id ?? 0);

    /// <summary>How fast a clip must play for the mount's feet to keep up with the ground.</summary>
    public float GetCurPlayAniSpeedRate(string? aniName)
    {
        if (cfgAniSpeedSheet is not { } speeds)
            return 1;
        if (aniName != m_lastAniName)
        {
            (m_lastAniName, m_lastAniExist) = (aniName, false);
            foreach (var entry in speeds.info)
                if (entry.ani_name == aniName)
                    (m_lastAniExist, m_lastAniSpeed) = (true, entry.ani_speed);
        }
        return !m_lastAniExist ? 1 : m_lastAniSpeed == 0 ? 0 : owner.m_MoveModule.movingSpeed / m_lastAniSpeed;
    }

    /// <summary>The owner's height, a step nearer to the ground.</summary>
    public float MoveHeight(float deltaTime)
    {
        float ground = owner.m_MoveModule.m_GroundHeight;
        float above = owner.position.Y - ground;
        return MathF.Abs(above) > LevelWithin ? ground + above * Math.Clamp(1 - HeightEaseRate * deltaTime, 0, MostHeightKept) : ground;
    }

    public void PlayEffects(CharacterInstance model, CfgMountClientInfo info, bool silence)
    {
        if (!silence)
            owner.PlayFxOnSelf(info.show_afx_id);
        AppearanceModels.AttachEffect(model, info.attach_fx_id, fxType, owner.layerMask);
    }
}

using System.Numerics;
using PBProto;

namespace Client.Entity;

/// <summary>
/// A creature that only this client knows: one that the scripts place, a follower, a passenger of a ride, or a building that is being
/// placed. Owned by <see cref="ClientEntityManager"/>.
/// </summary>
public sealed partial class ClientEntity : PlacedEntity
{
    /// <summary>The state that it takes when its model has loaded; 0 for none.</summary>
    public int m_InitStateID;
    public bool m_IsTraffic;
    public EEntityType m_EntityType = EEntityType.ClientNPC;

    /// <summary>The scenes in which it may follow.</summary>
    private readonly List<int> m_SceneIDList = [];
    private bool m_CanPlayAlpha;
    private bool m_IsPlayAppear;
    private float m_AlphaTimer;
    private float m_FadeSeconds;

    public int entityID => m_EntityID;
    public int sheetID => m_SheetID;
    public EEntityType entityType => m_EntityType;
    public int initStateID { get => m_InitStateID; set => m_InitStateID = value; }
    public int bornSceneID { get => m_BornSceneID; set => m_BornSceneID = value; }
    public Vector3 position { get => m_Position; set => m_Position = value; }
    public float angle { get => m_EntityAngle; set => m_EntityAngle = value; }
    public bool needDestory { get => m_NeedDestroy; set => m_NeedDestroy = value; }
    public bool isTraffic { get => m_IsTraffic; set => m_IsTraffic = value; }
    public int specialLayer { get => m_SpecialLayer; set => UpdateSpecialLayer(value); }
    public bool isPlayAlpha => m_CanPlayAlpha;
    public Vector3 destoryPos { get; set; }

    /// <summary>The game time at which the effect of its going ends.</summary>
    public double DestroyTime { get; set; }

    /// <summary>The homeland item of which it is the ghost.</summary>
    public int BuildingItemId { get; set; }

    /// <summary>It may appear in the present scene.</summary>
    public bool valid { get; set; }

    /// <summary>It has been given a body.</summary>
    public bool visible { get; set; }

    /// <summary>The scripts' switch.</summary>
    public bool enableVisible { get; set; } = true;
    public bool can_select { get; set; } = true;
    public int element { get; set; }

    /// <summary>Told each time that a body's model has loaded, or has failed to.</summary>
    public Action<bool, BaseEntity>? LoadedCallback { get; set; }

    /// <param name="mapIdList">Scene ids with commas between them.</param>
    public void InitSceneIDInfo(string? mapIdList)
    {
        m_SceneIDList.Clear();
        foreach (string piece in (mapIdList ?? "").Split(','))
        {
            if (int.TryParse(piece, out int sceneID))
                m_SceneIDList.Add(sceneID);
        }
    }

    public bool IsInScene(int sceneID) => m_SceneIDList.Contains(sceneID);

    /// <summary>While the player builds, the view goes over the whole land and not only where the player stands.</summary>
    public bool IsSeenByBuilder => IsHomelandGhost() || BuildingItemId > 0 && HomelandBuildModeManager.GetInstance().m_IsBuildMode;

    public bool IsHomelandGhost() => HomelandBuildModeManager.GetInstance().IsLogicSelected(m_EntityID);

    /// <summary>A follower appears beside the one that it follows.</summary>
    public override PBEntityData GetPBEntityData()
    {
        if (m_IsFollow && followEntity is { } leader)
            AppearBeside(leader);

        var record = Describe(m_EntityType, can_select);
        (record.speed, record.element) = (m_CurSpeed, (EElementType)element);
        return record;
    }

    public override void Clear()
    {
        base.Clear();
        (m_AniStateType, m_RandomFlag, destoryPos) = (EAniStateType.ZhanLi, ESide.None, Vector3.Zero);
    }

    public void SetClientNpcAlphaZero2One() => StartFade(appear: true);

    /// <summary>Afterwards it loses its body, or is destroyed where <see cref="needDestory"/> says so.</summary>
    public void SetClientNpcAlphaOne2Zero()
    {
        if (StartFade(appear: false))
            CallLuaMethodManager.DestoryClientHeadInfo(m_EntityID);
    }

    public void UpdateSetAlpha()
    {
        if (!m_CanPlayAlpha)
            return;

        m_AlphaTimer += Time.Delta;
        bool hasEnded = m_AlphaTimer >= m_FadeSeconds;
        float done = hasEnded ? 1 : m_AlphaTimer / m_FadeSeconds;
        SetAlpha(m_IsPlayAppear ? done : 1 - done);
        if (!hasEnded)
            return;

        m_CanPlayAlpha = false;
        if (!m_IsPlayAppear)
            PlayHideAlphaEnd();
    }

    public void ClearAlpha()
    {
        if (m_CanPlayAlpha && !m_NeedDestroy)
            SetAlpha(1);
        m_CanPlayAlpha = false;
    }

    private bool StartFade(bool appear)
    {
        if (character?.m_EntityDisplay.characterInstance == null)
            return false;

        m_CanPlayAlpha = true;
        m_IsPlayAppear = appear;
        m_AlphaTimer = 0;
        m_FadeSeconds = SettingMgr.GetInstance().client_npc_alpha_time;
        SetAlpha(appear ? 0 : 1);
        return true;
    }

    private void PlayHideAlphaEnd()
    {
        // The fade is over. Without this, removing the entity would show the body again and fade it out a second time.
        character?.SetEntityAlpha(0);
        var manager = ClientEntityManager.GetInstance();
        if (m_NeedDestroy)
            manager.DestoryClientEntityByEntityID(m_EntityID);
        else
            manager.SendEntityOutVision(this);
        m_NeedDestroy = visible = false;
    }
}

using System.Numerics;
using Engine.Rendering;

namespace Client.Entity;

/// <summary>An item on the ground. It asks the server for its own pick, and flies to whoever the server says has picked it.</summary>
public sealed partial class DropItemEntity : BaseEntity
{
    private const float DefaultPickWait = 2;
    private const float BackSwingPerPick = 0.5f;

    /// <summary>Seconds after which no answer to a request is expected any more.</summary>
    private const double LongestAnswer = 2;

    /// <summary>The game time before which no drop is asked for automatically. Each such request puts it off a little.</summary>
    private static float m_PickBackSwing;

    public Vector3 m_DropPos;

    private CfgItemSheet? m_CfgItemSheet;
    private CfgItemEntityConfig? m_CfgItemEntityConfig;
    private double m_BanPickEnd;

    /// <summary>Its model has loaded, or is missing. Both let the item be picked.</summary>
    private bool m_IsShown;

    /// <summary>The player's settings leave this item lying.</summary>
    private bool m_SettingBan;

    /// <summary>It is picked from any distance.</summary>
    private bool m_AutoPickValid;

    /// <summary>A pick has been asked for. After a refusal only the player's own wish leads to another request.</summary>
    private bool m_StaPick;

    /// <summary>Until then the answer may be on its way, and nothing else is asked. On the unscaled clock.</summary>
    private double m_AnswerEnd;

    /// <summary>Somebody has it, and it flies there.</summary>
    private bool m_IsPicked;

    /// <summary>Who has picked it; 0 for nobody in sight.</summary>
    private int m_PickerID;

    /// <summary>The role that may pick it; 0 for anybody.</summary>
    private int m_LootRight;

    public override EEntityType entityType => EEntityType.DropItem;

    public override int layerMask => LayerUtils.NpcLayer;

    public Vector3 DropPos => m_DropPos;

    private static UserEntity? User => EntityManager.GetInstance().userEntity;

    private bool BelongsToAnother => m_LootRight != 0 && m_LootRight != User?.roleID;

    public int GetLootRight() => m_LootRight;

    public override bool BuildEntity()
    {
        if (m_PBEntityData is not { item_entity: { item_info: { } info } item } record)
            return false;
        m_CfgItemSheet = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgItemSheet>(info.tpl_id);
        if (m_CfgItemSheet == null)
            return false;

        m_CfgItemEntityConfig = PropsManager.GetInstance().itemEntityConfig;
        (m_DropPos, m_LootRight) = (record.pos.ToVector3(), item.loot_right);
        m_IsAlwaysVisibility = true;
        m_BanPickEnd = Time.Now + (m_CfgItemEntityConfig?.pick_wait_time ?? DefaultPickWait);
        AskForPickSettings();
        return true;
    }

    public override void OnUpdate(double time, float deltaTime)
    {
        base.OnUpdate(time, deltaTime);
        if (!ValidForUser(checkPrivilegeOnly: false))
            return;

        bool isNear = User is { } user && RoughDistanceTo(user.position) <= m_CfgItemEntityConfig?.pick_distance_client;
        if (!isNear && !m_AutoPickValid)
            return;
        m_PickBackSwing += BackSwingPerPick;
        RequestPick();
    }

    /// <param name="checkPrivilegeOnly">Leaves out the times that an automatic pick waits.</param>
    public bool ValidForUser(bool checkPrivilegeOnly)
        => m_IsShown && !BelongsToAnother && !m_StaPick && !m_IsPicked && !m_SettingBan
            && (checkPrivilegeOnly || Time.Now >= Math.Max(m_BanPickEnd, m_PickBackSwing));

    public void OnUserPickActionSuccess() => RequestPick();

    public void OnUserFindPathFailed() => RequestPick();

    public void ChangePicker(int pickerID) => m_LootRight = pickerID;

    /// <summary>Looks anew whether the local player may pick it, also after a refused request.</summary>
    public void CheckUserPick()
    {
        if (BelongsToAnother)
            return;
        (m_StaPick, m_AnswerEnd) = (false, 0);
        AskForPickSettings();
    }

    public void StartPick(PlayerEntity? picker)
    {
        (m_PickerID, m_IsPicked) = (picker?.m_EntityID ?? 0, true);
        if (picker == null || !PlayPickPerformance(picker))
            PickFinish();
    }

    public override void Clear()
    {
        ClearLook();
        (m_CfgItemSheet, m_CfgItemEntityConfig) = (null, null);
        (m_LootRight, m_PickerID, m_BanPickEnd, m_AnswerEnd, m_DropPos) = (0, 0, 0, 0, Vector3.Zero);
        m_IsShown = m_SettingBan = m_AutoPickValid = m_StaPick = m_IsPicked = false;
        RemoveAllAttachSound();
        base.Clear();
    }

    private void AskForPickSettings()
    {
        m_SettingBan = m_CfgItemSheet != null && CallLuaMethodManager.IsItemBanPick(m_CfgItemSheet.id);
        m_AutoPickValid = m_CfgItemSheet != null && CallLuaMethodManager.IsAutoPickValid(m_CfgItemSheet.id);
    }

    private void RequestPick()
    {
        if (m_IsPicked || Time.UnscaledNow < m_AnswerEnd)
            return;
        (m_StaPick, m_AnswerEnd) = (true, Time.UnscaledNow + LongestAnswer);
        PropsMsgHandler.SendScenePickItemRequest(m_EntityID);
    }

    private bool PlayPickPerformance(PlayerEntity picker)
    {
        if (m_CfgItemEntityConfig is not { } config || !m_EntityDisplay.isReady)
            return false;

        CallLuaMethodManager.RemoveEntityHeadInfo(m_EntityID);
        MoveTrackManager.GetInstance().PlayMoveTrack(EMoveTrackType.EMoveTrack_Pickup, this, picker, m_Pos, picker.position, PickFinish,
            pickSpeed: config.pick_speed);
        return true;
    }

    private void PickFinish()
    {
        int id = m_EntityID;
        if (m_CfgItemEntityConfig is { pick_afx_id: > 0 } config && EntityManager.GetInstance().GetEntity(m_PickerID) is { } picker)
            picker.PlayFxOnSelf(config.pick_afx_id);
        if (m_CfgItemSheet?.item_client is { pick_sound_id: > 0 } client)
            SoundManager.GetInstance().PlaySound(client.pick_sound_id);
        PickedPlayItemFly2Pack();
        CallLuaMethodManager.RemoveEntity(id);
        EntityManager.GetInstance().RemoveEntity(id);
    }

    private void PickedPlayItemFly2Pack()
    {
        if (m_CfgItemSheet is { item_basics.fly_effect: true } item && Camera.Main is { } camera)
            CallLuaMethodManager.ItemFlyBag(item.id, m_EntityID, camera.WorldToScreen(m_DropPos));
    }
}

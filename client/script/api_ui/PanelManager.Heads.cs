using System.Numerics;

namespace Client.Script;

/// <summary>
/// Displays that scripts place above the heads of characters. They are copies of a template of the script's panel, on a canvas in the 3D world. Each
/// copy becomes a part of the panel; the methods that add one return the number of the part, or -1.
/// </summary>
public partial class PanelManager
{
    private const int HeadSortingOrder = 10;

    private static Transform? s_HeadRoot, s_CinemaHeadRoot, s_UIBubbleRoot;

    /// <summary>The parent of all displays above the heads of entities.</summary>
    public static Transform HeadRoot => HeadCanvasOf(ref s_HeadRoot, "HeadInfo_Root");

    /// <summary>The parent of all displays above the heads of actors in cutscenes.</summary>
    public static Transform CinemaHeadRoot => HeadCanvasOf(ref s_CinemaHeadRoot, "CinemaHead_Root");

    public static Transform UIBubbleRoot => HeadCanvasOf(ref s_UIBubbleRoot, "UIBubble_Root");

    public static int AddHeadInfo(int pid, int template_id, int entity_id) => AddPlate(pid, template_id, entity_id, "head_");

    public static int AddClientHeadInfo(int pid, int template_id, int entity_id) => AddPlate(pid, template_id, entity_id, "head_client_");

    public static int AddHeadEmojiInfo(int pid, int template_id, int entity_id) => AddPlate(pid, template_id, entity_id, "emoji_");

    public static int AddClientHeadEmojiInfo(int pid, int template_id, int entity_id) => AddPlate(pid, template_id, entity_id, "emoji_client_");

    public static int AddCinemaHead(int pid, int template_id, int actorIndex, float offsetX, float offsetY, float offsetZ, float factorRate)
    {
        int part = AddHeadCopy(pid, template_id, CinemaHeadRoot, $"head_{actorIndex}");
        FreshCinemaHead(pid, part, actorIndex, offsetX, offsetY, offsetZ, factorRate);
        return part;
    }

    public static int AddUIBubble(int pid, int template_id, int entity_id, float offsetX, float offsetY, float offsetZ)
    {
        int part = AddHeadCopy(pid, template_id, UIBubbleRoot, $"bubble_{entity_id}");
        FreshUIBubble(pid, part, entity_id, offsetX, offsetY, offsetZ);
        return part;
    }

    public static void FreshHeadInfo(int pid, int subpid, int entity_id) => HeadCopy(pid, subpid)?.GetOrAddComponent<HeadInfoUpdater>().Init(entity_id);

    public static void FreshClientHeadInfo(int pid, int subpid, int entity_id) => FreshHeadInfo(pid, subpid, entity_id);

    public static void FreshHeadEmojiInfo(int pid, int subpid, int entity_id)
        => HeadCopy(pid, subpid, $"emoji_{entity_id}")?.GetOrAddComponent<HeadInfoUpdater>().Init(entity_id);

    public static void FreshClientHeadEmojiInfo(int pid, int subpid, int entity_id)
        => HeadCopy(pid, subpid, $"emoji_client_{entity_id}")?.GetOrAddComponent<HeadInfoUpdater>().InitClient(entity_id);

    public static void FreshCinemaHead(int pid, int subpid, int actorIndex, float offsetX, float offsetY, float offsetZ, float factorRate)
        => HeadCopy(pid, subpid, $"head_{actorIndex}")?.GetOrAddComponent<CutsceneActorHeadFollow>()
            .Init(actorIndex, new Vector3(offsetX, offsetY, offsetZ), factorRate);

    public static void FreshUIBubble(int pid, int subpid, int entity_id, float offsetX, float offsetY, float offsetZ)
        => HeadCopy(pid, subpid, $"bubble_{entity_id}")?.GetOrAddComponent<UIEntityFollow>().Init(entity_id, offsetX, offsetY, offsetZ);

    /// <summary>Only renames the display. The script hides it and reuses it for another entity.</summary>
    public static void AddHeadInfo2Cache(int pid, int subpid) => HeadCopy(pid, subpid, "head_cache");

    public static void AddEmojiInfo2Cache(int pid, int subpid) => HeadCopy(pid, subpid, "emoji_cache");

    public static void RemoveAllHeadInfo() => YuloTools.DestroyChildren(HeadRoot);

    public static void RemoveAllCinemaHead() => YuloTools.DestroyChildren(CinemaHeadRoot);

    public static void RemoveAllUIBubble() => YuloTools.DestroyChildren(UIBubbleRoot);

    /// <summary>
    /// Shows or hides all head displays and bubbles. Depending on the settings, the head displays are switched off or moved out of view.
    /// </summary>
    public static void SetAllHeadActive(bool active)
    {
        UIBubbleRoot.Owner.SetActive(active);
        if (SettingMgr.GetInstance().hide_ui_root)
        {
            HeadRoot.Owner.SetActive(active);
            return;
        }
        HeadInfoUpdater.s_ShowHeadInfo = active;
        HeadRoot.LocalPosition = active ? Vector3.Zero : PanelCoreManager.m_TemPos;
    }

    private static Transform HeadCanvasOf(ref Transform? root, string name) => root = root.OrNull() ?? HeadCanvas.New(name, HeadSortingOrder);

    private static int AddPlate(int pid, int templateId, int entityId, string prefix)
    {
        int part = AddHeadCopy(pid, templateId, HeadRoot, prefix + entityId);
        FreshHeadInfo(pid, part, entityId);
        return part;
    }

    private static int AddHeadCopy(int pid, int templateId, Transform root, string name)
    {
        if (PanelCoreManager.GetLuaBehaviourByID(pid) is not { } panel || panel.GetGameObjectById(templateId) is not { } template)
            return -1;
        var part = HeadCanvas.AddCopy(root, template, name).GetOrAddComponent<ControlLuaBehaviour>();
        int index = panel.AddControlLuaBehaviour(part);
        part.Init(index);
        return index;
    }

    private static SceneObject? HeadCopy(int pid, int subpid, string? newName = null)
    {
        var copy = new PanelAddress(pid, subpid).Behaviour?.Owner;
        if (newName != null)
            copy?.Name = newName;
        return copy;
    }
}

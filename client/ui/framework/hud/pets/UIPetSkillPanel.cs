using Engine.Animation;
using static Solen.Common.ClientEvent.ClientEventID;

namespace Client.UI;

/// <summary>The three pet slots in the skill bar. The scripts know which pets are in them.</summary>
public sealed class UIPetSkillPanel : HudPanel
{
    private const int maxPetCount = 3;

    /// <summary>The clips for the first and the second pet that is being prepared.</summary>
    private static readonly string[] m_AnimList = ["UIPetSkillPanel_0", "UIPetSkillPanel_1"];

    private SceneObject? m_RootObj;
    private ClipPlayer? m_Animation;
    private UIPetItem?[] m_UIPetList = [];
    private int[] m_PreparePetID = [];

    public int m_FightPetID { get; private set; }

    protected override void OnStart()
    {
        m_RootObj = this.Part("root");
        m_Animation = m_RootObj?.GetComponent<ClipPlayer>();
        m_Animation?.Play("UIPetSkillPanel_Reset");
        m_UIPetList = [.. Enumerable.Range(1, maxPetCount).Select(number => this.PartWith<UIPetItem>($"root/pet{number}"))];
    }

    protected override void OnRegisterUIEvent()
    {
        On(GE_Partner_HudChange, RefreshUI);
        OnAlways(GE_Partner_HudChange, _ => PreparePictures());
        On(GE_Partner_BuffChange, RefreshUI);
        On(GE_Partner_HudAnim, PlayChangeAnim);
        On(CE_PetSkillUse, PetSkillUse);
    }

    protected override void OnShow() => RefreshUI();

    private void RefreshUI()
    {
        bool isOpen = CallLuaMethodManager.IsPetSkillOpen();
        m_RootObj?.SetActive(isOpen);
        if (!isOpen)
            return;
        m_FightPetID = CallLuaMethodManager.GetFightingPetID();
        m_PreparePetID = CallLuaMethodManager.GetPreparePetID() ?? [];
        int[] pets = CallLuaMethodManager.GetEquipPetIDList() ?? [];
        for (int i = 0; i < m_UIPetList.Length; i++)
            m_UIPetList[i]?.Refresh(pets.ElementAtOrDefault(i), i, showSkill: false);
    }

    /// <summary>
    /// Loads the pictures ahead, because a pet may be added while the skills are hidden. Without this its slot would first be black.
    /// </summary>
    private void PreparePictures()
    {
        int[] pets = CallLuaMethodManager.GetEquipPetIDList() ?? [];
        for (int i = 0; i < m_UIPetList.Length; i++)
            if (pets.ElementAtOrDefault(i) is not 0 and var pet)
                m_UIPetList[i]?.PreparePicture(pet);
    }

    private void PlayChangeAnim(ClientEvent change)
    {
        if (m_AnimList.ElementAtOrDefault(Array.IndexOf(m_PreparePetID, (int)change.GetParameter<double>(0))) is { } clip)
            m_Animation?.Play(clip);
    }

    private void PetSkillUse(ClientEvent shortcut) => m_UIPetList.ElementAtOrDefault(shortcut.GetParameter<int>(0) - 1)?.OnClick();
}

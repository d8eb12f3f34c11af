namespace Client.Entity;

// The skill that the character is casting.
public abstract partial class CharacterEntity
{
    private const float SecondsPerMillisecond = 0.001f;

    /// <summary>Seconds.</summary>
    public float castDuration { get; set; }

    public double castBeginTime { get; set; }

    /// <summary>0 for none.</summary>
    public int castLogicID { get; set; }

    public ConfFlyAnimationFxSet? curFafsSheet { get; set; }

    public CfgSkillSheet? curLogicSheet { get; set; }

    public void SetEntitySkillCast(int logic_id)
    {
        castLogicID = 0;
        curFafsSheet = null;
        curLogicSheet = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgSkillSheet>(logic_id);
        if (curLogicSheet == null)
            return;

        castDuration = curLogicSheet.cast_time * SecondsPerMillisecond;
        castBeginTime = Time.Now;
        castLogicID = logic_id;
        OnRestMount();
    }

    /// <summary>The client has begun to show this skill before the server's answer, and perhaps ended it, too.</summary>
    public bool NeedPreLoad(int skillLogicId) => m_UseSkillModule?.Asked.Find(skillLogicId) is { IsShown: true } or { IsOver: true };

    public bool NeedPreLoadSing(int skillLogicId) => m_UseSkillModule?.Asked.ShownSong == skillLogicId;

    /// <summary>Does nothing: the animation states choose the clips of flight.</summary>
    public void SetAfs_Fly(CfgSkillSheet? cfgSkillLogic) { }

    public void EntitySkill_Clear()
    {
        castLogicID = 0;
        castBeginTime = castDuration = 0;
        curFafsSheet = null;
        curLogicSheet = null;
    }
}

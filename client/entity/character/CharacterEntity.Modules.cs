/*
 * Gathers the modules among which a character's work is divided, and gives other code access to
 * them. The readonly ones are assigned during construction and used without null checks, while the
 * nullable ones must be tested by the caller. Most properties only pass on their field, but
 * AIController creates its module when read. The part dresses sit in an array of optional slots,
 * which ForEachPartDress walks for attaching, detaching and clearing.
 */
namespace Client.Entity;

// The modules. They live as long as the entity object; those that may be null are made by the kinds that need them, or on first use.
public abstract partial class CharacterEntity
{
    /// <summary>The slots for part dresses: face and tail.</summary>
    public const int s_PartDressCount = 2;

    public readonly MoveModule m_MoveModule;
    public readonly BuffModule m_BuffModule;
    public readonly PropertyModule m_PropertyModule;
    public readonly SkillModule m_SkillModule;
    public readonly FadeModule m_FadeModule;
    public readonly TintModule m_TintModule;
    public readonly ScaleModule m_ScaleModule;
    public readonly GroundModule m_GroundModule;
    public readonly CarryModule m_CarryModule;
    public readonly SharedMountModule m_SharedMountModule;
    /// <summary>
    /// ResetFields sets this to null, so a reused character needs a new one before it can have a
    /// shadow again.
    /// </summary>
    public ShadowModule? m_ShadowModule;
    public MountModule? m_MountModule;
    public FollowMountModule? m_FollowMountModule;
    public WingModule? m_WingModule;
    public HeadDressModule? m_HeadDressModule;
    /// <summary>
    /// Both the array and each slot may be null; GetPartDressModule and ForEachPartDress handle
    /// either case.
    /// </summary>
    public PartDressModule?[]? m_PartDressModules;
    public JianpoModule? m_JianpoModule;
    public QiBaoModule? m_QiBaoModule;
    public WeaponSoulModule? m_WeaponSoulModule;
    public UseSkillModule? m_UseSkillModule;
    public SkillCDModule? m_SkillCDModule;
    public HuoyueduModule? m_HuoyueduModule;
    public EntityZoneEffectModule? m_ZoneEffectModule;
    public WuxunModule? m_WuxunModule;
    public OccuAdvanceModule? m_OccuAdvanceModule;
    public WeaponSXShowModule? m_WeaponSXShowModule;
    /// <summary>
    /// Read this field to ask without creating, as IsFindingPath and Clear do.
    /// </summary>
    public AIController? m_AIController;
    public TrafficModule? m_TrafficModule;
    public SlideModule? m_SlideModule;
    /// <summary>
    /// The setters for two-person actions create it through MadePairActionModule; the flight
    /// getters only look whether it is there.
    /// </summary>
    public PairActionModule? m_PairActionModule;
    /// <summary>
    /// Declared non-null but empty at first, so it must be assigned before SetFlyStatus, ForceState
    /// or Clear runs, as they use it unchecked.
    /// </summary>
    public StateManager mStateManager = null!;

    public MoveModule moveModule => m_MoveModule;

    public BuffModule buffModule => m_BuffModule;

    public PropertyModule propertyModule => m_PropertyModule;

    public SkillModule skillModule => m_SkillModule;

    public MountModule? mountModule => m_MountModule;

    public FollowMountModule? followMountMoudle => m_FollowMountModule;

    public WingModule? wingModule => m_WingModule;

    public HeadDressModule? headDressMoudle => m_HeadDressModule;

    public PartDressModule?[]? partDressModules => m_PartDressModules;

    public JianpoModule? jianpoModule => m_JianpoModule;

    public QiBaoModule? qiBaoModule => m_QiBaoModule;

    public WeaponSoulModule? weaponSoulMoudle => m_WeaponSoulModule;

    public UseSkillModule? useSkillModule => m_UseSkillModule;

    /// <summary>
    /// An override changes what callers of the property get, but OnFlyStatusChange and Clear use
    /// the field directly.
    /// </summary>
    public virtual SkillCDModule? skillCDModule => m_SkillCDModule;

    public HuoyueduModule? huoyueduModule => m_HuoyueduModule;

    public WuxunModule? wuxunModule => m_WuxunModule;

    public OccuAdvanceModule? occuAdvanceModule => m_OccuAdvanceModule;

    public WeaponSXShowModule? weaponSxShowModule => m_WeaponSXShowModule;

    public StateManager stateManager => mStateManager;

    /// <summary>Leads it along paths. Made on first use, unless the kind brings its own.</summary>
    public virtual AIController? AIController
    {
        get => m_AIController ??= new AIController(this);
        // Assignments are ignored here; a kind that brings its own controller has to override the
        // property to accept one.
        set { }
    }

    /// <summary>
    /// The cast turns a negative index into a huge one, -1 into 4294967295, so one comparison
    /// covers both ends. With no array the comparison is with null and false, and the answer is
    /// null.
    /// </summary>
    public PartDressModule? GetPartDressModule(int partTypeIndex)
        => (uint)partTypeIndex < m_PartDressModules?.Length ? m_PartDressModules[partTypeIndex] : null;

    public void AttachAllPartDress() => ForEachPartDress(static dress => dress.Attach());

    public void UnAttachAllPartDress() => ForEachPartDress(static dress => dress.UnAttach());

    protected void ForEachPartDress(Action<PartDressModule> action)
    {
        foreach (var dress in m_PartDressModules ?? [])
        {
            if (dress != null)
                action(dress);
        }
    }
}

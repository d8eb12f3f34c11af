namespace Client.Entity;

/// <summary>Anything in the scene that lives.</summary>
[Pending("entity")]
public partial class CharacterEntity : BaseEntity
{
    public SkillModule? m_SkillModule;
    public MountModule? m_MountModule;

    public bool isFlying => false;

    public bool isRiding => false;

    public virtual bool IsTransformNpc() => false;

    public float trafficCameraPivotOffsetY;

    public float attachFxScale => 1;

    public int audioSetMode => 0;
}

/*
 * Passes a request to stop a skill on to the entity's own SkillModule, so the entity must not be
 * null.
 */
namespace Client.Combat;

/// <summary>Knows the skills.</summary>
[Pending("combat")]
public sealed partial class SkillMgr : Singleton<SkillMgr>
{
    public bool s_DisableCameraFllow;

    public void EntityRemove(CharacterEntity? srcEntity) { }

    public void StopSkill(CharacterEntity entity, int skillLogicId) => entity.m_SkillModule.StopSkill(skillLogicId);
}
